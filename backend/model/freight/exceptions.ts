import { ExceptionReplyerStatus, ExceptionShipperStatus } from '@/config/enums/exceptions';
import type { ExceptionTypeEnum } from '@/config/enums/exceptions';
import { ConsignmentProcessStatus } from '@/config/enums/waybills';
import { sum } from '@/config/money/decimal';
import type { ExceptionDispatch } from '@/services/bill/carrierOrder';
import type { DriverException } from '@/services/bill/consignment';

import { check, forbid, refuse, textsOf } from '../../answers';
import { chinaDateTime } from '../../clock';
import type { Documents } from '../../documents';
import type { Platform } from '../platform';
import { dispatchTrucks } from './dispatch';
import { exceptionsOf, exceptionWith, waybillWith } from './documents';
import type { Exception, Waybill } from './documents';
import { numbered } from './ids';
import { orderRow } from './orderRows';
import { partyOf, placeOf } from './parties';
import { endWaybill, isRunning, tellOfWaybill } from './transport';
import { waybillRow } from './waybillRows';

const { Undisposed, Closed, NoGoods, Rebilling } = ExceptionReplyerStatus;

/** The name of each cause, and what a driver writes about it. */
const causes: Partial<Record<ExceptionTypeEnum, readonly [string, string]>> = {
  loading: ['装货异常', '到了装货点，一直没有安排装货'],
  truck: ['车辆异常', '车辆出现故障，无法继续行驶'],
  goods: ['货物异常', '货物与运单不符'],
  weather: ['天气异常', '大雾封路，暂时无法通行'],
  traffic: ['交通异常', '前方事故，道路严重拥堵'],
  other: ['其他', '请调度联系我'],
};

const answerTexts = { [Undisposed]: '待处理', [Closed]: '已关闭', [NoGoods]: '批复无货', [Rebilling]: '已重开单' };

const placeOfException = (documents: Documents, { waybillId }: Exception) => {
  const waybill = waybillWith(documents, waybillId);
  return { waybill, ...placeOf(documents, waybill) };
};

export const reportException = (platform: Platform, waybill: Waybill, type: ExceptionTypeEnum) => {
  const [name, content] = causes[type] ?? refuse(`A driver reports one of: ${Object.keys(causes).join(', ')}`);
  if (!isRunning(waybill)) refuse('该运单已结束');
  tellOfWaybill(platform, placeOf(platform.documents, waybill).payerId, waybill, `司机上报${name}`);
  const exception = { ...numbered(platform, 'exception'), waybillId: waybill.id, type, content, status: Undisposed };
  return exceptionsOf(platform.documents).put(exception);
};

/** The payer sees an exception from its report on, the owner once it is answered. */
export const exceptionsSeenBy = (documents: Documents, enterpriseId: string) =>
  exceptionsOf(documents).list((exception) => {
    const { plan, payerId } = placeOfException(documents, exception);
    return payerId === enterpriseId || (plan.ownerId === enterpriseId && exception.status !== Undisposed);
  });

/** Only the owner confirms that there were no goods, unless it has said so itself. */
export const confirmStatusOf = (documents: Documents, exception: Exception, enterpriseId: string) => {
  const { plan, payerId } = placeOfException(documents, exception);
  if (exception.status !== NoGoods || plan.ownerId !== enterpriseId || payerId === enterpriseId)
    return ExceptionShipperStatus.None;
  return exception.isConfirmed ? ExceptionShipperStatus.Confirmed : ExceptionShipperStatus.Confirmable;
};

/** The exception with this id, for the enterprise whose answer it waits for. */
const exceptionWaitingFor = (documents: Documents, enterpriseId: string, id: unknown) => {
  const exception = exceptionWith(documents, id);
  const place = placeOfException(documents, exception);
  if (place.payerId !== enterpriseId) forbid('只有派车方可以处理该异常');
  if (exception.status !== Undisposed) refuse('该异常已处理');
  return { exception, ...place };
};

const answer = (platform: Platform, enterpriseId: string, id: unknown, status: Exception['status'], text: string) => {
  const { documents, now } = platform;
  const waiting = exceptionWaitingFor(documents, enterpriseId, id);
  const reply = { text, time: chinaDateTime(now()), by: partyOf(documents, enterpriseId).contact };
  exceptionsOf(documents).put({ ...waiting.exception, status, reply });
  return waiting;
};

export const ignoreException = (platform: Platform, enterpriseId: string, body: { exceptionId: string }) => {
  const { exceptionReply } = textsOf(body, 'exceptionReply');
  check({ exceptionReply: exceptionReply !== '' || '请填写忽略原因' });
  answer(platform, enterpriseId, body.exceptionId, Closed, exceptionReply);
};

export const replyNoGoods = (platform: Platform, enterpriseId: string, exceptionId: string) => {
  const { waybill, plan } = answer(platform, enterpriseId, exceptionId, NoGoods, '装货点无货');
  endWaybill(platform, waybill, ConsignmentProcessStatus.Closed, '装货点无货');
  if (plan.ownerId !== enterpriseId) tellOfWaybill(platform, plan.ownerId, waybill, '无货异常待您确认');
};

export const confirmNoGoods = ({ documents }: Platform, enterpriseId: string, exceptionId: string) => {
  const exception = exceptionWith(documents, exceptionId);
  if (placeOfException(documents, exception).plan.ownerId !== enterpriseId) forbid('只有货主可以确认该异常');
  if (confirmStatusOf(documents, exception, enterpriseId) !== ExceptionShipperStatus.Confirmable)
    refuse('该异常无需确认');
  exceptionsOf(documents).put({ ...exception, isConfirmed: true });
};

/** The order on which another truck would be sent: the quantity of the one in trouble counts as free. */
export const orderForRebilling = (platform: Platform, enterpriseId: string, exceptionId: string) => {
  const { waybill, order } = exceptionWaitingFor(platform.documents, enterpriseId, exceptionId);
  const row = orderRow(platform, order, enterpriseId);
  return {
    ...row,
    dispatchQty: sum(row.dispatchQty, -waybill.qty),
    residueQty: sum(row.residueQty, waybill.qty),
    assignableQty: sum(row.assignableQty, waybill.qty),
  };
};

/** Closes the waybill, and sends another truck in its place. */
export const rebill = (platform: Platform, enterpriseId: string, { exceptionId, truckList }: ExceptionDispatch) => {
  const { waybill, plan, order, exception } = answer(platform, enterpriseId, exceptionId, Rebilling, '改派其他车辆');
  endWaybill(platform, waybill, ConsignmentProcessStatus.Rebilling, exception.content);
  dispatchTrucks(platform, enterpriseId, order.id, { truckList }, plan.assignMode);
};

export const exceptionRow = (documents: Documents, exception: Exception, enterpriseId: string) => {
  const { status, status_Text, ...waybill } = waybillRow(
    documents,
    waybillWith(documents, exception.waybillId),
    enterpriseId,
  );
  return {
    ...waybill,
    id: exception.id,
    plateNumber: waybill.carNo,
    consignmentStatus: status,
    consignmentStatus_Text: status_Text,
    exceptionType_Text: causes[exception.type]?.[0],
    exceptionContent: exception.content,
    exceptionTime: exception.createdAt,
    replyerStatus: exception.status,
    replyerStatus_Text: answerTexts[exception.status],
    exceptionReply: exception.reply?.text,
    replyer: exception.reply?.by,
    replyTime: exception.reply?.time,
    shipperConfirmStatus: confirmStatusOf(documents, exception, enterpriseId),
  } satisfies DriverException;
};
