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

let last: Promise<unknown> = Promise.resolve();

/** Reads and writes run one after the other, so a read always sees the write before it. */
function inOrder<Value>(step: () => Promise<Value>): Promise<Value> {
  const result = last.then(step);
  last = result.catch(() => {});
  return result;
}

/** The device's store of texts under keys. */
export const keyValueStore: KeyValueStore = {
  getItem: (key) => inOrder(() => storeOf(key).getItem(key)),
  setItem: (key, value) => inOrder(() => storeOf(key).setItem(key, value)),
  removeItem: (key) => inOrder(() => storeOf(key).removeItem(key)),
};
