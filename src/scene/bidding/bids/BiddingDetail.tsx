import { StyleSheet, View } from 'react-native';
import { BaseScreen } from '@/components/BaseScreen';
import { ActionBar } from '@/components/card/ActionBar';
import { CarrierCard } from '@/components/card/CarrierCard';
import { DeliveryInfoCard } from '@/components/card/DeliveryInfoCard';
import { handleDeliveryInfo } from '@/components/card/deliveryTerms';
import { CardColumn } from '@/components/card/InfoCard';
import { NavBar } from '@/components/NavBar';
import { VehiclesType } from '@/config/enums/cars';
import { SourceOrderStatusEnum } from '@/config/enums/plans';
import { text } from '@/i18n/TranslateFactory';
import type { BiddingOrder } from '@/services/bill/bidding';
import { bidActions, type BiddingType } from './bidActions';

interface BiddingDetailProps {
  orderDetail: BiddingOrder;
  /** The list that the row stands in. */
  biddingType: BiddingType;
  biddingCallBack?: () => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    BiddingDetail: BiddingDetailProps;
  }
}

const takesBid = ({ runStatus, vehiclesType }: BiddingOrder) =>
  runStatus === SourceOrderStatusEnum.Bidding && vehiclesType !== VehiclesType.Drone;

/** What a carrier is asked to bid on. */
export class BiddingDetail extends BaseScreen<BiddingDetailProps> {
  /** After a bid, and when the bidding is over, the row is no longer true. */
  private backToList = () => {
    this.close();
    this.props.biddingCallBack?.();
  };

  override renderView() {
    const { orderDetail: row, biddingType } = this.props;
    const [, bid] = bidActions[biddingType];
    return (
      <View style={styles.screen}>
        <NavBar title={text('seekGoods.bid_110')} />
        <CardColumn>
          <CarrierCard item={row} />
          <DeliveryInfoCard source={handleDeliveryInfo(row)} />
        </CardColumn>
        <ActionBar actions={[{ ...bid, isMain: true, isShown: takesBid }]} item={row} onDone={this.backToList} />
      </View>
    );
  }
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
