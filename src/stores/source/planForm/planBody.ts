import { AgreementStatus } from '@/config/enums/agreements';
import { VehiclesType } from '@/config/enums/cars';
import { TaxValueMode } from '@/config/enums/fees';
import { CreateChannelEnum, ShipperAssignDriverTypeEnum } from '@/config/enums/plans';
import type { OrderGoods, OrderParty, OrderRequirement, SourceOrderInput } from '@/services/bill/sourceOrder';
import type { PlanDraft, PlanTerms } from './PlanDraft';
import type { PlanSide } from './PlanSide';

const partyOf = ({ unit, contact, address, vlmRadius }: PlanSide): OrderParty => ({
  contactUnitId: unit?.id,
  name: unit?.name,
  contactAddressId: address?.id ?? '',
  areaName: address?.areaName ?? '',
  provinceID: address?.provinceID ?? '',
  cityID: address?.cityID ?? '',
  districtID: address?.districtID ?? '',
  address: address?.address ?? '',
  contactId: contact?.id,
  contacts: contact?.name,
  mobileNo: contact?.mobileNo,
  longitude: String(address?.longitude ?? ''),
  latitude: String(address?.latitude ?? ''),
  idCardNo: unit?.idCardNo,
  shortArea: unit?.addressAbbreviation || address?.addressAbbreviation,
  vlmRadius,
  stockRoomInfoId: address?.stockRoomId,
  stockRoomInfoName: address?.roomName,
  warehouseAreaInfoId: address?.warehouseAreaId,
  warehouseAreaInfoName: address?.wareAreaName,
});

const goodsOf = ({ cargo: { goodsType, typeUnit, planNumber, rules }, terms }: PlanDraft): OrderGoods => ({
  ...rules,
  goodsCategoryId: goodsType?.goodsCategoryId,
  goodsCategoryName: goodsType?.goodsCategoryName,
  goodsId: goodsType?.id,
  goodsName: goodsType?.name,
  planQty: planNumber || null,
  unitType: typeUnit?.unitCompany,
  price: terms.price || null,
  lossRate: rules.lossRate || 0,
  riseWeight: rules.riseWeight || undefined,
  moreCompensation: rules.moreCompensation || undefined,
  moreCompensationMultiple: rules.moreCompensationMultiple || undefined,
  typeCode: goodsType?.typeCode ?? '',
  density: typeUnit?.proportion || '',
  goodsUnitId: typeUnit?.id,
  unitName: typeUnit?.unitName,
  proportion: typeUnit?.proportion || '',
  isStrict: terms.isStrict,
});

const requirementOf = (terms: PlanTerms): OrderRequirement => ({
  carType: terms.carTypes.map(({ id }) => id).join(),
  carTypeName: terms.carTypes.map(({ alias }) => alias).join(),
  carLength: terms.carLength || null,
  axisNumber: terms.axisNumber ?? '',
  capacity: terms.capacity || null,
  deliveryTime: terms.deliverDate,
  transitDay: terms.transitDay,
  payWay: terms.payWay || 'None',
  driveAge: terms.driveAge ?? null,
  carAge: terms.carAge ?? null,
  emissionTypeNameStr: terms.emissionTypes.join(),
});

/** What the server is sent to create or to change a plan. */
export function planBody(draft: PlanDraft): SourceOrderInput {
  const { publishing, route, distance, terms, billId } = draft;
  const { shipperAssignType } = publishing;
  return {
    assignMode: publishing.assignMode,
    sourceOrderTrend: publishing.sourceOrderTrend,
    orderPattern: publishing.businessModel,
    projectId: route.project?.id ?? '',
    projectName: route.project?.name ?? '',
    isOnlyShowOrder: shipperAssignType && shipperAssignType === ShipperAssignDriverTypeEnum.OnlyShowSource,
    taxValueMode: publishing.taxType ?? TaxValueMode.None,
    comment: terms.remarks,
    summary: 'appcreate',
    agreementStatus: publishing.needsAgreement && terms.agreeMent ? AgreementStatus.Used : AgreementStatus.Unuse,
    agEnclosureID: terms.file.propertyEnclosure,
    isTransportPriceShow: terms.isTransportPriceShow,
    isHideGoodsValue: !terms.isShowGoodsValue,
    shipperId: draft.shipperId,
    shipperName: publishing.shipperInfo?.enterPriseName ?? '',
    shipperOrgCode: draft.orgCode,
    lineInfoId: route.lineData?.id ?? '',
    lineInfoName: route.lineData?.name ?? '',
    shipperAssignType,
    ...distance.chosen,
    vehiclesType: VehiclesType.CargoTruck,
    createChannel: draft.isPlan ? CreateChannelEnum.SourceOrder : CreateChannelEnum.CarrierOrder,
    handwrittenDistance: route.handwrittenDistance,
    distanceType: distance.type,
    orderDelivery: partyOf(draft.deliver),
    orderReceiving: partyOf(draft.receive),
    orderDetails: goodsOf(draft),
    orderRequire: requirementOf(terms),
    ...(billId && { billId, saveHistory: true }),
  };
}
