import type { TextKey } from '@/i18n/builtInTexts';
import { TranslateFactory } from '@/i18n/TranslateFactory';
import type { PhotoSource } from '@/platform/photos';
import { ActionMenu } from '../modal/ActionMenu';
import type { ModalBodyProps } from '../modal/ModalConfig';
import { choosePhoto, DOCUMENT_PHOTO } from './choosePhoto';
import { encloseDocument, enclosePhoto, type Enclosure } from './enclosures';

const text = (key: TextKey) => TranslateFactory.getI18nTextByStr(key);

/** Photographs or chooses an attachment, and hands over the stored file. */
export function AttachmentPicker({ defaultConfig: { onSubmit }, hideModal }: ModalBodyProps) {
  const submit = (enclosure: Enclosure | undefined) => enclosure && onSubmit?.(enclosure);
  const photograph = (source: PhotoSource) => () =>
    choosePhoto(source, DOCUMENT_PHOTO, async (photo) => {
      hideModal();
      if (photo) submit(await enclosePhoto(photo));
    });
  const chooseFile = async () => {
    hideModal();
    submit(await encloseDocument());
  };
  return (
    <ActionMenu
      actions={[
        { text: text('components.att_238'), onPress: photograph('camera') },
        { text: text('components.att_242'), onPress: photograph('gallery') },
        { text: text('components.att_246'), onPress: chooseFile },
      ]}
      onCancel={hideModal}
    />
  );
}
