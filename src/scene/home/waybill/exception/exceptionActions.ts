import type { CardAction } from '@/components/card/CardActions';
import { askReason, type ReasonQuestion } from '@/components/modal/askReason';
import { Actions } from '@/platform/router';
import type { CarrierOrder } from '@/services/bill/carrierOrder';
import type { DriverException } from '@/services/bill/consignment';
import { ExceptionStore } from './ExceptionStore';

const whyIgnore: ReasonQuestion = {
  label: 'manage.exc_52',
  placeholder: 'manage.exc_60',
  missing: 'appLogisticsHint:toast.reasonforomission',
};

export const whyRevoke: ReasonQuestion = {
  label: 'manage.car_98',
  placeholder: 'manage.car_89',
  missing: 'appLogisticsHint:toast.reasonforrevocation',
};

/** What a list of exceptions hands to the detail of a row. */
export interface ExceptionDetailProps<Row> {
  /** Of the waybill, or of the carrier order. */
  id: string;
  source?: Row;
  /** Loads the list anew. */
  dispatchCallBack?: () => unknown;
}

/** The answers to what a driver has reported. Another truck is sent from a screen that returns to the list. */
export const reportActions = (
  toDispatch: Pick<ExceptionDetailProps<never>, 'dispatchCallBack'> & { isExcept?: boolean },
): readonly CardAction<DriverException>[] => [
  {
    text: 'manage.dri_164',
    isShown: ExceptionStore.isRebilling,
    effect: ({ id }) => Actions.open('ExceptionDispatch', { orderId: id, ...toDispatch }),
  },
  {
    text: 'manage.dri_171',
    isShown: ExceptionStore.isToNoGoods,
    question: 'manage.dri_126',
    effect: ({ id, consignmentId }) => ExceptionStore.toNoGoods(id, consignmentId),
  },
  {
    text: 'manage.dri_175',
    isShown: ExceptionStore.isIgnore,
    effect: ({ id, consignmentId }) =>
      askReason(whyIgnore, (reason) => ExceptionStore.toIgnore(id, consignmentId, reason)),
  },
  {
    text: 'manage.dri_160',
    isShown: ExceptionStore.isShipperConfirm,
    question: 'manage.dri_147',
    effect: ({ id }) => ExceptionStore.toShipperConfirm(id),
  },
];

export const revokeOrder = (carrierOrderId: string): CardAction<CarrierOrder> => ({
  text: 'manage.car_112',
  isShown: ExceptionStore.isCarrierBackOut,
  effect: () => askReason(whyRevoke, (reason) => ExceptionStore.toBackout(carrierOrderId, reason)),
});
