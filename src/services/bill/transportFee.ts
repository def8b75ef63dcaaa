import { client, get } from '@/network/operation';

export const TransportFeeRelationServiceServiceProxy = client('Bill/TransportFeeRelationService', {
  getTransportFeeLogList: get(
    'Condition.PId',
    'Condition.From',
    'Condition.Target',
    'Condition.FeeId',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getTransportFeeRelationList: get('PId', 'SumFlag', 'From', 'Target', 'FeeId').result(),
});
