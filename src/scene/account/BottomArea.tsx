import type { ReactNode } from 'react';
import { View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { useInsets } from '@/platform/insets';

/** Stands still below what scrolls, clear of the home indicator. */
export function BottomArea({ children }: { children: ReactNode }) {
  const { bottom } = useInsets();
  return (
    <View style={{ paddingBottom: bottom }}>
      <View style={styles.content}>{children}</View>
    </View>
  );
}

const styles = StylesUtil.create({ content: { paddingHorizontal: 16, paddingVertical: 8 } });
