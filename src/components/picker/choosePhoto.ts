import { GlobalData } from '@/config/settings/GlobalData';
import { text } from '@/i18n/TranslateFactory';
import type { LocalFile } from '@/platform/filePart';
import { pickPhoto, UnreadablePhoto, type PhotoOptions, type PhotoSource } from '@/platform/photos';
import { Toast } from '@/platform/toast';
import type { Subject } from '../photo/DocumentCamera';

/** Photos of documents and goods: legible, and small enough for bad reception. */
export const DOCUMENT_PHOTO: PhotoOptions = { camera: 'back', maxWidth: 1000, maxHeight: 1000, quality: 0.5 };

async function open(source: PhotoSource, options: PhotoOptions, subject: Subject) {
  if (source === 'gallery' || options.isPortrait) return pickPhoto(source, options);
  const { photographDocument } = await import('../photo/DocumentCamera');
  return photographDocument(options, subject);
}

/**
 * Has the user take or choose a photo. `onEnd` learns how it went: with the photo, or without one when the user
 * cancelled or the source failed. While the phone refuses the camera, the user is told so and nothing else happens.
 */
export function choosePhoto(
  source: PhotoSource,
  options: PhotoOptions,
  onEnd: (photo: LocalFile | undefined) => unknown,
  subject: Subject = {},
): Promise<void> {
  const choose = async () => {
    const photo = await open(source, options, subject).catch((reason: unknown) => {
      const isUnreadable = reason instanceof UnreadablePhoto;
      Toast.fail(
        text(
          isUnreadable ? 'appLogisticsHint:toast.imageparsingexception' : 'appLogisticsHint:toast.cameraopeningerror',
        ),
      );
    });
    await onEnd(photo ?? undefined);
  };
  return source === 'camera' ? GlobalData.requestCamera(choose) : GlobalData.requestGallery(choose);
}
