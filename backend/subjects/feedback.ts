/*
 * Keeps an enterprise's conversations with the platform: writing, listing, reading, closing and
 * rating them. All operations share one store of threads, and each reaches it through the caller's
 * enterprise id. Whether a thread is unread lives on the thread itself, so opening it or closing
 * it also clears the notice of new messages.
 */
import { FeedBackEva } from '@/config/enums/feedback';
import { isValueOf } from '@/config/enums/isValueOf';
import { type FeedBack, FeedBackServiceProxy } from '@/services/auth/feedBack';

import { check, page, textsOf } from '../answers';
import { isWithin } from '../clock';
import { certifiedEnterpriseOf } from '../model/accounts';
import { progressOf, type Thread, threadsOf, threadWith, writeFeedback } from '../model/feedback';
import type { Platform } from '../model/platform';
import { type Login, serve } from '../routes';

const progressTexts = { submit: '已提交', plateReply: '平台已回复', userReply: '已追问' };

/**
 * A thread is listed under its first message, so it must hold at least one. Follow-ups and replies
 * show only through the progress.
 */
const rowOf = (thread: Thread): FeedBack => ({
  feedBackID: thread.id,
  contents: thread.messages[0].contetns,
  operTime: thread.messages[0].datetime_str,
  feedBackStatus: thread.isSolved ? 'solved' : 'notSolve',
  feedBackStatus_Text: thread.isSolved ? '已解决' : '未解决',
  feedBackSpeed: progressOf(thread),
  feedBackSpeed_Text: progressTexts[progressOf(thread)],
});

export const feedback = (platform: Platform) => {
  const { documents } = platform;
  const threads = threadsOf(documents);
  const own = ({ account }: Login) => threads.list(({ enterpriseId }) => enterpriseId === account.enterpriseId);
  // The thread is fetched for the caller's enterprise before the changes are laid over it; fields
  // not named in changes keep their values.
  const change = ({ account }: Login, id: string, changes: Partial<Thread>) =>
    threads.put({ ...threadWith(documents, account.enterpriseId, id), ...changes });

  return serve(FeedBackServiceProxy, {
    getList: ({ query, ...login }) => {
      const rows = own(login)
        .map(rowOf)
        .filter(({ operTime = '' }) => isWithin(operTime, query['Condition.StartTime'], query['Condition.EndTime']));
      // Turns the store's order around, so the thread stored last comes first. The array was made
      // by filter, so reversing it in place leaves the store alone.
      return page(rows.reverse(), query);
    },
    // Reading has a side effect: the thread is saved as read before its messages are returned.
    // They are copied, so the caller does not hold the stored array.
    getFeedBackDetail: (call) => [...change(call, call.query.feedBackID, { isUnread: false }).messages],
    hasNewFeedMessage: (call) => own(call).some(({ isUnread }) => isUnread),
    addFeedBackInfo: ({ account, body }) => {
      // Writing asks for a certified enterprise, while the other operations use the id on the
      // account.
      const { id } = certifiedEnterpriseOf(documents, account);
      writeFeedback(platform, id, { ...textsOf(body, 'contents', 'feedBackID'), picID: body.picID });
    },
    updateFeedBackSeeStatus: ({ body, ...login }) => {
      // The only accepted change is to solved, so a thread cannot be opened again this way.
      check({ feedBackStatus: body.feedBackStatus === 'solved' || '反馈状态不正确' });
      change(login, body.feedBackID, { isSolved: true, isUnread: false });
    },
    addEvaFeedBack: ({ body, ...login }) => {
      check({ feedBackEva: isValueOf(FeedBackEva, body.feedBackEva) || '请选择评价' });
      change(login, body.feedBackID, { rating: body.feedBackEva });
    },
  });
};
