import { client, get, post } from '@/network/operation';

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
  ).result(),
  getNoReadNumber: get('sendMethod').result(),
  readMessage: get('messageIDs').result(),
  readAll: post().body().result(),
});
