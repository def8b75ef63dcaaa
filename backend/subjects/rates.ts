/*
 * Answers what an enterprise is charged and how its freight is reckoned. Nearly all of it is read
 * from one record, the fee terms of the caller's enterprise, of which each endpoint shows a part
 * in the shape its client expects. Line prices come from the settings instead, joined with the
 * assign mode of a plan. Nothing is written here.
 */
import { ManagerFeeTypeEnum } from '@/config/enums/fees';
import { SmallChangeRangeEnum } from '@/config/enums/settlement';
import { EnterpriseServiceProxy } from '@/services/auth/enterprise';
import { StepMeteringInfoServiceServiceProxy } from '@/services/auth/stepMetering';
import { TransportFeeServiceServiceProxy } from '@/services/auth/transportFee';
import { ValuationServiceServiceProxy } from '@/services/auth/valuation';
import { BankCardServiceProxy } from '@/services/bill/bankCard';
import { CarrierOrderServiceProxy } from '@/services/bill/carrierOrder';
import { SettingServiceProxy } from '@/services/bill/setting';
import { SourceOrderServiceProxy } from '@/services/bill/sourceOrder';

import { page } from '../answers';
import { hasText } from '../lists';
import { feeKinds, feeTermsOf, payTypes } from '../model/fees/terms';
import { orderWith, planWith } from '../model/freight/documents';
import type { Platform } from '../model/platform';
import { settingsOf } from '../model/settings';
import { type Login, serve } from '../routes';

/** What things cost, and how they are reckoned. */
export const rates = ({ documents }: Platform) => {
  const termsOf = ({ account }: Login) => feeTermsOf(documents, account.enterpriseId);
  // Used for plans and orders alike, so it takes the id of a plan in both cases.
  const lineOf = ({ account }: Login, planId: string) => {
    const { auto, fixed, line } = settingsOf(documents, account).pricing;
    // Spreading false adds nothing: with auto and fixed both off, the answer holds assignMode
    // alone. With either of them on, the fields of line come with it.
    return { ...((auto || fixed) && line), assignMode: planWith(documents, planId).assignMode };
  };

  return [
    ...serve(EnterpriseServiceProxy, {
      getTaxRate: (call) => ({ taxRate: termsOf(call).taxRate }),
      // Another enterprise can be named in the query; an empty or absent id means the caller's
      // own.
      getTaxRateByPlatform: ({ account, query }) =>
        feeTermsOf(documents, query.enterpriseId || account.enterpriseId).taxRate,
      getStatementPlatformTaxRate: (call) => termsOf(call).taxRate,
      // The switch isn't stored but derived: it is on for each fee type except None.
      getIsOpenManagementExpense: (call) => termsOf(call).management.managerFeeType !== ManagerFeeTypeEnum.None,
      getRpcEnterpriseExpense: (call) => termsOf(call).management,
    }),
    ...serve(SettingServiceProxy, {
      // isOpen is derived from the range in the same way, so the two can't contradict each other.
      getMySmallChangeSetting: (call) => {
        const { smallChangeRange } = termsOf(call);
        return { isOpen: smallChangeRange !== SmallChangeRangeEnum.None, smallChangeRange };
      },
    }),
    ...serve(ValuationServiceServiceProxy, { getValuationStrategyDetail: (call) => termsOf(call).strategy }),
    ...serve(StepMeteringInfoServiceServiceProxy, {
      getLastAvailableSetpWeithtRule: (call) => ({ data: termsOf(call).stepRules }),
    }),
    ...serve(TransportFeeServiceServiceProxy, {
      // The name filter runs before paging, so the page is cut from the matching kinds only.
      getCombox: ({ query }) =>
        page(
          feeKinds.filter(({ name }) => hasText(name, query['Condition.Name'])),
          query,
        ),
    }),
    ...serve(BankCardServiceProxy, { getPayTypes: () => [...payTypes] }),
    ...serve(SourceOrderServiceProxy, { getOrderAutoPrice: (call) => lineOf(call, call.body.orderId) }),
    ...serve(CarrierOrderServiceProxy, {
      // The price hangs on the plan, so the order is exchanged for its planId first.
      getCarrierLinePrice: (call) => lineOf(call, orderWith(documents, call.body.carrierOrderId).planId),
    }),
  ];
};
