import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { ScrambleAutoConfirmEnum, ScrambleClassEnum } from '@/config/enums/grabbing';
import { figure } from '@/config/money/decimal';
import { now, readTime } from '@/platform/chinaTime';
import type { OfferDraft } from './OfferDraft';

type PriceFault = 'source.pub_744' | 'source.pub_746' | 'source.pub_747';

/** What is wrong with the highest price. */
export function highestPriceFault({ terms, freight, hasLinePrice }: OfferDraft): PriceFault | undefined {
  const highest = figure(terms.scrambleHighestPrice);
  if (hasLinePrice && highest === 0) return 'source.pub_744';
  if (hasLinePrice && freight.price && highest > figure(freight.price)) return 'source.pub_746';
  return highest < figure(terms.biddingLowestPrice) ? 'source.pub_747' : undefined;
}

/** Left empty, there is no limit. */
export const isQuantityRangeRight = ({ terms: { scramHighestNumber, scramLowestNumber } }: OfferDraft): boolean =>
  !scramHighestNumber || figure(scramHighestNumber) >= figure(scramLowestNumber);

/** An order needs a reference price also where drivers name theirs; a plan doesn't. */
export const hasReferencePrice = ({ terms, freight }: OfferDraft): boolean =>
  terms.scrambleClass === ScrambleClassEnum.TelReserve || freight.price !== '';

/** No more is confirmed than there is, as far as both are counted in one unit. */
export function isAutoConfirmRight({ terms, bill, unitType, freight }: OfferDraft): boolean {
  const isByTruck = unitType === GoodsUnitTypeEnum.Cube;
  const amount = figure(terms.autoComfirmQty);
  if (terms.autoConfirmType === ScrambleAutoConfirmEnum.Cub) return !isByTruck || amount <= figure(freight.quantity);
  return amount <= (isByTruck ? (bill.residueQty ?? Infinity) : figure(freight.quantity));
}

/** From this minute on, and before the end. */
export function isStartRight({ terms: { autoStartTime, autoEndTime, biddingTimeEnd } }: OfferDraft): boolean {
  if (!autoStartTime) return true;
  const [start, end] = [readTime(autoStartTime), autoEndTime || biddingTimeEnd];
  return !start.isBefore(now().startOf('minute')) && (!end || start.isBefore(readTime(end)));
}
