import { action, actionBound, computed, observable, observableRef } from 'mobx';
import { chosen } from '@/config/enums/chosen';
import { CargoDamageTypeEnum, LossUnitEnum, VerifyTypeEnum, ZhangVerifyTypeEnum } from '@/config/enums/goods';
import { amountText, figure, type Amount } from '@/config/money/decimal';
import { text } from '@/i18n/TranslateFactory';
import type { Goods, GoodsUnit, LossChecks } from '@/services/auth/goods';
import { AuthApi } from '@/services/facades';
import { fetchFixedPrice, type FixedPrice } from './fixedPrice';
import { WHOLE_LIST, type SideOwner } from './PlanSide';
import { lastUnitIdOf } from './unitHistory';

const unitOf = (unit: LossUnitEnum | undefined, ...thresholds: Amount[]) =>
  (thresholds.some(figure) ? chosen(unit) : unit) || LossUnitEnum.Milli;

/** A threshold that has no unit counts per mille. */
export const lossUnitsOf = (rules: LossChecks<Amount>) => ({
  lossUnit: unitOf(rules.lossUnit, rules.lossRate, rules.isMoreCompensation ? rules.moreCompensation : 0),
  riseWeightUnit: unitOf(rules.riseWeightUnit, rules.riseWeight),
});

/** The loss rules of goods, as the form edits them. */
export const lossRulesOf = (rules: LossChecks<Amount>) => ({
  lossRate: amountText(rules.lossRate),
  lossUnit: rules.lossUnit || LossUnitEnum.Milli,
  cargoDamageType: rules.cargoDamageType === CargoDamageTypeEnum.All ? rules.cargoDamageType : CargoDamageTypeEnum.Some,
  cargoDamageVerifyType: rules.cargoDamageVerifyType || VerifyTypeEnum.DaYu,
  isMoreCompensation: !!rules.isMoreCompensation,
  moreCompensation: amountText(rules.moreCompensation),
  moreCompensationMultiple: amountText(rules.moreCompensationMultiple),
  moreVerifyType: rules.moreVerifyType || VerifyTypeEnum.DaYuDeng,
  isRiseWeight: !!rules.isRiseWeight,
  riseWeight: amountText(rules.riseWeight),
  riseWeightUnit: rules.riseWeightUnit || LossUnitEnum.Milli,
  riseWeightVerifyType: rules.riseWeightVerifyType || ZhangVerifyTypeEnum.XiaoYu,
});
export type LossRuleFields = ReturnType<typeof lossRulesOf>;

interface CargoOwner extends Pick<SideOwner, 'questions' | 'orgCode'> {
  readonly route: { readonly lineData: unknown };
}

/** What is carried, how much of it, and what holds when some of it is lost. */
export class PlanCargo {
  @observableRef accessor goodsType: Goods | undefined;
  @observableRef accessor typeUnit: GoodsUnit | undefined;
  /** Those of the goods' category. */
  @observableRef accessor goodsUnitTypeList: readonly GoodsUnit[] = [];
  @observable accessor planNumber = '';
  @observableRef private accessor enteredRules = lossRulesOf({});
  @observableRef accessor fixedPrice: FixedPrice | undefined;

  /** The unit beside the quantity when it was typed, or when its goods were dropped. */
  @observable private accessor countedIn = '';

  constructor(private readonly owner: CargoOwner) {}

  @computed get rules(): LossRuleFields {
    return { ...this.enteredRules, ...lossUnitsOf(this.enteredRules) };
  }

  /** What the quantity counts. */
  get unitName(): string {
    return this.typeUnit?.unitName || this.countedIn || this.openUnit;
  }

  /** Nothing is said of tons while the units of the goods are still to come. */
  private get openUnit(): string {
    const isToCome = this.goodsType && this.goodsUnitTypeList.length === 0;
    return isToCome ? '' : text('source.sou_226');
  }

  /** Takes goods that were picked, or just added. Picked once more, they leave what was agreed for them. */
  @actionBound chooseBack(goods: Goods): void {
    const { id, goodsCategoryId } = this.goodsType ?? {};
    const isOther = goods.id !== id;
    // Another category has other units.
    if (isOther || goods.goodsCategoryId !== goodsCategoryId) this.clearGoods();
    if (isOther) this.changeRules(lossRulesOf(goods));
    this.goodsType = goods;
    if (this.goodsUnitTypeList.length === 0) this.loadCategory(goods.goodsCategoryId);
  }

  @actionBound chooseUnit(unit: GoodsUnit): void {
    if (unit.id !== this.typeUnit?.id) this.planNumber = '';
    this.typeUnit = unit;
  }

  awaitUnits = () => this.owner.questions.awaiting('goods units');

  @actionBound setPlanNumber(typed: string): void {
    this.planNumber = typed;
    this.countedIn = this.typeUnit?.unitName || this.openUnit;
  }

  @actionBound changeRules(changes: Partial<LossRuleFields>): void {
    this.enteredRules = { ...this.enteredRules, ...changes };
  }

  /** Goods that were saved earlier stay as they were saved, as long as the books have them. */
  verify(): void {
    const goods = this.goodsType;
    if (!goods) return;
    this.loadCategory(goods.goodsCategoryId);
    void this.owner.questions.ask(
      'goods',
      () =>
        AuthApi.getGoodsServiceService().getCombox.byKey({ 'Condition.OrgCode': this.owner.orgCode, ...WHOLE_LIST }),
      (page) => {
        if (!page?.items?.some(({ id }) => id === goods.id)) this.clearGoods();
      },
    );
  }

  /** A quantity stays for goods that count the same. */
  @action clearGoods(): void {
    this.owner.questions.drop('goods', 'goods units', 'goods price');
    this.countedIn = this.planNumber && this.unitName;
    this.goodsType = this.typeUnit = this.fixedPrice = undefined;
    this.goodsUnitTypeList = [];
  }

  private loadCategory(id: string) {
    const { questions } = this.owner;
    void questions.ask(
      'goods units',
      () => Promise.all([AuthApi.getGoodUnitInTypeService().getGoodUnitInTypeByTypeId(id), lastUnitIdOf(id)]),
      ([units, lastId]) => this.takeUnits(units ?? [], lastId),
    );
    void questions.insist(
      'goods price',
      () => fetchFixedPrice('category', id),
      (fixedPrice) => (this.fixedPrice = fixedPrice),
      // It counts together with that of a line.
      () => !!this.owner.route.lineData,
    );
  }

  private takeUnits(units: readonly GoodsUnit[], lastId: string | undefined) {
    // Ten trucks never become ten tons. What was typed without any unit counts in the one that comes.
    const counted = this.unitName;
    this.goodsUnitTypeList = units;
    const [only, ...others] = units;
    const obvious = others.length === 0 ? only : (this.typeUnit ?? units.find(({ id }) => id === lastId));
    if (!obvious) return;
    if (counted && obvious.unitName !== counted) this.planNumber = '';
    this.typeUnit = obvious;
  }
}
