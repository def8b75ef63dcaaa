import { action, observable, runInAction } from 'mobx';
import { Keyboard } from 'react-native';
import { CommonRequest } from '@/config/CommonRequest';
import { CodeTypeEnum, KIVScope } from '@/config/enums/account';
import { text } from '@/i18n/TranslateFactory';
import { buildSettings } from '@/platform/buildSettings';
import { StorageKeys, StorageUtil } from '@/platform/StorageUtil';
import { Toast } from '@/platform/toast';
import { weChatLogin } from '@/platform/weChatLogin';
import { AuthApi } from '@/services/facades';
import { LoginStore } from '@/stores/account/LoginStore';
import { LoginTypeStore } from '@/stores/account/LoginTypeStore';
import { showServerAddress } from './ServerAddressDialog';

export const PASSWORD_TAB = 0;
export const CODE_TAB = 1;

/** What is typed on the login screen. */
export class LoginForm {
  @observable accessor phone = LoginStore.mobile;
  @observable accessor password = '';
  @observable accessor code = '';
  /** Where the user may choose between password and code. */
  @observable accessor tab = PASSWORD_TAB;
  /** The agreements are accepted. */
  @observable accessor isAgreed = false;
  @observable accessor isSupportWXLogin = false;

  get needs() {
    return LoginTypeStore.needs(this.tab);
  }

  @action set(fields: Partial<Pick<LoginForm, 'phone' | 'password' | 'code' | 'tab' | 'isAgreed'>>) {
    Object.assign(this, fields);
  }

  /** The phone number of the last login, unless the user is typing already. */
  async loadPhone(): Promise<void> {
    const before = this.phone;
    const phone = await StorageUtil.getStringData(StorageKeys.PHONE_KEY).catch(() => before);
    if (this.phone === before) this.set({ phone });
  }

  /** Whether both the platform and this phone can log in with WeChat. */
  async loadWeChat(): Promise<void> {
    const key = await AuthApi.getLoginService()
      .getCodeTypeKey(CodeTypeEnum.WechatSet)
      .catch(() => '');
    const isSupported = Boolean(key) && (await weChatLogin.isSupported().catch(() => false));
    runInAction(() => (this.isSupportWXLogin = isSupported));
  }

  sendCode = (): Promise<boolean> => CommonRequest.sendVerifyCode(this.phone, KIVScope.EnterpriseLogon);

  login = (): void => {
    if (LoginStore.isLoggingIn) return;
    Keyboard.dismiss();
    const { phone, code, password, tab } = this;
    const { addressAccess } = buildSettings;
    if (!this.isAgreed) {
      Toast.info(text('appLogisticsHint:toast.agreeprivacy'));
    } else if (password && phone === addressAccess.phone && password === addressAccess.password) {
      showServerAddress();
    } else LoginStore.login(phone, code, password, tab, true);
  };
}
