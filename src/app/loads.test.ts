import { waitFor } from '@testing-library/react-native';
import { answerOf } from 'backend/faults';
import { connectPlatform } from 'backend/inProcess';
import { sessionsOf } from 'backend/model/accounts';
import { GlobalConstants } from '@/config/GlobalConstants';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { GetAppInfoUtils } from '@/config/settings/GetAppInfoUtils';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import { GlobalData } from '@/config/settings/GlobalData';
import { SysConfigUtils } from '@/config/settings/SysConfigUtils';
import { ApiTokenService } from '@/network/ApiTokenService';
import { Loads } from '@/network/Loads';
import { endLogin } from '@/network/loginSession';
import { BugsnagHelper } from '@/platform/crashReporter';
import { SignalrConnect } from '@/platform/hub';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { AuthApi } from '@/services/facades';
import { LoginStore } from '@/stores/account/LoginStore';
import { LoginTypeStore } from '@/stores/account/LoginTypeStore';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import { AuthStore } from '@/stores/certification/AuthStore';
import { HubEventDispatcher } from '@/stores/message/HubEventDispatcher';
import { AdvertisementStore } from '@/stores/mine/AdvertisementStore';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import { PayStore } from '@/stores/pay/PayStore';
import { GlobalModalStore } from '@/stores/shell/GlobalModalStore';
import { HotUpdateStore } from '@/stores/update/HotUpdateStore';

const { documents, faults, settings, accountId } = connectPlatform();
const badGateway = { status: 502, body: '<html>' };

/** The app starts with the token of this account. */
function start(phone: string) {
  sessionsOf(documents).put({ id: phone, accountId: accountId(phone) ?? '' });
  ApiTokenService.setToken(phone);
  return Loads.ask('start');
}

beforeAll(() => BugsnagHelper.init(() => {}));

beforeEach(() => {
  endLogin();
  Loads.stop();
  faults.clear();
  Toast.hide();
  Actions.reset('MainScreen');
});

test('after a short failure everything comes by itself, and the hub is heard from the first', async () => {
  settings.changePlatform({
    appInfo: { app: { serivceTel: '95566' } },
    decimals: { MoneyKeepNum: '1' },
    driver: { IsOpenAdvertise: 'True' },
    version: { forceUpdate: true },
  });
  jest.replaceProperty(GlobalConstants as { isIOS: boolean }, 'isIOS', false);
  const connect = jest.spyOn(SignalrConnect, 'connect');
  faults.set({ answer: badGateway });
  await start('13800000009');
  expect(connect).toHaveBeenCalledTimes(1);
  faults.clear();
  await waitFor(() => {
    expect(LoginStore.userInfo.accountName).toBe('13800000009');
    expect(BusinessSettingStore.storeObj.isCancellationUser).toBe(true);
    expect(BusinessSettingStore.localObj.carTypeList).not.toEqual([]);
    expect(GlobalData.getArrivalNodeEnum()).not.toEqual([]);
    expect([GetAppInfoUtils.getSerivceTel(), FormatDecimal.formatMoneyNumber(1.25)]).toEqual(['95566', '1.3']);
    expect(GlobalModalStore.isShowSureModifyPwd).toBe(true);
    expect(AdvertisementStore.bannerList).not.toEqual([]);
    expect(HotUpdateStore.appOffer?.isMandatory).toBe(true);
  });
});

test('what an event has changed, and the script of the hub line, are asked for until they come', async () => {
  const connect = jest.spyOn(SignalrConnect, 'connect').mockClear().mockRejectedValueOnce(new Error());
  const askFields = jest.spyOn(AuthFieldSettingStore, 'getServerConfig');
  await start('13800000001');
  askFields.mockClear();
  faults.set({ on: 'GetSettingFields', answer: badGateway, times: 1 });
  const method = 'System.FieldsConfig.Modify';
  HubEventDispatcher.handleEvent(method, { method });
  await waitFor(() => expect([connect.mock.calls.length, askFields.mock.calls.length]).toEqual([2, 2]), {
    timeout: 4000,
  });
});

/** The account's record, with these members changed. */
async function recordOf(phone: string, changes: object) {
  sessionsOf(documents).put({ id: phone, accountId: accountId(phone) ?? '' });
  ApiTokenService.setToken(phone);
  return answerOf({ ...(await AuthApi.getAccountService().getUserInfo()), ...changes });
}

test('a record without an account name is one all the same', async () => {
  faults.set({ on: 'GetUserInfo', answer: await recordOf('13800000001', { accountName: null }) });
  await start('13800000001');
  await waitFor(() => expect([LoginStore.hasRecord, !!PayNodeStore.walletChannel]).toEqual([true, true]));
});

test('who is approved while the hub is not heard does business from the next look at the record on', async () => {
  faults.set({ on: 'GetUserInfo', times: 1, answer: await recordOf('13800000001', { shipperState: 'none' }) });
  await start('13800000001');
  expect(LoginStore.patternSet).toEqual({});
  LoginStore.getUserInfo();
  await waitFor(() => {
    expect(LoginStore.patternSet.sourceOrderSet).toBeDefined();
    expect(GetUserAppLimitStore.SourceOrderLimitCreate).toBe(true);
  });
});

test('what the hub would have told while its line was down is asked for when that opens again', async () => {
  const connect = jest.spyOn(SignalrConnect, 'connect').mockResolvedValue();
  const phone = '13800000002';
  faults.set({ on: 'Wallet/Balance', times: 1, answer: answerOf({ balance: 1 }) });
  faults.set({ on: 'GetUserInfo', times: 1, answer: await recordOf(phone, { isAgentCarrier: true }) });
  await start(phone);
  const held = () => [LoginStore.userInfo.isAgentCarrier, PayStore.payBalance];
  await waitFor(() => expect(held()).toEqual([true, 1]));
  const line = connect.mock.lastCall![0];
  line.onOpen(true);
  await waitFor(() => expect(held()).toEqual([false, 50_000]));

  // After more than a minute the settings may be others, too.
  line.onLost?.();
  settings.changePlatform({ business: { CancellationUser: '0' } });
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 61_000);
  line.onOpen(true);
  clock.mockRestore();
  await waitFor(() => expect(BusinessSettingStore.storeObj.isCancellationUser).toBe(false));
});

test('what keeps failing is told of once; an agreement that is not needed, never', async () => {
  jest.replaceProperty(GlobalConstants as { isIOS: boolean }, 'isIOS', false);
  const told = [jest.spyOn(Toast, 'fail'), jest.spyOn(Toast, 'info')];
  const asked = [jest.spyOn(GetUserAppLimitStore, 'getUserAppLimit'), jest.spyOn(HotUpdateStore, 'checkUpdate')];
  for (const on of ['GetUserAppLimit', 'GetEnterpriseDetail', 'GetAgreementTemps'])
    faults.set({ on, answer: badGateway });
  faults.set({ on: 'GetVersion', answer: { status: 401 } });
  await start('13800000001');
  await waitFor(() => expect(asked.map(({ mock }) => mock.calls.length)).toEqual([2, 2]), { timeout: 4000 });
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(told.map(({ mock }) => mock.calls.length)).toEqual([2, 1]);
});

test('a guest is led to the login once, not at every round', async () => {
  faults.set({ on: 'GetSysConfig', answer: { status: 401 } });
  const asked = jest.spyOn(SysConfigUtils, 'getSysConfig');
  await Loads.ask('start');
  expect(Actions.currentScene).toBe('LoginScreen');
  Actions.open('RegScreen');
  asked.mockClear();
  Loads.hurry();
  await asked.mock.results[0]!.value;
  expect(Actions.currentScene).toBe('RegScreen');
});

test('a record that a tap has fetched is not taken for the whole account', async () => {
  faults.set({ answer: badGateway });
  await start('13800000001');
  faults.clear();
  LoginStore.getUserInfo();
  await waitFor(() => {
    expect(LoginStore.patternSet.sourceOrderSet).toBeDefined();
    expect(LoginStore.roleLimit.limitPoints).not.toEqual([]);
    expect([AuthStore.isAuthed, !!PayNodeStore.walletChannel]).toEqual([true, true]);
  });
});

test('a role has no rights until its limit has come', async () => {
  faults.set({ on: 'GetCurrentRoleLimit', answer: badGateway });
  await start('13800000001');
  await waitFor(() => expect(Toast.current).toBeDefined());
  expect(LoginStore.roleLimit.limitPoints).toEqual([]);
  faults.clear();
  await waitFor(() => expect(LoginStore.roleLimit.limitPoints).toContain('CarrierOrderLimit.CreateSourceOrder'));
});

test('who is refused the permissions for this app has a role all the same', async () => {
  faults.set({ on: 'GetUserAppLimit', answer: { status: 403 } });
  await start('13800000001');
  await waitFor(() => expect(LoginStore.roleLimit.limitPoints).not.toEqual([]));
});

test('what a guest may have is asked for again when the stored login has run out', async () => {
  settings.changePlatform({ login: { validType: '1' } });
  const answer = faults.holdUp('GetSysConfig');
  ApiTokenService.setToken('long gone');
  const started = Loads.ask('start');
  await waitFor(() => expect(Actions.currentScene).toBe('LoginScreen'));
  answer();
  await started;
  expect(LoginTypeStore.loginType).toBe('PwdAndCode');
});

test('a setting that changes while it is being read is read again', async () => {
  await start('13800000002');
  const change = (ForceReadAgreement: string) => {
    const method = 'Bill.SettingItems.Modify';
    settings.changePlatform({ business: { ForceReadAgreement } });
    HubEventDispatcher.handleEvent(method, { method });
  };
  const send = globalThis.fetch;
  const spy = jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, init) => {
    const answer = await send(address, init);
    if (String(address).includes('GetAllSettingByTop')) {
      spy.mockRestore();
      change('1');
    }
    return answer;
  });
  change('0');
  await waitFor(() => expect(BusinessSettingStore.storeObj.isForceReadAgreement).toBe(true));
});
