import { text } from '@/i18n/TranslateFactory';
import { fetchDocument } from '@/platform/documents';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { getFileType, getImageUrl, ImageFileType } from '@/services/files';

interface DocumentOptions {
  fileId?: string;
  /** Title of the viewer. */
  fileName?: string;
  /** Seconds until it is given up. */
  timeout?: number;
  /** Told when the document can't be shown. */
  errorTip?: string;
  /** Its type, where the caller knows it. */
  suffix?: string;
}

/** The phone shows these, or has an app for them. */
const OFFICE = ['doc', 'docx', 'xls'];

const suffixes: Readonly<Record<string, string>> = {
  'application/msword': 'doc',
  'application/octet-stream': 'docx',
  'application/pdf': 'pdf',
};

/** Opens stored files that are no pictures. */
export const DocViewUtil = {
  getFileSuffix: (mediaType: string): string | undefined =>
    Object.hasOwn(suffixes, mediaType) ? suffixes[mediaType] : undefined,

  /** Another app gets the file, never its address: that has the login's token in it. */
  async openDoc({ fileId, fileName, timeout = 60, errorTip, suffix }: DocumentOptions): Promise<void> {
    if (!fileId) {
      Toast.fail(text('appLogisticsHint:toast.idcannotbeempty'));
      return;
    }
    const loading = Toast.loading(text('appLogisticsHint:toast.loading'));
    const isStillThere = Actions.noteWish();
    const refuse = () => void Toast.fail(text('appLogisticsHint:toast.unsupportedtype'));
    try {
      const url = getImageUrl(ImageFileType.Normal, fileId, 'source');
      const type = (suffix || DocViewUtil.getFileSuffix(await getFileType(url, timeout * 1000)))?.toLowerCase();
      if (!isStillThere()) return;
      if (type === 'pdf') Actions.open('DocumentPDF', { title: fileName || text('commons.doc_48'), url });
      else if (type && OFFICE.includes(type)) {
        const show = await fetchDocument(url, type);
        if (isStillThere()) await show().catch(refuse);
      } else refuse();
    } catch {
      Toast.fail(errorTip || text('commons.doc_49'));
    } finally {
      loading.hide();
    }
  },
};
