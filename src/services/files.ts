import { text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import type { OnProgress } from '@/network/operation';
import { ApiUrlSettings, serviceConfig } from '@/network/serviceConfig';
import { tellRefusal } from '@/network/tellRefusal';
import { openInBrowser } from '@/platform/browser';
import { buildSettings } from '@/platform/buildSettings';
import { redact } from '@/platform/redact';
import { Toast } from '@/platform/toast';
import type { ExcelExport } from './auth/excel';
import { AuthApi, BillReview } from './facades';

/** Where a stored file lives, and so how it is uploaded and shown. */
export const ImageFileType = { Normal: 'Normal', Bank: 'Bank', NoToken: 'NoToken' } as const;
export type ImageFileType = (typeof ImageFileType)[keyof typeof ImageFileType];

export interface UploadOptions {
  /** Address of the picked file on the device. */
  imagePath: string;
  /** What the file belongs to, in the server's words. */
  photoScope: string;
  /** Media type of the file. */
  type?: string;
  name?: string;
  imageFileType?: Exclude<ImageFileType, 'NoToken'>;
  loadingTips?: string;
  isCancelToastTip?: boolean;
  customToastTipMsg?: string;
  /** For who shows the way of the file where it stands: no toast tells of it. */
  onProgress?: OnProgress;
}

const DOCUMENT_TYPES = ['application/msword', 'application/octet-stream', 'application/pdf'];

export const isNormalFile = (type: string) => DOCUMENT_TYPES.includes(type);

const isAddress = (id: string) => /^(https?|file|blob|data|content|ph|assets-library):/i.test(id);

/** The address of a stored file. It is built when it is asked for and never outlives the login. */
export function getImageUrl(kind: ImageFileType | undefined, id: string, mode?: string): string {
  switch (kind) {
    case ImageFileType.Bank: {
      const query = `bankCode=${encodeURIComponent(id)}&token=${encodeURIComponent(ApiTokenService.getToken())}`;
      return `${buildSettings.appApi}/api/services/Auth/File/GetBankIconFile?${query}`;
    }
    case ImageFileType.NoToken: {
      const query = `Mode=view&PicViewType=view&IsStatic=true&Id=${encodeURIComponent(id)}`;
      return `${ApiUrlSettings.APP_API}/api/services/Auth/File/StaticGetFile?${query}`;
    }
    default:
      if (!id || isAddress(id)) return id;
      return normalPrefix(mode) + encodeURIComponent(id);
  }
}

function normalPrefix(mode: string | undefined): string {
  switch (mode) {
    case 'source':
      return serviceConfig.fileUrlSource;
    case 'icon':
      return serviceConfig.fileUrlIcon;
    case 'min':
      return serviceConfig.fileUrlMin;
    default:
      return serviceConfig.fileUrlView;
  }
}

/** The id of a stored file, from its address too; nothing for the address of anything else. */
export function getFileId(file: string): string {
  if (!isAddress(file)) return file;
  const id = /\/File\/GetFile\?(?:.*&)?Id=([^&]*)/.exec(file)?.[1];
  return id ? decodeURIComponent(id) : '';
}

/** Ten digits, the first of them not 0. */
const randomDigits = () => String(Math.floor(1e9 + Math.random() * 9e9));

/** Stores a file: its id, or nothing when that failed, which the user has been told. It never rejects. */
export async function uploadFile(options: UploadOptions): Promise<string | undefined> {
  const { imagePath, imageFileType, photoScope, onProgress } = options;
  // A phone refuses to send a file of an empty type, and pickers know no type for some.
  const type = options.type || 'image/png';
  const loading = onProgress
    ? undefined
    : Toast.loading(options.loadingTips || text('appLogisticsHint:toast.uploading'));
  try {
    const form = {
      File: { uri: imagePath, type, name: options.name || 'image.jpg' },
      Scope: photoScope,
      timeSpan: '',
      Rax: randomDigits(),
      TimeUtc: Math.floor(Date.now() / 1000),
    };
    const id = await AuthApi.getFileServiceProxyService().uploadFile(form, onProgress);
    if (typeof id !== 'string' || !id) throw new Error('No id');
    if (imageFileType !== ImageFileType.Bank && !options.isCancelToastTip && !isNormalFile(type)) {
      Toast.success(options.customToastTipMsg || text('appLogisticsHint:toast.pictureuploadedsuccessfully'), 1);
    }
    return id;
  } catch (reason) {
    if (reason instanceof Error) Toast.fail(text('appLogisticsHint:toast.uploadfailed'));
    else tellRefusal(reason);
    return undefined;
  } finally {
    loading?.hide();
  }
}

/** The media type that the server names for a file. The file itself isn't loaded. Rejects without an answer. */
export async function getFileType(address: string, timeout: number): Promise<string> {
  const request = new AbortController();
  const timer = setTimeout(() => request.abort(), timeout);
  try {
    const { ok, status, headers } = await fetch(address, { headers: { isapp: 'true' }, signal: request.signal });
    if (!ok) throw new Error(`${status}`);
    return headers.get('Content-Type') ?? '';
  } finally {
    clearTimeout(timer);
    request.abort();
  }
}

/** Deletes stored files: the ids when they are gone, nothing when they may still be there. */
export async function deleteDiskImageFile(
  ids: readonly string[],
  showTips = false,
): Promise<readonly string[] | undefined> {
  if (ids.length === 0) throw text('commons.fil_127');
  const loading = showTips && Toast.loading(text('appLogisticsHint:toast.deleting'));
  try {
    await AuthApi.getFileServiceProxyService().deleteDiskFile(ids);
    return ids;
  } catch {
    if (showTips) Toast.fail(text('appLogisticsHint:toast.deletefailed'));
    return undefined;
  } finally {
    if (loading) loading.hide();
  }
}

export const ApiEnum = {
  DownPdf: '/api/services/Bill/AgreementInfoService/DownPdf',
  ExportExcel: '/api/services/Bill/KIVUrlFileService/DownLoadFile',
} as const;

/** The address of a download, with the token that opens it. */
export function getLinkingUrl({
  apiEnum,
  params = {},
}: {
  apiEnum: (typeof ApiEnum)[keyof typeof ApiEnum];
  params?: Readonly<Record<string, string | number | boolean>>;
}): string {
  const query = Object.entries({ token: ApiTokenService.getToken(), ...params })
    .map(([key, value]) => `${key}=${encodeURIComponent(value)}`)
    .join('&');
  return `${ApiUrlSettings.APP_API}${apiEnum}?${query}`;
}

const openDownload = (address: string) =>
  openInBrowser(address).catch(({ message }: Error) =>
    Toast.fail(text('appLogisticsHint:toast.openbrowsererror') + redact(message)),
  );

export const downloadPDF = (sysCode: string) =>
  openDownload(getLinkingUrl({ apiEnum: ApiEnum.DownPdf, params: { sysCode, isForce: true } }));

/** Has the server make a spreadsheet and opens it in the system browser. */
export async function exportExcel(options: ExcelExport): Promise<void> {
  const loading = Toast.loading(text('appLogisticsHint:toast.loading'));
  try {
    const facade = options.exportType === 'auth' ? AuthApi : BillReview;
    const answer = await facade.getExcelService().exportExcel(options);
    if (!answer?.path) return void Toast.fail(text('appLogisticsHint:toast.servicebusy'));
    await openDownload(
      getLinkingUrl({
        apiEnum: ApiEnum.ExportExcel,
        params: { url: answer.path, filename: options.fileName },
      }),
    );
  } catch {
    // The user has been told.
  } finally {
    loading.hide();
  }
}
