import { CertificationScreen } from '@/components/certification/CertificationScreen';
import { viewedIf } from '@/components/form/row';
import { text } from '@/i18n/TranslateFactory';
import { CreateEnterpriseDriverStore, type DriverFormProps } from './CreateEnterpriseDriverStore';
import { driverRows } from './driverRows';

declare module '@/platform/router' {
  interface SceneProps {
    CreateEnterpriseDriver: DriverFormProps;
  }
}

/** Creates a driver from the photos of his papers, corrects one, or shows one. */
export class CreateEnterpriseDriver extends CertificationScreen<DriverFormProps> {
  protected readonly store = new CreateEnterpriseDriverStore(this, this.props);
  protected readonly rows = viewedIf(this.props.isDetails, driverRows(this.store));
  protected readonly title = text(
    this.props.isDetails ? 'mine.cre_166' : this.props.data ? 'mine.cre_168' : 'mine.cre_169',
  );
}
