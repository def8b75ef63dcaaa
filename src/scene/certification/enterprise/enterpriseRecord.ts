import { filledFrom } from '@/components/certification/CertificationRecord';
import type { Effects, Readings, Refusals } from '@/components/certification/tables';
import { CommonUtil } from '@/config/CommonUtil';
import type { EnterpriseAuthTypeEnum } from '@/config/enums/certification';
import { FieldType } from '@/config/rules/recognisedFields';
import { TimeUtil } from '@/config/time/TimeUtil';
import type { Certification, ShipperCertification } from '@/services/auth/enterprise';
import { NIL_GUID } from '@/services/nilGuid';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import { AuthStore } from '@/stores/certification/AuthStore';
import { blankApplication, dayOf, type ApplicationProps } from '../Application';

// What the records of shippers and carriers have in common.

export const blankEnterprise = (authTypeEnum: EnterpriseAuthTypeEnum): ShipperCertification => ({
  ...blankApplication(),
  authTypeEnum,
  businesslicenseURL: '',
  openPermit: '',
  contact: '',
  legalpersonName: '',
  socialCreditCode: '',
  address: '',
  registerDate: '',
  businesslicenseEndTime: '',
  propertyEnclosureName: '',
  propertyEnclosure: '',
  provinceID: NIL_GUID,
  cityID: NIL_GUID,
  districtID: NIL_GUID,
  areaName: '',
  idCardAddress: '',
  tickeTel: '',
  tickeAddress: '',
  tickeRemark: '',
  customAttachment: [],
});

/** The record that a form opens with: the server's, or for a new application a blank one of the same enterprise. */
export function openingRecord<Fields extends ShipperCertification>(
  blank: Fields,
  role: 'shipperDetail' | 'carrierDetail',
  { isFromAuth }: ApplicationProps,
): Fields {
  const { authData } = AuthStore;
  const held: Fields = Object.assign(
    { ...blank },
    filledFrom<ShipperCertification>(blank, authData?.enterpriseDetail, authData?.[role]),
  );
  const { enterpriseId, parentId, parentName, parentOrgcode } = held;
  if (isFromAuth) return { ...blank, enterpriseId, parentId, parentName, parentOrgcode };
  return {
    ...held,
    authTypeEnum: blank.authTypeEnum,
    contact: CommonUtil.getString(held.contact),
    name: CommonUtil.getString(held.name),
    legalpersonName: CommonUtil.getString(held.legalpersonName),
    registerDate: dayOf(held.registerDate),
    businesslicenseEndTime: dayOf(held.businesslicenseEndTime),
    legalpersonIdCardEndTime: dayOf(held.legalpersonIdCardEndTime),
  };
}

/** What a resubmission says besides. */
export const revisionOf = ({ enterpriseId }: Certification) => ({ id: enterpriseId, roleId: NIL_GUID });

export const enterpriseReadings: Readings<ShipperCertification> = {
  BusinessLicense: (licence) => ({
    legalpersonName: CommonUtil.filterOcrData(licence.legal_representative, FieldType.法人姓名),
    name: CommonUtil.filterOcrData(licence.name, FieldType.企业名称),
    socialCreditCode: CommonUtil.filterOcrData(licence.registration_number, FieldType.统一社会信用代码),
    address: licence.address,
    registerDate: CommonUtil.filterOcrData(licence.found_date, FieldType.营业执照注册日期),
    businesslicenseEndTime: TimeUtil.dateIsValid(licence.business_term_end),
  }),
  IdcardFront: (card) => ({
    idCardAddress: CommonUtil.filterOcrData(card.idCardAddress, FieldType.身份证住址),
    legalpersonIDNo: CommonUtil.filterOcrData(card.id, FieldType.身份证号),
  }),
  IdcardBack: (card) => ({ legalpersonIdCardEndTime: TimeUtil.dateIsValid(card.valid_to) }),
};

/** Another card may be too blurred to read: what no row shows isn't left from the one before. */
export const enterpriseEffects: Effects<ShipperCertification> = {
  idCardPositive: () => ({
    idCardAddress: '',
    ...(!AuthFieldSettingStore.IDNo.isRequired && { legalpersonIDNo: '' }),
  }),
  idCardSide: () =>
    AuthFieldSettingStore.legalPersionIdCardEndTimeConfig.isRequired ? {} : { legalpersonIdCardEndTime: '' },
};

export const enterpriseRefusals: Refusals<'businesslicenseEndTime' | 'legalpersonIdCardEndTime'> = {
  BusinesslicenseEndTime: { empties: 'businesslicenseEndTime' },
  LegalpersonIdCardEndTime: { empties: 'legalpersonIdCardEndTime' },
  RegisterDate: { requires: 'enterpriseRegisterDate' },
};
