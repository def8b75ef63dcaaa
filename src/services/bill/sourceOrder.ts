/*
 * Takes a shipper's plan from its creation to its end. `createOrder` and `editOrder` share one
 * input type, and `getDetailForAgainCreate` gives a plan back in the same nested form, whereas the
 * list and the detail use separate shapes for display. From there a plan goes to a carrier, to the
 * platform or straight to trucks, until it is ended or taken back. Further calls work out road
 * distances and prices for it.
 */
import type { AgreementStatus } from '@/config/enums/agreements';
import type { VehiclesType } from '@/config/enums/cars';
import type { BillType } from '@/config/enums/documents';
import type { TaxValueMode } from '@/config/enums/fees';
import type { GoodsUnitTypeEnum } from '@/config/enums/goods';
import type {
  AssignMode,
  CreateChannelEnum,
  IsStrictEnum,
  ShipperAssignDriverTypeEnum,
  SourceOrderPattern,
  SourceOrderTrend,
} from '@/config/enums/plans';
import type { PayWayType } from '@/config/enums/prepayment';
import type { DistanceTypeEnum } from '@/config/enums/routes';
import { client, del, get, post } from '@/network/operation';
import type { Region } from '../auth/area';
import type { LossChecks } from '../auth/goods';
import type { Page } from '../page';
import type { CarrierAssignment, Dispatch, PaymentOutcome } from './dispatch';
import type { LinePrice, OfferableOrder, OfferableOrderDetail, Quantity } from './order';
import type { Publication } from './scramble';

/** A shipper's plan. */
export interface SourceOrder extends OfferableOrder {
  assignMode_Text?: string;
  isAllowFinish?: boolean;
  publishQty?: number;
  /** What is left and not on offer. */
  assignableQty?: number;
  /** The unit price for the platform. */
  unitPrice?: number;
  scramblePrice?: number;
  freightNoOilPrice?: number;
  /** How many carriers have bid. */
  binddingCount?: number;
  /** How many drivers have grabbed. */
  dispatchOrderCount?: number;
  comment?: string;
}

export interface SourceOrderDetail extends SourceOrder, OfferableOrderDetail {
  isTransportPriceShow?: boolean;
  /**
   * Lies on the plan itself here, but under `orderDetails` in the form types, so it has to be
   * moved when one is turned into the other.
   */
  isStrict?: IsStrictEnum;
  orgCode?: string;
  agEnclosureName?: string;
  /** The web address of the attached contract, or the id of a stored file. */
  agEnclosureURL?: string;
}

/** One end of the way, as the plan form sends it and gets it back. */
export interface OrderParty extends Partial<Region> {
  contactUnitId?: string;
  name?: string;
  idCardNo?: string;
  orgCode?: string;
  contactId?: string;
  contacts?: string;
  mobileNo?: string;
  contactAddressId?: string;
  addressId?: string;
  shortArea?: string;
  address?: string;
  addressAbbreviation?: string;
  /**
   * Coordinates are texts, so convert them before any arithmetic: "120.5" + 1 gives "120.51".
   */
  longitude?: string;
  latitude?: string;
  vlmRadius?: Quantity;
  stockRoomInfoId?: string;
  stockRoomInfoName?: string;
  warehouseAreaInfoId?: string;
  warehouseAreaInfoName?: string;
}

/**
 * Fills `LossChecks` with `Quantity`, whereas `SettlementRow` takes its default type, so do not
 * assume that the loss fields of both have the same type.
 */
export interface OrderGoods extends LossChecks<Quantity> {
  goodsId?: string;
  goodsName?: string;
  goodsCategoryId?: string;
  goodsCategoryName?: string;
  typeCode?: string;
  goodsUnitId?: string;
  unitName?: string;
  unitType?: GoodsUnitTypeEnum;
  density?: Quantity;
  proportion?: Quantity;
  planQty?: Quantity;
  /** The value of the goods. */
  price?: Quantity;
  isStrict?: IsStrictEnum;
}

export interface OrderRequirement {
  carType?: string;
  carTypeName?: string;
  carLength?: Quantity;
  axisNumber?: Quantity;
  capacity?: Quantity;
  /**
   * May be null as well as missing, as may `carAge`. Compare with null instead of testing for
   * truth, since 0 is a valid number and would be taken for empty.
   */
  driveAge?: number | null;
  carAge?: number | null;
  emissionTypeNameStr?: string;
  deliveryTime?: string;
  transitDay?: Quantity;
  /** The form sends "None" where no way was ever set. */
  payWay?: PayWayType | 'None';
  payWay_Text?: string;
}

/**
 * The common core of what is sent and what is read back. A field added here appears in both
 * `SourceOrderInput` and `SourceOrderTemplate`, so it survives the way from a stored plan through
 * the form and back. The two parties, the goods and the requirements are nested objects, and each
 * may be missing as a whole.
 */
interface OrderForm {
  assignMode?: AssignMode;
  sourceOrderTrend?: SourceOrderTrend;
  orderPattern?: SourceOrderPattern;
  shipperAssignType?: ShipperAssignDriverTypeEnum;
  projectId?: string;
  projectName?: string;
  lineInfoId?: string;
  lineInfoName?: string;
  shipperId?: string;
  shipperName?: string;
  distanceType?: DistanceTypeEnum;
  handwrittenDistance?: Quantity;
  receivingDistance?: string;
  receivingDistanceMetre?: Quantity;
  isTransportPriceShow?: boolean;
  isHideGoodsValue?: boolean;
  comment?: string;
  orderDelivery?: OrderParty;
  orderReceiving?: OrderParty;
  orderDetails?: OrderGoods;
  orderRequire?: OrderRequirement;
}

/** A plan or order as it is created or changed. */
export interface SourceOrderInput extends OrderForm {
  /** Set together with `saveHistory` when a plan is changed. */
  billId?: string;
  saveHistory?: boolean;
  isOnlyShowOrder?: boolean;
  /**
   * From here on every field is required. A template has `taxValueMode` only as an optional field
   * and lacks the others, so spreading a template into an input does not complete it.
   */
  taxValueMode: TaxValueMode;
  summary: string;
  agreementStatus: AgreementStatus;
  agEnclosureID: string;
  /**
   * The template spells this `shipperOrgcode`. Keys are case-sensitive, so the value has to be
   * copied over by name.
   */
  shipperOrgCode: string;
  vehiclesType: VehiclesType;
  createChannel: CreateChannelEnum;
}

/** A plan as the form takes it, to be changed or ordered again. */
export interface SourceOrderTemplate extends OrderForm {
  /**
   * The input has no `id` and names an existing plan by `billId`, so a change has to carry this
   * value over under the other name.
   */
  id: string;
  assignMode_Text?: string;
  sourceOrderTrend_Text?: string;
  orderPattern_Text?: string;
  shipperAssignType_Text?: string;
  taxValueMode?: TaxValueMode;
  taxValueMode_Text?: string;
  dropShipId?: string;
  shipperOrgcode?: string;
  goodsUnitId?: string;
  unitName?: string;
  proportion?: number;
  agEnclosureName?: string;
  agEnclosureURL?: string;
}

/** In metres, each with its text. */
export interface RoadDistances {
  /**
   * A value of 12500 means 12.5 km, so divide by 1000 before showing kilometres, or use the text
   * beside it.
   */
  routineRoadDistance?: number;
  routineRoadDistanceDescribe?: string;
  thruwayFristDistance?: number;
  thruwayFristDistanceDescribe?: string;
}

/**
 * The shorter of the two bodies that `delegatePlatform` accepts. The other is a full
 * `Publication`, with its grab and bidding terms.
 */
export interface Delegation {
  sourceOrderId: string;
  planQty: Quantity;
  price: Quantity;
  total: Quantity;
}

export interface AvailableEnterprise {
  id: string;
  name?: string;
  orgcode?: string;
}

/**
 * Holds the same five criteria as the query of `getAvailableEnterpriseList`, but as a body with
 * lower-case first letters. Here `name` is required, so a search without one has to send an empty
 * text.
 */
export interface BiddingCarrierQuery {
  billId: string;
  billType: BillType;
  projectId?: string;
  isDaifa: boolean;
  name: string;
}

/**
 * The calls name the plan differently: `updateStatusToEnd` wants `billId`,
 * `updateStatusToUnpublished` wants `orderId`, and the two bodies cannot be swapped. As
 * `editOrder` takes the same type as `createOrder`, where `billId` is optional, the compiler does
 * not notice when a change is sent without it.
 */
export const SourceOrderServiceProxy = client('Bill/SourceOrder', {
  computeDistance: get('StartLongitude!', 'StartLatitude!', 'EndLongitude!', 'EndLatitude!').result<RoadDistances>(),
  createOrder: post().body<SourceOrderInput>().result<string>(),
  createOrderMulti: post().body().result(),
  deleteSourceOrder: del('id!').result<boolean>(),
  getDetail: get('id!').result<SourceOrderDetail>(),
  getDetailForAgainCreate: get('id!').result<SourceOrderTemplate>(),
  getSourceOrderList: get(
    'Condition.QueryKey',
    'Condition.ImplementWay',
    'Condition.Status',
    'Condition.BillDateStart!',
    'Condition.BillDateEnd!',
    'Condition.TabStatus',
    'Condition.PromoterName',
    'Condition.SourceOrderNo',
    'Condition.ProjectName',
    'Condition.ShipperName',
    'Condition.OrderPattern',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<SourceOrder>>(),
  assignCarrier: post().body<CarrierAssignment>().result(),
  delegatePlatform: post().body<Delegation | Publication>().result<boolean>(),
  editOrder: post().body<SourceOrderInput>().result<string>(),
  getAvailableEnterpriseList: get('BillId!', 'BillType!', 'ProjectId', 'IsDaifa!', 'Name').result<
    AvailableEnterprise[]
  >(),
  geCarrierBiddingList: post().as('read').body<BiddingCarrierQuery>().result<AvailableEnterprise[]>(),
  assginTurck: post().body<Dispatch>().result<PaymentOutcome>(),
  updateStatusToEnd: post().body<{ billId: string }>().result<boolean>(),
  updateStatusToUnpublished: post().body<{ orderId: string }>().result<boolean>(),
  getAgEnclosureURL: get('SourceOrderid').result(),
  getSourceOrderViaList: get('SourceOrderid').result(),
  getFistOrderSetting: get().result(),
  getSettingIsAutoDenominated: get().result<boolean>(),
  getSettingIsOpenFixedPrice: get().result<boolean>(),
  saveOrderAutoPriceSet: post().body().result(),
  getOrderAutoPriceSet: post('OrderId').as('read').result(),
  getOrderAutoPrice: post().as('read').body<{ orderId: string }>().result<LinePrice>(),
  do_ReptileECCOliPrice: post().result(),
  doRefreshBusiness: post().result(),
});
