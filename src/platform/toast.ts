import { action, actionBound, computed, observableShallow } from 'mobx';

export type ToastKind = 'loading' | 'success' | 'fail' | 'info' | 'doubt' | 'plain';

export interface ToastMessage {
  readonly id: number;
  readonly kind: ToastKind;
  readonly text: string;
}

/** Ends its own toast and no other. */
export interface ToastHandle {
  hide(): void;
}

let lastId = 0;

/**
 * What the toast host shows. The newest message is on screen; a loading toast that it covered comes back when the
 * message has gone, as long as its work goes on.
 */
class ToastQueue {
  @observableShallow private accessor messages: ToastMessage[] = [];

  @computed get current(): ToastMessage | undefined {
    return this.messages.at(-1);
  }

  /** Other requests fail on the same dead line, and must not take the place of this message. */
  get isTellingDoubt(): boolean {
    return this.current?.kind === 'doubt';
  }

  /** Stays until its handle, or `hide`, ends it. */
  loading = (text: string) => this.show('loading', text, 0);
  success = (text: string, seconds = 2) => this.show('success', text, seconds);
  fail = (text: string, seconds = 2) => this.show('fail', text, seconds);
  info = (text: string, seconds = 2) => this.show('info', text, seconds);
  /** That nobody knows whether something was carried out: the user must read it before they press again. */
  doubt = (text: string) => this.show('doubt', text, 4);
  plain = (text: string, seconds = 2) => this.show('plain', text, seconds);

  /** Shows that this work is waited for, until it has ended either way. */
  during<Result>(text: string, work: Promise<Result>): Promise<Result> {
    const toast = this.loading(text);
    return work.finally(() => toast.hide());
  }

  /** Takes everything down. */
  @actionBound hide() {
    this.messages = [];
  }

  /** What was being waited for is there; messages stay. */
  @actionBound hideLoading() {
    this.messages = this.messages.filter(({ kind }) => kind !== 'loading');
  }

  @action private show(kind: ToastKind, text: string, seconds: number): ToastHandle {
    if (!text) return { hide: () => {} };
    const message = { id: ++lastId, kind, text };
    this.messages = [...this.messages.filter((other) => other.kind === 'loading'), message];
    const hide = action(() => {
      this.messages = this.messages.filter((other) => other.id !== message.id);
    });
    if (seconds > 0) setTimeout(hide, seconds * 1000);
    return { hide };
  }
}

export const Toast = new ToastQueue();
