import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import {
  ScrollView,
  StyleSheet,
  Text,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewInstance,
} from 'react-native';
import { Colors } from '@/platform/colors';
import { px2sp } from '@/platform/screen';
import { PressGuard } from '../PressGuard';
import { useBrowserHands } from './hands';
import { ROW } from './row';

/** Rows in sight above and below the middle one. */
const BESIDE = 2;
/** Rows drawn above and below it, so that a quick turn never shows an empty wheel. */
const DRAWN = 8;
/** Milliseconds without movement after which a wheel is at rest. */
const STILL = 120;

type Timer = ReturnType<typeof setTimeout> | undefined;

/** The rows of all wheels are one control. */
const wheels = new PressGuard();

export interface WheelProps {
  /** Says what is chosen here to those who can't see it. */
  name: string;
  /** Its width beside that of the others. */
  share?: number;
  count: number;
  /** The row that the wheel shows in its middle. */
  selected: number;
  text: (row: number) => string;
  /** Told of each row that comes into the middle, and once more when the wheel rests. */
  onTurn: (row: number, isAtRest: boolean) => void;
}

/** A column that turns like the phone's own. However many rows it has, it draws those in sight. */
export function Wheel({ name, share = 1, count, selected, text, onTurn }: WheelProps) {
  const scroller = useRef<ScrollViewInstance>(null);
  const [start] = useState({ x: 0, y: selected * ROW });
  const [middle, setMiddle] = useState(selected);
  const [, rested] = useState(0);
  // `row`: in the middle, or where the wheel is being led; `isLed`: by its owner, not by a hand.
  const motion = useRef({ row: selected, isLed: false, isHeld: false, rest: undefined as Timer, onTurn });

  const within = (row: number) => Math.min(Math.max(row, 0), count - 1);

  const restSoon = () => {
    const { current } = motion;
    clearTimeout(current.rest);
    current.rest = current.isHeld ? undefined : setTimeout(rest, STILL);
  };

  const lead = (row: number) => {
    Object.assign(motion.current, { row, isLed: true });
    scroller.current?.scrollTo({ y: row * ROW, animated: true });
    restSoon();
  };

  const rest = () => {
    const { current } = motion;
    const wasTurned = !current.isLed;
    Object.assign(current, { rest: undefined, isLed: false });
    if (wasTurned) {
      current.onTurn(current.row, true);
      lead(current.row);
    }
    rested((count) => count + 1);
  };

  const scrolled = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { current } = motion;
    const row = within(Math.round(nativeEvent.contentOffset.y / ROW));
    setMiddle(row);
    restSoon();
    if (current.isLed || row === current.row) return;
    current.row = row;
    current.onTurn(row, false);
  };

  const hands = {
    hold: () => {
      Object.assign(motion.current, { isHeld: true, isLed: false });
      clearTimeout(motion.current.rest);
    },
    release: () => {
      motion.current.isHeld = false;
      restSoon();
    },
    turn: (rows: number) => choose(motion.current.row + rows),
  };
  const choose = (row: number) => {
    Object.assign(motion.current, { isLed: true });
    onTurn(within(row), true);
  };
  useBrowserHands(scroller, hands);

  useLayoutEffect(() => {
    scroller.current?.scrollTo({ y: start.y, animated: false });
  }, [start]);

  // The owner's choice holds, unless a hand is turning the wheel.
  useLayoutEffect(() => {
    const { current } = motion;
    current.onTurn = onTurn;
    const isTurned = current.isHeld || (current.rest !== undefined && !current.isLed);
    if (!isTurned && current.row !== selected) lead(selected);
  });

  useEffect(() => {
    const { current } = motion;
    return () => clearTimeout(current.rest);
  }, []);

  const first = Math.max(0, middle - DRAWN);
  const rows = Array.from(
    { length: Math.max(0, Math.min(count, middle + DRAWN + 1) - first) },
    (_, index) => first + index,
  );
  return (
    <View
      accessible
      role="slider"
      tabIndex={0}
      aria-label={name}
      aria-valuetext={count > 0 ? text(within(selected)) : ''}
      aria-valuemin={0}
      aria-valuemax={count - 1}
      aria-valuenow={selected}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => hands.turn(nativeEvent.actionName === 'increment' ? 1 : -1)}
      style={[styles.wheel, { flex: share }]}
    >
      <ScrollView
        ref={scroller}
        tabIndex={-1}
        contentOffset={start}
        contentContainerStyle={{ height: (count + 2 * BESIDE) * ROW }}
        snapToInterval={ROW}
        showsVerticalScrollIndicator={false}
        overScrollMode="never"
        nestedScrollEnabled
        scrollsToTop={false}
        scrollEventThrottle={16}
        onScroll={scrolled}
        onScrollBeginDrag={hands.hold}
        onScrollEndDrag={hands.release}
      >
        {rows.map((row) => (
          <Text
            key={row}
            numberOfLines={1}
            // The phone's large writing would enlarge the line, but neither its row nor its column.
            allowFontScaling={false}
            suppressHighlighting
            onPress={(event) => wheels.admits(event) && choose(row)}
            style={[styles.row, { top: (row + BESIDE) * ROW }, row === middle && styles.middle]}
          >
            {text(row)}
          </Text>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  wheel: { height: (2 * BESIDE + 1) * ROW },
  row: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: ROW,
    lineHeight: ROW,
    paddingHorizontal: 4,
    textAlign: 'center',
    fontSize: px2sp(17),
    color: Colors.dimText,
    userSelect: 'none',
  },
  middle: { color: Colors.text, fontWeight: '600' },
});
