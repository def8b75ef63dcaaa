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
  // The wheel holds places, so that two entries that read alike stay two.
  pickFromWheels<number>({
    title,
    columns: [{ name: title, entries: () => [...entries.keys()], text: (index) => text(entries[index]!) }],
    chosen: chosen === undefined ? [] : [entries.indexOf(chosen)],
    onConfirm: ([index]) => index !== undefined && onConfirm(entries[index]!, index),
  });
