import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { answerOf } from 'backend/faults';
import { connectPlatform } from 'backend/inProcess';
import { openOffer } from 'backend/model/freight/grabs';
import { both, carrier, draft, waitingOrder } from 'backend/seed/freightSteps';
import {
  fill,
  fillAt,
  isGone,
  press,
  reaches,
  renderScenes,
  takeTime,
  tap,
  valueOf,
} from '@/components/scenes.testing';
import type { AssignMode } from '@/config/enums/plans';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import { text } from '@/i18n/TranslateFactory';
import { endLogin } from '@/network/loginSession';
import { learn } from '@/network/take';
import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { PublicSource } from '@/scene/bidding/publishing/PublicSource';
import { ChooseDriver } from '@/scene/dispatch/pickers/ChooseDriver';
import { ShiperDispatch } from '@/scene/dispatch/truck/ShiperDispatch';
import type { SourceOrder } from '@/services/bill/sourceOrder';
import { logInAs } from '@/stores/account/logIn.testing';
import { CreateSourceStore } from '@/stores/source/CreateSourceStore';
import { SourceOrderDetailStore } from '@/stores/source/SourceOrderDetailStore';
import { OrderSourceList } from './OrderSourceList';
import { dealButton, planActions } from './planActions';

const platform = connectPlatform();

async function open(phone?: string) {
  if (phone) await logInAs(phone);
  Toast.hide();
  renderScenes({ MainScreen: OrderSourceList, PublicSource, ShiperDispatch, ChooseDriver });
}

const codeOf = ({ billCode }: { billCode: string }) => new RegExp(billCode);

/** Narrows the list to this plan. */
async function search(plan: { billCode: string }) {
  const box = screen.getByPlaceholderText('请输入关键词进行搜索');
  fireEvent.changeText(box, plan.billCode);
  fireEvent(box, 'submitEditing');
  await waitFor(() => expect(screen.getAllByText(/JH\d+/)).toHaveLength(1));
}

beforeEach(() => {
  takeTime();
  endLogin();
  learn('settings');
  platform.faults.clear();
  Actions.reset('MainScreen');
});

test.each<[Omit<SourceOrder, 'id'>, string, (Partial<typeof BusinessSettingStore.storeObj> | null)?]>([
  [{ assignMode: 'assign', runStatus: 'unpublished' }, '删除 发布计划'],
  [{ assignMode: 'assign', runStatus: 'waitAccept', isAllowBackout: true }, '完结 撤回 再来一单 自选承运商'],
  [{ assignMode: 'assign', runStatus: 'waitAccept', isSameAgency: false }, '再来一单 自选承运商'],
  [{ assignMode: 'delegate', runStatus: 'waitAccept', isSameAgency: false }, '完结 再来一单'],
  [{ assignMode: 'driver', runStatus: 'finish' }, '再来一单'],
  [{ assignMode: 'driver', runStatus: 'toDriver', vehiclesType: 'drone' }, ''],
  [{ assignMode: 'scramble', runStatus: 'scramble' }, '预约池 完结 再来一单 关闭抢单', { IsOpenAppointment: '0,1' }],
  [
    { assignMode: 'scramble', runStatus: 'scramble', scrambleClass: 'biddingPrice' },
    '完结 再来一单 关闭抢单',
    { IsOpenAppointment: '0,1', isOpenScramblePrivacy: true },
  ],
  [{ assignMode: 'scramble', runStatus: 'scrambleClose' }, '再来一单 公开抢单'],
  [{ assignMode: 'bidding', runStatus: 'bidding' }, '完结 再来一单 关闭竞标 自选司机'],
  [{ assignMode: 'bidding', runStatus: 'bidding' }, '完结 再来一单 关闭竞标', { isOpenScramblePrivacy: true }],
  [{ assignMode: 'bidding', runStatus: 'bidding' }, '完结 再来一单 关闭竞标', null],
  [
    { assignMode: 'bidding', runStatus: 'biddingClose' },
    '完结 再来一单 公开竞标 自选司机',
    { isOpenScramblePrivacy: true },
  ],
])('the buttons of %j: %s', (...[fields, buttons, settings]) => {
  // Not known yet.
  if (settings === null) endLogin();
  runInAction(() =>
    Object.assign(BusinessSettingStore.storeObj, { IsOpenAppointment: '0', isOpenScramblePrivacy: false }, settings),
  );
  const plan = { id: 'plan', isSameAgency: true, ...fields };
  const shown = dealButton(plan).filter(({ isShown }) => isShown?.(plan));
  expect(shown.map((action) => text(action.text)).join(' ')).toBe(buttons);
});

test('what is left of a grab is reckoned in decimals', () => {
  const plan = { id: 'plan', publishQty: 30.3, dispatchQty: 10.1, unitName: '吨', scramblePrice: 80 };
  expect(planActions.closeGrab.question(plan).content).toMatch(/^公开数据：剩余20.2吨，80元\/吨\n/);
});

test('a grab without a price names none', async () => {
  const plan = draft(platform, both, 'scramble', 30);
  openOffer(platform, both, plan.id, 30, { price: 0, scrambleClass: 'telReserve' });
  await open('13800000003');
  await search(plan);
  expect(screen.queryByText(/元\/吨/)).toBeNull();
  await press('更多', '关闭抢单');
  expect(screen.getByText(/^公开数据/)).toHaveTextContent(/^公开数据：剩余30吨\s/);
});

test('a draft is not published without the permission, and opens in its form', async () => {
  const plan = draft(platform, both, 'bidding', 30);
  await open('13800000003');
  await search(plan);
  act(() => runInAction(() => void (GetUserAppLimitStore.SourceOrderLimitBidding = false)));
  await press('发布计划');
  screen.getByText('你没有发布承运竞标权限');
  await press('知道了');

  fireEvent.press(screen.getByText(codeOf(plan)));
  await waitFor(() =>
    expect(Actions.stack.at(-1)).toMatchObject({ key: 'Create', props: { status: 'update', source: { id: plan.id } } }),
  );
});

test('a deleted draft leaves the list', async () => {
  const plan = draft(platform, both, 'assign', 30);
  await open('13800000003');
  await search(plan);
  await press('删除');
  await press('确定');
  await screen.findByText('暂无数据');
});

describe('a plan that drivers grab', () => {
  async function choose(action: string) {
    const plan = draft(platform, both, 'scramble', 30);
    openOffer(platform, both, plan.id, 30, { price: 80 });
    await open('13800000003');
    await search(plan);
    await press('更多');
    await press(action);
  }

  test('is closed after a question', async () => {
    await choose('关闭抢单');
    await press('确定');
    await isGone('完结');
  });

  test('that the server leaves open says so', async () => {
    platform.faults.set({ on: 'CloseShipperScramble', answer: { body: '{"success":true,"result":false}' } });
    await choose('关闭抢单');
    await press('确定');
    await waitFor(() => expect(Toast.current?.text).toBe('操作未成功，请刷新后重试'));
  });

  test("that can't be ordered again keeps the server's reason", async () => {
    const body = '{"success":false,"error":{"message":"货品已停用"}}';
    platform.faults.set({ on: 'GetDetailForAgainCreate', answer: { body } });
    await choose('再来一单');
    await waitFor(() => expect(Toast.current?.text).toBe('货品已停用'));
    expect(Actions.currentScene).toBe('MainScreen');
  });
});

test('the menu narrows the list, which then follows only the news of its own way', async () => {
  await open('13800000003');
  await press('全部计划');
  await press('委托平台');
  await waitFor(() => expect(screen.getAllByText(/JH\d+/)).toHaveLength(1));

  const plan = draft(platform, both, 'delegate', 30);
  const sent = jest.spyOn(globalThis, 'fetch');
  await act(async () => AppEventBus.emit(AppEvent.updateList, 'bidding'));
  expect(sent.mock.calls.join()).not.toContain('GetSourceOrderList');
  act(() => AppEventBus.emit(AppEvent.updateList, 'delegate'));
  await screen.findByText(codeOf(plan));
  sent.mockRestore();
});

describe('a draft is published from its row, and the list follows', () => {
  async function release(mode: AssignMode) {
    const plan = draft(platform, both, mode, 30);
    await open('13800000003');
    await search(plan);
    await press('发布计划');
  }
  async function isPublished() {
    await reaches('MainScreen');
    await waitFor(() => expect(screen.queryByText('发布计划')).toBeNull());
    screen.getByText(/JH\d+/);
  }

  test.each([
    ['delegate', '公开价格'],
    ['scramble', '公开价格'],
    ['bidding', '竞标参考价'],
  ] as const)('by way of %s', async (mode, price) => {
    await release(mode);
    await waitFor(() => expect(valueOf('公开数量')).toBe('30'));
    await waitFor(() => expect(CreateSourceStore.goodsUnitList).not.toHaveLength(0));
    // A delegation names no unit: 2 trucks would become 2 tons.
    expect(!!screen.queryByRole('button', { name: '吨' })).toBe(mode !== 'delegate');
    if (mode === 'scramble') await tap('直抢', 'radio');
    fill(price, '90');
    await tap('确认');
    await tap('确定');
    await isPublished();
  });

  test('by sending a driver', async () => {
    platform.faults.set({ on: 'AdvancePayOpened', answer: answerOf('1') });
    await release('driver');
    await tap(/^司机/);
    await tap(/13900000031/);
    await screen.findByRole('button', { name: /^车辆 (?!请选择)/ });
    fillAt('请分配数量', '20');
    fillAt('运费单价', '90');
    await tap('提交');
    await isPublished();
  });
});

test.each([
  ['a guest', undefined, '登录', 'LoginScreen'],
  ['who is not certified', '13800000006', '前往认证', 'Auth'],
])('%s finds the way to plans', async (_, phone, button, scene) => {
  await open(phone);
  await press(button);
  expect([Actions.currentScene, Toast.current]).toEqual([scene, undefined]);
});

test('a driver is told once', async () => {
  await open('13800000005');
  expect(Toast.current?.text).toBe('司机账号无法查看相关信息!');
  Toast.hide();
  await act(async () => AppEventBus.emit(AppEvent.foreground));
  expect(Toast.current).toBeUndefined();
});

describe('the detail of a plan', () => {
  const store = SourceOrderDetailStore;

  test('shows who only looks on their own orders, and tells the list how many there were', async () => {
    const plan = draft(platform, both, 'assign', 30);
    waitingOrder(platform, plan, carrier, 10, 100);
    await logInAs('13800000003');
    store.setOrderId(plan.id);
    store.setShowBtn(false);
    const successCallback = jest.fn();
    await store.getCarrierList({ page: 0, startTime: '', endTime: '', successCallback });
    expect([successCallback.mock.calls, store.carrierList.length]).toEqual([[[[], 20, 1]], 1]);
    await waitFor(() => expect(store.dataSource?.id).toBe(plan.id));
  });

  test('that comes as null fails its list, which then offers another try', async () => {
    await logInAs('13800000003');
    store.setOrderId(draft(platform, both, 'assign', 30).id);
    platform.faults.answerNext('SourceOrder/GetDetail', null);
    const request = { page: 0, startTime: '', endTime: '', successCallback: jest.fn() };
    await expect(store.getCarrierList(request)).rejects.toEqual([]);
    await store.getCarrierList(request);
    expect(request.successCallback).toHaveBeenCalledTimes(1);
  });

  test('that was left takes no late answer', async () => {
    await logInAs('13800000003');
    const loading = store.getDetailInfo(draft(platform, both, 'assign', 30).id);
    store.removeData();
    await loading;
    expect(store.dataSource).toBeUndefined();
  });
});
