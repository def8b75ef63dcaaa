/*
 * Holds the taps that lead from a plan to its invoice, as steps which the tests call one by one.
 * The steps keep no state of their own: they work on the current page, look for amounts that
 * earlier steps have left, and compare the carrier's purse in the platform's documents. They
 * therefore need the right account logged in and the order of the road. Presses that change
 * something go through `write`, which a test can replace in order to count them or disturb their
 * answers.
 */
import assert from 'node:assert/strict';
import { plansOf } from '../backend/model/freight/documents';
import { balanceOf, walletOf } from '../backend/model/purses';
import { carrier } from '../backend/seed/freightSteps';
import type { App } from './app';
import { tapsOn } from './taps';

export const phones = { shipper: '13800000001', carrier: '13800000002', both: '13800000003' };

/** One thing that the user has the server do. */
export interface Write {
  readonly operation: string;
  /**
   * A function and not a running promise, so that `write` decides when to press and can do it
   * again.
   */
  readonly press: () => Promise<unknown>;
  /** It asks for the pay password. */
  readonly pays?: boolean;
  /** What the user reads when it is done. */
  readonly told?: string;
}

/** A press whose answer comes. */
export const answered =
  ({ page }: App) =>
  async ({ press, pays, told }: Write) => {
    const { see, enterPassword } = tapsOn(page);
    await press();
    // The wait for the words starts along with the password, so a notice that shows only briefly
    // is not missed. A write with neither is done once it is pressed.
    await Promise.all([told && see(told).waitFor(), pays && enterPassword()]);
  };

/** The steps from a plan to its invoice, as their users tap them. `write` makes the presses that change something. */
export function mainRoad(app: App, write = answered(app)) {
  const { page, platform } = app;
  const { see, tap, tab, button, field, card, back, pick, openTile } = tapsOn(page);
  const { documents } = platform;
  const press = (name: string) => () => button(name).click();
  // Joins a press that raises a question and the 确定 that answers it into one press, to be repeated
  // as a whole.
  const answerYes = (question: () => Promise<unknown>) => () => question().then(press('确定'));
  const onCard = (words: string | RegExp, name: string) => card(words).getByRole('button', { name, exact: true });
  const carriersWallet = () => balanceOf(documents, walletOf(documents, carrier));

  async function fillPlan(tons: number, mode = '自选承运商') {
    // The list has to be drawn before the button is used.
    await card(/玉米|机制砂/).waitFor();
    await button('发布').click();
    // The drafts behind the sheet have a button of the same name, and the sheet's file may still be on its way.
    await page.getByRole('dialog').getByText('发布计划', { exact: true }).click();
    await pick('发布模式', mode);
    await fillGoods(tons);
  }

  async function fillGoods(tons: number) {
    await button('选择线路信息').click();
    await button('青白江至重庆').click();
    await button('货品 请选择货品').click();
    await button(/玉米/).click();
    await field('计划数量').fill(`${tons}`);
  }

  async function giveToCarrier(tons: number) {
    await write({ operation: 'CreateOrder', press: press('保存并发布'), told: '创建自选承运商成功' });
    await page.getByRole('checkbox', { name: /重庆山城物流/ }).click();
    await button('确定').click();
    await field('分配数量').fill(`${tons}`);
    await field('运输单价').fill('100');
    // The contact is not picked here; the form fills it in. The pattern fits once something other
    // than the prompt stands in the row.
    await button(/^联系人 (?!请选择)/).waitFor();
    await write({ operation: 'AssignCarrier', press: press('确认'), told: '指派成功' });
    // Back on the list, the newest plan is found by its number.
    await card(plansOf(documents).list().at(-1)!.billCode).waitFor();
  }

  async function acceptFromMessage() {
    await tab('我的');
    await button(/^消息/).click();
    await card(/玉米/).click();
    await button('接受').click();
    await write({
      operation: 'AcceptCarrierOrder',
      press: press('确定'),
      told: '接受订单成功',
    });
    // The button to split the order shows that it has been accepted. The two steps back leave the
    // order and then the messages.
    await button('分单').waitFor();
    await back();
    await back();
  }

  /** The order is the newest, and so the first. */
  async function openDispatch(tonsLeft: number) {
    await tab('订单');
    await onCard(/玉米/, '更多').click();
    await tap('调度');
    // The tons left tell whether the truck before was counted: 60 at first, 30 after one truck of
    // 30.
    await see(new RegExp(`^剩余${tonsLeft}吨，`)).waitFor();
  }

  async function fillDispatch(tonsLeft: number) {
    await openDispatch(tonsLeft);
    await button('司机 请选择司机').click();
    await button(/陈师傅/).click();
    await button('挂车 渝A1001挂').waitFor();
    await page.getByPlaceholder('请分配数量').fill('30');
    // 30 t at 90 come to 2700, of which 500 are paid in advance.
    await page.getByPlaceholder('运费单价').fill('90');
    await button('到账节点 已装货').waitFor();
    await page.getByPlaceholder('预付金额').fill('500');
    // The account is filled in by the form as well, and sending has to wait for it.
    await button(/^收款账户 (?!请选择)/).waitFor();
  }

  async function sendTruck() {
    await fillDispatch(60);
    // The double click is on purpose: two quick presses must send one truck, and the tests that
    // record requests would see a second.
    await write({ operation: 'AssignTurck', press: () => button('提交').dblclick(), pays: true, told: '提交成功' });
    await button('提交').waitFor({ state: 'hidden' });
    // 50,000 less the advance of 500.
    assert.equal(carriersWallet(), 49_500);
    await openDispatch(30);
    await back();
  }

  async function releaseAdvance() {
    await openTile('司机预付');
    await tap('预付记录');
    const confirm = answerYes(() => page.getByRole('button', { name: '到账确认' }).first().click());
    await write({ operation: 'ConfirmPrePayToDriver', press: confirm, told: '支付成功' });
    await tab('已支付');
    await see('500 元').waitFor();
    await back();
    await back();
  }

  async function confirmReceipt(side: 'Carrier' | 'Shipper') {
    await tab('管理');
    await button(/未确认/).click();
    await card(/玉米/).click();
    // No words are expected of this write. That it worked shows in the edit button, which goes
    // away.
    await write({ operation: `UpdateStatusTo${side}Confirm`, press: answerYes(press('确认')) });
    await button('编辑').waitFor({ state: 'hidden' });
    await back();
  }

  async function adjustFreight() {
    await openTile('司机结算');
    // 29.5 t at 90 make 2655, and without the advance of 500 there are 2155 left to pay.
    await onCard(/29\.5吨.*￥2155/, '调账').click();
    await see('¥2655元').waitFor();
    await tap('费用调整');
    await tap('+ 添加费用调整');
    await tap('请选择费用名称');
    await button('确定').click();
    await page.getByPlaceholder('请输入调整金额').fill('45');
    await button('确定').click();
    // 2655 and the 45 just added. The card then stands at 2200, again without the advance.
    await see('¥2700元').waitFor();
    await write({ operation: 'SaveAccountAdjustment', press: press('保存'), told: '保存成功' });
  }

  async function payFreight() {
    await onCard('￥2200', '支付').click();
    await pick('支付方式', '余额支付');
    await tap('请选择收款账户');
    await see(/司机本人/).click();
    await see('合计：￥2200').waitFor();
    await write({ operation: 'SaveAndPay', press: () => button('支付').dblclick(), pays: true, told: '支付成功' });
    // Waiting for another card first makes sure the list is drawn, or an empty one would pass for
    // a list without the paid card.
    await card('￥900').waitFor();
    await card('￥2200').waitFor({ state: 'hidden' });
    // The purse held 49,500 and paid 2200 once, despite the double click.
    assert.equal(carriersWallet(), 47_300);
  }

  async function askForInvoice() {
    await openTile('开票申请');
    await tap('创建开票明细');
    await button(/公司/).click();
    await page
      .getByRole('checkbox', { name: /陈师傅/ })
      .first()
      .click();
    // The shipper pays 100 a tonne, so 29.5 t make 2950, whatever the driver was paid.
    await see('合计：￥2950').waitFor();
    await write({ operation: 'SaveRequestInvoice', press: press('申请平台代开') });
    // The service fee of 177 is 6% of 2950. The request is saved first and handed in by a write of
    // its own.
    await see('有待支付的服务费：177元').waitFor();
    await write({ operation: 'SubmitToPlatAudit', press: press('申请提交') });
    await onCard('2950', '撤销').waitFor();
  }

  async function payServiceFee() {
    await tab('待支付');
    await onCard('2950', '支付').click();
    await tap('请选择付款方式');
    await tap('现金');
    await pick('支付时间');
    await page.getByPlaceholder(/财务记账号/).fill('001');
    await write({ operation: 'SubmitTaxPay', press: press('确认支付'), told: '支付成功' });
  }

  async function readInvoice() {
    await tab('已开票');
    await card('2950').click();
    // The invoice covers the freight and the fee, 2950 + 177.
    await see('3127元').waitFor();
  }

  return {
    fillPlan,
    fillGoods,
    giveToCarrier,
    acceptFromMessage,
    openDispatch,
    fillDispatch,
    sendTruck,
    releaseAdvance,
    confirmReceipt,
    adjustFreight,
    payFreight,
    askForInvoice,
    payServiceFee,
    readInvoice,
  };
}
