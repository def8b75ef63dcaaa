import { observer } from 'mobx-react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { infoRows } from '@/components/card/cardFields';
import { InfoRows } from '@/components/card/InfoRows';
import { TabSelector } from '@/components/modal/TabSelector';
import { Tick } from '@/components/Tick';
import { ManagerFeeTypeEnum, TaxValueMode } from '@/config/enums/fees';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { BalanceTypeEnum } from '@/config/enums/settlement';
import { givenInYuan, inYuan, money } from '@/config/money/amounts';
import { type DamageWay, getDamangeUnit } from '@/config/money/cargoLoss';
import { type Amount, figure } from '@/config/money/decimal';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { getManagerFeeData, getTaxRate } from '@/config/money/serviceFee';
import { showUnitNameText } from '@/config/money/unitTexts';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { SettlementRow } from '@/services/bill/settlement';
import { ExpandDetails } from '../freight/ExpandDetails';
import { serviceFeeText, waybillLines } from '../freight/waybillLines';
import { AdjustList } from './AdjustList';
import type { AdjustmentStore } from './AdjustmentStore';

type Props = { store: AdjustmentStore };

export const taxTextOf = ({ terms }: AdjustmentStore) =>
  serviceFeeText(terms.row.taxValueMode === TaxValueMode.HaveTax);

export const OrderDetails = ({ store: { terms } }: Props) => (
  <ExpandDetails title={text('pay.adj_74')} showText={terms.row.goodsName}>
    <InfoRows rows={waybillLines(terms.row)} />
  </ExpandDetails>
);

/** A freight by weight can't become one by the truckload, nor the other way round. */
function balanceTypesOf(row: SettlementRow) {
  const { Load, Sign, MinWeight, Pricing, Cube } = BalanceTypeEnum;
  const isTruckload = row.unitType === GoodsUnitTypeEnum.Cube;
  const unit = isTruckload ? text('pay.adj_34') : showUnitNameText(row);
  const weighed = (name: TextKey, amount: Amount) =>
    `${text(name)} ${FormatDecimal.formatWeightNumber(figure(amount))} ${unit}`;
  const type = [Load, Sign, MinWeight, Pricing];
  return [
    { mode: Load, type, label: weighed('pay.adj_33', row.showTruck_Amount) },
    { mode: Sign, type, label: weighed('pay.adj_38', row.showSign_Amount) },
    { mode: MinWeight, type, label: text('pay.adj_43') },
    { mode: Pricing, type, label: text('pay.adj_44') },
    { mode: Cube, type: [Cube], label: text('pay.adj_45') },
  ];
}

export const ChargingMode = observer(function ChargingMode({ store }: Props) {
  const { row, strategy } = store.terms;
  const tabs = balanceTypesOf(row);
  const index = tabs.findIndex(({ mode }) => mode === store.chargingMode);
  const box = (label: TextKey, name: 'checkStepMetering' | 'isRiseWeight', isOffered: boolean) => (
    <Tick
      label={text(label)}
      isTicked={store[name]}
      disable={!isOffered}
      onPress={() => store.edit({ [name]: !store[name] })}
    />
  );
  return (
    <ExpandDetails title={text('pay.adj_122')} showText={tabs[index]?.label}>
      <TabSelector
        items={tabs}
        selectIndex={index}
        calculateFeeType={row.calculateFeeType}
        changeTab={({ mode }) => store.chooseMode(mode)}
      />
      <View style={styles.boxes}>
        {!!strategy?.isStepMetering && box('pay.adj_184', 'checkStepMetering', store.isCheckStepMetering)}
        {box('pay.adj_210', 'isRiseWeight', store.isCheckRiseWeight)}
      </View>
    </ExpandDetails>
  );
});

const damageWays: Readonly<Record<DamageWay, TextKey>> = {
  partial: 'stores.adj_282',
  multiple: 'stores.adj_314',
  full: 'stores.adj_352',
};

export const CargoDamage = observer(function CargoDamage({ store }: Props) {
  const { row } = store.terms;
  const { num, damageWay } = store.cargoDamage;
  const lines = infoRows([
    ['pay.adj_224', damageWay ? text(damageWays[damageWay]) : row.cargoDamageType_Text],
    ['pay.adj_228', getDamangeUnit(row, FormatDecimal.formatWeightNumber) + text('pay.adj_34')],
    ['pay.adj_232', inYuan(num)],
  ]);
  return (
    <ExpandDetails title={text('pay.adj_222')} showText={inYuan(num)}>
      <InfoRows rows={lines} />
    </ExpandDetails>
  );
});

export const CostAdjustment = observer(function CostAdjustment({ store }: Props) {
  return (
    <ExpandDetails title={text('pay.adj_243')} showText={`${text('pay.pay_50')}：${inYuan(store.adjustment)}`}>
      <AdjustList adjustData={store.adjustData} onAdd={store.addFee} onRemove={store.removeFee} />
    </ExpandDetails>
  );
});

export const CostDetails = observer(function CostDetails({ store }: Props) {
  const { row, platformRate } = store.terms;
  const { driverReceivable, taxPrice, managerFee } = store.fees;
  const { managerFeeType, managerFeeRate } = getManagerFeeData(store.terms);
  const hasFee = Number(money(taxPrice)) !== 0;
  const lines = [
    { title: `${text('pay.adj_255')}(${taxTextOf(store)})`, value: inYuan(driverReceivable) },
    ...infoRows([
      ['pay.adj_260', hasFee && `${getTaxRate(row, platformRate)}%`],
      ['pay.rec_41', hasFee && inYuan(taxPrice)],
      ['pay.adj_272', managerFeeType === ManagerFeeTypeEnum.Rate && `${managerFeeRate}%`],
      ['pay.adj_277', inYuan(managerFee)],
      ['pay.adj_281', BusinessSettingStore.storeObj.isShowExpense && givenInYuan(row.submitExpense_Money)],
    ]),
  ];
  return (
    <ExpandDetails title={text('pay.adj_253')} isDefaultExpand>
      {lines.map(
        ({ title, value }) =>
          typeof value === 'string' && (
            <View key={title} style={styles.line}>
              <Text style={styles.small}>{title}</Text>
              <Text style={styles.text}>{value}</Text>
            </View>
          ),
      )}
      <View style={[styles.line, styles.total]}>
        <View>
          <Text style={styles.text}>{text('pay.adj_293')}</Text>
          <Text style={styles.small}>({taxTextOf(store)})</Text>
        </View>
        <Text style={styles.sum}>¥{inYuan(store.totalPayableAmount)}</Text>
      </View>
    </ExpandDetails>
  );
});

const styles = StylesUtil.create({
  boxes: { flexDirection: 'row', gap: 24, marginTop: 4, marginBottom: -8 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 28 },
  total: { marginTop: 8, paddingTop: 12, borderTopWidth: 1, borderColor: Colors.line },
  small: { fontSize: 13, color: Colors.faintText },
  text: { fontSize: 15, color: Colors.text },
  sum: { fontSize: 19, fontWeight: '600', color: Colors.amount },
});
