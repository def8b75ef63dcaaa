import { client, get } from '@/network/operation';

export const VerifyCodeServiceServiceProxy = client('Auth/VerifyCodeService', {
  sendVerifyCode: get('Scope!', 'MobileNumber!', 'VerifyCode!').result(),
  checkVerifyCode: get('Scope!', 'MobileNumber!', 'Code!').result(),
});
