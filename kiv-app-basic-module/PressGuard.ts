import type { GestureResponderEvent, HostInstance } from 'react-native';
import { Overlays } from '@/platform/overlays';

/** Milliseconds between two presses that may be halves of one double tap. */
export const DOUBLE_TAP = 1000;
/** How far apart they may land. */
const FINGER = 32;

interface Press {
  readonly by: PressGuard;
  readonly time: number;
  readonly x: number;
  readonly y: number;
  /** The modal that lay on top. */
  readonly overlay?: number;
}

/**
 * Stands before a control and refuses slips of the finger: a second press on the same control, and the second half of
 * a double tap on whatever has come under the finger since the first. Controls that share a guard count as one.
 */
export class PressGuard {
  /** The last press that counted, on any control. */
  private static last?: Press;
  /** The last one on a control that was busy or disabled. */
  private static ignored?: Press;
  // Not the clock of the day, which the phone may set back.
  private standsSince = performance.now();
  private element: HostInstance | null = null;

  /** The `ref` of the control, or of what holds those that share a guard. */
  readonly stand = (element: HostInstance | null) => {
    this.element = element;
    if (element) this.standsSince = performance.now();
  };

  /** `pause`: milliseconds in which a second press on the same control is a slip. */
  admits(event?: GestureResponderEvent, pause = 0): boolean {
    const press = this.pressOf(event);
    const { last, ignored } = PressGuard;
    const isSlip = last?.by === this ? press.time - last.time < pause : this.completes(last, press);
    const isAdmitted = !isSlip && !this.completes(ignored, press);
    if (isAdmitted) PressGuard.last = press;
    return isAdmitted;
  }

  /** Who taps on a busy button again and again doesn't mean what stands there once it has done its work. */
  ignore(event: GestureResponderEvent): void {
    PressGuard.ignored = this.pressOf(event);
  }

  private pressOf(event?: GestureResponderEvent): Press {
    // A keyboard or a screen reader presses nowhere.
    const { pageX: x = 0, pageY: y = 0 } = event?.nativeEvent ?? {};
    return { by: this, time: performance.now(), x, y, overlay: Overlays.top?.id };
  }

  /** Whether this press is the other half of a double tap that was meant for what stood here before. */
  private completes(last: Press | undefined, { time, x, y, overlay }: Press): boolean {
    if (!last || last.by === this) return false;
    const isDoubleTap = time - last.time < DOUBLE_TAP && Math.hypot(x - last.x, y - last.y) < FINGER && x + y > 0;
    return isDoubleTap && (this.standsSince > last.time || overlay !== last.overlay || !last.by.isAt(last));
  }

  private isAt({ x, y }: Press): boolean {
    const box = this.element?.getBoundingClientRect();
    return !!box && x >= box.left && x <= box.right && y >= box.top && y <= box.bottom;
  }
}
