import { useState, type ReactNode } from 'react';
import { ActivityIndicator, PanResponder, StyleSheet, View } from 'react-native';
import { Colors } from '@/platform/colors';

interface PullToRefreshProps {
  refreshing: boolean;
  /** The same from drawing to drawing. */
  onRefresh: () => void;
  /** The scroll view, which puts itself here. */
  children?: ReactNode;
}

/** So far a finger pulls before the list refreshes. */
const ENOUGH = 64;

/** In a browser views are elements, and the scroll view knows how far it has scrolled. */
const isAtTop = (frame: unknown) => (frame as HTMLElement).firstElementChild?.scrollTop === 0;

/** Browsers have no pull to refresh: this one follows a finger, or a mouse, that drags down from the top. */
export function PullToRefresh({ refreshing, onRefresh, children }: PullToRefreshProps) {
  const [pulled, setPulled] = useState(0);
  const [pan] = useState(() => {
    return PanResponder.create({
      onMoveShouldSetPanResponderCapture: ({ currentTarget }, { dx, dy }) =>
        dy > 10 && dy > 2 * Math.abs(dx) && isAtTop(currentTarget),
      onPanResponderMove: (_, { dy }) => setPulled(Math.min(Math.max(dy, 0) / 2, ENOUGH)),
      onPanResponderRelease: (_, { dy }) => {
        setPulled(0);
        if (dy / 2 >= ENOUGH) onRefresh();
      },
      onPanResponderTerminate: () => setPulled(0),
    });
  });
  const room = refreshing ? ENOUGH : pulled;
  return (
    <View style={styles.frame} {...pan.panHandlers}>
      {children}
      {room > 0 && (
        <View style={[styles.spinner, { top: room - 44, opacity: room / ENOUGH }]}>
          <ActivityIndicator color={Colors.theme} animating={refreshing} hidesWhenStopped={false} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // A mouse that selects text pulls nothing.
  frame: { flex: 1, userSelect: 'none' },
  spinner: {
    position: 'absolute',
    alignSelf: 'center',
    padding: 8,
    borderRadius: 20,
    backgroundColor: Colors.card,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.2)',
  },
});
