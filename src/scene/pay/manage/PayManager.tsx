import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import { MenuCard } from '../../account/MenuCard';

/** The menu of what can be set for payments. */
export const PayManager = () => (
  <MenuCard
    navigation={{ title: text('pay.pay_65') }}
    cellData={[{ labelText: text('pay.ord_265'), onPress: () => Actions.open('OrderOfPayment') }]}
  />
);
