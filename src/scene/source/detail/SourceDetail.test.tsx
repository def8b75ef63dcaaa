import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { connectPlatform } from 'backend/inProcess';
import { plansOf } from 'backend/model/freight/documents';
import { both, carrier, draft, sendDriver, waitingOrder } from 'backend/seed/freightSteps';
import { runInAction } from 'mobx';
import { isClosed, isGone, showScene, tap } from '@/components/scenes.testing';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { text } from '@/i18n/TranslateFactory';
import { AppEventBus } from '@/platform/AppEventBus';
import type { SourceOrderDetail } from '@/services/bill/sourceOrder';
import { logInAs } from '@/stores/account/logIn.testing';
import { getBottomBtn } from './detailActions';
import { SourceDetail } from './SourceDetail';

const platform = connectPlatform();

beforeAll(() => logInAs('13800000003'));

test.each<[Partial<SourceOrderDetail>, string, boolean?]>([
  [{ runStatus: 'unpublished', assignMode: 'delegate', isAllowFinish: false }, '删除 发布计划'],
  [{ runStatus: 'toCarrier', assignMode: 'assign' }, '完结 自选承运商'],
  [{ runStatus: 'toCarrier', assignMode: 'assign', vehiclesType: 'drone' }, ''],
  [{ runStatus: 'bidding', assignMode: 'bidding' }, '关闭竞标 完结 竞标池'],
  [{ runStatus: 'bidding', assignMode: 'bidding' }, '关闭竞标 完结', true],
  [{ runStatus: 'biddingClose', assignMode: 'bidding' }, '公开竞标 完结 竞标池', true],
  [{ runStatus: 'toDriver', assignMode: 'driver' }, '完结 自选司机'],
  [{ runStatus: 'finish', assignMode: 'driver', isAllowFinish: false }, ''],
  [{ runStatus: 'scramble', assignMode: 'scramble' }, '完结 关闭抢单'],
  [{ runStatus: 'scrambleClose', assignMode: 'scramble' }, '完结 公开抢单'],
  [{ runStatus: 'scrambleEnd', assignMode: 'scramble' }, ''],
  [{ runStatus: 'accepted', assignMode: 'delegate' }, ''],
])('below %j stand: %s', (...[plan, buttons, areBidsSecret]) => {
  runInAction(() => (BusinessSettingStore.storeObj.isOpenScramblePrivacy = areBidsSecret === true));
  const shown = getBottomBtn({ id: '1', isAllowFinish: true, ...plan });
  expect(shown.map((action) => text(action.text)).join(' ')).toBe(buttons);
});

test('a plan shows its orders as they come, and is finished after a question', async () => {
  const plan = draft(platform, both, 'assign', 100);
  waitingOrder(platform, plan, carrier, 60, 100);
  showScene(<SourceDetail orderId={plan.id} sourceOrderTrend="carrierOrder" />);
  await screen.findByText('60 吨');
  await screen.findByText('已指派承运单');

  waitingOrder(platform, plan, carrier, 15, 100);
  act(() => AppEventBus.emit('updateSourceDetail'));
  await screen.findByText('15 吨');

  await tap('完结');
  await tap('确定');
  await isGone('完结');
  expect(screen.queryByText('自选承运商')).toBeNull();
});

test('a plan that could not be fetched offers another try', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { id } = draft(platform, both, 'assign', 100);
  platform.faults.set({ on: 'SourceOrder/GetDetail', times: 1, answer: { status: 500 } });
  showScene(<SourceDetail orderId={id} sourceOrderTrend="carrierOrder" />);
  fireEvent.press(await screen.findByRole('button', { name: /重试|重新/ }));
  await screen.findByText('发布计划');
});

test('who only looks on sees the waybills and no buttons', async () => {
  const plan = draft(platform, both, 'driver', 100);
  const { billCode } = sendDriver(platform, plan, 10, 60);
  showScene(<SourceDetail orderId={plan.id} sourceOrderTrend="consignment" isShowBtn={false} />);
  await screen.findByText(billCode);
  await screen.findByText('已调度运单');
  expect(screen.queryByText('完结')).toBeNull();
});

test('a deleted draft closes its screen and tells its list', async () => {
  const { id } = draft(platform, both, 'assign', 100);
  const refresh = jest.fn();
  showScene(<SourceDetail orderId={id} sourceOrderTrend="carrierOrder" sourceListRefresh={refresh} />);
  await screen.findByText('删除');
  await tap('删除');
  await waitFor(() => expect(isClosed()).toBe(true));
  expect([plansOf(platform.documents).get(id)?.state, refresh.mock.calls.length]).toEqual(['deleted', 1]);
});
