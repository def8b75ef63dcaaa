/** One page of a server's list. Only a few lists count their rows. */
export interface Page<Row> {
  items?: Row[];
  totalCount?: number;
}

/** The query keys with which the lists behind pickers filter and page. */
export const filterAndPage = [
  'Condition.FilterKey',
  'Condition.OrgCode',
  'Condition.GoodsCategoryId',
  'SkipCount',
  'MaxResultCount',
] as const;

/** The query keys with which the long lists search, sort and page. */
export const searchSortPage = [
  'Condition.FieldName',
  'Condition.SearchType',
  'Condition.QueryVal1',
  'Condition.QueryVal2',
  'Condition.SortBy',
  'Condition.SortWay',
  'Condition.SecSortBy',
  'Condition.SecSortWay',
  'Condition.ThirdSortBy',
  'Condition.ThirdSortWay',
  'SkipCount',
  'MaxResultCount',
] as const;
