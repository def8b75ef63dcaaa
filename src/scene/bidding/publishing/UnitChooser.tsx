import { observer } from 'mobx-react';
import { Text } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { ModalPicker } from '@/components/picker/ModalPicker';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { isValueOf } from '@/config/enums/isValueOf';
import { showUnitNameText } from '@/config/money/unitTexts';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { CreateSourceStore } from '@/stores/source/CreateSourceStore';
import type { OfferDraft, OfferedBill, PublishUnit } from './OfferDraft';

/** Goods are published in their own unit, or by the truck. */
const unitsOf = (bill: OfferedBill): PublishUnit[] =>
  CreateSourceStore.goodsUnitList.flatMap(({ value, name }) =>
    isValueOf(GoodsUnitTypeEnum, value) && (value === bill.unitType || value === GoodsUnitTypeEnum.Cube)
      ? { value, name: value === GoodsUnitTypeEnum.Other ? showUnitNameText(bill) : name }
      : [],
  );

interface UnitChooserProps {
  draft: OfferDraft;
  title?: TextKey;
  /** By default it is for what has been published by the truck before. */
  isFixed?: boolean;
  onChange?: () => void;
}

/** The unit at the end of the quantity, once `CreateSourceStore.getUnitList()` has answered a choice. */
export const UnitChooser = observer(function UnitChooser({
  draft,
  title = 'source.cre_139',
  isFixed = draft.bill.biddingPublishUnitType === GoodsUnitTypeEnum.Cube,
  onChange,
}: UnitChooserProps) {
  const units = unitsOf(draft.bill);
  const name = draft.unitName;
  if (isFixed || units.length < 2) return <Text style={styles.unit}>{name}</Text>;
  const choose = (_: string, index: number) => {
    if (units[index]?.value === draft.unitType) return;
    draft.chooseUnit(units[index]);
    onChange?.();
  };
  return (
    <ModalPicker
      title={text(title)}
      selectItem={units.map((unit) => unit.name)}
      selectedValue={name}
      confirmCall={choose}
    />
  );
});

const styles = StylesUtil.create({ unit: { fontSize: 14, color: Colors.dimText } });
