/*
 * Draws sample order cards, with their actions, and one invoice card from lists of section data.
 * An index becomes an order, the order becomes sections plus a final row of actions, and the
 * common card renders them. The order type, its generator and the card are exported, so other
 * samples can build lists from them.
 */
import { View } from 'react-native';
import { CardActions, type CardAction } from '@/components/card/CardActions';
import type { CardSection } from '@/components/card/CardSection';
import { CommonCard } from '@/components/card/CommonCard';
import { InfoRows } from '@/components/card/InfoRows';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';
import { Toast } from '@/platform/toast';
import type { GallerySection } from '../section';

/**
 * The state is typed as any string, but the generator gives just priced, winning or bidders, and
 * the actions compare against those words.
 */
export interface Order {
  id: number;
  shipper: string;
  price: number;
  state: string;
}

/**
 * Gives 30 hours from the moment of the call, not the next calendar day. It is called while
 * sections are built, so a redraw moves the end ahead again.
 */
const tomorrow = () => new Date(Date.now() + 30 * 60 * 60 * 1000).toISOString();

/**
 * Depends on the index alone, so the same index gives the same order each time. Prices run from 60
 * to 99: index 6 gives 42 % 40 = 2, hence 62. The states repeat every three, so index 3 is priced
 * again.
 */
export const orderAt = (index: number): Order => ({
  id: index,
  shipper: `宝山物流 ${index + 1}`,
  price: 60 + ((index * 7) % 40),
  state: ['priced', 'winning', 'bidders'][index % 3]!,
});

/**
 * The third argument of setTimeout is passed on to resolve, so the promise yields true after one
 * second.
 */
const done = () => new Promise((resolve) => setTimeout(resolve, 1000, true));

/**
 * The state decides what is offered: a priced order has all four actions, a winning one the first
 * two, a bidders one just the first. The count (id % 4) * 4 runs 0, 4, 8, 12 and starts over,
 * which covers none, one digit and two digits.
 */
const actions: readonly CardAction<Order>[] = [
  { text: 'manage.car_434', effect: ({ shipper }) => Toast.info(shipper), count: ({ id }) => (id % 4) * 4 },
  {
    text: 'manage.car_388',
    isShown: ({ state }) => state !== 'bidders',
    effect: done,
    success: 'appLogisticsHint:toast.success',
  },
  { text: 'manage.car_487', isShown: ({ state }) => state === 'priced', refusal: () => 'manage.car_322', effect: done },
  {
    text: 'manage.car_442',
    isShown: ({ state }) => state === 'priced',
    question: 'manage.car_395',
    effect: done,
    success: 'appLogisticsHint:toast.success',
  },
];

/**
 * The id varies the content: even ids get the cityDelivery pattern, and every fourth, from 0 on, a
 * long remark while the rest pass an empty one. Only priced orders carry an end time; the others
 * pass an empty string.
 */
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
];

/** With a gap below it, as in a list. */
export const OrderCard = ({ item }: { item: Order }) => (
  <CommonCard
    datas={[...sectionsOf(item), { base: { render: () => <CardActions actions={actions} item={item} /> } }]}
    source={item}
    style={{ marginBottom: 10 }}
    onPress={() => Toast.info(item.shipper)}
  />
);

/**
 * Covers an ordinary value, an empty one and one long enough to test wrapping.
 */
const facts = [
  { title: '开票金额', value: '27,107.20元' },
  { title: '备注', value: '' },
  { title: '收票地址', value: '上海市宝山区富锦路 885 号宝山钢铁股份有限公司财务部' },
];

const invoice: readonly CardSection[] = [
  {
    statusHeader: {
      title: '宝山钢铁股份有限公司',
      subtitle: 'KP20261226001',
      texts: [{ name: '2026-12-26 10:15', color: Colors.faintText }],
      badge: Images.bill.icon_invoiced,
    },
  },
  { goodsInfo: [{ value: '热轧卷板' }, { value: '315.2吨' }, { value: '86元/吨' }] },
  { line: { height: 10 } },
  { base: { render: () => <InfoRows rows={facts} /> } },
];

export const cards: GallerySection = {
  title: '卡片',
  // Indexes 0, 1 and 2 are the smallest set that shows all three states. The invoice card gets
  // neither a source nor a press handler.
  render: () => (
    <View>
      {[0, 1, 2].map((index) => (
        <OrderCard key={index} item={orderAt(index)} />
      ))}
      <CommonCard datas={invoice} />
    </View>
  ),
};
