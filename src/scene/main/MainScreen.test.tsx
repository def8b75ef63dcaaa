import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { connectPlatform } from 'backend/inProcess';
import { sessionsOf } from 'backend/model/accounts';
import type { Screen } from '@/components/lazyScreen';
import { standInStores } from '@/config/standInStores';
import { ApiTokenService } from '@/network/ApiTokenService';
import { Loads } from '@/network/Loads';
import { endLogin } from '@/network/loginSession';
import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { LoginStore } from '@/stores/account/LoginStore';
import { GlobalModalStore } from '@/stores/shell/GlobalModalStore';
import { MainScreen } from './MainScreen';
import { tabs } from './tabs';

const platform = connectPlatform();
const shipper = '13800000001';
const carrier = '13800000002';
const uncertified = '13800000006';

const logIn = async (phone: string) => {
  sessionsOf(platform.documents).put({ id: phone, accountId: platform.accountId(phone) ?? '' });
  ApiTokenService.setToken(phone);
  await act(() => new Promise<void>((resolve) => LoginStore.getUserInfo(() => resolve())));
  await act(() => Loads.ask('accountKnown'));
};

/** The bar stands below the tabs of what it shows. */
const tabOf = (options: { name?: string; selected?: boolean }) => screen.getAllByRole('tab', options).at(-1)!;
const press = (name: string) => fireEvent.press(tabOf({ name }));
const selected = () => tabOf({ selected: true });

beforeEach(() => {
  endLogin();
  Toast.hide();
  Actions.reset('MainScreen');
});

test('opens on the given tab, or on the next one that has content', () => {
  render(<MainScreen selectedTab={2} />);
  expect(selected()).toHaveTextContent('管理');
});

test.each([
  [undefined, '订单'],
  ['我的', '我的'],
])('the start tab is selected when it becomes known, unless the user has pressed %s', async (pressed, tab) => {
  render(<MainScreen selectedTab={0} />);
  if (pressed) press(pressed);
  await logIn(carrier);
  expect(selected()).toHaveTextContent(tab);
});

test('the way home leads to the start tab', async () => {
  await logIn(carrier);
  render(<MainScreen />);
  expect(selected()).toHaveTextContent('订单');
});

test('opens a tab, tells the lists and refreshes the account', async () => {
  await logIn(carrier);
  const changed = jest.fn();
  AppEventBus.addListener(AppEvent.tabChange, changed);
  const refresh = jest.spyOn(LoginStore, 'getUserInfo');
  render(<MainScreen selectedTab={0} />);
  press('订单');
  press('订单');
  expect(selected()).toHaveTextContent('订单');
  expect(changed).toHaveBeenCalledTimes(1);
  expect(refresh).toHaveBeenCalledTimes(1);
});

test.each([true, false])(
  "the account's own tab refreshes its badge, and a wallet that is open: %s",
  async (isOpenPay) => {
    await logIn(carrier);
    const [wallet, hasNewFeedMessage] = [jest.fn(), jest.fn()];
    // Whether there is a wallet is asked with every load of the account, on any tab.
    standInStores({
      FeedbackStore: { hasNewFeedMessage },
      PayStore: { isOpenPay, setOpenPay() {}, getMyBankEx: wallet, getBalance: wallet, getHasWallet() {} },
    });
    render(<MainScreen />);
    press('管理');
    press('我的');
    await screen.findByText('重庆山城物流有限公司');
    expect([hasNewFeedMessage.mock.calls.length, wallet.mock.calls.length]).toEqual([1, isOpenPay ? 2 : 0]);
  },
);

test('a tab that cannot be drawn leaves the way to the others', async () => {
  BugsnagHelper.init(() => {});
  jest.spyOn(console, 'error').mockImplementation();
  const broken = () => {
    throw new Error('a plan without a head');
  };
  jest.replaceProperty(tabs[0] as { component: Screen }, 'component', broken);
  await logIn(carrier);
  render(<MainScreen selectedTab={0} />);
  screen.getByText('回到首页');
  press('订单');
  expect(selected()).toHaveTextContent('订单');
  jest.restoreAllMocks();
});

test('asks guests to log in for their own tabs', () => {
  render(<MainScreen />);
  press('管理');
  expect(Actions.currentScene).toBe('LoginScreen');
});

test('refuses orders and publishing to who is not certified', async () => {
  await logIn(uncertified);
  render(<MainScreen />);
  press('订单');
  expect(selected()).toHaveTextContent('计划');
  expect(Toast.current?.text).toBe('当前账号没有订单权限');
  fireEvent.press(screen.getByRole('button', { name: '发布' }));
  expect(Toast.current?.text).toBe('当前账号没有发布权限');
  expect(GlobalModalStore.isShowPublicSource).toBe(false);
});

test('offers shippers to publish', async () => {
  await logIn(shipper);
  render(<MainScreen />);
  fireEvent.press(screen.getByRole('button', { name: '发布' }));
  await waitFor(() => expect(GlobalModalStore.isShowPublicSource).toBe(true));
});
