import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/platform/colors';

/** `FlexButton`s side by side along the lower edge of a screen. */
export const ButtonBar = ({ children }: { children: ReactNode }) => <View style={styles.bar}>{children}</View>;

const styles = StyleSheet.create({ bar: { flexDirection: 'row', backgroundColor: Colors.card } });
