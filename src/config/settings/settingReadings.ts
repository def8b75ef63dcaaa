import { extendObservable } from 'mobx';

/** How the text of a setting becomes a value, and what holds while there is none. */
export interface Reading<Value> {
  readonly initial: Value;
  readonly read: (text: string) => Value;
}

const flag = (read: (text: string) => boolean): Reading<boolean> => ({ initial: false, read });

export const is = (on: string) => flag((text) => text === on);
/** One of the values between commas. */
export const lists = (on: string) => flag((text) => text.split(',').includes(on));
/** The digits stand anywhere in the text. */
export const contains = (digits: string) => flag((text) => text.includes(digits));
export const text = (initial = ''): Reading<string> => ({ initial, read: (value) => value });
/** Values that each end in a semicolon; the last may do without. */
export const values: Reading<readonly string[]> = { initial: [], read: (list) => list.replace(/;$/, '').split(';') };

/** A table of settings: the field that holds each one, its key on the server, and how it is read. */
export type SettingTable = Readonly<Record<string, { readonly key: string; readonly reading: Reading<unknown> }>>;

/** The fields of a table with their values. */
export type SettingValues<Table extends SettingTable> = {
  -readonly [Field in keyof Table]: Table[Field]['reading'] extends Reading<infer Value> ? Value : never;
};

export const initialValues = <Table extends SettingTable>(table: Table) =>
  Object.fromEntries(
    Object.entries(table).map(([field, { reading }]) => [field, reading.initial]),
  ) as SettingValues<Table>;

/** A class with an observable field for each of these. */
export const withFields = <Fields extends object>(fields: Fields) =>
  class {
    constructor() {
      extendObservable(this, fields, undefined, { deep: false });
    }
  } as new () => Fields;

/** Writes what a setting feeds. Without a value the fields are as they were at the start. */
export function applySetting<Table extends SettingTable>(
  table: Table,
  target: SettingValues<Table>,
  key: string | undefined,
  value: string | null | undefined,
): void {
  for (const [field, { key: fedBy, reading }] of Object.entries(table)) {
    if (fedBy === key) Object.assign(target, { [field]: value == null ? reading.initial : reading.read(value) });
  }
}
