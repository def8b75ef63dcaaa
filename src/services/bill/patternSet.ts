import { client, get } from '@/network/operation';

export const PatternSetServiceProxy = client('Bill/PatternSet', {
  getAppInfo: get().result(),
  getPatternSet: get().result(),
  getPatternSetForConfig: get('RoleId').result(),
  getPatternSetByEnterpriseId: get('enterpriseId').result(),
});
