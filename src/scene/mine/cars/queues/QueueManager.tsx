/*
 * Shows the trucks that queue at one address, with their total above the list. `fetchPage` joins
 * the paging of the list to the address and days from the props, stores the total for the header
 * and hands the page back to the list. `renderTruck` then numbers the rows by their index, from 0.
 */
import { useState } from 'react';
import { Image, Text, View } from 'react-native';
import type { DateRange } from 'kiv-app-basic-module/CommonListController';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { RowCard, rowTexts } from '@/components/list/RowCard';
import { TabPagedList, type ListQuery, type RowPlace } from '@/components/list/TabPagedList';
import { NavBar } from '@/components/NavBar';
import { CommonUtil } from '@/config/CommonUtil';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { QueueRecord } from '@/services/bill/consignment';
import { BillReview } from '@/services/facades';

interface QueueManagerProps {
  item: { address: string };
  /**
   * Comes from the row that was tapped, so the queue is asked for the same days in which its
   * address was found.
   */
  queryTime: DateRange;
}

declare module '@/platform/router' {
  interface SceneProps {
    QueueManager: QueueManagerProps;
  }
}

/** Number 0 is being loaded. */
const renderTruck = ({ plateNumber, carrierName, goodsName, driverMobileNo }: QueueRecord, { index }: RowPlace) => (
  <RowCard>
    <View style={styles.head}>
      <Text style={styles.plate}>
        <Text style={styles.number}>{`${index}${text('mine.que_42')}`}</Text> {plateNumber}
      </Text>
      <Text style={[styles.status, index === 0 && styles.loading]}>
        {text(index === 0 ? 'mine.que_43' : 'mine.que_43_1')}
      </Text>
    </View>
    <Text style={rowTexts.note}>{carrierName}</Text>
    <View style={styles.box}>
      <Text style={rowTexts.note}>{`${text('mine.que_47')}：${goodsName ?? ''}`}</Text>
      <Text style={rowTexts.note}>{`${text('mine.que_48')}：${driverMobileNo ?? ''}`}</Text>
    </View>
  </RowCard>
);

/** The queue at one loading point. */
export function QueueManager({ item, queryTime }: QueueManagerProps) {
  // Stays 0 until a page has answered, so the header reads 0 during the first load.
  const [count, setCount] = useState(0);
  // Only `paging` is taken from the query. A range in it is passed over, as the days are fixed by
  // `queryTime`.
  const fetchPage = async ({ paging }: ListQuery) => {
    const page = await BillReview.getConsignmentService().getShipperLineUpAddressDetailList.byKey({
      'Condition.Address': item.address,
      'Condition.TimeStart': queryTime.startTime,
      'Condition.TimeEnd': queryTime.endTime,
      ...paging,
    });
    // Set on each fetch, so later pages refresh it too. A missing page or total counts as 0, and a
    // total of -1 becomes 0 as well. The truck being loaded is counted: with numbers 0 and 1 in
    // the list the header says 2.
    setCount(Math.max(page?.totalCount ?? 0, 0));
    return page;
  };
  return (
    <View style={styles.scene}>
      <View style={styles.header}>
        <Image source={Images.mine.queue_header_icon} resizeMode="cover" style={styles.picture} />
        <NavBar title={text('mine.que_57')} isShowTitleLine={false} style={styles.bar} />
        <Text style={styles.total}>
          <Text style={styles.count}>{count}</Text> {text('mine.que_59')}
        </Text>
      </View>
      <View style={styles.list}>
        <TabPagedList<QueueRecord>
          isShowSearch={false}
          pageSize={CommonUtil.PAGE_SIZE_TWENTY}
          requestApi={fetchPage}
          renderItem={renderTruck}
        />
      </View>
    </View>
  );
}

/**
 * `list` is pulled 16 up over the header, whose bottom padding of 32 keeps the total 16 clear of
 * it. `picture` is absolute, so it lies behind the bar and the total without taking room.
 */
const styles = StylesUtil.create({
  scene: { flex: 1 },
  header: { minHeight: 200, paddingBottom: 32 },
  picture: { position: 'absolute', width: '100%', height: '100%', minHeight: 200 },
  bar: { backgroundColor: 'transparent' },
  total: { marginTop: 'auto', paddingHorizontal: 24, paddingVertical: 12, fontSize: 14, color: Colors.text },
  count: { fontSize: 40, fontWeight: '600' },
  list: { flex: 1, marginTop: -16 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  plate: { flex: 1, fontSize: 16, fontWeight: '600', color: Colors.text },
  number: { color: Colors.chosen },
  status: { fontSize: 13, color: Colors.faintText },
  loading: { color: Colors.chosen },
  box: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: 8,
    padding: 10,
    borderRadius: 6,
    backgroundColor: Colors.page,
  },
});
