import type { TabData } from '@/components/list/TabListComponent';
import type { PagedList } from '@/components/list/TabPagedList';
import { OrderIdentityEnum } from '@/config/enums/documents';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { isSure } from '@/network/take';
import { DateType, TimeViewType } from '@/platform/ListDateUtils';
import { AuthStore } from '@/stores/certification/AuthStore';

/** From which sides an enterprise sees its waybills and receipts. */
export interface Sides {
  /** It ships and carries: it has a tab for each side, and one for both. */
  isDoubleRole?: boolean;
  orderIdentity?: OrderIdentityEnum;
}

const tabs = [
  ['All', 'manage.his_43', OrderIdentityEnum.None],
  ['Carrier', 'manage.ret_57', OrderIdentityEnum.Carrier],
  ['Broker', 'manage.ret_66', OrderIdentityEnum.Shipper],
] as const;

/** A list of the last half year for each side. */
export function sideTabs(title: TextKey, sides: Sides, listFor: (side: OrderIdentityEnum) => PagedList): TabData {
  const routeFor = (side: OrderIdentityEnum) => ({
    ...listFor(side),
    timeViewType: TimeViewType.按天视图,
    dateType: DateType.半年,
    placeholder: text('manage.inv_36'),
  });
  return {
    tabTitle: text(title),
    routes: tabs.map(([key, name, side]) => ({ key, title: text(name), ...routeFor(side) })),
    singleRoute: sides.isDoubleRole ? undefined : routeFor(sides.orderIdentity ?? OrderIdentityEnum.None),
  };
}

/** What a driver is paid is no business of an enterprise that only ships. A list may open before that is known. */
export function hiddenPrice({ orderIdentity }: Sides) {
  const isShipper = [orderIdentity, AuthStore.orderIdentity].includes(OrderIdentityEnum.Shipper);
  return (isShipper || !isSure('certification')) && { price: '/' };
}
