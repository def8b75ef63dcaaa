import { waitFor } from '@testing-library/react-native';
import { answerOf } from 'backend/faults';
import { runInAction, when } from 'mobx';
import { stage } from 'backend/journeys/stage.testing';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { endLogin } from '@/network/loginSession';
import { learn } from '@/network/take';
import { NIL_GUID } from '@/services/nilGuid';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import { PayStore } from '@/stores/pay/PayStore';
import { DispathStore } from './DispathStore';
import { filterData } from './filterData';
import { getBaseInfo } from './getBaseInfo';
import {
  CarrierOrderDispatchStrategy,
  type DispatchSource,
  ExceptionDispatchStrategy,
  SourceOrderDispatchStrategy,
} from './strategies';

const tractor = { carId: 'car-A10001', plateNumber: '渝A10001', carType: '牵引车', carryCapacity: 40 };
const chen = { driverId: 'driver-13800000005', driverName: '陈师傅', phone: '13800000005', isBind: true };
const other = { ...chen, driverId: 'driver-13900000022' };
const tons: DispatchSource = {
  id: 'order-1',
  sourceOrderId: 'plan-1',
  unitType: 'ton',
  unitName: '吨',
  residueQty: 50,
};
const offerOilCard = jest.fn();

let platform: ReturnType<typeof stage>;

const storeOf = (order: Partial<DispatchSource> = {}, strategy = CarrierOrderDispatchStrategy) =>
  new DispathStore({ ...strategy(tons.id), getDetail: async () => ({ ...tons, ...order }) }, offerOilCard, {
    ...tons,
    ...order,
  });
const answerWith = (on: string, result: unknown) => platform.faults.set({ on, answer: answerOf(result) });
const allowOverWeight = (value: string) =>
  BusinessSettingStore.setData([{ settingName: '业务设置', key: 'OverWeightException_Allow', value }]);

beforeEach(() => {
  platform = stage();
  endLogin();
  platform.actAs('13800000002');
  PayNodeStore.setChannel('Brasmor');
  allowOverWeight('0');
  for (const matter of ['settings', 'autoPricing', 'fixedPricing'] as const) learn(matter);
  runInAction(() => (PayStore.isOpenPay = true));
});

interface Case {
  order?: Partial<DispatchSource>;
  quantity?: string;
  price?: string;
  ahead?: string;
  isBankUnknown?: boolean;
  isPlan?: boolean;
  isOverWeight?: boolean;
}

it.each<[Case, string | undefined]>([
  [{ quantity: '50' }, undefined],
  [{ quantity: '', isOverWeight: true }, '请填写分配数量！'],
  [{ quantity: '0' }, '请输入正确分配数量(0<数量<=99吨)'],
  [
    { quantity: '50', order: { unitType: 'square', unitName: '方', proportion: 2 } },
    '请输入正确分配数量(0<数量<=49.5方)',
  ],
  [{ quantity: '50.01' }, '派车不能超过剩余吨数，请重新输入'],
  [{ quantity: '99', isPlan: true }, undefined],
  [{ quantity: '99', order: { publishUnitType: 'cube' } }, undefined],
  [{ quantity: '99', order: { biddingPublishUnitType: 'cube' } }, undefined],
  [{ quantity: '120', isOverWeight: true }, undefined],
  [{ price: '100000.01' }, '运输单价不能大于100000元，请重新输入！'],
  [{ quantity: '', price: '100000000', order: { unitType: 'cube' } }, undefined],
  [{ price: '100000000.01', order: { unitType: 'cube' } }, '运输单价不能大于100000000元！'],
  [{ ahead: '' }, '请输入预付款金额'],
  [{ ahead: '0.00' }, '预付款金额必须大于0'],
  [{ quantity: '1.15', price: '8.7', ahead: '10.01' }, undefined],
  [{ ahead: '900.01' }, '预付款金额不能大于预估总价'],
  [{ ahead: '91', order: { unitType: 'cube' } }, '预付款金额不能大于运输单价'],
  [{ ahead: '901', order: { unitType: 'square' } }, undefined],
  [{ ahead: '500', isBankUnknown: true }, undefined],
])('%j is told %s', ({ order, quantity = '10', price = '90', ahead, isPlan, isOverWeight, isBankUnknown }, message) => {
  if (isBankUnknown) PayNodeStore.setChannel(undefined);
  if (isOverWeight) allowOverWeight('1');
  const store = storeOf(order, isPlan ? SourceOrderDispatchStrategy : undefined);
  runInAction(() => Object.assign(store.crew, { selectDriver: chen, selectCar: tractor }));
  store.changeFreight({ quantity, price });
  if (ahead !== undefined) {
    runInAction(() => (store.advance.isPrePay = true));
    store.advance.setArrivalNode({ label: '', value: 'onRoad' });
    store.advance.form.choosePayWay('balance');
    store.advance.setPreMoney(ahead);
  }
  expect(filterData(store)).toBe(message);
});

it('sends a truckload as one at its price, with the whole containers and the captain', async () => {
  const captain = { driverTeamId: 'team', driverTeamOfDriverId: 'leader', name: '王队长', loginAccountName: '139' };
  answerWith('GetDriveTeamListByDriverId', [captain]);
  const store = storeOf({ unitType: 'cube' });
  store.crew.chooseBack({ ...chen, carInfo: tractor });
  await when(() => !!store.crew.selectCarCaptain && !!store.crew.selectTruck);
  store.changeFreight({ price: '3000' });
  store.containerList = ['2', ''].map((containerNum) => ({ containerType: '20尺', containerId: 'c', containerNum }));
  const truck = (hasCaptains: boolean, bank: '中信' | 'Brasmor' = '中信') => {
    runInAction(() => (ServerConfigStore.isOpenAuthTruckTeamWay = hasCaptains));
    PayNodeStore.setChannel(bank);
    return getBaseInfo(store).truckList[0];
  };
  expect(truck(true)).toMatchObject({
    ...{ planQty: 1, total: 3000, trailerPlateNumber: '渝A1001挂' },
    ...{ carCaptain: captain, driverTeamId: 'leader', driverTeamTel: '139' },
    containerList: [{ containerName: '20尺', number: '2' }],
  });
  // A captain whom the form doesn't show isn't sent.
  for (const hidden of [truck(false), truck(true, 'Brasmor')])
    expect(hidden).toMatchObject({ carCaptain: '', driverTeamId: NIL_GUID, driverTeamName: '' });
  store.crew.clearDriver();
  expect(truck(true)).toMatchObject({ driverId: '', carCaptain: '', driverTeamId: NIL_GUID });
});

it("fills an order published by the truck from the trailer's load, else the vehicle's", () => {
  const store = storeOf({ publishUnitType: 'cube', proportion: 2 });
  store.changeFreight({ price: '100' });
  store.crew.setCar(tractor, true);
  expect(store.freight).toMatchObject({ quantity: '20', total: '2000' });
  store.crew.setCar({ ...tractor, approvedLoadCapacity: 31 }, false);
  expect(store.freight).toMatchObject({ quantity: '15.5', total: '1550' });
});

it.each<[Partial<DispatchSource>, load: number, is: boolean]>([
  [{ proportion: 2 }, 40, false],
  [{ proportion: 2 }, 0, true],
  [{}, 40, true],
  [{ proportion: 2, assignableQty: 20 }, 40, false],
  [{ proportion: 2, assignableQty: 19 }, 40, true],
  // The server writes an unknown number as null.
  [{ proportion: 2, assignableQty: null as never }, 40, false],
  // Two trucks are left, not two tons.
  [{ proportion: 2, assignableQty: 2, biddingPublishUnitType: 'cube' }, 40, false],
])('by the truck, an order with %j and a load of %s lets the quantity be typed: %s', (order, load, is) => {
  const store = storeOf({ publishUnitType: 'cube', ...order });
  store.crew.setCar({ ...tractor, carryCapacity: load }, true);
  expect(store.editableWeight).toBe(is);
});

it("takes a line's price and quantity, and its share as an offline advance only", async () => {
  jest.spyOn(AuthFieldSettingStore, 'isFixedPrice', 'get').mockReturnValue(true);
  const line = { lineType: 'regular', freightPrice: 100, loadingQty: 20, linePayable: 'scale', linePayableVal: 10 };
  answerWith('GetCarrierLinePrice', line);
  const store = storeOf({ publishUnitType: 'cube', proportion: 1 });
  await store.getDetail();
  await when(() => !!store.autoPrice);
  store.crew.setCar(tractor, true);
  expect(store.freight).toEqual({ quantity: '20', price: '100', total: '2000', fixed: 'price' });
  store.advance.form.choosePayWay('offonline');
  expect(store.advance.preMoney).toBe('200');
  store.advance.form.choosePayWay('balance');
  expect(store.advance.preMoney).toBe('');
});

it.each([
  ['another truck', {}, ExceptionDispatchStrategy],
  // It could carry 40 of the 25 tons that are left.
  ['a truck of an order by the truck', { publishUnitType: 'cube', proportion: 1, assignableQty: 25 }, undefined],
] as const)('leaves what was typed for %s when its order and its trailer come late', async (_, order, strategy) => {
  const store = storeOf(order, strategy);
  store.crew.setCar(tractor, true);
  store.typeQuantity('20');
  store.changeFreight({ price: '50' });
  await store.getDetail();
  store.crew.setCar({ ...tractor, approvedLoadCapacity: 31 }, false);
  expect(store.freight).toMatchObject({ quantity: '20', total: '1000' });
});

it('lets no late answer undo a choice, and never pays the driver chosen before', async () => {
  const store = storeOf();
  const { crew, advance } = store;
  advance.form.choosePayWay('balance');
  const release = platform.faults.holdUp('AssignAvailableCarByOrgCode');
  const settle = platform.faults.holdUp('AdvancePayOpened', { answer: answerOf('2') });
  advance.getSetting();
  advance.setPrePay(false);
  crew.chooseBack(chen);
  crew.chooseCarBack({ carId: 'car-A10002', plateNumber: '渝A10002' }, true);
  release();
  settle();
  await store.questions.awaiting();
  await when(() => !!advance.form.account && !!crew.selectTruck);
  const truck = { carId: 'car-A10002', realReceiverId: chen.driverId, isPrePay: false };
  expect(getBaseInfo(store).truckList[0]).toMatchObject(truck);
  crew.chooseBack(other);
  expect(getBaseInfo(store).truckList[0]?.realReceiverId).toBeUndefined();
});

it('waits for no vehicle and no trailer where others were chosen', async () => {
  platform.faults.set({ on: 'AssignAvailableCarByOrgCode', answer: 'never' });
  const { crew, questions } = storeOf();
  crew.setCar({ carId: 'trailer', plateNumber: '渝A1001挂' }, false);
  crew.chooseBack(chen);
  crew.setCar(tractor, true);
  await questions.catchUp(() => '');
  expect(questions.holdsBack()).toBe(false);
});

it('takes away what came with a driver as soon as the next one brings his own, and with it no advance', async () => {
  answerWith('AssignAvailableCarByOrgCode', null);
  const store = storeOf({ publishUnitType: 'cube', proportion: 2 });
  const { crew } = store;
  const trailer = { carId: 'trailer', plateNumber: '渝A1001挂', approvedLoadCapacity: 31 };
  crew.chooseBack({ ...chen, carInfo: tractor, guaCarInfo: trailer });
  expect(store.freight.quantity).toBe('15.5');
  store.changeFreight({ price: '100' });
  store.advance.setPreMoney('500');
  crew.chooseBack({ ...other, carInfo: tractor, guaCarInfo: trailer });
  expect([store.total, store.advance.preMoney]).toEqual(['1550', '500']);
  crew.chooseBack({ ...chen, carInfo: { ...tractor, carId: 'car-2' } });
  expect(store.advance.preMoney).toBe('');
  expect(getBaseInfo(store).truckList[0]).toMatchObject({ carId: 'car-2', trailerCarId: '', planQty: 20 });

  crew.chooseCarBack(trailer, false);
  crew.chooseBack(other);
  crew.clearDriver();
  const left = { driverId: '', carId: 'car-2', trailerCarId: 'trailer', planQty: 15.5 };
  expect(getBaseInfo(store).truckList[0]).toMatchObject(left);

  store.advance.setPreMoney('500');
  const { freight } = store;
  store.nextTruck();
  store.changeFreight(freight);
  expect(store.advance.preMoney).toBe('');
});

it.each([true, false])('sends no truck before the preset of an advance is known, with a wallet: %s', async (is) => {
  runInAction(() => (PayStore.isOpenPay = is));
  platform.faults.set({ on: 'AdvancePayOpened', answer: { status: 502, body: '' } });
  const { advance, questions } = storeOf();
  advance.getSetting();
  await questions.awaiting('AdvancePayTransferNode');
  const press = async () => (await questions.catchUp()) && questions.holdsBack();
  expect([await press(), await press()]).toEqual([true, is]);
});

it('lets an advance that the operator has preset be declined, also without wallets', async () => {
  runInAction(() => (PayStore.isOpenPay = false));
  answerWith('AdvancePayOpened', '2');
  const { advance, questions } = storeOf();
  expect(advance.isOptional).toBe(false);
  advance.getSetting();
  await questions.awaiting();
  expect([advance.isPrePay, advance.isOptional]).toEqual([true, true]);
  advance.setPrePay(false);
  expect(advance.isOptional).toBe(true);
});

it('lets an advance be declined that was chosen before the operator closed the wallets', () => {
  runInAction(() => (PayStore.isOpenPay = true));
  const { advance } = storeOf();
  advance.setPrePay(true);
  runInAction(() => (PayStore.isOpenPay = false));
  expect(advance.isOptional).toBe(true);
});

it("names the driver's default account for an advance that is paid offline, too", async () => {
  answerWith('GetPayData', { receiveList: [{ receiverId: 'chen', holderName: '陈师傅', isDefaultReceiver: true }] });
  const store = storeOf();
  store.crew.chooseBack(chen);
  store.advance.form.choosePayWay('offonline');
  await when(() => !!store.advance.form.account);
  expect(getBaseInfo(store).truckList[0]).toMatchObject({ realReceiverId: 'chen', realReceiverName: '陈师傅' });
});

it("names the driver's default account, not one that was picked for an advance which was declined then", async () => {
  const { crew, advance, questions } = storeOf();
  advance.form.choosePayWay('balance');
  crew.chooseBack(chen);
  advance.setPrePay(true);
  await questions.awaiting();
  void advance.form.setAccount({ receiverId: 'captain' });
  advance.setPrePay(false);
  await questions.awaiting();
  expect(advance.form.account?.receiverId).toBe(chen.driverId);
});

it('offers a fuel card to a driver who is to be paid onto one and has none', async () => {
  answerWith('GetWalletInfo', null);
  runInAction(() => (ServerConfigStore.preMethod = ['oilcard']));
  const { crew, advance } = storeOf();
  advance.form.choosePayWay('oilcard');
  crew.chooseBack(chen);
  advance.setPrePay(true);
  await waitFor(() => expect(offerOilCard.mock.calls).toEqual([[chen.driverId]]));
});
