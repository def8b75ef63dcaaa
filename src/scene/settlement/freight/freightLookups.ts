import { demand } from '@/components/form/demand';
import { findRow } from '@/components/list/findRow';
import { PayStatusEnum } from '@/config/enums/settlement';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { refusalOf } from '@/network/refusals';
import { Actions } from '@/platform/router';
import type { ValuationStrategy } from '@/services/auth/valuation';
import type { SettlementRow } from '@/services/bill/settlement';
import { AuthApi, BillReview } from '@/services/facades';
import { whileWaiting } from '@/stores/change';
import { TaxStore } from '@/stores/settlement/TaxStore';

/** What the screens that adjust and pay a freight are opened with. */
export interface FreightProps {
  itemData: SettlementRow;
  strategy?: ValuationStrategy | null;
  /** The service fee's rate between its organisation and its shipper, in percent. */
  platformRate?: number;
  /** Loads the list anew. */
  update?: () => void;
}

/** What a card's amount and buttons follow from. */
const STANDING = ['realFee', 'alreadyPayMoney', 'settleStatus', 'authStatus'] as const;

/** What is missing is asked for, so that the next press may pass. */
function hasSettings(): boolean {
  const isLoaded = TaxStore.taxStoreSuccess && ServerConfigStore.isFetchLogisticsSetting;
  const hasPayWays = ServerConfigStore.paymentMethod.length > 0;
  if (!isLoaded) void TaxStore.refreshTaxSetting();
  if (!isLoaded || !hasPayWays) void ServerConfigStore.getServerConfig();
  return (
    demand(isLoaded, 'appLogisticsHint:toast.getconfiguring', 'info') &&
    demand(hasPayWays, 'appLogisticsHint:toast.paymentmethodnotobtained', 'info')
  );
}

/**
 * Opens a freight once its rate and strategy are known, unless the user has gone elsewhere by then. The list may be
 * hours old, so the row is read anew: what a colleague has paid meanwhile must not be offered again.
 */
export async function openFreight(scene: 'Adjustment' | 'AdjustmentPay', listed: SettlementRow, update: () => void) {
  const isStillThere = Actions.noteWish();
  if (!hasSettings() || !(await TaxStore.getTaxRateByPlatform(listed.belong, listed.shipperId))) return;
  // By the next await the store may have learnt another card's.
  const platformRate = TaxStore.taxRateByPlatform;
  const [strategy, itemData = listed] = await whileWaiting(
    Promise.all([
      AuthApi.getValuationServiceService().getValuationStrategyDetail(listed.strategyId ?? undefined),
      readFreight(listed),
    ]),
  );
  if (!isStillThere()) return;
  const hasMoved = STANDING.some((field) => itemData[field] !== listed[field]);
  if (demand(!hasMoved, 'appLogisticsHint:toast.freightchanged', 'info')) {
    Actions.open(scene, { itemData, strategy, platformRate, update });
  } else update();
}

/** The platform's rate for this very waybill, in percent; `known` where it has none. No excuse says that it has none. */
export async function loadPlatformRate({ shipperId, consignmentId }: SettlementRow, known: number): Promise<number> {
  const rate = await AuthApi.getEnterpriseService()
    .getStatementPlatformTaxRate(shipperId, consignmentId)
    .catch((reason: unknown) => (refusalOf(reason) === 'final' ? undefined : Promise.reject(reason)));
  return rate ?? known;
}

/** The freight as the server has it now. */
export const readFreight = ({ feeId, plateNumber }: SettlementRow) =>
  findRow(
    (paging) =>
      BillReview.getSettleAccountService().getWaitPayConsignmentList.byKey({
        'Condition.PayStatus': PayStatusEnum.None,
        'Condition.KeyValue': plateNumber ?? undefined,
        'Condition.IsOnlyCount': false,
        ...paging,
      }),
    (row) => row.feeId === feeId,
  );
