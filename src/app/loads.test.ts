import { waitFor } from '@testing-library/react-native';
import { connectPlatform } from 'backend/inProcess';
import { sessionsOf } from 'backend/model/accounts';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { GetAppInfoUtils } from '@/config/settings/GetAppInfoUtils';
import { GlobalData } from '@/config/settings/GlobalData';
import { ApiTokenService } from '@/network/ApiTokenService';
import { Loads } from '@/network/Loads';
import { endLogin } from '@/network/loginSession';
import { BugsnagHelper } from '@/platform/crashReporter';
import { SignalrConnect } from '@/platform/hub';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { LoginStore } from '@/stores/account/LoginStore';
import { LoginTypeStore } from '@/stores/account/LoginTypeStore';
import { AuthStore } from '@/stores/certification/AuthStore';
import { HubEventDispatcher } from '@/stores/message/HubEventDispatcher';
import { TaxStore } from '@/stores/settlement/TaxStore';
import { GlobalModalStore } from '@/stores/shell/GlobalModalStore';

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
  settings.changePlatform({ appInfo: { app: { serivceTel: '95566' } }, decimals: { MoneyKeepNum: '1' } });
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
  });
});

test('a record that a tap has fetched is not taken for the whole account', async () => {
  faults.set({ answer: badGateway });
  await start('13800000001');
  faults.clear();
  LoginStore.getUserInfo();
  await waitFor(() => {
    expect(LoginStore.patternSet.sourceOrderSet).toBeDefined();
    expect(LoginStore.roleLimit.limitPoints).not.toEqual([]);
    expect([AuthStore.isAuthed, TaxStore.taxStoreSuccess]).toEqual([true, true]);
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
