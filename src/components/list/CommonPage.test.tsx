import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { RowType } from 'kiv-app-basic-module/RowType';
import { isQuiet } from '@/network/quietly';
import { AppEventBus } from '@/platform/AppEventBus';
import { CommonPage } from './CommonPage';
import type { PageSection } from './PageSection';
import { pagedList, type ListQuery } from './TabPagedList';

const press = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)));
const layOut = () =>
  fireEvent(screen.getByTestId('tab-pages'), 'layout', { nativeEvent: { layout: { width: 390, height: 700 } } });

describe('CommonPage', () => {
  it('draws its sections in their order, and nothing for an empty one', () => {
    const custom = (text: string): PageSection => ({ custom: { view: () => <Text>{text}</Text> } });
    render(<CommonPage data={[custom('甲'), {}, custom('乙')]} />);
    expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual(['甲', '乙']);
  });

  it('says that there is nothing when it is left without a tab', () => {
    render(<CommonPage data={[{ tab: { routes: [] } }]} />);
    expect(screen.getByText('暂无数据')).toBeOnTheScreen();
  });

  it('searches the list from its own box and from a search bar', async () => {
    const requestApi = jest.fn(async (_: ListQuery) => null);
    const list = { requestApi, renderItem: () => null, placeholder: '姓名' };
    render(<CommonPage data={[{ search: {} }, { list }]} />);
    for (const [placeholder, text] of [
      ['姓名', '张'],
      ['请输入关键词进行搜索', '李'],
    ] as const) {
      const box = screen.getByPlaceholderText(placeholder);
      fireEvent.changeText(box, text);
      await act(async () => fireEvent(box, 'submitEditing'));
    }
    expect(requestApi.mock.calls.map(([{ queryKey }]) => queryKey)).toEqual(['', '张', '李']);
  });

  it('gives each tab a list of its own; a row loads it anew, and the others once they show, as an event does', async () => {
    const asked: string[] = [];
    const tab = (key: string) => ({
      key,
      title: key,
      ...pagedList({
        requestApi: async () => ({ items: [{ name: `${key} ${asked.push(key)}` }] }),
        renderItem: ({ name }, { onRefresh }) => <Text onPress={onRefresh}>{name}</Text>,
      }),
    });
    render(<CommonPage data={[{ tab: { routes: ['全部', '已付', '未付'].map(tab) } }]} />);
    await act(async () => layOut());
    await press('已付');
    await press('已付 2');
    await waitFor(() => expect(asked).toEqual(['全部', '已付', '已付']));
    await press('全部');
    await waitFor(() => expect(asked).toEqual(['全部', '已付', '已付', '全部']));
    await act(async () => AppEventBus.emit('updateList'));
    await waitFor(() => expect(asked).toEqual(['全部', '已付', '已付', '全部', '全部']));
    await press('已付');
    await waitFor(() => expect(asked).toEqual(['全部', '已付', '已付', '全部', '全部', '已付']));
  });

  it('keeps its rows when an answer has no page', async () => {
    const answers = [{ items: [{ name: '计划' }] }, null];
    const list = pagedList({
      requestApi: async () => answers.shift(),
      renderItem: ({ name }) => <Text>{name}</Text>,
    });
    render(<CommonPage data={[{ list }]} />);
    await screen.findByText('计划');
    await act(async () => AppEventBus.emit('updateList'));
    await waitFor(() => expect(answers).toEqual([]));
    expect(screen.getByText('计划')).toBeOnTheScreen();
  });

  it('tells of no failure when a row that has changed something loads it anew: the user reads of the success', async () => {
    const tones: boolean[] = [];
    const list = pagedList({
      requestApi: async () => ({ items: [{ name: `计划 ${tones.push(isQuiet())}` }] }),
      renderItem: ({ name }, { onRefresh }) => <Text onPress={onRefresh}>{name}</Text>,
    });
    render(<CommonPage data={[{ list }]} />);
    await screen.findByText('计划 1');
    await press('计划 1');
    expect(tones).toEqual([false, true]);
  });

  it('loads anew when its filter changes', async () => {
    const requestApi = jest.fn(async () => null);
    const page = (filter: string) => <CommonPage data={[{ list: { requestApi, renderItem: () => null, filter } }]} />;
    render(page('all'));
    for (const filter of ['all', 'paid']) await act(async () => screen.rerender(page(filter)));
    expect(requestApi).toHaveBeenCalledTimes(2);
  });

  it.each([
    ['the form is incomplete', '', true, 0],
    ['the page refuses', '100', false, 0],
    ['both agree', '100', true, 1],
  ])('sends when both the form and the page agree: %s', async (_, value, isCanRequest, times) => {
    const requestPromise = jest.fn();
    const data = [{ rowType: RowType.RowInput, name: 'money', label: '金额', initValue: value, isRequired: true }];
    render(
      <CommonPage
        data={[{ row: { data } }, { btn: { text: '支付', isCanRequest: () => isCanRequest, requestPromise } }]}
      />,
    );
    await press('支付');
    expect(requestPromise).toHaveBeenCalledTimes(times);
  });

  it('never sends from a page without a form', async () => {
    const requestPromise = jest.fn();
    render(<CommonPage data={[{ btn: { text: '支付', requestPromise } }]} />);
    await press('支付');
    expect(requestPromise).not.toHaveBeenCalled();
  });
});
