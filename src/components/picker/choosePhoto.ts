import { GlobalData } from '@/config/GlobalData';
import { TranslateFactory } from '@/i18n/TranslateFactory';
import type { LocalFile } from '@/platform/filePart';
import { pickPhoto, type PhotoOptions, type PhotoSource } from '@/platform/photos';
import { Toast } from '@/platform/toast';

/**
 * Has the user take or choose a photo. Nothing happens while the phone refuses the source; otherwise `onEnd` learns
 * how it went: with the photo, or without one when the user cancelled or the source failed.
 */
export function choosePhoto(
  source: PhotoSource,
  options: PhotoOptions,
  onEnd: (photo: LocalFile | undefined) => unknown,
): Promise<void> {
  const choose = async () => {
    const photo = await pickPhoto(source, options).catch(() => {
      Toast.fail(TranslateFactory.getI18nTextByStr('appLogisticsHint:toast.cameraopeningerror'));
    });
    await onEnd(photo ?? undefined);
  };
  return source === 'camera' ? GlobalData.requestCamera(choose) : GlobalData.requestGallery(choose);
}
