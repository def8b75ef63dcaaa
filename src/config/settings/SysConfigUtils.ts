import { observable, runInAction } from 'mobx';
import { ApiUrlSettings } from '@/network/serviceConfig';
import { take } from '@/network/take';
import { buildSettings } from '@/platform/buildSettings';
import type { SysConfig } from '@/services/auth/configuration';
import { AuthApi } from '@/services/facades';
import { connectedStores } from '../connectedStores';

const isAddress = (text: string | undefined): text is string => /^https?:\/\//.test(text ?? '');

/** The platform's own configuration: its addresses, its version and what it offers. */
export class SysConfigUtils {
  @observable static accessor serviceURL = '';
  @observable static accessor sysVersion = '';
  static clientID = '';

  static async getSysConfig(callback?: (answer: SysConfig) => void) {
    let answer: SysConfig | null | undefined;
    const hasCome = await take(AuthApi.getSysConfigService().getSysConfig(), (config) => (answer = config));
    if (answer) callback?.(answer);
    this.initInfoData(answer);
    // One without a version isn't whole: it is asked for again, and nobody waits for it.
    return hasCome && !this.sysVersion ? 'excused' : hasCome;
  }

  static initInfoData(answer?: SysConfig | null): void {
    const config = answer?.SysConfigObj;
    if (!config) return this.fixUrlConfig();
    const { LoginStore, LoginTypeStore, OilCardStore, PayStore } = connectedStores;
    runInAction(() => {
      this.clientID = config.clientID ?? '';
      LoginStore.isOpenCreditRating = config.isOpenCreditRating ?? false;
      OilCardStore.setIsOpenOilCard(config.isOpenOilCard ?? false);
      PayStore.setOpenPay(config.isOpenWallet ?? false);
      if (isAddress(config.serviceURL)) ApiUrlSettings.setWebUrl(config.serviceURL);
      if (isAddress(config.apiServiceURL)) ApiUrlSettings.setApiUrl(config.apiServiceURL);
      this.serviceURL = config.serviceURL ?? '';
      this.sysVersion = config.sysVersion ?? '';
      LoginTypeStore.setLoginType(answer.LoginValidType);
    });
  }

  /** Has the service layer agree with the addresses that it holds. */
  static fixUrlConfig(): void {
    ApiUrlSettings.setWebUrl(ApiUrlSettings.WEB_API);
    ApiUrlSettings.setApiUrl(ApiUrlSettings.APP_API);
  }

  static setServiceURL(url: string): void {
    runInAction(() => (this.serviceURL = url));
  }

  static getServiceURL(): string {
    return this.serviceURL || buildSettings.webApi;
  }

  static setSysVersion(version: string): void {
    runInAction(() => (this.sysVersion = version));
  }

  static getSysVersion(): string {
    return this.sysVersion;
  }
}
