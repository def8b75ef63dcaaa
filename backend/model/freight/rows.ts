import { GoodsUnitTypeEnum, TransportPriceTypeEnum } from '@/config/enums/goods';
import type { DeliveryTerms, GoodsUnit, LineTerms, Parties, PriceUnit, RouteEnds } from '@/services/bill/order';
import type { OrderParty } from '@/services/bill/sourceOrder';

import type { Documents } from '../../documents';
import { planWith } from './documents';
import type { Order, Plan } from './documents';
import { partyOf } from './parties';

/** The fields that the rows of plans, orders, waybills, receipts and fees have in common. */

const texts: Readonly<Record<string, string>> = {
  ton: '吨',
  cube: '车',
  square: '方',
  other: '其他',
  milli: '‰',
  kg: 'kg',
  some: '部分赔付',
  all: '全额赔付',
  daYu: '大于(>)',
  daYuDeng: '大于等于(≥)',
  xiaoYu: '小于(<)',
  xiaoYuDeng: '小于等于(≤)',
  noFast: '不走高速',
  shipper: '发货方支付',
  receive: '收货方支付',
};

const textOf = (value: string | undefined) => texts[value ?? ''];

/** A number that a form has sent as it was typed. Nothing for an empty one. */
export const numberOf = (typed: unknown) => Number(typed) || undefined;

/** A city that is its own province is named once. */
export const addressOf = ({ areaName, address }: OrderParty) => [...new Set(areaName?.split('-')), address].join('');

export const unitNameOf = ({ form: { orderDetails } }: Plan) =>
  orderDetails.unitName || textOf(orderDetails.unitType) || '';

export const priceUnitOf = ({ form }: Plan): TransportPriceTypeEnum => {
  const unitType = form.orderDetails.unitType ?? GoodsUnitTypeEnum.Ton;
  return unitType === GoodsUnitTypeEnum.Cube ? TransportPriceTypeEnum.Vehicle : unitType;
};

/** Units of the goods and of the price. Only a bidding or an offer is published in another unit than the goods'. */
export const unitFields = (plan: Plan, publishUnitType = plan.form.orderDetails.unitType) => {
  const { unitType, proportion } = plan.form.orderDetails;
  const unitName = unitNameOf(plan);
  return {
    unitType,
    unitType_Text: textOf(unitType),
    unitName,
    goodsUnit_txt: unitName,
    proportion: numberOf(proportion),
    publishUnitType,
    publishUnitType_Text: textOf(publishUnitType),
    priceUnit_txt: `元/${unitName}`,
    priceUnit_Text: `元/${unitName}`,
    freightUnit_Text: `元/${unitName}`,
  } satisfies GoodsUnit & PriceUnit;
};

/** The unit in which a row's offer, bid or grab counts. */
export const marketUnitOf = ({ publishUnitType, publishUnitType_Text, unitName }: GoodsUnit) =>
  publishUnitType === GoodsUnitTypeEnum.Cube ? publishUnitType_Text : unitName;

const routeFields = ({ form: { orderDelivery: from, orderReceiving: to, receivingDistance } }: Plan) =>
  ({
    deliveryName: from.name,
    deliveryAddress: addressOf(from),
    deliveryContacts: from.contacts,
    deliveryMobileNo: from.mobileNo,
    deliveryTel: from.mobileNo,
    receivingName: to.name,
    receivingAddress: addressOf(to),
    receivingContacts: to.contacts,
    receivingMobileNo: to.mobileNo,
    receivingTel: to.mobileNo,
    receivingDistance,
  }) satisfies RouteEnds & Parties;

const termFields = ({ form }: Plan) => {
  const { orderDetails: goods, orderRequire: wanted = {} } = form;
  return {
    projectName: form.projectName,
    lineInfoId: form.lineInfoId,
    lineInfoName: form.lineInfoName,
    cargoDamageType_Text: textOf(goods.cargoDamageType),
    cargoDamageVerifyType_Text: textOf(goods.cargoDamageVerifyType),
    lossRate: numberOf(goods.lossRate),
    lossRate_Text: `${goods.lossRate ?? 0}${textOf(goods.lossUnit) ?? ''}`,
    lossUnit_Text: textOf(goods.lossUnit),
    moreVerifyType_Text: goods.isMoreCompensation ? textOf(goods.moreVerifyType) : undefined,
    moreCompensation: numberOf(goods.moreCompensation),
    moreCompensationMultiple: numberOf(goods.moreCompensationMultiple),
    riseWeightVerifyType_Text: goods.isRiseWeight ? textOf(goods.riseWeightVerifyType) : undefined,
    riseWeight: numberOf(goods.riseWeight),
    riseWeightUnit_Text: textOf(goods.riseWeightUnit),
    goodsPrice: form.isHideGoodsValue ? undefined : numberOf(goods.price),
    distanceType_Text: textOf(form.distanceType) ?? '高速优先',
    deliveryTime: wanted.deliveryTime,
    transitDay: numberOf(wanted.transitDay),
    payWay: wanted.payWay === 'None' ? 'none' : wanted.payWay,
    payWay_Text: textOf(wanted.payWay) ?? '未指定',
    axisNumber: numberOf(wanted.axisNumber),
    driveAge: numberOf(wanted.driveAge),
    carAge: numberOf(wanted.carAge),
    carTypeName: wanted.carTypeName,
    emissionTypeNameStr: wanted.emissionTypeNameStr,
    carLength: numberOf(wanted.carLength),
    capacity: numberOf(wanted.capacity),
    comment: form.comment,
  } satisfies DeliveryTerms & LineTerms;
};

const shipperFields = (documents: Documents, shipperId: string) => {
  const { name, contact, phone } = partyOf(documents, shipperId);
  return { shipperId, shipperName: name, shipperContacts: contact, shipperTel: phone };
};

/** Goods, units, both ends of the way, terms and the shipper: the owner, or the one that it publishes for. */
export const planFields = (documents: Documents, plan: Plan) => ({
  goodsName: plan.form.orderDetails.goodsName,
  orderPattern: plan.form.orderPattern,
  vehiclesType: plan.form.vehiclesType,
  sourceOrderCode: plan.billCode,
  ...unitFields(plan),
  ...routeFields(plan),
  ...termFields(plan),
  ...shipperFields(documents, plan.form.shipperId || plan.ownerId),
});

/** The same for an order and for what lies on it, with its carrier. Who has passed a part of an order on is its shipper. */
export const orderFields = (documents: Documents, order: Order) => {
  const plan = planWith(documents, order.planId);
  const carrier = partyOf(documents, order.carrierId);
  return {
    ...planFields(documents, plan),
    ...(order.parentId && shipperFields(documents, order.shipperId)),
    shipperId: order.shipperId,
    topShipperId: plan.ownerId,
    sourceOrderId: plan.id,
    carrierOrderId: order.id,
    carrierOrderCode: order.billCode,
    carrierId: order.carrierId,
    carrierName: carrier.name,
    carrierContacts: order.carrierContacts || carrier.contact,
    carrierTel: order.carrierTel || carrier.phone,
  };
};
