/*
 * Walks freight plans through the service facades, from creation over assignment, delegation or
 * own trucks to their end. A test sets up a fresh stage, picks the account that sends the next
 * requests with actAs, and then reads plans and orders back to see what a step did to both. A plan
 * and its carrier orders share one quantity: what an order takes leaves the plan's residue, and
 * what it does not use returns there. Order matters, since the acting account decides what a
 * request may do, and the state left by one step decides whether the next is accepted.
 */
import type { CarrierAllocation, Dispatch, TruckAssignment } from '@/services/bill/dispatch';
import type { Publication } from '@/services/bill/scramble';
import { AuthApi, BillReview } from '@/services/facades';

import { waybillsOf } from '../model/freight/documents';
import { acceptedOrder, both, carrier, draft, person, planInput, sendDriver, shipper } from '../seed/freightSteps';
import { always, B, C, first, orders, ordersOfPlan, P, planIds, plans, S } from './freight.testing';
import { filled, stage } from './stage.testing';

const review = BillReview.getBillReviewService();

/**
 * Offers part of a plan to one carrier at a fixed price of 100. Quantities are strings here, as in
 * the form, so a case can send '50.01' unrounded.
 */
const assign = (sourceOrderId: string, carrierId: string, planQty: string) =>
  plans.assignCarrier({
    sourceOrderId,
    carrierInfoList: [filled<CarrierAllocation>({ carrierId, planQty, price: '100' })],
  });

/**
 * One truck with 30 t at 90 and no advance. The entry is spread last, so a test overrides just the
 * field it is about, such as planQty 51.
 */
const trucks = (entry: Partial<TruckAssignment>): Pick<Dispatch, 'truckList' | 'prePayInfo'> => ({
  truckList: [
    filled<TruckAssignment>({ driverId: 'driver-13900000022', carId: 'car-A10002', planQty: 30, price: 90, ...entry }),
  ],
  prePayInfo: null,
});

/**
 * The carrier order's id goes in twice, as id and as carrierId; the plan behind it is not named by
 * its id.
 */
const dispatch = (id: string, entry: Partial<TruckAssignment> = {}) =>
  orders.assignTurck({ id, carrierId: id, sourceOrderId: '', ...trucks(entry) });

test('a plan is assigned, accepted, dispatched and finished, and gives back what was not dispatched', async () => {
  const platform = stage();
  const { actAs } = platform;
  actAs(S);
  const input = planInput(platform, shipper, 'assign', 80);
  const id = await plans.createOrder(input);
  // Raises the plan from 80 to 100 while nothing is assigned yet. The residue of 40 after 60 are
  // assigned shows that the edit counted: 100 - 60.
  await plans.editOrder({ ...input, billId: id, orderDetails: { ...input.orderDetails, planQty: '100' } });
  expect(await plans.getDetailForAgainCreate(id)).toMatchObject({ unitName: '吨', orderDelivery: input.orderDelivery });
  await assign(id, carrier, '60');
  expect(await plans.getDetail(id)).toMatchObject({ runStatus: 'waitAccept', residueQty: 40, isAllowBackout: true });

  actAs(C);
  // The carrier learns the order's id from its message, not from the shipper's call, so the
  // message must carry both the id and the kind of bill.
  const { orderId = '', fromBillType } = first((await BillReview.getMessageService().getMessagesList()).items);
  expect(fromBillType).toBe('carrierOrder');
  await review.acceptCarrierOrder({ billId: orderId });
  const containerList = [{ containerId: 'container-2', containerName: '40尺普柜', number: '2' }];
  await dispatch(orderId, { containerList });
  // 60 accepted less 30 on the truck leave 30, so the order is still running and can be dispatched
  // further.
  expect(await orders.getDetail(orderId)).toMatchObject({ status: 'running', residueQty: 30, isAllowHandle: true });

  actAs(S);
  expect(await plans.getDetail(id)).toMatchObject({ runStatus: 'toCarrier', isAllowBackout: false });
  // Ending the order with 30 undispatched returns them to the plan. Of 100 just the dispatched 30
  // stay used, so the 70 assigned below fit exactly; without the return there would be room for
  // 40.
  await orders.updateStatusToEnd({ carrierOrderId: orderId });
  expect(await plans.getDetail(id)).toMatchObject({ dispatchQty: 30 });
  await assign(id, both, '70');
  // The second order, of 70, was not accepted, so the plan's end backs it out, while the first
  // keeps its finish. The expected list has the later order in front.
  await plans.updateStatusToEnd({ billId: id });
  expect(await planIds('ended')).toContain(id);
  expect((await ordersOfPlan(id)).map(({ status }) => status)).toEqual(['backout', 'finish']);
  // The waybill outlives the end of its order and plan: it still waits for the driver and keeps
  // the containers given at dispatch.
  expect(waybillsOf(platform.documents).list().at(-1)).toMatchObject({
    status: 'waitAccept',
    containers: containerList,
  });
});

test('the staff refuses a delegation; withdrawn and delegated anew, it accepts and dispatches', async () => {
  const platform = stage();
  const { id } = draft(platform, person, 'delegate', 50);
  const delegate = (price: string) => plans.delegatePlatform({ sourceOrderId: id, planQty: '50', price, total: '' });
  platform.actAs(P);
  await delegate('70');
  // The refusal must reach the owner with its reason. The plan then has to be withdrawn to
  // unpublished before it is delegated a second time.
  platform.staff({ kind: 'delegation', refuse: '价格过低' });
  expect(await plans.getDetail(id)).toMatchObject({ runStatus: 'refused', refuseReason: '价格过低' });
  await plans.updateStatusToUnpublished({ orderId: id });
  await delegate('80');
  const { id: orderId } = first(await ordersOfPlan(id));
  // The same call moves the order on by one step at a time: the first accepts it, the second, with
  // a quantity, dispatches 25 of the 50. Swapping them would dispatch an order that nobody has
  // accepted.
  platform.staff({ id: orderId });
  platform.staff({ id: orderId, qty: 25 });
  // The price is 80, from the second delegation; nothing of the refused 70 remains.
  expect(await plans.getDetail(id)).toMatchObject({ runStatus: 'accepted', unitPrice: 80 });
  expect(await orders.getDetail(orderId)).toMatchObject({ status: 'running', residueQty: 25 });
});

test('an own order comes and goes with its plan', async () => {
  const platform = stage();
  platform.actAs(B);
  const id = await plans.createOrder(planInput(platform, both, 'driver', 50));
  // A plan for own trucks has its order from creation on, before any truck is assigned, and that
  // order follows the plan's unpublished state.
  const own = first(await ordersOfPlan(id));
  expect(own).toMatchObject({ orderIdentity: 'shipper', runStatus: 'unpublished', isAllowHandle: false });
  // The detail of a plan can also be asked for with the id of its own order, and answers with the
  // plan's id.
  expect(await plans.getDetail(own.id)).toMatchObject({ id });
  await plans.assginTurck({
    id,
    sourceOrderId: id,
    ...trucks({ driverId: 'driver-13900000031', carId: 'car-B20001' }),
  });
  expect(await orders.getDetail(own.id)).toMatchObject({ status: 'running', runStatus: 'toDriver', freightPrice: 90 });
  // 20 of the 50 are still undispatched, yet ending the own order ends the plan with it. With a
  // carrier's order, as in the first journey, the plan stays open.
  await orders.updateStatusToEnd({ carrierOrderId: own.id });
  expect(await planIds('ended')).toContain(id);

  const unwanted = draft(platform, both, 'scramble', 20).id;
  await plans.deleteSourceOrder(unwanted);
  expect(await planIds('underway')).not.toContain(unwanted);
  expect(await ordersOfPlan(unwanted)).toEqual([]);
});

test('what is wrong is refused, and changes nothing', async () => {
  const platform = stage();
  const { id, planId } = acceptedOrder(platform, shipper, carrier, 50, 100);
  // A second order of 10 is dispatched in full, so that there is an order with a waybill on it,
  // which can no longer be revoked.
  sendDriver(platform, acceptedOrder(platform, shipper, carrier, 10, 100), 10, 90);
  const busy = waybillsOf(platform.documents).list().at(-1)?.orderId ?? '';
  const fresh = draft(platform, shipper, 'assign', 50).id;
  const input = planInput(platform, shipper, 'assign', 50);
  const bidding = filled<Publication>({ sourceOrderId: fresh, planQty: 50, price: 100 });
  // Who asks, what is asked and a part of the expected message. The requests are functions because
  // they may run only after the account is switched. Values sit just past a limit where there is
  // one: 50.01 of a plan of 50, 51 t of an order of 50. The 10 offered to the person would fit, so
  // it is the receiver that is refused.
  const cases: [phone: string, request: () => Promise<unknown>, message: string][] = [
    [S, () => plans.createOrder({ ...input, orderDetails: { ...input.orderDetails, planQty: 'x' } }), '计划量'],
    [S, () => plans.createOrder({ ...input, shipperId: both }), '代发'],
    ['13800000006', () => plans.createOrder(input), '认证'],
    [S, () => plans.editOrder({ ...input, billId: planId }), '状态'],
    [S, () => plans.updateStatusToUnpublished({ orderId: planId }), '状态'],
    [S, () => plans.updateStatusToEnd({ billId: id }), '计划不存在'],
    [S, () => assign(fresh, carrier, '50.01'), '剩余量'],
    [S, () => assign(fresh, person, '10'), '不能指派'],
    [S, () => BillReview.getSourceOrderBiddingService().sourceOrderPublishBidding(bidding), '发布方式'],
    [S, () => orders.updateStatusToBackout({ carrierOrderId: busy, reason: '' }), '状态'],
    [S, () => dispatch(id), '状态'],
    [B, () => plans.getDetail(planId), '权限'],
    [B, () => orders.getDetail(id), '权限'],
    [C, () => plans.updateStatusToEnd({ billId: planId }), '权限'],
    [C, () => review.acceptCarrierOrder({ billId: id }), '状态'],
    [C, () => dispatch(planId), '订单不存在'],
    [C, () => dispatch(id, { planQty: 51 }), '剩余量'],
    [C, () => dispatch(id, { driverId: 'driver-13900000031' }), '车队'],
    [C, () => dispatch(id, { driverId: 'driver-13900000024' }), '准驾车型'],
  ];
  // The cases share one stage and run in order. A request that slipped through would change the
  // plans and orders on which later cases rest.
  for (const [phone, request, message] of cases) {
    platform.actAs(phone);
    expect(await platform.refusalOf(request)).toMatch(message);
  }
});

test('a counter is the length of its list', async () => {
  stage().actAs(C);
  const counts = await orders.getAppCarrierStatistics(always['Condition.TimeStart'], always['Condition.TimeEnd']);
  const length = async (status: string) =>
    (await orders.getListForApp.byKey({ ...always, 'Condition.Status': status })).items?.length;
  expect(counts).toMatchObject({ dispatching: await length('running'), finish: await length('finish') });
  // Without this, a stage with no running order would pass the comparison above as 0 = 0. The
  // range without orders below shows that the dates do narrow the count.
  expect(counts.dispatching).toBeGreaterThan(0);
  expect(await orders.getAppCarrierStatistics('2000-01-01', '2000-12-31')).toMatchObject({ dispatching: 0 });
});

test('a carrier that was found by its name can be chosen from then on', async () => {
  const platform = stage();
  const { id } = draft(platform, shipper, 'assign', 10);
  const enterprises = AuthApi.getEnterpriseService();
  // Asks anew at each call, since the test compares the choice before and after the carrier is
  // added.
  const choice = () => plans.getAvailableEnterpriseList(id, 'sourceOrder', undefined, false, '乐山');
  platform.actAs(S);
  expect(await choice()).toEqual([]);
  const found = first((await enterprises.getNoUseEnterpriseList('乐山', false)).items);
  await enterprises.createAvailableCarrier({ enterpriseID: found.id });
  expect(await choice()).toMatchObject([{ id: found.id }]);
  // The two lists exclude each other: once added, the enterprise leaves the search for unused ones
  // and appears in the choice.
  expect((await enterprises.getNoUseEnterpriseList('乐山', false)).items).toEqual([]);
});

test('a business publishes for a shipper, stays the owner, and revokes an order on which nothing lies', async () => {
  const platform = stage();
  platform.actAs('13800000012');
  // The shipperId names another enterprise than the one acting. A plain shipper is refused the
  // same request in the cases above.
  const id = await plans.createOrder({ ...planInput(platform, shipper, 'assign', 50), shipperId: shipper });
  await assign(id, carrier, '50');
  expect(await plans.getDetail(id)).toMatchObject({
    dropShipId: shipper,
    shipperName: '成都川粮贸易有限公司',
    residueQty: 0,
  });
  // Read twice: first to find the order without waybills, then to see that it stays in the list as
  // backout once revoked.
  const revocable = () => BillReview.getAbnormalService().carrierOrderAbnormalList.byKey(always);
  await orders.updateStatusToBackout({ carrierOrderId: first((await revocable()).items).id, reason: '计划有变' });
  expect((await revocable()).items).toMatchObject([{ status: 'backout', shipperName: '成都川粮贸易有限公司' }]);
  // The revoked order returns its whole 50, from a residue of 0.
  expect(await plans.getDetail(id)).toMatchObject({ residueQty: 50 });
});
