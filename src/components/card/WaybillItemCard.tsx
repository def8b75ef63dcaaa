import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { showPublishUnitText } from '@/config/money/unitTexts';
import { Images } from '@/config/pictures/images';
import { Actions } from '@/platform/router';
import type { Waybill } from '@/services/bill/consignment';
import { infoRows, join } from './cardFields';
import { InfoCard } from './InfoCard';
import { InfoRows } from './InfoRows';
import { StatusColorUtil } from './StatusColorUtil';

/** One of the waybills under an order or a plan. */
export const WaybillItemCard = ({ waybill }: { waybill: Waybill }) => (
  <OnceTouch
    role="link"
    activeOpacity={0.7}
    style={styles.apart}
    onPress={() => Actions.open('WayBillDetail', { consignmentId: waybill.id })}
  >
    <InfoCard>
      <View style={styles.head}>
        <Text style={styles.code}>{waybill.billCode}</Text>
        <Text style={[styles.status, { color: StatusColorUtil.handleStatusColor(waybill.status_Text) }]}>
          {waybill.status_Text}
        </Text>
        <Image source={Images.newbroker.right_arrow} resizeMode="contain" style={styles.arrow} />
      </View>
      <InfoRows
        rows={infoRows([
          ['components.dri_34', [waybill.driverName, waybill.carNo].filter(Boolean).join(' | ')],
          ['components.car_58', join(waybill.planQty, showPublishUnitText(waybill, true))],
          ['components.sch_132', join(waybill.freightPrice, waybill.priceUnit_txt)],
        ])}
      />
    </InfoCard>
  </OnceTouch>
);

const styles = StylesUtil.create({
  apart: { marginTop: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 4, marginBottom: 10 },
  code: { flex: 1, fontSize: 15, fontWeight: '600', color: '#333' },
  status: { fontSize: 13 },
  arrow: { width: 12, height: 12 },
});
