import { connectPlatform } from 'backend/inProcess';
import { runInAction } from 'mobx';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { forget, learn } from '@/network/take';
import { Toast } from '@/platform/toast';
import type { StoredTransportNode } from '@/services/bill/consignment';
import type { ReceiptDetail } from '@/services/bill/receipt';
import { SignOffDraft } from '../exception/SignOffDraft';
import { ReturnOrderEditStore } from '../receipt/ReturnOrderEditStore';
import { NodeDemands, type NodeValues } from './NodeDraft';
import { getPicMaxNum } from './PoundPicConfig';
import { TransportNodeUtil } from './TransportNodeUtil';

connectPlatform();
afterEach(() => Toast.hide());

const stored = (tonNumber: number, unitAmount: number): StoredTransportNode[] => [
  { node: 'acceptance', transportTime: '2024-05-01 07:00:00', transportCode: 'old' },
  { node: 'loadable', transportTime: '2024-05-01 08:00:00', attachs: '' },
  { node: 'onRoad', transportTime: '2024-05-01 08:00:00', tonNumber, unitAmount, attachs: 'a,b', remark: '干' },
  { node: 'arrived', transportTime: '2024-05-01 12:30:00' },
  { node: 'acceptance', transportTime: '2024-05-02 09:00:00', tonNumber, unitAmount, transportCode: 'A1' },
];

const demanding = (demands: Partial<NodeDemands> = {}) => Object.assign(new NodeDemands(), demands);
const storeOf = (detail: ReceiptDetail, list = stored(30, 30), demands = demanding()) =>
  new ReturnOrderEditStore({ consignmentId: '7', nodes: TransportNodeUtil.handleData(list), detail, demands });

test.each([
  ['tons', { unitType: 'ton' }, stored(30, 30), 30, '30'],
  ['a whole truck', { unitType: 'cube' }, stored(30, 1), 30, '1'],
  ['bags of half a ton', { unitType: 'other', proportion: 0.5 }, stored(5, 10), 5, '10'],
] as const)(
  'a receipt for %s that is confirmed unchanged keeps its quantities',
  (_, detail, list, tonNumber, unitAmount) => {
    const { transportList, acceptanceCode } = storeOf(detail, list).getConfirmation();
    expect(acceptanceCode).toBe('A1');
    expect(transportList).toMatchObject([
      { node: 'acceptance', transportTime: '2024-05-02 09:00:00', tonNumber, unitAmount, attachs: '' },
      { node: 'onRoad', tonNumber, unitAmount, attachs: 'a,b', remark: '干' },
      { node: 'loadable', tonNumber: 0, unitAmount: 0 },
      { node: 'arrived', tonNumber: 0, unitAmount: 0 },
    ]);
    const unedited = TransportNodeUtil.getStoredList(TransportNodeUtil.handleData(list), detail.unitType);
    expect(unedited[1]).toEqual({ ...transportList[1], tonNumber: String(tonNumber), remark: undefined });
  },
);

test.each<[Partial<NodeValues>, string | undefined]>([
  [{}, undefined],
  [{ addTime: '', removeTime: '2020-01-01 00:00' }, '请选择装车时间'],
  [{ addTime: '2024-05-01 07:59' }, '装车时间不能小于到装货点时间'],
  [{ arriveGoodsTime: '1969-12-31 08:00' }, '到装货点时间有误'],
  [{ arriveStationTime: '0001-01-01 00:00:00' }, '到站时间不能小于装车时间'],
  [{ signCode: '', addImages: [] }, '请输入签收单号'],
  [{ addImages: ['a'], addWeight: '0' }, '请上传2-5张装车图片'],
  [{ addWeight: '99' }, undefined],
  [{ addWeight: '99.5' }, '请输入正确装车数量(0<数量<=99吨)'],
  [{ addWeight: '', removeWeight: '0' }, '请输入正确卸车数量(0<数量<=99吨)'],
  [{ addWeight: '', driverDeliveryTime: '' }, '装车重量不正确'],
  [{ driverDeliveryTime: '', removeWeight: '' }, '请选择出厂时间'],
  [{ removeWeight: '1.23456789' }, '签收重量不正确'],
  [{ arriveStationImages: [] }, '请上传一张到站图片'],
])('the first thing wrong with %j: %s', (changes, message) => {
  learn('settings');
  runInAction(() => {
    ServerConfigStore.loadable = { picMaxNum: '2,5' };
    Object.assign(BusinessSettingStore.storeObj, { isShowSignCode: true, isMustSignCode: true });
  });
  const store = storeOf(
    { unitType: 'ton', unitName: '吨', driverDeliveryTime: '2024-05-01 09:00:00' },
    stored(30, 30),
    demanding({
      pictures: {
        requireLoadPoundPic: 1,
        requireUnLoadPoundPic: 1,
        requireArrivedPoundPic: 1,
        requireGoingLoadPoundPic: 2,
      },
      isShowDeliveryTime: true,
    }),
  );
  store.change({ arriveStationImages: ['c'], ...changes });
  expect([store.checkParam(), Toast.current?.text]).toEqual([!message, message]);
});

test('a load is not held to a limit that nobody knows yet', () => {
  forget('settings');
  const store = storeOf({ unitType: 'ton' });
  store.change({ addWeight: '120', removeWeight: '120', signCode: 'A1' });
  expect([store.checkParam(), Toast.current?.text]).toEqual([true, undefined]);
});

test.each([
  ['cube', 'ton', '1', '30'],
  ['ton', 'cube', '30', '30'],
  ['other', 'ton', '10', '10'],
] as const)("a sign-off of %s goes by the waybill's unit, not by the nodes' %s", (unitType, stored, amount, typed) => {
  const nodes = TransportNodeUtil.handleData([
    { node: 'onRoad', tonNumber: 30, unitAmount: unitType === 'other' ? 10 : 1, unitType: stored },
    { node: 'arrived', transportTime: '0001-01-01 00:00:00' },
  ]);
  const detail = { id: '7', unitType, proportion: 3 };
  const draft = new SignOffDraft({ consignmentId: '7', nodes, detail, demands: demanding() });
  expect(draft.values).toMatchObject({ addWeight: typed, arriveStationTime: '' });
  expect(draft.getAcceptance({ hasRemarks: false }).transportList[1]).toMatchObject({
    tonNumber: 30,
    unitAmount: amount,
  });
});

test('only complete containers are sent, and the remark without its blanks', () => {
  const store = storeOf({});
  store.containerList = [
    { containerId: '1', containerType: '20GP', containerNum: '2' },
    { containerId: '2', containerType: '40HQ', containerNum: '' },
  ];
  store.setText('少 两袋');
  expect(store.getConfirmation()).toMatchObject({
    containerList: [{ containerName: '20GP', number: '2' }],
    remark: '少两袋',
  });
});

test.each([
  [undefined, { min: 0, max: 0, limitText: '0' }],
  ['1, 3,5', { min: 1, max: 3, limitText: '1- 3,5' }],
  ['3', { min: 3, max: NaN, limitText: '3' }],
])('reads the picture count %s', (picMaxNum, counts) => expect(getPicMaxNum({ picMaxNum })).toEqual(counts));
