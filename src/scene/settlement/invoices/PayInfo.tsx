import { infoRows } from '@/components/card/cardFields';
import { DeliveryInfoCard } from '@/components/card/DeliveryInfoCard';
import { TabListComponent } from '@/components/list/TabListComponent';
import { pagedList } from '@/components/list/TabPagedList';
import { givenInYuan } from '@/config/money/amounts';
import { text } from '@/i18n/TranslateFactory';
import type { InvoicePaymentRecord } from '@/services/bill/invoice';
import { BillReview } from '@/services/facades';

interface PayInfoProps {
  /** Of the request. */
  id: string;
}

declare module '@/platform/router' {
  interface SceneProps {
    PayInfo: PayInfoProps;
  }
}

const renderPayment = (payment: InvoicePaymentRecord) => (
  <DeliveryInfoCard
    title={`${text('manage.pay_47')} ${payment.tradeNo ?? ''}`}
    source={infoRows([
      ['manage.pay_50', payment.outAcctName],
      ['manage.pay_51', payment.inAcctName],
      ['manage.pay_53', givenInYuan(payment.payMoney)],
      ['manage.pay_54', payment.payStatus_Text],
      ['manage.pay_56', payment.payRemark],
      ['manage.pay_58', payment.bankTradeNo],
    ])}
  />
);

/** The payments of a request's service fee. */
export class PayInfo extends TabListComponent<PayInfoProps> {
  protected override getTabData() {
    return {
      tabTitle: text('manage.pay_18'),
      routes: [],
      singleRoute: pagedList({
        isShowSearch: false,
        requestApi: ({ paging }) =>
          BillReview.getInvoiceService().getPayList.byKey({ 'Condition.RequestInvoiceId': this.props.id, ...paging }),
        renderItem: renderPayment,
      }),
    };
  }
}
