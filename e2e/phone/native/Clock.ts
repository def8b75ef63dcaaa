import { setImmediate } from 'node:timers/promises';

interface Timer {
  readonly at: number;
  readonly run: () => void;
  readonly every?: number;
}

/** A Tuesday morning in China. */
const SWITCHED_ON = Date.parse('2026-06-16T10:00:00+08:00');

/**
 * The only time that a phone and its platform know. It stands still while either of them works, and jumps from timer to
 * timer: so a run is the same on any day and on any machine.
 */
export class Clock {
  /** Milliseconds since the phone was switched on. */
  elapsed = 0;
  private readonly timers = new Map<number, Timer>();
  private readonly work: Promise<unknown>[] = [];
  private lastId = 0;

  constructor(private readonly onError: (error: unknown) => void) {}

  now = () => SWITCHED_ON + this.elapsed;

  after = (milliseconds: number, run: () => void, every?: number): number => {
    this.timers.set(++this.lastId, { at: this.elapsed + Math.max(milliseconds, 0), run, every });
    return this.lastId;
  };

  /** Before any timer. */
  soon = (run: () => void) => queueMicrotask(() => this.guarded(run));

  cancel = (id: number) => void this.timers.delete(id);

  /** No time passes until this work outside the phone is done. */
  waitFor(work: Promise<unknown>) {
    this.work.push(work.catch(this.onError));
  }

  async pass(milliseconds: number): Promise<void> {
    const end = this.elapsed + milliseconds;
    for (let turns = 0; ; turns++) {
      if (turns > 10_000 + milliseconds) throw new Error('The app never comes to rest.');
      await setImmediate();
      await Promise.all(this.work.splice(0));
      const due = this.firstBy(end);
      if (!due) break;
      this.ring(...due);
    }
    this.elapsed = end;
  }

  private firstBy(end: number) {
    let first: [number, Timer] | undefined;
    for (const entry of this.timers) if (first ? entry[1].at < first[1].at : entry[1].at <= end) first = entry;
    return first;
  }

  private ring(id: number, timer: Timer) {
    this.elapsed = timer.at;
    if (timer.every === undefined) this.timers.delete(id);
    else this.timers.set(id, { ...timer, at: timer.at + Math.max(timer.every, 1) });
    this.guarded(timer.run);
  }

  /** What the app throws is told, and the phone goes on. */
  guarded(run: () => void) {
    try {
      run();
    } catch (error) {
      this.onError(error);
    }
  }
}
