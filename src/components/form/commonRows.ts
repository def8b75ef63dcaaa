import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { row } from './row';
import type { PickerSpec, RowSpecs } from './RowSpec';

/** Ends a card of rows. */
export const gapRow = () => row('line', { thickness: 8, style: { backgroundColor: 'transparent' } });

/** A fact that is only shown: all of it. */
export const shownRow = (
  label: TextKey,
  value: RowSpecs['input']['value'],
  more?: Pick<RowSpecs['input'], 'isShown' | 'unit'>,
) => row('input', { label, value, editable: false, multiline: true, ...more });

export const yesNoText = (isYes: unknown) => text(isYes ? 'stores.add_270' : 'stores.adj_159');

export const yesNoRow = (spec: Omit<PickerSpec<boolean>, 'entries' | 'text'>) =>
  row<boolean>('picker', { ...spec, entries: [true, false], text: yesNoText });
