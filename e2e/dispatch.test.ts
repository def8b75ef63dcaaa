/*
 * Sends a driver on an accepted order of 60 tons, with an advance of 500, while the platform is
 * told to cut off one answer. A double click comes on top of that. The screen must still report
 * success, and the documents must hold one waybill and one payment.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { waybillsOf } from '../backend/model/freight/documents';
import { balanceOf, walletOf } from '../backend/model/purses';
import { acceptedOrder, carrier, shipper } from '../backend/seed/freightSteps';
import { openApp } from './app';
import { loggedIn } from './loggedIn';

test('a carrier sends a driver with an advance, once, although the answer is lost', async () => {
  const start = loggedIn('13800000002');
  // Filled in by prepare, which openApp calls before the app opens, so the id is known by the time
  // the waybills are looked up.
  let orderId = '';
  await using app = await openApp({
    ...start,
    prepare: (platform) => {
      start.prepare(platform);
      orderId = acceptedOrder(platform, shipper, carrier, 60, 100).id;
    },
  });
  const { page, platform } = app;
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });

  await page.getByRole('tab', { name: '订单' }).last().click();
  await button('更多').first().click();
  await page.getByText('调度', { exact: true }).last().click();
  await page.getByText(/^剩余60吨，/).waitFor();
  await button('司机 请选择司机').click();
  await button(/陈师傅/).click();
  // Choosing the driver also brings his trailer; the form has to show it before it is sent.
  await button('挂车 渝A1001挂').waitFor();
  await page.getByPlaceholder('请分配数量').fill('30');
  await page.getByPlaceholder('运费单价').fill('90');
  await button('到账节点 已装货').waitFor();
  await page.getByPlaceholder('预付金额').fill('500');
  await button(/^收款账户 (?!请选择)/).waitFor();

  // Set just before sending and for one request, so that a repeated AssignTurck gets its answer.
  platform.faults.set({ on: 'AssignTurck', times: 1, answer: 'cut off' });
  await button('提交').dblclick();
  for (const digit of '123456') await button(digit).click();
  await page.getByText('提交成功').waitFor();

  const { documents } = platform;
  const waybills = waybillsOf(documents).list((waybill) => waybill.orderId === orderId);
  // A second waybill from the lost answer or the second click would add a row.
  assert.deepEqual(
    waybills.map(({ truck, qty, price }) => [truck.driverName, truck.plateNumber, qty, price]),
    [['陈师傅', '渝A10001', 30, 90]],
  );
  // Were the advance paid twice, another 500 would be gone and 49,000 left.
  assert.equal(balanceOf(documents, walletOf(documents, carrier)!), 49_500);
});
