import AsyncStorage from '@react-native-async-storage/async-storage';
import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import type { KeyValueStore } from './keyValueStore';

const markOf = (key: string) => `${key} is known`;

/**
 * The phone's key chain. An iPhone keeps it when the app is removed, but not the ordinary storage: what that knows
 * nothing of belongs to an earlier installation, perhaps to another user.
 */
export const secureStore: KeyValueStore = {
  async getItem(key) {
    if (await AsyncStorage.getItem(markOf(key))) return getItemAsync(key);
    await deleteItemAsync(key);
    return null;
  },

  async setItem(key, value) {
    await setItemAsync(key, value);
    await AsyncStorage.setItem(markOf(key), 'true');
  },

  async removeItem(key) {
    await Promise.all([AsyncStorage.removeItem(markOf(key)), deleteItemAsync(key)]);
  },
};
