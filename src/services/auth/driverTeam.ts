import { client, get, post } from '@/network/operation';

/** The captain of a team that the driver belongs to. */
export interface CarCaptain {
  driverTeamId: string;
  driverTeamOfDriverId: string;
  name?: string;
  loginAccountName?: string;
}

export const DriverTeamServiceProxy = client('Auth/DriverTeam', {
  addDriverTeam: post(),
  isExitDriverTeam: get().result(),
  getAppDriverTeamList: get('Condition.AuditState', 'Condition.SearchKey', 'SkipCount', 'MaxResultCount').result(),
  updateDriverTeamStatus: post().body().result(),
  getDriverTeamAudteStatusList: get(
    'Condition.SearchKey',
    'Condition.AuditState',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  updateDriverStatus: post().body().result(),
  getDriverTeamData: get('DriverId', 'IsDefaultReceiver').result(),
  getDriverTeamInfo: get('DriverId', 'IsDefaultReceiver').result(),
  applyDriverTeam: post().body(),
  isExitDriverApplyTeam: get('driverTeamId').result(),
  isApplyTeamDriver: get().result(),
  getAvailableDriverTeam: get('DriverId!', 'DriverTeamId!').result(),
  getAuditingCount: get().result(),
  unbindDriverTeam: post().body(),
  unbindDriverTeamByDriver: post().body(),
  unbindDriverTeamByTeam: post().body(),
  getDriverQuitDetail: get('DriverId!', 'DriverTeamId!').result(),
  getDrverTeamList: get('Condition.AuditState!', 'SkipCount', 'MaxResultCount').result(),
  insertDriverCollection: post().body(),
  getDriverCollection: get('driverId').result(),
  getDriveTeamListByDriverId: get('driverId').result<CarCaptain[]>(),
  getDriveTeamListByDriverIdList: get('DriverIdList').result(),
  getAgmentInfo: get('DriverId!', 'DriverTeamId!').result(),
  getAddTeamCount: get('driverId').result(),
  getWechatList: get('Condition.Key', 'SkipCount', 'MaxResultCount').result(),
});
