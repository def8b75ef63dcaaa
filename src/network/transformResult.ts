import { type TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { BugsnagHelper } from '@/platform/crashReporter';
import { isRecord } from '@/platform/isRecord';
import { Actions } from '@/platform/router';
import { Toast, type ToastHandle } from '@/platform/toast';
import { ApiTokenService } from './ApiTokenService';
import type { Outcome } from './HttpClient';
import { endLoginAndAskAgain, isFromEndedLogin } from './loginSession';
import { NetWorkStore } from './NetWorkStore';
import { COUNTED_PATHS } from './operation';
import { isQuiet } from './quietly';
import { excuseRead, forgetExcuse, refuse } from './refusals';
import { lookAgain } from './unseenChange';

/** What the server found wrong with the fields of a request. */
export interface ServerValidationError {
  readonly memberNames?: readonly string[];
  readonly errorMessage?: string;
}

/**
 * How a service call fails: the user has been told already. The list holds the server's validation errors, which
 * the caller's form shows; for every other failure it is empty.
 */
export type Failure = readonly ServerValidationError[];

/** The writes that may have been carried out all the same, with what the user has been told of each. */
const doubts = new WeakMap<Failure, ToastHandle>();

/** Whether a call that failed so may have been carried out. */
export const isOutcomeUnknown = (reason: unknown): boolean => doubts.has(reason as Failure);

/** Who looks up what has become of a write takes back that nobody knows. */
export const takeDoubtBack = (reason: unknown): void => doubts.get(reason as Failure)?.hide();

/** The writes that the server says it hasn't carried out, in words of its own. Once in a while it has all the same. */
const excusedWrites = new WeakMap<Failure, string>();

/** What the user reads of a write that the server excuses itself for. */
export const excuseFor = (reason: unknown): string | undefined => excusedWrites.get(reason as Failure);

/** Tells the server's excuse for a write; the failure to reject with. */
function excuse(message: string): Failure {
  const failure = fail(message);
  excusedWrites.set(failure, message);
  return failure;
}

/** Tells that nobody knows whether a write was carried out; the failure to reject with. */
export function loseAnswer(isStillHere = true): Failure {
  const failure: Failure = [];
  const words = isStillHere ? 'appLogisticsHint:toast.outcomeunknown' : 'appLogisticsHint:toast.earlierunknown';
  doubts.set(failure, Toast.doubt(isQuiet() ? '' : text(words)));
  lookAgain();
  return failure;
}

interface Envelope {
  readonly success: boolean;
  readonly result: unknown;
  /** Why the call failed; empty when the server doesn't say. */
  readonly message: string;
  readonly validationErrors: Failure;
}

const report = (url: string, code: string | number, response: string) =>
  BugsnagHelper.notify(new Error(`url:${url},code:${code},response:${response}`));

const fail = (message: string | undefined, seconds?: number): Failure => {
  if (message && !isQuiet()) Toast.fail(message, seconds);
  return [];
};

/**
 * The servers send null for whatever a record or a list lacks. Here it becomes absent, which is what the record types
 * say. A number is no such member but an entry of a table, which says something by being there.
 */
function withoutNulls(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map(withoutNulls);
  if (!isRecord(value)) return value;
  const members = Object.entries(value).filter(([name, member]) => member !== null || /^\d+$/.test(name));
  return Object.fromEntries(members.map(([name, member]) => [name, withoutNulls(member)]));
}

/** The envelope of a body; nothing for one that is empty, cut off or not JSON. */
function parseEnvelope(body: string): Envelope | undefined {
  try {
    const value: unknown = JSON.parse(body);
    if (!isRecord(value)) return undefined;
    const { message, validationErrors } = isRecord(value.error) ? value.error : {};
    return {
      success: !!value.success,
      result: withoutNulls(value.result),
      message: typeof message === 'string' ? message : '',
      validationErrors: Array.isArray(validationErrors) ? validationErrors.filter(isRecord) : [],
    };
  } catch {
    return undefined;
  }
}

/** Whether the server says that it has done what was asked. Banks and a few others say no in a field of their own. */
export function isCarriedOut(body: string): boolean {
  const { success, result } = parseEnvelope(body) ?? {};
  const { ret, isOK, isSuccess, status } = isRecord(result) ? result : {};
  return !!success && ret !== -1 && ![result, isOK, isSuccess, status].includes(false);
}

/** Of a write: whether the user is still on the scene that has sent it. */
type SentFrom = (() => boolean) | undefined;

/** The server hasn't said what has become of it: only a read has failed for certain. */
const lose = (sentFrom: SentFrom, message: string): Failure => (sentFrom ? loseAnswer(sentFrom()) : fail(message));

/** The server excuses itself. That says nothing yet: a write may have been made, and a read is asked for again. */
const excuseItself = (sentFrom: SentFrom, message: string, question: string): Failure =>
  sentFrom ? excuse(message) : excuseRead(fail(message), question);

/** Status 200: the result, or the failure that the envelope tells of. */
function settleSuccess(
  url: string,
  envelope: Envelope | undefined,
  sentFrom: SentFrom,
  question: string,
): Promise<unknown> {
  const busy = text('appLogisticsHint:toast.servicebusy');
  if (!envelope) {
    report(url, 200, 'unreadable answer');
    return Promise.reject(lose(sentFrom, busy));
  }
  const { success, result } = envelope;
  if (!success) return Promise.reject(failInWords(url, 200, envelope, busy, sentFrom, question));
  forgetExcuse(question);
  if (isRecord(result)) {
    if (result.ret === -1) {
      const message = String(result.error || busy);
      return Promise.reject(sentFrom ? excuse(message) : refuse(fail(message)));
    }
    if (Number(result.totalCount) > 0 && !COUNTED_PATHS.some((path) => url.includes(path))) {
      return Promise.reject(fail(`${url} :totalCount${text('appLogisticsHint:toast.not')}0`, 5));
    }
  }
  return Promise.resolve(result);
}

/** What the user reads for a status when the answer brings no message of its own. */
const STATUS_TEXTS: Readonly<Record<number, TextKey>> = {
  403: 'appLogisticsHint:toast.nopermission',
  404: 'appLogisticsHint:toast.notfound',
  500: 'appLogisticsHint:toast.servicebusy',
  997: 'appLogisticsHint:toast.routingerror',
  998: 'appLogisticsHint:toast.servicenotexist',
  999: 'appLogisticsHint:toast.servicebusy',
};

/** These statuses explain themselves in the envelope. */
const EXPLAINED = [403, 500, 999];
/** The server says no, and not "later": the right is lacking, or the thing. */
const REFUSED = [403, 404];
/** The gateway knows no way to the server. */
const UNROUTED = 997;
/** A service behind the server has failed, or there is none. */
const DOWNSTREAM = 998;
/** Turned away before anything was carried out. */
const TURNED_AWAY = [405, 413, 415, 422, UNROUTED];

function failStatus(url: string, status: number, body: string, sentFrom: SentFrom, question: string): Failure {
  const statusText = text(STATUS_TEXTS[status] ?? 'appLogisticsHint:toast.minorsituation');
  const envelope = EXPLAINED.includes(status) ? parseEnvelope(body) : undefined;
  if (envelope) return failInWords(url, status, envelope, statusText, sentFrom, question);
  if (![...EXPLAINED, UNROUTED, DOWNSTREAM].includes(status)) report(url, status, 'no result');
  if (REFUSED.includes(status)) return refuse(fail(statusText));
  if (status === DOWNSTREAM) return excuseItself(sentFrom, statusText, question);
  return lose(TURNED_AWAY.includes(status) ? undefined : sentFrom, statusText);
}

/** The server has answered, and not done it. Without a word of its own it may do so later, or have done so already. */
function failInWords(
  url: string,
  status: number,
  { message }: Envelope,
  busy: string,
  sentFrom: SentFrom,
  question: string,
): Failure {
  report(url, status, message);
  const isMissing = message === text('appLogisticsHint:toast.api_bas178');
  // That a record doesn't exist is for the screen to show, not for a toast.
  if (isMissing && status !== 200 && status !== 999) return refuse([]);
  if (isMissing || REFUSED.includes(status)) return refuse(fail(message || busy));
  if (!message) return lose(sentFrom, busy);
  return excuseItself(sentFrom, message, question);
}

function failValidation(url: string, body: string): Failure {
  const { message, validationErrors } = parseEnvelope(body) ?? {};
  if (validationErrors?.length) {
    report(url, 400, JSON.stringify(validationErrors));
    return validationErrors;
  }
  // There is nothing that a form could mark.
  const reason = message || text('appLogisticsHint:toast.parametererror');
  report(url, 400, reason);
  return fail(reason);
}

/**
 * Settles a service call: with the result of the answer, or with a failure that the user has been told of. Of a
 * write, a lost answer is told as such. `question` is all that a read asks for: its address and its body.
 */
export function transformResult(
  url: string,
  outcome: Outcome,
  token: string,
  sentFrom?: SentFrom,
  isLogin = false,
  question = url,
): Promise<unknown> {
  if (isFromEndedLogin(token)) return Promise.reject([]);
  switch (outcome.kind) {
    case 'offline':
    case 'broken':
      if (isLogin) fail(text('appLogisticsHint:toast.networknotsmooth'));
      else if (sentFrom && outcome.kind === 'broken') return Promise.reject(loseAnswer(sentFrom()));
      else if (sentFrom) NetWorkStore.tell();
      else if (!isQuiet()) NetWorkStore.tipsNoNetWork(true);
      return Promise.reject([]);
    case 'repeat':
      return Promise.reject([]);
    case 'timeout':
      report(url, text('appLogisticsHint:toast.api_bas104'), '');
      return Promise.reject(lose(sentFrom, text('appLogisticsHint:toast.requesttimeout')));
    case 'failed':
      report(url, '', `${text('appLogisticsHint:toast.api_def145')} ${outcome.message}`);
      return Promise.reject(lose(sentFrom, text('appLogisticsHint:toast.minorsituation')));
    case 'answer':
      break;
  }
  const { status, body } = outcome;
  if (status === 200) return settleSuccess(url, parseEnvelope(body), sentFrom, question);
  if (status === 400) return Promise.reject(refuse(failValidation(url, body)));
  if (status === 401) {
    // What was asked before the present login began says nothing about it.
    if (token !== ApiTokenService.getToken()) return Promise.reject([]);
    report(url, status, 'no valid token');
    // Everywhere else the login screen, which comes up, says so.
    if (token && Actions.currentScene === 'LoginScreen') fail(text('appLogisticsHint:toast.loginended'));
    endLoginAndAskAgain();
    return Promise.reject([]);
  }
  return Promise.reject(failStatus(url, status, body, sentFrom, question));
}
