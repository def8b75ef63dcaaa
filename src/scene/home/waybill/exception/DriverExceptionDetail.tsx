/*
 * Shows one exception reported by a driver, in cards for the order, the trouble, the driver and
 * the handling. The first load is content with the list row; without a row, or once a record is
 * shown, the reports of the waybill are fetched and one is picked from them. After an action,
 * updateDetail tells the opener and reloads, which takes the second path and so brings in the
 * reply.
 */
import { infoRows } from '@/components/card/cardFields';
import { RecordScreen } from '@/components/RecordScreen';
import { text } from '@/i18n/TranslateFactory';
import type { DriverException } from '@/services/bill/consignment';
import { BillReview } from '@/services/facades';
import { reportActions, type ExceptionDetailProps } from './exceptionActions';
import { driverCard, ExceptionDetail } from './ExceptionDetail';

declare module '@/platform/router' {
  interface SceneProps {
    DriverExceptionDetail: ExceptionDetailProps<DriverException>;
  }
}

/** What a driver has reported, and how it was answered. */
export class DriverExceptionDetail extends RecordScreen<ExceptionDetailProps<DriverException>, DriverException> {
  protected override readonly looksAgain = true;

  /** The row of the list holds until something has been done about it. A waybill may have several exceptions. */
  protected override async load() {
    const { id, source } = this.props;
    const shown = this.state.record;
    // Once a record is shown this is skipped; otherwise a reload would bring back the old row
    // without the reply.
    if (source && !shown) return source;
    // The id in the props is that of the waybill, not of the report, so the answer is a list.
    const reports = await BillReview.getConsignmentService().getExceptionByConsignmentId(id);
    // With nothing shown yet the first report is taken. Later the ids must match: if b is shown, a
    // list of a, b and c gives b again. An absent answer or no match gives undefined.
    return reports?.find((report) => !shown || report.id === shown.id);
  }

  private updateDetail = () => {
    this.props.dispatchCallBack?.();
    return this.reload();
  };

  protected override navigation() {
    return { title: text('manage.dri_187') };
  }

  protected override renderRecord(report: DriverException) {
    const order = infoRows([
      ['manage.dri_86', report.sourceOrderCode],
      ['manage.car_75', report.carrierOrderCode],
      ['manage.con_79', report.billCode],
      ['manage.car_78', report.orderDate],
    ]);
    const trouble = infoRows([
      ['manage.dri_76', report.exceptionType_Text],
      ['manage.dri_77', report.exceptionContent],
      ['manage.dri_78_1', report.exceptionTime],
    ]);
    const handling = infoRows([
      ['manage.dri_109_1', report.replyTime],
      ['manage.dri_110', report.replyerStatus_Text],
      ['manage.dri_111', report.exceptionReply],
      ['manage.dri_112', report.replyer],
    ]);
    return (
      <ExceptionDetail
        cards={[
          ['manage.dri_91', order],
          ['manage.dri_80', trouble],
          driverCard(report, report.plateNumber),
          ['manage.car_91', handling],
        ]}
        actions={reportActions({ dispatchCallBack: this.props.dispatchCallBack })}
        item={report}
        onDone={this.updateDetail}
      />
    );
  }
}
