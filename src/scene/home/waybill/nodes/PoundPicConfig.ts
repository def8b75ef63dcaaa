import type { PictureRequirements, ProcessSetting } from '@/services/bill/consignment';
import { BillReview } from '@/services/facades';

export const PoundPicConfig = {
  /** Which pictures the server demands. */
  getPicConfig: async (): Promise<PictureRequirements> =>
    (await BillReview.getConsignmentService().getPoundPicRequireSetting()) ?? {},
};

/** The least and the most pictures of a step, and both as they stand in a message. */
export function getPicMaxNum({ picMaxNum }: Partial<ProcessSetting>) {
  if (!picMaxNum) return { min: 0, max: 0, limitText: '0' };
  const [min = NaN, max = NaN] = picMaxNum.split(',').map(Number);
  return { min, max, limitText: picMaxNum.replace(',', '-') };
}
