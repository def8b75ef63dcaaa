import { action, actionBound, computed, observable, observableRef, runInAction } from 'mobx';
import { demand } from '@/components/form/demand';
import { needsOf, runPayment } from '@/components/payment/runPayment';
import { TaxValueMode } from '@/config/enums/fees';
import { SettleAccountPayWayEnum, SettleTypeEnum } from '@/config/enums/settlement';
import { amountText, decimal, figure, sum } from '@/config/money/decimal';
import type { PayWay } from '@/config/money/payWays';
import { getTaxRate, hasOwnRate, sumFee } from '@/config/money/serviceFee';
import { countMoneyFun } from '@/config/money/smallChange';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { isExcused, UNANSWERED } from '@/network/take';
import type { OilCard } from '@/services/bill/oilCard';
import type { SmallChangeSetting } from '@/services/bill/setting';
import type { SettlementRow } from '@/services/bill/settlement';
import { BillReview } from '@/services/facades';
import { OilCardStore } from '@/stores/pay/OilCardStore';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import { Questions } from '@/stores/Questions';
import { PayForm } from '@/stores/settlement/PayForm';
import { PayUtil } from '@/stores/settlement/PayUtil';
import { TaxStore } from '@/stores/settlement/TaxStore';
import { loadPlatformRate, readFreight } from '../freight/freightLookups';
import { type BankTransfer, noTransfer, paymentBody } from './paymentBody';

/** Whether the operator lets freights be settled with the service fee, or without it. */
export const offersMode = (withServiceFee: boolean): boolean =>
  ServerConfigStore.driverSettleType.includes(withServiceFee ? '2' : '1');

/** One payment of a freight. What is paid and what it costs follow from the amount as it stands in its field. */
export class AdjustmentPayStore {
  readonly form = new PayForm({
    payee: () => this.itemData,
    showsProceeds: (payWay) => payWay === SettleAccountPayWayEnum.Balance,
  });
  readonly questions = new Questions(() => [
    ...needsOf(this.form.payWay),
    ...(this.wantsServiceFee ? ['settleType' as const] : []),
  ]);
  /** Before small change is dropped. */
  @observable accessor amount: string;
  @observableRef accessor transfer = noTransfer;
  @observableRef accessor oilData: OilCard | undefined;
  @observableRef accessor settleAccountMoney: SmallChangeSetting | null = null;
  @observable private accessor platformRate: number;
  /** As the freight has it, until the user chooses. */
  @observable private accessor wantsServiceFee: boolean;

  /** Waits a moment for what decides the amounts. */
  static async load(row: SettlementRow, known = TaxStore.taxRateByPlatform): Promise<AdjustmentPayStore> {
    const store = new AdjustmentPayStore(row, known);
    await store.questions.catchUp();
    if (store.holdsFee && offersMode(true)) store.demandDirect();
    return store;
  }

  private constructor(
    readonly itemData: SettlementRow,
    known: number,
  ) {
    this.amount = amountText(itemData.nonSettleMoney);
    this.platformRate = known;
    this.wantsServiceFee = this.holdsFee && !!itemData.isDirectAssign;
    if (!hasOwnRate(itemData)) {
      void this.questions.insist(
        'rate',
        () => loadPlatformRate(itemData, known),
        (rate) => (this.platformRate = rate),
        () => this.withServiceFee && !itemData.isContainTax,
      );
    }
    void this.questions.insist(
      'small change',
      () => BillReview.getSettingService().getMySmallChangeSetting(SettleTypeEnum.DriverSettle, false),
      (setting) => (this.settleAccountMoney = setting),
      () => !this.isPaidInFull,
    );
  }

  /** In percent. */
  get taxRate(): number {
    return getTaxRate(this.itemData, this.platformRate);
  }

  get withServiceFee(): boolean {
    // As long as the server only excuses itself for what it offers, the freight stays as it is.
    return this.wantsServiceFee && (offersMode(true) || isExcused('settleType'));
  }

  /** What is invoiced, or has borne its service fee: nothing of it is dropped or written off. */
  private get isPaidInFull(): boolean {
    return !!(this.itemData.resuestNo || this.itemData.isContainTax);
  }

  private get holdsFee(): boolean {
    return this.itemData.taxValueMode === TaxValueMode.HaveTax;
  }

  get paymentMethod(): readonly PayWay[] {
    return ServerConfigStore.paymentMethod.filter((way) => !this.holdsFee || way !== SettleAccountPayWayEnum.Oilcard);
  }

  @computed get figures() {
    const { itemData, amount, taxRate, withServiceFee } = this;
    const { paid, smallChange } = countMoneyFun(amount, this.settleAccountMoney, itemData);
    const waived = this.form.isWriteOff ? amount : smallChange;
    const { taxFee, mFee } = sumFee(itemData, { taxRate, withServiceFee, waived });
    return { settled: figure(amount), paid, smallChange, taxFee, mFee, total: sum(paid, taxFee, mFee) };
  }

  /** Answers whether the mode was taken. */
  @action checkTaxMode(withServiceFee: boolean): boolean {
    const isAllowed = !withServiceFee || this.demandDirect();
    if (isAllowed) this.wantsServiceFee = withServiceFee;
    return isAllowed;
  }

  /** Only who has sent the truck himself can pay its service fee. */
  private demandDirect(): boolean {
    return demand(!!this.itemData.isDirectAssign, 'appLogisticsHint:toast.servicefeeisnotallowed', 'plain');
  }

  @actionBound setAmount(amount: string) {
    this.amount = amount;
  }

  @actionBound setTransfer(changes: Partial<BankTransfer>) {
    this.transfer = { ...this.transfer, ...changes };
  }

  async getOilData(): Promise<void> {
    const card = await OilCardStore.getMyOilCard(this.itemData.belong);
    if (card) runInAction(() => (this.oilData = card));
  }

  /** Tells the user when a write-off is chosen for a freight that can't have one. */
  checkWriteOff(): boolean {
    return demand(!this.form.isWriteOff || !this.isPaidInFull, 'appLogisticsHint:toast.nowriteoff', 'plain');
  }

  /** Answers whether the money has left. */
  pay(): Promise<boolean> {
    const body = paymentBody(this);
    const { paid, settled, total } = this.figures;
    const skipsPassword = !PayNodeStore.isCheckPassword() && !PayUtil.isPlatformSharing();
    // A fuel card's password never travels. Where none is asked for, an empty one does.
    const isFuelCard = this.form.payWay === SettleAccountPayWayEnum.Oilcard && !this.form.isPlatformPaymentAgent;
    const noPassword = isFuelCard && !skipsPassword ? undefined : '';
    return runPayment({
      subject: this.itemData.feeId,
      form: this.form,
      amount: paid,
      skipsPassword,
      send: (payPassword = noPassword) =>
        BillReview.getSettleAccountService().saveAndPay({ ...body, payInfo: { ...body.payInfo, payPassword } }),
      watch: async () => {
        const before = await readFreight(this.itemData);
        return async () => {
          const now = await readFreight(this.itemData);
          const growthOf = (field: 'alreadySettleMoney' | 'alreadyPayMoney') =>
            decimal(now?.[field]).minus(decimal(before?.[field])).toNumber();
          const growth = growthOf('alreadySettleMoney') || growthOf('alreadyPayMoney');
          // Of several payments in one sum, or a colleague's, nobody can tell whether this one is among them.
          return growth === 0 ? false : [settled, paid, total].includes(growth) || Promise.reject(UNANSWERED);
        };
      },
    });
  }
}
