import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { connectPlatform } from 'backend/inProcess';
import { both, draft } from 'backend/seed/freightSteps';
import { renderScenes, start, takeTime, tap } from '@/components/scenes.testing';
import { endLogin } from '@/network/loginSession';
import { Actions } from '@/platform/router';
import { logInAs } from '@/stores/account/logIn.testing';
import { HomeScene } from './dashboard/HomeScene';
import { OrderSourceList } from './plans/OrderSourceList';

jest.mock('@/platform/theme', () => ({ ...jest.requireActual('@/platform/theme'), isTemplateTwo: true }));

const platform = connectPlatform();

beforeEach(async () => {
  takeTime();
  endLogin();
  await logInAs('13800000003');
  Actions.reset('MainScreen');
});

test('the icons of the dashboard lead to their lists', async () => {
  renderScenes({ MainScreen: HomeScene });
  await screen.findByText('车辆管理');
  for (const [title, key, props = {}] of [
    ['司机管理', 'DriverScene'],
    ['已完成', 'ReturnOrderListTab', { status: 'finish', isDoubleRole: true }],
    ['已签收', 'WayBillListTab', { status: 'acceptance', isDoubleRole: true }],
    ['司机预付', 'SupplementList'],
    ['协助处理', 'ExceptionTabs'],
  ] as const) {
    await tap(title);
    expect(Actions.stack.at(-1)).toMatchObject({ key, props });
    await start(() => Actions.pop());
  }
});

test('the search of the plans holds through a choice, and another way begins with those in progress', async () => {
  const { billCode } = draft(platform, both, 'bidding', 30);
  renderScenes({ MainScreen: OrderSourceList });
  const box = screen.getByPlaceholderText('请输入关键字进行搜索');
  fireEvent.changeText(box, billCode);
  fireEvent(box, 'submitEditing');
  await tap('进行中');
  await tap('已结束', 'radio');
  await screen.findByText('暂无数据');

  await tap('全部计划');
  await tap('承运竞标', 'radio');
  await waitFor(() => expect(screen.getByText(/JH\d+/)).toHaveTextContent(new RegExp(billCode)));
  screen.getByRole('button', { name: '进行中' });
});
