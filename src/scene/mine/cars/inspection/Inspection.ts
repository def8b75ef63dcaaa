import { action, observable, toJS } from 'mobx';
import { sendOnce } from '@/components/buttons/sendOnce';
import { CarEvaluateInfoTypeEnum, CarEvaluateTypeEnum, type CarEvaluateEnum } from '@/config/enums/inspection';
import type { InspectionItem } from '@/services/bill/consignment';
import { BillReview } from '@/services/facades';
import { whileWaiting } from '@/stores/change';

/** An inspection that is being recorded. */
export class Inspection {
  @observable accessor evaluateInfo: InspectionItem[] = [];
  @observable accessor imgIds: string[] = [];
  @observable accessor remark = '';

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

  /** Answers whether the verdict is recorded. */
  send(carEvaluateStatu: CarEvaluateEnum): Promise<boolean> {
    const { consignmentId, carEvaluateType, remark, typeMode } = this;
    const body = {
      ...{ consignmentId, carEvaluateStatu, carEvaluateType, remark },
      evaluateInfo: toJS(this.evaluateInfo),
      imgIds: toJS(this.imgIds),
    };
    return sendOnce({
      subject: `inspection ${typeMode} of ${consignmentId}`,
      send: async () => {
        await whileWaiting(BillReview.getConsignmentService().addCarEvaluate(body));
        return true;
      },
      watch: async () => async () => {
        const waybill = await BillReview.getConsignmentService().getDetail(consignmentId);
        const { carEvaluateStatus, carEvaluateFangStatus } = waybill ?? {};
        const recorded = typeMode === CarEvaluateInfoTypeEnum.Zhuang ? carEvaluateStatus : carEvaluateFangStatus;
        return recorded === carEvaluateStatu;
      },
    });
  }
}
