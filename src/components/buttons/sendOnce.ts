import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { isFromEndedLogin, onLoginEnd } from '@/network/loginSession';
import { NetWorkStore } from '@/network/NetWorkStore';
import { quietly } from '@/network/quietly';
import { refusalOf } from '@/network/refusals';
import { excuseFor, isOutcomeUnknown, takeDoubtBack } from '@/network/transformResult';
import { lookAgain } from '@/network/unseenChange';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { ask } from './ask';
import { type Deed, isStillWanted, wordsFor } from './doubtWords';
import { type Earlier, PressMemory } from './PressMemory';

/** Reads from the server what a request has made; nothing where there is no such thing. */
export type Look<Made> = () => Promise<Made | false | undefined>;

/** An id, or a form's visit. */
export type Subject = string | object;

export interface GuardedRequest<Made> {
  /** What it changes, which has one such request at a time, whichever screen sends it. */
  readonly subject: Subject;
  /** What the user confirms before it goes: a password, a question. */
  readonly authorise?: () => Promise<unknown>;
  /**
   * Answers what it has made; false where the server says without a word that it hasn't; or nothing, when it has told the
   * user why. Both are looked into, the latter in silence.
   */
  readonly send: () => Promise<Made | false | undefined>;
  /** For what would be carried out a second time: reads how things stand before it, and gives the way to find it. */
  readonly watch?: () => Promise<Look<Made>>;
  /** For what does no harm when it is sent again: finds it by the state that it leads to, where anything shows that. */
  readonly lookUp?: Look<Made>;
  readonly deed?: Deed;
  /** What the user reads when a look finds it made. False where the caller says how it has gone. */
  readonly doneText?: TextKey | false;
}

const inFlight = new Map<Subject, object>();

onLoginEnd(() => inFlight.clear());

/**
 * Sends what must not be done twice unasked, as a button's request. Answers what it has made, on the word of the server
 * or because a look has found it, and false otherwise; the user has been told either way. A refusal is thrown, for
 * the form to mark.
 */
export async function sendOnce<Made>(request: GuardedRequest<Made>): Promise<Made | false> {
  const { subject, deed = 'submit' } = request;
  if (inFlight.has(subject)) {
    Toast.info(wordsFor(deed, 'underWay'));
    return false;
  }
  if (NetWorkStore.refusesPress()) return false;
  const sending = new Sending(request, deed);
  inFlight.set(subject, sending);
  try {
    return await sending.run();
  } finally {
    // The next account may have one of its own by now.
    if (inFlight.get(subject) === sending) inFlight.delete(subject);
  }
}

/** How a request was answered. */
type Answer<Made> =
  | { readonly kind: 'made'; readonly made: Made }
  /** Not made, and the caller has told the user why. */
  | { readonly kind: 'explained' }
  | { readonly kind: 'lost' }
  /** Not made, says a server that has broken down. It may have made it all the same. */
  | { readonly kind: 'excuse'; readonly words: string; readonly reason?: unknown }
  | { readonly kind: 'refusal'; readonly reason: unknown };

async function answerTo<Made>(request: GuardedRequest<Made>): Promise<Answer<Made>> {
  try {
    const made = await request.send();
    if (made) return { kind: 'made', made };
    if (made === undefined) return { kind: 'explained' };
    const words = text('appLogisticsHint:toast.notcarriedout');
    Toast.fail(words);
    return { kind: 'excuse', words };
  } catch (reason) {
    takeDoubtBack(reason);
    if (isOutcomeUnknown(reason)) return { kind: 'lost' };
    const words = excuseFor(reason);
    return words ? { kind: 'excuse', words, reason } : { kind: 'refusal', reason };
  }
}

/** What a look has read. */
interface Finding<Made> {
  readonly made: Made | false | undefined;
  /** An earlier request may have made it. */
  readonly isEarlier?: boolean;
}

/** One press: what is asked before the request, the request, and what follows from its answer. */
class Sending<Made> {
  private readonly token = ApiTokenService.getToken();
  private readonly isStillHere = Actions.noteScene();
  private readonly memory: PressMemory<Made>;
  /** Finds what this request makes. Absent where nothing shows that. */
  private lookUp?: Look<Made>;
  /** The account may not read what a look needs. */
  private isBarred = false;

  constructor(
    private readonly request: GuardedRequest<Made>,
    private readonly deed: Deed,
  ) {
    this.memory = new PressMemory(request.subject);
  }

  async run(): Promise<Made | false> {
    const { request } = this;
    const { earlier } = this.memory;
    earlier?.doubt?.hide();
    if (earlier && request.watch) {
      const outcome = await this.askAgain(earlier);
      if (outcome !== undefined) return outcome;
    }
    if (request.authorise && !(await request.authorise())) return false;
    this.lookUp = request.watch ? await this.watched(request.watch) : request.lookUp;
    return this.mayGoOn() ? this.settle(await answerTo(request)) : false;
  }

  /**
   * Looks what has become of an earlier request, says so, and lets the user decide on a further one. Nothing when that
   * is to go; otherwise what the press answers.
   */
  private async askAgain({ fate, lookUp }: Earlier<Made>): Promise<Made | false | undefined> {
    const found = lookUp && (await this.look(lookUp));
    if (!this.mayGoOn()) return false;
    // The server has said so already.
    if (fate === 'denied' && found && !found.made) return undefined;
    const made = found?.made ? this.memory.noteMade(found.made) : false;
    if (made) lookAgain();
    const isWanted = await ask({
      content: wordsFor(this.deed, made ? 'made' : found ? 'notFound' : 'unreadable'),
      submitText: wordsFor(this.deed, 'again'),
      cancelText: made ? wordsFor(this.deed, 'enough') : undefined,
      // "Enough" closes the form: a tap beside the question must not.
      blankBackPress: !made,
      backdropPressToClose: !made,
    });
    return isWanted ? undefined : made;
  }

  /** Where the read before it fails, it goes all the same, and nobody can look it up. */
  private watched(watch: () => Promise<Look<Made>>): Promise<Look<Made>> {
    return Toast.during(text('appLogisticsHint:toast.loading'), quietly(watch)).catch((reason: unknown) => {
      this.isBarred = refusalOf(reason) === 'final';
      return () => Promise.reject(reason);
    });
  }

  /** Decides by the answer, and by what a look finds, what the user is told and what the next press has to know. */
  private async settle(answer: Answer<Made>): Promise<Made | false> {
    const { lookUp, memory } = this;
    if (answer.kind === 'made') return memory.noteMade(answer.made);
    if (answer.kind === 'explained') return lookUp ? this.checkExplained(lookUp) : false;
    const found = await this.search(answer.kind);
    // The doubt of one account is nothing to the next.
    if (this.isFromEndedLogin) return false;
    if (found?.made) return this.tellMade(found.made, found.isEarlier);
    if (answer.kind === 'lost') return this.tellUnknown();
    if (answer.kind === 'excuse' && lookUp) {
      if (!found && !this.isBarred) return this.tellUnknown(answer.words);
      // The look has taken its time, and the server's list may take more: the next press looks once more.
      if (found) memory.noteDenied(lookUp);
      Toast.fail(answer.words);
    }
    if (answer.reason) throw answer.reason;
    return false;
  }

  /** Looks for what may have been made, and where the server says no, for an earlier one that may be the reason. */
  private async search(answer: 'lost' | 'excuse' | 'refusal'): Promise<Finding<Made> | undefined> {
    const found = this.lookUp && answer !== 'refusal' ? await this.look(this.lookUp) : undefined;
    const { earlier } = this.memory;
    // Where nothing shows what this one makes, the earlier one was for something else.
    if (answer === 'lost' || !this.lookUp || earlier?.fate !== 'unknown') return found;
    // A state that is found says nothing of which request has led to it: the server has refused this one.
    if (found?.made) return { ...found, isEarlier: !this.request.watch };
    const before = earlier.lookUp && (await this.look(earlier.lookUp));
    return before?.made ? { ...before, isEarlier: true } : found;
  }

  /** The user has read why it wasn't made. If it was all the same, a later visit has to ask, too. */
  private async checkExplained(lookUp: Look<Made>): Promise<false> {
    const found = await this.read(lookUp);
    if (this.isFromEndedLogin) return false;
    if (found?.made) this.memory.noteUnknown(lookUp);
    else if (this.isBarred) this.memory.forget();
    else this.memory.noteDenied(lookUp);
    return false;
  }

  private tellMade(made: Made, isEarlier?: boolean): Made {
    const { doneText = 'appLogisticsHint:toast.submittedsuccessfully' } = this.request;
    lookAgain();
    if (isEarlier) Toast.doubt(wordsFor(this.deed, 'madeBefore'));
    else if (doneText) Toast.success(text(doneText));
    return this.memory.noteMade(made);
  }

  private tellUnknown(words?: string): false {
    const doubt = Toast.doubt([words, wordsFor(this.deed, 'unknown')].filter(Boolean).join('；'));
    this.memory.noteUnknown(this.lookUp, doubt);
    return false;
  }

  private async look(lookUp: Look<Made>): Promise<Finding<Made> | undefined> {
    if (this.isFromEndedLogin) return undefined;
    return Toast.during(wordsFor(this.deed, 'checking'), this.read(lookUp));
  }

  /** Nothing when it can't be read. */
  private async read(lookUp: Look<Made>): Promise<Finding<Made> | undefined> {
    try {
      return { made: await quietly(lookUp) };
    } catch (reason) {
      // What could be read before the request isn't barred: the server is in trouble.
      if (!this.request.watch) this.isBarred = refusalOf(reason) === 'final';
      return undefined;
    }
  }

  private mayGoOn(): boolean {
    return !this.isFromEndedLogin && isStillWanted(this.isStillHere, this.deed);
  }

  private get isFromEndedLogin(): boolean {
    return isFromEndedLogin(this.token);
  }
}

/** For a request that makes a record: notes the ids of those that look like it, and finds a new one among them. */
export const watchForNew = (readIds: () => Promise<readonly string[]>) => async (): Promise<Look<string>> => {
  const known = await readIds();
  return async () => (await readIds()).find((id) => !known.includes(id));
};
