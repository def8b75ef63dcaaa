/*
 * Draws what an item has to show for its money: a coloured label for a status, else the amount,
 * else nothing. The status is looked at first, so it wins where an item carries both.
 */
import { Text, View, type StyleProp, type TextStyle } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';
import type { MoneyItem } from './moneyItems';

/** What stands under the title of a wallet or a fuel card. */
export function MoneyFigure({ item: { amount, status }, style }: { item: MoneyItem; style?: StyleProp<TextStyle> }) {
  if (status) {
    return (
      <View style={[styles.button, { backgroundColor: status.color }]}>
        <Text style={styles.buttonText}>{status.btnTitle}</Text>
      </View>
    );
  }
  // Tests for undefined only, so a '0' or the '--' of an unknown balance is still drawn.
  if (amount === undefined) return null;
  return (
    <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.amount, style]}>
      {amount}
    </Text>
  );
}

const styles = StylesUtil.create({
  amount: { fontSize: 20, fontWeight: '600', color: Colors.text, fontVariant: ['tabular-nums'] },
  button: { alignSelf: 'flex-start', paddingHorizontal: 12, paddingVertical: 4, borderRadius: 12 },
  buttonText: { fontSize: 12, color: Colors.white },
});
