import { useCallback, useEffect, useImperativeHandle, useRef, type ReactNode, type Ref } from 'react';
import { CommonList, type CommonListProps } from 'kiv-app-basic-module/CommonList';
import type { DateRange, PageRequest } from 'kiv-app-basic-module/CommonListController';
import { CommonUtil } from '@/config/CommonUtil';
import { quietly } from '@/network/quietly';
import { AppEvent, AppEventBus, type AppEvents } from '@/platform/AppEventBus';
import type { Page } from '@/services/page';
import { useAppEvent } from '../hooks';

/** What the user has narrowed a list to, and which of its rows are wanted. */
export interface ListQuery extends DateRange {
  readonly queryKey: string;
  readonly paging: { readonly SkipCount: number; readonly MaxResultCount: number };
}

/** What a row knows of its list. */
export interface RowPlace {
  readonly index: number;
  /** Loads the list anew, and a little later the other tabs of its page. */
  readonly onRefresh: () => void;
}

type ListLook = Pick<
  CommonListProps<object>,
  | 'timeViewType'
  | 'dateType'
  | 'inputDate'
  | 'isShowSearch'
  | 'skipsSameSearch'
  | 'placeholder'
  | 'changeText'
  | 'header'
  | 'emptyView'
>;

/** A paged list of the server, as data. It has a search box, unless it says otherwise. */
export interface PagedList<Row extends object = object> extends ListLook {
  requestApi(query: ListQuery): Promise<Page<Row> | null | undefined>;
  renderItem(row: Row, place: RowPlace): ReactNode;
  /** The key of rows that have no `id`, but buttons: each stays with its record when the list loads anew. */
  keyOf?(row: Row): string | undefined;
  /** Ten, if not told. */
  readonly pageSize?: number;
  /** What else its request reads, such as a chosen status: the list loads anew when this changes. */
  readonly filter?: string;
  /** Further events than `updateList`, which every list follows. */
  readonly refreshOn?: readonly (keyof AppEvents)[];
}

/** Gives `renderItem` the rows of `requestApi`, in a place that takes lists of any rows. */
export const pagedList = <Row extends object>(list: PagedList<Row>): PagedList => list;

/** A query in the keys that most long lists of the server share. */
export const listConditions = ({ queryKey, startTime, endTime, paging }: ListQuery) => ({
  'Condition.TimeStart': startTime,
  'Condition.TimeEnd': endTime,
  'Condition.SearchType': 'none',
  'Condition.QueryVal1': queryKey,
  'Condition.SortWay': 'none',
  'Condition.SecSortWay': 'none',
  'Condition.ThirdSortWay': 'none',
  ...paging,
});

export interface PagedListHandle<Row = object> {
  getRows(): readonly Row[];
  onRefresh(): void;
  /** Loads the list anew behind the rows on screen, unless its owner does so by itself. */
  lookAgain(): void;
  search(text: string): void;
}

interface TabPagedListProps<Row extends object> extends PagedList<Row> {
  ref?: Ref<PagedListHandle>;
  /** A row has changed, and loads this list anew: others may show it, too. */
  onRowChange?: () => void;
}

/** Draws a `PagedList`: in a tab, on a page, or wherever a screen puts it. */
export function TabPagedList<Row extends object>(props: TabPagedListProps<Row>) {
  const { requestApi, renderItem, keyOf, pageSize = CommonUtil.PAGE_SIZE_TEN, filter, refreshOn, ref } = props;
  const { timeViewType, dateType, inputDate, isShowSearch = true, placeholder, changeText, header, emptyView } = props;
  const list = useRef<CommonList<Row>>(null);
  // Who has changed something has been told so: a list that can't be had then says it by itself.
  const onRefresh = useCallback(() => quietly(() => list.current?.onRefresh()), []);

  useImperativeHandle(
    ref,
    () => ({
      getRows: () => list.current?.getRows() ?? [],
      onRefresh,
      lookAgain: () => list.current?.lookAgain(),
      search: (text) => list.current?.search(text),
    }),
    [onRefresh],
  );

  const shownFilter = useRef(filter);
  useEffect(() => {
    if (shownFilter.current === filter) return;
    shownFilter.current = filter;
    list.current?.search(list.current.controller.queryKey);
  }, [filter]);

  useEffect(() => {
    const subscriptions = refreshOn?.map((event) => AppEventBus.addListener(event, onRefresh));
    return () => subscriptions?.forEach((subscription) => subscription.remove());
  }, [refreshOn, onRefresh]);
  // News of one way is for the list of plans, which knows the way that it shows.
  useAppEvent(AppEvent.updateList, (way) => way || list.current?.lookAgain());

  const fetchPage = async ({ page, queryKey, startTime, endTime, ...answer }: PageRequest<Row>) => {
    const paging = { SkipCount: page * pageSize, MaxResultCount: pageSize };
    const rows = await requestApi({ queryKey, startTime, endTime, paging });
    // No page is no empty one: what is shown stays.
    if (rows) answer.successCallback(rows.items, pageSize);
    else answer.failureCallback();
  };
  const { onRowChange } = props;
  const renewFromRow = useCallback(() => {
    onRowChange?.();
    onRefresh();
  }, [onRowChange, onRefresh]);
  const drawRow = useCallback(
    ({ item, index }: { item: Row; index: number }) => renderItem(item, { index, onRefresh: renewFromRow }),
    [renderItem, renewFromRow],
  );

  return (
    <CommonList<Row>
      ref={list}
      {...{ timeViewType, dateType, inputDate, isShowSearch, placeholder, changeText, header, emptyView }}
      skipsSameSearch={props.skipsSameSearch}
      onFetch={fetchPage}
      renderItem={drawRow}
      createKey={keyOf && (({ item }) => keyOf(item))}
    />
  );
}
