import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';
import { CardTextStyles } from './CardTextStyles';

/** A white card of a detail page, under its title. */
export const InfoCard = ({ title, children }: { title?: ReactNode; children: ReactNode }) => (
  <View style={[styles.card, !!title && styles.apart]}>
    {!!title && (
      <Text role="heading" style={[CardTextStyles.billCardTitle, styles.title]}>
        {title}
      </Text>
    )}
    {children}
  </View>
);

/** The cards of a detail page, one under the other. */
export const CardColumn = ({ children }: { children: ReactNode }) => (
  <ScrollView
    showsVerticalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    automaticallyAdjustKeyboardInsets
    contentContainerStyle={styles.column}
  >
    {children}
  </ScrollView>
);

const styles = StylesUtil.create({
  card: { paddingHorizontal: 16, paddingVertical: 14, borderRadius: 12, backgroundColor: Colors.card },
  apart: { marginTop: 8 },
  title: { marginBottom: 12, paddingBottom: 10, borderBottomWidth: 1, borderColor: Colors.line },
  column: { paddingHorizontal: 16, paddingBottom: 16 },
});
