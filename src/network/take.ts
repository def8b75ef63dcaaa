import { action, observable } from 'mobx';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import { onLoginEnd } from './loginSession';
import { NetWorkStore } from './NetWorkStore';
import { isRefusal } from './refusals';

/** A login asks for these anew. */
const ofLogin = [
  'account',
  'certification',
  'patternSet',
  'taxMode',
  'settleType',
  'fuelCard',
  'channel',
  'settings',
  'fields',
  'pricing',
] as const;

/** Answers on which scenes and presses rest. Until one has come, nobody knows: that is no "no". */
export type Matter = (typeof ofLogin)[number] | 'platform' | 'driverSettings' | 'logistics' | 'storage';

const known = observable.set<Matter>();

export const isKnown = (...matters: readonly Matter[]): boolean => matters.every((matter) => known.has(matter));

/** The answer is there, or there is none to wait for. */
export const learn = action((matter: Matter): true => {
  known.add(matter);
  return true;
});

onLoginEnd(action(() => ofLogin.forEach((matter) => known.delete(matter))));

/**
 * Applies the answer of a request, in an action, and tells whether it has come. What can't be had stays as it was.
 * Others rest on it by the name `matter`. There a refusal is an answer, too: the server has nothing for this account.
 */
export const take = <Answer>(
  request: Promise<Answer>,
  apply: (answer: Answer) => unknown,
  matter?: Matter,
): Promise<boolean> =>
  request.then(
    action((answer) => {
      apply(answer);
      return !matter || learn(matter);
    }),
    (reason) => !!matter && isRefusal(reason) && learn(matter),
  );

/** A press that rests on what isn't known asks for it again, and ends. The next one finds it, and shows what it brings. */
export function demandKnown(isKnown: boolean, askAgain: () => unknown): boolean {
  if (isKnown) return true;
  askAgain();
  if (!NetWorkStore.refusesPress()) Toast.info(text('appLogisticsHint:toast.waitingfordataacquisition'));
  return false;
}

/** Whether all of them have come. */
export const allOf = async (...parts: Promise<boolean>[]): Promise<boolean> =>
  (await Promise.all(parts)).every(Boolean);
