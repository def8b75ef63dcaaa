import { Platform, Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { useRecordState, useRecordValue } from './recordState';
import { settled } from './settled';

export interface OnceTouchProps extends Omit<PressableProps, 'style' | 'disabled' | 'onPress'> {
  /** While a promise that it returns is open, the pressable is busy and takes no press. */
  onPress?: () => unknown;
  /** Milliseconds in which a second press is taken for a slip of the finger. */
  onceTouchTime?: number;
  disable?: boolean;
  /** Shown while an action that began elsewhere goes on. */
  busy?: boolean;
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
}

class PressGuard {
  /** Who has pressed something else since means the next press. */
  private static pressedLast?: PressGuard;
  private last = -Infinity;

  admits(pause: number): boolean {
    // Not the clock of the day, which the phone may set back.
    const now = performance.now();
    if (PressGuard.pressedLast === this && now - this.last < pause) return false;
    PressGuard.pressedLast = this;
    this.last = now;
    return true;
  }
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
  const guard = useRecordValue(() => new PressGuard());
  const [isRunning, setRunning] = useRecordState(false);
  const isBusy = busy || isRunning;
  const press = () => {
    if (!guard.admits(onceTouchTime)) return;
    const outcome = onPress?.();
    if (!(outcome instanceof Promise)) return;
    setRunning(true);
    void settled(outcome).finally(() => setRunning(false));
  };
  return (
    <Pressable
      accessibilityRole="button"
      aria-busy={isBusy}
      {...rest}
      disabled={disable || isBusy}
      onPress={press}
      style={({ pressed }) => [style, (pressed || isBusy) && { opacity: activeOpacity }]}
    />
  );
}

/** `accessible` for a touch with buttons in it: the screen reader of iOS reaches none inside what it takes for one element. */
export const IS_ONE_ELEMENT = Platform.OS !== 'ios';
