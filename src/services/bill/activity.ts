import { client, get, post } from '@/network/operation';

export const ActivityServiceProxy = client('Bill/Activity', {
  getActivityList: get('Condition.Title', 'SkipCount', 'MaxResultCount').result(),
  addorUpdateActivity: post().body().result(),
  getActivityDetail: get('Id').result(),
  getActivityDetailByNode: get('Node').result(),
  activityUpdateDisabled: post().body(),
  activityDelete: post('Id'),
  validMallSet: get().result(),
});
