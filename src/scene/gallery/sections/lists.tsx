import { View } from 'react-native';
import { CommonList } from 'kiv-app-basic-module/CommonList';
import type { PageRequest } from 'kiv-app-basic-module/CommonListController';
import { CardButton } from '@/components/buttons/CardButton';
import type { CardSection } from '@/components/card/CardSection';
import { CommonCard } from '@/components/card/CommonCard';
import { CommonPage } from '@/components/list/CommonPage';
import { TimeViewType } from '@/platform/ListDateUtils';
import { Toast } from '@/platform/toast';
import type { GallerySection } from '../section';

interface Order {
  id: number;
  shipper: string;
  price: number;
  state: string;
}

const tomorrow = () => new Date(Date.now() + 30 * 60 * 60 * 1000).toISOString();

const orderAt = (index: number): Order => ({
  id: index,
  shipper: `宝山物流 ${index + 1}`,
  price: 60 + ((index * 7) % 40),
  state: ['priced', 'winning', 'bidders'][index % 3]!,
});

const sectionsOf = ({ shipper, price, state, id }: Order): readonly CardSection[] => [
  {
    biddingInfo: {
      value: {
        shipperName: shipper,
        orderPattern: id % 2 ? '' : 'cityDelivery',
        startTime: '2026-12-26 08:00:00',
        endTime: '2026-12-28 18:00:00',
        biddingStatus: state,
        runStatus_Text: '待选标',
        autoEndTime: state === 'priced' ? tomorrow() : '',
      },
    },
  },
  { line: { height: 8 } },
  { address: { value: { addrName: '上海市宝山区仓库', addr: '上海市宝山区淞宝路 100 号', phone: '13800000001' } } },
  {
    address: {
      value: { type: 'end', addrName: '南京市六合码头', addr: '南京市六合区沿江路 8 号', phone: '13800000002' },
    },
  },
  { line: { height: 8 } },
  {
    bottomGoods: {
      adPrice: price,
      priceUnit_txt: '元/吨',
      label: { value: [{ name: '煤炭,13米', isMain: true }, '32 吨', '320 公里'] },
    },
  },
  {
    remark: {
      text:
        id % 4 ? '' : '请提前一小时到达，装货前先到门卫处登记，进厂须戴安全帽、穿反光背心，车速不超过每小时十公里。',
    },
  },
  {
    base: {
      render: () => (
        <View style={{ flexDirection: 'row', justifyContent: 'flex-end' }}>
          <CardButton text="详情" onClick={() => Toast.info(shipper)} />
          <CardButton text="竞价" type="main" onClick={() => Toast.info(`${price}`)} />
        </View>
      ),
    },
  },
];

const Card = ({ item }: { item: Order }) => (
  <CommonCard datas={sectionsOf(item)} source={item} onPress={() => Toast.info(item.shipper)} />
);

const SIZE = 10;
/** 35 orders, a page every half second; a search for 失败 fails. */
const fetchOrders = ({ page, queryKey, successCallback, failureCallback }: PageRequest<Order>) =>
  setTimeout(() => {
    if (queryKey === '失败') return failureCallback();
    const orders = Array.from({ length: 35 }, (_, index) => orderAt(index));
    const found = orders.filter(({ shipper }) => shipper.includes(queryKey));
    successCallback(found.slice(page * SIZE, (page + 1) * SIZE), SIZE);
  }, 500);

export const cards: GallerySection = {
  title: '卡片',
  render: () => (
    <View style={{ gap: 12 }}>
      {[0, 1, 2].map((index) => (
        <Card key={index} item={orderAt(index)} />
      ))}
    </View>
  ),
};

const Gap = () => <View style={{ height: 12 }} />;

export const lists: GallerySection = {
  title: '列表',
  render: () => (
    <View style={{ height: 680, marginHorizontal: -16 }}>
      <CommonList<Order>
        isShowSearch
        timeViewType={TimeViewType.按天视图}
        onFetch={fetchOrders}
        renderItem={Card}
        separator={Gap}
      />
    </View>
  ),
};

const tab = {
  requestApi: (_: unknown, queryKey: string, page: number, successCallback: never, failureCallback: never) =>
    fetchOrders({ page, queryKey, successCallback, failureCallback, startTime: '', endTime: '' }),
  renderItem: (item: Order) => <Card item={item} />,
};

export const tabPages: GallerySection = {
  title: '标签页',
  render: () => (
    <View style={{ height: 680, marginHorizontal: -16 }}>
      <CommonPage
        data={[
          { nav: { title: '开票申请', rightTitle: '新增' } },
          {
            tab: {
              routes: [
                { ...tab, key: 'all', title: '全部' },
                { ...tab, key: 'paid', title: '已付' },
              ],
            },
          },
        ]}
      />
    </View>
  ),
};
