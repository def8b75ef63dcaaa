/*
 * Lists loading addresses page by page for a range of days and opens the queue of the one that is
 * tapped. The list passes its range and paging to `requestApi`, which puts the range on every row,
 * and `renderItem` hands both address and range on to `QueueManager`.
 */
import { Image, Text } from 'react-native';
import type { DateRange } from 'kiv-app-basic-module/CommonListController';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { CommonPage } from '@/components/list/CommonPage';
import { RowCard, rowTexts } from '@/components/list/RowCard';
import { pagedList } from '@/components/list/TabPagedList';
import { CommonUtil } from '@/config/CommonUtil';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { DateType, TimeViewType } from '@/platform/ListDateUtils';
import { Actions } from '@/platform/router';
import { BillReview } from '@/services/facades';

declare module '@/platform/router' {
  interface SceneProps {
    /**
     * The scene takes no props, so it can be opened by its name alone.
     */
    PlaceOfDelivery: object;
  }
}

/** Each keeps the days that it was found in: its queue is that of those days. */
const loadingPoints = pagedList<{ address: string; queryTime: DateRange }>({
  timeViewType: TimeViewType.按天视图,
  dateType: DateType.三个月,
  isShowSearch: false,
  pageSize: CommonUtil.PAGE_SIZE_TWENTY,
  async requestApi({ startTime, endTime, paging }) {
    const page = await BillReview.getConsignmentService().getShipperLineUpAddressList.byKey({
      'Condition.TimeStart': startTime,
      'Condition.TimeEnd': endTime,
      ...paging,
    });
    // A missing page or list leaves `items` undefined rather than throwing. The default covers an
    // address that is undefined, not one that is null.
    return { items: page?.items?.map(({ address = '' }) => ({ address, queryTime: { startTime, endTime } })) };
  },
  // Taking `queryTime` out leaves the address in `item`, which gives the two props that
  // `QueueManager` expects.
  renderItem: ({ queryTime, ...item }) => (
    <RowCard
      hasArrow
      start={<Image source={Images.common.location_icon} resizeMode="contain" style={styles.place} />}
      onPress={() => Actions.open('QueueManager', { item, queryTime })}
    >
      <Text style={rowTexts.name}>{item.address}</Text>
    </RowCard>
  ),
});

/** The loading points at which trucks queue. */
export const PlaceOfDelivery = () => (
  <CommonPage data={[{ nav: { title: text('mine.pla_19') } }, { list: loadingPoints }]} />
);

const styles = StylesUtil.create({
  place: { width: 20, height: 20 },
});
