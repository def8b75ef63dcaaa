import { actionBound, computed, observableRef } from 'mobx';
import type { DealData } from '@/components/buttons/DealData';
import { demand } from '@/components/form/demand';
import { LossUnitEnum } from '@/config/enums/goods';
import { amountText, figure, type Amount } from '@/config/money/decimal';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import type { Goods, GoodsCategory } from '@/services/auth/goods';
import { AuthApi } from '@/services/facades';
import { whileWaiting } from '@/stores/change';
import { Questions } from '@/stores/Questions';
import { lossUnitsOf } from '@/stores/source/planForm/PlanCargo';

/** A share per mille is cut after one decimal; a weight is rounded. */
function lossRateOf({ lossRate, lossUnit_Text }: Partial<GoodsCategory>): string {
  const written = amountText(lossRate);
  if (lossUnit_Text === '‰') return written.replace(/(\.\d)\d+$/, '$1');
  return written && FormatDecimal.formatWeightNumber(written);
}

const given = (isUsed: boolean | undefined, amount: Amount) => (isUsed && figure(amount) ? amountText(amount) : '');

/** What new goods of a category begin with. */
const rulesOf = (category: Partial<GoodsCategory>) => ({
  lossRate: lossRateOf(category),
  lossUnit: category.lossUnit || LossUnitEnum.Milli,
  riseWeight: given(category.isRiseWeight, category.riseWeight),
  riseWeightUnit: (category.isRiseWeight && category.riseWeightUnit) || LossUnitEnum.Milli,
  moreCompensation: given(category.isMoreCompensation, category.moreCompensation),
  moreCompensationMultiple: given(category.isMoreCompensation, category.moreCompensationMultiple),
});

const numberOf = (typed: string) => (typed === '' ? undefined : Number(typed));

type GoodsFields = ReturnType<typeof rulesOf> & { readonly goodsName: string };

/** New goods, while they are entered. */
export class AddGoodsForm {
  readonly questions = new Questions();
  @observableRef accessor goodsCategoryList: readonly GoodsCategory[] = [];
  @observableRef accessor category: GoodsCategory | undefined;
  @observableRef private accessor typed: Partial<GoodsFields> = {};

  /** The category's rules hold until the user changes them. */
  @computed get fields(): GoodsFields {
    const fields = { goodsName: '', ...rulesOf(this.category ?? {}), ...this.typed };
    return { ...fields, ...lossUnitsOf({ ...this.category, ...fields }) };
  }

  /** "吨;方(约1.5吨);" */
  get goodsUnit(): string {
    const inTons = (proportion: number) => `(${text('source.add_210')}${proportion}${text('source.sou_226')})`;
    const units = this.category?.goodsTypeList ?? [];
    return units.map(({ unitName = '', proportion }) => `${unitName}${proportion ? inTons(proportion) : ''};`).join('');
  }

  getTreeLastList(): Promise<boolean> {
    return this.questions.ask(
      'categories',
      () => AuthApi.getCategoryServiceService().getTreeLastList(),
      (categories) => (this.goodsCategoryList = categories ?? []),
    );
  }

  @actionBound change(changes: Partial<GoodsFields>): void {
    this.typed = { ...this.typed, ...changes };
  }

  @actionBound chooseCategory(category: GoodsCategory): void {
    if (category.id !== this.category?.id) this.typed = { goodsName: this.fields.goodsName };
    this.category = category;
  }

  /** `orgCode`: of the shipper into whose books they go; empty for the own enterprise. */
  addSure(orgCode: string, onAdded: (goods: Goods) => void): DealData<string> | undefined {
    const { category, fields } = this;
    const goodsName = fields.goodsName.trim();
    if (!demand(!!goodsName && !!category?.id, 'appLogisticsHint:toast.fillinformationperfectly') || !category) {
      return undefined;
    }
    const goods = {
      goodsCategoryId: category.id,
      goodsCategoryName: category.name ?? '',
      lossRate: fields.lossRate,
      lossUnit: fields.lossUnit,
      typeCode: category.typeCode,
      cargoDamageType: category.cargoDamageType,
      isRiseWeight: category.isRiseWeight,
      riseWeight: numberOf(fields.riseWeight),
      riseWeightUnit: fields.riseWeightUnit,
      isMoreCompensation: category.isMoreCompensation,
      moreCompensation: numberOf(fields.moreCompensation),
      moreCompensationMultiple: numberOf(fields.moreCompensationMultiple),
    };
    return {
      requestPromise: () => whileWaiting(AuthApi.getGoodsServiceService().add({ ...goods, goodsName, orgCode })),
      dealResponse: (id) => {
        if (!demand(!!id, 'appLogisticsHint:toast.failedaddgoods')) return;
        Toast.info(text('appLogisticsHint:toast.addedsuccessfully'));
        onAdded({ ...goods, id, name: goodsName, cargoDamageType_Text: category.cargoDamageType_Text });
      },
    };
  }
}
