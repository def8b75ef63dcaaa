import type { SharedSettings } from '../devSettings';
import type { Documents } from '../documents';
import type { Hub } from '../hub';

/** What rules, subjects and seeds work with. */
export interface Platform {
  readonly documents: Documents;
  readonly hub: Hub;
  readonly shared: SharedSettings;
  /** Milliseconds since 1970. */
  readonly now: () => number;
  /** Tells the developer. */
  readonly log: (message: string) => void;
}
