/*
 * Plays a question from the shipper and the desk's answer through the model's own functions, then
 * marks the thread as read.
 */
import { feedbackDesk, threadsOf, threadWith, writeFeedback } from '../model/feedback';
import type { Platform } from '../model/platform';
import { daysAgo } from './daysAgo';

/** The shipper has one thread, and has read its answer. */
export const seedFeedback = (platform: Platform) => {
  const { documents } = platform;
  const contents = '提现之后多久可以到账？';
  // Asked yesterday at 9:00, the default hour.
  const { id, enterpriseId } = writeFeedback(daysAgo(platform, 1), 'enterprise-shipper', { contents });
  // Answered at 10:00 the same day, so the reply follows the question.
  feedbackDesk.yes(daysAgo(platform, 1, 10), id, { reply: '您好，提现一般两小时内到账，节假日可能顺延。' });
  // Comes last, because it stores the thread as it stands after the answer.
  threadsOf(documents).put({ ...threadWith(documents, enterpriseId, id), isUnread: false });
};
