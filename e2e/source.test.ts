/*
 * Walks a shipper through the whole form for a transport plan, creating goods, a receiving unit
 * and a contact on the way, then assigns part of the plan to a carrier. Every record made in a
 * side screen must come back selected in the form that asked for it. At the end the plan is looked
 * up in the list, and its details must show what was entered.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openApp } from './app';
import { loggedIn } from './loggedIn';

test('a shipper makes a plan with new goods and a new unit, gives it to a carrier, and finds it again', async () => {
  await using app = await openApp(loggedIn('13800000001'));
  const { page } = app;
  // A name can occur more than once in the page, for instance on a form and the screen opened from
  // it; the later one is taken.
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
  const field = (name: string) => page.getByRole('textbox', { name, exact: true }).last();
  const heading = (name: string) => page.getByRole('heading', { name, exact: true }).waitFor();

  // The way to the form is open once the account's certification and permissions have come.
  await page.getByRole('link').first().waitFor();
  await page.waitForLoadState('networkidle');
  await button('发布').click();
  await page.getByText(/^适用于长期货源/).click();
  await heading('创建计划');

  // A button's name holds its label and its present value, so waiting for a name also checks what
  // was chosen.
  await button('货品 请选择货品').click();
  await heading('选择货品');
  await button(/^机制砂/).waitFor();
  await button('添加货品').click();
  await field('货品名称').fill('糯米');
  await button(/^类目/).click();
  await button('确定').click();
  await button('添加').click();
  await button(/^糯米/).click();
  await button('货物单位 吨').waitFor();
  await field('计划数量').fill('100');

  await button('提货单位 请选择提货单位').click();
  await button('青白江粮食储备库').waitFor();
  await button('青白江粮食储备库').click();

  await button('添加收货单位').click();
  await field('收货单位').fill('武侯米厂');
  await field('证件号').fill('91510107MA6C000099');
  await field('联系人姓名').fill('周厂长');
  await field('联系人电话').fill('13700000099');
  // The press on the map supplies the region, so the form may be submitted only after it has
  // appeared.
  await page.frameLocator('iframe').getByRole('application', { name: '地图' }).click();
  await button('地区 四川省成都市武侯区').waitFor();
  await button('添加').click();
  await button(/^联系人 周厂长/).waitFor();

  await button('保存并发布').click();
  await heading('指派承运方');
  const carrier = page.getByRole('checkbox').first();
  // Read while the list is still on screen; the plan's details are compared with it at the end.
  const carrierName = await carrier.innerText();
  await carrier.click();
  // A detour into another screen and back. The carrier ticked before must still be ticked, since
  // it is confirmed right after.
  await button('添加').click();
  await heading('添加合作伙伴');
  await button('返回').click();
  await button('确定').click();

  // Only 60 of the planned 100 tons are given away; 60 × 100 a ton make the 6000 expected below.
  await field('分配数量').fill('60');
  await field('运输单价').fill('100');
  assert.equal(await field('预估总价').inputValue(), '6000');
  await button('添加联系人').click();
  await field('联系人').fill('孙调度');
  await field('联系方式').fill('13700000098');
  await button('添加').click();
  await button(/^联系人 孙调度/).waitFor();
  await button('服务费明细').click();
  await button('确认').click();

  await page
    .getByRole('link', { name: /^糯米 60吨/ })
    .getByText('60吨')
    .click();
  await heading('计划详情');
  // The entry must show state, carrier, contact, quantity and price in this order.
  await page.getByRole('link', { name: new RegExp(`待接单.*${carrierName}.*孙调度.*60 吨.*100元/吨`) }).waitFor();
  await button('自选承运商').waitFor();
});
