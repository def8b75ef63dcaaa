/*
 * Checks that the app gets past its start page whatever the server, the network, the browser's
 * storage or the script files do. Most tests arrange a disturbance, open or reload the app, and
 * then press a tab of the main screen, which succeeds only once that screen is usable. Where the
 * disturbance ends, the test goes on without a reload and expects the app to recover by itself.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import type { Fault } from '../backend/faults';
import { openApp, type Start } from './app';
import { consent, loggedIn } from './loggedIn';

const carrier = loggedIn('13800000002');
const guest: Start = { stored: consent };

/** The start, on a day on which the platform answers like this. */
const withFault = (start: Start, fault: Fault): Start => ({
  ...start,
  // The start's own preparation runs first, as it would be lost by the override. The fault strikes
  // all paths under /api/ unless it names its own target, because its members are spread last.
  prepare: (platform) => {
    start.prepare?.(platform);
    platform.faults.set({ on: '/api/', ...fault });
  },
});

/** Waits until the main tab screen can be used. How soon that is, the tests of the start page hold. */
const mainScreen = (page: Page) => page.getByRole('tab', { name: '我的' }).click();

/**
 * Wrapped as a success, so that the app gets as far as using the odd result.
 */
const everyResult = (result: unknown): Fault => ({ answer: { body: JSON.stringify({ success: true, result }) } });

test('the first start asks for consent, the next one no more', async () => {
  await using app = await openApp();
  const { page } = app;
  const agree = page.getByRole('button', { name: '同意', exact: true });
  await page.getByText('隐私政策', { exact: true }).click();
  await page.frameLocator('iframe').getByText('用户隐私协议').waitFor();
  await page.keyboard.press('Escape');
  await agree.click();
  await mainScreen(page);
  await page.getByText('请登录/注册').waitFor();

  // The reload keeps the storage, where the consent is remembered.
  await page.reload();
  await mainScreen(page);
  // Asked only when the main screen is usable; earlier, a count of zero would prove nothing.
  assert.equal(await agree.count(), 0);
});

test('a stored login opens the account on the tab that its enterprise has chosen', async () => {
  await using app = await openApp({
    ...carrier,
    // This replaces the member spread in above, so the carrier's own preparation must be called by
    // hand.
    prepare: (platform) => {
      carrier.prepare(platform);
      platform.settings.changeAccount('13800000002', { patternSet: { sourceOrderSet: { shipperAppFirstPage: 1 } } });
    },
  });
  const { page } = app;
  await page.getByRole('tab', { name: '订单', selected: true }).last().waitFor();
  await mainScreen(page);
  await page.getByText('李承运 | 13800000002').waitFor();
});

test('a stored login that has run out leads to the login screen', async () => {
  // The stored token belongs to no login that the server knows.
  await using app = await openApp({ stored: { ...consent, 'Admin-Token': 'long gone' } });
  const { page } = app;
  await page.getByText('跳过').click();
  await mainScreen(page);
});

// At most five of the cases run at once, each with an app of its own.
test('the app never stays on the splash', { concurrency: 5 }, async (t) => {
  const cases: readonly [name: string, start: Start][] = [
    ['a server that never answers', withFault(guest, { answer: 'never' })],
    ['the same, with a stored login', withFault(carrier, { answer: 'never' })],
    ['an account that never comes', withFault(carrier, { on: 'GetUserInfo', answer: 'never' })],
    ['answers that make no sense', withFault(carrier, { answer: { status: 200, body: '<html>' } })],
    ['no connection to the server', withFault(carrier, { answer: 'no connection' })],
    ['a server that is slow', withFault(carrier, { delay: 2500 })],
    ['answers that are cut off', withFault(carrier, { answer: 'cut off' })],
    ['results that are empty', withFault(carrier, everyResult(null))],
    ['results of another shape', withFault(carrier, everyResult({ items: 7, pages: 'x', SysConfigObj: 1 }))],
    ['a storage full of rubbish', { stored: { ...consent, language: '7', all_areas: '{', audited_key: '?' } }],
  ];
  // All cases are started together; awaited one after the other, they would not make use of the
  // concurrency.
  await Promise.all(
    cases.map(([name, start]) =>
      t.test(name, async () => {
        await using app = await openApp(start);
        await mainScreen(app.page);
      }),
    ),
  );
});

test('a server that has hung is used again when it is back', async () => {
  await using app = await openApp(withFault(carrier, { answer: 'never' }));
  await mainScreen(app.page);
  // From here the server answers again. The account's name must appear without a reload, so the
  // app has to ask once more by itself.
  app.platform.faults.clear();
  await app.page.getByText('李承运 | 13800000002').waitFor();
});

test('a storage that can be neither read nor written keeps nobody out', async () => {
  await using app = await openApp();
  // Such a script runs before those of the page, but only from the next load on, hence the reload.
  await app.context.addInitScript(() =>
    Object.defineProperty(globalThis, 'localStorage', {
      // Already touching localStorage throws, not just a call of its methods.
      get() {
        throw new Error('broken');
      },
    }),
  );
  await app.page.reload();
  await mainScreen(app.page);
});

test('without a network the app opens, and is whole when the network is back', async () => {
  await using app = await openApp(carrier);
  const { page, context } = app;
  // A phone has the app's files.
  await context.route(
    ({ pathname }) => !pathname.startsWith('/api/'),
    async (route) => route.fulfill({ response: await route.fetch() }),
  );
  // The routes must stand before the line is cut, since the reload needs the app's files; only the
  // calls under /api/ then fail.
  await context.setOffline(true);
  await page.reload();
  await mainScreen(page);
  await context.setOffline(false);
  await page.getByText('李承运 | 13800000002').waitFor();
});

test('a screen that the browser could not fetch opens with another try', async () => {
  await using app = await openApp(guest);
  const { page, context } = app;
  // Else the browser may fetch the screen ahead, before the button is pressed.
  await context.addInitScript('delete window.requestIdleCallback');
  // The file of the login screen is blocked, while the rest of the app loads as usual.
  await context.route('**/LoginScreen-*.js', (route) => route.abort());
  await page.reload();
  await mainScreen(page);
  await page.getByText('请登录/注册').click();
  const retry = page.getByRole('button', { name: '重试' });
  await retry.waitFor();
  // With the block lifted, the retry button alone must fetch the file and open the screen.
  await context.unrouteAll();
  await retry.click();
  await page.getByPlaceholder('请输入登录手机号').waitFor();
});

test('the browser fetches the screens ahead, also after a failure, and then needs no line to open them', async () => {
  await using app = await openApp(guest);
  const { page, context } = app;
  const login = '**/LoginScreen-*.js';
  await mainScreen(page);
  // Leaves the app, so that the block is in place before it starts again.
  await page.goto('about:blank');
  // Only the first fetch fails; a later one gets through.
  await context.route(login, (route) => route.abort(), { times: 1 });
  // An aborted request does not raise this event, so it stands for the successful fetch. The wait
  // begins before going back, so as not to miss it, and is long enough for the app to try again in
  // its own time.
  const fetched = page.waitForEvent('requestfinished', {
    predicate: (request) => request.url().includes('/LoginScreen-'),
    timeout: 120_000,
  });
  await page.goBack();
  await fetched;
  // Without a line, the login screen can open only from what was fetched ahead.
  await context.setOffline(true);
  await mainScreen(page);
  await page.getByText('请登录/注册').click();
  await page.getByPlaceholder('请输入登录手机号').waitFor();
});
