import { action, computed, observable } from 'mobx';
import { createContext } from 'react';

/** Counts what is under way, for itself and for the whole that it is part of, such as a screen. */
export class Work {
  @observable private accessor running = 0;

  constructor(private readonly whole?: Work) {}

  @computed get isBusy(): boolean {
    return this.running > 0;
  }

  async during<Result>(task: () => Promise<Result>): Promise<Result> {
    this.count(1);
    try {
      return await task();
    } finally {
      this.count(-1);
    }
  }

  @action private count(change: 1 | -1) {
    this.running += change;
    this.whole?.count(change);
  }
}

/** What the buttons of a screen, or of a dialog, are doing. */
export const WorkContext = createContext<Work | undefined>(undefined);
