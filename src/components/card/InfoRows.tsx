import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { getSendInfoData, type InfoRow } from './cardFields';
import { CardTextStyles } from './CardTextStyles';

interface InfoRowsProps {
  rows: readonly InfoRow[];
  /** Draws the values that are more than a text, such as the link to a contract; nothing for the others. */
  renderValue?: (row: InfoRow) => ReactNode;
}

const plain = ({ value }: InfoRow) => (
  <Text style={CardTextStyles.infoCardValue}>{typeof value === 'object' ? value?.agEnclosureName : value}</Text>
);

/** Titles and their values, one under the other. A row without a value is left out. */
export const InfoRows = ({ rows, renderValue }: InfoRowsProps) => (
  <View style={styles.rows}>
    {getSendInfoData(rows).map((row, index) => (
      <View key={index} style={styles.row}>
        <Text style={[CardTextStyles.infoCardKey, styles.title]}>{row.title}</Text>
        <View style={styles.value}>{renderValue?.(row) || plain(row)}</View>
      </View>
    ))}
  </View>
);

const styles = StylesUtil.create({
  rows: { gap: 8 },
  row: { flexDirection: 'row', gap: 8 },
  title: { width: 88 },
  value: { flex: 1 },
});
