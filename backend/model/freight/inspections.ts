import { CarEvaluateEnum, CarEvaluateInfoTypeEnum, CarEvaluateTypeEnum } from '@/config/enums/inspection';
import { TransportStatusEnum } from '@/config/enums/waybills';
import type { VehicleCheckInput } from '@/services/bill/consignment';

import { check, refuse, textsOf } from '../../answers';
import { chinaDateTime } from '../../clock';
import type { Platform } from '../platform';
import type { Waybill } from './documents';
import { partyOf } from './parties';
import { changeWaybill, waybillFor } from './transport';

/** What is looked at before loading, and before the truck is let go. */
export const inspectionItems: Readonly<Record<string, readonly string[]>> = {
  [CarEvaluateInfoTypeEnum.Zhuang]: ['证件', '轮胎', '灯光', '制动', '车厢', '灭火器'],
  [CarEvaluateInfoTypeEnum.Shou]: ['篷布', '捆扎', '铅封', '装载高度'],
};

const dueAt: Readonly<Record<string, readonly TransportStatusEnum[]>> = {
  [CarEvaluateTypeEnum.ZhuangChe]: [TransportStatusEnum.GoingLoad, TransportStatusEnum.Loadable],
  [CarEvaluateTypeEnum.ShouChe]: [TransportStatusEnum.OnRoad],
};

export const inspectionResult = ({ inspections }: Waybill, type: CarEvaluateTypeEnum) =>
  inspections?.find(({ carEvaluateType }) => carEvaluateType === type)?.result ?? CarEvaluateEnum.Not;

/** An inspection that was failed can be repeated. None holds up the transport. */
export const inspect = ({ documents, now }: Platform, enterpriseId: string, body: VehicleCheckInput) => {
  const waybill = waybillFor(documents, enterpriseId, body.consignmentId);
  const { carEvaluateType, evaluateInfo, imgIds } = body;
  const result = [CarEvaluateEnum.Adopt, CarEvaluateEnum.Reject].find((known) => known === body.carEvaluateStatu);
  check({ carEvaluateStatu: result !== undefined || '请选择检查结果' });
  if (!dueAt[carEvaluateType]?.includes(waybill.status)) refuse('当前运单状态不能进行该项检查');
  if (inspectionResult(waybill, carEvaluateType) === CarEvaluateEnum.Adopt) refuse('该项检查已通过');
  const others = waybill.inspections?.filter((other) => other.carEvaluateType !== carEvaluateType) ?? [];
  const inspection = {
    ...textsOf(body, 'remark'),
    ...{ carEvaluateType, evaluateInfo, imgIds, result },
    inspectName: partyOf(documents, enterpriseId).contact,
    inspectTime: chinaDateTime(now()),
  };
  changeWaybill(documents, waybill, { inspections: [...others, inspection] });
};
