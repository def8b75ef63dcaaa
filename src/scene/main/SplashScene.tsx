import { useEffect, useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';
import { launchScreen } from '@/platform/launchScreen';

/** Milliseconds after which the user is told that the app is still at work. */
const CALM = 1500;

/** The app's picture, until the start is over. */
export function SplashScene() {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), CALM);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.screen}>
      <Image source={Images.splash} resizeMode="cover" style={styles.picture} onLoadEnd={launchScreen.hide} />
      {isLate && <ActivityIndicator style={styles.sign} color={Colors.faintText} />}
    </View>
  );
}

const styles = StyleSheet.create({
  /** The colour of the phone's launch screen, until the picture is there. */
  screen: { flex: 1, backgroundColor: '#E4EDFD' },
  picture: { width: '100%', height: '100%' },
  sign: { position: 'absolute', top: '54%', alignSelf: 'center' },
});
