/*
 * Shows one abnormal carrier order and offers to revoke it. The order is fetched by its id, and
 * renderRecord turns it into two cards and one action for the shared exception page. Only the
 * creation time comes from the list row in source, so it is missing when the screen is opened
 * without one. After the action, updateDetail tells the opener and loads the order again.
 */
import { infoRows, isAmount, join } from '@/components/card/cardFields';
import { RecordScreen } from '@/components/RecordScreen';
import { text } from '@/i18n/TranslateFactory';
import type { AbnormalCarrierOrder } from '@/services/bill/abnormal';
import type { CarrierOrder } from '@/services/bill/carrierOrder';
import { BillReview } from '@/services/facades';
import { revokeOrder, type ExceptionDetailProps } from './exceptionActions';
import { ExceptionDetail, quantityText } from './ExceptionDetail';

declare module '@/platform/router' {
  interface SceneProps {
    CarrierExceptionDetail: ExceptionDetailProps<AbnormalCarrierOrder>;
  }
}

/** A carrier order that can be revoked, or has been. */
export class CarrierExceptionDetail extends RecordScreen<ExceptionDetailProps<AbnormalCarrierOrder>, CarrierOrder> {
  protected override readonly looksAgain = true;

  protected override load() {
    return BillReview.getCarrierOrderService().getDetail(this.props.id);
  }

  /**
   * An arrow property keeps its `this` when it is handed on as onDone. It returns the promise of
   * the reload, so a caller can wait for the new record.
   */
  private updateDetail = () => {
    this.props.dispatchCallBack?.();
    return this.reload();
  };

  protected override navigation() {
    return { title: text('manage.car_123') };
  }

  protected override renderRecord(order: CarrierOrder) {
    // When the freight price isn't an amount, the row gets false as its value and no unit is
    // joined to it.
    const terms = infoRows([
      ['manage.car_75', order.billCode],
      ['manage.car_76', quantityText(order)],
      ['manage.car_77', isAmount(order.freightPrice) && join(order.freightPrice, order.freightUnit_Text)],
      ['manage.car_78', this.props.source?.createTime],
      ['manage.car_79', order.startAreaName],
      ['manage.car_80_1', order.endAreaName],
    ]);
    const handling = infoRows([
      ['manage.car_88', order.status_Text],
      ['manage.car_89', order.refuseReason],
    ]);
    return (
      <ExceptionDetail
        cards={[
          ['manage.dis_159', terms],
          ['manage.car_91', handling],
        ]}
        actions={[revokeOrder(order.id)]}
        item={order}
        onDone={this.updateDetail}
      />
    );
  }
}
