import type { KIVScope, UserFlag } from '@/config/enums/account';
import type { AuditState } from '@/config/enums/certification';
import { client, get, post, put, del } from '@/network/operation';

/** The account record of whoever is logged in. */
export interface UserInfo {
  accountId: string;
  /** The phone number that the user logs in with. */
  accountName?: string;
  loginId: string;
  personName?: string;
  /** File id. */
  headPicture?: string;
  enterpriseId?: string;
  orgName?: string;
  orgCode?: string;
  enterpriseOrgCode?: string;
  parentOrgCode?: string;
  /** 0 to 4; an account with 4 reads the settings of its own organisation, every other those of the parent. */
  userFlag: UserFlag;
  isBusiness: boolean;
  isAgentCarrier: boolean;
  isPlatformCarrier: boolean;
  shipperState?: AuditState;
  carrierState?: AuditState;
  /** Set and not "none" on a driver's account. */
  driverState?: AuditState;
  score?: string | number;
  certificationRole?: string;
  agencyLevel?: number;
}

/** Which pages the account may open and what it may do there. */
export interface AppLimits {
  pages?: PageLimit[];
}

export interface PageLimit {
  pageKey?: string;
  isHad: boolean;
  limitPoints?: { key?: string; isHad: boolean }[];
}

export interface Registration {
  accountName: string;
  smsCode: string;
  /** Encrypted, as every password below. */
  password: string;
  scope: KIVScope;
  isDriver: string;
  /** Promoter code, empty without one. */
  code: string;
}

export interface PasswordReset {
  accountName: string;
  smsCode: string;
  newPassword: string;
  scope: KIVScope;
  isDriver: string;
}

export interface PasswordChange {
  oldPassword: string;
  newPassword: string;
  isDriver: string;
}

export interface HeadPicture {
  /** Account id. */
  id: string;
  headPicture: string;
}

export const AccountServiceProxy = client('Auth/Account', {
  findPwd: put().body<PasswordReset>(),
  updateAccountPwd: post().body<PasswordChange>(),
  registerAccount: post().body<Registration>(),
  getUserInfo: get().result<UserInfo>(),
  updateAccountHeadPicture: post().body<HeadPicture>(),
  getUserAppLimit: get().result<AppLimits>(),
  cancellAccountStatus: post(),
  cancellationAccount: del('userType').result<boolean>(),
  getIsPlateBuss: get().result(),
  getEnterpriseRoleList: get('limitDeafult!', 'JstSystem').result(),
  getAbroadLogin: get().result(),
  validPwd: get('pwd').result(),
});
