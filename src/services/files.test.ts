/*
 * Checks uploading, deleting and addressing files against a backend that runs in the test process.
 * The login in beforeAll stores a real token, which the upload and delete tests rely on. The
 * address tests at the end overwrite it with fixed values, so tests that need the login have to
 * stand before them.
 */
import { connectPlatform } from 'backend/inProcess';
import { ApiTokenService } from '@/network/ApiTokenService';
import { Encrypt } from '@/network/aes';
import { Toast } from '@/platform/toast';
import { AuthApi } from './facades';
import { deleteDiskImageFile, getImageUrl, getLinkingUrl, ApiEnum, ImageFileType, uploadFile } from './files';

const platform = connectPlatform();

jest.mock('@/platform/filePart', () => ({
  filePart: ({ type, name }: { type: string; name: string }) => Promise.resolve(new File(['content'], name, { type })),
}));

beforeAll(async () => {
  const { tokenValue } = await AuthApi.getLoginService().postLogin({
    mobileNo: '13800000001',
    password: Encrypt('Freight2026'),
    terminal: 'app',
  } as Parameters<ReturnType<typeof AuthApi.getLoginService>['postLogin']>[0]);
  ApiTokenService.setToken(tokenValue);
});

const photo = { imagePath: 'file:///photo.jpg', photoScope: 'headPic', type: 'image/jpeg' };

test('a photo is stored, shown with the token of the moment, and deleted', async () => {
  const id = await uploadFile(photo);
  expect(id).toBeTruthy();
  const address = getImageUrl(ImageFileType.Normal, id!, 'icon');
  expect((await fetch(address)).status).toBe(200);
  await expect(deleteDiskImageFile([id!])).resolves.toEqual([id]);
  // The same address is fetched again, so the deletion is proved by the backend and not just by
  // the returned ids.
  expect((await fetch(address)).status).not.toBe(200);
});

test('a photo that shows its own progress needs no loading toast', async () => {
  // Clears the success toast that an earlier upload may have left, which would otherwise be
  // recorded below.
  Toast.hide();
  const shares: (number | string)[] = [];
  // A visible toast would put its kind in the list in place of the number, so [0.5, 1] proves both
  // the progress values and the absence of a toast.
  const id = await uploadFile({ ...photo, onProgress: (share) => shares.push(Toast.current?.kind ?? share) });
  expect(id).toBeTruthy();
  expect(shares).toEqual([0.5, 1]);
});

// A result of false is no usable id, so uploadFile throws an Error and shows its general text. The
// other answers reach tellRefusal, which shows the server's message, the field's message or the
// connection text.
test.each([
  ['an answer without an id', { body: '{"success":true,"result":false}' }, '上传失败，请稍后再试'],
  ['a refusal', { body: '{"success":false,"error":{"message":"文件过大"}}' }, '文件过大'],
  [
    'a refused field',
    { status: 400, body: '{"error":{"validationErrors":[{"errorMessage":"仅支持图片"}]}}' },
    '仅支持图片',
  ],
  ['no connection', 'no connection' as const, '网络未连接'],
])('%s is no upload, and the user reads why', async (_, answer, told) => {
  platform.faults.set({ on: 'UploadFile', times: 1, answer });
  await expect(uploadFile(photo)).resolves.toBeUndefined();
  expect(Toast.current?.text).toBe(told);
});

test('a photo that belongs to nothing is not sent, and the user reads that it was not stored', async () => {
  Toast.hide();
  await expect(uploadFile({ ...photo, photoScope: undefined as unknown as string })).resolves.toBeUndefined();
  expect(Toast.current?.text).toBe('上传失败，请稍后再试');
});

// An empty id and a full address come back unchanged. The unknown mode 'large' falls back to view,
// and the NoToken address ignores 'min' altogether.
test.each([
  [ImageFileType.Normal, '', 'view', ''],
  [undefined, 'https://pictures/1.png', 'view', 'https://pictures/1.png'],
  [ImageFileType.Normal, 'a&b', 'large', '/api/services/Auth/File/GetFile?token=T&Mode=view&Id=a%26b'],
  [ImageFileType.Bank, 'ICBC', 'min', '/api/services/Auth/File/GetBankIconFile?bankCode=ICBC&token=T'],
  [
    ImageFileType.NoToken,
    '7',
    'min',
    '/api/services/Auth/File/StaticGetFile?Mode=view&PicViewType=view&IsStatic=true&Id=7',
  ],
])('the address of a %s file "%s"', (kind, id, mode, address) => {
  ApiTokenService.setToken('T');
  expect(getImageUrl(kind, id, mode)).toBe(address);
});

test('a download link encodes what it inserts', () => {
  ApiTokenService.setToken('T&');
  // Unencoded, the & in 'a&b=1' would end sysCode early and start a parameter named b.
  const link = getLinkingUrl({ apiEnum: ApiEnum.DownPdf, params: { sysCode: 'a&b=1', isForce: true } });
  expect(link).toBe('/api/services/Bill/AgreementInfoService/DownPdf?token=T%26&sysCode=a%26b%3D1&isForce=true');
});
