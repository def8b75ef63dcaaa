import type { AuditState } from '@/config/enums/certification';
import type { Sex } from '@/config/enums/drivers';
import type { CertificateTypeEnum, ShipOwnerAscriptionType } from '@/config/enums/ships';
import { client, get, post, del } from '@/network/operation';
import type { Page } from '../page';
import type { FleetCertification, FleetMember } from './certification';

/** What the ship owner's form holds. Pictures are file ids. */
export interface ShipOwnerRecord extends FleetCertification {
  id: string;
  auditState: AuditState;
  refuseInfo: string;
  /** False in every body: a record that is only viewed isn't sent. */
  isDetails?: boolean;
  isBelongLogin: boolean;
  /** The owner's phone number. */
  loginAccountName: string;
  name: string;
  sex: Sex;
  sexName: string;
  idNo: string;
  idNoFaceURL: string;
  idNoBackURL: string;
  idCardStrTime: string;
  idCardEndTime: string;
  certificateNo: string;
  certificateType: CertificateTypeEnum | '';
  authority: string;
  jobCategoryName: string;
  qianFaStrDate: string;
  qianFaEndDate: string;
  ascriptionName: string;
  ascriptionEnterpriseID?: string;
  ascriptionEnterpriseOrgCode?: string;
}

export interface ShipOwnerDetail extends Partial<ShipOwnerRecord> {
  id: string;
  sex_Text?: string;
  idCardStrTime_Str?: string;
  idCardEndTime_Str?: string;
  qianFaStrDate_Str?: string;
  qianFaEndDate_Str?: string;
}

export const ShipOwnerServiceServiceProxy = client('Auth/ShipOwnerService', {
  craeteShipOwner: post().body<ShipOwnerRecord>().result(),
  submitShipOwner: post().body().result(),
  getShipOwnerDetailById: get('id').result<ShipOwnerDetail>(),
  updateShipOwner: post().body(),
  updateAppShipOwner: post().body<ShipOwnerRecord>(),
  getCurrentShipOwner: get().result(),
  getAppCarrierBindShipOwnerList: get('Condition.SearchKey', 'Condition.ShipId', 'SkipCount', 'MaxResultCount').result<
    Page<{ driverId: string; shipOwnerName?: string }>
  >(),
  getListJobName: get('type!').result(),
});

/** A ship owner who works with the enterprise. */
export interface FleetShipOwner extends FleetMember {
  name?: string;
  loginAccountName?: string;
  ascriptionType?: ShipOwnerAscriptionType;
}

/** A ship owner who works with no enterprise yet. */
export interface FreeShipOwner {
  id: string;
  shipOwnerName?: string;
  loginAccountName?: string;
}

export const AvailableShipOwnerServiceServiceProxy = client('Auth/AvailableShipOwnerService', {
  getNoUseShipOwnerListNew: get('Condition.ShipOwnerName', 'SkipCount', 'MaxResultCount').result<Page<FreeShipOwner>>(),
  addAvailableShipOwner: post().body<{ shipOwnerID: string }>(),
  getCarrierShipOwnerList: get(
    'Condition.AuditState',
    'Condition.AscriptionType',
    'Condition.SearchType',
    'Condition.SearchVal',
    'Condition.BindShips',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<FleetShipOwner>>(),
  removAvailableShipOwner: del('id!').result(),
  getAvailableShipOwnerByOrgCode: get(
    'Condition.Key',
    'Condition.BindPlateNumber',
    'Condition.IsDai!',
    'Condition.EnterpriseId',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getAppBindShipOwnerList: get('Condition.ShipId', 'SkipCount', 'MaxResultCount').result<
    Page<{ shipOwnerId: string; shipOwnerName?: string }>
  >(),
});
