import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { CardActions } from '@/components/card/CardActions';
import type { CardSection } from '@/components/card/CardSection';
import { color } from '@/components/card/CardTextStyles';
import { CommonCard } from '@/components/card/CommonCard';
import { InvoiceStatusEnum } from '@/config/enums/invoices';
import { asGiven } from '@/config/money/amounts';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import type { InvoiceRequestRow } from '@/services/bill/invoice';
import { getTicketState } from './getTicketState';

const columnsOf = (row: InvoiceRequestRow): readonly (readonly [TextKey, string | number])[] => [
  row.invoiceStatus === InvoiceStatusEnum.Opened
    ? ['manage.inv_163', asGiven(row.invoiceMoney)]
    : ['manage.inv_163_1', asGiven(row.requestMoney)],
  ['manage.ord_240_4', asGiven(row.taxMoney)],
  ['manage.inv_165', asGiven(row.totalMoney)],
  ['manage.inv_166', row.consignmentCount ?? 0],
];

export function InvoiceRequestCard({ row, onRefresh }: { row: InvoiceRequestRow; onRefresh: () => void }) {
  const { action, image, isWithdrawn } = getTicketState(row);
  const band = (
    <View style={[styles.band, isWithdrawn && styles.grey]}>
      {columnsOf(row).map(([title, value], place) => (
        <View key={place} style={styles.column}>
          <Text style={styles.value}>{value}</Text>
          <Text style={styles.title}>{text(title)}</Text>
        </View>
      ))}
    </View>
  );
  const texts = [{ name: row.createTime, color: color.text_four_auxiliary_color }];
  const sections: readonly CardSection[] = [
    { statusHeader: { title: row.beInvoiceUserName, texts, badge: image } },
    { base: { render: () => band } },
    { base: { render: () => action && <CardActions actions={[action]} item={row} onDone={onRefresh} /> } },
  ];
  const open = () => Actions.open('OpenTicketDetail', { requestInvoiceId: row.requestInvoiceId });
  return <CommonCard datas={sections} style={styles.card} onPress={open} />;
}

const styles = StylesUtil.create({
  card: { marginTop: 8 },
  band: {
    flexDirection: 'row',
    marginTop: 10,
    marginBottom: 4,
    paddingVertical: 12,
    borderRadius: 8,
    backgroundColor: Colors.tint,
  },
  grey: { backgroundColor: Colors.page },
  column: { flexGrow: 1, alignItems: 'center', gap: 4 },
  value: { fontSize: 16, fontWeight: '600', color: Colors.text },
  title: { fontSize: 12, color: Colors.faintText },
});
