import { sendOnce, watchForNew } from '@/components/buttons/sendOnce';
import { shows } from '@/components/list/findRow';
import { SourceOrderImplementWay, SourceOrderStatusEnum, SourceOrderTabs } from '@/config/enums/plans';
import { now } from '@/platform/chinaTime';
import type { SourceOrderInput } from '@/services/bill/sourceOrder';
import { BillReview } from '@/services/facades';
import { savePlan } from '@/stores/source/planForm/savePlan';

/** The newest drafts that look like this plan. */
async function draftsLike(plan: SourceOrderInput): Promise<string[]> {
  const page = await BillReview.getSourceOrderService().getSourceOrderList.byKey({
    'Condition.ImplementWay': SourceOrderImplementWay.None,
    'Condition.Status': SourceOrderStatusEnum.Unpublished,
    'Condition.BillDateStart': now().subtract(1, 'day').format('YYYY-MM-DD'),
    'Condition.BillDateEnd': now().add(1, 'day').format('YYYY-MM-DD'),
    'Condition.TabStatus': SourceOrderTabs.Underway,
    SkipCount: 0,
    MaxResultCount: 20,
  });
  const { orderDetails: goods, orderDelivery: from, orderReceiving: to } = plan;
  const sent = {
    assignMode: plan.assignMode,
    goodsName: goods?.goodsName,
    planQty: goods?.planQty,
    deliveryName: from?.name,
    deliveryContacts: from?.contacts,
    receivingName: to?.name,
    receivingContacts: to?.contacts,
    comment: plan.comment,
  };
  return (page?.items ?? []).filter((draft) => shows(draft, sent)).map(({ id }) => id);
}

/** One visit of the form makes one plan, however often it is saved. */
export class PlanSaving {
  /** `plan` is what the server holds, as long as that is known. */
  private made?: { readonly id: string; readonly plan?: SourceOrderInput };

  /** Answers with the id of the plan; with false while nobody knows whether it is saved. */
  async save(plan: SourceOrderInput): Promise<string | false> {
    const { made } = this;
    if (made && JSON.stringify(made.plan) === JSON.stringify(plan)) return made.id;
    const body = made && !plan.billId ? { ...plan, billId: made.id, saveHistory: true } : plan;
    if (made) this.made = { id: made.id };
    const id = await sendOnce({
      subject: body.billId ?? this,
      send: async () => {
        const saved = await savePlan(body);
        this.made = { id: saved, plan };
        return saved;
      },
      ...(!body.billId && { watch: watchForNew(() => draftsLike(plan)) }),
    });
    if (id) this.made ??= { id };
    return id;
  }
}
