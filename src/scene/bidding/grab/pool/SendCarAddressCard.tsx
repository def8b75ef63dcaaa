/*
 * Shows where a load is fetched and where it goes, as two rows of icon, name and address taken
 * from the order's delivery and receiving fields.
 */
import { Image, Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { CardTextStyles } from '@/components/card/CardTextStyles';
import { Images } from '@/config/pictures/images';
import type { RouteEnds } from '@/services/bill/order';

/**
 * The icon is a number because React Native turns a required picture into one. A missing name or
 * address leaves an empty text, not a missing row.
 */
const End = ({ icon, name, address }: { icon: number; name?: string; address?: string }) => (
  <View style={styles.end}>
    <Image source={icon} resizeMode="contain" style={styles.icon} />
    <View style={styles.words}>
      <Text style={CardTextStyles.infoCardTitle}>{name}</Text>
      <Text style={CardTextStyles.billCardContent}>{address}</Text>
    </View>
  </View>
);

export const SendCarAddressCard = ({ item }: { item: RouteEnds }) => (
  <View style={styles.card}>
    <End icon={Images.newbroker.start_icon} name={item.deliveryName} address={item.deliveryAddress} />
    <End icon={Images.newbroker.end_icon} name={item.receivingName} address={item.receivingAddress} />
  </View>
);

/**
 * words takes the width that the icon leaves, so a long address wraps.
 */
const styles = StylesUtil.create({
  card: { gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  end: { flexDirection: 'row', gap: 8 },
  icon: { width: 18, height: 18 },
  words: { flex: 1, gap: 4 },
});
