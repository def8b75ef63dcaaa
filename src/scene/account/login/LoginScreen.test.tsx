import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { connectPlatform } from 'backend/inProcess';
import { demoPassword } from 'backend/seed/accounts';
import { ModalLayer } from '@/components/modal/ModalLayer';
import { endLogin } from '@/network/loginSession';
import { buildSettings } from '@/platform/buildSettings';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Actions } from '@/platform/router';
import { StorageKeys, StorageUtil } from '@/platform/StorageUtil';
import { Toast } from '@/platform/toast';
import { LoginStore } from '@/stores/account/LoginStore';
import { LoginTypeStore } from '@/stores/account/LoginTypeStore';
import { LoginScreen } from './LoginScreen';

const { faults } = connectPlatform();

const phone = () => screen.getByLabelText('请输入登录手机号');
const password = () => screen.getByLabelText('请输入密码');
const login = () => fireEvent.press(screen.getByText('登录'));
const agree = () => fireEvent.press(screen.getByRole('checkbox'));

beforeAll(() => BugsnagHelper.init(() => {}));

beforeEach(async () => {
  endLogin();
  faults.clear();
  Toast.hide();
  LoginTypeStore.setLoginType('3');
  Actions.reset('LoginScreen');
  StorageUtil.saveStringData(StorageKeys.PHONE_KEY, '13800000002');
  render(
    <ModalLayer>
      <LoginScreen />
    </ModalLayer>,
  );
  await waitFor(() => expect(phone()).toHaveDisplayValue('13800000002'));
});

test('asks for what the platform wants', () => {
  const asked = () => ['请输入密码', '请输入验证码'].filter((label) => screen.queryByLabelText(label));
  expect(asked()).toEqual(['请输入密码']);
  fireEvent.changeText(password(), 'half typed');
  fireEvent.press(screen.getByText('验证码登录'));
  expect(asked()).toEqual(['请输入验证码']);
  fireEvent.press(screen.getByText('密码登录'));
  expect(password()).toHaveDisplayValue('half typed');

  act(() => LoginTypeStore.setLoginType('1'));
  screen.getByText('密码及验证码登录');
  expect(asked()).toEqual(['请输入密码', '请输入验证码']);
  act(() => LoginTypeStore.setLoginType('2'));
  expect(asked()).toEqual(['请输入验证码']);
  expect(screen.queryByText('忘记密码')).toBeNull();
});

test('takes a pasted phone number, and the longest password that can be set', () => {
  fireEvent.changeText(phone(), '+86 138-0000 0001');
  fireEvent.changeText(password(), 'Ab3'.repeat(11));
  expect(phone()).toHaveDisplayValue('13800000001');
  expect(password()).toHaveDisplayValue('Ab3'.repeat(10));
});

test('logs in once the agreements are accepted, and locks what was sent', async () => {
  fireEvent.changeText(password(), demoPassword);
  login();
  expect(Toast.current?.text).toBe('请先同意隐私协议');
  agree();
  faults.set({ on: 'PostLogin', delay: 20 });
  login();
  expect(phone()).toHaveProp('readOnly', true);
  screen.getByRole('progressbar');
  await waitFor(() => expect(Actions.currentScene).toBe('MainScreen'));
});

test('offers the number that has just been registered', () => {
  act(() => LoginStore.setMobile('13912345678'));
  expect(phone()).toHaveDisplayValue('13912345678');
});

test('shows the servers to who knows the pair', async () => {
  fireEvent.changeText(phone(), buildSettings.addressAccess.phone);
  fireEvent.changeText(password(), buildSettings.addressAccess.password);
  login();
  expect(screen.queryByText('修改地址')).toBeNull();
  agree();
  login();
  screen.getByText('修改地址');
  fireEvent.changeText(screen.getByLabelText('请输入appApi地址'), 'server:http://other\nlocal:');
  await act(async () => void fireEvent.press(screen.getByText('拷贝')));
  expect(Toast.current?.text).toContain('appApi地址：server:http://other\nlocal:\n\n webApi地址：server:');
});
