import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import type { ReactElement } from 'react';
import { connectPlatform } from 'backend/inProcess';
import { demoPassword } from 'backend/seed/accounts';
import { codesOf } from 'backend/model/codes';
import { ModalLayer } from '@/components/modal/ModalLayer';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { ApiTokenService } from '@/network/ApiTokenService';
import { endLogin } from '@/network/loginSession';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { EnterpriseDetail } from '@/services/auth/enterprise';
import { AuthApi } from '@/services/facades';
import { LoginStore } from '@/stores/account/LoginStore';
import { LoginTypeStore } from '@/stores/account/LoginTypeStore';
import { PromoterSettingStore } from '@/stores/account/PromoterSettingStore';
import { AuthStore } from '@/stores/certification/AuthStore';
import { ForgetPassword } from './password/ForgetPassword';
import { ModifyPwd } from './password/ModifyPwd';
import { RegisterAgreementModal } from './registration/RegisterAgreementModal';
import { RegScreen } from './registration/RegScreen';
import { CancelAccount } from './safety/CancelAccount';
import { DeleteAccount } from './safety/DeleteAccount';
import { SafetyCenter } from './safety/SafetyCenter';
import { WXBindPhoe } from './wechat/WXBindPhoe';

const { documents, faults, settings } = connectPlatform();

/** Addresses of the requests. */
const sent: string[] = [];
const answer = globalThis.fetch;
globalThis.fetch = (address, init) => {
  sent.push(String(address));
  return answer(address, init);
};
const wasSent = (part: string) => sent.some((address) => address.includes(part));

const open = (scene: ReactElement) => render(<ModalLayer>{scene}</ModalLayer>);
const fill = (fields: Readonly<Record<string, string>>) => {
  for (const [field, text] of Object.entries(fields)) fireEvent.changeText(screen.getByPlaceholderText(field), text);
};
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const tick = () => fireEvent.press(screen.getByRole('checkbox'));
const toast = () => Toast.current?.text;

async function logIn(phone: string) {
  LoginStore.login(phone, '', demoPassword, 0, true);
  await waitFor(() => expect(Actions.currentScene).toBe('MainScreen'));
  if (AuthStore.enterpriseId) await waitFor(() => expect(AuthStore.isFechAuthSuccess).toBe(true));
}

beforeAll(() => BugsnagHelper.init(() => {}));

beforeEach(() => {
  endLogin();
  LoginTypeStore.setLoginType('3');
  settings.changePlatform({ login: { promoterCodes: true } });
  Toast.hide();
  Actions.reset('LoginScreen');
  sent.length = 0;
});

describe('what is wrong with the input is said in this order', () => {
  const phone = { 请输入手机号: '13912345678' };
  const code = { 请输入验证码: '123456' };

  it.each<[string, Readonly<Record<string, string>>]>([
    ['请输入登录账号!', {}],
    ['请输入正确的手机号', { 请输入手机号: '139' }],
    ['请输入验证码!', phone],
    ['请输入3-7位数字', { ...phone, 请输入验证码: '12' }],
    ['请输入新密码!', { ...phone, ...code }],
    ['密码不正确!', { ...phone, ...code, 请输入新密码: 'a b' }],
    ['请输入确认密码!', { ...phone, ...code, 请输入新密码: 'ab' }],
    ['确认密码不正确!', { ...phone, ...code, 请输入新密码: 'ab', 请再次确认您的新密码: 'a b' }],
    ['两次密码输入不一致!', { ...phone, ...code, 请输入新密码: 'ab', 请再次确认您的新密码: 'abc' }],
  ])('for a forgotten password: %s', async (message, fields) => {
    open(<ForgetPassword />);
    fill(fields);
    press('确定');
    await waitFor(() => expect(toast()).toBe(message));
    expect(wasSent('FindPwd')).toBe(false);
  });

  it.each([
    ['旧密码不正确!', '', '', ''],
    ['新密码不正确!', 'old', 'n w', ''],
    ['确认密码不正确!', 'old', 'new', ''],
    ['输入的两次密码不相同', 'old', 'new', 'now'],
    ['新密码不能与旧密码相同', 'old', 'old', 'old'],
  ])('for a new password: %s', async (message, oldpwd, newpwd, againpwd) => {
    open(<ModifyPwd />);
    fill({ 请输入密码: oldpwd, 请输入新密码: newpwd, 请再次确认新密码: againpwd });
    press('确定');
    await waitFor(() => expect(toast()).toBe(message));
    expect(wasSent('UpdateAccountPwd')).toBe(false);
  });

  it('for a registration', async () => {
    open(<RegScreen />);
    await screen.findByPlaceholderText('请输入推广码(选填)');
    const steps: [string, Readonly<Record<string, string>>][] = [
      ['请输入登录账号!', {}],
      ['请输入验证码!', { 请输入手机号: '139' }],
      ['请输入登录密码!', { 请输入验证码: '12' }],
      ['请输入正确的手机号', { 请输入登录密码: 'a b' }],
      ['请输入3-7位数字', phone],
      ['请输入密码', code],
      ['请同意用户协议！', { 请输入登录密码: 'ab' }],
    ];
    for (const [message, fields] of steps) {
      fill(fields);
      press('注册');
      await waitFor(() => expect(toast()).toBe(message));
    }
    tick();
    fill({ '请输入推广码(选填)': '12' });
    press('注册');
    await waitFor(() => expect(toast()).toBe('推广码错误'));
    expect(screen.queryByText('注册协议')).toBeNull();

    // Nobody uses the codes any more: the one that was typed does no harm.
    act(() => runInAction(() => (PromoterSettingStore.open = false)));
    expect(screen.queryByPlaceholderText('请输入推广码(选填)')).toBeNull();
    press('注册');
    await screen.findByText('注册协议');
    press('不同意');
    expect(screen.queryByText('注册协议')).toBeNull();
    expect(wasSent('RegisterAccount')).toBe(false);

    const longest = 'correct-horse-battery-staple-1';
    fill({ 请输入登录密码: longest });
    expect(screen.getByDisplayValue(longest)).toBeTruthy();
  });
});

test('a platform without an agreement lets its users register all the same', async () => {
  jest.useFakeTimers({ doNotFake: ['performance'] });
  jest.spyOn(AuthApi.getHelpCenterServerService(), 'getHelpCenterToHtml').mockResolvedValueOnce('');
  const answer = jest.fn();
  open(<RegisterAgreementModal callBack={answer} />);
  for (let second = 0; second <= 5; second++) {
    await act(() => jest.advanceTimersByTimeAsync(second && 1000));
    expect(answer).not.toHaveBeenCalled();
    fireEvent.press(screen.getByRole('button', { name: /我已阅读协议并同意/ }));
  }
  expect(answer).toHaveBeenCalledWith(true);
  jest.useRealTimers();
});

test('a promoter code is looked up when it is whole', async () => {
  open(<RegScreen />);
  const field = await screen.findByPlaceholderText('请输入推广码(选填)');
  fireEvent.changeText(field, '202');
  fireEvent.changeText(field, '202a');
  expect(toast()).toBe('推广码错误');
  expect(wasSent('ValidatePromoterCode')).toBe(false);
  fireEvent.changeText(field, '2026');
  await screen.findByText('合作商: 蜀道推广合作社');
});

test('somebody whom WeChat knows binds a phone number and is in', async () => {
  LoginStore.openId = 'openid-somebody';
  Actions.open('WXBindPhoe');
  open(<WXBindPhoe />);
  fill({ 请输入手机号: '13912345679' });
  press('获取验证码');
  await waitFor(() => expect(toast()).toBe('验证码发送成功'));
  fill({ 请输入验证码: codesOf(documents).get('logon 13912345679')!.code });
  press('完成绑定');
  await waitFor(() => expect(toast()).toBe('请先同意注册协议'));
  expect(wasSent('WxLogin')).toBe(false);
  tick();
  press('完成绑定');
  await waitFor(() => expect(Actions.currentScene).toBe('MainScreen'));
  expect(LoginStore.userInfo.accountName).toBe('13912345679');
});

test.each<[string, boolean, string | undefined, boolean]>([
  ['where the platform lets accounts be cancelled', true, 'O1E101', true],
  ['where it does not', false, 'O1E101', false],
  ['to those who run the platform', true, 'O1E000', false],
  ['without an enterprise', true, undefined, true],
])('cancelling is offered or not %s', (_, isOn, orgcode, isOffered) => {
  runInAction(() => {
    BusinessSettingStore.storeObj.isCancellationUser = isOn;
    AuthStore.authData = orgcode ? ({ enterpriseDetail: { orgcode } } as EnterpriseDetail) : undefined;
  });
  open(<SafetyCenter />);
  screen.getByText('禁用账号');
  expect(screen.queryByText('注销账号') !== null).toBe(isOffered);
  expect(screen.queryByText(/注销后账户无法恢复/) !== null).toBe(isOffered);
});

test('those who run the platform cancel nothing, although the entry showed before their record had come', async () => {
  runInAction(() => (AuthStore.authData = { enterpriseDetail: { orgcode: 'O1E000' } } as EnterpriseDetail));
  open(<CancelAccount />);
  tick();
  press('确定');
  await screen.findByText('你没有权限访问该模块');
  expect(screen.queryByText('仍然注销')).toBeNull();
});

test.each([
  ['has typed the old one', true, '13800000001', 'ModifyPwd'],
  ['may not know the old one', false, '13800000004', 'LoginScreen'],
])('of whom a new password is demanded, who %s gets back: %s', async (_, isKnown, phone, scene) => {
  await logIn(phone);
  LoginStore.knowsPassword = isKnown;
  Actions.reset('ModifyPwd');
  open(<ModifyPwd />);
  screen.queryAllByRole('button', { name: '返回' }).forEach((arrow) => fireEvent.press(arrow));
  expect([Actions.currentScene, ApiTokenService.getToken() !== '']).toEqual([scene, isKnown]);
});

test('only a certified account can be disabled, and then it is out', async () => {
  await logIn('13800000006');
  open(<DeleteAccount />);
  press('确定');
  await waitFor(() => expect(toast()).toBe('未认证账号，不能禁用'));
  expect(wasSent('CancellAccountStatus')).toBe(false);
  screen.unmount();

  Actions.reset('LoginScreen');
  await logIn('13800000002');
  open(<DeleteAccount />);
  press('确定');
  await waitFor(() => expect(toast()).toBe('账号禁用成功'));
  expect(Actions.currentScene).toBe('LoginScreen');
  expect(ApiTokenService.getToken()).toBe('');
});

test.each([
  ['disabled', '13800000003', 'CancellAccountStatus', <DeleteAccount key="" />],
  ['cancelled', '13800000010', 'CancellationAccount', <CancelAccount key="" />],
])('an account that may not be %s stays, and its user reads why', async (_, phone, on, scene) => {
  const body = JSON.stringify({ error: { validationErrors: [{ errorMessage: '还有未完成的运单' }] } });
  faults.set({ on, times: 1, answer: { status: 400, body } });
  await logIn(phone);
  open(scene);
  screen.queryAllByRole('checkbox').forEach((box) => fireEvent.press(box));
  press('确定');
  if (on === 'CancellationAccount') fireEvent.press(await screen.findByText('仍然注销'));
  await waitFor(() => expect(toast()).toBe('还有未完成的运单'));
  expect(ApiTokenService.getToken()).not.toBe('');
});

test.each([
  ['person', 'O1P104'],
  ['enterprise', 'O1E101'],
  ['tourist', ''],
])('cancels as %s', async (userType, orgCode) => {
  const cancel = jest.spyOn(AuthApi.getAccountService(), 'cancellationAccount').mockResolvedValue(false);
  runInAction(() => (LoginStore.userInfo = { orgCode }));
  open(<CancelAccount />);
  tick();
  press('确定');
  fireEvent.press(await screen.findByText('仍然注销'));
  await waitFor(() => expect(cancel).toHaveBeenCalledWith(userType));
});
