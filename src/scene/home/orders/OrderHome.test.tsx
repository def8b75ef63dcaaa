/*
 * Checks how choices pass from the heads to the lists, in both looks. The first test drives the
 * whole OrderHome with a logged-in account, its lists swapped for plain text that shows the
 * filters they receive. The second drives DropDownTabFilter alone with made-up tabs, inside the
 * ModalLayer in which its panels appear.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { useState } from 'react';
import { Text } from 'react-native';
import { connectPlatform } from 'backend/inProcess';
import { ModalLayer } from '@/components/modal/ModalLayer';
import { Actions } from '@/platform/router';
import { logInAs } from '@/stores/account/logIn.testing';
import { LoginStore } from '@/stores/account/LoginStore';
import { DropDownTabFilter } from '../heads/DropDownTabFilter';
import { firstChoice } from '../heads/tabChoice';
import { OrderHome } from './OrderHome';
import { orderTabs } from './orderTabs';

connectPlatform();

const press = (role: 'tab' | 'radio' | 'button', name: string) => fireEvent.press(screen.getByRole(role, { name }));

beforeAll(() => {
  Actions.reset('MainScreen');
  // The rows are shared module objects, so the replacement lasts for every test here. Each body
  // now prints its two filter values.
  for (const tab of orderTabs) tab.renderBody = ({ filter, filter2 }) => <Text>{`${filter} ${filter2}`}</Text>;
});

test("a tab's list gets its chips, begins with the first ones, and goes with its permission", async () => {
  await logInAs('13800000002');
  render(<OrderHome />);
  await waitFor(() => expect(screen.getAllByRole('tab')).toHaveLength(4));
  press('tab', '抢单');
  // The first press selects the tab, the second unfolds its chips.
  press('tab', '抢单');
  press('radio', '预约');
  press('radio', '按距离排序');
  screen.getByText('appointment distance');

  press('tab', '招标');
  // This tab's first chip has the value 0 and it has no second row, hence undefined.
  screen.getByText('0 undefined');
  press('tab', '抢单');
  // The earlier chips are forgotten on coming back, and the rows are folded again.
  screen.getByText('none none');
  expect(screen.queryByRole('radio')).toBeNull();

  // Withdraws the permission while its tab is open; the page must fall back to the first tab.
  act(() => runInAction(() => void (LoginStore.roleLimit = {})));
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('订单');
});

test('in the second look a choice sets back the selectors behind it', async () => {
  const chips = (...labels: string[]) => labels.map((label) => ({ label, value: label }));
  const grabs = { key: 0, label: '抢单', filter: chips('全部', '预约'), filter2: chips('时间', '距离') };
  function Head() {
    const [choice, onChage] = useState(firstChoice(grabs));
    return <DropDownTabFilter tabs={[grabs, { key: 1, label: '历史' }]} {...{ choice, onChage }} />;
  }
  render(
    <ModalLayer>
      <Head />
    </ModalLayer>,
  );
  // Opens a selector by the label it shows now, picks a chip, then compares all buttons in order,
  // so one too many or too few fails as well.
  const choose = (selector: string, chip: string, shown: string[]) => {
    press('button', selector);
    press('radio', chip);
    expect(screen.getAllByRole('button')).toEqual(shown.map((name) => screen.getByRole('button', { name })));
  };
  choose('时间', '距离', ['抢单', '全部', '距离']);
  choose('全部', '预约', ['抢单', '预约', '时间']);
  choose('抢单', '历史', ['历史']);
});
