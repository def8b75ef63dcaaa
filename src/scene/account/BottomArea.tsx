import type { ReactNode } from 'react';
import { View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';

/** Stands still below what scrolls. */
export function BottomArea({ children }: { children: ReactNode }) {
  return <View style={styles.content}>{children}</View>;
}

const styles = StylesUtil.create({ content: { paddingHorizontal: 16, paddingVertical: 8 } });
