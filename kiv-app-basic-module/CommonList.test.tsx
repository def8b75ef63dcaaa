/*
 * Checks how the list loads pages, redraws rows, reports failures and searches. No server is
 * involved: `showList` collects each request that the list makes, and a test settles the latest
 * one with `answer` or `fail`. Until then the request stays open, which lets the tests look at the
 * moments in between.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text } from 'react-native';
import { CommonList, type CommonListProps } from './CommonList';
import type { PageRequest } from './CommonListController';

interface Waybill {
  id: number;
  code: string;
}

const SIZE = 5;
/**
 * Ids run on across pages: page 1 holds 5 to 9, with the codes YD10 to YD14.
 */
const pageOf = (page: number, count = SIZE): Waybill[] =>
  Array.from({ length: count }, (_, index) => ({ id: page * SIZE + index, code: `YD${page}${index}` }));

/**
 * The props of a test come last and can replace any default. `draw` writes the index before the
 * code, so a test sees both a row's place and how often it was drawn.
 */
function showList(props: Partial<CommonListProps<Waybill>> = {}) {
  const requests: PageRequest<Waybill>[] = [];
  const draw = jest.fn(({ item, index }: { item: Waybill; index: number }) => <Text>{`${index} ${item.code}`}</Text>);
  const list = createRef<CommonList<Waybill>>();
  render(
    <CommonList<Waybill>
      ref={list}
      testID="list"
      onFetch={(request) => void requests.push(request)}
      renderItem={draw}
      {...props}
    />,
  );
  return {
    requests,
    draw,
    list: list.current!,
    // Needs an earlier request, and settles the newest one at the moment of the call.
    answer: (rows: Waybill[]) => act(() => requests.at(-1)!.successCallback(rows, SIZE)),
    fail: () => act(() => requests.at(-1)!.failureCallback([])),
  };
}

/**
 * The content is 2000 high and the window 800, so 1200 is the very end: at 600 there are 600 left,
 * at 1150 only 50.
 */
const at = (y: number) => ({
  nativeEvent: {
    contentOffset: { x: 0, y },
    contentSize: { width: 400, height: 2000 },
    layoutMeasurement: { width: 400, height: 800 },
  },
});

describe('CommonList', () => {
  // The scroll to 1150 is near enough to ask for page 1. The one to 1200 comes while that request
  // is open and must not ask again.
  it('asks for the next page once, when any scroll reaches the end', () => {
    const { requests, answer } = showList();
    answer(pageOf(0));
    fireEvent.scroll(screen.getByTestId('list'), at(600));
    expect(requests).toHaveLength(1);
    expect(screen.queryByText('正在加载...')).toBeNull();
    fireEvent.scroll(screen.getByTestId('list'), at(1150));
    expect(screen.getByText('正在加载...')).toBeTruthy();
    fireEvent.scroll(screen.getByTestId('list'), at(1200));
    expect(requests.map(({ page }) => page)).toEqual([0, 1]);
    answer([]);
    expect(screen.getByText('没有更多数据了~')).toBeTruthy();
  });

  it('draws one row when one record changes', () => {
    const { list, draw, answer, requests } = showList();
    answer(pageOf(0));
    // Forgets the first drawing of all five rows, so that the count below covers the update alone.
    draw.mockClear();
    // The other four records keep their identity, and their rows must not be drawn again. Nor may
    // the change cause a request.
    act(() => list.updateList(list.getRows().map((row) => (row.id === 2 ? { ...row, code: '已签收' } : row))));
    expect(screen.getByText('2 已签收')).toBeTruthy();
    expect(draw).toHaveBeenCalledTimes(1);
    expect(requests).toHaveLength(1);
  });

  it('tells each row its place when an earlier one goes', () => {
    const { list, answer } = showList();
    answer(pageOf(0));
    // YD01 moves from place 1 to 0 though its record is the same, so its row has to be drawn
    // again.
    act(() => list.updateList(list.getRows().slice(1)));
    expect(screen.getByText('0 YD01')).toBeTruthy();
  });

  it('draws rows that the server has sent twice', () => {
    const { answer } = showList();
    // Ids 0 and 1 both arrive twice; neither copy may be dropped.
    answer([...pageOf(0, 2), ...pageOf(0, 2)]);
    expect(screen.getAllByText(/YD00/)).toHaveLength(2);
  });

  it('says that the first page failed, never that there is nothing, and tries again', () => {
    const { requests, fail, answer } = showList();
    fail();
    expect(screen.queryByText('暂无数据')).toBeNull();
    fireEvent.press(screen.getByText('重试'));
    expect(requests).toHaveLength(2);
    // The retry is still open here, and an open request is no proof of an empty list either.
    expect(screen.queryByText('暂无数据')).toBeNull();
    answer([]);
    expect(screen.getByText('暂无数据')).toBeTruthy();
  });

  it('keeps its rows when a refresh fails and says so above them', () => {
    const { list, requests, answer, fail } = showList();
    answer(pageOf(0, 2));
    act(() => list.onRefresh());
    fail();
    expect(screen.getByText('0 YD00')).toBeTruthy();
    fireEvent.press(screen.getByText('重试'));
    // The retry repeats the refresh from the first page and doesn't go on to the next.
    expect(requests.at(-1)!.page).toBe(0);
  });

  // The last column is the number of empty notices expected beside the header.
  it.each([
    ['shows its header alone when it is empty', false, 0],
    ['shows the empty view below the header when asked to', true, 1],
  ])('%s', (_, isShowEmptyWithHeader, notices) => {
    const { answer } = showList({ header: () => <Text>汇总</Text>, isShowEmptyWithHeader });
    answer([]);
    expect(screen.getByText('汇总')).toBeTruthy();
    expect(screen.queryAllByText('暂无数据')).toHaveLength(notices);
  });

  it('searches by itself, and waits for an owner that starts it', () => {
    // `firstLoader: false` holds back the request on mounting, but a search by the user still goes
    // out from page 0.
    const { requests } = showList({ isShowSearch: true, firstLoader: false });
    expect(requests).toHaveLength(0);
    const box = screen.getByPlaceholderText('请输入关键词进行搜索');
    fireEvent.changeText(box, '煤炭');
    fireEvent(box, 'submitEditing');
    expect(requests).toMatchObject([{ page: 0, queryKey: '煤炭' }]);
  });

  // A failed search doesn't count as done. With skipping on, the second one is therefore sent, and
  // only the third, which follows an answer, is dropped: two requests where there would be three.
  it.each([
    [false, 3],
    [true, 2],
  ])(
    'with skipsSameSearch %s, three searches for one text, the first of which fails, ask %i times',
    (skipsSameSearch, count) => {
      const { requests, answer } = showList({ isShowSearch: true, firstLoader: false, skipsSameSearch });
      const box = screen.getByPlaceholderText('请输入关键词进行搜索');
      fireEvent.changeText(box, '煤炭');
      fireEvent(box, 'submitEditing');
      act(() => requests[0]?.failureCallback());
      fireEvent(box, 'submitEditing');
      answer([]);
      fireEvent(box, 'submitEditing');
      expect(requests).toHaveLength(count);
    },
  );
});
