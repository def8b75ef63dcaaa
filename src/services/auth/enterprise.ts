import type { AuditState, CreateChannel, EnterpriseAuthTypeEnum } from '@/config/enums/certification';
import type { ManagerFeeTypeEnum } from '@/config/enums/fees';
import { client, get, post } from '@/network/operation';
import type { Page } from '../page';
import type { Region } from './area';
import type { CustomAttachment, ParentOrganisation } from './certification';

/** What every kind of certification asks for. Pictures are file ids. */
export interface Certification extends ParentOrganisation {
  enterpriseId: string;
  oldAuthTypeEnum: EnterpriseAuthTypeEnum;
  createChannel?: CreateChannel;
  auditState: AuditState;
  refuseInfo: string;
  name: string;
  contactPhone: string;
  idCardPositive: string;
  idCardSide: string;
  legalpersonIDNo: string;
  legalpersonIdCardEndTime: string;
  /** Number of the bank account. */
  verification: string;
  bankOutlets: string;
  /** Sent again with a revision. */
  id?: string;
  roleId?: string;
}

export interface NaturalPersonCertification extends Certification {
  enterpriseAuthType: EnterpriseAuthTypeEnum;
  loginAccountName: string;
}

export interface ShipperCertification extends Certification, Region {
  authTypeEnum: EnterpriseAuthTypeEnum;
  contact: string;
  legalpersonName: string;
  socialCreditCode: string;
  address: string;
  registerDate: string;
  businesslicenseURL: string;
  businesslicenseEndTime: string;
  openPermit: string;
  propertyEnclosure: string;
  propertyEnclosureName: string;
  idCardAddress: string;
  tickeTel: string;
  tickeAddress: string;
  tickeRemark: string;
  customAttachment: CustomAttachment[];
}

/** The pages of the road transport licence. */
export interface TransportLicence {
  transportationlicenseBackURL?: string;
  businessNameURL?: string;
  branchAndAddressUrl?: string;
  changeRecordUrl?: string;
  inspectionRecordUrl?: string;
  noticeStatementUrl?: string;
  transportationlicenseStrTime?: string;
  transportationlicenseEndTime?: string;
  inspectionRecordStrTime?: string;
  inspectionRecordEndTime?: string;
}

export interface CarrierCertification extends ShipperCertification, TransportLicence {
  transportationlicenseURL: string;
  transportationlicenseNo: string;
  interRoadTransport: boolean;
  /** That of the record which a revision replaces, false without one. */
  timestamp?: string | false;
  /** Both only from a carrier that also ships. */
  accountID?: string;
  carrierExtInput?: TransportLicence;
}

/** The enterprise's own record. The forms continue with it and with that of the role. */
export interface EnterpriseInfo extends Partial<CarrierCertification> {
  name?: string;
  orgcode?: string;
  loginAccountName?: string;
  enterpriseAuthType?: EnterpriseAuthTypeEnum;
  enterpriseAuthType_Text?: string;
}

export interface RoleCertification extends Partial<CarrierCertification> {
  auditState?: AuditState;
  auditState_Text?: string;
}

export interface EnterpriseDetail {
  enterpriseDetail?: EnterpriseInfo;
  shipperDetail?: RoleCertification;
  carrierDetail?: RoleCertification;
  /** Names of the certificates that run out. */
  cardTips?: string;
}

/** An enterprise that is not yet among the shipper's carriers. */
export interface NewCarrier {
  id: string;
  name?: string;
  areaName?: string;
  address?: string;
  contact?: string;
  contactPhone?: string;
}

/** A shipper for whom the account may publish. */
export interface AgentShipper {
  id: string;
  enterPriseName?: string;
  orgCode?: string;
  certificationRole?: string;
  carrierState?: AuditState;
  shipperState?: AuditState;
  isPlatformCarrier?: boolean;
  isAgentCarrier?: boolean;
}

export interface ManagementExpense {
  /** "none", "fixMoney" or "rate". */
  managerFeeType?: ManagerFeeTypeEnum;
  /** Yuan or percent. */
  managementExpense: number;
}

export interface EnterpriseStatistics {
  /** Its keys are the groups that may be notified: "1" partners, "2" all enterprises of the platform. */
  type?: Record<string, unknown>;
  enterpriseTimelyNotifiy?: boolean;
}

export interface BasicTotal {
  driverCount: number;
  carCount: number;
  shipCount: number;
  shipOwnerCount: number;
}

export interface OperatingOrganisation {
  id: string;
  name?: string;
  orgcode?: string;
  parentID?: string;
  /** Province first, joined by "-". */
  areaName?: string;
  createTime?: string;
  address?: string;
  contact?: string;
  contactPhone?: string;
  childrens?: OperatingOrganisation[];
}

export interface OrganisationTree {
  nodes?: OperatingOrganisation[];
}

export const EnterpriseServiceProxy = client('Auth/Enterprise', {
  getEnterpriseDetail: get('EnterpriseId', 'OrgCode').result<EnterpriseDetail | null>(),
  createAvailableCarrier: post().body<{ enterpriseID: string; belongEnterpriseId?: string }>(),
  getNoUseEnterpriseList: get(
    'Condition.Name',
    'Condition.IsDai!',
    'Condition.EnterpriseId',
    'Condition.AgentorgCode',
    'Condition.EnterpriseOrg',
    'Condition.Roles',
    'Condition.UUId',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<NewCarrier>>(),
  getTaxRate: get('EnterpriseOrgCode!', 'PartnerEnterpriseId').result<{ taxRate: number }>(),
  getTaxRateByPlatform: get('enterpriseId').result<number | null>(),
  getStatementPlatformTaxRate: get('EnterpriseId', 'ConsignmentId').result<number>(),
  getScoreByEnterpriseId: get('id').result(),
  getAgentShipper: get('Condition.name', 'SkipCount', 'MaxResultCount').result<Page<AgentShipper>>(),
  getIsOpenManagementExpense: get().result<boolean>(),
  getRpcEnterpriseExpense: get('Enterpriseid!', 'OrgCode!').result<ManagementExpense>(),
  getWechatEnterpriseList: get('Condition.Key', 'SkipCount', 'MaxResultCount').result(),
  wechatUpdateStatus: post().body(),
  getEnterpriseStatistics: get().result<EnterpriseStatistics>(),
  getBasicTotal: get().result<BasicTotal>(),
  getDriverBelongEnterprise: get('ParentId!', 'SearchKey').result(),
  getEnterPriseReporting: get('consignmentId!').result(),
  getOperatorList: get('havePlatform').result<OrganisationTree>(),
  getOperatorListHaveStop: get('havePlatform').result(),
  updateCarrierAndPass: post().body(),
  updateCarrierRefuse: post().body(),
  submitCarrier: post().body<CarrierCertification>().result<string>(),
  reSubmitCarrier: post().body<CarrierCertification>().undeclaredResult<string>(),
  submitNaturalPerson: post().body<NaturalPersonCertification>().undeclaredResult<string>(),
  reSubmitNaturalPerson: post().body<NaturalPersonCertification>().undeclaredResult<string>(),
  updatetNaturalAndPass: post().body(),
  updateNaturalRefuse: post().body(),
  updateShipperAndPass: post().body(),
  updateShipperRefuse: post().body(),
  submitShipper: post().body<ShipperCertification>().result<string>(),
  reSubmitShipper: post().body<ShipperCertification>().undeclaredResult<string>(),
  updateShipperAndCarrier: post().body(),
  auditShipperAndCarrier: post().body(),
  reSubmitShipperAndCarrier: post().body<CarrierCertification>().undeclaredResult<string>(),
  submitShipperAndCarrier: post().body<CarrierCertification>().result<string>(),
});

export interface EnterpriseCredit {
  /** Still to be had. */
  balance?: number;
  usedMoeny?: number;
}

export const EnterpriseCreditServiceProxy = client('Auth/EnterpriseCredit', {
  getAppEnterPriseCredit: get('enterpriseId').result<EnterpriseCredit>(),
  getEnterpriseBalance: get().result(),
  getIsOpenCredit: get().result<boolean>(),
});
