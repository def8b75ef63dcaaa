import { answerOf } from 'backend/faults';
import { connectPlatform } from 'backend/inProcess';
import { demoPassword } from 'backend/seed/accounts';
import { Encrypt } from '@/network/aes';
import { ApiTokenService } from '@/network/ApiTokenService';
import { HttpClient } from '@/network/HttpClient';
import { endLogin } from '@/network/loginSession';
import { ApiUrlSettings } from '@/network/serviceConfig';
import { buildSettings } from '@/platform/buildSettings';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Actions } from '@/platform/router';
import { AuthApi } from '@/services/facades';
import { BusinessSettingStore } from './BusinessSettingStore';
import type { ConnectedStores } from '../connectedStores';
import { standInStores } from '../standInStores';
import { RoleEnum } from '../enums/account';
import { FormatDecimal } from '../money/FormatDecimal';
import { GetAppInfoUtils } from './GetAppInfoUtils';
import { GetUserAppLimitStore } from './GetUserAppLimitStore';
import { GlobalData } from './GlobalData';
import {
  checkMultipleLimit,
  checkSingleLimit,
  getFinishPermission,
  getPagePermission,
  getPatternSet,
} from './limitPoints';
import { MallSettingStore } from './MallSettingStore';
import { Regular } from '../rules/Regular';
import { ServerConfigStore } from './ServerConfigStore';
import { StartPage } from './StartPage';
import { SysConfigUtils } from './SysConfigUtils';

const { settings, faults } = connectPlatform();
const carrier = '13800000002';

const LoginStore = {
  userInfo: {},
  roleLimit: {},
  patternSet: {},
  selectIndex: 1,
  isOpenCreditRating: false,
  getAuthType: () => RoleEnum.None,
} as ConnectedStores['LoginStore'];
const AuthStore = {
  shipper: true,
  shipperAndCarrier: true,
  carrier: true,
  naturalPerson: true,
  getEnterpriseId: () => '',
};
const told: [who: string, what: unknown][] = [];
const tell = (who: string) => (what?: unknown) => void told.push([who, what]);

const requests = jest.spyOn(HttpClient.prototype, 'fetch');

/** All requests and what follows from them are over. */
async function settled() {
  const nextTurn = () => new Promise((resolve) => setTimeout(resolve));
  await nextTurn();
  while (requests.mock.results.length > 0) {
    await Promise.all(requests.mock.results.splice(0).map(({ value }) => value));
    await nextTurn();
  }
}

let token: string;
const login = () => ApiTokenService.setToken(token);

beforeAll(async () => {
  BugsnagHelper.init(() => {});
  const answer = await AuthApi.getLoginService().postLogin({
    mobileNo: carrier,
    password: Encrypt(demoPassword),
    scope: 'enterpriseLogon',
    terminalName: 'test',
    terminal: 'app',
    isDriver: 'false',
  });
  token = answer.tokenValue;
  login();
  const { enterpriseId = '' } = await AuthApi.getAccountService().getUserInfo();
  standInStores({
    LoginStore,
    AuthStore: Object.assign(AuthStore, { getEnterpriseId: () => enterpriseId }),
    LoginTypeStore: { setLoginType: tell('login type') },
    OilCardStore: { setIsOpenOilCard: tell('oil card'), refreshOilCard() {} },
    PayStore: { setOpenPay: tell('wallet') } as Partial<ConnectedStores['PayStore']> as ConnectedStores['PayStore'],
    AgreementStore: { getHelpCenterListByOrgType: tell('agreement') },
  });
});

beforeEach(() => {
  told.length = 0;
  faults.clear();
  StartPage.begin();
  Actions.reset('SplashScene');
});

describe('business settings', () => {
  const { storeObj, localObj } = BusinessSettingStore;
  const set = (values: Record<string, string | null>) =>
    BusinessSettingStore.setData(Object.entries(values).map(([key, value]) => ({ settingName: '', key, value })));

  test.each([
    ['DriverScrambleAppointment', '2', { IsOpenAppointment: '2', IsOpenBidding: true }],
    ['DriverScrambleAppointment', '12', { IsOpenAppointment: '12', IsOpenBidding: false }],
    ['DriverScrambleAppointment', null, { IsOpenAppointment: '0', IsOpenBidding: false }],
    ['CarEvaluate', '0,1', { showEstimate: true, showPutEstimate: true }],
    ['CarEvaluate', '0, 1', { showEstimate: true, showPutEstimate: false }],
    ['CarEvaluate', null, { showEstimate: false, showPutEstimate: false }],
    ['OpenedVehiclesType', '10,20', { isShowShip: true }],
    ['OpenedVehiclesType', '10', { isShowShip: false }],
    ['DirverStatementKey', 'A;B;', { keyArray: ['A', 'B'] }],
    ['DirverStatementKey', 'A;;', { keyArray: ['A', ''] }],
    ['GoingLoadNode', '1', { isSkipGoingLoadNode: false }],
    ['CancellationUser', '01', { isCancellationUser: false }],
  ])('%s of %s', (key, value, fields) => {
    set({ [key]: value });
    expect(storeObj).toMatchObject(fields);
  });

  test.each([
    [{ CarLoadUpper: '35.5', ShipLoadUpper: '5000' }, 35.5, 35500, 5000],
    [{ CarLoadUpper: '', ShipLoadUpper: '' }, 99, 99000, 99000],
    [{ CarLoadUpper: '0', ShipLoadUpper: '50吨' }, 0, 99000, 50],
    [{ CarLoadUpper: null, ShipLoadUpper: null }, 99, 99000, 99],
  ])('the load limits of %j', (values, tons, carKilograms, shipTons) => {
    set(values);
    expect(localObj.maximumTonnage).toBe(tons);
    expect([GlobalData.getAuthMaximumTonnage(), GlobalData.getVessetMaximumTonnage()]).toEqual([
      carKilograms,
      shipTons,
    ]);
  });

  test('asks for a setting once, in its group, however many fields read it', () => {
    const groupsOf = (name: string) =>
      BusinessSettingStore.getSettingReqSetting().flatMap(({ settingName, key }) => (key === name ? settingName : []));
    expect([groupsOf('CarEvaluate'), groupsOf('GoingLoadNode')]).toEqual([['业务设置'], ['单据设置']]);
  });

  test('each part of a refresh arrives by itself, and a failed one changes nothing', async () => {
    login();
    BusinessSettingStore.fetchAllSettings();
    await settled();
    const { carTypeList, plateTypeList } = localObj;
    expect(storeObj).toMatchObject({ isCancellationUser: true, isShowSignCode: true, isMustSignCode: false });
    expect(carTypeList.length).toBeGreaterThan(0);

    faults.set({ on: 'dicType=carType', times: 1, answer: { status: 500 } });
    settings.changePlatform({ business: { CancellationUser: '0' } });
    BusinessSettingStore.fetchAllSettings();
    await settled();
    expect(storeObj.isCancellationUser).toBe(false);
    expect(localObj.carTypeList).toBe(carTypeList);
    expect(localObj.plateTypeList).not.toBe(plateTypeList);

    faults.set({ on: 'GetAllSettingByTop', answer: 'no connection' });
    settings.changePlatform({ business: { CancellationUser: '1' } });
    BusinessSettingStore.fetchAllSettings();
    await settled();
    expect(storeObj.isCancellationUser).toBe(false);
  });

  test('entries of a dictionary go by their alias', () => {
    const list = [
      { id: '1', name: '重型', alias: '大车' },
      { id: '2', name: '轻型', alias: '' },
    ];
    expect(BusinessSettingStore.setNameWithAlias(list).map(({ name }) => name)).toEqual(['大车', '轻型']);
    expect(list[0]!.name).toBe('重型');
  });
});

describe('server configuration', () => {
  test('reads what logistics and drivers are set to', async () => {
    settings.changePlatform({
      isOpenStorage: true,
      driver: { AuthTruckTeamWay: '1', DefaultFindGoodsOrder: '2' },
      logistics: {
        PaymentMethod: '5,4,3,2',
        BehalfOfPayMode: '',
        StartedAgreementItem: '1,5',
        AuthTypeForCarrier: '0',
      },
    });
    ServerConfigStore.getServerConfig();
    await settled();
    expect(ServerConfigStore).toMatchObject({
      isOpenStorage: true,
      isOpenAuthTruckTeamWay: true,
      defaultFindGoodsOrder: '2',
      hasAgreement: true,
      isShowIdCardNo: false,
      paymentMethod: ['balance', 'bankcard', 'oilcard', 'offonline'],
      preMethod: ['balance', 'offonline'],
    });
    expect(AuthStore).toMatchObject({ shipper: true, carrier: false });
  });

  test('balance and offline stand for an advance whatever the operator says, or when he says nothing', async () => {
    faults.answerNext('GetLogisticsSetting', { items: [{ key: 'BehalfOfPayMode', value: null }] });
    ServerConfigStore.getServerConfig();
    await settled();
    expect(ServerConfigStore.preMethod).toEqual(['balance', 'offonline']);
  });

  test('keeps the last settings of the two steps that take pictures', async () => {
    const steps = ['acceptance 1,3', 'loadable 1,9', 'acceptance 2,5', 'onRoad 1,1'].map((step) => step.split(' '));
    const items = steps.map(([currentStatus, picMaxNum]) => ({ currentStatus, picMaxNum }));
    faults.set({ on: 'GetProcessSetting', answer: answerOf({ items }) });
    void ServerConfigStore.getProcessSetting();
    await settled();
    expect([ServerConfigStore.acceptance.picMaxNum, ServerConfigStore.loadable.picMaxNum]).toEqual(['2,5', '1,9']);
  });

  test("what the account's enterprise has chosen ends with its login", async () => {
    login();
    settings.changeAccount(carrier, { role: { SourceOrderTaxValMode: '1', DriverSettleType: '2' } });
    ServerConfigStore.getRoleSetting();
    await settled();
    const { haveTaxList, notSourceTax, driverSettleType, carEvaluateTarget } = ServerConfigStore;
    expect([haveTaxList, notSourceTax, driverSettleType, carEvaluateTarget]).toEqual([
      ['不含服务费'],
      true,
      '2',
      '1,10',
    ]);

    endLogin();
    expect(ServerConfigStore).toMatchObject({ haveTaxList: [], notSourceTax: false, driverSettleType: '' });
  });
});

describe('the start page', () => {
  const start = async (isOpen: string) => {
    settings.changePlatform({ driver: { IsOpenAdvertise: isOpen } });
    ServerConfigStore.getServerConfig();
    await settled();
    return Actions.stack.map(({ key, props }) => [key, props]);
  };
  const mainScreen = [['MainScreen', { selectedTab: 1 }]];

  test('is left once for the main tab screen when advertising is off', async () => {
    endLogin();
    expect(await start('true')).toEqual(mainScreen);
    expect(told.filter(([who]) => who === 'agreement')).toHaveLength(1);
    // Whoever comes later finds the user somewhere else.
    Actions.open('LoginScreen');
    await start('False');
    StartPage.leave();
    expect(Actions.currentScene).toBe('LoginScreen');
    expect(told.filter(([who]) => who === 'agreement')).toHaveLength(1);
  });

  test.each(['first', 'last'])('waits for the start tab of an account, which comes %s', async (order) => {
    login();
    if (order === 'first') StartPage.endTabChoice();
    else expect(await start('False')).toEqual([['SplashScene', {}]]);
    if (order === 'first') await start('False');
    else StartPage.endTabChoice();
    expect(Actions.currentScene).toBe('MainScreen');
    endLogin();
  });

  test('shows advertising where there is some', async () => {
    expect(await start('True')).toEqual([['SplashScene', {}]]);
    const ADArrays = [{ imgId: '1' }];
    StartPage.showAdvertising(ADArrays);
    expect(Actions.stack).toMatchObject([{ key: 'AD', props: { ADArrays } }]);
    StartPage.endAdvertising();
    expect(Actions.currentScene).toBe('MainScreen');

    Actions.reset('SplashScene');
    StartPage.begin();
    StartPage.showAdvertising([]);
    expect(Actions.currentScene).toBe('MainScreen');
  });
});

describe('permission limits', () => {
  test('are those of the account, and refuse once it has left', async () => {
    const done = jest.fn();
    GetUserAppLimitStore.getUserAppLimit(done);
    await settled();
    expect(done).not.toHaveBeenCalled();
    expect(GetUserAppLimitStore).toMatchObject({ SourceOrderIndexForShipper: true, CarrierOrderLimitBidding: true });
    expect(GetUserAppLimitStore.TransportOrderIndexForOrder).toBeFalsy();

    login();
    settings.changeAccount(carrier, { limits: { 'CarrierOrderLimit.PublicOrder': false } });
    GetUserAppLimitStore.getUserAppLimit(done);
    await settled();
    expect(done).toHaveBeenCalledTimes(1);
    expect(GetUserAppLimitStore).toMatchObject({
      SourceOrderIndexForShipper: false,
      isHasChengYunLimit: true,
      BillReviewLimitAcceptCarrierOrder: true,
      CarrierOrderLimitPublicOrder: false,
    });
    expect(GetUserAppLimitStore.RefusedIsCar).toBe(true);

    endLogin();
    expect(GetUserAppLimitStore.SourceOrderIndexForShipper).toBe(true);
    expect(GetUserAppLimitStore.BillReviewLimitAcceptCarrierOrder).toBeUndefined();
  });

  test.each([[null], [[{ pageKey: 'ExceptionIndex', isHad: true, limitPoints: null }]]])(
    'let the login go on when the pages are %j',
    async (pages) => {
      login();
      faults.set({ on: 'GetUserAppLimit', answer: answerOf({ pages }) });
      const done = jest.fn();
      GetUserAppLimitStore.getUserAppLimit(done);
      await settled();
      expect(done).toHaveBeenCalledTimes(1);
    },
  );

  test('a point counts on its own page only, also when the page is refused', () => {
    const limitPoints = [{ key: 'SourceOrderLimit.Create', isHad: true }];
    GetUserAppLimitStore.applyPage({ pageKey: 'TransportOrderIndexForOrder', isHad: true, limitPoints });
    expect(GetUserAppLimitStore.SourceOrderLimitCreate).toBeUndefined();
    GetUserAppLimitStore.applyPage({ pageKey: 'SourceOrderIndexForShipper', isHad: false, limitPoints });
    expect(GetUserAppLimitStore).toMatchObject({ SourceOrderIndexForShipper: false, SourceOrderLimitCreate: true });
  });

  test('a role without lists may do nothing', () => {
    expect([checkSingleLimit('A'), getPagePermission(), getPatternSet()]).toEqual([false, false, [false, false]]);
    expect([checkMultipleLimit(['A']), checkMultipleLimit([])]).toEqual([false, true]);
    Object.assign(LoginStore, {
      roleLimit: { limitPoints: ['A', 'CarrierOrderLimit.ToEnd'] },
      patternSet: { carrierOrderSet: { driverScramble: true } },
    });
    expect([checkMultipleLimit(['A']), checkMultipleLimit(['A', 'a']), getFinishPermission()]).toEqual([
      true,
      false,
      true,
    ]);
    expect([getPagePermission('A'), getPatternSet()]).toEqual([false, [true, false]]);
  });
});

describe('system configuration', () => {
  test('moves the app to real addresses only', () => {
    const before = ApiUrlSettings.WEB_API;
    const configure = (serviceURL: string, apiServiceURL?: string) =>
      SysConfigUtils.initInfoData({
        SysConfigObj: { serviceURL, apiServiceURL, sysVersion: '3.1' },
        LoginValidType: '2',
      });
    configure('see http://elsewhere');
    expect([ApiUrlSettings.WEB_API, SysConfigUtils.getSysVersion()]).toEqual([before, '3.1']);
    configure('https://web.example');
    expect(ApiUrlSettings.WEB_API).toBe('https://web.example');
    const api = ApiUrlSettings.APP_API;
    const build = (['webApi', 'appApi'] as const).map((name) =>
      jest.replaceProperty(buildSettings, name, 'https://web.example'),
    );
    configure('http://web.example', 'http://api.example');
    for (const setting of build) setting.restore();
    expect([ApiUrlSettings.WEB_API, ApiUrlSettings.APP_API]).toEqual(['https://web.example', api]);
    expect(told).toContainEqual(['login type', '2']);
  });

  test('tells the stores what is open; a failed request keeps what was known', async () => {
    settings.changePlatform({ system: { isOpenOilCard: false, sysVersion: '4.0' } });
    expect(await SysConfigUtils.getSysConfig()).toBe(true);
    expect(told).toEqual([
      ['oil card', false],
      ['wallet', true],
      ['login type', '3'],
    ]);
    expect(LoginStore.isOpenCreditRating).toBe(true);
    faults.set({ on: 'GetSysConfig', answer: { body: '' } });
    await SysConfigUtils.getSysConfig();
    expect(SysConfigUtils.getSysVersion()).toBe('4.0');
  });

  test('is asked for again while it has no version', async () => {
    faults.answerNext('GetSysConfig', { SysConfigObj: { sysVersion: '' } });
    expect(await SysConfigUtils.getSysConfig()).toBe('excused');
  });

  test('knows whether the mall is open', async () => {
    login();
    const mall = async (answer: string) => {
      settings.changePlatform({ login: { mall: answer } });
      await MallSettingStore.getMallSetting();
      return MallSettingStore.isOpenMall;
    };
    expect([await mall('IntegralMall'), await mall(''), await mall('integralMall')]).toEqual([true, true, false]);
  });
});

test("a failed refresh of the app information keeps the operator's rules and decimals", async () => {
  expect(GetAppInfoUtils.isAppInfoData()).toBe(false);
  settings.changePlatform({
    appInfo: { app: { serivceTel: '95566' }, reg: { payPassword: { regex: '^[0-9]{4}$', message: '' } } },
    decimals: { MoneyKeepNum: '1' },
  });
  await GetAppInfoUtils.getAppInfo();
  await settled();
  faults.set({ answer: 'no connection' });
  await GetAppInfoUtils.getAppInfo();
  GetAppInfoUtils.initDecimalPointData();
  await settled();
  expect([GetAppInfoUtils.getSerivceTel(), FormatDecimal.formatMoneyNumber(1.25), Regular.payPassword('1234')]).toEqual(
    ['95566', '1.3', true],
  );
});
