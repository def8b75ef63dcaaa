import {
  attachmentsOf,
  enclosureOf,
  idNumberKeys,
  photoRow,
  refusalRow,
  settingOf,
  validUntil,
} from '@/components/certification/certificationRows';
import { row } from '@/components/form/row';
import type { RowSpecs } from '@/components/form/RowSpec';
import { TestOwnerSendAuth } from '@/components/TestIds';
import { Regular } from '@/config/rules/Regular';
import type { ShipperCertification } from '@/services/auth/enterprise';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import type { FieldName } from '@/stores/certification/fieldGroups';
import { Tools } from '@/stores/certification/Tools';
import type { Application } from '../Application';

// The rows that shippers and carriers both have, in the stretches between those that differ.

type Enterprise = Pick<
  Application<ShipperCertification>,
  'authData' | 'field' | 'set' | 'isCanEdit' | 'isUpdateAuth' | 'imageConfig' | 'setImageUrl' | 'handleOcrData'
>;

/** A field whose setting shows it and gives its length, while `Tools` judges its value. */
export const askedFor = (name: FieldName) => ({
  isShown: () => AuthFieldSettingStore[name].isRequired,
  maxLength: () => AuthFieldSettingStore[name].maxLength ?? undefined,
});

const requiredWords = { isRequired: true, isChineseInput: true, multiline: true };

export const paperRows = (store: Enterprise) => [
  refusalRow(store),
  photoRow(store, { isGroup: true, ...attachmentsOf(store, () => AuthFieldSettingStore.enterpriseCustomAttachment) }),
];

export const nameRows = ({ field }: Enterprise) => [
  row('input', {
    ...field('contact'),
    ...requiredWords,
    isGroup: true,
    label: 'authentication.stob35',
    placeholder: 'authentication.stob40',
    maxLength: 30,
    testID: TestOwnerSendAuth.contactNameInput,
  }),
  row('input', {
    ...field('contactPhone'),
    label: 'authentication.stob49',
    placeholder: 'authentication.stob53',
    isShown: () => AuthFieldSettingStore.PhoneNumber.isRequired,
    maxLength: () => AuthFieldSettingStore.PhoneNumber.maxLength ?? 20,
    keyboardType: 'numeric',
    regular: (typed) => AuthFieldSettingStore.getInputIngPhoneRegExp()?.(typed) ?? true,
    multiline: true,
    testID: TestOwnerSendAuth.contactPhoneInput,
  }),
  row('input', {
    ...field('name'),
    ...requiredWords,
    label: 'authentication.stob64',
    placeholder: 'authentication.stob69',
    maxLength: 50,
    testID: TestOwnerSendAuth.enterpriseNameInput,
  }),
  row('input', {
    ...field('legalpersonName'),
    ...requiredWords,
    label: 'authentication.stob78',
    placeholder: 'authentication.stob83',
    maxLength: 30,
    testID: TestOwnerSendAuth.legalpersonNameInput,
  }),
  row('input', {
    ...field('legalpersonIDNo'),
    ...idNumberKeys,
    label: 'authentication.stob92',
    placeholder: 'authentication.stob96',
    setting: settingOf('IDNo'),
    multiline: true,
  }),
];

export const creditCodeRow = ({ field }: Enterprise) =>
  row('input', {
    ...field('socialCreditCode'),
    ...idNumberKeys,
    label: 'authentication.stob122',
    placeholder: 'authentication.stob127',
    isRequired: true,
    maxLength: 20,
    submitReg: Regular.creditCodeNoTip,
    submitTip: 'authentication.stob133',
    multiline: true,
    testID: TestOwnerSendAuth.socialCreditCodeInput,
  });

export const dateRows = ({ field }: Enterprise) => [
  row('date', {
    ...field('registerDate'),
    label: 'authentication.stob138',
    placeholder: 'authentication.stob142',
    setting: settingOf('enterpriseRegisterDate'),
    testID: TestOwnerSendAuth.enterpriseRegisterDatePicker,
  }),
  row('date', {
    ...field('businesslicenseEndTime'),
    ...validUntil,
    label: 'authentication.stob149',
    placeholder: 'authentication.stob155',
    setting: settingOf('registerEndDateConfig'),
  }),
  row('date', {
    ...field('legalpersonIdCardEndTime'),
    ...validUntil,
    label: 'authentication.stob163',
    placeholder: 'authentication.stob169',
    setting: settingOf('legalPersionIdCardEndTimeConfig'),
  }),
];

export const addressRows = (store: Enterprise) => [
  row('pickerAddr', {
    name: 'areaName',
    serverName: 'provinceID',
    label: 'authentication.stob177',
    placeholder: 'authentication.stob182',
    setting: settingOf('RegisterArea'),
    isRequired: true,
    value: () => Tools.addrArray(store.authData.areaName),
    onChange: (choice) => {
      const { provinceId, cityId, districtId, areaName } = Tools.margeAddr(choice);
      store.set({ provinceID: provinceId, cityID: cityId, districtID: districtId, areaName });
    },
    testID: TestOwnerSendAuth.regionAddressPicker,
  }),
  row('input', {
    ...store.field('address'),
    ...requiredWords,
    label: 'authentication.stob190',
    placeholder: 'authentication.stob195',
    maxLength: 256,
    testID: TestOwnerSendAuth.detailAddressInput,
  }),
];

type Placeholder = RowSpecs['input']['placeholder'];

export const bankRows = ({ field }: Enterprise, account: Placeholder, branch: Placeholder) => [
  row('input', {
    ...field('verification'),
    ...askedFor('enterpriseAccount'),
    label: 'authentication.stob204',
    placeholder: account,
    keyboardType: 'numeric',
    multiline: true,
    testID: TestOwnerSendAuth.enterpriseBankAccountInput,
  }),
  row('input', {
    ...field('bankOutlets'),
    ...askedFor('enterpriseAccountBankName'),
    label: 'authentication.stob226',
    placeholder: branch,
    isChineseInput: true,
    multiline: true,
    testID: TestOwnerSendAuth.openAccountNetInput,
  }),
];

export const invoiceRows = (store: Enterprise) => [
  row('createGoodsHeader', { isGroup: true, label: 'authentication.stob240' }),
  row('input', {
    ...store.field('tickeTel'),
    label: 'authentication.stob244',
    placeholder: 'authentication.stob248',
    setting: settingOf('TickeTel'),
    maxLength: 11,
    keyboardType: 'numeric',
    regular: Regular.checkInt,
    submitReg: Regular.phoneNoTip,
    submitTip: 'authentication.stob257',
  }),
  row('input', {
    ...store.field('tickeAddress'),
    label: 'authentication.stob261',
    placeholder: 'authentication.stob265',
    isShown: () => AuthFieldSettingStore.TickeAddress.isRequired,
    isRequired: () => AuthFieldSettingStore.TickeAddress.isRequired,
    maxLength: 50,
    isChineseInput: true,
    multiline: true,
  }),
  row('input', {
    ...store.field('tickeRemark'),
    label: 'authentication.stob276',
    placeholder: 'authentication.stob280',
    maxLength: 200,
    multiline: true,
    hasLines: true,
  }),
  row('uploadFileRow', {
    ...enclosureOf(store),
    label: 'authentication.stob291',
    // Its hint and its button need the room.
    labelWidth: 60,
    setting: settingOf('enclosureConfig'),
  }),
];
