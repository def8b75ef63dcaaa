import { isValidElement, type ReactNode } from 'react';
import {
  Image,
  ScrollView,
  Text,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { CornerTag } from 'kiv-app-basic-module/CornerTag';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';
import { NavBar, type NavBarProps } from './NavBar';

/** One row of a menu. */
export interface CellData {
  readonly labelText: string;
  readonly leftIcon?: ImageSourcePropType;
  readonly iconColor?: string;
  /** A red dot after the label. */
  readonly showBadge?: boolean;
  /** A tag after the label. */
  readonly labelTips?: string;
  /** At the right end. */
  readonly statusText?: ReactNode;
  readonly statusStyle?: StyleProp<TextStyle>;
  readonly showRightIcon?: boolean;
  readonly showRow?: boolean;
  readonly onPress?: (cell: CellData) => unknown;
}

export interface CommonCellProps {
  cellData: readonly CellData[];
  /** For the cells without a handler of their own. */
  onPress?: (cell: CellData) => unknown;
  /** Draws a navigation bar above the cells. */
  navigation?: NavBarProps;
  containerType?: 'ScrollView' | 'View';
  containerStyle?: StyleProp<ViewStyle>;
}

/** A menu: rows that lead somewhere. */
export function CommonCell({ cellData, onPress, navigation, containerType, containerStyle }: CommonCellProps) {
  const cells = cellData
    .filter(({ showRow = true }) => showRow)
    .map((cell) => <Cell key={cell.labelText} cell={cell} onPress={cell.onPress ?? onPress} />);
  return (
    <>
      {navigation && <NavBar {...navigation} />}
      {containerType === 'ScrollView' ? (
        <ScrollView showsVerticalScrollIndicator={false} style={containerStyle}>
          {cells}
        </ScrollView>
      ) : (
        <View style={containerStyle}>{cells}</View>
      )}
    </>
  );
}

function Cell({ cell, onPress }: { cell: CellData; onPress: CommonCellProps['onPress'] }) {
  const { labelText, leftIcon, iconColor, showBadge, labelTips, statusText, statusStyle, showRightIcon = true } = cell;
  return (
    <OnceTouch disable={!onPress} style={styles.cell} onPress={() => onPress?.(cell)}>
      {leftIcon && <Image source={leftIcon} tintColor={iconColor} resizeMode="contain" style={styles.icon} />}
      <Text style={styles.label}>{labelText}</Text>
      {showBadge && <View style={styles.badge} />}
      {!!labelTips && <CornerTag text={labelTips} />}
      <View style={styles.end}>
        {isValidElement(statusText) ? statusText : <Text style={[styles.status, statusStyle]}>{statusText}</Text>}
      </View>
      {showRightIcon && <Image source={Images.common.icon_right_arrow} style={styles.arrow} />}
    </OnceTouch>
  );
}

const styles = StylesUtil.create({
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingVertical: 6,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: Colors.line,
    backgroundColor: Colors.card,
  },
  icon: { width: 18, height: 18, marginRight: 10 },
  label: { flexShrink: 1, fontSize: 15, color: Colors.text },
  badge: { width: 8, height: 8, marginLeft: 4, borderRadius: 8, backgroundColor: Colors.warning },
  // Neither a long label nor a long status takes all of the row.
  end: { flexDirection: 'row', maxWidth: '60%', marginLeft: 'auto', paddingLeft: 8 },
  status: { flexShrink: 1, fontSize: 13, color: Colors.faintText, textAlign: 'right' },
  arrow: { width: 16, height: 16, marginLeft: 4 },
});
