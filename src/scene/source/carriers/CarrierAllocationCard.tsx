import { useEffect, useMemo } from 'react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { CommonRow } from '@/components/form/CommonRow';
import { fieldsOf, row } from '@/components/form/row';
import { IconButton } from '@/components/form/rows/IconButton';
import { useAppEvent } from '@/components/hooks';
import { TestSource } from '@/components/TestIds';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { showPriceUnitText, showUnitText } from '@/config/money/unitTexts';
import { Images } from '@/config/pictures/images';
import { Regular } from '@/config/rules/Regular';
import { text } from '@/i18n/TranslateFactory';
import { AppEvent } from '@/platform/AppEventBus';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import type { CarrierShare } from './CarrierShare';
import type { ChoosecarrierStore } from './ChoosecarrierStore';

function rowsOf(store: ChoosecarrierStore, share: CarrierShare) {
  const { sourceInfo } = store;
  const unit = sourceInfo.unitType_Text ?? '';
  const isByTruck = sourceInfo.unitType === GoodsUnitTypeEnum.Cube;
  const field = fieldsOf(
    () => share.freight,
    (change) => store.setCarrierDetail(share, change),
  );
  const amount = { keyboardType: 'numeric', maxLength: 20, editable: () => share.freight.fixed !== 'price' } as const;
  const addContact = () =>
    Actions.open('AddUser', { carrierInfo: share.carrier, addCallBack: (added) => share.getContacts(added) });

  return [
    row('input', {
      ...field('quantity'),
      testID: TestSource.sourcePlanQty,
      label: 'components.add_198',
      placeholder: 'components.add_202',
      unit: () => showUnitText(sourceInfo, unit),
      keyboardType: 'numeric',
      maxLength: 12,
      regular: isByTruck ? Regular.checkInt : FormatDecimal.weightNumber,
    }),
    row('input', {
      ...field('price'),
      ...amount,
      testID: TestSource.sourcePrice,
      label: 'components.ser_23_1',
      placeholder: 'components.add_215',
      unit: () => showPriceUnitText(sourceInfo, `${text('components.cre_9_1')}/${unit}`),
      regular: isByTruck ? Regular.numTwo : Regular.unitPrice,
    }),
    row('input', {
      ...field('total'),
      ...amount,
      label: 'components.add_224',
      placeholder: () => text('source.pub_676') + text('components.add_224'),
      unit: 'components.cre_9_1',
      regular: Regular.numTwo,
    }),
    row('picker', {
      label: 'components.car_54_3',
      placeholder: 'components.add_237',
      emptyShow: sourceInfo.dropShipId ? 'components.add_239' : 'components.add_239_1',
      entries: () => share.contactsList,
      awaitEntries: share.awaitContacts,
      text: ({ contacts }) => contacts,
      secondText: ({ mobileNoA }) => mobileNoA,
      value: () => share.contact,
      onChange: share.chooseContact,
      endView: () => <IconButton label={text('source.add_445')} icon={Images.common.icon_add} onPress={addContact} />,
    }),
  ];
}

interface CarrierAllocationCardProps {
  store: ChoosecarrierStore;
  share: CarrierShare;
  onDelete: (share: CarrierShare) => void;
}

/** One carrier's quantity, price and contact. */
export function CarrierAllocationCard({ store, share, onDelete }: CarrierAllocationCardProps) {
  const rows = useMemo(() => rowsOf(store, share), [store, share]);
  useEffect(() => void share.getContacts(), [share]);
  useAppEvent(AppEvent.unseenChange, () => void share.getContacts());
  const { name } = share.carrier;
  return (
    <View role="group" aria-label={name} style={styles.card}>
      <View style={styles.head}>
        <Text style={styles.name}>{name}</Text>
        <IconButton label={text('source.ord_633')} icon={Images.common.icon_delete} onPress={() => onDelete(share)} />
      </View>
      <CommonRow array={rows} containerStyle={styles.rows} />
    </View>
  );
}

const styles = StylesUtil.create({
  card: { borderRadius: 12, overflow: 'hidden', backgroundColor: Colors.card },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    paddingVertical: 2,
    borderBottomWidth: 1,
    borderColor: Colors.line,
  },
  name: { flex: 1, fontSize: 15, fontWeight: 'bold', color: Colors.text },
  // A form keeps its distance from what is above it; here that is its own heading.
  rows: { marginTop: -8, zIndex: -1 },
});
