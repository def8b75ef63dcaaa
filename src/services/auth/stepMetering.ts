import { client, get } from '@/network/operation';

/** Quantities above the lower bound, up to and including the upper one, are charged as `movement`. */
export interface StepRule {
  strRange: number;
  endRange: number;
  movement: number;
}

export const StepMeteringInfoServiceServiceProxy = client('Auth/StepMeteringInfoService', {
  getLastAvailableSetpWeithtRule: get('Loading_Weight', 'Sign_Weight', 'EnterpriseId', 'GoodscategoryId').result<{
    data?: StepRule[];
  }>(),
});
