import { client, get, post, del } from '@/network/operation';

export const ShipOwnerServiceServiceProxy = client('Auth/ShipOwnerService', {
  craeteShipOwner: post().body().result(),
  submitShipOwner: post().body().result(),
  getShipOwnerDetailById: get('id').result(),
  updateShipOwner: post().body(),
  updateAppShipOwner: post().body(),
  getCurrentShipOwner: get().result(),
  getAppCarrierBindShipOwnerList: get(
    'Condition.SearchKey',
    'Condition.ShipId',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getListJobName: get('type!').result(),
});

export const AvailableShipOwnerServiceServiceProxy = client('Auth/AvailableShipOwnerService', {
  getNoUseShipOwnerListNew: get('Condition.ShipOwnerName', 'SkipCount', 'MaxResultCount').result(),
  addAvailableShipOwner: post().body(),
  getCarrierShipOwnerList: get(
    'Condition.AuditState',
    'Condition.AscriptionType',
    'Condition.SearchType',
    'Condition.SearchVal',
    'Condition.BindShips',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  removAvailableShipOwner: del('id!').result(),
  getAvailableShipOwnerByOrgCode: get(
    'Condition.Key',
    'Condition.BindPlateNumber',
    'Condition.IsDai!',
    'Condition.EnterpriseId',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getAppBindShipOwnerList: get('Condition.ShipId', 'SkipCount', 'MaxResultCount').result(),
});
