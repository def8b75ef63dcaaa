/*
 * Shows pages in an endless strip that turns on a timer. Scroll events are the single source of
 * the shown page: timer and finger merely move the strip, and follow works out where it is. That
 * page then drives the dots, the accessible page and the next turn.
 */
import { useEffect, useRef, useState, type ComponentRef, type ReactNode } from 'react';
import { ScrollView, View, type NativeScrollEvent, type StyleProp, type ViewStyle } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';

interface CarouselProps {
  pages: readonly ReactNode[];
  /** How long each page stands. */
  seconds: number;
  /** Gives it its size. */
  style: StyleProp<ViewStyle>;
}

/** Pages side by side, which turn by themselves or by a swipe; after the last comes the first. */
export function Carousel({ pages, seconds, style }: CarouselProps) {
  const strip = useRef<ComponentRef<typeof ScrollView>>(null);
  // Pages in a horizontal strip need a measured size; it is zero until the first layout.
  const [size, setSize] = useState({ width: 0, height: 0 });
  const [shown, setShown] = useState(0);
  const [isHeld, setHeld] = useState(false);
  const { width } = size;
  const count = pages.length;

  // Page p stands at place p + 1, so the next one is at shown + 2; from the last page that is the
  // copy of the first. A change of page starts the timer afresh, giving each page its full time,
  // also after a swipe. It rests while a finger drags.
  useEffect(() => {
    if (count < 2 || isHeld) return;
    const timer = setInterval(() => strip.current?.scrollTo({ x: (shown + 2) * width }), seconds * 1000);
    return () => clearInterval(timer);
  }, [count, isHeld, seconds, shown, width]);

  // One page needs no strip, and none gives an empty box. This return must stay below the hooks,
  // which have to run on every render.
  if (count < 2) return <View style={style}>{pages[0]}</View>;

  // A copy of the last page stands before the first, and one of the first behind the last. Who reaches a copy is moved.
  const places = [count - 1, ...pages.keys(), 0];
  const jumpTo = (page: number) => strip.current?.scrollTo({ x: (page + 1) * width, animated: false });
  const follow = ({ contentOffset: { x } }: NativeScrollEvent) => {
    // Before layout the width is zero and the quotient is no valid index, so the event is ignored,
    // as it is beyond either end.
    const place = Math.round(x / width);
    const page = places[place];
    if (page === undefined) return;
    setShown(page);
    // The jump waits until the strip is within one unit of the copy, or it would cut the turn
    // short. With three pages 100 wide, places are 2, 0, 1, 2, 0: at 400 the page is 0, and the
    // strip moves unanimated to 100, where the same picture stands.
    if (place !== page + 1 && Math.abs(x - place * width) < 1) jumpTo(page);
  };

  // When the content first gets its size, or gets another, the strip is put back on the shown
  // page; otherwise it would start at 0, on the copy of the last.
  return (
    <View
      style={style}
      onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
    >
      <ScrollView
        ref={strip}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onContentSizeChange={() => jumpTo(shown)}
        onScroll={({ nativeEvent }) => follow(nativeEvent)}
        onScrollBeginDrag={() => setHeld(true)}
        onScrollEndDrag={() => setHeld(false)}
      >
        {places.map((page, place) => (
          <View key={place} aria-hidden={place !== shown + 1} style={size}>
            {pages[page]}
          </View>
        ))}
      </ScrollView>
      <View style={styles.dots}>
        {pages.map((_, page) => (
          <View key={page} style={[styles.dot, page === shown && styles.activeDot]} />
        ))}
      </View>
    </View>
  );
}

const styles = StylesUtil.create({
  dots: {
    position: 'absolute',
    bottom: 5,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    pointerEvents: 'none',
  },
  dot: { width: 5, height: 5, borderRadius: 8, backgroundColor: 'rgba(255,255,255,0.5)' },
  activeDot: { width: 8, height: 8, backgroundColor: Colors.card },
});
