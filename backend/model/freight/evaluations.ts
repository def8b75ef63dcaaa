import {
  ConsignmentEvaluateVisibility,
  EvaluateDirectionEnum,
  EvaluateStatusEnum,
  HandleStatusEnum,
} from '@/config/enums/evaluation';
import { TransportStatusEnum } from '@/config/enums/waybills';
import type { EvaluationDetail, EvaluationInput } from '@/services/bill/evaluation';

import { check, forbid, refuse, textsOf } from '../../answers';
import type { Documents } from '../../documents';
import type { Desk } from '../desk';
import type { Platform } from '../platform';
import { evaluationsOf, evaluationWith, waybillWith } from './documents';
import type { Evaluation, Waybill } from './documents';
import { numbered } from './ids';
import { placeOf } from './parties';
import { tellOfWaybill, waybillFor } from './transport';

const { Shipper, DriverToShipper, ToPlatform } = EvaluateDirectionEnum;

const criteria: Readonly<Record<string, readonly string[]>> = {
  [Shipper]: ['运输时效', '货物安全', '服务态度'],
  [DriverToShipper]: ['装卸效率', '货源真实', '结算及时'],
};

export const criteriaOf = (direction: string) =>
  (criteria[direction] ?? []).map((name, index) => ({ id: `${direction}-${index + 1}`, name }));

export const evaluationOf = (documents: Documents, waybill: Waybill, wanted: string) =>
  evaluationsOf(documents).find(({ waybillId, direction }) => waybillId === waybill.id && direction === wanted);

const ownerOf = (documents: Documents, waybill: Waybill) => placeOf(documents, waybill).plan.ownerId;

export const evaluateVisibility = (documents: Documents, waybill: Waybill, enterpriseId: string) => {
  if (waybill.status !== TransportStatusEnum.Acceptance || ownerOf(documents, waybill) !== enterpriseId) {
    return ConsignmentEvaluateVisibility.DisabledEvaluate;
  }
  return evaluationOf(documents, waybill, Shipper)
    ? ConsignmentEvaluateVisibility.Evaluated
    : ConsignmentEvaluateVisibility.AllowEvaluate;
};

type Rating = Pick<Evaluation, 'direction' | 'scores' | 'opinion' | 'isComplaint'>;

/** Each side rates a signed waybill once. */
export const addEvaluation = (platform: Platform, waybill: Waybill, rating: Rating) => {
  const { documents } = platform;
  if (waybill.status !== TransportStatusEnum.Acceptance) refuse('运单签收后才能评价');
  if (evaluationOf(documents, waybill, rating.direction)) refuse('该运单已评价');
  check({ scores: rating.scores.every(({ score }) => [1, 2, 3, 4, 5].includes(score)) || '评分必须是1到5星' });
  if (rating.isComplaint && rating.direction === DriverToShipper) {
    tellOfWaybill(platform, ownerOf(documents, waybill), waybill, '司机发起了投诉，您可以申述');
  }
  return evaluationsOf(documents).put({ ...numbered(platform, 'evaluation'), waybillId: waybill.id, ...rating });
};

export const rateDriver = (platform: Platform, enterpriseId: string, body: EvaluationInput) => {
  const waybill = waybillFor(platform.documents, enterpriseId, body.consignmentId);
  if (ownerOf(platform.documents, waybill) !== enterpriseId || body.evaluateDirection !== Shipper) forbid();
  const scores = (body.scores ?? []).map(({ evaluateConfigId, score }) => {
    const criterion = criteriaOf(Shipper).find(({ id }) => id === evaluateConfigId) ?? refuse('评价项不存在');
    return { name: criterion.name, score };
  });
  const isComplaint = body.evaluateStatus === EvaluateStatusEnum.Complaint;
  const { otherOpinions: opinion } = textsOf(body, 'otherOpinions');
  addEvaluation(platform, waybill, { direction: Shipper, scores, opinion, isComplaint });
};

/** A complaint by or against the enterprise. */
const complaintFor = (documents: Documents, enterpriseId: string, id: string, direction: Evaluation['direction']) => {
  const evaluation = evaluationWith(documents, id);
  if (ownerOf(documents, waybillWith(documents, evaluation.waybillId)) !== enterpriseId) forbid();
  return evaluation.isComplaint && evaluation.direction === direction ? evaluation : refuse('投诉不存在');
};

export const appeal = ({ documents }: Platform, enterpriseId: string, body: { evaluateId: string; cotent: string }) => {
  const complaint = complaintFor(documents, enterpriseId, body.evaluateId, DriverToShipper);
  if (complaint.verdict || complaint.appeal) refuse('该投诉已处理或已申述');
  const { cotent } = textsOf(body, 'cotent');
  check({ cotent: cotent !== '' || '请填写申述理由' });
  evaluationsOf(documents).put({ ...complaint, appeal: cotent });
};

export const rateHandling = (
  { documents }: Platform,
  enterpriseId: string,
  { evaluateId, satisfaction }: { evaluateId: string; satisfaction: number },
) => {
  const complaint = complaintFor(documents, enterpriseId, evaluateId, Shipper);
  if (!complaint.verdict || complaint.satisfaction) refuse('该投诉尚未处理或已评分');
  check({ satisfaction: (satisfaction > 0 && satisfaction <= 100) || '请选择满意度' });
  evaluationsOf(documents).put({ ...complaint, satisfaction });
};

const handlingOf = ({ isComplaint, verdict }: Evaluation): EvaluationDetail => {
  if (!isComplaint) return { handleStatus: HandleStatusEnum.None };
  if (!verdict) return { handleStatus: HandleStatusEnum.PendingDisposal, handleStatus_Text: '待处理' };
  return {
    handleStatus: HandleStatusEnum.Processed,
    handleStatus_Text: '已处理',
    handleResult_Text: verdict.isUpheld ? '投诉成立' : '投诉不成立',
    examineReason: verdict.reason,
  };
};

export const evaluationDetail = (evaluation: Evaluation): EvaluationDetail => {
  const { id, direction, scores, satisfaction } = evaluation;
  return {
    id,
    evaluateStatus: evaluation.isComplaint ? EvaluateStatusEnum.Complaint : EvaluateStatusEnum.Evaluate,
    ...handlingOf(evaluation),
    statement: evaluation.appeal,
    otherOpinions: evaluation.opinion,
    listEvaluateConfigOutPut: [
      ...scores.map((score) => ({ ...score, evaluateDirection: direction })),
      ...(satisfaction ? [{ name: '处理满意度', score: satisfaction, evaluateDirection: ToPlatform }] : []),
    ],
    listEvaluateConsignmentDetail: [{ title: '已按运单签收' }],
  };
};

const decide = (platform: Platform, id: string, verdict: Evaluation['verdict']) => {
  const { documents } = platform;
  const { waybillId } = evaluationsOf(documents).put({ ...evaluationWith(documents, id), verdict });
  const waybill = waybillWith(documents, waybillId);
  tellOfWaybill(platform, ownerOf(documents, waybill), waybill, '投诉已处理');
};

export const complaintDesk: Desk = {
  kind: 'complaint',
  waiting: ({ documents }) =>
    evaluationsOf(documents)
      .list(({ isComplaint, verdict }) => isComplaint && !verdict)
      .map(({ id, waybillId, direction }) => ({
        id,
        label: `${direction === Shipper ? '货主' : '司机'}投诉 ${waybillWith(documents, waybillId).billCode}`,
      })),
  yes: (platform, id, { reply = '经核实，情况属实' }) => decide(platform, id, { isUpheld: true, reason: reply }),
  no: (platform, id, reason) => decide(platform, id, { isUpheld: false, reason }),
};
