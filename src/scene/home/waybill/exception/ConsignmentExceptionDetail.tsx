/*
 * Shows one waybill in trouble and gathers the ways to help it behind a single button. The button
 * goes by the loaded record, while the choices it opens go by the list row in source. The choice
 * is handed toCarrierBackoutOver, which hides the button, tells the opener and loads the record
 * again.
 */
import { offerActions, type CardAction } from '@/components/card/CardActions';
import { infoRows } from '@/components/card/cardFields';
import { askReason } from '@/components/modal/askReason';
import { RecordScreen } from '@/components/RecordScreen';
import { TransportStatusEnum } from '@/config/enums/waybills';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import type { AbnormalWaybill } from '@/services/bill/abnormal';
import type { WaybillDetail } from '@/services/bill/consignment';
import { BillReview } from '@/services/facades';
import { whyRevoke, type ExceptionDetailProps } from './exceptionActions';
import { driverCard, ExceptionDetail, quantityText } from './ExceptionDetail';
import { ExceptionStore } from './ExceptionStore';

declare module '@/platform/router' {
  interface SceneProps {
    ConsignmentExceptionDetail: ExceptionDetailProps<AbnormalWaybill>;
  }
}

/** A waybill that may need help: it is revoked, signed off, or given another address. */
export class ConsignmentExceptionDetail extends RecordScreen<ExceptionDetailProps<AbnormalWaybill>, WaybillDetail> {
  protected override readonly looksAgain = true;

  /** It has been revoked, whatever the record still says. */
  private hideButton = false;

  protected override load() {
    return BillReview.getConsignmentService().getDetail(this.props.id);
  }

  /** Only the row of the list says what is allowed. */
  private get waysToHelp(): readonly CardAction<WaybillDetail>[] {
    const { source, dispatchCallBack } = this.props;
    // The outer call fixes which end is edited, the inner one takes the record. The address screen
    // gets reload and not toCarrierBackoutOver, so a changed address refreshes the record but
    // leaves the button in place and doesn't call dispatchCallBack.
    const reviseAddress = (isReceive: boolean) => (info: WaybillDetail) =>
      Actions.open('UpdateAddress', { isReceive, info, update: this.reload });
    return [
      {
        text: 'manage.car_112',
        // Without a list row this gives undefined, so revoking isn't offered.
        isShown: () => source && ExceptionStore.isBackOut(source),
        effect: ({ id }) => askReason(whyRevoke, (reason) => ExceptionStore.toCarrierBackout(id, reason)),
      },
      {
        text: 'manage.con_161',
        isShown: () => source && ExceptionStore.isAccept(source),
        // The callback travels on to the sign-off screen, which calls it once the server has
        // accepted.
        effect: ({ id, carNo }) => Actions.open('ExceptiomSignOrder', { ConsignmentId: id, carNo, dispatchCallBack }),
      },
      {
        text: 'manage.con_171',
        // Unlike the two above, this holds without a list row too, because undefined differs from
        // OnRoad.
        isShown: () => source?.status !== TransportStatusEnum.OnRoad,
        effect: reviseAddress(false),
      },
      { text: 'manage.con_181', effect: reviseAddress(true) },
    ];
  }

  /**
   * toCarrierBackoutOver is initialised further down, but it is read only when the effect runs, so
   * the order of the fields does no harm.
   */
  private readonly help: CardAction<WaybillDetail> = {
    text: 'manage.con_141',
    // A missing or zero status hides the button, as does a waybill that is already revoked.
    isShown: ({ status }) => !this.hideButton && status && status !== TransportStatusEnum.Backout,
    effect: (item) =>
      void offerActions({ actions: this.waysToHelp, item, onDone: this.toCarrierBackoutOver }, text('manage.con_141')),
  };

  private toCarrierBackoutOver = () => {
    // Set before the reload, so a render that follows already sees it. Nothing sets it back while
    // this screen exists.
    this.hideButton = true;
    this.props.dispatchCallBack?.();
    return this.reload();
  };

  protected override navigation() {
    return { title: text('manage.con_212') };
  }

  protected override renderRecord(waybill: WaybillDetail) {
    const terms = infoRows([
      ['manage.con_79', waybill.billCode],
      ['manage.con_80', quantityText(waybill)],
      ['manage.car_78', waybill.orderDate],
    ]);
    const handling = infoRows([
      ['manage.con_101', waybill.status_Text],
      ['manage.car_89', waybill.refuseReason],
    ]);
    // No onDone here: pressing the button only opens the choice, and the choice carries its own.
    return (
      <ExceptionDetail
        cards={[['manage.con_83', terms], driverCard(waybill, waybill.carNo), ['manage.car_91', handling]]}
        actions={[this.help]}
        item={waybill}
      />
    );
  }
}
