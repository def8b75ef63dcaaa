import { useEffect, useMemo, useRef, useState, type ComponentRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Seen } from 'kiv-app-basic-module/Seen';
import { KivIndicator, type TabBarProps, type TabRoute } from './KivIndicator';

interface TabViewProps<Route extends TabRoute> extends TabBarProps {
  routes: readonly Route[];
  /** Draws the page of a tab, from the first time that it is shown. */
  renderScene: (route: Route) => ReactNode;
}

/** Pages side by side, changed by a swipe or a press on their tab. A page that was shown stays as it was left. */
export function TabView<Route extends TabRoute>({ routes, index, onIndexChange, renderScene }: TabViewProps<Route>) {
  const pager = useRef<ComponentRef<typeof ScrollView>>(null);
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });

  useEffect(() => {
    if (width > 0) pager.current?.scrollTo({ x: index * width, animated: false });
  }, [index, width]);

  return (
    <View style={styles.fill}>
      <KivIndicator routes={routes} index={index} onIndexChange={onIndexChange} />
      <ScrollView
        ref={pager}
        testID="tab-pages"
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        // Android drops what comes sooner than a longer interval, the place where a swipe ends among it.
        scrollEventThrottle={16}
        style={styles.fill}
        onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
        onScroll={({ nativeEvent }) => {
          const position = nativeEvent.contentOffset.x / width;
          // On its way from page to page it belongs to neither.
          if (Math.abs(position - Math.round(position)) < 0.01 && Math.round(position) !== index) {
            onIndexChange(Math.round(position));
          }
        }}
      >
        {routes.map((route, position) => (
          <View key={route.key} aria-hidden={position !== index} style={{ width, height }}>
            <Page isShown={width > 0 && position === index} route={route} draw={renderScene as PageProps['draw']} />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

interface PageProps {
  isShown: boolean;
  route: TabRoute;
  draw: (route: TabRoute) => ReactNode;
}

function Page({ isShown, route, draw }: PageProps) {
  const [isOpened, setOpened] = useState(isShown);
  if (isShown && !isOpened) setOpened(true);
  // Changing the tab draws no page again.
  const page = useMemo(() => isOpened && draw(route), [isOpened, draw, route]);
  return <Seen when={isShown}>{page}</Seen>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
