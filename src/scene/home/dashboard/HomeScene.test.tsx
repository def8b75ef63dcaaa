/*
 * Runs the home dashboard against a backend in the same process and checks its tiles, counts and
 * receipts for several kinds of account. Each test logs in through `open`, then presses tiles,
 * sends app events or makes the backend fail, and reads the result from the screen, the router's
 * stack, the toast or the statistics store. Router, toast, login and store are shared by the whole
 * app, so `open` puts the first three in order before it renders.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { connectPlatform } from 'backend/inProcess';
import { acceptedOrder, carrier, sendDriver, shipper } from 'backend/seed/freightSteps';
import { ModalLayer } from '@/components/modal/ModalLayer';
import { endLogin } from '@/network/loginSession';
import { forget } from '@/network/take';
import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { BillReview } from '@/services/facades';
import { logInAs } from '@/stores/account/logIn.testing';
import { HomeStatisticsStore } from '@/stores/home/HomeStatisticsStore';
import { HomeScene } from './HomeScene';

const platform = connectPlatform();

/**
 * The order matters: the former login ends before the next begins, and the toast is hidden after
 * logging in, so that one found later comes from the page or the test's own steps.
 */
async function open(phone: string) {
  endLogin();
  Actions.reset('MainScreen');
  await logInAs(phone);
  Toast.hide();
  render(
    <ModalLayer>
      <HomeScene />
    </ModalLayer>,
  );
  // Lets effects and answers that are already there settle within `act`. Slower answers still need
  // `waitFor` in the test.
  await act(async () => {});
}

/**
 * Matches only the beginning, since a tile's name goes on with its count: `待接单` finds `待接单0 单`.
 */
const tile = (title: string) => screen.getByRole('button', { name: new RegExp(`^${title}`) });

// `closed` is the title of the one greyed tile, or undefined where the user may open them all.
// `side` is what the list must be told about the user.
test.each([
  ['a shipper', '13800000001', false, '司机预付', { isDoubleRole: false, orderIdentity: 'shipper' }],
  ['a carrier', '13800000002', true, '开票申请', { isDoubleRole: false, orderIdentity: 'carrier' }],
  ['who is both', '13800000003', true, undefined, { isDoubleRole: true, orderIdentity: 'none' }],
])('%s has their own tiles, and lists from their side', async (_, phone, hasFleet, closed, side) => {
  await open(phone);
  expect(!!screen.queryByText('车辆管理')).toBe(hasFleet);
  // Comparing the whole list proves both that the expected tile is closed and that no other is.
  expect(screen.queryAllByRole('button', { disabled: true, name: /暂无权限/ })).toEqual(closed ? [tile(closed)] : []);
  fireEvent.press(tile('运输中'));
  expect(Actions.stack.at(-1)).toMatchObject({
    key: 'WayBillListTab',
    props: { title: '运输中', status: 'onRoad', ...side },
  });
});

test.each([
  ['a change elsewhere', false],
  ['one whose answer was lost', true],
])('counts anew when the tab shows after %s', async (_, isLost) => {
  await open('13800000002');
  const order = acceptedOrder(platform, shipper, carrier, 30, 100);
  const waybill = sendDriver(platform, order, 10, 90);
  // Brings the new waybill into the counts, so the number read below is above zero and can fall by
  // one.
  act(() => AppEventBus.emit(AppEvent.foreground));
  await waitFor(() => expect(HomeStatisticsStore.consignmentWaitAcceptCount).toBeGreaterThan(0));
  const waiting = HomeStatisticsStore.consignmentWaitAcceptCount!;
  const revoke = 'UpdateStatusToCarrierBackout';
  // The backend carries out the change but its answer is cut off. The caller sees a failure
  // although the count has changed.
  if (isLost) platform.faults.set({ on: revoke, times: 1, answer: 'cut off', carriedOut: true });
  const reason = '重复派车';
  const { updateStatusToCarrierBackout } = BillReview.getConsignmentService();
  // The lost answer rejects the call, which is expected here and must not end the test.
  await act(() => updateStatusToCarrierBackout({ reason, consignmentId: waybill.id }).catch(() => {}));
  // The dashboard only notes a change and counts when the tab changes. With 3 waiting before, the
  // tile must now say 2.
  act(() => AppEventBus.emit(AppEvent.tabChange));
  await waitFor(() => expect(tile('待接单')).toHaveTextContent(`待接单${waiting - 1} 单`));
});

test('counts anew when the app comes back, keeps its counts when it cannot, and forgets them at logout', async () => {
  await open('13800000002');
  await waitFor(() => expect(HomeStatisticsStore.carCount).toBeGreaterThan(0));
  const { carCount, consignmentWaitAcceptCount: waiting } = HomeStatisticsStore;
  // One more waybill waits, while the request for the basic totals fails. The waiting count must
  // rise by one and the car count stay, so one failed request may not spoil the others.
  sendDriver(platform, acceptedOrder(platform, shipper, carrier, 30, 100), 10, 90);
  const mend = platform.faults.set({ on: 'GetBasicTotal', answer: 'no connection' });
  act(() => AppEventBus.emit(AppEvent.foreground));
  await waitFor(() => expect(tile('待接单')).toHaveTextContent(`待接单${waiting! + 1} 单`));
  expect(HomeStatisticsStore.carCount).toBe(carCount);
  // Takes the fault away before logging out, so the empty counters below are the work of the
  // logout alone.
  mend();
  act(() => endLogin());
  expect(HomeStatisticsStore).toMatchObject({ carCount: undefined, consignmentWaitAcceptCount: undefined });
});

test('a receipt leads to its waybill, and stands under its own status alone', async () => {
  const items = [{ consignmentId: 'w', plateNumberAll: '川A10001', carrierContacts: '陈师傅', authStatus: 'checking' }];
  // Set before `open`, because the receipts are asked for as soon as the page is rendered.
  platform.faults.answerNext('GetReceiptList', { items });
  await open('13800000001');
  fireEvent.press(await screen.findByText('川A10001，陈师傅提交了回单'));
  expect(Actions.stack.at(-1)).toMatchObject({
    key: 'WayBillProgress',
    props: { consignmentId: 'w', isChecking: true },
  });
  // Holds back the answer for the second tab. The first tab's receipt must vanish at once, not
  // when the new rows arrive.
  const goOn = platform.faults.holdUp('GetReceiptList');
  fireEvent.press(screen.getByRole('tab', { name: '已完成' }));
  expect(screen.queryByText(/提交了回单/)).toBeNull();
  // Releases the answer inside `act`, so the update it causes still belongs to this test.
  await act(async () => goOn());
});

test('a driver is not counted for, and is stopped at the gate', async () => {
  await open('13800000005');
  // Merely opening the page must not complain to a driver. The refusal comes with the press below,
  // and the route stays where it was.
  expect(Toast.current).toBeUndefined();
  fireEvent.press(tile('司机结算'));
  expect([Actions.currentScene, Toast.current?.text]).toEqual(['MainScreen', '司机账号无法查看相关信息!']);
  expect(tile('待接单')).toHaveTextContent('待接单0 单');
  act(() => endLogin());
  expect(tile('待接单')).toHaveTextContent('待接单0 单');
});

test.each([
  ['运输中', 'WayBillListTab'],
  ['共', 'ReturnOrderListTab'],
])('%s opens its list before the certification is known', async (name, scene) => {
  await open('13800000001');
  // These tiles open without asking the enterprise gate, so a certification that isn't known yet
  // must not hold them up.
  forget('certification');
  fireEvent.press(tile(name));
  expect(Actions.currentScene).toBe(scene);
});
