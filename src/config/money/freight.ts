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

/**
 * What follows is written when it is read: the operator's decimals may come later. Here a spread would do so at once.
 */
const withTotal = ({ quantity, price, fixed }: Freight): Freight => {
  const total = isGiven(quantity) && isGiven(price) ? decimal(quantity).times(price) : 0;
  return {
    quantity,
    price,
    fixed,
    get total() {
      return FormatDecimal.formatMoneyNumber(total);
    },
  };
};

const withPrice = (freight: Freight): Freight => {
  const { quantity, total, fixed } = freight;
  if (!isGiven(quantity)) return freight;
  const price = isGiven(total) ? decimal(total).div(quantity) : 0;
  return {
    quantity,
    get price() {
      return FormatDecimal.formatMoneyNumber(price);
    },
    total,
    fixed,
  };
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
