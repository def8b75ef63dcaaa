import { client, get, post, put } from '@/network/operation';
import { searchSortPage, type Page } from '../page';
import type { Bid, BidDecision, BiddingDetail, CarrierBid } from './bidding';
import type { CarrierAssignment, Dispatch, PaymentOutcome, PrePayment, TruckAssignment } from './dispatch';
import type { DeliveryTerms, GoodsUnit, LinePrice, LineTerms, Parties, PriceUnit, RouteEnds, TaxTerms } from './order';

/** The share of a plan that one carrier has. */
export interface CarrierOrder extends RouteEnds, Parties, GoodsUnit, PriceUnit, TaxTerms, DeliveryTerms, LineTerms {
  id: string;
  billCode?: string;
  /** The plan behind the order. */
  sourceOrderId?: string;
  sourceOrderTrend?: string;
  status?: string;
  status_Text?: string;
  refuseReason?: string;
  /** The side on which the account stands. */
  orderIdentity?: string;
  orderPattern?: string;
  vehiclesType?: string;
  /** The mode and the state of the plan. */
  assignMode?: string;
  runStatus?: string;
  shipperAssignType?: string;
  subContractType?: string;
  agreementStatus?: string;
  carrierId?: string;
  shipperId?: string;
  topShipperId?: string;
  projectId?: string;
  dropShipId?: string;
  belong?: string;

  /** Its state in the grab pool. */
  publicMode?: string;
  scrambleClass?: string;
  scrambleInfoId?: string;
  scrambleIdentify?: string;
  driverScrableNum?: number;
  autoEndTime?: string;
  biddingStatus?: string;
  biddingTimeEnd?: string;
  biddingPublishUnitType?: string;
  biddingPublishUnitType_Text?: string;

  isAllowHandle?: boolean;
  isAllowAssignTruck?: boolean;
  isAllowAssginTurck?: boolean;
  isAllowBackout?: boolean;
  isAllowSubcontract?: boolean;
  isCanToEnd?: boolean;
  isDirectAssign?: boolean;
  isSameAgency?: boolean;
  isSifangBidding?: boolean;
  isSifangZhiPa?: boolean;
  /** A quick order; `carrierOrderId` then names the order behind it. */
  isFastAi?: boolean;
  carrierOrderId?: string;

  goodsName?: string;
  orderDate?: string;
  planQty?: number;
  dispatchQty?: number;
  residueQty?: number;
  assignableQty?: number;
  scramblePlanQty?: number;
  scrambleResidueQty?: number;
  scrambleCarQty?: number;
  publicPrice?: number;
  freightPrice?: number;
  containTaxPrice?: number;
  adPrice?: number;
  bddingPrice?: number;
  priceUnit?: string;
  freightUnit?: string;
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
export interface CarrierOrderPublication {
  carrierOrderId: string;
  planQty: number;
  price: number;
  total: number;
  biddingProportionValue: number;
  biddingLowestPrice: number;
  publishUnitType: string;
  biddingTimeEnd: string;
  enterpriseTimelyNotifiy: boolean;
  enterpriseTypes?: string;
  autoStartTime: string;
  isPubBiddingNew: boolean;
  enterpriseIdList: string[];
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
  sendRefreshQty: post('id'),
  sifangCarrierPublishBidding: post().body<CarrierOrderPublication>().result<boolean>(),
  sifangReOpenBidding: post().body<CarrierOrderPublication>().result<boolean>(),
  sifangCarrierBiddingPrice: post().body<Bid>().result<boolean>(),
  updateSifangCarrierBiddingPrice: put().body<Bid>().result<boolean>(),
  closeCarrierBiddingPrice: post().body<{ carrierBiddingId: string }>().result<BidDecision | null>(),
  sifangShipperWinningCarrier: post().body<{ id: string }>().result<BidDecision | null>(),
  sifangCarrierCloseBidding: post('carrierOrderId').result<boolean>(),
  sifangGetCarrierBiddingList: get(
    'Condition.CarrierOrderId',
    'Condition.OrderType',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<CarrierBid>>(),
  getBiddingDetail: get('OrderId').result<BiddingDetail | null>(),
  getOrderPaymentOptionsById: get('CarrierOrderId').result(),
  getIsOpenOrderPayment: get().result<boolean>(),
  getCarrierLinePrice: post().body<{ carrierOrderId: string }>().result<LinePrice>(),
  checkCarrierLinePrice: post().body().result(),
  additionalPrePay: post().body<AdditionalPrePayment>().result<PaymentOutcome>(),
});
