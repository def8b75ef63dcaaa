/*
 * Declares the requests for the settings of the system and of the agent. Only `getSysConfig`
 * states the shape of its answer.
 */
import { client, get } from '@/network/operation';

export interface SysConfig {
  /**
   * May be missing as a whole, as may each setting in it, so readers need a fallback at both
   * levels.
   */
  SysConfigObj?: {
    clientID?: string;
    isOpenCreditRating?: boolean;
    isOpenOilCard?: boolean;
    isOpenWallet?: boolean;
    /** Address of the web pages. */
    serviceURL?: string;
    apiServiceURL?: string;
    sysVersion?: string;
  };
  LoginValidType?: string;
}

export const SysConfigServiceServiceProxy = client('Auth/SysConfigService', {
  getSysConfig: get().result<SysConfig>(),
  getCenterSysConfig: get().result(),
});

export const AgentConfigServiceServiceProxy = client('Auth/AgentConfigService', {
  getAlctConfig: get('belong!').result(),
  getTaxUploadArea: get().result(),
  getTaxUploadInfo: get().result(),
});
