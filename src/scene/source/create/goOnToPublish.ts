import { AssignMode } from '@/config/enums/plans';
import { showProportionUnitText } from '@/config/money/unitTexts';
import { Actions } from '@/platform/router';
import type { SourceOrderInput } from '@/services/bill/sourceOrder';

/** What the choice of carriers has to know of a plan. */
const sourceInfoOf = (id: string, { orderDetails: goods = {}, ...plan }: SourceOrderInput) => ({
  id,
  unitType: goods.unitType,
  unitType_Text: showProportionUnitText(goods.proportion, goods.unitName ?? ''),
  unitName: goods.unitName,
  planQty: goods.planQty ?? '',
  dispatchQty: 0,
  projectId: plan.projectId,
  agreementStatus: plan.agreementStatus,
  dropShipId: plan.shipperId,
  orgCode: plan.shipperOrgCode,
});

const nextScenes: { readonly [Mode in AssignMode]?: (orderId: string, plan: SourceOrderInput) => void } = {
  [AssignMode.Delegate]: (orderId) => Actions.replace('DelegatePlatform', { orderId }),
  [AssignMode.Scramble]: (orderId) => Actions.replace('PublicSource', { orderId, isBidding: false }),
  [AssignMode.Bidding]: (orderId) => Actions.replace('PublicSource', { orderId, isBidding: true }),
  [AssignMode.Driver]: (orderId) => Actions.replace('ShiperDispatch', { orderId }),
  [AssignMode.Assign]: (orderId, plan) => Actions.replace('CarrierUnitList', { source: sourceInfoOf(orderId, plan) }),
};

/** The scene on which a saved plan is published takes the place of the top one. */
export const goOnToPublish = (orderId: string, plan: SourceOrderInput): void =>
  nextScenes[plan.assignMode ?? AssignMode.None]?.(orderId, plan);
