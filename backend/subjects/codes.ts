/*
 * Sends verification codes to callers who have not logged in, and turns the outcome of sending
 * into the number that the app expects. The phone and scope are checked first, then the token, and
 * only then is a code sent.
 */
import { VerifyCodeServiceServiceProxy } from '@/services/auth/verifyCode';

import { check } from '../answers';
import { isPhone } from '../model/accounts';
import { checkCodeRequest, sendCode } from '../model/codes';
import type { Platform } from '../model/platform';
import { serveGuests } from '../routes';

const answers = { sent: 0, tooOften: 1, tooMany: 2 };

export const codes = (platform: Platform) =>
  serveGuests(VerifyCodeServiceServiceProxy, {
    sendVerifyCode: ({ query: { Scope: scope, MobileNumber: phone, VerifyCode: token } }) => {
      check({ MobileNumber: isPhone(phone) || '请输入正确的手机号', Scope: scope !== '' || '缺少验证码用途' });
      // The token is checked against the marker and the phone joined by "&", so the phone must
      // already have passed the check above.
      checkCodeRequest(platform, token, `${platform.shared.smsMarker}&${phone}`);
      return { code: answers[sendCode(platform, phone, scope)] };
    },
  });
