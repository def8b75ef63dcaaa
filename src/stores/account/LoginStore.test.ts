import { when } from 'mobx';
import { answerOf } from 'backend/faults';
import { connectPlatform } from 'backend/inProcess';
import { demoPassword } from 'backend/seed/accounts';
import { codesOf } from 'backend/model/codes';
import { CommonRequest } from '@/config/CommonRequest';
import { KIVScope } from '@/config/enums/account';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import { ApiTokenService } from '@/network/ApiTokenService';
import { endLogin } from '@/network/loginSession';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Push } from '@/platform/push';
import { Actions } from '@/platform/router';
import { StorageKeys, StorageUtil } from '@/platform/StorageUtil';
import { Toast } from '@/platform/toast';
import { AuthApi } from '@/services/facades';
import { LoginStore } from './LoginStore';
import { LoginTypeStore } from './LoginTypeStore';

jest.mock('@/platform/filePart', () => ({ filePart: () => Promise.resolve(new File(['picture'], 'head.png')) }));

const platform = connectPlatform();
const { faults, settings } = platform;

const shipper = '13800000001';
const carrier = '13800000002';
const both = '13800000003';

/** Bodies of the login requests. */
const sent: Record<string, unknown>[] = [];
const answer = globalThis.fetch;
globalThis.fetch = (address, init) => {
  if (/PostLogin|WxLogin/.test(String(address))) sent.push(JSON.parse(String(init?.body)));
  return answer(address, init);
};

const refusal = (errorMessage: string) => ({
  status: 400,
  body: JSON.stringify({ success: false, error: { validationErrors: [{ memberNames: ['x'], errorMessage }] } }),
});

const login = async (phone: string) => {
  LoginStore.login(phone, '', demoPassword, 0, true);
  await when(() => !LoginStore.isLoggingIn);
};

const toast = () => Toast.current?.text;

beforeAll(() => BugsnagHelper.init(() => {}));

beforeEach(() => {
  endLogin();
  faults.clear();
  sent.length = 0;
  LoginTypeStore.setLoginType('3');
  LoginStore.setPasswordIsExpireModal(undefined);
  Toast.hide();
  Actions.reset('LoginScreen');
});

const menu = () => LoginStore.selectItem[0].data.map(({ value }) => value);

test.each([
  [shipper, 'broker', 0, ['none', 'delegate', 'assign', 'bidding']],
  [carrier, 'carrier', 1, ['none']],
  [both, 'carrierAndBroker', 0, ['none', 'delegate', 'assign', 'bidding', 'scramble', 'driver']],
  ['13800000005', 'none', 0, ['none']],
  ['13800000006', 'none', 0, ['none']],
])('%s logs in as %s, on tab %i', async (phone, role, selectedTab, entries) => {
  await login(phone);
  expect(Actions.stack).toMatchObject([{ key: 'MainScreen', props: { selectedTab } }]);
  expect(LoginStore.getAuthType()).toBe(role);
  expect(menu()).toEqual(entries);
  expect(toast()).toBe('登录成功');
});

/** Nobody logs in twice within a moment. */
let number = 0;
const stranger = () => `1390000000${number++}`;
const moment = () => new Promise((resolve) => setTimeout(resolve, 450));

test.each([
  ['0', 0, 'password'],
  ['1', 0, 'smsCode,password'],
  ['2', 0, 'smsCode'],
  ['3', 0, 'password'],
  ['3', 1, 'smsCode'],
  // After a registration.
  ['3', 2, 'password'],
])('with login type %s, tab %i sends %s', async (type, tab, credentials) => {
  LoginTypeStore.setLoginType(type);
  const request = LoginStore.login(stranger(), '123456', demoPassword, tab);
  await request?.requestPromise().catch(() => {});
  expect(Object.keys(sent[0]!).slice(5).join()).toBe(credentials);
  expect(JSON.stringify(sent)).not.toContain(demoPassword);
  // Who hasn't typed it can't be made to replace it.
  expect(LoginStore.knowsPassword).toBe(credentials.includes('password'));
});

test('asks for what is missing, the password before the code', () => {
  LoginTypeStore.setLoginType('1');
  for (const [phone, password, text] of [
    ['', '', '请输入登录账号!'],
    [shipper, '', '请输入登录密码!'],
    [shipper, demoPassword, '请输入验证码!'],
  ] as const) {
    expect(LoginStore.login(phone, '', password)).toBeUndefined();
    expect(toast()).toBe(text);
  }
});

test.each([
  ['the login', 'PostLogin', refusal('账号已锁定'), '账号已锁定'],
  ['a token', 'PostLogin', { body: '{"success":true,"result":null}' }, '服务器繁忙，请稍后重试'],
  ['the account record', 'GetUserInfo', refusal('账号不存在'), '账号不存在'],
  ['any record', 'GetUserInfo', { body: '{"success":true,"result":null}' }, '服务器繁忙，请稍后重试'],
  ['a token that holds', 'CheckUserPasswordExpire', { status: 401 }, '登录已失效，请重新登录'],
  ['the permissions', 'GetUserAppLimit', refusal('角色已停用'), '角色已停用'],
  ['any permission', 'GetUserAppLimit', { status: 403 }, '当前没有操作权限'],
])('when %s cannot be had, the user reads why and may try again', async (_what, on, answer, message) => {
  await moment();
  faults.set({ on, times: 1, answer });
  await login(shipper);
  expect(Actions.currentScene).toBe('LoginScreen');
  expect([toast(), ApiTokenService.getToken()]).toEqual([message, '']);
  await moment();
  await login(shipper);
  expect(Actions.currentScene).toBe('MainScreen');
});

// A code by SMS opens one login only.
test.each([
  ['GetUserAppLimit', 'no connection', 1],
  ['CheckUserPasswordExpire', 'no connection', 1],
  ['CheckUserPasswordExpire', 'no connection', Infinity],
  ['CheckUserPasswordExpire', refusal('密码无效'), Infinity],
] as const)('nobody is thrown out because %s answers with %j, %d times', async (on, answer, times) => {
  await moment();
  jest.useFakeTimers({ doNotFake: ['performance'] });
  faults.set({ on, times, answer });
  const loggedIn = login(shipper);
  await jest.advanceTimersByTimeAsync(5000);
  jest.useRealTimers();
  await loggedIn;
  expect(Actions.currentScene).toBe('MainScreen');
});

test('nothing of an account is left for the next, not even an answer that is on its way', async () => {
  settings.changeAccount(both, { patternSet: { sourceOrderSet: { shipperAppFirstPage: 1 } } });
  await login(both);
  const token = ApiTokenService.getToken();
  expect(LoginStore.selectIndex).toBe(1);

  faults.set({ on: 'GetUserInfo', times: 1, delay: 30 });
  const late = AuthApi.getAccountService().getUserInfo();
  const isDropped = expect(late).rejects.toEqual([]);
  LoginStore.getUserInfo();
  LoginStore.loginOut();
  expect(Actions.currentScene).toBe('LoginScreen');
  expect(LoginStore.userInfo).toMatchObject({ orgName: '', personName: '', enterpriseId: '' });
  expect(LoginStore).toMatchObject({ patternSet: {}, roleLimit: {}, headUrl: '', selectIndex: 0 });
  expect(GetUserAppLimitStore.SourceOrderLimitCreate).toBeUndefined();
  expect(LoginStore.getAuthType()).toBe('none');

  await login('13800000006');
  await isDropped;
  expect(LoginStore.userInfo.accountName).toBe('13800000006');
  expect(menu()).toEqual(['none']);
  const old = await platform.handle(
    new Request('http://platform/api/services/Auth/Account/GetUserInfo', {
      headers: { Authorization: `Bearer ${token}` },
    }),
  );
  expect(old.status).toBe(401);
});

test('an expired password is changed, or serves once more', async () => {
  const prompt = jest.fn();
  LoginStore.setPasswordIsExpireModal(prompt);
  await login('13800000008');
  expect(Actions.currentScene).toBe('LoginScreen');
  prompt.mock.calls[0][0].onCancel();
  await when(() => !LoginStore.isLoggingIn);
  expect(Actions.currentScene).toBe('MainScreen');
});

test('leads from the main tab screen of a guest to the start tab of the account', async () => {
  Actions.reset('MainScreen', { selectedTab: 0 });
  Actions.open('LoginScreen');
  LoginStore.setLoginBack(true);
  await moment();
  await login(carrier);
  expect(Actions.stack).toMatchObject([{ key: 'MainScreen', props: { selectedTab: 1 } }]);
});

test('notifications reach the number of the login, also when the record lacks it', async () => {
  await moment();
  await login(both);
  const record = await AuthApi.getAccountService().getUserInfo();
  endLogin();
  const setAlias = jest.spyOn(Push, 'setAlias').mockClear();
  faults.set({ on: 'GetUserInfo', answer: answerOf({ ...record, accountName: null }) });
  await moment();
  await login(both);
  expect(setAlias.mock.calls).toEqual([[both, 6]]);
});

test('leads back to the screen that asked for the login', async () => {
  const callBack = jest.fn();
  Actions.reset('MainScreen');
  Actions.open('SeekGoods');
  Actions.open('LoginScreen');
  LoginStore.setLoginBack(true, callBack);
  await login('13800000004');
  expect(Actions.stack.map(({ key }) => key)).toEqual(['MainScreen', 'SeekGoods']);
  expect(callBack).toHaveBeenCalledTimes(1);
});

test('leaves alone who has moved on while the login went through', async () => {
  faults.set({ on: 'GetUserInfo', times: 1, delay: 30 });
  LoginStore.login('13800000007', '', demoPassword, 0, true);
  Actions.reset('MainScreen', { selectedTab: 4 });
  await when(() => !LoginStore.isLoggingIn);
  expect(LoginStore.userInfo.accountName).toBe('13800000007');
  expect(Actions.stack).toMatchObject([{ key: 'MainScreen', props: { selectedTab: 4 } }]);
});

test.each([
  ['is begun with by the next login', false, carrier],
  ['gives way to that of who has logged in meanwhile', true, shipper],
])('the number whose password was reset %s', async (_, hasMovedOn, number) => {
  Actions.open('ForgetPassword');
  const { dealResponse } = LoginStore.findPwd({ phone: carrier, checkcode: '', passwrod: '' });
  await moment();
  if (hasMovedOn) await login(shipper);
  dealResponse();
  await expect(StorageUtil.getStringData(StorageKeys.PHONE_KEY)).resolves.toBe(number);
});

test('WeChat logs in whom it knows, and has the others bind a phone number', async () => {
  const setAlias = jest.spyOn(Push, 'setAlias');
  // The authorisation was broken off.
  await LoginStore.wxLogin({} as { wxCode: string });
  expect(LoginStore.isLoggingIn).toBe(false);
  await LoginStore.wxLogin({ wxCode: 'bound' });
  expect(Actions.currentScene).toBe('MainScreen');
  await expect(StorageUtil.getStringData(StorageKeys.PHONE_KEY)).resolves.toBe('13800000010');
  expect(setAlias).toHaveBeenCalledWith('13800000010', 6);

  LoginStore.loginOut();
  await LoginStore.wxLogin({ wxCode: 'new' });
  expect(Actions.currentScene).toBe('WXBindPhoe');
  const { requestPromise } = LoginStore.wxSmsLogin(carrier, '000000');
  await expect(requestPromise()).rejects.toBeDefined();
  expect(sent.at(-1)).toMatchObject({ openId: 'openid-new', accountName: carrier, code: '000000', scope: 'logon' });
  expect(LoginStore.isLoggingIn).toBe(false);
});

test('a new account is logged in at once', async () => {
  const phone = '13911111111';
  await CommonRequest.sendVerifyCode(phone, KIVScope.EnterpriseRegister);
  const checkcode = codesOf(platform.documents).list((code) => code.phone === phone)[0]!.code;
  const form = { phone, checkcode, pwd: 'Secret1', loginType: 2, recommendCode: '', isCheckAgree: true };
  Actions.open('RegScreen');
  await LoginStore.registerAccount({ ...form, checkcode: '000000' });
  expect(toast()).toBe('验证码错误');
  await LoginStore.registerAccount(form);
  expect(Actions.currentScene).toBe('LoginScreen');
  await when(() => !LoginStore.isLoggingIn);
  expect(Actions.currentScene).toBe('MainScreen');
  expect(LoginStore.userInfo.accountName).toBe(phone);
});

test('where the login needs a code, a new account is left to log in by itself', async () => {
  LoginTypeStore.setLoginType('1');
  const phone = '13922222222';
  await CommonRequest.sendVerifyCode(phone, KIVScope.EnterpriseRegister);
  const checkcode = codesOf(platform.documents).list((code) => code.phone === phone)[0]!.code;
  await LoginStore.registerAccount({
    phone,
    checkcode,
    pwd: 'Secret1',
    loginType: 2,
    recommendCode: '',
    isCheckAgree: true,
  });
  expect([toast(), LoginStore.mobile, sent]).toEqual(['注册成功', phone, []]);
});

test('no head picture is sent before it is known whose it is', async () => {
  ApiTokenService.setToken('token');
  LoginStore.setHeadUrl('file:///head.png');
  await LoginStore.uploadHead('file:///head.png', 'head.png');
  expect([LoginStore.headUrl, toast()]).toEqual(['', '请等待数据获取完成']);
  expect(platform.bodiesOf('UpdateAccountHeadPicture')).toEqual([]);
});

test('a head picture that cannot be kept gives way to the old one, and a slow one to the later', async () => {
  await login('13800000009');
  const pick = (address: string) => {
    LoginStore.setHeadUrl(address);
    return LoginStore.uploadHead(address, 'head.png');
  };
  faults.set({ on: 'UpdateAccountHeadPicture', times: 1, answer: refusal('头像不合规') });
  await pick('file:///head.png');
  expect([LoginStore.headUrl, toast()]).toEqual(['', '头像不合规']);

  const saved = () => platform.bodiesOf('UpdateAccountHeadPicture').slice(1);
  const goOn = faults.holdUp('UpdateAccountHeadPicture');
  const first = pick('file:///a.png');
  while (!saved().length) await new Promise((resolve) => setTimeout(resolve, 10));
  const others = [pick('file:///b.png'), pick('file:///c.png')];
  await LoginStore.reloadAccount();
  expect(LoginStore.headUrl).toBe('file:///c.png');
  goOn();
  await Promise.all([first, ...others]);
  expect(saved()).toMatchObject([{}, { headPicture: LoginStore.headUrl }]);
  expect(LoginStore.headUrl).toBe(LoginStore.userInfo.headPicture);
  expect(LoginStore.getHeadUrl).toMatchObject({ uri: expect.stringContaining(LoginStore.headUrl) });
  expect(toast()).toBe('头像修改成功');
});
