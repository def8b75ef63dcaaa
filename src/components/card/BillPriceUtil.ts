import { decimal, type Amount } from '@/config/money/decimal';
import { PayStatusEnum, SettlAccontStatusEnum } from '@/config/enums/settlement';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { ReceivedMoney } from '@/services/bill/settlement';

const paying = () => text('components.car_825');
const cancelled = () => text('components.car_826');

const isCancelled = ({ settlAccontStatus }: ReceivedMoney) => settlAccontStatus === SettlAccontStatusEnum.Cancled;

/** How receipts and receivables show their money. */
export const BillPriceUtil = {
  /** With two decimals; nothing at all is a plain 0. */
  toFloat: (value: Amount): string | 0 => {
    const amount = decimal(parseFloat(String(value ?? '')));
    if (amount.isNaN()) return '';
    return amount.isZero() ? 0 : amount.toFixed(2);
  },

  /** What the bill brings in; how it stands, where it brings nothing yet or nothing any more. */
  toPrice(bill: ReceivedMoney): string {
    if (isCancelled(bill)) return cancelled();
    return bill.payStatus === PayStatusEnum.Paying ? paying() : `+${BillPriceUtil.toFloat(bill.settleMoney)}`;
  },

  toPriceColor(price: string, bill: ReceivedMoney): string {
    if (price === paying()) return Colors.info;
    return isCancelled(bill) ? Colors.faintText : Colors.text;
  },

  toNumCodeName: ({ payStatus }: ReceivedMoney): string =>
    text(payStatus === PayStatusEnum.Payed ? 'components.car_800' : 'components.car_800_1'),

  /** A price that tells how the bill stands leaves its amount to this line. */
  toPayName(price: string, bill: ReceivedMoney): string | 0 | undefined {
    return [paying(), cancelled()].includes(price) ? BillPriceUtil.toFloat(bill.settleMoney) : bill.payWayName;
  },
};
