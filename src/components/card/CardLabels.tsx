/*
 * Flattens a list of label items into short texts and draws them as a row of chips that wraps, the
 * main ones in the theme colour.
 */
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';
import type { LabelItem } from './CardSection';

interface Label {
  text: string;
  isMain: boolean;
}

function labelsOf(item: LabelItem): Label[] {
  // Drops 0 and an empty string as well as null, undefined and false, so callers may write `unit
  // && label`.
  if (!item) return [];
  if (typeof item !== 'object') return [{ text: String(item), isMain: false }];
  const { name, isMain } = item;
  if (!name) return [];
  // Only main names are split: "a,,b" gives two labels, as the empty part is dropped. Others keep
  // their commas.
  return (isMain ? name.split(',') : [name]).filter(Boolean).map((text) => ({ text, isMain }));
}

/** What the goods and the vehicle are, in short; those that matter most in the theme colour. */
export const CardLabels = ({ value }: { value?: readonly LabelItem[] }) => (
  <View style={styles.row}>
    {value?.flatMap(labelsOf).map(({ text, isMain }, index) => (
      <Text key={index} style={[styles.label, isMain && styles.main]}>
        {text}
      </Text>
    ))}
  </View>
);

const styles = StylesUtil.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  label: {
    paddingHorizontal: 6,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 11,
    lineHeight: 20,
    color: Colors.faintText,
    backgroundColor: Colors.page,
  },
  main: { color: Colors.theme, backgroundColor: Colors.tint },
});
