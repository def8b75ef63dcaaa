import { client, get } from '@/network/operation';

export const NewsCementServiceServiceProxy = client('Auth/NewsCementService', {
  generalCementList: get(
    'Condition.NewsType!',
    'Condition.SearchType',
    'Condition.SearchKey',
    'Condition.StartDate',
    'Condition.EndDate',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  pollingList: get('NewsType!').result(),
  getGeneralNewsDetail: get('id').result(),
});
