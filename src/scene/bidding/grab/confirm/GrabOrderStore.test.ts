import { runInAction } from 'mobx';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { endLogin } from '@/network/loginSession';
import { Toast } from '@/platform/toast';
import type { AssignableDriver } from '@/services/auth/driver';
import type { LinePrice } from '@/services/bill/order';
import type { Scramble } from '@/services/bill/scramble';
import { getButtonText } from '../offers/offerKinds';
import { GrabOrderStore as store, type GrabInput } from './GrabOrderStore';

const driver: AssignableDriver = {
  driverId: 'driver-1',
  driverName: '陈师傅',
  phone: '13800000005',
  isBind: true,
  carInfo: { carId: 'car-1', plateNumber: '渝A10001', carryCapacity: 31 },
  guaCarInfo: { carId: 'car-2', plateNumber: '渝A1001挂', carryCapacity: 34 },
};
const bidding = { scrambleClass: 'biddingPrice', scrambleType: 'none' } as const;
const regular = { lineType: 'regular', fareScope: 10 } as const;

let offers = 0;
let batches: { operation?: string; resultList: object[] }[];
const settle = () => new Promise((resolve) => setTimeout(resolve));

/** Offers and lines come in more kinds than the local platform makes: this server answers with the given line. */
async function begin(offer: Partial<Scramble>, line: LinePrice | Promise<LinePrice> = {}, asksQuantity = false) {
  batches = [];
  globalThis.fetch = async (address, init) => {
    const operation = /\/(Batch\w+)/.exec(String(address))?.[1];
    if (operation) batches.push({ operation, ...JSON.parse(String(init?.body)) });
    return new Response(JSON.stringify({ success: true, result: operation ? { resultList: null } : await line }));
  };
  runInAction(() => (BusinessSettingStore.storeObj.isDriverScrambleCustomCount = asksQuantity));
  offers++;
  store.setOrderData({ id: `offer-${offers}`, billId: `order-${offers}`, unitType: 'ton', price: '100', ...offer });
  store.setDrivers([driver]);
  await settle();
}

afterEach(Toast.hide);

test.each<[Partial<Scramble>, string]>([
  [{}, '抢单'],
  [{ scrambleClass: 'appointment' }, '预约'],
  [{ scrambleClass: 'telReserve' }, '电议'],
  [{ ...bidding, driverScrambleStatus: 'priced', driverQty: 0 }, '竞价'],
  [{ ...bidding, driverScrambleStatus: 'priced', driverQty: 30 }, '再次竞价'],
  [{ ...bidding, scrambleType: 'noScramble' }, '抢单'],
])('the button of %j reads %s', (offer, words) => expect(getButtonText({ id: '', ...offer })).toBe(words));

const limits = { scrambleLowestPrice: '95', scrambleHighestPrice: '100' };
const fourParties = { ...regular, isSifangBusiness: true };

test.each<[Partial<Scramble>, LinePrice, Partial<Record<GrabInput, string>>, string | undefined]>([
  [bidding, {}, {}, '请输入竞标金额'],
  [bidding, {}, { biddingAmount: '0' }, '未输入或输入规则异常'],
  [bidding, {}, { biddingAmount: '95', price: '0' }, '转单价格输入错误'],
  [limits, {}, { price: '200' }, undefined],
  [limits, regular, { price: '100' }, undefined],
  [limits, regular, { price: '100.5' }, '转单价格必须在95-100之间'],
  [limits, { ...regular, assignMode: 'subcontract' }, { price: '200' }, undefined],
  [{ ...limits, scrambleHighestPrice: '0' }, regular, { price: '200' }, undefined],
  [{ ...bidding, ...limits }, fourParties, { biddingAmount: '96', price: '50' }, undefined],
  [{ ...bidding, ...limits }, fourParties, { biddingAmount: '94', price: '96' }, '竞标金额必须在95-100之间'],
])('the checks: %j on the line %j with %j', async (offer, line, { biddingAmount = '', price = '' }, told) => {
  await begin(offer, line);
  store.setText('biddingAmount', biddingAmount);
  store.setText('price', price);
  expect([store.checkParam(), Toast.current?.text]).toEqual([!told, told]);
});

test.each<[Partial<Scramble>, LinePrice, number]>([
  [{}, {}, 34],
  [{}, { ...regular, loadingQty: 28 }, 28],
  [{}, { ...regular, loadingQty: 0 }, 34],
  [{}, { lineType: 'common', loadingQty: 28 }, 34],
  [{ unitType: 'cube' }, {}, 1],
  [{ unitType: 'other', proportion: 2 }, {}, 17],
])('a driver grabs of %j on the line %j so much: %d', async (offer, line, qty) => {
  await begin(offer, line);
  await store.toScram();
  expect(batches).toMatchObject([{ operation: 'BatchDriverScramble', resultList: [{ qty, carryCapacity: 34 }] }]);
});

test('a typed quantity is needed and holds for all; one batch goes at a time; no word of a driver is a failure', async () => {
  await begin({ scrambleClass: 'none' }, { lineType: 'regular', loadingQty: 28 }, true);
  store.setText('price', '88');
  expect([store.checkParam(), Toast.current?.text]).toEqual([false, '预抢数量输入错误']);
  store.setText('weight', '12');
  expect(await Promise.all([store.toScram(), store.toScram()])).toMatchObject([[{ isSuccess: false }], undefined]);
  expect(batches).toMatchObject([
    { operation: 'BatchCarrierSubmitScramble', resultList: [{ qty: 12, agentDriverPrice: 88 }] },
  ]);
});

test("a line's band keeps to the limits; an earlier offer's line is dropped, and all is gone after logout", async () => {
  await begin({ ...bidding, scrambleLowestPrice: '95', scrambleHighestPrice: '0' }, regular);
  expect(store.referenceUnitPrice).toBe('95~110');

  let answer = (_: LinePrice) => {};
  await begin(bidding, new Promise((resolve) => (answer = resolve)));
  await begin(bidding);
  answer(regular);
  await settle();
  expect([store.enableLine, store.referenceUnitPrice]).toEqual([false, '100']);
  endLogin();
  expect([store.data, store.drivers]).toEqual([undefined, []]);
});
