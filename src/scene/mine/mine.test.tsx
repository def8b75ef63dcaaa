/*
 * Runs the mine tab, its settings and the start advertisement against an in-process platform and
 * checks the texts on screen and the keys on the router's stack. `openTab` brings each test of the
 * tab to a known login state and a stack of one scene before it renders; `start` does the same for
 * the advertisement from the splash scene. The stores, the stack and the platform are shared by
 * the tests, so a test has to set up what it relies on and not count on what an earlier one left
 * behind.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { connectPlatform } from 'backend/inProcess';
import { press, renderScenes, takeTime } from '@/components/scenes.testing';
import { StartPage } from '@/config/settings/StartPage';
import { TranslateFactory } from '@/i18n/TranslateFactory';
import { endLogin } from '@/network/loginSession';
import { NetWorkStore } from '@/network/NetWorkStore';
import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import { restart } from '@/platform/restart';
import { Actions } from '@/platform/router';
import { StorageKeys, StorageUtil } from '@/platform/StorageUtil';
import { Toast } from '@/platform/toast';
import { logInAs } from '@/stores/account/logIn.testing';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import { AD } from './advertising/AD';
import { followLink } from './advertising/BannerSwiper';
import { MineScene } from './MineScene';
import { MineScreen } from './MineScreen';
import { setScreenss } from './settings/setScreenss';

// Turns `restart` into a mock, so that the language test can count its calls without anything
// being restarted.
jest.mock('@/platform/restart');

const platform = connectPlatform();
const stack = () => Actions.stack.map(({ key }) => key);

/**
 * Ends the login of an earlier test first, so leaving out `phone` really gives a guest. The stack
 * is reset before rendering, because the scenes are drawn from it.
 */
async function openTab(phone?: string, MainScreen = MineScene) {
  endLogin();
  if (phone) await logInAs(phone);
  Actions.reset('MainScreen');
  renderScenes({ MainScreen, setScreenss });
}

beforeEach(() => void takeTime());
// The countdown test switches to fake timers; they must not leak into the next test.
afterEach(() => jest.useRealTimers());

describe.each([
  ['first', MineScene],
  ['second', MineScreen],
])('the tab in the %s look', (_, look) => {
  test('shows wallet, fuel card and credit as far as the channel has them, and leads to them', async () => {
    await openTab('13800000003', look);
    for (const words of ['50000', '5000', '¥20000', '¥0', '信誉分：100']) await screen.findByText(words);
    await press(/^油卡余额/);
    expect(stack()).toEqual(['MainScreen', 'OilCardList']);
    act(() => Actions.pop());
    await press(/^账户钱包/);
    await waitFor(() => expect(stack()).toEqual(['MainScreen', 'MineWallet']));
    act(() => Actions.pop());

    // With the first channel the wallet's row stays but its amounts go; with the second the row
    // goes as well. `queryByText` is needed here, since `getByText` would throw on a missing text.
    act(() => PayNodeStore.setChannel('网商'));
    expect(screen.getByText(/^账户钱包/)).toBeVisible();
    expect(screen.queryByText(/^(50000|¥20000)$/)).toBeNull();
    act(() => PayNodeStore.setChannel('中信'));
    expect(screen.queryByText(/^账户钱包/)).toBeNull();
  });

  test('leads a guest to the login', async () => {
    await openTab(undefined, look);
    expect(screen.queryByText(/账户钱包|信誉分|排队管理/)).toBeNull();
    await press('请登录/注册');
    expect(stack()).toEqual(['LoginScreen']);
  });
});

test('the tab catches up when the app comes to the front, and when the network is back', async () => {
  await openTab('13800000002');
  await screen.findByText('50000');
  // The transfer happens on the platform alone, so the tab keeps showing 50000 until the event
  // makes it load again. The second transfer, made while offline, takes 50001 to 50002 once the
  // network is back.
  platform.transfer({ to: '13800000002', amount: 1 });
  act(() => AppEventBus.emit(AppEvent.foreground));
  await screen.findByText('50001');

  act(() => NetWorkStore.updateConnectStatus(false));
  platform.transfer({ to: '13800000002', amount: 1 });
  act(() => NetWorkStore.updateConnectStatus(true));
  await screen.findByText('50002');
  Toast.hide();
});

test('who was rejected may close the choice of how to go on, beside it or by the back key', async () => {
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  // `lastCall` is read at the moment of the press, so this runs the listener registered last by
  // then and not one from before the dialog opened.
  const pressBackKey = () => listen.mock.lastCall?.[1]({ type: 'hardwareBackPress', timeStamp: 0 });
  await openTab('13800000007');
  // The dialog is opened afresh for each way of closing it. The stack must still hold the tab
  // alone, which shows that the back key closed the dialog and not the scene.
  for (const close of [() => fireEvent.press(screen.getByTestId('beside')), pressBackKey]) {
    await press(/^资料认证\(/, '请选择认证方式');
    screen.getByText('重新认证');
    await act(async () => close());
    expect([screen.queryByText('重新认证'), stack()]).toEqual([null, ['MainScreen']]);
  }
});

test('another language is offered where there is one, and is saved before the app starts anew', async () => {
  await openTab();
  // Before the second language is added, the tap must not bring up a dialog.
  await press('语言');
  expect(screen.queryByText(/^请切换/)).toBeNull();

  const chinese = TranslateFactory.getCurLan();
  const english = { ...chinese, name: 'en', displayName: 'English' };
  TranslateFactory.languages = [chinese, english];
  await press('语言', '英文');
  await waitFor(() => expect(restart).toHaveBeenCalledTimes(1));
  expect(await StorageUtil.getObjectData(StorageKeys.LANGUAGE)).toEqual(english);
});

// A guest sees the 7 rows that need no login. An account sees all 10 rows and the button for
// logging out, which makes 11.
test.each([
  ['a guest', undefined, 7],
  ['an account', '13800000001', 11],
])('the settings of %s', async (_, phone, entries) => {
  await openTab(phone);
  await press('设置');
  // The back arrow is a button, too.
  expect(screen.getAllByRole('button')).toHaveLength(entries + 1);
  // The version row is pressed first and has nothing to open, so only the agreement may follow the
  // tab and the settings on the stack.
  await press('版本号', '隐私政策');
  expect(Actions.stack.slice(2)).toMatchObject([{ key: 'ComAgreement', props: { TypeId: 'privacyProtocol' } }]);
});

describe('the advertisement at the start', () => {
  function start(imgPaht?: string) {
    Actions.reset('SplashScene');
    StartPage.begin();
    StartPage.showAdvertising([{ imgId: '1', imgPaht }]);
    renderScenes({ AD });
  }

  // A web address opens the web view even if its path ends in native.public, but native.public as
  // the host leads to the app's own scene. A link that names no scene goes on to the tabs, and
  // without a link the tap leaves the advertisement open.
  test.each([
    ['https://example.com/native.public', ['MainScreen', 'ADWebview']],
    ['https://native.public', ['MainScreen', 'ScramPublic']],
    ['natives.public.more', ['MainScreen', 'ScramPublic']],
    ['native', ['MainScreen']],
    [undefined, ['AD']],
  ])('follows %s', async (link, scenes) => {
    start(link);
    await act(async () => fireEvent.press(screen.getByLabelText('广告')));
    expect(stack()).toEqual(scenes);
  });

  test('counts down and leaves; later links leave the tabs as they are', async () => {
    jest.useFakeTimers();
    start();
    for (const left of ['3s', '2s', '1s']) {
      expect(screen.getByText(left)).toBeVisible();
      await act(() => jest.advanceTimersByTimeAsync(1000));
    }
    // The id of the tabs' entry is kept to prove that following a link puts the scene on top of
    // the same entry instead of creating the tabs anew.
    const [tabs] = Actions.stack;
    act(() => followLink('native.public'));
    expect(Actions.stack).toMatchObject([{ key: 'MainScreen', id: tabs?.id }, { key: 'ScramPublic' }]);
  });

  // The stack already shows the login when the start page begins, and the advertisement must not
  // replace it.
  test('does not cover the login screen of a login that has run out', () => {
    Actions.reset('LoginScreen');
    StartPage.begin();
    StartPage.showAdvertising([{ imgId: '1' }]);
    expect(stack()).toEqual(['LoginScreen']);
  });
});
