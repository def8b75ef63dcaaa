import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { ScrambleAutoConfirmEnum } from '@/config/enums/grabbing';
import { figure } from '@/config/money/decimal';
import { now, readTime } from '@/platform/chinaTime';
import type { OfferDraft } from './OfferDraft';

type PriceFault = 'source.pub_744' | 'source.pub_746' | 'source.pub_747';

/** What is wrong with the highest price. Without the price of a line, 0 is no limit. */
export function highestPriceFault({ terms, freight, hasLinePrice }: OfferDraft): PriceFault | undefined {
  const highest = figure(terms.scrambleHighestPrice);
  if (highest === 0) return hasLinePrice ? 'source.pub_744' : undefined;
  if (hasLinePrice && freight.price && highest > figure(freight.price)) return 'source.pub_746';
  return highest < figure(terms.biddingLowestPrice) ? 'source.pub_747' : undefined;
}

/** 0 is no limit. */
export function isQuantityRangeRight({ terms }: OfferDraft): boolean {
  const highest = figure(terms.scramHighestNumber);
  return highest === 0 || highest >= figure(terms.scramLowestNumber);
}

/** No more is confirmed than there is, as far as both are counted in one unit. */
export function isAutoConfirmRight({ terms, bill, freight }: OfferDraft): boolean {
  const isByTruck = bill.unitType === GoodsUnitTypeEnum.Cube;
  const amount = figure(terms.autoComfirmQty);
  if (terms.autoConfirmType === ScrambleAutoConfirmEnum.Cub) return !isByTruck || amount <= figure(freight.quantity);
  return amount <= figure(isByTruck ? bill.residueQty : freight.quantity);
}

/** From this minute on, and before the end. */
export function isStartRight({ terms: { autoStartTime, autoEndTime, biddingTimeEnd } }: OfferDraft): boolean {
  if (!autoStartTime) return true;
  const [start, end] = [readTime(autoStartTime), autoEndTime || biddingTimeEnd];
  return !start.isBefore(now().startOf('minute')) && (!end || start.isBefore(readTime(end)));
}
