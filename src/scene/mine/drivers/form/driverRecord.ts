/*
 * Turns the server's detail of a driver into the one flat record that the form edits, and that
 * record back into the body that is sent. The names in initDriverExt draw the line between the
 * record proper and its extension, on the way in as on the way out. The address makes a round trip
 * too: recordOf cuts it into region and street, and bodyOf joins them with a dash, so an empty
 * region gives "-street", which splitAddress can read again.
 */
import { filledFrom } from '@/components/certification/CertificationRecord';
import { DriverBzOrIdCardAuditEnum, QualificationTypeEnum } from '@/config/enums/drivers';
import { PickerDataStore } from '@/config/settings/PickerData';
import type { DriverCertification, DriverDetail, DriverExtension, DriverRecord } from '@/services/auth/driver';
import { PromoterSettingStore } from '@/stores/account/PromoterSettingStore';
import { AuthStore } from '@/stores/certification/AuthStore';
import { ownUnit, parentNameOf } from '../../units/unitForm';

/** What the form holds: the record and its extension side by side, the certificate's region apart from its street. */
export type Driver = DriverRecord & DriverExtension;

/** No page of the qualification certificate, in either of its forms. */
export const noPages = {
  basicInformationUrl: '',
  bzRegistrationUrl: '',
  continuingEducationUrl: '',
  basicInformationPage: '',
  sincerityUrl: '',
  violationUrl: '',
  icQualificationUrl: '',
  icQualificationBackUrl: '',
};

const { BzAudit, IdCardAudit } = DriverBzOrIdCardAuditEnum;

/**
 * Besides giving the blank values, the names here steer partOf: a field listed here is sent within
 * driverExtInput, any other at the top of the body. Moving a field between this object and
 * initAuthData therefore changes what is sent.
 */
const initDriverExt: DriverExtension = {
  ...noPages,
  continuingEducationStrTime: '',
  continuingEducationEndTime: '',
  sincerityAssessmentStrTime: '',
  sincerityAssessmentEndTime: '',
  driverBzOrIdCardAudit: BzAudit,
};

/**
 * In the form workQualificationeAddress holds the street alone, while the server's field of the
 * same name holds region and street together.
 */
const initAuthData: DriverRecord = {
  id: '',
  loginAccountName: '',
  name: '',
  idNo: '',
  address: '',
  idNoFaceURL: '',
  reverseOfIDCard: '',
  idNoAndDriverURL: '',
  idCardStrTime: '',
  idCardEndTime: '',
  driverPhotoURL: '',
  bankUrl: '',
  drivinglicenceType: '',
  drivinglicenceTypeID: '',
  drivinglicenceURL: '',
  drivingBacklicenceURL: '',
  driverLicenseNumber: '',
  driverLicenseStrTime: '',
  driverLicenseEndTime: '',
  driverRegDate: '',
  fileNumber: '',
  certificationAuthority: '',
  qualificationType: QualificationTypeEnum.None,
  qualificationType_Text: '',
  workQualificationURL: '',
  workQualificationNo: '',
  workQualificationeAddress: '',
  workQualificationeStrTime: '',
  workQualificationeEndTime: '',
  areaName: '',
  propertyEnclosure: '',
  propertyEnclosureName: '',
  customAttachment: [],
  partyMember: false,
  code: '',
  timestamp: '',
  ascriptionEnterpriseID: '',
};

/** The fields of the extension, or all others. */
const partOf = <Fields extends object>(fields: Fields, isExtension: boolean) =>
  Object.fromEntries(Object.entries(fields).filter(([name]) => name in initDriverExt === isExtension)) as Fields;

/** The server keeps "province-city-district-street", or "-street" without a region. A street may have dashes too. */
function splitAddress(address: string | undefined): Partial<Driver> | undefined {
  // "A-B-C-Main-5" gives the region "A-B-C" and the street "Main-5"; "-Main-5" gives no region and
  // the street "Main-5". Text that neither starts with a dash nor has three dashes, such as
  // "Main", does not match.
  const parts = /^([^-]+-[^-]*-[^-]*)?-([^]*)$/.exec(address ?? '');
  // The region's group is undefined when it took no part in the match, hence the fallback.
  return parts ? { areaName: parts[1] ?? '', workQualificationeAddress: parts[2] } : undefined;
}

/**
 * Without data this is the blank record of a new driver.
 */
export function recordOf(data: DriverDetail | undefined): Driver {
  // A new object for each call, so that assigning a field of one form's record leaves the two
  // constants as they are.
  const blank = { ...initAuthData, ...initDriverExt };
  if (!data) return blank;
  // Only the server's value is put in lower case, so the ids of the list must be in lower case to
  // match. An unlisted type leaves both id and name undefined.
  const qualification = PickerDataStore.qualificationTypeList.find(
    ({ id }) => id === data.qualificationType?.toLowerCase(),
  );
  // The split address is passed after data, which holds the undivided string under the same name.
  // An audit kind other than IdCardAudit, or a missing extension, becomes BzAudit.
  return filledFrom(
    blank,
    data,
    partOf(data.driverExtOutput ?? {}, true),
    splitAddress(data.workQualificationeAddress),
    {
      parentName: parentNameOf(data),
      driverLicenseStrTime: data.driverLicenseStrTime_Str ?? '',
      driverLicenseEndTime: data.driverLicenseEndTime_Str ?? '',
      idCardStrTime: data.idCardStrTime_Str ?? '',
      idCardEndTime: data.idCardEndTime_Str ?? '',
      qualificationType: qualification?.id,
      qualificationType_Text: qualification?.name,
      driverBzOrIdCardAudit: data.driverExtOutput?.driverBzOrIdCardAudit === IdCardAudit ? IdCardAudit : BzAudit,
    },
  );
}

/** `data`: the server's record that it replaces. */
export const bodyOf = (driver: Driver, data: DriverDetail | undefined): DriverCertification => ({
  ...partOf(driver, false),
  // A correction shows no code and changes none.
  code: data || PromoterSettingStore.open ? driver.code : '',
  workQualificationeAddress: `${driver.areaName}-${driver.workQualificationeAddress}`,
  driverExtInput: { ...initDriverExt, ...data?.driverExtOutput, ...partOf(driver, true) },
  parentId: AuthStore.parentId,
  ...(data ? { driverID: data.id, isCarrierOper: true } : ownUnit()),
});
