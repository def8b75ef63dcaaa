import { action, observableRef } from 'mobx';
import type { DealData } from '@/components/buttons/DealData';
import { demand } from '@/components/form/demand';
import { IsStrictEnum } from '@/config/enums/plans';
import { amountText } from '@/config/money/decimal';
import { changeFreight, changeOpenFreight, type Freight, noFreight } from '@/config/money/freight';
import { text } from '@/i18n/TranslateFactory';
import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import { Toast } from '@/platform/toast';
import type { SourceOrderDetail } from '@/services/bill/sourceOrder';
import { BillReview } from '@/services/facades';
import { Questions } from '@/stores/Questions';

/** How much of one plan the platform is to carry, and at which price. */
export class DelegatePlatformStore {
  readonly questions = new Questions();
  @observableRef accessor dataSource: SourceOrderDetail | undefined;
  @observableRef accessor freight = noFreight;

  constructor(private readonly sourceOrderId: string) {}

  /** The plan goes as a whole. */
  get isStrict(): boolean {
    return this.dataSource?.isStrict === IsStrictEnum.Strict;
  }

  @action change(change: Partial<Freight>): void {
    this.freight = changeFreight(this.freight, change);
  }

  getSourceDetail(): Promise<boolean> {
    const request = () => BillReview.getSourceOrderService().getDetail(this.sourceOrderId);
    return this.questions.insist('plan', request, (plan) => this.take(plan));
  }

  /** A quantity that was typed meanwhile stays, where the plan leaves the choice. */
  private take(plan: SourceOrderDetail | null) {
    this.dataSource = plan ?? undefined;
    if (this.freight.quantity && !this.isStrict) return;
    this.freight = changeOpenFreight(this.freight, { quantity: amountText(plan?.publishQty) });
  }

  delegatePlatform(callback: () => void): DealData<boolean> | undefined {
    if (this.questions.holdsBack()) return undefined;
    const { quantity: planQty, price, total } = this.freight;
    return {
      requestPromise: () =>
        BillReview.getSourceOrderService().delegatePlatform({
          sourceOrderId: this.sourceOrderId,
          planQty,
          price,
          total,
        }),
      dealResponse: (isDone) => {
        if (!demand(isDone !== false, 'appLogisticsHint:toast.notcarriedout')) return;
        Toast.success(text('appLogisticsHint:toast.submittedsuccessfully'));
        AppEventBus.emit(AppEvent.updateList);
        AppEventBus.emit(AppEvent.updateSourceDetail);
        callback();
      },
    };
  }
}
