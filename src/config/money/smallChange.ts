import type { SmallChangeSetting } from '@/services/bill/setting';
import { SmallChangeRangeEnum } from '../enums/settlement';
import { type Amount, type Decimal, decimal, figure } from './decimal';
import type { FeeTerms } from './serviceFee';

/** Less than a yuan is all small change, and stays. */
const toYuan = (amount: Decimal) => (amount.gt(0) && amount.lt(1) ? amount : amount.trunc());

const cuts: Partial<Record<SmallChangeRangeEnum, (amount: Decimal) => Decimal>> = {
  [SmallChangeRangeEnum.抹零小数位金额]: toYuan,
  [SmallChangeRangeEnum.抹零个位数及小数位金额]: (amount) =>
    amount.gt(0) && amount.lt(11) ? toYuan(amount) : amount.div(10).trunc().times(10),
};

/** Splits the amount that is settled into what is paid and the small change that is dropped. */
export function countMoneyFun(amount: Amount, setting: SmallChangeSetting | null | undefined, row: FeeTerms) {
  const settled = decimal(figure(amount));
  // What is invoiced, or has borne its service fee, is paid in full.
  const mayDrop = setting?.isOpen && !row.resuestNo && !row.isContainTax;
  const paid = (mayDrop && cuts[setting.smallChangeRange ?? SmallChangeRangeEnum.None]?.(settled)) || settled;
  return { paid: paid.toNumber() || 0, smallChange: settled.minus(paid).toNumber() };
}
