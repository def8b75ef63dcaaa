/*
 * Declares the data shapes and the endpoint table for confirming or refusing the return receipts
 * of waybills. The carrier and the shipper have separate calls for each decision, but both sides
 * share one body type for a refusal and one for a confirmation. `getReceiptList` gives pages of
 * `Receipt`, and a row's `consignmentId` then leads to `getDetail`, which adds goods, containers
 * and driver data.
 */
import type { VehiclesType } from '@/config/enums/cars';
import type { FlowAuthStatusEnum } from '@/config/enums/documents';
import type { GoodsUnitTypeEnum } from '@/config/enums/goods';
import type { SourceOrderPattern } from '@/config/enums/plans';
import type { ReceiptStatusEnum } from '@/config/enums/receipts';
import { client, get, post } from '@/network/operation';
import { searchSortPage, type Page } from '../page';
import type { CarrierAcceptance, Waybill } from './consignment';
import type { OrderContainer } from './order';

/** A waybill's return receipt. */
export interface Receipt extends Waybill {
  /**
   * The key that ties a row to the other calls: `getDetail` takes it and `ReceiptRefusal` carries
   * it.
   */
  consignmentId: string;
  receiptStatus?: ReceiptStatusEnum;
  isAllowFinish?: boolean;
  /** Why it may not be finished. */
  blockReason?: string;
  authStatus?: FlowAuthStatusEnum;
  plateNumberAll?: string;
  receiptSendTime?: string;
  lastModificationTime?: string;
}

export interface ReceiptDetail {
  containerList?: OrderContainer[];
  driverDeliveryTime?: string;
  unitType?: GoodsUnitTypeEnum;
  unitName?: string;
  proportion?: number;
  vehiclesType?: VehiclesType;
  orderPattern?: SourceOrderPattern;
  goodsName?: string;
  carNo?: string;
  driverName?: string;
  refusedReason?: string;
}

/**
 * `Partial` makes each count optional, so `{ finish: 3 }` is a valid value and the other two must
 * be read as undefined, not as 0.
 */
export type ReceiptCounts = Partial<Record<'unconfirmed' | 'rejected' | 'finish', number>>;

/**
 * Both fields are required, so a refusal without a reason does not compile, though an empty text
 * still does.
 */
export interface ReceiptRefusal {
  consignmentId: string;
  refusedReason: string;
}

export interface ReceiptConfirmation extends CarrierAcceptance {
  containerList?: OrderContainer[];
  remark?: string;
}

/**
 * The list filter ends with the shared `searchSortPage` names, so a change to them also changes
 * this query.
 */
export const ReceiptServiceProxy = client('Bill/Receipt', {
  updateStatusToCarrierRefusing: post().body<ReceiptRefusal>().result(),
  updateStatusToShipperRefusing: post().body<ReceiptRefusal>().result(),
  updateStatusToCarrierConfirm: post().body<ReceiptConfirmation>().result(),
  updateStatusToShipperConfirm: post().body<ReceiptConfirmation>().result(),
  getDetail: get('consignmentId').result<ReceiptDetail>(),
  getAppReceiptStatistics: get('TimeStart!', 'TimeEnd!').result<ReceiptCounts>(),
  getReceiptList: get(
    'Condition.OrderIdentity',
    'Condition.FilterStatus',
    'Condition.OrderDate_Start',
    'Condition.OrderDate_End',
    'Condition.ProjectName',
    'Condition.TimeStart!',
    'Condition.TimeEnd!',
    'Condition.ConsignmentNo',
    'Condition.AcceptanceCode',
    'Condition.ShipperName',
    'Condition.PickUpQrCode',
    'Condition.Price',
    'Condition.LossRate',
    'Condition.ReceiptLockStatus',
    'Condition.TrackSearchType',
    'Condition.DriverDeliveryTimeStart',
    'Condition.DriverDeliveryEndStart',
    'Condition.NotContainDropId',
    'Condition.ShipperPriceBegin',
    'Condition.ShipperPriceEnd',
    'Condition.CaptionDriverNameOrTel',
    'Condition.OrderPattern',
    ...searchSortPage,
  ).result<Page<Receipt>>(),
  getReceiptWaitSolveCount: get('TimeStart!', 'TimeEnd!').result(),
  lockReceipt: post().body().result(),
});
