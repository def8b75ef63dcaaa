/*
 * Describes the tiles of the dashboard as data, which the blocks of both looks draw. A tile names
 * its texts, pictures and counter, says whether the user may open it, and knows how to open its
 * list. The tables are built once when the module loads, so whatever depends on the user stands in
 * functions that read the stores at render or at the press. Fleet and pending tiles pass an
 * enterprise gate before they open, whereas waybill and receipt tiles go straight to their lists.
 */
import type { ImageSourcePropType } from 'react-native';
import { Gate, isEnterprise } from '@/components/Gate';
import { TestBill } from '@/components/TestIds';
import { EnterpriseAuthTypeEnum } from '@/config/enums/certification';
import { ReceiptFilterStatus } from '@/config/enums/receipts';
import { ConsignmentSearchStatus } from '@/config/enums/waybills';
import { Images } from '@/config/pictures/images';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import { GlobalData } from '@/config/settings/GlobalData';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Loads } from '@/network/Loads';
import { Actions } from '@/platform/router';
import { AuthStore } from '@/stores/certification/AuthStore';
import { HomeStatisticsStore, type Counter } from '@/stores/home/HomeStatisticsStore';

const { home, bill, newui } = Images;

/** A way from the dashboard into a list. */
export interface Tile {
  /**
   * A key and not the text itself. It also serves as the React key of the tile, so it must be
   * unique within a table.
   */
  readonly title: TextKey;
  /** In the first look and in the second. */
  readonly image: ImageSourcePropType;
  readonly icon: ImageSourcePropType;
  /**
   * Names a field of the statistics store. `countOf` looks the number up at render, which keeps
   * this constant table free of stale counts.
   */
  readonly counter: Counter;
  readonly testID?: string;
  /** Always, if not told. */
  readonly hasPermission?: () => boolean;
  /** The list calls back when it is left. */
  readonly open: (refreshData?: () => void) => unknown;
}

/** A tile that says in words what it counts. */
export interface WordedTile extends Tile {
  readonly tips: TextKey;
  readonly unit: TextKey;
}

export interface BlockProps {
  /** Counts anew. */
  refreshData: () => void;
}

/** Nothing is counted for guests, drivers and whoever isn't certified. What is still to come is no 0. */
export const countOf = (counter: Counter): string =>
  String(HomeStatisticsStore[counter] ?? (isEnterprise() || !Loads.knows('account') ? '--' : 0));

/**
 * Only a missing function falls back to true. An answer of false stays false, as `??` replaces
 * nothing but null and undefined.
 */
export const isPermitted = (tile: Tile): boolean => tile.hasPermission?.() ?? true;

/**
 * A function, because the store's answer can change after this module has loaded.
 */
const hasFleet = () => AuthStore.canManageFleet;
/**
 * Ships need both the right to a fleet and the setting that shows them.
 */
const hasShips = () => hasFleet() && BusinessSettingStore.storeObj.isShowShip;

/** Invoices are asked for by those who pay. */
const isCarrierOnly = () =>
  !GlobalData.getIsDriver() && AuthStore.isAuthed && AuthStore.enterpriseAuthType === EnterpriseAuthTypeEnum.Carrier;

export const fleetTiles: readonly WordedTile[] = [
  {
    title: 'manage.ind_248',
    image: home.vehicle_management,
    icon: newui.icon_clgl,
    tips: 'manage.car_45',
    counter: 'carCount',
    unit: 'manage.car_45_1',
    hasPermission: hasFleet,
    // If the gate refuses, `&&` stops here and no scene is opened. The title is looked up at the
    // press, not when the table is built.
    open: (refreshData) =>
      Gate.enterprise() && Actions.open('CarsScene', { title: text('manage.ind_248'), refreshData }),
  },
  {
    title: 'manage.ind_251',
    image: home.driver_management,
    icon: newui.icon_sjgl,
    tips: 'manage.car_63',
    counter: 'driverCount',
    unit: 'manage.car_63_1',
    hasPermission: hasFleet,
    open: (refreshData) =>
      Gate.enterprise() && Actions.open('DriverScene', { title: text('manage.ind_251'), refreshData }),
  },
  {
    title: 'manage.ves_133',
    image: home.vessel_management,
    icon: newui.icon_cbgl,
    tips: 'manage.car_85',
    counter: 'shipCount',
    unit: 'manage.car_85_1',
    hasPermission: hasShips,
    open: (refreshData) => Gate.enterprise() && Actions.open('VesselManagement', { refreshData }),
  },
  {
    title: 'manage.shi_151',
    image: home.shipowner_management,
    icon: newui.icon_cdgl,
    tips: 'manage.car_103',
    counter: 'shipOwnerCount',
    unit: 'manage.car_63_1',
    hasPermission: hasShips,
    open: (refreshData) => Gate.enterprise() && Actions.open('ShipownerManagement', { refreshData }),
  },
];

export interface PendingTile extends WordedTile {
  /** Without permission; the other one, faded, if not told. */
  readonly imageDisabled?: ImageSourcePropType;
}

/**
 * What pending tiles have in common. It is spread first in each entry, so an entry can replace a
 * part: driver advances bring their own `tips` and keep this `unit`. Spread last, it would
 * overwrite them.
 */
const pending = { tips: 'components.alo_28', unit: 'components.alo_30' } as const;

/**
 * Stays complete for every user in the first look, where a tile without permission is greyed. The
 * second look filters it.
 */
export const pendingTiles: readonly PendingTile[] = [
  {
    ...pending,
    title: 'stores.alo_17',
    image: bill.driver_advance,
    icon: newui.icon_sjyf,
    tips: 'mine.pre_25',
    counter: 'driverRepaymentCount',
    hasPermission: hasFleet,
    open: (refreshData) => Gate.enterprise() && Actions.open('SupplementList', { refreshData }),
  },
  {
    ...pending,
    title: 'stores.hom_139',
    image: bill.driver_settlement,
    icon: newui.icon_sjjs,
    counter: 'waitSettleCount',
    // Has no `hasPermission`, so it looks open to everybody, and the gate decides at the press. A
    // driver is stopped there with a message.
    open: (refreshData) => Gate.enterprise() && Actions.open('SettlementTab', { refreshData }),
  },
  {
    ...pending,
    title: 'stores.hom_140',
    image: bill.invoicing_requisition,
    imageDisabled: bill.invoicing_requisition_disabled,
    icon: newui.icon_kpsq,
    counter: 'invoicingRequisitionCount',
    // Closes the tile only to a certified enterprise that is purely a carrier. For drivers and
    // those not certified this is true, and the gate below has the say.
    hasPermission: () => !isCarrierOnly(),
    open: (refreshData) => Gate.enterprise() && Actions.open('InvoicingList', { refreshData }),
  },
  {
    ...pending,
    title: 'stores.hom_141',
    image: bill.assist_processing,
    icon: newui.icon_xzcl,
    counter: 'exceptionCount',
    // The gates are asked in turn: the permission for exceptions matters only once the enterprise
    // gate has let the user through.
    open: (refreshData) =>
      Gate.enterprise() &&
      Gate.permission(GetUserAppLimitStore.ExceptionIndex) &&
      Actions.open('ExceptionTabs', { refreshData }),
  },
];

/** An enterprise that is on both sides sees its lists in a tab for each. */
const listProps = (title: TextKey, refreshData?: () => void) => ({
  title: text(title),
  isDoubleRole: AuthStore.enterpriseAuthType === EnterpriseAuthTypeEnum.ShipperAndCarrier,
  orderIdentity: AuthStore.orderIdentity,
  refreshData,
});

/**
 * The shared arguments of `waybills` and `receipts`, by position. Image and icon have the same
 * type, so the compiler would not notice if they were swapped.
 */
type Look = [title: TextKey, counter: Counter, image: ImageSourcePropType, icon: ImageSourcePropType];

/**
 * Makes a tile for one status of the waybill list. It sets no `hasPermission`, so such a tile is
 * open to everyone.
 */
const waybills = (status: ConsignmentSearchStatus, ...[title, counter, image, icon]: Look): Tile => ({
  title,
  counter,
  image,
  icon,
  // Opens without a gate, so the list is reachable even before the certification is known.
  // `listProps` runs at the press and therefore tells the user's side as it is then.
  open: (refreshData) => Actions.open('WayBillListTab', { ...listProps(title, refreshData), status }),
});

const { WaitAccept, GoingLoad, Loadable, OnRoad, Refused, Acceptance } = ConsignmentSearchStatus;

/**
 * The order is that of the cells, which the first look sets in two columns: the first and second
 * entries share the top row. The last entry is an ordinary waybill tile with a test ID added.
 */
export const waybillTiles: readonly Tile[] = [
  waybills(WaitAccept, 'stores.hom_159', 'consignmentWaitAcceptCount', home.order_transport, newui.icon_djd),
  waybills(GoingLoad, 'stores.hom_160', 'consignmentGoingLoadCount', home.loading_place, newui.icon_ddzhd),
  waybills(Loadable, 'stores.hom_161', 'consignmentLoadableCount', home.loading, newui.icon_wzc),
  waybills(OnRoad, 'stores.hom_162', 'consignmentOnRoadCount', home.in_transit, newui.icon_ysz),
  waybills(Refused, 'stores.hom_163', 'consignmentRefusedCount', home.refuse, newui.icon_bjjl),
  {
    ...waybills(Acceptance, 'stores.hom_164', 'consignmentAcceptanceCount', home.over, newui.icon_yqs),
    testID: TestBill.billSignedStatus,
  },
];

/**
 * The return type is left to be inferred. Declared as `Tile`, it would hide `status`, which the
 * receipts card needs for loading rows and as the key of its tabs.
 */
const receipts = (status: ReceiptFilterStatus, ...[title, counter, image, icon]: Look) => ({
  status,
  title,
  counter,
  image,
  icon,
  open: (refreshData?: () => void) => Actions.open('ReturnOrderListTab', { ...listProps(title, refreshData), status }),
});

/**
 * The first entry is the tab chosen when the dashboard opens. The card keeps these very objects in
 * its state and compares them by identity, so they must not be rebuilt at each render.
 */
export const receiptTiles = [
  receipts(ReceiptFilterStatus.Unconfirmed, 'stores.hom_177', 'receiptUnconfirmedCount', home.no_sure, newui.icon_wqr),
  receipts(ReceiptFilterStatus.Rejected, 'stores.hom_163', 'receiptRejectedCount', home.order_refuse, newui.icon_bjj),
  receipts(ReceiptFilterStatus.Finish, 'stores.hom_171', 'receiptFinishCount', home.sure, newui.icon_ywc),
] as const;
