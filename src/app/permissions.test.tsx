import { render, screen } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { type CardAction, shownOf } from '@/components/card/CardActions';
import type { AssignMode } from '@/config/enums/plans';
import { GetUserAppLimitStore as limits } from '@/config/settings/GetUserAppLimitStore';
import { text } from '@/i18n/TranslateFactory';
import { bidActions } from '@/scene/bidding/bids/bidActions';
import { BidPool } from '@/scene/bidding/pool/BidPool';
import { poolActions } from '@/scene/bidding/pool/poolActions';
import { detailActions } from '@/scene/dispatch/orders/detailActions';
import { dealButton as orderCard } from '@/scene/dispatch/orders/listActions';
import { dealButton as planCard, detailCallBack } from '@/scene/home/plans/planActions';
import { reportActions, revokeOrder } from '@/scene/home/waybill/exception/exceptionActions';
import { ExceptionStore } from '@/scene/home/waybill/exception/ExceptionStore';
import { ExceptionTabs } from '@/scene/home/waybill/exception/ExceptionTabs';
import { receiptSideOf } from '@/scene/home/waybill/receipt/receiptSides';
import { getBottomBtn } from '@/scene/source/detail/detailActions';
import type { CarrierOrder } from '@/services/bill/carrierOrder';
import type { DriverException } from '@/services/bill/consignment';
import type { SourceOrder } from '@/services/bill/sourceOrder';
import { SourceOrderDetailStore } from '@/stores/source/SourceOrderDetailStore';
import { missingRight } from '@/stores/source/planForm/planChecks';
import type { PlanDraft } from '@/stores/source/planForm/PlanDraft';
import { PublicSourceModal } from './modals/PublicSourceModal';

/** Whether the record has this button, and a press on it goes on. */
function offers<Item>(actions: readonly CardAction<Item>[], name: string, item: Item): boolean {
  const action = shownOf(actions, item).find((shown) => text(shown.text) === name);
  return !!action && (action.gate?.(item) ?? true);
}

const planWith = (fields: Omit<SourceOrder, 'id'>): SourceOrder => ({
  ...{ id: 'plan', isSameAgency: true, sourceOrderTrend: 'consignment' },
  ...fields,
});
const onPlanCard = (name: string, assignMode: AssignMode, runStatus: SourceOrder['runStatus']) => () => {
  const plan = planWith({ assignMode, runStatus });
  return offers(planCard(plan), name, plan);
};
const inPlanDetail = (name: string, assignMode: AssignMode, runStatus: SourceOrder['runStatus']) => () => {
  const plan = planWith({ assignMode, runStatus });
  return offers(getBottomBtn(plan), name, plan);
};

const accepted: CarrierOrder = {
  ...{ id: 'order', orderIdentity: 'carrier', status: 'accepted', isSameAgency: true, isAllowHandle: true },
  ...{ isAllowAssignTruck: true, isAllowSubcontract: true, publicMode: 'none' },
};
/** From its card, and from its detail. */
const onOrder = (name: string, fields: Partial<CarrierOrder> = {}) => {
  const order = { ...accepted, ...fields };
  const bar = detailActions({ hasCard: true, leave() {} });
  return [() => offers(orderCard(order), name, order), () => offers(bar, name, order)];
};
const draftBehindOrder = (assignMode: AssignMode) => () => {
  const order = { ...accepted, assignMode, runStatus: 'unpublished' } as const;
  return offers(orderCard(order), '发布计划', order);
};

const inPlanForm =
  (assignMode: AssignMode, { isPlan = true, billId = '' } = {}) =>
  () =>
    !missingRight({ isPlan, billId, publishing: { assignMode } } as PlanDraft, !billId);

const publishMenu = () => {
  render(<PublicSourceModal />);
  const isOffered = !!screen.queryByText('发布计划');
  screen.unmount();
  return isOffered;
};

const openBidding = { id: 'plan', orderId: 'plan', assignMode: 'bidding', runStatus: 'bidding' } as const;

const report: DriverException = {
  id: 'report',
  consignmentId: 'waybill',
  replyerStatus: 'undisposed',
  shipperConfirmStatus: 'confirmable',
};
const answering = (name: string) => () => offers(reportActions({}), name, report);
const tab = (key: string) => () => new ExceptionTabs({})['getTabData']().routes.some((route) => route.key === key);

/** Each permission with all that asks for it. */
const ways: Partial<Record<keyof typeof limits, readonly (() => unknown)[]>> = {
  SourceOrderLimitCreate: [publishMenu],
  SourceOrderLimitEdit: [
    () => detailCallBack(planWith({ runStatus: 'unpublished' }), () => {}),
    inPlanForm('assign', { billId: 'plan' }),
  ],
  SourceOrderLimitAssign: [
    onPlanCard('发布计划', 'assign', 'unpublished'),
    onPlanCard('自选承运商', 'assign', 'waitAccept'),
    inPlanDetail('自选承运商', 'assign', 'waitAccept'),
    ...onOrder('分单', { assignMode: 'assign' }),
    draftBehindOrder('assign'),
    inPlanForm('assign'),
  ],
  SourceOrderLimitDispatch: [
    onPlanCard('发布计划', 'driver', 'unpublished'),
    onPlanCard('自选司机', 'driver', 'toDriver'),
    inPlanDetail('自选司机', 'driver', 'toDriver'),
    draftBehindOrder('driver'),
    inPlanForm('driver'),
  ],
  SourceOrderLimitScrabmle: [
    onPlanCard('发布计划', 'scramble', 'unpublished'),
    onPlanCard('公开抢单', 'scramble', 'scrambleClose'),
    inPlanDetail('公开抢单', 'scramble', 'scrambleClose'),
    draftBehindOrder('scramble'),
    inPlanForm('scramble'),
  ],
  SourceOrderLimitScrabmleClose: [
    onPlanCard('关闭抢单', 'scramble', 'scramble'),
    inPlanDetail('关闭抢单', 'scramble', 'scramble'),
  ],
  SourceOrderLimitBidding: [
    onPlanCard('发布计划', 'bidding', 'unpublished'),
    onPlanCard('公开竞标', 'bidding', 'biddingClose'),
    inPlanDetail('公开竞标', 'bidding', 'biddingClose'),
    draftBehindOrder('bidding'),
    inPlanForm('bidding'),
  ],
  SourceOrderLimitBiddingClose: [
    onPlanCard('关闭竞标', 'bidding', 'bidding'),
    inPlanDetail('关闭竞标', 'bidding', 'bidding'),
    () => offers(poolActions, '关闭竞标', new BidPool(planWith({ runStatus: 'bidding' }))),
  ],
  BillReviewLimitAcceptCarrierOrder: onOrder('接受', { status: 'waitAccept' }),
  BillReviewLimitDisallowCarrierOrder: onOrder('拒绝', { status: 'waitAccept' }),
  CarrierOrderLimitAssignConsignments: onOrder('调度'),
  CarrierOrderLimitPublicOrder: [...onOrder('公开'), inPlanForm('scramble', { isPlan: false })],
  CarrierOrderLimitClosePublicOrder: onOrder('取消公开', { publicMode: 'share' }),
  CarrierOrderLimitBidding: [
    () => offers(bidActions[0], '竞标', openBidding),
    () => offers(bidActions[1], '再次竞标', { ...openBidding, responseBiddingStatus: 'priced' }),
  ],
  ReceiptLimitUpdateStatusToCarrierConfirm: [() => receiptSideOf('carrier').mayConfirm()],
  ReceiptLimitUpdateStatusToCarrierRefusing: [() => receiptSideOf('carrier').mayRefuse()],
  ReceiptLimitUpdateStatusToShipperConfirm: [() => receiptSideOf('shipper').mayConfirm()],
  ReceiptLimitUpdateStatusToShipperRefusing: [() => receiptSideOf('shipper').mayRefuse()],
  ExceptionDriverExceptionList: [tab('Driver')],
  ExceptionCarrierOrderList: [tab('Carrier')],
  ExceptionConsignmentList: [tab('Order')],
  UpdateExceptionToRebilling: [answering('重开单')],
  UpdateExceptionToNoGoods: [answering('批复无货')],
  UpdateExceptionToIgnore: [answering('忽略异常')],
  UpdateExceptionToShipperConfirm: [answering('确认异常')],
  UpdateStatusToBackout: [() => offers([revokeOrder('order')], '撤销', accepted)],
  UpdateConsignmentToCarrierBackout: [() => ExceptionStore.isBackOut({ revocable: true })],
  AddCarrierAcceptance: [() => ExceptionStore.isAccept({ signable: true })],
};
const points = Object.keys(ways) as (keyof typeof ways)[];

// A draft's form opens with its record.
beforeAll(() => jest.spyOn(SourceOrderDetailStore, 'getTemplate').mockReturnValue(new Promise(() => {})));

const holdAllBut = (missing?: string) =>
  runInAction(() => Object.assign(limits, Object.fromEntries(points.map((point) => [point, point !== missing]))));

test.each(points)('who lacks only %s is refused what it stands for, and nobody else', (point) => {
  const may = () => ways[point]?.map((isAllowed) => !!isAllowed());
  holdAllBut();
  expect(may()).not.toContain(false);
  holdAllBut(point);
  expect(may()).not.toContain(true);
});
