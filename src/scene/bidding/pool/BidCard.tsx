import { observer } from 'mobx-react';
import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { InfoLink } from '@/components/card/InfoRows';
import { TickMark } from '@/components/Tick';
import { CommonUtil } from '@/config/CommonUtil';
import { SourceOrderCarrierBiddingStatus } from '@/config/enums/bidding';
import { showFindUnitNameText, showPriceUnitText } from '@/config/money/unitTexts';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { CarrierBid } from '@/services/bill/bidding';
import type { PriceUnit } from '@/services/bill/order';
import { bidCardStyles as card } from '../bidCardStyles';
import { BidFigures } from '../BidFigures';
import type { BidPool } from './BidPool';

export const priceUnitOf = (record: PriceUnit): string => showPriceUnitText(record, record.priceUnit_Text ?? '');

const Contact = ({ bid: { name, contacts, contactTel, comment } }: { bid: CarrierBid }) => (
  <View style={styles.contact}>
    <Text style={styles.title}>{text('source.sou_276')}</Text>
    <Text style={styles.text}>{[name, contacts].filter(Boolean).join('  |  ')}</Text>
    {!!contactTel && <InfoLink name={contactTel} onPress={() => void CommonUtil.nativeCall(contactTel)} />}
    {!!comment && <Text style={styles.text}>{`${text('source.bid_333')}：${comment}`}</Text>}
  </View>
);

/** One carrier's bid, to be ticked and decided. */
export const BidCard = observer(function BidCard({ bid, pool }: { bid: CarrierBid; pool: BidPool }) {
  const { hasEnded } = pool;
  const isTicked = pool.ticked?.id === bid.id;
  const isOpen = pool.isOpen(bid);
  const hasWon = bid.status === SourceOrderCarrierBiddingStatus.Winning;
  return (
    <View style={card.card}>
      <OnceTouch
        role="radio"
        aria-checked={isTicked}
        aria-label={bid.name}
        disable={hasEnded}
        onceTouchTime={0}
        style={card.head}
        onPress={() => pool.changeSelect(bid)}
      >
        {!hasEnded && <TickMark isTicked={isTicked} />}
        {hasEnded && hasWon && <Image source={Images.icon_bidding_success} resizeMode="contain" style={styles.won} />}
        <Text numberOfLines={1} style={card.name}>
          {bid.name}
        </Text>
        <Text style={card.status}>{bid.status_Text}</Text>
      </OnceTouch>
      <BidFigures
        figures={[
          ['source.bid_316', bid.price, priceUnitOf(bid)],
          ['source.bid_308', bid.qty, showFindUnitNameText(bid)],
        ]}
      />
      {isOpen && <Contact bid={bid} />}
      <View style={card.foot}>
        <Text style={card.time}>{`${text('source.bid_309')}:${bid.creationTime ?? ''}`}</Text>
        <OnceTouch aria-expanded={isOpen} onceTouchTime={0} style={styles.toggle} onPress={() => pool.changeOpen(bid)}>
          <Text style={styles.toggleText}>
            {text(isOpen ? 'source.bid_300' : 'source.bid_300_1') + text('source.sou_276')}
          </Text>
          <Image
            source={isOpen ? Images.up_arrow_icon : Images.down_arrow_icon}
            resizeMode="contain"
            style={styles.arrow}
          />
        </OnceTouch>
      </View>
    </View>
  );
});

const styles = StylesUtil.create({
  won: { width: 20, height: 20 },
  contact: { marginTop: 10, padding: 12, gap: 6, borderRadius: 8, backgroundColor: Colors.page },
  title: { fontSize: 12, color: Colors.faintText },
  text: { fontSize: 13, color: Colors.text },
  toggle: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: 4 },
  toggleText: { fontSize: 13, color: Colors.dimText },
  arrow: { width: 12, height: 12 },
});
