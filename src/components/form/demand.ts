import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';

/** Passes what is right; of anything else the user is told. */
export function demand(isRight: boolean, message: TextKey, kind: 'fail' | 'info' | 'plain' = 'fail'): boolean {
  if (!isRight) Toast[kind](text(message));
  return isRight;
}
