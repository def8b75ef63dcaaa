import type { FeedBackEva } from '@/config/enums/feedback';
import type { FeedBackMessage } from '@/services/auth/feedBack';

import { check, refuse } from '../answers';
import { chinaDateTime } from '../clock';
import type { Document, Documents } from '../documents';
import { newId } from '../secrets';
import { membersOf } from './accounts';
import type { Desk } from './desk';
import { sendMessage } from './messages';
import type { Platform } from './platform';

/** A conversation between an enterprise and the platform. */
export interface Thread extends Document {
  readonly enterpriseId: string;
  readonly messages: readonly [FeedBackMessage, ...FeedBackMessage[]];
  readonly isSolved: boolean;
  /** The platform has answered since the user last opened it. */
  readonly isUnread: boolean;
  readonly rating?: FeedBackEva;
}

export const threadsOf = (documents: Documents) => documents.collection<Thread>('threads');

export const threadWith = (documents: Documents, enterpriseId: string, id: string) =>
  threadsOf(documents).find((thread) => thread.id === id && thread.enterpriseId === enterpriseId) ??
  refuse('反馈记录不存在');

export const progressOf = ({ messages }: Thread) => {
  if (messages.length === 1) return 'submit';
  return messages.at(-1)?.feedBackFrom === 'fromPlate' ? 'plateReply' : 'userReply';
};

/** Begins a thread, or goes on with the one named. */
export const writeFeedback = (
  { documents, now }: Platform,
  enterpriseId: string,
  { contents, feedBackID, picID }: { contents: string; feedBackID?: string; picID?: string[] },
) => {
  check({ contents: contents.length >= 6 || '意见必须大于等于6个字' });
  const message: FeedBackMessage = {
    feedBackFrom: 'fromEnterprise',
    datetime_str: chinaDateTime(now()),
    contetns: contents,
    picID,
  };
  const earlier = feedBackID ? threadWith(documents, enterpriseId, feedBackID) : undefined;
  if (earlier?.isSolved) refuse('该反馈已解决');
  return threadsOf(documents).put(
    earlier
      ? { ...earlier, messages: [...earlier.messages, message] }
      : { id: `thread-${newId()}`, enterpriseId, messages: [message], isSolved: false, isUnread: false },
  );
};

export const feedbackDesk: Desk = {
  kind: 'feedback',
  oneByOne: true,
  waiting: ({ documents }) =>
    threadsOf(documents)
      .list((thread) => !thread.isSolved && progressOf(thread) !== 'plateReply')
      .map(({ id, messages }) => ({ id, label: messages.at(-1)?.contetns ?? '' })),
  yes: (platform, id, { reply }) => {
    const { documents, now } = platform;
    const contetns = reply || refuse('A thread wants a "reply"');
    const thread = threadsOf(documents).get(id)!;
    const answer: FeedBackMessage = { feedBackFrom: 'fromPlate', datetime_str: chinaDateTime(now()), contetns };
    threadsOf(documents).put({ ...thread, messages: [...thread.messages, answer], isUnread: true });
    for (const account of membersOf(documents, thread.enterpriseId))
      sendMessage(platform, account.id, { title: '您的反馈有新回复', content: contetns });
  },
};
