import { Directory, File, Paths } from 'expo-file-system';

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

/** The folders in which the camera, the pickers, the shrinking of photos and `fetchCopy` leave what they make. */
const FOLDERS = ['Camera', 'DocumentPicker', 'Documents', 'ImageManipulator', 'ImagePicker'];

/** Nothing is left of the identity cards, licences and contracts that a user has photographed, picked or read. */
export function dropAllCopies(): void {
  for (const name of FOLDERS) {
    try {
      const folder = new Directory(Paths.cache, name);
      if (folder.exists) folder.delete();
    } catch {
      // A file that is still being read goes with the next login that ends.
    }
  }
}
