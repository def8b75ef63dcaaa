import { client, get } from '@/network/operation';

export const TransportFeeServiceServiceProxy = client('Auth/TransportFeeService', {
  getTransportFeeList: get('Condition.Name', 'Condition.Type', 'SkipCount', 'MaxResultCount').result(),
  getCombox: get('Condition.Name', 'SkipCount', 'MaxResultCount').result(),
});
