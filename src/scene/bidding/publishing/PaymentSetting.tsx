import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { CollectionTemplateDetail } from '@/services/auth/collectionTemplate';

/** What is collected with each order, by the chosen template. */
export const PaymentSetting = ({ templateData }: { templateData: CollectionTemplateDetail }) => (
  <View style={styles.card}>
    <Text style={styles.head}>{templateData.showName}</Text>
    {templateData.listCollectItem?.map(({ optionInfo, amountCollected }, index) => (
      <View key={index} style={styles.line}>
        <Text style={styles.option}>{`${index + 1}、${optionInfo ?? ''}`}</Text>
        <Text style={styles.amount}>{`¥${amountCollected ?? 0}`}</Text>
      </View>
    ))}
    {!!templateData.remark && (
      <Text style={styles.remark}>{`${text('components.pay_42')} ${templateData.remark}`}</Text>
    )}
  </View>
);

const styles = StylesUtil.create({
  card: { margin: 12, paddingBottom: 12, gap: 10, borderRadius: 8, overflow: 'hidden', backgroundColor: Colors.page },
  head: { padding: 12, fontSize: 14, fontWeight: '600', color: Colors.white, backgroundColor: Colors.theme },
  line: { flexDirection: 'row', paddingHorizontal: 12, gap: 12 },
  option: { flex: 1, fontSize: 14, color: Colors.dimText },
  amount: { fontSize: 14, color: Colors.text },
  remark: { paddingHorizontal: 12, fontSize: 12, color: Colors.faintText },
});
