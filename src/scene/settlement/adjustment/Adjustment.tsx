/*
 * Loads the terms of a freight, builds a store from them and shows the form rows made over that
 * store. The rows also receive the saved callback, which ends the screen.
 */
import { RecordScreen } from '@/components/RecordScreen';
import { FormPage } from '@/components/form/FormPage';
import type { RowDescriptor } from '@/components/form/RowDescriptor';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import type { FreightProps } from '../freight/freightLookups';
import { adjustmentRows } from './adjustmentRows';
import { AdjustmentStore } from './AdjustmentStore';
import { loadAdjustmentTerms } from './adjustmentTerms';

declare module '@/platform/router' {
  interface SceneProps {
    Adjustment: FreightProps;
  }
}

interface Form {
  readonly store: AdjustmentStore;
  readonly rows: readonly RowDescriptor[];
}

/** Changes what a freight is reckoned from, before it is paid. */
export class Adjustment extends RecordScreen<FreightProps, Form> {
  /**
   * The terms must be there first, because the store is built from them and the rows from the
   * store.
   */
  protected override async load() {
    const store = new AdjustmentStore(await loadAdjustmentTerms(this.props));
    return { store, rows: adjustmentRows(store, this.saved) };
  }

  /**
   * Tells the opener to refresh, if it asked for that, before closing. An arrow property, because
   * it is passed on as a bare function.
   */
  private saved = () => {
    this.props.update?.();
    Toast.success(text('appLogisticsHint:toast.savedsuccessfully'));
    this.close();
  };

  protected override navigation() {
    return { title: text('pay.adj_346') };
  }

  protected override renderRecord({ rows }: Form) {
    return <FormPage rows={rows} />;
  }
}
