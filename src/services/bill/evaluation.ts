import { client, get, post } from '@/network/operation';

export const EvaluateServiceServiceProxy = client('Bill/EvaluateService', {
  addEvaluateInfo: post().body(),
  addEvaluateInfoByDriver: post().body(),
  evaluateConfigOuput: get('direction').result(),
  updateEvaluateInfo: post().body().result(),
  updateEvaluateSatisfaction: post().body().result(),
  getEvaluateDetail: get('ConsignmentId!', 'Direction!').result(),
  getConsignmentEvaluateList: get(
    'Condition.SearchKey',
    'Condition.EvaluateDirectionType!',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  addDriverComplaint: post().body().result(),
  getConsignmentEvaluateListFromShipper: get(
    'Condition.SearchKey',
    'Condition.EvaluateDirectionType!',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getIsHasEvaluateData: get('ConsignmentId!', 'EvaluateDirection!').result(),
});
