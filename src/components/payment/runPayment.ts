import { when } from 'mobx';
import { SettleAccountPayWayEnum } from '@/config/enums/settlement';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { ANSWER_LOST } from '@/network/transformResult';
import { isRecord } from '@/platform/isRecord';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { askPayPassword, type PayPasswordEntry } from '@/stores/pay/askPayPassword';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import type { PayForm } from '@/stores/settlement/PayForm';
import { ask } from '../buttons/ask';
import { ofPayments } from '../buttons/doubtWords';
import { type GuardedRequest, sendOnce } from '../buttons/sendOnce';

export interface Payment extends Omit<GuardedRequest, 'send' | 'isSafeToRepeat'> {
  readonly doneText?: TextKey;
  /** Absent for a request that pays nothing at once, and must not be made twice all the same. */
  readonly form?: Pick<PayForm, 'payWay' | 'isPlatformPaymentAgent'>;
  readonly amount: number;
  /** For a payment that needs no password even from the user's own money. */
  readonly skipsPassword?: boolean;
  /** Sends a body that was built at the press: what has shown is what leaves. */
  readonly send: (payPassword: string | undefined) => Promise<unknown>;
  /** Of the bank's page, where the answer leads to one. */
  readonly bankPageTitle?: TextKey;
  /** In place of `doneText` when that page was left without its word, where `lookUp` can't see the money itself. */
  readonly unreportedText?: TextKey;
}

/**
 * Takes a payment from the checked form to its end, once: password, question, request, bank page. It is a button's
 * request, and answers true when the money has left; the user has been told either way.
 */
export function runPayment(payment: Payment): Promise<boolean> {
  const { doneText = 'appLogisticsHint:toast.paymentwassuccessful', words = ofPayments, unreportedText } = payment;
  let isUnreported = false;
  const send = async () => {
    const entry = await authorise(payment);
    if (!entry) return false;
    const answer = await Toast.during(text('appLogisticsHint:toast.pleasewait'), payment.send(entry.payPassword));
    const url = isRecord(answer) && typeof answer.redirectUrl === 'string' && answer.redirectUrl;
    isUnreported = !!url && !(await payAtBank(url, payment));
    if (isUnreported) throw ANSWER_LOST;
    Toast.success(text(doneText));
    return true;
  };
  const lookUp = async () => {
    const finding = await payment.lookUp();
    return finding && isUnreported && unreportedText ? unreportedText : finding;
  };
  return sendOnce({ ...payment, doneText, words, send, lookUp });
}

/** Nothing when the user has backed out. */
async function authorise({ form, amount, skipsPassword }: Payment): Promise<PayPasswordEntry | undefined> {
  if (!form) return {};
  const { payWay, isPlatformPaymentAgent } = form;
  const isOwnMoney = !isPlatformPaymentAgent && payWay !== SettleAccountPayWayEnum.Offonline;
  const isYouKa = payWay === SettleAccountPayWayEnum.Oilcard;
  const entry = isOwnMoney && !skipsPassword ? await askPayPassword({ isYouKa }) : {};
  const isLarge = payWay === SettleAccountPayWayEnum.Bankcard && PayNodeStore.isShowMaxPayMoneyTip(amount);
  return entry && isLarge && !(await ask({ content: text('manage.dis_72') })) ? undefined : entry;
}

/** False when the user has left the page without its word. */
function payAtBank(url: string, { bankPageTitle = 'stores.acc_72' }: Payment): Promise<boolean> {
  return new Promise((resolve) => {
    const done = () => {
      resolve(true);
      if (page) Actions.close(page.id);
    };
    Actions.open('CommonWebPage', { url, title: text(bankPageTitle), callBack: done, rightCall: done });
    const page = Actions.stack.at(-1);
    void when(() => !Actions.isOpen(page?.id)).then(() => resolve(false));
  });
}
