import type { ReactElement, ReactNode } from 'react';
import type { CommonListProps } from 'kiv-app-basic-module/CommonList';
import type { RequestSteps } from '../buttons/RequestRunner';
import type { RowDescriptor, ValueChangedHandler } from '../form/RowDescriptor';
import type { NavBarProps } from '../NavBar';
import type { TabRoute } from './KivIndicator';
import type { ListLook, PageArguments } from './TabPagedList';

/** A row as the server sends it. A page described as data is drawn for rows of any kind. */
type Row = never;

/** One tab: its list, and whatever else its rows and requests read of it. */
export interface PageRoute extends TabRoute, ListLook {
  requestApi(route: never, queryKey: string, page: number, ...rest: PageArguments<object>): unknown;
  renderItem(record: Row, index: number): ReactNode;
}

interface ListSection extends Pick<
  CommonListProps<object>,
  | 'timeViewType'
  | 'dateType'
  | 'inputDate'
  | 'isShowSearch'
  | 'placeholder'
  | 'changeText'
  | 'emptyView'
  | 'showsVerticalScrollIndicator'
> {
  requestApi(queryKey: string, page: number, ...rest: PageArguments<object>): unknown;
  renderItem(item: Row, index: number): ReactNode;
  /** Takes over the search of the list's own box. */
  onSearch?: (text: string) => void;
  header?: () => ReactElement | null;
}

/** What each kind of section reads. */
export interface PageSections {
  nav: NavBarProps;
  tab: { routes: readonly PageRoute[] };
  search: { onSearch?: (text: string) => void };
  list: ListSection;
  row: { data?: readonly RowDescriptor[]; valueChangedHandler?: ValueChangedHandler };
  /** Sends only when the page has a form and the form passes its checks. */
  btn: Pick<RequestSteps, 'isCanRequest' | 'requestPromise' | 'dealResponse'> & { text?: string };
  base: { view: () => ReactNode };
  custom: { view: () => ReactNode };
}

export type PageSectionKind = keyof PageSections;

/** One section of a page: its kind and what that kind reads. An empty one draws nothing. */
export type PageSection =
  { [Kind in PageSectionKind]: { [Name in Kind]: PageSections[Kind] } }[PageSectionKind] | Record<never, never>;
