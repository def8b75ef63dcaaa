import { BusinessSettingStore } from '@/config/BusinessSettingStore';
import { CommonRequest } from '@/config/CommonRequest';
import { GetAppInfoUtils } from '@/config/GetAppInfoUtils';
import { MallSettingStore } from '@/config/MallSettingStore';
import { PickerDataStore } from '@/config/PickerData';
import { SysConfigUtils } from '@/config/SysConfigUtils';
import { ApiTokenService } from '@/network/ApiTokenService';
import { AuthApi } from '@/services/facades';
import { GlobalModalStore } from './GlobalModalStore';

const INITIAL_PASSWORD = 1;

/** An account that still has its initial password is asked to change it. */
function checkPassword() {
  AuthApi.getLoginService()
    .validInitPwd()
    .then(
      (answer) => GlobalModalStore.setIsShowSureModifyPwd(answer === INITIAL_PASSWORD),
      () => undefined,
    );
}

export const AppSettingUtils = {
  /** The settings of the platform and, with a login, those of the account. */
  getAppSetting(): void {
    void GetAppInfoUtils.getAppInfo();
    void SysConfigUtils.getSysConfig();
    if (!ApiTokenService.getToken()) return;
    BusinessSettingStore.fetchAllSettings();
    PickerDataStore.getDataDictionaries();
    checkPassword();
    void MallSettingStore.getMallSetting();
  },

  updateAppSetting(): void {
    this.getAppSetting();
    if (ApiTokenService.getToken()) CommonRequest.download_city();
  },
};
