import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { answerOf } from 'backend/faults';
import { runInAction, when } from 'mobx';
import { stage } from 'backend/journeys/stage.testing';
import { ordersOf, waybillsOf } from 'backend/model/freight/documents';
import { reportException } from 'backend/model/freight/exceptions';
import { driveTo } from 'backend/model/freight/driving';
import { balanceOf, walletOf } from 'backend/model/purses';
import { acceptedOrder, both, carrier, draft, sendDriver, shipper } from 'backend/seed/freightSteps';
import { fillAt, keyIn, press, renderScenes, setSettings, takeTime, tap, toastIs } from '@/components/scenes.testing';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { endLogin } from '@/network/loginSession';
import { learn } from '@/network/take';
import { AppEventBus } from '@/platform/AppEventBus';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Overlays } from '@/platform/overlays';
import { Actions, type SceneKey } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { CommonWebPage } from '@/scene/pay/CommonWebPage';
import { CheckPayPwd } from '@/scene/pay/password/CheckPayPwd';
import { LoginStore } from '@/stores/account/LoginStore';
import { AuthStore } from '@/stores/certification/AuthStore';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import { PayStore } from '@/stores/pay/PayStore';
import { AppSettingUtils } from '@/stores/shell/AppSettingUtils';
import { ChooseCar } from '../pickers/ChooseCar';
import { ChooseDriver } from '../pickers/ChooseDriver';
import { Dispatch } from './Dispatch';
import { ExceptionDispatch } from './ExceptionDispatch';
import { ShiperDispatch } from './ShiperDispatch';

const screens = { Dispatch, ShiperDispatch, ExceptionDispatch, ChooseCar, ChooseDriver, CheckPayPwd, CommonWebPage };

let platform: ReturnType<typeof stage>;
let orderId: string;
const dispatchCallBack = jest.fn();

async function begin({ phone = '13800000002', paysAhead = false, knowsBank = true } = {}) {
  platform = stage();
  endLogin();
  platform.actAs(phone);
  LoginStore.getUserInfo();
  await when(() => AuthStore.isAuthed);
  await Promise.all([
    BusinessSettingStore.getEnums(),
    ServerConfigStore.getServerConfig(),
    AppSettingUtils.getCustomerTemps(),
  ]);
  if (knowsBank) await PayNodeStore.catView();
  runInAction(() => (PayStore.isOpenPay = true));
  learn('settings');
  if (!paysAhead) platform.faults.set({ on: 'AdvancePayOpened', answer: answerOf('1') });
  orderId = acceptedOrder(platform, shipper, carrier, 60, 100).id;
  dispatchCallBack.mockClear();
  Actions.reset('MainScreen');
  Actions.open('CarrierDetail', { orderId });
  Toast.hide();
  renderScenes(screens);
}

const button = (name: string | RegExp) => screen.findByRole('button', { name });

const stack = () => Actions.stack.map(({ key }) => key);
const stands = (...keys: SceneKey[]) => waitFor(() => expect(stack()).toEqual(['MainScreen', ...keys]));
const sent = () => waybillsOf(platform.documents).list((waybill) => waybill.orderId === orderId);
const balance = () => balanceOf(platform.documents, walletOf(platform.documents, carrier)!);

async function open() {
  await act(async () => Actions.open('Dispatch', { orderId, dispatchCallBack }));
  await screen.findByText(/^剩余/);
}

async function fillTruck(driver: string | RegExp = /陈师傅/, quantity = '20') {
  await tap(/^司机/);
  await tap(driver);
  fillAt('请分配数量', quantity);
  fillAt('运费单价', '90');
}

async function fillAdvance() {
  await fillTruck();
  await button(/^收款账户 (?!请选择)/);
  fillAt('预付金额', '500');
}

beforeAll(() => {
  takeTime();
  BugsnagHelper.init(() => {});
});

describe('a carrier order', () => {
  it('takes one truck after another, and tells its opener once', async () => {
    await begin();
    await open();
    await fillTruck();
    await button('挂车 渝A1001挂');
    expect(screen.getByPlaceholderText('预估总价')).toHaveDisplayValue('1800');
    await tap('提交并再派一单');
    await screen.findByText(/^剩余40吨/);
    await button('司机 请选择司机');

    await tap(/^车辆/);
    await tap(/渝A10002/);
    await button(/^司机 (?!请选择)/);
    fillAt('预估总价', '1000');
    fillAt('请分配数量', '12.5');
    await tap('提交');
    await stands('CarrierDetail');
    expect(sent().map(({ truck, qty, price }) => [truck.plateNumber, truck.trailerPlateNumber, qty, price])).toEqual([
      ['渝A10001', '渝A1001挂', 20, 90],
      ['渝A10002', undefined, 12.5, 80],
    ]);
    expect(dispatchCallBack).toHaveBeenCalledTimes(1);
  });

  it('is not given more than it has left, to expired papers, or a heavy truck to a small licence', async () => {
    await begin();
    await open();
    await fillTruck(/陈师傅/, '61');
    await tap('提交');
    await toastIs('派车不能超过剩余吨数，请重新输入');
    await tap(/^司机/);
    await tap(/刘小车/);
    await toastIs('载重超过4.5吨的车辆不能选择C类驾驶证司机');
    await tap(/13900000023/);
    fillAt('请分配数量', '20');
    const mend = platform.faults.set({ on: 'GetImgTops', answer: 'no connection' });
    for (const _ of [1, 2]) await tap('提交');
    mend();
    await tap('提交');
    await waitFor(() => expect(Toast.current?.text).toMatch('已过期'));
    await act(async () => Actions.pop());
    expect(sent()).toEqual([]);
    expect(dispatchCallBack).not.toHaveBeenCalled();
  });

  it('gets no truck whose user has gone back while the papers are looked at', async () => {
    await begin({ paysAhead: true });
    await open();
    await fillAdvance();
    const release = platform.faults.holdUp('GetImgTops');
    await tap('提交');
    await tap('返回');
    release();
    await toastIs('您已离开页面，本次派车未发出');
    await stands('CarrierDetail');
    expect(sent()).toEqual([]);
  });

  it('takes no edit that would not be sent, and every one as soon as the request has failed', async () => {
    await begin();
    await open();
    await fillTruck();
    const edit = async (remark: string) => {
      await userEvent.type(screen.getByPlaceholderText('请输入备注'), remark);
      const { value } = screen.getByPlaceholderText('请输入备注').props;
      await userEvent.press(await button(/^司机/));
      return [value, stack().at(-1)];
    };
    const release = platform.faults.holdUp('AssignTurck', { answer: 'cut off' });
    await tap('提交');
    await toastIs('请稍后···');
    expect(await edit('走国道')).toEqual(['', 'Dispatch']);

    platform.faults.set({ on: 'GetListForCarrierOrderDetail', times: 1, answer: 'no connection' });
    release();
    await toastIs('派车结果未知，可能已成功，请先核实');
    expect(await edit('走高速')).toEqual(['走高速', 'ChooseDriver']);
  });

  it.each(['中信', undefined] as const)("names the driver's first captain, with the bank %s", async (bank) => {
    await begin({ knowsBank: !!bank });
    act(() => PayNodeStore.setChannel(bank));
    await open();
    await fillTruck(/13900000022/);
    await button('相关车队长 何队长 13900000061');
    await tap('提交');
    await stands('CarrierDetail');
    expect(sent()[0]?.truck.captain?.name).toBe('何队长');
  });

  it('gets a driver at the first press of whom the server says in words that he is in no team', async () => {
    await begin();
    act(() => PayNodeStore.setChannel('中信'));
    const body = '{"success":false,"error":{"message":"该司机没有加入车队"}}';
    platform.faults.set({ on: 'GetDriveTeamListByDriverId', answer: { body } });
    await open();
    await fillTruck(/13900000022/);
    await tap('提交');
    await stands('CarrierDetail');
  });

  it('is drawn when its record is there, with another try where that fails, and keeps its containers', async () => {
    await begin();
    const release = platform.faults.holdUp('CarrierOrder/GetDetail', { answer: 'no connection' });
    await act(async () => Actions.open('Dispatch', { orderId }));
    expect(screen.queryByPlaceholderText('运费单价')).toBeNull();
    release();
    await tap(/重试|重新/);
    await screen.findByText(/^剩余60吨/);
    expect(screen.queryByText('集装箱信息')).toBeNull();
    setSettings({ IsOpenConteiner: true });
    await tap('请选择类型');
    await press('40尺高柜', '确定');
    fillAt('请输入数量', '2');
    setSettings({ IsOpenConteiner: false });
    setSettings({ IsOpenConteiner: true });
    expect(screen.getByPlaceholderText('请输入数量')).toHaveDisplayValue('2');
    await button('40尺高柜');
  });
});

describe('an advance', () => {
  it('is paid after the password, and never after a wrong one or none', async () => {
    await begin({ paysAhead: true });
    const before = balance();
    await open();
    await fillAdvance();
    await tap('提交');
    await stands('CarrierDetail', 'Dispatch', 'CheckPayPwd');
    await act(async () => Actions.pop());
    await tap('提交');
    await keyIn('654321');
    await toastIs('支付密码错误');
    expect([sent(), balance()]).toEqual([[], before]);

    await tap('提交');
    await keyIn('123456');
    await stands();
    expect([sent().length, balance()]).toEqual([1, before - 500]);
  });

  it("keeps the bank's page, and is not called paid when that is left without its word", async () => {
    await begin({ paysAhead: true });
    await open();
    await fillAdvance();
    platform.faults.set({ on: 'AssignTurck', carriedOut: true, answer: answerOf({ redirectUrl: 'http://bank/pay' }) });
    await tap('提交并再派一单');
    await keyIn('123456');
    await stands('CarrierDetail', 'Dispatch', 'CommonWebPage');
    await act(async () => Actions.pop());
    await stands();
    await toastIs('已派车，但银行尚未确认付款，请核实后再处理');
    expect(sent()).toHaveLength(1);
  });
});

describe('nothing is dispatched or paid twice', () => {
  const loseAnswer = (carriedOut: boolean) =>
    platform.faults.set({ on: 'AssignTurck', times: 1, carriedOut, answer: 'no connection' });

  /** The truck leaves, and the line is gone before anybody hears of it. */
  async function sendIntoTheDark() {
    const release = platform.faults.holdUp('AssignTurck', { answer: 'cut off' });
    await tap('提交');
    await toastIs('请稍后···');
    const mend = platform.faults.set({ on: 'GetListForCarrierOrderDetail', answer: 'no connection' });
    release();
    await toastIs('派车结果未知，可能已成功，请先核实');
    return mend;
  }

  it('by either button while a request is under way, and an answer after leaving moves no screen', async () => {
    await begin();
    await open();
    await fillTruck();
    const release = platform.faults.holdUp('AssignTurck');
    await tap('提交');
    await tap('提交并再派一单');
    await toastIs('请稍后···');
    await act(async () => Actions.pop());
    await open();
    await fillTruck();
    await tap('提交');
    await toastIs('上一次派车正在处理，请稍候');
    release();
    await waitFor(() => expect(dispatchCallBack).toHaveBeenCalledTimes(1));
    expect([sent().length, stack().at(-1)]).toEqual([1, 'Dispatch']);
  });

  it('from a plan and from its own order', async () => {
    await begin({ phone: '13800000003' });
    const plan = draft(platform, both, 'driver', 50);
    orderId = ordersOf(platform.documents).find(({ planId }) => planId === plan.id)!.id;
    await act(async () => Actions.open('ShiperDispatch', { orderId: plan.id }));
    await screen.findByText('预估数量50吨,已调度0吨');
    await fillTruck(/13900000031/);
    const release = platform.faults.holdUp('AssginTurck');
    await tap('提交');
    await toastIs('请稍后···');
    await act(async () => Actions.pop());
    await open();
    await fillTruck(/13900000031/);
    await tap('提交');
    await toastIs('上一次派车正在处理，请稍候');
    release();
    await waitFor(() => expect(sent()).toHaveLength(1));
  });

  it('when the answer is lost: the waybill is found, and the advance has left once', async () => {
    await begin({ paysAhead: true });
    const before = balance();
    await open();
    await fillAdvance();
    loseAnswer(true);
    await tap('提交');
    await keyIn('123456');
    await stands();
    expect([sent().length, balance()]).toEqual([1, before - 500]);
  });

  it('while nobody can tell, nor from a new visit, and the screens behind show what was found', async () => {
    await begin();
    await open();
    await fillTruck();
    const mend = await sendIntoTheDark();
    await tap('提交');
    await screen.findByText(/^暂时无法核实上一次派车/);
    await tap('取消');
    await act(async () => Actions.pop());
    mend();
    await open();
    await fillTruck();
    const heard = jest.fn();
    const subscription = AppEventBus.addListener('unseenChange', heard);
    await tap('提交');
    await screen.findByText(/^上一次派车已成功，现在填写的内容没有提交/);
    expect(heard).toHaveBeenCalled();
    subscription.remove();
    // The answer closes the form, so a tap beside the question is none.
    act(() => Overlays.top?.onDismiss?.('beside'));
    await tap('不用了');
    await stands('CarrierDetail');
    expect(sent()).toHaveLength(1);
  });

  it("and the same truck's next trip, or another truck, goes on the user's word", async () => {
    await begin();
    await open();
    await fillTruck();
    (await sendIntoTheDark())();
    await fillTruck(/13900000022/);
    await tap('提交');
    await tap('再次派车');
    await stands('CarrierDetail');
    expect(sent().map(({ truck }) => truck.plateNumber)).toEqual(['渝A10001', '渝A10002']);
  });

  it("and a request that never came is sent again on the user's word, whatever a colleague has sent", async () => {
    await begin();
    const order = acceptedOrder(platform, shipper, carrier, 60, 100);
    orderId = order.id;
    await open();
    await fillTruck();
    const release = platform.faults.holdUp('AssignTurck', { answer: 'no connection' });
    await tap('提交');
    await toastIs('请稍后···');
    sendDriver(platform, order, 20, 90, 1);
    release();
    await toastIs('派车结果未知，可能已成功，请先核实');
    // The very same request so soon would pass for a double tap.
    fillAt('请输入备注', '再试一次');
    await tap('提交');
    await screen.findByText(/^尚未查到上一次派车/);
    await tap('再次派车');
    await stands('CarrierDetail');
    expect(sent().map(({ truck }) => truck.plateNumber)).toEqual(['渝A10002', '渝A10001']);
  });
});

it("a plan's truck is announced to its lists when the screen closes, a lost answer too", async () => {
  await begin({ phone: '13800000003' });
  const heard = jest.fn();
  const subscription = AppEventBus.addListener('updateSourceDetail', heard);
  const plan = draft(platform, both, 'driver', 50);
  await act(async () => Actions.open('ShiperDispatch', { orderId: plan.id }));
  await screen.findByText('预估数量50吨,已调度0吨');
  await fillTruck(/13900000031/);
  platform.faults.set({ on: 'AssginTurck', times: 1, answer: 'cut off' });
  await tap('提交并再派一单');
  await screen.findByText('预估数量50吨,已调度20吨');
  expect(heard).not.toHaveBeenCalled();
  await act(async () => Actions.pop());
  expect(heard).toHaveBeenCalledTimes(1);
  subscription.remove();
});

it("another truck takes an exception's load, and the way leads back to the exceptions", async () => {
  await begin({ paysAhead: true });
  const order = acceptedOrder(platform, shipper, carrier, 30, 100);
  orderId = order.id;
  const broken = driveTo(platform, sendDriver(platform, order, 30, 90), 'goingLoad');
  const exception = reportException(platform, broken, 'truck');
  await act(async () => {
    Actions.open('ExceptionTabs');
    Actions.open('MineWallet');
    Actions.open('ExceptionDispatch', { orderId: exception.id, isExcept: true, dispatchCallBack });
  });
  await screen.findByText('剩余30吨');
  expect(screen.queryByText(/是否预付|再派一单/)).toBeNull();
  await tap(/^司机/);
  await tap(/13900000022/);
  fillAt('运费单价', '95');
  await tap('提交');
  await stands('CarrierDetail', 'ExceptionTabs');
  expect(sent().at(-1)).toMatchObject({ qty: 30, price: 95, truck: { plateNumber: '渝A10002' } });
  expect(dispatchCallBack).toHaveBeenCalledTimes(1);
});
