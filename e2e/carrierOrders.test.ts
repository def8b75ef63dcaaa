/*
 * Puts two orders before a carrier, one after the other, and answers them from the message centre.
 * The first, of 60 tons, is accepted and partly passed on; the second, of 25, is refused with a
 * reason. Orders are made directly on the platform while the app is open, and their results are
 * read back from its documents.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { ordersOf, orderWith } from '../backend/model/freight/documents';
import { both, carrier, draft, shipper, waitingOrder } from '../backend/seed/freightSteps';
import { openApp } from './app';
import { loggedIn } from './loggedIn';

test('a carrier accepts an order from its message, splits it, and refuses the next', async () => {
  await using app = await openApp(loggedIn('13800000002'));
  const { page, platform } = app;
  const { documents } = platform;
  // Screens left behind may keep the same words in the page, so hidden matches are dropped.
  const shown = (words: string | RegExp) => page.getByText(words, { exact: true }).filter({ visible: true });
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  const openMessageOf = ({ billCode }: { billCode: string }) =>
    page.getByRole('link').filter({ hasText: billCode }).click();
  // Drafts a plan for the quantity and turns it into an order at 100 yuan that waits for the
  // carrier's answer.
  const give = (qty: number) => waitingOrder(platform, draft(platform, shipper, 'assign', qty), carrier, qty, 100);

  const order = give(60);
  await page.getByRole('tab', { name: '我的' }).click();
  await tap('消息中心');
  await openMessageOf(order);
  await tap('接受');
  await tap('确定');

  await tap('分单');
  await page.getByRole('checkbox', { name: '绵阳钢运集团有限公司' }).click();
  await tap('确定');
  const share = page.getByRole('group', { name: '绵阳钢运集团有限公司' }).getByRole('textbox');
  // The first box takes the tons, the second the price.
  await share.nth(0).fill('10');
  await share.nth(1).fill('95');
  // The contact has to be there before the share is confirmed.
  await shown(/王双全/).waitFor();
  await tap('确认');
  // 60 less the 10 passed on leaves 50, all of it still to dispatch.
  await shown(/^剩余50.*吨，可调度50/).waitFor();
  const parts = ordersOf(documents).list(({ parentId }) => parentId === order.id);
  // The part is an order of its own, tied to the first by parentId, and waits for the other
  // carrier to accept it.
  assert.deepEqual(
    parts.map(({ carrierId, qty, price, state }) => [carrierId, qty, price, state]),
    [[both, 10, 95, 'waitAccept']],
  );

  const next = give(25);
  await tap('返回');
  await openMessageOf(next);
  await tap('拒绝');
  await page.getByPlaceholder('请输入拒绝理由').fill('没有空车');
  await tap('确定');
  await shown('承运详情').waitFor({ state: 'detached' });
  await tap('返回');
  await page.getByRole('tab', { name: '订单' }).last().click();
  await shown('已拒绝').first().waitFor();
  // The reason typed on the phone is kept with the order.
  assert.equal(orderWith(documents, next.id).reason, '没有空车');
});
