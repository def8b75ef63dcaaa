import { BillType } from '@/config/enums/documents';
import { ConsignmentProcessStatus, TransportStatusEnum } from '@/config/enums/waybills';
import type { AddressInput } from '@/services/bill/consignment';

import { check, forbid, refuse, textsOf } from '../../answers';
import { chinaDateTime } from '../../clock';
import type { Documents } from '../../documents';
import { returnPrePayments } from '../fees/payments';
import type { Platform } from '../platform';
import { exceptionsOf, waybillsOf, waybillWith } from './documents';
import type { NodeName, Step, Waybill } from './documents';
import { placeOf, sideOfWaybill, tell } from './parties';

const { WaitAccept, GoingLoad, Loadable, OnRoad, Arrived, Acceptance, Backout } = TransportStatusEnum;

/** The statuses that write a node, in the order of time. */
export const nodeNames: readonly NodeName[] = [Loadable, OnRoad, Arrived, Acceptance];

/** The way of a waybill that comes to a good end. */
export const road: readonly TransportStatusEnum[] = [WaitAccept, GoingLoad, ...nodeNames];

/** False for one that has left the road. */
export const hasReached = (waybill: Waybill, status: TransportStatusEnum) =>
  road.indexOf(waybill.status) >= road.indexOf(status);

export const isRunning = (waybill: Waybill) => hasReached(waybill, WaitAccept) && waybill.status !== Acceptance;

export const nodeOf = (waybill: Waybill, name: NodeName) => waybill.nodes?.[name];

/** In the unit of the goods: a truck that was hired whole counts 1. */
export const loadedQty = (waybill: Waybill) => nodeOf(waybill, OnRoad)?.amount ?? 0;
export const signedQty = (waybill: Waybill) => nodeOf(waybill, Acceptance)?.amount ?? 0;

export const waybillsSeenBy = (documents: Documents, enterpriseId: string) =>
  waybillsOf(documents).list((waybill) => sideOfWaybill(documents, waybill, enterpriseId) !== undefined);

/** The waybill with this id, for a party to it. */
export const waybillFor = (documents: Documents, enterpriseId: string, id: unknown) => {
  const waybill = waybillWith(documents, id);
  return sideOfWaybill(documents, waybill, enterpriseId) ? waybill : forbid('无权查看或操作该运单');
};

export const isPayer = (documents: Documents, waybill: Waybill, enterpriseId: string) =>
  placeOf(documents, waybill).payerId === enterpriseId;

export const changeWaybill = (documents: Documents, waybill: Waybill, changes: Partial<Waybill>) =>
  waybillsOf(documents).put({ ...waybill, ...changes });

/** Changes a waybill, and notes the step in its progress. */
export const takeStep = (platform: Platform, waybill: Waybill, step: Omit<Step, 'time'>, changes: Partial<Waybill>) => {
  const time = chinaDateTime(platform.now());
  return changeWaybill(platform.documents, waybill, {
    ...changes,
    ...(changes.status && { statusTime: time }),
    steps: [...(waybill.steps ?? []), { ...step, time }],
  });
};

/** Sends an enterprise a message that opens the waybill. */
export const tellOfWaybill = (platform: Platform, enterpriseId: string, waybill: Waybill, title: string) =>
  tell(platform, enterpriseId, {
    title,
    content: `运单 ${waybill.billCode}（${waybill.truck.driverName}，${waybill.truck.plateNumber}）：${title}`,
    fromBillType: BillType.Consignment,
    orderId: waybill.id,
  });

/** The status in which each ending leaves a waybill. */
const endings = {
  [ConsignmentProcessStatus.DriverRefused]: TransportStatusEnum.Refused,
  [ConsignmentProcessStatus.Backout]: Backout,
  [ConsignmentProcessStatus.Closed]: TransportStatusEnum.Closed,
  [ConsignmentProcessStatus.Rebilling]: TransportStatusEnum.Closed,
};

/** The one way in which a waybill dies. What its driver has reported needs no answer any more. */
export const endWaybill = (platform: Platform, waybill: Waybill, ending: keyof typeof endings, reason: string) => {
  if (!isRunning(waybill)) refuse('该运单已结束');
  const exceptions = exceptionsOf(platform.documents);
  for (const open of exceptions.list(({ waybillId, status }) => waybillId === waybill.id && status === 'undisposed')) {
    exceptions.put({ ...open, status: 'closed', reply: { text: reason, time: chinaDateTime(platform.now()) } });
  }
  returnPrePayments(platform, waybill);
  return takeStep(platform, waybill, { status: ending, reason }, { status: endings[ending], reason });
};

export const isRevocable = (documents: Documents, waybill: Waybill, enterpriseId: string) =>
  isPayer(documents, waybill, enterpriseId) && isRunning(waybill) && !hasReached(waybill, OnRoad);

export const revokeWaybill = (platform: Platform, enterpriseId: string, body: { consignmentId: string }) => {
  const { reason, consignmentId } = textsOf(body, 'reason', 'consignmentId');
  const waybill = waybillFor(platform.documents, enterpriseId, consignmentId);
  if (!isRevocable(platform.documents, waybill, enterpriseId)) refuse('只有派车方可以撤销尚未装车的运单');
  check({ reason: reason !== '' || '请填写撤销原因' });
  return endWaybill(platform, waybill, ConsignmentProcessStatus.Backout, reason);
};

/** Where a waybill loads and unloads: as its plan says, unless it was changed. */
export const endsOf = (documents: Documents, waybill: Waybill) => {
  const { orderDelivery, orderReceiving } = placeOf(documents, waybill).plan.form;
  return {
    delivery: { ...orderDelivery, ...waybill.delivery },
    receiving: { ...orderReceiving, ...waybill.receiving },
  };
};

export const changeAddress = (
  { documents }: Platform,
  enterpriseId: string,
  id: string,
  end: 'delivery' | 'receiving',
  input: AddressInput | undefined,
) => {
  const waybill = waybillFor(documents, enterpriseId, id);
  if (!isRunning(waybill)) refuse('该运单已结束，不能修改地址');
  if (end === 'delivery' && hasReached(waybill, OnRoad)) refuse('已装车的运单不能修改提货地址');
  const place = textsOf(input, 'provinceID', 'cityID', 'districtID', 'areaName', 'address', 'longitude', 'latitude');
  check({
    areaName: Boolean(place.areaName && place.districtID) || '请选择地区',
    address: place.address !== '' || '请输入详细地址',
    longitude: Boolean(Number(place.longitude) && Number(place.latitude)) || '请在地图上选择位置',
  });
  changeWaybill(documents, waybill, { [end]: place });
};
