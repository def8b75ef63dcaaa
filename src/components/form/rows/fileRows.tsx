import { use } from 'react';
import type { CustomAttachment } from '@/services/auth/certification';
import { UploadFileRow, type UploadFileRowProps } from '../../document/UploadFileRow';
import { OpeningContext } from '../../opening';
import type { AttachmentSetting } from '../../photo/customAttachments';
import { ImageUploader, type ImageUploaderProps } from '../../photo/ImageUploader';
import { PhotoSlots } from '../../photo/PhotoSlots';
import { useAttachments } from '../../photo/useAttachments';
import type { RowProps } from '../RowDescriptor';

type Photos = Omit<ImageUploaderProps, 'attachmentData' | 'maxLength' | 'inputRef' | 'slots'>;

declare module '../RowDescriptor' {
  /** What rows with files read besides. */
  interface RowDescriptor extends Photos {
    propertyEnclosureName?: string;
    /** The attachments of a "customAttachment" row, and the settings that ask for them. */
    data?: readonly CustomAttachment[];
    config?: readonly AttachmentSetting[];
  }
}

/** "imgPicker": photos, each for a field of the owner or all in one list. */
export function PhotoRow({ id, row, inputRef, form: { photos } }: RowProps) {
  const opening = use(OpeningContext)?.id;
  if (!photos.has(id)) photos.set(id, new PhotoSlots(opening));
  return <ImageUploader isEdit={row.editable} {...row} slots={photos.get(id)} inputRef={inputRef} />;
}

/** "uploadFileRow": one document. */
export const DocumentRow = ({ row }: RowProps) => <UploadFileRow {...(row as UploadFileRowProps)} />;

/** "customAttachment": a document for each setting that asks for one. */
export function AttachmentRows({ row: { data, config, editable, callBack } }: RowProps) {
  const { required, setFile } = useAttachments({
    attachmentConfig: config,
    attachmentData: data,
    attachmentChange: callBack,
  });
  return required.map(({ name, friendlyName, fileName, values }) => (
    <UploadFileRow
      key={name}
      label={friendlyName}
      editable={editable}
      propertyEnclosureName={fileName}
      propertyEnclosure={values}
      callBack={(file) => setFile(name, file.propertyEnclosureName, file.propertyEnclosure)}
    />
  ));
}
