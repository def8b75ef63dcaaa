import type { AgreementStatus } from '@/config/enums/agreements';
import type { VehiclesType } from '@/config/enums/cars';
import type { TaxCacluateTypeEnum, TaxValueMode } from '@/config/enums/fees';
import type { GoodsUnitTypeEnum, TransportPriceTypeEnum } from '@/config/enums/goods';
import type { ScrambleClassEnum } from '@/config/enums/grabbing';
import type {
  AssignMode,
  ShipperAssignDriverTypeEnum,
  SourceOrderPattern,
  SourceOrderStatusEnum,
  SourceOrderTrend,
} from '@/config/enums/plans';
import type { PayWayType } from '@/config/enums/prepayment';
import type { LinePayableEnum, LineTypeEnum } from '@/config/enums/routes';

/** What plans, carrier orders, waybills, biddings and grab offers have in common. */

/** A number as the server answers it, or as it was typed into a form. Null leaves it open. */
export type Quantity = number | string | null;

export interface OrderHead {
  id: string;
  billCode?: string;
  orderPattern?: SourceOrderPattern;
  vehiclesType?: VehiclesType;
  goodsName?: string;
  orderDate?: string;
  planQty?: number;
  freightPrice?: number;
}

export interface RouteEnds {
  deliveryName?: string;
  deliveryAddress?: string;
  deliveryContacts?: string;
  deliveryMobileNo?: string;
  receivingName?: string;
  receivingAddress?: string;
  receivingContacts?: string;
  receivingMobileNo?: string;
  /** The distance as a text with its unit. */
  receivingDistance?: string;
}

/** The parties of waybills and grab offers, whose telephones have names of their own. */
export interface Parties {
  deliveryTel?: string;
  receivingTel?: string;
  shipperName?: string;
  shipperContacts?: string;
  shipperTel?: string;
  /** The number of the plan. */
  sourceOrderCode?: string;
  carrierName?: string;
  carrierContacts?: string;
  carrierTel?: string;
  carrierOrderCode?: string;
}

export interface GoodsUnit {
  unitType?: GoodsUnitTypeEnum;
  unitType_Text?: string;
  unitName?: string;
  /** Shown in place of `unitType_Text` by the lists that have it. */
  goodsUnit_txt?: string;
  /** Tons in one unit, for goods that are not counted in tons or cubes. */
  proportion?: number;
  publishUnitType?: GoodsUnitTypeEnum;
  publishUnitType_Text?: string;
}

export interface PriceUnit {
  priceUnit_txt?: string;
  priceUnit_Text?: string;
  freightUnit_Text?: string;
}

/** How a service charge is worked out. */
export interface TaxTerms {
  taxValueMode?: TaxValueMode;
  /** In percent. */
  taxRate?: number;
  taxCacluateType?: TaxCacluateTypeEnum;
}

export interface DeliveryTerms {
  projectName?: string;
  cargoDamageType_Text?: string;
  cargoDamageVerifyType_Text?: string;
  lossRate?: number;
  lossRate_Text?: string;
  lossUnit_Text?: string;
  moreVerifyType_Text?: string;
  moreCompensation?: number;
  moreCompensationMultiple?: number;
  riseWeightVerifyType_Text?: string;
  riseWeight?: number;
  riseWeightUnit_Text?: string;
  deliveryTime?: string;
  distanceType_Text?: string;
  transitDay?: number;
  receivingTime?: string;
  arrivedTime?: string;
  goodsPrice?: number;
  payWay?: PayWayType;
  payWay_Text?: string;
  axisNumber?: number;
  driveAge?: number;
  carAge?: number;
  carTypeName?: string;
  /** Emission standards, joined by commas. */
  emissionTypeNameStr?: string;
  carLength?: number;
  capacity?: number;
  comment?: string;
}

export interface LineTerms {
  lineInfoId?: string;
  lineInfoName?: string;
  lineType?: LineTypeEnum;
  lineType_Text?: string;
  isTrigger?: boolean;
  freightNoOilPrice?: number;
  freightUnitPrice?: number;
  loadingQty?: number;
  hundredOil?: number;
  fixedMileage?: number;
  dayOilPrice?: number;
  oilTotal?: number;
  maxPrice?: number;
  maxRatio?: number;
  minPrice?: number;
  minRatio?: number;
  linePayable?: LinePayableEnum;
  linePayable_Text?: string;
  linePayableVal?: number;
  isSifangBusiness?: boolean;
  isOpenInTransit?: boolean;
}

/** A plan or a carrier order: its owner can offer either to others. */
export interface OfferableOrder extends OrderHead, RouteEnds, GoodsUnit, PriceUnit {
  /** Where the plan flows: into carrier orders, to the platform or straight into waybills. */
  sourceOrderTrend?: SourceOrderTrend;
  /** The mode and the state of the plan. */
  assignMode?: AssignMode;
  runStatus?: SourceOrderStatusEnum;
  /** False when the enterprise has changed its operating agency since. */
  isSameAgency?: boolean;
  isAllowBackout?: boolean;
  dispatchQty?: number;
  /** The unit price for grabs. */
  publicPrice?: number;
  /** Whether those who may take it see its price. */
  isTransportPriceShow?: boolean;
  /** The reference price of a bidding. */
  adPrice?: number;
  scrambleClass?: ScrambleClassEnum;
  scrambleInfoId?: string;
  /** The carrier order behind a quick order. */
  carrierOrderId?: string;
}

export interface OfferableOrderDetail extends Parties, TaxTerms, DeliveryTerms, LineTerms {
  /** The plan behind a carrier order. */
  sourceOrderId?: string;
  refuseReason?: string;
  /** What the QR code of a grab plan names. */
  scrambleIdentify?: string;
  residueQty?: number;
  agreementStatus?: AgreementStatus;
  projectId?: string;
  /** The shipper on whose behalf the plan was published. */
  dropShipId?: string;
  shipperId?: string;
  shipperAssignType?: ShipperAssignDriverTypeEnum;
  belong?: string;
  priceUnit?: TransportPriceTypeEnum;
  freightUnit?: TransportPriceTypeEnum;
  biddingPublishUnitType?: GoodsUnitTypeEnum;
  biddingPublishUnitType_Text?: string;
}

/** The price that a fixed line gives a plan or a carrier order. */
export interface LinePrice {
  lineType?: LineTypeEnum;
  freightPrice?: number;
  /** How far a price may lie from the line's, in percent. */
  fareScope?: number;
  linePayable?: LinePayableEnum;
  linePayableVal?: number;
  loadingQty?: number;
  integralLevelId?: string;
  assignMode?: AssignMode;
  isSifangBusiness?: boolean;
  isSifangDoBusiness?: boolean;
}

export interface OrderContainer {
  containerId?: string;
  /** The name of the container's type. */
  containerName?: string;
  number?: number | string;
  containerType?: string;
  containerNum?: string;
}
