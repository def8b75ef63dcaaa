import { TransportFeeFromEnum, TransportFeeTargetEnum, TransportFeeTypeEnum } from '@/config/enums/fees';
import type { ManagementExpense } from '@/services/auth/enterprise';
import type { StepRule } from '@/services/auth/stepMetering';
import type { ValuationStrategy } from '@/services/auth/valuation';
import type { SettlementRow } from '@/services/bill/settlement';
import type { TransportFee } from '@/services/bill/transportFee';
import { AuthApi, BillReview } from '@/services/facades';
import { TaxStore } from '@/stores/settlement/TaxStore';
import { type FreightProps, loadPlatformRate } from '../freight/freightLookups';

/** All that a freight is reckoned from before the user changes anything. */
export interface AdjustmentTerms {
  readonly row: SettlementRow;
  readonly strategy?: ValuationStrategy | null;
  /** Empty where the strategy has no step metering. */
  readonly stepRules: readonly StepRule[];
  readonly savedFees: readonly TransportFee[];
  readonly platformRate: number;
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
  const answer = await AuthApi.getStepMeteringInfoService().getLastAvailableSetpWeithtRule.byKey({
    Loading_Weight: row.truck_UnitAmount ?? undefined,
    Sign_Weight: row.sign_UnitAmount ?? undefined,
    EnterpriseId: row.real_ShipperId ? [row.real_ShipperId] : undefined,
    GoodscategoryId: row.goodsCategoryId ? [row.goodsCategoryId] : undefined,
  });
  return answer?.data ?? [];
}

const loadExpense = async ({ managerFee_ShipperId: shipperId, managerFee_CarrierOrgCode: orgCode }: SettlementRow) =>
  shipperId && orgCode ? AuthApi.getEnterpriseService().getRpcEnterpriseExpense(shipperId, orgCode) : undefined;

/** Fails without what a save would send back. For the two rates that are only shown, what is known stands in. */
export async function loadAdjustmentTerms(freight: FreightProps): Promise<AdjustmentTerms> {
  const { itemData: row, strategy, platformRate: known = TaxStore.taxRateByPlatform } = freight;
  const rate = () => loadPlatformRate(row, known);
  const [stepRules, savedFees, platformRate, expense] = await Promise.all([
    strategy?.isStepMetering ? loadStepRules(row) : [],
    loadSavedFees(row),
    rate()
      .catch(rate)
      .catch(() => known),
    loadExpense(row).catch(() => undefined),
  ]);
  return { row, strategy, stepRules, savedFees, platformRate, expense };
}
