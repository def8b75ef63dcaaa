import type { DriverBzOrIdCardAuditEnum, QualificationTypeEnum } from '@/config/enums/drivers';
import { client, get, post } from '@/network/operation';
import type { Page } from '../page';
import type { FleetCertification, FleetMember, ParentOrganisation } from './certification';

/** What the driver form holds. Pictures are file ids. */
export interface DriverRecord extends FleetCertification, Partial<ParentOrganisation> {
  id: string;
  /** The driver's phone number. */
  loginAccountName: string;
  name: string;
  idNo: string;
  address: string;
  idNoFaceURL: string;
  reverseOfIDCard: string;
  idNoAndDriverURL: string;
  idCardStrTime: string;
  idCardEndTime: string;
  driverPhotoURL: string;
  bankUrl: string;
  drivinglicenceType: string;
  drivinglicenceTypeID: string;
  drivinglicenceURL: string;
  drivingBacklicenceURL: string;
  driverLicenseNumber: string;
  driverLicenseStrTime: string;
  driverLicenseEndTime: string;
  driverRegDate: string;
  fileNumber: string;
  certificationAuthority: string;
  qualificationType: QualificationTypeEnum;
  qualificationType_Text: string;
  workQualificationURL: string;
  workQualificationNo: string;
  workQualificationeAddress: string;
  workQualificationeStrTime: string;
  workQualificationeEndTime: string;
  areaName: string;
  propertyEnclosure: string;
  propertyEnclosureName: string;
  partyMember: boolean;
  /** Promoter code. */
  code: string;
  ascriptionEnterpriseID: string;
  orgCode?: string;
  timestamp: string;
}

/** The pages of the qualification certificate, as a booklet or as a card. */
export interface DriverExtension {
  basicInformationUrl: string;
  bzRegistrationUrl: string;
  continuingEducationUrl: string;
  basicInformationPage: string;
  sincerityUrl: string;
  violationUrl: string;
  icQualificationUrl: string;
  icQualificationBackUrl: string;
  continuingEducationStrTime: string;
  continuingEducationEndTime: string;
  sincerityAssessmentStrTime: string;
  sincerityAssessmentEndTime: string;
  driverBzOrIdCardAudit: DriverBzOrIdCardAuditEnum;
}

export interface DriverCertification extends DriverRecord {
  driverExtInput: DriverExtension;
  /** Both only with a revision. */
  driverID?: string;
  isCarrierOper?: boolean;
}

export interface DriverDetail extends Partial<DriverRecord & FleetMember> {
  id: string;
  isBelongLogin?: boolean;
  sex_Text?: string;
  ascriptionTypeName?: string;
  ascriptionType_Text?: string;
  orderReceivStatus_Text?: string;
  orderRate?: string | number;
  driverLicenseStrTime_Str?: string;
  driverLicenseEndTime_Str?: string;
  idCardStrTime_Str?: string;
  idCardEndTime_Str?: string;
  driverExtOutput?: Partial<DriverExtension>;
}

export interface DriverSupplement {
  /** The days on which the driver has taken orders. */
  countDuration?: number;
  /** The plates of the bound cars. */
  bindCarNumber?: string;
}

/** A driver as the fleet's lists show one. */
export interface DriverListRecord extends Partial<FleetMember> {
  id: string;
  name?: string;
  loginAccountName?: string;
  headPicture?: string;
  drivinglicenceType?: string;
  /** Describes the driver's default car. */
  defCarInfo?: string;
  score?: string | number;
}

export interface BoundCar {
  carId: string;
  plateNumber?: string;
  carType?: string;
  carryCapacity?: number;
  approvedLoadCapacity?: number;
  carLength?: number;
}

/** A driver whom an order can be given to. */
export interface AssignableDriver {
  driverId: string;
  driverName?: string;
  phone?: string;
  /** The number as it is shown. */
  phoneA?: string;
  drivinglicenceType?: string;
  socre?: string | number;
  plateNumber?: string;
  /** False when the driver can't be chosen. */
  isBind: boolean;
  /** Drives for a captain. */
  isDriverTeam?: boolean;
  carInfo?: BoundCar;
  /** The trailer. */
  guaCarInfo?: BoundCar;
}

export interface AuditedEnterprise {
  enterpriseId: string;
  enterpriseName?: string;
  orgCode?: string;
}

export interface DriverStatistics {
  /** Its keys are the groups that may be notified: "1" own drivers, "2" all of the platform, "3" carriers. */
  type?: Record<string, unknown>;
  driverTimelyNotifiy?: boolean;
}

export const DriverServiceProxy = client('Auth/Driver', {
  createAvailableDriver: post().body<{ driverID: string }>(),
  createEnterpriseDriver: post().body<DriverCertification>(),
  getAvailableDriverList: get('Condition.AuditState', 'Condition.Text', 'SkipCount', 'MaxResultCount').result<
    Page<DriverListRecord>
  >(),
  getCurrentDriver: get().result(),
  getDriverDetail: get('DriverID').result<DriverDetail>(),
  getNoUseDriverList: get('Condition.Text', 'SkipCount', 'MaxResultCount').result<Page<DriverListRecord>>(),
  submitDriver: post().body().result(),
  updateDriverData: post().body<DriverCertification>().result(),
  updateDriverPass: post().body(),
  updateDriverRefuse: post().body(),
  deleteAvailableDriver: post().body<{ ids: string[] }>().result(),
  getAuditedEnterprise: get(
    'Condition.orgCode',
    'Condition.SearchKey',
    'Condition.AscriptionEnterpriseID',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<AuditedEnterprise>>(),
  getDriverEnterpriseet: get(
    'Condition.orgCode',
    'Condition.isStart',
    'Condition.SearchKey',
    'Condition.AscriptionEnterpriseID',
    'Condition.IsHead',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getAvailableDriverByOrgCode: get(
    'Condition.Key',
    'Condition.BindPlateNumber',
    'Condition.IsHead',
    'Condition.DriveAge',
    'Condition.IsDai!',
    'Condition.EnterpriseId',
    'Condition.HasDefCar',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<{ listAvailableDriverOutput?: AssignableDriver[] }>>(),
  getCarrierDriverList: get(
    'Condition.PromoterName',
    'Condition.State',
    'Condition.SearchType',
    'Condition.SearchVal',
    'Condition.CreateChannel',
    'Condition.AscriptionType',
    'Condition.BeOverdueMonth',
    'Condition.BindPlateNumber',
    'Condition.OilCardType',
    'Condition.IsTax',
    'Condition.StrTime',
    'Condition.EndTime',
    'Condition.IdCarNo',
    'Condition.BeOverdueKey',
    'Condition.UploadStatus',
    'Condition.DrivinglicenceType',
    'Condition.EnterpriseName',
    'Condition.PartyMember',
    'Condition.IsIndividualDriver',
    'Condition.ParentOrgCode',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  updateDriverDataAndPass: post().body(),
  getDriverListBindByCarId: get(
    'Condition.SearchKey',
    'Condition.CarId',
    'Condition.EnterpriseId',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<DriverListRecord>>(),
  wechatDriverList: get('Condition.Key', 'SkipCount', 'MaxResultCount').result(),
  updateOrderRateStatus: post().body().result(),
  appDriverDetail: get('Id').result<DriverSupplement>(),
  getBindDriverList: get('Condition.CarId', 'SkipCount', 'MaxResultCount').result<Page<DriverListRecord>>(),
  getImgTops: get('DriverId', 'CarId').result<{ error?: string }[]>(),
  generateDriverAgreement: post().body().result(),
  getDriverStatistics: get().result<DriverStatistics>(),
  getRepeatedCarConfig: get().result(),
  getCertificateOut: get().result(),
  getCurrDefCar: get('driverId').result(),
  getDriverPreferFuel: get('Id').result(),
  updateDriverPreferFuel: post().body().result(),
  getCarBelongDriver: get('ParentId!', 'SearchKey').result(),
});

export const ZodiDurDriverServiceProxy = client('Auth/ZodiDurDriver', {
  getRealNameUrl: get('idCard').result(),
  checkRealName: post().as('read').result(),
});
