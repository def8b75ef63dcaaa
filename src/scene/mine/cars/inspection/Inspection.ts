/*
 * Holds the input of one inspection and sends it with a verdict. `loadItems` fills the items,
 * `set` and `mark` take the changes, and `send` posts the whole input. Along with the request,
 * `send` hands `sendOnce` a way to read the record back from the waybill. `typeMode` picks the
 * items, the type that is posted and the waybill status that is read.
 */
import { action, observable, toJS } from 'mobx';
import { sendOnce, watchForNew } from '@/components/buttons/sendOnce';
import { CarEvaluateInfoTypeEnum, CarEvaluateTypeEnum, type CarEvaluateEnum } from '@/config/enums/inspection';
import type { InspectionItem } from '@/services/bill/consignment';
import { BillReview } from '@/services/facades';
import { unlessFalse } from '@/services/unlessFalse';
import { whileWaiting } from '@/stores/change';
import { Questions } from '@/stores/Questions';

/** An inspection that is being recorded. */
export class Inspection {
  readonly questions = new Questions();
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

  /**
   * The item must come out of `evaluateInfo`: MobX turns plain objects into observable copies when
   * the list is assigned, so changing an object that was passed in would alter neither the screen
   * nor the body.
   */
  @action mark(item: InspectionItem, isNormal: boolean): void {
    item.status = isNormal;
  }

  /** All that is looked at starts as normal. */
  loadItems(): Promise<boolean> {
    return this.questions.insist(
      'items',
      () => BillReview.getConsignmentService().getEvaluateInfoSettingList(this.typeMode),
      (items) =>
        this.set({
          evaluateInfo: (items ?? []).map(({ name, ico }) => ({ name: name ?? '', status: true, ico: ico ?? '' })),
        }),
    );
  }

  /** Answers whether the verdict is recorded. */
  async send(carEvaluateStatu: CarEvaluateEnum): Promise<boolean> {
    const { consignmentId, carEvaluateType, remark, typeMode } = this;
    const body = {
      ...{ consignmentId, carEvaluateStatu, carEvaluateType, remark },
      evaluateInfo: toJS(this.evaluateInfo),
      imgIds: toJS(this.imgIds),
    };
    // The subject holds the mode but not the verdict, so passing and rejecting the same inspection
    // share one subject.
    const isRecorded = await sendOnce<unknown>({
      subject: `inspection ${typeMode} of ${consignmentId}`,
      send: () => whileWaiting(BillReview.getConsignmentService().addCarEvaluate(body)).then(unlessFalse),
      watch: watchForNew(() => this.recordsOf(carEvaluateStatu)),
    });
    return !!isRecorded;
  }

  /** The record of this inspection, if it shows this verdict: a truck can be rejected more than once. */
  private async recordsOf(verdict: CarEvaluateEnum): Promise<string[]> {
    const waybill = await BillReview.getConsignmentService().getDetail(this.consignmentId);
    const { carEvaluateStatus, carEvaluateFangStatus, carEvaluateDetail } = waybill ?? {};
    const recorded = this.typeMode === CarEvaluateInfoTypeEnum.Zhuang ? carEvaluateStatus : carEvaluateFangStatus;
    const record = carEvaluateDetail?.find(({ carEvaluateType }) => carEvaluateType === this.carEvaluateType);
    // The string holds the whole record, so a record whose remark has changed gives another
    // string, though the verdict is equal. Another verdict, or no waybill, gives an empty list.
    return recorded === verdict ? [JSON.stringify([verdict, record])] : [];
  }
}
