import type { ImageSourcePropType } from 'react-native';
import type { CardAction } from '@/components/card/CardActions';
import { demand } from '@/components/form/demand';
import { InvoicePayStatusEnum, InvoiceStatusEnum, RequestInvoiceAuditStatusEnum } from '@/config/enums/invoices';
import { Images } from '@/config/pictures/images';
import { Actions } from '@/platform/router';
import type { InvoiceRequestRow } from '@/services/bill/invoice';
import { BillReview } from '@/services/facades';

const actions = {
  applyForInvoicing: {
    text: 'manage.app_212',
    effect: ({ requestInvoiceId }, updateData) => Actions.open('ApplyOpenTicket', { requestInvoiceId, updateData }),
  },
  revoke: {
    text: 'manage.car_112',
    question: 'manage.inv_109',
    effect: async ({ requestInvoiceId }) =>
      demand(
        await BillReview.getInvoiceService().cancleAudit(requestInvoiceId),
        'appLogisticsHint:toast.notcarriedout',
      ),
    success: 'appLogisticsHint:toast.undosuccessful',
  },
  pay: { text: 'manage.pay_33', effect: (item, onRefresh) => Actions.open('Pay', { item: { ...item, onRefresh } }) },
  payInfo: {
    text: 'manage.tic_51',
    effect: ({ requestInvoiceId }) => Actions.open('PayInfo', { id: requestInvoiceId }),
  },
} satisfies Record<string, CardAction<InvoiceRequestRow>>;

interface TicketState {
  readonly action?: CardAction<InvoiceRequestRow>;
  readonly image?: ImageSourcePropType;
  readonly isWithdrawn?: boolean;
}

const { WaitSubmit, WaitAudit, Cancled, AuditSuccess } = RequestInvoiceAuditStatusEnum;

/** What can be done with a request, and its stamp. The audit comes before the payment. */
export function getTicketState({ auditStatus, payStatus, invoiceStatus }: InvoiceRequestRow): TicketState {
  if (auditStatus === WaitSubmit) return { action: actions.applyForInvoicing };
  if (auditStatus === WaitAudit) return { action: actions.revoke };
  if (auditStatus === Cancled) return { image: Images.bill.icon_revoke, isWithdrawn: true };
  if (payStatus === InvoicePayStatusEnum.Payed) return { action: actions.payInfo, image: Images.bill.icon_paid };
  const isDue = auditStatus === AuditSuccess && payStatus === InvoicePayStatusEnum.NonPay;
  if (!isDue || invoiceStatus === InvoiceStatusEnum.Cancled) return {};
  return {
    action: actions.pay,
    image: invoiceStatus === InvoiceStatusEnum.Opened ? Images.bill.icon_invoiced : undefined,
  };
}
