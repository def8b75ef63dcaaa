import { memo } from 'react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Thumbnails } from '@/components/photo/Thumbnails';
import { CommonUtil } from '@/config/CommonUtil';
import { ConsignmentProcessStatus } from '@/config/enums/waybills';
import { TimeUtil } from '@/config/time/TimeUtil';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { ConsignmentProgressItem } from '@/services/bill/consignment';

interface WayBillProgressItemProps {
  item: ConsignmentProgressItem;
  /** It is where the waybill stands now. */
  isFirstItem: boolean;
  notLastItem: boolean;
  driverDeliveryTime?: string;
}

/** One step on the timeline of a waybill. */
export const WayBillProgressItem = memo(function WayBillProgressItem(props: WayBillProgressItemProps) {
  const { item, isFirstItem, notLastItem, driverDeliveryTime } = props;
  const pictures = item.attachs?.split(',').filter(Boolean) ?? [];
  const leftAt = item.processStatus === ConsignmentProcessStatus.OnRoad && driverDeliveryTime;
  return (
    <View style={styles.item}>
      <View style={styles.rail}>
        {notLastItem && <View style={styles.line} />}
        <View style={isFirstItem ? styles.currentDot : styles.dot} />
      </View>
      <View style={styles.body}>
        <View style={styles.head}>
          <Text style={[styles.name, isFirstItem && styles.current]}>{item.nodeName}</Text>
          <Text style={[styles.time, isFirstItem && styles.dark]}>
            {TimeUtil.serviceTimeConvertTimeWithoutSecond(item.nodeTime)}
          </Text>
        </View>
        <Text style={[styles.text, (isFirstItem || !!item.refuseReason) && styles.dark]}>{item.describe}</Text>
        {!!item.remark && <Text style={[styles.text, styles.note]}>{item.remark}</Text>}
        <Thumbnails ids={pictures} name={item.nodeName} />
        {!!leftAt && (
          <Text style={[styles.text, styles.note]}>
            {`${text('manage.way_85')}：${CommonUtil.retainDate(leftAt, 'minute')}`}
          </Text>
        )}
      </View>
    </View>
  );
});

const styles = StylesUtil.create({
  item: { flexDirection: 'row', gap: 10 },
  rail: { width: 14, alignItems: 'center' },
  line: { position: 'absolute', top: 11, bottom: -11, width: 1, backgroundColor: Colors.line },
  dot: { width: 8, height: 8, marginTop: 7, borderRadius: 4, backgroundColor: Colors.faintText },
  currentDot: { width: 14, height: 14, marginTop: 4, borderRadius: 7, backgroundColor: Colors.theme },
  body: { flex: 1, gap: 6, paddingBottom: 20 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1, fontSize: 15, lineHeight: 22, fontWeight: '600', color: Colors.faintText },
  time: { fontSize: 12, color: Colors.faintText },
  text: { fontSize: 13, lineHeight: 19, color: Colors.faintText },
  current: { color: Colors.theme },
  dark: { color: Colors.text },
  note: { color: '#5A7CAB' },
});
