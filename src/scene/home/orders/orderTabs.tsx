/*
 * Describes the tabs of the order page as data: label, permission, chips and the list to render.
 * OrderHome filters the rows by `isShown`, turns the chips into those of the head, and calls
 * `renderBody` of the chosen row with the chosen values and a ref. The order here is the order on
 * screen, and the first row is also the fallback when no permitted tab is chosen.
 */
import type { ReactNode, Ref } from 'react';
import type { PagedListHandle } from '@/components/list/TabPagedList';
import { CarrierOrderSearchStatus } from '@/config/enums/carrierOrders';
import { FindGoodsOrderTypeEnum, IsOnlyShowOrderEnum } from '@/config/enums/grabbing';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import { getPagePermission } from '@/config/settings/limitPoints';
import type { TextKey } from '@/i18n/builtInTexts';
import { SeekGoods } from '@/scene/bidding/bids/SeekGoods';
import { HistoryOrder, ScramOrder } from '@/scene/bidding/grab/offers/offerLists';
import { CarrierOrderList } from '@/scene/dispatch/orders/CarrierTabs';

/**
 * Plain values, so that choices can be compared with `===`.
 */
export type ChipValue = string | number;

/** What the list of a tab is given. It loads anew when a filter changes; through `ref` the head refreshes and searches. */
export interface OrderBodyProps<Filter = ChipValue, Filter2 = ChipValue> {
  /**
   * Undefined when the tab has no such row of chips.
   */
  filter?: Filter;
  filter2?: Filter2;
  ref: Ref<PagedListHandle>;
}

export interface OrderTabRow<Filter = ChipValue, Filter2 = ChipValue> {
  /**
   * Also serves as the React key of the list, so it has to differ from tab to tab.
   */
  readonly label: TextKey;
  /**
   * A function and not a value, so the permission is asked at each render instead of once when the
   * module loads.
   */
  readonly isShown?: () => boolean;
  /**
   * Pairs in the order of display. The first pair is the one a tab begins with, so moving pairs
   * changes the starting filter.
   */
  readonly filter?: readonly (readonly [label: TextKey, value: Filter])[];
  readonly filter2?: readonly (readonly [label: TextKey, value: Filter2])[];
  /**
   * Left out, the tab can be searched; only an explicit false takes the search box away.
   */
  readonly hasSearch?: false;
  /**
   * Written as a method on purpose of typing: method parameters are compared loosely, so `tab` can
   * return a row with narrow filter types as a plain OrderTabRow. A property holding a function
   * would be rejected under strict function types.
   */
  renderBody(props: OrderBodyProps<Filter, Filter2>): ReactNode;
}

/** Gives the body the values of its own chips. */
const tab = <const Filter extends ChipValue, const Filter2 extends ChipValue>(
  row: OrderTabRow<Filter, Filter2>,
): OrderTabRow => row;

/** The first is there for everybody. */
export const orderTabs: readonly [OrderTabRow, ...OrderTabRow[]] = [
  tab({
    label: 'manage.ord_102',
    filter: [
      ['manage.his_43', CarrierOrderSearchStatus.None],
      ['manage.ord_103', CarrierOrderSearchStatus.WaitAccept],
      ['manage.ord_104', CarrierOrderSearchStatus.Running],
      ['manage.ord_105', CarrierOrderSearchStatus.Finish],
    ],
    // The chip's value goes in under the name `status`; the other bodies take the props as they
    // are.
    renderBody: ({ filter, ref }) => <CarrierOrderList status={filter} ref={ref} />,
  }),
  tab({
    label: 'manage.ord_108',
    isShown: () => GetUserAppLimitStore.isDeliverGoods,
    filter: [
      ['manage.ord_108_1', 0],
      ['manage.ord_108_2', 1],
    ],
    hasSearch: false,
    renderBody: (props) => <SeekGoods {...props} />,
  }),
  tab({
    label: 'manage.ord_109',
    isShown: () => getPagePermission('CarrierScrambleList'),
    filter: [
      ['manage.his_43', IsOnlyShowOrderEnum.None],
      ['manage.scr_29', IsOnlyShowOrderEnum.Normal],
      ['manage.scr_30', IsOnlyShowOrderEnum.Appointment],
      ['manage.cra_166_1', IsOnlyShowOrderEnum.BiddingPrice],
      ['manage.his_63', IsOnlyShowOrderEnum.TelReserve],
    ],
    filter2: [
      ['manage.his_70', FindGoodsOrderTypeEnum.None],
      ['manage.his_75', FindGoodsOrderTypeEnum.Distance],
    ],
    renderBody: (props) => <ScramOrder {...props} />,
  }),
  tab({
    label: 'manage.ord_110',
    isShown: () => getPagePermission('CarrierScrambleHistoryList'),
    renderBody: (props) => <HistoryOrder {...props} />,
  }),
];
