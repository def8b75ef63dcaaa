import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { isFromEndedLogin, onLoginEnd } from '@/network/loginSession';
import { NetWorkStore } from '@/network/NetWorkStore';
import { quietly } from '@/network/quietly';
import { isOutcomeUnknown } from '@/network/transformResult';
import { Toast } from '@/platform/toast';
import { ask } from './ask';
import { type DoubtWords, ofAnyRequest } from './doubtWords';

/** Whether a request has been carried out. A text says yes, with a reservation that the user has to read. */
export type Finding = boolean | TextKey;

export interface GuardedRequest {
  /** What it changes, which has one such request at a time, whichever screen sends it: an id, or a form's visit. */
  readonly subject: string | object;
  /** Where a subject takes many: what tells this one from others, and the question when another turns out made. */
  readonly oneOfMany?: { readonly mark: string; readonly question: TextKey };
  /** The server would refuse a second one, so nobody is asked before it is sent again. */
  readonly isSafeToRepeat?: boolean;
  /** Answers whether it is done, and has told the user what there is to tell. */
  readonly send: () => Promise<boolean>;
  /** Reads from the server what has become of it. Asked when its answer was lost. */
  readonly lookUp: () => Promise<Finding>;
  /** What the user reads when `lookUp` finds it done. False where the caller says how it has gone. */
  readonly doneText?: TextKey | false;
  readonly words?: DoubtWords;
}

/** Milliseconds after which a like request may well be a further one: the same truck's next trip. */
const DOUBT_IS_OLD = 10 * 60_000;

const inFlight = new Set<GuardedRequest['subject']>();
/** The requests of which nobody knows whether they were carried out, by subject. */
const inDoubt = new Map<GuardedRequest['subject'], GuardedRequest & { readonly since: number }>();

onLoginEnd(() => inDoubt.clear());

const say = ({ words = ofAnyRequest }: GuardedRequest, what: keyof DoubtWords) => text(words[what]);
const tellUnknown = (request: GuardedRequest) => Toast.doubt(say(request, 'unknown'));
const tellReservation = (reservation: TextKey) => Toast.info(text(reservation), 4);

/** Nothing when that can't be read either. */
const check = (request: GuardedRequest): Promise<Finding | undefined> =>
  Toast.during(say(request, 'checking'), request.lookUp()).catch(() => undefined);

/**
 * Sends what must not be done twice. When the answer is lost it looks up what has become of it, and again before the
 * same subject is sent anew. It is a button's request, and answers true when the thing is done; the user has been told
 * either way. A refusal is thrown, for the form to mark.
 */
export async function sendOnce(request: GuardedRequest): Promise<boolean> {
  const { subject } = request;
  if (inFlight.has(subject)) {
    Toast.info(say(request, 'underWay'));
    return false;
  }
  if (!NetWorkStore.isConnected) {
    NetWorkStore.tipsNoNetWork();
    return false;
  }
  inFlight.add(subject);
  try {
    const ended = await clearDoubt(request);
    return ended ? ended === 'done' : await send(request);
  } finally {
    inFlight.delete(subject);
  }
}

/** Finds out what became of an earlier request. Answers nothing when a new one may start. */
async function clearDoubt(request: GuardedRequest): Promise<'done' | 'stopped' | undefined> {
  const { subject, oneOfMany } = request;
  const goOnIf = async (content: string) => ((await ask({ content })) ? undefined : 'stopped');
  const earlier = inDoubt.get(subject);
  if (!earlier) return undefined;
  const finding = await check(earlier);
  // The login has ended meanwhile.
  if (!inDoubt.has(subject)) return 'stopped';
  if (finding === undefined) {
    tellUnknown(request);
    return 'stopped';
  }
  // A slow server may still carry it out, so the doubt stays until another request has been.
  if (!finding) return request.isSafeToRepeat ? undefined : goOnIf(say(request, 'again'));
  inDoubt.delete(subject);
  const isRepeat = oneOfMany?.mark === earlier.oneOfMany?.mark && Date.now() - earlier.since < DOUBT_IS_OLD;
  if (oneOfMany && !isRepeat) return goOnIf(text(oneOfMany.question));
  if (finding === true) Toast.info(say(request, 'doneEarlier'), 4);
  else tellReservation(finding);
  return 'done';
}

async function send(request: GuardedRequest): Promise<boolean> {
  const { subject, doneText = 'appLogisticsHint:toast.submittedsuccessfully' } = request;
  const token = ApiTokenService.getToken();
  try {
    const isDone = await request.send();
    if (isDone) inDoubt.delete(subject);
    return isDone;
  } catch (reason) {
    if (!isOutcomeUnknown(reason)) throw reason;
  }
  const finding = !isFromEndedLogin(token) && (await check(request));
  // The doubt of one account is nothing to the next.
  if (isFromEndedLogin(token)) return false;
  if (!finding) {
    inDoubt.set(subject, { ...request, since: Date.now() });
    tellUnknown(request);
    return false;
  }
  inDoubt.delete(subject);
  if (finding !== true) tellReservation(finding);
  else if (doneText) Toast.success(text(doneText));
  return true;
}

/**
 * Reads how things stand before a write. Where that fails the write goes all the same, nothing is ever found, and the
 * user decides whether to send again. Only the end of the login stops it.
 */
export function readBefore<Known>(read: () => Promise<Known>): Promise<Known | undefined> {
  const token = ApiTokenService.getToken();
  return quietly(read).catch((reason: unknown) => (isFromEndedLogin(token) ? Promise.reject(reason) : undefined));
}

/** For a request that makes a record: notes the ids of those that look like it, and gives the way to a new one. */
export async function watchForNew(readIds: () => Promise<string[]>): Promise<() => Promise<string | undefined>> {
  const known = await readBefore(readIds);
  return async () => known && (await readIds()).find((id) => !known.includes(id));
}
