import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { tellRefusal } from '@/network/tellRefusal';
import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import { Actions, type SceneKey } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { BillReview, PayCenter } from '@/services/facades';
import type { NewBankCard, PayPasswordChange } from '@/services/payCenter/wallet';
import type { PayPasswordEntry } from './askPayPassword';

const FIRST_CARDS = { SkipCount: 0, MaxResultCount: 10 };

/** For a failed request: what the user has been told stays on screen, these words stand in where there was nothing. */
export const tellFailure =
  (words: TextKey) =>
  (reason: unknown): undefined => {
    tellRefusal(reason);
    // What the server has said of this one may wait behind a doubt.
    if (Toast.current?.kind !== 'fail' && Toast.current?.kind !== 'doubt') Toast.fail(text(words));
  };

/** The scenes in which a card is bound. */
const FORMS: readonly SceneKey[] = ['AddBankCardTab', 'BankCardInfo', 'VerifyPhoneNumber'];
const STEPS: readonly SceneKey[] = [...FORMS, 'CheckPayPwd'];

/** Where the user didn't come by that scene, the finished steps close all the same. */
export function returnTo(screen: SceneKey): void {
  if (Actions.popTo(screen)) return;
  Actions.pop(Actions.stack.length - 1 - Actions.stack.findLastIndex(({ key }) => !STEPS.includes(key)));
}

/** The bank cards and the pay password of the wallet. Each operation tells the user what came of it. */
export const BankCardManager = {
  getBankCardList: ({ paging } = { paging: FIRST_CARDS }) => PayCenter.getWalletService().getBankCardList.byKey(paging),

  /** Binds the card and returns to `screen`, by way of a first pay password where the wallet has none. */
  async addBankCard(card: NewBankCard, screen: SceneKey = 'BankList'): Promise<boolean> {
    const answer = await PayCenter.getWalletService().addBankCard(card);
    if (!answer?.isSuccess) {
      Toast.fail(text('appLogisticsHint:toast.bankcardadditionfailed'));
      return false;
    }
    AppEventBus.emit(AppEvent.bankList);
    // Who has left stays put, perhaps at the password of a payment.
    const isStillThere = Actions.stack.some(({ key }) => FORMS.includes(key));
    // The form closes in both cases: who came back to it would bind the card twice.
    if (isStillThere) returnTo(screen);
    if (answer.needSetPassword && isStillThere) Actions.open('CheckPayPwd', { pwdType: 2, screen });
    else Toast.success(text('appLogisticsHint:toast.bankcardsuccessfullybound'));
    return true;
  },

  /** Unbinds the card. */
  async relieve(id: string): Promise<boolean> {
    try {
      const isDone = (await PayCenter.getWalletService().deleteBankCard(id)) !== false;
      if (isDone) Toast.success(text('appLogisticsHint:toast.unboundsuccessfully'));
      else Toast.fail(text('pay.ban_56_3'));
      return isDone;
    } catch (reason) {
      tellFailure('pay.ban_56_3')(reason);
      return false;
    }
  },

  async setPayPwd(change: PayPasswordChange): Promise<boolean> {
    const isSet = await PayCenter.getWalletService().setPayPassword(change);
    const what = { text: text('pay.ban_91') };
    if (isSet) Toast.success(text('appLogisticsHint:toast.montagesuccess', what));
    else Toast.fail(text('appLogisticsHint:toast.montagefail', what));
    return isSet;
  },

  /** Takes the digest. A wallet's password is judged with the payment that carries it; a fuel card's at once. */
  async checkPayPwd(payPassword: string, isYouKa = false): Promise<PayPasswordEntry | undefined> {
    if (!isYouKa) return { payPassword };
    try {
      const answer = await BillReview.getOilCardService().validPayPassword(payPassword);
      if (answer?.isSuccess) return {};
      Toast.fail(answer?.message || text('pay.ban_60_4'));
    } catch (reason) {
      tellFailure('pay.ban_60_4')(reason);
    }
    return undefined;
  },
};
