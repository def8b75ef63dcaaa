import type { CarrierOrder } from '@/services/bill/carrierOrder';
import type { Dispatch } from '@/services/bill/dispatch';
import type { OfferableOrder, OfferableOrderDetail } from '@/services/bill/order';
import { BillReview } from '@/services/facades';

/** The carrier order or the plan that a truck is sent for. */
export type DispatchSource = OfferableOrder &
  OfferableOrderDetail &
  Pick<CarrierOrder, 'carrierId' | 'assignableQty' | 'scrambleResidueQty'>;

/** All in which the three kinds of dispatch differ towards the server. */
export interface dispathInterface {
  /** The carrier order, plan or exception. */
  readonly orderId: string;
  /** A plan may be given more than it has left, and its waybills are listed under a key of their own. */
  readonly isPlan?: boolean;
  /** The truck goes in another's place: it takes what is left, and is paid nothing ahead. */
  readonly isReplacement?: boolean;
  getDetail(): Promise<DispatchSource | null>;
  assginTurck(body: Dispatch): Promise<unknown>;
}

export const CarrierOrderDispatchStrategy = (orderId: string): dispathInterface => ({
  orderId,
  getDetail: () => BillReview.getCarrierOrderService().getDetail(orderId),
  assginTurck: (body) => BillReview.getCarrierOrderService().assignTurck({ ...body, carrierId: body.id }),
});

export const SourceOrderDispatchStrategy = (orderId: string): dispathInterface => ({
  orderId,
  isPlan: true,
  getDetail: () => BillReview.getSourceOrderService().getDetail(orderId),
  assginTurck: (body) => BillReview.getSourceOrderService().assginTurck({ ...body, sourceOrderId: body.id }),
});

export const ExceptionDispatchStrategy = (exceptionId: string): dispathInterface => ({
  orderId: exceptionId,
  isReplacement: true,
  getDetail: () => BillReview.getCarrierOrderService().getCarrierOrderDetailForException(exceptionId),
  assginTurck: ({ truckList, id: carrierId }) =>
    BillReview.getCarrierOrderService().assignTruckOfException({ truckList, carrierId, exceptionId, scrambleId: '' }),
});
