/*
 * Draws the portrait, the names, an optional score and the money tiles on a card over a background
 * picture. The values come from profile, moneyItems and LoginStore, and are read while rendering
 * so that the observer follows their changes. A tap on the portrait runs headerImgEvent, one on
 * the names goes to Gate.login, and each money tile uses the onPress of its own item.
 */
import { observer } from 'mobx-react';
import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Gate } from '@/components/Gate';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { useInsets } from '@/platform/insets';
import { LoginStore } from '@/stores/account/LoginStore';
import { MoneyFigure } from './MoneyFigure';
import { blockItem, type MoneyItem } from './moneyItems';
import { creditScore, headerData, headerImgEvent } from './profile';

/**
 * The whole tile can be pressed, not just the arrow. A unit is put in brackets after the title,
 * and no brackets appear without one.
 */
const Item = ({ item }: { item: MoneyItem }) => (
  <OnceTouch style={styles.item} onPress={item.onPress}>
    <View style={styles.titleRow}>
      <Image source={item.icon} resizeMode="contain" style={styles.icon} />
      <Text style={styles.title}>{item.unit ? `${item.title}(${item.unit})` : item.title}</Text>
      <Image source={Images.common.icon_right_arrow} style={styles.arrow} />
    </View>
    <MoneyFigure item={item} />
  </OnceTouch>
);

/** Who is logged in and what they have, on a card. */
export const MineHeader = observer(function MineHeader() {
  // The inset pads the content down, but the picture is positioned absolutely at top 0 and ignores
  // padding, so it still reaches the upper edge of the screen's header.
  const { top } = useInsets();
  const { companyName, name } = headerData();
  // Tested with !! below, because React Native throws when an empty text or a 0 is left standing
  // outside a Text.
  const score = creditScore();
  // Without items the row is left out altogether, so the card's gap leaves no empty space. Titles
  // are the keys and must differ.
  const items = blockItem();
  return (
    <View style={{ paddingTop: top }}>
      <Image source={Images.mine.bg} resizeMode="stretch" style={styles.ground} />
      <View style={styles.column}>
        <OnceTouch
          aria-label={text('mine.headPicture')}
          activeOpacity={0.9}
          style={styles.ring}
          onPress={headerImgEvent}
        >
          <Image source={LoginStore.getHeadUrl} style={styles.head} />
        </OnceTouch>
        <View style={styles.card}>
          {!!score && <Text style={styles.score}>{score}</Text>}
          <OnceTouch activeOpacity={1} style={styles.lines} onPress={() => Gate.login()}>
            <Text numberOfLines={2} style={styles.company}>
              {companyName}
            </Text>
            {!!name && (
              <Text numberOfLines={1} style={styles.name}>
                {name}
              </Text>
            )}
          </OnceTouch>
          {items.length > 0 && (
            <View style={styles.items}>
              {items.map((item) => (
                <Item key={item.title} item={item} />
              ))}
            </View>
          )}
        </View>
      </View>
    </View>
  );
});

/**
 * The ring is 64 + 2 × 4 = 72 high, and the card moves up by 36, so the portrait sits half on the
 * card. The card's top padding of 40 keeps its content 4 below the ring, and zIndex keeps the ring
 * in front. A change to the head's size has to be carried into these numbers.
 */
const styles = StylesUtil.create({
  ground: { position: 'absolute', top: 0, width: '100%', height: 200 },
  column: { marginTop: 36, marginHorizontal: 16 },
  ring: { zIndex: 1, alignSelf: 'center', padding: 4, borderRadius: 99, backgroundColor: Colors.card },
  head: { width: 64, height: 64, borderRadius: 99 },
  card: { marginTop: -36, padding: 16, paddingTop: 40, gap: 8, borderRadius: 12, backgroundColor: Colors.card },
  score: {
    alignSelf: 'center',
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 10,
    overflow: 'hidden',
    fontSize: 11,
    color: '#FFE2B3',
    backgroundColor: '#3A3A42',
  },
  lines: { alignItems: 'center', gap: 4 },
  company: { fontSize: 17, fontWeight: '600', color: Colors.text, textAlign: 'center' },
  name: { fontSize: 13, color: Colors.dimText },
  items: { flexDirection: 'row', marginTop: 6, gap: 12 },
  item: { flex: 1, padding: 12, gap: 6, borderRadius: 8, backgroundColor: Colors.tint },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  icon: { width: 16, height: 16 },
  title: { flex: 1, fontSize: 13, color: Colors.dimText },
  arrow: { width: 14, height: 14 },
});
