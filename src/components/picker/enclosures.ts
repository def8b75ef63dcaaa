import { KIVScope } from '@/config/enums/account';
import { text } from '@/i18n/TranslateFactory';
import type { LocalFile } from '@/platform/filePart';
import { pickDocument } from '@/platform/photos';
import { Toast } from '@/platform/toast';
import { ImageFileType, isNormalFile, uploadFile } from '@/services/files';

/** An attachment as forms keep it: the name that the user knows, and the id of the stored file. */
export interface EnclosureResult {
  propertyEnclosureName: string;
  propertyEnclosure: string;
}

const MEGABYTE = 1024 * 1024;
const MOST_MEGABYTES = 10;

/** The media types that the file service knows documents by, under the endings that it takes. */
const DOCUMENTS = new Map([
  ['pdf', 'application/pdf'],
  ['PDF', 'application/pdf'],
  ['doc', 'application/msword'],
  ['DOC', 'application/msword'],
  ['docx', 'application/octet-stream'],
  ['DOCX', 'application/octet-stream'],
]);

/** What the phone's own file selector calls them. */
const SELECTABLE = [
  'application/pdf',
  'application/msword',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
];

/** The file service reads the names of documents in the old escaping, which keeps Chinese ones whole. */
export const sentName = ({ name, type }: LocalFile): string => (isNormalFile(type) ? escape(name) : name);

/** Stores a photo or a document as an attachment. */
export async function enclose(file: LocalFile): Promise<EnclosureResult | undefined> {
  const id = await uploadFile({
    imagePath: file.uri,
    type: file.type,
    name: sentName(file),
    imageFileType: ImageFileType.Normal,
    photoScope: KIVScope.Enclosure,
  });
  if (id) return { propertyEnclosureName: file.name, propertyEnclosure: id };
  if (!isNormalFile(file.type)) Toast.fail(text('appLogisticsHint:toast.imageuploadfailed'));
  return undefined;
}

/** Has the user choose a PDF or Word document of a size that the file service takes. */
export async function chooseDocument(): Promise<LocalFile | undefined> {
  const file = await pickDocument(SELECTABLE).catch(() => void Toast.fail(text('commons.doc_49')));
  if (!file) return undefined;
  const type = DOCUMENTS.get(file.name.split('.').slice(1).at(-1) ?? '');
  if (!type) {
    Toast.info(text('appLogisticsHint:toast.filetypeerror'));
    return undefined;
  }
  if (file.size === undefined || file.size > MOST_MEGABYTES * MEGABYTE) {
    Toast.info(text('appLogisticsHint:toast.filecannotexceed10m'));
    return undefined;
  }
  return { uri: file.uri, name: file.name, type };
}
