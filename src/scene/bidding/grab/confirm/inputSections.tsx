import { observer } from 'mobx-react';
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { isAmount, join } from '@/components/card/cardFields';
import { InfoCard } from '@/components/card/InfoCard';
import { TextField } from '@/components/form/TextField';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { showFindUnitNameText } from '@/config/money/unitTexts';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { Scramble } from '@/services/bill/scramble';
import { GrabOrderStore, type GrabInput } from './GrabOrderStore';

interface AmountInputProps {
  field: GrabInput;
  placeholder: TextKey;
  unit: string | undefined;
  editable?: boolean;
}

const AmountInput = observer(({ field, placeholder, unit, editable }: AmountInputProps) => (
  <View style={styles.input}>
    <TextField
      value={GrabOrderStore[field]}
      placeholder={text(placeholder)}
      keyboardType="numeric"
      maxLength={15}
      regular={FormatDecimal.moneyNumber}
      editable={editable}
      onChangeText={(value) => GrabOrderStore.setText(field, value)}
    />
    <Text style={styles.note}>{unit}</Text>
  </View>
));

const Notes = ({ children }: { children: ReactNode }) => <View style={styles.notes}>{children}</View>;

const Note = ({ label, value, unit }: { label: TextKey; value: ReactNode; unit: string | undefined }) => (
  <Text style={styles.note}>
    {text(label)}：<Text style={styles.figure}>{value}</Text>
    {unit}
  </Text>
);

const SameForAll = ({ what }: { what: TextKey }) => (
  <Text style={styles.warning}>
    {join(text('manage.gra_71'), ':', text('manage.gra_71_1'), '，', text(what), '。')}
  </Text>
);

interface SectionProps {
  offer: Scramble;
}

export const BiddingSection = observer(({ offer }: SectionProps) => {
  const showsPrices = offer.isTransportPriceShow && !GrabOrderStore.enableLine;
  const prices = [
    ['manage.gra_54', showsPrices && GrabOrderStore.referenceUnitPrice],
    ['manage.gra_56', offer.driverPrice],
    ['manage.ord_461', showsPrices && offer.scrambleLowestPrice],
    ['manage.ord_429', showsPrices && offer.scrambleHighestPrice],
  ] as const;
  const notes = prices.filter(([, price]) => price && isAmount(price));
  return (
    <InfoCard title={text('manage.gra_51')}>
      {notes.length > 0 && (
        <Notes>
          {notes.map(([label, price]) => (
            <Note key={label} label={label} value={price === '-1' ? '***' : price} unit={offer.priceUnit_txt} />
          ))}
        </Notes>
      )}
      <AmountInput field="biddingAmount" placeholder="manage.gra_62" unit={offer.priceUnit_txt} />
    </InfoCard>
  );
});

export const TransferSection = ({ offer }: SectionProps) => (
  <InfoCard title={text('manage.gra_68')}>
    <Notes>
      <Text style={styles.note}>{`${text('manage.gra_69')}/${text('manage.gra_69_1')}`}</Text>
    </Notes>
    <AmountInput field="price" placeholder="manage.gra_70" unit={offer.priceUnit_txt} />
    <SameForAll what="manage.gra_71_2" />
  </InfoCard>
);

export function QuantitySection({ offer }: SectionProps) {
  const unit = showFindUnitNameText(offer);
  const isByTruck = offer.publishUnitType === GoodsUnitTypeEnum.Cube;
  return (
    <InfoCard title={text('manage.gra_77')}>
      <Notes>
        <Note label="manage.gra_79" value={offer.planQty ?? 0} unit={unit} />
        <Note label="manage.gra_80" value={offer.qty ?? 0} unit={unit} />
      </Notes>
      <AmountInput field="weight" placeholder="manage.gra_82" unit={unit} editable={!isByTruck} />
      <SameForAll what="manage.gra_83" />
    </InfoCard>
  );
}

const styles = StylesUtil.create({
  notes: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 6, marginBottom: 10 },
  note: { fontSize: 13, color: Colors.dimText },
  figure: { fontWeight: 'bold', color: Colors.theme },
  input: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: Colors.page,
  },
  warning: { marginTop: 8, fontSize: 12, color: Colors.warning },
});
