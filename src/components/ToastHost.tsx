import { observer } from 'mobx-react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Toast, type ToastKind } from '@/platform/toast';

const SIGNS: Partial<Record<ToastKind, string>> = {
  success: 'M5 13l4.5 4.5L19 7.5',
  fail: 'M6.5 6.5l11 11M17.5 6.5l-11 11',
  info: 'M12 6.5v.1M12 10.5v7',
};

/** The message of the moment, above everything else and in nobody's way. */
export const ToastHost = observer(function ToastHost() {
  const message = Toast.current;
  if (!message) return null;
  const sign = SIGNS[message.kind];
  return (
    <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.screen]}>
      <View role="alert" aria-live="polite" style={styles.panel}>
        {message.kind === 'loading' && <ActivityIndicator color="#FFF" />}
        {sign && (
          <Svg width={28} height={28} viewBox="0 0 24 24">
            <Path d={sign} stroke="#FFF" strokeWidth={2.2} strokeLinecap="round" strokeLinejoin="round" fill="none" />
          </Svg>
        )}
        <Text style={styles.text}>{message.text}</Text>
      </View>
    </View>
  );
});

const styles = StylesUtil.create({
  screen: { alignItems: 'center', justifyContent: 'center' },
  panel: {
    maxWidth: 260,
    minWidth: 96,
    gap: 8,
    alignItems: 'center',
    paddingHorizontal: 20,
    paddingVertical: 14,
    borderRadius: 10,
    backgroundColor: 'rgba(0,0,0,0.78)',
  },
  text: { fontSize: 15, lineHeight: 21, color: '#FFF', textAlign: 'center' },
});
