/*
 * Reads settings that steer the app: texts and validation rules through getAppInfo, and the
 * enabled ways of doing business through the pattern calls. Nothing is written here.
 */
import { client, get } from '@/network/operation';

export interface ValidationRule {
  /**
   * A pattern as text. Skip the check when it is absent, because new RegExp(undefined) matches
   * everything; a malformed pattern makes the constructor throw.
   */
  regex?: string;
  message?: string;
}

export interface AppTexts {
  companyEmail?: string;
  companyAddress?: string;
  serivceTel?: string;
  wuliuRecordNumber?: string;
}

export interface AppInfo {
  app?: AppTexts;
  reg?: Record<string, ValidationRule>;
}

/** The ways of doing business that an enterprise has switched on. */
export interface PatternSet {
  /**
   * The group and each switch in it are optional, so a plain truth test treats a missing switch as
   * off.
   */
  sourceOrderSet?: {
    delegatePlatform?: boolean;
    assignCarrier?: boolean;
    carrierBidding?: boolean;
    assignDrvier?: boolean;
    openDinas?: boolean;
    cityDistribution?: boolean;
    orderType_NetWorkGoods?: boolean;
    orderType_MatchBusiness?: boolean;
    orderType_OnlyShowSource?: boolean;
    /** 1 opens the app on the order list. */
    shipperAppFirstPage?: number;
  };
  carrierOrderSet?: {
    driverScramble?: boolean;
    assignDriver?: boolean;
  };
}

export const PatternSetServiceProxy = client('Bill/PatternSet', {
  getAppInfo: get().result<AppInfo>(),
  getPatternSet: get().result<PatternSet>(),
  getPatternSetForConfig: get('RoleId').result(),
  getPatternSetByEnterpriseId: get('enterpriseId').result<PatternSet>(),
});
