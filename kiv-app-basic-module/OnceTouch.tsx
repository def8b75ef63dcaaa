import {
  Platform,
  Pressable,
  type GestureResponderEvent,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { NetWorkStore } from '@/network/NetWorkStore';
import { PressGuard } from './PressGuard';
import { useRecordState, useRecordValue } from './recordState';
import { settled } from './settled';

export interface TouchProps extends Omit<PressableProps, 'ref' | 'onPress'> {
  onPress?: (event: GestureResponderEvent) => unknown;
  /** Milliseconds in which a second press is taken for a slip of the finger. */
  onceTouchTime?: number;
  /** Controls that share one count as one, as the keys of a keypad do. */
  guard?: PressGuard;
}

/** On phones a disabled `Pressable` hands the touch on to the card that it stands on. This one keeps it. */
const keepsTouch = ({ style }: TouchProps, guard: PressGuard): Partial<PressableProps> =>
  Platform.OS === 'web'
    ? { disabled: true }
    : {
        'aria-disabled': true,
        onPress: (event) => guard.ignore(event),
        android_disableSound: true,
        // With a fixed style it would never learn that a finger has been lifted, and look pressed once it is enabled.
        style: typeof style === 'function' ? () => style({ pressed: false }) : style,
      };

/** Every pressable stands on this one: it takes no slip of the finger (see `PressGuard`), and has no look. */
export function Touch({ onPress, onceTouchTime, guard: shared, disabled, ...rest }: TouchProps) {
  const own = useRecordValue(() => new PressGuard());
  const guard = shared ?? own;
  const press = (event: GestureResponderEvent) => {
    if (!guard.admits(event, onceTouchTime)) return;
    NetWorkStore.notePress();
    onPress?.(event);
  };
  return (
    // eslint-disable-next-line no-restricted-syntax -- the one pressable that all others stand on
    <Pressable
      {...rest}
      ref={shared ? undefined : own.stand}
      onPress={onPress ? press : undefined}
      {...(disabled && keepsTouch(rest, guard))}
    />
  );
}

export interface OnceTouchProps extends Omit<TouchProps, 'style' | 'disabled' | 'onPress'> {
  /** While a promise that it returns is open, the pressable is busy and takes no press. */
  onPress?: () => unknown;
  disable?: boolean;
  /** Shown while an action that began elsewhere goes on. */
  busy?: boolean;
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * The pressable that buttons and rows are made of: a double tap counts once. Give it a finger's room by its size: a
 * `hitSlop` takes the presses of its neighbours.
 */
export function OnceTouch({
  onPress,
  onceTouchTime = 1500,
  disable = false,
  busy = false,
  activeOpacity = 0.5,
  style,
  ...rest
}: OnceTouchProps) {
  const [isRunning, setRunning] = useRecordState(false);
  const isBusy = busy || isRunning;
  const press = () => {
    const outcome = onPress?.();
    if (!(outcome instanceof Promise)) return;
    setRunning(true);
    void settled(outcome).finally(() => setRunning(false));
  };
  return (
    <Touch
      accessibilityRole="button"
      aria-busy={isBusy}
      {...rest}
      disabled={disable || isBusy}
      onceTouchTime={onceTouchTime}
      onPress={press}
      style={({ pressed }) => [style, (pressed || isBusy) && { opacity: activeOpacity }]}
    />
  );
}

/** `accessible` for a touch with buttons in it: the screen reader of iOS reaches none inside what it takes for one element. */
export const IS_ONE_ELEMENT = Platform.OS !== 'ios';
