/*
 * Walks the main road from a plan to its invoice several times, with the shipper and the carrier
 * taking turns on one platform. The walks differ in the build and in how a write is answered:
 * normally, with the answer lost, or with the whole line dead afterwards. Each write passes
 * through a wrapper that notes its operation, while the page's requests are recorded beside it. At
 * the end both lists must agree, so a write sent twice or left out shows up.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { invoicesOwnedBy } from '../backend/model/fees/invoices';
import { ordersOf, plansOf, waybillsOf } from '../backend/model/freight/documents';
import { shipper } from '../backend/seed/freightSteps';
import { type App, openApp } from './app';
import { loggedIn, switchTo } from './loggedIn';
import { answered, mainRoad, phones, type Write } from './mainRoad';
import { tapsOn } from './taps';

/** The server does these once and refuses a second one, so they are simply sent again. */
const DONE_ONCE = /^(AcceptCarrierOrder|UpdateStatusTo|SubmitToPlatAudit)/;

/** Lets the server carry out the next such request, and breaks the line before its answer. */
const loseAnswer = ({ page }: App, operation: string, then?: () => unknown) =>
  page.route(
    new RegExp(`/${operation}$`),
    async (route) => {
      // The server does the work here, but its answer stays with the test; the abort below is all
      // the app sees. `times: 1` lets the next request through.
      await route.fetch();
      then?.();
      await route.abort();
    },
    { times: 1 },
  );

/** The line stays dead until the user has read that nobody knows. A second press finds out, and the user has enough. */
const lostWithLine = (app: App) => async (write: Write) => {
  const { see, tap, pause } = tapsOn(app.page);
  const { faults } = app.platform;
  // Does nothing until the answer is lost; then it becomes the call that mends the line.
  let mend = () => {};
  await loseAnswer(app, write.operation, () => (mend = faults.set({ on: '/api/', answer: 'no connection' })));
  // The expected words come after the spread, so they replace the ones the write brings along.
  await answered(app)({ ...write, told: '结果未知' });
  mend();
  await pause();
  // The first press has already been carried out. This one must learn of that and report the
  // earlier success.
  await write.press();
  await see(/^上一次.*已成功/).waitFor();
  if (!DONE_ONCE.test(write.operation)) await tap('不用了');
};

/** The app finds out by itself. */
const lost = (app: App) => async (write: Write) => {
  await loseAnswer(app, write.operation);
  // Here the spread comes last, so 提交成功 is expected only of a write that names no words of its
  // own.
  await answered(app)({ told: '提交成功', ...write });
};

const ways = [
  { name: 'from a plan to its invoice', writing: answered },
  { name: 'in the second template', writing: answered, build: 'dist/workshop2' },
  { name: 'with the answer of every write lost', writing: lost },
  { name: 'with every answer lost, the line dead after it, and a second press', writing: lostWithLine },
];

for (const { name, writing, build } of ways)
  test(`the main road ${name}`, async () => {
    await using app = await openApp({ ...loggedIn(phones.shipper), build });
    const { page, platform } = app;
    const { documents, driver, staff } = platform;
    const counts = () =>
      [
        plansOf(documents).list(),
        ordersOf(documents).list(),
        waybillsOf(documents).list(),
        invoicesOwnedBy(documents, shipper),
      ].map(({ length }) => length);
    const before = counts();
    const [pressed, sent]: [string[], string[]] = [[], []];
    page.on('request', (request) => {
      const operation = /\/api\/services\/.*\/(\w+)/.exec(request.url().split('?')[0]!)?.[1];
      // The pattern takes the last part of the path, without its query. Operations that begin with
      // Get or Has or end in List only read, even when they are posted, and are left out.
      if (operation && request.method() !== 'GET' && !/^Get|^Has|List$/.test(operation)) sent.push(operation);
    });
    const road = mainRoad(app, (write) => {
      pressed.push(write.operation);
      // With the line dead, such an operation reaches the server twice. The others are pressed
      // twice too, but must be sent once.
      if (writing === lostWithLine && DONE_ONCE.test(write.operation)) pressed.push(write.operation);
      return writing(app)(write);
    });

    await road.fillPlan(100);
    await road.giveToCarrier(60);

    await switchTo(app, phones.carrier);
    await road.acceptFromMessage();
    await road.sendTruck();
    // 29.5 t of the 30 t loaded are signed for, and the freight and the invoice are reckoned on
    // the 29.5.
    driver({ to: 'acceptance', loaded: 30, signed: 29.5 });
    await road.releaseAdvance();
    await road.confirmReceipt('Carrier');

    await switchTo(app, phones.shipper);
    await road.confirmReceipt('Shipper');

    await switchTo(app, phones.carrier);
    await road.adjustFreight();
    await road.payFreight();

    await switchTo(app, phones.shipper);
    await road.askForInvoice();
    // The staff's part has no screen here. The fee can be paid only after this audit, and the
    // invoice read only after the one below.
    staff({ kind: 'invoiceAudit' });
    await road.payServiceFee();
    staff({ kind: 'invoice' });
    await road.readInvoice();

    assert.deepEqual(sent, pressed, 'nothing is written twice, and no write is missing from the walk');
    assert.deepEqual(
      counts(),
      before.map((count) => count + 1),
      'one plan, order, waybill and invoice request',
    );
    const { truck, qty, price } = waybillsOf(documents).list().at(-1)!;
    // 90 is what the driver gets per tonne; the carrier's order stands at 100.
    assert.deepEqual([truck.driverName, truck.plateNumber, qty, price], ['陈师傅', '渝A10001', 30, 90]);
  });
