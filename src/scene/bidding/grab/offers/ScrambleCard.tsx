/*
 * Turns an offer into the list of sections that CommonCard draws: parties, route, goods, remark
 * and buttons. Nearly all texts come from the flattened result of handleSourceCardData, while the
 * price is worked out from the raw offer. The callers decide what the card can do by passing a
 * press handler and a function that renders buttons, both optional.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { join } from '@/components/card/cardFields';
import type { CardSection } from '@/components/card/CardSection';
import { CommonCard } from '@/components/card/CommonCard';
import { handleSourceCardData } from '@/components/card/orderCards';
import { CommonUtil } from '@/config/CommonUtil';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { px2dp } from '@/platform/screen';
import type { Scramble, ViaPoint } from '@/services/bill/scramble';

/**
 * Without a list the optional chaining yields undefined and nothing is drawn. The index serves as
 * key only where a point has no transportViaId.
 */
const ViaPointList = ({ item }: { item: readonly ViaPoint[] | undefined }) =>
  item?.map(({ transportViaId, name, address }, index) => (
    <View key={transportViaId ?? index} style={styles.via}>
      <Text style={styles.viaName}>{name}</Text>
      <Text style={styles.viaAddress}>{address}</Text>
    </View>
  ));

interface ScrambleCardProps {
  item: Scramble;
  onPress?: () => unknown;
  /**
   * A function and not an element, since it is passed on as the render of the last section. It may
   * return false to draw nothing.
   */
  buttons?: () => ReactNode;
  /** The buttons run from edge to edge. */
  noPadding?: boolean;
}

/** An offer for grabs, in the lists and at the head of its detail. */
export function ScrambleCard({ item, onPress, buttons, noPadding }: ScrambleCardProps) {
  const card = handleSourceCardData(item);
  // The via points sit between pickup and discharge, in the order of the route. The source order's
  // list steps in only when transprotViaList is null or undefined; an empty list still counts as
  // present. A missing planQty is shown as 0, while a car length of 0 gives an empty label instead
  // of a zero with a unit.
  const sections: readonly CardSection[] = [
    {
      statusHeader: {
        title: card.shipperName,
        subtitle: card.carrierName,
        orderPattern: card.orderPattern,
        autoEndTime: { name: card.autoEndTime },
      },
    },
    { line: { height: px2dp(8) } },
    { address: { value: { addrName: card.pickupCompany, addr: card.pickupAddress, phone: card.pickupTel } } },
    { base: { render: () => <ViaPointList item={card.transprotViaList ?? card.sourceOrderViaList} /> } },
    {
      address: {
        value: { type: 'end', addrName: card.dischargeCompany, addr: card.dischargeAddress, phone: card.dischargeTel },
      },
    },
    {
      bottomGoods: {
        adPrice: CommonUtil.getPrice(!!item.isTransportPriceShow, item),
        priceUnit_txt: card.priceUnit,
        label: {
          value: [
            { name: CommonUtil.getContent(card.goods, 10), isMain: true },
            { name: card.carLength ? join(card.carLength, text('manage.car_46')) : '', isMain: true },
            { name: card.carTypeName, isMain: true },
            join(card.planQty ?? 0, card.unit),
          ],
        },
      },
    },
    { remark: { text: card.comment } },
    { base: { render: buttons, noPadding } },
  ];
  return <CommonCard datas={sections} style={styles.card} onPress={onPress} />;
}

const styles = StylesUtil.create({
  card: { marginTop: 10 },
  via: { gap: 2, paddingHorizontal: 10, paddingVertical: 8, backgroundColor: Colors.page },
  viaName: { fontSize: 15, fontWeight: 'bold', color: Colors.text },
  viaAddress: { fontSize: 13, color: Colors.faintText },
});
