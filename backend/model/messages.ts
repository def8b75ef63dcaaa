/*
 * Stores messages for single accounts and announcements for everybody, and signals the apps
 * through the hub. Both senders write the document first and send the event afterwards, so whoever
 * loads the list on hearing it finds the new entry.
 */
import { PushNewsTypeEnum } from '@/config/enums/messages';
import type { Announcement } from '@/services/auth/newsCement';
import type { BusinessMessage } from '@/services/bill/message';

import { chinaDateTime } from '../clock';
import type { Documents } from '../documents';
import { newId } from '../secrets';
import type { Platform } from './platform';

export interface StoredMessage extends BusinessMessage {
  readonly accountId: string;
  readonly creationTime: string;
}

interface StoredAnnouncement extends Announcement {
  readonly pushTime: string;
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
  // The fields after the spread win over any of the same name in the message, so each one starts
  // unread with a fresh id and the platform's own time.
  messagesOf(documents).put({ ...message, id: newId(), accountId, creationTime: chinaDateTime(now()), isRead: false });
  // The event carries no text of the message, only the news that there is one.
  hub.send(accountId, 'Auth.NewWebMessage');
};

/** Tells everybody. The content is HTML. */
export const announce = (
  { documents, hub, now }: Platform,
  announcement: Pick<StoredAnnouncement, 'title' | 'content' | 'topUp' | 'attachmentInfos'>,
) => {
  const audience = PushNewsTypeEnum.Enterprise;
  // Unlike a message, this is stored once for all readers, with no account and no read mark.
  announcementsOf(documents).put({ ...announcement, id: newId(), audience, pushTime: chinaDateTime(now()) });
  hub.send('all', 'Auth.NewsCement.PushNewsCement');
};
