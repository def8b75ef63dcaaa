import { action, computed, observable } from 'mobx';
import { UserFlag } from '@/config/enums/account';
import { EWalletChannel } from '@/config/enums/payCenter';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { onLoginEnd } from '@/network/loginSession';
import { allOf, take } from '@/network/take';
import { Toast } from '@/platform/toast';
import { BillReview, PayCenter } from '@/services/facades';
import type { Balance, BankAnswer, BankCardChange, WalletAccount, WalletOpening } from '@/services/payCenter/wallet';
import { LoginStore } from '../account/LoginStore';
import { AuthStore } from '../certification/AuthStore';
import { PayNodeStore } from './PayNodeStore';

function refused(answer: BankAnswer | undefined, otherwise: TextKey): false {
  Toast.fail(answer?.message || text(otherwise), 3);
  return false;
}

/** The enterprise's wallet. Nothing is asked for one that isn't certified. */
class Wallet {
  /** The platform has wallets. */
  @observable accessor isOpenPay = false;
  /** The enterprise has one. */
  @observable accessor walletOpenSuccess = false;
  /** The figures have come. Until then their 0 is not what the wallet holds. */
  @observable accessor hasBalance = false;
  @observable accessor payBalance = 0;
  /** What can be withdrawn, and the fee for it, once the server has told them. */
  @observable accessor drowMoney: number | undefined;
  @observable accessor persion_Commission: number | undefined;
  /** Which of several wallets the user has opened: the figures are its own until it is left. */
  private belong: string | undefined;
  /** Questions for a balance are numbered. Answers to those up to `outdated` come too late. */
  private asked = 0;
  private outdated = 0;

  /** Names who provides the fund service. */
  @computed get getWalletChangelText(): string {
    return PayNodeStore.getWalletChangelText();
  }

  /** The button that invites to open an account, where one is wanted. */
  @computed get getWalletOpenStatusInfo(): { btnTitle: string; color: string } | undefined {
    const invites =
      PayNodeStore.walletChannel === EWalletChannel.宝付 && LoginStore.userInfo.userFlag !== UserFlag.None;
    return invites && !this.walletOpenSuccess ? { btnTitle: text('pay.ope_45'), color: '#FEAA02' } : undefined;
  }

  @action setOpenPay(isOpen: boolean) {
    this.isOpenPay = isOpen;
    if (isOpen && ApiTokenService.getToken()) void this.getBalance();
  }

  enterWallet({ belong, balance }: WalletAccount): void {
    this.turnTo(belong, { balance });
    void this.getBalance();
  }

  leaveWallet(): void {
    this.turnTo(undefined);
    void this.getBalance();
  }

  /** Answers whether it has come. */
  async getBalance(): Promise<boolean> {
    if (!AuthStore.isInBusiness) return false;
    const { belong } = this;
    const serial = ++this.asked;
    const wallets = PayCenter.getWalletService();
    const request = belong ? wallets.getBalanceByBelong(belong) : wallets.balance();
    const balance = await request.catch(() => undefined);
    if (!balance || serial <= this.outdated) return !!balance;
    this.outdated = serial;
    const { drowMoney, persion_Commission } = balance;
    this.setBalance({ ...balance, drowMoney: drowMoney || 0, persion_Commission: persion_Commission || 0 });
    return true;
  }

  async getHasWallet() {
    const enterpriseId = LoginStore.userInfo.enterpriseId || AuthStore.enterpriseId;
    if (!enterpriseId || !AuthStore.isInBusiness) return true;
    // The balance may have been wanted before the certification was known.
    if (this.isOpenPay && !this.hasBalance) void this.getBalance();
    const fuelCard = BillReview.getOilCardService().myOildCardExists();
    const wallet = PayCenter.getWalletService().hasWallet(enterpriseId);
    return allOf(
      take(fuelCard, (card) => (ServerConfigStore.oilCard = !!card?.exists), 'fuelCard'),
      take(wallet, (has) => (this.walletOpenSuccess = !!has)),
    );
  }

  getMyBankEx() {
    return PayNodeStore.catView();
  }

  /** Sends a bank's form, and answers whether the bank has opened the wallet. */
  async openWallet(opening: WalletOpening): Promise<boolean> {
    const answer = await PayCenter.getWalletService().open(opening);
    void this.getHasWallet();
    return !!answer?.isOK || refused(answer, 'appLogisticsHint:toast.openingrefused');
  }

  /** Answers whether the bank has taken the new card. Not every bank says so in words. */
  async updateBankCard(change: BankCardChange): Promise<boolean> {
    const answer = await PayCenter.getWalletService().updateBankCard(change);
    void this.getHasWallet();
    const verdict = typeof answer === 'boolean' ? { isOK: answer } : answer;
    return verdict?.isOK !== false || refused(verdict, 'appLogisticsHint:toast.cardchangerefused');
  }

  @action clearPay() {
    this.turnTo(undefined);
    this.walletOpenSuccess = false;
  }

  private turnTo(belong: string | undefined, known?: Partial<Balance>) {
    this.belong = belong;
    this.outdated = this.asked;
    this.setBalance(known);
  }

  @action private setBalance(known: Partial<Balance> | undefined) {
    this.hasBalance = !!known;
    this.payBalance = known?.balance || 0;
    this.drowMoney = known?.drowMoney;
    this.persion_Commission = known?.persion_Commission;
  }
}

export const PayStore = new Wallet();

onLoginEnd(() => PayStore.clearPay());
