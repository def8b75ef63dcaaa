import { observer } from 'mobx-react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import type { BillExtras } from '@/components/card/BillExtras';
import { CardDataUtil } from '@/components/card/CardDataUtil';
import { CardTextStyles } from '@/components/card/CardTextStyles';
import { DeliveryInfoCard } from '@/components/card/DeliveryInfoCard';
import { GoodsRouteCard } from '@/components/card/GoodsRouteCard';
import { LineInfoCard } from '@/components/card/LineInfoCard';
import { CarrierInfoCard, ShipperInfoCard } from '@/components/card/partyCards';
import { TransitFeeCard } from '@/components/card/TransitFeeCard';
import { YellowBackgroundText } from '@/components/YellowBackgroundText';
import { CommonUtil } from '@/config/CommonUtil';
import { CarrierOrderStatus } from '@/config/enums/carrierOrders';
import { text } from '@/i18n/TranslateFactory';
import type { CarrierOrder } from '@/services/bill/carrierOrder';

interface CarrierOrderCardsProps {
  order: CarrierOrder;
  extras: BillExtras;
  /** Who gave the order reads why it was refused. */
  isShipper: boolean;
  hasWaybills: boolean;
}

const Note = ({ words }: { words: string }) => (
  <View style={styles.note}>
    <YellowBackgroundText yellowBackgroundText={words} />
  </View>
);

/** All that an order's detail shows above its waybills. */
export const CarrierOrderCards = observer(({ order, extras, isShipper, hasWaybills }: CarrierOrderCardsProps) => (
  <View>
    {isShipper && order.status === CarrierOrderStatus.Refused && (
      <Note words={`${text('manage.car_513')}: ${order.refuseReason ?? ''}`} />
    )}
    <GoodsRouteCard
      item={{ ...CardDataUtil.handleCarrierBasicInfo(order), goods: CommonUtil.getContent(order.goodsName, 10) }}
    />
    <DeliveryInfoCard
      source={CardDataUtil.handleDeliveryInfo({ ...order, url: extras.contractUrl }, text('manage.car_505'))}
      sysCode={order.billCode}
    />
    <TransitFeeCard feeList={extras.feeList} />
    <ShipperInfoCard data={CardDataUtil.handleShipperInfo(order)} />
    <CarrierInfoCard carrierInfo={order} />
    <LineInfoCard data={order} />
    {order.status === CarrierOrderStatus.Running && (
      <Note words={CardDataUtil.handleCarrierDetailYellowBackgroundText(order)} />
    )}
    {hasWaybills && (
      <Text role="heading" style={[CardTextStyles.billCardTitle, styles.heading]}>
        {text('manage.car_535')}
      </Text>
    )}
  </View>
));

const styles = StylesUtil.create({ note: { marginTop: 8 }, heading: { marginTop: 16 } });
