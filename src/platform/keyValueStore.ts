import AsyncStorage from '@react-native-async-storage/async-storage';
import { secureStore } from './secureStore';

export interface KeyValueStore {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
}

/** The login token is a secret; everything else is not. */
export const TOKEN_KEY = 'Admin-Token';

const storeOf = (key: string): KeyValueStore => (key === TOKEN_KEY ? secureStore : AsyncStorage);

const last = new Map<string, Promise<unknown>>();

/** What is done to one key is done one after the other, so a read always sees the write before it. */
function inOrder<Value>(key: string, step: (store: KeyValueStore) => Promise<Value>): Promise<Value> {
  const result = Promise.resolve(last.get(key)).then(() => step(storeOf(key)));
  last.set(
    key,
    result.catch(() => {}),
  );
  return result;
}

/** The device's store of texts under keys. */
export const keyValueStore: KeyValueStore = {
  getItem: (key) => inOrder(key, (store) => store.getItem(key)),
  setItem: (key, value) => inOrder(key, (store) => store.setItem(key, value)),
  removeItem: (key) => inOrder(key, (store) => store.removeItem(key)),
};
