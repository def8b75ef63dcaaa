import { reaction } from 'mobx';
import { useEffect } from 'react';
import { useAppEvent } from '@/components/hooks';
import { CommonRequest } from '@/config/CommonRequest';
import { GlobalData } from '@/config/settings/GlobalData';
import { SysConfigUtils } from '@/config/settings/SysConfigUtils';
import { ApiTokenService } from '@/network/ApiTokenService';
import { NetWorkStore } from '@/network/NetWorkStore';
import { AppEvent } from '@/platform/AppEventBus';
import { LoginStore } from '@/stores/account/LoginStore';
import { refreshMine } from '@/stores/mine/refreshMine';
import { CreditStore } from '@/stores/settlement/CreditStore';

/** The platform's switches, on which the tab's items hang, and the credit. */
export function fatchData(isFromForeground = false): void {
  if (GlobalData.getIsDriver() || !ApiTokenService.getToken()) return;
  void SysConfigUtils.getSysConfig();
  if (!isFromForeground) void CreditStore.getIsOpenCredit();
  if (GlobalData.getArea().length === 0) void CommonRequest.download_city();
}

function handleNetworkChange(isConnected: boolean) {
  if (!isConnected || !ApiTokenService.getToken()) return;
  LoginStore.getUserInfo();
  refreshMine();
}

/** Keeps the tab fresh: when it opens, when the app comes to the front and when the network is back. */
export function useMineLoads(): void {
  useAppEvent(AppEvent.foreground, () => fatchData(true));
  useEffect(() => {
    fatchData();
    return reaction(() => NetWorkStore.isConnected, handleNetworkChange);
  }, []);
}
