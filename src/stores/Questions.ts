import { runInAction } from 'mobx';
import { text } from '@/i18n/TranslateFactory';
import { Loads } from '@/network/Loads';
import { quietly } from '@/network/quietly';
import { noteHeldBack, refusalOf } from '@/network/refusals';
import { forAWhile, tellWaiting, type Matter } from '@/network/take';
import { Toast } from '@/platform/toast';

interface Question {
  readonly put: () => Promise<boolean>;
  /** Whether it decides a price, a payer, a password, a right or who sees what. */
  readonly decides: () => boolean;
  /** Absent once it has failed. */
  answer?: Promise<unknown>;
  /** How it has failed last, also while it is asked again. */
  reason?: unknown;
  /** A press has waited for it in vain, and the user was told. */
  hasHeldBack?: boolean;
}

/** Whether a press waits for it as long as it can. The user knows of any other: it is asked again in silence. */
const isAwaited = ({ decides, hasHeldBack, reason }: Question) => decides() || !(hasHeldBack || refusalOf(reason));

/** Whether a press lacks it. An excuse is no answer to what decides, unless the server has just made its usual one. */
function isMissing({ reason, answer, decides, hasHeldBack }: Question): boolean {
  const refusal = refusalOf(reason);
  return !refusal || (decides() && !hasHeldBack && (refusal !== 'usual' || !!answer));
}

/** So long a press waits for what it goes on without. */
const A_SECOND = 1000;

type Take<Answer> = (answer: Answer) => void;

/** What one visit of a form asks the server. Of each topic only the latest question counts, and none after the visit. */
export class Questions {
  /** Those that have no answer yet. */
  private readonly open = new Map<string, Question>();
  private answers = 0;
  private isOver = false;
  private shown: () => unknown = () => undefined;
  private read: unknown;

  /** `needs`: what decides besides, of what the app loads for itself. */
  constructor(private readonly needs: () => readonly Matter[] = () => []) {}

  /** Resolves with whether the answer was taken. A failure changes nothing; the user has been told of it. */
  ask<Answer>(topic: string, request: () => Promise<Answer>, take: Take<Answer>): Promise<boolean> {
    return this.begin(topic, request, take, () => false);
  }

  /** For what decides a price, a payer, a password, a right or who sees what: no press goes on without, while it `decides`. */
  insist<Answer>(
    topic: string,
    request: () => Promise<Answer>,
    take: Take<Answer>,
    decides = () => true,
  ): Promise<boolean> {
    return this.begin(topic, request, take, decides);
  }

  /**
   * For what a choice of the user brings along. Where it fails the choice is over: made later by itself, it would
   * replace what has been chosen since. `takeBack` undoes a choice that means nothing without the answer.
   */
  askOnce<Answer>(
    topic: string,
    request: () => Promise<Answer>,
    take: Take<Answer>,
    takeBack = () => {},
  ): Promise<boolean> {
    return this.begin(
      topic,
      request,
      take,
      () => false,
      ({ reason }) => {
        this.drop(topic);
        if (!refusalOf(reason)) takeBack();
      },
    );
  }

  private begin<Answer>(
    topic: string,
    request: () => Promise<Answer>,
    take: Take<Answer>,
    decides: () => boolean,
    onFailed?: (question: Question) => void,
  ): Promise<boolean> {
    const question: Question = {
      decides,
      put: async () => {
        const asked = (question.answer = request().then(
          (answer) => ({ answer }),
          (reason: unknown) => ({ reason }),
        ));
        const answered = await asked;
        if (this.isOver || this.open.get(topic) !== question || question.answer !== asked) return false;
        question.answer = undefined;
        if ('answer' in answered) {
          this.open.delete(topic);
          this.answers++;
          runInAction(() => take(answered.answer));
          return true;
        }
        question.reason = answered.reason;
        if (refusalOf(question.reason) === 'final') this.open.delete(topic);
        onFailed?.(question);
        return false;
      },
    };
    this.open.set(topic, question);
    return question.put();
  }

  /** Their answers are no longer wanted. */
  drop(...topics: string[]): void {
    for (const topic of topics) this.open.delete(topic);
  }

  /** Nobody knows yet whether there is an answer. */
  isOpen(topic: string): boolean {
    const question = this.open.get(topic);
    return !!question && !refusalOf(question.reason);
  }

  /** The wait for those of these topics, or of all, that have no answer yet, if any. A failed one is asked again. */
  awaiting(...topics: string[]): Promise<unknown> | undefined {
    const wanted = topics.length > 0 ? topics.flatMap((topic) => this.open.get(topic) ?? []) : [...this.open.values()];
    for (const question of wanted) if (!question.answer) void question.put();
    return this.underWay(wanted);
  }

  /**
   * For a press that sends, before its checks: asks again for all that the visit hasn't been told, and waits a moment.
   * `shown` is what the user sees of it.
   */
  catchUp = async (shown: () => unknown = () => this.answers): Promise<true> => {
    this.shown = shown;
    this.read = shown();
    for (const question of this.open.values()) {
      if (!question.answer) void (isAwaited(question) ? question.put() : quietly(question.put));
    }
    await Promise.all([
      forAWhile(this.settled(isAwaited)),
      forAWhile(this.settled(), A_SECOND),
      Loads.catchUp(),
      Loads.obtain(...this.needs()),
    ]);
    return true;
  };

  /**
   * After the checks: whether the press has to end, and then the user has been told. What doesn't come holds back one
   * press, and what decides each of them; what has changed on the screen is read before it is sent.
   */
  holdsBack(): boolean {
    const missing = [...this.open.values()].filter(isMissing);
    const isHeldBack = missing.some(isAwaited);
    for (const question of missing) {
      question.hasHeldBack = true;
      noteHeldBack(question.reason);
    }
    if (Loads.holdsBack() || isHeldBack || !Loads.knows(...this.needs())) return !tellWaiting();
    if (this.shown() === this.read) return false;
    Toast.info(text('appLogisticsHint:toast.contentupdated'));
    return true;
  }

  /** An answer may bring further questions. */
  private async settled(isMeant = (_: Question) => true): Promise<void> {
    const next = () => this.underWay([...this.open.values()].filter(isMeant));
    for (let answers = next(); answers; answers = next()) await answers;
  }

  private underWay(questions: readonly Question[]): Promise<unknown> | undefined {
    const answers = questions.flatMap(({ answer }) => answer ?? []);
    return answers.length > 0 ? Promise.all(answers) : undefined;
  }

  end(): void {
    this.isOver = true;
    this.open.clear();
  }
}
