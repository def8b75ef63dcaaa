import { File, Paths } from 'expo-file-system';

/** A file on the device, as a picker hands it out. */
export interface LocalFile {
  readonly uri: string;
  /** Media type. */
  readonly type: string;
  readonly name: string;
}

/** The phone's own form reads a local file from such a record. */
export const filePart = (file: LocalFile): Promise<Blob> => Promise.resolve(file as unknown as Blob);

/** Gives back the room of a copy that nobody needs any more. */
export function dropCopy(uri: string): void {
  // Anything outside the app's own cache is the user's.
  if (!uri.startsWith(Paths.cache.uri)) return;
  try {
    new File(uri).delete();
  } catch {
    // The phone clears the cache by itself in the end.
  }
}
