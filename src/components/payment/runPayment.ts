import { when } from 'mobx';
import { SettleAccountPayWayEnum } from '@/config/enums/settlement';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { onLoginEnd } from '@/network/loginSession';
import { NetWorkStore } from '@/network/NetWorkStore';
import { isOutcomeUnknown } from '@/network/transformResult';
import { isRecord } from '@/platform/isRecord';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { askPayPassword, type PayPasswordEntry } from '@/stores/pay/askPayPassword';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import type { PayForm } from '@/stores/settlement/PayForm';
import { ask } from '../buttons/ask';
import { ofPayments, type DoubtWords } from './doubtWords';

export interface Payment {
  /** The id of what is paid for. It has one payment at a time, whichever screen makes it. */
  readonly subject: string;
  /** Where a subject takes many: what tells this one from others, and the question when another turns out made. */
  readonly oneOfMany?: { readonly mark: string; readonly question: TextKey };
  /** Absent for a request that pays nothing at once, and must not be made twice all the same. */
  readonly form?: Pick<PayForm, 'payWay' | 'isPlatformPaymentAgent'>;
  readonly amount: number;
  /** For a payment that needs no password even from the user's own money. */
  readonly skipsPassword?: boolean;
  /** Sends a body that was built at the press: what has shown is what leaves. */
  readonly send: (payPassword: string | undefined) => Promise<unknown>;
  /** Reads from the server whether this payment has been made. Asked when its answer was lost. */
  readonly wasPaid: () => Promise<boolean>;
  readonly waitingText?: TextKey;
  /** False where the caller says how it has gone. */
  readonly paidText?: TextKey | false;
  readonly words?: DoubtWords;
  /** Of the bank's page, where the answer leads to one. */
  readonly bankPageTitle?: TextKey;
  /** In place of `paidText` when that page was left without its word, where `wasPaid` can't see the money itself. */
  readonly unreportedText?: TextKey;
}

const inFlight = new Set<string>();
/** The payments of which nobody knows whether they were made, by subject. */
const inDoubt = new Map<string, Payment>();

onLoginEnd(() => inDoubt.clear());

const say = ({ words = ofPayments }: Payment, what: keyof DoubtWords) => text(words[what]);
const tellUnknown = (payment: Payment) => Toast.info(say(payment, 'unknown'), 4);

/** Nothing when that can't be read either. */
const check = (payment: Payment): Promise<boolean | undefined> =>
  Toast.during(say(payment, 'checking'), payment.wasPaid()).catch(() => undefined);

/**
 * Takes a payment from the checked form to its end: password, question, request, bank page. It is a button's request,
 * and answers true when the money has left; the user has been told either way. A refusal is thrown, for the form to mark.
 */
export async function runPayment(payment: Payment): Promise<boolean> {
  const { subject } = payment;
  if (inFlight.has(subject)) {
    Toast.info(say(payment, 'underWay'));
    return false;
  }
  if (!NetWorkStore.isConnected) {
    NetWorkStore.tipsNoNetWork();
    return false;
  }
  inFlight.add(subject);
  try {
    const ended = await clearDoubt(payment);
    if (ended) return ended === 'paid';
    const entry = await authorise(payment);
    return !!entry && (await send(payment, entry));
  } finally {
    inFlight.delete(subject);
  }
}

/** Finds out what became of an earlier payment. Answers nothing when a new one may start. */
async function clearDoubt(payment: Payment): Promise<'paid' | 'stopped' | undefined> {
  const { subject, oneOfMany } = payment;
  const goOnIf = async (content: string) => ((await ask({ content })) ? undefined : 'stopped');
  const earlier = inDoubt.get(subject);
  if (!earlier) return undefined;
  const wasPaid = await check(earlier);
  if (wasPaid === undefined) {
    tellUnknown(payment);
    return 'stopped';
  }
  if (wasPaid) {
    inDoubt.delete(subject);
    if (oneOfMany && oneOfMany.mark !== earlier.oneOfMany?.mark) return goOnIf(text(oneOfMany.question));
    Toast.info(say(payment, 'doneEarlier'), 4);
    return 'paid';
  }
  // A slow server may still carry it out, so the doubt stays until another payment has been made.
  return goOnIf(say(payment, 'again'));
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

async function send(payment: Payment, { payPassword }: PayPasswordEntry): Promise<boolean> {
  const { waitingText = 'appLogisticsHint:toast.pleasewait' } = payment;
  const end = await Toast.during(text(waitingText), payment.send(payPassword)).then(
    async (answer) => {
      const url = isRecord(answer) && typeof answer.redirectUrl === 'string' && answer.redirectUrl;
      return !url || (await payAtBank(url, payment)) ? 'answered' : 'unreported';
    },
    (reason: unknown) => (isOutcomeUnknown(reason) ? 'lost' : Promise.reject(reason)),
  );
  if (end === 'answered' || (await check(payment))) {
    const { unreportedText, paidText = 'appLogisticsHint:toast.paymentwassuccessful' } = payment;
    inDoubt.delete(payment.subject);
    if (end === 'unreported' && unreportedText) Toast.info(text(unreportedText), 4);
    else if (paidText) Toast.success(text(paidText));
    return true;
  }
  inDoubt.set(payment.subject, payment);
  tellUnknown(payment);
  return false;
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
