import { runInAction, when } from 'mobx';
import { answerOf } from 'backend/faults';
import { connectPlatform } from 'backend/inProcess';
import { grabsOf, ordersOf, plansOf, waybillsOf } from 'backend/model/freight/documents';
import { openOffer } from 'backend/model/freight/grabs';
import { usualTruckOf } from 'backend/model/freight/trucks';
import { driveTo } from 'backend/model/freight/driving';
import { adjustmentsOf, settlementRow } from 'backend/model/fees/fees';
import { advancesOn, paymentsOn } from 'backend/model/fees/payments';
import { confirmAsSent } from 'backend/seed/waybills';
import { acceptedOrder, both, carrier, draft, planInput, sendDriver, shipper } from 'backend/seed/freightSteps';
import { feeTermsOf } from 'backend/model/fees/terms';
import { ask } from '@/components/buttons/ask';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { HttpClient } from '@/network/HttpClient';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { sendBatch } from '@/scene/bidding/grab/confirm/sendBatch';
import { submitDispatch } from '@/scene/dispatch/truck/submitDispatch';
import { CarrierOrderDispatchStrategy } from '@/scene/dispatch/truck/strategies';
import { DispathStore } from '@/scene/dispatch/truck/DispathStore';
import { AdjustmentStore } from '@/scene/settlement/adjustment/AdjustmentStore';
import { loadAdjustmentTerms } from '@/scene/settlement/adjustment/adjustmentTerms';
import { getAddPrePayList, SupplementDetailsStore } from '@/scene/settlement/advances/SupplementDetailsStore';
import { AdjustmentPayStore } from '@/scene/settlement/payment/AdjustmentPayStore';
import { ChoosecarrierStore } from '@/scene/source/carriers/ChoosecarrierStore';
import { PlanSaving } from '@/scene/source/create/PlanSaving';
import { BillReview } from '@/services/facades';
import { logInAs } from '@/stores/account/logIn.testing';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';

jest.mock('@/components/buttons/ask');

const platform = connectPlatform();
const { documents, faults } = platform;
const cash = { payType: { label: '现金', value: 'cash' }, payDate: '2026/12/26 09:05:00', bankTradeNo: '1' };

/** Something that must not be done twice unasked, from its form to what the server holds of it. */
interface Write {
  phone: string;
  /** What sends it, and what shows it afterwards. */
  operation: string;
  list: string;
  begin: () => Promise<{
    /** Answers something truthy when the user is led on, as after a success. */
    press: (edit: number) => Promise<unknown>;
    made: () => number;
  }>;
}

const owing = () => {
  const plan = draft(platform, both, 'driver', 30);
  const signed = driveTo(platform, sendDriver(platform, plan, 30, 100), 'acceptance', { loaded: 30, signed: 30 });
  return confirmAsSent(platform, signed, 'shipper');
};

const writes: Readonly<Record<string, Write>> = {
  'a plan': {
    phone: '13800000001',
    operation: 'CreateOrder',
    list: 'GetSourceOrderList',
    begin: async () => {
      const before = plansOf(documents).list().length;
      const saving = new PlanSaving();
      // The same request so soon would pass for a double tap.
      const plan = { ...planInput(platform, shipper, 'assign', 30), summary: `${before}` };
      return {
        press: (edit) => saving.save({ ...plan, comment: `${edit}` }),
        made: () => plansOf(documents).list().length - before,
      };
    },
  },
  'an assignment': {
    phone: '13800000001',
    operation: 'AssignCarrier',
    list: 'GetListForSourceOrderDetail',
    begin: async () => {
      const plan = draft(platform, shipper, 'assign', 100);
      const store = new ChoosecarrierStore((await BillReview.getSourceOrderService().getDetail(plan.id))!);
      store.itemClick((await store.getCarrierList(''))[0]!);
      await store.chooseCarrierList[0]!.getContacts();
      return {
        press: (edit) => {
          store.setCarrierDetail(store.chooseCarrierList[0]!, { quantity: '10', price: `${90 + edit}` });
          return store.submitActionHandler(() => {})!.requestPromise();
        },
        made: () => ordersOf(documents).list(({ planId }) => planId === plan.id).length,
      };
    },
  },
  'a dispatch': {
    phone: '13800000002',
    operation: 'AssignTurck',
    list: 'GetListForCarrierOrderDetail',
    begin: async () => {
      const { id } = acceptedOrder(platform, shipper, carrier, 90, 100);
      const order = (await BillReview.getCarrierOrderService().getDetail(id))!;
      const store = new DispathStore(CarrierOrderDispatchStrategy(id), () => {}, order);
      const driver = { driverId: 'driver-13800000005', driverName: '陈师傅', phone: '13800000005', isBind: true };
      const car = { carId: 'car-A10001', plateNumber: '渝A10001', carType: '牵引车', carryCapacity: 40 };
      runInAction(() => Object.assign(store.crew, { selectDriver: driver, selectCar: car }));
      return {
        press: (edit) => {
          store.changeFreight({ quantity: '20', price: `${90 + edit}` });
          return submitDispatch(store);
        },
        made: () => waybillsOf(documents).list(({ orderId }) => orderId === id).length,
      };
    },
  },
  'an advance': {
    phone: '13800000003',
    operation: 'AdditionalPrePay',
    list: 'GetDriverPrePayRecodeList',
    begin: async () => {
      const waybill = sendDriver(platform, draft(platform, both, 'driver', 30), 30, 100);
      const rows = await getAddPrePayList(waybill.billCode, { SkipCount: 0, MaxResultCount: 1 });
      const store = new SupplementDetailsStore(rows.items![0]!);
      store.form.choosePayWay('offonline');
      store.form.setOffline(cash);
      store.setArrivalNode({ label: '', value: 'onRoad' });
      return {
        press: (edit) => {
          store.setPreMoney(`${100 + edit}`);
          return store.pay();
        },
        made: () => advancesOn(documents, waybill).length,
      };
    },
  },
  'the payment of a freight': {
    phone: '13800000003',
    operation: 'SaveAndPay',
    list: 'GetWaitPayConsignmentList',
    begin: async () => {
      const waybill = owing();
      const store = await AdjustmentPayStore.load(settlementRow(documents, waybill));
      store.form.choosePayWay('offonline');
      store.form.setOffline(cash);
      return {
        press: (edit) => {
          store.setAmount(`${500 + edit}`);
          return store.pay();
        },
        made: () => paymentsOn(documents, waybill).length,
      };
    },
  },
  'a fee of an adjustment': {
    phone: '13800000003',
    operation: 'SaveAccountAdjustment',
    list: 'GetTransportFeeRelationList',
    begin: async () => {
      const itemData = settlementRow(documents, owing());
      const store = new AdjustmentStore(
        await loadAdjustmentTerms({ itemData, strategy: feeTermsOf(documents, both).strategy }),
      );
      store.addFee({ transportFeeId: 'fee-kind-1', m_Type: 'add', fee: 45 });
      return {
        press: (edit) => {
          store.edit({ goodsPrice: `${2000 + edit}` });
          return store.save();
        },
        made: () => adjustmentsOf(documents).get(itemData.feeId)?.extras.length ?? 0,
      };
    },
  },
  'a grab': {
    phone: '13800000002',
    operation: 'BatchCarrierSubmitScramble',
    list: 'GetDriverScrambleListByCarrierId',
    begin: async () => {
      const plan = draft(platform, both, 'scramble', 120);
      const { id } = openOffer(platform, both, plan.id, 120, { scrambleClass: 'none', price: 100 });
      const truck = usualTruckOf(documents, '13800000005');
      const driver = { ...truck, phone: '13800000005', isBind: true, carInfo: truck };
      return {
        press: (edit) =>
          sendBatch({ id, scrambleClass: 'none' }, [
            { offerId: id, driver, qty: 10, bid: 0, transferPrice: 88 + edit },
          ]),
        made: () => grabsOf(documents).list(({ marketId }) => marketId === id).length,
      };
    },
  },
};

/** How the line fails the first request, and what a look at the list then finds. */
const troubles: Readonly<Record<string, (write: Write) => { finds: RegExp; isMade: boolean; after?: () => void }>> = {
  'never arrived': ({ operation }) => {
    faults.set({ on: operation, times: 1, answer: 'no connection' });
    return { isMade: false, finds: /^尚未查到/ };
  },
  'never arrived, while its list could not be read': ({ operation, list }) => {
    faults.set({ on: operation, times: 1, answer: 'no connection' });
    return { isMade: false, finds: /^暂时无法核实/, after: faults.set({ on: list, answer: 'no connection' }) };
  },
  'arrived, while its list could not be read': ({ operation, list }) => {
    faults.set({ on: operation, times: 1, answer: 'no connection', carriedOut: true });
    return { isMade: true, finds: /^暂时无法核实/, after: faults.set({ on: list, answer: 'no connection' }) };
  },
  'arrived after the time-out': ({ operation }) => {
    const release = faults.holdUp(operation);
    return { isMade: true, finds: /^上一次.*已成功/, after: release };
  },
};

const excuse = { status: 500, body: JSON.stringify({ success: false, error: { message: '系统异常，请联系客服' } }) };
const aMoment = (milliseconds = 450) => new Promise((resolve) => setTimeout(resolve, milliseconds));
const question = () => String(jest.mocked(ask).mock.lastCall?.[0].content);

beforeAll(() => BugsnagHelper.init(() => {}));

beforeEach(() => {
  faults.clear();
  Toast.hide();
  Actions.reset('MainScreen');
  Actions.open('Gallery');
  jest.mocked(ask).mockReset();
});

describe.each(Object.entries(writes))('%s', (_, write) => {
  beforeAll(async () => {
    await logInAs(write.phone);
    await ServerConfigStore.getServerConfig();
    await when(() => !!PayNodeStore.walletChannel);
  });

  test.each([
    ['whose answer alone is lost', 'cut off'],
    ['that the server has made, and excuses itself for', excuse],
    ['that the server has made, and calls a failure', answerOf({ ret: -1, error: '系统繁忙' })],
    ['that the server has made, though a service behind it has failed', { status: 998 }],
    ['that the server has made, and answers with a no', answerOf(false)],
  ] as const)('%s is found, and told as done', async (_case, answer) => {
    const { press, made } = await write.begin();
    faults.set({ on: write.operation, times: 1, answer, carriedOut: true });
    expect([!!(await press(0)), made()]).toEqual([true, 1]);
    expect(ask).not.toHaveBeenCalled();
  });

  test.each([
    ['that the server says no to', undefined],
    ['refused to who may not read its list', { status: 403 }],
  ])('%s is told in its words, and sent by the next press', async (_case, answer) => {
    const { press, made } = await write.begin();
    if (answer) faults.set({ on: write.list, answer });
    faults.set({ on: write.operation, times: 1, answer: excuse });
    await expect(press(0)).rejects.toEqual([]);
    expect([Toast.current?.text, made()]).toEqual(['系统异常，请联系客服', 0]);
    await aMoment();
    expect([!!(await press(0)), made()]).toEqual([true, 1]);
    expect(ask).not.toHaveBeenCalled();
  });

  test('that is made, though the server refuses first to say so and then to show it, is not made again unasked', async () => {
    const { press, made } = await write.begin();
    let answer = () => {};
    const until = new Promise<void>((resolve) => (answer = resolve));
    faults.set({ on: write.operation, times: 1, until, answer: excuse, carriedOut: true });
    const first = press(0);
    while (faults.list().length > 0) await aMoment(5);
    const mend = faults.set({ on: write.list, answer: { status: 403 } });
    answer();
    expect(await first).toBe(false);
    mend();
    await aMoment();
    expect([!!(await press(0)), question(), made()]).toEqual([true, expect.stringMatching(/^上一次.*已成功/), 1]);
  });

  test('that is edited after a lost one, made and then excused, is not made again', async () => {
    const { press, made } = await write.begin();
    faults.set({ on: write.operation, times: 1, answer: 'no connection' });
    expect(await press(0)).toBe(false);
    faults.set({ on: write.operation, times: 1, answer: excuse, carriedOut: true });
    jest.mocked(ask).mockResolvedValueOnce(true);
    await aMoment();
    expect([!!(await press(1)), made()]).toEqual([true, 1]);
  });

  test.each(Object.entries(troubles))('that %s is sent again on the user’s word alone', async (_trouble, begin) => {
    const { press, made } = await write.begin();
    const timeOut = jest.spyOn(HttpClient.prototype, 'handleTimeout').mockReturnValue(1500);
    const { isMade, finds, after } = begin(write);
    expect(await press(0)).toBe(false);
    expect(Toast.current?.text).toMatch('结果未知');
    timeOut.mockRestore();
    after?.();
    await aMoment();
    expect(made()).toBe(isMade ? 1 : 0);

    // The same form, and one that was edited since.
    for (const edit of [0, 1]) {
      jest.mocked(ask).mockResolvedValueOnce(false);
      const isLedOn = !!(await press(edit));
      expect(question()).toMatch(finds);
      expect([isLedOn, made()]).toEqual([finds.source.includes('已成功'), isMade ? 1 : 0]);
      if (isLedOn) return;
    }
    jest.mocked(ask).mockResolvedValueOnce(true);
    expect([!!(await press(1)), made()]).toEqual([true, isMade ? 2 : 1]);
  });
});
