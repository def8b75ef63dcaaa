import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { ModalLayer } from '@/components/modal/ModalLayer';
import { ToastHost } from '@/components/ToastHost';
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
    <SafeAreaProvider>
      <View style={styles.app}>
        <ModalLayer>
          <AppRouter />
        </ModalLayer>
        <ToastHost />
      </View>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({
  app: { flex: 1, width: '100%', maxWidth: MAX_WIDTH, alignSelf: 'center', overflow: 'hidden' },
});
