import { screen, waitFor } from '@testing-library/react-native';
import { connectPlatform } from 'backend/inProcess';
import { confirmBid, openOrderBidding, openPlanBidding, placeBid } from 'backend/model/freight/bids';
import { biddingsOf, orderWith, planWith } from 'backend/model/freight/documents';
import { closeOffer, openOffer } from 'backend/model/freight/grabs';
import { closeMarket } from 'backend/model/freight/markets';
import { ownOrderOf } from 'backend/model/freight/parties';
import { acceptedOrder, both, carrier, draft, shipper } from 'backend/seed/freightSteps';
import { fill, isClosed, mark, setSettings, showScene, tap, toastIs, told, valueOf } from '@/components/scenes.testing';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import { AppEventBus } from '@/platform/AppEventBus';
import { now } from '@/platform/chinaTime';
import { BillReview } from '@/services/facades';
import { logInAs } from '@/stores/account/logIn.testing';
import { BusinessBidding } from './BusinessBidding';
import { orderBidding, orderOffer } from './offerBodies';
import { OfferDraft, type OfferTerms } from './OfferDraft';
import { offerRows } from './offerRows';
import { highestPriceFault, isAutoConfirmRight, isStartRight } from './offerRules';
import { PublicSource } from './PublicSource';
import { ScrambleClassPicker } from './ScrambleClassPicker';

const platform = connectPlatform();
const { documents, faults, bodiesOf, queriesOf } = platform;
const planOf = (id: string) => BillReview.getSourceOrderService().getDetail(id);
const orderOf = (id: string) => BillReview.getCarrierOrderService().getDetail(id);
const loaded = () => waitFor(() => expect(valueOf('公开数量')).not.toBe(''));

beforeAll(async () => {
  await logInAs('13800000003');
  await waitFor(() => expect(GetUserAppLimitStore.SourceOrderLimitEdit).toBe(true));
});

beforeEach(() => setSettings({ IsOpenAppointment: '0,1,2,3', isDriverScrambleCustomCount: false }));

test.each([
  ['0', ['直抢'], [['none']]],
  ['2', ['竞价'], [['biddingPrice']]],
  ['3,1', ['预约', '电话商议'], []],
  ['', [], []],
])('the classes "%s" offer %j, and only a single one is chosen by itself', (IsOpenAppointment, names, calls) => {
  setSettings({ IsOpenAppointment });
  const callBack = jest.fn();
  showScene(<ScrambleClassPicker callBack={callBack} />);
  expect(screen.queryAllByRole('radio')).toEqual(names.map((name) => screen.getByRole('radio', { name })));
  expect(callBack.mock.calls).toEqual(calls);
});

test('a class that the operator withdraws is chosen no more', async () => {
  const callBack = jest.fn();
  showScene(<ScrambleClassPicker callBack={callBack} />);
  await tap('竞价', 'radio');
  setSettings({ IsOpenAppointment: '0,1' });
  setSettings({ IsOpenAppointment: '1' });
  expect(callBack.mock.calls).toEqual([['biddingPrice'], [undefined], ['appointment']]);
});

describe('the rules of an offer', () => {
  const draftWith = (terms: Partial<OfferTerms>, linePrice?: number) => {
    const offer = new OfferDraft({ unitType: 'ton' });
    offer.suggestFreight({ quantity: 50, price: 100 });
    if (linePrice) offer.takeLinePrice(linePrice, true);
    offer.enter(terms);
    return offer;
  };

  test.each([
    ['', '0.01', 100, 'source.pub_744'],
    ['120', '0.01', 100, 'source.pub_746'],
    ['100', '0.01', 100, undefined],
    ['120', '8', undefined, undefined],
    ['5', '8', undefined, 'source.pub_747'],
    ['0', '8', undefined, 'source.pub_747'],
    ['0', '0', undefined, undefined],
  ])('highest price "%s" over %s, line price %s', (scrambleHighestPrice, biddingLowestPrice, line, fault) =>
    expect(highestPriceFault(draftWith({ scrambleHighestPrice, biddingLowestPrice }, line))).toBe(fault),
  );

  test.each([
    ['quality', '50', true],
    ['quality', '50.1', false],
    ['cub', '999', true],
  ] as const)('confirming by %s up to %s', (autoConfirmType, autoComfirmQty, isRight) =>
    expect(isAutoConfirmRight(draftWith({ autoConfirmType, autoComfirmQty }))).toBe(isRight),
  );

  test.each([
    [0, undefined, true],
    [-1, undefined, false],
    [5, 5, false],
    [5, 6, true],
  ])('a start in %s minutes, an end in %s', (start, end, isRight) => {
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.UTC(2026, 2, 5, 4, 0, 30));
    const inMinutes = (minutes: number) => now().add(minutes, 'minute').format('YYYY-MM-DD HH:mm');
    const offer = draftWith({ autoStartTime: inMinutes(start), biddingTimeEnd: end ? inMinutes(end) : '' });
    const verdict = isStartRight(offer);
    clock.mockRestore();
    expect(verdict).toBe(isRight);
    expect(orderBidding(offer).biddingTimeEnd).toBe(offer.terms.biddingTimeEnd);
  });

  test('the announcement goes with the start, without which it could not be switched off', () => {
    const offer = draftWith({ autoStartTime: '2026-03-05 12:00', releaseInformation: true });
    offer.chooseStart('2026-03-05 13:00');
    expect(offer.terms.releaseInformation).toBe(true);
    offer.chooseStart('');
    expect(offer.terms.releaseInformation).toBe(false);
  });

  test('what was typed for bids stays while these are chosen, and binds no direct grab', () => {
    const offer = draftWith({}, 90);
    offer.chooseClass('biddingPrice');
    offer.enter({ scrambleHighestPrice: '70', biddingLowestPrice: '60', scrambleAutoComfirm: true });
    offer.chooseClass('biddingPrice');
    expect(orderOffer(offer, {})).toMatchObject({ scrambleHighestPrice: 70, scrambleAutoComfirm: true });
    offer.chooseClass('none');
    expect(orderOffer(offer, {})).toMatchObject({
      scrambleHighestPrice: 90,
      scrambleLowestPrice: 0.01,
      scrambleAutoComfirm: false,
    });
    offer.chooseClass('biddingPrice');
    expect(orderOffer(offer, {})).toMatchObject({ scrambleHighestPrice: 70, scrambleLowestPrice: 60 });
  });

  test('only a price that a line fixes replaces a typed one, and the total follows', () => {
    const offer = new OfferDraft({});
    offer.enterFreight({ price: '80' });
    offer.suggestFreight({ quantity: 10, price: 70 });
    offer.takeLinePrice(90, false);
    expect([offer.freight.price, Number(offer.freight.total)]).toEqual(['80', 800]);
    offer.takeLinePrice(90, true);
    offer.enterFreight({ total: '5' });
    expect([offer.freight.price, Number(offer.freight.total)]).toEqual(['90', 900]);
  });

  test('what is left of the goods is no number of trucks, and nobody knows what these cost', () => {
    const [tons, trucks] = [{ value: 'ton', name: '吨' } as const, { value: 'cube', name: '车' } as const];
    const offer = draftWith({});
    offer.chooseUnit(trucks);
    offer.suggestFreight({ quantity: 130 });
    expect([offer.freight.quantity, offerRows(offer).total.isShown()]).toEqual(['', false]);
    offer.chooseUnit(tons);
    expect([offer.freight.quantity, offerRows(offer).total.isShown()]).toEqual(['130', true]);
    offer.enterFreight({ quantity: '2' });
    offer.enter({ scramLowestNumber: '10' });
    offer.chooseUnit(trucks);
    expect([offer.freight, offer.terms]).toMatchObject([{ quantity: '2', price: '100' }, { scramLowestNumber: '0' }]);
    offer.chooseUnit(tons);
    expect(offer.terms.scramLowestNumber).toBe('10');
  });
});

describe('publishing a plan', () => {
  test('for grabs: each fault is told in turn, then lists hear of it', async () => {
    setSettings({ isDriverScrambleCustomCount: true });
    const callBack = jest.fn();
    const heard = jest.fn();
    const listener = AppEventBus.addListener('updateList', heard);
    const { id } = draft(platform, both, 'scramble', 60);
    showScene(<PublicSource orderId={id} callBack={callBack} />);
    await loaded();

    await tap('确认');
    expect(mark()).toHaveTextContent('请输入公开价格');
    for (const [quantity, price, fault] of [
      ['', '90', '请输入货物重量'],
      ['0', '90', '货物数量必须大于0'],
      ['10000000', '90', '分配数量不能大于9999999吨'],
      ['61', '90', '货物数量不能大于计划数量60'],
      ['60', '100000', '参考价格必须100000以内'],
      ['60', '90', '请选择抢单扩展'],
    ] as const) {
      fill('公开数量', quantity);
      fill('公开价格', price);
      await tap('确认');
      expect(told()).toBe(fault);
    }

    await tap('竞价', 'radio');
    fill('参考价格', '');
    fill('最低单价', '80');
    await tap('确认');
    expect(mark()).toHaveTextContent('最高单价必须大于等于最低单价');
    fill('最高单价', '95');
    fill('预抢最高数量', '30');
    fill('预抢最低数量', '5');
    await tap('确认');
    await tap('确定');
    await waitFor(() => expect(isClosed()).toBe(true));
    expect(bodiesOf('CreateScramble')).toEqual([
      expect.objectContaining({
        sourceOrderId: id,
        planQty: 60,
        price: 0,
        scrambleType: 'none',
        scrambleClass: 'biddingPrice',
        scrambleHighestPrice: 95,
        scrambleLowestPrice: 80,
        scrambleHighestQty: 30,
        scrambleLowestQty: 5,
        publishUnitType: 'ton',
      }),
    ]);
    expect([heard.mock.calls, callBack.mock.calls]).toEqual([[[], ['scramble']], []]);
    listener.remove();
  });

  test('drivers are told of it without the carriers', async () => {
    // A scope is offered when it is named, whatever stands behind it.
    faults.answerNext('GetDriverStatistics', { type: { 1: null, 2: true, 3: null }, driverTimelyNotifiy: true });
    showScene(<PublicSource orderId={draft(platform, both, 'scramble', 60).id} />);
    await loaded();
    await tap('直抢', 'radio');
    fill('公开价格', '90');
    await waitFor(() => expect(screen.getByRole('switch', { name: '实时通知' })).toBeEnabled());
    await tap('实时通知', 'switch');
    await tap('确认');
    expect(mark()).toHaveTextContent('请选择通知选项');
    expect([screen.queryByText('归属企业司机'), screen.queryByText('承运企业')]).not.toContain(null);
    await tap('全平台司机', 'radio');
    await tap('确认');
    await tap('确定');
    await waitFor(() => expect(isClosed()).toBe(true));
    const body = bodiesOf('CreateScramble').at(-1);
    expect([body?.driverTimelyNotifiy, body?.driverTypes, body?.carrierNotifyType]).toEqual([
      true,
      'allDriver',
      undefined,
    ]);
  });

  test('nothing is claimed of a late plan, and what is typed survives a refusal', async () => {
    const { id } = draft(platform, both, 'bidding', 100);
    const answer = faults.holdUp('SourceOrder/GetDetail');
    showScene(<PublicSource orderId={id} isBidding />);
    await waitFor(() => expect(queriesOf('SourceOrder/GetDetail')).not.toEqual([]));
    expect([screen.queryByText(/^当前承运数量及单价/), screen.queryByLabelText('公开数量')]).toEqual([null, null]);
    answer();
    await screen.findByText(/^当前承运数量及单价：100吨/);
    fill('公开数量', '40');
    fill('竞标参考价', '75');

    faults.set({ on: 'SourceOrderPublishBidding', times: 1, answer: { status: 500 } });
    await tap('确认');
    await tap('确定');
    await waitFor(() => expect(screen.getByRole('button', { name: '确认' })).toBeEnabled());
    expect([isClosed(), valueOf('公开数量'), Number(valueOf('总金额'))]).toEqual([false, '40', 3000]);
    expect(bodiesOf('SourceOrderPublishBidding')[0]).not.toHaveProperty('scrambleType');
  });

  test('the row of a list is not published while its plan could not be read', async () => {
    const order = await planOf(draft(platform, both, 'bidding', 100).id);
    faults.set({ on: 'SourceOrder/GetDetail', times: 1, answer: { status: 500 } });
    showScene(<PublicSource order={order} />);
    await waitFor(() => expect(told()).toMatch('繁忙'));
    expect(screen.queryByText('确认')).toBeNull();
    // Nobody has been invited before.
    faults.set({ on: 'GetBiddingDetail', answer: { status: 502 } });
    await tap('重试');
    await loaded();
    fill('竞标参考价', '75');
    await tap('确认');
    await toastIs('请等待数据获取完成');
    await tap('确认');
    await screen.findByText('确定');
    faults.clear();
  });

  test('a bidding that is opened again keeps its layout and those who were invited', async () => {
    const { id } = draft(platform, both, 'bidding', 100);
    const bidding = openPlanBidding(platform, both, id, { planQty: 100, price: 90, enterpriseIdList: [carrier] });
    closeMarket(platform, biddingsOf(documents), both, bidding);
    faults.set({ on: 'GetBiddingDetail', times: 1, answer: { status: 500 } });
    showScene(<PublicSource order={await planOf(id)} />);
    await loaded();
    expect(valueOf('竞标参考价')).toBe('90');
    fill('竞标参考价', '95');
    await tap('确认');
    expect(screen.queryByRole('button', { name: '确定' })).toBeNull();
    await screen.findByRole('button', { name: /^参与企业 (?!选填)/ });
    await tap('确认');
    await tap('确定');
    await waitFor(() => expect(isClosed()).toBe(true));
    expect(bodiesOf('ReOpenBidding')).toEqual([expect.objectContaining({ price: 95, enterpriseIdList: [carrier] })]);
  });
});

describe('opening for grabs', () => {
  const closedPlan = () => {
    const { id } = draft(platform, both, 'scramble', 60);
    openOffer(platform, both, id, 60, { price: 70 });
    closeOffer(platform, both, id);
    return id;
  };
  const wonOrder = () => {
    const { onId } = openPlanBidding(platform, shipper, draft(platform, shipper, 'bidding', 60).id, { planQty: 60 });
    return confirmBid(platform, shipper, placeBid(platform, both, onId, { qty: 60, price: 100 }).id).order;
  };
  const orderJob = async (id: string) => {
    const order = await orderOf(id);
    return { isOpen: true, orderId: orderWith(documents, id).planId, order };
  };

  test.each([
    [
      'a plan',
      async () => ({ isSourceOpen: true, order: await planOf(closedPlan()) }),
      'ReOpenSourceOrderScramble',
      85,
    ],
    [
      "a plan's own order",
      () => orderJob(ownOrderOf(documents, planWith(documents, closedPlan()))!.id),
      'ReOpenSourceOrderScramble',
      0,
    ],
    [
      "a draft's own order",
      () => orderJob(ownOrderOf(documents, draft(platform, both, 'scramble', 60))!.id),
      'CreateScramble',
      0,
    ],
    ['an order that was won in a bidding', () => orderJob(wonOrder().id), 'CarrierOrderToScramble', 0],
  ])('%s goes by telephone without a question, and its opener is told', async (_, jobOf, operation, price) => {
    const callBack = jest.fn();
    showScene(<PublicSource {...await jobOf()} callBack={callBack} />);
    await loaded();
    expect(screen.queryByText('自动截止')).toBeNull();
    fill('公开价格', '85');
    await tap('电话商议', 'radio');
    await tap('确认');
    await waitFor(() => expect(callBack).toHaveBeenCalledTimes(1));
    expect(bodiesOf(operation).at(-1)).toMatchObject({
      price,
      scrambleClass: 'telReserve',
      scrambleType: 'noScramble',
    });
    expect([isClosed(), told()]).toEqual([true, '操作成功']);
  });

  test('an order takes no bids without a reference price', async () => {
    showScene(<PublicSource {...await orderJob(wonOrder().id)} />);
    await loaded();
    await tap('竞价', 'radio');
    fill('参考价格', '');
    await tap('确认');
    expect(told()).toBe('请输入正确的单价');
  });
});

test.each([
  [false, 'SifangCarrierPublishBidding'],
  [true, 'SifangReOpenBidding'],
])('an order is offered for bids (again: %s) within what is left of it', async (again, operation) => {
  const { id } = acceptedOrder(platform, shipper, both, 50, 100);
  if (again)
    closeMarket(platform, biddingsOf(documents), both, openOrderBidding(platform, both, id, { planQty: 9, price: 9 }));
  const biddingCallBack = jest.fn();
  const item = await orderOf(id);
  showScene(<BusinessBidding {...{ item, again, biddingCallBack }} />);
  await screen.findByRole('button', { name: '吨' });

  for (const [quantity, price, lowest, fault] of [
    ['50.01', '90', '0', '公开数量需要大于0并小于计划剩余量'],
    ['50', '0', '0', '竞标金额必须大于0'],
    ['12.5', '3.33', '3.34', '必须大于等于0且小于等于竞价单价'],
  ] as const) {
    fill('公开数量', quantity);
    fill('竞标参考价', price);
    fill('最低单价', lowest);
    await tap('确认');
    expect(mark()).toHaveTextContent(fault);
  }
  expect(valueOf('预估总价')).toBe('41.625');
  fill('预估总价', '42');
  fill('最低单价', '');
  await tap('确认');
  await waitFor(() => expect(biddingCallBack).toHaveBeenCalled());
  expect(bodiesOf(operation)).toEqual([
    expect.objectContaining({
      carrierOrderId: id,
      planQty: 12.5,
      price: 3.33,
      total: 42,
      biddingLowestPrice: 0,
      biddingProportionValue: 1,
    }),
  ]);
});
