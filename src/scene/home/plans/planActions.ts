import { titled } from '@/components/buttons/ask';
import type { CardAction } from '@/components/card/CardActions';
import { Gate } from '@/components/Gate';
import { VehiclesType } from '@/config/enums/cars';
import { AssignMode, SourceOrderStatusEnum as Status, SourceOrderTrend } from '@/config/enums/plans';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { GetUserAppLimitStore as limits } from '@/config/settings/GetUserAppLimitStore';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { isSure } from '@/network/take';
import { Actions } from '@/platform/router';
import { isTemplateTwo } from '@/platform/theme';
import type { SourceOrder } from '@/services/bill/sourceOrder';
import { checkJsSameAgency, hasSecretPrices, newOrder } from '@/stores/source/planSteps';
import { SourceOrderDetailStore } from '@/stores/source/SourceOrderDetailStore';
import { closeGrabQuestion } from './closeGrabQuestion';

type PlanAction = CardAction<SourceOrder>;

const isIn = (plan: SourceOrder, ...statuses: Status[]) => statuses.some((status) => status === plan.runStatus);
const goesBy = (plan: SourceOrder, ...modes: AssignMode[]) => modes.some((mode) => mode === plan.assignMode);
const isDraft = (plan: SourceOrder) => isIn(plan, Status.Unpublished);
const isLive = (plan: SourceOrder) => !isIn(plan, Status.Unpublished, Status.Finish);

export const needs = (isHad: (plan: SourceOrder) => unknown, refusal: TextKey) => (plan: SourceOrder) =>
  checkJsSameAgency(plan) && Gate.permission(isHad(plan), refusal, 'source.ord_272');

/** The permissions that concern drivers are asked only of plans that turn straight into waybills. */
const needsForDrivers = (isHad: () => unknown, refusal: TextKey) =>
  needs((plan) => plan.sourceOrderTrend !== SourceOrderTrend.Consignment || isHad(), refusal);

const publish: PlanAction['effect'] = (order, callBack) =>
  Actions.open('PublicSource', { order, callBack, isBidding: goesBy(order, AssignMode.Bidding) });

const chooseCarrier = {
  text: 'source.ord_523',
  isShown: (plan) => isLive(plan) && goesBy(plan, AssignMode.Assign),
  gate: needs(() => limits.SourceOrderLimitAssign, 'source.ord_383'),
  effect: (source) => Actions.open('CarrierUnitList', { source }),
} satisfies PlanAction;

/** Where bids are secret, they stay so until the bidding is closed. */
export const hasOpenBids = (plan: SourceOrder) =>
  (isSure('settings') && !BusinessSettingStore.storeObj.isOpenScramblePrivacy) ||
  isIn(plan, Status.BiddingClose, Status.BiddingEnd);

const chooseDriver = {
  text: 'source.ord_543',
  isShown: (plan) =>
    isLive(plan) && (goesBy(plan, AssignMode.Driver) || (goesBy(plan, AssignMode.Bidding) && hasOpenBids(plan))),
  gate: needsForDrivers(() => limits.SourceOrderLimitDispatch, 'source.ord_409'),
  effect: (order) => Actions.open('ShiperDispatch', { order }),
} satisfies PlanAction;

/** What publishing a draft takes and where it leads, by the way in which the plan is carried out. */
const releases: Partial<Record<AssignMode, Pick<PlanAction, 'gate' | 'effect'>>> = {
  [AssignMode.Delegate]: { gate: checkJsSameAgency, effect: publish },
  [AssignMode.Scramble]: { gate: needs(() => limits.SourceOrderLimitScrabmle, 'source.ord_482'), effect: publish },
  [AssignMode.Bidding]: { gate: needs(() => limits.SourceOrderLimitBidding, 'source.ord_489'), effect: publish },
  [AssignMode.Assign]: chooseCarrier,
  [AssignMode.Driver]: {
    gate: needs(() => limits.SourceOrderLimitDispatch, 'source.ord_409'),
    effect: chooseDriver.effect,
  },
};
const releaseOf = ({ assignMode = AssignMode.None }: SourceOrder) => releases[assignMode];

function canFinish(plan: SourceOrder): boolean {
  const isUnderway = isIn(plan, Status.Bidding, Status.Scramble, Status.Refused, Status.WaitAccept, Status.Accepted);
  if (goesBy(plan, AssignMode.Delegate)) return isUnderway;
  const { Assign, Subcontract, Scramble, Bidding, Driver } = AssignMode;
  return (
    !!plan.isSameAgency &&
    goesBy(plan, Assign, Subcontract, Scramble, Bidding, Driver) &&
    (isUnderway || isIn(plan, Status.BiddingClose, Status.ToCarrier))
  );
}

const whileIn = (mode: AssignMode, status: Status) => (plan: SourceOrder) =>
  plan.isSameAgency && goesBy(plan, mode) && isIn(plan, status);

/** All that can be done with a plan, in the order of its buttons. */
export const planActions = {
  appointments: {
    text: 'source.ord_590',
    isShown: (plan) =>
      isIn(plan, Status.Scramble) &&
      BusinessSettingStore.storeObj.IsOpenAppointment.includes('1') &&
      !hasSecretPrices(plan),
    effect: (data, onRefresh) => Actions.open('SubscribePool', { data, onRefresh }),
  },
  finish: {
    text: 'source.ord_599',
    isShown: canFinish,
    question: () => ({ hideTitle: true, content: text('source.ord_580') }),
    effect: (plan) => SourceOrderDetailStore.orderFinish(plan),
  },
  withdraw: {
    text: 'source.ord_609',
    isShown: (plan) => plan.isAllowBackout,
    gate: checkJsSameAgency,
    effect: ({ id }) => SourceOrderDetailStore.withdraw(id),
  },
  deleteSource: {
    text: 'source.ord_633',
    isShown: isDraft,
    gate: checkJsSameAgency,
    question: 'source.ord_243',
    effect: ({ id }) => SourceOrderDetailStore.deleteSource(id),
  },
  releaseSource: {
    text: 'source.ord_637',
    isShown: isDraft,
    gate: (plan) => (releaseOf(plan)?.gate ?? checkJsSameAgency)(plan),
    effect: (plan, refresh) => releaseOf(plan)?.effect(plan, refresh),
  },
  newOrder: {
    text: 'source.ord_649',
    isShown: (plan) => !isDraft(plan),
    effect: (plan, refresh) => newOrder(plan, 'new', refresh),
  },
  closeBidding: {
    text: 'source.ord_431',
    isShown: whileIn(AssignMode.Bidding, Status.Bidding),
    gate: needs(() => limits.SourceOrderLimitBiddingClose, 'source.ord_425'),
    question: () => titled('source.ord_431', text('source.ord_432')),
    effect: ({ id }) => SourceOrderDetailStore.closeBidding(id),
  },
  openBidding: {
    text: 'source.ord_446',
    isShown: whileIn(AssignMode.Bidding, Status.BiddingClose),
    gate: needs(() => limits.SourceOrderLimitBidding, 'source.ord_441'),
    question: () => titled('source.ord_446', text('source.ord_447')),
    effect: publish,
  },
  chooseCarrier,
  chooseDriver,
  closeGrab: {
    text: 'source.ord_292',
    isShown: whileIn(AssignMode.Scramble, Status.Scramble),
    gate: needsForDrivers(() => limits.SourceOrderLimitScrabmleClose, 'source.ord_287'),
    question: closeGrabQuestion,
    effect: ({ id }) => SourceOrderDetailStore.closeDriver(id),
  },
  openGrab: {
    text: 'source.ord_557',
    isShown: whileIn(AssignMode.Scramble, Status.ScrambleClose),
    gate: needsForDrivers(() => limits.SourceOrderLimitScrabmle, 'source.ord_307'),
    effect: (order, callBack) =>
      Actions.open('PublicSource', { order, callBack, isSourceOpen: true, isBidding: false }),
  },
} satisfies Record<string, PlanAction>;

const inOrder: readonly PlanAction[] = Object.values(planActions);

/** The actions of a plan's card. The first look has none for drones. */
export const dealButton = (plan: SourceOrder): readonly PlanAction[] =>
  plan.vehiclesType === VehiclesType.Drone && !isTemplateTwo ? [] : inOrder;

/** A tap on the card: a draft opens in its form, any other plan in its detail. */
export function detailCallBack(plan: SourceOrder, refresh: () => void): unknown {
  if (isDraft(plan))
    return (
      Gate.permission(limits.SourceOrderLimitEdit, 'source.ord_721', 'source.ord_272') &&
      newOrder(plan, 'update', refresh)
    );
  const { id: orderId, sourceOrderTrend } = plan;
  return Actions.open('SourceDetail', { orderId, sourceOrderTrend, sourceListRefresh: refresh });
}
