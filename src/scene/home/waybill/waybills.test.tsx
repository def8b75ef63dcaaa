import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { connectPlatform } from 'backend/inProcess';
import { filesOf } from 'backend/model/files';
import { waybillsOf, waybillWith } from 'backend/model/freight/documents';
import { acceptedOrder, carrier, sendDriver, shipper } from 'backend/seed/freightSteps';
import { press, reaches, renderScenes, toastIs } from '@/components/scenes.testing';
import { CommonWebView } from '@/components/web/CommonWebView';
import { CommonUtil } from '@/config/CommonUtil';
import { endLogin } from '@/network/loginSession';
import { forget } from '@/network/take';
import { lookAgain } from '@/network/unseenChange';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { logInAs } from '@/stores/account/logIn.testing';
import { AuthStore } from '@/stores/certification/AuthStore';
import { WayBillProgress } from './progress/WayBillProgress';
import { ReturnOrderEdit } from './receipt/ReturnOrderEdit';
import { ReturnOrderListTab } from './receipt/ReturnOrderListTab';
import { WayBillDetail } from './WayBillDetail';
import { WayBillListTab } from './WayBillListTab';
import { WaybillTrack } from './WaybillTrack';

const [S, C] = ['13800000001', '13800000002'];

const screens = {
  WayBillListTab,
  WayBillDetail,
  WayBillProgress,
  WaybillTrack,
  ReturnOrderListTab,
  ReturnOrderEdit,
};

/** A new waybill of S and C, signed for at 29.5 of 30 tons and so the first of its lists. */
async function start(phone: string, open: (consignmentId: string) => void, limits = {}) {
  const platform = connectPlatform();
  const { id } = sendDriver(platform, acceptedOrder(platform, shipper, carrier, 30, 100), 30, 77);
  platform.driver({ to: 'acceptance', signed: 29.5 });
  platform.settings.changeAccount(phone, { limits });
  await logInAs(phone);
  Actions.reset('MainScreen');
  open(id);
  renderScenes(screens);
  return { ...platform, waybill: () => waybillWith(platform.documents, id) };
}

const openReceipts = (orderIdentity: 'carrier' | 'shipper') => () =>
  Actions.open('ReturnOrderListTab', { status: 'unconfirmed', title: '未确认', orderIdentity });

afterEach(() =>
  act(() => {
    Toast.hide();
    endLogin();
  }),
);

test('a shipper sees no prices, hands a waybill to the evaluation, and tells the opener when it leaves', async () => {
  const refreshData = jest.fn();
  const { waybill } = await start(S, () =>
    Actions.open('WayBillListTab', { status: 'acceptance', orderIdentity: 'shipper', refreshData }),
  );
  await press('待评价');
  expect([Actions.currentScene, CommonUtil.ConsignmentId]).toEqual(['EvaluateTab', waybill().id]);
  act(() => Actions.pop());
  expect(screen.queryByText('77')).toBeNull();
  fireEvent.press(screen.getByLabelText('返回'));
  expect(refreshData).toHaveBeenCalledTimes(1);
});

test.each([
  ['a shipper', S, false],
  ['a carrier', C, true],
])('a list that opened before it was known to be that of %s', async (_, phone, showsPrice) => {
  await start(phone, () => {
    forget('certification');
    Actions.open('WayBillListTab', { status: 'acceptance', orderIdentity: 'none' });
  });
  await screen.findAllByText(/^提货:/);
  expect(screen.queryByText('77')).toBeNull();
  await act(() => AuthStore.getAuthInfo());
  expect(screen.queryByText('77') !== null).toBe(showsPrice);
});

test('a carrier goes from its list to the detail, and on to the track', async () => {
  const { waybill, handle } = await start(C, () =>
    Actions.open('WayBillListTab', { status: 'acceptance', orderIdentity: 'carrier' }),
  );
  await screen.findByText('77');
  expect(screen.queryByText('待评价')).toBeNull();
  await press(/^提货:/);
  await screen.findByText(waybill().billCode);
  await screen.findByText('查看电子合同');
  await press('运单轨迹');
  const { url } = await waitFor(() => screen.UNSAFE_getByType(CommonWebView).props);
  expect(url).toMatch(/\?consignmentId=waybill-\d+&token=\w+&isApp=true&ak=local-map-key$/);
  expect(await (await handle(new Request(url))).text()).toContain(waybill().truck.plateNumber);
});

test('a detail that fails to load offers another try', async () => {
  const { faults, waybill } = await start(C, () => {});
  faults.set({ on: 'Consignment/GetDetail', times: 1, answer: { status: 502, body: '' } });
  act(() => Actions.open('WayBillDetail', { consignmentId: waybill().id }));
  await press('重试');
  await screen.findByText(waybill().billCode);
});

test('a detail that looks again by itself tells of nothing that it fails to read', async () => {
  const { faults, queriesOf } = await start(C, (consignmentId) => Actions.open('WayBillDetail', { consignmentId }));
  await screen.findByText('查看电子合同');
  for (const on of ['GetTransportFeeRelationList', 'FileShowBySysCode'])
    faults.set({ on, answer: { status: 502, body: '' } });
  act(lookAgain);
  await waitFor(() => expect(queriesOf('FileShowBySysCode')).toHaveLength(2));
  await act(async () => {});
  expect(Toast.current?.kind).not.toBe('fail');
});

test('a shipper confirms a receipt as it is stored', async () => {
  const { waybill } = await start(S, openReceipts('shipper'));
  const { nodes } = waybill();
  await press(/^提货:/, '确认', '确定');
  await reaches('ReturnOrderListTab');
  expect(waybill()).toMatchObject({ nodes, receipt: { status: 'shipperConfirm' } });
});

test('the timeline shows before the stored nodes have come; a press waits for them', async () => {
  const { waybill, faults } = await start(S, openReceipts('shipper'));
  const release = faults.holdUp('GetTransportInfo');
  await press(/^提货:/);
  await screen.findByText(/29\.5/);
  await press('确认');
  await act(async () => release());
  await press('确定');
  await reaches('ReturnOrderListTab');
  expect(waybill().receipt?.status).toBe('shipperConfirm');
});

test.each([
  ['looks again', 0, () => act(lookAgain)],
  ['lacks the nodes at a press', 1, () => press('确认', '确定')],
] as const)('a receipt that was corrected before the screen %s is confirmed as it shows by then', async (...row) => {
  const [, failures, notice] = row;
  const { waybill, documents, faults } = await start(S, openReceipts('shipper'));
  if (failures) faults.set({ on: 'GetTransportInfo', times: failures, answer: { status: 502, body: '' } });
  await press(/^提货:/);
  await screen.findByText(/29\.5/);
  const { nodes } = waybill();
  const corrected = { ...nodes, acceptance: { ...nodes!.acceptance!, amount: 28, tons: 28 } };
  waybillsOf(documents).put({ ...waybill(), nodes: corrected });
  await notice();
  await screen.findByText(/28吨/);
  await press('确认', '确定');
  await reaches('ReturnOrderListTab');
  expect(waybill()).toMatchObject({ nodes: corrected, receipt: { status: 'shipperConfirm' } });
});

test.each([
  ['the correction', { tons: 29, amount: 29 }, '08:00:00', true],
  ['another weight', { tons: 28, amount: 29 }, '08:00', false],
  ['another number of pieces', { tons: 29, amount: 28 }, '08:00', false],
  ['another time of leaving the works', { tons: 29, amount: 29 }, '09:00', false],
])('a lost correction where a colleague has confirmed %s', async (...row) => {
  const [, signed, leftAt, isSubmitted] = row;
  const { waybill, documents, faults } = await start(C, openReceipts('carrier'));
  const change = (changes: object) => waybillsOf(documents).put({ ...waybill(), ...changes });
  change({ driverDeliveryTime: '2026-01-05 08:00' });
  await press(/^提货:/, '编辑');
  fireEvent.changeText(await screen.findByDisplayValue('29.5'), '29');
  const { nodes, receipt } = waybill();
  change({
    driverDeliveryTime: `2026-01-05 ${leftAt}`,
    nodes: { ...nodes, acceptance: { ...nodes?.acceptance, ...signed } },
    receipt: { ...receipt, status: 'carrierSended' },
  });
  faults.set({ on: 'UpdateStatusToCarrierConfirm', times: 1, answer: 'no connection' });
  await press('确认', '确定');
  await toastIs(isSubmitted ? '提交成功' : '提交结果未知，可能已成功，请先核实');
  expect(Actions.currentScene).toBe(isSubmitted ? 'ReturnOrderListTab' : 'ReturnOrderEdit');
});

test('a confirmation that the server has not carried out is told', async () => {
  const { faults } = await start(S, openReceipts('shipper'));
  faults.answerNext('UpdateStatusToShipperConfirm', false);
  await press(/^提货:/, '确认', '确定');
  await toastIs('操作未成功，请刷新后重试');
  expect(Actions.currentScene).toBe('WayBillProgress');
});

test('a carrier refuses a receipt with its reasons', async () => {
  const { waybill } = await start(C, openReceipts('carrier'));
  await press(/^提货:/, '拒绝', '确定', '数据有误');
  fireEvent.changeText(screen.getByPlaceholderText('请输入备注'), '，重拍');
  await press('确定');
  await reaches('ReturnOrderListTab');
  expect(waybill().receipt).toMatchObject({ status: 'carrierRefused', reason: '数据有误，重拍' });
});

test('a carrier corrects a receipt; a removed picture is deleted only after the confirmation', async () => {
  const { waybill, documents } = await start(C, openReceipts('carrier'));
  const [picture = ''] = waybill().nodes?.onRoad?.pictures ?? [];
  await press(/^提货:/, '编辑');
  fireEvent.changeText(await screen.findByDisplayValue('29.5'), '29');
  await act(async () => void fireEvent.press(screen.getAllByLabelText(/^删除/)[0]!));
  expect(filesOf(documents).get(picture)).toBeDefined();
  await press('确认', '确定');
  await reaches('ReturnOrderListTab');
  expect(waybill()).toMatchObject({
    receipt: { status: 'carrierSended' },
    nodes: { onRoad: { amount: 30, pictures: [] }, acceptance: { amount: 29, tons: 29 } },
  });
  await waitFor(() => expect(filesOf(documents).get(picture)).toBeUndefined());
});

test.each([['编辑'], ['确认', '确定']])('%s needs the right to confirm', async (...buttons) => {
  await start(C, openReceipts('carrier'), { 'ReceiptLimit.UpdateStatusToCarrierConfirm': false });
  await press(/^提货:/, ...buttons);
  await screen.findByText('你没有权限确认回单');
  expect(Actions.currentScene).toBe('WayBillProgress');
});

test.each([
  [C, { receiptStatus: 'shipperRefused' }, true],
  [C, { receiptStatus: 'carrierSended' }, false],
  [S, { receiptStatus: 'shipperRefused' }, false],
  [S, { receiptStatus: 'driverSended', isChecking: true }, false],
  [S, { receiptStatus: 'driverSended', isFromReturnbill: false }, false],
] as const)('%s may answer a receipt %j: %s', async (phone, receipt, hasButtons) => {
  await start(phone, (consignmentId) =>
    Actions.open('WayBillProgress', { consignmentId, isFromReturnbill: true, ...receipt }),
  );
  await screen.findByText('已派车');
  expect(screen.queryByText('编辑') !== null).toBe(hasButtons);
});
