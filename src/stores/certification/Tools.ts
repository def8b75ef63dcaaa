import { AuditState } from '@/config/enums/certification';
import { Regular } from '@/config/rules/Regular';
import { RegularUtils } from '@/config/rules/RegularUtils';
import { RegularTypeEnum } from '@/config/enums/validation';
import { PickerDataStore } from '@/config/settings/PickerData';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import type { CarrierCertification, OperatingOrganisation } from '@/services/auth/enterprise';
import { AuthFieldSettingStore } from './AuthFieldSettingStore';
import type { FieldName } from './fieldGroups';

type CheckedField =
  | 'contact'
  | 'contactPhone'
  | 'name'
  | 'legalpersonName'
  | 'registerDate'
  | 'verification'
  | 'bankOutlets'
  | 'propertyEnclosure'
  | 'address'
  | 'transportationlicenseNo';

type Enterprise = Partial<Pick<CarrierCertification, CheckedField>>;

/** What is wrong with a value, in words for the user. */
type Judge = (value: string) => string | false | undefined;
type Check = readonly [field: CheckedField, judge: Judge];

/** Learns of the field that the user was told about, to show and mark its row. */
type OnFault = (field: CheckedField, fault: string) => void;

const personName =
  (wrong: TextKey, tooLong: TextKey): Judge =>
  (name) =>
    Regular.name(name) ? name.length > 30 && text(tooLong) : text(wrong);

const bySetting =
  (name: FieldName, missing: TextKey): Judge =>
  (value) => {
    const setting = AuthFieldSettingStore[name];
    return value ? AuthFieldSettingStore.faultOf(setting, value) : setting.isRequired && text(missing);
  };

const phone: Judge = (value) => {
  const { PhoneNumber } = AuthFieldSettingStore;
  return PhoneNumber.isRequired && AuthFieldSettingStore.faultOf(PhoneNumber, value);
};

const enterpriseName: Judge = (name) =>
  !RegularUtils.verifyNoTip(name, RegularTypeEnum.ChineseEnterprise) &&
  (RegularUtils.rules[RegularTypeEnum.ChineseEnterprise]?.message || text('stores.fie_1'));

const attachment: Judge = (file) =>
  !file && AuthFieldSettingStore.enclosureConfig.isRequired && text('appLogisticsHint:toast.pleaseuploadattachment');

const address: Judge = ({ length }) =>
  (length < 2 || length > 256) && text('appLogisticsHint:toast.businesslicensedomicile');

const commonChecks: readonly Check[] = [
  [
    'contact',
    personName('appLogisticsHint:toast.companycontactname', 'appLogisticsHint:toast.companycontactnamelenght'),
  ],
  ['contactPhone', phone],
  ['name', enterpriseName],
  [
    'legalpersonName',
    personName('appLogisticsHint:toast.legalrepresentative', 'appLogisticsHint:toast.legalrepresentativelenght'),
  ],
  ['registerDate', bySetting('enterpriseRegisterDate', 'appLogisticsHint:toast.selectbusinesslicenseregistrationdate')],
  ['verification', bySetting('enterpriseAccount', 'appLogisticsHint:toast.corporatebankaccountnumber')],
  ['bankOutlets', bySetting('enterpriseAccountBankName', 'appLogisticsHint:toast.accountbankaddress')],
  ['propertyEnclosure', attachment],
  ['address', address],
];

const carrierChecks: readonly Check[] = [
  ...commonChecks,
  [
    'transportationlicenseNo',
    bySetting('roadCertificateNumberForEnterprise', 'appLogisticsHint:toast.roadtransportlicensenumber'),
  ],
];

/** Tells the user of the first check that fails. */
function passes(checks: readonly Check[], record: Enterprise, onFault?: OnFault): boolean {
  return checks.every(([field, judge]) => {
    const fault = judge(record[field] ?? '');
    if (!fault) return true;
    Toast.plain(fault);
    onFault?.(field, fault);
    return false;
  });
}

const submitTexts: Readonly<Partial<Record<AuditState, TextKey>>> = {
  [AuditState.None]: 'mine.too_101',
  [AuditState.AuditReject]: 'mine.too_102',
};

type Region = { id?: string; code?: string | number; name: string };
type RegionChoice = { province: Region; city: Region; district?: Region };

/** What the certification forms have in common. */
export const Tools = {
  /** Province, city and district of "四川省-成都市-武侯区". */
  addrArray: (areaName?: string | null): string[] => (areaName ? areaName.split('-', 3) : []),

  margeAddr: ({ province, city, district }: RegionChoice) => ({
    provinceId: province.id,
    cityId: city.id,
    districtId: district?.id,
    provinceCode: province.code,
    cityCode: city.code,
    districtCode: district?.code,
    areaName: `${province.name}-${city.name}-${district?.name ?? ''}`,
  }),

  /** The platform's own organisation and those right below it. */
  findOrgDataList(): readonly OperatingOrganisation[] {
    const root = PickerDataStore.organizeList?.nodes?.[0];
    if (!root?.childrens) return [];
    const { id, name, orgcode, parentID } = root;
    return [{ id: id ?? '', name: name ?? '', orgcode: orgcode ?? '', parentID: parentID ?? '' }, ...root.childrens];
  },

  /** The text of the submit button; none while the form is locked. */
  UserAuthStatus(state: AuditState): string {
    const key = submitTexts[state];
    return key ? text(key) : '';
  },

  brokerEnterpriseAuth: (record: Enterprise, onFault?: OnFault): boolean => passes(commonChecks, record, onFault),

  carrierEnterprise: (record: Enterprise, onFault?: OnFault): boolean => passes(carrierChecks, record, onFault),
};
