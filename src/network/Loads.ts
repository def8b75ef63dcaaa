import { reaction, when } from 'mobx';
import { BugsnagHelper } from '@/platform/crashReporter';
import { wired } from '@/platform/wiring';
import { ApiTokenService } from './ApiTokenService';
import { onLoginEnd } from './loginSession';
import { NetWorkStore } from './NetWorkStore';
import { quietly } from './quietly';
import { forAWhile, isExcused, isKnown, UNANSWERED, tellWaiting, type Known, type Matter } from './take';

export type Occasion =
  | 'start'
  | 'login'
  /** The account and its permissions are known: after the start, a login, or a change of the account. */
  | 'accountKnown'
  /** The account record has come, whoever asked for it. */
  | 'record'
  | 'accountChanged'
  | 'clientConfigChanged'
  | 'settingsChanged'
  | 'fieldsChanged'
  | 'versionChanged'
  /** What the account has may be other than it was, see `lookAgain`. */
  | 'unseenChange'
  /** The hub's line has been down for so long that the settings may have changed. */
  | 'settingsMissed'
  /** The app has come to the front; the phone may have cut its line in the meantime. */
  | 'foreground';

/** Something that the app counts on. */
export interface Load {
  readonly on: readonly Occasion[];
  /** Asks once, and tells whether it has come. */
  readonly ask: () => Promise<Known> | boolean;
  /** It isn't asked for before this holds. It reads observables. */
  readonly waitsFor?: () => boolean;
  /** No form waits for it: nothing that is sent rests on it, or it is asked for where it decides. */
  readonly isAside?: true;
}

declare module '@/platform/wiring' {
  interface Wiring {
    loads: {
      readonly ofPlatform: readonly Load[];
      /** These need a token, and end with its login. */
      readonly ofAccount: readonly Load[];
    };
  }
}

const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 10_000;
/** For what the server excuses itself for, maybe for good. */
const LONGEST_EXCUSED_PAUSE = 300_000;

/** One load, from its occasion until it has come. */
class Asking {
  private isStopped = false;
  private pause?: ReturnType<typeof setTimeout>;
  private stopWaiting?: () => void;
  private attempt?: Promise<void>;

  /** `hasCome`: what an earlier one has brought holds meanwhile. */
  constructor(
    readonly load: Load,
    public hasCome = false,
    private failures = 0,
  ) {}

  /** Of one that waits for its next round: beginning it anew must not have it asked for more often. */
  get failed(): number {
    return this.pause === undefined ? 0 : this.failures;
  }

  get isMissing(): boolean {
    return !!this.attempt && !this.hasCome;
  }

  async begin(): Promise<void> {
    const { waitsFor } = this.load;
    if (!waitsFor || waitsFor()) await this.ask();
    else this.stopWaiting = when(waitsFor, () => void this.ask());
  }

  private ask(): Promise<void> {
    return (this.attempt = this.tryOnce());
  }

  private async tryOnce(): Promise<void> {
    const token = ApiTokenService.getToken();
    const answer = await this.askOnce();
    this.hasCome ||= !!answer;
    if (answer === true || this.isStopped) return;
    this.failures++;
    // The answer was dropped with the login that had asked for it.
    if (token !== ApiTokenService.getToken()) return this.ask();
    if (NetWorkStore.isConnected) {
      const longest = answer ? LONGEST_EXCUSED_PAUSE : LONGEST_PAUSE;
      this.pause = setTimeout(() => void this.hurry(), Math.min(FIRST_PAUSE * 2 ** (this.failures - 1), longest));
    }
    this.stopWaiting = whenBackOnline(() => void this.askAgain());
  }

  /** A store that breaks must not keep the others from loading, nor the user from coming in. */
  private async askOnce(): Promise<Known> {
    try {
      return await (this.failures > 0 ? quietly(this.load.ask) : this.load.ask());
    } catch (error) {
      BugsnagHelper.notify(error as Error);
      return false;
    }
  }

  private askAgain() {
    this.endPause();
    return this.ask();
  }

  /** Settles when the try that is under way has ended. */
  hurry(): Promise<void> | undefined {
    if (this.pause !== undefined && NetWorkStore.isConnected) void this.askAgain();
    return this.attempt;
  }

  stop() {
    this.isStopped = true;
    this.endPause();
  }

  private endPause() {
    clearTimeout(this.pause);
    this.stopWaiting?.();
    this.pause = this.stopWaiting = undefined;
  }
}

/** Who comes out of a tunnel doesn't wait for the next round. */
const whenBackOnline = (effect: () => void) =>
  reaction(
    () => NetWorkStore.isConnected,
    (isConnected) => isConnected && effect(),
  );

const askings = new Map<Load, Asking>();
/** A press has waited for these in vain. */
const heldBack = new Set<Load>();

/** What forms read, and nobody has been told yet. */
const missing = () => [...askings.values()].filter(({ isMissing, load }) => isMissing && !load.isAside);
/** Those that a form still waits for. */
const awaited = () => missing().filter(({ load }) => !heldBack.has(load));

/** Asks at once for those that are late, and for what follows from them. */
async function catchUp(findLate: () => readonly Asking[]): Promise<void> {
  const asked = new Set<Asking>();
  const next = () => findLate().filter((asking) => !asked.has(asking));
  for (let late = next(); late.length > 0; late = next()) {
    late.forEach((asking) => asked.add(asking));
    await Promise.all(late.map((asking) => asking.hurry()));
  }
}

/** What the start, a login or an event of the server has loaded is asked for again and again, until it has come. */
export const Loads = {
  /** Asks for all that the occasion calls for, side by side. Settles when each has come, or has failed once. */
  async ask(occasion: Occasion): Promise<void> {
    const { ofPlatform, ofAccount } = wired().loads;
    const loads = ApiTokenService.getToken() ? [...ofPlatform, ...ofAccount] : ofPlatform;
    const begin = (load: Load) => {
      const before = askings.get(load);
      const asking = new Asking(load, before?.hasCome, before?.failed);
      before?.stop();
      askings.set(load, asking);
      return asking.begin();
    };
    await Promise.all(loads.filter(({ on }) => on.includes(occasion)).map(begin));
  },

  /** The server seems to be back: what is missing doesn't wait for its next round. */
  hurry(): void {
    askings.forEach((asking) => void asking.hurry());
  },

  /** Whether all is there that forms read. */
  get isComplete(): boolean {
    return missing().length === 0;
  },

  /** Whether a form that opens has something to wait for. */
  get isAwaited(): boolean {
    return awaited().length > 0;
  },

  /** Asks at once for what forms read and isn't there, and waits a moment for it. */
  catchUp: (): Promise<void> => forAWhile(catchUp(awaited)),

  /** Whether a press must wait for what forms read: it does so once for each, and then goes on without it. */
  holdsBack(): boolean {
    const late = awaited();
    for (const { load } of late) heldBack.add(load);
    return late.length > 0;
  },

  /** For a guest there is nothing to wait for. */
  knows: (...matters: readonly Matter[]): boolean => !ApiTokenService.getToken() || isKnown(...matters),

  /** Whether these are known; what isn't, or has only been excused, is asked for at once, and waited for a moment. */
  async obtain(...matters: readonly Matter[]): Promise<boolean> {
    if (this.knows(...matters) && !isExcused(...matters)) return true;
    const patience = isExcused(...matters) ? LONGEST_PAUSE : undefined;
    // What is asked for again isn't known until it has come, or has been excused once more.
    const late = catchUp(() => [...askings.values()]);
    const known = when(() => this.knows(...matters));
    await forAWhile(Promise.race([known, late]), patience);
    known.cancel();
    return this.knows(...matters);
  },

  /** For a question that means nothing without them: fails as long as they aren't known. */
  async need(...matters: readonly Matter[]): Promise<void> {
    if (!(await this.obtain(...matters))) throw UNANSWERED;
  },

  /** Whether a press may go on that rests on these; if not, the user has been told. */
  demand(...matters: readonly Matter[]): boolean {
    const areKnown = this.knows(...matters);
    if (!areKnown || isExcused(...matters)) this.hurry();
    return areKnown || tellWaiting();
  },

  stop(loads: Iterable<Load> = askings.keys()): void {
    for (const load of [...loads]) {
      askings.get(load)?.stop();
      askings.delete(load);
      heldBack.delete(load);
    }
  },
};

onLoginEnd(() => Loads.stop(wired().loads.ofAccount));
