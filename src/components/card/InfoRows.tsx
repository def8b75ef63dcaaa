import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { CommonUtil } from '@/config/CommonUtil';
import { getSendInfoData, type InfoRow } from './cardFields';
import { CardTextStyles } from './CardTextStyles';

interface InfoRowsProps {
  rows: readonly InfoRow[];
  /** Draws the values that are more than a text, such as the link to a contract; nothing for the others. */
  renderValue?: (row: InfoRow) => ReactNode;
}

/** A value that can be pressed. It takes a finger's room, and no more of the card than its text. */
export const InfoLink = ({ name, onPress }: { name: string; onPress: () => unknown }) => (
  <OnceTouch role="link" style={styles.link} onPress={onPress}>
    <Text style={[CardTextStyles.billCardPhoneNumber, styles.line]}>{name}</Text>
  </OnceTouch>
);

function plain({ value, isPhone }: InfoRow) {
  if (isPhone) return <InfoLink name={String(value)} onPress={() => void CommonUtil.nativeCall(String(value))} />;
  return (
    <Text style={[CardTextStyles.infoCardValue, styles.line]}>
      {typeof value === 'object' ? value?.agEnclosureName : value}
    </Text>
  );
}

/** Titles and their values, one under the other. A row without a value is left out. */
export const InfoRows = ({ rows, renderValue }: InfoRowsProps) => (
  <View style={styles.rows}>
    {getSendInfoData(rows).map((row, index) => (
      <View key={index} style={styles.row}>
        <Text style={[CardTextStyles.infoCardKey, styles.line, styles.title]}>{row.title}</Text>
        <View style={styles.value}>{renderValue?.(row) || plain(row)}</View>
      </View>
    ))}
  </View>
);

const styles = StylesUtil.create({
  rows: { gap: 8 },
  row: { flexDirection: 'row', gap: 8 },
  line: { lineHeight: 18 },
  title: { width: 88 },
  value: { flex: 1 },
  link: { alignSelf: 'flex-start', flexShrink: 1, minWidth: 44, marginVertical: -13, paddingVertical: 13 },
});
