import { settingOf, validUntil } from '@/components/certification/certificationRows';
import { CertificationScreen } from '@/components/certification/CertificationScreen';
import { yesNoRow } from '@/components/form/commonRows';
import { alike, row, viewedIf } from '@/components/form/row';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import type { FieldName } from '@/stores/certification/fieldGroups';
import { inApplication, organisationRow, submitRow } from '../applicationRows';
import { CarrierEnterpriseAuthStore, type CarrierApplicationProps } from './CarrierEnterpriseAuthStore';
import {
  addressRows,
  askedFor,
  bankRows,
  creditCodeRow,
  dateRows,
  invoiceRows,
  nameRows,
  paperRows,
} from './enterpriseRows';

declare module '@/platform/router' {
  interface SceneProps {
    CarrierEnterpriseAuth: CarrierApplicationProps;
  }
}

const optionalUnless = (name: FieldName, placeholder: TextKey) => () =>
  (AuthFieldSettingStore[name].isRequired ? '' : text('stores.car_669')) + text(placeholder);

const licenceDateRows = ({ field }: CarrierEnterpriseAuthStore) => [
  row('date', {
    ...field('transportationlicenseStrTime'),
    label: 'authentication.stoc150',
    placeholder: 'authentication.stoc155',
    setting: settingOf('TransportationlicenseStrTime'),
  }),
  row('date', {
    ...field('transportationlicenseEndTime'),
    ...validUntil,
    label: 'authentication.stoc162',
    placeholder: 'authentication.stoc168',
    setting: settingOf('TransportationlicenseStrTime'),
  }),
  row('date', {
    ...field('inspectionRecordStrTime'),
    label: 'authentication.stoc176',
    placeholder: 'authentication.stoc181',
    setting: settingOf('InspectionRecordStrTime'),
  }),
  row('date', {
    ...field('inspectionRecordEndTime'),
    ...validUntil,
    label: 'authentication.stoc188',
    placeholder: 'authentication.stoc194',
    setting: settingOf('InspectionRecordStrTime'),
  }),
];

const carrierRows = (store: CarrierEnterpriseAuthStore) => [
  ...paperRows(store),
  ...alike(inApplication(store), [
    ...nameRows(store),
    organisationRow(store, { serverName: 'parentName' }),
    creditCodeRow(store),
    ...licenceDateRows(store),
    ...dateRows(store),
    row('input', {
      ...store.field('transportationlicenseNo'),
      ...askedFor('roadCertificateNumberForEnterprise'),
      label: 'authentication.stoc242',
      placeholder: 'authentication.stoc247',
      isRequired: () => AuthFieldSettingStore.roadCertificateNumberForEnterprise.isRequired,
      multiline: true,
    }),
    ...addressRows(store),
    ...bankRows(
      store,
      optionalUnless('enterpriseAccount', 'stores.car_670'),
      optionalUnless('enterpriseAccountBankName', 'stores.car_676'),
    ),
    yesNoRow({
      ...store.field('interRoadTransport'),
      label: 'authentication.stoc312',
      placeholder: 'authentication.stoc317',
      labelWidth: 170,
      setting: settingOf('InterRoadTransport'),
      isRequired: true,
    }),
    ...invoiceRows(store),
  ]),
  submitRow(store),
];

/** Certifies an enterprise as a carrier, or as a shipper with trucks of its own. */
export class CarrierEnterpriseAuth extends CertificationScreen<CarrierApplicationProps> {
  protected readonly store = new CarrierEnterpriseAuthStore(this, this.props);
  protected readonly rows = viewedIf(() => !this.store.isCanEdit, carrierRows(this.store));
  protected readonly title = text('carrierEnterprise.title');
}
