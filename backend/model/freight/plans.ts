import { CarrierOrderStatus } from '@/config/enums/carrierOrders';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { AssignMode, IsStrictEnum, SourceOrderStatusEnum, SourceOrderTrend } from '@/config/enums/plans';
import type { Delegation, SourceOrderInput } from '@/services/bill/sourceOrder';

import { amountOf, check, forbid, refuse } from '../../answers';
import type { Documents } from '../../documents';
import { membersOf } from '../accounts';
import { isRequired } from '../fieldSettings';
import { agenciesOf } from '../masterData/owners';
import { operator } from '../operator';
import type { Platform } from '../platform';
import { settingsOf } from '../settings';
import { biddingOn, isPlan, offerOn, ordersOf, planOf, plansOf, planWith } from './documents';
import type { Plan, PlanForm } from './documents';
import { numbered } from './ids';
import { planOrOrderWith } from './markets';
import { allocate, finish, newOrder, orderFor, windUp } from './orders';
import type { Allocation } from './orders';
import { isCarrier, isOwnOrder, isShipper, ownOrderOf } from './parties';
import { below, isStrict, marketState, orderStatus, residueQty } from './quantities';
import type { Reader } from './quantities';

/** To whom a plan of each mode flows. */
export const trends: Readonly<Partial<Record<AssignMode, SourceOrderTrend>>> = {
  [AssignMode.Assign]: SourceOrderTrend.CarrierOrder,
  [AssignMode.Bidding]: SourceOrderTrend.CarrierOrder,
  [AssignMode.Scramble]: SourceOrderTrend.Consignment,
  [AssignMode.Driver]: SourceOrderTrend.Consignment,
  [AssignMode.Delegate]: SourceOrderTrend.PlatformAppoint,
};

/** The bidding or the offer of a plan that is carried out so. */
export const marketOfPlan = (documents: Documents, plan: Plan) => {
  if (plan.assignMode === AssignMode.Bidding) return biddingOn(documents, plan.id);
  const own = plan.assignMode === AssignMode.Scramble ? ownOrderOf(documents, plan) : undefined;
  return own && offerOn(documents, own.id);
};

export const marketStatuses = {
  bidding: { open: 'bidding', closed: 'biddingClose', ended: 'biddingEnd' },
  scramble: { open: 'scramble', closed: 'scrambleClose', ended: 'scrambleEnd' },
} as const;

export const planStatus = (reader: Reader, plan: Plan): SourceOrderStatusEnum => {
  const { documents } = reader;
  const { state, assignMode } = plan;
  if (state === 'draft') return SourceOrderStatusEnum.Unpublished;
  if (state === 'deleted') return SourceOrderStatusEnum.Discard;
  const own = ownOrderOf(documents, plan);
  if (state === 'finished' || (own && orderStatus(documents, own) === CarrierOrderStatus.Finish)) {
    return SourceOrderStatusEnum.Finish;
  }
  const market = marketOfPlan(documents, plan);
  if (market) {
    const marketing = marketState(reader, market);
    // What is left, once the part on offer has gone, can be offered again, but for the kilograms by which trucks' loads
    // are rounded.
    const hasRest = !isStrict(plan) || residueQty(documents, plan) > market.qty / 100;
    return marketStatuses[own ? 'scramble' : 'bidding'][marketing === 'ended' && hasRest ? 'closed' : marketing];
  }
  if (own) return SourceOrderStatusEnum.ToDriver;
  const { orders } = below(documents, plan);
  if (orders.length === 0) return SourceOrderStatusEnum.Refused;
  if (orders.some((order) => order.state === 'waitAccept')) return SourceOrderStatusEnum.WaitAccept;
  return assignMode === AssignMode.Delegate ? SourceOrderStatusEnum.Accepted : SourceOrderStatusEnum.ToCarrier;
};

/** What an enterprise may do with a plan: the flags of its row and the checks of the operations. */
export const rightsOnPlan = (reader: Reader, plan: Plan, enterpriseId: string) => {
  const owns = plan.ownerId === enterpriseId;
  const isDraft = owns && plan.state === 'draft';
  const runs = owns && plan.state === 'published' && planStatus(reader, plan) !== SourceOrderStatusEnum.Finish;
  const { orders, waybills } = below(reader.documents, plan);
  return {
    edit: isDraft,
    publish: isDraft || runs,
    finish: runs,
    carry: runs,
    withdraw: runs && waybills.length === 0 && orders.every(({ state }) => state === 'waitAccept'),
  };
};

export const planFor = (
  reader: Reader,
  enterpriseId: string,
  id: unknown,
  right: keyof ReturnType<typeof rightsOnPlan>,
) => {
  const plan = planWith(reader.documents, id);
  if (plan.ownerId !== enterpriseId) forbid();
  return rightsOnPlan(reader, plan, enterpriseId)[right] ? plan : refuse('计划当前状态不允许此操作，请刷新后查看');
};

/** How the operation of each mode begins: the plan, published from now on. */
export const publish = (platform: Platform, enterpriseId: string, id: unknown, mode: AssignMode) => {
  const plan = planFor(platform, enterpriseId, id, 'publish');
  if (plan.assignMode !== mode) refuse('该计划的发布方式不支持此操作');
  return plansOf(platform.documents).put({ ...plan, state: 'published' });
};

/** The order whose freight an enterprise hands to drivers: one that it was given, or the own order of its plan. */
export const carriedOrder = (platform: Platform, enterpriseId: string, id: unknown, modeOfPlan: AssignMode) => {
  const { documents } = platform;
  const on = planOrOrderWith(documents, id);
  if (!isPlan(on) && !isOwnOrder(on)) return orderFor(documents, enterpriseId, id, 'passOn');
  const plan = publish(platform, enterpriseId, planOf(documents, on).id, modeOfPlan);
  return ownOrderOf(documents, plan) ?? refuse('该计划的发布方式不支持此操作');
};

type Input = Partial<SourceOrderInput> | undefined;

const contentOf = (documents: Documents, enterpriseId: string, input: Input) => {
  if (!isShipper(documents, enterpriseId) && !isCarrier(documents, enterpriseId)) forbid('请先完成企业认证');
  const form: PlanForm = {
    ...input,
    orderDelivery: { ...input?.orderDelivery },
    orderReceiving: { ...input?.orderReceiving },
    orderDetails: { ...input?.orderDetails },
    orderRequire: { ...input?.orderRequire },
  };
  const { assignMode = AssignMode.None, sourceOrderTrend = SourceOrderTrend.None, orderDetails: goods } = form;
  const planQty = amountOf(goods.planQty);
  const units: unknown[] = Object.values(GoodsUnitTypeEnum).filter((unit) => unit !== GoodsUnitTypeEnum.None);
  const agency = agenciesOf(documents).find(
    ({ agentId, shipperId }) => agentId === enterpriseId && shipperId === form.shipperId,
  );
  const needsAddress = isRequired(settingsOf(documents, membersOf(documents, enterpriseId)[0]).fields, 'AreaName');
  check({
    assignMode: trends[assignMode] === sourceOrderTrend || '请选择发布方式',
    shipperId: !form.shipperId || agency !== undefined || '不能为该货主代发',
    'orderDelivery.name': !!form.orderDelivery.name || '请选择发货单位',
    'orderDelivery.address': !needsAddress || !!form.orderDelivery.address || '请选择发货地址',
    'orderReceiving.name': !!form.orderReceiving.name || '请选择收货单位',
    'orderReceiving.address': !needsAddress || !!form.orderReceiving.address || '请选择收货地址',
    'orderDetails.goodsName': !!goods.goodsName || '请选择货物',
    'orderDetails.unitType': units.includes(goods.unitType) || '请选择货物单位',
    'orderDetails.planQty':
      planQty > 0 || (planQty === 0 && goods.isStrict === IsStrictEnum.NoStrict) || '请输入计划量',
  });
  return { assignMode, sourceOrderTrend, planQty, form };
};

/** Keeps a draft, with an own order as long as it flows into waybills. */
const save = (platform: Platform, plan: Plan) => {
  const { documents } = platform;
  const { id: planId, ownerId, planQty: qty } = plansOf(documents).put(plan);
  const own = ownOrderOf(documents, plan);
  if (plan.state === 'draft' && plan.sourceOrderTrend === SourceOrderTrend.Consignment) {
    const head = own ?? numbered(platform, 'order');
    ordersOf(documents).put({
      ...head,
      planId,
      shipperId: ownerId,
      carrierId: ownerId,
      qty,
      price: 0,
      state: 'accepted',
    });
  } else if (own) ordersOf(documents).put({ ...own, state: 'discard' });
  return plan;
};

export const createPlan = (platform: Platform, enterpriseId: string, input: Input) =>
  save(platform, {
    ...contentOf(platform.documents, enterpriseId, input),
    ...numbered(platform, 'plan'),
    ownerId: enterpriseId,
    state: 'draft',
  });

export const editPlan = (platform: Platform, enterpriseId: string, input: Input) =>
  save(platform, {
    ...planFor(platform, enterpriseId, input?.billId, 'edit'),
    ...contentOf(platform.documents, enterpriseId, input),
  });

/** It stays for the revoked orders and waybills that may name it. */
export const deletePlan = (platform: Platform, enterpriseId: string, id: unknown) =>
  save(platform, { ...planFor(platform, enterpriseId, id, 'edit'), state: 'deleted' });

export const assignCarriers = (platform: Platform, enterpriseId: string, id: unknown, chosen: readonly Allocation[]) =>
  allocate(platform, publish(platform, enterpriseId, id, AssignMode.Assign), chosen);

export const delegate = (platform: Platform, enterpriseId: string, body: Omit<Delegation, 'total'>) => {
  const plan = publish(platform, enterpriseId, body.sourceOrderId, AssignMode.Delegate);
  if (below(platform.documents, plan).orders.length > 0) refuse('该计划已委托平台');
  const [qty, price] = [amountOf(body.planQty), amountOf(body.price)];
  return newOrder(platform, plan, { carrierId: operator.id, qty, price, state: 'waitAccept' });
};

export const finishPlan = (platform: Platform, enterpriseId: string, id: unknown) => {
  const plan = planFor(platform, enterpriseId, id, 'finish');
  const own = ownOrderOf(platform.documents, plan);
  if (own) finish(platform, enterpriseId, own);
  else windUp(platform, enterpriseId, plan);
  plansOf(platform.documents).put({ ...plan, state: 'finished' });
};

export const withdrawPlan = (platform: Platform, enterpriseId: string, id: unknown) => {
  const plan = planFor(platform, enterpriseId, id, 'withdraw');
  windUp(platform, enterpriseId, ownOrderOf(platform.documents, plan) ?? plan);
  plansOf(platform.documents).put({ ...plan, state: 'draft' });
};
