import { useRef } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

export interface OnceTouchProps extends Omit<PressableProps, 'style' | 'disabled' | 'onPress'> {
  onPress?: () => void;
  /** Milliseconds in which a second press is taken for a slip of the finger. */
  onceTouchTime?: number;
  disable?: boolean;
  /** Shown while an action that the press began goes on. */
  busy?: boolean;
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
}

/** The pressable that buttons and rows are made of: a double tap counts once. */
export function OnceTouch({
  onPress,
  onceTouchTime = 1500,
  disable = false,
  busy = false,
  activeOpacity = 0.5,
  style,
  hitSlop = 6,
  ...rest
}: OnceTouchProps) {
  const lastPress = useRef(-Infinity);
  const press = () => {
    const now = Date.now();
    if (now - lastPress.current < onceTouchTime) return;
    lastPress.current = now;
    onPress?.();
  };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityState={{ disabled: disable, busy }}
      hitSlop={hitSlop}
      {...rest}
      disabled={disable || busy}
      onPress={press}
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
    />
  );
}
