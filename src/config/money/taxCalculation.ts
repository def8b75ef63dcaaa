import type { TaxTerms } from '@/services/bill/order';
import { type Amount, figure, sum } from './decimal';
import { FormatDecimal } from './FormatDecimal';
import { splitPrice } from './serviceFee';

/** The hints beside a price while it is typed. */
export function taxCalculation(source: TaxTerms, price: Amount, quantity?: Amount) {
  const { net, fee } = splitPrice(source, price);
  return {
    /** In percent. */
    taxRate: String(figure(source.taxRate)),
    /** The unit price without the service fee, and with it. */
    notTax: FormatDecimal.formatMoneyNumber(net),
    freightTax: FormatDecimal.formatMoneyNumber(sum(net, fee)),
    /** The fee of the whole quantity. */
    taxAtion: FormatDecimal.formatMoneyNumber(fee * figure(quantity)),
  };
}
