import type { LocalFile } from './filePart';
import { dropCopy } from './localCopies';

export type PhotoSource = 'camera' | 'gallery';

export interface PhotoOptions {
  readonly camera?: 'front' | 'back';
  /** The photo is scaled down to fit, in pixels. */
  readonly maxWidth?: number;
  readonly maxHeight?: number;
  /** From 0, the smallest file, to 1. */
  readonly quality?: number;
  /** The user cuts a square out of the photo, for a round picture. */
  readonly isPortrait?: boolean;
}

/** In pixels. */
export interface Size {
  readonly width: number;
  readonly height: number;
}

export interface PicturePart extends Size {
  readonly originX: number;
  readonly originY: number;
}

/** The part of a picture that counts; all of it when there is none. */
export type Cut = (picture: Size) => PicturePart | undefined;

const square: Cut = ({ width, height }) => {
  const side = Math.min(width, height);
  return {
    originX: Math.floor((width - side) / 2),
    originY: Math.floor((height - side) / 2),
    width: side,
    height: side,
  };
};

/** The source works, but what came from it is no picture that the phone can read. */
export class UnreadablePhoto extends Error {}

/** The start of the app waits for none of these. */
const imagePicker = () => import('expo-image-picker');
const imageManipulator = () => import('expo-image-manipulator');
const documentPicker = () => import('expo-document-picker');

/** Asks the user; true when the permission is there. */
export const requestCameraPermission = async () =>
  (await (await imagePicker()).requestCameraPermissionsAsync()).granted;

/**
 * Makes a small picture, for bad reception, of the copy that the camera or the album has left; rejects with
 * `UnreadablePhoto` when the phone can't read it. Without options, the text of a document can still be recognised.
 */
export async function shrinkPhoto(
  picture: string,
  { maxWidth = 1600, maxHeight = 1600, quality = 0.8 }: PhotoOptions = {},
  cut?: Cut,
): Promise<string> {
  const { ImageManipulator, SaveFormat } = await imageManipulator();
  // Pictures lie outside the script's memory, where its collector sees no need to hurry.
  const inMemory: { release(): void }[] = [];
  const hold = <Held extends { release(): void }>(held: Held) => {
    inMemory.push(held);
    return held;
  };
  try {
    // A cheap phone has no room for a large photo at once. What is cut out of it still has enough pixels.
    const bounds = { maxWidth: 2 * maxWidth, maxHeight: 2 * maxHeight };
    const photo = hold(await hold(ImageManipulator.manipulate(picture, bounds)).renderAsync());
    const image = hold(ImageManipulator.manipulate(photo));
    const part = cut?.(photo);
    if (part) image.crop(part);
    const { width, height } = part ?? photo;
    const scale = Math.min(maxWidth / width, maxHeight / height);
    if (scale < 1) image.resize({ width: Math.round(width * scale) });
    const { uri } = await hold(await image.renderAsync()).saveAsync({ compress: quality, format: SaveFormat.JPEG });
    return uri;
  } catch {
    throw new UnreadablePhoto();
  } finally {
    for (const held of inMemory) held.release();
    dropCopy(picture);
  }
}

/**
 * Has the user take or choose one photo; nothing when the user cancels. Rejects when the source can't be opened, and
 * with `UnreadablePhoto` when the photo can't.
 */
export async function pickPhoto(source: PhotoSource, options: PhotoOptions = {}): Promise<LocalFile | undefined> {
  const { CameraType, launchCameraAsync, launchImageLibraryAsync, UIImagePickerPreferredAssetRepresentationMode } =
    await imagePicker();
  const launch = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const { assets } = await launch({
    mediaTypes: ['images'],
    cameraType: options.camera === 'front' ? CameraType.front : CameraType.back,
    // The file as it is: otherwise an iPhone converts the whole photo first.
    preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Current,
    ...(options.isPortrait && { allowsEditing: true, aspect: [1, 1], shape: 'oval' }),
  });
  const photo = assets?.[0];
  if (!photo) return undefined;
  const name = photo.fileName?.replace(/\.\w+$/, '') || 'photo';
  const uri = await shrinkPhoto(photo.uri, options, options.isPortrait ? square : undefined);
  return { uri, type: 'image/jpeg', name: `${name}.jpg` };
}

export interface LocalDocument extends LocalFile {
  /** In bytes, when the phone can tell. */
  readonly size?: number;
}

/** Has the user choose a file of one of these media types; nothing when the user cancels. */
export async function pickDocument(mediaTypes: readonly string[]): Promise<LocalDocument | undefined> {
  const { getDocumentAsync } = await documentPicker();
  const { assets } = await getDocumentAsync({ type: [...mediaTypes], copyToCacheDirectory: true, base64: false });
  const file = assets?.[0];
  return file && { uri: file.uri, name: file.name, type: file.mimeType ?? '', size: file.size };
}
