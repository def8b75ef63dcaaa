/*
 * Builds the inputs for four amounts of the loss rules, while the caller keeps the values. `rules`
 * is a function so that the closures here read the current unit and amounts when they run, and
 * picked units go back through `change` as a partial update. `lossRate` and `moreCompensation`
 * share `lossUnit`, so picking it beside the first also changes the unit and the check of the
 * second; `riseWeight` has a unit of its own.
 */
import { fieldsOf } from '@/components/form/row';
import type { RowSpecs } from '@/components/form/RowSpec';
import { LossUnitEnum } from '@/config/enums/goods';
import { decimal } from '@/config/money/decimal';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { Regular } from '@/config/rules/Regular';
import type { LossRuleFields } from '@/stores/source/planForm/PlanCargo';
import { lossUnitPicker, lossUnitText } from './create/endViews';

type Amounts = 'lossRate' | 'moreCompensation' | 'moreCompensationMultiple' | 'riseWeight';
type Rules = Pick<LossRuleFields, Amounts | 'lossUnit' | 'riseWeightUnit'>;

const threshold = (unit: () => LossUnitEnum) =>
  ({
    keyboardType: 'numeric',
    regular: (typed: string) =>
      (unit() === LossUnitEnum.Milli ? Regular.numOneMax999 : FormatDecimal.weightNumber)(typed),
  }) as const;

/** What the amounts of the loss rules are entered with: for a plan, and for new goods. */
export function lossInputs(
  rules: () => Rules,
  change: (changes: Partial<Rules>) => unknown,
): Record<Amounts, RowSpecs['input']> {
  const field = fieldsOf(rules, change);
  // In each entry the spreads come first, so a key written out below them wins over the same key
  // from `field` or `threshold`.
  return {
    lossRate: {
      ...field('lossRate'),
      ...threshold(() => rules().lossUnit),
      maxLength: 10,
      endView: () => lossUnitPicker(rules().lossUnit, (lossUnit) => change({ lossUnit })),
    },
    moreCompensation: {
      ...field('moreCompensation'),
      ...threshold(() => rules().lossUnit),
      label: 'source.sou_781',
      placeholder: 'source.sou_783',
      unit: () => lossUnitText(rules().lossUnit),
      // Strictly more than the loss rate: against 3, a typed 3 fails and 3.1 passes.
      submitReg: (typed) => decimal(typed).gt(decimal(rules().lossRate)),
      submitTip: 'source.sou_791',
    },
    moreCompensationMultiple: {
      ...field('moreCompensationMultiple'),
      label: 'source.sou_799',
      placeholder: 'source.sou_801',
      unit: 'source.sou_806',
      keyboardType: 'numeric',
      regular: Regular.numTwo,
      // Exactly 1 is accepted, 0.99 is not.
      submitReg: (typed) => decimal(typed).gte(1),
      submitTip: 'source.sou_809',
    },
    riseWeight: {
      ...field('riseWeight'),
      ...threshold(() => rules().riseWeightUnit),
      label: 'source.sou_829',
      placeholder: 'source.sou_831',
      endView: () => lossUnitPicker(rules().riseWeightUnit, (riseWeightUnit) => change({ riseWeightUnit })),
    },
  };
}
