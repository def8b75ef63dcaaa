import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';

type Figure = readonly [title: TextKey, amount: number | string | null | undefined, unit: string | null | undefined];

/** Amounts side by side, each under its title. */
export const BidFigures = ({ figures }: { figures: readonly Figure[] }) => (
  <View style={styles.row}>
    {figures.map(([title, amount, unit]) => (
      <View key={title} style={styles.figure}>
        <Text style={styles.title}>{text(title)}</Text>
        <Text style={styles.amount}>
          {amount ?? ''}
          <Text style={styles.unit}> {unit ?? ''}</Text>
        </Text>
      </View>
    ))}
  </View>
);

const styles = StylesUtil.create({
  row: { flexDirection: 'row', gap: 12 },
  figure: { flex: 1, gap: 2 },
  title: { fontSize: 12, color: Colors.faintText },
  amount: { fontSize: 20, fontWeight: '600', color: Colors.text },
  unit: { fontSize: 12, fontWeight: '400', color: Colors.dimText },
});
