import { act, screen, waitFor } from '@testing-library/react-native';
import { connectPlatform } from 'backend/inProcess';
import { openOrderBidding, openPlanBidding, placeBid } from 'backend/model/freight/bids';
import { biddingsOf } from 'backend/model/freight/documents';
import { closeMarket } from 'backend/model/freight/markets';
import { acceptedOrder, both, carrier, draft, shipper } from 'backend/seed/freightSteps';
import { CardActions } from '@/components/card/CardActions';
import {
  fill,
  isClosed,
  mark,
  renderScenes,
  setSettings,
  showScene,
  tap,
  told,
  valueOf,
} from '@/components/scenes.testing';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import { Actions } from '@/platform/router';
import type { BiddingOrder } from '@/services/bill/bidding';
import { BillReview } from '@/services/facades';
import { logInAs } from '@/stores/account/logIn.testing';
import { bidActions } from './bidActions';
import { Bidding } from './Bidding';
import { BiddingDetail } from './BiddingDetail';
import { BiddingStore } from './BiddingStore';

const platform = connectPlatform();
const { documents, faults, bodiesOf } = platform;
const terms = { planQty: 30, price: 110, biddingLowestPrice: 100 };
const onPlan = () => openPlanBidding(platform, shipper, draft(platform, shipper, 'bidding', 30).id, terms);
const onOrder = () => openOrderBidding(platform, both, acceptedOrder(platform, shipper, both, 30, 120).id, terms);
const rowOf = async (id: string): Promise<BiddingOrder> => ({
  ...(await BillReview.getCarrierOrderService().getBiddingDetail(id)),
  id,
  orderId: id,
});
const excuse = { body: '{"success":false,"error":{"message":"系统异常"}}' };
const contact = () => screen.findByRole('button', { name: /^联系人 (?!请选择)/ });

beforeAll(async () => {
  await logInAs('13800000002');
  await waitFor(() => expect(GetUserAppLimitStore.CarrierOrderLimitBidding).toBe(true));
});

beforeEach(() => setSettings({ isBiddingProportion: false }));

test('a bid keeps within what is left, above the lowest price, and needs the agreement', async () => {
  const item = { ...(await rowOf(onPlan().onId)), dispatchQty: 17.5, agreementStatus: 'used' } as const;
  showScene(<Bidding item={item} again={false} />);
  await contact();
  expect(valueOf('计划承运量')).toBe('12.5');

  for (const [qty, price, fault] of [
    ['0.5', '100', /^计划量需要大于0/],
    ['12.51', '100', /^计划量需要大于0/],
    ['12.5', '0', /^竞标金额必须大于0/],
  ] as const) {
    fill('计划承运量', qty);
    fill('竞标价', price);
    await tap('确认');
    expect(mark()).toHaveTextContent(fault);
  }
  fill('竞标价', '99.99');
  await tap('确认');
  expect(told()).toBe('请同意货物委托合同');
  await tap(/同意/, 'checkbox');
  await tap('确认');
  expect([told(), bodiesOf('CarrierBiddingPrice')]).toEqual(['竞标金额不得小于最低单价', []]);
});

test.each([
  [onPlan, false, 'CarrierBiddingPrice'],
  [onPlan, true, 'UpdateCarrierBiddingPrice'],
  [onOrder, false, 'SifangCarrierBiddingPrice'],
  [onOrder, true, 'UpdateSifangCarrierBiddingPrice'],
])('%p, bid on before: %s, goes to %s', async (open, again, operation) => {
  const { onId } = open();
  if (again) placeBid(platform, carrier, onId, { qty: 10, price: 105 });
  const biddingCallBack = jest.fn();
  showScene(<Bidding item={await rowOf(onId)} {...{ again, biddingCallBack }} />);
  await contact();
  expect(valueOf('竞标价')).toBe(again ? '105' : '');
  fill('竞标价', '100');
  // It is stored all the same.
  faults.set({ on: operation, times: 1, answer: excuse, carriedOut: true });
  await tap('确认');
  await waitFor(() => expect(biddingCallBack).toHaveBeenCalled());
  expect(bodiesOf(operation)).toEqual([
    expect.objectContaining({ carrierOrderId: onId, sourceOrderId: onId, price: 100, qty: 30, comment: '' }),
  ]);
  expect(isClosed()).toBe(true);
});

test('a change of a bid that the server refuses is told in its words', async () => {
  const { onId } = onPlan();
  placeBid(platform, carrier, onId, { qty: 10, price: 105 });
  const store = new BiddingStore(await rowOf(onId), true);
  store.enter({ qty: '20' });
  faults.set({ on: 'UpdateCarrierBiddingPrice', times: 1, answer: excuse });
  await expect(store.send()).rejects.toEqual([]);
  expect(told()).toBe('系统异常');
});

test('a bid on its way lets no other overtake it, and one whose answer is lost is found', async () => {
  const { onId } = onPlan();
  const [first, second] = [new BiddingStore(await rowOf(onId), false), new BiddingStore(await rowOf(onId), false)];
  first.enter({ price: '105' });
  second.enter({ price: '100' });
  const answer = faults.holdUp('CarrierBiddingPrice', { answer: 'cut off' });
  const sending = first.send();
  expect([await second.send(), told()]).toEqual([false, '上一次提交正在处理，请稍候']);
  answer();
  expect([await sending, told()]).toEqual([true, '操作成功!']);
  expect(bodiesOf('CarrierBiddingPrice').at(-1)?.price).toBe(105);
});

test('the fleet bounds the quantity, and its late answer leaves a typed one alone', async () => {
  setSettings({ isBiddingProportion: true });
  const row = { ...(await rowOf(onPlan().onId)), publishUnitType: 'cube', biddingProportionValue: 0 } as const;
  const [untouched, typed] = [new BiddingStore(row, false), new BiddingStore(row, false)];
  untouched.load();
  await waitFor(() => expect(untouched.planMax).toBeLessThan(30));
  typed.load();
  typed.enter({ qty: '2' });
  await waitFor(() => expect(typed.planMax).toBeLessThan(30));
  expect([untouched.quote.qty, typed.quote.qty]).toEqual([String(untouched.planMax), '2']);
  expect(untouched.planMax).toBeGreaterThan(0);
});

test('a fleet that can carry so many tons carries a fifth of it in coils of 5 t', async () => {
  setSettings({ isBiddingProportion: true });
  const row = { ...(await rowOf(onPlan().onId)), planQty: 9999, proportion: 5 };
  const [tons, coils] = (['ton', 'other'] as const).map(
    (unitType) => new BiddingStore({ ...row, unitType, publishUnitType: unitType }, false),
  );
  for (const store of [tons!, coils!]) {
    store.load();
    await waitFor(() => expect(store.planMax).toBeLessThan(9999));
  }
  expect(coils!.planMax).toBeCloseTo(tons!.planMax / 5);
});

test('contacts that could not be fetched are asked for again with the next try', async () => {
  const item = await rowOf(onPlan().onId);
  faults.set({ on: 'GetIsLinkMan', times: 1, answer: { status: 500 } });
  showScene(<Bidding item={item} again={false} />);
  await waitFor(() => expect(told()).toBeDefined());
  await tap('确认');
  await contact();
});

test.each([
  [0, {}, false, ['source.quo_106', 'seekGoods.bid_96']],
  [0, { assignMode: 'assign' }, true, []],
  [1, { runStatus: 'accepted', responseBiddingStatus: 'priced' }, true, ['seekGoods.bid_96_2']],
  [1, { responseBiddingStatus: 'closed' }, true, ['source.quo_106']],
] as const)('list %s, row %j, publicity only at the end: %s', (list, fields, isOpenOnlyScrambleEnd, buttons) => {
  setSettings({ isOpenDriverScrambleHistory: true, isOpenOnlyScrambleEnd });
  const row: BiddingOrder = { id: '', orderId: '', assignMode: 'bidding', runStatus: 'bidding', ...fields };
  expect(bidActions[list].filter(({ isShown }) => isShown?.(row)).map(({ text }) => text)).toEqual(buttons);
});

test('who bids again begins with the own price, also where the bidding comes with that of its publisher', async () => {
  const { onId } = onPlan();
  placeBid(platform, carrier, onId, { qty: 10, price: 105 });
  const row = await rowOf(onId);
  faults.answerNext('GetBiddingDetail', { ...row, status: 'priced', bddingPrice: 110, dispatchQty: 5 });
  Actions.reset('MainScreen');
  renderScenes({ MainScreen: () => <CardActions actions={[bidActions[1][1]]} item={row} />, Bidding });
  await tap('再次竞标');
  await contact();
  expect([valueOf('竞标价'), valueOf('计划承运量')]).toEqual(['105', '25']);
});

test('the detail stays when the bidding cannot be asked, and leaves when it is over', async () => {
  const bidding = onPlan();
  const biddingCallBack = jest.fn();
  showScene(
    <BiddingDetail orderDetail={await rowOf(bidding.onId)} biddingType={0} biddingCallBack={biddingCallBack} />,
  );
  faults.set({ on: 'GetBiddingDetail', times: 1, answer: { status: 500 } });
  await tap('竞标');
  await waitFor(() => expect([told(), isClosed()]).toEqual(['请稍后再试', false]));

  act(() => closeMarket(platform, biddingsOf(documents), shipper, bidding));
  await tap('竞标');
  await waitFor(() => expect(biddingCallBack).toHaveBeenCalled());
  expect([told(), Actions.currentScene]).toEqual(['当前计划竞标已结束，不能竞标', 'MainScreen']);
});
