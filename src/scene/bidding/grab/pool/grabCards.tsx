/*
 * Draws a driver's grab as a card, in one form for named prices and another for prices agreed by
 * telephone. Both forms work out a summary and their own block of facts, and pass these with the
 * rest of their props to GrabCard, which sets the block between the driver's name and the
 * publisher's reason. The buttons come from the caller and form a section of their own. The cards
 * hold no state and show what the item gives them.
 */
import type { ReactNode } from 'react';
import { Image, Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { join } from '@/components/card/cardFields';
import { CardTextStyles } from '@/components/card/CardTextStyles';
import { CommonCard } from '@/components/card/CommonCard';
import { InfoLink } from '@/components/card/InfoRows';
import { CommonUtil } from '@/config/CommonUtil';
import { figure } from '@/config/money/decimal';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { showFindUnitNameText } from '@/config/money/unitTexts';
import { Images } from '@/config/pictures/images';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { driverPriceText, labelled } from '../grabTexts';
import type { PoolEntry } from './poolEntry';

interface GrabCardProps {
  item: PoolEntry;
  onClickHandler?: () => unknown;
  /**
   * A function rather than an element, as it serves directly as the render of the card's second
   * section.
   */
  buttons?: () => ReactNode;
}

/** Stands behind a label whose value the truck doesn't have. */
const NONE = '--';

/**
 * 0 counts as unknown, like undefined: both give '--', whereas 13 is joined with the unit's text.
 */
const measured = (value: number | undefined, unit: TextKey) => (value ? join(value, text(unit)) : NONE);

/**
 * Takes a single string, so callers put label and value together first.
 */
const Fact = ({ children }: { children: string }) => <Text style={styles.fact}>{children}</Text>;

/**
 * The label stands even without a number; only the link to call is left out.
 */
const Phone = ({ number, onPress }: { number: string | undefined; onPress: (number: string) => unknown }) => (
  <View style={styles.phone}>
    <Fact>{labelled('components.sub_42', '')}</Fact>
    {!!number && <InfoLink name={number} onPress={() => onPress(number)} />}
  </View>
);

/** What all cards of a grab have: driver and state above, the publisher's reason and the time below. */
function GrabCard(props: GrabCardProps & { summary: string; children: ReactNode }) {
  const { item, summary, children, buttons, onClickHandler } = props;
  // The memo is the more exact of the two, so it goes first. An empty memo gives way to the
  // reason, and with both empty the line is dropped.
  const reason = item.actionReasonMemo || item.actionReason;
  const render = () => (
    <View style={styles.column}>
      <View style={styles.head}>
        <Text style={CardTextStyles.billCardTitle}>{item.driverName}</Text>
        <Text style={styles.summary}>{summary}</Text>
        <Text style={CardTextStyles.billCardStatusNormal}>{item.driverScrambleStatus_Str}</Text>
      </View>
      {children}
      {!!reason && <Fact>{labelled('components.sub_47', reason)}</Fact>}
      <Text style={CardTextStyles.billCardContent}>{labelled('components.sub_50', item.creationTime)}</Text>
    </View>
  );
  // Where the caller gives no buttons, the second section has no render.
  const sections = [{ base: { render } }, { base: { render: buttons } }];
  return <CommonCard datas={sections} style={styles.card} onPress={onClickHandler} />;
}

/** One driver's grab, at the price that he or his carrier has named. */
export function DriverScrambleCard(props: GrabCardProps) {
  // The phone link dials at once here; the telephone card leaves that to its callBack, where the
  // talk can be timed.
  const { item } = props;
  const quantity = FormatDecimal.formatWeightNumber(figure(item.qty)) + showFindUnitNameText(item);
  return (
    <GrabCard {...props} summary={`${quantity} ${driverPriceText(item)}`}>
      {!!item.agentCarrierName && <Text style={CardTextStyles.billCardUnit}>{item.agentCarrierName}</Text>}
      <View style={styles.box}>
        <View style={styles.wide}>
          <Fact>{labelled('components.scr_53', item.plateNumber)}</Fact>
          <Fact>{labelled('components.sub_35', item.trailerPlateNumber || NONE)}</Fact>
          <Phone number={item.driverMobileNo} onPress={CommonUtil.nativeCall} />
        </View>
        <View style={styles.narrow}>
          <Fact>{labelled('components.sub_32', measured(item.carryCapacity, 'components.goo_16_1'))}</Fact>
          <Fact>{labelled('components.sub_36', item.carType || NONE)}</Fact>
        </View>
      </View>
    </GrabCard>
  );
}

/** A grab whose price is agreed by telephone. */
export function TelReserveCard({ callBack, ...props }: GrabCardProps & { callBack: (number: string) => unknown }) {
  // callBack has been taken out of the props, so the spread below hands GrabCard only what it
  // knows.
  const { item } = props;
  // Minutes and years that the grab lacks show as 0, not as '--'.
  return (
    <GrabCard {...props} summary={labelled('components.tel_28', item.telMinutes ?? 0)}>
      <View style={styles.head}>
        <View style={styles.person}>
          <Image source={Images.icon_my_defautp} style={styles.portrait} />
          <Text style={CardTextStyles.billCardTime}>
            {join(text('components.tel_35'), ':', item.driverYear ?? 0, text('components.tel_35_1'))}
          </Text>
        </View>
        <View style={[styles.box, styles.fill]}>
          <View style={styles.wide}>
            <Phone number={item.driverMobileNo} onPress={callBack} />
            <Fact>{join(text('components.tel_22'), item.plateNumber)}</Fact>
            <Fact>{join(text('components.tel_22_1'), item.trailerPlateNumber || NONE)}</Fact>
          </View>
          <View style={styles.narrow}>
            <Fact>{join(text('components.tel_21'), item.carType || NONE)}</Fact>
            <Fact>{text('components.tel_21_1') + measured(item.carLength, 'components.car_50')}</Fact>
            <Fact>{text('components.tel_21_2') + measured(item.carryCapacity, 'components.goo_16_1')}</Fact>
          </View>
        </View>
      </View>
    </GrabCard>
  );
}

/**
 * wide and narrow share a row 3 to 2: of 300 units left after padding and gap they take 180 and
 * 120. fill gives the box what the portrait's column leaves. summary takes the room between name
 * and state, which pushes the state to the right edge.
 */
const styles = StylesUtil.create({
  card: { marginTop: 8 },
  column: { gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  summary: { flex: 1, fontSize: 13, fontWeight: '500', color: Colors.theme },
  box: { flexDirection: 'row', gap: 8, padding: 10, borderRadius: 8, backgroundColor: Colors.page },
  fill: { flex: 1 },
  wide: { flex: 3, gap: 6 },
  narrow: { flex: 2, gap: 6 },
  fact: { fontSize: 12, lineHeight: 18, color: Colors.dimText },
  phone: { flexDirection: 'row', zIndex: 1 },
  person: { alignItems: 'center', gap: 6 },
  portrait: { width: 40, height: 40 },
});
