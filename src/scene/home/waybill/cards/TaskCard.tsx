/*
 * Sums up a waybill's progress in one pressable card: plate, status, time and, if there is one, a
 * description of the task. The texts come from two mappers in `CardDataUtil`, and the status
 * decides the colour. A press anywhere on the card opens the progress screen for the waybill's id.
 */
import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { CardDataUtil } from '@/components/card/CardDataUtil';
import { CardTextStyles } from '@/components/card/CardTextStyles';
import { StatusColorUtil } from '@/components/card/StatusColorUtil';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import type { WaybillDetail } from '@/services/bill/consignment';

/** How far a waybill has come. It leads to all that has happened. */
export function TaskCard({ waybill }: { waybill: WaybillDetail }) {
  // The plate isn't part of this result. It is taken from the driver card's mapper further down,
  // so both cards show the same plate for a waybill.
  const { consignmentId, status, publishTime, taskDescribe } = CardDataUtil.handleTaskCardData(waybill);
  // Derived once and used for both the status text and the arrow's tint, so the two can't differ.
  const color = StatusColorUtil.handleStatusColor(status);
  // Passes the id alone, which leaves the progress screen to find the rest by it.
  const open = () => Actions.open('WayBillProgress', { consignmentId });
  return (
    <OnceTouch activeOpacity={0.9} style={styles.card} onPress={open}>
      <View style={styles.head}>
        <Image source={Images.way_bill_process_card} style={styles.picture} />
        <View style={styles.lines}>
          <Text style={CardTextStyles.billCardTitle}>{CardDataUtil.handleDriverInfoCardData(waybill).plateNum}</Text>
          <View style={styles.state}>
            <Text style={[styles.status, { color }]}>{status}</Text>
            <Image source={Images.newbroker.waybill_right_arrow} tintColor={color} style={styles.arrow} />
            <Text style={[CardTextStyles.billCardTime, styles.time]}>{publishTime}</Text>
          </View>
        </View>
      </View>
      {!!taskDescribe && <Text style={styles.description}>{taskDescribe}</Text>}
    </OnceTouch>
  );
}

/**
 * In the state row, `marginLeft: 'auto'` on the time takes up the free space and pushes it to the
 * right edge, while the status and its arrow stay together on the left. `flexWrap` lets the time
 * drop to a second line when a long status leaves no room.
 */
const styles = StylesUtil.create({
  card: { gap: 12, marginTop: 8, padding: 16, borderRadius: 12, backgroundColor: Colors.card },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 40, height: 40 },
  lines: { flex: 1, gap: 4 },
  state: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 2 },
  status: { fontSize: 14 },
  arrow: { width: 14, height: 14 },
  time: { marginLeft: 'auto' },
  description: {
    padding: 10,
    borderRadius: 8,
    overflow: 'hidden',
    fontSize: 13,
    color: Colors.dimText,
    backgroundColor: Colors.page,
  },
});
