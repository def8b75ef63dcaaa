import { CertificationScreen } from '@/components/certification/CertificationScreen';
import { alike, viewedIf } from '@/components/form/row';
import { TestOwnerSendAuth } from '@/components/TestIds';
import { text } from '@/i18n/TranslateFactory';
import type { ApplicationProps } from '../Application';
import { inApplication, organisationRow, submitRow } from '../applicationRows';
import { BrokerEnterpriseAuthStore } from './BrokerEnterpriseAuthStore';
import { addressRows, bankRows, creditCodeRow, dateRows, invoiceRows, nameRows, paperRows } from './enterpriseRows';

declare module '@/platform/router' {
  interface SceneProps {
    BrokerEnterpriseAuth: ApplicationProps;
  }
}

const shipperRows = (store: BrokerEnterpriseAuthStore) => [
  ...paperRows(store),
  ...alike(inApplication(store), [
    ...nameRows(store),
    organisationRow(store, { serverName: 'parentOrgcode', testID: TestOwnerSendAuth.operationOrganizationPicker }),
    creditCodeRow(store),
    ...dateRows(store),
    ...addressRows(store),
    ...bankRows(store, 'authentication.stob208', 'authentication.stob230'),
    ...invoiceRows(store),
  ]),
  submitRow(store, TestOwnerSendAuth.submitOwnerSendAuthButton),
];

/** Certifies an enterprise as a shipper. */
export class BrokerEnterpriseAuth extends CertificationScreen<ApplicationProps> {
  protected readonly store = new BrokerEnterpriseAuthStore(this, this.props);
  protected readonly rows = viewedIf(() => !this.store.isCanEdit, shipperRows(this.store));
  protected readonly title = text('authentication.stob331');
}
