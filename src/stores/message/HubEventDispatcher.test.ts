import { waitFor } from '@testing-library/react-native';
import { sessionsOf } from 'backend/model/accounts';
import { connectPlatform } from 'backend/inProcess';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import type { ConnectedStores } from '@/config/connectedStores';
import { standInStores } from '@/config/standInStores';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { ApiTokenService } from '@/network/ApiTokenService';
import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { LoginStore } from '@/stores/account/LoginStore';
import { HubEventDispatcher } from './HubEventDispatcher';
import { MessageStore } from './MessageStore';

const prompts: string[] = [];
let confirm: (() => void) | undefined;

const receive = (method: string, data?: unknown) =>
  HubEventDispatcher.handleEvent(method, { method, data }, (content, onSubmit) => {
    prompts.push(content);
    confirm = onSubmit;
  });

const platform = connectPlatform();

beforeEach(() => {
  prompts.length = 0;
  Toast.hide();
  ApiTokenService.setToken('token');
  Actions.reset('MainScreen');
  Actions.open('WayBillDetail');
});

test.each([{ msg: '账号已在其他设备登录' }, undefined])('a login that the server ends is over at once: %j', (data) => {
  MessageStore.addNews();
  receive('Auth.NotifyUserOffline', data);
  expect([ApiTokenService.getToken(), MessageStore.isShowBadge, prompts]).toEqual(['', false, [data?.msg ?? '']]);
  expect(Actions.stack.map(({ key }) => key)).toEqual(['LoginScreen']);

  const [login] = Actions.stack;
  receive('Auth.NotifyUserOffline', data);
  expect(Actions.stack).toEqual([login]);
});

test.each([
  [{ passwordIsExpire: true, isForceModifyPassword: true }, ['您的密码已到期，请修改密码登录。'], undefined],
  [{ passwordIsExpire: true }, [], '您的密码已到期，请尽快修改密码'],
  [{ passwordIsExpire: false, isForceModifyPassword: true }, [], undefined],
  [undefined, [], undefined],
])('an expired password: %j', (data, asked, told) => {
  receive('Auth.AccountInfo.CheckUserPassExpire', data);
  expect([prompts, Toast.current?.text, ApiTokenService.getToken()]).toEqual([asked, told, 'token']);
});

test('the change of an expired password stands alone', () => {
  receive('Auth.AccountInfo.CheckUserPassExpire', { passwordIsExpire: true, isForceModifyPassword: true });
  confirm?.();
  expect(Actions.stack.map(({ key }) => key)).toEqual(['ModifyPwd']);
});

test('both changes of a driver reload the account; what no version knows changes nothing', () => {
  const reload = jest.spyOn(LoginStore, 'reloadAccount').mockResolvedValue(true);
  for (const method of ['driverStatusEvent', 'auth.updatedriverteamstatus', 'constructor', 'Auth.Car.GetCarDetail']) {
    receive(method);
  }
  expect(reload).not.toHaveBeenCalled();
  receive('Auth.DriverStatusInDriverTeam');
  receive('Auth.UpdateDriverTeamStatus');
  expect(reload).toHaveBeenCalledTimes(2);
  reload.mockRestore();
});

test('wallet and field settings follow their events; a payload that is no list counts as none', () => {
  const asked: unknown[] = [];
  standInStores({
    PayStore: { getMyBankEx: () => asked.push('channel') },
    AuthFieldSettingStore: { getServerConfig: (groups: unknown) => asked.push(groups) },
  } as unknown as ConnectedStores);
  const groups = [{ name: 'Driver', items: [] }];
  const change = AppEventBus.addListener(AppEvent.unseenChange, () => asked.push('money'));
  receive('Pay');
  change.remove();
  receive('System.FieldsConfig.Modify', groups);
  receive('System.FieldsConfig.Modify', 'changed');
  standInStores();
  expect(asked).toEqual(['channel', 'money', groups, undefined]);
});

test('what the platform switches changes the app that runs', async () => {
  const phone = '13800000003';
  const login = { token: 'token', accountId: platform.accountId(phone)! };
  sessionsOf(platform.documents).put({ id: login.token, accountId: login.accountId });
  platform.hub.connect(login, ({ method, data }) => receive(method, data));

  platform.settings.changePlatform({ business: { ForceReadAgreement: '1', CarEvaluateTarget: '30' } });
  platform.settings.changeAccount(phone, {
    limits: { 'SourceOrderLimit.Edit': false },
    patternSet: { sourceOrderSet: { shipperAppFirstPage: 1 } },
  });
  await waitFor(() => {
    expect(BusinessSettingStore.storeObj.isForceReadAgreement).toBe(true);
    expect(ServerConfigStore.carEvaluateTarget).toBe('30');
    expect(GetUserAppLimitStore).toMatchObject({ SourceOrderLimitEdit: false, ShipperAppFirstPage: 1 });
    expect(LoginStore.roleLimit.limitPoints).not.toContain('SourceOrderLimit.Edit');
  });
});
