import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { runInAction, when } from 'mobx';
import { answerOf } from 'backend/faults';
import { connectPlatform } from 'backend/inProcess';
import { enterprisesOf } from 'backend/model/accounts';
import { feeOf, settlementRow } from 'backend/model/fees/fees';
import { invoiceableBy, requestInvoice } from 'backend/model/fees/invoices';
import { advancesOn, feeIdOf, paymentsOn } from 'backend/model/fees/payments';
import { prePayWaybillRow } from 'backend/model/fees/advances';
import { settle } from 'backend/model/fees/settling';
import { feeTermsOf } from 'backend/model/fees/terms';
import { driveTo } from 'backend/model/freight/driving';
import { createPlan } from 'backend/model/freight/plans';
import { digestOf } from 'backend/model/payPassword';
import { balanceOf, walletOf } from 'backend/model/purses';
import { daysAgo } from 'backend/seed/daysAgo';
import { both, planInput, sendDriver } from 'backend/seed/freightSteps';
import { confirmAsSent } from 'backend/seed/waybills';
import { ModalLayer } from '@/components/modal/ModalLayer';
import { fillAt, layOutTabs, showScene, tap, toast } from '@/components/scenes.testing';
import type { TaxValueMode } from '@/config/enums/fees';
import { money } from '@/config/money/amounts';
import { Images } from '@/config/pictures/images';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { text } from '@/i18n/TranslateFactory';
import { endLogin } from '@/network/loginSession';
import { NetWorkStore } from '@/network/NetWorkStore';
import { forget, learn } from '@/network/take';
import { now } from '@/platform/chinaTime';
import { isRecord } from '@/platform/isRecord';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { InvoiceableWaybill } from '@/services/bill/invoice';
import type { SettlementPayment, SettlementRow } from '@/services/bill/settlement';
import { logInAs } from '@/stores/account/logIn.testing';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import { HomeStatisticsStore } from '@/stores/home/HomeStatisticsStore';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import { PayUtil } from '@/stores/settlement/PayUtil';
import { TaxStore } from '@/stores/settlement/TaxStore';
import { AdjustmentStore } from './adjustment/AdjustmentStore';
import { loadAdjustmentTerms } from './adjustment/adjustmentTerms';
import { PrePaymentRecord } from './advances/PrePaymentRecord';
import { SupplementList } from './advances/SupplementList';
import { SupplementDetailsStore } from './advances/SupplementDetailsStore';
import { SettlementCard } from './freight/SettlementCard';
import { SettlementTab } from './freight/SettlementTab';
import { InformationFee } from './InformationFee';
import { getTicketState } from './invoices/getTicketState';
import { InvoicingList } from './invoices/InvoicingList';
import { Pay } from './invoices/Pay';
import { SelectOrderList } from './invoices/SelectOrderList';
import { WaybillSelection } from './invoices/WaybillSelection';
import { AdjustmentPay } from './payment/AdjustmentPay';
import { AdjustmentPayStore } from './payment/AdjustmentPayStore';

const phone = '13800000003';
const cash = { payType: { label: '现金', value: 'cash' }, payDate: '2026/12/26 09:05:00', bankTradeNo: '1' };
const busy = { status: 500, body: '{"success":false,"error":{"message":"系统繁忙"}}' };

let platform: ReturnType<typeof connectPlatform>;
let sent: jest.SpiedFunction<typeof fetch>;
type Changes = Parameters<typeof platform.settings.changeAccount>[1];

async function begin(changes: Changes = {}) {
  endLogin();
  platform = connectPlatform();
  platform.settings.changeAccount(phone, changes);
  await logInAs(phone);
  await Promise.all([ServerConfigStore.getServerConfig(), TaxStore.refreshTaxSetting()]);
  await when(() => !!PayNodeStore.walletChannel);
  sent = jest.spyOn(globalThis, 'fetch');
  Actions.reset('MainScreen');
  Toast.hide();
}

function send(price: number, taxValueMode: TaxValueMode = 'noTax') {
  const plan = createPlan(platform, both, { ...planInput(platform, both, 'driver', 30), taxValueMode });
  return sendDriver(platform, plan, 30, price);
}

/** A truck of the enterprise's own has loaded 30 t, and signed for 29.5. */
function owe(price: number, taxValueMode?: TaxValueMode) {
  const signed = driveTo(platform, send(price, taxValueMode), 'acceptance', { loaded: 30, signed: 29.5 });
  const waybill = confirmAsSent(platform, signed, 'shipper');
  const row: SettlementRow = settlementRow(platform.documents, waybill);
  return { waybill, row };
}

/** As a colleague does. */
function payElsewhere({ feeId }: SettlementRow, amount: number) {
  const list = [{ feeId, orgSettleMoney: amount, settleMoney: amount, taxMoney: 0 }];
  const payInfo = { ...cash, payWayCode: 'cash' };
  settle(platform, both, { settleInfo: { list, payWay: 'offonline', isContainTax: false }, payInfo });
}

const balance = () => balanceOf(platform.documents, walletOf(platform.documents, both));
const press = (words: string | RegExp) => act(async () => fireEvent.press(screen.getByText(words)));

async function enterPassword() {
  await when(() => Actions.currentScene === 'CheckPayPwd');
  const { props } = Actions.stack.at(-1)!;
  if (isRecord(props) && typeof props.checkPwdSuccess === 'function') {
    props.checkPwdSuccess(props.isYouKa ? undefined : digestOf('123456'));
  }
}

test.each([
  ['waitSettleCount', SettlementTab, 'GetWaitPayConsignmentList'],
  ['driverRepaymentCount', SupplementList, 'GetAddPrePayList'],
  ['invoicingRequisitionCount', InvoicingList, 'GetRequestInvoiceList'],
] as const)('%s is the length of the list that its tile opens', async (counter, List, operation) => {
  await begin();
  requestInvoice(daysAgo(platform, 120), both, invoiceableBy(platform.documents, both).map(feeIdOf));
  HomeStatisticsStore.refreshCounters();
  await when(() => HomeStatisticsStore[counter]! > 0);
  render(<List />);
  if (screen.queryByTestId('tab-pages')) layOutTabs();
  const request = () => sent.mock.calls.find(([url]) => String(url).includes(operation));
  await waitFor(() => expect(request()).toBeDefined());
  const [url, init] = request()!;
  const whole = await fetch(String(url).replace(/MaxResultCount=\d+/, 'MaxResultCount=100'), init);
  expect((await whole.json()).result.items).toHaveLength(HomeStatisticsStore[counter]!);
});

describe('the card of a freight', () => {
  test.each<[Partial<SettlementRow>, string[]]>([
    [{ settleStatus: 'settle' }, ['调账', '支付']],
    [{ settleStatus: 'settleing' }, ['支付']],
    [{ settleStatus: 'settled' }, []],
    [{ settleStatus: 'settle', authStatus: 'checking' }, []],
  ])('%j offers %j', (fields, buttons) => {
    render(<SettlementCard row={{ consignmentId: 'w', feeId: 'f', ...fields }} update={jest.fn()} />);
    expect(['调账', '支付'].filter((name) => screen.queryByText(name))).toEqual(buttons);
  });

  test('opens no payment below 0 or without the settings, which it then asks for', async () => {
    await begin();
    const { row } = owe(100);
    const pay = async (fields: Partial<SettlementRow>) => {
      render(<SettlementCard row={{ ...row, ...fields }} update={jest.fn()} />);
      await press('支付');
    };
    await pay({ alreadyPayMoney: 2950.01 });
    await toast('支付金额不能为负数');
    TaxStore.clearData();
    // That there is none is an answer, too.
    platform.faults.answerNext('GetDriverTaxSetting', null);
    await pay({});
    await toast('获取配置中');
    await when(() => TaxStore.taxStoreSuccess);
    runInAction(() => (ServerConfigStore.paymentMethod = []));
    await pay({});
    await toast('未获取到支付方式');
    await when(() => ServerConfigStore.paymentMethod.length > 0);
    forget('account');
    await pay({});
    await toast('请等待数据获取完成');
    learn('account');
    platform.faults.set({ on: 'GetValuationStrategyDetail', times: 1, answer: { status: 403 } });
    await pay({});
    await waitFor(() => expect(platform.faults.list()).toEqual([]));
    expect(Actions.currentScene).toBe('MainScreen');
    const answer = platform.faults.holdUp('GetValuationStrategyDetail');
    await pay({});
    await waitFor(() => expect(platform.faults.list()).toEqual([]));
    // Another card has been pressed, too.
    platform.faults.answerNext('GetTaxRate', { taxRate: 9 });
    await TaxStore.getTaxRateByPlatform(row.belong, 'another');
    answer();
    const opened = { key: 'AdjustmentPay', props: { platformRate: 6 } };
    await waitFor(() => expect(Actions.stack.at(-1)).toMatchObject(opened));
  });

  test('of two that were pressed on a slow line the later one is opened', async () => {
    await begin();
    const rows = [owe(100).row, owe(200).row];
    render(
      <>
        {rows.map((row) => (
          <SettlementCard key={row.feeId} row={row} update={jest.fn()} />
        ))}
      </>,
    );
    const answer = platform.faults.holdUp('GetValuationStrategyDetail');
    for (const button of screen.getAllByText('支付')) await act(async () => fireEvent.press(button));
    answer();
    const opened = { key: 'AdjustmentPay', props: { itemData: { feeId: rows[1]!.feeId } } };
    await waitFor(() => expect(Actions.stack.slice(1)).toMatchObject([opened]));
  });

  test('that a colleague has paid since the list was loaded opens no payment, and loads the list anew', async () => {
    await begin();
    const { row } = owe(100);
    const update = jest.fn();
    render(<SettlementCard row={row} update={update} />);
    payElsewhere(row, 500);
    await press('支付');
    await toast('已变化');
    expect([Actions.currentScene, update.mock.calls.length]).toEqual(['MainScreen', 1]);
  });
});

describe('an adjustment', () => {
  const loading = { transportFeeId: 'fee-kind-1', m_Type: 'add', fee: '45' } as const;
  const late = { transportFeeId: 'fee-kind-4', m_Type: 'reduce', fee: 20.5 } as const;
  const open = async (itemData: SettlementRow) =>
    new AdjustmentStore(
      await loadAdjustmentTerms({ itemData, strategy: feeTermsOf(platform.documents, both).strategy }),
    );

  test('saves the freight that it shows, and opens with what was saved', async () => {
    await begin({ fees: { strategy: { isStepMetering: true } } });
    const { row, waybill } = owe(100);
    platform.faults.set({ on: 'GetLastAvailableSetpWeithtRule', times: 1, answer: { status: 403 } });
    await expect(open(row)).rejects.toEqual([]);
    const store = await open(row);
    expect([store.basicFreight, store.checkStepMetering]).toEqual([2950, false]);
    expect(platform.queriesOf('GetLastAvailableSetpWeithtRule').at(-1)).toMatch('Loading_Weight=30&Sign_Weight=29.5');

    store.edit({ freightUnitPrice: '7' });
    store.chooseMode('pricing');
    expect([store.freightUnitPrice, store.checkStepMetering]).toEqual(['100', false]);
    store.chooseMode('sign');
    store.edit({ freightUnitPrice: '90.5' });
    [loading, late, { ...late, fee: 999 }].forEach(store.addFee);
    store.removeFee(store.adjustData[2]!);
    store.edit({ checkStepMetering: false });
    // The mode once more, which changes nothing.
    store.chooseMode('sign');
    expect(store.basicFreight).toBe(2669.75);
    store.edit({ checkStepMetering: true });
    // The step of 30 t at 90.5, +45, −20.5; and 6 % of it.
    expect([store.fees.driverReceivable, store.totalPayableAmount]).toEqual([2739.5, 2903.87]);
    await store.save();
    expect(feeOf(platform.documents, waybill)).toMatchObject({ realFee: 2739.5, taxMoney: 164.37 });

    const again = await open(settlementRow(platform.documents, waybill));
    expect(again.totalPayableAmount).toBe(2903.87);
    // It changes nothing, and is no success for that.
    platform.faults.set({ on: 'SaveAccountAdjustment', times: 1, answer: busy });
    await expect(again.save()).rejects.toEqual([]);
    again.removeFee(again.adjustData[0]!);
    await again.save();
    expect(feeOf(platform.documents, waybill).realFee).toBe(2694.5);
  });

  test('pays for a load that has lost weight what it shows, though a rise is allowed', async () => {
    await begin({ fees: { strategy: { shipperBalanceType: 'minWeight', shipperIsRiseWeight: true } } });
    const store = await open(owe(100).row);
    store.chooseMode('minWeight');
    store.edit({ isRiseWeight: true });
    await store.save();
    expect(store.basicFreight).toBe(2950);
    // A server may count the loaded weight for a rise that was none.
    expect(platform.bodiesOf('SaveAccountAdjustment')).toMatchObject([{ feeList: [{ isRiseWeight: false }] }]);
  });

  test('begins with the freight that is due, also where the service fee has no formula', async () => {
    await begin({ fees: { taxCacluateType: 'none' } });
    expect((await open(owe(100).row)).totalPayableAmount).toBe(2950);
  });

  test('takes back a new fee that has come although its answer was lost', async () => {
    await begin();
    const { row, waybill } = owe(100);
    const store = await open(row);
    render(<ModalLayer />);
    store.addFee(loading);
    const release = platform.faults.holdUp('SaveAccountAdjustment', { answer: 'cut off' });
    const saving = store.save();
    await waitFor(() => expect(platform.faults.list()).toEqual([]));
    const mend = platform.faults.set({ on: 'GetTransportFeeRelationList', answer: 'no connection' });
    release();
    expect([await saving, feeOf(platform.documents, waybill).realFee]).toEqual([false, 2995]);

    mend();
    // That it has come doesn't make a success of another change, which is refused.
    const other = await open(row);
    other.edit({ goodsPrice: '80' });
    platform.faults.set({ on: 'SaveAccountAdjustment', times: 1, answer: busy });
    await expect(other.save()).rejects.toEqual([]);

    store.removeFee(store.adjustData[0]!);
    const again = store.save();
    await screen.findByText(/^上一次提交已成功/);
    await press('再次提交');
    expect([await again, feeOf(platform.documents, waybill).realFee]).toEqual([true, 2950]);
  });
});

describe('the payment of a freight', () => {
  async function pickWay(way: string) {
    await press('请选择支付方式');
    await press(way);
    await press('确定');
  }

  test('takes from the wallet what the bar shows, once, though the field was never left', async () => {
    const management = { managerFeeType: 'fixMoney', managementExpense: 5 } as const;
    await begin({ fees: { smallChangeRange: '抹零个位数及小数位金额', management } });
    const { row, waybill } = owe(100);
    const update = jest.fn();
    const answer = platform.faults.holdUp('GetMySmallChangeSetting');
    render(
      <ModalLayer>
        <AdjustmentPay itemData={row} update={update} />
      </ModalLayer>,
    );
    expect(screen.queryByText('支付')).toBeNull();
    answer();
    fireEvent.changeText(await screen.findByPlaceholderText('请输入结算金额'), '234.56');
    await press('服务费方式');
    await press('含服务费');
    await pickWay('余额支付');
    await press('请选择收款账户');
    const [account] = await PayUtil.getReceivingAccounts('balance', row);
    const { props } = Actions.stack.at(-1)!;
    await act(async () => isRecord(props) && typeof props.chooseBack === 'function' && props.chooseBack(account));

    // 230, the management fee, and 6 % of the 2,950 less the small change.
    for (const shown of ['4.56元', '5元', '176.73元', '￥411.73']) expect(screen.getByText(shown)).toBeTruthy();
    const before = balance();
    await press('支付');
    await press('支付');
    await act(enterPassword);
    await toast('支付成功');
    expect(before - balance()).toBeCloseTo(411.73);
    expect(platform.bodiesOf<SettlementPayment>('SaveAndPay').map(({ settleInfo }) => settleInfo)).toMatchObject([
      {
        settleMoney: 234.56,
        isContainTax: true,
        list: [{ settleMoney: 230, smallChangeMoney: 4.56, taxMoney: 176.73 }],
      },
    ]);
    expect(update).toHaveBeenCalled();

    // The fee is paid by now: the driver gets the rest to the fen.
    const rest = await AdjustmentPayStore.load(settlementRow(platform.documents, waybill));
    rest.setAmount('234.56');
    expect(rest.figures).toMatchObject({ paid: 234.56, smallChange: 0, taxFee: 0 });
  });

  // 29.5 t at 100 and 6 %. A fixed fee goes by the 30 t that were agreed.
  test.each([
    ['taxFees', 'noTax', 'oilcard', 2950, 177, 3127],
    ['taxFees', 'haveTax', 'balance', 2783.02, 166.98, 2950],
    ['serviceFeesandTaxFees', 'noTax', 'balance', 2950, 188.3, 3138.3],
    ['serviceFeesandTaxFees', 'haveTax', 'bankcard', 2773, 177, 2950],
    ['taxFees_TaxFeeFreight', 'noTax', 'offonline', 2950, 188.3, 3138.3],
    ['taxFees_TaxFeeFreight', 'haveTax', 'balance', 2773, 177, 2950],
    ['taxFees_FixTaxFee', 'noTax', 'balance', 2950, 180, 3130],
    ['taxFees_FixTaxFee', 'haveTax', 'offonline', 2783.02, 169.81, 2952.83],
    ['none', 'noTax', 'balance', 2950, 0, 2950],
  ] as const)('under %s, %s, by %s: %d and a fee of %d', async (taxCacluateType, mode, payWay, freight, fee, total) => {
    await begin({ fees: { taxCacluateType } });
    await when(() => ServerConfigStore.oilCard);
    const { row, waybill } = owe(100, mode);
    const store = await AdjustmentPayStore.load(row);
    store.checkTaxMode(true);
    store.form.choosePayWay(payWay);
    store.form.setOffline(cash);
    await store.form.getDefaultPayData();
    expect(Number(money(store.figures.total))).toBe(total);

    const paying = store.pay();
    if (payWay === 'balance' || payWay === 'oilcard') await enterPassword();
    expect(await paying).toBe(true);
    const [body] = platform.bodiesOf<SettlementPayment>('SaveAndPay');
    expect(body?.settleInfo).toMatchObject({ payWay, list: [{ settleMoney: freight, taxRate: 6, taxMoney: fee }] });
    const passwords = { balance: digestOf('123456'), oilcard: undefined, bankcard: '', offonline: '' };
    expect(body?.payInfo.payPassword).toBe(passwords[payWay]);
    expect(feeOf(platform.documents, waybill).payStatus).toBe('payed');
    expect(50_000 - balance()).toBeCloseTo(payWay === 'balance' ? total : 0);
  });

  test('from the own fuel card waits until that is known, and is not left to the platform during a review', async () => {
    await begin();
    const { row } = owe(100);
    const enterprises = enterprisesOf(platform.documents);
    enterprises.put({ ...enterprises.get(both)!, carrier: { auditState: 'auditing' } });
    endLogin();
    const answer = platform.faults.holdUp('MyOildCardExists');
    await logInAs(phone);
    const store = await AdjustmentPayStore.load(row);
    store.form.choosePayWay('oilcard');
    await store.form.getDefaultPayData();
    expect(await store.pay()).toBe(false);
    answer();
    await when(() => ServerConfigStore.oilCard);
    const paying = store.pay();
    await enterPassword();
    expect(await paying).toBe(true);
    expect(platform.bodiesOf('SaveAndPay')).toMatchObject([{ payInfo: { isNeedPlatformHelpPay: false } }]);
  });

  test('that is slow is not made again on the old figures, from a form that was opened meanwhile', async () => {
    await begin();
    render(<ModalLayer>{null}</ModalLayer>);
    const { row, waybill } = owe(100);
    const open = async () => {
      Actions.open('AdjustmentPay', { itemData: row });
      const store = await AdjustmentPayStore.load(row);
      store.form.choosePayWay('offonline');
      store.form.setOffline(cash);
      return store;
    };
    const release = platform.faults.holdUp('SaveAndPay');
    const slow = (await open()).pay();
    await toast('请稍后');
    await act(async () => Actions.pop());
    const next = await open();
    expect([await next.pay(), Toast.current?.text]).toEqual([false, '上一次支付正在处理，请稍候']);
    release();
    expect(await slow).toBe(true);
    const further = next.pay();
    await screen.findByText(/^上一次支付已成功/);
    await press('不用了');
    expect([await further, paymentsOn(platform.documents, waybill).length]).toEqual([true, 1]);
  });

  test('that never arrives is not found, be it of 0; nor called missing once a colleague has paid', async () => {
    await begin();
    render(<ModalLayer>{null}</ModalLayer>);
    const { row } = owe(100);
    const store = await AdjustmentPayStore.load(row);
    store.form.choosePayWay('offonline');
    store.form.setOffline(cash);
    store.setAmount('0');
    platform.faults.set({ on: 'SaveAndPay', times: 1, answer: 'no connection' });
    expect([await store.pay(), Toast.current?.text]).toEqual([false, expect.stringMatching('结果未知')]);
    payElsewhere(row, 300);
    void store.pay();
    await screen.findByText(/^暂时无法核实上一次支付/);
  });

  test('leaves a write-off and its accounts behind with the offline way', async () => {
    await begin();
    const { row } = owe(100);
    const store = await AdjustmentPayStore.load({ ...row, resuestNo: 'KP1' });
    store.checkTaxMode(true);
    store.form.choosePayWay('offonline');
    store.form.setOffline({ ...cash, payType: { label: '核销', value: 'writeOff' } });
    store.setTransfer({ payerName: '张三' });
    expect([store.checkWriteOff(), store.figures.taxFee]).toEqual([false, 0]);

    store.form.choosePayWay('bankcard');
    await store.form.getDefaultPayData();
    expect([store.checkWriteOff(), store.figures.taxFee, await store.pay()]).toEqual([true, 177, true]);
    expect(platform.bodiesOf('SaveAndPay')).toMatchObject([
      { isHeXiao: false, payInfo: { payWayCode: '', payDate: '', payerName: '', isNeedPlatformHelpPay: true } },
    ]);
  });

  test('of a freight that holds its fee takes no fuel card, and the fee only from who has sent the truck', async () => {
    await begin();
    const row = { ...owe(100).row, taxValueMode: 'haveTax' } as const;
    const own = await AdjustmentPayStore.load(row);
    expect([own.withServiceFee, own.paymentMethod]).toEqual([true, ['balance', 'bankcard', 'offonline']]);
    // The platform may take none for this very waybill.
    platform.faults.answerNext('GetStatementPlatformTaxRate', 0);
    const free = await AdjustmentPayStore.load(row, 6);
    expect([free.withServiceFee, free.figures.taxFee]).toEqual([true, 0]);
    // Who has agreed on a rate doesn't wait for the platform's.
    platform.faults.set({ on: 'GetStatementPlatformTaxRate', answer: 'no connection' });
    const { questions } = await AdjustmentPayStore.load({ ...row, taxRateType: 'consignment', taxRate: 5 });
    expect((await questions.catchUp(() => {})) && questions.holdsBack()).toBe(false);
    const other = await AdjustmentPayStore.load({ ...row, isDirectAssign: false });
    expect([other.withServiceFee, other.figures.taxFee]).toEqual([false, 0]);
    await toast('非直发运单不允许操作服务费');
  });

  test('waits with a fee that the freight holds until the enterprise says how it settles, and follows that', async () => {
    await begin({ role: { DriverSettleType: '1' } });
    const { row } = owe(100, 'haveTax');
    endLogin();
    const on = 'SettingKey=DriverSettleType';
    platform.faults.set({ on, answer: 'no connection' });
    await logInAs(phone);
    const store = await AdjustmentPayStore.load(row);
    const standing = () => [store.figures.taxFee, store.questions.holdsBack()];
    expect([standing(), standing()]).toEqual([
      [0, true],
      [0, true],
    ]);
    // An excuse says nothing of how it settles: the freight keeps its fee.
    platform.faults.set({ on, answer: busy });
    for (const _ of [1, 2]) {
      NetWorkStore.notePress();
      await store.questions.catchUp(() => {});
    }
    expect(standing()).toEqual([166.98, false]);
    platform.faults.clear();
    await store.questions.catchUp(() => {});
    expect(standing()).toEqual([0, false]);
    // What has been read holds, however busy the server is later.
    platform.faults.set({ on, answer: busy });
    for (const _ of [1, 2]) {
      NetWorkStore.notePress();
      await ServerConfigStore.getRoleSetting();
    }
    expect(standing()).toEqual([0, false]);
  });
});

test('an offline advance alone takes the amount of its line, however late, and is found when its answer is lost', async () => {
  await begin({ pricing: { auto: true } });
  await when(() => AuthFieldSettingStore.isAutoDenominated);
  const waybill = send(100);
  const store = new SupplementDetailsStore(prePayWaybillRow(platform.documents, waybill));
  store.form.choosePayWay('offonline');
  store.form.setOffline(cash);
  store.setPreMoney('5');
  store.setArrivalNode({ label: '已装货', value: 'onRoad' });
  await store.getOrderAutoPrice();
  expect([store.preMoney, store.isAutoPrice]).toEqual(['300', true]);
  store.form.choosePayWay('balance');
  expect([store.preMoney, store.isAutoPrice]).toEqual(['5', false]);
  store.form.choosePayWay('offonline');

  platform.faults.set({ on: 'AdditionalPrePay', answer: 'cut off' });
  expect(await store.pay()).toBe(true);
  expect(advancesOn(platform.documents, waybill).map(({ amount }) => amount)).toEqual([300]);

  // From the balance it may be for the bank's page to pay it, and that has never opened.
  platform.settings.changeAccount(phone, { wallet: { channel: '宝付' } });
  PayNodeStore.setChannel('宝付');
  store.form.choosePayWay('balance');
  await store.form.getDefaultPayData();
  const unpaid = store.pay();
  await enterPassword();
  expect([await unpaid, Toast.current?.text]).toEqual([false, expect.stringMatching('结果未知')]);
  store.form.choosePayWay('offonline');

  platform.settings.changePlatform({ pricing: { line: { linePayable: 'no', linePayableVal: 0 } } });
  await store.getOrderAutoPrice();
  expect([store.preMoney, store.isAutoPrice]).toEqual(['5', false]);
});

test('an advance whose confirmation gets no answer is found among the paid, and leaves the list', async () => {
  await begin();
  render(
    <ModalLayer>
      <PrePaymentRecord />
    </ModalLayer>,
  );
  const [first, ...others] = await screen.findAllByText('到账确认');
  platform.faults.set({ on: 'ConfirmPrePayToDriver', answer: 'cut off', carriedOut: true });
  await act(async () => fireEvent.press(first!));
  await press('确定');
  await toast('支付成功');
  await waitFor(() => expect(screen.queryAllByText('到账确认').length).toBe(others.length));
});

describe('invoice requests', () => {
  const { icon_revoke, icon_paid, icon_invoiced } = Images.bill;
  test.each([
    ['waitSubmit', 'none', 'none', '申请开票', undefined],
    ['waitAudit', 'payed', 'none', '撤销', undefined],
    ['cancled', 'payed', 'opened', undefined, icon_revoke],
    ['auditSuccess', 'nonPay', 'opened', '支付', icon_invoiced],
    ['auditSuccess', 'nonPay', 'cancled', undefined, undefined],
    ['auditSuccess', 'payed', 'opened', '支付信息', icon_paid],
    ['auditSuccess', 'paying', 'nonOpened', undefined, undefined],
    ['none', 'nonPay', 'none', undefined, undefined],
  ] as const)('%s, %s, %s offers %s', (auditStatus, payStatus, invoiceStatus, button, stamp) => {
    const { action, image } = getTicketState({ requestInvoiceId: '1', auditStatus, payStatus, invoiceStatus });
    expect([action && text(action.text), image]).toEqual([button, stamp]);
  });

  test('what is ticked outlasts a search and a failure, and goes into the request', async () => {
    await begin();
    let rows: readonly InvoiceableWaybill[] = [];
    const selection = new WaybillSelection({ id: both }, () => rows);
    const search = async (queryKey: string) => {
      const paging = { SkipCount: 0, MaxResultCount: 20 };
      rows = (await selection.requestApi({ queryKey, startTime: '', endTime: '', paging })).items ?? [];
      return rows;
    };
    const [first, ...others] = await search('');
    platform.faults.set({ on: 'GetConsignmentList', times: 1, answer: 'no connection' });
    await search('nobody').catch(() => {});
    selection.selectAll(true);
    selection.toggle(first!);
    expect([selection.isSelectAll, selection.currentSelectList]).toEqual([false, others]);

    await search('nobody');
    platform.faults.set({ on: 'SaveRequestInvoice', times: 1, answer: { status: 400 } });
    await expect(selection.apply()).rejects.toEqual([]);
    rows = others;
    selection.selectAll(true);
    await search('');
    expect(selection.isSelectAll).toBe(false);
    selection.selectAll(true);
    expect(selection.currentSelectList).toEqual([...others, first]);
    // Nobody knows what an empty answer means, so the drafts are looked at.
    platform.faults.set({ on: 'SaveRequestInvoice', times: 1, answer: answerOf(null), carriedOut: true });
    expect([await selection.apply(), selection.total]).toEqual([expect.stringMatching('invoice'), 0]);
    expect(await search('')).toEqual([]);
  });

  test('a request on its way covers what stays ticked', async () => {
    await begin();
    showScene(<SelectOrderList openObj={{ id: both }} />);
    const [first] = await screen.findAllByRole('checkbox');
    fireEvent.press(first!);
    const refuse = platform.faults.holdUp('SaveRequestInvoice', { answer: { status: 400 } });
    await tap('申请平台代开');
    fireEvent.press(first!);
    expect(first).toBeChecked();
    refuse();
    await toast('参数格式错误');
    fireEvent.press(first!);
    expect(first).not.toBeChecked();
  });

  test('other waybills are not taken for the request in doubt', async () => {
    await begin();
    render(<ModalLayer>{null}</ModalLayer>);
    for (const price of [100, 110]) {
      const store = await AdjustmentPayStore.load(owe(price).row);
      store.form.choosePayWay('offonline');
      store.form.setOffline(cash);
      await store.pay();
    }
    const selection = new WaybillSelection({ id: both }, () => []);
    const paging = { SkipCount: 0, MaxResultCount: 20 };
    const [first, second] =
      (await selection.requestApi({ queryKey: '', startTime: '', endTime: '', paging })).items ?? [];
    selection.toggle(first!);
    const answer = platform.faults.holdUp('SaveRequestInvoice', { answer: 'cut off' });
    const inDoubt = selection.apply();
    await waitFor(() => expect(platform.faults.list()).toEqual([]));
    const ofAnotherVisit = new WaybillSelection({ id: both }, () => []);
    expect([await ofAnotherVisit.apply(), Toast.current?.text]).toEqual([false, '上一次提交正在处理，请稍候']);
    platform.faults.set({ on: 'GetRequestInvoiceList', times: 1, answer: 'no connection' });
    answer();
    expect(await inDoubt).toBe(false);

    for (const row of [first!, second!]) selection.toggle(row);
    const another = selection.apply();
    await screen.findByText('再次提交');
    await press('再次提交');
    await another;
    expect(platform.bodiesOf('SaveRequestInvoice')).toMatchObject(
      [first!, second!].map(({ feeId }) => ({ list: [{ feeId }] })),
    );
  });
});

test('the service fee of an invoice is paid to the fen', async () => {
  await begin();
  platform.faults.answerNext('GetPayData', { payMoney: 176.88 });
  showScene(<Pay item={{ requestInvoiceId: 'invoice' }} />);
  await screen.findByDisplayValue('176.88');
  await tap(/^付款方式/);
  await press('现金');
  await tap(/^支付时间/);
  await press('确定');
  fillAt(/财务记账号/, '1');
  await tap('确认支付');
  await waitFor(() => expect(platform.bodiesOf('SubmitTaxPay')).toMatchObject([{ payMoney: 176.88 }]));
});

test('the information-fee bill shows no figures of another month', async () => {
  await begin();
  platform.faults.answerNext('GetBalanceInfo', { recharge: 0, charging: -5, balance: 75 });
  const items = [12.5, -12.25].map((amount) => ({ informationFeeOperateType: 'charging', amount }));
  const refund = { informationFeeOperateType: 'refund', amount: 7.5 };
  platform.faults.answerNext('GetBalanceDetailList', { items: [...items, refund] });
  render(
    <ModalLayer>
      <InformationFee />
    </ModalLayer>,
  );
  // No balance of 0 stands there before the figures have come.
  expect(screen.getAllByText('--').length).toBe(3);
  await screen.findByText('支出：-5');
  for (const shown of ['收入：+0', '-12.5', '-12.25', '+7.5']) expect(await screen.findByText(shown)).toBeTruthy();
  platform.faults.set({ on: 'GetBalanceInfo', answer: 'no connection' });
  await press(/^\d{4}年\d+月$/);
  await press(`${now().year() - 1}年`);
  await press('确定');
  for (const shown of ['收入：--', '支出：--', '75']) expect(screen.getByText(shown)).toBeTruthy();
});
