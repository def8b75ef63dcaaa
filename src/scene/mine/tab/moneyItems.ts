/*
 * Builds the entries for the wallet and the fuel card, with what each shows and what a press on it
 * does. An entry that the stores do not allow comes out as undefined and is filtered away, so the
 * list may be empty. The gates run at the press and not while the entries are built, so an entry
 * can be visible and still refuse to open.
 */
import type { ImageSourcePropType } from 'react-native';
import { Gate } from '@/components/Gate';
import { asGiven } from '@/config/money/amounts';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { LoginStore } from '@/stores/account/LoginStore';
import { JurisdictionNode } from '@/stores/pay/channels';
import { OilCardStore } from '@/stores/pay/OilCardStore';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import { PayStore } from '@/stores/pay/PayStore';

/** The wallet or the fuel card, as the head of the tab shows it. */
export interface MoneyItem {
  readonly title: string;
  readonly unit?: string;
  readonly icon: ImageSourcePropType;
  /** Some banks tell no balance. */
  readonly amount?: string;
  /** Stands in the place of the amount. */
  readonly status?: typeof PayStore.getWalletOpenStatusInfo;
  readonly onPress: () => unknown;
}

/**
 * Certification is asked for only once the login gate has let the user through.
 */
const checkUserInfo = () => Gate.login() && Gate.certified();

const accountCallBack = () =>
  Gate.noDriver('appLogisticsHint:toast.driveraccountcannotoperated') && PayNodeStore.jump2Wallet();

/**
 * The checks run from the user to the channel to the operator, and the first that fails ends the
 * press, so at most one toast is shown here.
 */
function accountCardEvent() {
  if (!checkUserInfo()) return undefined;
  if (!PayNodeStore.getNodeJurisdiction(JurisdictionNode.SupportWallet)) {
    return Toast.plain(text('appLogisticsHint:toast.channeldoesnotsupportwallet'));
  }
  if (!PayNodeStore.isSupportCurrentOperator()) {
    return Toast.plain(text('appLogisticsHint:toast.currentchanneldoesnotsupport'));
  }
  return accountCallBack();
}

function accountItem(): MoneyItem | undefined {
  if (!PayStore.isOpenPay || !PayNodeStore.isShowBalance() || !PayStore.walletOpenSuccess) return undefined;
  const item = { title: text('mine.use_138'), icon: Images.mine.user_acount_money_item, onPress: accountCardEvent };
  const status = PayStore.getWalletOpenStatusInfo;
  const { isAgentCarrier, isPlatformCarrier } = LoginStore.userInfo;
  // The status is recognised by its displayed title. An agent or platform carrier with this title
  // goes on to the balance, while another user with the same title gets the status in place of an
  // amount.
  const needsNoAccount = status?.btnTitle === text('mine.use_126') && (isAgentCarrier || isPlatformCarrier);
  // For an unsupported operator the status may be undefined here; the entry then has neither
  // status nor amount, and only its title and icon are left.
  if (!PayNodeStore.isSupportCurrentOperator() || (status && !needsNoAccount)) return { ...item, status };
  if (!PayNodeStore.getNodeJurisdiction(JurisdictionNode.ShowBalance)) return item;
  return { ...item, amount: PayStore.hasBalance ? asGiven(PayStore.payBalance) : '--' };
}

function oidItem(): MoneyItem | undefined {
  if (!OilCardStore.isShowOil) return undefined;
  return {
    title: text('mine.use_170'),
    unit: text('mine.inf_136_1'),
    icon: Images.mine.user_oil_money_item,
    amount: asGiven(OilCardStore.myOilCard.totalBalance),
    onPress: () => checkUserInfo() && Actions.open('OilCardList'),
  };
}

/** Those that the account has, from left to right. */
export const blockItem = (): readonly MoneyItem[] => [accountItem(), oidItem()].filter((item) => item !== undefined);
