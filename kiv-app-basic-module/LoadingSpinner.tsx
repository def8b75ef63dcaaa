import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Colors } from '@/platform/colors';
import { AppBasicModule } from './AppBasicModule';

/** Fills the space that something on its way will take. */
export const LoadingSpinner = () => (
  <View role="progressbar" aria-label={AppBasicModule.appData.loadingNow} style={styles.space}>
    <ActivityIndicator color={Colors.theme} />
  </View>
);

const styles = StyleSheet.create({ space: { flex: 1, minHeight: 88, alignItems: 'center', justifyContent: 'center' } });
