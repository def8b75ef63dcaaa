import { PushNewsTypeEnum, SendMethod } from '@/config/enums/messages';
import { FeedBackServiceProxy } from '@/services/auth/feedBack';
import { NewsCementServiceServiceProxy } from '@/services/auth/newsCement';
import type { Announcement } from '@/services/auth/newsCement';
import { MessageServiceServiceProxy } from '@/services/bill/message';
import type { BusinessMessage } from '@/services/bill/message';

import { page, refuse } from '../answers';
import { chinaDateTime } from '../clock';
import type { Documents } from '../documents';
import type { Platform } from '../platform';
import { serve, serveGuests } from '../routes';
import { newId } from '../secrets';

interface StoredMessage extends BusinessMessage {
  readonly accountId: string;
  readonly creationTime: string;
}

interface StoredAnnouncement extends Announcement {
  readonly audience: string;
  readonly attachmentInfos?: string[];
}

export const messagesOf = (documents: Documents) => documents.collection<StoredMessage>('messages');
export const announcementsOf = (documents: Documents) => documents.collection<StoredAnnouncement>('announcements');

/** Tells an account what has happened to its business. */
export const sendMessage = (
  { documents, hub, now }: Platform,
  accountId: string,
  message: Omit<BusinessMessage, 'id' | 'creationTime' | 'isRead'>,
) => {
  messagesOf(documents).put({ ...message, id: newId(), accountId, creationTime: chinaDateTime(now()), isRead: false });
  hub.send(accountId, 'Auth.NewWebMessage');
};

/** Tells everybody. The content is HTML. */
export const announce = (
  { documents, hub, now }: Platform,
  announcement: Pick<StoredAnnouncement, 'title' | 'content' | 'topUp' | 'attachmentInfos'>,
) => {
  const audience = PushNewsTypeEnum.Enterprise;
  announcementsOf(documents).put({ ...announcement, id: newId(), audience, pushTime: chinaDateTime(now()) });
  hub.send('all', 'Auth.NewsCement.PushNewsCement');
};

/** Pinned ones first, the latest first among equals. */
const sorted = <Row extends { topUp?: boolean }>(rows: Row[], timeOf: (row: Row) => string) =>
  rows.sort((a, b) => Number(b.topUp ?? false) - Number(a.topUp ?? false) || timeOf(b).localeCompare(timeOf(a)));

/** Days or times, either may be empty. */
const isWithin = (time: string, from: string, to: string) =>
  (from === '' || time.slice(0, from.length) >= from) && (to === '' || time.slice(0, to.length) <= to);

export const messages = ({ documents }: Platform) => {
  const stored = messagesOf(documents);
  const announcements = announcementsOf(documents);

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
        return page(
          sorted(rows, ({ creationTime }) => creationTime),
          query,
        );
      },
      getNoReadNumber: ({ account }) =>
        stored.list(({ accountId, isRead }) => accountId === account.id && !isRead).length,
      readMessage: ({ account, all }) => {
        const ids = all('messageIDs');
        markRead(account.id, ({ id }) => ids.includes(id));
        return true;
      },
      readAll: ({ account, body }) => {
        if (body !== SendMethod.App) refuse('消息类型不正确');
        markRead(account.id, () => true);
        return true;
      },
    }),
    ...serveGuests(NewsCementServiceServiceProxy, {
      generalCementList: ({ query }) => {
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
    // Nobody can write feedback here yet, so none has been answered.
    ...serve(FeedBackServiceProxy, { hasNewFeedMessage: () => false }),
  ];
};
