import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { CommonCard } from '@/components/card/CommonCard';
import { money } from '@/config/money/amounts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { PrePayRecord, PrePayWaybill } from '@/services/bill/pay';

interface AdvanceCardProps {
  row: PrePayWaybill | PrePayRecord;
  title: string;
  amount: number;
  onPress?: () => unknown;
  /** Its buttons. */
  children?: ReactNode;
}

/** An amount beside the waybill, truck and driver that it is for. */
export function AdvanceCard({ row, title, amount, onPress, children }: AdvanceCardProps) {
  const body = (
    <View style={styles.body}>
      <View style={styles.sum}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.amount}>
          {money(amount)}
          <Text style={styles.title}> {text('mine.inf_136_1')}</Text>
        </Text>
      </View>
      <View style={styles.lines}>
        <Text style={styles.number}>{row.consignmentNo}</Text>
        <Text style={styles.line}>{[row.plateNumber, row.trailerPlateNumber].filter(Boolean).join('-')}</Text>
        <Text style={styles.line}>{[row.driverName, row.driverMobileNo].filter(Boolean).join('/')}</Text>
      </View>
    </View>
  );
  const sections = [{ base: { render: () => body } }, { base: { render: () => children } }];
  return <CommonCard datas={sections} style={styles.card} onPress={onPress} />;
}

const styles = StylesUtil.create({
  card: { marginTop: 8 },
  body: { flexDirection: 'row', gap: 16, paddingVertical: 2 },
  sum: { justifyContent: 'center', gap: 4, width: 116, borderRightWidth: 1, borderColor: Colors.line },
  title: { fontSize: 13, fontWeight: '400', color: Colors.faintText },
  amount: { fontSize: 19, fontWeight: '600', color: Colors.amount },
  lines: { flex: 1, gap: 5 },
  number: { fontSize: 15, fontWeight: '500', color: Colors.text },
  line: { fontSize: 13, color: Colors.dimText },
});
