import { action, compareShallow, observableRef } from 'mobx';
import { tipsOf } from './checkStatus';
import type { RowDescriptor, RowServerError } from './RowDescriptor';

type Row = Readonly<RowDescriptor>;

/** What is wrong with a value. Another value, however it came, is free of it. */
interface Mark {
  text: string;
  value: unknown;
}

/** A row, and the name under which the form knows it. */
export interface RowEntry {
  id: string;
  row: RowDescriptor;
}

export const valueOf = ({ initValue, select, propertyEnclosure, images, attachmentData }: Row) =>
  initValue ?? select ?? propertyEnclosure ?? images?.slice() ?? attachmentData?.map(({ values }) => values);

/** The marks of a form: on the row that failed its check, and on those that the server named. */
export class FormErrors {
  @observableRef private accessor failed: { id: string; mark: Mark } | undefined;
  @observableRef private accessor refused: ReadonlyMap<string, Mark> = new Map();
  /** The rows that the last answer named stay in view while the user mends them. */
  @observableRef private accessor named: ReadonlySet<string> = new Set();

  textOf(id: string, row: Row): string {
    const mark = this.failed?.id === id ? this.failed.mark : this.refused.get(id);
    return mark && compareShallow(mark.value, valueOf(row)) ? mark.text : '';
  }

  hasFailed(id: string): boolean {
    return this.failed?.id === id;
  }

  isNamed(id: string): boolean {
    return this.named.has(id);
  }

  @action fail({ id, row }: RowEntry, text: string): void {
    this.failed = { id, mark: { text, value: valueOf(row) } };
  }

  @action pass(): void {
    this.failed = undefined;
  }

  /** Marks the rows that the server's errors name; returns the first. */
  @action refuse(errors: readonly RowServerError[], entries: readonly RowEntry[]): RowEntry | undefined {
    const texts = new Map(errors.map(({ serverName, errMsg }) => [serverName, errMsg]));
    const wrong = entries.filter(({ row }) => row.serverName && texts.has(row.serverName));
    this.refused = new Map(
      wrong.map(({ id, row }) => [id, { text: texts.get(row.serverName!) || tipsOf(row), value: valueOf(row) }]),
    );
    this.named = new Set(this.refused.keys());
    return wrong[0];
  }

  /** The user has seen to the row. */
  @action forget(id: string): void {
    if (this.failed?.id === id) this.failed = undefined;
    if (this.refused.has(id)) this.refused = new Map([...this.refused].filter(([other]) => other !== id));
  }
}
