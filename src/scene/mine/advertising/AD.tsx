import { StyleSheet, View } from 'react-native';
import { StartPage } from '@/config/settings/StartPage';
import type { Advertisement } from '@/services/auth/advertisement';
import { BannerSwiper } from './BannerSwiper';
import { SkipCountdown } from './SkipCountdown';

interface ADProps {
  ADArrays: readonly Advertisement[];
}

declare module '@/platform/router' {
  interface SceneProps {
    AD: ADProps;
  }
}

/** Takes the place of the app's picture for what is left of the start. */
export const AD = ({ ADArrays }: ADProps) => (
  <View style={styles.screen}>
    <BannerSwiper imageArray={ADArrays} style={styles.screen} />
    <SkipCountdown onPress={() => StartPage.leave()} />
  </View>
);

const styles = StyleSheet.create({ screen: { flex: 1 } });
