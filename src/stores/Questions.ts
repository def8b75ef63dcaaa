import { runInAction } from 'mobx';

/** What one visit of a form asks the server. Of each topic only the latest question counts, and none after the visit. */
export class Questions {
  private readonly latest = new Map<string, object>();
  private readonly failed = new Map<string, () => unknown>();
  private isOver = false;

  /** Resolves with whether the answer was taken. A failure changes nothing; the user has been told of it. */
  async ask<Answer>(topic: string, request: () => Promise<Answer>, take: (answer: Answer) => void): Promise<boolean> {
    const question = {};
    this.drop(topic);
    this.latest.set(topic, question);
    const answered = await request().then(
      (answer) => ({ answer }),
      () => undefined,
    );
    if (this.isOver || this.latest.get(topic) !== question) return false;
    if (answered) runInAction(() => take(answered.answer));
    else this.failed.set(topic, () => this.ask(topic, request, take));
    return !!answered;
  }

  /** Their answers are no longer wanted. */
  drop(...topics: string[]): void {
    for (const topic of topics) {
      this.latest.delete(topic);
      this.failed.delete(topic);
    }
  }

  repeatFailed(): void {
    for (const again of [...this.failed.values()]) again();
  }

  end(): void {
    this.isOver = true;
    this.failed.clear();
  }
}
