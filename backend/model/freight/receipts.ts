import { OrderIdentityEnum } from '@/config/enums/documents';
import { ReceiptStatusEnum } from '@/config/enums/receipts';
import { TransportStatusEnum } from '@/config/enums/waybills';
import type { CarrierAcceptance, TransportNode } from '@/services/bill/consignment';
import type { ReceiptConfirmation, ReceiptRefusal } from '@/services/bill/receipt';

import { check, forbid, refuse, textsOf } from '../../answers';
import { chinaDateTime } from '../../clock';
import type { Documents } from '../../documents';
import { accountsOf } from '../accounts';
import { filesOf } from '../files';
import type { Platform } from '../platform';
import type { Nodes, Receipt, Waybill } from './documents';
import { placeOf, sideOfWaybill } from './parties';
import { hasReached, isPayer, isRunning, nodeNames, nodeOf, takeStep, tellOfWaybill, waybillFor } from './transport';

const { DriverSended, CarrierSended, CarrierRefused, ShipperConfirm, ShipperRefused } = ReceiptStatusEnum;
const { OnRoad, Acceptance } = TransportStatusEnum;

/** Which receipts wait for a side, and what its yes and no make of them. */
const sides = {
  [OrderIdentityEnum.Carrier]: { from: [DriverSended, ShipperRefused], yes: CarrierSended, no: CarrierRefused },
  [OrderIdentityEnum.Shipper]: { from: [DriverSended, CarrierSended], yes: ShipperConfirm, no: ShipperRefused },
} as const;
type Side = keyof typeof sides;

/** The receipts that each filter of the lists means. */
export const receiptGroups = {
  unconfirmed: [DriverSended, CarrierSended],
  rejected: [CarrierRefused, ShipperRefused],
  finish: [ShipperConfirm],
};

/** Why an enterprise may neither confirm a receipt nor refuse it; nothing when it may. */
export const blockReasonOf = (documents: Documents, waybill: Waybill, enterpriseId: string) => {
  const { plan, payerId } = placeOf(documents, waybill);
  return [plan.ownerId, payerId].includes(enterpriseId) ? undefined : '该回单由实际承运方和货主确认';
};

/** A receipt as it is sent, for the first time or again. */
export const sentReceipt = (
  { now }: Platform,
  waybill: Waybill,
  changes: Pick<Receipt, 'status'> & Partial<Receipt>,
) => {
  const time = chinaDateTime(now());
  return { ...waybill.receipt, sentAt: time, changedAt: time, reason: undefined, ...changes };
};

const receiptWaitingFor = (documents: Documents, enterpriseId: string, side: Side, id: unknown) => {
  const waybill = waybillFor(documents, enterpriseId, id);
  if (sideOfWaybill(documents, waybill, enterpriseId) !== side) forbid();
  const blockReason = blockReasonOf(documents, waybill, enterpriseId);
  if (blockReason) refuse(blockReason);
  const receipt = waybill.receipt ?? refuse('该运单尚未签收');
  if (!sides[side].from.some((status) => status === receipt.status)) refuse('回单状态已变化，请刷新后重试');
  if (waybill.isChecking) refuse('回单审批中，暂不能操作');
  return { waybill, receipt };
};

const picturesOf = (nodes: Nodes = {}) => Object.values(nodes).flatMap(({ pictures }) => pictures);

/** The nodes of a request. A node without a remark keeps the one that it has. */
const readNodes = (waybill: Waybill, rows: readonly TransportNode[] | undefined): Nodes => {
  const entries = nodeNames.map((name) => {
    const row = rows?.findLast(({ node }) => node === name) ?? refuse('运输节点不完整');
    const { transportTime, attachs } = textsOf(row, 'transportTime', 'attachs');
    const [tons, amount] = [Number(row.tonNumber), Number(row.unitAmount)];
    const isWeighed = name === OnRoad || name === Acceptance;
    check({
      transportTime: /^\d{4}-\d\d-\d\d \d\d:\d\d(:\d\d)?$/.test(transportTime) || '节点时间不正确',
      unitAmount: !isWeighed || (amount > 0 && tons >= 0) || '装车数量和签收数量必须大于0',
    });
    const time = transportTime.length > 16 ? transportTime : `${transportTime}:00`;
    const remark = row.remark ?? nodeOf(waybill, name)?.remark;
    return [name, { time, tons, amount, remark, pictures: attachs.split(',').filter(Boolean) }] as const;
  });
  return Object.fromEntries(entries);
};

const OUT_OF_ORDER = '各节点的时间先后有误';

const isInOrder = (nodes: Nodes) => {
  const times = nodeNames.map((name) => nodes[name]?.time ?? '');
  return times.every((time, index) => time >= (times[index - 1] ?? ''));
};

/** New pictures must be the sender's own. Those that it has taken off the waybill it may delete. */
const exchangePictures = (documents: Documents, enterpriseId: string, waybill: Waybill, nodes: Nodes) => {
  const files = filesOf(documents);
  const [before, after] = [picturesOf(waybill.nodes), picturesOf(nodes)];
  for (const id of after.filter((picture) => !before.includes(picture))) {
    const sender = accountsOf(documents).get(files.get(id)?.owner ?? '');
    if (sender?.enterpriseId !== enterpriseId) refuse('图片不存在，请重新上传');
  }
  for (const file of before.filter((picture) => !after.includes(picture)).map(files.get)) {
    if (file) files.put({ ...file, leftTo: enterpriseId });
  }
};

/** Tells whoever else has a say in the receipt. */
const tellOthers = (platform: Platform, enterpriseId: string, waybill: Waybill, title: string) => {
  const { plan, payerId } = placeOf(platform.documents, waybill);
  for (const id of new Set([plan.ownerId, payerId]))
    if (id !== enterpriseId) tellOfWaybill(platform, id, waybill, title);
};

/** A confirmation replaces the nodes. Containers that it doesn't name stay. */
export const confirmReceipt = (platform: Platform, enterpriseId: string, side: Side, body: ReceiptConfirmation) => {
  const { documents } = platform;
  const { waybill, receipt } = receiptWaitingFor(documents, enterpriseId, side, body.consignmentId);
  const nodes = readNodes(waybill, body.transportList);
  if (!isInOrder(nodes)) refuse(OUT_OF_ORDER);
  exchangePictures(documents, enterpriseId, waybill, nodes);

  const status = sides[side].yes;
  const {
    acceptanceCode: code,
    driverDeliveryTime,
    remark,
  } = textsOf(body, 'acceptanceCode', 'driverDeliveryTime', 'remark');
  tellOthers(platform, enterpriseId, waybill, status === ShipperConfirm ? '货主已确认回单' : '回单待您确认');
  return takeStep(
    platform,
    waybill,
    { status, remark },
    {
      nodes,
      driverDeliveryTime,
      containers: body.containerList?.length ? body.containerList : waybill.containers,
      receipt: sentReceipt(platform, waybill, { status, code, sentAt: receipt.sentAt }),
    },
  );
};

export const refuseReceipt = (platform: Platform, enterpriseId: string, side: Side, body: ReceiptRefusal) => {
  const { waybill, receipt } = receiptWaitingFor(platform.documents, enterpriseId, side, body.consignmentId);
  const { refusedReason: reason } = textsOf(body, 'refusedReason');
  check({ refusedReason: reason !== '' || '请选择打回原因' });
  const status = sides[side].no;
  if (status === ShipperRefused) tellOthers(platform, enterpriseId, waybill, '回单被货主打回');
  const changedAt = chinaDateTime(platform.now());
  return takeStep(platform, waybill, { status, reason }, { receipt: { ...receipt, status, reason, changedAt } });
};

export const isSignable = (documents: Documents, waybill: Waybill, enterpriseId: string) =>
  isPayer(documents, waybill, enterpriseId) &&
  hasReached(waybill, TransportStatusEnum.GoingLoad) &&
  (isRunning(waybill) || waybill.receipt?.status === CarrierRefused);

/** Signs in the driver's place. Times out of order are answered, not refused. */
export const signOff = (platform: Platform, enterpriseId: string, body: CarrierAcceptance) => {
  const { documents } = platform;
  const waybill = waybillFor(documents, enterpriseId, body.consignmentId);
  if (!isSignable(documents, waybill, enterpriseId)) refuse('只有派车方可以签收司机已接单的运单');
  const nodes = readNodes(waybill, body.transportList);
  if (!isInOrder(nodes)) return { status: false, msg: OUT_OF_ORDER };
  exchangePictures(documents, enterpriseId, waybill, nodes);

  const { acceptanceCode: code, driverDeliveryTime } = textsOf(body, 'acceptanceCode', 'driverDeliveryTime');
  const missing = nodeNames.filter((name) => !nodeOf(waybill, name));
  const arrived = missing.reduce((sofar, status) => takeStep(platform, sofar, { status }, { status }), waybill);
  const receipt = sentReceipt(platform, waybill, { status: CarrierSended, code });
  takeStep(platform, arrived, { status: CarrierSended }, { nodes, driverDeliveryTime, receipt });
  tellOthers(platform, enterpriseId, waybill, '回单待您确认');
  return { status: true };
};
