import { action, computed, observable } from 'mobx';
import { EPayCenterViewNode, EViewType, EWalletChannel } from '@/config/enums/payCenter';
import type { PayWay } from '@/config/money/payWays';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { onLoginEnd } from '@/network/loginSession';
import { isKnown, take } from '@/network/take';
import { tellRefusal } from '@/network/tellRefusal';
import { Actions, type SceneKey } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { BillReview, PayCenter } from '@/services/facades';
import type { BankCard } from '@/services/payCenter/wallet';
import type { WalletView } from '@/services/payCenter/walletView';
import { LoginStore } from '../account/LoginStore';
import { channelOf, type Channel, type JurisdictionNode } from './channels';
import { PayNodeMapper, type PayCenterNode, type SourceCall } from './nodes';
import { baseRoutes, isCanJump } from './routes';

/** What a bank's form is opened with to change the bound card. */
export interface CardChange {
  editBank: true;
  bankData: BankCard;
  /** The card has been changed. */
  updateBank: () => void;
}

type WithoutCard = Pick<SourceCall, 'dataCall'>;
type OfWallet = Pick<SourceCall, 'belong'>;

/** How often the server may refer one place to another, before that is taken for a circle. */
const MAX_REFERRALS = 4;

/**
 * The one way to the wallet channels. For a jump the server says who serves the place; questions are answered from the
 * channel that it has named last, and with no until it has named one.
 */
class PayNodes {
  @observable accessor walletChannel: EWalletChannel | undefined;

  @computed private get channel(): Channel | undefined {
    return channelOf(this.walletChannel);
  }

  getNodeJurisdiction = (node: JurisdictionNode) => this.channel?.lacks.includes(node) === false;
  /** Yes as long as nobody knows the channel. */
  mayHave = (node: JurisdictionNode) => !(this.walletChannel || isKnown('channel')) || this.getNodeJurisdiction(node);
  /** The bank has an advance from the balance seen through on a page of its own. */
  endsAtBank = ({ payWay, isPlatformPaymentAgent }: { payWay?: PayWay; isPlatformPaymentAgent: boolean }) =>
    payWay === 'balance' && !isPlatformPaymentAgent && !!this.channel?.hasOwnPages;
  /** Yes as long as no channel has been named. */
  isCheckPassword = () => !this.walletChannel || !!this.channel?.isCheckPassword;
  isShowMaxPayMoneyTip = (amount: number) => amount > (this.channel?.maxPayMoney ?? Infinity);
  isShowBalance = () => this.channel?.isShowBalance ?? false;
  isSupportCharge = () => this.channel?.isSupportCharge ?? false;
  /** A further card can be added: in the list of cards, and below the cards to choose from. */
  isBindBank = () => this.channel?.binds === 'any';
  isEmptyViewBindBank = () => this.channel?.binds === 'first' || this.isBindBank();
  isUnBindBank = () => this.channel?.unBindBank ?? false;
  isEditBank = () => this.channel?.editBank !== undefined;
  isSupportCurrentOperator = () =>
    !!this.channel && (this.channel.servesSecondLevel || LoginStore.userInfo.agencyLevel !== 2);
  getWalletTitleText = () => text(this.channel?.walletTitleText ?? 'pay.aro_21');
  getWalletChangelText = () =>
    this.channel ? `(*${text('pay.pay_17_1')}${text(this.channel.payServiceTip)}${text('pay.pay_17_2')})` : '';

  jump2Wallet = () => this.getNodeView('jump2Wallet');
  jump2BalanceList = () => this.getNodeView('balanceList');
  jump2BalanceCash = (call?: WithoutCard, jumpType?: 'replace') =>
    this.getNodeView('balanceCash', { ...call, jumpType });
  jump2BalanceCharge = (call?: WithoutCard, jumpType?: 'replace') =>
    this.getNodeView('balanceCharge', { ...call, jumpType });
  jump2MyBank = (wallet?: OfWallet) => this.getNodeView('myBank', wallet);
  jump2BindBank = (screen?: SceneKey) => this.getNodeView('bindBank', { screen });
  jump2UpdatePwd = (wallet?: OfWallet) => this.getNodeView('updatePwd', wallet);
  jump2ResetPwd = (wallet?: OfWallet) => this.getNodeView('resetPwd', wallet);

  /** The channel has a say only in what is paid from the balance, and not by the platform. */
  jump2AccountAdjustment = async (isBalancePay: boolean, isPlatformPay: boolean, next: () => void) =>
    isBalancePay && !isPlatformPay ? this.getNodeView('accountAdjustment', { next }) : next();

  editBank(change: CardChange): void {
    if (this.channel?.editBank) Actions.open(this.channel.editBank, { ...change });
  }

  BalanceChargeData = (call: WithoutCard) => ({
    leftIcon: Images.pay.charge,
    labelText: text('pay.bal_76'),
    onPress: () => this.jump2BalanceCharge(call),
  });
  BalanceCashData = (call: WithoutCard) => ({
    leftIcon: Images.pay.cash_withdrawal,
    labelText: text('pay.bal_79'),
    onPress: () => this.jump2BalanceCash(call),
  });
  BalanceListData = () => ({
    leftIcon: Images.pay.detailed,
    labelText: text('pay.bal_221'),
    onPress: this.jump2BalanceList,
  });

  /** Learns the enterprise's channel. */
  catView() {
    return take(this.getView(EPayCenterViewNode.支付通道), () => {}, 'channel');
  }

  @action setChannel(channel: EWalletChannel | undefined) {
    this.walletChannel = channel;
  }

  private async getNodeView(asked: PayCenterNode, call: SourceCall = {}): Promise<void> {
    const isStillThere = Actions.noteScene();
    const view = await this.getView(PayNodeMapper.getServerPayNodeEnum(asked)).catch(tellRefusal);
    if (view === undefined || !isStillThere()) return;
    const busy = 'appLogisticsHint:toast.servicebusy';
    if (!view) return void Toast.fail(text(busy));
    const { viewType, content } = view;
    if (viewType === EViewType.Url || viewType === EViewType.Form) {
      if (!content) return void Toast.fail(text(busy));
      const title = text(asked === 'updatePwd' ? 'pay.aro_22' : 'pay.aro_21');
      return Actions.open('CommonWebPage', {
        title,
        ...(viewType === EViewType.Url ? { url: content } : { html: content }),
      });
    }
    const node = PayNodeMapper.getAppPayNodeEnum(content ?? '');
    const channel = channelOf(view.walletChannel);
    if (!channel) return void Toast.plain(text('appLogisticsHint:toast.channeldoesnotsupportwallet'));
    if (channel.hasOwnPages) {
      if (node === 'jump2Wallet' && !((await hasAppWallet()) && isStillThere())) return;
      (channel.routes[node] ?? (() => call.next?.()))(call);
    } else if (isCanJump()) {
      await (channel.routes[node] ?? baseRoutes[node])(call);
    }
  }

  /** Every answer names the channel. One without a view of its own may refer to another place; null if to no end. */
  private async getView(viewNode: EPayCenterViewNode, referrals = 0): Promise<WalletView | null> {
    const view = await PayCenter.getWalletViewService().getView(viewNode);
    if (!view) return null;
    this.setChannel(view.walletChannel);
    const isReferral = view.viewType === EViewType.None && view.walletChannel === EWalletChannel.宝付;
    if (!isReferral || viewNode === EPayCenterViewNode.支付通道) return view;
    const next = Object.values(EPayCenterViewNode).find((node) => node === view.content) ?? EPayCenterViewNode.开通;
    return referrals < MAX_REFERRALS ? this.getView(next, referrals + 1) : null;
  }
}

/** A wallet that was opened on a computer can't be used here. */
const hasAppWallet = (): Promise<boolean> =>
  BillReview.getPayArouseService()
    .hasAppWallet()
    .then(
      (has) => {
        if (!has) Toast.plain(text('appLogisticsHint:toast.openinganaccountonthecomputer'));
        return has;
      },
      () => false,
    );

export const PayNodeStore = new PayNodes();

onLoginEnd(() => PayNodeStore.setChannel(undefined));
