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
  const countsOf = (answer?: Answer | null) =>
    Object.fromEntries(
      Object.entries<keyof Answer>(fields).map(([name, field]) => [name, answer?.[field] ?? 0]),
    ) as Record<Name, number>;
  return {
    zeros: countsOf(),
    load: (startTime: string, endTime: string) => request(startTime, endTime).then(countsOf),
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

const zeros = { ...fleet.zeros, ...carrierOrders.zeros, ...waybills.zeros, ...receipts.zeros };

export type Counter = keyof typeof zeros;

/** The days that the dashboard counts: those with which its lists begin. */
export const countedDays = () => ListDateUtils.getDetaultDate(DateType.半年);

/** The counters of the dashboard. */
class HomeStatistics extends withFields(zeros) {
  private round = 0;

  /** A group that can't be had keeps its counts; the answer to an earlier refresh is dropped. */
  refreshCounters(): void {
    const round = ++this.round;
    const { startTime, endTime } = countedDays();
    const apply = action((counts: object) => round === this.round && Object.assign(this, counts));
    for (const { load } of [fleet, carrierOrders, waybills, receipts]) load(startTime, endTime).then(apply, () => {});
  }

  @action cleanDta(): void {
    Object.assign(this, zeros);
  }
}

export const HomeStatisticsStore = new HomeStatistics();

onLoginEnd(() => HomeStatisticsStore.cleanDta());
