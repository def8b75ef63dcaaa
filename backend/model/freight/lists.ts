import { decimal, sum } from '@/config/money/decimal';

import { page } from '../../answers';
import { chinaDay, day, isWithin } from '../../clock';
import type { Claim } from './documents';
import type { Numbered } from './ids';

/** Whether a filter lets a value through. Empty and "none" let all through; `groups` names filters that mean several. */
export const passes = (filter: string, value: unknown, groups: Readonly<Record<string, readonly unknown[]>> = {}) =>
  filter === '' || filter === 'none' || (groups[filter] ?? [filter]).includes(value);

/** What a search box looks through: numbers, names, places and plates. */
const searched = /(Code|Name|Address|MobileNo)$|^(carNo|trailerNo|plateNumber)/;

/** Whether a row has what was searched for, in the field named or in any that a search box looks through. */
export const mentions = (row: object, key: string, field = '') => {
  const wanted = key.trim().toLowerCase();
  const entries = Object.entries(row);
  const named = entries.filter(([name]) => name.toLowerCase() === field.toLowerCase());
  const fields = named.length > 0 ? named : entries.filter(([name]) => searched.test(name));
  return wanted === '' || fields.some(([, value]) => typeof value === 'string' && value.toLowerCase().includes(wanted));
};

/** The later of two that were made in the same second comes first too. */
export const newestFirst = <Doc extends Pick<Numbered, 'createdAt'>>(documents: readonly Doc[]) =>
  [...documents].reverse().sort((a, b) => b.createdAt.localeCompare(a.createdAt));

type ListQuery = Parameters<typeof page>[1] & Readonly<Partial<Record<string, string>>>;

/** Keeps the documents made in the range that a list or a counter asks for, under whichever keys it does. */
export const inRange = <Doc extends Pick<Numbered, 'createdAt'>>(
  documents: readonly Doc[],
  query: Readonly<Partial<Record<string, string>>>,
) => {
  const end = (side: 'Start' | 'End') =>
    [`Time${side}`, `Condition.Time${side}`, `Condition.BillDate${side}`, `Condition.OrderDate${side}`]
      .map((key) => query[key])
      .find(Boolean) ?? '';
  const [from, to] = [end('Start'), end('End')];
  return documents.filter(({ createdAt }) => isWithin(createdAt, from, to));
};

/** The answer of a list: the documents of the range asked for as rows, by rank and then newest first, searched and paged. */
export const listOf = <Doc extends Pick<Numbered, 'createdAt'>, Row extends object>(
  documents: readonly Doc[],
  query: ListQuery,
  rowOf: (document: Doc) => Row,
  rank: (document: Doc) => number = () => 0,
) => {
  const key = query['Condition.QueryKey'] || query['Condition.QueryContent'] || query['Condition.QueryVal1'] || '';
  const rows = newestFirst(inRange(documents, query))
    .sort((a, b) => rank(a) - rank(b))
    .map((document) => rowOf(document));
  return page(
    rows.filter((row) => mentions(row, key, query['Condition.FieldName'])),
    query,
  );
};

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
