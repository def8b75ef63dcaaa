import AsyncStorage from '@react-native-async-storage/async-storage';
import { StorageUtil } from './StorageUtil';

const KEY = 'key';
const called = (start: (callback: (...args: unknown[]) => void) => void) =>
  new Promise<unknown[]>((resolve) => start((...args) => resolve(args)));

test('what was stored is read back, a text without its quotes', async () => {
  StorageUtil.saveObjectData(KEY, 'O1E000');
  await expect(StorageUtil.getStringData(KEY)).resolves.toBe('O1E000');
  await expect(StorageUtil.getObjectData(KEY)).resolves.toBe('O1E000');
  await expect(called((callback) => StorageUtil.clearData(KEY, callback))).resolves.toEqual([]);
  await expect(StorageUtil.getStringData(KEY)).resolves.toBe('');
  await expect(StorageUtil.getObjectData(KEY)).resolves.toBe('');
});

test('a damaged value fails its reader, a failed write nobody', async () => {
  StorageUtil.saveStringData(KEY, '{"cut');
  await expect(StorageUtil.getObjectData(KEY)).rejects.toThrow();

  const log = jest.spyOn(console, 'warn').mockImplementation();
  const written = jest.fn();
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('full'));
  StorageUtil.saveStringData(KEY, 'new', written);
  await expect(StorageUtil.getStringData(KEY)).resolves.toBe('{cut');
  expect(written).not.toHaveBeenCalled();
  expect(log).toHaveBeenCalled();
  log.mockRestore();
});
