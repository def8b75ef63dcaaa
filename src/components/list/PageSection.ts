import type { ReactNode } from 'react';
import type { RequestSteps } from '../buttons/RequestRunner';
import type { RowDescriptor, ValueChangedHandler } from '../form/RowDescriptor';
import type { NavBarProps } from '../NavBar';
import type { TabRoute } from './KivIndicator';
import type { PagedList } from './TabPagedList';

/** One tab and its list. */
export interface PageRoute extends TabRoute, PagedList {}

/** What each kind of section reads. */
export interface PageSections {
  nav: NavBarProps;
  tab: { routes: readonly PageRoute[]; firstIndex?: number };
  search: { onSearch?: (text: string) => void };
  list: PagedList;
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
