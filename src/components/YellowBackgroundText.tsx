import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';

export interface YellowBackgroundTextProps {
  yellowBackgroundText?: string | null;
  /** Stands at the end of the strip. */
  lastText?: string | null;
}

/** A strip that is not to be missed: why something was refused, how much is left. */
export const YellowBackgroundText = ({ yellowBackgroundText, lastText }: YellowBackgroundTextProps) => (
  <View style={styles.strip}>
    <Text style={[styles.text, styles.note]}>{yellowBackgroundText}</Text>
    {!!lastText && <Text style={styles.text}>{lastText}</Text>}
  </View>
);

const styles = StylesUtil.create({
  strip: {
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 8,
    backgroundColor: '#FFEFEF',
  },
  text: { fontSize: 12, lineHeight: 18, color: Colors.warning },
  note: { flex: 1 },
});
