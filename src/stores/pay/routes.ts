import { text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { BankCard } from '@/services/payCenter/wallet';
import { AuthStore } from '../certification/AuthStore';
import { whileWaiting } from '../change';
import { askPayPassword } from './askPayPassword';
import { BankCardManager, tellFailure } from './BankCardManager';
import type { PayCenterNode, PayRoute, SourceCall } from './nodes';

/** The wallet is for certified enterprises; anybody else is led to the login, or told. */
export function isCanJump(): boolean {
  if (!ApiTokenService.getToken()) Actions.reset('LoginScreen');
  else if (!AuthStore.isInBusiness) Toast.info(text('appLogisticsHint:toast.pleaseverifythedatafirst'));
  else return true;
  return false;
}

/** Money moves from and to a bound card: its screen opens with the first of them. */
const withCards =
  (open: (props: { bankData: readonly BankCard[] }, call: SourceCall) => unknown): PayRoute =>
  async (call) => {
    const isStillThere = Actions.noteScene();
    const bankData = await whileWaiting(BankCardManager.getBankCardList())
      .then((cards) => cards?.items ?? [])
      .catch(tellFailure('appLogisticsHint:toast.abnormalacquisitionofbankcard'));
    if (!isStillThere()) return;
    if (bankData?.length) open({ bankData }, call);
    else if (bankData) call.dataCall?.();
  };

/** What each place opens on the platform's own wallet. A channel replaces those in which it differs. */
export const baseRoutes: Readonly<Record<PayCenterNode, PayRoute>> = {
  jump2Wallet: () => Actions.open('MineWallet'),
  openWallet: () => {},
  balanceList: () => Actions.open('BalanceList'),
  balanceCash: withCards((props, { jumpType }) =>
    jumpType === 'replace' ? Actions.popTo('BalanceCash', props) : Actions.open('BalanceCash', props),
  ),
  balanceCharge: withCards((props, { jumpType }) =>
    jumpType === 'replace' ? Actions.replace('BalanceCharge', props) : Actions.open('BalanceCharge', props),
  ),
  myBank: () => Actions.open('BankList'),
  // Who wanted to move money, and is sent here, is asked first whether to bind a card.
  bindBank: ({ dataCall, screen }) => (dataCall ? dataCall() : Actions.open('AddBankCardTab', { screen })),
  accountAdjustment: async ({ next }) => (await askPayPassword()) && next?.(),
  setPayPwd: () => Actions.open('CheckPayPwd', { pwdType: 2, screen: 'MineWallet' }),
  updatePwd: async ({ belong }) => {
    const old = await askPayPassword();
    if (old) Actions.open('CheckPayPwd', { pwdType: 2, screen: 'MineWallet', belong, oldPwd: old.payPassword });
  },
  resetPwd: ({ belong }) => Actions.open('CheckPhone', { belong }),
};
