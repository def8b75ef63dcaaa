import { CertificationScreen } from '@/components/certification/CertificationScreen';
import { viewedIf } from '@/components/form/row';
import { text } from '@/i18n/TranslateFactory';
import { carRows } from './carRows';
import { CreateEnterpriseCarStore, type CarFormProps } from './CreateEnterpriseCarStore';

declare module '@/platform/router' {
  interface SceneProps {
    CreateEnterpriseCar: CarFormProps;
  }
}

const titleOf = ({ data, isDetails }: CarFormProps) =>
  isDetails ? 'mine.cre_187' : data ? 'mine.cre_189' : 'mine.cre_190';

/** Creates, corrects or shows a car. */
export class CreateEnterpriseCar extends CertificationScreen<CarFormProps> {
  protected readonly store = new CreateEnterpriseCarStore(this, this.props);
  protected readonly rows = viewedIf(this.props.isDetails, carRows(this.store));
  protected readonly title = text(titleOf(this.props));
}
