import {
  idNumberKeys,
  photoRow,
  refusalRow,
  settingOf,
  validUntil,
} from '@/components/certification/certificationRows';
import { CertificationScreen } from '@/components/certification/CertificationScreen';
import { alike, row, viewedIf } from '@/components/form/row';
import { Regular } from '@/config/rules/Regular';
import { text } from '@/i18n/TranslateFactory';
import type { ApplicationProps } from '../Application';
import { inApplication, organisationRow, submitRow } from '../applicationRows';
import { NaturalPersonAuthStore } from './NaturalPersonAuthStore';

declare module '@/platform/router' {
  interface SceneProps {
    NaturalPersonAuth: ApplicationProps;
  }
}

const personRows = (store: NaturalPersonAuthStore, { field } = store) => [
  refusalRow(store),
  photoRow(store, { isGroup: true }),
  ...alike(inApplication(store), [
    row('input', {
      ...field('name'),
      isGroup: true,
      label: 'authentication.autn36',
      placeholder: 'authentication.autn41',
      isRequired: true,
      maxLength: 30,
      isChineseInput: true,
      submitReg: Regular.name,
    }),
    row('input', {
      ...field('legalpersonIDNo'),
      ...idNumberKeys,
      label: 'authentication.stob92',
      placeholder: 'authentication.stob96',
      // A person is always asked for it; only its rule is the operator's.
      setting: settingOf('IDNo'),
      isShown: () => true,
      isRequired: true,
      multiline: true,
    }),
    row('date', {
      ...field('legalpersonIdCardEndTime'),
      ...validUntil,
      label: 'authentication.autn68',
      placeholder: 'authentication.autn73',
      setting: settingOf('naturalPersonIdCardPhotoEndTime'),
    }),
    row('input', {
      ...field('verification'),
      label: 'authentication.autn82',
      placeholder: 'authentication.autn86',
      setting: settingOf('naturalPersonBankAccount'),
      keyboardType: 'numeric',
      submitReg: Regular.bankCardNumberNoTip,
      submitTip: 'authentication.autn86',
    }),
    row('input', {
      ...field('bankOutlets'),
      label: 'authentication.stob226',
      placeholder: 'authentication.autn102',
      setting: settingOf('naturalPersonBankAddress'),
      isChineseInput: true,
      submitReg: () => true,
      submitTip: 'authentication.autn102',
    }),
    row('input', {
      ...field('contactPhone'),
      label: 'authentication.stoc68',
      placeholder: 'authentication.stoc70',
      isRequired: true,
      editable: false,
    }),
    organisationRow(store, { serverName: 'parentOrgcode' }),
    row('input', {
      serverName: 'recommendCode',
      label: 'authentication.autn139',
      value: () => store.recommendCode,
      editable: false,
    }),
  ]),
  submitRow(store),
];

/** Certifies a private person as a shipper. */
export class NaturalPersonAuth extends CertificationScreen<ApplicationProps> {
  protected readonly store = new NaturalPersonAuthStore(this, this.props);
  protected readonly rows = viewedIf(() => !this.store.isCanEdit, personRows(this.store));
  protected readonly title = text('authentication.stob331');
}
