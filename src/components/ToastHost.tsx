import { observer } from 'mobx-react';
import { useEffect } from 'react';
import { AccessibilityInfo, ActivityIndicator, Platform, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';
import { Toast, type ToastKind } from '@/platform/toast';

/** A stroke of a sign: its middle, its length and its angle. */
const stroke = (x: number, y: number, width: number, degrees: number): ViewStyle => ({
  position: 'absolute',
  left: x - width / 2,
  top: y - 1.25,
  width,
  height: 2.5,
  borderRadius: 1.25,
  backgroundColor: Colors.card,
  transform: [{ rotate: `${degrees}deg` }],
});

const LETTER_I = [stroke(14, 7, 3.5, 0), stroke(14, 16.5, 11, 90)];

const SIGNS: Partial<Record<ToastKind, readonly ViewStyle[]>> = {
  success: [stroke(8.5, 17.8, 9.5, 45), stroke(16.6, 14.6, 18, -46)],
  fail: [stroke(14, 14, 20, 45), stroke(14, 14, 20, -45)],
  info: LETTER_I,
  doubt: LETTER_I,
};

/** The message of the moment, above everything else and in nobody's way. */
export const ToastHost = observer(function ToastHost() {
  const message = Toast.current;
  useEffect(() => {
    // iOS knows no live regions.
    if (message && Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(message.text);
  }, [message]);
  if (!message) return null;
  const sign = SIGNS[message.kind];
  return (
    <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.screen]}>
      <View role="alert" aria-live="polite" style={styles.panel}>
        {message.kind === 'loading' && <ActivityIndicator color={Colors.white} />}
        {sign && (
          <View style={styles.sign}>
            {sign.map((line, index) => (
              <View key={index} style={line} />
            ))}
          </View>
        )}
        <Text style={styles.text}>{message.text}</Text>
      </View>
    </View>
  );
});

const styles = StylesUtil.create({
  screen: { alignItems: 'center', justifyContent: 'center' },
  panel: {
    maxWidth: 290,
    minWidth: 96,
    gap: 8,
    alignItems: 'center',
    paddingHorizontal: 20,
    paddingVertical: 14,
    borderRadius: 10,
    backgroundColor: 'rgba(0,0,0,0.78)',
  },
  sign: { width: -28, height: -28 },
  text: { fontSize: 15, lineHeight: 21, color: Colors.white, textAlign: 'center' },
});
