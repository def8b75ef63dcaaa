import type { AuditState } from '@/config/enums/certification';
import type { CockpitTypeEnum, SealingEquipmentTypeEnum, ShipTypeEnum } from '@/config/enums/ships';
import { client, get, post } from '@/network/operation';
import type { Page } from '../page';
import type { FleetCertification, FleetMember } from './certification';

/** What the ship form holds. Pictures are file ids. */
export interface ShipRecord extends FleetCertification {
  id: string;
  auditState: AuditState;
  refuseInfo: string;
  /** False in every body: a record that is only viewed isn't sent. */
  isDetails?: boolean;
  isBelongLogin: boolean;
  shipName: string;
  englishShipName: string;
  shipNumber: string;
  shipType: ShipTypeEnum;
  shipTypeName: string;
  /** Tons. */
  loadCapacity?: string | number;
  /** The ship's MMSI. */
  tripartiteId: string;
  imo: string;
  recordingNumber: string;
  shipCertificateUrl: string;
  shipProjectUrl: string;
  certificateEnTime: string;
  ascriptionTypeName: string;
  ascriptionEnterpriseID?: string;
  ascriptionName?: string;
  parentId: string;
  orgcode?: string;
  orgcodeName: string;
  /** The form has no rows for these. */
  sealingEquipmentType?: SealingEquipmentTypeEnum;
  cockpitType?: CockpitTypeEnum;
  hasMonitor?: boolean;
  hasHole?: boolean;
}

export interface ShipDetail extends Partial<ShipRecord> {
  id: string;
}

export const ShipServiceProxy = client('Auth/Ship', {
  createShip: post().body<ShipRecord>(),
  getShipById: get('id!').result<ShipDetail>(),
  updateShipInfo: post().body<ShipRecord>(),
  submitShip: post().body(),
  updateAppShipInfo: post().body(),
  getCurrShips: get().result(),
});

/** A ship of the enterprise's fleet. */
export interface FleetShip extends FleetMember {
  shipName?: string;
}

/** A ship that belongs to no fleet yet. */
export interface FreeShip {
  id: string;
  shipName?: string;
  plateNumber?: string;
}

export interface ShipBinding {
  shipId: string;
  /** The ship owner's id. */
  driverId: string;
}

export const AvailableShipServiceProxy = client('Auth/AvailableShip', {
  getNoUseShipList: get('Condition.SearchKey', 'SkipCount', 'MaxResultCount').result<Page<FreeShip>>(),
  removeAvailableShip: post().body<string[]>().result(),
  createAvailableShip: post('shipId!'),
  getAvailableShipList: get(
    'Condition.AuditState',
    'Condition.SearchType',
    'Condition.SearchVal',
    'Condition.ShipType',
    'Condition.CreateChannel',
    'Condition.BindDriverName',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<FleetShip>>(),
  createShipBind: post().body<ShipBinding>(),
  unBindShip: post().body<ShipBinding>(),
  getAllAssignShip: get('Condition.Key', 'SkipCount', 'MaxResultCount').result(),
  getShipListByOwnerId: get().result(),
  getAvailableShipByOrgCode: get(
    'Condition.Key',
    'Condition.ShipOwnerId',
    'Condition.IsDai!',
    'Condition.EnterpriseId',
    'SkipCount',
    'MaxResultCount',
  ).result(),
});
