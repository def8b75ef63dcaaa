/*
 * Plays an order for bids through three parties on one platform: a publisher offers 60 t, a
 * carrier and a driver bid, and the publisher sends a truck for each. The carrier and the
 * publisher act on the screen, one after the other on the same page, while the driver's bid goes
 * straight to the platform. What the screen shows is checked along the way, and the stored
 * documents are read to confirm the offer, the order and the waybill. The parts build on each
 * other, so their order matters.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { offersOf, ordersOf, waybillsOf } from '../backend/model/freight/documents';
import { carrier } from '../backend/seed/freightSteps';
import { openApp } from './app';
import { loggedIn, switchTo } from './loggedIn';
import { tapsOn } from './taps';

const phones = { carrier: '13800000002', both: '13800000003', driver: '13800000005' };

test('a carrier and a driver bid on an order, and its publisher sends both trucks', async () => {
  await using app = await openApp(loggedIn(phones.both));
  const { page, platform } = app;
  const { button, field, pick, tab } = tapsOn(page);
  // Screens that lie behind the current one may hold the same words, so hidden matches are dropped
  // before the first is taken.
  const shown = (words: string | RegExp) => page.getByText(words, { exact: true }).filter({ visible: true }).first();
  const card = (words: RegExp) => page.getByRole('link', { name: words }).first();

  // The publisher: 60 t at 100, for bids.
  await card(/机制砂/).waitFor();
  await button('发布').click();
  await shown('发布订单').click();
  await pick('发布对象', '司机运输');
  await pick('发布模式', '司机抢单');
  await pick('业务类型');
  await button('选择线路信息').click();
  await button('青白江至重庆').click();
  await button('货品 请选择货品').click();
  await button(/玉米/).click();
  await field('计划数量').fill('60');
  await pick('是否含服务费', '不含服务费');
  await button('保存并发布').click();
  await page.getByRole('radio', { name: '竞价' }).click();
  await field('参考价格').fill('100');
  await button('确认').click();
  await button('确定').click();
  await page.getByRole('radio', { name: '竞价' }).waitFor({ state: 'detached' });
  // The newest offer is the last in the list. It is read only after the form has gone, as an
  // earlier look could find an older offer or none.
  const offer = offersOf(platform.documents).list().at(-1)!;
  assert.deepEqual([offer.scrambleClass, offer.qty, offer.price], ['biddingPrice', 60, 100]);

  // The carrier bids for two drivers, one of whom has an expired licence.
  await switchTo(app, phones.carrier);
  await tab('订单');
  await page.getByRole('tab', { name: '抢单' }).click();
  await card(/玉米/).getByRole('button', { name: '竞价' }).click();
  await page.getByRole('heading', { name: '货主信息' }).waitFor();
  await button('竞价').click();
  await shown('参考单价：100元/吨').waitFor();
  await field('请输入承运商竞价金额').fill('95');
  await field('请输入转单金额').fill('88');
  await button('选择').click();
  for (const name of ['杨大路', '黄过期']) await page.getByRole('checkbox', { name }).click();
  await button('确定').click();
  await button('删除杨大路').waitFor();
  await button('确定').click();
  await page.getByRole('link', { name: '货物承运合同' }).click();
  await page.locator('iframe').waitFor();
  await button('返回').click();
  await page.getByRole('checkbox', { name: '同意' }).click();
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).click();
  // Two drivers were ticked and one bid went through; the other driver is named in the result.
  await shown('成功：1条').waitFor();
  await shown('黄过期').waitFor();
  await button('关闭').click();
  await card(/玉米/).getByRole('button', { name: '再次竞价' }).waitFor();

  platform.driver({ grab: phones.driver, price: 98 });

  // The pool is sorted by price. The first truck could take 32 t, but both must fit.
  await switchTo(app, phones.both);
  await tab('订单');
  await card(/玉米/).getByRole('button', { name: '公开池' }).click();
  // 96.5 is the middle of the two bids, 95 and 98.
  await shown('96.5').waitFor();
  for (const driver of ['杨大路', '陈师傅']) {
    // The same first button serves both rounds: the bid at 95 comes up first, and once its truck
    // is sent the one at 98 takes its place.
    await page.getByRole('button', { name: '确认', exact: true }).first().click();
    await button('确定').click();
    await button('派车').click();
    await shown(/^公开剩余\d+吨$/).waitFor();
    await shown(driver).waitFor();
    // Twice 30 t uses up the 60 t of the offer, which then moves to the ended plans.
    await field('重量').fill('30');
    await button('派车').click();
    await field('重量').waitFor({ state: 'detached' });
  }
  await page.getByText('已派车').nth(1).waitFor();
  await button('返回').click();
  await tab('计划');
  await page.getByRole('tab', { name: '已结束' }).click();
  await card(/玉米.*60吨 · 100元\/吨 · 司机抢单/).waitFor();

  const [order] = ordersOf(platform.documents).list(({ parentId }) => parentId === offer.onId);
  const [waybill] = waybillsOf(platform.documents).list(({ orderId }) => orderId === order?.id);
  // The order keeps the carrier's own bid of 95, and its waybill the 88 at which the carrier
  // passes the load on.
  assert.deepEqual([order?.carrierId, order?.qty, order?.price, waybill?.price], [carrier, 30, 95, 88]);
  await switchTo(app, phones.carrier);
  await tab('管理');
  await button(/待到装货点/).click();
  await card(/杨大路.*88|88.*杨大路/).waitFor();
});
