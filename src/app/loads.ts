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
import type { Wiring } from '@/platform/wiring';
import { LoginStore } from '@/stores/account/LoginStore';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import { AuthStore } from '@/stores/certification/AuthStore';
import { HubClient } from '@/stores/message/HubClient';
import { MessageStore } from '@/stores/message/MessageStore';
import { AdvertisementStore } from '@/stores/mine/AdvertisementStore';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import { PayStore } from '@/stores/pay/PayStore';
import { CreditStore } from '@/stores/settlement/CreditStore';
import { TaxStore } from '@/stores/settlement/TaxStore';
import { AppSettingUtils } from '@/stores/shell/AppSettingUtils';
import { HotUpdateStore } from '@/stores/update/HotUpdateStore';

const entering: readonly Occasion[] = ['start', 'login'];
const configured: readonly Occasion[] = [...entering, 'clientConfigChanged'];

const hasRecord = () => LoginStore.hasRecord;
const isCertified = () => AuthStore.isInBusiness;

/** All that the app counts on, and when it is asked for. Stores are named inside functions only, as in the wiring. */
export const loads: Wiring['loads'] = {
  ofPlatform: [
    { on: ['start'], ask: () => StartPage.waitForTexts(TranslateFactory.getNetworkData()), isAside: true },
    { on: ['start', 'settingsChanged', 'settingsMissed'], ask: () => ServerConfigStore.getServerConfig() },
    {
      on: ['start'],
      ask: () => AdvertisementStore.getAdvertisement((images) => StartPage.showAdvertising(images)),
      waitsFor: () => ServerConfigStore.isOpenAdvertise,
      isAside: true,
    },
    { on: configured, ask: () => GetAppInfoUtils.getAppInfo() },
    { on: configured, ask: () => SysConfigUtils.getSysConfig() },
    { on: [...entering, 'versionChanged', 'foreground'], ask: () => HotUpdateStore.checkUpdate(), isAside: true },
  ],
  ofAccount: [
    // The account. A login asks for the record by itself.
    { on: ['start', 'accountChanged'], ask: () => LoginStore.reloadAccount() },
    { on: ['accountKnown'], ask: () => LoginStore.getPatternSet() },
    { on: ['accountKnown'], ask: () => LoginStore.getRoleLimit() },
    { on: ['record'], ask: () => AuthStore.getAuthInfo() },
    { on: ['record', 'settingsChanged'], ask: () => ServerConfigStore.getRoleSetting(), waitsFor: hasRecord },

    // Messages
    { on: [...entering, 'foreground'], ask: () => HubClient.connect(ApiTokenService.getToken()), isAside: true },
    { on: entering, ask: () => MessageStore.getNotReadMessageNum(), isAside: true },

    // Settings
    { on: [...configured, 'settingsChanged', 'settingsMissed'], ask: () => BusinessSettingStore.fetchAllSettings() },
    { on: configured, ask: () => PickerDataStore.getDataDictionaries() },
    { on: configured, ask: () => AppSettingUtils.checkInitialPassword(), isAside: true },
    { on: configured, ask: () => AppSettingUtils.getCustomerTemps() },
    { on: [...configured, 'fieldsChanged'], ask: () => AuthFieldSettingStore.getServerConfig() },
    { on: configured, ask: () => MallSettingStore.getMallSetting() },
    { on: entering, ask: () => CommonRequest.download_city(), isAside: true },

    // Money
    { on: entering, ask: () => TaxStore.refreshTaxSetting(), waitsFor: hasRecord, isAside: true },
    {
      on: [...entering, 'settingsChanged', 'settingsMissed'],
      ask: () => PayNodeStore.catView(),
      waitsFor: hasRecord,
      isAside: true,
    },
    { on: entering, ask: () => CreditStore.getIsOpenCredit(), waitsFor: isCertified, isAside: true },
    { on: ['record'], ask: () => PayStore.getHasWallet(), waitsFor: isCertified, isAside: true },
    { on: ['unseenChange'], ask: () => PayStore.getBalance(), waitsFor: () => PayStore.isOpenPay, isAside: true },
  ],
};
