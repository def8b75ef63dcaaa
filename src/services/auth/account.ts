import { client, get, post, put, del } from '@/network/operation';

export const AccountServiceProxy = client('Auth/Account', {
  findPwd: put().body(),
  updateAccountPwd: post().body(),
  registerAccount: post().body(),
  getUserInfo: get().result(),
  updateAccountHeadPicture: post().body(),
  getUserAppLimit: get().result(),
  cancellAccountStatus: post(),
  cancellationAccount: del('userType').result(),
  getIsPlateBuss: get().result(),
  getEnterpriseRoleList: get('limitDeafult!', 'JstSystem').result(),
  getAbroadLogin: get().result(),
  validPwd: get('pwd').result(),
});
