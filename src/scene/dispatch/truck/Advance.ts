import { action, computed, observable, observableRef } from 'mobx';
import { PreMoneySplitPointEnum } from '@/config/enums/prepayment';
import { SettleAccountPayWayEnum, SettleTypeEnum } from '@/config/enums/settlement';
import { decimal } from '@/config/money/decimal';
import { GlobalData } from '@/config/settings/GlobalData';
import type { ServerEnumItem } from '@/services/auth/dataDictionary';
import type { LinePrice } from '@/services/bill/order';
import { BillReview, PayCenter } from '@/services/facades';
import { linePayableOf } from '@/stores/dispatch/priceLookups';
import type { Questions } from '@/stores/Questions';
import { PayStore } from '@/stores/pay/PayStore';
import { PayForm } from '@/stores/settlement/PayForm';
import { type Payee, PayUtil } from '@/stores/settlement/PayUtil';

/** What an advance needs of the form that it stands on. */
interface AdvanceOwner {
  readonly payee: Payee;
  readonly autoPrice: LinePrice | undefined;
  readonly total: string;
  readonly questions: Questions;
}

/** What the driver is paid ahead, if anything: how much, when and by which way. */
export class Advance {
  @observable accessor isPrePay = false;
  /** As the operator has it. */
  @observable private accessor isPreset = false;
  @observableRef private accessor chosenNode: ServerEnumItem | undefined;
  /** The operator's node, by its value. */
  @observable private accessor usualNode = '';
  /** With the freight that it was typed for: for another one it is typed anew. */
  @observableRef private accessor typed = { money: '', total: '' };

  readonly form = new PayForm({
    payee: () => this.owner.payee,
    questions: () => this.owner.questions,
    presetWay: () => PayUtil.getPrePayTypes()[0],
    isAdvance: true,
  });

  constructor(
    private readonly owner: AdvanceOwner,
    private readonly offerOilCard: (driverId: string) => void,
  ) {}

  get arrivalNodes(): readonly ServerEnumItem[] {
    return GlobalData.getPreArrivalNodeEnum([PreMoneySplitPointEnum.PayImmediately]);
  }

  /** It comes with the wallets. Without them, what is preset or chosen already can still be declined. */
  get isOptional(): boolean {
    return PayStore.isOpenPay || this.isPreset || this.isPrePay;
  }

  @computed get arrivalNode(): ServerEnumItem | undefined {
    return this.chosenNode ?? this.arrivalNodes.findLast(({ value }) => value === this.usualNode);
  }

  /** The amount that the order's line dictates for an advance paid offline. */
  @computed get linePreMoney(): string | undefined {
    const { autoPrice: line, total } = this.owner;
    return this.form.isOffline && line ? linePayableOf(line, total) : undefined;
  }

  @computed get preMoney(): string {
    const { money, total } = this.typed;
    return this.linePreMoney ?? (decimal(total).equals(decimal(this.owner.total)) ? money : '');
  }

  /** Begins as the operator has set it, as far as the user hasn't chosen by then. */
  getSetting(): void {
    const { questions } = this.owner;
    const read = (key: string) => () => BillReview.getSettingService().getSetting('业务设置', key);
    void questions.insist(
      'AdvancePayOpened',
      read('AdvancePayOpened'),
      (value) => {
        this.isPreset = value === '2';
        this.setPrePay(this.isPreset);
      },
      () => PayStore.isOpenPay,
    );
    void questions.ask('AdvancePayTransferNode', read('AdvancePayTransferNode'), (value) => (this.usualNode = value));
  }

  @action setPrePay(isPrePay: boolean) {
    this.owner.questions.drop('AdvancePayOpened');
    this.isPrePay = isPrePay;
    this.checkOilCard();
    // An account that was picked goes with its row.
    if (!isPrePay && !this.form.account?.isDefaultReceiver) this.form.dropAccount();
    if (!this.form.account) void this.form.getDefaultPayData();
  }

  @action setArrivalNode(node: ServerEnumItem) {
    this.chosenNode = node;
  }

  @action setPreMoney(amount: string) {
    this.typed = { money: amount, total: this.owner.total };
  }

  /** A driver who is to be paid onto a fuel card needs one. */
  checkOilCard(): void {
    const { questions, payee } = this.owner;
    const { driverId, belong } = payee;
    const { payWay } = this.form;
    questions.drop('fuelCard');
    if (!this.isPrePay || payWay !== SettleAccountPayWayEnum.Oilcard || !driverId) return;
    void questions.ask(
      'fuelCard',
      () => PayCenter.getWalletService().getWalletInfo(driverId, payWay, belong, SettleTypeEnum.DriverSettle),
      (card) => card || this.offerOilCard(driverId),
    );
  }
}
