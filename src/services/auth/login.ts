import { client, get, post } from '@/network/operation';

export const LoginServiceProxy = client('Auth/Login', {
  postLogin: post().body().result(),
  checkUserPasswordExpire: get().result(),
  getToken: get('MobileNo!', 'Password!').result(),
  autoLogin: get('account', 'token').result(),
  getMallSet: get().result(),
  loginOut: post().result(),
  getCodeTypeKey: get('codeType').result(),
  validInitPwd: get().result(),
  getWxOpenId: get('wxcode!', 'terminalWxType!', 'IsDriver!').result(),
  wxLogin: post().body().result(),
  wechatAuthorize: post().body().result(),
  getLoginArea: get().result(),
});
