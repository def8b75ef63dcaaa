import { Text, type StyleProp, type ViewStyle } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';

export interface Chip<Value> {
  readonly label: string;
  readonly value: Value;
}

interface ChipsProps<Value> {
  chips: readonly Chip<Value>[];
  chosen: Value | undefined;
  onChoose: (value: Value) => void;
  chipStyle?: StyleProp<ViewStyle>;
}

/** One of a few, for a row that the caller lays out. */
export const Chips = <Value,>({ chips, chosen, onChoose, chipStyle }: ChipsProps<Value>) =>
  chips.map(({ label, value }) => (
    <OnceTouch
      key={label}
      role="radio"
      aria-checked={value === chosen}
      onceTouchTime={300}
      hitSlop={5}
      style={[styles.chip, chipStyle, value === chosen && styles.chosen]}
      onPress={() => onChoose(value)}
    >
      <Text style={[styles.text, value === chosen && styles.chosenText]}>{label}</Text>
    </OnceTouch>
  ));

const styles = StylesUtil.create({
  chip: {
    minWidth: 62,
    height: 34,
    paddingHorizontal: 14,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
    borderWidth: 1,
    borderColor: Colors.edge,
    backgroundColor: Colors.card,
  },
  chosen: { borderColor: Colors.theme, backgroundColor: Colors.theme },
  text: { fontSize: 13, color: Colors.dimText },
  chosenText: { fontWeight: 'bold', color: Colors.white },
});
