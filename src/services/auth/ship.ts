import { client, get, post } from '@/network/operation';

export const ShipServiceProxy = client('Auth/Ship', {
  createShip: post().body(),
  getShipById: get('id!').result(),
  updateShipInfo: post().body(),
  submitShip: post().body(),
  updateAppShipInfo: post().body(),
  getCurrShips: get().result(),
});

export const AvailableShipServiceProxy = client('Auth/AvailableShip', {
  getNoUseShipList: get('Condition.SearchKey', 'SkipCount', 'MaxResultCount').result(),
  removeAvailableShip: post().body().result(),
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
  ).result(),
  createShipBind: post().body(),
  unBindShip: post().body(),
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
