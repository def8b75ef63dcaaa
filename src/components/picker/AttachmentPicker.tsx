/*
 * Offers camera, album and files in one menu and uploads what is chosen. The three ways meet in
 * `take`, which closes the menu and passes a file on if there is one; `AttachmentPicker` then
 * stores it and reports to the modal's opener.
 */
import { text } from '@/i18n/TranslateFactory';
import type { LocalFile } from '@/platform/filePart';
import type { PhotoSource } from '@/platform/photos';
import { ActionMenu } from '../modal/ActionMenu';
import type { ModalBodyProps } from '../modal/ModalConfig';
import { choosePhoto, DOCUMENT_PHOTO } from './choosePhoto';
import { chooseDocument, enclose } from './enclosures';

interface AttachmentMenuProps {
  onChoose: (file: LocalFile) => unknown;
  hide: () => void;
}

/** Photographs or chooses an attachment. */
export function AttachmentMenu({ onChoose, hide }: AttachmentMenuProps) {
  const take = (file: LocalFile | undefined) => {
    hide();
    return file && onChoose(file);
  };
  const photograph = (source: PhotoSource) => () => choosePhoto(source, DOCUMENT_PHOTO, take);
  const chooseFile = async () => {
    // The menu goes before the phone's file selector opens. `take` calls `hide` again afterwards,
    // so `hide` must bear a second call.
    hide();
    await take(await chooseDocument());
  };
  return (
    <ActionMenu
      actions={[
        { text: text('components.att_238'), onPress: photograph('camera') },
        { text: text('components.att_242'), onPress: photograph('gallery') },
        { text: text('components.att_246'), onPress: chooseFile },
      ]}
      onCancel={hide}
    />
  );
}

/** Has an attachment chosen, stores it and hands over where. */
export const AttachmentPicker = ({ defaultConfig: { onSubmit }, hideModal }: ModalBodyProps) => (
  <AttachmentMenu
    hide={hideModal}
    onChoose={async (file) => {
      // Without an id from the upload `enclose` gives undefined, and the opener hears nothing.
      const enclosure = await enclose(file);
      if (enclosure) onSubmit?.(enclosure);
    }}
  />
);
