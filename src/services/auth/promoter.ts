import { client, get } from '@/network/operation';

export const PromoterServiceProxy = client('Auth/Promoter', {
  getPromoterSetting: get().result(),
  validateCurrentUser: get().result(),
  validateCurrentUsers: get('Id').result(),
  validatePromoterCodeAndRetrunInfos: get('Code').result(),
  getCodeByAcceptedAccountId: get().result(),
});
