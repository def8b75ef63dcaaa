/*
 * Draws one receipt as a card of up to three parts, stacked in a column. Each part has a helper
 * from billCards pick its fields out of the same bill, and renders nothing when there is nothing
 * to show. Whether the bill counts as settled matters to the amounts alone.
 */
import { Image, Text, View, type ImageSourcePropType } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import {
  handleBillAddressCardCardData,
  handleBillPriceCardCardData,
  handleBillRemarksCardCardData,
} from '@/components/card/billCards';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { ReceivedMoney } from '@/services/bill/settlement';

interface BillProps {
  bill: ReceivedMoney;
  /** It is shown as part of one settlement, and not as a receivable. */
  isSettled: boolean;
}

/**
 * Without a name the pin still stands there, beside an empty text.
 */
const Place = ({ picture, name }: { picture: ImageSourcePropType; name: string | undefined }) => (
  <View style={styles.line}>
    <Image source={picture} resizeMode="contain" style={styles.pin} />
    <Text style={styles.place}>{name}</Text>
  </View>
);

function BillAddressCard({ bill }: Pick<BillProps, 'bill'>) {
  const card = handleBillAddressCardCardData(bill);
  // A part that returns null leaves no gap behind, as the card's gap applies only between children
  // that are laid out.
  if (!card) return null;
  // Empty values are filtered out before drawing: a goods name and a weight without price or
  // mileage give two chips. The index will do as a key, since the chips hold no state.
  const chips = [card.goodsName, FormatDecimal.formatWeightNumber(card.weight), card.price, card.mileage];
  return (
    <>
      <Text style={styles.small}>
        {card.codeNum} : {card.number} · {card.returnTime} {text('components.bil_21')}
      </Text>
      <Place picture={Images.newbroker.start_icon} name={card.provideCompanyName} />
      <Place picture={Images.newbroker.end_icon} name={card.provideAddress} />
      <View style={styles.wrapping}>
        {chips.filter(Boolean).map((chip, index) => (
          <Text key={index} numberOfLines={1} style={styles.chip}>
            {chip}
          </Text>
        ))}
      </View>
    </>
  );
}

/**
 * Picks one amount to stand out and two for the line below. A settled bill leads with the way of
 * payment and its price, followed by what is to come and the total. A receivable leads with what
 * is to come, followed by what was received and the total. So the amount to come is there in both
 * cases, and never twice.
 */
function BillPriceCard({ bill, isSettled }: BillProps) {
  const card = handleBillPriceCardCardData(bill, isSettled);
  if (!card) return null;
  // Taken off its object and called bare, so formatMoneyNumber must not come to depend on `this`.
  const money = FormatDecimal.formatMoneyNumber;
  const toCome = { name: text('components.bil_19'), value: money(card.nonSettleMoney) };
  const received = { name: text('components.bil_24'), value: money(card.carrierAlreadyPayMoney) };
  const total = { name: text('components.bil_28'), value: money(card.realPaymen) };
  // The settled price is shown just as the helper returns it, while the other amounts go through
  // the formatter.
  const main = isSettled ? { name: card.payWayStr, value: card.price } : toCome;
  // The helper's colour follows styles.price in the array and so overrides it, for settled bills
  // only. The names of the two small amounts serve as keys and must therefore differ.
  return (
    <View style={styles.part}>
      <Text style={styles.caption}>
        {main.name}：<Text style={[styles.price, isSettled && { color: card.color }]}>{main.value}</Text>
      </Text>
      <View style={styles.line}>
        {[isSettled ? toCome : received, total].map(({ name, value }) => (
          <Text key={name} style={[styles.small, styles.rest]}>{`· ${name}：${value}`}</Text>
        ))}
      </View>
    </View>
  );
}

/**
 * A missing result and an empty remark end alike: no part is drawn, and no dividing line either.
 */
function BillRemarksCard({ bill }: Pick<BillProps, 'bill'>) {
  const remark = handleBillRemarksCardCardData(bill)?.carrierRemark;
  return remark ? (
    <View style={[styles.part, styles.line]}>
      <Text style={styles.small}>{text('components.est_26')}</Text>
      <Text style={[styles.small, styles.rest, styles.remark]}>{remark}</Text>
    </View>
  ) : null;
}

/** One settled receipt: route and goods, amounts, remark. */
export const BillCard = ({ bill, isSettled }: BillProps) => (
  <View style={styles.card}>
    <BillAddressCard bill={bill} />
    <BillPriceCard bill={bill} isSettled={isSettled} />
    <BillRemarksCard bill={bill} />
  </View>
);

/**
 * With rest, the two small amounts share the width of their line equally, whatever their length.
 */
const styles = StylesUtil.create({
  card: { gap: 10, marginBottom: 8, padding: 16, borderRadius: 12, backgroundColor: Colors.card },
  part: { gap: 8, paddingTop: 10, borderTopWidth: 1, borderColor: Colors.line },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  wrapping: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  pin: { width: 18, height: 18 },
  place: { flex: 1, fontSize: 15, fontWeight: '500', color: Colors.text },
  chip: {
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 4,
    fontSize: 12,
    color: Colors.dimText,
    backgroundColor: Colors.page,
  },
  caption: { fontSize: 14, color: Colors.text },
  price: { fontSize: 18, fontWeight: '600', color: Colors.theme },
  small: { fontSize: 12, color: Colors.faintText },
  rest: { flex: 1 },
  remark: { color: Colors.dimText },
});
