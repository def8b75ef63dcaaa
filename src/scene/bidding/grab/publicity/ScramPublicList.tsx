/*
 * Lists the winners of one period, with a tab for drivers and one for carriers. The publicType
 * with which the screen is opened picks the title and the number of recent days. The tab picks the
 * service that is asked and the card that draws a row. keysOf joins days and paging for both
 * services, so a change to it reaches both lists.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Text } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { SelectTab } from '@/components/list/SelectTab';
import { pagedList, TabPagedList, type ListQuery } from '@/components/list/TabPagedList';
import { NavBar } from '@/components/NavBar';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { BillReview } from '@/services/facades';
import { publicLists, type PublicType } from './PublicType';
import { renderCarrierWinner, renderDriverWinner } from './winnerCards';

interface ScramPublicListProps {
  publicType: PublicType;
}

declare module '@/platform/router' {
  interface SceneProps {
    ScramPublicList: ScramPublicListProps;
  }
}

/**
 * The values are also the keys of lists, so a further tab needs a list under the same name.
 */
type PublicListTab = 'driver' | 'carrier';

/** The drivers whose grabs and the carriers whose bids have won. */
export class ScramPublicList extends BaseScreen<ScramPublicListProps, { tab: PublicListTab }> {
  override state: { tab: PublicListTab } = { tab: 'driver' };

  private readonly period = publicLists[this.props.publicType];
  /**
   * For the second page of History at 20 rows a page, this gives a RecentDays of 3, a SkipCount of
   * 20 and a MaxResultCount of 20.
   */
  private keysOf = ({ paging }: ListQuery) => ({ 'Condition.RecentDays': this.period.recentDays, ...paging });

  private readonly lists = {
    driver: pagedList({
      requestApi: (query) =>
        BillReview.getScrambleService().getDriverScrambleAnnouncementByCarrier.byKey(this.keysOf(query)),
      renderItem: renderDriverWinner,
    }),
    carrier: pagedList({
      requestApi: (query) =>
        BillReview.getSourceOrderBiddingService().getBiddingAnnouncementList.byKey(this.keysOf(query)),
      renderItem: renderCarrierWinner,
    }),
  };

  override renderView() {
    // The tab is also the key of the list below: React builds a new list when it changes, so rows
    // and paging of one tab don't pass to the other.
    const { tab } = this.state;
    // The 55 after the theme colour is its opacity in hex, 85 of 255 or one third.
    return (
      <LinearGradient colors={[`${Colors.theme}55`, Colors.page]} style={styles.screen}>
        <NavBar isShowTitleLine={false} style={styles.bar} />
        <Text role="heading" style={styles.title}>
          {text(this.period.title)}
        </Text>
        <SelectTab<PublicListTab>
          tabs={[
            { label: text('stores.cre_2205'), value: 'driver' },
            { label: text('stores.cre_2247'), value: 'carrier' },
          ]}
          chosen={tab}
          onChoose={(chosen) => this.setState({ tab: chosen })}
        />
        <TabPagedList key={tab} isShowSearch={false} {...this.lists[tab]} />
      </LinearGradient>
    );
  }
}

const styles = StylesUtil.create({
  screen: { flex: 1 },
  bar: { backgroundColor: 'transparent' },
  title: { marginHorizontal: 16, marginBottom: 8, fontSize: 22, fontWeight: 'bold', color: Colors.text },
});
