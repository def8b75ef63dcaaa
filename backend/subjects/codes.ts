import { VerifyCodeServiceServiceProxy } from '@/services/auth/verifyCode';

import { check, refuse } from '../answers';
import { isPhone } from '../accounts';
import { chinaDay } from '../clock';
import type { Document, Documents } from '../documents';
import type { Platform } from '../platform';
import { serveGuests } from '../routes';
import { decrypt } from '../secrets';

const minute = 60_000;
const limits = {
  betweenCodes: minute,
  codesADay: 10,
  validFor: 5 * minute,
  wrongTries: 5,
  clockDifference: 10 * minute,
};

/** The latest code that a phone was sent for one purpose. */
interface Code extends Document {
  readonly phone: string;
  readonly scope: string;
  readonly code: string;
  readonly sentAt: number;
  readonly wrongTries: number;
  readonly used: boolean;
}

/** How many codes a phone was sent on a day. */
interface Sent extends Document {
  readonly count: number;
}

export const codesOf = (documents: Documents) => documents.collection<Code>('codes');

/** Refuses a wrong or expired code. A right one is good for one request. */
export const spendCode = ({ documents, now }: Platform, phone: string, scope: string, code: string) => {
  const codes = codesOf(documents);
  const sent = codes.get(`${scope} ${phone}`);
  if (!sent || sent.used || sent.wrongTries >= limits.wrongTries || now() - sent.sentAt > limits.validFor)
    return refuse('验证码已失效，请重新获取');
  if (sent.code !== code) {
    documents.apart(() => codes.put({ ...sent, wrongTries: sent.wrongTries + 1 }));
    refuse('验证码错误');
  }
  codes.put({ ...sent, used: true });
};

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
