/*
 * Lays out what is shown of a plan, and the card of one carrier order made from it. Neither
 * component keeps state: all they draw comes from their props, and a press on the order card opens
 * its detail screen. The plan goes as it is to the source and line cards, while the shipper and
 * delivery cards get data that `CardDataUtil` derives from it. The heading comes last and draws no
 * rows itself, so the caller has to place them right below it and pass a matching `hasRows`.
 */
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BillItemCard, sideBySide } from '@/components/card/BillItemCard';
import { CardDataUtil } from '@/components/card/CardDataUtil';
import { infoRows } from '@/components/card/cardFields';
import { CardTextStyles } from '@/components/card/CardTextStyles';
import { DeliveryInfoCard } from '@/components/card/DeliveryInfoCard';
import { LineInfoCard } from '@/components/card/LineInfoCard';
import { ShipperInfoCard } from '@/components/card/partyCards';
import { YellowBackgroundText } from '@/components/YellowBackgroundText';
import { OrderIdentityEnum } from '@/config/enums/documents';
import { SourceOrderTrend } from '@/config/enums/plans';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import { SourceOrderCard } from '@/scene/home/plans/SourceOrderCard';
import type { CarrierOrder } from '@/services/bill/carrierOrder';
import type { PlanRecord } from '@/stores/source/SourceOrderDetailStore';

/** All about a plan, and with `hasRows` the heading of what has been made from it. */
export const PlanCards = ({ plan, hasRows }: { plan: PlanRecord; hasRows: boolean }) => (
  <View>
    {!!plan.refuseReason && (
      <View style={styles.refusal}>
        <YellowBackgroundText yellowBackgroundText={`${text('source.sou_110')}：${plan.refuseReason}`} />
      </View>
    )}
    <SourceOrderCard source={plan} />
    <ShipperInfoCard data={CardDataUtil.handleShipperInfo(plan)} />
    <DeliveryInfoCard source={CardDataUtil.handleDeliveryInfo(plan, text('stores.sou_100'))} />
    <LineInfoCard data={plan} />
    {hasRows && (
      <Text role="heading" style={[CardTextStyles.billCardTitle, styles.heading]}>
        {text(plan.sourceOrderTrend === SourceOrderTrend.Consignment ? 'source.sou_136' : 'source.sou_137')}
      </Text>
    )}
  </View>
);

/**
 * `??` turns only null or undefined into 0, while `||` also passes over an empty unit name. With
 * `planQty` missing, `unitName` empty and `unitType_Text` "T", the quantity reads "0 T"; the price
 * has no space before its unit.
 */
export const PlanCarrierOrderCard = ({ order }: { order: CarrierOrder }) => (
  <BillItemCard
    bill={order}
    rows={infoRows([
      ['components.car_54_3', sideBySide(order.carrierName, order.carrierContacts)],
      ['components.car_58', `${order.planQty ?? 0} ${order.unitName || order.unitType_Text || ''}`],
      ['components.car_62', `${order.freightPrice ?? 0}${order.priceUnit_txt || order.freightUnit_Text || ''}`],
    ])}
    onPress={() =>
      Actions.open('CarrierDetail', { orderId: order.id, orderIdentity: OrderIdentityEnum.Shipper, data: order })
    }
  />
);

const styles = StylesUtil.create({
  refusal: { marginTop: 8 },
  heading: { marginTop: 16, marginLeft: 4 },
});
