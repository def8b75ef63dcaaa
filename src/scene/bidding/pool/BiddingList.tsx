import { observer } from 'mobx-react';
import { createRef } from 'react';
import { View } from 'react-native';
import { CommonList } from 'kiv-app-basic-module/CommonList';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { ActionBar } from '@/components/card/ActionBar';
import { InfoCard } from '@/components/card/InfoCard';
import { NavBar } from '@/components/NavBar';
import type { NoticeOrderTypeEnum } from '@/config/enums/bidding';
import { figure } from '@/config/money/decimal';
import { text } from '@/i18n/TranslateFactory';
import { AppEvent } from '@/platform/AppEventBus';
import type { CarrierBid } from '@/services/bill/bidding';
import type { SourceOrder } from '@/services/bill/sourceOrder';
import { BidFigures } from '../BidFigures';
import { SortBar } from '../SortBar';
import { BidCard, priceUnitOf } from './BidCard';
import { BidPool } from './BidPool';
import { poolActions, tellOfChange } from './poolActions';

interface BiddingListProps {
  /** The plan or the carrier order. */
  data: SourceOrder;
  /** The carrier order whose bids are shown; without it those of the plan are. */
  id?: string;
}

declare module '@/platform/router' {
  interface SceneProps {
    BiddingList: BiddingListProps;
  }
}

const Offered = observer(function Offered({ data, pool: { biddingData } }: { data: SourceOrder; pool: BidPool }) {
  const price = [data.adPrice, data.publicPrice, biddingData?.adPrice, data.freightNoOilPrice].find(figure);
  return (
    <InfoCard>
      <BidFigures
        figures={[
          ['source.bid_196', data.planQty, biddingData?.unitName ?? data.unitName],
          ['source.bid_197', price, priceUnitOf(data)],
        ]}
      />
    </InfoCard>
  );
});

const Decisions = observer(({ pool, onDone }: { pool: BidPool; onDone: () => void }) => (
  <ActionBar hasLines actions={poolActions} item={{ pool, bid: pool.ticked }} onDone={onDone} />
));

/** The bids on a plan or a carrier order, among which its publisher chooses. */
export class BiddingList extends BaseScreen<BiddingListProps> {
  private readonly pool = new BidPool(this.props.data, this.props.id);
  private readonly list = createRef<CommonList<CarrierBid>>();

  override initData() {
    for (const event of [AppEvent.updateSourceDetail, AppEvent.unseenChange]) this.listen(event, this.pool.loadRecords);
  }

  override fetchData() {
    this.pool.loadRecords();
  }

  override clearData() {
    this.pool.questions.end();
  }

  private sort = (order: NoticeOrderTypeEnum) => {
    this.pool.sortType = order;
    this.list.current?.onRefresh();
  };

  private updateData = () => {
    this.list.current?.onRefresh();
    tellOfChange(this.pool);
  };

  private renderHeader = () => (
    <View style={styles.head}>
      <Offered data={this.props.data} pool={this.pool} />
      <SortBar onClickSort={this.sort} />
    </View>
  );

  private renderBid = ({ item }: { item: CarrierBid }) => <BidCard bid={item} pool={this.pool} />;

  override renderView() {
    return (
      <View style={styles.screen}>
        <NavBar title={text('source.ord_533')} />
        <CommonList<CarrierBid>
          ref={this.list}
          isShowEmptyWithHeader
          header={this.renderHeader}
          onFetch={this.pool.getBiddingList}
          renderItem={this.renderBid}
        />
        <Decisions pool={this.pool} onDone={this.updateData} />
      </View>
    );
  }
}

const styles = StylesUtil.create({ screen: { flex: 1 }, head: { marginTop: 8 } });
