/*
 * Follows money through the app: prepayment, payment in parts, the service fee, and a payment
 * whose answer is lost. Each test brings a freight to the point of payment, partly by seeding the
 * platform and partly through the forms, then pays on the page and reads the balances from the
 * platform's documents. `stepsOn` adds the steps of the payment form to the general taps; there
 * `preparePayment` has to come before `pay`. Balances are read once without retrying, so a wait
 * for the page's own sign of success precedes them.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { plansOf } from '../backend/model/freight/documents';
import { driveTo } from '../backend/model/freight/driving';
import { balanceOf, fuelCardOf, walletOf } from '../backend/model/purses';
import { acceptedOrder, both, carrier, person, sendDriver, shipper } from '../backend/seed/freightSteps';
import { confirmAsSent } from '../backend/seed/waybills';
import { type App, openApp } from './app';
import { loggedIn } from './loggedIn';
import { mainRoad } from './mainRoad';
import { tapsOn } from './taps';

function stepsOn(app: App) {
  const { page } = app;
  const taps = tapsOn(page);
  const { see, tap, button, field, card, pick, enterPassword } = taps;
  return {
    ...taps,
    /** The rest of the plan form, once it is known who shall carry. */
    publish: async (tons: number) => {
      await mainRoad(app).fillGoods(tons);
      await pick('是否含服务费', '不含服务费');
      await button('保存并发布').click();
    },
    confirmReceipt: () => mainRoad(app).confirmReceipt('Shipper'),
    /** Fills in a payment of the freight whose card says so. */
    preparePayment: async (owed: string | RegExp, way: string, amount?: string) => {
      await card(owed).getByRole('button', { name: '支付', exact: true }).click();
      // Without an amount the field keeps what the form proposes, as in the delegated freight,
      // where the total comes to the full 2000.
      if (amount) await field('本次结算').fill(amount);
      await pick('支付方式', way);
      await button(/^收款\S+ 请选择/).click();
      await see(/司机本人/).click();
    },
    pay: async (password?: string) => {
      await button('支付').click();
      await enterPassword(password);
    },
    // Works on the open payment form, so it belongs between `preparePayment` and `pay`.
    withServiceFee: async () => {
      await tap('服务费方式');
      await page.getByRole('radio', { name: '含服务费', exact: true }).click();
    },
  };
}

test('a waybill that is under way is paid ahead', async () => {
  await using app = await openApp(loggedIn('13800000002'));
  const { page, platform } = app;
  const { see, button, card, pick, openTile, enterPassword } = tapsOn(page);

  const { billCode } = sendDriver(platform, acceptedOrder(platform, shipper, carrier, 60, 100), 30, 90);
  await openTile('司机预付');
  await card(billCode).click();
  await pick('付款方式');
  await pick('到账节点', '已装货');
  await page.getByPlaceholder('预付金额').fill('500');
  await see(/司机本人/).waitFor();
  await button('确认').click();
  await enterPassword();
  await see('支付成功').waitFor();
  // 50,000 at the start less the 500 paid ahead.
  assert.equal(balanceOf(platform.documents, walletOf(platform.documents, carrier)), 49_500);
});

test('a freight is paid in parts from the wallet and the fuel card, and their records say so', async () => {
  await using app = await openApp(loggedIn('13800000002'));
  const { page, platform } = app;
  const { documents } = platform;
  const { see, tap, tab, button, card, back, pause, openTile, preparePayment, pay } = stepsOn(app);
  // Wallet first, then fuel card, read afresh at each call.
  const purses = () => [walletOf, fuelCardOf].map((purseOf) => balanceOf(documents, purseOf(documents, carrier)));

  const sent = sendDriver(platform, acceptedOrder(platform, shipper, carrier, 30, 100), 30, 90);
  // Runs from the inside out: the driver reaches acceptance, the carrier confirms, then the
  // shipper.
  confirmAsSent(platform, confirmAsSent(platform, driveTo(platform, sent, 'acceptance'), 'carrier'), 'shipper');

  await openTile('司机结算');
  // 30 at 90 make the 2700 owed, by which the card is found.
  await preparePayment('￥2700', '余额支付', '1000');
  await see(/^合计：￥1000$/).waitFor();
  // A wrong password. Neither purse may change, and the form stays open, so the next `pay` needs
  // no new preparation.
  await pay('654321');
  await see('支付密码错误').waitFor();
  assert.deepEqual(purses(), [50_000, 5000]);
  await pause();
  await pay();
  await card('￥1700').waitFor();
  assert.deepEqual(purses(), [49_000, 5000]);

  // The card is now found by the rest, 2700 - 1000 = 1700. After 200 from the fuel card, 1500
  // remain and 4800 are left on it.
  await preparePayment('￥1700', '电子油卡支付', '200');
  await pay();
  await card('￥1500').waitFor();
  assert.deepEqual(purses(), [49_000, 4800]);

  await back();
  await tab('我的');
  await button(/^账户钱包/).click();
  await see('¥49000').waitFor();
  await button('余额明细').click();
  await button(/陈师傅.*-1000\.00/).click();
  await see(/2700/).waitFor();
  // Back over the three scenes opened since the tab: the entry, the list of entries and the
  // wallet.
  for (let scenes = 3; scenes > 0; scenes--) await back();
  await button(/^油卡余额/).click();
  await button(/￥4800元/).click();
  await tap('筛选');
  await page.getByRole('radio', { name: '支出' }).click();
  await see('支出¥200').waitFor();
});

test("an owner's own truck: the first payment bears the whole service fee, and the invoice none", async () => {
  await using app = await openApp(loggedIn('13800000003'));
  const { page, platform } = app;
  const { documents } = platform;
  const { see, tap, tab, button, card, back, pick, openTile, pay, ...steps } = stepsOn(app);

  await card(/机制砂/).waitFor();
  await button('发布').click();
  await tap('发布订单');
  await pick('发布对象', '司机运输');
  await pick('发布模式', '自选司机');
  await pick('业务类型');
  await steps.publish(20);
  await button('司机 请选择司机').click();
  await page.getByRole('button', { name: /13900000031/ }).click();
  await page.getByPlaceholder('请分配数量').fill('20');
  await page.getByPlaceholder('运费单价').fill('100');
  await pick('是否预付', '否');
  await button('提交').click();
  await see('提交成功').waitFor();

  platform.driver({ to: 'acceptance', signed: 20 });
  await steps.confirmReceipt();
  await openTile('司机结算');
  // 20 tons at 100 make 2000, paid as 1200 and 800. The first total holds 120 on top, the second
  // nothing, although the fee is chosen both times.
  for (const [owed, amount, total] of [
    [/20吨.*￥2000/, '1200', '1320'],
    [/20吨.*￥800/, '800', '800'],
  ] as const) {
    await steps.preparePayment(owed, '余额支付', amount);
    await steps.withServiceFee();
    await see(new RegExp(`^合计：￥${total}$`)).waitFor();
    await pay();
    await see('支付成功').waitFor();
    // Until the notice is gone, the wait of the next round would be met by the old one.
    await see('支付成功').waitFor({ state: 'hidden' });
  }
  // 1320 + 800 = 2120, taken from 50,000.
  assert.equal(balanceOf(documents, walletOf(documents, both)), 47_880);
  await back();

  await openTile('开票申请');
  await tap('创建开票明细');
  await button(/公司/).click();
  await page.getByRole('checkbox').first().click();
  await see('合计：￥2000').waitFor();
  await button('申请平台代开').click();
  // The fee went out with the first payment, so none is left for the invoice.
  await see('有待支付的服务费：0元').waitFor();
  await button('申请提交').click();
  // The application must have arrived before the staff can deal with it: first the audit, then the
  // invoice.
  await card('2000').getByRole('button', { name: '撤销' }).waitFor();
  platform.staff({ kind: 'invoiceAudit' });
  platform.staff({ kind: 'invoice' });
  await tab('已开票');
  await card('2000').getByRole('button', { name: '支付信息' }).waitFor();
  await back();

  await openTile('已签收');
  await card('20吨').getByRole('button', { name: '待评价' }).click();
  for (const name of ['运输时效 1', '货物安全 1', '服务态度 1']) await page.getByRole('radio', { name }).click();
  // The wait starts before the click, or a quick answer could be missed. The staff's turn comes
  // next and needs the complaint to be on the platform.
  await Promise.all([page.waitForResponse(/AddEvaluateInfo/), button(/投诉/).click()]);
  platform.staff({ kind: 'complaint' });
  // Matches a name with 评价 that does not begin with 待, so the button must have changed from the
  // one pressed above.
  await card('20吨')
    .getByRole('button', { name: /^(?!待).*评价/ })
    .click();
  await see('投诉成立').waitFor();
  await back();
  await see('投诉处理满意度').waitFor();
});

test('a delegated freight is paid once, although the answer never comes', async () => {
  await using app = await openApp(loggedIn('13800000004'));
  const { page, platform } = app;
  const { documents, staff, waiting } = platform;
  const { see, tap, tab, button, field, card, pick, openTile, pay, ...steps } = stepsOn(app);

  await card(/玉米/).waitFor();
  await button('发布').click();
  await see(/^适用于长期货源/).click();
  await pick('发布对象', '委托平台');
  await steps.publish(50);
  await field('运输单价').fill('80');
  // 50 tons at 80. Comparing as numbers lets the field write its decimals as it likes.
  assert.equal(Number(await field('预估总价').inputValue()), 4000);
  await button('确认').click();
  // The plan just published is taken as the last in the store, and its bill code finds the card
  // through withdrawal and republishing.
  const plan = card(plansOf(documents).list().at(-1)!.billCode);
  await plan.getByRole('button', { name: '更多' }).click();
  await tap('撤回');
  await plan.getByRole('button', { name: '发布计划' }).click();
  // It holds a 0, which goes with the first key wherever the finger was.
  await field('公开价格').click({ position: { x: 3, y: 20 } });
  // Waits until exactly the one character 0 is selected. Typed without that selection, 80 would be
  // added to the 0 instead of replacing it.
  await page.waitForFunction(() => {
    const { selectionStart, selectionEnd } = document.activeElement as HTMLInputElement;
    return selectionStart === 0 && selectionEnd === 1;
  });
  // Real key presses, because `fill` would replace the content whatever was selected.
  await page.keyboard.type('80');
  await button('确认').click();
  await button('确定').click();
  await plan.getByText('委托价').waitFor();
  await plan.getByRole('button', { name: '更多' }).waitFor();

  const { id } = waiting().findLast(({ kind }) => kind === 'delegation')!;
  staff({ id });
  // The same task in a second step, now for 25 of the 50 tons; at 80 they make the 2000 owed.
  staff({ id, qty: 25 });
  platform.driver({ to: 'acceptance', signed: 25 });
  await steps.confirmReceipt();

  await openTile('司机结算');
  await steps.preparePayment('￥2000', '余额支付');
  await see(/^合计：￥2000$/).waitFor();
  // Set before paying: the next such request is carried out, but its answer never reaches the
  // page.
  platform.faults.set({ on: 'SaveAndPay', times: 1, answer: 'never', carriedOut: true });
  await pay();
  await see('支付成功').waitFor();
  await tab('已支付');
  await card(/已支付.*25吨/).waitFor();
  // One payment leaves 50,000 - 2000 = 48,000; a repeated one would leave 46,000.
  assert.equal(balanceOf(documents, walletOf(documents, person)), 48_000);
});
