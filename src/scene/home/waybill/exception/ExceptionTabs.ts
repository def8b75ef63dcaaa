/*
 * Builds the tabbed list of exceptions from a fixed table. Each entry names the permission it
 * needs and the list it shows; entries without that permission are dropped, and the rest get the
 * same paging, dates and search hint.
 */
import { TabListComponent, type TabListProps } from '@/components/list/TabListComponent';
import { CommonUtil } from '@/config/CommonUtil';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import { text } from '@/i18n/TranslateFactory';
import { DateType, TimeViewType } from '@/platform/ListDateUtils';
import { orderList, reportList, waybillList } from './exceptionLists';
import { ExceptionEnum } from './ExceptionStore';

declare module '@/platform/router' {
  interface SceneProps {
    ExceptionTabs: TabListProps;
  }
}

/**
 * The order here is the order of the tabs. `as const` keeps each `right` a literal, so it can
 * index the permission store and a misspelt name fails to compile.
 */
const tabs = [
  { key: ExceptionEnum.Driver, title: 'manage.exc_220', right: 'ExceptionDriverExceptionList', list: reportList },
  { key: ExceptionEnum.Carrier, title: 'manage.exc_233', right: 'ExceptionCarrierOrderList', list: orderList },
  { key: ExceptionEnum.Order, title: 'manage.exc_245', right: 'ExceptionConsignmentList', list: waybillList },
] as const;

/** What needs help: a tab for each kind of exception that the account may see. */
export class ExceptionTabs extends TabListComponent {
  protected override getTabData() {
    // The list is spread first, so the settings after it win over its own of the same name.
    const routes = tabs
      .filter(({ right }) => GetUserAppLimitStore[right])
      .map(({ key, title, list }) => ({
        ...list,
        key,
        title: text(title),
        pageSize: CommonUtil.PAGE_SIZE_TWENTY,
        timeViewType: TimeViewType.按天视图,
        dateType: DateType.半年,
        placeholder: text('manage.inv_36'),
      }));
    // A single permitted tab lends its title to the page. With several, or with none at all, the
    // general title is used and singleRoute stays undefined.
    const singleRoute = routes.length === 1 ? routes[0] : undefined;
    return { tabTitle: singleRoute?.title ?? text('manage.con_141'), routes, singleRoute };
  }
}
