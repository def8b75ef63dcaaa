/*
 * Builds the rows for what the car's papers say, from the nature of use to the dimensions and
 * dates of expiry. Small helpers join a field of the record with its label, placeholder and
 * setting; a row's own extras come last and win. Heads and trailers have separate settings, the
 * trailer's names ending in G, and pair chooses between them. It chooses on each call rather than
 * once, so a new car type brings its own settings without rebuilding the rows.
 */
import { settingOf, validUntil } from '@/components/certification/certificationRows';
import type { TextName } from '@/components/certification/tables';
import { yesNoRow } from '@/components/form/commonRows';
import { row } from '@/components/form/row';
import type { RowSpecs } from '@/components/form/RowSpec';
import { emissionTypeTexts } from '@/config/emissionTypeTexts';
import { AxleTypeEunm, type EmissionTypeEunm } from '@/config/enums/cars';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import type { FieldName } from '@/stores/certification/fieldGroups';
import type { Car } from './carRecord';
import type { CreateEnterpriseCarStore } from './CreateEnterpriseCarStore';

/**
 * Object.keys gives plain strings, hence the cast. A type added to emissionTypeTexts appears in
 * the picker by itself.
 */
const emissionTypes = Object.keys(emissionTypeTexts) as EmissionTypeEunm[];

/**
 * The key names the text to show, the value is what the record keeps. `as const` preserves the
 * exact keys, which text() needs for its type.
 */
const axleTypeList = [
  { key: 'stores.cre_134', value: AxleTypeEunm.二轴 },
  { key: 'stores.cre_135', value: AxleTypeEunm.三轴 },
  { key: 'stores.cre_136', value: AxleTypeEunm.四轴 },
  { key: 'stores.cre_137', value: AxleTypeEunm.五轴 },
  { key: 'stores.cre_138', value: AxleTypeEunm.六轴 },
] as const;

/**
 * The same unit that carReadings converts to, so read and typed masses can be compared directly.
 */
const kilograms = { keyboardType: 'numeric', unit: () => 'kg' } as const;
/**
 * Likewise for lengths: 2.55 metres on the paper arrives as 2550.
 */
const millimetres = { keyboardType: 'numeric', unit: () => 'mm' } as const;
/**
 * Borrows one property of validUntil and leaves out whatever else it holds; rows that need all of
 * it pass validUntil itself.
 */
const toCome = { futureTime: validUntil.futureTime };
/** Names of firms and offices are longer than a line. */
const longName = { multiline: true } as const;

/**
 * Taken from the row's own definition, so the helpers below follow if that type changes.
 */
type Setting = RowSpecs['input']['setting'];
/**
 * The order counts: both parts have the same type, so the compiler won't notice a label and
 * placeholder that are swapped.
 */
type Words = readonly [label: TextKey, placeholder: TextKey];

/** The data of the car's papers. The operator's settings say which of them are asked for. */
export function licenceRows(store: CreateEnterpriseCarStore) {
  // field is taken off the store and called on its own, so it has to work without `this`.
  const { authData: car, field } = store;
  // Returns a function instead of a setting; calling getIfHeadConfig here would freeze the choice
  // at the type the car has now.
  const pair = (head: FieldName, trailer: FieldName) => () => store.getIfHeadConfig(head, trailer);
  // Can only add a requirement. With needsWholeLicence a setting of isRequired false becomes true;
  // without it the setting passes unchanged, even if it already requires the field.
  const ofLicence = (head: FieldName, trailer: FieldName) => () => ({
    ...store.getIfHeadConfig(head, trailer),
    ...(store.needsWholeLicence && { isRequired: true }),
  });
  // What field(name) supplies comes first, so the label, placeholder and setting given here take
  // precedence.
  const specOf = (name: TextName<Car>, [label, placeholder]: Words, setting: Setting) => ({
    ...field(name),
    label,
    placeholder,
    setting,
  });
  // more is spread last and can replace anything before it, including what field(name) brought in.
  const input = (name: TextName<Car>, words: Words, setting: Setting, more?: Partial<RowSpecs['input']>) =>
    row('input', { ...specOf(name, words, setting), ...more });
  // As input, but checked against the properties of a date row.
  const date = (name: TextName<Car>, words: Words, setting: Setting, more?: Partial<RowSpecs['date']>) =>
    row('date', { ...specOf(name, words, setting), ...more });

  const totalMass = pair('vehicleWeight', 'VehicleWeightG');
  const approvedLoad = pair('vehicleLoadWeight', 'VehicleLoadWeightG');
  // One setting governs both the start and the end of the review period. bodyOf sends these dates
  // within the extension, which is why their rows give a serverName starting with CarExtInput.
  const annualReview = pair('AnnualReviewTime', 'AnnualReviewTimeG');
  // Reads the named setting directly, without choosing between head and trailer; callers must pass
  // the right name. A missing value counts as false.
  const isRequired = (name: FieldName) => !!AuthFieldSettingStore[name].isRequired;

  return [
    input(
      'natureOfUsage',
      ['authentication.stoc131', 'authentication.stoc134'],
      ofLicence('natureOfUsage', 'NatureOfUsageG'),
    ),
    input('belonger', ['authentication.stoc147', 'authentication.stoc150_1'], ofLicence('belonger', 'BelongerG'), {
      ...longName,
      isChineseInput: true,
    }),
    input(
      'certificationAuthority',
      ['authentication.stoc165', 'authentication.stoc168_1'],
      ofLicence('carCertificationAuthority', 'CarCertificationAuthorityG'),
      longName,
    ),
    date(
      'registrationDate',
      ['authentication.stoc180', 'authentication.stoc185'],
      ofLicence('registrationDate', 'RegistrationDateG'),
    ),
    date('dateOfIssue', ['authentication.stoc192', 'authentication.stoc197'], ofLicence('dateOfIssue', 'DateOfIssueG')),
    input(
      'transportationlicenseNo',
      ['authentication.stoc204', 'authentication.stoc207'],
      pair('transportationlicenseNo', 'TransportationlicenseNoG'),
      {
        // Both must hold: the car is heavy, and the setting for its kind requires the number. A
        // merely optional number is not shown.
        isShown: () => store.isHeavy && isRequired(car.isHead ? 'transportationlicenseNo' : 'TransportationlicenseNoG'),
      },
    ),
    input('houserName', ['authentication.stoc220', 'authentication.stoc224'], pair('HouserName', 'HouserNameG'), {
      ...longName,
      submitTip: 'authentication.stoc230',
    }),
    input(
      'operationlicenseNo',
      ['authentication.stoc237', 'authentication.stoc240'],
      pair('roadOperationPermitNo', 'RoadOperationPermitNoG'),
    ),
    input(
      'registrationCertificateNo',
      ['authentication.stoc252', 'authentication.stoc255'],
      pair('RegistrationCertificateNo', 'RegistrationCertificateNoG'),
      { maxLength: 20, submitTip: 'authentication.stoc261' },
    ),
    input(
      'carryCapacity',
      ['authentication.stoc267', 'authentication.stoc273'],
      pair('vehicleWeight', 'CarryCapacityG'),
      { ...kilograms, isRequired: true, submitTip: 'authentication.stoc272' },
    ),
    input('totalMass', ['authentication.stoc285', 'authentication.stoc288'], totalMass, {
      ...kilograms,
      // A constant, so neither car type nor setting hides the total mass; they only affect whether
      // it is required.
      isShown: () => true,
      // A trailer must give it whatever the settings say. A head must only if its type has been
      // chosen and vehicleWeight is required. For a car that is neither, it stays optional.
      isRequired: () => store.isTrailer || (store.isChosenHead && isRequired('vehicleWeight')),
    }),
    input('approvedLoadCapacity', ['authentication.stoc302', 'authentication.stoc305'], approvedLoad, {
      ...kilograms,
      // Shown for a head in any case, for a trailer only if its setting requires it.
      isShown: () => car.isHead || isRequired('VehicleLoadWeightG'),
    }),
    input(
      'curbWeight',
      ['authentication.stoc320', 'authentication.stoc323'],
      pair('CurbWeight', 'CurbWeightG'),
      kilograms,
    ),
    input('vin', ['authentication.stoc339', 'authentication.stoc342'], pair('vin', 'VING'), longName),
    input(
      'registerLocal',
      ['authentication.stoc354', 'authentication.stoc358'],
      pair('RegisterLocal', 'RegisterLocalG'),
      { ...longName, submitTip: 'authentication.stoc364' },
    ),
    row('picker', {
      serverName: 'emissionType',
      label: 'authentication.stoc370',
      placeholder: 'authentication.stoc374',
      // Looked up for a chosen head only; otherwise there is no setting to apply, as no trailer
      // counterpart is named.
      setting: () => (store.isChosenHead ? AuthFieldSettingStore.EmissionType : undefined),
      entries: emissionTypes,
      text: (type) => text(emissionTypeTexts[type]),
      // Gives the stored text, not the type, so it has to match what the line above produces for
      // the entry.
      select: () => car.emissionTypeName,
      // Saves the type together with its text in the current language, because the row shows the
      // choice by that text.
      onChange: (type) => store.edit({ emissionType: type, emissionTypeName: text(emissionTypeTexts[type]) }),
    }),
    input('carBrand', ['authentication.stoc383', 'authentication.stoc387'], settingOf('CarBrand'), {
      ...longName,
      maxLength: 60,
      // Both ends are included: one character fails, two and sixty pass. The upper bound repeats
      // maxLength, so change the two together.
      submitReg: ({ length }) => length >= 2 && length <= 60,
      submitTip: 'authentication.stoc393',
    }),
    date(
      'scrapDate',
      ['authentication.stoc399', 'authentication.stoc405'],
      pair('ScrapDate', 'ScrapDateG'),
      validUntil,
    ),
    input(
      'engineNo',
      ['authentication.stoc414', 'authentication.stoc418'],
      () => (store.isChosenHead ? AuthFieldSettingStore.EngineNo : undefined),
      { maxLength: 60, submitTip: 'authentication.stoc424' },
    ),
    row('picker', {
      serverName: 'axleType',
      label: 'authentication.stoc430',
      placeholder: 'authentication.stoc432',
      // Until a type is chosen it is open whether the head's or the trailer's setting applies, so
      // none is given.
      setting: () => (car.carType ? store.getIfHeadConfig('AxleType', 'AxleTypeG') : undefined),
      entries: axleTypeList,
      text: ({ key }) => text(key),
      // The record keeps only the value, so the entry is looked up again. The blank '' matches
      // none and leaves the picker without a choice.
      value: () => axleTypeList.find(({ value }) => value === car.axleType),
      // No text is saved with it, unlike the emission type, since the entry can be found from the
      // value.
      onChange: ({ value }) => store.edit({ axleType: value }),
    }),
    input(
      'carLength',
      ['authentication.stoc443', 'authentication.stoc446'],
      pair('vehicleLength', 'VehicleLengthG'),
      millimetres,
    ),
    input(
      'carWidth',
      ['authentication.stoc461', 'authentication.stoc464'],
      pair('vehicleWidth', 'VehicleWidthG'),
      millimetres,
    ),
    input(
      'carHeight',
      ['authentication.stoc479', 'authentication.stoc482'],
      pair('vehicleHeight', 'VehicleHeightG'),
      millimetres,
    ),
    date(
      'drivinglicenseEndTime',
      ['authentication.stoc497', 'authentication.stoc503'],
      pair('drivinglicenseEndTime', 'DrivinglicenseEndTimeG'),
      toCome,
    ),
    date('annualReviewStrTime', ['authentication.stoc510', 'authentication.stoc515'], annualReview, {
      serverName: 'CarExtInput.annualReviewStrTime',
    }),
    date('annualReviewEndTime', ['authentication.stoc522', 'authentication.stoc528'], annualReview, {
      ...toCome,
      serverName: 'CarExtInput.annualReviewEndTime',
    }),
    date(
      'transportationlicenseEndTime',
      ['authentication.stoc535', 'authentication.stoc541'],
      pair('transportationlicenseEndTime', 'TransportationlicenseEndTimeG'),
      validUntil,
    ),
    input(
      'fileNumber',
      ['authentication.stoc549', 'authentication.stoc552'],
      pair('drivingLiscenceNo', 'DrivingLiscenceNoG'),
    ),
    yesNoRow({
      ...field('carInterRoadTransport'),
      serverName: 'interRoadTransport',
      label: 'authentication.stoc312',
      placeholder: 'authentication.stoc317',
      setting: pair('CarInterRoadTransport', 'CarInterRoadTransportG'),
      isRequired: true,
    }),
  ];
}
