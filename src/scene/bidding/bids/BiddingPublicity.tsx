import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TabPagedList } from '@/components/list/TabPagedList';
import { showFindUnitNameText } from '@/config/money/unitTexts';
import { text } from '@/i18n/TranslateFactory';
import type { BidNotice } from '@/services/bill/bidding';
import { BillReview } from '@/services/facades';
import { bidCardStyles as card } from '../bidCardStyles';
import { BidFigures } from '../BidFigures';
import { PublicityHeader } from '../PublicityHeader';
import { FIRST_ORDER, SortBar } from '../SortBar';

interface BiddingPublicityProps {
  /** The row of the bidding. */
  data: { id: string };
}

declare module '@/platform/router' {
  interface SceneProps {
    BiddingPublicity: BiddingPublicityProps;
  }
}

const renderNotice = (notice: BidNotice) => (
  <View style={card.card}>
    <View style={card.head}>
      <Text numberOfLines={1} style={card.name}>
        {notice.carrierName}
      </Text>
      <Text style={card.status}>{notice.status_Text}</Text>
    </View>
    <BidFigures
      figures={[
        ['source.bid_316', notice.price, notice.priceUnit_txt],
        ['source.bid_308', notice.qty, showFindUnitNameText(notice)],
      ]}
    />
    <View style={card.foot}>
      <Text style={card.time}>{`${text('source.bid_309')}:${notice.creationTime ?? ''}`}</Text>
    </View>
  </View>
);

/** What all carriers have bid on one plan. */
export function BiddingPublicity({ data }: BiddingPublicityProps) {
  const [sortType, setSortType] = useState(FIRST_ORDER);
  return (
    <View style={styles.screen}>
      <PublicityHeader title={text('source.quo_106')}>
        <SortBar onClickSort={setSortType} />
      </PublicityHeader>
      <TabPagedList
        isShowSearch={false}
        filter={sortType}
        requestApi={({ paging }) =>
          BillReview.getSourceOrderBiddingService().getCarrierBiddingNoticeList.byKey({
            'Condition.SourceOrderId': data.id,
            'Condition.OrderType': sortType,
            ...paging,
          })
        }
        renderItem={renderNotice}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
