import { sendOnce } from '@/components/buttons/sendOnce';
import { Gate } from '@/components/Gate';
import { shows } from '@/components/list/findRow';
import { CommonUtil } from '@/config/CommonUtil';
import { OrderIdentityEnum } from '@/config/enums/documents';
import { ReceiptStatusEnum } from '@/config/enums/receipts';
import { TransportStatusEnum } from '@/config/enums/waybills';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import type { ReceiptConfirmation, ReceiptDetail, ReceiptRefusal } from '@/services/bill/receipt';
import { BillReview } from '@/services/facades';
import { unlessFalse } from '@/services/unlessFalse';
import { readReceipt } from './receipts';

/** All in which carrier and shipper differ before a receipt. */
export interface ReceiptSide {
  /** The states in which a receipt waits for this side. */
  readonly answers: readonly (ReceiptStatusEnum | undefined)[];
  /** What it may not do with a receipt for sand and gravel. */
  readonly neverForDinas: 'refuse' | 'edit';
  /** These two have told the user of a missing right. */
  mayConfirm(): boolean;
  mayRefuse(): boolean;
  /** These two answer whether it is done. */
  confirm(body: ReceiptConfirmation): Promise<boolean>;
  refuse(body: ReceiptRefusal): Promise<boolean>;
}

const { DriverSended, CarrierSended, CarrierRefused, ShipperConfirm, ShipperRefused } = ReceiptStatusEnum;
const { Carrier, Shipper } = OrderIdentityEnum;

/** Whether the receipt is stored as it was sent: a colleague may have confirmed it with other figures. */
async function holds(sent: ReceiptConfirmation): Promise<boolean> {
  const { consignmentId, acceptanceCode, transportList } = sent;
  const [detail, nodes] = await Promise.all([
    BillReview.getReceiptService().getDetail(consignmentId),
    BillReview.getConsignmentService().getTransportInfo(consignmentId),
  ]);
  const leftAt = (receipt: ReceiptDetail | null) => CommonUtil.retainDate(receipt?.driverDeliveryTime, 'minute');
  if (leftAt(detail) !== leftAt(sent)) return false;
  return transportList.every(({ node, tonNumber, unitAmount, attachs, remark }) => {
    const stored = { tonNumber: 0, unitAmount: 0, ...nodes?.findLast((entry) => entry.node === node) };
    const transportCode = node === TransportStatusEnum.Acceptance ? acceptanceCode : stored.transportCode;
    return shows(stored, { tonNumber, unitAmount, attachs, transportCode, remark: remark ?? stored.remark });
  });
}

/** A colleague may have refused it for another reason. The server ends its own with a comma. */
async function isRefusedFor({ consignmentId, refusedReason }: ReceiptRefusal): Promise<boolean> {
  const detail = await BillReview.getReceiptService().getDetail(consignmentId);
  return detail?.refusedReason?.replace(/,$/, '') === refusedReason.replace(/,$/, '');
}

/** A request that takes a receipt to one of these states, as this side sees it. */
const moving =
  <Body extends { consignmentId: string }>(
    side: OrderIdentityEnum,
    leadsTo: readonly ReceiptStatusEnum[],
    send: (body: Body) => Promise<unknown>,
    isHeld: (body: Body) => Promise<boolean>,
  ) =>
  (body: Body) =>
    sendOnce({
      subject: `receipt of ${body.consignmentId}`,
      send: () => send(body).then(unlessFalse),
      lookUp: async () => {
        const now = await readReceipt(body.consignmentId, side);
        return leadsTo.some((status) => status === now?.receiptStatus) && isHeld(body);
      },
    });

const carrier: ReceiptSide = {
  answers: [DriverSended, ShipperRefused],
  neverForDinas: 'refuse',
  mayConfirm: () => Gate.permission(GetUserAppLimitStore.ReceiptLimitUpdateStatusToCarrierConfirm, 'manage.way_358'),
  mayRefuse: () => Gate.permission(GetUserAppLimitStore.ReceiptLimitUpdateStatusToCarrierRefusing, 'manage.way_425'),
  confirm: moving(
    Carrier,
    [CarrierSended, ShipperConfirm],
    (body) => BillReview.getReceiptService().updateStatusToCarrierConfirm(body),
    holds,
  ),
  refuse: moving(
    Carrier,
    [CarrierRefused],
    (body) => BillReview.getReceiptService().updateStatusToCarrierRefusing(body),
    isRefusedFor,
  ),
};

const shipper: ReceiptSide = {
  answers: [DriverSended, CarrierSended],
  neverForDinas: 'edit',
  mayConfirm: () => Gate.permission(GetUserAppLimitStore.ReceiptLimitUpdateStatusToShipperConfirm, 'manage.way_358'),
  mayRefuse: () => Gate.permission(GetUserAppLimitStore.ReceiptLimitUpdateStatusToShipperRefusing, 'manage.way_425'),
  confirm: moving(
    Shipper,
    [ShipperConfirm],
    (body) => BillReview.getReceiptService().updateStatusToShipperConfirm(body),
    holds,
  ),
  refuse: moving(
    Shipper,
    [ShipperRefused],
    (body) => BillReview.getReceiptService().updateStatusToShipperRefusing(body),
    isRefusedFor,
  ),
};

export const receiptSideOf = (role: OrderIdentityEnum): ReceiptSide => (role === Shipper ? shipper : carrier);
