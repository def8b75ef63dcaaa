import { text } from '@/i18n/TranslateFactory';
import type { PhotoSource } from '@/platform/photos';
import { ActionMenu } from '../modal/ActionMenu';
import type { ModalBodyProps } from '../modal/ModalConfig';
import { choosePhoto } from './choosePhoto';

/** The picture that `AvatarPicker` hands over. It lies on the phone; the caller uploads it. */
export interface AvatarPicture {
  path: string;
  filename: string;
}

/** Photographs or chooses a face and has it cut to a small square. */
export function AvatarPicker({ defaultConfig: { onSubmit }, hideModal }: ModalBodyProps) {
  const choose = (source: PhotoSource) => () =>
    choosePhoto(source, { isPortrait: true, maxWidth: 400, maxHeight: 400, quality: 0.6 }, (photo) => {
      hideModal();
      if (photo) onSubmit?.({ path: photo.uri, filename: photo.name } satisfies AvatarPicture);
    });
  return (
    <ActionMenu
      actions={[
        { text: text('components.att_242'), onPress: choose('gallery') },
        { text: text('components.att_238'), onPress: choose('camera') },
      ]}
      onCancel={hideModal}
    />
  );
}
