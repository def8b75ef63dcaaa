/*
 * Leaves half-finished work behind as a shipper and then as a carrier, and logs in as a third
 * account on the same page. The steps come from the shared main road and stop before they are
 * sent. The third account's screens must then show no figure or entry of the others, and its
 * requests are recorded and searched for their ids. Some answers are held back meanwhile, so that
 * values kept from before cannot hide behind fresh ones.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { ordersOf, plansOf } from '../backend/model/freight/documents';
import { carrier, shipper } from '../backend/seed/freightSteps';
import { openApp } from './app';
import { loggedIn, logIn } from './loggedIn';
import { mainRoad, phones } from './mainRoad';
import { tapsOn } from './taps';

test('after a logout from the middle of the main road, the next account sees and sends nothing of the former', async () => {
  await using app = await openApp(loggedIn(phones.shipper));
  const { page, platform } = app;
  const { documents, faults, settings } = platform;
  const { see, tap, tab, button, field, back, pick } = tapsOn(page);
  const road = mainRoad(app);
  const logOut = async () => {
    await tab('我的');
    for (const name of ['设置', '退出登录', '确定']) await button(name).click();
  };
  const screenText = () => page.locator('body').innerText();

  // The shipper leaves a second plan half written.
  await road.fillPlan(100);
  await road.giveToCarrier(60);
  // These 77 t are never sent. The quantity field is expected to be empty when the third account
  // opens the same form.
  await road.fillPlan(77);
  await back();
  await logOut();

  // The carrier leaves a second truck half sent, with its counters, its purses and a bank of its own in sight.
  await logIn(page, phones.carrier);
  await road.acceptFromMessage();
  await road.sendTruck();
  await road.fillDispatch(30);
  await back();
  await tab('管理');
  await button(/^车辆管理\D*7/).waitFor();
  await tab('我的');
  await button(/^账户钱包/).click();
  // The truck's advance of 500 has left 49,500 in the purse.
  await see('¥49500').waitFor();
  await back();
  settings.changeAccount(phones.carrier, { wallet: { channel: '中信', opened: true } });
  // The change of wallet takes the row away for the carrier, while the next account must see it
  // again.
  await button(/^账户钱包/).waitFor({ state: 'hidden' });
  // Read before the logout, which removes it from the storage.
  const token = await page.evaluate(() => localStorage.getItem('Admin-Token'));
  await logOut();

  // While the next account's own figures are on their way, whatever was kept would show.
  const sent: string[] = [];
  // Recording starts after the former user has logged out, so that user's own requests are not
  // taken for traces. Address, authorization and body are joined, as an id could travel in any of
  // them.
  page.on('request', (request) =>
    sent.push([request.url(), request.headers().authorization, request.postData()].join()),
  );
  const { promise: until, resolve: letThrough } = Promise.withResolvers<void>();
  // These answers wait until letThrough is called, which leaves time to look at the screens
  // without them.
  for (const on of ['Statistics', 'GetBasicTotal', 'Wallet/Balance']) faults.set({ on, until });
  await logIn(page, phones.both);
  await tab('我的');
  await see('王双全').waitFor();
  await button(/^账户钱包/).waitFor();
  assert.doesNotMatch(await screenText(), /49,?500|李承运|13800000002/);
  await tab('管理');
  await button(/^车辆管理/).waitFor();
  // The counters end in a unit such as 辆 or 单. None may hold a digit from 1 to 9 before its own
  // answer has come.
  assert.doesNotMatch((await page.getByRole('button', { name: /[辆人单条]$/ }).allInnerTexts()).join(), /[1-9]/);
  letThrough();
  await button(/^车辆管理\D*[1-9]/).waitFor();
  await tab('我的');
  await button(/^账户钱包/).click();
  await see('¥50000').waitFor();
  await back();

  await tab('计划');
  await button('发布').click();
  await tap('发布订单');
  await button('货品 请选择货品').waitFor();
  await button('提货单位 请选择提货单位').waitFor();
  assert.equal(await field('计划数量').inputValue(), '');
  await pick('发布对象', '司机运输');
  await pick('发布模式', '自选司机');
  await pick('业务类型');
  // A plan of its own has to be published, since the form for sending a driver opens only after
  // that.
  await road.fillGoods(20);
  await pick('是否含服务费', '不含服务费');
  await button('保存并发布').click();
  await button('司机 请选择司机').waitFor();
  await pick('是否预付', '是');
  await button(/^付款方式 余额支付/).waitFor();
  for (const name of ['请分配数量', '运费单价', '预付金额'])
    assert.equal(await page.getByPlaceholder(name).inputValue(), '', name);
  assert.doesNotMatch(await screenText(), /陈师傅|渝A1/);

  // What would give the former users away: the token, their companies, phones and driver, and the
  // newest plan and order they made.
  const ofFormer = [
    ...[token!, shipper, carrier, 'driver-13800000005', phones.carrier, phones.shipper],
    plansOf(documents)
      .list(({ ownerId }) => ownerId === shipper)
      .at(-1)!.id,
    ordersOf(documents)
      .list(({ carrierId }) => carrierId === carrier)
      .at(-1)!.id,
  ];
  // The word boundaries keep an id from being found inside a longer number.
  const traces = new RegExp(`\\b(${ofFormer.join('|')})\\b`);
  assert.deepEqual(
    sent.filter((request) => traces.test(request)),
    [],
  );
});
