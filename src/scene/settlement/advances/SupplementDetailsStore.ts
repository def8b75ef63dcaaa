import { actionBound, observable, observableRef } from 'mobx';
import { watchForNew } from '@/components/buttons/sendOnce';
import { shows } from '@/components/list/findRow';
import type { ListQuery } from '@/components/list/TabPagedList';
import { needsOf, runPayment } from '@/components/payment/runPayment';
import { decimal, figure } from '@/config/money/decimal';
import type { EnumItem } from '@/config/settings/GlobalData';
import { DateType, ListDateUtils } from '@/platform/ListDateUtils';
import type { LinePrice } from '@/services/bill/order';
import type { PrePayWaybill } from '@/services/bill/pay';
import { BillReview } from '@/services/facades';
import { getCarrierLinePrice, linePayableOf } from '@/stores/dispatch/priceLookups';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import { Questions } from '@/stores/Questions';
import { PayForm } from '@/stores/settlement/PayForm';
import { advancesOn } from './advanceRecords';

/** Always of the last half year. */
export function getAddPrePayList(queryKey: string, paging: ListQuery['paging']) {
  const { startTime, endTime } = ListDateUtils.getDetaultDate(DateType.半年);
  return BillReview.getPayServiceProxy().getAddPrePayList.byKey({
    'Condition.OrderDate_Start': startTime,
    'Condition.OrderDate_End': endTime,
    'Condition.KeyVal': queryKey,
    ...paging,
  });
}

/** One further advance on the freight of a waybill. */
export class SupplementDetailsStore {
  readonly questions: Questions = new Questions(() => needsOf(this.form.payWay));
  readonly form = new PayForm({
    payee: () => this.selectData,
    questions: () => this.questions,
    isAdvance: true,
    showsProceeds: () => true,
  });
  @observableRef accessor arrivalNode: EnumItem | undefined;
  @observable private accessor typedMoney = '';
  @observableRef private accessor line: LinePrice | undefined;

  constructor(readonly selectData: PrePayWaybill) {}

  /** What the waybill's line sets for an advance that is paid offline, if anything. It holds, whenever it has come. */
  private get lineMoney(): string | undefined {
    const { freightPrice, planQty } = this.selectData;
    const freight = decimal(figure(freightPrice)).times(figure(planQty));
    return this.form.isOffline && this.line ? linePayableOf(this.line, freight) : undefined;
  }

  get isAutoPrice(): boolean {
    return this.lineMoney !== undefined;
  }

  get preMoney(): string {
    return this.lineMoney ?? this.typedMoney;
  }

  @actionBound setPreMoney(typed: string) {
    this.typedMoney = typed;
  }

  @actionBound setArrivalNode(node: EnumItem) {
    this.arrivalNode = node;
  }

  getOrderAutoPrice(): Promise<boolean> {
    return this.questions.insist(
      'line price',
      () => getCarrierLinePrice(this.selectData.carrierOrderId),
      ({ linePrice }) => linePrice && (this.line = linePrice),
      () => this.form.isOffline,
    );
  }

  /** Answers whether the money has left. */
  async pay(): Promise<boolean> {
    const { form, selectData } = this;
    const { prePayInfo, account } = form;
    const advance = {
      preMoney: figure(this.preMoney),
      splitPoint: this.arrivalNode?.value,
      realReceiverId: account?.receiverId,
      realReceiverName: account?.holderName,
      feeId: selectData.feeId ?? '',
    };
    return runPayment({
      subject: `advance on ${selectData.id}`,
      form,
      amount: advance.preMoney,
      send: (payPassword) =>
        BillReview.getCarrierOrderService().additionalPrePay({
          prePayInfo: { ...prePayInfo, payWayCode: prePayInfo.payWayCode ?? '', payPassword, isUseBalancePay: false },
          ...advance,
        }),
      watch: watchForNew(() => this.advancesOf(advance.preMoney)),
      mayEndAtBank: PayNodeStore.endsAtBank(form),
    });
  }

  private async advancesOf(amount: number): Promise<string[]> {
    const records = await advancesOn(this.selectData.consignmentNo);
    return records.filter((row) => shows(row, { currentPrePayMoney: amount })).map(({ prePayId }) => prePayId);
  }
}
