import { reloadAppAsync } from 'expo';
import { reloadAsync } from 'expo-updates';

/** Loads the app anew, with the newest script that it has. A build in development knows only the second way. */
export const restart = (): Promise<void> => reloadAsync().catch(() => reloadAppAsync());
