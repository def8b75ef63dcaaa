import { action, actionBound, computed, observableRef } from 'mobx';
import { Actions } from './router';

export type ToastKind = 'loading' | 'success' | 'fail' | 'info' | 'doubt' | 'plain';

export interface ToastMessage {
  readonly id: number;
  readonly kind: ToastKind;
  readonly text: string;
}

interface Wait extends ToastMessage {
  readonly isStillHere: () => boolean;
}

interface Timed extends ToastMessage {
  readonly seconds: number;
}

/** Ends its own toast and no other. */
export interface ToastHandle {
  hide(): void;
}

let lastId = 0;

/**
 * What the toast host shows. A message stands over what is waited for, and takes the place of an earlier one. A doubt
 * gives its place to nothing: what comes meanwhile follows it.
 */
class ToastQueue {
  /** The first is on screen. */
  @observableRef private accessor messages: readonly Timed[] = [];
  /** Each shows on the scene where it began, as long as its work goes on. */
  @observableRef private accessor waits: readonly Wait[] = [];
  private timer?: ReturnType<typeof setTimeout>;

  @computed get current(): ToastMessage | undefined {
    return this.messages[0] ?? this.waits.findLast(({ isStillHere }) => isStillHere());
  }

  success = (text: string, seconds = 2) => this.tell('success', text, seconds);
  fail = (text: string, seconds = 2) => this.tell('fail', text, seconds);
  info = (text: string, seconds = 2) => this.tell('info', text, seconds);
  /** That nobody knows whether something was carried out: the user must read it before they press again. */
  doubt = (text: string) => this.tell('doubt', text, 4);
  plain = (text: string, seconds = 2) => this.tell('plain', text, seconds);

  /** Stays until its handle, or the back key, ends it. */
  @actionBound loading(text: string): ToastHandle {
    const wait = { id: ++lastId, kind: 'loading', text, isStillHere: Actions.noteScene() } as const;
    this.waits = [...this.waits, wait];
    return { hide: action(() => (this.waits = this.waits.filter(({ id }) => id !== wait.id))) };
  }

  /** Shows that this work is waited for, until it has ended either way. */
  during<Result>(text: string, work: Promise<Result>): Promise<Result> {
    const toast = this.loading(text);
    return work.finally(() => toast.hide());
  }

  /** Takes everything down. */
  @actionBound hide() {
    this.waits = [];
    this.show([]);
  }

  /** The user goes back, and has seen all but a doubt. What another scene waits for goes on. */
  @actionBound clear() {
    this.waits = this.waits.filter(({ isStillHere }) => !isStillHere());
    this.show(this.messages.filter(({ kind }) => kind === 'doubt'));
  }

  @action private tell(kind: ToastKind, text: string, seconds: number): ToastHandle {
    if (!text) return { hide: () => {} };
    const message = { id: ++lastId, kind, text, seconds };
    this.show([...this.messages.filter((other) => other.kind === 'doubt' && other.text !== text), message]);
    return { hide: () => this.end(message.id) };
  }

  @action private end(id: number) {
    this.show(this.messages.filter((message) => message.id !== id));
  }

  /** The time of a message begins when it is on screen. */
  private show(messages: readonly Timed[]) {
    const [before, first] = [this.messages[0], messages[0]];
    this.messages = messages;
    if (first === before) return;
    clearTimeout(this.timer);
    if (first) this.timer = setTimeout(() => this.end(first.id), first.seconds * 1000);
  }
}

export const Toast = new ToastQueue();
