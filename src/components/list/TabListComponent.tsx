import { createRef } from 'react';
import { BaseScreen } from '../BaseScreen';
import type { NavBarProps } from '../NavBar';
import { CommonPage } from './CommonPage';
import type { PageRoute } from './PageSection';
import type { PagedList } from './TabPagedList';

export interface TabData {
  /** Without one there is no navigation bar. */
  readonly tabTitle: string;
  readonly routes: readonly PageRoute[];
  /** The tab that it opens with. */
  readonly firstIndex?: number;
  /** Shown in place of the tabs. */
  readonly singleRoute?: PagedList;
  readonly right?: Pick<NavBarProps, 'rightTitle' | 'onRight'>;
  /** Takes the place of leaving. */
  readonly tabBack?: () => void;
}

export interface TabListProps {
  /** Told when the user leaves: the opener's counts may have changed. */
  refreshData?: () => unknown;
}

/** The base of a screen that is a bar and tabs of paged lists: it only says which. */
export abstract class TabListComponent<Props = object> extends BaseScreen<Props & TabListProps> {
  protected override readonly takesBackKey = true;
  private readonly page = createRef<CommonPage>();
  private tabData?: TabData;

  /** Asked once, when the screen opens. */
  protected abstract getTabData(): TabData;

  /** Loads its lists anew. */
  onRefresh = () => this.page.current?.onRefresh();

  override onBack = () => {
    if (this.tabData?.tabBack) return this.tabData.tabBack();
    this.props.refreshData?.();
    this.close();
  };

  override renderView() {
    const { tabTitle, routes, firstIndex, singleRoute, right } = (this.tabData ??= this.getTabData());
    return (
      <CommonPage
        ref={this.page}
        data={[
          tabTitle ? { nav: { ...right, title: tabTitle, onBack: this.onBack } } : {},
          singleRoute ? { list: singleRoute } : { tab: { routes, firstIndex } },
        ]}
      />
    );
  }
}
