/*
 * Turns a stored waybill into what an enterprise reads: a flat row for lists and details, a
 * timeline of its progress, and its transport nodes. The timeline joins two sources: the steps,
 * which say what happened, and the nodes, which hold time, amount, pictures and remark for the
 * statuses that write one. The row starts from the fields of the order and its plan, then lays the
 * waybill's own values over them. Price, side, block reason and permitted actions depend on the
 * enterprise that reads, so a row built for one party must not be reused for another.
 */
import { FlowAuthStatusEnum } from '@/config/enums/documents';
import { CarEvaluateTypeEnum } from '@/config/enums/inspection';
import { TransportStatusEnum } from '@/config/enums/waybills';
import type { ConsignmentProcessStatus } from '@/config/enums/waybills';
import type { AbnormalWaybill } from '@/services/bill/abnormal';
import type { StoredTransportNode, WaybillDetail, ConsignmentProgressItem } from '@/services/bill/consignment';
import type { Receipt, ReceiptDetail } from '@/services/bill/receipt';

import type { Documents } from '../../documents';
import type { Step, Waybill } from './documents';
import { evaluateVisibility } from './evaluations';
import { inspectionResult } from './inspections';
import { placeOf, sideOfWaybill } from './parties';
import { blockReasonOf, isSignable } from './receipts';
import { addressOf, orderFields, unitNameOf } from './rows';
import { endsOf, isRevocable, loadedQty, nodeNames, nodeOf, signedQty } from './transport';

const { WaitAccept, GoingLoad, Arrived, Acceptance } = TransportStatusEnum;

/**
 * A status without an entry still compiles, because the record is partial, and reaches the row as
 * an undefined `status_Text`. A new status therefore has to be added here by hand.
 */
const statusTexts: Partial<Record<TransportStatusEnum, string>> = {
  waitAccept: '待接单',
  refused: '被拒绝',
  goingLoad: '待到装货点',
  loadable: '未装车',
  onRoad: '运输中',
  arrived: '已到站',
  acceptance: '已签收',
  backout: '已撤销',
  closed: '已关闭',
};

/** The waybills that each filter of the lists means, where it is more than its name. */
export const waybillGroups = { onRoad: [TransportStatusEnum.OnRoad, Arrived] };

/** Name and description of each step. */
const stepTexts: Partial<Record<ConsignmentProcessStatus, readonly [string, string]>> = {
  waitAccept: ['已派车', '等待司机接单'],
  driverRefused: ['司机拒绝', '司机拒绝了该运单'],
  goingLoad: ['已接单', '司机正在前往装货点'],
  loadable: ['到达装货点', '车辆已到达装货点，等待装车'],
  onRoad: ['已装车', '装车完成，正在运输'],
  arrived: ['已到站', '车辆已到达卸货点，等待卸货'],
  acceptance: ['已签收', '卸货完成，回单已提交'],
  reAcceptance: ['重新提交回单', '司机重新提交了回单'],
  carrierSended: ['承运方确认', '承运方已确认回单，等待货主确认'],
  carrierRefused: ['承运方打回', '承运方打回了回单'],
  shipperConfirm: ['货主确认', '货主已确认回单'],
  shipperRefused: ['货主打回', '货主打回了回单'],
  backout: ['已撤销', '派车方撤销了该运单'],
  closed: ['已关闭', '运单已关闭'],
  rebilling: ['已重开单', '该运单已关闭，改派其他车辆'],
};

/**
 * Joins a step with the node of the same status. The node's time and remark win over the step's
 * own; a step whose status writes no node, such as a refusal or a revocation, falls back to what
 * takeStep noted.
 */
const progressItem = (waybill: Waybill, step: Step, unit: string): ConsignmentProgressItem => {
  // The comparison gives nodeOf a proper node name, although a step's status has a wider type. At
  // most one name matches; without a match, or before the node is written, this is undefined.
  const node = nodeNames.filter((name) => name === step.status).map((name) => nodeOf(waybill, name))[0];
  const [nodeName, description] = stepTexts[step.status] ?? [];
  // A missing amount and an amount of 0 both add no text. With 30 and the unit 吨, the onRoad step
  // reads 装车完成，正在运输，数量 30吨.
  const weighed = node?.amount ? `，数量 ${node.amount}${unit}` : '';
  return {
    consignmentId: waybill.id,
    processStatus: step.status,
    nodeName,
    nodeTime: node?.time ?? step.time,
    describe: `${description}${weighed}${step.reason ? `：${step.reason}` : ''}`,
    refuseReason: step.reason,
    remark: node?.remark ?? step.remark,
    attachs: node?.pictures.join(','),
  };
};

/** What has happened to a waybill, the latest first. */
export const progressOf = (documents: Documents, waybill: Waybill) => {
  const unit = unitNameOf(placeOf(documents, waybill).plan);
  // The opening step is derived from `createdAt` and is not among the stored steps. A waybill with
  // a `grabId` starts at goingLoad, so its timeline shows no wait for the driver to accept.
  const first: Step = { status: waybill.grabId ? GoingLoad : WaitAccept, time: waybill.createdAt };
  // takeStep appends, so the stored steps run from oldest to latest. Since map has made a new
  // array, reverse leaves the waybill's own steps untouched.
  return [first, ...(waybill.steps ?? [])].map((step) => progressItem(waybill, step, unit)).reverse();
};

/**
 * The nodes that a waybill has reached, in the order of `nodeNames` and not of writing. A node
 * that is not there yet yields an empty list, which flatMap drops, so the result has no gaps. The
 * receipt's code goes with the acceptance node alone.
 */
export const storedNodesOf = (documents: Documents, waybill: Waybill) =>
  nodeNames.flatMap((name): (StoredTransportNode & { node: typeof name }) | [] => {
    const node = nodeOf(waybill, name);
    if (!node) return [];
    return {
      node: name,
      transportTime: node.time,
      tonNumber: node.tons,
      unitAmount: node.amount,
      attachs: node.pictures.join(','),
      remark: node.remark,
      transportCode: name === Acceptance ? waybill.receipt?.code : undefined,
      unitType: placeOf(documents, waybill).plan.form.orderDetails.unitType,
    };
  });

/** A waybill as an enterprise reads it, in lists of waybills and of receipts and in their details. */
export const waybillRow = (documents: Documents, waybill: Waybill, enterpriseId: string) => {
  const { order, plan, payerId } = placeOf(documents, waybill);
  // These ends include any address changed on this waybill, whereas `fields` below takes its
  // addresses from the plan.
  const { delivery, receiving } = endsOf(documents, waybill);
  const { id, truck, receipt } = waybill;
  const fields = orderFields(documents, order);
  // Kept in one value, so that `isAllowFinish` and `blockReason` in the row cannot contradict each
  // other.
  const blockReason = blockReasonOf(documents, waybill, enterpriseId);
  // What a driver is paid is between him and who pays him.
  const price = payerId === enterpriseId ? waybill.price : undefined;
  // The spread has to stay first: `comment`, `deliveryAddress` and `receivingAddress` are in it
  // too, and the later keys replace the plan's values with the waybill's. Here `orderId` is the
  // waybill's own id; the order and the plan are found under `carrierOrderId` and `sourceOrderId`.
  return {
    ...fields,
    id,
    consignmentId: id,
    orderId: id,
    billCode: waybill.billCode,
    orderDate: waybill.createdAt,
    orderIdentity: sideOfWaybill(documents, waybill, enterpriseId),
    realCarrierId: payerId,
    comment: waybill.comment || plan.form.comment,
    deliveryArea: delivery.areaName,
    deliveryAddress: addressOf(delivery),
    receivingArea: receiving.areaName,
    receivingAddress: addressOf(receiving),

    driverName: truck.driverName,
    driverMobileNo: truck.driverMobileNo,
    driverTeamName: truck.captain?.name,
    driverTeamTel: truck.captain?.phone,
    carNo: truck.plateNumber,
    trailerNo: truck.trailerPlateNumber,
    plateNumberAll: [truck.plateNumber, truck.trailerPlateNumber].filter(Boolean).join('-'),
    planQty: waybill.qty,
    freightPrice: price,
    consignmentPrice: price,
    loadingAmount: loadedQty(waybill),
    acceptanceAmount: signedQty(waybill),
    containerList: waybill.containers?.slice(),

    status: waybill.status,
    status_Text: statusTexts[waybill.status],
    statusTime: waybill.statusTime,
    statusContent: progressOf(documents, waybill)[0]?.describe,
    refuseReason: waybill.reason,
    arrivedTime: nodeOf(waybill, Arrived)?.time,
    acceptanceTime: nodeOf(waybill, Acceptance)?.time,
    driverDeliveryTime: waybill.driverDeliveryTime,
    revocable: isRevocable(documents, waybill, enterpriseId),
    signable: isSignable(documents, waybill, enterpriseId),

    receiptStatus: receipt?.status,
    receiptSendTime: receipt?.sentAt,
    lastModificationTime: receipt?.changedAt,
    refusedReason: receipt?.reason,
    authStatus: waybill.isChecking ? FlowAuthStatusEnum.Checking : FlowAuthStatusEnum.None,
    isAllowFinish: blockReason === undefined,
    blockReason,

    evaluateVisibility: evaluateVisibility(documents, waybill, enterpriseId),
    isCarEvaluat: true,
    isCarEvaluatFang: true,
    carEvaluateStatus: inspectionResult(waybill, CarEvaluateTypeEnum.ZhuangChe),
    carEvaluateFangStatus: inspectionResult(waybill, CarEvaluateTypeEnum.ShouChe),
    carEvaluateDetail: waybill.inspections?.slice(),
  } satisfies WaybillDetail & Receipt & ReceiptDetail & AbnormalWaybill;
};
