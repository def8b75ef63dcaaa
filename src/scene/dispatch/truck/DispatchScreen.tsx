import type { DealData } from '@/components/buttons/DealData';
import { wordsFor } from '@/components/buttons/doubtWords';
import { FormPage } from '@/components/form/FormPage';
import { row } from '@/components/form/row';
import type { RowDescriptor } from '@/components/form/RowDescriptor';
import { ModalEnum } from '@/components/modal/ModalConfig';
import { RecordScreen } from '@/components/RecordScreen';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { SettlementPayStore } from '@/stores/settlement/SettlementPayStore';
import { advanceRows } from './advanceRows';
import { DispathStore } from './DispathStore';
import type { DispatchSource, dispathInterface } from './strategies';
import { submitDispatch } from './submitDispatch';
import { chargeRows, commentRow, crewRows, driverTips, freightRows, replacementRows } from './truckRows';

interface DispatchScreenProps {
  title: string;
  strategy: dispathInterface;
  /** Shown until the server's record has come. */
  order?: DispatchSource;
  /** The rows that tell of the order. */
  head: (store: DispathStore) => RowDescriptor[];
  /** The advance begins as the operator has set it. */
  presetsAdvance?: boolean;
  /** Told once, when the screen has closed after one truck or more. */
  onDispatched?: () => unknown;
}

/** The form behind every dispatch of a truck. */
export class DispatchScreen extends RecordScreen<DispatchScreenProps, readonly RowDescriptor[]> {
  private readonly store = new DispathStore(this.props.strategy, (id) => this.offerOilCard(id), this.props.order);
  private readonly rows = this.buildRows();
  override state = { record: this.props.order && this.rows, hasFailed: false };
  private isAdd = false;
  /** Holds for both buttons. */
  private isSubmitting = false;

  protected override async load() {
    if (this.props.presetsAdvance) this.store.advance.getSetting();
    await this.store.getDetail();
    return this.store.dataSource.id ? this.rows : undefined;
  }

  override clearData() {
    this.store.questions.end();
    if (this.isAdd) this.props.onDispatched?.();
  }

  protected override navigation() {
    return { title: this.props.title };
  }

  protected override renderRecord(rows: readonly RowDescriptor[]) {
    return <FormPage rows={rows} />;
  }

  private buildRows() {
    const { store } = this;
    const { isReplacement } = store.dispathInterface;
    const { driver, car, trailer } = crewRows(store);
    const rest = isReplacement
      ? replacementRows(store)
      : [
          ...[driver, driverTips(store.crew), car, trailer],
          ...freightRows(store),
          ...advanceRows(store.advance),
          commentRow(store),
          ...chargeRows(store),
        ];
    const sending = { questions: store.questions, disable: () => !store.dataSource.id };
    return [
      ...this.props.head(store),
      ...rest,
      row('bottomButtonGroup', {
        buttons: [
          { ...sending, text: 'dispathData.disd240', isShown: () => !isReplacement, submit: () => this.submit(true) },
          {
            ...sending,
            text: isReplacement ? 'dispathData.stod128' : 'dispathData.disd240_1',
            type: 'main',
            submit: () => this.submit(false),
          },
        ],
      }),
    ];
  }

  private offerOilCard(driverId: string) {
    const { advance, payee } = this.store;
    this.showModal({
      type: ModalEnum.Confirm,
      content: text(this.store.dispathInterface.isPlan ? 'source.shi_49' : 'manage.dis_49'),
      onSubmit: async () => {
        if (await SettlementPayStore.createDriverOilCard(driverId, payee.belong))
          await advance.form.getDefaultPayData();
      },
    });
  }

  private submit(wantsAnother: boolean): DealData<boolean> | undefined {
    if (this.isSubmitting) Toast.info(wordsFor('dispatch', 'underWay'));
    if (this.isSubmitting || this.isLeft()) return undefined;
    const { isPrePay } = this.store.advance;
    return {
      requestPromise: () => {
        this.isSubmitting = true;
        return submitDispatch(this.store).finally(() => (this.isSubmitting = false));
      },
      dealResponse: (isDispatched) => isDispatched && this.goOn(wantsAnother, isPrePay),
    };
  }

  /** A screen that has left the stack is still drawn while it slides away. */
  private isLeft = () => this.isUnmount || !Actions.isOpen(this.opening?.id);

  private goOn(wantsAnother: boolean, isPrePay: boolean) {
    // The user has not waited for the answer: whoever shows the order learns of it, and nothing moves.
    if (this.isUnmount) this.props.onDispatched?.();
    this.isAdd = true;
    if (this.isLeft()) return;
    if (isPrePay && wantsAnother) Actions.pop(2);
    else if (isPrePay)
      Actions.reset('MainScreen', { selectedTab: GetUserAppLimitStore.SourceOrderIndexForShipper ? 0 : 1 });
    else if (wantsAnother) this.store.nextTruck();
    else if (this.props.strategy.isReplacement) this.returnTo('ExceptionTabs');
    else this.close();
  }
}
