import { client, get } from '@/network/operation';

export const ValuationServiceServiceProxy = client('Auth/ValuationService', {
  getValuationStrategyDetail: get('Id').result(),
});
