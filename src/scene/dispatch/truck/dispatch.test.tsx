import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { runInAction, when } from 'mobx';
import { stage } from 'backend/journeys/stage.testing';
import { waybillsOf } from 'backend/model/freight/documents';
import { reportException } from 'backend/model/freight/exceptions';
import { driveTo } from 'backend/model/freight/driving';
import { balanceOf, walletOf } from 'backend/model/purses';
import { acceptedOrder, both, carrier, draft, sendDriver, shipper } from 'backend/seed/freightSteps';
import { renderScenes } from '@/components/scenes.testing';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { endLogin } from '@/network/loginSession';
import { AppEventBus } from '@/platform/AppEventBus';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Actions, type SceneKey } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { CommonWebPage } from '@/scene/pay/CommonWebPage';
import { CheckPayPwd } from '@/scene/pay/password/CheckPayPwd';
import { LoginStore } from '@/stores/account/LoginStore';
import { AuthStore } from '@/stores/certification/AuthStore';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import { PayStore } from '@/stores/pay/PayStore';
import { ChooseCar } from '../pickers/ChooseCar';
import { ChooseDriver } from '../pickers/ChooseDriver';
import { Dispatch } from './Dispatch';
import { ExceptionDispatch } from './ExceptionDispatch';
import { ShiperDispatch } from './ShiperDispatch';

jest.mock('react-native-webview', () => ({ WebView: () => null }));

const screens = { Dispatch, ShiperDispatch, ExceptionDispatch, ChooseCar, ChooseDriver, CheckPayPwd, CommonWebPage };

let platform: ReturnType<typeof stage>;
let orderId: string;
const dispatchCallBack = jest.fn();

async function begin({ phone = '13800000002', paysAhead = false } = {}) {
  platform = stage();
  endLogin();
  platform.actAs(phone);
  LoginStore.getUserInfo();
  await when(() => AuthStore.isAuthed);
  await Promise.all([PayNodeStore.catView(), BusinessSettingStore.getEnums(), ServerConfigStore.getServerConfig()]);
  runInAction(() => (PayStore.isOpenPay = true));
  if (!paysAhead) platform.faults.set({ on: 'AdvancePayOpened', answer: answer('1') });
  orderId = acceptedOrder(platform, shipper, carrier, 60, 100).id;
  dispatchCallBack.mockClear();
  Actions.reset('MainScreen');
  Actions.open('CarrierDetail', { orderId });
  Toast.hide();
  renderScenes(screens);
}

const answer = (result: unknown) => ({ status: 200, body: JSON.stringify({ success: true, result }) });
const button = (name: string | RegExp) => screen.findByRole('button', { name });
async function press(name: string | RegExp) {
  const found = await button(name);
  await act(async () => fireEvent.press(found));
}
const fill = (placeholder: string, text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);
const told = (text: string) => waitFor(() => expect(Toast.current?.text).toBe(text));
const stack = () => Actions.stack.map(({ key }) => key);
const stands = (...keys: SceneKey[]) => waitFor(() => expect(stack()).toEqual(['MainScreen', ...keys]));
const sent = () => waybillsOf(platform.documents).list((waybill) => waybill.orderId === orderId);
const balance = () => balanceOf(platform.documents, walletOf(platform.documents, carrier)!);

async function open() {
  await act(async () => Actions.open('Dispatch', { orderId, dispatchCallBack }));
  await screen.findByText(/^剩余/);
}

async function fillTruck(driver: string | RegExp = /陈师傅/, quantity = '20') {
  await press(/^司机/);
  await press(driver);
  fill('请分配数量', quantity);
  fill('运费单价', '90');
}

async function fillAdvance() {
  await fillTruck();
  await button(/^收款账户 (?!请选择)/);
  fill('预付金额', '500');
}

async function typePassword(digits = '123456') {
  for (const digit of digits) await press(digit);
}

/** Buttons take a quick second press for a slip of the finger: here each comes long after the last. */
beforeAll(() => {
  let now = 0;
  jest.spyOn(performance, 'now').mockImplementation(() => (now += 2000));
  BugsnagHelper.init(() => {});
});

describe('a carrier order', () => {
  it('takes one truck after another, and tells its opener once', async () => {
    await begin();
    await open();
    await fillTruck();
    await button('挂车 渝A1001挂');
    expect(screen.getByPlaceholderText('预估总价')).toHaveDisplayValue('1800');
    await press('提交并再派一单');
    await screen.findByText(/^剩余40吨/);
    await button('司机 请选择司机');

    await press(/^车辆/);
    await press(/渝A10002/);
    await button(/^司机 (?!请选择)/);
    fill('预估总价', '1000');
    fill('请分配数量', '12.5');
    await press('提交');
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
    await press('提交');
    await told('派车不能超过剩余吨数，请重新输入');
    await press(/^司机/);
    await press(/刘小车/);
    await told('载重超过4.5吨的车辆不能选择C类驾驶证司机');
    await press(/13900000023/);
    await press('提交');
    await waitFor(() => expect(Toast.current?.text).toMatch('已过期'));
    await act(async () => Actions.pop());
    expect(sent()).toEqual([]);
    expect(dispatchCallBack).not.toHaveBeenCalled();
  });

  it("names the driver's first captain", async () => {
    await begin();
    act(() => PayNodeStore.setChannel('中信'));
    await open();
    await fillTruck(/13900000022/);
    await button('相关车队长 何队长 13900000061');
    await press('提交');
    await stands('CarrierDetail');
    expect(sent()[0]?.truck.captain?.name).toBe('何队长');
  });

  it('offers another try when it could not be read', async () => {
    await begin();
    platform.faults.set({ on: 'CarrierOrder/GetDetail', times: 1, answer: 'no connection' });
    await act(async () => Actions.open('Dispatch', { orderId }));
    await press(/重试|重新/);
    await screen.findByText(/^剩余60吨/);
  });
});

describe('an advance', () => {
  it('is paid after the password, and never after a wrong one or none', async () => {
    await begin({ paysAhead: true });
    const before = balance();
    await open();
    await fillAdvance();
    await press('提交');
    await stands('CarrierDetail', 'Dispatch', 'CheckPayPwd');
    await act(async () => Actions.pop());
    await press('提交');
    await typePassword('654321');
    await told('支付密码错误');
    expect([sent(), balance()]).toEqual([[], before]);

    await press('提交');
    await typePassword();
    await stands();
    expect([sent().length, balance()]).toEqual([1, before - 500]);
  });

  it("keeps the bank's page, and is not called paid when that is left without its word", async () => {
    await begin({ paysAhead: true });
    await open();
    await fillAdvance();
    platform.faults.set({ on: 'AssignTurck', carriedOut: true, answer: answer({ redirectUrl: 'http://bank/pay' }) });
    await press('提交并再派一单');
    await typePassword();
    await stands('CarrierDetail', 'Dispatch', 'CommonWebPage');
    await act(async () => Actions.pop());
    await stands();
    await told('已派车，但银行尚未确认付款，请核实后再处理');
    expect(sent()).toHaveLength(1);
  });
});

describe('nothing is dispatched or paid twice', () => {
  const loseAnswer = (carriedOut: boolean) =>
    platform.faults.set({ on: 'AssignTurck', times: 1, carriedOut, answer: 'no connection' });

  /** The truck leaves, and the line is gone before anybody hears of it. */
  async function sendIntoTheDark() {
    const release = platform.faults.holdUp('AssignTurck', { answer: 'cut off' });
    await press('提交');
    await told('请稍后···');
    const mend = platform.faults.set({ on: 'GetListForCarrierOrderDetail', answer: 'no connection' });
    release();
    await told('派车结果未知，再次提交前会先为您核实');
    return mend;
  }

  it('by either button while a request is under way, and an answer after leaving moves no screen', async () => {
    await begin();
    await open();
    await fillTruck();
    const release = platform.faults.holdUp('AssignTurck');
    await press('提交');
    await press('提交并再派一单');
    await told('请稍后···');
    await act(async () => Actions.pop());
    await open();
    await fillTruck();
    await press('提交');
    await told('上一次派车正在处理，请稍候');
    release();
    await waitFor(() => expect(dispatchCallBack).toHaveBeenCalledTimes(1));
    expect([sent().length, stack().at(-1)]).toEqual([1, 'Dispatch']);
  });

  it('when the answer is lost: the waybill is found, and the advance has left once', async () => {
    await begin({ paysAhead: true });
    const before = balance();
    await open();
    await fillAdvance();
    loseAnswer(true);
    await press('提交');
    await typePassword();
    await stands();
    expect([sent().length, balance()]).toEqual([1, before - 500]);
  });

  it('while nobody can tell, not even from a new visit', async () => {
    await begin();
    await open();
    await fillTruck();
    const mend = await sendIntoTheDark();
    Toast.hide();
    await press('提交');
    await told('派车结果未知，再次提交前会先为您核实');
    await act(async () => Actions.pop());
    mend();
    await open();
    await fillTruck();
    await press('提交');
    await told('上一次派车已成功，本次未重复提交');
    await stands('CarrierDetail');
    expect(sent()).toHaveLength(1);
  });

  it('and another truck is not taken for the one in doubt', async () => {
    await begin();
    await open();
    await fillTruck();
    (await sendIntoTheDark())();
    await fillTruck(/13900000022/);
    await press('提交');
    await screen.findByText('上一次派车已成功。确定再派这一单？');
    await press('确定');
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
    await press('提交');
    await told('请稍后···');
    sendDriver(platform, order, 20, 90, 1);
    release();
    await told('派车结果未知，再次提交前会先为您核实');
    // The very same request so soon would pass for a double tap.
    fill('请输入备注', '再试一次');
    await press('提交');
    await screen.findByText(/^尚未查到上一次派车/);
    await press('确定');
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
  await press('提交并再派一单');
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
  await press(/^司机/);
  await press(/13900000022/);
  fill('运费单价', '95');
  await press('提交');
  await stands('CarrierDetail', 'ExceptionTabs');
  expect(sent().at(-1)).toMatchObject({ qty: 30, price: 95, truck: { plateNumber: '渝A10002' } });
  expect(dispatchCallBack).toHaveBeenCalledTimes(1);
});
