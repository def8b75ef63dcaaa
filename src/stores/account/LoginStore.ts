import { action, actionBound, computed, observable, observableRef, runInAction, when } from 'mobx';
import type { ImageSourcePropType } from 'react-native';
import { RoleEnum } from '@/config/enums/account';
import { Images } from '@/config/pictures/images';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import { StartPage } from '@/config/settings/StartPage';
import { text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { Loads } from '@/network/Loads';
import { endLogin, onLoginEnd } from '@/network/loginSession';
import { inSameTone, quietly } from '@/network/quietly';
import { learn, take } from '@/network/take';
import { tellRefusal } from '@/network/tellRefusal';
import { TimeoutRetry } from '@/network/TimeoutRetry';
import type { AppEvents } from '@/platform/AppEventBus';
import { Push } from '@/platform/push';
import { Actions } from '@/platform/router';
import { StorageKeys, StorageUtil } from '@/platform/StorageUtil';
import { Toast } from '@/platform/toast';
import { weChatLogin } from '@/platform/weChatLogin';
import type { UserInfo } from '@/services/auth/account';
import type { LoginAnswer } from '@/services/auth/login';
import type { RoleLimit } from '@/services/auth/role';
import type { PatternSet } from '@/services/bill/patternSet';
import { AuthApi, BillReview } from '@/services/facades';
import { getImageUrl, ImageFileType } from '@/services/files';
import { handOnPatternSet, handOnRecord, loadPermissions, roleOf } from './accountRecord';
import { findPwd, saveHeadPicture, showPromoter, updateAccountPwd } from './accountRequests';
import { checkLogin, checkRegistration, type RegistrationForm } from './loginChecks';
import { getWeChatIdentity, postLogin, postRegistration, postWeChatLogin } from './loginRequests';
import { LoginTypeStore } from './LoginTypeStore';
import { planMenu, type PlanMenuEntry } from './planMenu';

/** Offers to change an expired password. */
type ExpiryPrompt = (answers: { onCancel: () => void }) => void;

/** The main tab screen opens after this time, even if the account's settings are still on their way. */
const PATIENCE = 4000;

/** Until the server has spoken. A limit that it sends without a list of points is another matter. */
const NO_RIGHTS: Partial<RoleLimit> = { limitPoints: [] };

/** The server has answered, but with nothing. */
const tellEmptyAnswer = () => Toast.fail(text('appLogisticsHint:toast.servicebusy'));

/** Who is logged in, and the way in and out. */
class Login {
  /** Phone number of this login, or of the last. */
  @observable accessor mobile = '';
  loginId = '';
  /** Of somebody whom WeChat knows and the platform does not yet. */
  openId = '';

  @observableRef accessor userInfo: Partial<UserInfo> = {};
  @observableRef accessor patternSet: PatternSet = {};
  @observableRef accessor roleLimit = NO_RIGHTS;
  /** A stored file, or the picture on the phone that is about to become one. */
  @observable accessor headUrl = '';
  /** The picture that was picked last, until it is saved. */
  private headPick?: symbol;
  private headSaving: Promise<void> = Promise.resolve();
  /** The platform's switch: credit scores are shown. */
  @observable accessor isOpenCreditRating = false;

  /** It was typed for the latest login. After a restart nobody can tell. */
  knowsPassword = false;

  /** From the request until the account is in, has been refused or is asked for a new password. */
  @observable accessor isLoggingIn = false;
  /** The login screen stands over another one, to which the login leads back. */
  @observable accessor showBack = false;
  callBack?: () => void;
  showPasswordIsExpireModal?: ExpiryPrompt;

  /** Checks the input and builds the request. */
  login = (mobileNo: string, smsCode: string, password: string, tab = 0, isSentNow = false) => {
    const credentials = checkLogin({ mobileNo, smsCode, password }, LoginTypeStore.needs(tab));
    if (!credentials) return undefined;
    const holder = this.loginRequest(mobileNo, () => postLogin(credentials), !!credentials.password);
    if (isSentNow) holder.requestPromise().then(holder.dealResponse, () => {});
    return holder;
  };

  /** A login as a request button runs it: busy until the account is in. */
  private loginRequest(phone: string, request: () => Promise<LoginAnswer>, isByPassword = false) {
    return {
      requestPromise: async () => {
        this.begin();
        this.knowsPassword = isByPassword;
        try {
          const answer = await request();
          if (answer?.tokenValue) return answer;
          throw void tellEmptyAnswer();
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
      if (reason) tellRefusal(reason);
      else tellEmptyAnswer();
      this.cleanUserInfo();
    };
    const goOn = () => void this.getUserInfoAfter(tokenValue);
    this.getUserInfo(() => {
      this.setMobile(phone || this.mobile);
      let hasFailed = false;
      TimeoutRetry.handleRetry({
        requestPromise: () =>
          AuthApi.getLoginService()
            .checkUserPasswordExpire()
            .catch((reason: unknown) => {
              // An expired password serves once more: not to be reminded of it keeps nobody out.
              if (hasFailed) return undefined;
              hasFailed = true;
              throw reason;
            }),
        callback: (answer) => {
          if (!answer?.passwordIsExpire) return goOn();
          this.setLoggingIn(false);
          this.showPasswordIsExpireModal?.({ onCancel: goOn });
        },
        errorCallback: goOn,
      });
    }, stop);
  }

  /** The account is in, unless its login has ended while the user was asked about the password. */
  private async getUserInfoAfter(token: string): Promise<void> {
    if (ApiTokenService.getToken() !== token) return;
    this.setLoggingIn(true);
    Toast.success(text('appLogisticsHint:toast.loginsuccessful'));
    const startTab = Loads.ask('accountKnown');
    void Loads.ask('login');
    Push.setAlias(this.mobile, 6);
    await Promise.race([startTab, new Promise((resolve) => setTimeout(resolve, PATIENCE))]);
    if (ApiTokenService.getToken() === token) this.leaveLoginScreen();
  }

  /** The login screen goes, with all that it has opened. Who has moved on by now is left alone. */
  @action private leaveLoginScreen() {
    const { stack } = Actions;
    const { showBack, callBack } = this;
    const index = stack.findLastIndex(({ key }) => key === 'LoginScreen');
    const below = stack[index - 1];
    // A guest's main tab screen stands on the plans, which not every account has.
    if (showBack && below && below.key !== 'MainScreen') Actions.pop(stack.length - index);
    else if (index >= 0) Actions.reset('MainScreen', { selectedTab: this.selectIndex });
    this.setLoginBack(false);
    this.isLoggingIn = false;
    callBack?.();
  }

  /** Loads the account record. The callback runs once the account's permissions are in force, too. */
  getUserInfo(callback?: (record: UserInfo) => void, errorCallback?: (reason?: unknown) => void): void {
    TimeoutRetry.handleRetry({
      requestPromise: () => AuthApi.getAccountService().getUserInfo(),
      callback: (record: UserInfo | null) => {
        if (!record) return errorCallback?.();
        const role = this.getAuthType();
        this.applyUserInfo(record);
        TimeoutRetry.handleRetry({
          // Outside a login the app asks for them by itself, too, and has told of a failure.
          requestPromise: errorCallback ? loadPermissions : () => quietly(loadPermissions),
          callback: () => callback?.(record),
          errorCallback,
        });
        // The hub has not been heard. A login asks for all that follows by itself.
        if (this.getAuthType() !== role && !this.isLoggingIn) void Loads.ask('accountChanged');
        Loads.hurry();
      },
      errorCallback,
    });
  }

  /** Asks once for the record and the permissions, and tells whether both have come. */
  async reloadAccount() {
    const goOn = inSameTone();
    const record = await AuthApi.getAccountService()
      .getUserInfo()
      .catch(() => undefined);
    if (!record) {
      StartPage.endTabChoice();
      return false;
    }
    goOn(() => this.applyUserInfo(record));
    const hasPermissions = await take(goOn(loadPermissions), () => {});
    // Who has been refused them may still have a role.
    if (hasPermissions) void goOn(() => Loads.ask('accountKnown'));
    else StartPage.endTabChoice();
    return hasPermissions;
  }

  @action private applyUserInfo(record: UserInfo): void {
    if (!this.headPick) this.headUrl = record.headPicture ?? '';
    this.userInfo = record;
    this.mobile = record.accountName ?? '';
    this.loginId = record.loginId ?? '';
    handOnRecord(record);
  }

  /** An account that has left leaves its fields behind, all empty. */
  @computed get hasRecord(): boolean {
    return Object.values(this.userInfo).some((value) => value !== '');
  }

  getAuthType(): RoleEnum {
    return roleOf(this.userInfo);
  }

  /** Loads how the account does business, from which its start tab follows. */
  async getPatternSet() {
    const isKnown =
      this.getAuthType() === RoleEnum.None
        ? learn('patternSet')
        : await take(
            BillReview.getPatternSetService().getPatternSet(),
            (patternSet) => {
              this.patternSet = patternSet ?? {};
              handOnPatternSet(this.patternSet);
            },
            'patternSet',
          );
    StartPage.endTabChoice();
    return isKnown;
  }

  getRoleLimit() {
    return take(AuthApi.getRoleService().getCurrentRoleLimit(), (limit) => (this.roleLimit = limit ?? {}), 'role');
  }

  /** The tab on which the main tab screen opens: 0 plans, 1 orders, 2 the place of the publish button. */
  @computed get selectIndex(): number {
    const { SourceOrderIndexForShipper: hasPlans, isHasOrder, ShipperAppFirstPage } = GetUserAppLimitStore;
    if (isHasOrder && (!hasPlans || ShipperAppFirstPage === 1)) return 1;
    return hasPlans ? 0 : 2;
  }

  /** The kinds of plans that this account may have, for the plan list to choose from. */
  @computed get selectItem(): readonly [{ type: 'title'; selectedIndex: number; data: readonly PlanMenuEntry[] }] {
    return [{ type: 'title', selectedIndex: 0, data: planMenu(this.userInfo, this.getAuthType(), this.patternSet) }];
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
    // Who breaks off the authorisation brings no code.
    if (this.isLoggingIn || !wxCode) return;
    this.begin();
    const identity = await getWeChatIdentity(wxCode).catch(() => undefined);
    this.setLoggingIn(false);
    // Who has moved on by now is left alone.
    if (!identity || Actions.currentScene !== 'LoginScreen') return;
    const openId = identity.openId ?? '';
    if (identity.haveUser) {
      const { requestPromise, dealResponse } = this.loginRequest('', () => postWeChatLogin(openId));
      await requestPromise().then(dealResponse, () => {});
    } else {
      this.openId = openId;
      Actions.open('WXBindPhoe');
    }
  };

  /** Binds the phone number to the WeChat user and logs in. */
  wxSmsLogin = (accountName: string, code: string) =>
    this.loginRequest(accountName, () => postWeChatLogin(this.openId, { accountName, code }));

  /** Creates the account and logs in. Settles when the account has been created or refused. */
  registerAccount = async (typed: RegistrationForm): Promise<void> => {
    const form = checkRegistration(typed);
    if (!form) return;
    const { phone, pwd, loginType } = form;
    try {
      await postRegistration(form);
    } catch {
      return;
    }
    Toast.success(text('appLogisticsHint:toast.successfulregistration'));
    if (Actions.currentScene === 'RegScreen') Actions.pop();
    // Who went back and has logged in by now is left alone.
    if (this.isLoggingIn || ApiTokenService.getToken()) return;
    this.setMobile(phone);
    Push.setAlias(phone, 6);
    // The code of the registration opens no login.
    if (!LoginTypeStore.needs(loginType).code) this.login(phone, '', pwd, loginType, true);
  };

  findPwd = findPwd;
  updateAccountPwd = updateAccountPwd;
  validatePromoterCodeAndRetrunInfos = showPromoter;

  @action setHeadUrl(url: string) {
    this.headUrl = url;
  }

  /** Puts the picked picture in the place of the account's; when that fails, the old one is back. */
  uploadHead(imagePath: string, fileName: string): Promise<void> {
    const pick = (this.headPick = Symbol(fileName));
    const isLast = () => this.headPick === pick;
    // One after the other, or a slow one would replace what was picked after it.
    this.headSaving = this.headSaving.then(async () => {
      // The server has to be told whose it is.
      await Loads.obtain('account');
      if (!isLast()) return;
      const headPicture =
        Loads.demand('account') && (await saveHeadPicture(this.userInfo.accountId ?? '', imagePath, fileName));
      if (headPicture) runInAction(() => (this.userInfo = { ...this.userInfo, headPicture }));
      if (!isLast()) return;
      this.headPick = undefined;
      this.setHeadUrl(this.userInfo.headPicture ?? '');
    });
    return this.headSaving;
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
    this.roleLimit = NO_RIGHTS;
    this.headUrl = this.loginId = this.openId = '';
    this.isLoggingIn = this.knowsPassword = false;
    this.headPick = undefined;
    this.headSaving = Promise.resolve();
    for (const key of [StorageKeys.enterpriseIdKey, StorageKeys.AgreenId]) StorageUtil.clearData(key);
    Push.deleteAlias(7);
  }
}

export const LoginStore = new Login();

onLoginEnd(() => LoginStore.clearData());
