import { client, get, post } from '@/network/operation';

export const FeedBackServiceProxy = client('Auth/FeedBack', {
  getList: get(
    'Condition.StartTime',
    'Condition.EndTime',
    'Condition.OperatorName',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getFeedBackDetail: get('feedBackID').result(),
  addFeedBackInfo: post().body().result(),
  hasNewFeedMessage: get().result(),
  updateFeedBackSeeStatus: post().body().result(),
  getPaltePhone: get().result(),
  addEvaFeedBack: post().body().result(),
});
