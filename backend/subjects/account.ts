/*
 * Serves the account operations of the apps: registering and resetting a password for guests, and
 * profile, permissions, password, picture and closing for those logged in. Handlers read text
 * fields from the body, refuse what breaks a rule, and then put a changed copy of the account into
 * the collection. New passwords all pass through `newPassword`, which decrypts, checks and hashes
 * them. Operations that change the password of an account, disable it or remove it also end its
 * logins.
 */
import { UserFlag, UserType } from '@/config/enums/account';
import { AuditState } from '@/config/enums/certification';
import { isValueOf } from '@/config/enums/isValueOf';
import { AccountServiceProxy } from '@/services/auth/account';
import { RoleServiceProxy } from '@/services/auth/role';

import { accountsOf, endLogins, enterpriseOf, isPhone, newAccount } from '../model/accounts';
import type { Enterprise } from '../model/accounts';
import { check, refuse, textsOf } from '../answers';
import type { Platform } from '../model/platform';
import { serve, serveGuests } from '../routes';
import { decrypt, hashPassword, isPassword } from '../secrets';
import { accountSettingsOf, pages } from '../model/settings';
import { spendCode } from '../model/codes';
import { authTypeText } from '../model/certification';
import { isPromoterCode } from '../model/promoters';

/** How the other side of the business sees this account: 1 both, 2 shipper, 3 carrier. */
const userFlagOf = (isShipper: boolean, isCarrier: boolean) =>
  isShipper
    ? isCarrier
      ? UserFlag.ShipperAndCarrier
      : UserFlag.Shipper
    : isCarrier
      ? UserFlag.Carrier
      : UserFlag.None;

/**
 * A side counts only once its audit has passed. An enterprise that is still waiting, or none at
 * all, gives false for both.
 */
const sidesOf = (enterprise: Enterprise | undefined) => ({
  isShipper: enterprise?.shipper?.auditState === AuditState.Audited,
  isCarrier: enterprise?.carrier?.auditState === AuditState.Audited,
});

export const account = (platform: Platform) => {
  const { documents, shared } = platform;
  const accounts = accountsOf(documents);

  /** The plain text of a new password. */
  const newPassword = (field: string, encrypted: string) => {
    // A text that can't be decrypted becomes empty and so fails the length check below, instead of
    // being hashed.
    const password = decrypt(shared, encrypted) ?? '';
    // The error is filed under the name of the field that the caller's form uses. One to thirty
    // characters pass, but 'ab cd' fails for its space.
    check({ [field]: /^\S{1,30}$/.test(password) || '密码为1到30位，不能有空格' });
    return hashPassword(password);
  };

  return [
    ...serveGuests(AccountServiceProxy, {
      registerAccount: ({ body }) => {
        const { accountName, smsCode, password, scope, code } = textsOf(
          body,
          'accountName',
          'smsCode',
          'password',
          'scope',
          'code',
        );
        check({ accountName: isPhone(accountName) || '请输入正确的手机号', smsCode: smsCode !== '' || '请输入验证码' });
        // The phone number is the login name, so it may belong to one account only.
        if (accounts.find(({ phone }) => phone === accountName)) refuse('该手机号已注册，请直接登录');
        if (code !== '' && !isPromoterCode(code)) refuse('推广码不存在');
        // Spent after the checks on phone and promoter code, so a refusal there leaves the code
        // unused.
        spendCode(platform, accountName, scope, smsCode);
        accounts.put({ ...newAccount(accountName), password: newPassword('password', password), promoterCode: code });
      },
      findPwd: ({ body }) => {
        const {
          accountName,
          smsCode,
          newPassword: password,
          scope,
        } = textsOf(body, 'accountName', 'smsCode', 'newPassword', 'scope');
        // `refuse` doesn't return, so from here on `account` is known to exist.
        const account = accounts.find(({ phone }) => phone === accountName) ?? refuse('该手机号尚未注册');
        spendCode(platform, accountName, scope, smsCode);
        // The state 'own' marks a password that the user has chosen, here as in
        // `updateAccountPwd`.
        accounts.put({ ...account, password: newPassword('newPassword', password), passwordState: 'own' });
        endLogins(platform, account, '您的密码已重置，请重新登录');
      },
    }),
    ...serve(AccountServiceProxy, {
      getUserInfo: ({ account }) => {
        // A person without an enterprise still gets a full answer: names and codes are empty and
        // both states are `None`.
        const enterprise = enterpriseOf(documents, account);
        // Both flags come from the same audit, so `userFlag` and `score` agree. With only the
        // carrier side audited, the flag is `Carrier` and the score '100'.
        const { isShipper, isCarrier } = sidesOf(enterprise);
        return {
          accountId: account.id,
          accountName: account.phone,
          loginId: account.id,
          personName: account.personName,
          headPicture: account.headPicture,
          enterpriseId: account.enterpriseId,
          orgName: enterprise?.info.name ?? '',
          orgCode: enterprise?.info.orgcode ?? '',
          enterpriseOrgCode: enterprise?.info.orgcode ?? '',
          parentOrgCode: enterprise?.info.parentOrgcode ?? '',
          userFlag: userFlagOf(isShipper, isCarrier),
          isBusiness: enterprise?.info.enterpriseAuthType === 'business',
          isAgentCarrier: false,
          isPlatformCarrier: false,
          shipperState: enterprise?.shipper?.auditState ?? AuditState.None,
          carrierState: enterprise?.carrier?.auditState ?? AuditState.None,
          driverState: account.driverState,
          score: isShipper || isCarrier ? '100' : '',
          certificationRole: enterprise ? authTypeText(enterprise) : '',
          agencyLevel: 1,
        };
      },
      getUserAppLimit: ({ account }) => {
        // Goes through the known pages, not through the account's limits, so a page or point
        // without an entry is listed too, as not had.
        const { limits } = accountSettingsOf(documents, account);
        return {
          pages: Object.entries(pages).map(([pageKey, points]) => ({
            pageKey,
            isHad: limits[pageKey] ?? false,
            limitPoints: points.map((key) => ({ key, isHad: limits[key] ?? false })),
          })),
        };
      },
      updateAccountPwd: ({ account, body }) => {
        const { oldPassword, newPassword: password } = textsOf(body, 'oldPassword', 'newPassword');
        // An old password that can't be decrypted is compared as an empty text.
        if (!isPassword(decrypt(shared, oldPassword) ?? '', account.password)) refuse('旧密码错误');
        if (password === oldPassword) refuse('新密码不能与旧密码相同');
        // The account is stored with its new hash before its logins are ended.
        accounts.put({ ...account, password: newPassword('newPassword', password), passwordState: 'own' });
        endLogins(platform, account);
      },
      updateAccountHeadPicture: ({ account, body }) => {
        const { headPicture } = textsOf(body, 'headPicture');
        check({ headPicture: headPicture !== '' || '请选择头像' });
        accounts.put({ ...account, headPicture });
      },
      cancellAccountStatus: ({ account }) => {
        const { isShipper, isCarrier } = sidesOf(enterpriseOf(documents, account));
        // One audited side is enough to go on; an account with neither is refused.
        if (!isShipper && !isCarrier) refuse('未认证账号，不能禁用');
        accounts.put({ ...account, status: 'disabled' });
        endLogins(platform, account);
      },
      cancellationAccount: ({ account, query }) => {
        // An unknown type is refused before anything is removed. For a valid one the whole account
        // goes, whichever type it is.
        if (!isValueOf(UserType, query.userType)) refuse('账号类型不正确');
        accounts.remove(account.id);
        endLogins(platform, account);
        return true;
      },
    }),
    ...serve(RoleServiceProxy, {
      getCurrentRoleLimit: ({ account }) => {
        const { limits } = accountSettingsOf(documents, account);
        // Limits that are present but false are dropped. What remains is split by whether the name
        // is a key of `pages`: with a page and one of its points allowed, each lands in its own
        // list.
        const allowed = Object.keys(limits).filter((name) => limits[name]);
        return {
          limitPoints: allowed.filter((name) => !(name in pages)),
          pages: allowed.filter((name) => name in pages),
        };
      },
    }),
  ];
};
