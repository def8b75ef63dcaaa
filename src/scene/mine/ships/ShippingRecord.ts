import { CertificationRecord, type RecordVisit } from '@/components/certification/CertificationRecord';
import { AuditState } from '@/config/enums/certification';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';

export interface ShippingFormProps<Detail> {
  /** None for a new record. */
  data?: Detail;
  /** It is only viewed. */
  isDetails?: boolean;
  updateList?: () => unknown;
}

/** What the forms of ships and of their owners have in common. */
export abstract class ShippingRecord<Fields extends { auditState: AuditState }> extends CertificationRecord<Fields> {
  protected abstract readonly titles: Readonly<Record<'create' | 'edit' | 'details', TextKey>>;

  constructor(
    visit: RecordVisit,
    record: Fields,
    readonly props: ShippingFormProps<object>,
  ) {
    super(visit, record, !!props.data);
  }

  get isCanEdit(): boolean {
    return this.authData.auditState !== AuditState.Audited && !this.props.isDetails;
  }

  /** What the platform knows the record by can be typed only once. */
  get isCanUpdateEdit(): boolean {
    return this.isCanEdit && !this.isUpdateAuth;
  }

  get title(): string {
    return text(this.titles[this.props.isDetails ? 'details' : this.isUpdateAuth ? 'edit' : 'create']);
  }

  get buttonText(): TextKey {
    return this.isUpdateAuth ? 'stores.cre_226' : 'stores.cre_226_1';
  }

  protected handleServersData() {
    Toast.success(text('appLogisticsHint:toast.submittedsuccessfully'));
    this.props.updateList?.();
    this.visit.close();
  }
}
