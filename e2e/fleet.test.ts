import assert from 'node:assert/strict';
import { test } from 'node:test';
import { acceptedOrder, carrier, shipper } from '../backend/seed/freightSteps';
import { openApp } from './app';
import { button, openTab, photograph, pick } from './hands';
import { loggedIn } from './loggedIn';

const PLATE = '冀A6T582';

test('a carrier creates a tractor from its papers, and can send it once the staff have approved', async () => {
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

  /** The plates that a dispatch offers. */
  async function offeredCars() {
    await openTab(page, '订单');
    await button(page, '更多').first().click();
    await page.getByText('调度', { exact: true }).last().click();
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

  platform.staff({ kind: 'car' });
  assert.ok((await offeredCars()).includes(PLATE));
});
