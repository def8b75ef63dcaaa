/*
 * Tries the app's permission checks in both directions: what needs a right is offered while every
 * right is held, and refused once that one right is gone. The table `ways` lists, under each page
 * and point, functions that ask the app's own code, be it a button with its gate, a tab, a drawn
 * view or a plain check. They are functions because the table is filled before any right is set;
 * the test calls them after `holdAllBut` has written the rights into the shared stores. A new
 * place that asks for a right belongs in the list of its point.
 */
import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { type CardAction, shownOf } from '@/components/card/CardActions';
import { Gate } from '@/components/Gate';
import { type AssignMode, CreateChannelEnum } from '@/config/enums/plans';
import { GetUserAppLimitStore as limits } from '@/config/settings/GetUserAppLimitStore';
import { text } from '@/i18n/TranslateFactory';
import { bidActions } from '@/scene/bidding/bids/bidActions';
import { BidPool } from '@/scene/bidding/pool/BidPool';
import { poolActions } from '@/scene/bidding/pool/poolActions';
import { detailActions } from '@/scene/dispatch/orders/detailActions';
import { dealButton as orderCard } from '@/scene/dispatch/orders/listActions';
import { pendingTiles } from '@/scene/home/dashboard/tiles';
import { dealButton as planCard, detailCallBack } from '@/scene/home/plans/planActions';
import { canTrack } from '@/scene/home/waybill/canTrack';
import { NewWayBillCard } from '@/scene/home/waybill/cards/NewWayBillCard';
import { reportActions, revokeOrder } from '@/scene/home/waybill/exception/exceptionActions';
import { ExceptionStore } from '@/scene/home/waybill/exception/ExceptionStore';
import { ExceptionTabs } from '@/scene/home/waybill/exception/ExceptionTabs';
import { receiptSideOf } from '@/scene/home/waybill/receipt/receiptSides';
import { mayAdd } from '@/scene/source/create/endViews';
import { getBottomBtn } from '@/scene/source/detail/detailActions';
import { SelectGoods } from '@/scene/source/pickers/SelectGoods';
import type { CarrierOrder } from '@/services/bill/carrierOrder';
import type { DriverException } from '@/services/bill/consignment';
import type { SourceOrder } from '@/services/bill/sourceOrder';
import { LoginStore } from '@/stores/account/LoginStore';
import { SourceOrderDetailStore } from '@/stores/source/SourceOrderDetailStore';
import { missingRight } from '@/stores/source/planForm/planChecks';
import type { PlanDraft } from '@/stores/source/planForm/PlanDraft';
import { PublicSourceModal } from './modals/PublicSourceModal';

/** Whether the record has this button, and a press on it goes on. */
function offers<Item>(actions: readonly CardAction<Item>[], name: string, item: Item): boolean {
  // The name is compared with the translated text. Either kind of refusal counts: a button that
  // shownOf leaves out is not found here, and one that is shown may still be stopped by its gate.
  const action = shownOf(actions, item).find((shown) => text(shown.text) === name);
  // A button without a gate gives true, since `?.` yields undefined there and `??` fills it in. A
  // gate's own false is kept, which `||` would turn into true.
  return !!action && (action.gate?.(item) ?? true);
}

/**
 * The given fields come last and win over the defaults. The id is left out of the type, so each
 * plan made here is 'plan'.
 */
const planWith = (fields: Omit<SourceOrder, 'id'>): SourceOrder => ({
  ...{ id: 'plan', isSameAgency: true, sourceOrderTrend: 'consignment' },
  ...fields,
});
/**
 * Gives a function, so that planCard picks the buttons with the rights held at the moment of
 * asking. The run status must fit the button: '关闭抢单' is asked of a plan in 'scramble', '公开抢单' of
 * one in 'scrambleClose'.
 */
const onPlanCard = (name: string, assignMode: AssignMode, runStatus: SourceOrder['runStatus']) => () => {
  const plan = planWith({ assignMode, runStatus });
  return offers(planCard(plan), name, plan);
};
/**
 * The same question to the detail page, whose buttons come from getBottomBtn. Card and detail are
 * asked separately, because one could lose its check while the other keeps it.
 */
const inPlanDetail = (name: string, assignMode: AssignMode, runStatus: SourceOrder['runStatus']) => () => {
  const plan = planWith({ assignMode, runStatus });
  return offers(getBottomBtn(plan), name, plan);
};

/**
 * The order that the cases start from. Each changes only what its button depends on: '接受' needs
 * the status 'waitAccept', '取消公开' the publicMode 'share'.
 */
const accepted: CarrierOrder = {
  ...{ id: 'order', orderIdentity: 'carrier', status: 'accepted', isSameAgency: true, isAllowHandle: true },
  ...{ isAllowAssignTruck: true, isAllowSubcontract: true, publicMode: 'none' },
};
/** From its card, and from its detail. */
const onOrder = (name: string, fields: Partial<CarrierOrder> = {}) => {
  const order = { ...accepted, ...fields };
  // Built once, while `ways` is being filled and no right is set yet. Its actions must therefore
  // ask for the right when they are shown or pressed; orderCard below is called anew each time.
  const bar = detailActions({ hasCard: true, leave() {} });
  return [() => offers(orderCard(order), name, order), () => offers(bar, name, order)];
};
/**
 * Asks an order's card for the button that publishes a plan. The mode decides which right counts:
 * 'driver' stands under SourceOrderLimit.Dispatch, 'bidding' under SourceOrderLimit.Bidding.
 */
const draftBehindOrder = (assignMode: AssignMode) => () => {
  const order = { ...accepted, assignMode, runStatus: 'unpublished' } as const;
  return offers(orderCard(order), '发布计划', order);
};

/**
 * The cast hides that the draft has only these three members, so a check that reads another one
 * finds undefined. Giving a billId makes the second argument false, as in the case for
 * SourceOrderLimit.Edit.
 */
const inPlanForm =
  (assignMode: AssignMode, { isPlan = true, billId = '' } = {}) =>
  () =>
    !missingRight({ isPlan, billId, publishing: { assignMode } } as PlanDraft, !billId);

/**
 * The element is made once with the table, but drawn anew at each call, so it reads the rights of
 * that moment.
 */
const shows = (view: ReactElement, name: string) => () => {
  render(view);
  const isOffered = !!screen.queryByText(name);
  // Each view is asked twice within one test, before the library's own cleanup runs, so the first
  // drawing has to go here.
  screen.unmount();
  return isOffered;
};

/**
 * Serves '竞标' as it stands, and '再次竞标' with responseBiddingStatus 'priced' added.
 */
const openBidding = { id: 'plan', orderId: 'plan', assignMode: 'bidding', runStatus: 'bidding' } as const;

/**
 * One report serves four answers, so its two statuses must leave all of them open at once.
 */
const report: DriverException = {
  id: 'report',
  consignmentId: 'waybill',
  replyerStatus: 'undisposed',
  shipperConfirmStatus: 'confirmable',
};
const answering = (name: string) => () => offers(reportActions({}), name, report);
/**
 * Builds the component without drawing it, so nothing of its mounting runs. The brackets let the
 * call compile even where the method is declared private or protected.
 */
const tab = (key: string) => () => new ExceptionTabs({})['getTabData']().routes.some((route) => route.key === key);

/** The server's permissions, page by page, each with all that asks for it. */
const ways: Readonly<Record<string, Record<string, readonly (() => unknown)[]>>> = {
  SourceOrderIndexForShipper: {
    'SourceOrderLimit.Create': [shows(<PublicSourceModal />, '发布计划')],
    'SourceOrderLimit.Edit': [
      () => detailCallBack(planWith({ runStatus: 'unpublished' }), () => {}),
      inPlanForm('assign', { billId: 'plan' }),
    ],
    'SourceOrderLimit.Assign': [
      onPlanCard('发布计划', 'assign', 'unpublished'),
      onPlanCard('自选承运商', 'assign', 'waitAccept'),
      inPlanDetail('自选承运商', 'assign', 'waitAccept'),
      ...onOrder('分单', { assignMode: 'assign' }),
      draftBehindOrder('assign'),
      inPlanForm('assign'),
    ],
    'SourceOrderLimit.Dispatch': [
      onPlanCard('发布计划', 'driver', 'unpublished'),
      onPlanCard('自选司机', 'driver', 'toDriver'),
      inPlanDetail('自选司机', 'driver', 'toDriver'),
      draftBehindOrder('driver'),
      inPlanForm('driver'),
    ],
    'SourceOrderLimit.Scrabmle': [
      onPlanCard('发布计划', 'scramble', 'unpublished'),
      onPlanCard('公开抢单', 'scramble', 'scrambleClose'),
      inPlanDetail('公开抢单', 'scramble', 'scrambleClose'),
      draftBehindOrder('scramble'),
      inPlanForm('scramble'),
    ],
    'SourceOrderLimit.CloseScrabmle': [
      onPlanCard('关闭抢单', 'scramble', 'scramble'),
      inPlanDetail('关闭抢单', 'scramble', 'scramble'),
    ],
    'SourceOrderLimit.Bidding': [
      onPlanCard('发布计划', 'bidding', 'unpublished'),
      onPlanCard('公开竞标', 'bidding', 'biddingClose'),
      inPlanDetail('公开竞标', 'bidding', 'biddingClose'),
      draftBehindOrder('bidding'),
      inPlanForm('bidding'),
    ],
    'SourceOrderLimit.CloseBidding': [
      onPlanCard('关闭竞标', 'bidding', 'bidding'),
      inPlanDetail('关闭竞标', 'bidding', 'bidding'),
      () => offers(poolActions, '关闭竞标', { pool: new BidPool(planWith({ runStatus: 'bidding' })), bid: undefined }),
    ],
  },
  TransportOrderIndexForOrder: {
    'CarrierOrderLimit.AcceptCarrierOrder': onOrder('接受', { status: 'waitAccept' }),
    'CarrierOrderLimit.DisallowCarrierOrder': onOrder('拒绝', { status: 'waitAccept' }),
    'CarrierOrderLimit.AssignConsignments': onOrder('调度'),
    'CarrierOrderLimit.PublicOrder': [...onOrder('公开'), inPlanForm('scramble', { isPlan: false })],
    'CarrierOrderLimit.ClosePublicOrder': onOrder('取消公开', { publicMode: 'share' }),
    'BiddingLimit.Bidding': [
      () => offers(bidActions[0], '竞标', openBidding),
      () => offers(bidActions[1], '再次竞标', { ...openBidding, responseBiddingStatus: 'priced' }),
    ],
  },
  ReceiptIndexForOrder: {
    'ReceiptLimit.UpdateStatusToCarrierConfirm': [() => receiptSideOf('carrier').mayConfirm()],
    'ReceiptLimit.UpdateStatusToCarrierRefusing': [() => receiptSideOf('carrier').mayRefuse()],
    'ReceiptLimit.UpdateStatusToShipperConfirm': [() => receiptSideOf('shipper').mayConfirm()],
    'ReceiptLimit.UpdateStatusToShipperRefusing': [() => receiptSideOf('shipper').mayRefuse()],
  },
  ExceptionIndex: {
    // The page itself.
    ExceptionIndex: [() => pendingTiles.find(({ title }) => text(title) === '协助处理')?.open() !== false],
    'AbnormalLimit.DriverExceptionList': [tab('Driver')],
    'AbnormalLimit.CarrierOrderList': [tab('Carrier')],
    'AbnormalLimit.ConsignmentList': [tab('Order')],
    'AbnormalLimit.UpdateExceptionToRebilling': [answering('重开单')],
    'AbnormalLimit.UpdateExceptionToNoGoods': [answering('批复无货')],
    'AbnormalLimit.UpdateExceptionToIgnore': [answering('忽略异常')],
    'AbnormalLimit.UpdateExceptionToShipperConfirm': [answering('确认异常')],
    'AbnormalLimit.UpdateStatusToBackout': [() => offers([revokeOrder('order')], '撤销', accepted)],
    'AbnormalLimit.UpdateConsignmentToCarrierBackout': [() => ExceptionStore.isBackOut({ revocable: true })],
    'AbnormalLimit.AddCarrierAcceptance': [() => ExceptionStore.isAccept({ signable: true })],
  },
  /** No page: the points of the account's role. */
  role: {
    'ConsignmentModelLimit.TrackNew': [
      () => canTrack({}),
      shows(<NewWayBillCard item={{ showButton: true }} />, '运单轨迹'),
    ],
    'SourceOrderLimit.CreateGoods': [
      () => mayAdd({ isPlan: true } as PlanDraft, 'CreateGoods'),
      shows(<SelectGoods chooseBack={() => {}} createType={CreateChannelEnum.SourceOrder} />, '添加货品'),
    ],
    'TransportOrderIndexForOrderFormLimit.CreateContactCompany': [
      () => mayAdd({ isPlan: false } as PlanDraft, 'CreateContactCompany'),
    ],
  },
};

// A draft's form opens with its record.
beforeAll(() => jest.spyOn(SourceOrderDetailStore, 'getTemplate').mockReturnValue(new Promise(() => {})));
// Who gets so far is certified.
beforeAll(() => jest.spyOn(Gate, 'enterprise').mockReturnValue(true));

/**
 * Writes all pages on each call, because the stores are shared by the cases and a right taken away
 * before must be given back. Without an argument nothing is missing.
 */
function holdAllBut(missing?: string) {
  for (const [pageKey, points] of Object.entries(ways)) {
    // A missing point stays in the list with isHad false. For 'ExceptionIndex', which names both a
    // page and a point, this line and the next take away both.
    const limitPoints = Object.keys(points).map((key) => ({ key, isHad: key !== missing }));
    limits.applyPage({ pageKey, isHad: pageKey !== missing, limitPoints });
  }
  // Here a right is held by being listed, so the missing one is left out instead of marked.
  LoginStore.roleLimit = { limitPoints: Object.keys(ways.role!).filter((key) => key !== missing) };
}

// One case for each point, with the point's key as the name in the title and its functions as the
// second argument.
test.each(Object.values(ways).flatMap((points) => Object.entries(points)))(
  'who lacks only %s is refused what it stands for, and nobody else',
  (point, actions) => {
    const may = () => actions.map((isAllowed) => !!isAllowed());
    holdAllBut();
    // Shows that the records fit their buttons. Without this, a misspelt name or a wrong status
    // would look like a refusal below and pass.
    expect(may()).not.toContain(false);
    holdAllBut(point);
    // One way that still works is enough to fail, and its place in the array tells which.
    expect(may()).not.toContain(true);
  },
);
