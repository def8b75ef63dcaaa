import { sendOnce, watchForNew } from '@/components/buttons/sendOnce';
import { SourceOrderImplementWay, SourceOrderStatusEnum, SourceOrderTabs } from '@/config/enums/plans';
import { figure } from '@/config/money/decimal';
import { text } from '@/i18n/TranslateFactory';
import { now } from '@/platform/chinaTime';
import { Toast } from '@/platform/toast';
import type { SourceOrderInput } from '@/services/bill/sourceOrder';
import { BillReview } from '@/services/facades';
import { savePlan } from '@/stores/source/planForm/savePlan';

/** The newest drafts with these goods, this quantity and this way of being carried out. */
async function draftsLike({ assignMode, orderDetails: goods }: SourceOrderInput): Promise<string[]> {
  const page = await BillReview.getSourceOrderService().getSourceOrderList.byKey({
    'Condition.ImplementWay': SourceOrderImplementWay.None,
    'Condition.Status': SourceOrderStatusEnum.Unpublished,
    'Condition.BillDateStart': now().subtract(1, 'day').format('YYYY-MM-DD'),
    'Condition.BillDateEnd': now().add(1, 'day').format('YYYY-MM-DD'),
    'Condition.TabStatus': SourceOrderTabs.Underway,
    SkipCount: 0,
    MaxResultCount: 20,
  });
  return (page?.items ?? [])
    .filter((plan) => plan.assignMode === assignMode && plan.goodsName === goods?.goodsName)
    .filter((plan) => figure(plan.planQty) === figure(goods?.planQty))
    .map(({ id }) => id);
}

/** One visit of the form makes one plan, however often it is saved and whichever answers are lost. */
export class PlanSaving {
  /** `plan` is what the server holds, as long as that is known. */
  private made?: { readonly id: string; readonly plan?: SourceOrderInput };

  /** Answers with the id of the plan; with nothing while nobody knows whether there is one. */
  async save(plan: SourceOrderInput): Promise<string | undefined> {
    if (plan.billId) return savePlan(plan);
    const made = this.made ?? (await this.create(plan));
    if (!made || JSON.stringify(made.plan) === JSON.stringify(plan)) return made?.id;
    // An earlier press has made it, and the user has typed on since.
    this.made = { id: made.id };
    return savePlan({ ...plan, billId: made.id, saveHistory: true });
  }

  private async create(plan: SourceOrderInput) {
    const findNew = await Toast.during(
      text('appLogisticsHint:toast.submitting'),
      watchForNew(() => draftsLike(plan)),
    );
    await sendOnce({
      subject: this,
      send: async () => {
        this.made = { id: await savePlan(plan), plan };
        return true;
      },
      lookUp: async () => {
        const id = await findNew();
        if (id) this.made = { id, plan };
        return !!id;
      },
    });
    return this.made;
  }
}
