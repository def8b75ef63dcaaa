/*
 * Lists fuel cards in pages of 30 and leads from each to its records. TabPagedList asks for a page
 * through requestApi and draws every row as a FuelCard, which takes the fields of the record as
 * its props. The card number is what links the two scenes: OilList gets nothing else.
 */
import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { pagedList, TabPagedList } from '@/components/list/TabPagedList';
import { NavBar } from '@/components/NavBar';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { OwnOilCard } from '@/services/bill/oilCard';
import { BillReview } from '@/services/facades';

/**
 * A balance that is null or undefined is shown as 0. The decoration is placed absolutely and comes
 * first, so it takes no room in the column and the texts lie above it.
 */
function FuelCard({ agentName, balance, cardNum }: OwnOilCard) {
  // OilList asks the server for the records of one card number, so a card without a number has
  // nothing to open and gets a message instead.
  const open = () => {
    if (cardNum) Actions.open('OilList', { cardNum });
    else Toast.info(text('appLogisticsHint:toast.abnormalcardnumber'));
  };
  return (
    <OnceTouch activeOpacity={0.8} style={styles.card} onPress={open}>
      <Image source={Images.mine.oil_card_auxiliary_img} resizeMode="contain" style={styles.decoration} />
      <Text style={styles.agent}>{agentName}</Text>
      <View style={styles.line}>
        <Image source={Images.mine.iol_card_icon} style={styles.icon} />
        <Text style={styles.balance}>{`${text('app.moneyIcon')}${balance ?? 0}${text('app.yuan')}`}</Text>
      </View>
      <View style={styles.line}>
        <Text style={styles.number}>
          {text('app.cardNumber')}：{cardNum}
        </Text>
        <Text style={styles.more}>{text('app.detailText')}</Text>
      </View>
    </OnceTouch>
  );
}

const cards = pagedList({
  // Of the list's query only the paging is passed on, as the search is switched off below.
  requestApi: ({ paging }) => BillReview.getOilCardService().getOwnOilCardList.byKey(paging),
  renderItem: (card) => <FuelCard {...card} />,
  pageSize: 30,
  isShowSearch: false,
});

/** The enterprise's fuel cards. */
export const OilCardList = () => (
  <>
    <NavBar title={text('app.myOilCard')} isShowTitleLine={false} />
    <TabPagedList {...cards} />
  </>
);

/**
 * The absolute decoration is laid out against the card's edges and not its padding: it sits 12
 * from the top and right, while the texts start 20 in.
 */
const styles = StylesUtil.create({
  card: { gap: 18, marginTop: 12, padding: 20, borderRadius: 12, backgroundColor: '#2B3245', overflow: 'hidden' },
  decoration: { position: 'absolute', top: 12, right: 12, width: 84, height: 84 },
  agent: { marginRight: 72, fontSize: 16, fontWeight: '500', color: Colors.white },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { width: 28, height: 28 },
  balance: { flex: 1, fontSize: 26, fontWeight: '600', color: Colors.white, fontVariant: ['tabular-nums'] },
  number: { flex: 1, fontSize: 13, color: '#C5CAD6' },
  // Not the theme colour, which may be too dark for this card.
  more: { fontSize: 14, color: '#FFB454' },
});
