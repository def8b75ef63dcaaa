import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/platform/colors';
import { isTemplateTwo } from '@/platform/theme';
import { UITemplateFactory } from '@/stores/shell/UITemplateFactory';

/** The ground of a home tab. The second look fades from its colour into the grey on which white cards stand out. */
export function HomePage({ children }: { children: ReactNode }) {
  if (!isTemplateTwo) return <View style={styles.page}>{children}</View>;
  const [tint] = UITemplateFactory.getUITemplate().getGradientColors();
  return (
    <LinearGradient colors={[tint, Colors.page]} style={styles.page}>
      {children}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
