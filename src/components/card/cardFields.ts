import { decimal, type Amount } from '@/config/money/decimal';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';

export type Absent = null | undefined;

/** A contract that came with an order: its name, and its web address or the id of a stored file. */
export interface AttachedFile {
  agEnclosureName?: string;
  url?: string;
}

/** A line of an information card. */
export interface InfoRow {
  title: string;
  value: string | number | false | AttachedFile | Absent;
  /** A tap on the value dials it. */
  isPhone?: boolean;
  /** The value is where a contract lies: the address of an electronic one, or a file that came with the order. */
  isContract?: boolean;
}

/** A record with a card's fields over its own: `status` is then what the card says, no longer the wire value. */
export type Overlaid<Source, Fields> = Omit<Source, keyof Fields> & Fields;

/** What is missing leaves no trace. */
export const join = (...parts: readonly (string | number | Absent)[]) => parts.map((part) => part ?? '').join('');

/** Whether there is an amount to speak of. */
export const isAmount = (amount: Amount) => !decimal(amount).isZero();

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

/** A copy of the record with other fields over it. Where both hold a record, the two become one. */
export function cloneAndAdd<Source extends object, Fields extends object>(
  record: Source,
  fields: Fields,
): Overlaid<Source, Fields> {
  const copy = JSON.parse(JSON.stringify(record)) as Record<string, unknown>;
  for (const [key, value] of Object.entries(fields)) {
    const own = Object.hasOwn(copy, key) && copy[key];
    copy[key] = isObject(own) && isObject(value) ? cloneAndAdd(own, value) : value;
  }
  return copy as Overlaid<Source, Fields>;
}

/** Makes a card's mapper: the record with the fields of the card over it; nothing of a record without fields. */
export const overlay =
  <Source extends object, Fields extends object, More extends unknown[]>(
    fieldsOf: (record: Source, ...more: More) => Fields,
  ) =>
  <Own extends Source>(record: Own | Absent, ...more: More): Partial<Overlaid<Own, Fields>> =>
    record && Object.keys(record).length > 0
      ? (cloneAndAdd(record, fieldsOf(record, ...more)) as Partial<Overlaid<Own, Fields>>)
      : {};

/** The rows that have something to say. */
export const getSendInfoData = (rows: readonly InfoRow[]): InfoRow[] => rows.filter(({ value }) => value);

/** The rows of an information card, as a table of titles and values. */
export const infoRows = (table: readonly (readonly [title: TextKey, value: InfoRow['value']])[]): InfoRow[] =>
  table.map(([title, value]) => ({ title: text(title), value }));

export const contractRow = (title: string, value: InfoRow['value']): InfoRow => ({ title, value, isContract: true });

export const phoneRow = (value: string | false | Absent): InfoRow => ({
  title: text('components.car_58_1'),
  value,
  isPhone: true,
});
