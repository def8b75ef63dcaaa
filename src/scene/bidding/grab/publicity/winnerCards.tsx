/*
 * Turns the rows of the two announcements into cards of one look. renderDriverWinner and
 * renderCarrierWinner choose code, time, carrier and facts from their row; WinnerCard lays them
 * out and drops the carrier or the note where there is none. Fact and Figure each fill half the
 * width, so the order of the children decides which facts stand side by side.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { join } from '@/components/card/cardFields';
import { CardTextStyles } from '@/components/card/CardTextStyles';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { BiddingAnnouncement } from '@/services/bill/bidding';
import type { DriverScrambleAnnouncement } from '@/services/bill/scramble';
import { driverPriceText, labelled } from '../grabTexts';

const Fact = ({ label, value }: { label: TextKey; value?: string }) => (
  <Text style={styles.fact}>{labelled(label, value)}</Text>
);

/**
 * The inner text takes its size from the outer one and changes only weight and colour.
 */
const Figure = ({ label, value }: { label: TextKey; value: string }) => (
  <Text style={styles.fact}>
    {text(label)}:<Text style={styles.figure}>{value}</Text>
  </Text>
);

/**
 * The !! keeps an empty carrier or note from reaching the View as a bare string, which React
 * Native allows only inside a Text.
 */
const WinnerCard = (props: { code: string; time?: string; carrier?: string; note?: string; children: ReactNode }) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <Text style={styles.code}>{props.code}</Text>
      <Text style={CardTextStyles.billCardTime}>{props.time}</Text>
    </View>
    {!!props.carrier && <Text style={CardTextStyles.billCardTitle}>{props.carrier}</Text>}
    <View style={styles.facts}>{props.children}</View>
    {!!props.note && <Text style={CardTextStyles.billCardContent}>{props.note}</Text>}
  </View>
);

/**
 * Without a trailer the four facts fill two rows; with one, it stands alone in a third. A price
 * without text shows as '--'.
 */
export const renderDriverWinner = (row: DriverScrambleAnnouncement) => (
  <WinnerCard
    code={labelled('components.scr_44', row.billCode)}
    time={row.actionTime}
    carrier={row.agentCarrierName}
    note={row.deliveryTime && labelled('components.scr_60', row.deliveryTime)}
  >
    <Fact label="components.scr_49" value={row.driverName} />
    <Figure label="components.scr_50" value={driverPriceText(row) || '--'} />
    <Fact label="components.scr_53" value={row.plateNumber} />
    <Fact label="components.scr_54" value={row.driverMobileNo} />
    {!!row.trailerPlateNumber && <Fact label="components.scr_57" value={row.trailerPlateNumber} />}
  </WinnerCard>
);

/**
 * No note is given, so the card ends with price and quantity side by side.
 */
export const renderCarrierWinner = (row: BiddingAnnouncement) => (
  <WinnerCard
    code={labelled('components.shi_47', row.carrierOrderCode)}
    time={row.creationTime}
    carrier={row.carrierName}
  >
    <Figure label="source.bid_316" value={join(row.price, row.priceUnit_txt)} />
    <Figure label="source.bid_308" value={join(row.qty, row.goodsUnit_txt)} />
  </WinnerCard>
);

/**
 * Two facts of 50% fill a row exactly. Only rowGap is set: a gap between the columns would push
 * the second fact onto the next line.
 */
const styles = StylesUtil.create({
  card: {
    gap: 10,
    marginTop: 8,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderRadius: 12,
    backgroundColor: Colors.card,
  },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingBottom: 10,
    borderBottomWidth: 1,
    borderColor: Colors.line,
  },
  code: { fontSize: 12, color: Colors.text },
  facts: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  fact: { width: '50%', fontSize: 13, color: Colors.dimText },
  figure: { fontWeight: 'bold', color: Colors.theme },
});
