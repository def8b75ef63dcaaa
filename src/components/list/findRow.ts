import { figure } from '@/config/money/decimal';
import type { Page } from '@/services/page';
import type { ListQuery } from './TabPagedList';

const PAGE_SIZE = 50;

/** Reads a row anew. The servers give it out only in its list, so this turns the pages until it comes. */
export async function findRow<Row>(
  request: (paging: ListQuery['paging']) => Promise<Page<Row> | null | undefined>,
  isWanted: (row: Row) => boolean,
): Promise<Row | undefined> {
  for (let SkipCount = 0; ; SkipCount += PAGE_SIZE) {
    const rows = (await request({ SkipCount, MaxResultCount: PAGE_SIZE }))?.items ?? [];
    const found = rows.find(isWanted);
    if (found || rows.length !== PAGE_SIZE) return found;
  }
}

type Shown = string | number | null | undefined;

const looksLike = (shown: unknown, value: Shown) =>
  typeof shown === 'number' ? shown === figure(value) : (shown ?? '') === (value ?? '');

/** Whether a listed row shows what was sent. A text that is lacking looks like an empty one. */
export const shows = <Row extends object>(row: Row, sent: { readonly [Name in keyof Row]?: Shown }): boolean =>
  Object.entries(sent).every(([name, value]) => looksLike(row[name as keyof Row], value as Shown));
