import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect, useImperativeHandle } from 'react';
import { CameraPreview } from '@/platform/camera';
import { Overlays } from '@/platform/overlays';
import { pickPhoto, shrinkPhoto, UnreadablePhoto } from '@/platform/photos';
import { ModalLayer } from '../modal/ModalLayer';
import { photographDocument } from './DocumentCamera';

jest.mock('@/platform/photos');
jest.mock('@/platform/camera');

const camera = { takePicture: jest.fn<Promise<string>, []>(), starts: true };

function Preview({ ref, onReady }: Parameters<typeof CameraPreview>[0]) {
  useImperativeHandle(ref, () => camera);
  useEffect(() => {
    if (camera.starts) onReady();
  });
  return <></>;
}

const photo = { uri: 'file:///small.jpg', type: 'image/jpeg', name: 'photo.jpg' };
const elsewhere = { ...photo, uri: 'file:///phone.jpg' };

beforeEach(() => {
  jest.useFakeTimers();
  camera.starts = true;
  jest.mocked(CameraPreview).mockImplementation(Preview);
  camera.takePicture.mockResolvedValue('file:///large.jpg');
  jest.mocked(shrinkPhoto).mockResolvedValue(photo.uri);
  jest.mocked(pickPhoto).mockResolvedValue(elsewhere);
});
afterEach(() => jest.useRealTimers());

const shoot = () => fireEvent.press(screen.getByRole('button', { name: '拍照' }));

test.each([
  ['hands over what it took', () => {}, shoot, photo],
  ['gives way to the phone’s own when it fails', () => camera.takePicture.mockRejectedValue(''), shoot, elsewhere],
  ['gives way when it never starts', () => (camera.starts = false), () => jest.advanceTimersByTime(8000), elsewhere],
  ['can be left', () => {}, () => Overlays.top!.onDismiss!('back'), undefined],
])('the camera %s', async (_, prepare, use, expected) => {
  prepare();
  const taken = photographDocument({}, { title: '驾驶证' });
  render(<ModalLayer />);
  await act(async () => void use());
  await expect(taken).resolves.toEqual(expected);
  expect(Overlays.shown).toEqual([]);
});

test('a camera that is left while it takes its picture opens no other', async () => {
  jest.mocked(pickPhoto).mockClear();
  camera.takePicture.mockRejectedValue('');
  const taken = photographDocument({}, {});
  render(<ModalLayer />);
  await act(async () => {
    shoot();
    Overlays.top!.onDismiss!('back');
  });
  await expect(taken).resolves.toBeUndefined();
  expect(pickPhoto).not.toHaveBeenCalled();
});

test('a picture that cannot be read is not kept', async () => {
  jest.mocked(shrinkPhoto).mockRejectedValue(new UnreadablePhoto());
  const taken = photographDocument({}, {});
  render(<ModalLayer />);
  const refused = expect(taken).rejects.toBeInstanceOf(UnreadablePhoto);
  await act(async () => shoot());
  await refused;
  expect(Overlays.shown).toEqual([]);
});
