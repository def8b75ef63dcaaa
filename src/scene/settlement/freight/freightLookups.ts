import { demand } from '@/components/form/demand';
import { findRow } from '@/components/list/findRow';
import { PayStatusEnum } from '@/config/enums/settlement';
import { figure } from '@/config/money/decimal';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { noneIfRefused } from '@/network/refusals';
import { Actions } from '@/platform/router';
import type { SettlementRow } from '@/services/bill/settlement';
import { AuthApi, BillReview } from '@/services/facades';
import { whileWaiting } from '@/stores/change';

/** What the screens that adjust and pay a freight are opened with. */
export interface FreightProps {
  itemData: SettlementRow;
  /** Loads the list anew. */
  update?: () => void;
}

/** What a card's amount and buttons follow from. */
const STANDING = ['realFee', 'alreadyPayMoney', 'settleStatus', 'authStatus'] as const;

/** The operator's settings name the ways to pay. They are asked for again as long as there are none. */
async function hasPayWays(): Promise<boolean> {
  if (ServerConfigStore.paymentMethod.length === 0) await whileWaiting(ServerConfigStore.getServerConfig());
  const { length } = ServerConfigStore.paymentMethod;
  return demand(length > 0, 'appLogisticsHint:toast.paymentmethodnotobtained', 'info');
}

/**
 * Opens a freight, unless the user has gone elsewhere meanwhile. The list may be hours old, so the row is read anew: what a
 * colleague has paid since must not be offered again.
 */
export async function openFreight(scene: 'Adjustment' | 'AdjustmentPay', listed: SettlementRow, update: () => void) {
  const isStillThere = Actions.noteScene();
  if (scene === 'AdjustmentPay' && !(await hasPayWays())) return;
  const itemData = (await whileWaiting(readFreight(listed))) ?? listed;
  if (!isStillThere()) return;
  const hasMoved = STANDING.some((field) => itemData[field] !== listed[field]);
  if (demand(!hasMoved, 'appLogisticsHint:toast.freightchanged', 'info')) Actions.open(scene, { itemData, update });
  else update();
}

/**
 * The platform's service fee in percent: the rate of this very waybill, else the one between its organisation and its
 * shipper. Nothing where the platform names neither.
 */
export async function loadPlatformRate({ belong, shipperId, consignmentId }: SettlementRow) {
  const enterprises = AuthApi.getEnterpriseService();
  const rate = await enterprises.getStatementPlatformTaxRate(shipperId, consignmentId).catch(noneIfRefused);
  if (rate != null || !belong) return rate ?? undefined;
  const usual = await enterprises.getTaxRate(belong, shipperId).catch(noneIfRefused);
  return usual ? figure(usual.taxRate) : undefined;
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
