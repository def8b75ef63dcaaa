import { BaseScreen } from '../BaseScreen';
import { FormPage } from '../form/FormPage';
import type { RowDescriptor } from '../form/RowDescriptor';
import type { CertificationRecord } from './CertificationRecord';

/** The form of a `CertificationRecord`. It is drawn once; each row follows what it reads. */
export abstract class CertificationScreen<Props = object> extends BaseScreen<Props> {
  protected abstract readonly store: Pick<CertificationRecord<object>, 'fetchData' | 'questions'>;
  protected abstract readonly rows: readonly RowDescriptor[];
  protected abstract readonly title: string;

  override fetchData() {
    return this.store.fetchData();
  }

  override clearData() {
    this.store.questions.end();
  }

  renderView() {
    return <FormPage ref={this.generateFormRef} title={this.title} rows={this.rows} />;
  }
}
