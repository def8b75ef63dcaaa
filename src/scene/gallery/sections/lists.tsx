/*
 * Shows the paged lists and the pages assembled from them: a searchable list, lists that got no
 * rows, tabs with a list each, and a form page. Orders are generated once and served by
 * fetchOrders, which answers through callbacks after a delay. The tabs expect a promise instead,
 * so an adapter wraps the same function. CommonPage gets its parts as an array of descriptors.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { CommonList } from 'kiv-app-basic-module/CommonList';
import type { PageRequest } from 'kiv-app-basic-module/CommonListController';
import { RowType } from 'kiv-app-basic-module/RowType';
import { CommonPage } from '@/components/list/CommonPage';
import { pagedList } from '@/components/list/TabPagedList';
import { TimeViewType } from '@/platform/ListDateUtils';
import { Toast } from '@/platform/toast';
import type { Page } from '@/services/page';
import type { GallerySection } from '../section';
import { orderAt, OrderCard, type Order } from './cards';

const SIZE = 10;
const orders = Array.from({ length: 25 }, (_, index) => orderAt(index));

/** A page every half second; a search for 失败 fails. */
const fetchOrders = ({ page, queryKey, successCallback, failureCallback }: PageRequest<Order>) =>
  setTimeout(() => {
    // The return matters: without it a failed request would go on and report success as well.
    if (queryKey === '失败') return failureCallback();
    const found = orders.filter(({ shipper }) => shipper.includes(queryKey));
    // Pages count from 0. With 25 orders and a SIZE of 10, page 2 slices from 20 to 30 and yields
    // the last 5 rows; a page beyond that is empty.
    successCallback(found.slice(page * SIZE, (page + 1) * SIZE), SIZE);
  }, 500);

/** As wide as the screen. */
const frame = (height: number) => ({ height, marginHorizontal: -12 });

export const lists: GallerySection = {
  title: '列表',
  render: () => (
    <View style={frame(700)}>
      <CommonList isShowSearch timeViewType={TimeViewType.按天视图} onFetch={fetchOrders} renderItem={OrderCard} />
    </View>
  ),
};

/**
 * The last function calls neither callback, so its request never ends. The second answers at once,
 * the first after half a second.
 */
const withoutRows: readonly ((request: PageRequest<Order>) => void)[] = [
  ({ failureCallback }) => setTimeout(failureCallback, 500),
  ({ successCallback }) => successCallback([], SIZE),
  () => {},
];

/** Failed, empty, and still waiting. */
export const emptyLists: GallerySection = {
  title: '空列表',
  // Render returns an array here, hence the keys; the index is good enough because withoutRows
  // never changes order.
  render: () =>
    withoutRows.map((onFetch, index) => (
      <View key={index} style={frame(360)}>
        <CommonList onFetch={onFetch} renderItem={OrderCard} />
      </View>
    )),
};

/**
 * Adapts the callbacks of fetchOrders to the promise that requestApi has to return. The filter
 * fields in query are passed on as they are, while paging is taken out and translated.
 */
const tab = pagedList({
  requestApi: ({ paging, ...query }) =>
    new Promise<Page<Order>>((resolve, failureCallback) => {
      // Missing rows become an empty page. The page size that fetchOrders passes as second
      // argument is dropped, since pageSize states it below.
      const successCallback = (rows: readonly Order[] | null | undefined) => resolve({ items: [...(rows ?? [])] });
      // SkipCount counts rows and fetchOrders counts pages, so 20 skipped rows become page 2. This
      // needs SkipCount to be a multiple of SIZE. The promise's reject function serves as
      // failureCallback, so a search for 失败 rejects without a reason.
      fetchOrders({ ...query, page: paging.SkipCount / SIZE, follows: () => false, successCallback, failureCallback });
    }),
  renderItem: (item) => <OrderCard item={item} />,
  pageSize: SIZE,
});
/**
 * The four tabs spread the same settings and differ in key and title alone, so they all ask for
 * the same orders.
 */
const routes = ['全部', '待审核', '已支付', '已开票'].map((title) => ({ ...tab, key: title, title }));

export const tabPages: GallerySection = {
  title: '标签页',
  render: () => (
    <View style={frame(700)}>
      <CommonPage data={[{ nav: { title: '开票申请', rightTitle: '新增' } }, { tab: { routes } }]} />
    </View>
  ),
};

/**
 * Handed over as render itself, so its useState belongs to whatever component runs it: render must
 * be mounted as a component or be called unconditionally by one. The typed amount goes into state
 * and returns to the row as initValue.
 */
function FormPage() {
  const [money, setMoney] = useState('');
  const row = {
    rowType: RowType.RowInput,
    name: 'money',
    label: '服务费',
    placeholder: '请输入服务费',
    isRequired: true,
  };
  return (
    <View style={frame(360)}>
      <CommonPage
        data={[
          { nav: { title: '支付服务费' } },
          { search: { onSearch: (text) => Toast.info(text) } },
          {
            row: { data: [{ ...row, initValue: money }], valueChangedHandler: (_, value) => setMoney(String(value)) },
          },
          {
            btn: {
              text: '支付',
              // Resolves at once, so paying always ends in the success toast, whatever amount was
              // typed, even none.
              requestPromise: () => Promise.resolve(),
              dealResponse: () => Toast.success('支付成功'),
            },
          },
        ]}
      />
    </View>
  );
}

export const formPages: GallerySection = { title: '表单页', render: FormPage };
