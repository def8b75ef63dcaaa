import { CarrierOrderStatus } from '@/config/enums/carrierOrders';
import { ScrambleClassEnum } from '@/config/enums/grabbing';
import { AssignMode, SourceOrderStatusEnum } from '@/config/enums/plans';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { GetUserAppLimitStore as limits } from '@/config/settings/GetUserAppLimitStore';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import type { CarrierOrder } from '@/services/bill/carrierOrder';
import { AuthStore } from '@/stores/certification/AuthStore';
import { SourceOrderDetailStore } from '@/stores/source/SourceOrderDetailStore';
import { checkJsSameAgency, newOrder } from '@/stores/source/planSteps';
import {
  chooseCarrier,
  hasActions,
  isIn,
  isUnderWay,
  isUnfinished,
  mayChangePlan,
  orderActions,
  type OrderAction,
} from './orderActions';

const planIdOf = ({ sourceOrderId }: CarrierOrder) => sourceOrderId ?? '';
const isOfDraft = (order: CarrierOrder) => isUnderWay(order) && order.runStatus === SourceOrderStatusEnum.Unpublished;

const publish: OrderAction['effect'] = (order, callBack) =>
  Actions.open('PublicSource', { orderId: order.sourceOrderId, order, callBack });

/** What publishing the plan behind an order takes and where it leads, by the way in which it is carried out. */
const releases: Partial<Record<AssignMode, Pick<OrderAction, 'gate' | 'effect'>>> = {
  [AssignMode.Delegate]: { effect: publish },
  [AssignMode.Assign]: chooseCarrier(false),
  [AssignMode.Scramble]: {
    gate: (order) =>
      mayChangePlan(order, limits.SourceOrderLimitScrabmle, 'appLogisticsHint:toast.notgraborderpermission'),
    effect: publish,
  },
  [AssignMode.Bidding]: {
    gate: (order) => mayChangePlan(order, limits.SourceOrderLimitBidding, 'appLogisticsHint:toast.notbidpermission'),
    effect: publish,
  },
  [AssignMode.Driver]: {
    gate: (order) =>
      mayChangePlan(order, limits.SourceOrderLimitDispatch, 'appLogisticsHint:toast.notplandirecpermission'),
    effect: (order) => Actions.open('ShiperDispatch', { order: { ...order, id: planIdOf(order) } }),
  },
};
const releaseOf = ({ assignMode = AssignMode.None }: CarrierOrder) => releases[assignMode];

/** While other carriers bid for an order of the four-party business, only the pool of prices opens. */
function isPoolOpen({ scrambleClass, isSifangBusiness, isSifangBidding }: CarrierOrder): boolean {
  if (scrambleClass === ScrambleClassEnum.BiddingPrice) return true;
  if (isSifangBusiness && isSifangBidding) return false;
  if (scrambleClass === ScrambleClassEnum.Appointment)
    return BusinessSettingStore.storeObj.IsOpenAppointment.includes('1');
  return scrambleClass === ScrambleClassEnum.TelReserve;
}

const inOrder: readonly OrderAction[] = [
  orderActions.refuse,
  orderActions.accept,
  { ...orderActions.grabPool, gate: isPoolOpen },
  orderActions.publish,
  {
    ...orderActions.closePublic,
    isShown: (order) => orderActions.closePublic.isShown(order) && !orderActions.publish.isShown(order),
  },
  {
    text: 'manage.car_353',
    isShown: isOfDraft,
    gate: (order) => (releaseOf(order)?.gate ?? checkJsSameAgency)(order),
    effect: (order, refresh) => releaseOf(order)?.effect(order, refresh),
  },
  {
    text: 'manage.car_354',
    isShown: isOfDraft,
    gate: checkJsSameAgency,
    question: 'manage.car_180',
    effect: (order) => SourceOrderDetailStore.deleteSource(planIdOf(order)),
  },
  orderActions.dispatch,
  {
    text: 'manage.car_364',
    isShown: (order) => isUnderWay(order) && order.isAllowBackout,
    gate: checkJsSameAgency,
    effect: (order) => SourceOrderDetailStore.withdraw(planIdOf(order)),
  },
  orderActions.split,
  orderActions.openBidding,
  orderActions.reopenBidding,
  orderActions.closeBidding,
  {
    ...orderActions.finish,
    question: () => ({ hideTitle: true, content: text('manage.car_395') }),
    effect: (order) => SourceOrderDetailStore.orderFinish(order, true),
  },
  {
    text: 'manage.car_401',
    isShown: (order) =>
      !!order.shipperId &&
      order.shipperId === AuthStore.enterpriseId &&
      order.assignMode !== AssignMode.Subcontract &&
      (isUnfinished(order) || isIn(order, CarrierOrderStatus.Scheduled)),
    effect: (order, refresh) => newOrder({ id: planIdOf(order) }, 'new', refresh, false),
  },
];

/** The actions of an order's card: its own, and those of the plan behind it. */
export const dealButton = (order: CarrierOrder): readonly OrderAction[] => (hasActions(order) ? inOrder : []);
