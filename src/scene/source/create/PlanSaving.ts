import { type Look, sendOnce, watchForNew } from '@/components/buttons/sendOnce';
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

/** A plan as the server holds it. */
export interface SavedPlan {
  readonly id: string;
  readonly plan: SourceOrderInput;
}

/** What other visits of the form are known to have made: no lost answer was about these. */
const madeBefore = new Set<string>();

const watchFor = (plan: SourceOrderInput) => async (): Promise<Look<SavedPlan>> => {
  const find = await watchForNew(async () => (await draftsLike(plan)).filter((id) => !madeBefore.has(id)))();
  return async () => {
    const id = await find();
    return id ? { id, plan } : undefined;
  };
};

/** One visit of the form makes one plan, however often it is saved. */
export class PlanSaving {
  /** Without `plan` nobody knows whether the latest change has arrived. */
  private made?: Pick<SavedPlan, 'id'> & Partial<SavedPlan>;

  /**
   * Answers with what is saved: when an earlier press had come through, that is the form as it stood then. False where
   * it isn't saved, or nobody knows.
   */
  async save(plan: SourceOrderInput): Promise<SavedPlan | false> {
    const { made } = this;
    if (made && JSON.stringify(made.plan) === JSON.stringify(plan)) return { id: made.id, plan };
    const body = made ? { ...plan, billId: made.id, saveHistory: true } : plan;
    if (made) this.made = { id: made.id };
    const saved = await sendOnce<SavedPlan>({
      subject: body.billId ?? this,
      send: async () => {
        const id = await savePlan(body);
        return id ? { id, plan } : false;
      },
      ...(!body.billId && { watch: watchFor(plan) }),
    });
    if (saved) {
      this.made = saved;
      madeBefore.add(saved.id);
    }
    return saved;
  }
}
