import { useState } from 'react';
import { Image, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';
import { px2dp } from '@/platform/screen';

interface ClickToSortProps<Order> {
  /** What a list can be sorted by, with the values of either direction. */
  sortTypeList: readonly { readonly name: string; readonly asc: Order; readonly des: Order }[];
  defaultSortType?: Order;
  onClickSort?: (order: Order) => void;
  style?: StyleProp<ViewStyle>;
  sortContainerStyle?: StyleProp<ViewStyle>;
  sortTextStyle?: StyleProp<TextStyle>;
  /** Between two entries, in design units. */
  sortSpacing?: number;
}

/** Sorts a list: a first press upwards, the next one downwards. */
export function ClickToSort<Order>(props: ClickToSortProps<Order>) {
  const { sortTypeList, onClickSort, style, sortContainerStyle, sortTextStyle, sortSpacing = 10 } = props;
  const [order, setOrder] = useState(props.defaultSortType);
  const choose = (next: Order) => {
    setOrder(() => next);
    onClickSort?.(next);
  };
  return (
    <View style={[styles.row, style]}>
      <View style={[styles.entries, { gap: px2dp(sortSpacing) }, sortContainerStyle]}>
        {sortTypeList.map(({ name, asc, des }) => {
          const isUp = order === asc;
          const isDown = order === des;
          return (
            <OnceTouch
              key={name}
              aria-selected={isUp || isDown}
              style={styles.entry}
              onPress={() => choose(isUp ? des : asc)}
            >
              <Text style={[styles.name, (isUp || isDown) && styles.chosen, sortTextStyle]}>{name}</Text>
              <View style={styles.arrows}>
                <Image source={isUp ? Images.asc_select_icon : Images.asc_unselect_icon} style={styles.arrow} />
                <Image source={isDown ? Images.des_select_icon : Images.des_unselect_icon} style={styles.arrow} />
              </View>
            </OnceTouch>
          );
        })}
      </View>
    </View>
  );
}

const styles = StylesUtil.create({
  row: { flexDirection: 'row' },
  entries: { flexDirection: 'row', borderRadius: 8, backgroundColor: Colors.card },
  entry: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: 12, gap: 4 },
  name: { fontSize: 14, color: Colors.dimText },
  chosen: { color: Colors.theme },
  arrows: { gap: 2 },
  arrow: { width: 8, height: 5 },
});
