import { onLoginEnd } from './loginSession';
import { NetWorkStore } from './NetWorkStore';

/** The server's last word, or an excuse: as long as it isn't repeated, it says nothing of what was asked. */
type No = 'final' | 'repeated' | 'first';

const refusals = new WeakMap<object, No>();

/** Marks how a call fails that the server has answered with no. */
export function refuse<Failure extends object>(failure: Failure, no: No = 'final'): Failure {
  refusals.set(failure, no);
  return failure;
}

/** Whether the server has said no. Any other failure says nothing of what was asked. */
export const isRefusal = (reason: unknown): boolean =>
  ['final', 'repeated'].includes(refusals.get(reason as object) ?? '');

/** Whether the same question may get another answer later. */
export const isExcuse = (reason: unknown): boolean =>
  ['repeated', 'first'].includes(refusals.get(reason as object) ?? '');

/** To catch with: what the server refuses isn't there; whatever else has failed may be. */
export function noneIfRefused(reason: unknown): undefined {
  if (!isRefusal(reason)) throw reason;
}

/** So long a server may be in trouble, and say so in words, before that is taken for its answer. */
const BREAKDOWN = 15_000;

/** An excuse says nothing of one that follows it later than this. */
const LAPSE = 60_000;

/** What has been answered with an excuse: when it was for the first time, and for the last. */
const excuses = new Map<string, { readonly time: number; readonly presses: number; readonly latest: number }>();

onLoginEnd(() => excuses.clear());

/**
 * Mostly a no that explains itself is one; sometimes the server has broken down. It counts once it has been repeated to
 * the user's next press, or for a while.
 */
export function isRepeated(question: string): boolean {
  const [now, { presses }, earlier] = [Date.now(), NetWorkStore, excuses.get(question)];
  const first = earlier && now - earlier.latest < LAPSE ? earlier : { time: now, presses };
  excuses.set(question, { ...first, latest: now });
  return presses > first.presses || now - first.time >= BREAKDOWN;
}

export const forgetExcuse = (question: string): unknown => excuses.delete(question);
