import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { runInAction, when } from 'mobx';
import { connectPlatform } from 'backend/inProcess';
import { demoPassword } from 'backend/seed/accounts';
import { ModalLayer } from '@/components/modal/ModalLayer';
import { takeTime } from '@/components/scenes.testing';
import type { AuditState } from '@/config/enums/certification';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import { ApiTokenService } from '@/network/ApiTokenService';
import { Loads } from '@/network/Loads';
import { endLogin } from '@/network/loginSession';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Overlays } from '@/platform/overlays';
import { Actions } from '@/platform/router';
import { StorageUtil } from '@/platform/StorageUtil';
import { Toast } from '@/platform/toast';
import { LoginStore } from '@/stores/account/LoginStore';
import { AuthStore } from '@/stores/certification/AuthStore';
import { GlobalModalStore } from '@/stores/shell/GlobalModalStore';
import { HotUpdateStore } from '@/stores/update/HotUpdateStore';
import { GlobalModal } from '../GlobalModal';

connectPlatform();

takeTime();

beforeEach(() => {
  endLogin();
  Toast.hide();
});

const logIn = async (phone: string) => {
  Actions.reset('LoginScreen');
  LoginStore.login(phone, '', demoPassword, 0, true);
  await when(() => !LoginStore.isLoggingIn);
  Toast.hide();
};

const draw = () =>
  render(
    <>
      <ModalLayer />
      <GlobalModal />
    </>,
  );

test('a modal that cannot be drawn takes itself down, and the next has its turn', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  BugsnagHelper.init(() => {});
  runInAction(() => (HotUpdateStore.appOffer = JSON.parse('{"isMandatory":true,"updateInfo":{"zh":"更新"}}')));
  GlobalModalStore.setIsShowSureModifyPwd(true);
  draw();
  await screen.findByText('请修改默认密码');
  act(() => GlobalModalStore.setIsShowSureModifyPwd(false));
  expect(Overlays.shown).toEqual([]);
});

test('an initial password is replaced by one that was typed twice, and ends the login', async () => {
  const phone = '13800000009';
  await logIn(phone);
  GlobalModalStore.setIsShowSureModifyPwd(true);
  draw();
  await screen.findByText('请修改默认密码');
  fireEvent.press(screen.getByText('确定'));

  const type = (placeholder: string, text: string) =>
    fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);
  await screen.findByText('修改密码');
  expect(screen.queryByRole('button', { name: '取消' })).toBeNull();
  type('请输入密码', demoPassword);
  type('请输入新密码', 'Truck2027');
  type('请再次确认新密码', 'Truck2028');
  fireEvent.press(screen.getByText('确定'));
  await screen.findByText('两次密码不一致');
  expect(ApiTokenService.getToken()).not.toBe('');

  type('请再次确认新密码', 'Truck2027');
  fireEvent.press(screen.getByText('确定'));
  await waitFor(() => expect(Actions.currentScene).toBe('LoginScreen'));
  expect([ApiTokenService.getToken(), GlobalModalStore.current]).toEqual(['', undefined]);
});

test('who has come in without the initial password may leave the form that asks for it', async () => {
  GlobalModalStore.setIsShowModifyPwd(true);
  draw();
  fireEvent.press(await screen.findByRole('button', { name: '取消' }));
  expect(GlobalModalStore.current).toBeUndefined();
});

describe('the reminder of certificates', () => {
  const remind = async (phone: string) => {
    await logIn(phone);
    await when(() => AuthStore.isFechAuthSuccess);
    runInAction(() => {
      AuthStore.authData = { ...AuthStore.authData!, cardTips: '营业执照' };
      AuthStore.isCertificateReturn = true;
    });
    draw();
    await screen.findByText('营业执照已过期');
  };

  test('speaks to the legal person, and keeps the day on which it was closed', async () => {
    await remind('13800000003');
    screen.getByText(/^王双全您好/);
    fireEvent.press(screen.getByText('知道了'));
    expect([Actions.currentScene, GlobalModalStore.current]).toEqual(['MainScreen', undefined]);
    expect(await StorageUtil.getStringData('certificatesReturn-13800000003')).toMatch(/^[1-9]\d?$/);
  });

  test.each([
    ['a shipper', '13800000001', 'BrokerEnterpriseAuth', false],
    ['a carrier', '13800000002', 'CarrierEnterpriseAuth', false],
    ['a natural person', '13800000004', 'NaturalPersonAuth', false],
    ['who was rejected', '13800000007', 'MainScreen', true],
  ])('leads %s to the certification', async (_, phone, scene, hasChoice) => {
    await remind(phone);
    fireEvent.press(screen.getByText('查看详情'));
    expect([Actions.currentScene, AuthStore.showReSetAuthModal]).toEqual([scene, hasChoice]);
    expect(GlobalModalStore.current).toBeUndefined();
  });
});

describe('the publish choice', () => {
  const open = async (shipperState: AuditState, limitPoints?: string[]) => {
    Actions.reset('MainScreen');
    ApiTokenService.setToken('T1');
    runInAction(() => {
      LoginStore.userInfo = { shipperState };
      LoginStore.roleLimit = { limitPoints };
      GetUserAppLimitStore.SourceOrderLimitCreate = true;
    });
    GlobalModalStore.setIsShowPublicSource(true);
    draw();
    return screen.findByText('发布计划');
  };

  test.each([
    ['none', '您还未进行货主认证，暂不能发布'],
    ['auditing', '您的货主认证还未通过审核，暂不能发布'],
    ['auditRepulse', '当前账号没有发布权限'],
  ] as const)('tells a shipper in state "%s" what is missing', async (state, reason) => {
    jest.spyOn(Loads, 'knows').mockReturnValueOnce(true);
    fireEvent.press(await open(state));
    expect(Toast.current?.text).toBe(reason);
    expect([Actions.currentScene, GlobalModalStore.isShowPublicSource]).toEqual(['MainScreen', true]);
  });

  test('leads a certified shipper to the form of what is to be published', async () => {
    fireEvent.press(await open('audited'));
    expect(Actions.stack.at(-1)).toMatchObject({ key: 'Create', props: { isCreateOrder: true } });
    expect(GlobalModalStore.isShowPublicSource).toBe(false);
    screen.unmount();

    await open('audited');
    fireEvent.press(screen.getByText('发布订单'));
    expect(Actions.stack.at(-1)).toMatchObject({
      key: 'Create',
      props: expect.not.objectContaining({ isCreateOrder: true }),
    });
  });

  test('leaves out what the role forbids', async () => {
    await open('audited', ['SourceOrderLimit.Create']);
    expect(screen.queryByText('发布订单')).toBeNull();
  });

  test('gives way to a login that has become necessary', async () => {
    const plan = await open('audited');
    await act(() => ApiTokenService.removeToken());
    fireEvent.press(plan);
    expect([Actions.currentScene, GlobalModalStore.isShowPublicSource]).toEqual(['LoginScreen', false]);
  });
});
