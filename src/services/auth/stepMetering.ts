import { client, get } from '@/network/operation';

export const StepMeteringInfoServiceServiceProxy = client('Auth/StepMeteringInfoService', {
  getLastAvailableSetpWeithtRule: get('Loading_Weight', 'Sign_Weight', 'EnterpriseId', 'GoodscategoryId').result(),
});
