import { now } from '@/platform/chinaTime';
import type { Waybill } from '@/services/bill/consignment';
import { BillReview } from '@/services/facades';

/** The newest waybills of a plan or a carrier order. */
export async function latestWaybills(
  order: Partial<Record<'Condition.SourceOrderId' | 'Condition.CarrierOrderId', string>>,
): Promise<readonly Waybill[]> {
  const page = await BillReview.getConsignmentService().getListForCarrierOrderDetail.byKey({
    ...order,
    'Condition.OrderDateStart': now().subtract(3, 'month').format('YYYY-MM-DD'),
    'Condition.OrderDateEnd': now().add(1, 'day').format('YYYY-MM-DD'),
    'Condition.Status': 'none',
    SkipCount: 0,
    MaxResultCount: 20,
  });
  return page?.items ?? [];
}
