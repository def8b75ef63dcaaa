import { reloadAsync } from 'expo-updates';

/** Loads the app anew. */
export const restart = (): Promise<void> => reloadAsync();
