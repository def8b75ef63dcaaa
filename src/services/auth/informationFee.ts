import { client, get } from '@/network/operation';

export const EnterpriseInformationFeeServiceServiceProxy = client('Auth/EnterpriseInformationFeeService', {
  getBalanceDetailList: get(
    'Condition.EnterpriseId',
    'Condition.StrTime',
    'Condition.EndTime',
    'Condition.InformationFeeOperateType',
    'Condition.OrderNo',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getBalanceInfo: get('EnterpriseId', 'StrTime', 'EndTime', 'InformationFeeOperateType', 'OrderNo').result(),
  isOpenInformationFee: get().result(),
  getInformationFeeByPartyB: get('enterpriseId').result(),
});
