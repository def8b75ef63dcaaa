import assert from 'node:assert/strict';
import { test } from 'node:test';
import { acceptedOrder, carrier, shipper } from '../backend/seed/freightSteps';
import { openApp } from './app';
import { button, openTab, photograph, pick } from './hands';
import { loggedIn } from './loggedIn';

const PLATE = '冀A6T582';
const DRIVER = '李建国';

test('a carrier creates a tractor and its driver from their papers, sends them once approved, and lets him go', async () => {
  const start = loggedIn('13800000002');
  await using app = await openApp({
    ...start,
    prepare: (platform) => {
      start.prepare(platform);
      acceptedOrder(platform, shipper, carrier, 60, 100);
    },
  });
  const { page, platform } = app;
  const back = () => button(page, '返回').click();
  const carTile = (count: number | string) => button(page, new RegExp(`车辆管理\\D*${count}\\D`));
  const cars = page.getByRole('link', { name: /^[渝冀]/ });

  const driverTile = (count: number | string) => button(page, new RegExp(`司机管理\\D*${count}\\D`));
  const drivers = page.getByRole('link').filter({ hasText: '默认用车' });
  const driver = drivers.filter({ hasText: DRIVER });
  const beside = (words: string, name: string) =>
    page
      .locator('div', { hasText: words, has: button(page, name) })
      .last()
      .getByRole('button', { name });

  async function openDispatch() {
    await openTab(page, '订单');
    await button(page, '更多').first().click();
    await page.getByText('调度', { exact: true }).last().click();
  }

  async function isDriverOffered() {
    await openDispatch();
    await button(page, /^司机 /).click();
    await button(page, /陈师傅/).waitFor();
    const isOffered = await button(page, new RegExp(DRIVER)).isVisible();
    await back();
    await back();
    return isOffered;
  }

  /** The plates that a dispatch offers. */
  async function offeredCars() {
    await openDispatch();
    await button(page, /^车辆 /).click();
    await button(page, /渝A10001/).waitFor();
    const offered = await button(page, /[渝冀]A/).allTextContents();
    await back();
    await back();
    return offered.join();
  }

  await openTab(page, '管理');
  await carTile('[1-9]').click();
  await cars.first().waitFor();
  const before = await cars.count();
  await button(page, '创建车辆').click();
  for (const tile of ['上传行驶证', '上传行驶证副页正面', '上传行驶证副页反面', '上传道路运输证'])
    await photograph(page, tile);
  await button(page, '牌照类型 大型汽车').waitFor();
  await pick(page, '车辆类型', '牵引车');
  await pick(page, '能源类型', '柴油');
  await button(page, '保存').click();
  await page.getByText(`请核查车牌号【${PLATE}】是否正确。`).waitFor();
  await button(page, '确定').click();
  await cars.filter({ hasText: PLATE }).getByText('审核中').waitFor();
  await back();
  await carTile(before + 1).waitFor();
  assert.ok(!(await offeredCars()).includes(PLATE));

  await openTab(page, '管理');
  await driverTile('[1-9]').click();
  await drivers.first().waitFor();
  const driversBefore = await drivers.count();
  await button(page, '创建司机').click();
  for (const tile of ['驾驶员身份证（人像面）', '驾驶员身份证（国徽面）', '驾驶证', '驾驶证副页', '从业资格证'])
    await photograph(page, tile);
  await page.getByPlaceholder('请填写手机号').fill('13900000099');
  await button(page, '保存').click();
  await page.getByText(`请核查司机姓名【${DRIVER}】`).waitFor();
  await button(page, '确定').click();
  await driver.getByText('审核中').waitFor();
  await back();
  await driverTile(driversBefore + 1).waitFor();
  assert.ok(!(await isDriverOffered()));

  platform.staff({ kind: 'driver' });
  platform.staff({ kind: 'car' });
  assert.ok((await offeredCars()).includes(PLATE));

  await openTab(page, '管理');
  await driverTile(driversBefore + 1).click();
  await driver.getByRole('button', { name: '默认用车' }).click();
  await beside(PLATE, '确定').click();
  await page.getByText('设置关联挂车').waitFor();
  await beside('渝A1001挂', '确定').click();
  await driver.getByText(`${PLATE}、渝A1001挂`).waitFor();
  await back();

  await openDispatch();
  await button(page, /^司机 /).click();
  await button(page, new RegExp(DRIVER)).click();
  await button(page, `车辆 ${PLATE}`).waitFor();
  await button(page, '挂车 渝A1001挂').waitFor();
  const price = page.getByPlaceholder('运费单价');
  async function send() {
    await page.getByPlaceholder('请分配数量').fill('30');
    await price.fill('90');
    await pick(page, '是否预付', '否');
    await button(page, '提交').click();
    await price.waitFor({ state: 'detached', timeout: 10_000 });
  }
  // At a machine's speed the form now and then stays after the first press; what it showed is told.
  await send().catch(async () => {
    console.warn(await page.locator('body').ariaSnapshot());
    await send();
  });

  await openTab(page, '管理');
  await button(page, /待接单/)
    .first()
    .click();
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
  await button(page, '移除').click();
  await driver.waitFor({ state: 'detached' });
  await button(page, '添加').click();
  await page.getByText('139****0099').waitFor();
  await back();
  await back();
  await driverTile(driversBefore).waitFor();
  assert.ok(!(await isDriverOffered()));
});
