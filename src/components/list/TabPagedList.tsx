import { useRef, type ReactNode } from 'react';
import { CommonList, type CommonListProps } from 'kiv-app-basic-module/CommonList';
import type { PageRequest } from 'kiv-app-basic-module/CommonListController';
import type { TabRoute } from './KivIndicator';

/** The fields of a tab's route that its list reads. */
export type ListLook = Pick<CommonListProps<object>, 'timeViewType' | 'dateType' | 'inputDate' | 'placeholder'>;

/** How the lists of described pages ask for one of their pages. */
export type PageArguments<Row> = [
  successCallback: PageRequest<Row>['successCallback'],
  failureCallback: PageRequest<Row>['failureCallback'],
  startTime: string,
  endTime: string,
];

/** What a row of a tab is drawn from: the tab's fields, the way to load its list anew, and the server's row. */
export type TabRow<Route, Row> = Route & { onRefresh: () => void } & Row;

export interface TabPagedListProps<Row extends object, Route extends TabRoute & ListLook> {
  requestApi?: (page: number, queryKey: string, ...rest: PageArguments<Row>) => unknown;
  renderItem: (record: TabRow<Route, Row>, index: number) => ReactNode;
  sourceData: Route;
}

/** The searchable list of one tab. */
export function TabPagedList<Row extends object, Route extends TabRoute & ListLook>({
  requestApi,
  renderItem,
  sourceData,
}: TabPagedListProps<Row, Route>) {
  const list = useRef<CommonList<Row>>(null);
  const onRefresh = () => list.current?.onRefresh();
  const { timeViewType, dateType, inputDate, placeholder } = sourceData;
  return (
    <CommonList<Row>
      ref={list}
      {...{ timeViewType, dateType, inputDate, placeholder }}
      isShowSearch
      onFetch={({ page, queryKey, successCallback, failureCallback, startTime, endTime }) =>
        requestApi?.(page, queryKey, successCallback, failureCallback, startTime, endTime)
      }
      renderItem={({ item, index }) => renderItem({ ...sourceData, onRefresh, ...item }, index)}
    />
  );
}
