import { observable } from 'mobx';
import { GlobalData } from '@/config/GlobalData';
import { buildSettings } from '@/platform/buildSettings';

/** The versions of the app: the installed one, and newer ones that wait. */
class HotUpdate {
  /** A script package waits for the user's decision. */
  @observable accessor isUpdate = false;
  /** There is a newer app to install. */
  @observable accessor isAppUpdate = false;

  checkUpdate(): void {
    GlobalData.setVersionCode(buildSettings.currentVersion);
  }
}

export const HotUpdateStore = new HotUpdate();
