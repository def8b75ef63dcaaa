import { Directory, File, Paths } from 'expo-file-system';

const DATA = /^data:[^,]*;base64,/i;

/** Fetches a document into a folder that is emptied when the login ends. A data URL holds it itself. */
export async function fetchCopy(url: string, type: string): Promise<File> {
  const folder = new Directory(Paths.cache, 'Documents');
  folder.create({ idempotent: true });
  const file = new File(folder, `${Date.now()}.${type}`);
  if (DATA.test(url)) await file.write(url.replace(DATA, ''), { encoding: 'base64' });
  else await File.downloadFileAsync(url, file);
  return file;
}

/** Fetches a document that the app can't show. What it answers with has the phone show it, and rejects if it can't. */
export async function fetchDocument(url: string, type: string): Promise<() => Promise<void>> {
  const file = await fetchCopy(url, type);
  return () => file.preview();
}
