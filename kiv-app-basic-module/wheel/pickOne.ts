import type { OverlayHandle } from '@/platform/overlays';
import { pickFromWheels } from './WheelPicker';

export interface SingleChoice<Entry> {
  title?: string;
  entries: readonly Entry[];
  text?: (entry: Entry) => string;
  /** Where the wheel stands at first; at the top for what is no entry. */
  chosen?: Entry;
  onConfirm: (entry: Entry, index: number) => void;
}

/** Has the user choose one entry of a short list. */
export const pickOne = <Entry>({
  title = '',
  entries,
  text = String,
  chosen,
  onConfirm,
}: SingleChoice<Entry>): OverlayHandle =>
  pickFromWheels<Entry>({
    title,
    columns: [{ name: title, entries: () => entries, text }],
    chosen: chosen === undefined ? [] : [chosen],
    onConfirm: ([entry]) => entry !== undefined && onConfirm(entry, entries.indexOf(entry)),
  });
