/*
 * Logs accounts in by password, text message code or WeChat, and ends their sessions. Each way in
 * finishes in start, which turns away disabled accounts and replaces earlier sessions with a new
 * one whose id is the token. The settings decide which proofs postLogin asks for, and wxLogin can
 * also create an account or bind one to an openId.
 */
import { LoginServiceProxy } from '@/services/auth/login';

import { accountsOf, endLogins, newAccount, sessionsOf } from '../model/accounts';
import type { Account } from '../model/accounts';
import { check, refuse, textsOf } from '../answers';
import type { Platform } from '../model/platform';
import { serve, serveGuests } from '../routes';
import { decrypt, isPassword, newId } from '../secrets';
import { settingsOf } from '../model/settings';
import { spendCode } from '../model/codes';

export const login = (platform: Platform) => {
  const { documents, shared } = platform;
  const accounts = accountsOf(documents);

  /** One login at a time: a new one ends the one before. */
  const start = (account: Account) => {
    if (account.status === 'disabled') refuse('该账号已被禁用，请联系客服');
    // Has to run before the new session is stored, or that one would be among the logins to end.
    endLogins(platform, account, '您的账号已在其他设备登录，如非本人操作请及时修改密码');
    const { id } = sessionsOf(documents).put({ id: newId(), accountId: account.id });
    return { tokenValue: id };
  };

  return [
    ...serveGuests(LoginServiceProxy, {
      postLogin: ({ body }) => {
        const { mobileNo, password, smsCode, scope } = textsOf(body, 'mobileNo', 'password', 'smsCode', 'scope');
        check({ mobileNo: mobileNo !== '' || '请输入登录账号' });
        const { validType } = settingsOf(documents).login;
        const account = accounts.find(({ phone }) => phone === mobileNo);
        // Type 0 asks for the password, 1 for password and code, 2 for the code alone. With other
        // values a password is checked if one was sent, and a code is needed if not.
        const asksPassword = validType === '0' || validType === '1' || (validType !== '2' && password !== '');
        // An unknown number and a wrong password get the same answer. A password that can't be
        // decrypted is compared as an empty text.
        if (asksPassword && !(account && isPassword(decrypt(shared, password) ?? '', account.password)))
          refuse('账号或密码错误');
        // Comes after the password check, so a wrong password doesn't use up the code.
        if (validType === '1' || !asksPassword) spendCode(platform, mobileNo, scope, smsCode);
        return start(account ?? refuse('该手机号尚未注册'));
      },
      getCodeTypeKey: ({ query }) => (query.codeType === 'wechatSet' ? settingsOf(documents).login.wechatKey : ''),
      getWxOpenId: ({ query }) => {
        if (query.wxcode === '') refuse('微信授权失败，请重试');
        const openId = `openid-${query.wxcode}`;
        return { openId, haveUser: accounts.find((account) => account.openId === openId) !== undefined };
      },
      wxLogin: ({ body }) => {
        const { openId, accountName, code, scope } = textsOf(body, 'openId', 'accountName', 'code', 'scope');
        // Accounts without a binding hold an empty openId, so an empty one would match them in the
        // search below.
        if (openId === '') refuse('微信授权已失效，请重新授权');
        const bound = accounts.find((account) => account.openId === openId);
        // Without a phone number only an existing binding can log in. With one, the code must
        // prove the number before anything is bound.
        if (accountName === '') return start(bound ?? refuse('该微信尚未绑定手机号'));
        spendCode(platform, accountName, scope, code);
        const account = accounts.find(({ phone }) => phone === accountName) ?? newAccount(accountName);
        // Both refusals come before put, so a conflict changes neither binding. Logging in again
        // with the same pair passes both.
        if (bound && bound.id !== account.id) refuse('该微信已绑定其他手机号');
        if (account.openId !== '' && account.openId !== openId) refuse('该手机号已绑定其他微信');
        return start(accounts.put({ ...account, openId }));
      },
      getMallSet: ({ account }) => settingsOf(documents, account).login.mall,
    }),
    ...serve(LoginServiceProxy, {
      loginOut: ({ token }) => {
        sessionsOf(documents).remove(token);
        return true;
      },
      checkUserPasswordExpire: ({ account }) => ({ passwordIsExpire: account.passwordState === 'expired' }),
      validInitPwd: ({ account }) => (account.passwordState === 'initial' ? 1 : 0),
    }),
  ];
};
