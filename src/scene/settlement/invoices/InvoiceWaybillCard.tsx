import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { join } from '@/components/card/cardFields';
import type { CardSection } from '@/components/card/CardSection';
import { color } from '@/components/card/CardTextStyles';
import { CommonCard } from '@/components/card/CommonCard';
import { Tick } from '@/components/Tick';
import { asGiven } from '@/config/money/amounts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { px2dp } from '@/platform/screen';
import type { InvoiceableWaybill } from '@/services/bill/invoice';

interface InvoiceWaybillCardProps {
  item: InvoiceableWaybill;
  isSelect: boolean;
  callBack: (item: InvoiceableWaybill) => void;
}

const chip = (amount: number | undefined, unit: string | undefined) => amount != null && join(amount, unit);

/** A waybill that can be ticked for a request. */
export function InvoiceWaybillCard({ item, isSelect, callBack }: InvoiceWaybillCardProps) {
  const title = [item.driverName, item.plateNumber].filter(Boolean).join('•');
  const texts = [{ name: item.consignment_CreateTime, color: color.text_four_auxiliary_color }];
  const chips = [
    { name: item.goodsName, isMain: true },
    chip(item.sign_NetWeight, item.goodsUnit_txt || item.unitName),
    chip(item.transportPrice, item.priceUnit_txt),
  ];
  const freight = (
    <Text style={styles.freight}>
      {text('manage.ope_97')}：<Text style={styles.amount}>¥{asGiven(item.taxRealFee)}</Text>
    </Text>
  );
  const sections: readonly CardSection[] = [
    { statusHeader: { title, subtitle: item.belongName, texts } },
    { line: { height: px2dp(8) } },
    { address: { value: { addrName: item.pickup_CompanyName, addr: item.pickup_Address } } },
    { address: { value: { type: 'end', addrName: item.reveiver_CompanyName, addr: item.reveiver_Address } } },
    { line: { height: px2dp(8) } },
    { label: { value: chips } },
    { base: { render: () => freight } },
  ];
  return (
    <View style={styles.card}>
      <Tick aria-label={title} isTicked={isSelect} style={styles.tick} onPress={() => callBack(item)} />
      <CommonCard datas={sections} style={styles.content} />
    </View>
  );
}

const styles = StylesUtil.create({
  card: { flexDirection: 'row', marginTop: 8, borderRadius: 12, backgroundColor: Colors.card },
  tick: { justifyContent: 'center', width: 48 },
  content: { flex: 1, paddingLeft: 0 },
  freight: { marginTop: 8, fontSize: 13, color: Colors.dimText, textAlign: 'right' },
  amount: { fontSize: 16, fontWeight: '600', color: Colors.amount },
});
