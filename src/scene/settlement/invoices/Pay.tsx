import { gapRow, shownRow } from '@/components/form/commonRows';
import { FormPage } from '@/components/form/FormPage';
import { alike, row } from '@/components/form/row';
import type { RowDescriptor } from '@/components/form/RowDescriptor';
import { financeNumberRow, payDateRow, payRemarkRow, payTypeRow, payWayRow } from '@/components/payment/payRows';
import { runPayment } from '@/components/payment/runPayment';
import { RecordScreen } from '@/components/RecordScreen';
import { SettleAccountPayWayEnum } from '@/config/enums/settlement';
import { figure } from '@/config/money/decimal';
import { text } from '@/i18n/TranslateFactory';
import { now, writeTime } from '@/platform/chinaTime';
import type { InvoiceRequestRow, InvoiceTaxPayment } from '@/services/bill/invoice';
import { BillReview } from '@/services/facades';
import { PayForm } from '@/stores/settlement/PayForm';
import { isFeePaid } from './invoiceRequests';

interface PayProps {
  item: InvoiceRequestRow & { onRefresh?: () => void };
}

declare module '@/platform/router' {
  interface SceneProps {
    Pay: PayProps;
  }
}

const { Offonline } = SettleAccountPayWayEnum;

/** Records the payment of a request's service fee, which is made outside the platform. */
export class Pay extends RecordScreen<PayProps, readonly RowDescriptor[]> {
  private readonly form = new PayForm();

  protected override async load() {
    const payData = await BillReview.getInvoiceService().getPayData(this.props.item.requestInvoiceId);
    this.form.choosePayWay(Offonline);
    return payData && this.rowsFor(figure(payData.payMoney));
  }

  private rowsFor(payMoney: number) {
    const { form } = this;
    const submit = () => ({
      requestPromise: () => this.pay(payMoney),
      dealResponse: (isPaid: unknown) => isPaid && this.paid(),
    });
    return alike({ labelWidth: 120 }, [
      shownRow('stores.inv_43', () => String(payMoney)),
      gapRow(),
      payWayRow(form, { entries: [Offonline], editable: false }),
      payTypeRow(form),
      payDateRow(form, { timeType: 'd', format: 'YY-MM-DD', startTime: [now().year() - 200], length: 200 }),
      financeNumberRow(form),
      payRemarkRow(form),
      row('bottomButtonGroup', { buttons: [{ text: 'manage.pay_39', type: 'main', submit }] }),
    ]);
  }

  private pay(payMoney: number) {
    const { item } = this.props;
    const { offline, remark } = this.form;
    const body: InvoiceTaxPayment = {
      requestInvoiceId: item.requestInvoiceId,
      payWay: Offonline,
      payMoney,
      payWayCode: offline.payType?.value ?? '',
      payWayName: offline.payType?.label ?? '',
      payDate: writeTime(offline.payDate, 'YYYY-M-D'),
      bankTradeNo: offline.bankTradeNo,
      remark,
      // The servers take the id here.
      receiverName: item.beInvoiceUserId,
    };
    return runPayment({
      subject: item.requestInvoiceId,
      form: this.form,
      amount: payMoney,
      send: () => BillReview.getInvoiceService().submitTaxPay(body),
      watch: async () => {
        const wasPaid = await isFeePaid(item);
        return async () => !wasPaid && (await isFeePaid(item));
      },
    });
  }

  private paid() {
    this.props.item.onRefresh?.();
    this.close();
  }

  protected override navigation() {
    return { title: text('manage.pay_33') };
  }

  protected override renderRecord(rows: readonly RowDescriptor[]) {
    return <FormPage rows={rows} />;
  }
}
