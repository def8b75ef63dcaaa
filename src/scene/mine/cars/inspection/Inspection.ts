import { action, observable, toJS } from 'mobx';
import { CarEvaluateInfoTypeEnum, CarEvaluateTypeEnum, type CarEvaluateEnum } from '@/config/enums/inspection';
import type { InspectionItem } from '@/services/bill/consignment';
import { BillReview } from '@/services/facades';
import { whileWaiting } from '@/stores/change';

/** An inspection that is being recorded. */
export class Inspection {
  @observable accessor evaluateInfo: InspectionItem[] = [];
  @observable accessor imgIds: string[] = [];
  @observable accessor remark = '';
  /** One verdict is on its way: the other can't be sent. */
  private isSending = false;

  constructor(
    private readonly consignmentId: string,
    private readonly typeMode: CarEvaluateInfoTypeEnum,
  ) {}

  get carEvaluateType(): CarEvaluateTypeEnum {
    const { ZhuangChe, ShouChe } = CarEvaluateTypeEnum;
    return this.typeMode === CarEvaluateInfoTypeEnum.Zhuang ? ZhuangChe : ShouChe;
  }

  @action set(changes: Partial<Pick<Inspection, 'evaluateInfo' | 'imgIds' | 'remark'>>): void {
    Object.assign(this, changes);
  }

  @action mark(item: InspectionItem, isNormal: boolean): void {
    item.status = isNormal;
  }

  /** All that is looked at starts as normal. */
  async loadItems(): Promise<void> {
    const items = await BillReview.getConsignmentService().getEvaluateInfoSettingList(this.typeMode);
    this.set({
      evaluateInfo: (items ?? []).map(({ name, ico }) => ({ name: name ?? '', status: true, ico: ico ?? '' })),
    });
  }

  send(carEvaluateStatu: CarEvaluateEnum): Promise<unknown> | undefined {
    if (this.isSending) return undefined;
    this.isSending = true;
    const { consignmentId, carEvaluateType, remark } = this;
    const request = BillReview.getConsignmentService().addCarEvaluate({
      ...{ consignmentId, carEvaluateStatu, carEvaluateType, remark },
      evaluateInfo: toJS(this.evaluateInfo),
      imgIds: toJS(this.imgIds),
    });
    return whileWaiting(request).finally(() => (this.isSending = false));
  }
}
