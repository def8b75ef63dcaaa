import { BillType } from '@/config/enums/documents';
import { SourceOrderTrend } from '@/config/enums/plans';
import type { TextKey } from '@/i18n/builtInTexts';
import type { CarrierOrder } from '@/services/bill/carrierOrder';
import { BillReview } from '@/services/facades';
import { unlessFalse } from '@/services/unlessFalse';
import { change } from '../change';

const dealPromise = (request: Promise<boolean>, done: TextKey) =>
  change(request, { waiting: 'appLogisticsHint:toast.pleasewait', done });

/** What a carrier order can be asked to do. Each tells the user how it went, and resolves with whether it was done. */
export const CarrierOrderStore = {
  dealRefuseOrder: ({ id: billId }: CarrierOrder, refusedCause: string) =>
    dealPromise(BillReview.getBillReviewService().disallowCarrierOrder({ refusedCause, billId }), 'stores.car_117'),

  dealReviewOrder: ({ id: billId }: CarrierOrder) =>
    dealPromise(BillReview.getBillReviewService().acceptCarrierOrder({ billId }), 'stores.car_136'),

  dealFinishOrder: ({ id: carrierOrderId }: CarrierOrder) =>
    dealPromise(BillReview.getCarrierOrderService().updateStatusToEnd({ carrierOrderId }), 'stores.car_148'),

  /** Takes it out of the grab pool. Where a plan goes straight to drivers, it is the plan that lies there. */
  dealPulicPress({ id, sourceOrderId = '', sourceOrderTrend }: CarrierOrder) {
    const service = BillReview.getScrambleService();
    const request =
      sourceOrderTrend === SourceOrderTrend.Consignment
        ? service.closeShipperScramble({ billId: sourceOrderId, billType: BillType.SourceOrder })
        : service.closeScramble({ billId: id, billType: BillType.CarrierOrder });
    return dealPromise(request, 'stores.car_192');
  },

  closeBidding: ({ id }: CarrierOrder) =>
    dealPromise(
      BillReview.getCarrierOrderService().sifangCarrierCloseBidding(id).then(unlessFalse),
      'appLogisticsHint:toast.closebidsuccessfully',
    ),
};
