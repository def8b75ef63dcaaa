import type { LocalFile } from './filePart';

export async function filePart({ uri, type, name }: LocalFile): Promise<Blob> {
  const content = await (await fetch(uri)).blob();
  return new File([content], name, { type });
}
