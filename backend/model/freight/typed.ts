import { decimal } from '@/config/money/decimal';

/** A quantity or price of a request, which may come as it was typed. What is no number gives 0. */
export const amountOf = (typed: unknown) => {
  const amount = typeof typed === 'number' || typeof typed === 'string' ? decimal(typed).toNumber() : 0;
  return Number.isFinite(amount) ? amount : 0;
};

/** A list of a request. What is no list gives none. */
export const itemsOf = <Item>(sent: readonly Item[] | undefined): readonly Item[] => (Array.isArray(sent) ? sent : []);
