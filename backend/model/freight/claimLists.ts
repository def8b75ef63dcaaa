import { decimal, sum } from '@/config/money/decimal';

import { chinaDay, day } from '../../clock';
import { newestFirst } from '../../lists';
import type { Claim } from './documents';

/** The mean of the prices named. */
export const averagePrice = (claims: readonly Claim[]) =>
  decimal(sum(...claims.map(({ price }) => price)))
    .div(claims.length || 1)
    .toDecimalPlaces(2)
    .toNumber();

/** Bids or grabs in the order asked for, by default the newest first. */
export const sortedClaims = <Doc extends Claim>(claims: readonly Doc[], orderType: string | undefined) => {
  const average = averagePrice(claims);
  const deviation = ({ price }: Claim) => Math.abs(price - average);
  const keys: Partial<Record<string, (claim: Claim) => number>> = {
    priceAsc: ({ price }) => price,
    priceDesc: ({ price }) => -price,
    averageDisAsc: deviation,
    averageDesc: (claim) => -deviation(claim),
  };
  const key = keys[orderType ?? ''] ?? (() => 0);
  const sorted = newestFirst(claims).sort((a, b) => key(a) - key(b));
  return orderType === 'timeAsc' ? sorted.reverse() : sorted;
};

/** The winners of the last days, today being one of them, for the public board. */
export const recentWinners = <Doc extends Claim>(claims: readonly Doc[], now: number, days: string) => {
  const from = chinaDay(now - Math.max(Number(days) - 1 || 0, 0) * day);
  return newestFirst(claims.filter(({ decidedAt = '' }) => decidedAt >= from));
};
