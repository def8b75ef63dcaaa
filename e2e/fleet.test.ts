/*
 * Follows a tractor and a driver from their photographed papers to a dispatch, and the driver out
 * of the fleet again. The test compares two views throughout: the tiles under 管理, which count a
 * newcomer at once, and the choices in a dispatch, which offer him after approval. The helpers
 * that look into a dispatch leave it again without sending anything. Counts are taken before each
 * creation, so the test doesn't depend on how large the fleet is at the start.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { acceptedOrder, carrier, shipper } from '../backend/seed/freightSteps';
import { openApp } from './app';
import { loggedIn } from './loggedIn';
import { tapsOn } from './taps';

/**
 * Plate and name are never typed in: the forms have them after the papers are photographed.
 */
const PLATE = '冀A6T582';
const DRIVER = '李建国';

test('a carrier creates a tractor and its driver from their papers, sends them once approved, and lets him go', async () => {
  const start = loggedIn('13800000002');
  await using app = await openApp({
    ...start,
    prepare: (platform) => {
      start.prepare(platform);
      // Gives the carrier an order with something to dispatch.
      acceptedOrder(platform, shipper, carrier, 60, 100);
    },
  });
  const { page, platform } = app;
  const { button, tab, back, pick, photograph } = tapsOn(page);
  // No digit may stand between the name and the count, nor right after it, so 3 matches neither 13
  // nor 30. The pattern [1-9] waits for a count other than 0.
  const carTile = (count: number | string) => button(new RegExp(`车辆管理\\D*${count}\\D`));
  const cars = page.getByRole('link', { name: /^[渝冀]/ });

  const driverTile = (count: number | string) => button(new RegExp(`司机管理\\D*${count}\\D`));
  const drivers = page.getByRole('link').filter({ hasText: '默认用车' });
  const driver = drivers.filter({ hasText: DRIVER });
  // Outer divs contain the words and the button too. The last match in document order is the
  // innermost one, the row itself.
  const beside = (words: string, name: string) =>
    page
      .locator('div', { hasText: words, has: page.getByRole('button', { name, exact: true }) })
      .last()
      .getByRole('button', { name });

  async function openDispatch() {
    await tab('订单');
    await page.getByRole('button', { name: '更多' }).first().click();
    await page.getByText('调度', { exact: true }).last().click();
  }

  async function isDriverOffered() {
    await openDispatch();
    await button(/^司机 /).click();
    // isVisible answers at once. Waiting for a driver known to be offered makes sure that the list
    // has loaded, or an empty one would pass for a refusal.
    await button(/陈师傅/).waitFor();
    const isOffered = await button(new RegExp(DRIVER)).isVisible();
    // Once out of the list, once out of the dispatch.
    await back();
    await back();
    return isOffered;
  }

  /** The plates that a dispatch offers. */
  async function offeredCars() {
    await openDispatch();
    await button(/^车辆 /).click();
    // Reading the texts doesn't wait either, so a known tractor has to appear first.
    await button(/渝A10001/).waitFor();
    const offered = await page.getByRole('button', { name: /[渝冀]A/ }).allTextContents();
    await back();
    await back();
    return offered.join();
  }

  await tab('管理');
  await carTile('[1-9]').click();
  await cars.first().waitFor();
  const before = await cars.count();
  await button('创建车辆').click();
  for (const tile of ['上传行驶证', '上传行驶证副页正面', '上传行驶证副页反面', '上传道路运输证'])
    await photograph(tile);
  // The licence type comes with the papers; saving waits for it.
  await button('牌照类型 大型汽车').waitFor();
  await pick('车辆类型', '牵引车');
  await pick('能源类型', '柴油');
  await button('保存').click();
  await page.getByText(`请核查车牌号【${PLATE}】是否正确。`).waitFor();
  await button('确定').click();
  await cars.filter({ hasText: PLATE }).getByText('审核中').waitFor();
  await back();
  // The tractor counts while still under review, although no dispatch offers it yet.
  await carTile(before + 1).waitFor();
  assert.ok(!(await offeredCars()).includes(PLATE));

  await tab('管理');
  await driverTile('[1-9]').click();
  await drivers.first().waitFor();
  const driversBefore = await drivers.count();
  await button('创建司机').click();
  for (const tile of ['驾驶员身份证（人像面）', '驾驶员身份证（国徽面）', '驾驶证', '驾驶证副页', '从业资格证'])
    await photograph(tile);
  await page.getByPlaceholder('请填写手机号').fill('13900000099');
  await button('保存').click();
  await page.getByText(`请核查司机姓名【${DRIVER}】`).waitFor();
  await button('确定').click();
  await driver.getByText('审核中').waitFor();
  await back();
  await driverTile(driversBefore + 1).waitFor();
  assert.ok(!(await isDriverOffered()));

  // Both are approved by kind, as one application of each is waiting.
  platform.staff({ kind: 'driver' });
  platform.staff({ kind: 'car' });
  assert.ok((await offeredCars()).includes(PLATE));

  await tab('管理');
  await driverTile(driversBefore + 1).click();
  await driver.getByRole('button', { name: '默认用车' }).click();
  // The usual vehicle is chosen in two steps, first the tractor and then, on the screen that
  // follows, its trailer.
  await beside(PLATE, '确定').click();
  await page.getByText('设置关联挂车').waitFor();
  await beside('渝A1001挂', '确定').click();
  await driver.getByText(`${PLATE}、渝A1001挂`).waitFor();
  await back();

  await openDispatch();
  await button(/^司机 /).click();
  await button(new RegExp(DRIVER)).click();
  // Choosing the driver is enough: tractor and trailer follow from the pair set above.
  await button(`车辆 ${PLATE}`).waitFor();
  await button('挂车 渝A1001挂').waitFor();
  const price = page.getByPlaceholder('运费单价');
  await page.getByPlaceholder('请分配数量').fill('30');
  await price.fill('90');
  await pick('是否预付', '否');
  await button('提交').click();
  // The price field goes when the form closes, the sign that the dispatch went through.
  await price.waitFor({ state: 'detached' });

  await tab('管理');
  await page
    .getByRole('button', { name: /待接单/ })
    .first()
    .click();
  // The waybill must carry the driver, the tractor and the trailer alike.
  await page.getByText(new RegExp(DRIVER)).first().click();
  await page.getByText(new RegExp(PLATE)).last().waitFor();
  await page
    .getByText(/渝A1001挂/)
    .last()
    .waitFor();
  await back();
  await back();

  await driverTile(driversBefore + 1).click();
  await page.getByRole('checkbox', { name: DRIVER }).click();
  await button('移除').click();
  await driver.waitFor({ state: 'detached' });
  await button('添加').click();
  // Removal ends his tie to the carrier, not his record: he can be found for adding again, with
  // the middle of his number hidden.
  await page.getByText('139****0099').waitFor();
  await back();
  await back();
  // The count is back where it was before he was created.
  await driverTile(driversBefore).waitFor();
  assert.ok(!(await isDriverOffered()));
});
