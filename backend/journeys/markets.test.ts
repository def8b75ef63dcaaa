import type { Bid } from '@/services/bill/bidding';
import { type CarrierOrderPublication, type ExceptionDispatch } from '@/services/bill/carrierOrder';
import type { CarrierAllocation, TruckAssignment } from '@/services/bill/dispatch';
import type {
  CarrierOrderScramble,
  DirectScrambleEntry,
  DriverScrambleEntry,
  Publication,
  ScrambleDispatch,
  ScrambleReopening,
} from '@/services/bill/scramble';
import { BillReview } from '@/services/facades';

import { waybillsOf } from '../model/freight/documents';
import { rebill, reportException } from '../model/freight/exceptions';
import { driverGrabs, openOffer } from '../model/freight/grabs';
import { createPlan } from '../model/freight/plans';
import { usualFormOf } from '../model/masterData/usualForm';
import { acceptedOrder, both, carrier, draft, planInput, shipper } from '../seed/freightSteps';
import { always, B, C, first, orders, ordersOfPlan, planIds, plans, S } from './freight.testing';
import { filled, stage } from './stage.testing';

const biddings = BillReview.getSourceOrderBiddingService();
const scrambles = BillReview.getScrambleService();

const yang = { driverId: 'driver-13900000022', carId: 'car-A10002' };
const expired = { driverId: 'driver-13900000023', carId: 'car-A10003' };
const ma = { driverId: 'driver-13900000031', carId: 'car-B20001' };
const gao = { driverId: 'driver-13900000032', carId: 'car-B20002' };

const bid = (id: string, qty: number, price: number) =>
  filled<Bid>({ sourceOrderId: id, carrierOrderId: id, qty, price });

const awaitsBid = async (id: string) =>
  (await biddings.getWaitBiddingOrderList.byKey(always)).items?.some(({ orderId }) => orderId === id);

const poolOf = async (scrambleInfoId = '') => {
  const condition = { scrambleInfoId, orderType: 'priceAsc' };
  return (await scrambles.getDriverScrambleListByBillId({ condition, skipCount: 0, maxResultCount: 10 })).items ?? [];
};

test('two carriers win a bidding, the second only what is left, and pass some on', async () => {
  const platform = stage();
  const { actAs, refusalOf } = platform;
  actAs(S);
  const id = await plans.createOrder(planInput(platform, shipper, 'bidding', 100));
  await biddings.sourceOrderPublishBidding(filled<Publication>({ sourceOrderId: id, planQty: 100, price: 100 }));

  actAs(C);
  expect(await awaitsBid(id)).toBe(true);
  expect(await orders.getBiddingDetail(id)).toMatchObject({ status: 'priced', adPrice: 100, planQty: 100 });
  await biddings.carrierBiddingPrice(bid(id, 60, 95));
  await biddings.updateCarrierBiddingPrice(bid(id, 60, 92));
  expect(await awaitsBid(id)).toBe(false);
  expect(first((await biddings.getViewBiddingOrderList.byKey(always)).items)).toMatchObject({
    orderId: id,
    fromBillType: 'sourceOrder',
    runStatus: 'bidding',
    responseBiddingStatus: 'priced',
    bddingPrice: 92,
  });
  expect(await refusalOf(() => biddings.getCarrierBiddingList(id))).toMatch('权限');
  actAs(B);
  await biddings.carrierBiddingPrice(bid(id, 60, 90));

  actAs(S);
  const { items: bids = [] } = await biddings.getCarrierBiddingList(id, 'priceAsc');
  expect(bids.map(({ price }) => price)).toEqual([90, 92]);
  const decisions = [];
  for (const { id } of bids) decisions.push(await biddings.shipperWinningCarrier({ id }));
  expect(decisions).toEqual([{ isExceed: false }, { isExceed: true }]);
  expect(await plans.getDetail(id)).toMatchObject({ runStatus: 'biddingEnd', dispatchQty: 100, binddingCount: 2 });
  expect(await planIds('ended')).toContain(id);

  actAs(C);
  expect(await refusalOf(() => biddings.carrierBiddingPrice(bid(id, 10, 80)))).toMatch('已结束');
  const won = first(await ordersOfPlan(id));
  expect(won).toMatchObject({ status: 'accepted', planQty: 40, freightPrice: 92 });
  const carrierInfoList = [filled<CarrierAllocation>({ carrierId: both, planQty: '10', price: '85' })];
  await orders.subcontractToCarrier({ sourceOrderId: id, billId: won.carrierOrderId, carrierInfoList });
  expect(await orders.getDetail(won.id)).toMatchObject({ status: 'running', residueQty: 30 });

  actAs(B);
  const passed = first(await ordersOfPlan(id));
  expect(passed).toMatchObject({ status: 'waitAccept', assignMode: 'subcontract', shipperId: carrier });
  await BillReview.getBillReviewService().disallowCarrierOrder({ billId: passed.id, refusedCause: '没有车' });
  actAs(C);
  expect(await orders.getDetail(won.id)).toMatchObject({ status: 'accepted', residueQty: 40 });
});

test('a bidding is for those invited, and a closed one reopens with the quantity sent', async () => {
  const platform = stage();
  const { actAs, refusalOf } = platform;
  const { id } = draft(platform, shipper, 'bidding', 100);
  const terms = (planQty: number, ...enterpriseIdList: string[]) =>
    filled<Publication>({ sourceOrderId: id, planQty, price: 100, enterpriseIdList });
  actAs(S);
  await biddings.sourceOrderPublishBidding(terms(80, both));
  actAs(C);
  expect(await awaitsBid(id)).toBe(false);
  expect(await refusalOf(() => biddings.carrierBiddingPrice(bid(id, 30, 90)))).toMatch('权限');
  actAs(B);
  await biddings.carrierBiddingPrice(bid(id, 30, 90));

  actAs(S);
  await biddings.closeBidding(id);
  await biddings.shipperWinningCarrier({ id: first((await biddings.getCarrierBiddingList(id)).items).id });
  expect(await plans.getDetail(id)).toMatchObject({ runStatus: 'biddingClose', assignableQty: 70 });
  expect(await refusalOf(() => biddings.reOpenBidding(terms(71)))).toMatch('70');
  await biddings.reOpenBidding(terms(50));
  for (const phone of [B, C]) {
    actAs(phone);
    expect(await awaitsBid(id)).toBe(true);
    expect(await orders.getBiddingDetail(id)).toMatchObject({ planQty: 50, dispatchQty: 0 });
  }
});

test("the owner of a bidding plan sends trucks for what isn't up for bids, beside the winners", async () => {
  const platform = stage();
  const { actAs, refusalOf } = platform;
  const { id } = draft(platform, both, 'bidding', 100);
  const send = (planQty: number) => {
    const truckList = [filled<TruckAssignment>({ ...ma, planQty, price: 90 })];
    return plans.assginTurck({ id, carrierId: '', sourceOrderId: id, truckList, prePayInfo: null });
  };
  actAs(B);
  expect(await refusalOf(() => send(30))).toMatch('状态');
  await biddings.sourceOrderPublishBidding(filled<Publication>({ sourceOrderId: id, planQty: 60, price: 100 }));
  expect(await refusalOf(() => send(41))).toMatch('40');
  actAs(B);
  await send(30);

  actAs(C);
  expect(await refusalOf(() => send(10))).toMatch('权限');
  await biddings.carrierBiddingPrice(bid(id, 50, 95));
  actAs(B);
  await biddings.shipperWinningCarrier({ id: first((await biddings.getCarrierBiddingList(id)).items).id });
  expect(await plans.getDetail(id)).toMatchObject({ runStatus: 'bidding', dispatchQty: 80, assignableQty: 10 });
  expect(await ordersOfPlan(id)).toMatchObject([
    { carrierId: carrier, planQty: 50, status: 'accepted' },
    { carrierId: both, planQty: 30, status: 'scheduled' },
  ]);
});

test('a carrier and a driver grab at their prices, and both are sent', async () => {
  const platform = stage();
  const { actAs } = platform;
  actAs(B);
  const id = await plans.createOrder(planInput(platform, both, 'scramble', 60));
  await scrambles.createScramble(
    filled<Publication>({ sourceOrderId: id, planQty: 60, price: 100, scrambleClass: 'biddingPrice' }),
  );

  actAs(C);
  const offer = first((await scrambles.carrierGetScrambleList.byKey(always)).items);
  expect(offer).toMatchObject({ scrambleClass: 'biddingPrice', qty: 60, price: '100' });
  const { resultList } = await scrambles.batchDriverScramble({
    scrambleId: offer.id,
    resultList: [yang, expired].map((truck) =>
      filled<DriverScrambleEntry>({ ...truck, qty: 32, driverPrice: 95, agentDriverPrice: 88 }),
    ),
  });
  expect(resultList?.map(({ isSuccess }) => isSuccess)).toEqual([true, false]);
  expect(await scrambles.getScrambleDetail(offer.id)).toMatchObject({ driverScrambleStatus: 'priced' });
  driverGrabs(platform, { phone: '13800000005', price: 99 });
  driverGrabs(platform, { phone: '13800000005', price: 98 });

  actAs(B);
  const pool = await poolOf(first(await ordersOfPlan(id)).scrambleInfoId);
  expect(pool).toMatchObject([
    { driverName: '杨大路', driverPrice: 95, averagePrice: 96.5, agentCarrierId: carrier },
    { driverName: '陈师傅', driverPrice: 98, trailerPlateNumber: '渝A1001挂' },
  ]);
  for (const { id: driverScrambleId } of pool) {
    await scrambles.driverScrambleConFirm({ driverScrambleId, actionReasonMemo: '' });
    await scrambles.submitScramble(filled<ScrambleDispatch>({ driverScrambleId, qty: 30, telPrice: 0 }));
  }
  expect(await plans.getDetail(id)).toMatchObject({ runStatus: 'scrambleEnd', dispatchQty: 60 });
  expect(await planIds('ended')).toContain(id);

  actAs(C);
  const order = first(await ordersOfPlan(id));
  expect(order).toMatchObject({ orderIdentity: 'carrier', status: 'scheduled', planQty: 30, freightPrice: 95 });
  const waybills = await BillReview.getConsignmentService().getConsignmentListApp.byKey({
    ...always,
    'Condition.Status': 'goingLoad',
  });
  expect(first(waybills.items)).toMatchObject({ carrierOrderCode: order.billCode, freightPrice: 88 });
});

// What nobody has named is what the truck could carry: it takes what is left.
test.each([
  ['1', [true, false], [35]],
  ['0', [true, true], [15, 35]],
])('an offer holds its quantity back, and what is named beyond it (%s) fails alone', async (named, fares, taken) => {
  const platform = stage();
  const { actAs } = platform;
  platform.settings.changePlatform({ business: { DriverScrambleCustomCount: named } });
  const { id, planId } = acceptedOrder(platform, shipper, carrier, 100, 100);
  actAs(C);
  await scrambles.carrierOrderToScramble(filled<CarrierOrderScramble>({ carrierOrderId: id, planQty: 50, price: 90 }));
  const { scrambleInfoId: scrambleId = '', ...offered } = await orders.getDetail(id);
  expect(offered).toMatchObject({ publicMode: 'share', residueQty: 100, assignableQty: 50 });

  actAs(B);
  const { resultList } = await scrambles.batchCarrierSubmitScramble({
    scrambleId,
    resultList: [ma, gao].map((truck) => filled<DirectScrambleEntry>({ ...truck, qty: 35, agentDriverPrice: 80 })),
  });
  expect(resultList?.map(({ isSuccess }) => isSuccess)).toEqual(fares);
  expect(await ordersOfPlan(planId)).toMatchObject(taken.map((planQty) => ({ planQty, freightPrice: 90 })));

  actAs(C);
  if (taken.length === 1) await scrambles.closeScramble({ billId: id, billType: 'carrierOrder' });
  const rest = 100 - taken.reduce((sum, qty) => sum + qty);
  expect(await orders.getDetail(id)).toMatchObject({ publicMode: 'close', residueQty: rest, assignableQty: rest });
});

test('what is left of a plan, once the part on offer has gone, is offered again', async () => {
  const platform = stage();
  const { id } = draft(platform, both, 'scramble', 62);
  platform.actAs(B);
  for (const [publishQty, runStatus] of [
    [30, 'scrambleClose'],
    [32, 'scrambleEnd'],
  ] as const) {
    await scrambles.reOpenSourceOrderScramble(
      filled<ScrambleReopening>({ sourceOrderId: id, publishQty, scrambleClass: 'none', price: 66 }),
    );
    driverGrabs(platform, { phone: '13900000031', qty: publishQty });
    expect(await plans.getDetail(id)).toMatchObject({ runStatus });
  }
});

test('an offer by the truck counts trucks, and a price agreed by telephone holds', async () => {
  const platform = stage();
  const { id } = draft(platform, both, 'scramble', 50);
  platform.actAs(B);
  await scrambles.reOpenSourceOrderScramble(
    filled<ScrambleReopening>({
      sourceOrderId: id,
      publishQty: 2,
      publishUnitType: 'cube',
      scrambleClass: 'telReserve',
    }),
  );
  const { id: driverScrambleId, marketId } = driverGrabs(platform, { phone: '13800000005' });
  const send = (telPrice: number) =>
    scrambles.submitScramble(filled<ScrambleDispatch>({ driverScrambleId, qty: 1, telPrice }));
  expect(await platform.refusalOf(() => send(77))).toMatch('抢单');
  await scrambles.driverScrambleConFirm({ driverScrambleId, actionReasonMemo: '' });
  expect(await platform.refusalOf(() => send(0))).toMatch('价格');
  await send(78);
  expect(waybillsOf(platform.documents).list().at(-1)).toMatchObject({ qty: 25, price: 78, status: 'goingLoad' });
  expect(await scrambles.getScrambleDetail(marketId)).toMatchObject({ planQty: 2, qty: 1 });

  driverGrabs(platform, { phone: '13900000022' });
  await plans.updateStatusToEnd({ billId: id });
  expect((await poolOf(marketId)).map(({ status }) => status)).toEqual(['bidders', 'assginTurcked']);
});

test('a bid for tons stays one when the rest is opened for bids by the truck', async () => {
  const platform = stage();
  const { id } = acceptedOrder(platform, shipper, carrier, 100, 100);
  const publish = (terms: Partial<CarrierOrderPublication>) =>
    orders.sifangCarrierPublishBidding(filled<CarrierOrderPublication>({ carrierOrderId: id, ...terms }));
  platform.actAs(C);
  await publish({ planQty: 100 });
  platform.actAs(B);
  await orders.sifangCarrierBiddingPrice(bid(id, 40, 90));
  platform.actAs(C);
  await orders.sifangCarrierCloseBidding(id);
  await publish({ planQty: 3, publishUnitType: 'cube' });
  const standing = first((await orders.sifangGetCarrierBiddingList(id, 'timeAsc')).items);
  expect(standing).toMatchObject({ qty: 40, publishUnitType: 'ton' });
  await orders.sifangShipperWinningCarrier({ id: standing.id });
  expect(await orders.getDetail(id)).toMatchObject({ planQty: 100, dispatchQty: 40 });
});

test('a carrier takes bids on its order, refuses one and closes the bidding', async () => {
  const platform = stage();
  const { actAs } = platform;
  const { id } = acceptedOrder(platform, shipper, carrier, 100, 100);
  actAs(C);
  await orders.sifangCarrierPublishBidding(filled<CarrierOrderPublication>({ carrierOrderId: id, planQty: 60 }));
  expect(await orders.getDetail(id)).toMatchObject({ biddingStatus: 'priced', assignableQty: 40 });
  for (const phone of [B, '13800000009']) {
    actAs(phone);
    await orders.sifangCarrierBiddingPrice(bid(id, 20, 90));
  }

  actAs(C);
  const [winner, loser] = (await orders.sifangGetCarrierBiddingList(id, 'timeAsc')).items ?? [];
  await orders.sifangShipperWinningCarrier({ id: winner?.id ?? '' });
  await orders.closeCarrierBiddingPrice({ carrierBiddingId: loser?.id ?? '' });
  await orders.sifangCarrierCloseBidding(id);
  expect(await orders.getDetail(id)).toMatchObject({ biddingStatus: 'closed', assignableQty: 80 });
  actAs(B);
  const notices = await biddings.getCarrierBiddingNoticeList(id, 'timeAsc');
  expect(notices.items?.map(({ status_Text }) => status_Text)).toEqual(['已中标', '已拒绝']);
  expect((await biddings.getBiddingAnnouncementList(0)).items).toMatchObject([{ qty: 20, price: 90 }]);
});

test('a carrier finds its grabs in the history and revokes one that the publisher has called about', async () => {
  const { actAs, refusalOf } = stage();
  actAs(C);
  const { id: scrambleId } = first((await scrambles.getCarrierScrambleHistoryList.byKey(always)).items);
  const own = () =>
    scrambles.getDriverScrambleListByCarrierId({ condition: { scrambleId }, skipCount: 0, maxResultCount: 10 });
  const driverScrambleId = first((await own()).items).id;
  const revoke = () =>
    scrambles.carrierCancelScramble({ driverScrambleId, actionReason: '', actionReasonMemo: '', actionMemo: '' });

  actAs(B);
  const call = { telStartTime: '2026-01-01 09:00:00', telEndTime: '2026-01-01 09:02:10' };
  await scrambles.updateDriverTel({ driverScrambleId, ...call });
  expect(await refusalOf(revoke)).toMatch('权限');
  actAs(C);
  await revoke();
  expect((await own()).items).toMatchObject([{ status: 'closed', telMinutes: 3 }]);
  expect((await scrambles.getDriverScrambleAnnouncementByCarrier(3)).items).not.toEqual([]);
});

test("a truck that grabbed a plan's load is replaced after an exception", () => {
  const platform = stage();
  const plan = draft(platform, both, 'scramble', 120);
  const offer = openOffer(platform, both, plan.id, 120, { scrambleClass: 'none', price: 100 });
  driverGrabs(platform, { phone: '13900000031', on: plan.billCode });
  const sent = () => waybillsOf(platform.documents).list(({ orderId }) => orderId === offer.onId);
  const { id: exceptionId } = reportException(platform, first(sent()), 'truck');

  rebill(
    platform,
    both,
    filled<ExceptionDispatch>({ exceptionId, truckList: [filled({ ...gao, planQty: 30, price: 100 })] }),
  );

  expect(sent().map(({ truck }) => truck.driverId)).toEqual([ma.driverId, gao.driverId]);
});

test.each([
  ['ton', 30],
  ['square', 20],
  ['other', 6],
  ['cube', 1],
] as const)('a driver who grabs goods by the %s takes %d: no more than his truck can', (unitType, qty) => {
  const platform = stage();
  const { orderDetails, ...input } = planInput(platform, both, 'scramble', 120);
  const goods = { ...orderDetails, ...usualFormOf(platform.documents, both, unitType).orderDetails };
  const plan = createPlan(platform, both, { ...input, orderDetails: goods });
  openOffer(platform, both, plan.id, 60, { scrambleClass: 'none', price: 100 });
  expect(driverGrabs(platform, { phone: '13900000031', on: plan.billCode })).toMatchObject({ takenQty: qty });
});
