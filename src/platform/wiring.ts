/**
 * All that the lower rooms call in the higher ones. A room adds what it needs beside the code that calls it, and
 * `src/app/wiring.ts` doesn't compile until it hands that in:
 *
 *   declare module '@/platform/wiring' {
 *     interface Wiring { stores: Thunks<ConnectedStores> }
 *   }
 */
export interface Wiring {
  /** Fetches the body of an address; nothing when there was no answer. */
  fetchText(url: string): Promise<string | undefined>;
}

/** Each member behind a function, so that its file is loaded when somebody first asks for it. */
export type Thunks<Table> = { [Name in keyof Table]: () => Table[Name] };

let wiring: Wiring | undefined;

/** The first thing that the app does, and every test. */
export function wire(all: Wiring): void {
  wiring = all;
}

export function wired(): Wiring {
  if (!wiring) throw new Error('The app has not been wired yet.');
  return wiring;
}
