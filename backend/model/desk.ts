import type { Platform } from './platform';

/** What the staff may say besides yes or no. */
export interface Decision {
  /** The answer to a thread. */
  readonly reply?: string;
  /** How much to dispatch. */
  readonly qty?: number;
}

/** One kind of thing that waits for the platform's staff or for the bank. `yes` and `no` only get ids that wait. */
export interface Desk {
  readonly kind: string;
  readonly waiting: (platform: Platform) => readonly { readonly id: string; readonly label: string }[];
  readonly yes: (platform: Platform, id: string, decision: Decision) => void;
  /** Absent where nothing can be refused. */
  readonly no?: (platform: Platform, id: string, reason: string) => void;
  /** Needs more than a yes, so a yes to everything passes it by. */
  readonly oneByOne?: boolean;
}
