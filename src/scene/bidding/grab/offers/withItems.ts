import type { Page } from '@/services/page';

/** An answer without its list is none: the list keeps the rows that it shows, and offers to ask again. */
export const withItems = <Row>(page: Page<Row> | null | undefined): Page<Row> | Promise<never> =>
  page?.items ? page : Promise.reject([]);
