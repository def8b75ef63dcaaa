import { findRow } from '@/components/list/findRow';
import { listConditions, type ListQuery } from '@/components/list/TabPagedList';
import { FlowAuthStatusEnum, type OrderIdentityEnum } from '@/config/enums/documents';
import { ReceiptFilterStatus } from '@/config/enums/receipts';
import { DateType, ListDateUtils } from '@/platform/ListDateUtils';
import { Actions } from '@/platform/router';
import type { Receipt } from '@/services/bill/receipt';
import { BillReview } from '@/services/facades';

export const fetchReceipts = (query: ListQuery, status: ReceiptFilterStatus, side: OrderIdentityEnum) =>
  BillReview.getReceiptService().getReceiptList.byKey({
    ...listConditions(query),
    'Condition.SearchType': undefined,
    'Condition.FieldName': 'none',
    'Condition.OrderIdentity': side,
    'Condition.FilterStatus': status,
    'Condition.ReceiptLockStatus': 'none',
    'Condition.TrackSearchType': 'none',
    'Condition.NotContainDropId': false,
  });

/** The receipt as the server has it now. */
export function readReceipt(consignmentId: string, side: OrderIdentityEnum) {
  const query = { queryKey: '', ...ListDateUtils.getDetaultDate(DateType.半年) };
  return findRow(
    (paging) => fetchReceipts({ ...query, paging }, ReceiptFilterStatus.None, side),
    (row) => row.consignmentId === consignmentId,
  );
}

/** Opens the progress of a receipt's waybill, where it is confirmed, refused or edited. */
export const openReceipt = (receipt: Receipt, refreshCallback?: () => unknown) =>
  Actions.open('WayBillProgress', {
    consignmentId: receipt.consignmentId,
    isFromReturnbill: true,
    isChecking: receipt.authStatus === FlowAuthStatusEnum.Checking,
    receiptStatus: receipt.receiptStatus,
    isAllowFinish: receipt.isAllowFinish,
    blockReason: receipt.blockReason,
    refreshCallback,
  });
