import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { isFromEndedLogin, onLoginEnd } from '@/network/loginSession';
import { NetWorkStore } from '@/network/NetWorkStore';
import { quietly } from '@/network/quietly';
import { refusalOf } from '@/network/refusals';
import { excuse, excuseFor, isOutcomeUnknown, takeDoubtBack } from '@/network/transformResult';
import { lookAgain } from '@/network/unseenChange';
import { Actions } from '@/platform/router';
import { Toast, type ToastHandle } from '@/platform/toast';
import { ask } from './ask';
import { type Deed, isStillWanted, wordsFor } from './doubtWords';

/** Reads from the server what a request has made; nothing where there is no such thing. */
export type Look<Made> = () => Promise<Made | false | undefined>;

type Subject = string | object;

export interface GuardedRequest<Made> {
  /** What it changes, which has one such request at a time, whichever screen sends it: an id, or a form's visit. */
  readonly subject: Subject;
  /** What the user confirms before it goes: a password, a question. */
  readonly authorise?: () => Promise<unknown>;
  /**
   * Answers what it has made; false where the server says without a word that it hasn't, which is looked into at once; or
   * nothing, when it has told the user why: then the next press looks.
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

/** The latest request that was made, or may have been, for a subject. */
interface Earlier<Made = unknown> {
  readonly lookUp?: Look<Made>;
  /** The openings of scenes that show how things stood before it. Absent while nobody knows whether it was made. */
  readonly outdated?: readonly number[];
  /** What the user reads meanwhile: the next press answers it. */
  readonly doubt?: ToastHandle;
  /**
   * The opening of the scene in which the server has said that it wasn't made. There the next press looks all the same,
   * and nobody is asked unless it is found.
   */
  readonly excusedIn?: number;
}

const inFlight = new Map<Subject, object>();
const earlierOnes = new Map<Subject, Earlier>();

onLoginEnd(() => {
  inFlight.clear();
  earlierOnes.clear();
});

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

class Sending<Made> {
  private readonly token = ApiTokenService.getToken();
  private readonly scene = Actions.stack.at(-1)?.id ?? 0;
  private readonly isStillHere = Actions.noteScene();
  /** The account may not read what a look needs. */
  private isBarred = false;

  constructor(
    private readonly request: GuardedRequest<Made>,
    private readonly deed: Deed,
  ) {}

  async run(): Promise<Made | false> {
    const { request, scene, earlier } = this;
    earlier?.doubt?.hide();
    const isRepeat = earlier && request.watch && (earlier.outdated?.includes(scene) ?? true);
    if (isRepeat) {
      const { isWanted, made } = await this.askAgain(earlier.lookUp);
      if (!isWanted) return made;
    }
    if (request.authorise && !(await request.authorise())) return false;
    const lookUp = request.watch ? await this.watched(request.watch) : request.lookUp;
    return this.mayGoOn() ? this.send(lookUp) : false;
  }

  private async send(lookUp: Look<Made> | undefined): Promise<Made | false> {
    const { request, earlier } = this;
    const { doneText = 'appLogisticsHint:toast.submittedsuccessfully' } = request;
    const isOpen = earlier && !earlier.outdated && earlier.excusedIn === undefined;
    /** The next press looks for it, and for an earlier one that nobody has seen yet. */
    const leave = (rest: Partial<Earlier>) => {
      const unseen = earlier?.outdated ? undefined : earlier?.lookUp;
      const either = lookUp && unseen ? async () => (await lookUp()) || unseen() : lookUp;
      const open: Earlier = { lookUp: either, ...rest };
      earlierOnes.set(request.subject, open);
      return () => earlierOnes.get(request.subject) === open;
    };
    const excused = isOpen ? {} : { excusedIn: this.scene };
    let isRefused = false;
    try {
      const made = await request.send();
      isRefused = !made && made !== undefined;
      if (isRefused) throw excuse(text('appLogisticsHint:toast.notcarriedout'));
      if (!made && lookUp) {
        const isOpenStill = leave(excused);
        // The user reads why it wasn't made. If it was all the same, a later visit has to ask, too.
        const found = await this.look(lookUp, (looking) => looking);
        if (isOpenStill() && found?.made) leave({});
        else if (isOpenStill() && this.isBarred) earlierOnes.delete(request.subject);
      }
      return this.remember(made);
    } catch (reason) {
      const isLost = isOutcomeUnknown(reason);
      // A server that excuses itself may have done it all the same.
      const words = lookUp && excuseFor(reason);
      takeDoubtBack(reason);
      const found = lookUp && (isLost || words) ? await this.look(lookUp) : undefined;
      // It may refuse this one because an earlier one had come through.
      const before = !isLost && !found?.made && isOpen && earlier.lookUp && (await this.look(earlier.lookUp));
      // The doubt of one account is nothing to the next.
      if (this.isFromEndedLogin) return false;
      const made = found?.made || (before && before.made);
      if (made) {
        // A state that is found says nothing of which request has led to it: the server has refused this one.
        const isEarlier = !found?.made || (isOpen && !isLost && !request.watch);
        if (isEarlier) Toast.doubt(wordsFor(this.deed, 'madeBefore'));
        else if (doneText) Toast.success(text(doneText));
        return this.remember(made);
      }
      if (isLost || (words && !found && !this.isBarred)) {
        leave({ doubt: Toast.doubt([words, wordsFor(this.deed, 'unknown')].filter(Boolean).join('；')) });
        return false;
      }
      if (words) {
        // The look has taken its time, and the server's list may take more: the next press looks once more.
        if (found) leave(excused);
        Toast.fail(words);
      }
      if (isRefused) return false;
      throw reason;
    }
  }

  /** Looks what has become of an earlier request, says so, and lets the user decide on a further one. */
  private async askAgain(lookUp: Look<Made> | undefined): Promise<{ isWanted: boolean; made: Made | false }> {
    const found = lookUp && (await this.look(lookUp));
    if (!this.mayGoOn()) return { isWanted: false, made: false };
    if (found && !found.made && this.earlier?.excusedIn !== undefined) return { isWanted: true, made: false };
    const made = this.remember(found?.made);
    if (made) lookAgain();
    const isWanted = await ask({
      content: wordsFor(this.deed, made ? 'made' : found ? 'notFound' : 'unreadable'),
      submitText: wordsFor(this.deed, 'again'),
      cancelText: made ? wordsFor(this.deed, 'enough') : undefined,
      // "Enough" closes the form: a tap beside the question must not.
      blankBackPress: !made,
      backdropPressToClose: !made,
    });
    return { isWanted, made };
  }

  /** Nothing when it can't be read. */
  private async look(
    lookUp: Look<Made>,
    tell = <Found>(looking: Promise<Found>) => Toast.during(wordsFor(this.deed, 'checking'), looking),
  ): Promise<{ made: Made | false | undefined } | undefined> {
    if (this.isFromEndedLogin) return undefined;
    return tell(quietly(lookUp)).then(
      (made) => ({ made }),
      (reason: unknown) => {
        this.isBarred = refusalOf(reason) === 'final';
        return undefined;
      },
    );
  }

  /** Where the read before it fails, it goes all the same, and nobody can look it up. */
  private watched(watch: () => Promise<Look<Made>>): Promise<Look<Made>> {
    return Toast.during(text('appLogisticsHint:toast.loading'), quietly(watch)).catch(
      (reason: unknown) => () => Promise.reject(reason),
    );
  }

  private mayGoOn(): boolean {
    return !this.isFromEndedLogin && isStillWanted(this.isStillHere, this.deed);
  }

  /** All requests for one subject make the same. */
  private get earlier() {
    const earlier = earlierOnes.get(this.request.subject) as Earlier<Made> | undefined;
    return (earlier?.excusedIn ?? this.scene) === this.scene ? earlier : undefined;
  }

  private get isFromEndedLogin(): boolean {
    return isFromEndedLogin(this.token);
  }

  /** What other scenes show is older than this. */
  private remember(made: Made | false | undefined): Made | false {
    const outdated = Actions.stack.map(({ id }) => id).filter((id) => id !== this.scene);
    if (made) earlierOnes.set(this.request.subject, { lookUp: () => Promise.resolve(made), outdated });
    return made || false;
  }
}

/** For a request that makes a record: notes the ids of those that look like it, and finds a new one among them. */
export const watchForNew = (readIds: () => Promise<readonly string[]>) => async (): Promise<Look<string>> => {
  const known = await readIds();
  return async () => (await readIds()).find((id) => !known.includes(id));
};
