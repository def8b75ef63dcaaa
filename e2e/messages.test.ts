/*
 * Runs the message centre in a real browser against a platform that lives in the test's own
 * process. Each test opens its own app through `openMessages`, changes something on the platform
 * directly, and then waits for the page to show it. `cuttable` sits between the page and the hub
 * so that a test can break the connection, and `turnTo` plays the browser going to the background.
 * Platform calls come first and page waits after them, since only the page lags behind.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page, WebSocketRoute } from 'playwright-core';
import { sessionsOf } from '../backend/model/accounts';
import { announce, sendMessage } from '../backend/model/messages';
import { openApp } from './app';
import { consent, loggedIn, logIn } from './loggedIn';

const phone = '13800000002';

/** A line to the hub that can be cut. */
async function cuttable(page: Page) {
  // Lines stay in the set after they close, so a cut goes over all that were ever let through.
  const lines = new Set<WebSocketRoute>();
  let isDown = false;
  await page.context().routeWebSocket(/hubs/, (line) => {
    // Read at every attempt to connect: while the line is down, a page that dials again is turned
    // away at once.
    if (isDown) return void line.close();
    lines.add(line);
    line.connectToServer();
  });
  // Playwright routes only sockets that are opened after the route is set, so the page has to load
  // again to get its line caught.
  await page.reload();
  return {
    cut: () => {
      // Set before the closing, or a quick reconnect could slip through between the two.
      isDown = true;
      return Promise.all([...lines].map((line) => line.close()));
    },
    // This opens nothing. The page itself has to dial again.
    mend: () => (isDown = false),
  };
}

/** The message centre of an account, the platform's way to write to it, and the line on which it calls. */
async function openMessages({ earlier = 0 } = {}) {
  const app = await openApp(loggedIn(phone));
  const { page, platform } = app;
  const send = (title: string) =>
    sendMessage(platform, platform.accountId(phone) ?? '', { title, content: '请及时处理' });
  // These are on the platform before the page reloads, so they are history to it and not arrivals.
  for (let index = 0; index < earlier; index++) send(`消息${index}号`);
  const line = await cuttable(page);
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByRole('button', { name: '消息中心' }).click();
  // Without earlier messages only the welcome is there; with 30 of them many rows match, and
  // `first` keeps Playwright from refusing an ambiguous locator.
  await page
    .getByText('请及时处理')
    .or(page.getByText('欢迎使用', { exact: true }))
    .first()
    .waitFor();
  // Spreading copies own properties only, symbols included. The dispose method that `await using`
  // looks for must therefore be an own property of the app.
  return { ...app, send, line };
}

/** What the browser does when the user turns to another app, and when they come back. */
const turnTo = (page: Page, state: 'hidden' | 'visible') =>
  page.evaluate((visibility) => {
    // An own property hides the getter of the prototype. It has to be configurable, or the second
    // call could not redefine it.
    Object.defineProperty(document, 'visibilityState', { value: visibility, configurable: true });
    // Changing the value fires nothing by itself, and listeners read it, so the event comes
    // second.
    document.dispatchEvent(new Event('visibilitychange'));
  }, state);

/** The row is not only there: the user sees it without scrolling. */
const isInView = (page: Page, title: string) =>
  page.waitForFunction(
    (wanted) =>
      [...document.querySelectorAll('[role=link]')].some((row) => {
        // The point 30 pixels into the row must belong to the row. Outside the window
        // `elementFromPoint` gives null, which no row contains, and a bar on top gives a foreign
        // element.
        const { x, y } = row.getBoundingClientRect();
        return row.textContent.includes(wanted) && row.contains(document.elementFromPoint(x + 30, y + 30));
      }),
    title,
  );

/** The titles of all rows, as a user reads them who scrolls down to the end. */
async function readWholeList(page: Page) {
  const titles: string[] = [];
  // The wheel turns whatever lies under the mouse, so the mouse has to be over the list first.
  await page.mouse.move(195, 600);
  // Five rounds without a new row end the reading if none was ever found. After a find, the reset
  // to 0 is followed by the increment, so four quiet rounds suffice.
  for (let quiet = 0; quiet < 5; quiet++) {
    const rows = await page.getByRole('link').evaluateAll((links) =>
      links
        .map((link) => ({ top: link.getBoundingClientRect().top, text: (link as HTMLElement).innerText }))
        .sort((a, b) => a.top - b.top)
        .map(({ text }) => text.split('\n')[0] ?? ''),
    );
    // Takes the rows below the last one known: with B read last, A, B, C yields C. If B is not
    // among them, the index is -1 and all rows count as new, so each scroll must leave some
    // overlap.
    const further = rows.slice(rows.lastIndexOf(titles.at(-1) ?? '') + 1);
    titles.push(...further);
    if (further.length > 0) quiet = 0;
    await page.mouse.wheel(0, 300);
    await page.waitForTimeout(150);
  }
  return titles;
}

test('a message that arrives shows in the open list, also after the app was in the background', async () => {
  await using app = await openMessages();
  const { page, send, platform } = app;
  send('运单已装货');
  await page.getByText('运单已装货').waitFor();

  await turnTo(page, 'hidden');
  send('运单已送达');
  await turnTo(page, 'visible');
  await page.getByText('运单已送达').waitFor();

  announce(platform, { title: '春节安排', content: '<p>放假</p>' });
  await page.getByRole('tab', { name: '资讯公告' }).getByText('1').waitFor();
});

test('a line that was cut comes back: nothing is missed, and nothing shows twice', async () => {
  await using app = await openMessages({ earlier: 30 });
  const { page, send, platform, line } = app;
  await line.cut();
  send('断线时的消息一');
  send('断线时的消息二');
  announce(platform, { title: '断线时的公告', content: '<p>请注意</p>' });
  line.mend();
  await page.getByText('断线时的消息二').waitFor();
  // Playwright calls an element visible even when it is scrolled out of the window, hence this
  // further check.
  await isInView(page, '断线时的消息二');
  await page.getByRole('tab', { name: '资讯公告' }).getByText('1', { exact: true }).waitFor();

  const titles = await readWholeList(page);
  // 30 earlier messages, two from the time of the cut and the welcome make 33 titles.
  const expected = [
    ...Array.from({ length: 30 }, (_, index) => `消息${index}号`),
    '断线时的消息一',
    '断线时的消息二',
    '欢迎使用',
  ];
  // Sorting both sides leaves the order out of the comparison, but a missing or doubled title
  // still fails it.
  assert.deepEqual(titles.sort(), expected.sort());
});

test('a login that ended while the app was away is over when it comes back', async () => {
  await using app = await openMessages();
  const { page, platform, line } = app;
  await turnTo(page, 'hidden');
  // Cut before the session is removed, so the page cannot hear of it over this line.
  await line.cut();
  sessionsOf(platform.documents).remove(`token of ${phone}`);
  line.mend();
  await turnTo(page, 'visible');
  await page.getByPlaceholder('请输入登录手机号').waitFor();
});

test('an announcement shows its text and runs nothing', async () => {
  await using app = await openMessages();
  const { page, platform } = app;
  const attack = `document.body.append('得手');parent.postMessage('closeH5','*')`;
  announce(platform, {
    title: '可疑公告',
    content: `<p>正文</p><script>${attack}</script><img src="x" onerror="${attack}"><a href="javascript:${attack}">详情</a>`,
  });
  await page.getByRole('tab', { name: '资讯公告' }).click();
  await page.getByText('可疑公告').click();
  const body = page.frameLocator('iframe').locator('body');
  // Clicked before the text is read, so that a script in the link would have left its trace by
  // then.
  await body.getByText('详情').click();
  assert.equal((await body.innerText()).replace(/\s/g, ''), '正文详情');
});

test('an announcement leaves for no other page, and one that it links to runs nothing', async () => {
  await using app = await openMessages();
  const { page, context, platform } = app;
  const foreign = 'http://foreign.example/';
  const body = `<meta charset="utf-8"><p>外站</p><script>document.body.append('得手');parent.postMessage('closeH5','*')</script>`;
  // The test answers for this address itself; no network is needed.
  await context.route(foreign, (route) => route.fulfill({ contentType: 'text/html', body }));
  announce(platform, {
    title: '跳转公告',
    content: `<meta http-equiv="refresh" content="0;url=${foreign}"><a href="${foreign}">详情</a>`,
  });
  await page.getByRole('tab', { name: '资讯公告' }).click();
  await page.getByText('跳转公告').click();
  const frame = page.frameLocator('iframe');
  // The foreign page has no such link, so this click needs the announcement to be still in place
  // despite its refresh tag.
  await frame.getByText('详情').click();
  await frame.getByText('外站').waitFor();
  assert.equal((await frame.locator('body').innerText()).trim(), '外站');
});

test('a login on another phone ends this one, and says why', async () => {
  await using app = await openMessages();
  const { page, context } = app;
  // A new context shares no storage with the first, so it starts without a login.
  const other = await (await context.browser()!.newContext()).newPage();
  await other.addInitScript(
    (values) => Object.entries(values).forEach(([key, value]) => (localStorage[key] = value)),
    consent,
  );
  await other.goto(page.url());
  await other.getByRole('tab', { name: '我的' }).click();
  await other.getByText('请登录/注册').click();
  await logIn(other, phone);

  await page.getByText('您的账号已在其他设备登录').waitFor();
  await page.getByText('确定').click();
  await page.getByLabel('请输入登录手机号').waitFor();
  await page.getByText('跳过').click();
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('请登录/注册').waitFor();
});
