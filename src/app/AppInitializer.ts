import { when } from 'mobx';
import { AppState } from 'react-native';
import { ModalEnum } from '@/components/modal/ModalConfig';
import { Modals, type ModalHandle } from '@/components/modal/Modals';
import { GlobalData } from '@/config/settings/GlobalData';
import { StartPage } from '@/config/settings/StartPage';
import { type Language, TranslateFactory, text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { Loads } from '@/network/Loads';
import { NetWorkStore } from '@/network/NetWorkStore';
import { watchConnection } from '@/platform/connection';
import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import { BugsnagHelper } from '@/platform/crashReporter';
import { SignalrConnect } from '@/platform/hub';
import { Push } from '@/platform/push';
import { StorageKeys, StorageUtil } from '@/platform/StorageUtil';
import { HubClient } from '@/stores/message/HubClient';
import { HubEventDispatcher } from '@/stores/message/HubEventDispatcher';
import type { ShowPushModal } from '@/stores/message/hubHandlers';

/** The user's language; one that can't be read leaves the default. */
async function restoreLanguage(): Promise<void> {
  const language = await StorageUtil.getObjectData<Language>(StorageKeys.LANGUAGE).catch(() => undefined);
  if (language && language.name) TranslateFactory.setCurLan(language);
}

/** Notifications reach this phone under the number of its last login. */
async function restorePushAlias(): Promise<void> {
  const phone = await StorageUtil.getStringData(StorageKeys.PHONE_KEY).catch(() => '');
  if (phone) Push.setAlias(phone, 6);
}

let pushNotice: ModalHandle | undefined;

/** A notice over everything, which the user can only confirm. It goes with the login that it is about. */
const showPushModal: ShowPushModal = (content, onSubmit) => {
  const token = ApiTokenService.getToken();
  pushNotice?.hide();
  const notice = Modals.show(
    {
      type: ModalEnum.Alert,
      title: text('app.app_86'),
      content,
      onSubmit,
      backdropPressToClose: false,
      blankBackPress: false,
    },
    'every',
  );
  pushNotice = notice;
  void when(() => !notice.isShown || ApiTokenService.getToken() !== token).then(notice.hide);
};

function resume(): void {
  void ApiTokenService.syncToken().then(() => Loads.ask('foreground'));
  Loads.hurry();
  AppEventBus.emit(AppEvent.foreground);
}

export const AppInitializer = {
  /** From a loaded script to the main tab screen; everything that can goes on side by side. */
  async rootInit(): Promise<void> {
    BugsnagHelper.init();
    StartPage.begin();
    StartPage.startClocks();
    watchConnection((isConnected) => {
      NetWorkStore.updateConnectStatus(isConnected);
      AppEventBus.emit(AppEvent.networkChangeEvent, isConnected);
      // Without a network there is nothing to wait for.
      if (!isConnected) StartPage.leave();
    });
    AppState.addEventListener('change', (state) => (state === 'active' ? resume() : HubClient.noteSilence()));
    SignalrConnect.addRootRecvListner({
      receiveEvent: (message) => HubEventDispatcher.handleEvent(message.method, message, showPushModal),
    });
    void GlobalData.getAuditedFromStore();
    void GlobalData.getAreaFromStore();
    // Every request names the language and carries the token.
    await Promise.all([restoreLanguage(), ApiTokenService.syncToken()]);
    void Loads.ask('start');
    if (ApiTokenService.getToken()) void restorePushAlias();
  },
};
