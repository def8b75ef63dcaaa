import type { PictureRequirements, ProcessSetting } from '@/services/bill/consignment';
import { BillReview } from '@/services/facades';

/** What a sign-off needn't wait for, since the server checks again: after a second try it counts as absent. */
export const askTwice = <Answer>(request: () => Promise<Answer>): Promise<Answer | undefined> =>
  request()
    .catch(request)
    .catch(() => undefined);

export const PoundPicConfig = {
  /** Which pictures the server demands; none when it doesn't say. */
  getPicConfig: async (): Promise<PictureRequirements> =>
    (await askTwice(() => BillReview.getConsignmentService().getPoundPicRequireSetting())) ?? {},
};

/** The least and the most pictures of a step, and both as they stand in a message. */
export function getPicMaxNum({ picMaxNum }: Partial<ProcessSetting>) {
  if (!picMaxNum) return { min: 0, max: 0, limitText: '0' };
  const [min = NaN, max = NaN] = picMaxNum.split(',').map(Number);
  return { min, max, limitText: picMaxNum.replace(',', '-') };
}
