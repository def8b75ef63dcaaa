import { action } from 'mobx';
import { chosen } from '@/config/enums/chosen';
import { TaxValueMode } from '@/config/enums/fees';
import { IsStrictEnum } from '@/config/enums/plans';
import { DistanceTypeEnum } from '@/config/enums/routes';
import { amountText, figure, type Amount } from '@/config/money/decimal';
import { text } from '@/i18n/TranslateFactory';
import { readTime } from '@/platform/chinaTime';
import type { OrderParty, SourceOrderTemplate } from '@/services/bill/sourceOrder';
import { LoginStore } from '../../account/LoginStore';
import { lossRulesOf } from './PlanCargo';
import type { PlanDraft } from './PlanDraft';
import type { PlanSide } from './PlanSide';

/** The server writes 0 for a number that was left empty. */
const typed = (amount: Amount) => (figure(amount) ? amountText(amount) : '');
const counted = (amount: Amount) => figure(amount) || undefined;
const listed = (joined: string | null | undefined) => (joined ? joined.split(',') : []);

function copySide(side: PlanSide, party: OrderParty) {
  const { contactUnitId, contactId, contactAddressId, orgCode } = party;
  side.vlmRadius = typed(party.vlmRadius) || side.vlmRadius;
  if (!contactUnitId) return;
  side.unit = {
    id: contactUnitId,
    name: party.name ?? '',
    idCardNo: party.idCardNo,
    addressAbbreviation: party.shortArea,
    orgCode,
  };
  side.recordIds = [contactId, contactAddressId];
  side.contact = { id: contactId ?? '', name: party.contacts ?? '', mobileNo: party.mobileNo ?? '', orgCode };
  if (!contactAddressId) return;
  side.address = {
    id: contactAddressId,
    address: party.address ?? '',
    addressAbbreviation: party.addressAbbreviation,
    provinceID: party.provinceID ?? '',
    cityID: party.cityID ?? '',
    districtID: party.districtID ?? '',
    areaName: party.areaName ?? '',
    longitude: counted(party.longitude),
    latitude: counted(party.latitude),
    stockRoomId: party.stockRoomInfoId,
    roomName: party.stockRoomInfoName,
    warehouseAreaId: party.warehouseAreaInfoId,
    wareAreaName: party.warehouseAreaInfoName,
    orgCode,
  };
}

/** It may come in words alone. */
function taxModeOf(record: SourceOrderTemplate): TaxValueMode | undefined {
  const taxOfText = { [text('stores.cre_362')]: TaxValueMode.HaveTax, [text('stores.cre_1480')]: TaxValueMode.NoTax };
  return chosen(record.taxValueMode) ?? taxOfText[record.taxValueMode_Text ?? ''];
}

function copyPublishing({ publishing }: PlanDraft, record: SourceOrderTemplate) {
  const { dropShipId, shipperId, shipperName, shipperOrgcode } = record;
  if (dropShipId && shipperId && LoginStore.userInfo.isBusiness) {
    publishing.shipperInfo = { id: shipperId, enterPriseName: shipperName ?? '', orgCode: shipperOrgcode ?? '' };
  }
  publishing.isCopy = true;
  publishing.wishes = {
    businessModel: chosen(record.orderPattern),
    sourceOrderTrend: chosen(record.sourceOrderTrend),
    assignMode: chosen(record.assignMode),
    shipperAssignType: chosen(record.shipperAssignType),
    taxType: taxModeOf(record),
  };
}

function copyCargo({ cargo }: PlanDraft, record: SourceOrderTemplate) {
  const details = record.orderDetails ?? {};
  const { goodsId, goodsName, goodsCategoryId, goodsCategoryName, typeCode } = details;
  const unitCompany = chosen(details.unitType);
  cargo.planNumber = typed(details.planQty);
  cargo.changeRules({ ...lossRulesOf(details), lossRate: typed(details.lossRate) });
  if (!goodsId) return;
  cargo.goodsType = {
    id: goodsId,
    name: goodsName ?? '',
    goodsCategoryId: goodsCategoryId ?? '',
    goodsCategoryName: goodsCategoryName ?? '',
    typeCode,
  };
  cargo.typeUnit = unitCompany && {
    id: record.goodsUnitId ?? '',
    unitName: record.unitName ?? '',
    unitCompany,
    proportion: record.proportion,
  };
}

function copyWay({ route, distance, deliver, receive }: PlanDraft, record: SourceOrderTemplate) {
  const { projectId, lineInfoId, handwrittenDistance, receivingDistance } = record;
  if (projectId) route.project = { id: projectId, name: record.projectName ?? '' };
  if (lineInfoId)
    route.lineData = {
      id: lineInfoId,
      name: record.lineInfoName ?? '',
      // Kilometres between the addresses that the plan was saved with.
      fixedMileage: counted(handwrittenDistance),
      deliveryContactAddressId: deliver.address?.id,
      receivorContactAddressId: receive.address?.id,
    };
  else route.typedDistance = typed(handwrittenDistance);

  const metres = counted(record.receivingDistanceMetre);
  if (record.distanceType === DistanceTypeEnum.NoFast) {
    distance.setType(DistanceTypeEnum.NoFast);
    distance.setEstimate({ routineRoadDistance: metres, routineRoadDistanceDescribe: receivingDistance });
  } else distance.setEstimate({ thruwayFristDistance: metres, thruwayFristDistanceDescribe: receivingDistance });
}

function copyTerms(draft: PlanDraft, record: SourceOrderTemplate) {
  const wanted = record.orderRequire ?? {};
  const aliases = listed(wanted.carTypeName);
  draft.change({
    isStrict: (draft.isPlan && chosen(record.orderDetails?.isStrict)) || IsStrictEnum.Strict,
    isTransportPriceShow: record.isTransportPriceShow ?? true,
    deliverDate: readTime(wanted.deliveryTime).isValid() ? wanted.deliveryTime : '',
    transitDay: typed(wanted.transitDay),
    driveAge: counted(wanted.driveAge),
    carAge: counted(wanted.carAge),
    carTypes: listed(wanted.carType).map((id, index) => ({ id, alias: aliases[index] ?? '' })),
    carLength: typed(wanted.carLength),
    capacity: typed(wanted.capacity),
    axisNumber: counted(wanted.axisNumber),
    price: typed(record.orderDetails?.price),
    isShowGoodsValue: !record.isHideGoodsValue,
    emissionTypes: listed(wanted.emissionTypeNameStr),
    remarks: record.comment ?? '',
    // The name was escaped when the file was sent.
    file: {
      propertyEnclosure: record.agEnclosureURL ?? '',
      propertyEnclosureName: unescape(record.agEnclosureName ?? ''),
    },
    payWay: wanted.payWay === 'None' ? undefined : wanted.payWay,
  });
}

/** Fills a new draft from a saved record: to change that one ("update"), or to make one more like it. */
export const copyData = action((draft: PlanDraft, record: SourceOrderTemplate, status?: 'update' | 'new') => {
  if (status === 'update') draft.billId = record.id;
  copySide(draft.deliver, record.orderDelivery ?? {});
  copySide(draft.receive, record.orderReceiving ?? {});
  for (const copy of [copyPublishing, copyCargo, copyWay, copyTerms]) copy(draft, record);
});
