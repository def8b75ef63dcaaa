import { action, observable, observableRef, runInAction, when } from 'mobx';
import { GlobalConstants } from '@/config/GlobalConstants';
import { GlobalData } from '@/config/settings/GlobalData';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { isLessSafe } from '@/network/serviceConfig';
import { openInBrowser } from '@/platform/browser';
import { BuildConfig, buildSettings } from '@/platform/buildSettings';
import { hotUpdate } from '@/platform/hotUpdate';
import { restart } from '@/platform/restart';
import { Toast } from '@/platform/toast';
import { findStorePage } from './appStore';
import { VersionApi, type VersionAnswer } from './VersionApi';

/** Whom a script package is for, and what it brings. */
interface PackageData {
  readonly role?: string;
  readonly isAllUpdate?: boolean;
  readonly targetClients?: readonly string[];
  readonly des?: string;
}

/** A newer app, to be installed by the phone. */
export interface AppOffer extends Pick<VersionAnswer, 'appVersion' | 'updateInfo' | 'downloadUrl'> {
  readonly isMandatory: boolean;
}

/** An update is offered even when its description is no text. */
const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

const tell = (key: TextKey) => Toast.info(text(key));

/** The newer versions that wait: of the app itself, which the phone installs, and of its script alone. */
class HotUpdate {
  /** There is a newer app. */
  @observable accessor isAppUpdate = false;
  /** It waits for the user's decision. */
  @observableRef accessor appOffer: AppOffer | undefined;

  /** A script package waits for the user's decision. */
  @observable accessor isUpdate = false;
  @observable accessor isUpdating = false;
  /** The package did not arrive whole. */
  @observable accessor hasFailed = false;
  /** The user can't do without it. */
  @observable accessor force = false;
  @observableRef accessor updateData: PackageData = {};
  /** Percent; nothing when the size of the package is unknown. */
  @observable accessor downProgress: number | undefined = 0;

  @observable private accessor mayRestart = false;
  /** What can wait is offered once a run. */
  private wasAppOffered = false;
  private wasRefused = false;

  /** Tells whether the version service has answered. `manual`: the user asks, and hears what came of it. */
  async checkUpdate(manual = false): Promise<boolean> {
    if (BuildConfig.loginType === 1) return true;
    GlobalData.setVersionCode(buildSettings.currentVersion);
    if (GlobalConstants.isIOS) {
      await this.checkStore(manual);
      return true;
    }
    const [hasAnswered] = await Promise.all([this.checkApp(manual), this.checkHotUpdate(manual)]);
    return hasAnswered;
  }

  private async checkStore(manual: boolean): Promise<void> {
    if (this.wasAppOffered && !manual) return;
    const page = await findStorePage();
    if (!page) return;
    this.wasAppOffered = true;
    await openInBrowser(page).catch(() => {});
  }

  private async checkApp(manual: boolean): Promise<boolean> {
    const { role, product, clientKey } = buildSettings;
    const currentVersion = GlobalData.getVersionCode();
    const outcome = await VersionApi.autoUpdate({ currentVersion, role, product, clientKey });
    if ('error' in outcome) {
      if (manual) tell('appLogisticsHint:toast.versionnotobtained');
      return false;
    }
    if (outcome.data?.code === 1) this.applyVersion(outcome.data, manual);
    return true;
  }

  @action private applyVersion(answer: VersionAnswer, manual: boolean) {
    const { forceUpdate: isMandatory = false, isCanUpdate = false, appVersion, updateInfo, downloadUrl } = answer;
    this.isAppUpdate = isMandatory || isCanUpdate;
    if (!this.isAppUpdate) {
      this.appOffer = undefined;
      if (manual) tell('appLogisticsHint:toast.currentlythelatestversion');
    } else if (isMandatory || manual || this.appOffer || !this.wasAppOffered) {
      this.wasAppOffered = true;
      this.appOffer = {
        isMandatory,
        appVersion: textOf(appVersion),
        updateInfo: textOf(updateInfo),
        downloadUrl: textOf(downloadUrl),
      };
    }
  }

  @action closeAppOffer() {
    this.appOffer = undefined;
  }

  /** Hands the package to the phone, which fetches it and installs what bears the signature of this app. */
  async installApp(): Promise<void> {
    if (!this.appOffer) return;
    const { downloadUrl = '', isMandatory } = this.appOffer;
    const service = buildSettings.auto_update_url;
    try {
      const address = new URL(downloadUrl, service).href;
      if (isLessSafe(address, service)) throw new Error('A package over http');
      await openInBrowser(address);
    } catch {
      tell('appLogisticsHint:toast.versionnotobtained');
      return;
    }
    if (!isMandatory) this.closeAppOffer();
  }

  private async checkHotUpdate(manual: boolean): Promise<void> {
    if (!buildSettings.is_update) return;
    if (hotUpdate.label) GlobalData.setJsVersionCode(hotUpdate.label);
    // A check that fails is made again the next time.
    if (!this.isUpdating) await this.checkScriptUpdate(manual).catch(() => {});
  }

  private async checkScriptUpdate(manual: boolean): Promise<void> {
    const newer = await hotUpdate.check();
    runInAction(() => {
      // One that has been taken back can't be fetched: who must have it could never leave the offer.
      if (!newer) return void (this.isUpdate = false);
      this.force = newer.isMandatory;
      const { data } = JSON.parse(newer.description) as { data?: PackageData };
      if (!data || data.role !== buildSettings.role) return;
      this.updateData = data;
      const isForThisApp = data.isAllUpdate || data.targetClients?.includes(buildSettings.appName);
      if (isForThisApp && (newer.isMandatory || manual || !this.wasRefused)) this.setUpdate();
    });
  }

  @action setUpdate() {
    this.isUpdate = true;
  }

  /** The user refuses the package, or lets it arrive behind the scenes. */
  @action closeUpdate() {
    this.isUpdate = false;
    this.wasRefused = true;
  }

  /** Fetches the package and starts the app anew with it. Who has closed the offer meanwhile gets it with the next start. */
  async syncImmediate(): Promise<void> {
    runInAction(() => {
      this.isUpdating = true;
      this.hasFailed = false;
      this.downProgress = 0;
    });
    try {
      await hotUpdate.download((received, total) => this.syncDownloadDidProgress(received, total));
      if (!this.isUpdate) return;
      runInAction(() => (this.isUpdate = false));
      await when(() => this.mayRestart);
      // One that can't restart runs it with the next start.
      await restart().catch(() => {});
    } catch {
      runInAction(() => (this.hasFailed = true));
    } finally {
      runInAction(() => (this.isUpdating = false));
    }
  }

  @action private syncDownloadDidProgress(received: number, total: number) {
    this.downProgress = total > 0 ? (received / total) * 100 : undefined;
  }

  /** The user has accepted the privacy agreement: nothing is lost by a restart. */
  @action allowRestart() {
    this.mayRestart = true;
  }
}

export const HotUpdateStore = new HotUpdate();
