/*
 * Describes offers that are put into a grab pool, the grabs made on them and the calls that move
 * both along. A plan or carrier order is published, grabs come in singly or as a batch, they are
 * confirmed or refused, and a car is sent for a winner. The publication bodies are built from
 * shared terms, so a field added to `ScrambleTerms` reaches each of them. An offer read by
 * carriers holds its own prices as texts, while the bodies sent back hold numbers.
 */
import type { AgreementStatus } from '@/config/enums/agreements';
import type { VehiclesType } from '@/config/enums/cars';
import type { BillType } from '@/config/enums/documents';
import type { GoodsUnitTypeEnum } from '@/config/enums/goods';
import type {
  DriverScrambleStatus,
  ScrambleAutoConfirmEnum,
  ScrambleClassEnum,
  ScrambleTypeEnum,
} from '@/config/enums/grabbing';
import type { ChannelMode, ShipperAssignDriverTypeEnum, SourceOrderPattern } from '@/config/enums/plans';
import { client, get, post } from '@/network/operation';
import type { Page } from '../page';
import type { DeliveryTerms, GoodsUnit, LineTerms, Parties, PriceUnit, RouteEnds } from './order';

/**
 * A stop on the way, used by both via lists of an offer. No field is certain to be there, not even
 * the id.
 */
export interface ViaPoint {
  transportViaId?: string;
  name?: string;
  address?: string;
}

/** A grab offer, as the carriers see it. Prices come as texts; "-1" hides one. */
export interface Scramble extends RouteEnds, Parties, GoodsUnit, PriceUnit, DeliveryTerms, LineTerms {
  id: string;
  /** The carrier order behind the offer. */
  billId?: string;
  scrambleClass?: ScrambleClassEnum;
  scrambleType?: ScrambleTypeEnum;
  /** The state of the carrier's own grab, with its quantity and price. */
  driverScrambleStatus?: DriverScrambleStatus;
  driverScrambleStatus_Text?: string;
  driverQty?: number;
  /**
   * A text, unlike the number of the same name on `DriverScramble`. Convert it before comparing
   * the two: as texts, "95" sorts after "100".
   */
  driverPrice?: string;
  planQty?: number;
  /** The quantity that is left. */
  qty?: number;
  /**
   * Test for the hidden price "-1" before any arithmetic, or a quantity of 10 would show a total
   * of -10.
   */
  price?: string;
  scrambleLowestPrice?: string;
  scrambleHighestPrice?: string;
  isTransportPriceShow?: boolean;
  orderPaymentIsOpen?: boolean;
  vehiclesType?: VehiclesType;
  orderPattern?: SourceOrderPattern;
  shipperAssignType?: ShipperAssignDriverTypeEnum;
  goodsName?: string;
  orderDate?: string;
  autoEndTime?: string;
  showLoadingAmount?: number;
  showAcceptanceAmount?: number;
  /**
   * Types are gone at run time, so renaming a field here only changes which key is read, and a key
   * that is not in the data gives undefined without an error.
   */
  transprotViaList?: ViaPoint[];
  sourceOrderViaList?: ViaPoint[];
  agEnclosureName?: string;
  agEnclosureURL?: string;
  driverCarId?: string;
  driverPlateNumber?: string;
  carType?: string;
  driverCarryCapacity?: number;
  driverTrailerCarId?: string;
  driverTrailerPlateNumber?: string;
}

/** One driver's grab on an offer. */
export interface DriverScramble {
  id: string;
  status?: DriverScrambleStatus;
  driverScrambleStatus_Str?: string;
  /** The order on offer. */
  carrierOrderId?: string;
  /** The average price of the whole pool. */
  averagePrice?: number;
  driverName?: string;
  driverMobileNo?: string;
  driverYear?: number;
  telMinutes?: number;
  carId?: string;
  plateNumber?: string;
  trailerCarId?: string;
  trailerPlateNumber?: string;
  carType?: string;
  carLength?: number;
  carryCapacity?: number;
  qty?: number;
  driverPrice?: number;
  agentCarrierId?: string;
  agentCarrierName?: string;
  creationTime?: string;
  actionReason?: string;
  actionReasonMemo?: string;
}

/**
 * Holds no id of the grab or the driver; `billCode` is the one reference to a bill.
 */
export interface DriverScrambleAnnouncement {
  billCode?: string;
  actionTime?: string;
  agentCarrierName?: string;
  driverName?: string;
  driverMobileNo?: string;
  driverPrice?: number;
  unitName?: string;
  plateNumber?: string;
  trailerPlateNumber?: string;
  deliveryTime?: string;
}

/** What every publication into a grab pool says. */
export interface ScrambleTerms {
  price: number;
  publishUnitType: GoodsUnitTypeEnum;
  scrambleType?: ScrambleTypeEnum;
  /** A bidding has none. */
  scrambleClass?: ScrambleClassEnum;
  /**
   * The four limits are required numbers, so a publication without a range still has to send a
   * value for each of them.
   */
  scrambleLowestPrice: number;
  scrambleHighestPrice: number;
  scrambleLowestQty: number;
  scrambleHighestQty: number;
  integralLevelId?: string;
  /**
   * Start and end are plain texts, so the compiler checks neither their format nor that the start
   * comes first.
   */
  autoStartTime: string;
  autoEndTime: string;
  /**
   * Belongs with the next two fields. They are required too, so a publication that turns automatic
   * confirmation off must still give a type and a quantity.
   */
  scrambleAutoComfirm: boolean;
  autoConfirmType: ScrambleAutoConfirmEnum;
  autoComfirmQty: number;
  collectionTemplateId?: string;
  orderPaymentIsOpen: boolean;
  isPubNewsCement: boolean;
}

/**
 * Being separate from `ScrambleTerms`, these fields can be required in a first publication and
 * `Partial` in a reopening.
 */
export interface DriverNotice {
  driverTimelyNotifiy: boolean;
  driverTypes?: string;
  carrierNotifyType?: string;
}

/**
 * Needs the plan's id and may name a carrier order as well, whereas `CarrierOrderScramble` names
 * the carrier order alone.
 */
export interface ConsignmentScramble extends ScrambleTerms, DriverNotice {
  sourceOrderId: string;
  carrierOrderId?: string;
  planQty: number;
  total: number;
}

/** What every offer for bids says. */
export interface BiddingTerms {
  biddingLowestPrice: number;
  biddingTimeEnd: string;
  enterpriseTimelyNotifiy: boolean;
  enterpriseTypes?: string;
  isPubBiddingNew: boolean;
  enterpriseIdList: string[];
}

/** The first publication of a plan: to the platform, for bids or for grabs. */
export interface Publication extends ConsignmentScramble, BiddingTerms {
  priceUnit?: GoodsUnitTypeEnum;
  biddingProportionValue: string;
}

export interface CarrierOrderScramble extends ScrambleTerms, DriverNotice {
  carrierOrderId: string;
  planQty: number;
}

/**
 * States its amount as `publishQty`, not `planQty`, so the body of a first publication cannot be
 * passed on unchanged.
 */
export interface ScrambleReopening extends ScrambleTerms, Partial<DriverNotice> {
  sourceOrderId: string;
  publishQty: number;
}

/** The plan or carrier order whose grab pool is closed. */
export interface ScrambledBill {
  billId: string;
  billType: BillType;
}

/**
 * The common base of grabs and dispatches. Only `qty` is required, so a body that names no car at
 * all still compiles.
 */
interface ScrambleTruck {
  carId?: string;
  plateNumber?: string;
  trailerCarId?: string;
  trailerPlateNumber?: string;
  carType?: string;
  qty: number;
}

interface ScrambleDriver extends ScrambleTruck {
  driverId: string;
  driverName?: string;
  driverMobileNo?: string;
  carLength?: number;
}

/** A grab for one driver. */
export interface SingleScramble extends ScrambleDriver {
  /**
   * `DirectScrambleEntry` uses `scrambleId` instead, so the two kinds of entry cannot stand in for
   * each other.
   */
  scrambleInfoId: string;
  carryCapacity?: number;
  comment: string;
  driverPrice: number;
}

/** One of the grabs that a carrier makes for its drivers. */
export interface DriverScrambleEntry extends SingleScramble {
  driverTeamId: string;
  driverTeamName: string;
  driverTeamTel: string;
  telStartTime: string;
  telEndTime: string;
  /**
   * Sent beside the inherited `driverPrice`; both are required, and neither is filled from the
   * other here.
   */
  agentDriverPrice: number;
  agreementStatus: AgreementStatus;
}

/** The same for an offer that is grabbed at once. */
export interface DirectScrambleEntry extends ScrambleDriver {
  /**
   * Each entry repeats the id although `ScrambleBatch` also has one, so the caller has to fill
   * both levels.
   */
  scrambleId: string;
  vehiclesType: VehiclesType;
  channel: ChannelMode;
  driverScrambleId: string;
  isTeamerScramble: boolean;
  agentDriverPrice: number;
}

/**
 * The common envelope of both batch calls, generic over the entry. Here `resultList` holds the
 * grabs that are sent; in `ScrambleBatchResult` the same name holds their outcomes.
 */
export interface ScrambleBatch<Entry> {
  scrambleId: string;
  resultList: Entry[];
}

/**
 * Success is told per driver, so an answer does not mean that each grab went through. For drivers
 * a and b it may be `[{ driverId: 'a', isSuccess: true }, { driverId: 'b', isSuccess: false }]`:
 * match by `driverId`, and expect that the list can be missing.
 */
export interface ScrambleBatchResult {
  resultList?: { driverId: string; isSuccess: boolean }[];
}

/** Sends a car for a grab that won. */
export interface ScrambleDispatch extends ScrambleTruck {
  scrambleId?: string;
  driverScrambleId: string;
  scramblePicStr: string;
  comment: string;
  vehiclesType: VehiclesType;
  channel: ChannelMode;
  telPrice?: number;
}

/**
 * Three calls build on this with different needs: confirming omits `actionReason`, refusing takes
 * it as it is, and the carrier's cancelling adds `actionMemo`. A new required field would
 * therefore be demanded from the callers of all three.
 */
export interface ScrambleAction {
  driverScrambleId: string;
  actionReason: string;
  actionReasonMemo: string;
}

/**
 * Each list supplies its own key as `Condition`, either `scrambleInfoId` or `scrambleId`, and the
 * intersection adds the optional `orderType`. Paging stays outside `condition`. With 20 rows a
 * page, the third page has a `skipCount` of 40.
 */
export interface DriverScrambleQuery<Condition> {
  condition: Condition & { orderType?: string };
  skipCount: number;
  maxResultCount: number;
}

/**
 * Shared by `getScrambleList` and `carrierGetScrambleList`, so both take the same filter. `as
 * const` keeps the exact names in the type; without it the array would widen to `string[]`.
 */
const scrambleFilter = [
  'Condition.DriverLongitude',
  'Condition.DriverLatitude',
  'Condition.QueryKey',
  'Condition.VehiclesType',
  'Condition.IsOnlyShow',
  'Condition.OrderType',
  'Condition.IsFromAgentCarrier',
  'Condition.TimeStart!',
  'Condition.TimeEnd!',
  'SkipCount',
  'MaxResultCount',
] as const;

/**
 * Lists that are fetched by post are marked `as('read')`, which sets them apart from the posts
 * that change something; a new list of that kind needs the mark too. `createScramble` accepts two
 * bodies, and `Publication` is the wider one, as it adds the bidding terms to
 * `ConsignmentScramble`.
 */
export const ScrambleServiceProxy = client('Bill/Scramble', {
  carrierOrderToScramble: post().body<CarrierOrderScramble>().result<boolean>(),
  closeScramble: post().body<ScrambledBill>().result<boolean>(),
  closeShipperScramble: post().body<ScrambledBill>().result<boolean>(),
  createScramble: post().body<Publication | ConsignmentScramble>().result<boolean>(),
  getScrambleList: get(...scrambleFilter).result(),
  getScrambleHistoryList: get(
    'Condition.Status',
    'Condition.QueryKey',
    'Condition.TimeStart!',
    'Condition.TimeEnd!',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getScrambleNoticeList: get(
    'Condition.ScrambleId',
    'Condition.OrderType',
    'Condition.IsRank',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getScrambleNoticeRank: get('ScrambleId').result(),
  getScrambleDetail: get('id').result<Scramble>(),
  getSourceOrderScramble: get('sourceOrderId').result(),
  getCarrierOrderScramble: get('carrierOrderId').result(),
  submitScramble: post().body<ScrambleDispatch>().result(),
  driverSubmitScramble: post().body().result(),
  createConsignmentBillCode: post('count', 'time').result(),
  driverSearchScramble: post().as('read').body().result(),
  reOpenSourceOrderScramble: post().body<ScrambleReopening>().result<boolean>(),
  driverScramble: post().body<SingleScramble>().result(),
  batchDriverScramble: post().body<ScrambleBatch<DriverScrambleEntry>>().result<ScrambleBatchResult>(),
  driverScrambleConFirm: post().body<Omit<ScrambleAction, 'actionReason'>>().result(),
  driverScrambleRefused: post().body<ScrambleAction>().result(),
  getDriverScrambleListByBillId: post()
    .as('read')
    .body<DriverScrambleQuery<{ scrambleInfoId: string }>>()
    .result<Page<DriverScramble>>(),
  getDriverScrambleListByDriverId: post().as('read').body().result(),
  updateDriverTel: post().body<{ driverScrambleId: string; telStartTime: string; telEndTime: string }>().result(),
  carrierGetScrambleList: get(...scrambleFilter).result<Page<Scramble>>(),
  getCarrierScrambleHistoryList: get(
    'Condition.QueryKey',
    'Condition.TimeStart!',
    'Condition.TimeEnd!',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<Scramble>>(),
  getDriverScrambleListByCarrierId: post()
    .as('read')
    .body<DriverScrambleQuery<{ scrambleId: string }>>()
    .result<Page<DriverScramble>>(),
  carrierCancelScramble: post().body<ScrambleAction & { actionMemo: string }>().result(),
  carrierSubmitScramble: post().body().result(),
  batchCarrierSubmitScramble: post().body<ScrambleBatch<DirectScrambleEntry>>().result<ScrambleBatchResult>(),
  getDriverScrambleAnnouncementByDriver: get('Condition.RecentDays', 'SkipCount', 'MaxResultCount').result(),
  getDriverScrambleAnnouncementByCarrier: get('Condition.RecentDays', 'SkipCount', 'MaxResultCount').result<
    Page<DriverScrambleAnnouncement>
  >(),
});
