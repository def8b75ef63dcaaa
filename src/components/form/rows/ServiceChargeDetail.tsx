import { useState } from 'react';
import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { TaxValueMode } from '@/config/enums/fees';
import type { Amount } from '@/config/money/decimal';
import { taxCalculation } from '@/config/money/taxCalculation';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { TaxTerms } from '@/services/bill/order';
import type { RowProps } from '../RowDescriptor';

/** Finished texts: the rate without its "%", the price for a unit, the whole charge. */
export interface ServiceCharge {
  cost: string;
  price: string;
  /** Nothing where the quantity isn't known. */
  estimate: string;
}

export interface ServiceChargeDetailProps {
  serviceCharge?: ServiceCharge;
  /** The amounts of the source include the charge, so the price is shown without it. */
  isHaveTax?: boolean;
}

declare module '../RowDescriptor' {
  interface RowDescriptor {
    serviceCharge?: ServiceCharge;
    isHaveTax?: boolean;
  }
}

/** The price is the one that the form doesn't show: without the charge where its prices hold it, else with it. */
export function serviceChargeOf(
  bill: TaxTerms,
  { price, quantity }: { price: Amount; quantity: Amount },
  unit: string | undefined,
  yuan = text('source.ord_296'),
): ServiceCharge {
  const { taxRate, notTax, freightTax, taxAtion } = taxCalculation(bill, price, quantity);
  const other = bill.taxValueMode === TaxValueMode.HaveTax ? notTax : freightTax;
  return {
    cost: taxRate,
    price: `${other}${yuan}/${unit ?? ''}`,
    estimate: quantity === undefined ? '' : taxAtion + yuan,
  };
}

const nothing: ServiceCharge = { cost: '', price: '', estimate: '' };

/** What the platform charges, behind a header that opens it. */
export function ServiceChargeDetail({ serviceCharge = nothing, isHaveTax = false }: ServiceChargeDetailProps) {
  const [isOpen, setOpen] = useState(false);
  const without = isHaveTax ? text('components.ser_23') : '';
  const lines = [
    [text('components.ser_19'), `${serviceCharge.cost}%`],
    [`${text('components.ser_23_1')}(${without}${text('components.ser_23_2')})`, serviceCharge.price],
    [text('components.ser_27'), serviceCharge.estimate],
  ].filter(([, value]) => value);
  return (
    <View style={styles.box}>
      <OnceTouch aria-expanded={isOpen} onceTouchTime={0} style={styles.line} onPress={() => setOpen(!isOpen)}>
        <Text style={styles.title}>{text('components.ser_14')}</Text>
        <Image source={isOpen ? Images.icon_iconfont_down : Images.icon_iconfont_up} style={styles.arrow} />
      </OnceTouch>
      {isOpen &&
        lines.map(([label, value]) => (
          <View key={label} style={styles.line}>
            <Text style={styles.label}>{label}</Text>
            <Text style={styles.value}>{value}</Text>
          </View>
        ))}
    </View>
  );
}

/** "serviceCharge" */
export const ServiceChargeRow = ({ row }: RowProps) => <ServiceChargeDetail {...row} />;

const styles = StylesUtil.create({
  box: { backgroundColor: Colors.card },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingHorizontal: 12,
    gap: 12,
  },
  title: { fontSize: 15, color: Colors.text },
  arrow: { width: 12, height: 12 },
  label: { fontSize: 14, color: Colors.dimText },
  value: { flexShrink: 1, fontSize: 14, color: Colors.text, textAlign: 'right' },
});
