import { ask } from '@/components/buttons/ask';
import type { DealData } from '@/components/buttons/DealData';
import { FormPage } from '@/components/form/FormPage';
import { row } from '@/components/form/row';
import { RecordScreen } from '@/components/RecordScreen';
import { AssignMode } from '@/config/enums/plans';
import { text } from '@/i18n/TranslateFactory';
import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import { Toast } from '@/platform/toast';
import { openOffer, publishingOf } from './publishRequests';
import { publishRows } from './publishRows';
import { PublishVisit, type PublishJob } from './PublishVisit';

interface PublicSourceProps extends PublishJob {
  /** Told when an order or a closed offer has been opened. Of a plan that is published, events tell. */
  callBack?: () => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    PublicSource: PublicSourceProps;
  }
}

/** Puts a plan or a carrier order on the market, for grabs or for bids. */
export class PublicSource extends RecordScreen<PublicSourceProps, boolean> {
  private readonly visit = new PublishVisit(this.props);

  private readonly rows = [
    ...publishRows(this.visit),
    row('bottomButtonGroup', {
      buttons: [
        { text: 'source.cre_390', onPress: this.close },
        {
          text: 'source.sub_368',
          type: 'main',
          disable: () => this.visit.draft.bill.assignMode === AssignMode.Driver,
          questions: this.visit.draft.questions,
          isCanRequest: (next) => this.sure(next),
          submit: () => (this.visit.isOpening ? this.open() : this.publish()),
        },
      ],
    }),
  ];

  protected override load() {
    return this.visit.load();
  }

  override clearData() {
    this.visit.draft.questions.end();
  }

  protected override navigation() {
    return { title: text(this.visit.isBidding ? 'source.pub_886' : 'source.ord_557') };
  }

  protected override renderRecord() {
    return <FormPage rows={this.rows} />;
  }

  private async sure(next: () => void) {
    if (!this.visit.checkData() || this.visit.draft.questions.holdsBack()) return;
    if (this.visit.isOpening || (await ask({ content: `${text('source.pub_270')}？` }))) next();
  }

  private open(): DealData<boolean> {
    return {
      requestPromise: () => openOffer(this.visit),
      dealResponse: (isDone) => {
        if (!isDone) return;
        this.close();
        this.props.callBack?.();
      },
    };
  }

  private publish(): DealData<boolean> | undefined {
    const requestPromise = publishingOf(this.visit);
    const dealResponse = (isDone: boolean) => {
      if (!isDone) return void Toast.fail(text('appLogisticsHint:toast.submittedfail'));
      Toast.info(text('appLogisticsHint:toast.submittedsuccessfully'));
      this.close();
      AppEventBus.emit(AppEvent.updateList, this.visit.draft.bill.assignMode);
      AppEventBus.emit(AppEvent.updateSourceDetail);
    };
    return requestPromise && { requestPromise, dealResponse };
  }
}
