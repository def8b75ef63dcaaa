import { Gate } from '@/components/Gate';
import { OrderIdentityEnum } from '@/config/enums/documents';
import { ReceiptStatusEnum } from '@/config/enums/receipts';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import type { ReceiptConfirmation, ReceiptRefusal } from '@/services/bill/receipt';
import { BillReview } from '@/services/facades';

/** All in which carrier and shipper differ before a receipt. */
export interface ReceiptSide {
  /** The states in which a receipt waits for this side. */
  readonly answers: readonly (ReceiptStatusEnum | undefined)[];
  /** What it may not do with a receipt for sand and gravel. */
  readonly neverForDinas: 'refuse' | 'edit';
  /** These two have told the user of a missing right. */
  mayConfirm(): boolean;
  mayRefuse(): boolean;
  confirm(body: ReceiptConfirmation): Promise<unknown>;
  refuse(body: ReceiptRefusal): Promise<unknown>;
}

const carrier: ReceiptSide = {
  answers: [ReceiptStatusEnum.DriverSended, ReceiptStatusEnum.ShipperRefused],
  neverForDinas: 'refuse',
  mayConfirm: () => Gate.permission(GetUserAppLimitStore.ReceiptLimitUpdateStatusToCarrierConfirm, 'manage.way_358'),
  mayRefuse: () => Gate.permission(GetUserAppLimitStore.ReceiptLimitUpdateStatusToCarrierRefusing, 'manage.way_425'),
  confirm: (body) => BillReview.getReceiptService().updateStatusToCarrierConfirm(body),
  refuse: (body) => BillReview.getReceiptService().updateStatusToCarrierRefusing(body),
};

const shipper: ReceiptSide = {
  answers: [ReceiptStatusEnum.DriverSended, ReceiptStatusEnum.CarrierSended],
  neverForDinas: 'edit',
  mayConfirm: () => Gate.permission(GetUserAppLimitStore.ReceiptLimitUpdateStatusToShipperConfirm, 'manage.way_358'),
  mayRefuse: () => Gate.permission(GetUserAppLimitStore.ReceiptLimitUpdateStatusToShipperRefusing, 'manage.way_425'),
  confirm: (body) => BillReview.getReceiptService().updateStatusToShipperConfirm(body),
  refuse: (body) => BillReview.getReceiptService().updateStatusToShipperRefusing(body),
};

export const receiptSideOf = (role: OrderIdentityEnum): ReceiptSide =>
  role === OrderIdentityEnum.Shipper ? shipper : carrier;
