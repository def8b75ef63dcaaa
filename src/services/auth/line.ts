import { client, get } from '@/network/operation';

export const LineInfoServiceServiceProxy = client('Auth/LineInfoService', {
  getLineInfoDetails: get('Id').result(),
  getAppLineInfoList: get('Condition.Name', 'SkipCount', 'MaxResultCount').result(),
  getLinfoByKey: get('Type!', 'Id!').result(),
  getProjectByLineId: get('LineId', 'EnterpriseId').result(),
  getLineInfoByProId: get('ProjectId', 'EnterpriseId', 'KeyWords').result(),
});
