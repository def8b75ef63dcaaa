import { client, get } from '@/network/operation';

export const HelpCenterServerServiceProxy = client('Auth/HelpCenterServer', {
  getHelpCenterToHtml: get('TypeId', 'AccountType').result<string>(),
  getHelpCenterListByOrgType: get('orgType!').result(),
  getHelpContent: get().result(),
  getSafetyNoticeStatus: get().result(),
});
