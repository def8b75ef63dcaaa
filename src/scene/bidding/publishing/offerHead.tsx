import { Text } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { GoodsRouteCard } from '@/components/card/GoodsRouteCard';
import { handleCarrierBasicInfo } from '@/components/card/orderCards';
import { decimal, figure } from '@/config/money/decimal';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { OfferedBill } from './OfferDraft';

/** A quick order that has never been on offer has a quantity and a price of its own. */
const isFreshFastOrder = (order: OfferedBill) => order.isFastAi && !order.scrambleInfoId;

interface HeadProps {
  plan: OfferedBill;
  /** The row that the user came from. */
  order?: OfferedBill;
}

export function PlanCard({ plan, order = {} }: HeadProps) {
  const shown = handleCarrierBasicInfo({
    ...plan,
    id: plan.id ?? '',
    planQty: plan.planQty ?? plan.dispatchQty,
    freightPrice: (isFreshFastOrder(order) ? order : plan).freightPrice,
  });
  return shown && <GoodsRouteCard item={shown} style={styles.plan} />;
}

/** How much is still to be carried, and for what. */
export function Carried({ plan, order = {} }: HeadProps) {
  const [quantity, price, priceUnit] = isFreshFastOrder(order)
    ? [order.planQty, order.freightPrice, order.freightUnit_Text]
    : [
        decimal(order.planQty || plan.publishQty).minus(decimal(order.dispatchQty)),
        figure(order.adPrice) || figure(order.containTaxPrice),
        plan.priceUnit_txt,
      ];
  return (
    <Text style={styles.carried}>
      {`${text('source.ord_138')}：${quantity ?? 0}${plan.unitName ?? ''}，${price ?? 0}${priceUnit ?? ''}`}
    </Text>
  );
}

const styles = StylesUtil.create({
  plan: { marginTop: 0 },
  carried: { padding: 12, fontSize: 13, color: Colors.dimText },
});
