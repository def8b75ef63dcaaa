import { client, get } from '@/network/operation';

export interface Promoter {
  name?: string;
  telPhone?: string;
}

export const PromoterServiceProxy = client('Auth/Promoter', {
  getPromoterSetting: get().result<boolean>(),
  validateCurrentUser: get().result<string>(),
  validateCurrentUsers: get('Id').result(),
  validatePromoterCodeAndRetrunInfos: get('Code').result<Promoter[]>(),
  getCodeByAcceptedAccountId: get().result<string>(),
});
