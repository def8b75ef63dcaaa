import { client, get, post } from '@/network/operation';

export const SettingServiceProxy = client('Bill/Setting', {
  getSetting: get('SettingName', 'Key').result(),
  getSettingByTop: get('SettingName', 'Key').result(),
  getAllSettingByTop: get().result(),
  getPromoterSetting: get().result(),
  getSettingByOrgcode: get('Orgcode', 'SettingName', 'Key').result(),
  getRoleSettingItemByEnterpriseId: get('EnterpriseId', 'SettingKey').result(),
  getFormatSetting: get().result(),
  isUseTrackReporting: get().result(),
  getTaxCalculation: get().result(),
  getDriverSetting: get().result(),
  getLogisticsSetting: get().result(),
  getDriverTaxSetting: get().result(),
  getSettingFields: get().result(),
  saveSettingFields: post().body(),
  initSettingFields: get('force'),
  getDefaultSettingFields: get().result(),
  getMySmallChangeSetting: get('SettleAccountType', 'IsBatchPay').result(),
  getAddValueClientConfig: get('input').result(),
});
