import { useRef, useState, type ComponentRef, type ReactNode } from 'react';
import { ActivityIndicator, PanResponder, StyleSheet, View } from 'react-native';
import { themeColor } from '@/platform/theme';

interface PullToRefreshProps {
  refreshing: boolean;
  onRefresh: () => void;
  /** The scroll view, which puts itself here. */
  children?: ReactNode;
}

/** So far a finger pulls before the list refreshes. */
const ENOUGH = 64;

/** Browsers have no pull to refresh: this one follows a finger, or a mouse, that drags down from the top. */
export function PullToRefresh({ refreshing, onRefresh, children }: PullToRefreshProps) {
  const frame = useRef<ComponentRef<typeof View>>(null);
  const refresh = useRef(onRefresh);
  refresh.current = onRefresh;
  const [pulled, setPulled] = useState(0);
  const [pan] = useState(() => {
    // In a browser the scroll view is an element, which knows how far it has scrolled.
    const isAtTop = () => (frame.current as unknown as HTMLElement).firstElementChild?.scrollTop === 0;
    return PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => dy > 10 && dy > 2 * Math.abs(dx) && isAtTop(),
      onPanResponderMove: (_, { dy }) => setPulled(Math.min(Math.max(dy, 0) / 2, ENOUGH)),
      onPanResponderRelease: (_, { dy }) => {
        setPulled(0);
        if (dy / 2 >= ENOUGH) refresh.current();
      },
      onPanResponderTerminate: () => setPulled(0),
    });
  });
  const room = refreshing ? ENOUGH : pulled;
  return (
    <View ref={frame} style={styles.frame} {...pan.panHandlers}>
      {children}
      {room > 0 && (
        <View style={[styles.spinner, { top: room - 44, opacity: room / ENOUGH }]}>
          <ActivityIndicator color={themeColor} animating={refreshing} hidesWhenStopped={false} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  spinner: {
    position: 'absolute',
    alignSelf: 'center',
    padding: 8,
    borderRadius: 20,
    backgroundColor: '#FFF',
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.2)',
  },
});
