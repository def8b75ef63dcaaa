/*
 * Shows an evaluation in each direction, the user's of the driver and the driver's of the user,
 * and offers the form that fits its state. Both pages load through `getEvaluation`, which takes
 * the waybill from `CommonUtil.order`, so that must be set first. `renderRecord` then chooses from
 * the loaded record alone between a rating form, a pending complaint and a finished one. The
 * user's page also tells the surrounding screen, by an event, whether the handling of a complaint
 * can still be rated.
 */
import { infoRows } from '@/components/card/cardFields';
import { DeliveryInfoCard } from '@/components/card/DeliveryInfoCard';
import { CardColumn } from '@/components/card/InfoCard';
import { RecordScreen } from '@/components/RecordScreen';
import { CommonUtil } from '@/config/CommonUtil';
import { EvaluateDirectionEnum, EvaluateStatusEnum, HandleStatusEnum } from '@/config/enums/evaluation';
import { text } from '@/i18n/TranslateFactory';
import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import type { EvaluationDetail } from '@/services/bill/evaluation';
import { BillReview } from '@/services/facades';
import { Evaluate } from './Evaluate';
import { EvaluateAppealForm } from './EvaluateAppealForm';
import { HandlingCard, ScoresCard } from './evaluationCards';

const isComplaint = ({ evaluateStatus }: EvaluationDetail) => evaluateStatus === EvaluateStatusEnum.Complaint;
/**
 * Stricter than "no longer pending": a complaint in any state but `Processed` is still shown as
 * being handled.
 */
const isDecided = ({ handleStatus }: EvaluationDetail) => handleStatus === HandleStatusEnum.Processed;

/** A tab of the evaluation details. */
abstract class EvaluationPage extends RecordScreen<object, EvaluationDetail> {
  /** Until there is something to show, its form stays as it is. */
  protected override readonly looksAgain = true;

  /**
   * An empty answer becomes `{}`, which has no `evaluateStatus` and so reads as "not rated yet". A
   * failed request must not end up the same way, or a rated waybill would show the form again.
   */
  protected async getEvaluation(direction: EvaluateDirectionEnum): Promise<EvaluationDetail> {
    const id = CommonUtil.order?.id ?? '';
    return (await this.fetchSignal(() => BillReview.getEvaluateService().getEvaluateDetail(id, direction))) ?? {};
  }

  /**
   * The surrounding screen has the bar for both tabs.
   */
  protected override navigation() {
    return undefined;
  }
}

/** How the user has rated the waybill; until then, the form for it. */
export class CarrierEvaluateResult extends EvaluationPage {
  /**
   * Announces the question during loading rather than drawing, so a mere redraw doesn't send the
   * event again.
   */
  protected override async load() {
    const evaluation = await this.getEvaluation(EvaluateDirectionEnum.Shipper);
    if (isComplaint(evaluation) && isDecided(evaluation)) {
      // A score directed at the platform is the trace of an earlier answer. Without a list this is
      // undefined, which counts as not rated.
      const isHandlingRated = evaluation.listEvaluateConfigOutPut?.some(
        ({ evaluateDirection }) => evaluateDirection === EvaluateDirectionEnum.ToPlatform,
      );
      // Sent for decided complaints alone. It goes out with `isShow: false` as well, so that an id
      // remembered from an earlier load is cleared.
      AppEventBus.emit(AppEvent.isShowFeedback, { evaluateId: evaluation.id ?? '', isShow: !isHandlingRated });
    }
    return evaluation;
  }

  protected override renderRecord(evaluation: EvaluationDetail) {
    // The form takes over the whole page and loads its criteria itself.
    if (!evaluation.evaluateStatus) return <Evaluate />;
    return (
      <CardColumn>
        {isComplaint(evaluation) && (
          <>
            <HandlingCard
              title="manage.car_115"
              result={isDecided(evaluation) ? evaluation.handleResult_Text : text('manage.car_80')}
              evaluation={evaluation}
            />
            <DeliveryInfoCard
              title={text('manage.car_124')}
              source={infoRows([['manage.car_126', evaluation.statement || text('manage.car_127')]])}
            />
          </>
        )}
        <ScoresCard title="manage.car_132" evaluation={evaluation} />
      </CardColumn>
    );
  }
}

/** How the driver has rated the user. A complaint can be answered once, while it waits. */
export class DriverEvaluateResult extends EvaluationPage {
  /**
   * Sends no event: the question about the handling concerns the user's own complaint.
   */
  protected override load() {
    return this.getEvaluation(EvaluateDirectionEnum.DriverToShipper);
  }

  /**
   * The handling card appears once there is a statement, not as soon as there is a complaint.
   * Until then the page shows the scores, with the form below them if an answer is possible.
   */
  protected override renderRecord(evaluation: EvaluationDetail) {
    const { id, statement, handleStatus, handleStatus_Text } = evaluation;
    // All three must hold: nothing answered yet, a complaint, and one still waiting. An answer
    // fills `statement`, and a decision changes `handleStatus`, so either of them takes the form
    // away at the next load.
    const canAppeal = !statement && isComplaint(evaluation) && handleStatus === HandleStatusEnum.PendingDisposal;
    return (
      <CardColumn>
        {!!statement && (
          <>
            <HandlingCard title="manage.dri_109" result={handleStatus_Text} evaluation={evaluation} />
            <DeliveryInfoCard title={text('manage.dri_98')} source={infoRows([['manage.dri_100', statement]])} />
          </>
        )}
        <ScoresCard title="manage.dri_78" evaluation={evaluation} />
        {canAppeal && <EvaluateAppealForm evaluateId={id ?? ''} onAppealed={this.close} />}
      </CardColumn>
    );
  }
}
