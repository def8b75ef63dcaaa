import { useState } from 'react';
import { Image, Text, View, type ImageSourcePropType } from 'react-native';
import { Touch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { NavBar } from '@/components/NavBar';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';

/** The server has no operation for this order: the accounts are always these, and their order lasts for one visit. */
const accounts = () => [
  text('stores.adj_127'),
  ...['6789', '6779', '6769', '6759'].map((tail) => text('pay.ord_card', { tail })),
];

/** The accounts from which a payment is taken, in an order that the user changes step by step. */
export function OrderOfPayment() {
  const [order, setOrder] = useState(accounts);
  const [selected, select] = useState<string>();
  const mover = (name: string, to: number) => {
    if (to < 0 || to >= order.length) return undefined;
    const others = order.filter((other) => other !== name);
    return () => setOrder([...others.slice(0, to), name, ...others.slice(to)]);
  };
  return (
    <>
      <NavBar title={text('pay.ord_265')} />
      <View style={styles.head}>
        <Text style={[styles.note, styles.wide]}>{text('pay.ord_268')}</Text>
        <Text style={[styles.note, styles.column]}>{text('pay.ord_271')}</Text>
        <Text style={[styles.note, styles.column]}>{text('pay.ord_274')}</Text>
      </View>
      {order.map((name, index) => (
        <View key={name} style={[styles.row, name === selected && styles.selected]}>
          <Touch role="button" style={styles.account} onPress={() => select(name)}>
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
          </Touch>
          {name === selected && (
            <>
              <Arrow label={text('pay.ord_271')} icon={Images.up_arrow_icon} onPress={mover(name, index - 1)} />
              <Arrow label={text('pay.ord_274')} icon={Images.down_arrow_icon} onPress={mover(name, index + 1)} />
            </>
          )}
        </View>
      ))}
      <Text style={[styles.note, styles.foot]}>
        {text('pay.ord_286')}，{text('pay.ord_286_1')}
      </Text>
    </>
  );
}

const Arrow = ({ label, icon, onPress }: { label: string; icon: ImageSourcePropType; onPress?: () => void }) => (
  <Touch role="button" aria-label={label} disabled={!onPress} style={styles.arrow} onPress={onPress}>
    <Image source={icon} tintColor={onPress ? Colors.text : Colors.offText} style={styles.icon} />
  </Touch>
);

const styles = StylesUtil.create({
  head: { flexDirection: 'row', paddingVertical: 12, paddingLeft: 16 },
  note: { fontSize: 13, color: Colors.faintText },
  wide: { flex: 1 },
  column: { width: 56, textAlign: 'center' },
  row: {
    flexDirection: 'row',
    height: 52,
    borderBottomWidth: 1,
    borderColor: Colors.line,
    backgroundColor: Colors.card,
  },
  selected: { backgroundColor: Colors.tint },
  account: { flex: 1, justifyContent: 'center', paddingLeft: 16 },
  name: { fontSize: 15, color: Colors.text },
  arrow: { width: 56, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 20, height: 20 },
  foot: { padding: 16 },
});
