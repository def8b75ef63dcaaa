import { IconButton } from '@/components/form/rows/IconButton';
import { RowButton } from '@/components/form/rows/RowButton';
import { ModalPicker } from '@/components/picker/ModalPicker';
import { LossUnitEnum } from '@/config/enums/goods';
import { Images } from '@/config/pictures/images';
import { checkSingleLimit } from '@/config/settings/limitPoints';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import type { PlanDraft } from '@/stores/source/planForm/PlanDraft';

export const mayAdd = ({ isPlan }: PlanDraft, point: 'CreateGoods' | 'CreateContactCompany'): boolean =>
  checkSingleLimit(`${isPlan ? 'SourceOrderLimit' : 'TransportOrderIndexForOrderFormLimit'}.${point}`);

export const addButton = (what: TextKey, onPress: () => unknown, testID?: string) => (
  <IconButton
    label={text('components.car_55') + text(what)}
    icon={Images.common.icon_add}
    testID={testID}
    onPress={onPress}
  />
);

const lossUnits = { [LossUnitEnum.Milli]: '‰', [LossUnitEnum.Kg]: 'kg', [LossUnitEnum.None]: '' };
export const lossUnitText = (unit: LossUnitEnum) => lossUnits[unit];

export const lossUnitPicker = (unit: LossUnitEnum, onChange: (unit: LossUnitEnum) => void) => (
  <ModalPicker
    title={text('source.cre_139')}
    selectItem={[LossUnitEnum.Milli, LossUnitEnum.Kg].map(lossUnitText)}
    selectedValue={lossUnitText(unit)}
    confirmCall={(_, index) => onChange(index === 0 ? LossUnitEnum.Milli : LossUnitEnum.Kg)}
  />
);

export const distanceButton = (onPress: () => unknown) => <RowButton text={text('source.cre_184')} onPress={onPress} />;
