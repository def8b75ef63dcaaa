/*
 * Draws menu cells as tiles of an icon, a label and an optional dot, and passes the whole cell to
 * its own onPress when a tile is tapped. A cell without onPress does nothing, and one without an
 * icon shows its label alone. The label is also the React key, so it must be unique within a menu.
 */
import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import type { CellData } from '@/components/CommonCell';
import { Colors } from '@/platform/colors';

/** The rows of a menu as tiles under a heading. A tile has no room for a status, only for a dot. */
export const MenuGrid = ({ title, cellData }: { title: string; cellData: readonly CellData[] }) => (
  <View style={styles.card}>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    <View style={styles.tiles}>
      {cellData.map((cell) => (
        <OnceTouch key={cell.labelText} style={styles.tile} onPress={() => cell.onPress?.(cell)}>
          {cell.leftIcon && <Image source={cell.leftIcon} resizeMode="contain" style={styles.icon} />}
          <View>
            <Text style={styles.label}>{cell.labelText}</Text>
            {cell.showBadge && <View testID="badge" style={styles.badge} />}
          </View>
        </OnceTouch>
      ))}
    </View>
  </View>
);

/**
 * At 25% width four tiles fill a row and a fifth wraps to the next. The badge is positioned
 * absolutely against the view around the label, so showing it doesn't move the text.
 */
const styles = StylesUtil.create({
  card: { marginTop: 12, marginHorizontal: 16, paddingVertical: 12, borderRadius: 12, backgroundColor: Colors.card },
  title: { marginHorizontal: 16, fontSize: 15, fontWeight: '600', color: Colors.text },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 4 },
  tile: { width: '25%', alignItems: 'center', paddingVertical: 8, gap: 6 },
  icon: { width: 36, height: 36 },
  label: { fontSize: 13, color: Colors.text, textAlign: 'center' },
  badge: {
    position: 'absolute',
    top: -2,
    right: -7,
    width: 7,
    height: 7,
    borderRadius: 7,
    backgroundColor: Colors.warning,
  },
});
