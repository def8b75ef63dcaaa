import { createRef } from 'react';
import { FlatList, View } from 'react-native';
import { CommonList } from 'kiv-app-basic-module/CommonList';
import { CommonCard } from '@/components/card/CommonCard';
import { CardButton } from '@/components/buttons/CardButton';
import type { GallerySection } from '../section';

interface Plan {
  id: number;
  price: number;
}

const plans: readonly Plan[] = Array.from({ length: 2000 }, (_, id) => ({ id, price: 60 + ((id * 7) % 40) }));

/** `__draws`, when it exists, counts the cards that are drawn. */
const countDraw = () => void (globalThis.__draws !== undefined && (globalThis.__draws += 1));

function Card({ item: { id, price } }: { item: Plan }) {
  countDraw();
  return (
    <CommonCard
      datas={[
        {
          address: {
            value: { addrName: `上海仓库 ${id + 1}`, addr: '上海市宝山区淞宝路 100 号', phone: '13800000001' },
          },
        },
        {
          address: {
            value: { type: 'end', addrName: '南京码头', addr: '南京市六合区沿江路 8 号', phone: '13800000002' },
          },
        },
        { line: { height: 8 } },
        { bottomGoods: { adPrice: price, priceUnit_txt: '元/吨', label: { value: ['煤炭', '32 吨', '320 公里'] } } },
      ]}
    />
  );
}

const list = createRef<CommonList<Plan>>();
const changeFirst = () => {
  const [first, ...others] = list.current!.getRows();
  list.current!.updateList([{ ...first!, price: first!.price + 1 }, ...others]);
};

const frame = { height: 700, marginHorizontal: -12 };

export const longList: GallerySection = {
  title: '长列表',
  render: () => (
    <View style={frame}>
      <CardButton text="改第一条" onClick={changeFirst} />
      <CommonList<Plan>
        ref={list}
        testID="long-list"
        onFetch={({ successCallback }) => successCallback(plans, plans.length + 1)}
        renderItem={Card}
      />
    </View>
  ),
};

/** The same rows in the framework's own list, to compare with. */
export const plainList: GallerySection = {
  title: '普通长列表',
  render: () => (
    <View style={frame}>
      <FlatList testID="long-list" data={plans} keyExtractor={({ id }) => String(id)} renderItem={Card} />
    </View>
  ),
};
