import type { Readings } from '@/components/certification/tables';
import { CommonUtil } from '@/config/CommonUtil';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { TimeUtil } from '@/config/time/TimeUtil';
import type { Driver } from './driverRecord';

/** Of a licence with several classes, the first of these counts. */
const LEADING_CLASSES = ['A2', 'B2', 'C6', 'A3', 'B1'];

/** Nothing for a class that the platform doesn't know. */
function licenceClassOf(classType: string): Partial<Driver> {
  const name = LEADING_CLASSES.find((leading) => classType.includes(leading)) ?? classType;
  const entry = BusinessSettingStore.localObj.drivingLicenseTypeList.findLast((known) => known.name === name);
  return { drivinglicenceType: entry?.name, drivinglicenceTypeID: entry?.id };
}

/** Some licences hold for "6年", which is no day. */
function getDriverLicenseEndTime(validTo: string | undefined): string {
  const day = TimeUtil.dateIsValid(validTo);
  return validTo?.includes('年') && day.split(/[-/]/).length < 3 ? '' : day;
}

interface Reader {
  readonly isUpdateAuth: boolean;
  beforePhotos(name: 'drivinglicenceType'): string;
}

/** What each of a driver's papers fills. */
export const driverReadings = (store: Reader): Readings<Driver> => ({
  IdcardFront({ name, id, address }) {
    const idNo = CommonUtil.filterOcrData(id, '身份证号');
    return {
      ...(!store.isUpdateAuth && { name: CommonUtil.filterOcrData(name, '司机姓名'), idNo }),
      driverLicenseNumber: idNo,
      address: CommonUtil.filterOcrData(address, '身份证住址'),
    };
  },
  IdcardBack: ({ valid_from, valid_to }) => ({
    idCardStrTime: TimeUtil.dateIsValid(valid_from),
    idCardEndTime: TimeUtil.dateIsValid(valid_to),
  }),
  DriverLicense: ({ classType, issuing_authority, valid_from, valid_to, issue_date }) => ({
    certificationAuthority: CommonUtil.filterOcrData(issuing_authority, '驾驶证发证机关'),
    driverLicenseStrTime: TimeUtil.dateIsValid(valid_from),
    driverLicenseEndTime: getDriverLicenseEndTime(valid_to),
    driverRegDate: TimeUtil.dateIsValid(issue_date),
    // The class of an earlier photo, maybe of another licence, doesn't count as chosen.
    ...(!store.beforePhotos('drivinglicenceType') && licenceClassOf(classType ?? '')),
  }),
  DriverLicenseBack: ({ fileNumber }) => ({ fileNumber: CommonUtil.filterOcrData(fileNumber, '驾驶证档案编号') }),
  Certificate: ({ qualificationNo, qualificationAddress }) => ({
    workQualificationNo: CommonUtil.filterOcrData(qualificationNo, '从业资格证号'),
    workQualificationeAddress: CommonUtil.filterOcrData(qualificationAddress, '身份证住址'),
  }),
});
