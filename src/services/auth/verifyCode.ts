import { client, get } from '@/network/operation';

export const VerifyCodeServiceServiceProxy = client('Auth/VerifyCodeService', {
  sendVerifyCode: get('Scope!', 'MobileNumber!', 'VerifyCode!').as('login').result<{ code: number }>(),
  checkVerifyCode: get('Scope!', 'MobileNumber!', 'Code!').result(),
});
