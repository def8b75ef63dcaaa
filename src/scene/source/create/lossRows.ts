import { alike, fieldsOf, row } from '@/components/form/row';
import { CargoDamageTypeEnum, LossUnitEnum, VerifyTypeEnum } from '@/config/enums/goods';
import { decimal } from '@/config/money/decimal';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { Regular } from '@/config/rules/Regular';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import type { FieldName } from '@/stores/certification/fieldGroups';
import type { PlanCargo } from '@/stores/source/planForm/PlanCargo';
import { cargoDamageTypes, riseVerifyTypes, verifyTypes } from './choiceTexts';
import { lossUnitPicker, lossUnitText } from './endViews';

/** The row is there in any case; its setting says whether it must be filled. */
export function requiredBy(setting: FieldName) {
  const isRequired = () => !!AuthFieldSettingStore[setting].isRequired;
  return { isRequired, isStar: isRequired };
}

const threshold = (unit: () => LossUnitEnum) =>
  ({
    keyboardType: 'numeric',
    regular: (typed: string) => (unit() === LossUnitEnum.Kg ? FormatDecimal.weightNumber : Regular.numOneMax999)(typed),
  }) as const;

/** What holds when less, or more, arrives than was loaded. The goods bring these rules. */
export function lossRows(cargo: PlanCargo) {
  const field = fieldsOf(() => cargo.rules, cargo.changeRules);
  return [
    row('input', {
      name: 'cargoDamageType',
      label: 'source.sou_729',
      editable: false,
      value: () => cargoDamageTypes.text(cargo.rules.cargoDamageType),
    }),
    ...alike(requiredBy('AllowLossRate'), [
      row('picker', {
        ...field('cargoDamageVerifyType'),
        serverName: 'orderDetails.cargoDamageVerifyType',
        label: 'source.sou_741',
        placeholder: 'source.sou_744',
        entries: (): readonly VerifyTypeEnum[] =>
          cargo.rules.cargoDamageType === CargoDamageTypeEnum.Some ? [VerifyTypeEnum.DaYu] : verifyTypes.entries,
        text: verifyTypes.text,
      }),
      row('input', {
        ...field('lossRate'),
        ...threshold(() => cargo.rules.lossUnit),
        serverName: 'orderDetails.lossRate',
        label: 'source.sou_753',
        placeholder: 'source.sou_757',
        maxLength: 10,
        endView: () => lossUnitPicker(cargo.rules.lossUnit, (lossUnit) => cargo.changeRules({ lossUnit })),
      }),
    ]),
    ...alike({ ...requiredBy('MoreCompensation'), isShown: () => cargo.rules.isMoreCompensation }, [
      row('picker', {
        ...verifyTypes,
        ...field('moreVerifyType'),
        serverName: 'orderDetails.moreVerifyType',
        label: 'source.sou_769',
        placeholder: 'source.sou_772',
      }),
      row('input', {
        ...field('moreCompensation'),
        ...threshold(() => cargo.rules.lossUnit),
        label: 'source.sou_781',
        placeholder: 'source.sou_783',
        unit: () => lossUnitText(cargo.rules.lossUnit),
        submitReg: (typed) => decimal(typed).gt(decimal(cargo.rules.lossRate)),
        submitTip: 'source.sou_791',
      }),
      row('input', {
        ...field('moreCompensationMultiple'),
        label: 'source.sou_799',
        placeholder: 'source.sou_801',
        unit: 'source.sou_806',
        keyboardType: 'numeric',
        regular: Regular.numTwo,
        submitReg: (typed) => decimal(typed).gte(1),
        submitTip: 'source.sou_809',
      }),
    ]),
    ...alike({ ...requiredBy('RiseWeight'), isShown: () => cargo.rules.isRiseWeight }, [
      row('picker', {
        ...riseVerifyTypes,
        ...field('riseWeightVerifyType'),
        serverName: 'orderDetails.riseWeightVerifyType',
        label: 'source.sou_817',
        placeholder: 'source.sou_820',
      }),
      row('input', {
        ...field('riseWeight'),
        ...threshold(() => cargo.rules.riseWeightUnit),
        label: 'source.sou_829',
        placeholder: 'source.sou_831',
        endView: () =>
          lossUnitPicker(cargo.rules.riseWeightUnit, (riseWeightUnit) => cargo.changeRules({ riseWeightUnit })),
      }),
    ]),
  ];
}
