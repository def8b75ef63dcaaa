/*
 * Lays out the form for a ship owner as a list of rows on top of `CreateShipownerStore`. The store
 * holds the record and decides what may be edited, while the rows bind its fields to inputs,
 * pickers, dates and photos and carry the rules checked on submitting. The rows are built once per
 * screen, so whatever can change later, such as editability, picker entries or the submit button,
 * is passed as a function and read when needed. Whether the form creates, corrects or only shows
 * an owner follows from the props.
 */
import {
  attachmentsOf,
  idNumberKeys,
  photoRow,
  pickedUnder,
  refusalRow,
  settingOf,
  submitButton,
} from '@/components/certification/certificationRows';
import { CertificationScreen } from '@/components/certification/CertificationScreen';
import { alike, row, viewedIf } from '@/components/form/row';
import { Sex } from '@/config/enums/drivers';
import { Regular } from '@/config/rules/Regular';
import { PickerDataStore } from '@/config/settings/PickerData';
import { text } from '@/i18n/TranslateFactory';
import type { ShipOwnerDetail } from '@/services/auth/shipOwner';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import type { ShippingFormProps } from '../ShippingRecord';
import { CreateShipownerStore } from './CreateShipownerStore';

declare module '@/platform/router' {
  interface SceneProps {
    CreateShipowner: ShippingFormProps<ShipOwnerDetail>;
  }
}

/**
 * A function, so that the names are translated when the picker asks for them and not when the
 * module loads.
 */
const sexList = () => [
  { name: text('stores.cre_61'), sex: Sex.Male },
  { name: text('stores.cre_62'), sex: Sex.Female },
];

/**
 * Name, phone and ID number share the stricter `isCanUpdateEdit`: they can be typed for a new
 * owner but not for a loaded one. Callers pass only the store; the second parameter just unpacks
 * `field`, which is then called without its receiver.
 */
const personRows = (store: CreateShipownerStore, { field } = store) => [
  ...alike({ isRequired: true, editable: () => store.isCanUpdateEdit }, [
    row('input', {
      ...field('name'),
      isGroup: true,
      label: 'authentication.stoc52',
      placeholder: 'authentication.stoc55_1',
      maxLength: 20,
      isChineseInput: true,
      submitTip: 'authentication.stoc62',
    }),
    row('input', {
      ...field('loginAccountName'),
      label: 'authentication.stoc68',
      placeholder: 'authentication.stoc70',
      maxLength: 11,
      keyboardType: 'numeric',
      submitReg: Regular.phone,
      submitTip: 'authentication.stoc77',
    }),
    row('input', {
      ...field('idNo'),
      ...idNumberKeys,
      label: 'authentication.stob92',
      placeholder: 'authentication.stoc84',
      maxLength: 18,
      submitReg: Regular.ID,
      submitTip: 'authentication.stoc91',
    }),
  ]),
  row('picker', {
    serverName: 'sex',
    label: 'authentication.stoc96',
    placeholder: 'authentication.stoc99',
    isRequired: true,
    entries: sexList,
    // The row shows the name, but the record also needs the code.
    select: () => store.authData.sexName,
    // Code and name are set together; setting one alone would let the shown sex differ from the
    // one submitted.
    onChange: ({ name, sex }) => store.set({ sex, sexName: name }),
  }),
  row('date', {
    ...field('idCardStrTime'),
    label: 'authentication.stoc120',
    placeholder: 'authentication.stoc124',
  }),
  row('date', {
    ...field('idCardEndTime'),
    label: 'authentication.stoc130',
    placeholder: 'authentication.stoc134_1',
    futureTime: 99,
    showLongTerm: true,
    submitReg: store.checkTime,
    submitTip: 'authentication.stoc140',
  }),
];

/**
 * Labels and limits are fixed here, while `settingOf` and `pickedUnder` tie the rows to named
 * field settings.
 */
const certificateRows = (store: CreateShipownerStore, { field } = store) => [
  row('input', {
    ...field('certificateNo'),
    label: 'authentication.stoc144',
    placeholder: 'authentication.stoc146',
    setting: settingOf('CertificateNo'),
    maxLength: 25,
    submitReg: Regular.certificateNumber,
    submitTip: 'authentication.stoc154',
  }),
  row('input', {
    ...field('authority'),
    label: 'authentication.stoc159',
    placeholder: 'authentication.stoc161',
    setting: settingOf('Authority'),
    maxLength: 128,
    isChineseInput: true,
    submitReg: Regular.issuingAuthority,
    submitTip: 'authentication.stoc169',
  }),
  row('picker', {
    serverName: 'certificateType',
    label: 'authentication.stoc174',
    placeholder: 'authentication.stoc176_1',
    ...pickedUnder('CertificateType'),
    // Read on demand, so a list that is filled after the form was built is still seen.
    entries: () => PickerDataStore.certificateNoTypeList,
    // The record keeps only the id, so the name is looked up for display; an id that isn't in the
    // list shows no name.
    select: () => PickerDataStore.certificateNoTypeList.find(({ id }) => id === store.authData.certificateType)?.name,
    onChange: ({ id }) => store.edit({ certificateType: id }),
  }),
  row('picker', {
    ...field('jobCategoryName'),
    label: 'authentication.stoc188_1',
    placeholder: 'authentication.stoc190',
    ...pickedUnder('JobCategoryName'),
    // Depends on the certificate type picked above: until one with known jobs is chosen the list
    // is empty and `emptyShow` supplies the text.
    entries: () => store.positionQualificationList,
    emptyShow: 'authentication.stoc229_1',
  }),
  row('date', {
    ...field('qianFaStrDate'),
    label: 'authentication.stoc203',
    placeholder: 'authentication.stoc208',
    setting: settingOf('QianFaStrDate'),
  }),
  row('date', {
    ...field('qianFaEndDate'),
    label: 'authentication.stoc215',
    placeholder: 'authentication.stoc220_1',
    setting: settingOf('QianFaEndDate'),
    futureTime: 50,
  }),
];

/**
 * The order is the order on screen: notice, refusal, photos, person, certificate, button. The
 * button is there only while the record can be edited, so an audited or merely viewed owner can't
 * be submitted.
 */
const ownerRows = (store: CreateShipownerStore) => [
  row('refuseText', { yellowBackgroundText: 'authentication.stoc12' }),
  refusalRow(store),
  photoRow(store, {
    ...attachmentsOf(store, () => AuthFieldSettingStore.shipownerCustomAttachment),
    isGroup: true,
    isShowTitle: !store.props.isDetails,
  }),
  ...alike({ labelWidth: 130, editable: () => store.isCanEdit }, [...personRows(store), ...certificateRows(store)]),
  row('bottomButtonGroup', { isShown: () => store.isCanEdit, buttons: [submitButton(store, store.buttonText)] }),
];

/** Creates a ship owner from the photos of an ID card, corrects one who isn't audited yet, or shows one. */
export class CreateShipowner extends CertificationScreen<ShippingFormProps<ShipOwnerDetail>> {
  /**
   * Must stay the first field: fields are initialised from top to bottom, and the rows and the
   * title below read `this.store`.
   */
  protected readonly store = new CreateShipownerStore(this, this.props);
  protected readonly rows = viewedIf(this.props.isDetails, ownerRows(this.store));
  protected readonly title = this.store.title;
}
