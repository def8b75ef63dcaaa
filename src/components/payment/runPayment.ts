import { when } from 'mobx';
import { SettleAccountPayWayEnum } from '@/config/enums/settlement';
import type { PayWay } from '@/config/money/payWays';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Loads } from '@/network/Loads';
import { UNANSWERED, type Matter } from '@/network/take';
import { loseAnswer } from '@/network/transformResult';
import { isRecord } from '@/platform/isRecord';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { askPayPassword, type PayPasswordEntry } from '@/stores/pay/askPayPassword';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import type { PayForm } from '@/stores/settlement/PayForm';
import { ask } from '../buttons/ask';
import type { Deed } from '../buttons/doubtWords';
import { type Look, sendOnce } from '../buttons/sendOnce';

export interface Payment {
  /** What is paid, whichever screen pays it. */
  readonly subject: string;
  /** Reads how things stand before the payment, and gives the way to find it. */
  readonly watch: () => Promise<Look<unknown>>;
  readonly deed?: Deed;
  readonly doneText?: TextKey;
  /** Absent for a request that pays nothing at once, and must not be made twice all the same. */
  readonly form?: Pick<PayForm, 'payWay' | 'isPlatformPaymentAgent'>;
  readonly amount: number;
  /** For a payment that needs no password even from the user's own money. */
  readonly skipsPassword?: boolean;
  /** Sends a body that was built at the press: what has shown is what leaves. */
  readonly send: (payPassword: string | undefined) => Promise<unknown>;
  /** The answer may lead to the bank's page: that the server lists it doesn't say yet that it is paid. */
  readonly mayEndAtBank?: boolean;
  /** Of the bank's page, where the answer leads to one. */
  readonly bankPageTitle?: TextKey;
  /** For what is done with the answer already, though the bank's page was left without its word on the money. */
  readonly unreportedText?: TextKey;
}

/** What decides who pays, and how it is authorised. What was paid elsewhere is recorded without it. */
export function needsOf(payWay: PayWay | undefined): readonly Matter[] {
  if (!payWay || payWay === SettleAccountPayWayEnum.Offonline) return [];
  return payWay === SettleAccountPayWayEnum.Oilcard ? ['channel', 'fuelCard'] : ['channel'];
}

/**
 * Takes a payment from the checked form to its end, once: password, question, request, bank page. It is a button's
 * request, and answers true when the money has left; the user has been told either way.
 */
export async function runPayment(payment: Payment): Promise<boolean> {
  const { form, subject, deed = 'pay', doneText = 'appLogisticsHint:toast.paymentwassuccessful' } = payment;
  if (form && !Loads.demand(...needsOf(form.payWay))) return false;
  let entry: PayPasswordEntry | undefined;
  let isReported = !payment.mayEndAtBank;
  const send = async () => {
    const answer = await Toast.during(text('appLogisticsHint:toast.pleasewait'), payment.send(entry?.payPassword));
    if (answer === false) return false;
    const url = isRecord(answer) && typeof answer.redirectUrl === 'string' && answer.redirectUrl;
    isReported = !url || (await payAtBank(url, payment));
    if (!isReported && !payment.unreportedText) throw loseAnswer();
    if (isReported) Toast.success(text(doneText));
    else Toast.doubt(text(payment.unreportedText!));
    return true;
  };
  /** The server lists what was asked of the bank, whether or not it was paid there. */
  const watch = async () => {
    const lookUp = await payment.watch();
    return async () => {
      const made = await lookUp();
      if (made && !isReported && !payment.unreportedText) throw UNANSWERED;
      return made;
    };
  };
  const authorise = async () => (entry = await authorised(payment));
  const foundText = isReported ? doneText : payment.unreportedText;
  return !!(await sendOnce<unknown>({ subject, watch, deed, doneText: foundText, authorise, send }));
}

/** Nothing when the user has backed out. */
async function authorised({ form, amount, skipsPassword }: Payment): Promise<PayPasswordEntry | undefined> {
  if (!form) return {};
  const { payWay, isPlatformPaymentAgent } = form;
  const isOwnMoney = !isPlatformPaymentAgent && payWay !== SettleAccountPayWayEnum.Offonline;
  const isYouKa = payWay === SettleAccountPayWayEnum.Oilcard;
  const entry = isOwnMoney && !skipsPassword ? await askPayPassword({ isYouKa }) : {};
  const isLarge = payWay === SettleAccountPayWayEnum.Bankcard && PayNodeStore.isShowMaxPayMoneyTip(amount);
  return entry && isLarge && !(await ask({ content: text('manage.dis_72') })) ? undefined : entry;
}

/** Whether the bank has reported the payment. Its page can be left in other ways, which say nothing. */
function payAtBank(url: string, { bankPageTitle = 'stores.acc_72' }: Payment): Promise<boolean> {
  return new Promise((resolve) => {
    Actions.open('CommonWebPage', { url, title: text(bankPageTitle), callBack: () => resolve(true) });
    const page = Actions.stack.at(-1);
    void when(() => !Actions.isOpen(page?.id)).then(() => resolve(false));
  });
}
