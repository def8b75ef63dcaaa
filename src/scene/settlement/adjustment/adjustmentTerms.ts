import { TransportFeeFromEnum, TransportFeeTargetEnum, TransportFeeTypeEnum } from '@/config/enums/fees';
import { noneIfRefused } from '@/network/refusals';
import type { ManagementExpense } from '@/services/auth/enterprise';
import type { StepRule } from '@/services/auth/stepMetering';
import type { ValuationStrategy } from '@/services/auth/valuation';
import type { SettlementRow } from '@/services/bill/settlement';
import type { TransportFee } from '@/services/bill/transportFee';
import { AuthApi, BillReview } from '@/services/facades';
import { loadPlatformRate } from '../freight/freightLookups';

/** All that a freight is reckoned from before the user changes anything. */
export interface AdjustmentTerms {
  readonly row: SettlementRow;
  readonly strategy?: ValuationStrategy | null;
  /** Empty where the strategy has no step metering. */
  readonly stepRules: readonly StepRule[];
  readonly savedFees: readonly TransportFee[];
  /** In percent; the waybill's own stands in. */
  readonly platformRate?: number;
  readonly expense?: ManagementExpense | null;
}

export async function loadSavedFees({ consignmentId, feeId }: SettlementRow): Promise<TransportFee[]> {
  const fees = await BillReview.getTransportFeeRelationService().getTransportFeeRelationList.byKey({
    PId: consignmentId,
    SumFlag: true,
    From: TransportFeeFromEnum.None,
    Target: TransportFeeTargetEnum.CarrierToDriver,
    FeeId: feeId,
  });
  return (fees ?? []).filter(({ m_Type }) => m_Type && m_Type !== TransportFeeTypeEnum.None);
}

async function loadStepRules(row: SettlementRow): Promise<StepRule[]> {
  const answer = await AuthApi.getStepMeteringInfoService()
    .getLastAvailableSetpWeithtRule.byKey({
      Loading_Weight: row.truck_UnitAmount ?? undefined,
      Sign_Weight: row.sign_UnitAmount ?? undefined,
      EnterpriseId: row.real_ShipperId ? [row.real_ShipperId] : undefined,
      GoodscategoryId: row.goodsCategoryId ? [row.goodsCategoryId] : undefined,
    })
    .catch(noneIfRefused);
  return answer?.data ?? [];
}

const loadExpense = async ({ managerFee_ShipperId: shipperId, managerFee_CarrierOrgCode: orgCode }: SettlementRow) =>
  shipperId && orgCode ? AuthApi.getEnterpriseService().getRpcEnterpriseExpense(shipperId, orgCode) : undefined;

async function loadStrategy(row: SettlementRow) {
  const strategy = await AuthApi.getValuationServiceService()
    .getValuationStrategyDetail(row.strategyId ?? undefined)
    .catch(noneIfRefused);
  return { strategy, stepRules: strategy?.isStepMetering ? await loadStepRules(row) : [] };
}

/** Fails without what a save would send back. For the two rates that are only shown, the row's own stand in. */
export async function loadAdjustmentTerms(row: SettlementRow): Promise<AdjustmentTerms> {
  const [terms, savedFees, platformRate, expense] = await Promise.all([
    loadStrategy(row),
    loadSavedFees(row),
    loadPlatformRate(row).catch(() => undefined),
    loadExpense(row).catch(() => undefined),
  ]);
  return { row, ...terms, savedFees, platformRate, expense };
}
