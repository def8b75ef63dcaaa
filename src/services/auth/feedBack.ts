import { client, get, post } from '@/network/operation';
import type { Page } from '../page';

/** One thread between a user and the platform. */
export interface FeedBack {
  feedBackID: string;
  contents: string;
  operTime: string;
  feedBackStatus: string;
  feedBackStatus_Text: string;
  feedBackSpeed: string;
  feedBackSpeed_Text: string;
}

export interface FeedBackMessage {
  feedBackFrom: string;
  datetime_str: string;
  contetns: string;
  /** File ids of the pictures. */
  picID?: string[];
}

export interface NewFeedBack {
  contents: string;
  /** Empty for a new thread. */
  feedBackID: string;
  feedBackFrom: string;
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
  updateFeedBackSeeStatus: post().body<{ feedBackID: string; feedBackStatus: string; feedBackSee: string }>().result(),
  getPaltePhone: get().result(),
  addEvaFeedBack: post().body<{ feedBackID: string; feedBackEva: string }>().result(),
});
