import { isAmount, join } from '@/components/card/cardFields';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';

export const labelled = (label: TextKey, value: string | number | undefined) => join(text(label), '：', value);

/** "95元/吨". A grab that names no price, as one by telephone, comes with 0: nobody drives for that. */
export const driverPriceText = ({ driverPrice, unitName }: { driverPrice?: number; unitName?: string }) =>
  isAmount(driverPrice) ? join(driverPrice, text('components.cre_9_1'), unitName && `/${unitName}`) : '';
