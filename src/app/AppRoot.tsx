import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Actions, type SceneKey } from '@/platform/router';
import { MAX_WIDTH } from '@/platform/screen';
import { AppRouter } from './AppRouter';
import { isWorkshop, scenes } from './scenes';

/** In the workshop an address like `/?scene=Gallery&section=按钮` opens a scene at once. */
const asked = isWorkshop ? Object.fromEntries(new URLSearchParams(globalThis.location?.search ?? '')) : {};

Actions.isKnown = (key) => key in scenes;

export function AppRoot() {
  useEffect(() => {
    const { scene = 'Gallery', ...props } = asked;
    Actions.reset(scene as SceneKey, props);
  }, []);
  return (
    <SafeAreaProvider style={styles.app}>
      <View style={styles.app}>
        <AppRouter />
      </View>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({
  app: { flex: 1, width: '100%', maxWidth: MAX_WIDTH, alignSelf: 'center', overflow: 'hidden' },
});
