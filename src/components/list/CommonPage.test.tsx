import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { RowType } from 'kiv-app-basic-module/RowType';
import { CommonPage } from './CommonPage';
import type { PageSection } from './PageSection';

const press = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)));
const layOut = () =>
  fireEvent(screen.getByTestId('tab-pages'), 'layout', { nativeEvent: { layout: { width: 390, height: 700 } } });

describe('CommonPage', () => {
  it('draws its sections in their order, and nothing for an empty one', () => {
    const custom = (text: string): PageSection => ({ custom: { view: () => <Text>{text}</Text> } });
    render(<CommonPage data={[custom('甲'), {}, custom('乙')]} />);
    expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual(['甲', '乙']);
  });

  it('searches the list from its own box and from a search bar', () => {
    const requestApi = jest.fn();
    render(
      <CommonPage
        data={[
          { search: {} },
          { list: { requestApi, renderItem: () => null, isShowSearch: true, placeholder: '姓名' } },
        ]}
      />,
    );
    for (const [placeholder, text] of [
      ['姓名', '张'],
      ['请输入关键词进行搜索', '李'],
    ] as const) {
      const box = screen.getByPlaceholderText(placeholder);
      fireEvent.changeText(box, text);
      fireEvent(box, 'submitEditing');
    }
    expect(requestApi.mock.calls.map(([queryKey, page]) => [queryKey, page])).toEqual([
      ['', 0],
      ['张', 0],
      ['李', 0],
    ]);
  });

  it('gives each tab a list of its own, whose rows carry the fields of the tab', () => {
    const requestApi = jest.fn((_route, _key, _page, success) => success([{ id: 1, title: '发票 1' }], 10));
    const renderItem = (row: { title: string; status?: string }) => <Text>{`${row.title} ${row.status}`}</Text>;
    const route = { requestApi, renderItem };
    const all = { ...route, key: 'all', title: '全部', status: 'any' };
    const paid = { ...route, key: 'paid', title: '已付', status: 'paid' };
    render(<CommonPage data={[{ tab: { routes: [all, paid] } }]} />);
    layOut();
    expect(screen.getByText('发票 1 any')).toBeTruthy();
    fireEvent.press(screen.getByText('已付'));
    expect(screen.getByText('发票 1 paid')).toBeTruthy();
    expect(requestApi.mock.calls.map(([tab, key, page]) => [tab, key, page])).toEqual([
      [all, '', 0],
      [paid, '', 0],
    ]);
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
