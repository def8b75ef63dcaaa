import { EvaluateDirectionEnum } from '@/config/enums/evaluation';
import type { ExceptionTypeEnum } from '@/config/enums/exceptions';

import { refuse } from './answers';
import { waybillsOf } from './model/freight/documents';
import type { Waybill } from './model/freight/documents';
import { canDriveTo, driveTo, rateShipper } from './model/freight/driving';
import type { Goal, Weighing } from './model/freight/driving';
import { evaluationOf } from './model/freight/evaluations';
import { reportException } from './model/freight/exceptions';
import { driverGrabs } from './model/freight/grabs';
import { changeWaybill, isRunning, nodeNames } from './model/freight/transport';
import type { Platform } from './model/platform';

/** The number or the id of a document. Without it, the newest that fits. */
interface On {
  readonly on?: string;
}

export type DriverOrder = On &
  (
    | ({ to: Goal } & Weighing)
    | { report: ExceptionTypeEnum }
    | { rate: number }
    | { grab: string; price?: number; qty?: number }
  );

export interface ApprovalOrder extends On {
  readonly checking: boolean;
}

const goals: readonly Goal[] = ['refused', 'goingLoad', ...nodeNames];

const waybillMeant = ({ documents }: Platform, { on }: On, fits: (waybill: Waybill) => boolean) =>
  waybillsOf(documents)
    .list()
    .findLast((waybill) => (on ? on === waybill.billCode || on === waybill.id : fits(waybill))) ??
  refuse(on ? `No waybill has the number ${on}` : 'No waybill is ready for that');

const move = (platform: Platform, order: DriverOrder) => {
  if ('grab' in order) return driverGrabs(platform, { ...order, phone: order.grab });
  if ('report' in order) return reportException(platform, waybillMeant(platform, order, isRunning), order.report);
  if ('rate' in order) {
    const isUnrated = (waybill: Waybill) =>
      !!waybill.receipt && !evaluationOf(platform.documents, waybill, EvaluateDirectionEnum.DriverToShipper);
    return rateShipper(platform, waybillMeant(platform, order, isUnrated), order.rate);
  }
  if (!goals.includes(order.to)) refuse(`A driver goes "to" one of: ${goals.join(', ')}`);
  const waybill = waybillMeant(platform, order, (other) => canDriveTo(other, order.to));
  return driveTo(platform, waybill, order.to, order);
};

/** Plays a driver. Answers with the id and the number of what he has made or changed. */
export const playDriver = (platform: Platform, order: DriverOrder) => {
  const { id, billCode } = platform.documents.transaction(() => move(platform, order));
  return { id, billCode };
};

/** Puts a signed waybill into an approval flow of its enterprise, or takes it out. */
export const switchApproval = (platform: Platform, order: ApprovalOrder) => {
  const fits = ({ receipt, isChecking = false }: Waybill) => !!receipt && isChecking !== order.checking;
  const waybill = waybillMeant(platform, order, fits);
  const { id, billCode } = changeWaybill(platform.documents, waybill, { isChecking: order.checking });
  return { id, billCode };
};
