import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { connectPlatform } from 'backend/inProcess';
import { grabsOf, waybillsOf } from 'backend/model/freight/documents';
import { carrierGrabs, decideGrab, driverGrabs, openOffer, sendGrabbed } from 'backend/model/freight/grabs';
import { editPlan, withdrawPlan } from 'backend/model/freight/plans';
import { usualTruckOf } from 'backend/model/freight/trucks';
import { both, carrier, draft, planInput } from 'backend/seed/freightSteps';
import { Linking, Platform } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { isGone, renderScenes, toastIs } from '@/components/scenes.testing';
import type { ScrambleClassEnum } from '@/config/enums/grabbing';
import { endLogin } from '@/network/loginSession';
import { phoneCalls, type CallEvent } from '@/platform/phoneCalls';
import { saveViewAsPhoto } from '@/platform/photoLibrary';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { SelectList } from '@/scene/common/SelectList';
import type { ScrambleTerms } from '@/services/bill/scramble';
import { BillReview } from '@/services/facades';
import { logInAs } from '@/stores/account/logIn.testing';
import { GrabOrderConfirm } from './confirm/GrabOrderConfirm';
import { GrabOrderResult } from './confirm/GrabOrderResult';
import { HistoryListOrder } from './offers/HistoryListOrder';
import { ScramDetails } from './offers/ScramDetails';
import { OrderQRCode } from './OrderQRCode';
import { SendCar } from './pool/SendCar';
import { SubscribePool } from './pool/SubscribePool';
import { ScramPublic } from './publicity/ScramPublic';
import { ScramPublicList } from './publicity/ScramPublicList';

jest.mock('@/platform/photoLibrary', () => ({ saveViewAsPhoto: jest.fn() }));

const [C, B, CHEN, YANG] = ['13800000002', '13800000003', '13800000005', '13900000022'];

const screens = {
  SelectList,
  GrabOrderConfirm,
  GrabOrderResult,
  HistoryListOrder,
  ScramDetails,
  OrderQRCode,
  SendCar,
  SubscribePool,
  ScramPublic,
  ScramPublicList,
};

/** A new offer of B. */
async function start(phone: string, scrambleClass: ScrambleClassEnum, terms: Partial<ScrambleTerms> = {}) {
  const platform = connectPlatform();
  const plan = draft(platform, both, 'scramble', 120);
  const qty = terms.publishUnitType === 'cube' ? 3 : 120;
  const offer = openOffer(platform, both, plan.id, qty, { scrambleClass, price: 100, ...terms });
  await logInAs(phone);
  Actions.reset('MainScreen');
  renderScenes(screens);
  const grabs = () => grabsOf(platform.documents).list(({ marketId }) => marketId === offer.id);
  const onRefresh = jest.fn();
  const openPool = async () => {
    const data = await BillReview.getSourceOrderService().getDetail(plan.id);
    act(() => Actions.open('SubscribePool', { data, onRefresh }));
  };
  return { platform, plan, offer, grabs, onRefresh, openPool };
}

const press = async (...names: (string | RegExp)[]) => {
  for (const name of names) {
    const targets = await screen.findAllByText(name);
    await act(async () => void fireEvent.press(targets.at(-1)!));
  }
};
const type = async (label: string, value: string) => fireEvent.changeText(await screen.findByLabelText(label), value);

/** A button takes no second press at once, nor the network the same request. */
async function aMomentLater() {
  await act(() => new Promise((resolve) => setTimeout(resolve, 450)));
  jest.spyOn(performance, 'now').mockReturnValue(performance.now() + 2000);
}

afterEach(() => {
  jest.restoreAllMocks();
  act(() => {
    Toast.hide();
    endLogin();
  });
});

test('a direct grab needs consent, keeps its inputs when it fails, and tells which driver has failed', async () => {
  const { platform, offer, grabs, onRefresh } = await start(C, 'none');
  act(() => Actions.open('ScramDetails', { orderId: offer.id, onRefresh }));
  await press('抢单');
  await type('请输入转单金额', '88');
  expect(screen.queryByText('承运竞价')).toBeNull();
  await press('选择');
  for (const name of ['陈师傅', '杨大路', '黄过期']) fireEvent.press(await screen.findByRole('checkbox', { name }));
  await press('确定');
  fireEvent.press(await screen.findByLabelText('删除杨大路'));

  await press('确定');
  await screen.findByText(/^本次将委托2位司机/);
  await press('确定');
  await toastIs('请先同意合同');
  jest.spyOn(console, 'warn').mockImplementation();
  platform.faults.set({ on: 'BatchCarrierSubmitScramble', times: 1, answer: { status: 403 } });
  await aMomentLater();
  await press('同意', '确定');
  await waitFor(() => expect(Toast.current?.kind).toBe('fail'));
  expect([Actions.currentScene, grabs()]).toEqual(['GrabOrderConfirm', []]);

  await aMomentLater();
  await press('确定');
  await screen.findByRole('checkbox', { checked: true });
  await press('确定');
  await screen.findByText('失败：1条');
  expect(screen.getByText('黄过期')).toBeOnTheScreen();
  expect(grabs()).toMatchObject([{ status: 'assginTurcked', qty: 34, truck: { trailerPlateNumber: '渝A1001挂' } }]);
  await press('关闭');
  expect([Actions.currentScene, onRefresh.mock.calls.length]).toEqual(['MainScreen', 1]);
});

describe('a direct grab', () => {
  const prepare = (...drivers: string[]) => prepareOn({}, ...drivers);
  async function prepareOn(terms: Partial<ScrambleTerms>, ...drivers: string[]) {
    const begun = await start(C, 'none', terms);
    jest.spyOn(console, 'warn').mockImplementation();
    act(() => Actions.open('ScramDetails', { orderId: begun.offer.id }));
    await press('抢单');
    await type('请输入转单金额', '88');
    await press('选择');
    for (const name of drivers) fireEvent.press(await screen.findByRole('checkbox', { name }));
    await press('确定', '确定', '同意');
    return begun;
  }
  async function grabAgain() {
    await aMomentLater();
    await press('确定');
    await screen.findByText('委托确认');
    await press('确定');
  }
  const on = 'BatchCarrierSubmitScramble';

  test('in which every driver fails is no success', async () => {
    await prepare('黄过期');
    await press('确定');
    await screen.findByText('成功：0条');
    expect(Toast.current).toMatchObject({ kind: 'fail', text: '转单失败' });
  });

  test.each<Partial<ScrambleTerms>>([{}, { publishUnitType: 'cube' }])(
    'on %j whose answer is lost is found out, and going back offers only those who have failed',
    async (terms) => {
      const { platform } = await prepareOn(terms, '陈师傅', '黄过期');
      platform.faults.set({ on, answer: 'no connection', carriedOut: true });
      await press('确定');
      await screen.findByText('成功：1条');
      act(() => Actions.pop());
      expect(screen.getAllByLabelText(/^删除/)).toEqual([screen.getByLabelText('删除黄过期')]);
    },
  );

  test.each([
    ['80 for a ton', 80, {}],
    ['100 for a coil of 5 t', 100, { unitType: 'other', unitName: '卷', proportion: 5, goodsUnitId: 'unit-coil' }],
  ] as const)('for 100 a ton is none for %s', async (_, price, unit) => {
    const { platform, plan, grabs } = await prepareOn({ publishUnitType: 'cube' }, '陈师傅');
    withdrawPlan(platform, both, plan.id);
    const { orderDetails, ...form } = planInput(platform, both, 'scramble', 120);
    editPlan(platform, both, { ...form, billId: plan.id, orderDetails: { ...orderDetails, ...unit } });
    openOffer(platform, both, plan.id, 3, { scrambleClass: 'none', publishUnitType: 'cube', price });
    await press('确定');
    await toastIs('内容已更新，请核对后再提交');
    await screen.findByText(new RegExp(`^${price}`));
    expect([Actions.currentScene, grabs()]).toEqual(['ScramDetails', []]);
  });

  test('that arrives late is not sent again', async () => {
    const { platform, offer, grabs } = await prepare('陈师傅');
    const entry = { ...usualTruckOf(platform.documents, CHEN), qty: 34, agentDriverPrice: 88 };
    // His earlier grab says nothing of this one.
    carrierGrabs(platform, carrier, offer, entry);
    platform.faults.set({ on, times: 1, answer: 'no connection' });
    await press('确定');
    await toastIs('抢单结果未知，可能已成功，请先核实');
    carrierGrabs(platform, carrier, offer, entry);
    await grabAgain();
    await press('不用了');
    await screen.findByText('成功：1条');
    expect(grabs()).toHaveLength(2);
  });
});

test('an offer that is not loaded, or not for carriers, has no button', async () => {
  const { platform, offer } = await start(C, 'none', { orderPaymentIsOpen: true });
  const letGo = platform.faults.holdUp('GetScrambleDetail');
  act(() => Actions.open('ScramDetails', { orderId: offer.id }));
  await screen.findByText('计划详情');
  expect(screen.queryByText('抢单')).toBeNull();
  letGo();
  await screen.findByText('货主信息');
  expect(screen.queryByText('抢单')).toBeNull();
});

test('a carrier revokes the grab that still waits', async () => {
  const { platform } = await start(C, 'none');
  const waiting = grabsOf(platform.documents).find(
    ({ status, truck }) => status === 'priced' && truck.driverMobileNo === YANG,
  )!;
  act(() => Actions.open('HistoryListOrder', { scrambleId: waiting.marketId }));
  await press('撤销');
  await screen.findByText('已撤销');
  expect(screen.queryByText('撤销')).toBeNull();
});

test('the publisher sorts bids, refuses one with a reason that outlasts a failure, and exports the pool', async () => {
  const { platform, grabs, onRefresh, openPool } = await start(B, 'biddingPrice');
  driverGrabs(platform, { phone: CHEN, price: 98 });
  driverGrabs(platform, { phone: YANG, price: 95 });
  const firstDriver = (name: string) =>
    waitFor(() => expect(screen.getAllByText(/陈师傅|杨大路/)[0]).toHaveTextContent(name));
  await openPool();
  await screen.findByText('96.5');
  await firstDriver('杨大路');
  await press('筛选', '按价格排序降序');
  await firstDriver('陈师傅');

  // He changes his bid behind the dialog: the new one has to be read before it is confirmed.
  for (const change of [{ qty: 20 }, { qty: 20, price: 94 }]) {
    await press('确认');
    await screen.findByText('确认抢单');
    driverGrabs(platform, { phone: YANG, price: 95, ...change });
    await press('确定');
    await isGone('确认抢单');
    await toastIs('该承运商的报价已变化，请重新确认');
    await aMomentLater();
  }

  await press('拒绝', '请选择处理原因', '确定');
  await screen.findByRole('button', { name: /车辆未在规定时间到位/ });
  jest.spyOn(console, 'warn').mockImplementation();
  platform.faults.set({ on: 'DriverScrambleRefused', times: 1, answer: { status: 502 } });
  await press('确定');
  await waitFor(() => expect(Toast.current?.kind).toBe('doubt'));
  await aMomentLater();
  expect(onRefresh).not.toHaveBeenCalled();
  await press('确定');
  await screen.findByText('处理原因：车辆未在规定时间到位');
  expect(grabs().map(({ status }) => status)).toEqual(['priced', 'bidders']);
  expect([screen.getAllByText('确认').length, onRefresh.mock.calls.length]).toEqual([1, 1]);

  const openURL = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(undefined);
  await press('导出', '继续');
  await waitFor(() => expect(openURL).toHaveBeenCalled());
  const address = openURL.mock.calls[0]![0];
  expect(await (await fetch(address)).text()).toMatch(/<td>司机姓名<.*陈师傅.*杨大路.*车辆未在规定时间到位/s);
});

describe('sending a car of the telephone pool', () => {
  async function openSendCar(terms: Partial<ScrambleTerms>, prepare?: (begun: Begun) => Promise<void>) {
    const begun = await start(B, 'telReserve', { price: 0, ...terms });
    const { id } = driverGrabs(begun.platform, { phone: CHEN });
    decideGrab(begun.platform, both, 'winning', { driverScrambleId: id });
    await prepare?.(begun);
    await begun.openPool();
    await press('派车');
    await screen.findByText(/^公开剩余\d/);
    return { ...begun, waybill: () => waybillsOf(begun.platform.documents).find(({ grabId }) => grabId === id) };
  }
  type Begun = Awaited<ReturnType<typeof start>>;

  test('by the truck, the price of a ton is asked for and can be typed', async () => {
    const { waybill } = await openSendCar({ publishUnitType: 'cube' });
    expect(screen.getByText('元/吨')).toBeOnTheScreen();
    expect(screen.getByLabelText('重量').props).toMatchObject({ value: '1', readOnly: true });
    await press('派车');
    expect(await screen.findByRole('alert')).toHaveTextContent('请输入派车价格');
    await type('价格', '77.5');
    await aMomentLater();
    await press('派车');
    await screen.findByText('已派车');
    expect([Actions.currentScene, waybill()?.price]).toEqual(['SubscribePool', 77.5]);
  });

  test('shows no price of 0, stays while nothing is known, and finds out that the car has left', async () => {
    const { platform, waybill } = await openSendCar({});
    expect(screen.queryByText(/0元/)).toBeNull();
    jest.spyOn(console, 'warn').mockImplementation();
    platform.faults.set({ on: 'SubmitScramble', answer: 'no connection', carriedOut: true });
    const mend = platform.faults.set({ on: 'GetDriverScrambleListByBillId', answer: 'no connection' });
    await type('价格', '80');
    await press('派车');
    await toastIs('派车结果未知，可能已成功，请先核实');
    expect(Actions.currentScene).toBe('SendCar');
    mend();
    await aMomentLater();
    await press('派车');
    await screen.findByText(/^上一次派车已成功/);
    await press('不用了');
    await screen.findByText('已派车');
    expect(waybill()?.price).toBe(80);
  });

  test('fails where it is refused, though a colleague has sent the car at another price', async () => {
    const { platform, grabs } = await openSendCar({});
    await type('价格', '95');
    jest.spyOn(console, 'warn').mockImplementation();
    const body = '{"success":false,"error":{"message":"该司机已派车"}}';
    const answer = platform.faults.holdUp('SubmitScramble', { answer: { body } });
    await press('派车');
    await waitFor(() => expect(platform.faults.list()).toEqual([]));
    sendGrabbed(platform, both, { driverScrambleId: grabs()[0]!.id, telPrice: 80, qty: 30 });
    answer();
    await toastIs('该司机已派车');
  });

  test('a late line price fixes the price and leaves the typed quantity', async () => {
    let letGo = () => {};
    const { waybill } = await openSendCar({}, async ({ platform }) => {
      platform.settings.changeAccount(B, { pricing: { fixed: true } });
      await act(() => logInAs(B));
      act(() => Actions.reset('MainScreen'));
      letGo = platform.faults.holdUp('GetCarrierLinePrice');
    });
    await type('重量', '25');
    await type('价格', '80');
    await press('派车');
    letGo();
    await waitFor(() => expect(screen.getByLabelText('价格').props).toMatchObject({ value: '90', readOnly: true }));
    await aMomentLater();
    await press('派车');
    await screen.findByText('已派车');
    expect(waybill()).toMatchObject({ qty: 25, price: 90 });
  });
});

describe('a call from the telephone pool', () => {
  async function openPhones() {
    const handlers = new Set<(event: CallEvent) => void>();
    jest.spyOn(phoneCalls, 'onChange').mockImplementation((handler) => {
      handlers.add(handler);
      return () => handlers.delete(handler);
    });
    const dial = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(undefined);
    const begun = await start(B, 'telReserve', { price: 0 });
    for (const phone of [CHEN, YANG]) driverGrabs(begun.platform, { phone });
    await begun.openPool();
    const happen = (event: CallEvent) => act(() => handlers.forEach((handler) => handler(event)));
    return { dial, happen, handlers, minutes: () => begun.grabs().map(({ telMinutes }) => telMinutes) };
  }

  test('counts for the driver who was dialled last, from dialling to hanging up', async () => {
    const { dial, happen, handlers, minutes } = await openPhones();
    await press(CHEN, '确定', YANG, '确定');
    expect(dial.mock.calls).toEqual([[`tel:${CHEN}`], [`tel:${YANG}`]]);
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() - 150_000);
    happen('Dialing');
    clock.mockRestore();
    happen('Connected');
    happen('Disconnected');
    await screen.findByText('通话时长：3');
    expect([minutes(), handlers.size]).toEqual([[undefined, 3], 0]);
  });

  test('on Android needs the permission, and is taken from the call log', async () => {
    const { dial, happen } = await openPhones();
    jest.replaceProperty(Platform, 'OS', 'android');
    jest.spyOn(phoneCalls, 'requestPermission').mockResolvedValueOnce(false).mockResolvedValue(true);
    jest.spyOn(phoneCalls, 'lastCall').mockResolvedValue({ date: '1700000000000', duration: '300' });
    await press(CHEN, '确定');
    expect(dial).not.toHaveBeenCalled();
    await press(YANG, '确定');
    happen('Disconnected');
    await screen.findByText('通话时长：5');
  });
});

test("the board is dated in China, and today's list has today's winners only", async () => {
  const { platform } = await start(C, 'appointment');
  decideGrab(platform, both, 'winning', { driverScrambleId: driverGrabs(platform, { phone: YANG }).id });
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2025-02-28T17:00:00Z'));
  await act(async () => Actions.open('ScramPublic'));
  clock.mockRestore();
  await screen.findByText('2025-02-27-2025-03-01');
  await press('今日任务中选名单公示');
  await screen.findByText('驾驶员：杨大路');
  expect(screen.queryByText(/陈师傅|挂车号/)).toBeNull();
  act(() => Actions.pop());
  await press('历史任务中选名单公示', '承运竞标');
  await screen.findAllByText('竞标价格:94元/吨');
});

test.each([
  [() => Promise.resolve(true), '二维码保存成功'],
  [() => Promise.resolve(false), undefined],
  [() => Promise.reject(new Error('Full')), '二维码保存失败'],
])('the QR code names the offer as it is, hides a hidden price, and tells how saving went: %#', async (save, told) => {
  await start(B, 'none');
  const dataSource = { id: 'plan-1', publicPrice: 95, isTransportPriceShow: false };
  act(() => Actions.open('OrderQRCode', { dataSource, scrambleIdentify: 'a+b=', orderLabel: '订单号：' }));
  jest.mocked(saveViewAsPhoto).mockImplementation(save);
  Toast.hide();
  await press('保存到手机');
  expect(Toast.current?.text).toBe(told);
  expect(screen.UNSAFE_getByType(QRCode).props.value).toMatch(/\/scan_code\.html\?orderId=a\+b=&packageName=\w+\./);
  expect(screen.queryByText(/95/)).toBeNull();
});
