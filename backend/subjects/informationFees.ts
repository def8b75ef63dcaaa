/*
 * Reports what an enterprise has paid in and spent on information fees. Nothing here keeps a
 * running balance: each figure is summed from the entries, which entriesOf fetches and limits to a
 * period, and totalsOf adds up by type.
 */
import { PublicIsEnabled } from '@/config/enums/dictionaries';
import { InformationFeeOperateTypeEnum } from '@/config/enums/fees';
import { sum } from '@/config/money/decimal';
import { EnterpriseInformationFeeServiceServiceProxy, type InformationFeeEntry } from '@/services/auth/informationFee';

import { page } from '../answers';
import { isWithin } from '../clock';
import { informationEntriesOf } from '../model/fees/informationFees';
import { feeTermsOf } from '../model/fees/terms';
import type { Platform } from '../model/platform';
import { serve } from '../routes';

/** Refunds count as less spent. */
const totalsOf = (entries: readonly InformationFeeEntry[]) => {
  const of = (type: InformationFeeOperateTypeEnum) =>
    sum(...entries.filter((entry) => entry.informationFeeOperateType === type).map(({ amount }) => amount));
  const { Recharge, Charging, Refund } = InformationFeeOperateTypeEnum;
  // With 100 recharged, 30 charged and 10 refunded, recharge is 100, charging 20 and balance 80.
  // Income is then 110 and expense 30, so the refund moves to the other side and the difference
  // stays 80.
  const [recharge, charging] = [of(Recharge), sum(of(Charging), -of(Refund))];
  return {
    recharge,
    charging,
    balance: sum(recharge, -charging),
    income: sum(recharge, of(Refund)),
    expense: of(Charging),
  };
};

export const informationFees = ({ documents }: Platform) => {
  const entriesOf = (enterpriseId: string, from = '', to = '') =>
    informationEntriesOf(documents, enterpriseId).filter(({ creationTime = '' }) => isWithin(creationTime, from, to));

  return serve(EnterpriseInformationFeeServiceServiceProxy, {
    getBalanceInfo: ({ account, query }) => {
      // The balance and the totals cover all time, while income and expense follow the period
      // asked for. A refund therefore raises recharge in the answer but lowers totalCharging.
      const ever = totalsOf(entriesOf(account.enterpriseId));
      const { income, expense } = totalsOf(entriesOf(account.enterpriseId, query.StrTime, query.EndTime));
      return {
        recharge: income,
        charging: expense,
        balance: ever.balance,
        totalRecharge: ever.recharge,
        totalCharging: ever.charging,
      };
    },
    getBalanceDetailList: ({ account, query }) =>
      page(entriesOf(account.enterpriseId, query['Condition.StrTime'], query['Condition.EndTime']), query),
    getInformationFeeByPartyB: ({ account, query }) => {
      // Without an enterprise in the query, terms and balance are those of the caller's own.
      const enterpriseId = query.enterpriseId || account.enterpriseId;
      const { information } = feeTermsOf(documents, enterpriseId);
      const isEnabled = information.informationFeeType === 'none' ? PublicIsEnabled.Prohibit : PublicIsEnabled.Enable;
      return { ...information, isEnabled, balance: totalsOf(entriesOf(enterpriseId)).balance };
    },
  });
};
