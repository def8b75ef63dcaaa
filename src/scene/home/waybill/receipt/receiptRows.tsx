import { observer } from 'mobx-react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { join } from '@/components/card/cardFields';
import { gapRow } from '@/components/form/commonRows';
import { CountedText } from '@/components/form/CountedText';
import { alike, row } from '@/components/form/row';
import type { RowDescriptor } from '@/components/form/RowDescriptor';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { nodeRows } from '../nodes/nodeRows';
import type { ReturnOrderEditStore } from './ReturnOrderEditStore';

const Remark = observer(({ store }: { store: ReturnOrderEditStore }) => (
  <View style={styles.remark}>
    <CountedText
      value={store.remark}
      count={store.remarkLength}
      placeholder={text('manage.ret_296')}
      maxLength={500}
      onChangeText={store.setText}
    />
  </View>
));

/** What can be corrected in a receipt, block by block. Its times can't. */
export function receiptRows(store: ReturnOrderEditStore, isRefusedByShipper: boolean): RowDescriptor[] {
  const { field, pictures, loaded, signed, deliveryTime, signCode } = nodeRows(store);
  const { detail, nodes } = store.source;
  const heading = (words: () => string) =>
    row('custom', { render: () => <Text style={styles.heading}>{words()}</Text> });
  const nodeRemark = (name: 'loadRemark' | 'signRemark', placeholder: TextKey) =>
    row('input', { ...field(name), label: 'stores.ret_483', placeholder, maxLength: 50 });
  const truck = [detail.driverName, detail.carNo].filter(Boolean).join(' · ');

  return alike({ labelWidth: 110 }, [
    row('refuseText', {
      yellowBackgroundText: () => join(text('manage.ret_276'), '：', detail.refusedReason?.replace(/(.),$/, '$1')),
      isShown: () => isRefusedByShipper && detail.refusedReason,
    }),
    row('custom', { render: () => <Text style={styles.goods}>{detail.goodsName}</Text> }),

    heading(() => `${text('manage.ret_158')}: ${nodes.addTime} ${truck}`),
    ...pictures('addImages', 'manage.exc_640'),
    loaded,
    deliveryTime,
    nodeRemark('loadRemark', 'stores.ret_526'),

    heading(() => `${text('manage.ret_112')}: ${nodes.removeTime}`),
    ...pictures('removeImages', 'manage.ret_119'),
    signed,
    signCode('numeric'),
    nodeRemark('signRemark', 'stores.ret_486'),

    gapRow(),
    ...pictures('arriveGoodsImages', 'manage.exc_554'),
    gapRow(),
    ...pictures('arriveStationImages', 'manage.exc_595'),
    row('custom', { render: () => <Remark store={store} /> }),
    row('container', {
      serverName: 'orderDetails.container',
      selectItem: detail.containerList ?? [],
      onChange: (entries) => (store.containerList = entries),
      isShown: () => BusinessSettingStore.storeObj.IsOpenConteiner,
    }),
  ]);
}

const styles = StylesUtil.create({
  goods: { paddingTop: 8, paddingHorizontal: 4, fontSize: 17, fontWeight: '600', color: Colors.text },
  heading: { paddingTop: 12, paddingBottom: 8, paddingHorizontal: 4, fontSize: 12, color: Colors.dimText },
  remark: {
    marginVertical: 8,
    paddingHorizontal: 12,
    paddingBottom: 8,
    borderRadius: 12,
    backgroundColor: Colors.card,
  },
});
