import { BillReview } from '@/services/facades';

export const [S, C, B, P] = ['13800000001', '13800000002', '13800000003', '13800000004'];

export const plans = BillReview.getSourceOrderService();
export const orders = BillReview.getCarrierOrderService();

export const always = { 'Condition.TimeStart': '2000-01-01', 'Condition.TimeEnd': '2999-12-31', MaxResultCount: 100 };

/** The plans under a tab of the list, by their ids. */
export const planIds = async (tab: 'underway' | 'ended') => {
  const { items = [] } = await plans.getSourceOrderList.byKey({
    'Condition.BillDateStart': always['Condition.TimeStart'],
    'Condition.BillDateEnd': always['Condition.TimeEnd'],
    'Condition.TabStatus': tab,
    MaxResultCount: always.MaxResultCount,
  });
  return items.map(({ id }) => id);
};

/** The rows of the order list that belong to a plan, the newest first. */
export const ordersOfPlan = async (planId: string) => {
  const { items = [] } = await orders.getListForApp.byKey(always);
  return items.filter(({ sourceOrderId }) => sourceOrderId === planId);
};

export const first = <Row>(rows: readonly Row[] | undefined) => {
  if (!rows?.[0]) throw new Error('The list is empty');
  return rows[0];
};
