/*
 * Lists the grabs on one published offer page by page and lets the publisher act on them.
 * requestApi fetches a page in the chosen order, and poolEntry joins each row with the order.
 * renderItem then draws it as the card that fits the offer's class, with the buttons of
 * grabActions. When an action is done or a phone call is recorded, onRefresh reloads the list and
 * tells the opener of the screen.
 */
import { createRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseScreen } from '@/components/BaseScreen';
import { CardActions } from '@/components/card/CardActions';
import { TabPagedList, type ListQuery, type PagedListHandle } from '@/components/list/TabPagedList';
import { NavBar } from '@/components/NavBar';
import { DriverScrambleOrderTypeEnum, ScrambleClassEnum } from '@/config/enums/grabbing';
import { showUnitNameText } from '@/config/money/unitTexts';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { BillReview } from '@/services/facades';
import { callPhone } from './callPhone';
import { exportPool } from './exportPool';
import { grabActions } from './grabActions';
import { DriverScrambleCard, TelReserveCard } from './grabCards';
import { poolEntry, type PoolEntry, type PublishedOrder } from './poolEntry';
import { firstSort, PriceHead } from './PriceHead';

interface SubscribePoolProps {
  data: PublishedOrder;
  /** Told whenever a grab has changed. */
  onRefresh?: () => unknown;
}

/**
 * Declaration merging adds this scene and its props to the router's types.
 */
declare module '@/platform/router' {
  interface SceneProps {
    SubscribePool: SubscribePoolProps;
  }
}

interface SubscribePoolState {
  orderType: DriverScrambleOrderTypeEnum | undefined;
  averagePrice: number;
}

const scrambleClassMap: Partial<Record<ScrambleClassEnum, TextKey>> = {
  [ScrambleClassEnum.Appointment]: 'source.ord_590',
  [ScrambleClassEnum.BiddingPrice]: 'source.sub_40',
  [ScrambleClassEnum.TelReserve]: 'source.sub_41',
};

/** The drivers' grabs on an offer, for its publisher to confirm, refuse and send. */
export class SubscribePool extends BaseScreen<SubscribePoolProps, SubscribePoolState> {
  private readonly list = createRef<PagedListHandle>();
  private readonly offerId = this.props.data.scrambleInfoId ?? '';
  /**
   * This field and the next have to stand above actions and state, whose initial values read them:
   * class fields are set from top to bottom.
   */
  private readonly hasBids = this.props.data.scrambleClass === ScrambleClassEnum.BiddingPrice;
  private readonly isByPhone = this.props.data.scrambleClass === ScrambleClassEnum.TelReserve;
  private readonly actions = grabActions(this.isByPhone);

  override state: SubscribePoolState = {
    orderType: this.hasBids ? firstSort() : DriverScrambleOrderTypeEnum.None,
    averagePrice: 0,
  };

  private onRefresh = () => {
    // The list may be gone by the time a call is recorded, and its ref is then null.
    this.list.current?.onRefresh();
    this.props.onRefresh?.();
  };

  private requestApi = async ({ paging }: ListQuery) => {
    const page = await BillReview.getScrambleService().getDriverScrambleListByBillId({
      condition: { scrambleInfoId: this.offerId, orderType: this.state.orderType },
      skipCount: paging.SkipCount,
      maxResultCount: paging.MaxResultCount,
    });
    // The average comes with the rows, so the first one tells it. An empty page leaves the last
    // figure standing, while a first row without an average shows 0.
    const first = page?.items?.[0];
    if (first) this.setState({ averagePrice: first.averagePrice ?? 0 });
    return { items: page?.items?.map((grab) => poolEntry(this.props.data, grab)) };
  };

  private renderItem = (item: PoolEntry) => {
    const buttons = () => <CardActions isSpread actions={this.actions} item={item} onDone={this.onRefresh} />;
    const card = { item, buttons };
    // Only the telephone card gets callPhone, which needs the whole entry and not just the number.
    return this.isByPhone ? (
      <TelReserveCard {...card} callBack={(number) => callPhone(item, number, this.onRefresh)} />
    ) : (
      <DriverScrambleCard {...card} />
    );
  };

  override renderView() {
    const { data } = this.props;
    const { orderType, averagePrice } = this.state;
    // Stays falsy for an order without a class or with one that the map lacks; the bar then gets
    // no title.
    const title = data.scrambleClass && scrambleClassMap[data.scrambleClass];
    return (
      <View style={styles.screen}>
        <NavBar
          title={title && text(title)}
          rightTitle={text('source.sub_234')}
          onRight={() => exportPool(this.offerId)}
        />
        {this.hasBids && (
          <PriceHead
            averagePrice={averagePrice}
            unit={showUnitNameText(data)}
            sort={orderType}
            onSort={(sort) => this.setState({ orderType: sort })}
          />
        )}
        <TabPagedList
          ref={this.list}
          isShowSearch={false}
          filter={orderType}
          requestApi={this.requestApi}
          renderItem={this.renderItem}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
