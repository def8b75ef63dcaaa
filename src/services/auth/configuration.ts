import { client, get } from '@/network/operation';

export const SysConfigServiceServiceProxy = client('Auth/SysConfigService', {
  getSysConfig: get().result(),
  getCenterSysConfig: get().result(),
});

export const AgentConfigServiceServiceProxy = client('Auth/AgentConfigService', {
  getAlctConfig: get('belong!').result(),
  getTaxUploadArea: get().result(),
  getTaxUploadInfo: get().result(),
});
