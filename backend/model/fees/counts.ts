import type { Documents } from '../../documents';
import { inRange } from '../../lists';
import { waybillsOf } from '../freight/documents';
import { isPayer } from '../freight/transport';
import { roomForAdvance } from './advances';
import { dueTimeOf, feeOf, isDue } from './fees';

/** How many freights an enterprise has yet to pay, and on how many it can pay ahead. */
export const feeCounts = (documents: Documents, enterpriseId: string, query: Parameters<typeof inRange>[1]) => {
  const own = waybillsOf(documents).list((waybill) => isPayer(documents, waybill, enterpriseId));
  const unpaid = own.filter((waybill) => isDue(waybill) && feeOf(documents, waybill).settleStatus !== 'settled');
  return {
    waitSettleCount: inRange(
      unpaid.map((waybill) => ({ createdAt: dueTimeOf(waybill) })),
      query,
    ).length,
    prePayAddCount: inRange(own, query).filter((waybill) => roomForAdvance(documents, waybill) > 0).length,
  };
};
