import { sendOnce } from '@/components/buttons/sendOnce';
import { findRow } from '@/components/list/findRow';
import type { ListQuery } from '@/components/list/TabPagedList';
import { InvoicePayStatusEnum, RequestInvoiceAuditStatusEnum, RequestInvoiceSearchType } from '@/config/enums/invoices';
import { money } from '@/config/money/amounts';
import { writeTime } from '@/platform/chinaTime';
import { DateType, ListDateUtils } from '@/platform/ListDateUtils';
import type { InvoiceRequestRow } from '@/services/bill/invoice';
import { BillReview } from '@/services/facades';
import { unlessFalse } from '@/services/unlessFalse';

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

const { WaitSubmit } = RequestInvoiceAuditStatusEnum;

const requestsOfYear = (statuses: Statuses, paging: ListQuery['paging']) =>
  getRequestInvoiceList(statuses, { queryKey: '', ...ListDateUtils.getDetaultDate(DateType.一年), paging });

/** The newest requests that haven't been sent to the audit, and cover so many waybills for this sum. */
export async function draftsLike(count: number, total: number): Promise<string[]> {
  const page = await requestsOfYear({ auditStatus: WaitSubmit }, { SkipCount: 0, MaxResultCount: 20 });
  return (page?.items ?? [])
    .filter((row) => row.consignmentCount === count && money(row.requestMoney) === money(total))
    .map(({ requestInvoiceId }) => requestInvoiceId);
}

/** Sends a request to the platform's audit, and answers whether it is there. */
export const submitToAudit = (requestInvoiceId: string): Promise<boolean> =>
  sendOnce({
    subject: `audit of ${requestInvoiceId}`,
    send: () => BillReview.getInvoiceService().submitToPlatAudit({ requestInvoiceId }).then(unlessFalse),
    lookUp: async () => {
      const now = await findRow(
        (paging) => requestsOfYear({}, paging),
        (row) => row.requestInvoiceId === requestInvoiceId,
      );
      return !!now?.auditStatus && now.auditStatus !== WaitSubmit;
    },
  });

/** Whether the request's service fee stands as paid. */
export async function isFeePaid({ requestInvoiceId, createTime }: InvoiceRequestRow): Promise<boolean> {
  const day = writeTime(createTime, 'YYYY-MM-DD');
  const now = await findRow(
    (paging) => getRequestInvoiceList({}, { queryKey: '', startTime: day, endTime: day, paging }),
    (row) => row.requestInvoiceId === requestInvoiceId,
  );
  return now?.payStatus === InvoicePayStatusEnum.Payed || now?.payStatus === InvoicePayStatusEnum.Paying;
}
