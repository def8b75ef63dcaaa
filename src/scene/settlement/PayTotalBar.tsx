/*
 * Lays out a total with an optional note on one side and a button on the other. What the bar
 * doesn't use itself goes on to the button, spread after the defaults, so a caller can replace its
 * text, type or style.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { FlexButton, type FlexButtonProps } from '@/components/buttons/FlexButton';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';

interface PayTotalBarProps extends FlexButtonProps {
  /**
   * Names the total, not the button; it falls back to a standard text when undefined.
   */
  title?: string;
  /**
   * Printed as it stands after the currency sign, so the caller does the formatting.
   */
  price: string;
  /** A line below the total. */
  describe?: string;
  /** Stands before the total. */
  children?: ReactNode;
}

/** A total at the lower edge of a screen, beside the button that sends it. */
export const PayTotalBar = ({ title = text('pay.pay_50'), price, describe, children, ...button }: PayTotalBarProps) => (
  <View style={styles.bar}>
    {children}
    <View style={styles.words}>
      <Text style={styles.title}>
        {title}：<Text style={styles.price}>￥{price}</Text>
      </Text>
      {!!describe && <Text style={styles.describe}>{describe}</Text>}
    </View>
    <View style={styles.place}>
      <FlexButton type="main" text={text('pay.pay_59')} buttonStyle={styles.button} {...button} />
    </View>
  </View>
);

/**
 * The words take the width left over beside the button's fixed 120.
 */
const styles = StylesUtil.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderColor: Colors.line,
    backgroundColor: Colors.card,
  },
  words: { flex: 1 },
  title: { fontSize: 14, color: Colors.text },
  price: { fontSize: 19, fontWeight: '600', color: Colors.amount },
  describe: { marginTop: 2, fontSize: 11, color: Colors.faintText },
  place: { flexDirection: 'row', width: 120 },
  button: { borderRadius: 8 },
});
