import type { HostInstance } from 'react-native';

/** Puts a picture of a view into the phone's photos. False when the user allows none; rejects when it fails. */
export async function saveViewAsPhoto(view: HostInstance): Promise<boolean> {
  const { captureRef, releaseCapture } = await import('react-native-view-shot');
  const { Asset, requestPermissionsAsync } = await import('expo-media-library');
  const file = await captureRef(view, { format: 'jpg', quality: 0.8 });
  if (!file) throw new Error('No picture');
  try {
    // To write only: the app reads no photos that the user hasn't picked.
    const { granted } = await requestPermissionsAsync(true, []);
    // An iPhone names the file by its bare path.
    if (granted) await Asset.create(file.startsWith('/') ? `file://${file}` : file);
    return granted;
  } finally {
    releaseCapture(file);
  }
}
