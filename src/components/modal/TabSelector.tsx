import { useState } from 'react';
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';

export interface TabEntry {
  readonly label: string;
  /** The fee types that the entry is for; without them it is for all. */
  readonly type?: readonly string[];
}

interface TabSelectorProps<Item> {
  items: readonly Item[];
  /** The entry that is chosen at first; -1 for none. */
  selectIndex?: number;
  /** The fee type in force. */
  calculateFeeType?: string;
  /** With false it refuses the entry, and the choice stays as it was. */
  changeTab?: (item: Item, index: number) => unknown;
  paymentStyle?: StyleProp<ViewStyle>;
}

/** Chips, three in a row, of which one is chosen. */
export function TabSelector<Item extends string | TabEntry>(props: TabSelectorProps<Item>) {
  const { items, selectIndex = 0, calculateFeeType = '', changeTab, paymentStyle } = props;
  const [isSelected, select] = useState(selectIndex);
  return (
    <View role="radiogroup" style={[styles.chips, paymentStyle]}>
      {items.map((item, index) => {
        const { label, type }: TabEntry = typeof item === 'string' ? { label: item } : item;
        const isChosen = index === isSelected;
        const isDisabled = type !== undefined && !type.includes(calculateFeeType);
        return (
          <OnceTouch
            key={index}
            role="radio"
            aria-checked={isChosen}
            onceTouchTime={0}
            disable={isDisabled}
            style={[styles.chip, isChosen && styles.chosen]}
            onPress={() => {
              if (changeTab?.(item, index) !== false) select(index);
            }}
          >
            <Text style={[styles.label, isChosen && styles.chosenLabel, isDisabled && styles.disabled]}>{label}</Text>
          </OnceTouch>
        );
      })}
    </View>
  );
}

const styles = StylesUtil.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    width: '31.3%',
    minHeight: 44,
    padding: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Colors.page,
    backgroundColor: Colors.page,
  },
  chosen: { borderColor: Colors.chosen, backgroundColor: Colors.tint },
  label: { fontSize: 14, color: Colors.text, textAlign: 'center' },
  chosenLabel: { color: Colors.chosen },
  disabled: { color: Colors.offText },
});
