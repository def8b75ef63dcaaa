import { client, get, post, del } from '@/network/operation';

export const FileServiceProxy = client('Auth/File', {
  uploadFile: post().form().result(),
  staticGetFile: get('Id', 'Mode', 'PicViewType', 'token', 'IsStatic'),
  getBankIconFile: get('bankCode'),
  getFileSuffix: get('ids').result(),
  deleteDiskFile: del('listid'),
  getFileInfo: get('Id', 'Mode', 'PicViewType', 'token', 'IsStatic').result(),
  getFileConfig: get().result(),
});
