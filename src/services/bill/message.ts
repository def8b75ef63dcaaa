/*
 * Declares the calls under Bill/MessageService and the shape of a message about a bill.
 * getMessages and getMessagesList share one filter, but only the second types its answer, as a
 * page of BusinessMessage.
 */
import type { BillType } from '@/config/enums/documents';
import type { SourceOrderTrend } from '@/config/enums/plans';
import { client, get, post } from '@/network/operation';
import type { Page } from '../page';

export interface BusinessMessage {
  id: string;
  title?: string;
  content?: string;
  creationTime?: string;
  isRead?: boolean;
  /** Pinned to the top of the list. */
  topUp?: boolean;
  /**
   * Read it together with orderId, which by itself does not tell what kind of bill it belongs to;
   * either may be missing.
   */
  fromBillType?: BillType;
  orderId?: string;
  sourceOrderTrend?: SourceOrderTrend;
}

/**
 * Without as const this would be a plain string[], and the spread into get would lose the literal
 * parameter names.
 */
const messageFilter = [
  'Condition.SendMethod',
  'Condition.SystemUserID',
  'Condition.StrTime',
  'Condition.EndTime',
  'SkipCount',
  'MaxResultCount',
] as const;

export const MessageServiceServiceProxy = client('Bill/MessageService', {
  getMessages: get(...messageFilter).result(),
  getMessagesList: get(...messageFilter).result<Page<BusinessMessage>>(),
  getNoReadNumber: get('sendMethod').result<number>(),
  readMessage: get('messageIDs').as('trifle').result(),
  readAll: post().as('trifle').body<string>().result(),
});
