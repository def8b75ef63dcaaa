import { Image, Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { showPublishUnitText } from '@/config/money/unitTexts';
import { Images } from '@/config/pictures/images';
import { Actions } from '@/platform/router';
import type { Waybill } from '@/services/bill/consignment';
import { infoRows, isAmount, join, type InfoRow } from './cardFields';
import { CardTextStyles } from './CardTextStyles';
import { CommonCard } from './CommonCard';
import { InfoRows } from './InfoRows';
import { StatusColorUtil } from './StatusColorUtil';

interface BillItemCardProps {
  bill: { billCode?: string; status_Text?: string };
  rows: readonly InfoRow[];
  onPress: () => unknown;
}

/** A carrier order or a waybill, in short, below the document that it was made from. */
export function BillItemCard({ bill: { billCode, status_Text }, rows, onPress }: BillItemCardProps) {
  const render = () => (
    <>
      <View style={styles.head}>
        <Text style={[CardTextStyles.infoCardTitle, styles.code]}>{billCode}</Text>
        <Text style={[CardTextStyles.infoCardValue, { color: StatusColorUtil.handleStatusColor(status_Text) }]}>
          {status_Text}
        </Text>
        <Image source={Images.common.icon_right_arrow} style={styles.arrow} />
      </View>
      <InfoRows rows={rows} />
    </>
  );
  return <CommonCard datas={[{ base: { render } }]} style={styles.card} onPress={onPress} />;
}

/** "陈师傅 | 渝A10001" */
export const sideBySide = (...names: (string | undefined)[]) => names.filter(Boolean).join(' | ');

export const WaybillItemCard = ({ waybill }: { waybill: Waybill }) => (
  <BillItemCard
    bill={waybill}
    rows={infoRows([
      ['components.dri_34', sideBySide(waybill.driverName, waybill.carNo)],
      ['components.car_58', `${waybill.planQty ?? 0}${showPublishUnitText(waybill, true)}`],
      ['components.sch_132', isAmount(waybill.freightPrice) && join(waybill.freightPrice, waybill.priceUnit_txt)],
    ])}
    onPress={() => Actions.open('WayBillDetail', { consignmentId: waybill.id })}
  />
);

const styles = StylesUtil.create({
  card: { marginTop: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 2, marginBottom: 10 },
  code: { flex: 1 },
  arrow: { width: 14, height: 14 },
});
