import { BaseScreen } from '@/components/BaseScreen';
import { ask } from '@/components/buttons/ask';
import type { DealData } from '@/components/buttons/DealData';
import { FormPage } from '@/components/form/FormPage';
import { alike, row } from '@/components/form/row';
import { holds } from '@/components/Gate';
import { ModalEnum } from '@/components/modal/ModalConfig';
import { text } from '@/i18n/TranslateFactory';
import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { SourceOrderTemplate } from '@/services/bill/sourceOrder';
import { CreateSourceStore } from '@/stores/source/CreateSourceStore';
import { copyData } from '@/stores/source/planForm/copyData';
import { planBody } from '@/stores/source/planForm/planBody';
import { isComplete, missingRight } from '@/stores/source/planForm/planChecks';
import { PlanDraft } from '@/stores/source/planForm/PlanDraft';
import type { Lack, PlanSide } from '@/stores/source/planForm/PlanSide';
import { askForLack } from './askForLack';
import { publishedAs } from './choiceTexts';
import { goOnToPublish } from './goOnToPublish';
import { orderRows } from './orderRows';
import { PlanSaving, type SavedPlan } from './PlanSaving';
import { publishingRows } from './publishingRows';
import { termRows } from './termRows';

interface CreateProps {
  /** A plan; without it an order. */
  isCreateOrder?: boolean;
  /** The record to begin with, as `getDetailForAgainCreate` answers. */
  source?: SourceOrderTemplate;
  /** "update" changes that record, "new" makes one more like it. */
  status?: 'update' | 'new';
  /** Told when the record was saved to be published. */
  callBack?: () => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    Create: CreateProps;
  }
}

/** The form on which a shipper makes or changes a plan or an order, and saves or publishes it. */
export class Create extends BaseScreen<CreateProps> {
  /** A unit may lack two things, and both sides may: one dialog at a time. */
  private dialogs = Promise.resolve();

  private readonly draft = this.newDraft();

  private readonly saving = new PlanSaving();

  private readonly sending = {
    questions: this.draft.questions,
    isCanRequest: (next: () => void) => this.showRoomTips(next),
  };

  private readonly rows = [
    ...alike({ labelWidth: 96 }, [...publishingRows(this.draft), ...orderRows(this.draft, () => this.showDistance())]),
    ...termRows(this.draft),
    row('bottomButtonGroup', {
      buttons: [
        { ...this.sending, text: 'source.upd_289', submit: () => this.save(false) },
        { ...this.sending, text: 'source.sou_927', type: 'main', submit: () => this.save(true) },
      ],
    }),
  ];

  override initData() {
    CreateSourceStore.initSource(this.draft);
  }

  override clearData() {
    CreateSourceStore.clearData(this.draft);
  }

  override renderView() {
    return <FormPage title={text(this.draft.isPlan ? 'source.sou_38' : 'source.sou_38_1')} rows={this.rows} />;
  }

  private newDraft() {
    const { isCreateOrder = false, source, status } = this.props;
    const draft = new PlanDraft(isCreateOrder, (lack, side) => this.askFor(lack, side));
    if (source) copyData(draft, source, status);
    return draft;
  }

  private askFor(lack: Lack, side: PlanSide) {
    this.dialogs = this.dialogs.then(async () => {
      if (!this.isUnmount && side.lacks(lack)) await askForLack(lack, side, this.opening?.id);
    });
  }

  private tell(content: string, title?: string) {
    this.showModal({ type: ModalEnum.Alert, title, content, submitText: text('source.ord_272') });
  }

  private async showDistance() {
    const { distance } = this.draft;
    if (!(await distance.getDistance())) return;
    const { fixedPriceNumber, estimate } = distance;
    const ways = [
      `${text('source.cre_128_1')} ${estimate.thruwayFristDistanceDescribe ?? ''}`,
      `${text('source.cre_128_2')} ${estimate.routineRoadDistanceDescribe ?? ''}`,
    ];
    this.tell(
      fixedPriceNumber ? `${text('source.cre_128')}（${fixedPriceNumber}KM）` : ways.join('\n'),
      text('source.cre_126'),
    );
  }

  private async showRoomTips(next: () => void) {
    const isDisabled = this.draft.deliver.isRoomDisabled || this.draft.receive.isRoomDisabled;
    if (!isDisabled || (await ask({ content: text('appLogisticsHint:toast.roomdisable') }))) next();
  }

  private save(isPublishing: boolean): DealData<SavedPlan | false> | undefined {
    const refusal = missingRight(this.draft, isPublishing);
    if (!holds(!refusal, () => this.tell(text(refusal!)))) return undefined;
    if (!isComplete(this.draft) || this.draft.questions.holdsBack()) return undefined;
    const plan = planBody(this.draft);
    return {
      requestPromise: () => this.saving.save(plan),
      dealResponse: (saved) => saved && this.leave(saved, isPublishing),
    };
  }

  /** The form goes first: whatever becomes of those who are told, the plan is not saved a second time. */
  private leave({ id, plan }: SavedPlan, isPublishing: boolean) {
    const isOnTop = !this.isUnmount && (!this.opening || Actions.stack.at(-1)?.id === this.opening.id);
    if (isPublishing && isOnTop && id) goOnToPublish(id, plan);
    if (this.opening) this.close();
    Toast.success(
      isPublishing
        ? text('appLogisticsHint:toast.createdsuccessfully', { text: publishedAs.text(plan.assignMode ?? '') })
        : text('appLogisticsHint:toast.createplansuccessfully'),
    );
    AppEventBus.emit(AppEvent.updateList, plan.assignMode);
    if (isPublishing) this.props.callBack?.();
  }
}
