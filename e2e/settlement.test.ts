/*
 * Follows the money of one freight through the app: the carrier pays its driver an advance,
 * adjusts the rest and pays it, then the shipper applies for an invoice and pays for it. Steps of
 * people outside the app, such as the driver and the platform's staff, are made directly on the
 * platform between the presses. Each amount follows from the earlier ones, so neither the order of
 * steps nor a number can be changed alone.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { waybillsOf } from '../backend/model/freight/documents';
import { balanceOf, walletOf } from '../backend/model/purses';
import { acceptedOrder, carrier, sendDriver, shipper } from '../backend/seed/freightSteps';
import { confirmAsSent } from '../backend/seed/waybills';
import { openApp } from './app';
import { loggedIn, switchTo } from './loggedIn';
import { tapsOn } from './taps';

test('a freight is paid ahead, adjusted, paid once and invoiced', async () => {
  await using app = await openApp(loggedIn('13800000002'));
  const { page, platform } = app;
  const { documents } = platform;
  const { see, tap, button, card, back, pick, openTile, enterPassword } = tapsOn(page);
  const balance = () => balanceOf(documents, walletOf(documents, carrier));

  // The order is for 60 tons at 100 a ton; this driver takes 30 of them at 90 a ton.
  const { id, billCode } = sendDriver(platform, acceptedOrder(platform, shipper, carrier, 60, 100), 30, 90);
  await openTile('司机预付');
  await card(billCode).click();
  await pick('付款方式');
  await pick('到账节点', '已装货');
  await page.getByPlaceholder('预付金额').fill('500');
  await see(/司机本人/).waitFor();
  await button('确认').click();
  await enterPassword();
  await see('支付成功').waitFor();
  assert.equal(balance(), 49_500);

  // Only 29.5 of the 30 tons are signed for, and the later amounts count from these.
  platform.driver({ to: 'acceptance', loaded: 30, signed: 29.5 });
  await tap('预付记录');
  await page.getByRole('button', { name: '到账确认' }).first().click();
  await button('确定').click();
  await page.getByRole('tab', { name: '已支付' }).click();
  await see('500 元').waitFor();
  await back();
  await back();

  // Both sides must confirm the waybill before it can be settled.
  for (const side of ['carrier', 'shipper'] as const) confirmAsSent(platform, waybillsOf(documents).get(id)!, side);
  await openTile('司机结算');
  // 29.5 tons × 90 are 2655, less the 500 paid ahead: 2155.
  await card('￥2155').getByRole('button', { name: '调账' }).click();
  await tap('费用调整');
  await tap('+ 添加费用调整');
  await tap('请选择费用名称');
  await button('确定').click();
  await page.getByPlaceholder('请输入调整金额').fill('45');
  await button('确定').click();
  // The whole fee is shown here, 2655 + 45 = 2700; the card then shows what is left to pay, 2700 −
  // 500 = 2200.
  await see('¥2700元').waitFor();
  await button('保存').click();

  await card('￥2200').getByRole('button', { name: '支付', exact: true }).click();
  await pick('支付方式');
  await tap('请选择收款账户');
  await see(/司机本人/).click();
  await see('合计：￥2200').waitFor();
  // The payment is carried out, but its answer is lost. Together with the double click this tempts
  // the app to pay twice.
  platform.faults.set({ on: 'SaveAndPay', times: 1, answer: 'cut off', carriedOut: true });
  await button('支付').dblclick();
  await enterPassword();
  // This card shows that the list has loaded; on an empty list the next wait would succeed too
  // early.
  await card('￥900').waitFor();
  await card('￥2200').waitFor({ state: 'hidden' });
  // 49,500 − 2200: the money has left once.
  assert.equal(balance(), 47_300);

  await switchTo(app, '13800000001');
  await openTile('开票申请');
  await tap('创建开票明细');
  await page.getByRole('button', { name: /公司/ }).click();
  await page
    .getByRole('checkbox', { name: /陈师傅/ })
    .first()
    .click();
  // The shipper's price counts here: 29.5 tons × 100.
  await see('合计：￥2950').waitFor();
  await button('申请平台代开').click();
  await see('有待支付的服务费：177元').waitFor();
  await button('申请提交').click();
  await card('2950').getByRole('button', { name: '撤销' }).waitFor();

  // Staff must approve the application before it can be paid.
  platform.staff({ kind: 'invoiceAudit' });
  await page.getByRole('tab', { name: '待支付' }).click();
  await card('2950').getByRole('button', { name: '支付', exact: true }).click();
  await tap('请选择付款方式');
  await tap('现金');
  await pick('支付时间');
  await page.getByPlaceholder(/财务记账号/).fill('001');
  await button('确认支付').click();
  await see('支付成功').waitFor();

  platform.staff({ kind: 'invoice' });
  await page.getByRole('tab', { name: '已开票' }).click();
  await card('2950').click();
  // 2950 for the freight and 177 for the service, which is 6 % of it.
  await see('3127元').waitFor();
});
