import { TranslateFactory } from '@/i18n/TranslateFactory';
import type { LocalFile } from '@/platform/filePart';
import { Overlays } from '@/platform/overlays';
import { pickPhoto, type PhotoSource } from '@/platform/photos';
import { Toast } from '@/platform/toast';
import { ActionMenu } from '../modal/ActionMenu';
import { choosePhoto, DOCUMENT_PHOTO, NO_CAMERA } from '../picker/choosePhoto';
import type { Subject } from './DocumentCamera';

/** Has the user photograph something or choose a photo of it; nothing when the user thinks better of it. */
export function takePhoto(subject: Subject): Promise<LocalFile | undefined> {
  return new Promise((resolve) => {
    const cancel = () => {
      menu.hide();
      resolve(undefined);
    };
    const take = (source: PhotoSource) => async () => {
      menu.hide();
      let isOpened = false;
      await choosePhoto(
        source,
        DOCUMENT_PHOTO,
        (photo) => {
          isOpened = true;
          resolve(photo);
        },
        source === 'camera' ? photograph : pickPhoto,
      );
      if (isOpened) return;
      Toast.fail(TranslateFactory.getI18nTextByStr(NO_CAMERA));
      resolve(undefined);
    };
    const photograph = async () => {
      const { photographDocument } = await import('./DocumentCamera');
      return photographDocument(DOCUMENT_PHOTO, subject);
    };
    const menu = Overlays.show(
      <ActionMenu
        actions={[
          { text: TranslateFactory.getI18nTextByStr('components.qox_22'), onPress: take('camera') },
          { text: TranslateFactory.getI18nTextByStr('components.qox_23'), onPress: take('gallery') },
        ]}
        onCancel={cancel}
      />,
      { onDismiss: cancel },
    );
  });
}
