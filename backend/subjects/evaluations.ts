/*
 * Lets an enterprise read the rating criteria, rate the driver of a waybill, appeal, and rate how
 * the appeal was handled. The rules live in the model; the handlers here pass on the caller's
 * enterprise and shape the answers.
 */
import { EvaluateServiceServiceProxy } from '@/services/bill/evaluation';

import { done } from '../answers';
import {
  appeal,
  criteriaOf,
  evaluationDetail,
  evaluationOf,
  rateDriver,
  rateHandling,
} from '../model/freight/evaluations';
import { waybillFor } from '../model/freight/transport';
import type { Platform } from '../model/platform';
import { serve } from '../routes';

export const evaluations = (platform: Platform) =>
  serve(EvaluateServiceServiceProxy, {
    evaluateConfigOuput: ({ query }) => criteriaOf(query.direction).map((evaluateConfig) => ({ evaluateConfig })),
    getEvaluateDetail: ({ account, query }) => {
      // The waybill is looked up for the caller's enterprise first, and the evaluation is then
      // found from that waybill and not from the raw id.
      const waybill = waybillFor(platform.documents, account.enterpriseId, query.ConsignmentId);
      const evaluation = evaluationOf(platform.documents, waybill, query.Direction);
      // A waybill not yet rated in this direction gives an empty object.
      return evaluation ? evaluationDetail(evaluation) : {};
    },
    addEvaluateInfo: ({ account, body }) => rateDriver(platform, account.enterpriseId, body),
    updateEvaluateInfo: ({ account, body }) => done(appeal(platform, account.enterpriseId, body)),
    updateEvaluateSatisfaction: ({ account, body }) => void rateHandling(platform, account.enterpriseId, body),
  });
