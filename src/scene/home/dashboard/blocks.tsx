/*
 * Holds the counted blocks of the dashboard's first look: the fleet, the waybills by status and
 * the work that waits. Each block goes through a table of tiles, shows picture, title and count,
 * and on a press hands `refreshData` to the tile's `open`, so that the list can have the counts
 * renewed. They treat a missing permission differently: the fleet block leaves the tile out, the
 * waiting work keeps it in place but closed, and the waybill block doesn't ask.
 */
import { observer } from 'mobx-react';
import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { LoginStore } from '@/stores/account/LoginStore';
import { AuthStore } from '@/stores/certification/AuthStore';
import { blockStyles } from './blockStyles';
import { countOf, fleetTiles, isPermitted, pendingTiles, waybillTiles, type BlockProps, type Tile } from './tiles';

/**
 * An observer of its own, so a new number redraws only this text. The waybill block isn't an
 * observer and depends on that to keep its counts current. Fleet and pending tiles bring `tips`
 * and `unit` with them by the spread, while waybills pass only a unit and so have no words before
 * the number.
 */
const Count = observer(({ counter, tips, unit }: Pick<Tile, 'counter'> & { tips?: TextKey; unit: TextKey }) => (
  <Text style={styles.note}>
    {tips && `${text(tips)} `}
    <Text style={styles.count}>{countOf(counter)}</Text> {text(unit)}
  </Text>
));

const Arrow = () => <Image source={Images.common.icon_right_arrow} style={styles.arrow} />;

/** Cars, drivers, ships and their owners, for an enterprise that has a fleet. */
export const CarAndDriverManagerComponent = observer(({ refreshData }: BlockProps) => (
  <View style={styles.grid}>
    {fleetTiles.filter(isPermitted).map((tile) => (
      <OnceTouch key={tile.title} style={styles.tile} onPress={() => tile.open(refreshData)}>
        <View style={styles.line}>
          <Image source={tile.image} resizeMode="contain" style={blockStyles.icon} />
          <Text style={[styles.title, styles.fill]}>{text(tile.title)}</Text>
          <Arrow />
        </View>
        <Count {...tile} />
      </OnceTouch>
    ))}
  </View>
));

/** The waybills by how far they have come. */
export const WaybillManager = ({ refreshData }: BlockProps) => (
  <View style={blockStyles.card}>
    <View style={blockStyles.head}>
      <Image source={Images.home.waybill_manager} resizeMode="contain" style={blockStyles.icon} />
      <Text role="heading" style={blockStyles.title}>
        {text('manage.ind_339')}
      </Text>
    </View>
    <View style={styles.cells}>
      {waybillTiles.map((tile, index) => (
        <OnceTouch
          key={tile.title}
          testID={tile.testID}
          style={[styles.line, styles.cell, index % 2 === 0 && styles.leftCell]}
          onPress={() => tile.open(refreshData)}
        >
          <Image source={tile.image} resizeMode="contain" style={styles.cellImage} />
          <View style={styles.fill}>
            <Text style={styles.cellTitle}>{text(tile.title)}</Text>
            <Count counter={tile.counter} unit="manage.ord_132" />
          </View>
          <Arrow />
        </OnceTouch>
      ))}
    </View>
  </View>
);

/** In bad reception the account and its certification come late: until then nobody knows what it may open. */
const refusal = () => text(LoginStore.hasRecord && !AuthStore.isAwaited ? 'components.alo_27' : 'components.ini_53');

/** Work that waits for the user. What isn't theirs stays in its place, greyed. */
export const AloneManager = observer(({ refreshData }: BlockProps) => (
  <View style={styles.grid}>
    {pendingTiles.map((tile) => {
      // Read once for the whole tile, so that title, count, picture and touch agree. Since this
      // runs in the observer's render, the tile opens by itself when the permission arrives.
      const isOpen = isPermitted(tile);
      // A closed tile can't be pressed and gives the reason where its count would stand. Its
      // picture is `imageDisabled` at full strength, if there is one, as for invoices. Otherwise
      // the usual picture is faded to 0.3, as for driver advances. Fading both would make the
      // disabled picture too pale.
      return (
        <OnceTouch
          key={tile.title}
          disable={!isOpen}
          style={[styles.tile, styles.line]}
          onPress={() => tile.open(refreshData)}
        >
          <View style={styles.fill}>
            <Text style={[styles.title, !isOpen && styles.grey]}>{text(tile.title)}</Text>
            {isOpen ? <Count {...tile} /> : <Text style={styles.note}>{refusal()}</Text>}
          </View>
          <Image
            source={isOpen ? tile.image : (tile.imageDisabled ?? tile.image)}
            resizeMode="contain"
            style={[styles.picture, !isOpen && !tile.imageDisabled && styles.faded]}
          />
        </OnceTouch>
      );
    })}
  </View>
));

/**
 * Two tiles with a basis of 40% fit side by side, and a third would need 120%, so it wraps. As
 * tiles also grow, the two share the whole line, and one left over takes it alone. Waybill cells
 * are fixed at 50% instead, and those with an even index, 0, 2 and 4, draw the line between the
 * columns.
 */
const styles = StylesUtil.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10, paddingHorizontal: 16 },
  tile: {
    flexGrow: 1,
    flexBasis: '40%',
    minHeight: 72,
    marginTop: 10,
    padding: 12,
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: Colors.card,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
  title: { fontSize: 15, fontWeight: 'bold', color: Colors.text },
  grey: { color: Colors.offText },
  note: { marginTop: 2, fontSize: 12, lineHeight: 22, color: Colors.faintText },
  count: { fontSize: 17, fontWeight: 'bold', color: Colors.theme },
  arrow: { width: 14, height: 14 },
  picture: { width: 38, height: 38 },
  faded: { opacity: 0.3 },
  cells: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '50%', minHeight: 60, paddingHorizontal: 12, borderTopWidth: 1, borderColor: Colors.line },
  leftCell: { borderRightWidth: 1 },
  cellImage: { width: 30, height: 30 },
  cellTitle: { fontSize: 14, color: Colors.text },
});
