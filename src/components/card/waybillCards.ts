import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import type { Amount } from '@/config/money/decimal';
import { UserFlag } from '@/config/enums/account';
import { VehiclesType } from '@/config/enums/cars';
import { FlowAuthStatusEnum, OrderIdentityEnum } from '@/config/enums/documents';
import { ConsignmentEvaluateVisibility } from '@/config/enums/evaluation';
import { CarEvaluateEnum } from '@/config/enums/inspection';
import { TransportStatusEnum } from '@/config/enums/waybills';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { checkSingleLimit } from '@/config/settings/limitPoints';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { TimeUtil } from '@/config/time/TimeUtil';
import { showPriceUnitText, showUnitNameText } from '@/config/money/unitTexts';
import { text } from '@/i18n/TranslateFactory';
import type { UserInfo } from '@/services/auth/account';
import type { Waybill, WaybillDetail } from '@/services/bill/consignment';
import type { Parties } from '@/services/bill/order';
import type { Receipt } from '@/services/bill/receipt';
import type { SettlementRow } from '@/services/bill/settlement';
import { LoginStore } from '@/stores/account/LoginStore';
import { cloneAndAdd, isAmount, join, overlay, type Absent } from './cardFields';
import { getWeght } from './quantities';

export const handleShipperInfo = (order: Parties | Absent) => ({
  shipperName: order?.shipperName ?? '',
  name: order?.shipperContacts ?? '',
  phone: order?.shipperTel ?? '',
  orderNum: order?.sourceOrderCode ?? '',
});

/** The carrier of a waybill. */
export const handleCarrierInfoCardData = (waybill: Parties | Absent) =>
  waybill
    ? {
        carrierName: waybill.carrierName,
        carrierContacts: waybill.carrierContacts,
        carrierTel: waybill.carrierTel,
        billCode: waybill.carrierOrderCode,
      }
    : {};

/** The carrier of a carrier order. */
export const handleCarrierInfo = (order: (Parties & { billCode?: string }) | Absent) =>
  order
    ? {
        carrierCompany: order.carrierName,
        name: order.carrierContacts,
        phone: order.carrierTel,
        orderNum: order.billCode,
      }
    : {};

export const handleDriverInfoCardData = (waybill: Partial<WaybillDetail> | Absent) => ({
  name: waybill?.driverName ?? '',
  plateNum: join(waybill?.carNo, waybill?.trailerNo && `-${waybill.trailerNo}`),
  phone: waybill?.driverMobileNo ?? '',
  orderNum: waybill?.billCode ?? '',
  caption: waybill?.driverTeamTel ? join(waybill.driverTeamName, '/', waybill.driverTeamTel) : '',
});

/** How far a waybill has come. */
export const handleTaskCardData = (waybill: Partial<WaybillDetail> | Absent) =>
  cloneAndAdd(waybill ?? {}, {
    TransportStatus: waybill?.status ?? '',
    consignmentId: waybill?.id ?? '',
    status: waybill?.status_Text ?? '',
    publishTime: waybill?.statusTime ?? '',
    taskDescribe: waybill?.statusContent ?? '',
  });

const LOADED: readonly (string | undefined)[] = [
  TransportStatusEnum.OnRoad,
  TransportStatusEnum.Arrived,
  TransportStatusEnum.Acceptance,
];

export function handleWayBillDetailInfoCardData(waybill: WaybillDetail | Absent) {
  if (!waybill) return {};
  const isInTons = waybill.unitType_Text === text('components.goo_16_1');
  const weighed = (amount: Amount) => (isInTons ? FormatDecimal.formatWeightNumber(amount) : String(amount ?? ''));
  return {
    status: waybill.status_Text,
    pickupCompany: waybill.deliveryName,
    pickupAddress: waybill.deliveryAddress,
    pickupContact: waybill.deliveryContacts,
    pickupTel: waybill.deliveryTel,
    dischargeCompany: waybill.receivingName,
    dischargeAddress: waybill.receivingAddress,
    dischargeContact: waybill.receivingContacts,
    dischargeTel: waybill.receivingTel,
    goods: waybill.goodsName,
    amount: isInTons ? weighed(waybill.planQty) : FormatDecimal.formatAmountNumber(waybill.planQty),
    unit: waybill.unitName,
    price: waybill.freightPrice,
    priceUnit: waybill.priceUnit_txt || waybill.freightUnit_Text,
    zhuang: LOADED.includes(waybill.status) ? `+${weighed(waybill.loadingAmount)}` : '',
    xie: waybill.status === TransportStatusEnum.Acceptance ? `-${weighed(waybill.acceptanceAmount)}` : '',
    orderPattern: waybill.orderPattern,
  };
}

/** A price with its unit; neither where there is no price. */
const priced = (amount: Amount, unit: string | Absent) =>
  isAmount(amount) ? { price: FormatDecimal.formatMoneyNumber(amount), priceUnit: unit } : { price: '', priceUnit: '' };

const route = (waybill: Waybill) => ({
  pick_up_company: waybill.deliveryName,
  pickupAddress: waybill.deliveryAddress,
  dischargeCompany: waybill.receivingName,
  dischargeAddress: waybill.receivingAddress,
  goods: waybill.goodsName,
  carNum: waybill.carNo,
  /** Whoever carries the goods knows it. */
  carrierName: waybill.orderIdentity === OrderIdentityEnum.Carrier ? '' : waybill.carrierName,
  unit: getWeght(waybill.unitType, showUnitNameText(waybill), waybill.planQty),
});

const evaluateNames: Readonly<Record<string, 'components.car_368' | 'components.car_373'>> = {
  [ConsignmentEvaluateVisibility.AllowEvaluate]: 'components.car_368',
  [ConsignmentEvaluateVisibility.Evaluated]: 'components.car_373',
};

const { None, ShipperAndCarrier, Shipper, Carrier, Agency } = UserFlag;

/** Those who may check vehicles, by the code of the setting. */
const inspectors: Readonly<Record<string, (account: Partial<UserInfo>) => boolean | undefined>> = {
  1: ({ userFlag, isBusiness }) => userFlag === ShipperAndCarrier || userFlag === Shipper || isBusiness,
  10: ({ userFlag, isBusiness }) => userFlag === Carrier || userFlag === ShipperAndCarrier || isBusiness,
  20: ({ isBusiness }) => isBusiness,
  30: ({ userFlag }) => userFlag === None || userFlag === Agency,
};

/** Whether the account may check the vehicle of this waybill at all. */
function isInspector({ topShipperId, realCarrierId, shipperId }: Waybill): boolean {
  const { userInfo } = LoginStore;
  const { enterpriseId } = userInfo;
  return (
    checkSingleLimit('ConsignmentForOrderLimit.AddCarEvaluate') &&
    ServerConfigStore.carEvaluateTarget.split(',').some((code) => inspectors[code]?.(userInfo)) &&
    !!enterpriseId &&
    [topShipperId, realCarrierId, shipperId].includes(enterpriseId)
  );
}

const OPEN_CHECKS: readonly (string | undefined)[] = [CarEvaluateEnum.Not, CarEvaluateEnum.Reject];
const AT_LOADING: readonly (string | undefined)[] = [TransportStatusEnum.GoingLoad, TransportStatusEnum.Loadable];
const WITHOUT_BUTTONS: readonly (string | undefined)[] = [VehiclesType.CargoPlane, VehiclesType.CargoVessel];

/** A waybill in a list. */
export const handleNewWayBillCardData = overlay((waybill: Waybill) => {
  const evaluateName = evaluateNames[waybill.evaluateVisibility ?? ''];
  const { showEstimate, showPutEstimate } = BusinessSettingStore.storeObj;
  return {
    ...route(waybill),
    ...priced(waybill.consignmentPrice, showPriceUnitText(waybill, waybill.freightUnit_Text ?? '')),
    isReturnItem: false,
    isStraight: false,
    showButton: waybill.status !== TransportStatusEnum.WaitAccept && !WITHOUT_BUTTONS.includes(waybill.vehiclesType),
    showJudgeBtn: evaluateName !== undefined,
    evaluateName: evaluateName ? text(evaluateName) : '',
    consignmentId: waybill.id,
    status: waybill.status_Text,
    publishTime: TimeUtil.handleWayBillTimeString(waybill),
    pickupDistance: '',
    dischargeDistance: waybill.receivingDistance,
    /** The vehicle can be checked before loading, or on the road. */
    showEstimateButton:
      showEstimate &&
      !!waybill.isCarEvaluat &&
      OPEN_CHECKS.includes(waybill.carEvaluateStatus) &&
      AT_LOADING.includes(waybill.status) &&
      isInspector(waybill),
    showPutEstimateButton:
      showPutEstimate &&
      !!waybill.isCarEvaluatFang &&
      OPEN_CHECKS.includes(waybill.carEvaluateFangStatus) &&
      waybill.status === TransportStatusEnum.OnRoad &&
      isInspector(waybill),
  };
});

/** A return receipt in a list, whose title is its state. */
export const handleRuturnOrderCardData = overlay((receipt: Receipt, status: string) => ({
  ...route(receipt),
  isReturnItem: true,
  showButton: true,
  showJudgeBtn: false,
  evaluateName: '',
  driverName: receipt.driverName,
  status,
  publishTime: TimeUtil.serviceTimeConvertTimeWithoutSecond(receipt.lastModificationTime),
  pickupDistance: '',
  dischargeDistance: '',
  price: FormatDecimal.formatMoneyNumber(receipt.consignmentPrice),
  priceUnit: showPriceUnitText(receipt, receipt.freightUnit_Text ?? ''),
  examineStatus: receipt.authStatus === FlowAuthStatusEnum.Checking ? text('components.car_479') : '',
}));

/** A driver's freight that waits for its settlement. */
export const handleDriverSttleData = overlay((row: SettlementRow) => ({
  ...priced(row.transportPrice, showPriceUnitText(row, row.transportPriceType_Text ?? '')),
  isReturnItem: false,
  isStraight: false,
  showButton: false,
  showJudgeBtn: false,
  evaluateName: false as const,
  carNum: row.plateNumber,
  status: row.payStatus_Text,
  publishTime: row.statusTime,
  pick_up_company: row.deliveryName,
  pickupAddress: row.deliveryArea,
  dischargeCompany: row.receivingName,
  dischargeAddress: row.receivingAddress,
  goods: row.goodsName,
  carrierName: row.shipperName,
  pickupDistance: '',
  dischargeDistance: '',
  unit: join(row.sign_UnitAmount, showUnitNameText(row)),
  examineStatus: row.authStatus === FlowAuthStatusEnum.Checking ? text('components.car_296') : '',
}));

export const handleScheduleWaybill = overlay((waybill: Waybill) => ({
  consignmentId: waybill.id,
  waybillNo: waybill.billCode,
  status: waybill.status_Text,
  priceUnit: waybill.priceUnit_Text,
  plateNumber: waybill.carNo,
  weight: waybill.planQty,
}));
