import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';

/** What the user calls a request whose outcome they are told of. */
export type Deed = 'submit' | 'pay' | 'dispatch' | 'grab' | 'withdraw' | 'recharge';

const NAMES: Readonly<Record<Deed, TextKey>> = {
  submit: 'appLogisticsHint:toast.deedsubmit',
  pay: 'appLogisticsHint:toast.deedpay',
  dispatch: 'appLogisticsHint:toast.deeddispatch',
  grab: 'appLogisticsHint:toast.deedgrab',
  withdraw: 'appLogisticsHint:toast.deedwithdraw',
  recharge: 'appLogisticsHint:toast.deedrecharge',
};

const SENTENCES = {
  underWay: 'appLogisticsHint:toast.deedunderway',
  checking: 'appLogisticsHint:toast.deedchecking',
  unknown: 'appLogisticsHint:toast.deedunknown',
  givenUp: 'appLogisticsHint:toast.deedgivenup',
  /** The questions of a further press, by what a look has found of the earlier one. */
  made: 'appLogisticsHint:toast.deedmade',
  notFound: 'appLogisticsHint:toast.deednotfound',
  unreadable: 'appLogisticsHint:toast.deedunreadable',
  again: 'appLogisticsHint:toast.deedagain',
  enough: 'appLogisticsHint:toast.deedenough',
  /** The server has refused a second one. */
  madeBefore: 'appLogisticsHint:toast.deedmadebefore',
} as const satisfies Record<string, TextKey>;

export const wordsFor = (deed: Deed, what: keyof typeof SENTENCES) =>
  text(SENTENCES[what], { text: text(NAMES[deed]) });

/** Who has left the screen before anything was sent has given it up, and is told. */
export function isStillWanted(isStillHere: () => boolean, deed: Deed = 'submit'): boolean {
  if (!isStillHere()) Toast.info(wordsFor(deed, 'givenUp'));
  return isStillHere();
}
