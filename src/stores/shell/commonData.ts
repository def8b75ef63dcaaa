import { reaction } from 'mobx';
import { CommonRequest } from '@/config/CommonRequest';
import { connectedStores } from '@/config/connectedStores';
import { GetAppInfoUtils } from '@/config/settings/GetAppInfoUtils';
import { GlobalData } from '@/config/settings/GlobalData';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { StartPage } from '@/config/settings/StartPage';
import { SysConfigUtils } from '@/config/settings/SysConfigUtils';
import { ApiTokenService } from '@/network/ApiTokenService';
import { NetWorkStore } from '@/network/NetWorkStore';
import { LoginStore } from '@/stores/account/LoginStore';
import { AppSettingUtils } from './AppSettingUtils';

const PAUSE = 10_000;

const isAccountPresent = () => !!LoginStore.userInfo.accountName;

/** Loads the account whose token the phone has kept, and what belongs to it. */
export function restoreAccount(): void {
  const load = () => void LoginStore.commonRequestWithToken();
  // Without its permissions the account still has messages and areas.
  LoginStore.getUserInfo(load, () => (isAccountPresent() ? load() : StartPage.endTabChoice()));
}

/** What every screen counts on. */
const commonData: readonly { readonly isPresent: () => boolean; readonly fetch: () => unknown }[] = [
  { isPresent: () => GlobalData.isAreaFromStore(), fetch: () => CommonRequest.download_city() },
  { isPresent: () => GetAppInfoUtils.isAppInfoData(), fetch: () => GetAppInfoUtils.getAppInfo() },
  {
    isPresent: () => !ApiTokenService.getToken() || isAccountPresent(),
    fetch: () => {
      restoreAccount();
      AppSettingUtils.getAppSetting();
    },
  },
  {
    isPresent: () => !ApiTokenService.getToken() || connectedStores.TaxStore.taxStoreSuccess,
    fetch: () => connectedStores.TaxStore.getTaxSetting(),
  },
  { isPresent: () => ServerConfigStore.isFetchLogisticsSetting, fetch: () => ServerConfigStore.getServerConfig() },
  { isPresent: () => SysConfigUtils.isSysConfigData(), fetch: () => SysConfigUtils.getSysConfig() },
];

let stop = () => {};

/** Asks again and again for what the start of the app could not get, until all of it is there. */
export function completeCommonData(): void {
  stop();
  const ask = () => {
    const missing = commonData.filter(({ isPresent }) => !isPresent());
    if (missing.length === 0) stop();
    else if (NetWorkStore.isConnected) missing.forEach(({ fetch }) => fetch());
  };
  const timer = setInterval(ask, PAUSE);
  // Who comes out of a tunnel doesn't wait for the next round.
  const stopWatching = reaction(() => NetWorkStore.isConnected, ask);
  stop = () => {
    clearInterval(timer);
    stopWatching();
  };
}
