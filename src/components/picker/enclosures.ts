import { KIVScope } from '@/config/enums/account';
import type { TextKey } from '@/i18n/builtInTexts';
import { TranslateFactory } from '@/i18n/TranslateFactory';
import type { LocalFile } from '@/platform/filePart';
import { pickDocument } from '@/platform/photos';
import { Toast } from '@/platform/toast';
import { ImageFileType, uploadFile } from '@/services/files';

/** An attachment as forms keep it: the name that the user knows, and the id of the stored file. */
export interface Enclosure {
  propertyEnclosureName: string;
  propertyEnclosure: string;
}

const text = (key: TextKey) => TranslateFactory.getI18nTextByStr(key);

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

async function store(file: LocalFile, name: string): Promise<Enclosure | undefined> {
  const { id } = await uploadFile({
    imagePath: file.uri,
    type: file.type,
    name,
    imageFileType: ImageFileType.Normal,
    photoScope: KIVScope.Enclosure,
  });
  return id ? { propertyEnclosureName: file.name, propertyEnclosure: id } : undefined;
}

/** Stores a photo as an attachment. */
export async function enclosePhoto(photo: LocalFile): Promise<Enclosure | undefined> {
  const enclosure = await store(photo, photo.name);
  if (!enclosure) Toast.fail(text('appLogisticsHint:toast.imageuploadfailed'));
  return enclosure;
}

/** Has the user choose a PDF or Word document and stores it as an attachment. */
export async function encloseDocument(): Promise<Enclosure | undefined> {
  const file = await pickDocument(SELECTABLE);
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
  // The file service reads names in the old escaping, which keeps Chinese ones whole.
  return store({ ...file, type }, escape(file.name));
}
