import { text } from '@/i18n/TranslateFactory';
import type { LocalFile } from '@/platform/filePart';
import { Overlays } from '@/platform/overlays';
import type { PhotoSource } from '@/platform/photos';
import { ActionMenu } from '../modal/ActionMenu';
import { choosePhoto, DOCUMENT_PHOTO } from '../picker/choosePhoto';
import type { Subject } from './DocumentCamera';

/** Has the user photograph something or choose a photo of it; nothing when the user thinks better of it. */
export function takePhoto(subject: Subject): Promise<LocalFile | undefined> {
  return new Promise((resolve) => {
    const end = (photo?: LocalFile) => {
      menu.hide();
      resolve(photo);
    };
    const take = (source: PhotoSource) => () => choosePhoto(source, DOCUMENT_PHOTO, end, subject);
    const menu = Overlays.show(
      <ActionMenu
        actions={[
          { text: text('components.qox_22'), onPress: take('camera') },
          { text: text('components.qox_23'), onPress: take('gallery') },
        ]}
        onCancel={() => end()}
      />,
      { onDismiss: () => end() },
    );
  });
}
