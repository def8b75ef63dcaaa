/*
 * Builds the sign-off form of a waybill and sends it. load wraps the waybill's data in a
 * SignOffDraft and returns form rows, so the record of this screen is a list of rows whose
 * closures share that one draft. The main button checks the draft and sends it through signOff; on
 * success the screen returns to the exception tabs and tells the opener. The other button opens a
 * web page with the track between the two times entered in the draft.
 */
import type { DealData } from '@/components/buttons/DealData';
import { demand } from '@/components/form/demand';
import { FormPage } from '@/components/form/FormPage';
import { row } from '@/components/form/row';
import type { RowDescriptor } from '@/components/form/RowDescriptor';
import { RecordScreen } from '@/components/RecordScreen';
import { MapChannel } from '@/config/enums/maps';
import { getBaiduMapConfigInfo } from '@/config/settings/mapKey';
import { TimeUtil } from '@/config/time/TimeUtil';
import { text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { ApiUrlSettings } from '@/network/serviceConfig';
import { BuildConfig } from '@/platform/buildSettings';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { BillReview } from '@/services/facades';
import { unlessFalse } from '@/services/unlessFalse';
import { canTrack } from '../canTrack';
import { loadNodeSource } from '../nodes/NodeDraft';
import { SignOffDraft } from './SignOffDraft';
import { signOffRows } from './signOffRows';

interface ExceptiomSignOrderProps {
  ConsignmentId: string;
  /** The plate whose track is shown. */
  carNo?: string;
  /** Told when the waybill has been signed off. */
  dispatchCallBack?: () => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    ExceptiomSignOrder: ExceptiomSignOrderProps;
  }
}

/** Whether the server has taken it. It refuses some in an answer of success. */
async function signOff(draft: SignOffDraft): Promise<boolean> {
  const body = draft.getAcceptance({ hasRemarks: false });
  const answer = await BillReview.getConsignmentService().addCarrierAcceptance(body);
  // An answer with status false counts as refused, while one that has no status can still pass. On
  // refusal an empty msg gives way to the general text.
  if (unlessFalse(answer) && answer?.status !== false) return true;
  Toast.fail(answer?.msg || text('appLogisticsHint:toast.submittedfail'));
  return false;
}

/** Signs a waybill off in one step. */
export class ExceptiomSignOrder extends RecordScreen<ExceptiomSignOrderProps, readonly RowDescriptor[]> {
  protected override async load() {
    const source = await loadNodeSource(this.props.ConsignmentId, (id) =>
      BillReview.getConsignmentService().getDetail(id),
    );
    // Without the waybill's data there is nothing to build a draft on, so load gives no record.
    if (!source) return undefined;
    const draft = new SignOffDraft(source);
    return [
      ...signOffRows(draft),
      row('bottomButtonGroup', {
        buttons: [
          {
            text: 'manage.exc_684',
            // Judged by the waybill as it was loaded, not by what is entered in the form.
            isShown: () => source.detail.vehiclesType && canTrack(source.detail),
            onPress: () => this.viewMap(draft),
          },
          {
            text: 'manage.con_161',
            type: 'main',
            questions: draft.questions,
            submit: () => this.submit(draft),
            deletesImages: true,
          },
        ],
      }),
    ];
  }

  private submit(draft: SignOffDraft): DealData | undefined {
    // The checks come first, so holdsBack is asked only about a draft that passes them. Returning
    // undefined means that no request is made.
    if (!draft.checkParam() || draft.questions.holdsBack()) return undefined;
    return {
      requestPromise: () => signOff(draft),
      dealResponse: (isSigned) => {
        // signOff has already shown why it was refused. Stopping here leaves the form open with
        // what was entered.
        if (!isSigned) return;
        Toast.success(text('appLogisticsHint:toast.successfulreceipt'));
        this.returnTo('ExceptionTabs');
        this.props.dispatchCallBack?.();
      },
    };
  }

  /** Where the truck has been between loading and signing. */
  private async viewMap({ values: { addTime, removeTime } }: SignOffDraft) {
    // A stored time has seconds, which the form doesn't show.
    const toMinute = TimeUtil.serviceTimeConvertTimeWithoutSecond;
    // The second demand runs only if both times are set. With seconds dropped, loading at 10:05:30
    // and unloading at 10:05:00 count as the same minute and pass, though the full times would be
    // in the wrong order.
    const isSpan =
      demand(!!addTime && !!removeTime, 'appLogisticsHint:toast.selectunloadingtimeandloadingtime') &&
      demand(toMinute(addTime) <= toMinute(removeTime), 'appLogisticsHint:toast.unloadingtimecannotbelessloadingtime');
    if (!isSpan) return;
    // Fetched only after the times have passed, so a wrong span costs no request.
    const key = await this.fetchSignal(getBaiduMapConfigInfo);
    const { ConsignmentId, carNo } = this.props;
    // Any channel other than baidu gets the GD page. In the address below, a missing plate becomes
    // an empty parameter and not the word "undefined".
    const page = BuildConfig.mapChannel === MapChannel.baidu ? 'vehicleTrajectory' : 'vehicleTrajectoryGD';
    Actions.open('WaybillTrack', {
      title: text('manage.exc_684'),
      url:
        `${ApiUrlSettings.WEB_API}/Html/${page}?token=${ApiTokenService.getToken()}&plateNumber=${carNo ?? ''}` +
        `&startTime=${addTime}&endTime=${removeTime}&consignmentId=${ConsignmentId}&ak=${key}`,
    });
  }

  protected override navigation() {
    return { title: text('manage.con_161') };
  }

  protected override renderRecord(rows: readonly RowDescriptor[]) {
    return <FormPage rows={rows} />;
  }
}
