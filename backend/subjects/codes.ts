import { VerifyCodeServiceServiceProxy } from '@/services/auth/verifyCode';

import { check, refuse } from '../answers';
import { isPhone } from '../model/accounts';
import { chinaDay } from '../clock';
import type { Document } from '../documents';
import { codesOf, limits } from '../model/codes';
import type { Platform } from '../model/platform';
import { serveGuests } from '../routes';
import { decrypt } from '../secrets';

/** How many codes a phone was sent on a day. */
interface Sent extends Document {
  readonly count: number;
}

const randomCode = () => String(Math.floor(Math.random() * 900_000) + 100_000);

export const codes = (platform: Platform) => {
  const { documents, now, log, shared } = platform;
  const sentCodes = codesOf(documents);
  const sentToday = documents.collection<Sent>('codesSent');

  return serveGuests(VerifyCodeServiceServiceProxy, {
    /** Answers 0 for sent, 1 for too often, 2 for too many today. */
    sendVerifyCode: ({ query: { Scope: scope, MobileNumber: phone, VerifyCode: token } }) => {
      check({ MobileNumber: isPhone(phone) || '请输入正确的手机号', Scope: scope !== '' || '缺少验证码用途' });
      const [sentAt, marker, forPhone] = (decrypt(shared, token) ?? '').split('&');
      if (
        marker !== shared.smsMarker ||
        forPhone !== phone ||
        !(Math.abs(now() - Number(sentAt)) < limits.clockDifference)
      ) {
        refuse('验证码请求无效，请检查手机时间后重试');
      }
      const id = `${scope} ${phone}`;
      if (now() - (sentCodes.get(id)?.sentAt ?? 0) < limits.betweenCodes) return { code: 1 };
      const day = `${chinaDay(now())} ${phone}`;
      const count = sentToday.get(day)?.count ?? 0;
      if (count >= limits.codesADay) return { code: 2 };
      sentToday.put({ id: day, count: count + 1 });
      const { code } = sentCodes.put({
        id,
        phone,
        scope,
        code: randomCode(),
        sentAt: now(),
        wrongTries: 0,
        used: false,
      });
      log(`SMS to ${phone} (${scope}): ${code}`);
      return { code: 0 };
    },
  });
};
