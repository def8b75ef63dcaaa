import type { OrderIdentityEnum } from '@/config/enums/documents';
import type { ConsignmentEvaluateVisibility } from '@/config/enums/evaluation';
import type { ExceptionReplyerStatus, ExceptionShipperStatus } from '@/config/enums/exceptions';
import type { GoodsUnitTypeEnum } from '@/config/enums/goods';
import type { CarEvaluateEnum, CarEvaluateTypeEnum } from '@/config/enums/inspection';
import type { ConsignmentProcessStatus, TransportStatusEnum } from '@/config/enums/waybills';
import { client, get, post, put } from '@/network/operation';
import type { Region } from '../auth/area';
import { searchSortPage, type Page } from '../page';
import type { DeliveryTerms, GoodsUnit, LineTerms, OrderHead, Parties, PriceUnit, RouteEnds } from './order';

/** One vehicle's transport of an order. */
export interface Waybill extends OrderHead, RouteEnds, Parties, GoodsUnit, PriceUnit, DeliveryTerms {
  orderId?: string;
  /** The side on which the account stands. */
  orderIdentity?: OrderIdentityEnum;
  status?: TransportStatusEnum;
  status_Text?: string;
  statusTime?: string;
  refuseReason?: string;
  insuredStatus_Text?: string;
  driverName?: string;
  driverMobileNo?: string;
  carNo?: string;
  trailerNo?: string;
  scrambleCarQty?: number;
  consignmentPrice?: number;
  acceptanceTime?: string;
  topShipperId?: string;
  realCarrierId?: string;
  shipperId?: string;
  evaluateVisibility?: ConsignmentEvaluateVisibility;
  carEvaluateStatus?: CarEvaluateEnum;
  carEvaluateFangStatus?: CarEvaluateEnum;
  isCarEvaluat?: boolean;
  isCarEvaluatFang?: boolean;
}

export interface InspectionItem {
  name?: string;
  status: boolean;
  /** The file id of its icon. */
  ico?: string;
}

export interface CarEvaluateRecord {
  carEvaluateType?: CarEvaluateTypeEnum;
  inspectTime?: string;
  inspectName?: string;
  remark?: string;
  imgIds?: string[];
  evaluateInfo?: InspectionItem[];
}

export interface VehicleCheckInput {
  consignmentId: string;
  carEvaluateStatu: string;
  evaluateInfo: InspectionItem[];
  remark: string;
  imgIds: string[];
  carEvaluateType: CarEvaluateTypeEnum;
}

export interface WaybillDetail extends Waybill, LineTerms {
  statusContent?: string;
  driverTeamName?: string;
  driverTeamTel?: string;
  deliveryArea?: string;
  receivingArea?: string;
  loadingAmount?: number;
  acceptanceAmount?: number;
  driverDeliveryTime?: string;
  carEvaluateDetail?: CarEvaluateRecord[];
}

export interface ConsignmentProgressItem {
  consignmentId?: string;
  nodeName?: string;
  nodeTime?: string;
  describe?: string;
  /** File ids, joined by commas. */
  attachs?: string;
  refuseReason?: string;
  remark?: string;
  processStatus?: ConsignmentProcessStatus;
}

export interface WaybillProgress {
  orderIdentity?: OrderIdentityEnum;
  driverDeliveryTime?: string;
  items?: ConsignmentProgressItem[];
}

/** A node of the transport, as a signing or a confirmation sends it. */
export interface TransportNode {
  node: TransportStatusEnum;
  transportTime: string;
  tonNumber: number | string;
  unitAmount: number | string;
  /** File ids, joined by commas. */
  attachs: string;
  comment: string;
  serialNumber: number;
  remark?: string;
}

export interface StoredTransportNode {
  node?: TransportStatusEnum;
  transportTime?: string;
  tonNumber?: number;
  unitAmount?: number;
  attachs?: string;
  remark?: string;
  /** The number of the receipt. */
  transportCode?: string;
  unitType?: GoodsUnitTypeEnum;
}

export interface CarrierAcceptance {
  acceptanceCode: string;
  consignmentId: string;
  transportList: TransportNode[];
  driverDeliveryTime: string;
}

/** An exception that a driver has reported on a waybill. */
export interface DriverException extends RouteEnds, GoodsUnit, PriceUnit {
  id: string;
  consignmentId: string;
  sourceOrderCode?: string;
  carrierOrderId?: string;
  carrierOrderCode?: string;
  billCode?: string;
  orderDate?: string;
  carrierName?: string;
  goodsName?: string;
  planQty?: number;
  freightPrice?: number;
  exceptionType_Text?: string;
  exceptionContent?: string;
  exceptionTime?: string;
  driverName?: string;
  driverMobileNo?: string;
  plateNumber?: string;
  trailerNo?: string;
  replyerStatus?: ExceptionReplyerStatus;
  replyerStatus_Text?: string;
  exceptionReply?: string;
  replyer?: string;
  replyTime?: string;
  shipperConfirmStatus?: ExceptionShipperStatus;
  consignmentStatus?: TransportStatusEnum;
  consignmentStatus_Text?: string;
}

export type WaybillCounts = Partial<
  Record<
    | 'waitAccept'
    | 'goingLoad'
    | 'loadable'
    | 'onRoad'
    | 'refused'
    | 'acceptance'
    | 'waitSettleCount'
    | 'driverExceptionCount'
    | 'prePayAddCount',
    number
  >
>;

export interface ProcessSetting {
  currentStatus?: TransportStatusEnum;
  /** The least and the most pictures, joined by a comma. */
  picMaxNum?: string;
}

/** 1 asks for the pictures of a node. */
export interface PictureRequirements {
  requireLoadPoundPic?: number;
  requireUnLoadPoundPic?: number;
  requireGoingLoadPoundPic?: number;
  requireArrivedPoundPic?: number;
}

export interface MapKeys {
  webKey?: string;
  webSecret?: string;
}

export interface WaybillRegion {
  provinceID?: string;
  cityID?: string;
  districtID?: string;
  longitudes?: number;
  latitudes?: number;
}

export interface AddressInput extends Region {
  address: string;
  longitude: number;
  latitude: number;
}

export interface QueueRecord {
  plateNumber?: string;
  carrierName?: string;
  goodsName?: string;
  driverMobileNo?: string;
}

export const ConsignmentServiceProxy = client('Bill/Consignment', {
  isCarEvaluate: get('consignmentId').result(),
  isCarEvaluateFang: get('consignmentId').result(),
  getCarEvaluateSeting: get().result(),
  getEvaluateInfoSettingList: get('type').result<Pick<InspectionItem, 'name' | 'ico'>[]>(),
  getVelmoraTrack: post('billcode').as('read').result(),
  getVelmoraDeviceIsOpen: get().result<boolean>(),
  getSettingIsLoadLineup: get().result(),
  getLineUpNum: get('ConsignmentId').result(),
  getShipperLineUpAddressList: get('Condition.TimeStart!', 'Condition.TimeEnd!', 'SkipCount', 'MaxResultCount').result<
    Page<{ address?: string }>
  >(),
  getShipperLineUpAddressDetailList: get(
    'Condition.Address!',
    'Condition.TimeStart!',
    'Condition.TimeEnd!',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<QueueRecord>>(),
  ruiBoL_GetDeviceIsOpen: get().result(),
  ruiBoL_GetTrack: get('billcode').result(),
  getTrackAddress: get().result<string>(),
  getBaiduMapConfigInfo: get().result(),
  getTrackMapConfigInfo: get().result<MapKeys>(),
  getTrackMapConfigInfos: get().result(),
  addLoadTheTruckRecord: post().body().result(),
  addAcceptanceRecord: post().body().result(),
  addArrivedRecord: post().body().result(),
  addGoingLoadRecord: post().body().result(),
  getConsignmentProgress: get('id').result<WaybillProgress>(),
  getTransportInfo: get('id').result<StoredTransportNode[]>(),
  getConsignmentListApp: get(
    'Condition.OrderIdentity',
    'Condition.Status',
    'Condition.InsuredStatus',
    'Condition.PromoterName',
    'Condition.Code',
    'Condition.StatusTimeBegin',
    'Condition.StatusTimeEnd',
    'Condition.TimeStart!',
    'Condition.TimeEnd!',
    'Condition.ConsignmentNo',
    'Condition.CarrierOrderCode',
    'Condition.AcceptanceCode',
    'Condition.ShowLoadingAmount',
    'Condition.ShowAcceptanceAmount',
    'Condition.SettleStatus',
    'Condition.PayStatus',
    'Condition.LastPayTimeStart',
    'Condition.LastPayTimeEnd',
    'Condition.ProjectName',
    'Condition.ShipperName',
    'Condition.PickUpQrCode',
    'Condition.InvoiceStatus',
    'Condition.IsPrePayEnum',
    'Condition.IsPrePay',
    'Condition.ReceiptFilterStatus',
    'Condition.FreightPrice',
    'Condition.Comment',
    'Condition.DriverDeliveryTimeStart',
    'Condition.DriverDeliveryEndStart',
    'Condition.ContainerId',
    'Condition.AcceptanceTimeStart',
    'Condition.AcceptanceTimeEnd',
    'Condition.CarEvaluateStatus',
    'Condition.IsShowBackout',
    'Condition.OrderPattern',
    'Condition.CarEvaluateType',
    ...searchSortPage,
    'Condition.VehiclesType',
  ).result<Page<Waybill>>(),
  getDetail: get('id').result<WaybillDetail>(),
  getListForCarrierOrderDetail: get(
    'Condition.CarrierOrderId',
    'Condition.SourceOrderId',
    'Condition.OrderDateStart!',
    'Condition.OrderDateEnd!',
    'Condition.QueryContent',
    'Condition.Status',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<Waybill>>(),
  updateAcceptance: post().body().result(),
  consignmentDestinationUpload: post().body(),
  addCarrierAcceptance: post().body<CarrierAcceptance>().result<{ status?: boolean; msg?: string }>(),
  getRunningConsignment: get().result(),
  getListOfDriver: get(
    'Condition.ConsignmentStatus!',
    'Condition.QueryKey',
    'Condition.Latitude',
    'Condition.Longitude',
    'Condition.IsRunningOnly',
    'Condition.IsSearchSubmitExpense',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  addException: post().body().result(),
  updateExceptionToIgnore: post()
    .body<{ exceptionReply: string; consignmentId: string; exceptionId: string }>()
    .result<boolean>(),
  updateExceptionToNoGoods: post().body<{ consignmentId: string; exceptionId: string }>().result<boolean>(),
  updateExceptionToShipperConfirm: post().body<{ exceptionId: string }>().result<boolean>(),
  updateStatusToCarrierBackout: post().body<{ reason: string; consignmentId: string }>().result<boolean>(),
  getExceptionByConsignmentId: get('id').result<DriverException[]>(),
  getExceptionManageList: get(
    'Condition.ExceptionType',
    'Condition.DriverName',
    'Condition.DriverMobileNo',
    'Condition.PlateNumber',
    'Condition.SourceOrderCode',
    'Condition.CarrierName',
    'Condition.ShipperName',
    'Condition.BillCode',
    'Condition.BillDateStart!',
    'Condition.BillDateEnd!',
    'Condition.TimeStart!',
    'Condition.TimeEnd!',
    'Condition.ExceptionContent',
    'Condition.ReplyerStatus',
    'Condition.ShipperStatus',
    'Condition.QueryKey',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getProcessSetting: get().result<{ items?: ProcessSetting[] }>(),
  getPoundPicRequireSetting: get().result<PictureRequirements>(),
  updateDeliveryAddress: post().body<{ consignmentID: string; deliveryAddressInput: AddressInput }>().result(),
  updateReceiveAddress: post().body<{ consignmentID: string; receiveAddressInput: AddressInput }>().result(),
  getConsignmentAddress: get('Cid', 'Code').result<{ delAddress?: WaybillRegion; recAddress?: WaybillRegion }>(),
  changeDriver: post().body().result(),
  viaArrived: post().body().result(),
  viaLoad: post().body().result(),
  reLoadTheTruckRecord: post().body().result(),
  getConsignmentTransportList: get('id').result(),
  getConsignmentTransport: get('Id', 'ProcessStatus').result(),
  modifyConsignmentTransport: post().body().result(),
  getShipperSettingByConsignmentId: get('ConsignmentId', 'SettingKey').result<{ value?: string }>(),
  consignmentMatchStrategyList: post().as('read').body().result(),
  getMatchStrategyByFeeId: post().as('read').body().result(),
  saveGaoDePara: put().as('trifle').body().result(),
  checkCarOnRoadCount: get(
    'ConsignmentId',
    'PlateNumber',
    'StatusStartTime',
    'StatusEndTime',
    'IsGuaChe',
    'OrderPattern',
    'VehiclesType',
  ).result(),
  getOrderPaymentOptionsByConsignmentId: get('ConsignmentId').result(),
  getPoundRoomAutoRecordInfo: get('BillCode', 'Status').result(),
  getPoundRoomSet: get().result(),
  getPoundRoomSetIsOpen: get().result(),
  getHomeOrderStatisticSplit: get('TimeStart!', 'TimeEnd!').result(),
  getPcConsignmentCount: get('TimeStart!', 'TimeEnd!').result(),
  getAppConsignmentStatistics: get('TimeStart!', 'TimeEnd!').result<WaybillCounts>(),
  addCarEvaluate: post().body<VehicleCheckInput>(),
});
