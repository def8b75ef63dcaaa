import { runInAction } from 'mobx';
import { demandKnown } from '@/network/take';
import { isRefusal } from '@/network/refusals';

/** What one visit of a form asks the server. Of each topic only the latest question counts, and none after the visit. */
export class Questions {
  private readonly unanswered = new Map<string, Promise<unknown>>();
  private readonly failed = new Map<string, () => unknown>();
  /** Those whose answer the server refuses: there is nothing to know, also while they are asked again. */
  private readonly refused = new Set<string>();
  private isOver = false;

  /** Resolves with whether the answer was taken. A failure changes nothing; the user has been told of it. */
  ask<Answer>(topic: string, request: () => Promise<Answer>, take: (answer: Answer) => void): Promise<boolean> {
    const put = () => this.put(topic, request, take, () => this.failed.set(topic, put));
    this.drop(topic);
    return put();
  }

  /**
   * For what a choice of the user brings along. Where it fails the choice is over: made later by itself, it would
   * replace what has been chosen since. `takeBack` undoes a choice that means nothing without the answer.
   */
  askOnce<Answer>(
    topic: string,
    request: () => Promise<Answer>,
    take: (answer: Answer) => void,
    takeBack = () => {},
  ): Promise<boolean> {
    this.drop(topic);
    return this.put(topic, request, take, () => this.refused.has(topic) || takeBack());
  }

  private async put<Answer>(
    topic: string,
    request: () => Promise<Answer>,
    take: (answer: Answer) => void,
    onFailed: () => unknown,
  ): Promise<boolean> {
    this.failed.delete(topic);
    const question = request().then(
      (answer) => ({ answer }),
      (reason: unknown) => isRefusal(reason),
    );
    this.unanswered.set(topic, question);
    const answered = await question;
    if (this.isOver || this.unanswered.get(topic) !== question) return false;
    this.unanswered.delete(topic);
    if (typeof answered === 'object') {
      runInAction(() => take(answered.answer));
      return true;
    }
    if (answered) this.refused.add(topic);
    onFailed();
    return false;
  }

  /** Their answers are no longer wanted. */
  drop(...topics: string[]): void {
    for (const topic of topics) {
      this.unanswered.delete(topic);
      this.failed.delete(topic);
      this.refused.delete(topic);
    }
  }

  /** Whether a press may go on that rests on these topics; if not, the user has been told. */
  demand(...topics: string[]): boolean {
    const isAwaited = (topic: string) =>
      !this.refused.has(topic) && (this.unanswered.has(topic) || this.failed.has(topic));
    return demandKnown(!topics.some(isAwaited), () => this.awaiting(...topics));
  }

  /** The wait for those of these topics, or of all, that have no answer yet, if any. A failed one is asked again. */
  awaiting(...named: string[]): Promise<unknown> | undefined {
    const topics = named.length > 0 ? named : [...this.failed.keys(), ...this.unanswered.keys()];
    for (const topic of topics) this.failed.get(topic)?.();
    const open = topics.flatMap((topic) => this.unanswered.get(topic) ?? []);
    return open.length > 0 ? Promise.all(open) : undefined;
  }

  repeatFailed(): void {
    for (const again of [...this.failed.values()]) again();
  }

  end(): void {
    this.isOver = true;
    this.failed.clear();
  }
}
