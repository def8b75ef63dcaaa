import type { ListQuery } from './TabPagedList';
import type { Page } from '@/services/page';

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
