import { text } from '@/i18n/TranslateFactory';
import { openInBrowser } from '@/platform/browser';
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

/** The system's browser has an app for these. */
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

  async openDoc({ fileId, fileName, timeout = 60, errorTip, suffix }: DocumentOptions): Promise<void> {
    if (!fileId) {
      Toast.fail(text('appLogisticsHint:toast.idcannotbeempty'));
      return;
    }
    const loading = Toast.loading(text('appLogisticsHint:toast.loading'));
    const isStillThere = Actions.noteScene();
    try {
      const url = getImageUrl(ImageFileType.Normal, fileId, 'source');
      const type = (suffix || DocViewUtil.getFileSuffix(await getFileType(url, timeout * 1000)))?.toLowerCase();
      if (!isStillThere()) return;
      if (type === 'pdf') Actions.open('DocumentPDF', { title: fileName || text('commons.doc_48'), url });
      else if (type && OFFICE.includes(type)) await openInBrowser(url);
      else Toast.fail(text('appLogisticsHint:toast.unsupportedtype'));
    } catch {
      Toast.fail(errorTip || text('commons.doc_49'));
    } finally {
      loading.hide();
    }
  },
};
