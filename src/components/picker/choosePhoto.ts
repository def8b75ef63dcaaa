import { GlobalData } from '@/config/GlobalData';
import { TranslateFactory } from '@/i18n/TranslateFactory';
import type { LocalFile } from '@/platform/filePart';
import { pickPhoto, UnreadablePhoto, type PhotoOptions, type PhotoSource } from '@/platform/photos';
import { Toast } from '@/platform/toast';

export const NO_CAMERA = 'appLogisticsHint:toast.cameraopeningerror';
const UNREADABLE = 'appLogisticsHint:toast.imageparsingexception';

/** Photos of documents and goods: legible, and small enough for bad reception. */
export const DOCUMENT_PHOTO: PhotoOptions = { camera: 'back', maxWidth: 1000, maxHeight: 1000, quality: 0.5 };

/**
 * Has the user take or choose a photo. Nothing happens while the phone refuses the source; otherwise `onEnd` learns
 * how it went: with the photo, or without one when the user cancelled or the source failed.
 */
export function choosePhoto(
  source: PhotoSource,
  options: PhotoOptions,
  onEnd: (photo: LocalFile | undefined) => unknown,
  pick: typeof pickPhoto = pickPhoto,
): Promise<void> {
  const choose = async () => {
    const photo = await pick(source, options).catch((reason: unknown) => {
      const isUnreadable = reason instanceof UnreadablePhoto;
      Toast.fail(TranslateFactory.getI18nTextByStr(isUnreadable ? UNREADABLE : NO_CAMERA));
    });
    await onEnd(photo ?? undefined);
  };
  return source === 'camera' ? GlobalData.requestCamera(choose) : GlobalData.requestGallery(choose);
}
