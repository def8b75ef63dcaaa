import { onLoginEnd } from './loginSession';
import { NetWorkStore } from './NetWorkStore';

/**
 * How the server has said no: for good, or with an excuse, after which the same question may get another answer. The
 * `usual` one has held back a press before, and the user knows it.
 */
type Refusal = 'final' | 'usual' | 'repeated' | 'first';

const refusals = new WeakMap<object, Refusal>();

/** Marks how a call fails that the server has answered with no. */
export function refuse<Failure extends object>(failure: Failure, refusal: Refusal = 'final'): Failure {
  refusals.set(failure, refusal);
  return failure;
}

/** Any other failure says nothing of what was asked. Nor does a first excuse, unless the question `wasExcused` before. */
export function refusalOf(reason: unknown, wasExcused = false): Refusal | undefined {
  const refusal = refusals.get(reason as object);
  return refusal === 'first' && !wasExcused ? undefined : refusal;
}

/** To catch with: what the server refuses isn't there; whatever else has failed may be. */
export function noneIfRefused(reason: unknown): undefined {
  if (!refusalOf(reason)) throw reason;
}

/** So long a server may be in trouble, and say so in words, before that is taken for its answer. */
const BREAKDOWN = 15_000;

/** An excuse says nothing of one that follows it later than this. */
const LAPSE = 600_000;

interface Excuse {
  /** The time and the press at which it was made first. */
  readonly since: number;
  readonly press: number;
  latest: number;
  hasHeldBack?: boolean;
}

/** By question, and by the failures that came of it. */
const excusedReads = new Map<string, Excuse>();
const excuses = new WeakMap<object, Excuse>();

onLoginEnd(() => excusedReads.clear());

/**
 * Marks how a read fails that the server excuses itself for. Mostly a no that explains itself is one; sometimes the server
 * has broken down. It counts once it has been repeated to the user's next press, or for a while.
 */
export function excuseRead<Failure extends object>(failure: Failure, question: string): Failure {
  const [now, press, earlier] = [Date.now(), NetWorkStore.presses, excusedReads.get(question)];
  const excuse: Excuse = earlier && now - earlier.latest < LAPSE ? earlier : { since: now, press, latest: now };
  excuse.latest = now;
  excusedReads.set(question, excuse);
  excuses.set(failure, excuse);
  const isRepeated = press > excuse.press || now - excuse.since >= BREAKDOWN;
  return refuse(failure, excuse.hasHeldBack ? 'usual' : isRepeated ? 'repeated' : 'first');
}

/** A press has ended because of it. */
export function noteHeldBack(reason: unknown): void {
  const excuse = excuses.get(reason as object);
  if (excuse) excuse.hasHeldBack = true;
}

export const forgetExcuse = (question: string): unknown => excusedReads.delete(question);
