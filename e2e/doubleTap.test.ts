/*
 * Checks what the second half of a double tap does when the first half has already changed the
 * screen. Each case leads to a control, and one shared loop taps it twice at the same spot,
 * records the changing requests and calls that follow, and compares them with what a single tap
 * should cause. The last test guards the opposite: on a keypad, two quick taps on different keys
 * must both count. The taps go through the mouse at fixed coordinates, because a locator would
 * look for its control again.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { writeFeedback } from '../backend/model/feedback';
import { acceptedOrder, draft, sendDriver } from '../backend/seed/freightSteps';
import { driveTo } from '../backend/model/freight/driving';
import { confirmAsSent } from '../backend/seed/waybills';
import { openApp, type App } from './app';
import { loggedIn } from './loggedIn';
import { mainRoad } from './mainRoad';
import { tapsOn } from './taps';

const build = 'dist/workshop';
const shipper = '13800000001';
const carrier = '13800000002';

type Spot = readonly [x: number, y: number];

/** Taps as quickly as a hand does that doesn't look, whatever stands there by the second. */
async function tapTwice(page: Page, first: Spot, second: Spot, pause: number) {
  // The second press carries clickCount 2, so its click event has detail 2. The page clock set up
  // in openApp relies on that: it puts such a click 400 ms after the one before, whereas a click
  // with detail 1 moves the clock 1500 ms ahead and would pass for a separate tap.
  const { mouse } = page;
  await mouse.click(...first);
  await mouse.move(...second);
  await page.waitForTimeout(pause);
  await mouse.down({ clickCount: 2 });
  await mouse.up({ clickCount: 2 });
}

/**
 * Gives a point at half the control's height and at the given part of its width: with 0.9, a key
 * 100 wide that starts at 20 is hit at 110.
 */
async function spotOn(control: Locator, part = 0.5): Promise<Spot> {
  // It stands still.
  await control.click({ trial: true });
  // The trial click has waited for the control to be visible, so there is a box to measure.
  const { x, y, width, height } = (await control.boundingBox())!;
  return [x + width * part, y + height / 2];
}

/**
 * One row of the table below. Without does, the first tap must lead to no change and no call;
 * without unseen, no words are looked for afterwards.
 */
interface Case {
  what: string;
  phone: string;
  address?: string;
  prepare?: (app: App['platform']) => void;
  /** Leads to the control that is tapped twice. */
  way: (app: App) => Promise<Locator>;
  /** What the first tap leads to: requests that change something, calls. */
  does?: readonly string[];
  /** What only the second would show. */
  unseen?: string | RegExp;
}

const cases: readonly Case[] = [
  {
    what: 'binds no second driver when the list has moved up',
    phone: carrier,
    address: '?scene=AddRelationDriver&carId=car-A10003',
    // Once the first driver is bound his row goes, and the next row's button comes to lie under
    // the finger.
    way: async ({ page }) => page.getByRole('button', { name: '绑定' }).first(),
    does: ['CreateCarBind'],
  },
  {
    what: 'chooses no trailer on the screen that follows the tractor',
    phone: carrier,
    address: '?scene=DriverScene',
    way: async ({ page }) => {
      await page.getByRole('button', { name: '默认用车' }).first().click();
      return page.getByRole('button', { name: '确定' }).first();
    },
  },
  {
    what: 'declines no rating beside the question that opens',
    phone: shipper,
    address: '?scene=FeedbackList',
    // The staff's reply comes first, as the question whether the matter is solved belongs to an
    // answered feedback.
    prepare: (platform) => {
      const { id } = writeFeedback(platform, 'enterprise-shipper', { contents: '运单列表加载很慢' });
      platform.staff({ id, reply: '已优化，请再试' });
    },
    way: async ({ page }) => {
      await page.getByRole('button', { name: /很慢/ }).click();
      return page.getByRole('button', { name: '已解决' });
    },
  },
  {
    what: 'saves no plan beneath the list of its cars',
    phone: shipper,
    way: async (app) => {
      await mainRoad(app).fillPlan(100);
      await app.page.getByRole('button', { name: /^车型要求/ }).click();
      await app.page.getByRole('checkbox').first().click();
      return app.page.getByRole('button', { name: '确定' });
    },
  },
  {
    what: 'dials nobody beneath the question that closes',
    phone: shipper,
    // Several drafts, so that cards still lie beneath the question after one has been deleted.
    prepare: (platform) => {
      for (let left = 5; left > 0; left--) draft(platform, 'enterprise-shipper', 'assign', 100);
    },
    way: async ({ page }) => {
      await page.getByRole('button', { name: '删除' }).first().click();
      return page.getByRole('button', { name: '确定' });
    },
    does: ['DeleteSourceOrder'],
  },
  {
    what: 'types nothing on the keypad that opens',
    phone: carrier,
    prepare: (platform) => {
      const sent = sendDriver(
        platform,
        acceptedOrder(platform, 'enterprise-shipper', 'enterprise-carrier', 30, 100),
        30,
        90,
      );
      // Read from the inside out: the load is driven to acceptance, then the carrier confirms,
      // then the shipper. At 30 tons and 90 yuan it comes to 2700, the sum by which the card is
      // found below.
      confirmAsSent(platform, confirmAsSent(platform, driveTo(platform, sent, 'acceptance'), 'carrier'), 'shipper');
    },
    way: async ({ page }) => {
      const { openTile, card, pick, see, button } = tapsOn(page);
      await openTile('司机结算');
      await card('￥2700').getByRole('button', { name: '支付', exact: true }).click();
      await pick('支付方式', '余额支付');
      await button(/^收款\S+ 请选择/).click();
      await see(/司机本人/).click();
      // Its first tap opens the keypad. A second that typed there could end in the message about a
      // wrong password.
      return button('支付');
    },
    unseen: '密码错误',
  },
  {
    what: 'puts no pin on the map beneath the regions',
    phone: shipper,
    address: '?scene=AddCompany&companyType=receivor',
    way: async ({ page }) => {
      // The map lives in a frame and must be ready, or a tap that reached it would leave no trace.
      await page.frameLocator('iframe').getByText('点击地图选择位置').waitFor();
      await page.getByRole('button', { name: /^地区/ }).click();
      return page.getByRole('button', { name: '确定' });
    },
    unseen: /\d+号$/,
  },
];

for (const { what, phone, address = '', prepare, way, does = [], unseen } of cases)
  test(`the second half of a double tap ${what}`, async () => {
    const start = loggedIn(phone);
    await using app = await openApp({
      ...start,
      build,
      address: `/${address}`,
      prepare: (platform) => {
        start.prepare(platform);
        prepare?.(platform);
      },
    });
    const { page } = app;
    const control = await way(app);
    // Requests from the way there have to end before the recording starts, or they would be
    // counted with those of the taps.
    await page.waitForLoadState('networkidle');
    const done: string[] = [];
    page.on('request', (request) => {
      const operation = new URL(request.url()).pathname.split('/').at(-1)!;
      // Reading may also go by POST, so operations that start with Get are left out, as is
      // negotiate.
      if (/^(POST|PUT|DELETE)$/.test(request.method()) && !/^Get|negotiate/.test(operation)) done.push(operation);
    });
    page.on('console', (message) => void (message.text().startsWith('tel:') && done.push(message.text())));
    // A call is a navigation to a tel: address, which sends no request. The page writes each
    // destination to its console, where the listener above picks out the calls.
    await page.evaluate(() =>
      navigation.addEventListener('navigate', ({ destination }) => console.info(destination.url)),
    );
    // Measured once and used for both taps: the second lands here even if the control has moved or
    // gone.
    const spot = await spotOn(control);
    await tapTwice(page, spot, spot, 400);
    // Leaves time for a late effect of the second tap, since the checks below don't wait.
    await page.waitForTimeout(700);
    // Order and number count too, so the same request sent twice fails.
    assert.deepEqual(done, does);
    // Every frame is searched, because a pin would show its address inside the map's frame.
    for (const frame of unseen ? page.frames() : []) assert.equal(await frame.getByText(unseen!).count(), 0);
  });

test('a quick hand types on keys that touch, also when the first one changes the keypad', async () => {
  await using app = await openApp({ build, address: '/?scene=Gallery&section=下单' });
  const { page } = app;
  const { button, see } = tapsOn(page);
  await button(/^车牌号/).click();
  // G comes to the right of the place where 陕 was.
  const province = await spotOn(button('陕'));
  await tapTwice(page, province, [province[0] - 8, province[1]], 60);
  await see('陕G').waitFor();
  // The right edge of 1 and the left edge of 2 lie close together, so nearness alone must not make
  // the second tap a repeat of the first.
  await tapTwice(page, await spotOn(button('1'), 0.9), await spotOn(button('2'), 0.1), 60);
  await see('陕G12').waitFor();

  await page.goto(new URL('/?scene=CheckPayPwd&pwdType=2', page.url()).href);
  await tapTwice(page, await spotOn(button('1'), 0.95), await spotOn(button('2'), 0.05), 60);
  // Two of six digits show that neither tap was dropped.
  await page.getByRole('status', { name: '2/6' }).waitFor();
});
