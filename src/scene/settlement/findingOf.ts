import type { Finding } from '@/components/buttons/sendOnce';
import { type Amount, decimal } from '@/config/money/decimal';

/**
 * What the growth of a freight's paid sum says of one's own payment, which adds between `least` and `most` to it. Less
 * is a colleague's alone; more holds a colleague's, with one's own or without.
 */
export function findingOf(growth: Amount, least: number, most = least): Finding {
  const grown = decimal(growth);
  if (grown.lte(0) || grown.lt(decimal(least))) return false;
  return grown.lte(decimal(most)) || 'appLogisticsHint:toast.paidwithothers';
}
