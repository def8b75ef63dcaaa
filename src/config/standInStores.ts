import { wire, wired } from '@/platform/wiring';
import type { ConnectedStores } from './connectedStores';

const { stores } = wired();

/** For tests: these take the place of the app's stores, until the next call. */
export function standInStores(standIns: Partial<ConnectedStores> = {}): void {
  const thunks = Object.entries(standIns).map(([name, store]) => [name, () => store]);
  wire({ ...wired(), stores: { ...stores, ...Object.fromEntries(thunks) } });
}
