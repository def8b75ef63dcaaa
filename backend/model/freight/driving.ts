import { EvaluateDirectionEnum } from '@/config/enums/evaluation';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { ReceiptStatusEnum } from '@/config/enums/receipts';
import { ConsignmentProcessStatus, TransportStatusEnum } from '@/config/enums/waybills';
import { decimal } from '@/config/money/decimal';

import { refuse } from '../../answers';
import { chinaDateTime } from '../../clock';
import { newId } from '../../secrets';
import { ticketPhoto } from '../../ticket';
import { filesOf } from '../files';
import type { Platform } from '../platform';
import type { Node, NodeName, Waybill } from './documents';
import { addEvaluation, criteriaOf } from './evaluations';
import { placeOf } from './parties';
import { sentReceipt } from './receipts';
import { endWaybill, hasReached, isRunning, nodeNames, nodeOf, takeStep, tellOfWaybill } from './transport';

/** What the driver of a waybill does, in an app of his own. */

const { WaitAccept, GoingLoad, OnRoad, Acceptance, Refused } = TransportStatusEnum;

export type Goal = typeof GoingLoad | NodeName | typeof Refused;

/** In the unit of the goods; tons where a truck is hired whole. */
export interface Weighing {
  readonly loaded?: number;
  readonly signed?: number;
}

const FULL_LOAD = 30;

const isSentBack = ({ receipt }: Waybill) =>
  receipt?.status === ReceiptStatusEnum.CarrierRefused || receipt?.status === ReceiptStatusEnum.ShipperRefused;

export const canDriveTo = (waybill: Waybill, goal: Goal) => {
  if (goal === Refused) return waybill.status === WaitAccept;
  return (isRunning(waybill) && !hasReached(waybill, goal)) || (goal === Acceptance && isSentBack(waybill));
};

/** Unless told, he loads what he was given and signs what he has loaded. */
const weigh = (platform: Platform, waybill: Waybill, told: number | undefined) => {
  const { unitType, proportion } = placeOf(platform.documents, waybill).plan.form.orderDetails;
  const loaded = nodeOf(waybill, OnRoad);
  if (told !== undefined && !(told > 0)) refuse('A quantity is a number above 0');
  if (unitType === GoodsUnitTypeEnum.Cube) return { amount: 1, tons: told ?? loaded?.tons ?? FULL_LOAD };
  const amount = told ?? loaded?.amount ?? waybill.qty;
  const isInTons = unitType === GoodsUnitTypeEnum.Ton;
  return { amount, tons: isInTons ? amount : decimal(amount).times(decimal(proportion)).toNumber() };
};

const photograph = ({ documents }: Platform) =>
  filesOf(documents).put({ id: newId(), name: '磅单.png', type: 'image/png', scope: '', data: ticketPhoto, owner: '' })
    .id;

const nodeAt = (platform: Platform, waybill: Waybill, name: NodeName, { loaded, signed }: Weighing): Node => {
  const time = chinaDateTime(platform.now());
  if (name !== OnRoad && name !== Acceptance) return { time, tons: 0, amount: 0, pictures: [] };
  return { time, ...weigh(platform, waybill, name === OnRoad ? loaded : signed), pictures: [photograph(platform)] };
};

const passNode = (platform: Platform, waybill: Waybill, name: NodeName, weighing: Weighing) => {
  const node = nodeAt(platform, waybill, name, weighing);
  const changes = { status: name, nodes: { ...waybill.nodes, [name]: node } };
  if (name !== Acceptance) return takeStep(platform, waybill, { status: name }, changes);
  tellOfWaybill(platform, placeOf(platform.documents, waybill).payerId, waybill, '司机已签收，回单待您确认');
  const code = waybill.receipt?.code ?? waybill.billCode.replace(/\D/g, '');
  const receipt = sentReceipt(platform, waybill, { status: ReceiptStatusEnum.DriverSended, code });
  const status = waybill.receipt ? ConsignmentProcessStatus.ReAcceptance : name;
  return takeStep(platform, waybill, { status }, { ...changes, receipt });
};

/** Takes every step up to the goal. A receipt that was sent back he sends again. */
export const driveTo = (platform: Platform, waybill: Waybill, goal: Goal, weighing: Weighing = {}): Waybill => {
  if (!canDriveTo(waybill, goal)) refuse(`${waybill.billCode} is ${waybill.status} and can't become ${goal}`);
  if (goal === Refused) {
    tellOfWaybill(platform, placeOf(platform.documents, waybill).payerId, waybill, '司机拒绝了运单');
    return endWaybill(platform, waybill, ConsignmentProcessStatus.DriverRefused, '时间排不开');
  }
  const next = nodeNames.find((name) => !hasReached(waybill, name)) ?? Acceptance;
  const moved =
    waybill.status === WaitAccept
      ? takeStep(platform, waybill, { status: GoingLoad }, { status: GoingLoad })
      : passNode(platform, waybill, next, weighing);
  return moved.status === goal ? moved : driveTo(platform, moved, goal, weighing);
};

/** Fewer than three stars are a complaint. */
export const rateShipper = (platform: Platform, waybill: Waybill, stars: number) => {
  const direction = EvaluateDirectionEnum.DriverToShipper;
  const isComplaint = stars < 3;
  const scores = criteriaOf(direction).map(({ name }) => ({ name, score: stars }));
  const opinion = isComplaint ? '卸货等了大半天，没有人管。' : '装卸很快，下次还来。';
  return addEvaluation(platform, waybill, { direction, scores, opinion, isComplaint });
};
