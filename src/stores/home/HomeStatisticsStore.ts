import { action } from 'mobx';
import { withFields } from '@/config/settings/settingReadings';
import { onLoginEnd } from '@/network/loginSession';
import { DateType, ListDateUtils } from '@/platform/ListDateUtils';
import { AuthApi, BillReview } from '@/services/facades';

/** Counters that one request fills, each with its field of the answer. What the answer lacks is 0. */
const group = <Answer extends Partial<Record<keyof Answer, number>>, Name extends string>(
  request: (startTime: string, endTime: string) => Promise<Answer | null>,
  fields: Record<Name, keyof Answer>,
) => {
  const each = <Count>(countOf: (field: keyof Answer) => Count) =>
    Object.fromEntries(Object.entries<keyof Answer>(fields).map(([name, field]) => [name, countOf(field)])) as Record<
      Name,
      Count
    >;
  return {
    nothing: each((): number | undefined => undefined),
    load: (startTime: string, endTime: string) =>
      request(startTime, endTime).then((answer) => each((field) => answer?.[field] ?? 0)),
  };
};

const fleet = group(() => AuthApi.getEnterpriseService().getBasicTotal(), {
  driverCount: 'driverCount',
  carCount: 'carCount',
  shipCount: 'shipCount',
  shipOwnerCount: 'shipOwnerCount',
});

const carrierOrders = group((start, end) => BillReview.getCarrierOrderService().getAppCarrierStatistics(start, end), {
  invoicingRequisitionCount: 'invoiceCount',
});

const waybills = group((start, end) => BillReview.getConsignmentService().getAppConsignmentStatistics(start, end), {
  consignmentWaitAcceptCount: 'waitAccept',
  consignmentGoingLoadCount: 'goingLoad',
  consignmentLoadableCount: 'loadable',
  consignmentOnRoadCount: 'onRoad',
  consignmentRefusedCount: 'refused',
  consignmentAcceptanceCount: 'acceptance',
  waitSettleCount: 'waitSettleCount',
  exceptionCount: 'driverExceptionCount',
  driverRepaymentCount: 'prePayAddCount',
});

const receipts = group((start, end) => BillReview.getReceiptService().getAppReceiptStatistics(start, end), {
  receiptUnconfirmedCount: 'unconfirmed',
  receiptRejectedCount: 'rejected',
  receiptFinishCount: 'finish',
});

const nothing = { ...fleet.nothing, ...carrierOrders.nothing, ...waybills.nothing, ...receipts.nothing };

export type Counter = keyof typeof nothing;

/** The days that the dashboard counts: those with which its lists begin. */
export const countedDays = () => ListDateUtils.getDetaultDate(DateType.半年);

/** The counters of the dashboard. */
class HomeStatistics extends withFields(nothing) {
  private round = 0;

  /** A group that can't be had keeps its counts; the answer to an earlier refresh is dropped. */
  refreshCounters(): void {
    const round = ++this.round;
    const { startTime, endTime } = countedDays();
    const apply = action((counts: object) => round === this.round && Object.assign(this, counts));
    for (const { load } of [fleet, carrierOrders, waybills, receipts]) load(startTime, endTime).then(apply, () => {});
  }

  @action cleanDta(): void {
    Object.assign(this, nothing);
  }
}

export const HomeStatisticsStore = new HomeStatistics();

onLoginEnd(() => HomeStatisticsStore.cleanDta());
