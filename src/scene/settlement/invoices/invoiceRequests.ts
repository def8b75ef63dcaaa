import type { ListQuery } from '@/components/list/TabPagedList';
import { InvoicePayStatusEnum, RequestInvoiceSearchType } from '@/config/enums/invoices';
import { writeTime } from '@/platform/chinaTime';
import type { InvoiceRequestRow } from '@/services/bill/invoice';
import { BillReview } from '@/services/facades';
import { findRow } from '../findRow';

export type Statuses = Pick<InvoiceRequestRow, 'auditStatus' | 'payStatus' | 'invoiceStatus'>;

export const getRequestInvoiceList = (
  { auditStatus = 'none', payStatus = 'none', invoiceStatus = 'none' }: Statuses,
  { queryKey, startTime, endTime, paging }: ListQuery,
) =>
  BillReview.getInvoiceService().getRequestInvoiceList.byKey({
    'Condition.SearchType': RequestInvoiceSearchType.Create,
    'Condition.AuditStatus': auditStatus,
    'Condition.InvoiceStatus': invoiceStatus,
    'Condition.PayStatus': payStatus,
    'Condition.StartTime': startTime,
    'Condition.EndTime': endTime,
    'Condition.FieldValue': queryKey,
    'Condition.IsOnlyCount': false,
    ...paging,
  });

/** Reads from the server whether a payment of the request's service fee has reached it. */
export async function isFeePaid({ requestInvoiceId, createTime }: InvoiceRequestRow): Promise<boolean> {
  const day = writeTime(createTime, 'YYYY-MM-DD');
  const now = await findRow(
    (paging) => getRequestInvoiceList({}, { queryKey: '', startTime: day, endTime: day, paging }),
    (row) => row.requestInvoiceId === requestInvoiceId,
  );
  return now?.payStatus === InvoicePayStatusEnum.Payed || now?.payStatus === InvoicePayStatusEnum.Paying;
}
