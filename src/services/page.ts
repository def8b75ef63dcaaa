/** One page of a server's list. Only a few lists count their rows. */
export interface Page<Row> {
  items?: Row[];
  totalCount?: number;
}
