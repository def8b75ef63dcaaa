/*
 * Exercises the controls that stand above a list: a filter menu with its bell, a pair of tabs,
 * sort buttons and a search bar. The filter tests share a small screen that remembers which menu
 * is open and passes a choice from the panel back to the title row. The bell test also writes
 * app-wide state (scene, account kind, token, toast), so each of its cases sets what it depends on
 * before rendering.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { useRef, useState } from 'react';
import { GlobalData } from '@/config/settings/GlobalData';
import { ApiTokenService } from '@/network/ApiTokenService';
import { learn } from '@/network/take';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { MessageStore } from '@/stores/message/MessageStore';
import { ClickToSort } from './ClickToSort';
import { FilterContent, TopMenu, type TopMenuHandle } from './FilterHeader';
import { SearchHeaderBar } from './SearchHeaderBar';
import { TabSwitchHeader } from './TabSwitchHeader';

/**
 * `getByText` throws unless exactly one element matches, so each press also asserts that the text
 * is on screen once.
 */
const press = (text: string) => fireEvent.press(screen.getByText(text));

describe('the head of a list', () => {
  // The first menu has no entries, so the one the tests open has index 1, which is the number they
  // expect in the callbacks.
  const menus = [
    { selectedIndex: 0, data: [] },
    { selectedIndex: 0, data: [{ title: '全部' }, { title: '竞标' }] },
  ];
  // Created once for the whole block and not per test, so calls can add up from one test to the
  // next.
  const onTabSelect = jest.fn();
  const onSelectMenu = jest.fn();

  function Screen({ disable }: { disable?: boolean }) {
    // The open menu's index lives here: the title row reports it, or null for closed, and the
    // panel is visible while it isn't null. A choice closes the panel and returns to the title row
    // through this ref.
    const header = useRef<TopMenuHandle>(null);
    const [open, setOpen] = useState<number | null>(null);
    return (
      <>
        <TopMenu
          ref={header}
          config={menus}
          disable={disable}
          onTabSelect={(menu) => {
            onTabSelect(menu);
            setOpen(menu);
          }}
          onSelectMenu={onSelectMenu}
        />
        <FilterContent
          visible={open !== null}
          data={menus}
          selectedIndex={open}
          subselected={[0, 0]}
          onSelect={(menu, index, item) => {
            setOpen(null);
            header.current?.onFilterSelect(menu, index, item);
          }}
          onClose={() => setOpen(null)}
        />
      </>
    );
  }

  it('shows what was chosen', () => {
    render(<Screen />);
    press('全部');
    press('竞标');
    expect(onSelectMenu).toHaveBeenCalledWith(1, 1, { title: '竞标' });
    // This also shows that the panel has closed: a listed entry beside the new title would be a
    // second match and make `getByText` throw.
    expect(screen.getByText('竞标')).toBeTruthy();
    expect(screen.queryByText('全部')).toBeNull();
  });

  it('closes an open menu on a second touch', () => {
    render(<Screen />);
    // Looked up before the menu opens, because the open panel can list the same text and
    // `getByText` accepts only one match.
    const title = screen.getByText('全部');
    fireEvent.press(title);
    fireEvent.press(title);
    // Only the last two calls count, as the mock may still hold those of the test before.
    expect(onTabSelect.mock.calls.slice(-2)).toEqual([[1], [null]]);
  });

  it.each([
    ['a driver', true, 'T', undefined, '司机账号无法查看相关信息!'],
    ['somebody who is logged in', false, 'T', 'MessageScene', undefined],
    ['anybody else', false, '', 'LoginScreen', undefined],
  ])('leads %s from the bell', (_, isDriver, token, scene, message) => {
    // Starting from a known scene lets a case without a target expect 'MainScreen', meaning that
    // the bell led nowhere.
    act(() => Actions.reset('MainScreen'));
    GlobalData.setIsDriverAccount(isDriver);
    ApiTokenService.setToken(token);
    learn('account');
    // Clears a toast left by an earlier case, which would otherwise be read as this one's message.
    runInAction(() => Toast.hide());
    render(<Screen disable />);
    press('全部');
    // With `disable` set, the touch on the title must not open the panel, so its second entry
    // stays absent.
    expect(screen.queryByText('竞标')).toBeNull();
    fireEvent.press(screen.getByLabelText('消息中心'));
    expect([Actions.currentScene, Toast.current?.text]).toEqual([scene ?? 'MainScreen', message]);
  });

  it('has a dot while messages are unread', () => {
    render(<Screen />);
    expect(screen.queryByTestId('unread')).toBeNull();
    // `act` lets the redraw caused by the store finish before the dot is looked for.
    act(() => MessageStore.addNews());
    expect(screen.getByTestId('unread')).toBeTruthy();
  });
});

it('changes to another tab, not to the one that is shown', () => {
  const onChangeTab = jest.fn();
  render(<TabSwitchHeader tabs={['进行中', '已结束']} onChangeTab={onChangeTab} />);
  // The first tab is shown at the start, so the four touches give: no call, 1, no call, 0.
  for (const tab of ['进行中', '已结束', '已结束', '进行中']) press(tab);
  expect(onChangeTab.mock.calls).toEqual([[1], [0]]);
});

it('sorts upwards, then downwards, then upwards again', () => {
  jest.useFakeTimers();
  const onClickSort = jest.fn();
  const sortTypeList = [
    { name: '按时间', asc: 'timeAsc', des: 'timeDesc' },
    { name: '按价格', asc: 'priceAsc', des: 'priceDesc' },
  ];
  render(<ClickToSort sortTypeList={sortTypeList} onClickSort={onClickSort} />);
  // Three touches on one name give ascending, descending, ascending; the fourth, on another name,
  // starts at ascending again.
  for (const name of ['按时间', '按时间', '按时间', '按价格']) {
    press(name);
    // Puts time between the touches, so that they don't count as one quick double tap.
    jest.advanceTimersByTime(1500);
  }
  expect(onClickSort.mock.calls.flat()).toEqual(['timeAsc', 'timeDesc', 'timeAsc', 'priceAsc']);
  jest.useRealTimers();
});

it('leaves the search to its owner, and clears without telling of a change', () => {
  const heard: unknown[] = [];
  render(
    <SearchHeaderBar
      changeText={(text) => heard.push(text)}
      clearText={() => heard.push('cleared')}
      search={() => heard.push('search')}
    />,
  );
  const box = screen.getByPlaceholderText('请输入车牌号搜索');
  // 21 characters, three times the seven of one plate, must reach the owner uncut.
  fireEvent.changeText(box, '沪A12345沪A12345沪A12345');
  // Both the keyboard's submit and the button are tried, yet a single 'search' is expected in the
  // end.
  fireEvent(box, 'submitEditing');
  press('搜索');
  fireEvent.press(screen.getByLabelText('删除'));
  expect(heard).toEqual(['沪A12345沪A12345沪A12345', 'search', 'cleared']);
  expect(box.props.value).toBe('');
});
