import type { KIVScope, TerminalType, TerminalWxType } from '@/config/enums/account';
import { client, get, post } from '@/network/operation';

export interface Login {
  terminalName: string;
  mobileNo: string;
  scope: KIVScope;
  terminal: TerminalType;
  isDriver: string;
  smsCode?: string;
  /** Encrypted. */
  password?: string;
}

/** Logs in with an open id that an account is bound to, or binds one with a phone number and its code. */
export interface WechatLogin {
  openId: string;
  terminalWxType: TerminalWxType;
  terminal: TerminalType;
  isDriver: string;
  accountName?: string;
  scope?: KIVScope;
  /** The code of the text message. */
  code?: string;
}

export interface LoginAnswer {
  /** The bearer token. */
  tokenValue: string;
}

export interface WechatIdentity {
  openId: string;
  /** An account is bound to it. */
  haveUser: boolean;
}

export const LoginServiceProxy = client('Auth/Login', {
  postLogin: post().as('login').body<Login>().result<LoginAnswer>(),
  checkUserPasswordExpire: get().result<{ passwordIsExpire: boolean }>(),
  getToken: get('MobileNo!', 'Password!').result(),
  autoLogin: get('account', 'token').result(),
  getMallSet: get().result<string>(),
  loginOut: post().as('trifle').result(),
  getCodeTypeKey: get('codeType').result<string>(),
  validInitPwd: get().result<number>(),
  getWxOpenId: get('wxcode!', 'terminalWxType!', 'IsDriver!').as('login').result<WechatIdentity>(),
  wxLogin: post().as('login').body<WechatLogin>().result<LoginAnswer>(),
  wechatAuthorize: post().as('trifle').body().result(),
  getLoginArea: get().result<string>(),
});
