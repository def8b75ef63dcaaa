import { CommonCell } from '@/components/CommonCell';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';

/** The menu of what can be set for payments. */
export const PayManager = () => (
  <CommonCell
    navigation={{ title: text('pay.pay_65') }}
    cellData={[{ labelText: text('pay.ord_265'), onPress: () => Actions.open('OrderOfPayment') }]}
  />
);
