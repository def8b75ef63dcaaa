/*
 * Drives the app through one freight order of 30 whose first truck breaks down and whose second
 * finds nothing to load, until a third trip is signed for, refused, corrected to 29 and accepted.
 * One page serves both sides: `switchTo` changes between shipper and carrier, while `driver` acts
 * on the platform directly, without a screen. The steps can't be reordered, since each works on
 * the state that the earlier ones left behind. The outcome is read from the platform's documents
 * and from the carrier's own screens.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { ordersOf, waybillsOf } from '../backend/model/freight/documents';
import { openApp } from './app';
import { loggedIn, switchTo } from './loggedIn';
import { mainRoad, phones } from './mainRoad';
import { tapsOn } from './taps';

const { shipper: S, carrier: C } = phones;

test('after a breakdown and a trip for nothing, a third truck is signed off, corrected and owed for', async () => {
  await using app = await openApp(loggedIn(S));
  const { page, platform } = app;
  const { documents, driver } = platform;
  const road = mainRoad(app);
  const { see, card, tab, pick, openTile } = tapsOn(page);
  const words = (name: string | RegExp) => page.getByText(name, { exact: true }).filter({ visible: true });
  // Keeps all matches, where the `button` of `tapsOn` would settle on the last: `press` needs the
  // first.
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  /** What is newest stands first in every list. */
  const press = async (...names: (string | RegExp)[]) => {
    for (const name of names) await button(name).first().click();
  };
  const openFirstCard = () =>
    page
      .getByRole('link')
      .filter({ hasText: '提货:' })
      .first()
      .getByText(/^提货:/)
      .click();
  const openReceipt = async (phone: string, state: string) => {
    await switchTo(app, phone);
    await tab('管理');
    await tab(state);
    await page.getByRole('button', { name: /刚刚/ }).first().click();
  };
  // Without an entry it takes the time that the wheels already show. It waits until their button
  // is gone, so that the next press can't land on a closing sheet.
  const confirmTime = async (entry?: string | RegExp) => {
    if (entry) await words(entry).last().click();
    await press('确定');
    await button('确定').waitFor({ state: 'hidden' });
  };
  // The listening starts before the tap; an answer that came earlier than `waitForResponse` would
  // be missed.
  const answered = (operation: string, tap: () => Promise<unknown>) =>
    Promise.all([page.waitForResponse(new RegExp(operation)), tap()]);

  // Two operations can assign a truck, so either name counts as the answer. The driver sets off
  // only after that answer, when there is a waybill to move.
  const sendTruck = async (name: RegExp) => {
    await press('司机 请选择司机', name);
    await page.getByPlaceholder('请分配数量').fill('30');
    await page.getByPlaceholder('运费单价').fill('90');
    await answered('AssignTurck|AssignTruckOfException', () => press('提交'));
    await button('提交').waitFor({ state: 'hidden' });
    driver({ to: 'goingLoad' });
  };
  const dispatch = async () => {
    await road.openDispatch(30);
    await pick('是否预付', '否');
    await sendTruck(/陈师傅/);
  };

  await road.fillPlan(30);
  await road.giveToCarrier(30);
  // Its id picks out this order's waybills at the end, whatever else the documents hold.
  const order = ordersOf(documents).list().at(-1)!;
  await switchTo(app, C);
  await road.acceptFromMessage();
  await dispatch();
  driver({ report: 'truck' });
  await openTile('协助处理');
  await press('重开单');
  await sendTruck(/杨大路/);
  await page.getByRole('tab', { name: '司机处理' }).waitFor();

  driver({ report: 'loading' });
  // The list doesn't hear of it.
  await switchTo(app, C);
  await openTile('协助处理');
  await openFirstCard();
  await words('装货异常').waitFor();
  await press('批复无货', '确定');
  await words('装货点无货').waitFor();

  await switchTo(app, S);
  await openTile('协助处理');
  // The shipper's consent must have reached the platform before the carrier dispatches for the
  // third time.
  await answered('UpdateExceptionToShipperConfirm', () => press('确认异常', '确定'));

  await switchTo(app, C);
  await dispatch();
  await openTile('协助处理');
  await page.getByRole('tab', { name: '运单处理' }).click();
  await openFirstCard();
  await press('协助处理', '一键签收');
  await page.getByPlaceholder('请输入装车数量').fill('30');
  await page.getByPlaceholder('请输入签收数量').fill('30');
  await words('请选择装车时间').click();
  // The wheels begin at now, and the loading must lie before the arrival.
  await confirmTime(new RegExp(`^${new Date().getFullYear() - 1}年?$`));
  await words('请选择签收时间').click();
  await confirmTime();
  await press('一键签收');
  await words('签收成功').waitFor();

  await openReceipt(S, '未确认');
  await press('拒绝', '确定');
  await words('数据有误').click();
  await answered('UpdateStatusToShipperRefusing', () => press('确定'));

  await openReceipt(C, '被拒绝');
  await press('编辑');
  // One less than was signed for: this is the number that the fare below depends on.
  await page.getByPlaceholder('请输入签收数量').fill('29');
  await answered('UpdateStatusToCarrierConfirm', () => press('确认', '确定'));

  await openReceipt(S, '未确认');
  await answered('UpdateStatusToShipperConfirm', () => press('确认', '确定'));
  // One waybill for each truck: the breakdown and the trip for nothing stay closed, and only the
  // third is accepted.
  assert.deepEqual(
    waybillsOf(documents)
      .list((waybill) => waybill.orderId === order.id)
      .map(({ status }) => status),
    ['closed', 'closed', 'acceptance'],
  );

  await switchTo(app, C);
  await tab('订单');
  await card(/玉米/).getByText('已完成').waitFor();
  await openTile('司机结算');
  // 29 × 90 = 2610. The refused quantity of 30 would have given 2700.
  await see('应付：￥2610').waitFor();
});
