import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';
import { px2dp } from '@/platform/screen';
import type { RowDescriptor } from '../RowDescriptor';

const LABEL_WIDTH = 80;
const EDGE = 12;
const GAP = 8;

/** How far from the left edge of a row its content begins. */
export const contentStartOf = ({ label, labelWidth = LABEL_WIDTH }: Readonly<RowDescriptor>): number =>
  px2dp(label ? EDGE + labelWidth + GAP : EDGE);

interface LineRowProps {
  row: Readonly<RowDescriptor>;
  /** What the kind of the row puts between its label and its unit. */
  children?: ReactNode;
}

/** A row of one line: star, label, content, unit and what the owner puts at its end. */
export const LineRow = ({ row, children }: LineRowProps) => (
  <View style={styles.row}>
    {row.isStar && <Text style={styles.star}>*</Text>}
    {!!row.label && <Text style={[styles.label, { width: px2dp(row.labelWidth ?? LABEL_WIDTH) }]}>{row.label}</Text>}
    <View style={styles.content}>{children}</View>
    {!!row.unit &&
      (row.unitCall ? (
        <OnceTouch onPress={row.unitCall} style={styles.unitButton}>
          <Text style={styles.unit}>{row.unit}</Text>
        </OnceTouch>
      ) : (
        <Text style={styles.unit}>{row.unit}</Text>
      ))}
    {row.endView}
  </View>
);

const styles = StylesUtil.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingHorizontal: EDGE, gap: GAP },
  label: { paddingVertical: 8, fontSize: 15, lineHeight: 21, color: Colors.text },
  /** In the margin, so that labels begin in one line. */
  star: { position: 'absolute', left: 4, fontSize: 15, color: Colors.warning },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  unitButton: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  unit: { fontSize: 14, lineHeight: 21, color: Colors.dimText },
});
