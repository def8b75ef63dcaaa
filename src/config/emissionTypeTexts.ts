import type { TextKey } from '@/i18n/builtInTexts';
import type { EmissionTypeEunm } from './enums/cars';

/** What each emission standard is called, the strictest first. */
export const emissionTypeTexts: Readonly<Record<EmissionTypeEunm, TextKey>> = {
  国Ⅵ: 'stores.cre_131',
  国Ⅴ: 'stores.cre_131_1',
  国Ⅳ: 'stores.cre_131_2',
  国Ⅲ: 'stores.cre_131_3',
  国Ⅱ: 'stores.cre_131_4',
  国Ⅰ: 'stores.cre_131_5',
};
