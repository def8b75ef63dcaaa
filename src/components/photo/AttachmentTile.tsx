import { observer } from 'mobx-react';
import { Images } from '@/config/pictures/images';
import { Overlays } from '@/platform/overlays';
import { DocViewUtil } from '../document/DocViewUtil';
import type { CustomAttachment } from '@/services/auth/certification';
import { AttachmentMenu } from '../picker/AttachmentPicker';
import { isPictureName } from './customAttachments';
import type { PhotoPlace, PhotoSlots } from './PhotoSlots';
import { PhotoTile, pressPhoto, type PhotoTileProps } from './PhotoTile';

interface AttachmentTileProps extends Pick<PhotoTileProps, 'imageStyle' | 'isCovered'> {
  attachment: CustomAttachment;
  slots: PhotoSlots;
  place: PhotoPlace;
  isEdit: boolean;
}

/** A photo or a document that the operator asks for. */
export const AttachmentTile = observer(function AttachmentTile(props: AttachmentTileProps) {
  const { attachment, slots, place, isEdit, ...look } = props;
  const entry = slots.entriesOf(place).at(-1);
  const fileName = entry?.photo?.file.name ?? attachment.fileName ?? '';
  const isPicture = isPictureName(fileName);
  const choose = () => {
    const hide = () => menu.hide();
    const menu = Overlays.show(<AttachmentMenu hide={hide} onChoose={(file) => slots.add(file, place)} />, {
      onDismiss: hide,
    });
  };
  // A document opens once it has arrived.
  const openDocument = () => entry?.file && DocViewUtil.openDoc({ fileId: entry.file, fileName });
  const open = isPicture ? pressPhoto('', entry) : openDocument;
  return (
    <PhotoTile
      {...look}
      entry={entry}
      icon={isPicture ? undefined : Images.mine.attachment_show_icon}
      placeHolderImage={isEdit ? Images.mine.attachment_default_icon : undefined}
      bottomTitle={attachment.friendlyName}
      onPress={isEdit ? (entry && fileName ? open : choose) : undefined}
      onRetry={slots.send}
      onRemove={isEdit && entry ? () => slots.remove(entry, place) : undefined}
    />
  );
});
