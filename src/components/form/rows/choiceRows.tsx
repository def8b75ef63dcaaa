/*
 * Shows choices openly in the row, with no sheet to open. Nothing here holds state: what is ticked
 * is read from `row.select` at each render, and a press hands the next value to `commit`, so a
 * tick moves only when the owner passes a new `select`. The radio and checkbox rows differ in how
 * they test for a tick and what they commit.
 */
import { Image, Text, View, type ImageSourcePropType } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';
import { Switch } from '../../Switch';
import type { RowProps } from '../RowDescriptor';

/** An entry of "radio" and "checkBox" rows. */
export interface ChoiceItem {
  label: string;
  /**
   * Serves as the React key and is what `select` is compared with, so it has to be unique within a
   * row.
   */
  value: string;
}

interface ChoicesProps {
  role: 'radio' | 'checkbox';
  row: RowProps['row'];
  isChosen: (value: string) => boolean;
  pictures: readonly [chosen: ImageSourcePropType, other: ImageSourcePropType];
  onPress: (value: string) => void;
}

/**
 * Only `editable === false` locks the entries; left undefined, they can be pressed. Without
 * `selectItem` the group is drawn empty.
 */
const Choices = ({ role, row, isChosen, pictures: [chosen, other], onPress }: ChoicesProps) => (
  <View role={role === 'radio' ? 'radiogroup' : undefined} aria-label={row.label} style={styles.choices}>
    {(row.selectItem as readonly ChoiceItem[] | undefined)?.map(({ label, value }) => (
      <OnceTouch
        key={value}
        role={role}
        aria-checked={isChosen(value)}
        disable={row.editable === false}
        onceTouchTime={0}
        style={[styles.choice, row.editable === false && styles.locked]}
        onPress={() => onPress(value)}
      >
        <Image source={isChosen(value) ? chosen : other} style={styles.icon} />
        <Text style={styles.text}>{label}</Text>
      </OnceTouch>
    ))}
  </View>
);

/** "radio": one of a few values. */
export const RadioRow = ({ row, commit }: RowProps) => (
  <Choices
    role="radio"
    row={row}
    isChosen={(value) => value === row.select}
    pictures={[Images.home.selected, Images.home.un_selected]}
    onPress={commit}
  />
);

/** "checkBox": any of a few values. */
export function CheckBoxRow({ row, commit }: RowProps) {
  // Anything but an array counts as nothing ticked. The list is copied, never changed: from ['A',
  // 'B'], pressing A commits ['B'] and pressing C commits ['A', 'B', 'C'], so the order is that of
  // ticking.
  const chosen = Array.isArray(row.select) ? (row.select as readonly unknown[]) : [];
  return (
    <Choices
      role="checkbox"
      row={row}
      isChosen={(value) => chosen.includes(value)}
      pictures={[Images.common.icon_check_selected, Images.common.icon_check_normal]}
      onPress={(value) =>
        commit(chosen.includes(value) ? chosen.filter((other) => other !== value) : [...chosen, value])
      }
    />
  );
}

/** "switch": on or off. */
export const SwitchRow = ({ row: { label, select, editable = true }, commit }: RowProps) => (
  <Switch label={label} isOn={Boolean(select)} isLocked={!editable} style={styles.switch} onChange={commit} />
);

const styles = StylesUtil.create({
  choices: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  choice: { flexDirection: 'row', alignItems: 'center', minWidth: 44, minHeight: 44 },
  locked: { opacity: 0.5 },
  icon: { width: 18, height: 18, marginRight: 6 },
  text: { fontSize: 15, lineHeight: 21, color: Colors.text },
  switch: { marginLeft: 'auto' },
});
