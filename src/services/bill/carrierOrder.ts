import type { SourceOrderCarrierBiddingStatus } from '@/config/enums/bidding';
import type { CarrierOrderStatus, SubContractEnum } from '@/config/enums/carrierOrders';
import type { OrderIdentityEnum } from '@/config/enums/documents';
import type { GoodsUnitTypeEnum } from '@/config/enums/goods';
import type { ScrambleStatusEnum } from '@/config/enums/grabbing';
import { client, get, post, put } from '@/network/operation';
import { searchSortPage, type Page } from '../page';
import type { Bid, BidDecision, BiddingDetail, CarrierBid } from './bidding';
import type { CarrierAssignment, Dispatch, PaymentOutcome, PrePayment, TruckAssignment } from './dispatch';
import type { LinePrice, OfferableOrder, OfferableOrderDetail } from './order';
import type { BiddingTerms } from './scramble';

/** The share of a plan that one carrier has. */
export interface CarrierOrder extends OfferableOrder, OfferableOrderDetail {
  status?: CarrierOrderStatus;
  status_Text?: string;
  /** The side on which the account stands. */
  orderIdentity?: OrderIdentityEnum;
  subContractType?: SubContractEnum;
  carrierId?: string;
  topShipperId?: string;

  /** Its state in the grab pool. */
  publicMode?: ScrambleStatusEnum;
  driverScrableNum?: number;
  autoEndTime?: string;
  biddingStatus?: SourceOrderCarrierBiddingStatus;
  biddingTimeEnd?: string;

  isAllowHandle?: boolean;
  isAllowAssignTruck?: boolean;
  isAllowAssginTurck?: boolean;
  isAllowSubcontract?: boolean;
  isCanToEnd?: boolean;
  isDirectAssign?: boolean;
  isSifangBidding?: boolean;
  isSifangZhiPa?: boolean;
  /** A quick order; `carrierOrderId` then names the order behind it. */
  isFastAi?: boolean;

  assignableQty?: number;
  scramblePlanQty?: number;
  scrambleResidueQty?: number;
  scrambleCarQty?: number;
  containTaxPrice?: number;
  bddingPrice?: number;
  startAreaName?: string;
  endAreaName?: string;
}

export type CarrierOrderCounts = Partial<Record<'dispatching' | 'refused' | 'finish' | 'invoiceCount', number>>;

/** Sends another truck for a waybill that a driver has reported. */
export interface ExceptionDispatch {
  truckList: TruckAssignment[];
  carrierId: string;
  exceptionId: string;
  scrambleId: string;
}

/** Offers a carrier order to other enterprises for bids. */
export interface CarrierOrderPublication extends BiddingTerms {
  carrierOrderId: string;
  planQty: number;
  price: number;
  total: number;
  biddingProportionValue: number;
  publishUnitType: GoodsUnitTypeEnum;
  autoStartTime: string;
}

export interface AdditionalPrePayment {
  prePayInfo: PrePayment;
  preMoney: number;
  splitPoint?: string;
  realReceiverId?: string;
  realReceiverName?: string;
  feeId: string;
}

export const CarrierOrderServiceProxy = client('Bill/CarrierOrder', {
  assignTurck: post().body<Dispatch>().result<PaymentOutcome>(),
  subcontractToCarrier: post().body<CarrierAssignment>().result(),
  assignTruckOfException: post().body<ExceptionDispatch>().result<PaymentOutcome>(),
  getListForApp: get(
    'Condition.OrderIdentity',
    'Condition.Status',
    'Condition.CarrierOrderMode',
    'Condition.InsuredStatus',
    'Condition.InsurerName',
    'Condition.InsuranceProduct',
    'Condition.PromoterName',
    'Condition.TimeStart!',
    'Condition.TimeEnd!',
    'Condition.SourceOrderNo',
    'Condition.CarrierOrderCode',
    'Condition.ProjectName',
    'Condition.ShipperName',
    'Condition.PickUpQrCode',
    'Condition.OrderPaymentIsOpen',
    'Condition.ImplementWay',
    'Condition.OrderPattern',
    ...searchSortPage,
  ).result<Page<CarrierOrder>>(),
  getDetail: get('id').result<CarrierOrder>(),
  getCarrierOrderDetailForException: get('id').result<CarrierOrder>(),
  getListForSourceOrderDetail: get(
    'Condition.SourceOrderId!',
    'Condition.SourceOrderType!',
    'Condition.BillCode',
    'Condition.Status',
    'Condition.SourceOrderNo',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<CarrierOrder>>(),
  updateStatusToEnd: post().body<{ carrierOrderId: string }>().result<boolean>(),
  updateStatusToBackout: post().body<{ reason: string; carrierOrderId: string }>().result<boolean>(),
  getAppCarrierStatistics: get('TimeStart!', 'TimeEnd!').result<CarrierOrderCounts>(),
  entryPickUpQrCode: post().body().result(),
  carrierOpenAgain: post().body().result(),
  refreshQty: post('id'),
  sendRefreshQty: post('id').as('trifle'),
  sifangCarrierPublishBidding: post().body<CarrierOrderPublication>().result<boolean>(),
  sifangReOpenBidding: post().body<CarrierOrderPublication>().result<boolean>(),
  sifangCarrierBiddingPrice: post().body<Bid>().result<boolean>(),
  updateSifangCarrierBiddingPrice: put().body<Bid>().result<boolean>(),
  closeCarrierBiddingPrice: post().body<{ carrierBiddingId: string }>().result<BidDecision | null>(),
  sifangShipperWinningCarrier: post().body<{ id: string }>().result<BidDecision | null>(),
  sifangCarrierCloseBidding: post('carrierOrderId').result(),
  sifangGetCarrierBiddingList: get(
    'Condition.CarrierOrderId',
    'Condition.OrderType',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<CarrierBid>>(),
  getBiddingDetail: get('OrderId').result<BiddingDetail | null>(),
  getOrderPaymentOptionsById: get('CarrierOrderId').result(),
  getIsOpenOrderPayment: get().result<boolean>(),
  getCarrierLinePrice: post().as('read').body<{ carrierOrderId: string }>().result<LinePrice>(),
  checkCarrierLinePrice: post().as('read').body().result(),
  additionalPrePay: post().body<AdditionalPrePayment>().result<PaymentOutcome>(),
});
