import { CommonRequest } from '@/config/CommonRequest';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { GetAppInfoUtils } from '@/config/settings/GetAppInfoUtils';
import { MallSettingStore } from '@/config/settings/MallSettingStore';
import { PickerDataStore } from '@/config/settings/PickerData';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { StartPage } from '@/config/settings/StartPage';
import { SysConfigUtils } from '@/config/settings/SysConfigUtils';
import { TranslateFactory } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import type { Occasion } from '@/network/Loads';
import { Actions } from '@/platform/router';
import type { Wiring } from '@/platform/wiring';
import { LoginStore } from '@/stores/account/LoginStore';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import { AuthStore } from '@/stores/certification/AuthStore';
import { HubClient } from '@/stores/message/HubClient';
import { MessageStore } from '@/stores/message/MessageStore';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import { PayStore } from '@/stores/pay/PayStore';
import { CreditStore } from '@/stores/settlement/CreditStore';
import { TaxStore } from '@/stores/settlement/TaxStore';
import { AppSettingUtils } from '@/stores/shell/AppSettingUtils';

const entering: readonly Occasion[] = ['start', 'login'];
const configured: readonly Occasion[] = [...entering, 'clientConfigChanged'];

const hasRecord = () => !!LoginStore.userInfo.accountName;
const isCertified = () => AuthStore.isAuthed;

/** From here on the line keeps itself open. */
function openHubLine() {
  HubClient.connect(ApiTokenService.getToken());
  return true;
}

/** All that the app counts on, and when it is asked for. Stores are named inside functions only, as in the wiring. */
export const loads: Wiring['loads'] = {
  ofPlatform: [
    { on: ['start'], ask: () => StartPage.waitForTexts(TranslateFactory.getNetworkData()) },
    {
      on: ['start', 'settingsChanged'],
      ask: () => ServerConfigStore.getServerConfig(Actions.currentScene === 'SplashScene'),
    },
    { on: configured, ask: () => GetAppInfoUtils.getAppInfo() },
    { on: configured, ask: () => SysConfigUtils.getSysConfig() },
  ],
  ofAccount: [
    // The account. A login asks for the record by itself.
    { on: ['start', 'accountChanged'], ask: () => LoginStore.reloadAccount() },
    { on: ['accountKnown'], ask: () => LoginStore.getPatternSet() },
    { on: ['accountKnown'], ask: () => LoginStore.getRoleLimit() },
    { on: ['record'], ask: () => AuthStore.getAuthInfo() },
    { on: ['record', 'settingsChanged'], ask: () => ServerConfigStore.getRoleSetting(), waitsFor: hasRecord },

    // Messages
    { on: entering, ask: openHubLine },
    { on: entering, ask: () => MessageStore.getNotReadMessageNum() },

    // Settings
    { on: [...configured, 'settingsChanged'], ask: () => BusinessSettingStore.fetchAllSettings() },
    { on: configured, ask: () => PickerDataStore.getDataDictionaries() },
    { on: configured, ask: () => AppSettingUtils.checkInitialPassword() },
    { on: configured, ask: () => AppSettingUtils.getCustomerTemps() },
    { on: configured, ask: () => AuthFieldSettingStore.getServerConfig() },
    { on: configured, ask: () => MallSettingStore.getMallSetting() },
    { on: entering, ask: () => CommonRequest.download_city() },

    // Money
    { on: entering, ask: () => TaxStore.refreshTaxSetting(), waitsFor: hasRecord },
    { on: entering, ask: () => PayNodeStore.catView(), waitsFor: hasRecord },
    { on: entering, ask: () => CreditStore.getIsOpenCredit(), waitsFor: isCertified },
    { on: ['record'], ask: () => PayStore.getHasWallet(), waitsFor: isCertified },
  ],
};
