import { action, computed, observable, observableRef, runInAction } from 'mobx';
import { SettleAccountPayWayEnum } from '@/config/enums/settlement';
import { OfflinePayType, type PayWay } from '@/config/money/payWays';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { PayType } from '@/services/bill/bankCard';
import type { PrePayment } from '@/services/bill/dispatch';
import type { DriverProceeds } from '@/services/bill/pay';
import type { ReceivingAccount } from '@/services/bill/settlement';
import { BillReview } from '@/services/facades';
import { Questions } from '../Questions';
import { type Payee, PayUtil } from './PayUtil';

/** What is recorded of a payment that was made outside the platform. */
export interface OfflineFields {
  readonly payType?: PayType;
  readonly payDate: string;
  readonly bankTradeNo: string;
}

const nothingOffline: OfflineFields = { payDate: '', bankTradeNo: '' };

interface Receiver {
  /** Whose list the account was taken from. */
  readonly driverId: string | undefined;
  readonly payWay: PayWay | undefined;
  readonly account: ReceivingAccount;
  readonly proceeds?: DriverProceeds;
}

interface PayFormOptions {
  readonly payee?: () => Payee;
  /** Of the form that it is part of. */
  readonly questions?: () => Questions;
  /** The way that holds until the user chooses one. */
  readonly presetWay?: () => PayWay | undefined;
  /**
   * An advance goes to the driver's default account, and asks anew for each way whether the platform shall pay. What
   * was chosen holds as far as the bank, which may become known only later, offers it.
   */
  readonly isAdvance?: boolean;
  /** Whether the screen tells, for this pay way, what the account's owner has received this month. */
  readonly showsProceeds?: (payWay: PayWay | undefined) => boolean;
}

/** The part that all payment forms have in common: how, by whom, and into which account. */
export class PayForm {
  @observable accessor remark = '';
  @observable private accessor wantsPlatformPay = false;
  @observable private accessor chosenWay: PayWay | undefined;
  @observableRef private accessor typedOffline = nothingOffline;
  @observableRef private accessor chosen: Receiver | undefined;

  constructor(private readonly options: PayFormOptions = {}) {}

  @computed get payWay(): PayWay | undefined {
    const { chosenWay, options } = this;
    const isOffered = chosenWay && (!options.isAdvance || PayUtil.getPrePayTypes().includes(chosenWay));
    return isOffered ? chosenWay : options.presetWay?.();
  }

  @computed get isOffline(): boolean {
    return this.payWay === SettleAccountPayWayEnum.Offonline;
  }

  /** What was typed waits behind another pay way, and counts nothing there. */
  @computed get offline(): OfflineFields {
    return this.isOffline ? this.typedOffline : nothingOffline;
  }

  @computed get isWriteOff(): boolean {
    return this.offline.payType?.label === OfflinePayType.WriteOff;
  }

  @computed get isBankTransfer(): boolean {
    return this.offline.payType?.label === OfflinePayType.BankTransfer;
  }

  @computed get isPlatformPayForced(): boolean {
    return PayUtil.isForceRepresentativePay(this.payWay);
  }

  /** Whether the form asks if the platform shall pay. */
  @computed get offersPlatformPay(): boolean {
    return !this.isOffline && (!this.options.isAdvance || PayUtil.isShowPlatHelpPay(this.payWay));
  }

  /** The platform pays in the user's place. */
  @computed get isPlatformPaymentAgent(): boolean {
    return this.offersPlatformPay && (this.isPlatformPayForced || this.wantsPlatformPay);
  }

  /** Never one of the driver, or for the way, that was chosen before. */
  @computed get account(): ReceivingAccount | undefined {
    return this.receiver?.account;
  }

  /** What the account's owner has received this month. */
  @computed get proceeds(): DriverProceeds | undefined {
    return this.receiver?.proceeds;
  }

  private get receiver() {
    const { chosen, payWay, payee } = this;
    return chosen?.driverId === payee.driverId && chosen?.payWay === payWay ? chosen : undefined;
  }

  private get payee(): Payee {
    return this.options.payee?.() ?? {};
  }

  @action choosePayWay(payWay: PayWay | undefined) {
    const isOther = payWay !== this.payWay;
    this.chosenWay = payWay;
    if (!isOther) return;
    this.chosen = undefined;
    if (!this.options.isAdvance) return;
    this.wantsPlatformPay = false;
    void this.getDefaultPayData();
  }

  @action setPlatformPay(isWanted: boolean) {
    if (!this.isPlatformPayForced) this.wantsPlatformPay = isWanted;
    else if (!isWanted) Toast.info(text('appLogisticsHint:toast.mustmadefortheplatform'));
  }

  @action setOffline(changes: Partial<OfflineFields>) {
    this.typedOffline = { ...this.typedOffline, ...changes };
  }

  @action setRemark(remark: string) {
    this.remark = remark;
  }

  /** Takes the driver's default account, unless the user has chosen or changed something by the time it comes. */
  async getDefaultPayData(): Promise<void> {
    const { payWay, payee } = this;
    const questions = this.options.questions?.() ?? new Questions();
    let isSet: Promise<void> | undefined;
    await questions.ask(
      'receiving account',
      () => PayUtil.getDefaultPayData(payWay, payee),
      (account) => {
        const isStillWanted = !this.account && payWay === this.payWay && payee.driverId === this.payee.driverId;
        if (account && isStillWanted) isSet = this.setAccount(account);
      },
    );
    await isSet;
  }

  @action dropAccount() {
    this.chosen = undefined;
  }

  chooseAccount(): void {
    const { payWay } = this;
    const { driverId, belong } = this.payee;
    if (!payWay) Toast.info(text('stores.inv_62'));
    else if (!driverId) Toast.info(text('appLogisticsHint:toast.pleaseselectadriver'));
    else
      Actions.open('GetPayData', {
        payWay,
        driverId,
        belong,
        // Driver and preset way may be others by now.
        chooseBack: (account) => payWay === this.payWay && driverId === this.payee.driverId && this.setAccount(account),
      });
  }

  async setAccount(account: ReceivingAccount): Promise<void> {
    const { payWay } = this;
    const receiver = { driverId: this.payee.driverId, payWay, account };
    runInAction(() => (this.chosen = receiver));
    if (!this.options.showsProceeds?.(payWay)) return;
    const proceeds = await BillReview.getPayServiceProxy()
      .getDriverProceedsStatistic(account.receiverId ?? undefined)
      .catch(() => undefined);
    if (proceeds && this.chosen === receiver) runInAction(() => (this.chosen = { ...receiver, proceeds }));
  }

  /** The payment of an advance as its request carries it, but for the password. */
  get prePayInfo(): PrePayment {
    const { payType, payDate, bankTradeNo } = this.offline;
    return {
      payWay: this.payWay ?? SettleAccountPayWayEnum.None,
      payWayCode: payType?.value,
      payDate,
      bankTradeNo,
      remark: this.isOffline ? this.remark : '',
      isNeedPlatformHelpPay: this.isPlatformPaymentAgent,
    };
  }

  @action clear() {
    this.chosenWay = this.chosen = undefined;
    this.remark = '';
    this.wantsPlatformPay = false;
    this.typedOffline = nothingOffline;
  }
}
