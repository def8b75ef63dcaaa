import { actionBound, computed, observableRef } from 'mobx';
import type { CommonList } from 'kiv-app-basic-module/CommonList';

type Row = object;

interface SelectionRules {
  /** The field that tells one row from another. */
  readonly contrastName: string;
  /** What is chosen at first. */
  readonly selectCarList: readonly Row[];
  isEnableSelect?(row: Row): unknown;
}

/** The rows of a list that are chosen. */
export class RowSelection {
  @observableRef accessor chosen: readonly Row[];
  @observableRef private accessor list: CommonList<Row> | null = null;

  constructor(private readonly rules: SelectionRules) {
    this.chosen = rules.selectCarList;
  }

  private idOf = (row: Row): unknown => (row as Readonly<Record<string, unknown>>)[this.rules.contrastName];

  @computed private get ids(): ReadonlySet<unknown> {
    return new Set(this.chosen.map(this.idOf));
  }

  @computed private get selectable(): readonly Row[] {
    return this.list?.getRows().filter(this.isSelectable) ?? [];
  }

  /** As many are chosen as the list offers so far. */
  @computed get isAll(): boolean {
    return this.selectable.length > 0 && this.chosen.length === this.selectable.length;
  }

  /** For a list that draws the rows. */
  keyOf = (row: Row): string => String(this.idOf(row));

  isSelectable = (row: Row): boolean => !this.rules.isEnableSelect || !!this.rules.isEnableSelect(row);

  has(row: Row): boolean {
    return this.ids.has(this.idOf(row));
  }

  @actionBound setList(list: CommonList<Row> | null) {
    this.list = list;
  }

  @actionBound toggle(row: Row) {
    const id = this.idOf(row);
    this.chosen = this.has(row) ? this.chosen.filter((other) => this.idOf(other) !== id) : [...this.chosen, row];
  }

  @actionBound toggleAll() {
    this.chosen = this.isAll ? [] : this.selectable;
  }
}
