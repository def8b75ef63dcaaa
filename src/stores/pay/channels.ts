import type { EWalletChannel } from '@/config/enums/payCenter';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { PayCenterNode, PayRoute } from './nodes';

/** What a wallet channel may be capable of. */
export const JurisdictionNode = {
  SupportWallet: 'supportWallet',
  /** Pre-payment from the balance */
  SupportPrePay: 'supportPrePay',
  SupportPlatHelpPay: 'supportPlatHelpPay',
  /** Pre-payment by bank card */
  BankPrePay: 'bankPrePay',
  ShowOpenWallet: 'showOpenWallet',
  PayInAdvance: 'payInAdvance',
  Withdrawal: 'withdrawal',
  ShowBalance: 'showBalance',
  CarCaptain: 'carCaptain',
  Credit: 'credit',
  PasswordSetting: 'passwordSetting',
  ShowFunds: 'showFunds',
} as const;
export type JurisdictionNode = (typeof JurisdictionNode)[keyof typeof JurisdictionNode];

/** All in which the banks differ. */
export interface Channel {
  /** Who provides the fund service. */
  readonly payServiceTip: TextKey;
  readonly walletTitleText: TextKey;
  /** The capabilities that it lacks. */
  readonly lacks: readonly JurisdictionNode[];
  /** Which cards can be bound in the app. */
  readonly binds: 'none' | 'first' | 'any';
  readonly unBindBank: boolean;
  /** The form that changes the bound card, where it can be changed. */
  readonly editBank?: 'OpenWalletZX' | 'OpenWalletNX' | 'OpenWalletJS';
  readonly isSupportCharge: boolean;
  /** A payment asks for the pay password. */
  readonly isCheckPassword: boolean;
  /** The mine tab shows the wallet. */
  readonly isShowBalance: boolean;
  readonly servesSecondLevel: boolean;
  /** A payment by bank card of more yuan than this is confirmed first. */
  readonly maxPayMoney?: number;
  /** The bank's own pages do the work and the checking: of the app's places it has only its `routes`. */
  readonly hasOwnPages?: boolean;
  readonly routes: Readonly<Partial<Record<PayCenterNode, PayRoute>>>;
}

const toBackOffice = () => Toast.plain(text('appLogisticsHint:toast.pleaseperformwalletoperation'));

const Brasmor: Channel = {
  payServiceTip: 'app.virtualWallet',
  walletTitleText: 'pay.aro_21',
  lacks: ['supportPlatHelpPay', 'carCaptain'],
  binds: 'first',
  unBindBank: true,
  isSupportCharge: true,
  isCheckPassword: true,
  isShowBalance: true,
  servesSecondLevel: true,
  routes: {},
};

/** A partner bank keeps cards and recharges to itself, and as a rule its wallets are opened in the back office. */
const bank = (payServiceTip: TextKey, lacks: Channel['lacks'], own?: Partial<Channel>): Channel => ({
  ...Brasmor,
  payServiceTip,
  lacks,
  binds: 'none',
  unBindBank: false,
  isSupportCharge: false,
  servesSecondLevel: false,
  routes: { openWallet: toBackOffice },
  ...own,
});

/** One form both opens the wallet and changes its card. */
const withForm = (form: NonNullable<Channel['editBank']>): Partial<Channel> => ({
  editBank: form,
  isShowBalance: false,
  routes: { openWallet: () => Actions.open(form) },
});

/** Pays straight from the enterprise's account: there is no wallet to look at. */
const directLink = (payServiceTip: TextKey) =>
  bank(payServiceTip, ['supportPrePay', 'supportPlatHelpPay', 'passwordSetting', 'showFunds'], {
    isShowBalance: false,
    maxPayMoney: 50_000,
    routes: { openWallet: toBackOffice, jump2Wallet: toBackOffice },
  });

const channels: Readonly<Partial<Record<EWalletChannel, Channel>>> = {
  Brasmor,
  宝付: {
    ...Brasmor,
    payServiceTip: 'app.shanghaiBaofu',
    lacks: ['bankPrePay', 'credit', 'passwordSetting'],
    binds: 'any',
    isCheckPassword: false,
    hasOwnPages: true,
    routes: { openWallet: toBackOffice, jump2Wallet: () => Actions.open('MineWallet') },
  },
  浦发: bank(
    'app.shanghaiPudongDevelopmentBank',
    ['supportPlatHelpPay', 'bankPrePay', 'carCaptain', 'credit', 'passwordSetting'],
    { isCheckPassword: false, servesSecondLevel: true, routes: { openWallet: () => Actions.open('OpenWalletPF') } },
  ),
  网商: bank('app.zhejiangOnlineBanking', ['bankPrePay', 'payInAdvance', 'withdrawal', 'showBalance', 'credit'], {
    walletTitleText: 'pay.aro_78',
    servesSecondLevel: true,
    routes: { openWallet: () => Actions.open('OpenWalletWS'), jump2Wallet: () => Actions.open('WalletInfo') },
  }),
  中信: bank(
    'app.zhingxinyinhang',
    ['supportPrePay', 'supportPlatHelpPay', 'passwordSetting'],
    withForm('OpenWalletZX'),
  ),
  农业银行: bank(
    'app.nongyeyinhang',
    ['supportPrePay', 'supportPlatHelpPay', 'carCaptain', 'passwordSetting', 'showFunds'],
    withForm('OpenWalletNX'),
  ),
  建设银行: bank(
    'app.jiansheBank',
    ['supportPrePay', 'supportPlatHelpPay', 'passwordSetting'],
    withForm('OpenWalletJS'),
  ),
  招商银行: bank('app.zhaoshangyinhang', ['supportPrePay', 'supportPlatHelpPay', 'passwordSetting']),
  招商交易管家: bank('app.jiaoyiguanjia', ['bankPrePay', 'withdrawal'], { isShowBalance: false }),
  民生: bank('app.minsheng', ['bankPrePay', 'withdrawal']),
  虚拟钱包: bank('app.jiaoyiguanjia', ['bankPrePay', 'withdrawal', 'passwordSetting']),
  平安钱包: bank('app.pingAnBank', ['supportPrePay', 'passwordSetting']),
  浦发E存管: bank('app.pufae', ['supportPrePay', 'passwordSetting']),
  平安银企直联: directLink('app.pingAnYQZLBank'),
  中信智能快付: directLink('app.zhingxinyinhang'),
};

/** Nothing for a channel that the app can't serve. */
export const channelOf = (name: EWalletChannel | undefined): Channel | undefined => name && channels[name];
