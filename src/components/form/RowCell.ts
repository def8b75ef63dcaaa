import { compareShallow, isObservableArray, isObservableObject } from 'mobx';
import type { ComponentRef } from 'react';
import type { View } from 'react-native';
import type { FormErrors, RowEntry } from './FormErrors';
import type { FormHandle, RowDescriptor, RowInput } from './RowDescriptor';

/** What a form keeps of its rows. */
export interface FormOfRows extends FormHandle {
  readonly cells: Map<string, RowCell>;
  readonly errors: FormErrors;
  /** The server may name a row that its owner hides: the user has to see it to mend it. */
  isShown(entry: RowEntry): boolean;
}

type Fields = Record<string, unknown>;
type Call = (...args: unknown[]) => unknown;

/** A store may change a list or a record in place: a copy observes its entries, and can be compared with the next. */
function copyOf(value: unknown): unknown {
  if (isObservableArray(value)) return value.slice();
  const isRecord = isObservableObject(value) && Object.getPrototypeOf(value) === Object.prototype;
  return isRecord ? { ...(value as object) } : value;
}

/** A row's place in its form, from the first drawing to the last: what it was drawn from, where it stands, its input. */
export class RowCell {
  view: ComponentRef<typeof View> | null = null;
  input: RowInput | null = null;

  private source!: RowDescriptor;
  private drawn?: RowDescriptor;
  private readonly calls: Record<string, Call> = {};

  constructor(
    private readonly form: FormOfRows,
    readonly id: string,
  ) {}

  /** Takes the row's place in the form, and gives it up when the row goes. */
  setView = (view: ComponentRef<typeof View>) => {
    this.view = view;
    this.form.cells.set(this.id, this);
    return () => {
      this.view = null;
      if (this.form.cells.get(this.id) === this) this.form.cells.delete(this.id);
    };
  };

  /**
   * The fields of the row as they are now. It is the same record as long as nothing that is drawn differs, and its
   * functions stay the same and call those of the latest descriptor: a row that has not changed isn't drawn again.
   */
  resolve(source: RowDescriptor): RowDescriptor {
    this.source = source;
    const row: Fields = {};
    // What `render` returns is unknown until it is called.
    let isSame = this.drawn !== undefined && !('render' in source);
    const drawn = this.drawn as Fields | undefined;
    for (const [key, value] of Object.entries(source)) {
      row[key] = typeof value === 'function' && key !== 'render' ? this.callOf(key) : copyOf(value);
      isSame &&= compareShallow(drawn?.[key], row[key]);
    }
    isSame &&= Object.keys(row).length === Object.keys(drawn ?? {}).length;
    if (!isSame) this.drawn = row as unknown as RowDescriptor;
    return this.drawn!;
  }

  commit = (value: unknown, index = 0): void => {
    this.form.errors.forget(this.id);
    this.form.onChange(this.source, value, index);
  };

  setInput = (input: RowInput | null): void => {
    this.input = input;
  };

  private callOf(key: string): Call {
    return (this.calls[key] ??= (...args) => {
      const call = (this.source as unknown as Fields)[key];
      return typeof call === 'function' ? call(...args) : undefined;
    });
  }
}
