/*
 * Answers for the messages of an account and for public announcements. Messages need a login and
 * are narrowed to the caller's account in each handler, while announcements are open to guests and
 * chosen by audience. Both lists take the same path: filter by time range, sort with pinned rows
 * first, then cut out the requested page. Reading changes the stored message, which is what the
 * unread count goes by.
 */
import { PushNewsTypeEnum, SendMethod } from '@/config/enums/messages';
import { NewsCementServiceServiceProxy } from '@/services/auth/newsCement';
import { MessageServiceServiceProxy } from '@/services/bill/message';

import { page, refuse } from '../answers';
import { isWithin } from '../clock';
import { announcementsOf, messagesOf, type StoredMessage } from '../model/messages';
import type { Platform } from '../model/platform';
import { serve, serveGuests } from '../routes';

/** Pinned ones first, the latest first among equals. */
const sorted = <Row extends { topUp?: boolean }>(rows: Row[], timeOf: (row: Row) => string) =>
  rows.sort((a, b) => Number(b.topUp ?? false) - Number(a.topUp ?? false) || timeOf(b).localeCompare(timeOf(a)));

export const messages = ({ documents }: Platform) => {
  const stored = messagesOf(documents);
  const announcements = announcementsOf(documents);

  // The account check stands beside isMeant, so an id belonging to another account has no effect.
  // Messages already read are skipped, and the rest are stored again as copies with the flag set.
  const markRead = (accountId: string, isMeant: (message: StoredMessage) => boolean) =>
    stored
      .list((message) => message.accountId === accountId && !message.isRead && isMeant(message))
      .forEach((message) => stored.put({ ...message, isRead: true }));

  return [
    ...serve(MessageServiceServiceProxy, {
      getMessagesList: ({ account, query }) => {
        const rows = stored.list(
          ({ accountId, creationTime }) =>
            accountId === account.id && isWithin(creationTime, query['Condition.StrTime'], query['Condition.EndTime']),
        );
        // Sorting must come before paging, or each page would be ordered only within itself. Times
        // are compared as text, so they need a form whose text order is their time order. A pinned
        // row from January precedes an unpinned one from March.
        return page(
          sorted(rows, ({ creationTime }) => creationTime),
          query,
        );
      },
      getNoReadNumber: ({ account }) =>
        stored.list(({ accountId, isRead }) => accountId === account.id && !isRead).length,
      readMessage: ({ account, all }) => {
        const ids = all('messageIDs');
        // Ids that match nothing are passed over, and the answer is true all the same.
        markRead(account.id, ({ id }) => ids.includes(id));
        return true;
      },
      readAll: ({ account, body }) => {
        // The body is the send method itself, not an object around it. The refusal has to come
        // before markRead, since nothing is to change for other methods.
        if (body !== SendMethod.App) refuse('消息类型不正确');
        markRead(account.id, () => true);
        return true;
      },
    }),
    ...serveGuests(NewsCementServiceServiceProxy, {
      generalCementList: ({ query }) => {
        // An empty or absent news type falls back to Enterprise, because || replaces both.
        const rows = announcements.list(
          ({ audience, pushTime }) =>
            audience === (query['Condition.NewsType'] || PushNewsTypeEnum.Enterprise) &&
            isWithin(pushTime, query['Condition.StartDate'], query['Condition.EndDate']),
        );
        return page(
          sorted(rows, ({ pushTime }) => pushTime),
          query,
        );
      },
      getGeneralNewsDetail: ({ query }) => announcements.get(query.id) ?? refuse('公告不存在或已撤回'),
    }),
  ];
};
