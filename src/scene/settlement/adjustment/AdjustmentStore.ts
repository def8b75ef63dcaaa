import { action, actionBound, computed, observable, observableRef, runInAction } from 'mobx';
import { sendOnce } from '@/components/buttons/sendOnce';
import { UserFlag } from '@/config/enums/account';
import { isValueOf } from '@/config/enums/isValueOf';
import { BalanceTypeEnum, StepWeightTypeEnum } from '@/config/enums/settlement';
import { money } from '@/config/money/amounts';
import { danmageFeeFunc } from '@/config/money/cargoLoss';
import {
  allowsRiseWeight,
  getBasicFreight,
  getCalculationQuantity,
  getmeteringData,
  meetRiseWeight,
  sumAdjustments,
} from '@/config/money/chargedFreight';
import { amountText, decimal, figure, sum } from '@/config/money/decimal';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { calculatorFor, type Fees } from '@/config/money/serviceFee';
import type { FreightAdjustment } from '@/services/bill/settlement';
import type { TransportFee } from '@/services/bill/transportFee';
import { BillReview } from '@/services/facades';
import { unlessFalse } from '@/services/unlessFalse';
import { LoginStore } from '@/stores/account/LoginStore';
import { type AdjustmentTerms, loadSavedFees } from './adjustmentTerms';

export type FeeAdjustment = TransportFee & { readonly isDel?: boolean };

const isAlike = (fee: TransportFee, other: TransportFee) =>
  fee.transportFeeId === other.transportFeeId && decimal(fee.fee).eq(decimal(other.fee));

const isMode = (mode: unknown): mode is BalanceTypeEnum =>
  isValueOf(BalanceTypeEnum, mode) && mode !== BalanceTypeEnum.None;

/** One freight while it is adjusted. It holds the edits; every figure follows from them. */
export class AdjustmentStore {
  @observable accessor chargingMode: BalanceTypeEnum;
  @observable accessor freightUnitPrice: string;
  @observable accessor goodsPrice: string;
  @observable accessor checkStepMetering: boolean;
  @observable accessor isRiseWeight: boolean;
  @observableRef accessor adjustData: readonly FeeAdjustment[];

  constructor(readonly terms: AdjustmentTerms) {
    const { row, strategy, savedFees } = terms;
    this.chargingMode = [row.calculateFeeType, strategy?.carrierBalanceType].find(isMode) ?? BalanceTypeEnum.Load;
    this.freightUnitPrice = amountText(row.transportPrice);
    this.goodsPrice = amountText(row.goodsPrice);
    this.checkStepMetering = this.isCheckStepMetering && row.stepWeightType === StepWeightTypeEnum.StepWeight;
    this.isRiseWeight = this.savedRiseWeight;
    this.adjustData = savedFees;
  }

  /** A step holds the quantity. */
  get isCheckStepMetering(): boolean {
    return !!getmeteringData(this.terms.stepRules, this.chargingMode, this.terms.row);
  }

  /** The user may choose to pay for a load that has grown. */
  get isCheckRiseWeight(): boolean {
    const side = LoginStore.userInfo.userFlag === UserFlag.Carrier ? 'carrier' : 'shipper';
    return this.chargingMode === BalanceTypeEnum.MinWeight && allowsRiseWeight(this.terms.strategy, side);
  }

  private get savedRiseWeight(): boolean {
    const { row } = this.terms;
    return this.isCheckRiseWeight && meetRiseWeight(row) && !!row.isRiseWeight;
  }

  get isEnableFreightUnitPrice(): boolean {
    return this.chargingMode !== BalanceTypeEnum.Pricing;
  }

  @computed private get quantity(): number {
    const { chargingMode, isRiseWeight, checkStepMetering, terms } = this;
    const stepRules = checkStepMetering ? terms.stepRules : [];
    return getCalculationQuantity(terms.row, { chargingMode, isRiseWeight, stepRules }, money);
  }

  get basicFreight(): number {
    return getBasicFreight(this.quantity, this.freightUnitPrice, money);
  }

  @computed get cargoDamage() {
    return danmageFeeFunc({
      row: this.terms.row,
      // An emptied value is saved as 0, so the row's must not stand in for it.
      goodsPrice: this.goodsPrice || '0',
      isCargoDamange: this.terms.strategy?.isCargoDamange,
      writeWeight: FormatDecimal.formatWeightNumber,
      writeMoney: money,
    });
  }

  @computed get adjustment(): number {
    return sumAdjustments(this.adjustData, money);
  }

  @computed get fees(): Fees {
    const { chargingMode, quantity, adjustment, freightUnitPrice: unitPrice } = this;
    const deduction = this.cargoDamage.num;
    return calculatorFor(this.terms.row)({ ...this.terms, chargingMode, quantity, unitPrice, adjustment, deduction });
  }

  /** Of the three amounts as they show. */
  get totalPayableAmount(): number {
    const { driverReceivable, taxPrice, managerFee } = this.fees;
    return sum(money(driverReceivable), money(taxPrice), money(managerFee));
  }

  @action chooseMode(mode: BalanceTypeEnum) {
    if (mode === this.chargingMode) return;
    this.chargingMode = mode;
    if (!this.isEnableFreightUnitPrice) this.freightUnitPrice = amountText(this.terms.row.transportPrice);
    this.checkStepMetering = this.isCheckStepMetering;
    this.isRiseWeight = this.savedRiseWeight;
  }

  @actionBound edit(
    changes: Partial<Pick<AdjustmentStore, 'freightUnitPrice' | 'goodsPrice' | 'checkStepMetering' | 'isRiseWeight'>>,
  ) {
    Object.assign(this, changes);
  }

  @actionBound addFee(fee: TransportFee) {
    this.adjustData = [...this.adjustData, fee];
  }

  @actionBound removeFee(removed: FeeAdjustment) {
    this.adjustData = this.adjustData.map((fee) => (fee === removed ? { ...fee, isDel: true } : fee));
  }

  /** Answers whether it is saved. A further save does no harm, unless it adds a fee, or has taken away one that came. */
  save(): Promise<boolean> {
    const addsFee = this.adjustData.some(({ id }) => !id);
    return sendOnce({
      subject: `adjustment of ${this.terms.row.feeId}`,
      send: () => BillReview.getStatementService().saveAccountAdjustment(this.body).then(unlessFalse),
      ...(addsFee && { watch: this.watchFees }),
      doneText: false,
    });
  }

  /** New fees that have arrived become the saved ones that they are: another save doesn't add them again. */
  private watchFees = async () => {
    const before = await loadSavedFees(this.terms.row);
    return async () => {
      const added = (await loadSavedFees(this.terms.row)).filter(({ id }) => !before.some((fee) => fee.id === id));
      const recognised = this.adjustData.map((own): FeeAdjustment => {
        const index = added.findIndex((fee) => !own.id && isAlike(fee, own));
        return index < 0 ? own : { ...added.splice(index, 1)[0]!, isDel: own.isDel };
      });
      const hasArrived = recognised.some((fee, index) => fee !== this.adjustData[index]);
      runInAction(() => (this.adjustData = recognised));
      return hasArrived;
    };
  };

  /** It carries no sums: the server reckons for itself. */
  private get body(): FreightAdjustment {
    return {
      statementId: '',
      feeList: [
        {
          feeId: this.terms.row.feeId,
          feeType: this.chargingMode,
          stepWeightType: this.checkStepMetering ? StepWeightTypeEnum.StepWeight : StepWeightTypeEnum.None,
          transportPrice: figure(this.freightUnitPrice),
          goodsPrice: figure(this.goodsPrice),
          isRiseWeight: this.isRiseWeight && meetRiseWeight(this.terms.row),
        },
      ],
      transportFeeList: this.adjustData
        .filter(({ id, isDel }) => id || !isDel)
        .map((fee) => ({ ...fee, type: fee.m_Type, transportFeeRelation_Id: fee.id })),
    };
  }
}
