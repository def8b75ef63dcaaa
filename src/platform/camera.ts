import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  CameraType,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker';
import type { LocalFile } from './filePart';

export interface PhotoOptions {
  readonly camera?: 'front' | 'back';
  /** The photo is scaled down to fit, in pixels. */
  readonly maxWidth: number;
  readonly maxHeight: number;
  /** From 0, the smallest file, to 1. */
  readonly quality: number;
}

/** Ask the user; true when the permission is there. */
export const requestCameraPermission = async () => (await requestCameraPermissionsAsync()).granted;
export const requestGalleryPermission = async () => (await requestMediaLibraryPermissionsAsync()).granted;

/** Has the user take or choose one photo; nothing when the user cancels. Rejects when the source can't be opened. */
export async function pickPhoto(source: 'camera' | 'gallery', options: PhotoOptions): Promise<LocalFile | undefined> {
  const launch = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const { assets } = await launch({
    mediaTypes: ['images'],
    cameraType: options.camera === 'front' ? CameraType.front : CameraType.back,
  });
  const photo = assets?.[0];
  if (!photo) return undefined;
  const scale = Math.min(1, options.maxWidth / photo.width, options.maxHeight / photo.height);
  const image = ImageManipulator.manipulate(photo.uri);
  if (scale < 1) image.resize({ width: Math.round(photo.width * scale) });
  const rendered = await image.renderAsync();
  const { uri } = await rendered.saveAsync({ compress: options.quality, format: SaveFormat.JPEG });
  const name = photo.fileName?.replace(/\.\w+$/, '') || 'photo';
  return { uri, type: 'image/jpeg', name: `${name}.jpg` };
}
