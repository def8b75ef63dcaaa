import AsyncStorage from '@react-native-async-storage/async-storage';
import type * as SecureStore from './secureStore';

const mockKeyChain = new Map<string, string>();
jest.mock('expo-secure-store', () => ({
  getItemAsync: async (key: string) => mockKeyChain.get(key) ?? null,
  setItemAsync: async (key: string, value: string) => void mockKeyChain.set(key, value),
  deleteItemAsync: async (key: string) => void mockKeyChain.delete(key),
}));

const { secureStore } = jest.requireActual<typeof SecureStore>('./secureStore');

test('a token lasts from start to start, and no longer than the installation', async () => {
  await secureStore.setItem('token', 'T1');
  expect(await secureStore.getItem('token')).toBe('T1');
  await AsyncStorage.clear();
  expect(await secureStore.getItem('token')).toBeNull();
  expect(mockKeyChain.size).toBe(0);
});
