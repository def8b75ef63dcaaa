/*
 * Draws a group of tiles as a card of icons for the second look of the dashboard, or straight on
 * the page if it is bare. The list is narrowed to what the user may open, and a press calls the
 * tile's own `open`. As no counts are shown, `open` gets no callback for refreshing them.
 */
import { observer } from 'mobx-react';
import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { blockStyles } from './blockStyles';
import { isPermitted, type Tile } from './tiles';

interface SquareItemProps {
  /**
   * Without a title the head is left out altogether.
   */
  title?: TextKey;
  list: readonly Tile[];
  /** Larger, and straight on the page. */
  isBare?: boolean;
}

/** A block of the dashboard in the second look: the tiles that the user may open, as icons without counts. */
export const SquareItem = observer(({ title, list, isBare }: SquareItemProps) => {
  // Asked at each render within the observer, so tiles come and go with the permissions they read.
  const tiles = list.filter(isPermitted);
  // Otherwise a user without a single permitted tile would see an empty card or a lone heading.
  if (tiles.length === 0) return null;
  return (
    <View style={[blockStyles.card, isBare && styles.bare]}>
      {title && (
        <View style={[blockStyles.head, styles.head]}>
          <Text role="heading" style={blockStyles.title}>
            {text(title)}
          </Text>
        </View>
      )}
      <View style={[styles.tiles, isBare && styles.spread]}>
        {tiles.map((tile) => (
          <OnceTouch key={tile.title} testID={tile.testID} style={styles.tile} onPress={() => tile.open()}>
            <Image source={tile.icon} resizeMode="contain" style={isBare ? styles.large : styles.icon} />
            <Text style={styles.name}>{text(tile.title)}</Text>
          </OnceTouch>
        ))}
      </View>
    </View>
  );
});

/**
 * Four tiles of 25% fill a line and a fifth wraps. The head's margin of -10 takes back part of the
 * 16 above the icons, 6 from the block and 10 from the tile, which leaves 6.
 */
const styles = StylesUtil.create({
  bare: { marginTop: 0, backgroundColor: 'transparent' },
  head: { paddingLeft: 16, marginBottom: -10 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: 6 },
  spread: { justifyContent: 'space-around' },
  tile: { width: '25%', alignItems: 'center', gap: 6, paddingVertical: 10 },
  icon: { width: 40, height: 40 },
  large: { width: 50, height: 50 },
  name: { fontSize: 13, textAlign: 'center', color: Colors.text },
});
