import { action, observable } from 'mobx';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import { onLoginEnd } from './loginSession';
import { NetWorkStore } from './NetWorkStore';
import { refusalOf } from './refusals';

/**
 * What decides a price, a payer, a password, a right or who sees what. Until its answer has come, nobody knows: that is no
 * "no".
 */
export type Matter =
  | 'account'
  | 'limits'
  | 'role'
  | 'certification'
  | 'patternSet'
  | 'taxMode'
  | 'settleType'
  | 'fuelCard'
  | 'channel'
  | 'settings'
  | 'autoPricing'
  | 'fixedPricing';

/** Whether something is known. What the server only excuses itself for is asked for again, but holds back no press. */
export type Known = boolean | 'excused';

const known = observable.map<Matter, Known>();

export const isKnown = (...matters: readonly Matter[]): boolean => matters.every((matter) => known.get(matter));

/** How a question fails that nobody can answer yet. */
export const UNANSWERED: readonly never[] = [];

/** Whether it has come itself: an excuse of the server allows and forbids nothing. */
export const isSure = (matter: Matter): boolean => known.get(matter) === true;

/** The answer is there, or there is none to wait for. */
export const learn = action((matter: Matter | undefined, how: Known = true): Known => {
  if (matter) known.set(matter, how);
  return how;
});

/** Whether the server has only excused itself for one of them: it may have been a breakdown. */
export const isExcused = (...matters: readonly Matter[]) => matters.some((matter) => known.get(matter) === 'excused');

/** What was known of the account before it changed says nothing now. */
export const forget = action((...matters: readonly Matter[]) => matters.forEach((matter) => known.delete(matter)));

onLoginEnd(action(() => known.clear()));

/**
 * Applies the answer of a request, in an action, and tells whether it has come. A refusal is an answer, too: the server
 * has nothing for this account, and all stays as it was. Others rest on it by the name `matter`.
 */
export const take = <Answer>(
  request: Promise<Answer>,
  apply: (answer: Answer) => unknown,
  matter?: Matter,
): Promise<Known> => {
  // While it is asked again, nobody knows it.
  const wasExcused = matter && isExcused(matter);
  if (wasExcused) forget(matter);
  return request.then(
    action((answer) => {
      apply(answer);
      return learn(matter);
    }),
    (reason) => {
      const refusal = refusalOf(reason, wasExcused);
      if (!refusal) return false;
      if (refusal === 'final') return learn(matter);
      // What has been read holds.
      return matter && isSure(matter) ? 'excused' : learn(matter, 'excused');
    },
  );
};

/** A press is held back until more is known: the user is told. */
export function tellWaiting(): false {
  if (!NetWorkStore.refusesPress()) Toast.info(text('appLogisticsHint:toast.waitingfordataacquisition'));
  return false;
}

/** So long a press, or a scene that opens, waits for what it hasn't been told. */
const PATIENCE = 3000;

export async function forAWhile(work: Promise<unknown>, patience = PATIENCE): Promise<void> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  await Promise.race([work, new Promise((resolve) => (timer = setTimeout(resolve, patience)))]);
  clearTimeout(timer);
}

/** Whether all of them have come. */
export const allOf = async (...parts: Promise<Known>[]): Promise<Known> => {
  const answers = await Promise.all(parts);
  return answers.every(Boolean) && (answers.includes('excused') ? 'excused' : true);
};
