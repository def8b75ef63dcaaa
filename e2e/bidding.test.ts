/*
 * Follows one plan of 100 tons through bidding, in a single app that changes accounts on the way.
 * The shipper publishes the plan, two carriers bid 60 tons each, and the shipper accepts both,
 * which leaves the second with less than it bid for. That second carrier then hands a part of its
 * order to the other, who refuses it. Screens are checked at each turn, while the awarded orders
 * are read from the platform's documents.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { ordersOf, plansOf } from '../backend/model/freight/documents';
import { partyOf } from '../backend/model/freight/parties';
import { both, carrier } from '../backend/seed/freightSteps';
import { openApp } from './app';
import { loggedIn, switchTo } from './loggedIn';
import { mainRoad, phones } from './mainRoad';
import { tapsOn } from './taps';

test('two carriers bid on a plan and share it; the second passes a part on, in vain', async () => {
  await using app = await openApp(loggedIn(phones.shipper));
  const { page } = app;
  const { documents } = app.platform;
  const { back, button, card, field, tab } = tapsOn(page);
  // A locator searches anew at each use, so this is whichever matching card stands first for the
  // account and tab of the moment.
  const newestCard = page.getByRole('link', { name: /玉米/ }).first();
  const onCard = (name: string) => newestCard.getByRole('button', { name, exact: true });
  const openCard = () => newestCard.getByText(/^提货/).click();
  const nameOf = (id: string) => partyOf(documents, id).name;

  const ordersAs = async (phone: string) => {
    await switchTo(app, phone);
    await tab('订单');
  };
  const bid = async (price: string) => {
    await field('计划承运量').fill('60');
    await field('竞标价').fill(price);
    // The lookahead rejects a contact that still reads 请选择. Confirming waits until a contact has
    // been filled in.
    await button(/^联系人 (?!请选择)/).waitFor();
    await button('确认').click();
    await field('竞标价').waitFor({ state: 'detached' });
  };

  await mainRoad(app).fillPlan(100, '承运竞标');
  await button('保存并发布').click();
  await page.getByText('当前承运数量及单价：100吨').waitFor();
  // The plan just saved is the last in the list. It is kept for its id and bill code, which later
  // steps need.
  const plan = plansOf(documents).list().at(-1)!;
  await field('竞标参考价').fill('100');
  // 100 tons at 100 yuan make 10,000.
  assert.equal(Number(await field('总金额').inputValue()), 10_000);
  await button('确认').click();
  await button('确定').click();
  await newestCard.getByText('参考价 100元/吨').waitFor();

  await ordersAs(phones.carrier);
  await tab('招标');
  await onCard('竞标').click();
  await bid('95');
  await tab('招标');
  await page.getByRole('radio', { name: '已竞标' }).click();
  await onCard('再次竞标').waitFor();
  await openCard();
  await page.getByRole('heading', { name: '计划详情' }).waitFor();
  await button('再次竞标').click();
  await page.getByText('已竞标95元/吨').last().waitFor();
  await bid('92');
  // The second bid replaces the 95 yuan with 92, the price at which this carrier's order is made
  // later.
  await newestCard.getByText(/92/).first().waitFor();

  await ordersAs(phones.both);
  await tab('招标');
  await onCard('竞标公示').click();
  await page.getByText(nameOf(carrier)).last().waitFor();
  await back();
  await onCard('竞标').click();
  await bid('90');

  await switchTo(app, phones.shipper);
  await openCard();
  await button('竞标池').click();
  const confirm = async (carrierId: string, answer: string) => {
    await page.getByRole('radio', { name: nameOf(carrierId) }).click();
    await button('确定承运商').click();
    await button('确定').click();
    await page.getByText(answer).waitFor();
  };
  await confirm(both, '选择承运商成功');
  await page.getByText('已中标').waitFor();
  // The other carrier already has 60 of the 100 tons, so a bid of 60 is more than the 40 left. The
  // answer says so, yet an order for those 40 comes about, as the documents show below.
  await confirm(carrier, '计划承运量大于本次公开剩余量');
  await button('确定承运商').waitFor({ state: 'detached' });
  assert.deepEqual(
    ordersOf(documents)
      .list((order) => order.planId === plan.id)
      .map(({ carrierId, qty, price }) => [carrierId, qty, price]),
    [
      [both, 60, 90],
      [carrier, 40, 92],
    ],
  );
  await back();
  await back();
  await tab('已结束');
  await card(plan.billCode).waitFor();

  // Found by its price, since 92 yuan is what the carrier won at.
  const wonCard = page.getByRole('link', { name: /¥\s*92/ }).first();
  const split = async () => {
    await wonCard.getByRole('button', { name: '更多' }).click();
    await page.getByText('分单', { exact: true }).last().click();
    await page.getByRole('checkbox', { name: nameOf(both) }).click();
    await button('确定').click();
  };
  await ordersAs(phones.carrier);
  await split();
  await page.getByPlaceholder('请输入重量').fill('10');
  await page.getByPlaceholder('请输入单价').fill('88');
  await button(/^联系人 (?!请选择)/).waitFor();
  await button('确认').click();
  await page.getByPlaceholder('请输入重量').waitFor({ state: 'detached' });
  await wonCard.getByText(/^提货/).click();
  // 10 of the 40 tons are given away, so 30 remain.
  await page.getByText(/^剩余30吨/).waitFor();

  await ordersAs(phones.both);
  await onCard('拒绝').click();
  await page.getByPlaceholder('请输入拒绝理由').fill('没有车');
  await button('确定').click();
  await page.getByPlaceholder('请输入拒绝理由').waitFor({ state: 'detached' });

  await ordersAs(phones.carrier);
  // The form is opened again just to read its figures: after the refusal the full 40 tons are
  // back.
  await split();
  await page.getByText(/40吨，已调度0吨$/).waitFor();
});
