import { observer } from 'mobx-react';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorBoundary } from 'kiv-app-basic-module/ErrorBoundary';
import { lazyScreen, type Screen } from '@/components/lazyScreen';
import { OpeningContext } from '@/components/opening';
import { onBackKey } from '@/platform/backKey';
import { Colors } from '@/platform/colors';
import { useInsets } from '@/platform/insets';
import { Actions, type Opening, type SceneKey } from '@/platform/router';
import { MainScreen } from '@/scene/main/MainScreen';
import { SplashScene } from '@/scene/main/SplashScene';
import { backAndroidHandler } from './backAndroidHandler';
import { SceneStack } from './SceneStack';

/** The table of all scenes is long, and the start needs only these two of it. */
const startScenes: Partial<Record<SceneKey, Screen>> = { SplashScene, MainScreen };
const OpenedScene = lazyScreen(() => import('./scenes'), 'OpenedScene');

const draw = (opening: Opening) => {
  const Scene = startScenes[opening.key];
  return (
    <View style={styles.scene}>
      <OpeningContext value={opening}>
        <ErrorBoundary>{Scene ? <Scene {...opening.props} /> : <OpenedScene />}</ErrorBoundary>
      </OpeningContext>
    </View>
  );
};

/** Draws the stack of scenes above the phone's own buttons or home indicator, and answers the back key. */
export const AppRouter = observer(function AppRouter() {
  useEffect(() => onBackKey(backAndroidHandler), []);
  const { bottom } = useInsets();
  return (
    <View style={[styles.window, { paddingBottom: bottom }]}>
      <View style={styles.scene}>
        <SceneStack stack={Actions.stack} render={draw} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: Colors.card },
  scene: { flex: 1, backgroundColor: Colors.page },
});
