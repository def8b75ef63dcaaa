import { refuse } from '../answers';
import type { Document, Documents } from '../documents';
import type { Platform } from './platform';

const minute = 60_000;
export const limits = {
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
