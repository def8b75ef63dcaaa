/*
 * Declares the calls for payments in advance to drivers, for the app wallet and for aggregated
 * payment orders, under three service paths. getAddPrePayList finds waybills that can take an
 * advance, getDriverPrePayRecodeList lists the advances made, and confirmPrePayToDriver confirms
 * one of those.
 */
import type { ConfirmStatusEnum } from '@/config/enums/prepayment';
import { client, get, post } from '@/network/operation';
import type { Page } from '../page';

/** What a driver has received this month. */
export interface DriverProceeds {
  /**
   * Each of the three sums may be missing; default them to 0 before adding, since undefined + 200
   * is NaN.
   */
  walletAmount?: number;
  offonlineAmount?: number;
  oilcardAmount?: number;
}

/** A waybill that can still be paid in advance. */
export interface PrePayWaybill {
  /**
   * The id of the waybill itself, whereas in PrePayRecord the waybill is named by consignmentId.
   */
  id: string;
  consignmentNo?: string;
  carrierOrderId: string;
  receivableFee: number;
  /** What is left of it. */
  remind_ReceivableFee: number;
  plateNumber?: string;
  trailerPlateNumber?: string;
  driverId: string;
  driverName?: string;
  driverMobileNo?: string;
  freightPrice: number;
  planQty: number;
  belong?: string;
  feeId?: string;
}

/**
 * confirmPrePayToDriver needs the prePayId and consignmentId of this row; id is a separate value
 * and not part of that body.
 */
export interface PrePayRecord {
  id: string;
  prePayId: string;
  consignmentId: string;
  consignmentNo?: string;
  currentPrePayMoney: number;
  plateNumber?: string;
  trailerPlateNumber?: string;
  driverName?: string;
  driverMobileNo?: string;
  confirmStatus?: ConfirmStatusEnum;
}

/**
 * Both ends of the order date are marked with an exclamation mark in getAddPrePayList, while the
 * dates of getDriverPrePayRecodeList are not.
 */
export const PayServiceProxy = client('Bill/Pay', {
  confirmPrePayToDriver: post().body<{ prePayId: string; consignmentId: string }>().result(),
  getDefaultReceiverWalletData: get('SettleAccountType', 'PayWay', 'ReceiverId').result(),
  getDriverProceedsStatistic: get('DriverId').result<DriverProceeds>(),
  getAddPrePayList: get(
    'Condition.OrderDate_Start!',
    'Condition.OrderDate_End!',
    'Condition.ConsignmentNo',
    'Condition.DriverName',
    'Condition.KeyVal',
    'Condition.CarrierOrderCode',
    'Condition.Status',
    'Condition.HasPrePay',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<PrePayWaybill>>(),
  getDriverPrePayRecodeList: get(
    'Condition.ReceiveStatus',
    'Condition.Date_Begin',
    'Condition.Date_End',
    'Condition.KeyVal',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<PrePayRecord>>(),
});

/**
 * The answer is a bare boolean, so false is a real result and must not be mistaken for a missing
 * one.
 */
export const PayArouseServiceProxy = client('/Bill/PayArouse', {
  hasAppWallet: get().result<boolean>(),
});

/**
 * None of these bodies and results is typed, so the compiler does not catch a misspelt field.
 */
export const AggregationPayServiceProxy = client('Bill/AggregationPay', {
  createOrder: post().body().result(),
  refreshOrder: post().body().result(),
  getPayData: get('Id').result(),
});
