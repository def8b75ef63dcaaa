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
  fromBillType?: string;
  orderId?: string;
  sourceOrderTrend?: string;
}

export const MessageServiceServiceProxy = client('Bill/MessageService', {
  getMessages: get(
    'Condition.SendMethod',
    'Condition.SystemUserID',
    'Condition.StrTime',
    'Condition.EndTime',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getMessagesList: get(
    'Condition.SendMethod',
    'Condition.SystemUserID',
    'Condition.StrTime',
    'Condition.EndTime',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<BusinessMessage>>(),
  getNoReadNumber: get('sendMethod').result<number>(),
  readMessage: get('messageIDs').result(),
  readAll: post().body<string>().result(),
});
