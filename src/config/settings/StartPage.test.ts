import { TranslateFactory } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { Actions } from '@/platform/router';
import { StartPage } from './StartPage';

const never = new Promise<void>(() => {});

beforeEach(() => {
  jest.useFakeTimers();
  ApiTokenService.setToken('token');
  Actions.reset('SplashScene');
  StartPage.begin();
  StartPage.startClocks();
});

/** After how many milliseconds the main tab screen is there. */
async function opensAfter() {
  for (let time = 0; time <= 20_000; time += 500) {
    if (Actions.currentScene === 'MainScreen') return time;
    await jest.advanceTimersByTimeAsync(500);
  }
  return Infinity;
}

test.each([
  ['the server never answers', 3000, () => void StartPage.waitForTexts(never)],
  ['the account never comes', 8000, () => StartPage.endAdvertising()],
  [
    'the texts never come',
    3000,
    () => {
      void StartPage.waitForTexts(never);
      StartPage.endAdvertising();
      StartPage.endTabChoice();
    },
  ],
  [
    'the texts of another language never come',
    8000,
    () => {
      TranslateFactory.setCurLan({ name: 'en', displayName: 'English' });
      void StartPage.waitForTexts(never);
    },
  ],
])('does not stay when %s', async (_, time, happens) => {
  happens();
  expect(await opensAfter()).toBe(time);
});

test('a late answer moves nobody', async () => {
  await opensAfter();
  Actions.open('MessageScene');
  StartPage.endAdvertising();
  StartPage.endTabChoice();
  StartPage.showAdvertising([{ imgId: '1' }]);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(Actions.stack.map(({ key }) => key)).toEqual(['MainScreen', 'MessageScene']);
});

test('whoever has to log in again stays on the login screen', async () => {
  Actions.reset('LoginScreen');
  ApiTokenService.setToken('');
  StartPage.endAdvertising();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(Actions.currentScene).toBe('LoginScreen');
});
