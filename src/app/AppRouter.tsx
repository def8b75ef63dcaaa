import { observer } from 'mobx-react';
import { Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { Actions, type Opening } from '@/platform/router';
import { OpeningContext } from '@/components/opening';
import { SceneStack } from './SceneStack';
import { scenes } from './scenes';

const draw = (opening: Opening) => {
  const Scene = scenes[opening.key];
  return (
    <View style={styles.scene}>
      <OpeningContext value={opening}>
        <Suspense fallback={null}>{Scene && <Scene {...opening.props} />}</Suspense>
      </OpeningContext>
    </View>
  );
};

export const AppRouter = observer(function AppRouter() {
  return <SceneStack stack={Actions.stack} render={draw} onLeave={(count) => Actions.pop(count)} />;
});

const styles = StyleSheet.create({ scene: { flex: 1, backgroundColor: '#F7F7F7' } });
