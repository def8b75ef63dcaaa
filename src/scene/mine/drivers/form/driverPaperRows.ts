import { pickedUnder, settingOf, validUntil } from '@/components/certification/certificationRows';
import { row } from '@/components/form/row';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { PickerDataStore } from '@/config/settings/PickerData';
import type { DriverExtension } from '@/services/auth/driver';
import { Tools } from '@/stores/certification/Tools';
import type { CreateEnterpriseDriverStore as Store } from './CreateEnterpriseDriverStore';

const yearsAhead = { futureTime: validUntil.futureTime };

export const idCardRows = ({ field }: Store) => [
  row('input', {
    ...field('address'),
    label: 'authentication.stoc106',
    placeholder: 'authentication.stoc111',
    setting: settingOf('DrivingBacklicenceAddress'),
    isChineseInput: true,
    multiline: true,
    submitTip: 'authentication.stoc116',
  }),
  row('date', {
    ...field('idCardStrTime'),
    label: 'authentication.stoc121_1',
    placeholder: 'authentication.stoc126',
    setting: settingOf('IdCardStrTime'),
  }),
  row('date', {
    ...field('idCardEndTime'),
    ...validUntil,
    label: 'authentication.stoc133',
    placeholder: 'authentication.stoc139_1',
    setting: settingOf('idCardEndTime'),
  }),
];

export const licenceRows = (store: Store, { field } = store) => [
  row('input', {
    ...field('fileNumber'),
    isGroup: true,
    label: 'authentication.stoc147_1',
    placeholder: 'authentication.stoc150_2',
    setting: settingOf('driveLicenceArchivesNumber'),
  }),
  row('input', {
    ...field('driverLicenseNumber'),
    label: 'authentication.stoc162_1',
    placeholder: 'authentication.stoc165_1',
    setting: settingOf('driverLiscenceNo'),
  }),
  row('picker', {
    serverName: 'drivinglicenceTypeID',
    label: 'authentication.stoc177',
    placeholder: 'authentication.stoc181_1',
    isRequired: true,
    entries: () => BusinessSettingStore.localObj.drivingLicenseTypeList,
    select: () => store.authData.drivinglicenceType,
    onChange: ({ id, name }) => store.set({ drivinglicenceType: name, drivinglicenceTypeID: id ?? '' }),
  }),
  row('input', {
    ...field('certificationAuthority'),
    label: 'authentication.stoc190_1',
    placeholder: 'authentication.stoc193',
    setting: settingOf('certificationAuthority'),
    isChineseInput: true,
    multiline: true,
  }),
  row('date', {
    ...field('driverRegDate'),
    label: 'authentication.stoc205',
    placeholder: 'authentication.stoc211',
    setting: settingOf('DriverRegDate'),
  }),
  row('date', {
    ...field('driverLicenseStrTime'),
    label: 'authentication.stoc217',
    placeholder: 'authentication.stoc222',
    setting: settingOf('driverLicenseStrTime'),
  }),
  row('date', {
    ...field('driverLicenseEndTime'),
    ...validUntil,
    label: 'authentication.stoc229',
    placeholder: 'authentication.stoc235',
    setting: settingOf('driverLicenseEndTime'),
  }),
];

export const qualificationRows = (store: Store, { field } = store) => [
  row('input', {
    ...field('workQualificationNo'),
    label: 'authentication.stoc243',
    placeholder: 'authentication.stoc246',
    setting: settingOf('driverCertificateNumber'),
  }),
  row('picker', {
    serverName: 'qualificationType',
    label: 'authentication.stoc258',
    placeholder: 'authentication.stoc260',
    ...pickedUnder('qualificationType'),
    entries: () => PickerDataStore.qualificationTypeList,
    select: () => store.authData.qualificationType_Text,
    onChange: ({ id, name }) => store.set({ qualificationType: id, qualificationType_Text: name }),
  }),
  row('pickerAddr', {
    serverName: 'workQualificationeAddress',
    label: 'authentication.stoc273_1',
    placeholder: 'authentication.stoc278',
    setting: settingOf('WorkQualificationeAddress'),
    numberOfLines: 2,
    value: () => Tools.addrArray(store.authData.areaName),
    onChange: (region) => store.set({ areaName: Tools.margeAddr(region).areaName }),
  }),
  row('input', {
    ...field('workQualificationeAddress'),
    label: 'authentication.stoc286',
    placeholder: 'authentication.stoc289',
    setting: settingOf('WorkQualificationeAddress'),
    isChineseInput: true,
    multiline: true,
  }),
  row('date', {
    ...field('workQualificationeStrTime'),
    label: 'authentication.stoc301',
    placeholder: 'authentication.stoc307',
    setting: settingOf('workQualificationeStrTime'),
  }),
  row('date', {
    ...field('workQualificationeEndTime'),
    ...yearsAhead,
    label: 'authentication.stoc314',
    placeholder: 'authentication.stoc320_1',
    setting: settingOf('workQualificationeEndTime'),
  }),
];

const ofExtension = ({ field }: Store, name: keyof DriverExtension) => ({
  ...field(name),
  serverName: `DriverExtInput.${name}`,
});

/** The periods of further education and of the assessment of conduct. */
export const periodRows = (store: Store) => [
  row('date', {
    ...ofExtension(store, 'continuingEducationStrTime'),
    label: 'authentication.stoc327',
    placeholder: 'authentication.stoc332',
    setting: settingOf('ContinuingEducationTime'),
  }),
  row('date', {
    ...ofExtension(store, 'continuingEducationEndTime'),
    ...yearsAhead,
    label: 'authentication.stoc339_1',
    placeholder: 'authentication.stoc345',
    setting: settingOf('ContinuingEducationTime'),
  }),
  row('date', {
    ...ofExtension(store, 'sincerityAssessmentStrTime'),
    label: 'authentication.stoc352',
    placeholder: 'authentication.stoc357',
    setting: settingOf('SincerityAssessmentTime'),
  }),
  row('date', {
    ...ofExtension(store, 'sincerityAssessmentEndTime'),
    ...yearsAhead,
    label: 'authentication.stoc364_1',
    placeholder: 'authentication.stoc370_1',
    setting: settingOf('SincerityAssessmentTime'),
  }),
];
