import { isQuiet, quietly } from '@/network/quietly';
import { CommonListController, PaginationStatus, type PageRequest } from './CommonListController';

const { waiting, allLoaded } = PaginationStatus;
const SIZE = 3;
const pageOf = (page: number, count = SIZE) => Array.from({ length: count }, (_, index) => `${page}.${index}`);

function startList() {
  const requests: PageRequest<string>[] = [];
  /** Whether each was sent in silence. */
  const tones: boolean[] = [];
  const days = { startTime: '2024-02-29', endTime: '2024-05-31' };
  const list = new CommonListController<string>(
    (request) => void (requests.push(request), tones.push(isQuiet())),
    () => ({ ...days }),
  );
  return { list, requests, tones, days, last: () => requests.at(-1)! };
}

/** A list that holds its first two pages. */
function startTwoPages() {
  const started = startList();
  started.list.refresh();
  started.last().successCallback(pageOf(0), SIZE);
  started.list.loadNext();
  started.last().successCallback(pageOf(1), SIZE);
  return started;
}

describe('CommonListController', () => {
  it('appends page after page until a short one', () => {
    const { list, last, requests } = startTwoPages();
    expect(list).toMatchObject({ page: 1, status: waiting, footer: 'more' });
    list.loadNext();
    expect(last()).toMatchObject({ page: 2, startTime: '2024-02-29', endTime: '2024-05-31' });
    last().successCallback(pageOf(2, 1), SIZE);
    expect(list.rows).toEqual([...pageOf(0), ...pageOf(1), '2.0']);
    expect(list).toMatchObject({ page: 2, status: allLoaded, footer: 'end' });
    list.loadNext();
    expect(requests).toHaveLength(3);
  });

  it.each([
    ['a short first page', pageOf(0, 2), SIZE],
    ['everything in one page', pageOf(0, 12), 1000],
    ['no list at all', null, SIZE],
    ['a size of nothing', [], 0],
  ])('%s ends the list without a word below it', (_, rows, size) => {
    const { list, requests, last } = startList();
    list.refresh();
    last().successCallback(rows, size);
    list.loadNext();
    expect(list).toMatchObject({ status: allLoaded, footer: undefined, isRefreshing: false });
    expect(requests).toHaveLength(1);
  });

  it('listens only to the latest search or refresh', () => {
    const { list, requests } = startTwoPages();
    list.loadNext();
    list.search('煤');
    list.search('煤炭');
    const [next, early, late] = requests.slice(-3);
    expect(late).toMatchObject({ page: 0, queryKey: '煤炭' });
    next!.successCallback(['late page'], SIZE);
    early!.successCallback(['煤'], SIZE);
    late!.successCallback(['煤炭'], SIZE);
    late!.failureCallback();
    early!.failureCallback();
    expect(list).toMatchObject({ rows: ['煤炭'], status: allLoaded, failedPage: undefined });
  });

  it('loads all its pages anew behind the rows that are shown, or leaves them where one fails', () => {
    const { list, last } = startTwoPages();
    const shown = list.rows;
    list.reload();
    expect(last()).toMatchObject({ page: 0 });
    last().successCallback(['new', '0.0', '0.1'], SIZE);
    expect(list.rows).toBe(shown);
    expect(last()).toMatchObject({ page: 1 });
    last().successCallback(['0.2', '1.0', '1.1'], SIZE);
    expect(list).toMatchObject({ page: 1, status: waiting, rows: ['new', '0.0', '0.1', '0.2', '1.0', '1.1'] });

    list.reload();
    last().successCallback(pageOf(0), SIZE);
    last().failureCallback();
    expect(list).toMatchObject({ failedPage: 0, footer: undefined, rows: ['new', '0.0', '0.1', '0.2', '1.0', '1.1'] });

    // Who tries again stays where they are, too.
    list.retry();
    for (const page of [0, 1]) last().successCallback(pageOf(page), SIZE);
    expect(list).toMatchObject({ failedPage: undefined, isRefreshing: false, rows: [...pageOf(0), ...pageOf(1)] });
  });

  it('brings along the next page that was wanted before or during a reload', () => {
    const { list, last } = startTwoPages();
    list.loadNext();
    list.reload();
    for (const page of [0, 1, 2]) last().successCallback(pageOf(page), SIZE);
    expect(list.page).toBe(2);
    list.reload();
    list.loadNext();
    for (const page of [0, 1, 2, 3]) last().successCallback(pageOf(page), SIZE);
    expect(list.page).toBe(3);
  });

  it('goes on below its first page, too, for who has come to its end during a reload', () => {
    const { list, last } = startList();
    list.refresh();
    last().successCallback(pageOf(0), SIZE);
    list.reload();
    list.loadNext();
    for (const page of [0, 1]) last().successCallback(pageOf(page), SIZE);
    expect(list.page).toBe(1);
  });

  it('asks for all pages of a silent reload in silence', () => {
    const { list, tones, last } = startTwoPages();
    quietly(() => list.reload());
    last().successCallback(pageOf(0), SIZE);
    expect(tones).toEqual([false, false, true, true]);
  });

  it('asks for one next page at a time, and for none beside a refresh', () => {
    const { list, requests } = startTwoPages();
    list.loadNext();
    list.loadNext();
    expect(requests).toHaveLength(3);
    list.refresh();
    list.loadNext();
    expect(requests.map(({ page }) => page)).toEqual([0, 1, 2, 0]);
  });

  it('ends today at each refresh, until the user has chosen other days', () => {
    const { list, days, last } = startTwoPages();
    days.endTime = '2024-06-01';
    list.loadNext();
    expect(last().endTime).toBe('2024-05-31');
    list.refresh();
    expect(last().endTime).toBe('2024-06-01');
    list.setRange({ startTime: '2024-01-01', endTime: '2024-01-31' });
    list.refresh();
    expect(last()).toMatchObject({ startTime: '2024-01-01', endTime: '2024-01-31' });
  });

  it('keeps the rows when a page fails, asks for nothing by itself, and tries that page again', () => {
    const { list, last, requests } = startTwoPages();
    list.loadNext();
    last().failureCallback([]);
    expect(list).toMatchObject({ footer: 'failed', failedPage: 2, rows: [...pageOf(0), ...pageOf(1)] });
    list.loadNext();
    expect(requests).toHaveLength(3);
    list.retry();
    expect(list.footer).toBe('loading');
    last().successCallback(pageOf(2, 0), SIZE);
    expect(list).toMatchObject({ page: 2, footer: 'end' });
  });

  it('refreshes again after a refresh that failed', async () => {
    const requests: number[] = [];
    const list = new CommonListController<string>(
      ({ page }) => {
        requests.push(page);
        return Promise.reject([]);
      },
      () => ({ startTime: '', endTime: '' }),
    );
    list.refresh();
    await Promise.resolve();
    expect(list).toMatchObject({ failedPage: 0, isRefreshing: false, footer: undefined });
    list.retry();
    expect(requests).toEqual([0, 0]);
  });

  it('lets the rows of the server decide the end, and goes on when none of a page is shown', () => {
    const { list, last, requests } = startList();
    list.refresh();
    last().successCallback([], SIZE, SIZE);
    expect(last().page).toBe(1);
    last().successCallback(['only one'], SIZE, SIZE);
    expect(list).toMatchObject({ status: waiting, rows: ['only one'] });
    expect(requests).toHaveLength(2);
  });

  it('drops what arrives after the owner cleared it or it is gone', () => {
    const { list, last } = startTwoPages();
    list.loadNext();
    list.updateRows([], allLoaded);
    last().successCallback(pageOf(2), SIZE);
    expect(list.rows).toEqual([]);
    list.refresh();
    list.close();
    last().successCallback(pageOf(0), SIZE);
    expect(list.rows).toEqual([]);
  });
});
