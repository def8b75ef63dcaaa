import { EvaluateServiceServiceProxy } from '@/services/bill/evaluation';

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
      const waybill = waybillFor(platform.documents, account.enterpriseId, query.ConsignmentId);
      const evaluation = evaluationOf(platform.documents, waybill, query.Direction);
      return evaluation ? evaluationDetail(evaluation) : {};
    },
    addEvaluateInfo: ({ account, body }) => rateDriver(platform, account.enterpriseId, body),
    updateEvaluateInfo: ({ account, body }) => {
      appeal(platform, account.enterpriseId, body);
      return true;
    },
    updateEvaluateSatisfaction: ({ account, body }) => {
      rateHandling(platform, account.enterpriseId, body);
      return true;
    },
  });
