import { observer } from 'mobx-react';
import { Suspense, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorBoundary } from 'kiv-app-basic-module/ErrorBoundary';
import { OpeningContext } from '@/components/opening';
import { onBackKey } from '@/platform/backKey';
import { Actions, type Opening } from '@/platform/router';
import { pressBackKey } from './pressBackKey';
import { SceneStack } from './SceneStack';
import { scenes } from './scenes';

const draw = (opening: Opening) => {
  const Scene = scenes[opening.key];
  return (
    <View style={styles.scene}>
      <OpeningContext value={opening}>
        <ErrorBoundary>
          <Suspense fallback={null}>{Scene && <Scene {...opening.props} />}</Suspense>
        </ErrorBoundary>
      </OpeningContext>
    </View>
  );
};

/** Draws the stack of scenes and answers the back key. */
export const AppRouter = observer(function AppRouter() {
  useEffect(() => onBackKey(pressBackKey), []);
  return <SceneStack stack={Actions.stack} render={draw} />;
});

const styles = StyleSheet.create({ scene: { flex: 1, backgroundColor: '#F7F7F7' } });
