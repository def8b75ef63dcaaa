import { connectPlatform } from 'backend/inProcess';
import { filesOf } from 'backend/subjects/files';
import { ApiTokenService } from '@/network/ApiTokenService';
import { viewDocument } from '@/platform/documentViewer';
import { Toast } from '@/platform/toast';
import { DocViewUtil } from './DocViewUtil';

jest.mock('@/platform/documentViewer');

const { documents, faults } = connectPlatform();

beforeAll(() => {
  const [account] = documents.collection('accounts').list();
  documents.collection('sessions').put({ id: 'T', accountId: account!.id } as { id: string });
  ApiTokenService.setToken('T');
  const types = { pdf: 'application/pdf', docx: 'application/octet-stream', other: 'application/pdf; charset=utf-8' };
  for (const [id, type] of Object.entries(types)) {
    filesOf(documents).put({ id, type, name: id, scope: 'enclosure', data: '00', owner: '' });
  }
});
beforeEach(() => {
  Toast.hide();
  jest.mocked(viewDocument).mockReset().mockResolvedValue();
});
afterEach(() => faults.clear());

test.each([
  [{ fileId: 'pdf' }, 'pdf', '文档查看'],
  [{ fileId: 'docx', fileName: '合同' }, 'docx', '合同'],
  [{ fileId: 'other', suffix: 'XLS' }, 'xls', '文档查看'],
])('%j is shown', async (options, fileType, fileName) => {
  await DocViewUtil.openDoc(options);
  const url = expect.stringContaining(`Mode=source&Id=${options.fileId}`);
  expect(viewDocument).toHaveBeenCalledWith({ url, fileType, fileName });
  expect(Toast.current).toBeUndefined();
});

test.each([
  [{}, '文件id不能为空！'],
  [{ fileId: 'other' }, '不支持的文档类型！'],
  [{ fileId: 'pdf', suffix: 'zip' }, '不支持的文档类型！'],
  [{ fileId: 'nowhere' }, '文档下载失败，请稍候重试！'],
  [{ fileId: 'nowhere', errorTip: '附件已失效' }, '附件已失效'],
])('%j is not, and the user reads why', async (options, message) => {
  await DocViewUtil.openDoc(options);
  expect(viewDocument).not.toHaveBeenCalled();
  expect(Toast.current?.text).toBe(message);
});

test('a server that never answers is given up in time', async () => {
  faults.set({ on: 'GetFile', answer: 'never' });
  await DocViewUtil.openDoc({ fileId: 'pdf', timeout: 0.01 });
  expect(Toast.current?.text).toBe('文档下载失败，请稍候重试！');
});
