import { decimal, figure, type Amount } from '@/config/money/decimal';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import type { Scramble } from '@/services/bill/scramble';

/** The publisher's limits. One of 0 is none. */
const limitsOf = (offer: Scramble) => ({
  lowest: figure(offer.scrambleLowestPrice),
  highest: figure(offer.scrambleHighestPrice) || Infinity,
});

/** Passes a price within the publisher's limits; of any other the user is told. */
export function demandWithinLimits(offer: Scramble, price: Amount, message: TextKey): boolean {
  const { lowest, highest } = limitsOf(offer);
  if (figure(price) >= lowest && figure(price) <= highest) return true;
  const max = highest === Infinity ? '∞' : (offer.scrambleHighestPrice ?? '');
  Toast.plain(text(message, { min: offer.scrambleLowestPrice || '0', max }));
  return false;
}

/** "95~110": so many percent around the offer's price, as far as the publisher's limits allow. */
export function bandText(offer: Scramble, fareScope: Amount): string {
  const { lowest, highest } = limitsOf(offer);
  const price = decimal(figure(offer.price));
  const scope = price.times(figure(fareScope)).div(100);
  return [Math.max(price.minus(scope).toNumber(), lowest), Math.min(price.plus(scope).toNumber(), highest)]
    .map(FormatDecimal.formatMoneyNumber)
    .join('~');
}
