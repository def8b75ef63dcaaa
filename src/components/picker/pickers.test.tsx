/*
 * Tests the avatar and attachment menus through the real modal layer, from the press on a row to
 * what the opener receives. The phone's photo module and the upload are mocked, while the
 * choosing, checking and naming of files between them run for real. Each test changes the mocks'
 * answers first and then calls `choose`, which reports the calls of `onSubmit` and whether the
 * modal is still open.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { pickDocument, pickPhoto, requestCameraPermission } from '@/platform/photos';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { uploadFile } from '@/services/files';
import { ModalEnum } from '../modal/ModalConfig';
import { ModalLayer } from '../modal/ModalLayer';
import { Modals } from '../modal/Modals';

jest.mock('@/platform/photos');
// Only the upload is replaced: `enclose` and `sentName` need the real `isNormalFile` and
// `ImageFileType`.
jest.mock('@/services/files', () => ({ ...jest.requireActual('@/services/files'), uploadFile: jest.fn() }));

const photo = { uri: 'file:///cache/1.jpg', type: 'image/jpeg', name: 'IMG_1.jpg' };
const MEGABYTE = 1024 * 1024;

beforeEach(() => {
  // A toast left by an earlier test would spoil the case that expects none after a cancelled
  // choice.
  Toast.hide();
  Actions.reset('Gallery');
  jest.mocked(requestCameraPermission).mockResolvedValue(true);
  jest.mocked(pickPhoto).mockResolvedValue(photo);
  // The reset also forgets earlier calls, on which `not.toHaveBeenCalled` depends.
  jest.mocked(uploadFile).mockReset().mockResolvedValue('f1');
});

/** Opens the modal, presses a row and tells what the opener received. */
async function choose(type: ModalEnum, row: string) {
  const onSubmit = jest.fn();
  const modal = Modals.show({ type, onSubmit });
  render(<ModalLayer />);
  fireEvent.press(screen.getByText(row));
  // What the phone and the file service answer is there at once.
  await act(() => new Promise(setImmediate));
  // `received` holds one list of arguments per call, hence the double brackets in the
  // expectations; an empty list means that `onSubmit` was never called.
  return { received: onSubmit.mock.calls, isShown: modal.isShown };
}

it('hands over the picture of a face', async () => {
  await expect(choose(ModalEnum.CameraAndAlbum, '拍照上传')).resolves.toEqual({
    received: [[{ path: photo.uri, filename: photo.name }]],
    isShown: false,
  });
  expect(uploadFile).not.toHaveBeenCalled();
});

it('stays open when the phone refuses the camera, and tells why', async () => {
  // The refusal keeps `choosePhoto` from running its callback, so nothing hides the menu.
  jest.mocked(requestCameraPermission).mockResolvedValue(false);
  await expect(choose(ModalEnum.Attachment, '拍照上传')).resolves.toEqual({ received: [], isShown: true });
  expect(Toast.current?.text).toBe('请检查相机或相册权限');
});

it.each([
  ['is cancelled', () => jest.mocked(pickPhoto).mockResolvedValue(undefined), undefined],
  ['cannot be taken', () => jest.mocked(pickPhoto).mockRejectedValue(new Error()), '相机打开错误！'],
  ['cannot be stored', () => jest.mocked(uploadFile).mockResolvedValue(undefined), '图片上传失败!'],
])('hands over nothing when a photo %s', async (_, prepare, message) => {
  // Runs after `beforeEach`, so this answer replaces the default one.
  prepare();
  await expect(choose(ModalEnum.Attachment, '从相册选择')).resolves.toEqual({ received: [], isShown: false });
  expect(Toast.current?.text).toBe(message);
});

// Ten megabytes are 10,485,760 bytes, exactly the limit, and still pass. The phone reports an
// empty type here, so the expected one can only come from the ending. `escape` writes 合 as %u5408
// and a blank as %20.
it.each([
  ['合同.pdf', 10, 'application/pdf', '%u5408%u540C.pdf'],
  ['a b.DOCX', 1, 'application/octet-stream', 'a%20b.DOCX'],
])('stores the document %s', async (name, megabytes, type, sentName) => {
  jest.mocked(pickDocument).mockResolvedValue({ uri: 'file:///d', type: '', name, size: megabytes * MEGABYTE });
  await expect(choose(ModalEnum.Attachment, '从文件选择')).resolves.toEqual({
    received: [[{ propertyEnclosureName: name, propertyEnclosure: 'f1' }]],
    isShown: false,
  });
  expect(uploadFile).toHaveBeenCalledWith(
    expect.objectContaining({ imagePath: 'file:///d', type, name: sentName, photoScope: 'enclosure' }),
  );
});

it('tells of a document that the phone cannot fetch', async () => {
  jest.mocked(pickDocument).mockRejectedValue(new Error('offline'));
  await expect(choose(ModalEnum.Attachment, '从文件选择')).resolves.toMatchObject({ received: [] });
  expect(Toast.current?.text).toBe('文档下载失败，请稍候重试！');
});

// The endings are known in all small or all capital letters, so "Pdf" fails, and "pdf" without a
// dot has no ending. 10.5 MB are 11,010,048 bytes, above the limit; an unknown size is refused as
// well.
it.each([
  ['scan.Pdf', 1, '文件类型错误，请重新选择！'],
  ['pdf', 1, '文件类型错误，请重新选择！'],
  ['scan.pdf', 10.5, '文件不能超过10M,请重新选择'],
  ['scan.pdf', undefined, '文件不能超过10M,请重新选择'],
])('refuses the document %s of %s MB', async (name, megabytes, message) => {
  // Keeps an unknown size undefined; multiplying it would give NaN.
  const size = megabytes && megabytes * MEGABYTE;
  jest.mocked(pickDocument).mockResolvedValue({ uri: 'file:///d', type: '', name, size });
  await expect(choose(ModalEnum.Attachment, '从文件选择')).resolves.toMatchObject({ received: [] });
  expect(uploadFile).not.toHaveBeenCalled();
  expect(Toast.current?.text).toBe(message);
});
