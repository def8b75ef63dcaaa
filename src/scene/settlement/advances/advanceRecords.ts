import type { ListQuery } from '@/components/list/TabPagedList';
import { PrePayReceiveStatusEnum } from '@/config/enums/prepayment';
import { DateType, ListDateUtils } from '@/platform/ListDateUtils';
import type { PrePayRecord } from '@/services/bill/pay';
import { BillReview } from '@/services/facades';

export const getRecords = (
  status: PrePayReceiveStatusEnum,
  { queryKey, startTime, endTime, paging }: Readonly<ListQuery>,
) =>
  BillReview.getPayServiceProxy().getDriverPrePayRecodeList.byKey({
    'Condition.ReceiveStatus': status,
    'Condition.Date_Begin': startTime,
    'Condition.Date_End': endTime,
    'Condition.KeyVal': queryKey,
    ...paging,
  });

/** Every advance of the last three months on the freight of a waybill. */
export async function advancesOn(consignmentNo = ''): Promise<PrePayRecord[]> {
  const paging = { SkipCount: 0, MaxResultCount: 50 };
  const query = { queryKey: consignmentNo, ...ListDateUtils.getDetaultDate(DateType.三个月), paging };
  const pages = await Promise.all(Object.values(PrePayReceiveStatusEnum).map((status) => getRecords(status, query)));
  return pages.flatMap((page) => page?.items ?? []);
}
