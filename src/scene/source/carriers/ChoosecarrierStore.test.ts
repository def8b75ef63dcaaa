import { connectPlatform } from 'backend/inProcess';
import { ordersOf } from 'backend/model/freight/documents';
import { acceptedOrder, both, carrier, draft, shipper } from 'backend/seed/freightSteps';
import { endLogin } from '@/network/loginSession';
import { Toast } from '@/platform/toast';
import { BillReview } from '@/services/facades';
import { logInAs } from '@/stores/account/logIn.testing';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import { ChoosecarrierStore, type SourceInfo } from './ChoosecarrierStore';
import { SearchcarrierStore } from './SearchcarrierStore';

const platform = connectPlatform();

/** An assignment with all available carriers ticked, the last one first. */
async function choose(source: SourceInfo, allocation?: boolean) {
  const store = new ChoosecarrierStore(source, allocation);
  for (const one of (await store.getCarrierList('')).reverse()) store.itemClick(one);
  await Promise.all(store.chooseCarrierList.map((share) => share.getContacts()));
  return store;
}

const newPlan = () => BillReview.getSourceOrderService().getDetail(draft(platform, shipper, 'assign', 100).id);

async function send(store: ChoosecarrierStore, callback = () => {}) {
  const holder = store.submitActionHandler(callback)!;
  holder.dealResponse(await holder.requestPromise());
}

const ordersUnder = (id: string) =>
  ordersOf(platform.documents)
    .list(({ planId }) => planId === id)
    .map(({ carrierId, qty, price }) => [carrierId, qty, price]);

afterEach(() => {
  platform.faults.clear();
  Toast.hide();
});

describe('a shipper', () => {
  beforeAll(() => logInAs('13800000001'));

  it.each([
    ['吨', '', '10', '分配数量必须大于0吨'],
    ['吨', '9999999.01', '10', '分配数量不能大于9999999吨'],
    ['吨', '9999999', '0', '运输单价必须大于0元'],
    ['吨', '1', '100000.01', '运输单价不能大于100000元，请重新输入！'],
    ['吨', '1', '100000', undefined],
    ['车', '1', '100000000', '运输单价不能大于100000000元！'],
    ['车', '1', '99999999', undefined],
    ['卷', '1', '100000000', undefined],
  ])('gives goods in %s, %s at %s, and reads %s', async (unitType_Text, quantity, price, told) => {
    const store = await choose({ id: (await newPlan()).id, unitType_Text });
    store.chooseCarrierList.forEach((share, index) =>
      store.setCarrierDetail(share, index === 0 ? { quantity: '1', price: '1' } : { quantity, price }),
    );
    expect([!store.submitActionHandler(() => {}), Toast.current?.text]).toEqual([!!told, told]);
  });

  it('keeps the figures of a carrier while others come and go, and sends what is shown', async () => {
    const plan = await newPlan();
    const store = await choose(plan);
    const [first, second] = store.chooseCarrierList;
    await store.loadTerms();
    store.setCarrierDetail(first!, { quantity: '5', price: '5' });
    store.setCarrierDetail(second!, { quantity: '30' });
    store.setCarrierDetail(second!, { total: '3000' });
    store.deleteCarrier(first!.carrier.id);
    expect(store.serviceCharge).toMatchObject({ cost: '6', price: expect.stringMatching(/^106.*元\/吨$/) });
    await send(store);
    expect(ordersUnder(plan.id)).toEqual([[second!.carrier.id, 30, 100]]);
    expect(new ChoosecarrierStore(plan).chooseCarrierList).toEqual([]);
  });

  it('is not told of an assignment that the server has not made', async () => {
    const store = await choose(await newPlan());
    for (const share of store.chooseCarrierList) store.setCarrierDetail(share, { quantity: '1', price: '1' });
    platform.faults.set({ on: 'AssignCarrier', answer: { body: '{"success":true,"result":false}' } });
    const callback = jest.fn();
    await send(store, callback);
    expect([Toast.current?.text, callback.mock.calls]).toEqual(['操作未成功，请刷新后重试', []]);
  });

  it('reads of no failure where nobody knows whether a carrier was added', async () => {
    const fail = jest.spyOn(Toast, 'fail');
    const search = new SearchcarrierStore(undefined);
    platform.faults.set({ on: 'CreateAvailableCarrier', answer: 'cut off' });
    expect(await search.createAvailableCarrier({ id: carrier })).toBe(false);
    expect([Toast.current?.text, fail.mock.calls]).toEqual([expect.stringContaining('可能已生效'), []]);
    fail.mockRestore();
  });

  it('asks again for contacts that could not be fetched', async () => {
    const plan = await newPlan();
    const mend = platform.faults.set({ on: 'OurContactService', answer: { status: 500 } });
    const store = await choose(plan);
    const share = store.chooseCarrierList[0]!;
    for (const one of store.chooseCarrierList) store.setCarrierDetail(one, { quantity: '1', price: '1' });
    mend();
    await store.catchUp();
    expect(share.contact?.contacts).toBeTruthy();
    expect(store.submitActionHandler(() => {})).toBeDefined();
  });

  it("takes a line's price for every carrier, a later one too", async () => {
    const store = await choose(await newPlan());
    const [first, second] = store.chooseCarrierList;
    store.deleteCarrier(second!.carrier.id);
    store.setCarrierDetail(first!, { quantity: '10', price: '5' });
    platform.settings.changePlatform({ pricing: { auto: true } });
    jest.spyOn(AuthFieldSettingStore, 'isAutoDenominated', 'get').mockReturnValue(true);
    await store.loadTerms();
    store.itemClick(second!.carrier);
    expect(store.chooseCarrierList.map(({ freight }) => freight)).toMatchObject([
      { quantity: '10', price: '90', total: '900', fixed: 'price' },
      { price: '90', fixed: 'price' },
    ]);
  });
});

test('an assignment whose login ends before it has left is not sent for the next account', async () => {
  await logInAs('13800000001');
  const store = await choose(await newPlan());
  for (const share of store.chooseCarrierList) store.setCarrierDetail(share, { quantity: '1', price: '1' });
  const sent = platform.bodiesOf('AssignCarrier').length;
  const answer = platform.faults.holdUp('GetListForSourceOrderDetail');
  const sending = send(store);
  endLogin();
  await logInAs('13800000003');
  answer();
  await sending;
  expect(platform.bodiesOf('AssignCarrier')).toHaveLength(sent);
});

test('a carrier splits its order', async () => {
  const { id, planId } = acceptedOrder(platform, shipper, carrier, 50, 100);
  await logInAs('13800000002');
  const store = await choose({ id: planId, carrierOrderId: id, unitType: 'ton' }, true);
  store.setCarrierDetail(store.chooseCarrierList[0]!, { quantity: '20', price: '90' });
  await send(store);
  expect(ordersUnder(planId)).toContainEqual([both, 20, 90]);
});
