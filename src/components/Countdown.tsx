import { observer } from 'mobx-react';
import { useEffect, useEffectEvent, useState } from 'react';
import { Text, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { text } from '@/i18n/TranslateFactory';
import { NetWorkStore } from '@/network/NetWorkStore';
import { Colors } from '@/platform/colors';

export interface CountdownProps {
  /** Seconds. */
  time?: number;
  /** Sends the code. The count begins when it says that it has, at once or later; until then the button is busy. */
  shouldStartCountdown?: () => unknown;
  title?: string;
  overTitle?: string;
  /** "{time}" stands for the seconds that are left. */
  countingTitleTemplate?: string;
  titleStyle?: StyleProp<TextStyle>;
  timeFontStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  onCountdownOver?: () => void;
  /** Sends the first code by itself. */
  autoSend?: boolean;
  testID?: string;
}

/** Asks for a code, and again when the time is up. It goes by the clock, so time spent in another app counts. */
export const Countdown = observer(function Countdown({
  time = 60,
  shouldStartCountdown,
  title = text('components.cou_45'),
  overTitle = text('components.cou_47'),
  countingTitleTemplate = text('components.cou_48'),
  titleStyle,
  timeFontStyle,
  style,
  onCountdownOver,
  autoSend = false,
  testID,
}: CountdownProps) {
  const [end, setEnd] = useState<number>();
  const [left, setLeft] = useState<number>();
  const isCounting = end !== undefined;

  const press = async () => {
    if (!(await shouldStartCountdown?.())) return;
    setLeft(time);
    setEnd(Date.now() + time * 1000);
  };

  const step = useEffectEvent(() => {
    const seconds = Math.min(Math.round((end! - Date.now()) / 1000), time);
    setLeft(seconds);
    if (seconds > 0) return;
    setEnd(undefined);
    onCountdownOver?.();
  });
  useEffect(() => {
    if (!isCounting) return;
    const timer = setInterval(step, 1000);
    return () => clearInterval(timer);
  }, [isCounting]);

  const pressFirst = useEffectEvent(() => void (autoSend && press()));
  useEffect(() => pressFirst(), []);

  const [before, after = ''] = countingTitleTemplate.split('{time}');
  const isOff = isCounting || !NetWorkStore.isConnected;
  return (
    <OnceTouch activeOpacity={0.5} disable={isOff} testID={testID} style={[styles.button, style]} onPress={press}>
      <Text style={[styles.title, titleStyle, isOff && styles.off]}>
        {isCounting ? (
          <>
            {before}
            <Text style={timeFontStyle}>{left}</Text>
            {after}
          </>
        ) : left === undefined ? (
          title
        ) : (
          overTitle
        )}
      </Text>
    </OnceTouch>
  );
});

const styles = StylesUtil.create({
  button: { minWidth: 88, height: 44, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 13, color: Colors.theme, fontVariant: ['tabular-nums'] },
  off: { color: Colors.faintText },
});
