import { client, get, post, del } from '@/network/operation';
import type { LocalFile } from '@/platform/filePart';

/** A file on its way to the server, which answers the id it keeps it under. */
export interface UploadForm {
  File: LocalFile;
  Scope: string;
  timeSpan: string;
  /** Ten random digits. */
  Rax: string;
  /** Seconds. */
  TimeUtc: number;
}

export interface FileInfo {
  id: string;
  name?: string;
  suffix?: string;
}

export const FileServiceProxy = client('Auth/File', {
  uploadFile: post().as('trifle').form<UploadForm>().result<string>(),
  staticGetFile: get('Id', 'Mode', 'PicViewType', 'token', 'IsStatic'),
  getBankIconFile: get('bankCode'),
  getFileSuffix: get('ids').result<FileInfo[]>(),
  deleteDiskFile: del('listid').as('trifle'),
  getFileInfo: get('Id', 'Mode', 'PicViewType', 'token', 'IsStatic').result(),
  getFileConfig: get().result(),
});
