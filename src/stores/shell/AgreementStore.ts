import { action, computed, observable } from 'mobx';
import { buildSettings } from '@/platform/buildSettings';
import { initNativeSdks } from '@/platform/nativeSdks';
import { Push } from '@/platform/push';
import { Actions } from '@/platform/router';
import { StorageKeys, StorageUtil } from '@/platform/StorageUtil';
import { HotUpdateStore } from '@/stores/update/HotUpdateStore';

const KEY = StorageKeys.storeKey + buildSettings.clientKey;

/** What reads the phone, or starts the app anew, waits for the user's consent. */
function startNativeServices() {
  initNativeSdks();
  Push.start();
  HotUpdateStore.allowRestart();
}

/** Whether the privacy agreement of this version has been accepted. */
class Agreement {
  @observable accessor isShowAgreement = false;

  /** It steps aside while one of its documents is read, and is back when that closes, whichever way. */
  @computed get isCanShow(): boolean {
    return this.isShowAgreement && Actions.currentScene !== 'ComAgreement';
  }

  @action setAgreementShowStatus(isShown: boolean) {
    this.isShowAgreement = isShown;
  }

  /** Asks for the consent, or starts what already has it. */
  async getHelpCenterListByOrgType(): Promise<void> {
    const accepted = await StorageUtil.getStringData(KEY).catch(() => undefined);
    if (accepted === undefined) return;
    const isAccepted = accepted === buildSettings.currentVersion;
    this.setAgreementShowStatus(!isAccepted);
    if (isAccepted) startNativeServices();
  }

  /** The user agrees. */
  handleClickKnow(): void {
    this.setAgreementShowStatus(false);
    StorageUtil.saveStringData(KEY, buildSettings.currentVersion, startNativeServices);
  }
}

export const AgreementStore = new Agreement();
