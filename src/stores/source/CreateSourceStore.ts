import { action, observableRef, runInAction } from 'mobx';
import { getEnumsByType } from '@/config/settings/GlobalData';
import { text } from '@/i18n/TranslateFactory';
import { onLoginEnd } from '@/network/loginSession';
import { Toast } from '@/platform/toast';
import type { PlanDraft } from './planForm/PlanDraft';

/**
 * The way to the plan form. Each visit of the form has a draft of its own, so that nothing of one visit, a late
 * answer least of all, reaches the next.
 */
class CreateSource {
  /** The kinds of goods units that the server knows. */
  @observableRef accessor goodsUnitList: readonly { readonly value: string; readonly name: string }[] = [];

  @observableRef private accessor drafts: readonly PlanDraft[] = [];

  /** The form that the user is filling in: screens that add to it put their result here. */
  get draft(): PlanDraft | undefined {
    return this.drafts.at(-1);
  }

  @action initSource(draft: PlanDraft): void {
    this.drafts = [...this.drafts, draft];
    draft.open();
  }

  /** Ends the visit of this draft; without one, all visits. */
  @action clearData(draft?: PlanDraft): void {
    const ended = draft ? [draft] : this.drafts;
    for (const one of ended) one.close();
    this.drafts = this.drafts.filter((one) => !ended.includes(one));
  }

  async getUnitList(): Promise<void> {
    const units = await getEnumsByType('GoodsUnitTypeEnum').catch(() => null);
    if (units) runInAction(() => (this.goodsUnitList = units));
    else Toast.fail(text('appLogisticsHint:toast.failedobtaingoodsunit'));
  }
}

export const CreateSourceStore = new CreateSource();

onLoginEnd(() => CreateSourceStore.clearData());
