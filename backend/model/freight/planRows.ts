import { TaxValueMode } from '@/config/enums/fees';
import { AssignMode, SourceOrderStatusEnum } from '@/config/enums/plans';
import type { ShipperAssignDriverTypeEnum, SourceOrderPattern, SourceOrderTrend } from '@/config/enums/plans';
import { sum } from '@/config/money/decimal';
import type { SourceOrderDetail, SourceOrderTemplate } from '@/services/bill/sourceOrder';

import type { Documents } from '../../documents';
import { feeTermsOf } from '../fees/terms';
import { filesOf } from '../files';
import { operator } from '../operator';
import { offerOn, ordersOf } from './documents';
import type { Offer, Plan } from './documents';
import { ownOrderOf, partyOf } from './parties';
import { marketOfPlan, planStatus, rightsOnPlan } from './plans';
import { assignableQty, below, claimsOn, dispatchQty, marketRest, residueQty } from './quantities';
import type { Reader } from './quantities';
import { numberOf, planFields, priceUnitOf, unitFields } from './rows';

const modeTexts: Readonly<Partial<Record<AssignMode, string>>> = {
  assign: '自选承运商',
  bidding: '承运竞标',
  scramble: '司机抢单',
  delegate: '委托平台',
  driver: '自选司机',
};

const trendTexts: Readonly<Partial<Record<SourceOrderTrend, string>>> = {
  carrierOrder: '外包承运商',
  consignment: '司机运输',
  platformAppoint: '委托平台',
};

const patternTexts: Readonly<Partial<Record<SourceOrderPattern, string>>> = {
  normal: '大宗业务模式',
  dinas: '砂石/土渣模式',
  cityDelivery: '城市配送',
};

const businessTexts: Readonly<Partial<Record<ShipperAssignDriverTypeEnum, string>>> = {
  netWorkGoods: '网货',
  matchBusiness: '匹配业务',
  onlyShowSource: '仅展示',
};

const taxTexts: Readonly<Partial<Record<TaxValueMode, string>>> = { haveTax: '含服务费', noTax: '不含服务费' };

export const attachmentFields = (documents: Documents, { form }: Plan) => {
  const file = filesOf(documents).get(form.agEnclosureID ?? '');
  return { agEnclosureName: file?.name, agEnclosureURL: file?.id };
};

/** What the rows of a plan and of its orders say of it to those who publish, split and dispatch. */
export const publishingFields = (reader: Reader, plan: Plan) => ({
  taxValueMode: plan.form.taxValueMode,
  taxRate: feeTermsOf(reader.documents, plan.ownerId).taxRate,
  taxCacluateType: feeTermsOf(reader.documents, plan.ownerId).taxCacluateType,
  runStatus: planStatus(reader, plan),
  isSameAgency: true,
  belong: operator.orgcode,
  agreementStatus: plan.form.agreementStatus,
  projectId: plan.form.projectId,
  dropShipId: plan.form.shipperId || undefined,
  shipperAssignType: plan.form.shipperAssignType,
  priceUnit: priceUnitOf(plan),
  freightUnit: priceUnitOf(plan),
});

export const offerFields = (offer: Offer | undefined) => ({
  scrambleClass: offer?.scrambleClass ?? 'none',
  scrambleInfoId: offer?.id,
  scrambleIdentify: offer?.id,
  publicPrice: offer?.price,
});

/** A plan in its owner's list, and its detail for everybody who has to do with it. */
export const planRow = (reader: Reader, plan: Plan, enterpriseId: string): SourceOrderDetail => {
  const { documents } = reader;
  const rights = rightsOnPlan(reader, plan, enterpriseId);
  const market = plan.state === 'draft' ? undefined : marketOfPlan(documents, plan);
  const own = ownOrderOf(documents, plan);
  const offer = own && market && offerOn(documents, own.id);
  const claims = market ? claimsOn(documents, market).length : 0;
  const dispatched = dispatchQty(documents, plan);
  const delegated = plan.assignMode === AssignMode.Delegate ? below(documents, plan).orders[0] : undefined;
  const common = publishingFields(reader, plan);
  // What a carrier was promised stands in its order.
  const price = plan.ownerId === enterpriseId ? (market ?? delegated)?.price : undefined;
  // The screens take the rest on offer for `publishQty` less `dispatchQty`.
  const offered =
    market && (market.load === 1 ? Math.max(market.qty, sum(dispatched, marketRest(documents, market))) : market.qty);
  const refused = () => ordersOf(documents).list(({ planId, parentId }) => planId === plan.id && !parentId);
  return {
    ...planFields(documents, plan),
    ...unitFields(plan, market?.unitType),
    ...attachmentFields(documents, plan),
    ...common,
    ...offerFields(offer),
    publicPrice: market && price,
    id: plan.id,
    billCode: plan.billCode,
    orderDate: plan.createdAt,
    orgCode: partyOf(documents, plan.ownerId).orgcode,
    assignMode: plan.assignMode,
    assignMode_Text: modeTexts[plan.assignMode],
    sourceOrderTrend: plan.sourceOrderTrend,
    isAllowFinish: rights.finish,
    isAllowBackout: rights.withdraw,
    isStrict: plan.form.orderDetails.isStrict,
    isTransportPriceShow: plan.form.isTransportPriceShow,
    refuseReason: common.runStatus === SourceOrderStatusEnum.Refused ? refused().at(-1)?.reason : undefined,
    planQty: plan.planQty,
    publishQty: offered ?? delegated?.qty ?? plan.planQty,
    dispatchQty: dispatched,
    residueQty: residueQty(documents, plan),
    assignableQty: assignableQty(reader, plan),
    freightPrice: price,
    unitPrice: price,
    scramblePrice: offer && price,
    adPrice: offer ? undefined : market && price,
    binddingCount: offer ? 0 : claims,
    dispatchOrderCount: offer ? claims : 0,
  };
};

/** A plan as the form takes it. */
export const planTemplate = (documents: Documents, plan: Plan): SourceOrderTemplate => {
  const { form } = plan;
  const { unitName, payWay_Text } = planFields(documents, plan);
  return {
    ...form,
    ...attachmentFields(documents, plan),
    id: plan.id,
    assignMode_Text: modeTexts[plan.assignMode],
    sourceOrderTrend_Text: trendTexts[plan.sourceOrderTrend],
    orderPattern_Text: patternTexts[form.orderPattern ?? 'normal'],
    shipperAssignType_Text: businessTexts[form.shipperAssignType ?? 'none'],
    taxValueMode_Text: taxTexts[form.taxValueMode ?? TaxValueMode.None],
    dropShipId: form.shipperId || undefined,
    shipperOrgcode: form.shipperOrgCode,
    goodsUnitId: form.orderDetails.goodsUnitId,
    unitName,
    proportion: numberOf(form.orderDetails.proportion),
    orderRequire: { ...form.orderRequire, payWay_Text },
  };
};
