/*
 * Shows a round skip button that counts down and calls onPress when the time is up, or earlier if
 * it is pressed.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Text } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';

/** Counts three seconds down, and presses itself then. */
export function SkipCountdown({ onPress }: { onPress: () => void }) {
  const [remainTime, setRemainTime] = useState(3);
  // An effect event sees the latest onPress without being a dependency, so a parent that passes a
  // new function does not restart the second. The count goes 3, 2, 1, then onPress; the state
  // stays 1, so no further timer follows.
  const tick = useEffectEvent(() => (remainTime > 1 ? setRemainTime(remainTime - 1) : onPress()));
  useEffect(() => {
    const timer = setTimeout(tick, 1000);
    // Once the button is gone, onPress must not fire late.
    return () => clearTimeout(timer);
  }, [remainTime]);
  return (
    <OnceTouch style={styles.button} onPress={onPress}>
      <Text style={styles.words}>{`${remainTime}s`}</Text>
      <Text style={styles.words}>{text('app.skip')}</Text>
    </OnceTouch>
  );
}

const styles = StylesUtil.create({
  button: {
    position: 'absolute',
    top: '5%',
    left: '80%',
    width: 46,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 99,
    backgroundColor: Colors.shade,
  },
  words: { fontSize: 12, lineHeight: 14, color: Colors.white },
});
