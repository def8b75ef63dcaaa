import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import type { SourceOrderInput } from '@/services/bill/sourceOrder';
import { BillReview } from '@/services/facades';
import { saveHistoryGoodsUnit } from './unitHistory';

/** Creates or changes a plan, and resolves with its id. */
export async function savePlan(body: SourceOrderInput): Promise<string> {
  const service = BillReview.getSourceOrderService();
  const toast = Toast.loading(text('appLogisticsHint:toast.submitting'));
  const id = await (body.billId ? service.editOrder(body) : service.createOrder(body)).finally(toast.hide);
  const { goodsCategoryId, goodsUnitId } = body.orderDetails ?? {};
  if (goodsCategoryId && goodsUnitId) void saveHistoryGoodsUnit({ goodsCategoryId, goodsUnitId });
  return body.billId ?? id;
}
