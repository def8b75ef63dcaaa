import AsyncStorage from '@react-native-async-storage/async-storage';
import type { KeyValueStore } from './keyValueStore';

/** A browser has no key chain; the app runs there in development only. */
export const secureStore: KeyValueStore = AsyncStorage;
