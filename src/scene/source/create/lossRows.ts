import { alike, fieldsOf, row } from '@/components/form/row';
import { CargoDamageTypeEnum, VerifyTypeEnum } from '@/config/enums/goods';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import type { FieldName } from '@/stores/certification/fieldGroups';
import type { PlanCargo } from '@/stores/source/planForm/PlanCargo';
import { lossInputs } from '../lossInputs';
import { cargoDamageTypeList, riseVerifyTypeList, verifyTypeList } from './choiceTexts';

/** The row is there in any case; its setting says whether it must be filled. */
export function requiredBy(setting: FieldName) {
  const isRequired = () => !!AuthFieldSettingStore[setting].isRequired;
  return { isRequired, isStar: isRequired };
}

/** What holds when less, or more, arrives than was loaded. The goods bring these rules. */
export function lossRows(cargo: PlanCargo) {
  const field = fieldsOf(() => cargo.rules, cargo.changeRules);
  const inputs = lossInputs(() => cargo.rules, cargo.changeRules);
  return [
    row('input', {
      name: 'cargoDamageType',
      label: 'source.sou_729',
      editable: false,
      value: () => cargoDamageTypeList.text(cargo.rules.cargoDamageType),
    }),
    ...alike(requiredBy('AllowLossRate'), [
      row('picker', {
        ...field('cargoDamageVerifyType'),
        serverName: 'orderDetails.cargoDamageVerifyType',
        label: 'source.sou_741',
        placeholder: 'source.sou_744',
        entries: (): readonly VerifyTypeEnum[] =>
          cargo.rules.cargoDamageType === CargoDamageTypeEnum.Some ? [VerifyTypeEnum.DaYu] : verifyTypeList.entries,
        text: verifyTypeList.text,
      }),
      row('input', {
        ...inputs.lossRate,
        serverName: 'orderDetails.lossRate',
        label: 'source.sou_753',
        placeholder: 'source.sou_757',
      }),
    ]),
    ...alike({ ...requiredBy('MoreCompensation'), isShown: () => cargo.rules.isMoreCompensation }, [
      row('picker', {
        ...verifyTypeList,
        ...field('moreVerifyType'),
        serverName: 'orderDetails.moreVerifyType',
        label: 'source.sou_769',
        placeholder: 'source.sou_772',
      }),
      row('input', inputs.moreCompensation),
      row('input', inputs.moreCompensationMultiple),
    ]),
    ...alike({ ...requiredBy('RiseWeight'), isShown: () => cargo.rules.isRiseWeight }, [
      row('picker', {
        ...riseVerifyTypeList,
        ...field('riseWeightVerifyType'),
        serverName: 'orderDetails.riseWeightVerifyType',
        label: 'source.sou_817',
        placeholder: 'source.sou_820',
      }),
      row('input', inputs.riseWeight),
    ]),
  ];
}
