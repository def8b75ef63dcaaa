import type { FeedBackEva, FeedBackFrom, FeedBackSee, FeedBackSpeed, FeedBackStatus } from '@/config/enums/feedback';
import { client, get, post } from '@/network/operation';
import type { Page } from '../page';

/** One thread between a user and the platform. */
export interface FeedBack {
  feedBackID: string;
  contents?: string;
  operTime?: string;
  feedBackStatus?: FeedBackStatus;
  feedBackStatus_Text?: string;
  feedBackSpeed?: FeedBackSpeed;
  feedBackSpeed_Text?: string;
}

export interface FeedBackMessage {
  feedBackFrom?: FeedBackFrom;
  datetime_str?: string;
  contetns?: string;
  /** File ids of the pictures. */
  picID?: string[];
}

export interface NewFeedBack {
  contents: string;
  /** Empty for a new thread. */
  feedBackID: string;
  feedBackFrom: FeedBackFrom;
  picID: string[];
}

export const FeedBackServiceProxy = client('Auth/FeedBack', {
  getList: get(
    'Condition.StartTime',
    'Condition.EndTime',
    'Condition.OperatorName',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<FeedBack>>(),
  getFeedBackDetail: get('feedBackID').result<FeedBackMessage[]>(),
  addFeedBackInfo: post().body<NewFeedBack>().result(),
  hasNewFeedMessage: get().result<boolean>(),
  updateFeedBackSeeStatus: post()
    .body<{ feedBackID: string; feedBackStatus: FeedBackStatus; feedBackSee: FeedBackSee }>()
    .result(),
  getPaltePhone: get().result(),
  addEvaFeedBack: post().body<{ feedBackID: string; feedBackEva: FeedBackEva }>().result(),
});
