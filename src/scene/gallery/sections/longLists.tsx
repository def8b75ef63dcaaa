/*
 * Puts 2000 orders into two lists, CommonList and the framework's FlatList, so that their drawing
 * can be compared. Both use the same card renderer, which can count its calls, and the same button
 * that changes the first order. CommonList fetches its rows in pages, while FlatList holds them
 * all in state from the start.
 */
import { createRef, useState } from 'react';
import { FlatList, View } from 'react-native';
import { CommonList } from 'kiv-app-basic-module/CommonList';
import { CardButton } from '@/components/buttons/CardButton';
import type { GallerySection } from '../section';
import { orderAt, OrderCard, type Order } from './cards';
import { frame } from './lists';

/**
 * Built once when the module loads and shared by both lists, so rows must be replaced and not
 * modified.
 */
const orders: readonly Order[] = Array.from({ length: 2000 }, (_, index) => orderAt(index));
const SIZE = 20;

/** `__draws`, when it exists, counts the cards that are drawn. */
function drawCard({ item }: { item: Order }) {
  // The counter works only if it was set, for example to 0, before the cards are drawn; otherwise
  // nothing is counted.
  if (globalThis.__draws !== undefined) globalThis.__draws += 1;
  return <OrderCard item={item} />;
}

/**
 * Copies the first order and keeps the other objects as they are, so a list that compares rows by
 * identity finds one changed. It needs at least one row: reading the price of a missing first
 * order throws.
 */
const withFirstChanged = ([first, ...others]: readonly Order[]) => [{ ...first!, price: first!.price + 1 }, ...others];

/**
 * Lives at module level because the section's render calls no hooks. It therefore points to one
 * mounted list at a time.
 */
const list = createRef<CommonList<Order>>();

export const longList: GallerySection = {
  title: '长列表',
  render: () => (
    <View style={frame(700)}>
      <CardButton text="改第一条" onClick={() => list.current!.updateList(withFirstChanged(list.current!.getRows()))} />
      <CommonList<Order>
        ref={list}
        testID="long-list"
        onFetch={({ page, successCallback }) => successCallback(orders.slice(page * SIZE, (page + 1) * SIZE), SIZE)}
        renderItem={drawCard}
        kindOf={({ state }) => state}
      />
    </View>
  ),
};

/** The same rows in the framework's own list, to compare with. */
function PlainList() {
  // The button passes withFirstChanged itself to setRows; React calls it with the current rows, so
  // repeated presses add up.
  const [rows, setRows] = useState(orders);
  return (
    <View style={frame(700)}>
      <CardButton text="改第一条" onClick={() => setRows(withFirstChanged)} />
      <FlatList testID="long-list" data={rows} renderItem={drawCard} style={{ paddingHorizontal: 16 }} />
    </View>
  );
}

export const plainList: GallerySection = { title: '普通长列表', render: PlainList };
