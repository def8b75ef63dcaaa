import type { ReactNode } from 'react';
import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/images';
import { px2dp } from '@/platform/screen';
import type { RowDescriptor, RowKind } from '../RowDescriptor';

const LABEL_WIDTH = 80;

/** These open something. */
const WITH_ARROW: ReadonlySet<RowKind> = new Set(['picker', 'pickerAddr', 'comPicker']);

interface LineRowProps {
  row: Readonly<RowDescriptor>;
  /** What the kind of the row puts between its label and its unit. */
  children?: ReactNode;
}

/** A row of one line: star, label, content, arrow, unit and what the owner puts at its end. */
export const LineRow = ({ row, children }: LineRowProps) => (
  <View style={styles.row}>
    {!!row.label && (
      <Text style={[styles.label, { width: px2dp(row.labelWidth ?? LABEL_WIDTH) }]}>
        {row.isStar && <Text style={styles.star}>*</Text>}
        {row.label}
      </Text>
    )}
    <View style={styles.content}>{children}</View>
    {WITH_ARROW.has(row.rowType) && row.editable !== false && (
      <Image source={Images.common.icon_right_arrow} style={styles.arrow} />
    )}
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
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingHorizontal: 12, gap: 8 },
  label: { fontSize: 15, lineHeight: 21, color: '#333' },
  star: { color: '#FF1F37' },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  arrow: { width: 16, height: 16 },
  unitButton: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  unit: { fontSize: 14, color: '#999' },
});
