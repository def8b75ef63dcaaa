import { loseAnswer } from '@/network/transformResult';
import type { SourceOrderInput } from '@/services/bill/sourceOrder';
import { BillReview } from '@/services/facades';
import { unlessFalse } from '@/services/unlessFalse';
import { whileWaiting } from '../../change';
import { saveHistoryGoodsUnit } from './unitHistory';

/** Creates or changes a plan, and resolves with its id, which a change may renew. False where the server hasn't done it. */
export async function savePlan(body: SourceOrderInput): Promise<string | false> {
  const service = BillReview.getSourceOrderService();
  const saving = body.billId ? service.editOrder(body) : service.createOrder(body);
  const answer = await whileWaiting(saving, 'appLogisticsHint:toast.submitting');
  if (!unlessFalse(answer)) return false;
  const id = answer || body.billId;
  if (!id) throw loseAnswer();
  const { goodsCategoryId, goodsUnitId } = body.orderDetails ?? {};
  if (goodsCategoryId && goodsUnitId) void saveHistoryGoodsUnit({ goodsCategoryId, goodsUnitId });
  return id;
}
