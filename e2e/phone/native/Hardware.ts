import type { Device } from '../devices';
import type { Clock } from './Clock';
import type { Network } from './Network';
import type { Screen } from './Screen';

/** What the native modules of one phone stand on. */
export interface Hardware {
  readonly device: Device;
  readonly clock: Clock;
  readonly screen: Screen;
  readonly network: Network;
  /** Plain and secure alike. */
  readonly storage: Map<string, string>;
  /** The app has taken the system's launch screen away. */
  readonly onLaunched: () => void;
}

/** A method of a native module that always answers the same. */
export const answers = (value?: unknown) => (): Promise<unknown> => Promise.resolve(value);
