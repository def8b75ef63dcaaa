import type { CardAction } from '@/components/card/CardActions';
import { Gate, holds } from '@/components/Gate';
import { SourceOrderCarrierBiddingStatus as Bidding } from '@/config/enums/bidding';
import { CarrierOrderStatus as Status, SubContractEnum } from '@/config/enums/carrierOrders';
import { VehiclesType } from '@/config/enums/cars';
import { OrderIdentityEnum } from '@/config/enums/documents';
import { ScrambleClassEnum, ScrambleStatusEnum } from '@/config/enums/grabbing';
import { AssignMode, SourceOrderStatusEnum } from '@/config/enums/plans';
import { GetUserAppLimitStore as limits } from '@/config/settings/GetUserAppLimitStore';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { CarrierOrder } from '@/services/bill/carrierOrder';
import { LoginStore } from '@/stores/account/LoginStore';
import { CarrierOrderStore } from '@/stores/dispatch/CarrierOrderStore';
import { checkJsSameAgency, hasSecretPrices } from '@/stores/source/planSteps';
import { askToPublish } from './askToPublish';
import { OrderTipsDialog } from './OrderTipsDialog';

export type OrderAction = CardAction<CarrierOrder>;

export const isIn = (order: CarrierOrder, ...statuses: Status[]) => statuses.some((status) => status === order.status);
/** Accepted, with something left to carry. */
export const isOpen = (order: CarrierOrder) => isIn(order, Status.Accepted, Status.Running);
export const isUnderWay = (order: CarrierOrder) => isOpen(order) || isIn(order, Status.Scheduled);
/** Nobody has carried it to its end, nor given all of it away. */
export const isUnfinished = (order: CarrierOrder) =>
  isOpen(order) || isIn(order, Status.WaitAccept, Status.Refused, Status.Backout, Status.Canceled);
export const hasActions = (order: CarrierOrder) => order.vehiclesType !== VehiclesType.Drone;

/** An id may come as a number. */
const isOurs = (enterpriseId?: string) =>
  !!enterpriseId && String(enterpriseId) === String(LoginStore.userInfo.enterpriseId);
const isOursToHandle = (order: CarrierOrder) =>
  order.orderIdentity === OrderIdentityEnum.Carrier && order.isAllowHandle;
const awaitsAnswer = (order: CarrierOrder) => isOursToHandle(order) && isIn(order, Status.WaitAccept);

const isShared = (order: CarrierOrder) => order.publicMode === ScrambleStatusEnum.Share;
const isUnshared = ({ publicMode }: CarrierOrder) =>
  publicMode === ScrambleStatusEnum.None || publicMode === ScrambleStatusEnum.Close;
const mayOffer = (order: CarrierOrder) => order.isAllowAssignTruck && isOursToHandle(order) && !order.isSifangBidding;
const isClosedGrabPlan = (order: CarrierOrder) =>
  order.assignMode === AssignMode.Scramble &&
  order.runStatus === SourceOrderStatusEnum.ScrambleClose &&
  order.isSameAgency;

const checkScramblePrivacy = (order: CarrierOrder) => !(isShared(order) && hasSecretPrices(order));

const isBidding = (order: CarrierOrder) =>
  isUnderWay(order) && order.isAllowSubcontract && isOursToHandle(order) && !order.isSifangZhiPa;

/** The order of a plan whose owner sends the drivers. */
export const takesOwnDrivers = (order: CarrierOrder) =>
  order.assignMode === AssignMode.Driver &&
  order.runStatus === SourceOrderStatusEnum.ToDriver &&
  order.isAllowAssginTurck &&
  order.isSameAgency &&
  (isIn(order, Status.Running) || (isIn(order, Status.Accepted) && isOurs(order.topShipperId)));

const takesCarriersDrivers = (order: CarrierOrder) =>
  isOpen(order) &&
  order.isAllowHandle &&
  !order.isSifangBidding &&
  !(LoginStore.userInfo.isBusiness && order.subContractType === SubContractEnum.AssignCarrier);

/** What touches the plan needs the same operating agency, and tells of a missing permission in a toast. */
export function mayChangePlan(order: CarrierOrder, isPermitted: unknown, refusal: TextKey): boolean {
  return checkJsSameAgency(order) && holds(isPermitted, () => Toast.info(text(refusal)));
}

export const chooseCarrier = (allocation: boolean) =>
  ({
    gate: (order) =>
      mayChangePlan(
        order,
        order.assignMode !== AssignMode.Assign || limits.SourceOrderLimitAssign,
        'appLogisticsHint:toast.noauthoritytoappoint',
      ),
    effect: (order) => {
      const carrierOrderId = order.carrierOrderId || (allocation ? order.id : undefined);
      const source = { ...order, id: order.sourceOrderId ?? '', carrierOrderId };
      Actions.open('CarrierUnitList', { source, allocation });
    },
  }) satisfies Partial<OrderAction>;

/** Into the grab pool or out of it, whichever the order is ready for. */
const togglePublic = {
  gate: (order) =>
    isShared(order)
      ? Gate.permission(limits.CarrierOrderLimitClosePublicOrder, 'manage.car_269')
      : Gate.permission(limits.CarrierOrderLimitPublicOrder, 'manage.car_263'),
  effect: (order, callBack) => {
    if (isShared(order)) return OrderTipsDialog.closePublic(order);
    if (!isUnshared(order)) return askToPublish(order);
    return Actions.open('PublicSource', { isOpen: true, orderId: order.sourceOrderId, order, callBack });
  },
} satisfies Partial<OrderAction>;

const openBidding: OrderAction['effect'] = (item, biddingCallBack) =>
  Actions.open('BusinessBidding', { item, biddingCallBack, again: item.biddingStatus === Bidding.Closed });

/** What can be done with a carrier order, as far as its card and its detail agree. */
export const orderActions = {
  refuse: {
    text: 'manage.car_383',
    isShown: awaitsAnswer,
    gate: () => Gate.permission(limits.BillReviewLimitDisallowCarrierOrder, 'manage.car_251'),
    effect: OrderTipsDialog.refuse,
  },
  accept: {
    text: 'manage.car_388',
    isShown: awaitsAnswer,
    gate: () => Gate.permission(limits.BillReviewLimitAcceptCarrierOrder, 'manage.car_256'),
    effect: OrderTipsDialog.review,
  },
  finish: {
    text: 'manage.car_442',
    isShown: (order) => order.isCanToEnd && isUnfinished(order) && !isIn(order, Status.WaitAccept),
    effect: OrderTipsDialog.over,
  },
  publish: {
    ...togglePublic,
    text: 'manage.car_449',
    isShown: (order) =>
      !isIn(order, Status.Scheduled) &&
      ((mayOffer(order) && isUnshared(order)) || (isClosedGrabPlan(order) && isUnfinished(order))),
  },
  closePublic: {
    ...togglePublic,
    text: 'manage.car_463',
    isShown: (order) =>
      !isIn(order, Status.Scheduled) &&
      isShared(order) &&
      (mayOffer(order) || (order.isDirectAssign && !order.isSifangBidding)),
  },
  grabPool: {
    text: 'manage.car_434',
    isShown: (order) =>
      order.scrambleClass !== ScrambleClassEnum.None &&
      order.scrambleInfoId &&
      (isOurs(order.carrierId) || order.assignMode === AssignMode.Scramble) &&
      checkScramblePrivacy(order),
    count: (order) => order.driverScrableNum,
    effect: (data, onRefresh) => Actions.open('SubscribePool', { data, onRefresh }),
  },
  openBidding: {
    text: 'manage.car_408_2',
    isShown: (order) =>
      isBidding(order) && order.biddingStatus !== Bidding.Priced && order.biddingStatus !== Bidding.Closed,
    effect: openBidding,
  },
  reopenBidding: {
    text: 'manage.car_408',
    isShown: (order) => isBidding(order) && order.biddingStatus === Bidding.Closed,
    effect: openBidding,
  },
  closeBidding: {
    text: 'manage.car_408_1',
    isShown: (order) => isBidding(order) && order.biddingStatus === Bidding.Priced,
    effect: CarrierOrderStore.closeBidding,
  },
  biddingPool: {
    text: 'manage.car_426',
    isShown: (order) => isBidding(order) && checkScramblePrivacy(order),
    effect: (data) => Actions.open('BiddingList', { id: data.id, data }),
  },
  split: {
    ...chooseCarrier(true),
    text: 'manage.car_478',
    isShown: (order) =>
      isUnderWay(order) && order.isAllowSubcontract && isOursToHandle(order) && !order.isSifangBidding,
  },
  dispatch: {
    text: 'manage.car_487',
    isShown: (order) => takesOwnDrivers(order) || takesCarriersDrivers(order),
    gate: () => Gate.permission(limits.CarrierOrderLimitAssignConsignments, 'manage.car_322'),
    effect: ({ id }, dispatchCallBack) => Actions.open('Dispatch', { orderId: id, dispatchCallBack }),
  },
} satisfies Record<string, OrderAction>;
