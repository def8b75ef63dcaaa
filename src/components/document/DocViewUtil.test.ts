import { connectPlatform } from 'backend/inProcess';
import { filesOf } from 'backend/model/files';
import { ApiTokenService } from '@/network/ApiTokenService';
import { fetchDocument } from '@/platform/documents';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { DocViewUtil } from './DocViewUtil';

jest.mock('@/platform/documents');

const { documents, faults } = connectPlatform();
const show = jest.fn(async () => {});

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
  Actions.reset('MainScreen');
  jest.clearAllMocks();
  jest.mocked(fetchDocument).mockResolvedValue(show);
});
afterEach(() => faults.clear());

const address = (id: string) => expect.stringContaining(`Mode=source&Id=${id}`) as string;

test.each([
  [{ fileId: 'pdf' }, '文档查看'],
  [{ fileId: 'docx', fileName: '合同.pdf', suffix: 'PDF' }, '合同.pdf'],
])('the app shows %j itself', async (options, title) => {
  await DocViewUtil.openDoc(options);
  expect(Actions.stack.at(-1)).toMatchObject({ key: 'DocumentPDF', props: { title, url: address(options.fileId) } });
  expect(Toast.current).toBeUndefined();
});

test.each([
  [{ fileId: 'docx' }, 'docx'],
  [{ fileId: 'other', suffix: 'XLS' }, 'xls'],
])('the phone opens %j, or the user reads that it has no app for it', async (options, type) => {
  await DocViewUtil.openDoc(options);
  expect(fetchDocument).toHaveBeenCalledWith(address(options.fileId), type);
  expect([show.mock.calls, Toast.current]).toEqual([[[]], undefined]);
  show.mockRejectedValueOnce(new Error());
  await DocViewUtil.openDoc(options);
  expect(Toast.current?.text).toBe('不支持的文档类型！');
});

test.each(['pdf', 'docx'])('no %s opens before a user who has gone on', async (fileId) => {
  const opening = DocViewUtil.openDoc({ fileId });
  Actions.open('MessageScene');
  await opening;
  expect([Actions.currentScene, show.mock.calls]).toEqual(['MessageScene', []]);
});

test.each([
  [{}, '文件id不能为空！'],
  [{ fileId: 'other' }, '不支持的文档类型！'],
  [{ fileId: 'pdf', suffix: 'zip' }, '不支持的文档类型！'],
  [{ fileId: 'nowhere' }, '文档下载失败，请稍候重试！'],
  [{ fileId: 'nowhere', errorTip: '附件已失效' }, '附件已失效'],
])('%j is not, and the user reads why', async (options, message) => {
  await DocViewUtil.openDoc(options);
  expect(fetchDocument).not.toHaveBeenCalled();
  expect(Actions.currentScene).toBe('MainScreen');
  expect(Toast.current?.text).toBe(message);
});

test('a server that never answers is given up in time', async () => {
  faults.set({ on: 'GetFile', answer: 'never' });
  await DocViewUtil.openDoc({ fileId: 'pdf', timeout: 0.01 });
  expect(Toast.current?.text).toBe('文档下载失败，请稍候重试！');
});
