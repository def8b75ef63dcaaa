import { decimal } from './decimal';
import { FormatDecimal } from './FormatDecimal';

/** Freight as a form holds it: the total is the quantity times the unit price. */
export interface Freight {
  readonly quantity: string;
  readonly price: string;
  readonly total: string;
  /** What the others follow: a price that comes from a line, or a total that was there before any price. */
  readonly fixed?: 'price' | 'total';
}

export const noFreight: Freight = { quantity: '', price: '', total: '' };

const isGiven = (amount: string) => decimal(amount).greaterThan(0);

const withTotal = (freight: Freight): Freight => {
  const { quantity, price } = freight;
  const isKnown = isGiven(quantity) && isGiven(price);
  return { ...freight, total: isKnown ? FormatDecimal.formatMoneyNumber(decimal(quantity).times(price)) : '0' };
};

const withPrice = (freight: Freight): Freight => {
  const { quantity, total } = freight;
  if (!isGiven(quantity)) return freight;
  return { ...freight, price: isGiven(total) ? FormatDecimal.formatMoneyNumber(decimal(total).div(quantity)) : '0' };
};

/** Takes a new value for one of the three, and lets another one follow. */
export function changeFreight(freight: Freight, change: Partial<Freight>): Freight {
  const next = { ...freight, ...change };
  if (next.fixed === 'price') return withTotal(next);
  if (change.total !== undefined) return withPrice({ ...next, fixed: undefined });
  if (change.price !== undefined) return withTotal({ ...next, fixed: undefined });
  // The price stays open until the last digit of the quantity has been typed.
  const isTotalFirst = next.fixed === 'total' || (!isGiven(next.price) && isGiven(next.total));
  return isTotalFirst ? withPrice({ ...next, fixed: 'total' }) : withTotal(next);
}

/** The same, but a quantity alone leaves the total empty. */
export function changeOpenFreight(freight: Freight, change: Partial<Freight>): Freight {
  const isAlone = !freight.price && !freight.total && Object.keys(change).join() === 'quantity';
  return isAlone ? { ...freight, ...change } : changeFreight(freight, change);
}
