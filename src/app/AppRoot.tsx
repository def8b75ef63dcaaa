import { when } from 'mobx';
import { useEffect } from 'react';
import { Appearance, Platform, StatusBar, StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { ModalLayer } from '@/components/modal/ModalLayer';
import { ToastHost } from '@/components/ToastHost';
import { StartPage } from '@/config/settings/StartPage';
import { launchScreen } from '@/platform/launchScreen';
import { Actions } from '@/platform/router';
import { MAX_WIDTH } from '@/platform/screen';
import { AppInitializer } from './AppInitializer';
import { AppRouter } from './AppRouter';
import { fetchAhead } from './fetchAhead';
import { GlobalModal } from './GlobalModal';

launchScreen.keep();
// The phone's own fields and dialogs stay light in its dark mode, as the app does.
if (Platform.OS === 'android') Appearance.setColorScheme('light');
Actions.reset('SplashScene');

/** In the workshop an address like `/?scene=Gallery&section=按钮` opens a scene at once. */
async function openAskedScene() {
  const { scene, ...props } = Object.fromEntries(new URLSearchParams(globalThis.location?.search ?? ''));
  if (!scene) return;
  StartPage.isSkiped = true;
  Actions.reset(scene as 'Gallery', props);
  // Imported above, these would run at the start of a release, too.
  const [{ scenes }, { Toast }] = await Promise.all([import('./scenes'), import('@/platform/toast')]);
  if (!(scene in scenes)) Toast.fail(`src/app/scenes.tsx 里没有 ${scene}`, 60);
}

export function AppRoot() {
  useEffect(() => {
    void AppInitializer.rootInit();
    if (__DEV__ || process.env.EXPO_PUBLIC_WORKSHOP === 'true') void openAskedScene();
    return when(() => Actions.currentScene !== 'SplashScene', fetchAhead);
  }, []);
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <StatusBar barStyle="dark-content" />
      <View style={styles.app}>
        <ModalLayer>
          <AppRouter />
        </ModalLayer>
        <GlobalModal />
        <ToastHost />
      </View>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({
  app: { flex: 1, width: '100%', maxWidth: MAX_WIDTH, alignSelf: 'center', overflow: 'hidden' },
});
