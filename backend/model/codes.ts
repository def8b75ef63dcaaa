import { refuse } from '../answers';
import { chinaDay } from '../clock';
import type { Document, Documents } from '../documents';
import { decrypt } from '../secrets';
import type { Platform } from './platform';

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

/** Refuses a request for a code unless its token holds the present time, an "&" and this text. */
export const checkCodeRequest = ({ now, shared }: Platform, token: string, expected: string) => {
  const [, sentAt, rest] = /^(\d+)&(.*)$/.exec(decrypt(shared, token) ?? '') ?? [];
  if (rest !== expected || Math.abs(now() - Number(sentAt)) >= limits.clockDifference)
    refuse('验证码请求无效，请检查手机时间后重试');
};

const randomCode = () => String(Math.floor(Math.random() * 900_000) + 100_000);

export const sendCode = ({ documents, now, log }: Platform, phone: string, scope: string) => {
  const [codes, counts] = [codesOf(documents), documents.collection<Sent>('codesSent')];
  const id = `${scope} ${phone}`;
  if (now() - (codes.get(id)?.sentAt ?? 0) < limits.betweenCodes) return 'tooOften';
  const day = `${chinaDay(now())} ${phone}`;
  const count = counts.get(day)?.count ?? 0;
  if (count >= limits.codesADay) return 'tooMany';
  counts.put({ id: day, count: count + 1 });
  const { code } = codes.put({ id, phone, scope, code: randomCode(), sentAt: now(), wrongTries: 0, used: false });
  log(`SMS to ${phone} (${scope}): ${code}`);
  return 'sent';
};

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
