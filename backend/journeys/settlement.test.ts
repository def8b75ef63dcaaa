/*
 * Follows the money of a freight: advances, adjustments, payments by several ways, service fees
 * and invoices. The function start sets up a stage and returns helpers that work on its newest
 * waybill; a row read from the payer's list is then handed to pay, adjust and invoiceable. A row
 * is there only after the driver has reached acceptance and the shipper's side has confirmed, so
 * the tests keep that order. The acting account is shared state: it decides whose wallet is read
 * and who may pay. Expected sums follow from quantity times price, with wallets that start at
 * 50,000.
 */
import type { PayWay } from '@/config/money/payWays';
import type { Dispatch, PrePayment, TruckAssignment } from '@/services/bill/dispatch';
import type { InvoiceTaxPayment } from '@/services/bill/invoice';
import type { FreightAdjustment, SettlementFee, SettlementPayment, SettlementRow } from '@/services/bill/settlement';
import { AuthApi, BillReview, PayCenter } from '@/services/facades';

import { chinaDay } from '../clock';
import { planWith, waybillsOf } from '../model/freight/documents';
import { createPlan } from '../model/freight/plans';
import { usualTruckOf } from '../model/freight/trucks';
import { storedNodesOf } from '../model/freight/waybillRows';
import { digestOf } from '../model/payPassword';
import { balanceOf, fuelCardOf, walletOf } from '../model/purses';
import { acceptedOrder, both, carrier, person, planInput, sendDriver, shipper } from '../seed/freightSteps';
import { demoPayPassword } from '../seed/wallets';
import { filled, stage } from './stage.testing';

const [S, C, B, P] = ['13800000001', '13800000002', '13800000003', '13800000004'] as const;
const chen = 'driver-13800000005';
/**
 * Requests carry the digest of the pay password, not the password itself.
 */
const payPassword = digestOf(demoPayPassword);
const today = () => chinaDay(Date.now());

const plans = BillReview.getSourceOrderService();
const orders = BillReview.getCarrierOrderService();
const settling = BillReview.getSettleAccountService();
const advances = BillReview.getPayServiceProxy();
const invoicing = BillReview.getInvoiceService();

/**
 * The wallet of whoever acts at the moment, so a test must switch to the payer before it compares.
 */
const balance = async () => (await PayCenter.getWalletService().balance()).balance;
/**
 * Details that a payment outside the platform must bring; without them it is refused. A test that
 * changes payWayCode has to put it after this spread.
 */
const offline = { payWayCode: 'cash', payDate: '2026/12/26 09:05:00', bankTradeNo: '001' };

function start() {
  const platform = stage();
  const { documents, actAs, driver } = platform;
  // Read from the store at each call. Once a test sends a second driver, confirm and row follow
  // that waybill and no longer the first.
  const newest = () => waybillsOf(documents).list().at(-1)!;
  // Builds the method's name from the side, and sends the stored transport nodes back as they are,
  // so the confirmation itself alters no weight.
  const confirm = (side: 'Carrier' | 'Shipper') =>
    BillReview.getReceiptService()[`updateStatusTo${side}Confirm`](
      filled({
        consignmentId: newest().id,
        transportList: storedNodesOf(documents, newest()).map((node) => filled(node)),
      }),
    );
  /** The row of the newest waybill in a tab of the payer's list. */
  const row = async (tab = 'none') => {
    // The bill code narrows the list to one waybill. Undefined means that it is not in that tab,
    // which a test uses to show that nothing is payable yet.
    const query = { 'Condition.PayStatus': tab, 'Condition.KeyValue': newest().billCode };
    return (await settling.getWaitPayConsignmentList.byKey(query)).items?.[0];
  };
  /** C owes 陈师傅 2,700 for 30 t of S's. */
  const owe = async () => {
    // 100 is the price between shipper and carrier, 90 the one between carrier and driver; the
    // debt comes from the second.
    sendDriver(platform, acceptedOrder(platform, shipper, carrier, 30, 100), 30, 90);
    driver({ to: 'acceptance' });
    actAs(S);
    await confirm('Shipper');
    actAs(C);
    // Leaves C acting. The callers rely on it, since they pay and read balances without switching
    // first.
    return (await row())!;
  };
  return { ...platform, newest, confirm, row, owe };
}

/**
 * What a test may change about a payment. The three fields here go into the settlement; the
 * inherited ones go into the pay info and override its defaults.
 */
interface Paying extends Partial<SettlementPayment['payInfo']> {
  payWay?: PayWay;
  fee?: Partial<SettlementFee>;
  isContainTax?: boolean;
}

async function pay(
  row: SettlementRow,
  amount: number,
  { payWay = 'balance', fee, isContainTax, ...info }: Paying = {},
) {
  // The receiving account is looked up for this way and driver, so that each payWay gets an
  // account that suits it.
  const account = (await settling.getPayData(payWay, row.driverId)).receiveList?.[0];
  // Both sums are the same unless fee says otherwise. They differ when small change is dropped:
  // 1325.5 are settled and 1320 paid.
  const entry = { feeId: row.feeId, orgSettleMoney: amount, settleMoney: amount, taxMoney: 0, ...fee };
  // The info is spread last on purpose: a payPassword of undefined removes the default, which is
  // how a payment without a password is sent.
  return settling.saveAndPay(
    filled({
      settleInfo: filled({ list: [filled(entry)], payWay, isContainTax }),
      payInfo: filled({ reveiverCardId: account?.bankId, payPassword, ...info }),
    }),
  );
}

/**
 * The price of 90 is the one the drivers were sent with, so by default the freight itself stays
 * and just the listed fees change it. An entry with transportFeeId adds a fee; one with
 * transportFeeRelation_Id refers to a fee that is already there.
 */
const adjust = (row: SettlementRow, transportFeeList: FreightAdjustment['transportFeeList'], transportPrice = 90) =>
  BillReview.getStatementService().saveAccountAdjustment({
    statementId: '',
    feeList: [
      { feeId: row.feeId, feeType: 'sign', stepWeightType: 'none', transportPrice, goodsPrice: 0, isRiseWeight: false },
    ],
    transportFeeList,
  });

/**
 * An empty list means that the acting account cannot invoice this freight, for example because it
 * is not settled yet.
 */
const invoiceable = async (row: SettlementRow) =>
  (await invoicing.getConsignmentList.byKey({ 'Condition.FieldValue': row.sysCode })).items ?? [];

const requestOf = async (id: string) =>
  (await invoicing.getRequestInvoiceList()).items?.find(({ requestInvoiceId }) => requestInvoiceId === id);

/**
 * An advance moves from the receive tab to received when it is confirmed to the driver, so the tab
 * is part of the question.
 */
const advanceOf = async (code: string, tab: string) =>
  (await advances.getDriverPrePayRecodeList.byKey({ 'Condition.ReceiveStatus': tab, 'Condition.KeyVal': code }))
    .items?.[0];

const fromBalance = filled<PrePayment>({ payWay: 'balance', payPassword });

test('the main road: a freight is paid ahead, adjusted, paid and invoiced', async () => {
  const platform = start();
  const { documents, actAs, driver, staff, refusalOf, newest, confirm, row } = platform;
  const driverBalance = () => balanceOf(documents, walletOf(documents, chen));
  // The driver may have money from the seed, so the test compares differences and not balances.
  const before = driverBalance();

  actAs(S);
  const sourceOrderId = await plans.createOrder(planInput(platform, shipper, 'assign', 100));
  const share = { carrierId: carrier, planQty: 60, price: 100 };
  await plans.assignCarrier(filled({ sourceOrderId, carrierInfoList: [filled(share)] }));

  actAs(C);
  const range = { 'Condition.TimeStart': today(), 'Condition.TimeEnd': today() };
  const { id: orderId } = (await orders.getListForApp.byKey({ ...range, 'Condition.Status': 'waitAccept' })).items![0]!;
  await BillReview.getBillReviewService().acceptCarrierOrder({ billId: orderId });
  // Starts from the driver's usual truck and sets the load and the advance over it: 500 of 2,700,
  // to be released once the driver is onRoad.
  const truck = filled<TruckAssignment>({
    ...usualTruckOf(documents, '13800000005'),
    ...{ planQty: 30, price: 90, isPrePay: true, preMoney: 500, splitPoint: 'onRoad', realReceiverId: chen },
  });
  const dispatch = (prePayInfo: PrePayment) =>
    orders.assignTurck(filled<Dispatch>({ carrierId: orderId, truckList: [truck], prePayInfo }));
  // The refused dispatch must leave no trace. The same truck is sent again below, and a residue of
  // 30 out of 60 shows that it was counted once.
  expect(await refusalOf(() => dispatch({ ...fromBalance, payPassword: digestOf('0') }))).toBe('支付密码错误');
  await dispatch(fromBalance);
  // The 500 leave the payer at dispatch, but reach the driver only with the confirmation further
  // down.
  expect([(await orders.getDetail(orderId)).residueQty, await balance()]).toEqual([30, 49_500]);

  const { billCode } = newest();
  const advance = (await advanceOf(billCode, 'receive'))!;
  expect(advance).toMatchObject({ currentPrePayMoney: 500, confirmStatus: 'none' });
  // The advance is confirmed too early here, before the driver has moved. The same object is used
  // again once the node is reached, and then it succeeds.
  expect(await refusalOf(() => advances.confirmPrePayToDriver(advance))).toBe('运单尚未到达到账节点');
  // The 0.5 t lost between loading and signing lower the freight: 29.5 t are paid, not 30.
  driver({ to: 'acceptance', loaded: 30, signed: 29.5 });
  expect(await advanceOf(billCode, 'receive')).toMatchObject({ confirmStatus: 'confirm' });
  actAs(C);
  await advances.confirmPrePayToDriver(advance);
  expect(await advanceOf(billCode, 'received')).toMatchObject({ confirmStatus: 'confirmed' });
  expect(driverBalance() - before).toBe(500);

  await confirm('Carrier');
  // The carrier's confirmation alone makes nothing payable; the row appears after the shipper's.
  expect(await row()).toBeUndefined();
  actAs(S);
  await confirm('Shipper');
  actAs(C);
  const due = (await row('pay'))!;
  // 29.5 x 90 = 2,655, less the 500 paid ahead = 2,155.
  expect(due).toMatchObject({ realFee: 2655, alreadyPayMoney: 500, nonSettleMoney: 2155, settleStatus: 'settle' });
  // The 45 raise the freight to 2,700, so 2,200 are now open. The row was read before the
  // adjustment and still serves for the payment, as just its ids are used.
  await adjust(due, [{ transportFeeId: 'fee-kind-1', fee: 45 }]);
  await pay(due, 2200);
  expect(await row('payed')).toMatchObject({ realFee: 2700, nonSettleMoney: 0, settleStatus: 'settled' });
  // 49,500 - 2,200 = 47,300 for the payer; 500 + 2,200 = 2,700 for the driver.
  expect([await balance(), driverBalance() - before]).toEqual([47_300, 2700]);
  // The advance counts as a payment of its own, and the later one comes first and remembers the
  // sum before the adjustment.
  expect((await settling.getAppReceiveMoneyList(due.feeId)).items).toMatchObject([
    { currentPayMoney: 2200, isAdjustment: true, beforAdjustmentMoney: 2655 },
    { currentPayMoney: 500 },
  ]);

  actAs(S);
  const list = await invoiceable(due);
  // The shipper is invoiced at its own price, not the driver's: 29.5 x 100 = 2,950, and with 6 %
  // (177) 3,127. The carrier's adjustment of 45 does not enter.
  expect(list).toMatchObject([{ realFee: 2950, taxRealFee: 3127 }]);
  const { requestInvoiceId } = await invoicing.saveRequestInvoice({ list });
  expect(await invoicing.getSubmitToAuditData(requestInvoiceId)).toMatchObject({ taxMoney: 177, remindTaxMoney: 177 });
  await invoicing.submitToPlatAudit({ requestInvoiceId });
  // Passing the audit does not open the invoice while the service fee of 177 is unpaid.
  staff({ id: requestInvoiceId });
  expect(await requestOf(requestInvoiceId)).toMatchObject({ auditStatus: 'auditSuccess', payStatus: 'nonPay' });
  const { payMoney } = await invoicing.getPayData(requestInvoiceId);
  const payment = filled<InvoiceTaxPayment>({ requestInvoiceId, payWay: 'offonline', payMoney, ...offline });
  await invoicing.submitTaxPay(payment);
  actAs(S);
  // A payment made offline waits for the staff. Until then a second one is refused, so the fee
  // cannot be sent in twice.
  expect(await refusalOf(() => invoicing.submitTaxPay(payment))).toBe('该开票申请没有待支付的服务费');
  // The same call as for the audit, now on the waiting payment: the request becomes payed and its
  // invoice opened.
  staff({ id: requestInvoiceId });
  expect(await requestOf(requestInvoiceId)).toMatchObject({ payStatus: 'payed', invoiceStatus: 'opened' });
  expect(await invoicing.getRequestInvoice(requestInvoiceId)).toMatchObject({ invoiceMoney: 2950, taxMoney: 177 });
  // The 177 were paid outside the platform, so the shipper's wallet still holds its 50,000.
  expect([(await invoicing.getPayList(requestInvoiceId)).items?.[0]?.payMoney, await balance()]).toEqual([177, 50_000]);
});

test('own trucks: the first payment bears the whole service fee, and the invoice has none left', async () => {
  const platform = start();
  const { documents, actAs, driver, staff, refusalOf, confirm, row } = platform;
  actAs(B);
  const sourceOrderId = await plans.createOrder(planInput(platform, both, 'driver', 20));
  const truck = filled<TruckAssignment>({ ...usualTruckOf(documents, '13900000031'), planQty: 20, price: 100 });
  await plans.assginTurck(filled<Dispatch>({ sourceOrderId, truckList: [truck], prePayInfo: null }));
  driver({ to: 'acceptance' });
  await confirm('Shipper');

  const due = (await row())!;
  // The freight is 20 x 100 = 2,000 and its fee 120. The 72 would be 6 % of this part of 1,200,
  // but the first payment has to bear the fee of the whole freight.
  expect(await refusalOf(() => pay(due, 1200, { isContainTax: true, fee: { taxMoney: 72 } }))).toMatch('金额已变化');
  await pay(due, 1200, { isContainTax: true, fee: { taxMoney: 120 } });
  expect(await row('pay')).toMatchObject({ settleStatus: 'settleing', nonSettleMoney: 800, isContainTax: true });
  // A freight that is paid in part cannot be invoiced yet, and can no longer be adjusted.
  expect(await invoiceable(due)).toEqual([]);
  expect(await refusalOf(() => adjust(due, []))).toBe('已开始支付的运单不能调账');
  await pay(due, 800, { isContainTax: true });
  // 50,000 - 1,200 - 120 - 800 = 47,880: the second part bears no fee.
  expect(await balance()).toBe(47_880);

  const list = await invoiceable(due);
  const { requestInvoiceId: withdrawn } = await invoicing.saveRequestInvoice({ list });
  actAs(B);
  // A saved request holds its freights even before it is submitted. Cancelling the audit releases
  // them, so the same list can be saved again below.
  expect(await refusalOf(() => invoicing.saveRequestInvoice({ list }))).toMatch('已申请开票');
  await invoicing.submitToPlatAudit({ requestInvoiceId: withdrawn });
  await invoicing.cancleAudit(withdrawn);
  actAs(B);
  const { requestInvoiceId } = await invoicing.saveRequestInvoice({ list });
  // The fee is still named as 120, but nothing of it is left to pay, so the request is payed as
  // soon as the audit passes, without a tax payment.
  expect(await invoicing.getSubmitToAuditData(requestInvoiceId)).toMatchObject({ taxMoney: 120, remindTaxMoney: 0 });
  await invoicing.submitToPlatAudit({ requestInvoiceId });
  staff({ id: requestInvoiceId });
  expect(await requestOf(requestInvoiceId)).toMatchObject({ payStatus: 'payed' });
  actAs(S);
  expect(await refusalOf(() => invoicing.getRequestInvoice(requestInvoiceId))).toMatch('无权');
});

test('an invoice names what was paid, and the service fee that the payment would have borne', async () => {
  const platform = start();
  const { settings, actAs, driver, confirm, row } = platform;
  const management = { managerFeeType: 'rate', managementExpense: 2 } as const;
  // Set before the plan is made and the driver sent, so that the freight is reckoned with the
  // management fee and small change may be dropped.
  settings.changeAccount(B, { fees: { management, smallChangeRange: '抹零个位数及小数位金额' } });
  sendDriver(platform, createPlan(platform, both, planInput(platform, both, 'driver', 30)), 30, 100.1);
  driver({ to: 'acceptance' });
  actAs(B);
  await confirm('Shipper');
  const due = (await row())!;
  // The 500 written off count towards the freight but not towards the invoice. The fee is 6 % of
  // 2,440 + 60.06, which is 150.0036 and rounds to 150, hence 2,590 in all.
  await pay(due, 500, { payWay: 'offonline', ...offline, payWayCode: 'writeOff' });
  // 3,003 less 60.06 for the management and the write-off are 2,442.94, of which 2,440 are paid.
  await pay(due, 2442.94, { fee: { settleMoney: 2440 } });
  // 6 % of 2,440 and the management fee.
  expect(await invoiceable(due)).toMatchObject([{ realFee: 2440, taxRealFee: 2590 }]);
});

test('a delegation: the owner pays the driver, once, although the answer is lost', async () => {
  const platform = start();
  const { actAs, driver, staff, waiting, faults, refusalOf, confirm, row } = platform;
  actAs(P);
  const sourceOrderId = await plans.createOrder(planInput(platform, person, 'delegate', 50));
  const delegate = () => plans.delegatePlatform(filled({ sourceOrderId, planQty: 50, price: 80 }));
  await delegate();
  await plans.updateStatusToUnpublished(filled({ orderId: sourceOrderId }));
  actAs(P);
  await delegate();
  // Takes the last waiting delegation, which is the one made after the withdrawal.
  const { id } = waiting().findLast(({ kind }) => kind === 'delegation')!;
  staff({ id });
  // The first call accepts, this one dispatches 25 t, and 25 x 80 gives the 2,000 to be paid.
  staff({ id, qty: 25 });
  driver({ to: 'acceptance' });
  await confirm('Shipper');

  const due = (await row('pay'))!;
  // The payment is carried out, but its answer is cut off, once. The client sees a failure
  // although the money has moved.
  faults.set({ on: 'SaveAndPay', times: 1, answer: 'cut off', carriedOut: true });
  await expect(pay(due, 2000)).rejects.toBeDefined();
  expect([(await row('payed'))?.payStatus_Text, await balance()]).toEqual(['已支付', 48_000]);
  actAs(P);
  // Paying again after the lost answer is the natural reaction, and the settled state must stop
  // it, or the driver would get 4,000.
  expect(await refusalOf(() => pay(due, 2000))).toBe('该运单已结清');
});

test('what is wrong with a payment or an adjustment is refused, and changes nothing', async () => {
  const { actAs, approval, refusalOf, owe } = start();
  const due = await owe();
  // The debt is 2,700. 2,700.01 is just above it, and 1.005 has more than two decimals. The fee of
  // 2,800 is of a kind that is deducted, so the freight would fall to -100. The other cases change
  // one field of a payment of 100 that would otherwise pass.
  const cases: [() => Promise<unknown>, string][] = [
    [() => pay(due, 2700.01), '不能超过未结运费'],
    [() => pay(due, 0), '正确的结算金额'],
    [() => pay(due, 1.005), '正确的结算金额'],
    [() => pay(due, 100, { payPassword: undefined }), '支付密码错误'],
    [() => pay(due, 100, { reveiverCardId: 'somebody else' }), '收款账户'],
    [() => pay(due, 100, { isContainTax: true }), '非直发运单'],
    [() => pay(due, 100, { payWay: 'bankcard' }), '平台代付'],
    [() => pay(due, 100, { payWay: 'offonline' }), '请选择付款方式'],
    [() => adjust(due, [{ transportFeeId: 'fee-kind-4', fee: 2800 }]), '必须大于0'],
    [() => adjust(due, [{ transportFeeRelation_Id: 'of another row' }]), '费用调整已变化'],
    [() => orders.additionalPrePay(filled({ feeId: due.feeId })), '不能再预付'],
  ];
  for (const [request, reason] of cases) expect(await refusalOf(request)).toMatch(reason);
  // The shipper confirmed this waybill but does not owe its freight; the carrier does.
  actAs(S);
  expect(await refusalOf(() => pay(due, 100))).toMatch('只有付款方');
  actAs(C);
  // Comes last because it changes the stage: from here on even a correct payment by the right
  // account is refused.
  approval({ checking: true });
  expect(await refusalOf(() => pay(due, 100))).toMatch('审批中');
});

test('each way takes the money from its own place, and small change from none', async () => {
  const { documents, settings, row, owe } = start();
  const due = await owe();
  // Taken before the payments, since the driver's seeded sums are part of the totals compared at
  // the end.
  const before = await advances.getDriverProceedsStatistic(chen);
  await adjust(due, [
    { transportFeeId: 'fee-kind-2', fee: 34.5 },
    { transportFeeId: 'fee-kind-4', fee: 100 },
  ]);
  // The second entry is the deduction of 100. Deleting it by its relation id leaves the 34.5 in
  // place although the request does not name them, so the freight becomes 2,734.5.
  const [, late] = await BillReview.getTransportFeeRelationService().getTransportFeeRelationList(due.consignmentId);
  await adjust(due, [{ transportFeeRelation_Id: late?.id, isDel: true }]);

  // Neither the fuel card nor the payment through the platform needs the pay password.
  await pay(due, 200, { payWay: 'oilcard', payPassword: undefined });
  await pay(due, 300, { payWay: 'bankcard', isNeedPlatformHelpPay: true, payPassword: undefined });
  await pay(due, 400, { payWay: 'offonline', ...offline });
  // Allows the sum paid to be lower than the sum settled, which the next two payments make use of.
  settings.changeAccount(C, { fees: { smallChangeRange: '抹零个位数及小数位金额' } });
  await pay(due, 509, { payWay: 'offonline', ...offline, payWayCode: 'writeOff', fee: { settleMoney: 500 } });
  // Closes the freight: 200 + 300 + 400 + 509 + 1,325.5 = 2,734.5.
  await pay(due, 1325.5, { fee: { settleMoney: 1320 } });

  // That of the write-off is in it.
  expect(await row('payed')).toMatchObject({ realFee: 2734.5, heXiao_RealFee: 509, smallChangeMoney: 5.5 });
  // Just the 1,320 come out of the wallet, and the 200 out of the fuel card. The 300 by bank card,
  // the offline money and the 5.5 dropped touch neither.
  expect([await balance(), balanceOf(documents, fuelCardOf(documents, carrier))]).toEqual([48_680, 4800]);
  // The wallet gains 300 + 1,320. The write-off appears in none of the three sums, because the
  // driver receives nothing by it.
  expect(await advances.getDriverProceedsStatistic(chen)).toEqual({
    walletAmount: before.walletAmount! + 1620,
    offonlineAmount: before.offonlineAmount! + 400,
    oilcardAmount: before.oilcardAmount! + 200,
  });
});

test('an advance stays within the freight, and comes back when its waybill dies', async () => {
  const platform = start();
  const { actAs, driver, refusalOf } = platform;
  const { billCode } = sendDriver(platform, acceptedOrder(platform, shipper, carrier, 30, 100), 30, 90);
  actAs(C);
  // What can still be paid ahead on this waybill, or undefined once the waybill no longer
  // qualifies.
  const listed = async () =>
    (await advances.getAddPrePayList(today(), today(), undefined, undefined, billCode)).items?.[0];
  const { feeId = '' } = (await listed())!;
  const prePay = (preMoney: number) =>
    orders.additionalPrePay({ feeId, preMoney, prePayInfo: fromBalance, splitPoint: 'onRoad', realReceiverId: chen });

  await prePay(700);
  // 30 x 90 = 2,700, less 700 = 2,000 of room, and the 700 have left the wallet at once.
  expect([(await listed())?.remind_ReceivableFee, await balance()]).toEqual([2000, 49_300]);
  expect(await refusalOf(() => prePay(2000.01))).toMatch('不能超过剩余运费');
  // With the driver's refusal the waybill leaves both lists and the 700 return to the payer.
  driver({ to: 'refused' });
  expect([await listed(), await advanceOf(billCode, 'receive'), await balance()]).toEqual([
    undefined,
    undefined,
    50_000,
  ]);
});

test.each([
  ['holds its service fee', 'haveTax', {}, [3000, 2000]],
  [
    'bears a management fee',
    'noTax',
    { management: { managerFeeType: 'fixMoney', managementExpense: 5 } },
    [3175, 2115],
  ],
] as const)(
  'on a freight that %s, no more is paid ahead than the driver earns',
  async (_, taxValueMode, fees, rooms) => {
    const platform = start();
    // The fees are set before the plan and the waybill exist, because the room is worked out from
    // them.
    platform.settings.changeAccount(B, { fees });
    const form = { ...planInput(platform, both, 'driver', 30), taxValueMode };
    const { billCode } = sendDriver(platform, createPlan(platform, both, form), 30, 106);
    const room = async () =>
      (await advances.getAddPrePayList(today(), today(), undefined, undefined, billCode)).items?.[0]
        ?.remind_ReceivableFee;
    platform.actAs(B);
    const dispatched = await room();
    platform.driver({ to: 'onRoad', loaded: 20 });
    // The room follows the planned 30 t first and the loaded 20 t afterwards. At 106 these are
    // 3,180 and 2,120; with the 6 % fee taken out of the price, 3,000 and 2,000, and with a fixed
    // fee of 5 deducted, 3,175 and 2,115.
    expect([dispatched, await room()]).toEqual(rooms);
  },
);

test('a matched business pays the information fee for each waybill that lives', async () => {
  const platform = start();
  const fees = AuthApi.getEnterpriseInformationFeeService();
  platform.actAs(B);
  const { balance: before = 0 } = await fees.getBalanceInfo();
  const form = { ...planInput(platform, both, 'driver', 20), shipperAssignType: 'matchBusiness' } as const;
  // Creation returns just an id, while sendDriver needs the plan itself, so it is read from the
  // store.
  const plan = planWith(platform.documents, await plans.createOrder(form));
  sendDriver(platform, plan, 10, 100);
  sendDriver(platform, plan, 10, 100, 1);
  platform.driver({ to: 'refused' });
  // Two waybills cost 5 apiece, and the refused one gets its 5 back, so the balance falls by 5 and
  // not by 10.
  expect(await fees.getBalanceInfo('', today(), today())).toMatchObject({ charging: 10, recharge: 5 });
  expect(await fees.getInformationFeeByPartyB(both)).toMatchObject({ isEnabled: 'enable', balance: before - 5 });
});

test.each([S, B, P])('%s begins with a request in each state, and a freight to invoice', async (phone) => {
  start().actAs(phone);
  const { items = [] } = await invoicing.getRequestInvoiceList();
  // The three states joined in one string show which combinations occur together: nothing is
  // payable before the audit passes, and the invoice is opened once the fee is payed.
  expect(
    items.map(({ auditStatus, payStatus, invoiceStatus }) => `${auditStatus} ${payStatus} ${invoiceStatus}`),
  ).toEqual([
    'waitSubmit none nonOpened',
    'waitAudit none nonOpened',
    'auditSuccess nonPay nonOpened',
    'auditSuccess payed opened',
  ]);
  expect((await invoicing.getAccount()).items).toHaveLength(1);
  expect((await invoicing.getConsignmentList()).items).not.toHaveLength(0);
});

test.each([S, C, B, P])('the counters of %s are the lengths of its lists', async (phone) => {
  start().actAs(phone);
  const range = ['2020-01-01', today()] as const;
  const unpaid = await settling.getWaitPayConsignmentList('pay');
  // Asks for up to 100 rows, so that a shorter page does not make the list look smaller than the
  // counter.
  const open = await advances.getAddPrePayList.byKey({
    'Condition.OrderDate_Start': range[0],
    'Condition.OrderDate_End': range[1],
    MaxResultCount: 100,
  });
  // Keeps the comparison below from passing as 0 = 0.
  expect(unpaid.items).not.toHaveLength(0);
  expect(await BillReview.getConsignmentService().getAppConsignmentStatistics(...range)).toMatchObject({
    waitSettleCount: unpaid.items?.length,
    prePayAddCount: open.items?.length,
  });
});
