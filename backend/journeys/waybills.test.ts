import type { TruckAssignment } from '@/services/bill/dispatch';
import { BillReview } from '@/services/facades';

import { settlementRow } from '../model/fees/fees';
import { adjust } from '../model/fees/settling';
import { feeIdOf } from '../model/fees/payments';
import { waybillWith } from '../model/freight/documents';
import { driveTo } from '../model/freight/driving';
import { acceptOrder, subcontract } from '../model/freight/orders';
import { createPlan } from '../model/freight/plans';
import { usualTruckOf } from '../model/freight/trucks';
import { acceptedOrder, both, carrier, planInput, sendDriver, shipper, waitingOrder } from '../seed/freightSteps';
import { confirmAsSent } from '../seed/waybills';
import { filled, stage } from './stage.testing';

const [S, C, B] = ['13800000001', '13800000002', '13800000003'];
const waybills = BillReview.getConsignmentService();
const receipts = BillReview.getReceiptService();
const orders = BillReview.getCarrierOrderService();
const evaluations = BillReview.getEvaluateService();
const always = { 'Condition.TimeStart': '2000-01-01', 'Condition.TimeEnd': '2999-01-01', MaxResultCount: 99 };

const exceptions = async (replyer: string, shipperStatus = 'none') => {
  const conditions = { 'Condition.ReplyerStatus': replyer, 'Condition.ShipperStatus': shipperStatus };
  return (await BillReview.getAbnormalService().getDriverExceptionList.byKey({ ...always, ...conditions })).items ?? [];
};

/** Four nodes of one morning, with so much loaded and signed. */
const nodes = (consignmentId: string, loaded: number, signed: number, signedAt = '11:00') => {
  const rows = [
    ['acceptance', signedAt, signed],
    ['onRoad', '09:00', loaded],
    ['loadable', '08:00', 0],
    ['arrived', '10:00', 0],
  ] as const;
  const transportList = rows.map(([node, time, tons]) => ({
    ...{ node, transportTime: `2026-01-05 ${time}`, tonNumber: tons, unitAmount: tons },
    ...{ attachs: '', comment: '', serialNumber: 1 },
  }));
  return { consignmentId, acceptanceCode: 'A1', driverDeliveryTime: '', transportList };
};

const start = () => {
  const platform = stage();
  const order = acceptedOrder(platform, shipper, carrier, 30, 100);
  return { ...platform, order, waybill: sendDriver(platform, order, 30, 90) };
};

test('trouble on the road: a new truck, no goods, a sign-off, and a receipt that is corrected', async () => {
  const { actAs, refusalOf, driver, documents, order, waybill } = start();
  const truckList = [filled<TruckAssignment>({ ...usualTruckOf(documents, '13900000022'), planQty: 30, price: 90 })];

  const { id: exceptionId } = driver({ report: 'truck' });
  actAs(S);
  expect((await exceptions('none')).map(({ id }) => id)).not.toContain(exceptionId);
  actAs(C);
  expect((await exceptions('undisposed'))[0]).toMatchObject({ id: exceptionId, consignmentId: waybill.id });
  expect(await orders.getCarrierOrderDetailForException(exceptionId)).toMatchObject({ id: order.id, residueQty: 30 });
  const rebilling = { exceptionId, carrierId: order.id, scrambleId: '', truckList };
  const tooMuch = { ...rebilling, truckList: [{ ...truckList[0]!, planQty: 31 }] };
  expect(await refusalOf(() => orders.assignTruckOfException(tooMuch))).toMatch('超出剩余量，最多还可安排 30吨');
  await orders.assignTruckOfException(rebilling);
  expect((await waybills.getDetail(waybill.id)).status).toBe('closed');

  const second = driver({ report: 'loading' });
  const [{ consignmentId } = { consignmentId: '' }] = await exceptions('undisposed');
  await waybills.updateExceptionToNoGoods({ consignmentId, exceptionId: second.id });
  actAs(S);
  expect((await exceptions('noGoods', 'confirmable'))[0]?.id).toBe(second.id);
  await waybills.updateExceptionToShipperConfirm({ exceptionId: second.id });
  expect((await waybills.getExceptionByConsignmentId(consignmentId))[0]?.shipperConfirmStatus).toBe('confirmed');
  expect((await orders.getDetail(order.id)).residueQty).toBe(30);

  actAs(C);
  await orders.assignTurck({
    id: order.id,
    carrierId: order.id,
    sourceOrderId: order.planId,
    truckList,
    prePayInfo: null,
  });
  const { id } = driver({ to: 'goingLoad' });
  expect(await waybills.addCarrierAcceptance(nodes(id, 30, 30, '09:30'))).toMatchObject({ status: false });
  expect(await waybills.addCarrierAcceptance(nodes(id, 30, 30))).toEqual({ status: true });
  actAs(S);
  await receipts.updateStatusToShipperRefusing({ consignmentId: id, refusedReason: '数据有误' });
  actAs(C);
  expect((await receipts.getDetail(id)).refusedReason).toBe('数据有误');
  await receipts.updateStatusToCarrierConfirm(nodes(id, 30, 29));
  actAs(S);
  await receipts.updateStatusToShipperConfirm(nodes(id, 30, 29));

  expect((await orders.getDetail(order.id)).status_Text).toBe('已完成');
  expect(await waybills.getDetail(id)).toMatchObject({ acceptanceAmount: 29 });
  expect(
    (await waybills.getConsignmentProgress(id)).items?.map(({ processStatus }) => processStatus).reverse(),
  ).toEqual(
    'waitAccept goingLoad loadable onRoad arrived acceptance carrierSended shipperRefused carrierSended shipperConfirm'.split(
      ' ',
    ),
  );
});

test('whoever ships or carries reads the prices that it pays or is paid, and no others', async () => {
  const { actAs, driver, ...platform } = stage();
  const order = acceptedOrder(platform, shipper, carrier, 30, 100);
  const [part] = subcontract(platform, carrier, order.id, [{ carrierId: both, planQty: 30, price: 85 }]);
  const { id } = sendDriver(platform, acceptOrder(platform, both, part!.id), 30, 77);
  driver({ to: 'acceptance' });
  const waybill = confirmAsSent(
    platform,
    confirmAsSent(platform, waybillWith(platform.documents, id), 'carrier'),
    'shipper',
  );
  const terms = {
    feeType: 'sign',
    stepWeightType: 'none',
    transportPrice: 77,
    goodsPrice: 0,
    isRiseWeight: false,
  } as const;
  adjust(platform, both, {
    statementId: '',
    feeList: [{ ...terms, feeId: feeIdOf(waybill) }],
    transportFeeList: [{ transportFeeId: 'fee-kind-4', fee: 33 }],
  });

  const read = async () => {
    const listed = (await waybills.getConsignmentListApp.byKey(always)).items?.find((row) => row.id === id);
    const fees = await BillReview.getTransportFeeRelationService().getTransportFeeRelationList(id);
    return [
      (await orders.getDetail(part!.id)).freightPrice,
      (await waybills.getDetail(id)).freightPrice,
      listed?.consignmentPrice,
      ...fees.map(({ fee }) => fee),
    ];
  };
  actAs(S);
  expect(await read()).toEqual([undefined, undefined, undefined]);
  actAs(C);
  expect(await read()).toEqual([85, undefined, undefined]);
  actAs(B);
  expect(await read()).toEqual([85, 77, 77, 33]);
});

test('a value of the goods that their shipper hides changes no freight that a carrier pays', () => {
  const platform = stage();
  const { orderDetails, ...form } = planInput(platform, shipper, 'assign', 30);
  const goods = { ...orderDetails, price: 4000 };
  const plan = createPlan(platform, shipper, { ...form, orderDetails: goods, isHideGoodsValue: true });
  const order = waitingOrder(platform, plan, carrier, 30, 100);
  const waybill = sendDriver(platform, acceptOrder(platform, carrier, order.id), 30, 90);
  const signed = driveTo(platform, waybill, 'acceptance', { loaded: 30, signed: 20 });
  expect(settlementRow(platform.documents, signed)).toMatchObject({ goodsPrice: 0, realFee: 1800 });
});

test('a stranger, the wrong side and the wrong moment are refused', async () => {
  const { actAs, refusalOf, driver, approval, waybill } = start();
  const { id: consignmentId } = waybill;
  const revoke = () => waybills.updateStatusToCarrierBackout({ consignmentId, reason: '派错了' });
  const confirm = () => receipts.updateStatusToCarrierConfirm(nodes(consignmentId, 30, 30));
  const refusalAs = (phone: string, request: () => Promise<unknown>) => (actAs(phone), refusalOf(request));

  expect(await refusalAs(B, () => waybills.getDetail(consignmentId))).toMatch('无权');
  expect(await refusalAs(S, revoke)).toMatch('只有派车方');
  expect(await refusalAs(C, confirm)).toMatch('尚未签收');
  driver({ to: 'acceptance' });
  expect(await refusalAs(C, revoke)).toMatch('尚未装车');
  expect(await refusalAs(S, confirm)).toMatch('权限');
  expect(await refusalAs(C, () => receipts.updateStatusToCarrierConfirm(nodes(consignmentId, 30, 0)))).toMatch('大于0');
  approval({ checking: true });
  expect(await refusalAs(C, confirm)).toMatch('审批中');
  approval({ checking: false });

  await receipts.updateStatusToCarrierRefusing({ consignmentId, refusedReason: '数据有误' });
  expect(await refusalAs(C, confirm)).toMatch('状态已变化');
  driver({ to: 'acceptance', signed: 28 });
  expect(await waybills.getDetail(consignmentId)).toMatchObject({
    acceptanceAmount: 28,
    receiptStatus: 'driverSended',
  });
});

test('both sides complain; the staff decides, and the shipper says how it liked that', async () => {
  const { actAs, driver, staff, waybill } = start();
  driver({ to: 'acceptance' });
  const { id: evaluateId } = driver({ rate: 1 });
  actAs(S);
  await evaluations.updateEvaluateInfo({ evaluateId, cotent: '当天停电' });
  const criteria = await evaluations.evaluateConfigOuput('shipper');
  await evaluations.addEvaluateInfo({
    consignmentId: waybill.id,
    evaluateDirection: 'shipper',
    evaluateStatus: 'complaint',
    otherOpinions: '',
    scores: criteria.map(({ evaluateConfig }) => ({ evaluateConfigId: evaluateConfig?.id ?? 0, score: 1 })),
  });
  expect((await waybills.getDetail(waybill.id)).evaluateVisibility).toBe('evaluated');
  staff({ id: evaluateId, refuse: '申述属实' });
  staff({ kind: 'complaint' });

  const [own, theirs] = ['shipper', 'driverToShipper'].map(
    (side) => () => evaluations.getEvaluateDetail(waybill.id, side),
  );
  expect(await theirs?.()).toMatchObject({ statement: '当天停电', handleResult_Text: '投诉不成立' });
  await evaluations.updateEvaluateSatisfaction({ evaluateId: (await own?.())?.id ?? '', satisfaction: 80 });
  expect((await own?.())?.listEvaluateConfigOutPut?.at(-1)).toMatchObject({
    evaluateDirection: 'toPlatform',
    score: 80,
  });
});

test.each([S, C, B, '13800000004'])(
  'every counter of %s is the length of its list, and none is empty',
  async (phone) => {
    stage().actAs(phone);
    const range = ['2000-01-01', '2999-01-01'] as const;
    const counts = await waybills.getAppConsignmentStatistics(...range);
    for (const status of ['waitAccept', 'goingLoad', 'loadable', 'onRoad', 'refused', 'acceptance'] as const) {
      const { items } = await waybills.getConsignmentListApp.byKey({ ...always, 'Condition.Status': status });
      expect([status, items?.length || 'empty']).toEqual([status, counts[status]]);
    }
    for (const [status, count] of Object.entries(await receipts.getAppReceiptStatistics(...range))) {
      const { items } = await receipts.getReceiptList.byKey({ ...always, 'Condition.FilterStatus': status });
      expect([status, items?.length || 'empty']).toEqual([status, count]);
    }
    expect(counts.driverExceptionCount).toBeGreaterThan(0);
  },
);
