import { Observer } from 'mobx-react';
import { FormPage } from '@/components/form/FormPage';
import type { RowDescriptor } from '@/components/form/RowDescriptor';
import { RecordScreen } from '@/components/RecordScreen';
import { asGiven } from '@/config/money/amounts';
import { paymentReminder } from '@/config/money/unitTexts';
import { text } from '@/i18n/TranslateFactory';
import type { FreightProps } from '../freight/freightLookups';
import { PayTotalBar } from '../PayTotalBar';
import { AdjustmentPayStore } from './AdjustmentPayStore';
import { paymentRows } from './paymentRows';

declare module '@/platform/router' {
  interface SceneProps {
    AdjustmentPay: FreightProps;
  }
}

/** So long the servers may take until their list shows a payment. */
const BOOKING_TIME = 1000;

interface Form {
  readonly store: AdjustmentPayStore;
  readonly rows: readonly RowDescriptor[];
}

/** Pays a driver his freight, or a part of it. */
export class AdjustmentPay extends RecordScreen<FreightProps, Form> {
  protected override async load() {
    const store = await AdjustmentPayStore.load(this.props.itemData, this.props.platformRate);
    return { store, rows: paymentRows(store) };
  }

  private async check(store: AdjustmentPayStore) {
    const form = this.commonRowRef;
    await form?.finishTyping();
    await store.questions.catchUp(() => `${form?.shown} ${store.figures.total}`);
    return store.checkWriteOff() && !!form?.checkParam() && !store.questions.holdsBack();
  }

  private paid = () => {
    const { update } = this.props;
    this.close();
    // At once too: the row must not invite a second payment meanwhile.
    update?.();
    setTimeout(() => update?.(), BOOKING_TIME);
  };

  protected override navigation() {
    return { title: text('pay.adj_134') };
  }

  protected override renderRecord({ store, rows }: Form) {
    return (
      <>
        <FormPage rows={rows} ref={this.generateFormRef} />
        <Observer>
          {() => (
            <PayTotalBar
              price={asGiven(store.figures.total)}
              describe={paymentReminder(store.form.proceeds)}
              checkParam={() => this.check(store)}
              requestPromise={() => store.pay()}
              dealSuccess={this.paid}
              dealCatch={this.markRefusal}
            />
          )}
        </Observer>
      </>
    );
  }
}
