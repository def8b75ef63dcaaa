import { action, actionBound, computed, observable, observableRef, runInAction, when } from 'mobx';
import type { ImageSourcePropType } from 'react-native';
import { connectedStores } from '@/config/connectedStores';
import { KIVScope, RoleEnum, TerminalType, TerminalWxType } from '@/config/enums/account';
import { AuditState } from '@/config/enums/certification';
import { SourceOrderImplementWay } from '@/config/enums/plans';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import { GlobalData } from '@/config/settings/GlobalData';
import { Images } from '@/config/pictures/images';
import { Regular } from '@/config/rules/Regular';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { StartPage } from '@/config/settings/StartPage';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Encrypt } from '@/network/aes';
import { ApiTokenService } from '@/network/ApiTokenService';
import { endLogin, onLoginEnd } from '@/network/loginSession';
import { tellRefusal } from '@/network/tellRefusal';
import { TimeoutRetry } from '@/network/TimeoutRetry';
import type { AppEvents } from '@/platform/AppEventBus';
import { BugsnagHelper } from '@/platform/crashReporter';
import { deviceText } from '@/platform/device';
import { Push } from '@/platform/push';
import { Actions } from '@/platform/router';
import { StorageKeys, StorageUtil } from '@/platform/StorageUtil';
import { Toast } from '@/platform/toast';
import { weChatLogin } from '@/platform/weChatLogin';
import { wired } from '@/platform/wiring';
import type { UserInfo } from '@/services/auth/account';
import type { LoginAnswer, WechatLogin } from '@/services/auth/login';
import type { Promoter } from '@/services/auth/promoter';
import type { RoleLimit } from '@/services/auth/role';
import type { PatternSet } from '@/services/bill/patternSet';
import { AuthApi, BillReview } from '@/services/facades';
import { getImageUrl, ImageFileType, uploadFile } from '@/services/files';
import { AuthStore } from '@/stores/certification/AuthStore';
import { LoginTypeStore } from './LoginTypeStore';
import { PromoterSettingStore } from './PromoterSettingStore';

/** A choice of plans, as the shipper's plan list filters them. */
export interface PlanMenuEntry {
  readonly title: string;
  readonly value: SourceOrderImplementWay;
}

export interface RegistrationForm {
  phone: string;
  checkcode: string;
  pwd: string;
  /** The tab index that the login after the registration uses. */
  loginType: number;
  recommendCode: string;
  isCheckAgree: boolean;
}

type Load = (token: string) => unknown;

declare module '@/platform/wiring' {
  interface Wiring {
    /** What the other stores load for an account. */
    accountLoads: {
      /** After a login, and when the app starts with a stored token. */
      readonly withToken: readonly Load[];
      /** After a login alone. */
      readonly afterLogin: readonly Load[];
    };
  }
}

/** Offers to change an expired password. */
type ExpiryPrompt = (answers: { onCancel: () => void }) => void;

/** The main tab screen opens after this time, even if the account's settings are still on their way. */
const PATIENCE = 4000;

/** A store that fails must not keep the others from loading, nor the user from coming in. */
function startAll(loads: readonly Load[]): void {
  for (const load of loads) {
    try {
      load(ApiTokenService.getToken());
    } catch (error) {
      BugsnagHelper.notify(error as Error);
    }
  }
}

const refuse = (key: TextKey): undefined => void Toast.fail(text(key));

/** Tells what the server found wrong with the input, and passes it on. */
const refused = (reason: unknown): never => {
  tellRefusal(reason);
  throw reason;
};

/** Shows a message for as long as the request takes. */
function send<Answer>(key: TextKey, request: () => Promise<Answer>): Promise<Answer> {
  const loading = Toast.loading(text(key));
  return request()
    .catch(refused)
    .finally(() => loading.hide());
}

/** Who is logged in, and the way in and out. */
class Login {
  /** Phone number of this login, or of the last. */
  @observable accessor mobile = '';
  loginId = '';
  /** Of somebody whom WeChat knows and the platform does not yet. */
  openId = '';

  @observableRef accessor userInfo: Partial<UserInfo> = {};
  @observableRef accessor patternSet: PatternSet = {};
  @observableRef accessor roleLimit: Partial<RoleLimit> = {};
  /** A stored file, or the picture on the phone that is about to become one. */
  @observable accessor headUrl = '';
  /** The platform's switch: credit scores are shown. */
  @observable accessor isOpenCreditRating = false;

  /** From the request until the account is in, has been refused or is asked for a new password. */
  @observable accessor isLoggingIn = false;
  /** The login screen stands over another one, to which the login leads back. */
  @observable accessor showBack = false;
  callBack?: () => void;
  showPasswordIsExpireModal?: ExpiryPrompt;

  /** Checks the input and builds the request. */
  login = (mobileNo: string, smsCode: string, password: string, tab = 0, isSentNow = false) => {
    const needs = LoginTypeStore.needs(tab);
    if (!mobileNo) return refuse('appLogisticsHint:toast.pleaseaccount');
    if (needs.password && !password) return refuse('appLogisticsHint:toast.pleasepassword');
    if (needs.code && !smsCode) return refuse('appLogisticsHint:toast.pleasecode');

    const holder = this.loginRequest(mobileNo, () =>
      AuthApi.getLoginService().postLogin({
        terminalName: deviceText(),
        mobileNo,
        scope: KIVScope.EnterpriseLogon,
        terminal: TerminalType.App,
        isDriver: '2',
        ...(needs.code && { smsCode }),
        ...(needs.password && { password: Encrypt(password) }),
      }),
    );
    if (isSentNow) holder.requestPromise().then(holder.dealResponse, () => {});
    return holder;
  };

  /** A login as a request button runs it: busy until the account is in. */
  private loginRequest(phone: string, request: () => Promise<LoginAnswer>) {
    return {
      requestPromise: async () => {
        this.begin();
        try {
          const answer = await send('appLogisticsHint:toast.loggingin', request);
          if (!answer?.tokenValue) throw refuse('appLogisticsHint:toast.servicebusy');
          return answer;
        } catch (reason) {
          this.setLoggingIn(false);
          throw reason;
        }
      },
      dealResponse: (answer: LoginAnswer) => {
        this.handleAfterLogin(answer, phone);
        return when(() => !this.isLoggingIn);
      },
    };
  }

  /** Whoever is still logged in, or was half-way, leaves nothing behind; the server ends that login with the new one. */
  @action private begin() {
    if (ApiTokenService.getToken()) this.cleanUserInfo();
    this.isLoggingIn = true;
  }

  @action private setLoggingIn(isLoggingIn: boolean) {
    this.isLoggingIn = isLoggingIn;
  }

  /** Follows every login. WeChat tells no phone number: the account record does. */
  @actionBound handleAfterLogin({ tokenValue }: LoginAnswer, phone: string): void {
    this.begin();
    this.openId = '';
    ApiTokenService.setToken(tokenValue);
    if (phone) this.setMobile(phone);

    // Half a login, without permissions or live events, would pass for a whole one behind the login screen.
    const stop = (reason?: unknown) => {
      if (ApiTokenService.getToken() !== tokenValue) return;
      tellRefusal(reason);
      this.cleanUserInfo();
    };
    const service = AuthApi.getLoginService();
    this.getUserInfo(() => {
      if (!phone) this.setMobile(this.mobile);
      service.checkUserPasswordExpire().then((answer) => {
        if (!answer?.passwordIsExpire) return this.getUserInfoAfter(tokenValue);
        this.setLoggingIn(false);
        this.showPasswordIsExpireModal?.({ onCancel: () => void this.getUserInfoAfter(tokenValue) });
      }, stop);
    }, stop);
  }

  /** The account is in, unless its login has ended while the user was asked about the password. */
  private async getUserInfoAfter(token: string): Promise<void> {
    if (ApiTokenService.getToken() !== token) return;
    this.setLoggingIn(true);
    Toast.success(text('appLogisticsHint:toast.loginsuccessful'));
    const startTab = this.commonRequestWithToken();
    startAll(wired().accountLoads.afterLogin);
    Push.setAlias(this.mobile, 6);
    await Promise.race([startTab, new Promise((resolve) => setTimeout(resolve, PATIENCE))]);
    if (ApiTokenService.getToken() === token) this.leaveLoginScreen();
  }

  /** The login screen goes, with all that it has opened. Who has moved on by now is left alone. */
  @action private leaveLoginScreen() {
    const { stack } = Actions;
    const { showBack, callBack } = this;
    const index = stack.findLastIndex(({ key }) => key === 'LoginScreen');
    if (index > 0 && showBack) Actions.pop(stack.length - index);
    else if (index >= 0) Actions.reset('MainScreen', { selectedTab: this.selectIndex });
    this.setLoginBack(false);
    this.isLoggingIn = false;
    callBack?.();
  }

  /** Loads what a token opens. Settles when the account's start tab is known, or could not be had. */
  commonRequestWithToken(): Promise<void> {
    const startTab = this.getPatternSet();
    startAll(wired().accountLoads.withToken);
    return startTab;
  }

  /** Loads the account record. The callback runs once the account's permissions are in force, too. */
  getUserInfo(callback?: (record: UserInfo) => void, errorCallback?: (reason?: unknown) => void): void {
    TimeoutRetry.handleRetry({
      requestPromise: () => AuthApi.getAccountService().getUserInfo(),
      callback: (record: UserInfo | null) =>
        record ? this.applyUserInfo(record, callback, errorCallback) : errorCallback?.(),
      errorCallback,
    });
  }

  @action private applyUserInfo(
    record: UserInfo,
    callback?: (record: UserInfo) => void,
    errorCallback?: (reason?: unknown) => void,
  ): void {
    this.headUrl = record.headPicture ?? '';
    this.userInfo = record;
    this.mobile = record.accountName ?? '';
    this.loginId = record.loginId ?? '';
    const isDriver = (record.driverState || AuditState.None) !== AuditState.None;
    const role = this.getAuthType();
    GlobalData.setIsDriverAccount(isDriver);
    GlobalData.setAudited(role);
    connectedStores.PayStore.getHasWallet();
    if (isDriver) return callback?.(record);
    void AuthStore.setEnterpriseId(record.enterpriseId || AuthStore.enterpriseId);
    if (AuthStore.enterpriseId) AuthStore.getAuthInfo();
    if (role === RoleEnum.None) callback?.(record);
    else GetUserAppLimitStore.getUserAppLimit(() => callback?.(record), errorCallback);
    ServerConfigStore.getRoleSetting();
  }

  /** The side of the business for which the account is certified; until that is known, the one of the last time. */
  getAuthType(): RoleEnum {
    const isShipper = this.userInfo.shipperState === AuditState.Audited;
    const isCarrier = this.userInfo.carrierState === AuditState.Audited;
    if (isShipper && isCarrier) return RoleEnum.CarrierAndBroker;
    if (isCarrier) return RoleEnum.Carrier;
    if (isShipper) return RoleEnum.Broker;
    return GlobalData.getAudited() || RoleEnum.None;
  }

  /** Loads how the account does business. Settles when its start tab is known, or could not be had. */
  async getPatternSet(): Promise<void> {
    AuthApi.getRoleService()
      .getCurrentRoleLimit()
      .then(
        (limit) => runInAction(() => (this.roleLimit = limit ?? {})),
        () => {},
      );
    if (this.getAuthType() !== RoleEnum.None) {
      await new Promise<void>((resolve) =>
        TimeoutRetry.handleRetry({
          requestPromise: () => BillReview.getPatternSetService().getPatternSet(),
          callback: (patternSet: PatternSet | null) => {
            runInAction(() => (this.patternSet = patternSet ?? {}));
            resolve();
          },
          errorCallback: () => resolve(),
        }),
      );
    }
    this.initArray();
  }

  /** Hands on what the pattern set says. */
  @action private initArray() {
    const { sourceOrderSet } = this.patternSet;
    if (sourceOrderSet) {
      GetUserAppLimitStore.CarrierBidding = sourceOrderSet.carrierBidding ?? false;
      GetUserAppLimitStore.ShipperAppFirstPage = Math.max(0, sourceOrderSet.shipperAppFirstPage ?? 0);
    }
    StartPage.endTabChoice();
  }

  /** The tab on which the main tab screen opens: 0 plans, 1 orders, 2 the place of the publish button. */
  @computed get selectIndex(): number {
    const { SourceOrderIndexForShipper: hasPlans, isHasOrder, ShipperAppFirstPage } = GetUserAppLimitStore;
    if (isHasOrder && (!hasPlans || ShipperAppFirstPage === 1)) return 1;
    return hasPlans ? 0 : 2;
  }

  /** The kinds of plans that this account may have, for the plan list to choose from. */
  @computed get selectItem(): readonly [{ type: 'title'; selectedIndex: number; data: readonly PlanMenuEntry[] }] {
    const { delegatePlatform, assignCarrier, carrierBidding, assignDrvier } = this.patternSet.sourceOrderSet ?? {};
    const { enterpriseOrgCode } = this.userInfo;
    const isOfPlatform = !enterpriseOrgCode || enterpriseOrgCode === GlobalData.getOrgCode();
    const sendsDrivers = assignDrvier && this.getAuthType() === RoleEnum.CarrierAndBroker;
    const entries: [isOffered: boolean | undefined, title: TextKey, value: SourceOrderImplementWay][] = [
      [true, 'account.log_70', SourceOrderImplementWay.None],
      [delegatePlatform && !isOfPlatform, 'account.log_454', SourceOrderImplementWay.Delegate],
      [assignCarrier, 'account.log_460', SourceOrderImplementWay.Assign],
      [carrierBidding, 'account.log_466', SourceOrderImplementWay.Bidding],
      [sendsDrivers, 'account.log_476', SourceOrderImplementWay.Scramble],
      [sendsDrivers, 'account.log_486', SourceOrderImplementWay.Driver],
    ];
    const data = entries.filter(([isOffered]) => isOffered).map(([, title, value]) => ({ title: text(title), value }));
    return [{ type: 'title', selectedIndex: 0, data }];
  }

  /** The next start and the next login begin with this phone number. */
  @action setMobile(phone: string) {
    this.mobile = phone;
    StorageUtil.saveStringData(StorageKeys.PHONE_KEY, phone);
  }

  setPasswordIsExpireModal(prompt: ExpiryPrompt | undefined) {
    this.showPasswordIsExpireModal = prompt;
  }

  @action setLoginBack(showBack: boolean, callBack?: () => void) {
    this.callBack = callBack;
    this.showBack = showBack;
  }

  threePartLogin(): void {
    weChatLogin.start();
  }

  /** WeChat has told who the user is: they are logged in, or bind a phone number first. */
  wxLogin = async ({ wxCode }: AppEvents['wxLoginEvent'][0]): Promise<void> => {
    if (this.isLoggingIn) return;
    this.begin();
    const identity = await send('appLogisticsHint:toast.loggingin', () =>
      AuthApi.getLoginService().getWxOpenId(wxCode, TerminalWxType.Enterprise, ''),
    ).catch(() => undefined);
    this.setLoggingIn(false);
    // Who has moved on by now is left alone.
    if (!identity || Actions.currentScene !== 'LoginScreen') return;
    const openId = identity.openId ?? '';
    if (identity.haveUser) {
      const { requestPromise, dealResponse } = this.weChatRequest({ openId }, '');
      await requestPromise().then(dealResponse, () => {});
    } else {
      this.openId = openId;
      Actions.open('WXBindPhoe');
    }
  };

  /** Binds the phone number to the WeChat user and logs in. */
  wxSmsLogin = (accountName: string, code: string) =>
    this.weChatRequest({ openId: this.openId, accountName, scope: KIVScope.Logon, code }, accountName);

  private weChatRequest(who: Pick<WechatLogin, 'openId' | 'accountName' | 'scope' | 'code'>, phone: string) {
    return this.loginRequest(phone, () =>
      AuthApi.getLoginService().wxLogin({
        ...who,
        terminalWxType: TerminalWxType.Enterprise,
        terminal: TerminalType.App,
        isDriver: '',
      }),
    );
  }

  /** Creates the account and logs in. Settles when the account has been created or refused. */
  registerAccount = async (form: RegistrationForm): Promise<void> => {
    const { phone, checkcode, pwd, loginType, isCheckAgree } = form;
    if (!phone) return refuse('appLogisticsHint:toast.pleaseaccount');
    if (!checkcode) return refuse('appLogisticsHint:toast.pleasecode');
    if (!pwd) return refuse('appLogisticsHint:toast.pleasepassword');
    if (!isCheckAgree) return refuse('appLogisticsHint:toast.pleaseagreement');
    const code = PromoterSettingStore.open ? form.recommendCode : '';
    if (code && !Regular.recommendCode(code)) return;
    try {
      await send('appLogisticsHint:toast.waiting', () =>
        AuthApi.getAccountService().registerAccount({
          accountName: phone,
          smsCode: checkcode,
          password: Encrypt(pwd),
          scope: KIVScope.EnterpriseRegister,
          isDriver: '2',
          code,
        }),
      );
    } catch {
      return;
    }
    Toast.success(text('appLogisticsHint:toast.successfulregistration'));
    if (Actions.currentScene === 'RegScreen') Actions.pop();
    // Who went back and has logged in by now is left alone.
    if (this.isLoggingIn || ApiTokenService.getToken()) return;
    this.setMobile(phone);
    this.login(phone, '', pwd, loginType, true);
  };

  /** Sets a new password for somebody who has forgotten theirs. */
  findPwd = ({ phone, checkcode, passwrod }: { phone: string; checkcode: string; passwrod: string }) => ({
    requestPromise: () =>
      send('appLogisticsHint:toast.changingpassword', () =>
        AuthApi.getAccountService().findPwd({
          accountName: phone,
          smsCode: checkcode,
          newPassword: Encrypt(passwrod),
          scope: KIVScope.ResetPassword,
          isDriver: '2',
        }),
      ),
    dealResponse: () => {
      Toast.success(text('appLogisticsHint:toast.passwordchangedsuccessfully'));
      Actions.reset('LoginScreen');
    },
  });

  /** The new password asks for a new login. */
  updateAccountPwd = ({ oldpwd, newpwd }: { oldpwd: string; newpwd: string }) => ({
    requestPromise: () =>
      AuthApi.getAccountService()
        .updateAccountPwd({ oldPassword: Encrypt(oldpwd), newPassword: Encrypt(newpwd), isDriver: '2' })
        .catch(refused),
    dealResponse: () => {
      Toast.success(text('appLogisticsHint:toast.changedsuccessfully'));
      this.cleanUserInfo();
      Actions.reset('LoginScreen');
    },
  });

  /** Shows whose promoter code it is, or says that it is nobody's. */
  validatePromoterCodeAndRetrunInfos = async (
    code: string,
    modal?: { showModal(info: Promoter): void } | null,
  ): Promise<void> => {
    if (!Regular.recommendCode(code)) return;
    try {
      const promoters = await AuthApi.getPromoterService().validatePromoterCodeAndRetrunInfos(code);
      if (promoters?.[0]) modal?.showModal(promoters[0]);
      else Toast.fail(text('appLogisticsHint:toast.promotioncodeinvalid'));
    } catch (reason) {
      tellRefusal(reason);
    }
  };

  @action setHeadUrl(url: string) {
    this.headUrl = url;
  }

  /** Puts the picked picture in the place of the account's; when that fails, the old one is back. */
  async uploadHead(imagePath: string, fileName: string): Promise<void> {
    const headPicture = await uploadFile({
      imagePath,
      name: fileName,
      imageFileType: ImageFileType.Normal,
      photoScope: KIVScope.HeadPic,
      loadingTips: text('appLogisticsHint:toast.pictureuploading'),
      isCancelToastTip: true,
    });
    if (headPicture) {
      const record = { id: this.userInfo.accountId ?? '', headPicture };
      const saved = () => {
        runInAction(() => (this.userInfo = { ...this.userInfo, headPicture }));
        Toast.success(text('account.log_574'));
      };
      await AuthApi.getAccountService().updateAccountHeadPicture(record).then(saved, tellRefusal);
    }
    this.setHeadUrl(this.userInfo.headPicture ?? '');
  }

  @computed get getHeadUrl(): ImageSourcePropType {
    if (!this.headUrl) return Images.icon_my_defautp;
    return { uri: getImageUrl(ImageFileType.Normal, this.headUrl, 'icon') };
  }

  /** Logs out at once; the server hears of it with the token that ends. */
  loginOut = (isPopOnly = false): void => {
    if (isPopOnly) Actions.pop();
    else Actions.reset('LoginScreen');
    AuthApi.getLoginService()
      .loginOut()
      .catch(() => {});
    this.cleanUserInfo();
  };

  /** Ends the login on this phone: all stores forget the account. */
  cleanUserInfo = endLogin;

  /** Forgets the account; the fields of its record stay, and are empty. The phone number serves the next login. */
  @action clearData() {
    const fields = Object.keys(this.userInfo).map((field) => [field, '']);
    this.userInfo = Object.fromEntries(fields) as Partial<UserInfo>;
    this.patternSet = {};
    this.roleLimit = {};
    this.headUrl = this.loginId = this.openId = '';
    this.isLoggingIn = false;
    for (const key of [StorageKeys.enterpriseIdKey, StorageKeys.AgreenId]) StorageUtil.clearData(key);
    Push.deleteAlias(7);
  }
}

export const LoginStore = new Login();

onLoginEnd(() => LoginStore.clearData());
