/*
 * Turns wheel, keys, touches and mouse drags into three calls on `hands`: `turn` with a count of
 * rows, `hold` and `release`. The listeners are registered once for a scroller and dropped
 * together through one abort signal. A drag adds its own on the window, which last until the
 * button goes up or the pointer is cancelled.
 */
import { useEffect, useRef, type RefObject } from 'react';
import type { ScrollViewInstance } from 'react-native';
import type { Hands } from './hands';
import { ROW } from './row';

const KEYS: Readonly<Record<string, number>> = {
  ArrowUp: -1,
  ArrowDown: 1,
  PageUp: -5,
  PageDown: 5,
  Home: -Infinity,
  End: Infinity,
};

/** One notch of a mouse wheel, in pixels. */
const NOTCH = 100;
/** How long a wheel runs on after a throw, in milliseconds of its speed. */
const GLIDE = 180;

/** Mouse wheel, drag and keys turn the wheel in a browser. Fingers scroll it as they do on a phone. */
export function useBrowserHands(scroller: RefObject<ScrollViewInstance | null>, hands: Hands): void {
  const latest = useRef(hands);
  // Runs after each render, so that listeners registered once still reach the newest `hands`.
  useEffect(() => {
    latest.current = hands;
  });
  useEffect(() => {
    const node = scroller.current?.getScrollableNode() as unknown as HTMLElement;
    const slider = node.parentElement!;
    const listening = new AbortController();
    const { signal } = listening;

    let rolled = 0;
    const roll = (event: WheelEvent) => {
      event.preventDefault();
      const isNotch = Math.abs(event.deltaY) >= NOTCH / 2;
      // A delta of 50 or more counts as notches: 250 gives 2.5, which turns 3 rows. Smaller ones
      // add up as parts of a row: two of 30 make 1.36, which turns 1 row and keeps 0.36 for the
      // next event.
      rolled = isNotch ? event.deltaY / NOTCH : rolled + event.deltaY / ROW;
      const rows = isNotch ? Math.sign(rolled) * Math.max(1, Math.round(Math.abs(rolled))) : Math.trunc(rolled);
      rolled = isNotch ? 0 : rolled - rows;
      if (rows) latest.current.turn(rows);
    };

    const press = (event: KeyboardEvent) => {
      const rows = KEYS[event.key];
      if (!rows) return;
      event.preventDefault();
      latest.current.turn(rows);
    };

    const drag = (down: PointerEvent) => {
      if (down.pointerType !== 'mouse' || down.button !== 0) return;
      const dragging = new AbortController();
      const start = node.scrollTop;
      let last = { y: down.clientY, time: down.timeStamp, speed: 0 };
      let isMoved = false;
      const move = ({ clientY: y, timeStamp: time }: PointerEvent) => {
        if (!isMoved && Math.abs(y - down.clientY) < 4) return;
        if (!isMoved) latest.current.hold();
        isMoved = true;
        node.scrollTop = start + down.clientY - y;
        // Pixels in a millisecond, positive when the pointer goes up, as `scrollTop` then grows.
        // Two events can carry the same time, hence at least 1 ms.
        last = { y, time, speed: (last.y - y) / Math.max(1, time - last.time) };
      };
      const drop = ({ timeStamp }: PointerEvent) => {
        dragging.abort();
        if (!isMoved) return;
        // The click that ends a drag chooses no row.
        const swallow = (click: MouseEvent) => click.stopPropagation();
        window.addEventListener('click', swallow, { capture: true });
        // The click follows the release before this timer runs. If none comes, the listener still
        // goes, and a later click gets through.
        setTimeout(() => window.removeEventListener('click', swallow, { capture: true }));
        latest.current.release();
        const isThrown = timeStamp - last.time < 50;
        // At 1 pixel in a millisecond, 180 / 44 rounds to 4 rows. A pointer that rested for 50 ms
        // before the release turns none.
        const rows = isThrown ? Math.round((last.speed * GLIDE) / ROW) : 0;
        if (rows) latest.current.turn(rows);
      };
      window.addEventListener('pointermove', move, { signal: dragging.signal });
      window.addEventListener('pointerup', drop, { signal: dragging.signal });
      window.addEventListener('pointercancel', drop, { signal: dragging.signal });
    };

    // `roll` calls `preventDefault`, which a passive listener can't.
    node.addEventListener('wheel', roll, { passive: false, signal });
    node.addEventListener('pointerdown', drag, { signal });
    node.addEventListener('touchstart', () => latest.current.hold(), { passive: true, signal });
    node.addEventListener('touchend', () => latest.current.release(), { signal });
    node.addEventListener('touchcancel', () => latest.current.release(), { signal });
    slider.addEventListener('keydown', press, { signal });
    return () => listening.abort();
  }, [scroller]);
}
