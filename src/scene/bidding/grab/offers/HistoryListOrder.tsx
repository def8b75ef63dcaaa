/*
 * Shows a paged, sortable list of the grabs made on one offer. The chosen sort lives in the
 * screen's state, where the request reads it and the list receives it as its filter, so one
 * setState serves both. Each answer passes through withItems, which rejects one that has no rows.
 * Pressing a card opens the offer itself, and the cancel action on a card is handed the list's own
 * refresh callback.
 */
import { View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { CardActions, type CardAction } from '@/components/card/CardActions';
import { TabPagedList, type ListQuery, type RowPlace } from '@/components/list/TabPagedList';
import type { NoticeOrderTypeEnum } from '@/config/enums/bidding';
import { DriverScrambleStatus } from '@/config/enums/grabbing';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import type { DriverScramble } from '@/services/bill/scramble';
import { BillReview } from '@/services/facades';
import { LoginStore } from '@/stores/account/LoginStore';
import { PublicityHeader } from '../../PublicityHeader';
import { FIRST_ORDER, SortBar } from '../../SortBar';
import { DriverScrambleCard } from '../pool/grabCards';
import { withItems } from './withItems';

interface HistoryListOrderProps {
  scrambleId: string;
}

declare module '@/platform/router' {
  interface SceneProps {
    HistoryListOrder: HistoryListOrderProps;
  }
}

const cancelScramble: CardAction<DriverScramble> = {
  text: 'manage.car_112',
  // Both conditions must hold: the grab is still at Priced, and the enterprise that is logged in
  // is the one that made it.
  isShown: ({ agentCarrierId, status }) =>
    status === DriverScrambleStatus.Priced && agentCarrierId === LoginStore.userInfo?.enterpriseId,
  // The service's answer is dropped for true, while a rejected call stays rejected, so true stands
  // only for a completed cancellation.
  effect: ({ id }) =>
    BillReview.getScrambleService()
      .carrierCancelScramble({ driverScrambleId: id, actionReason: '', actionReasonMemo: '', actionMemo: '' })
      .then(() => true),
};

/** The grabs that a carrier has made on one offer. One that still waits can be revoked. */
export class HistoryListOrder extends BaseScreen<HistoryListOrderProps, { sortType: NoticeOrderTypeEnum }> {
  override state = { sortType: FIRST_ORDER };

  /**
   * Kept as an arrow property so that the list can call it without its screen. The sort is read
   * when a request starts, not when the screen is built.
   */
  private requestApi = ({ paging }: ListQuery) =>
    BillReview.getScrambleService()
      .getDriverScrambleListByCarrierId({
        condition: { scrambleId: this.props.scrambleId, orderType: this.state.sortType },
        skipCount: paging.SkipCount,
        maxResultCount: paging.MaxResultCount,
      })
      .then(withItems);

  /**
   * The press passes the screen's scrambleId, not the id of the grab, because ScramDetails loads
   * an offer by its orderId.
   */
  private renderItem = (grab: DriverScramble, { onRefresh }: RowPlace) => (
    <DriverScrambleCard
      item={grab}
      onClickHandler={() => Actions.open('ScramDetails', { orderId: this.props.scrambleId })}
      buttons={() => <CardActions actions={[cancelScramble]} item={grab} onDone={onRefresh} />}
    />
  );

  override renderView() {
    return (
      <View style={styles.screen}>
        <PublicityHeader title={text('manage.his_225')}>
          <SortBar onClickSort={(sortType) => this.setState({ sortType })} />
        </PublicityHeader>
        <TabPagedList
          isShowSearch={false}
          filter={this.state.sortType}
          requestApi={this.requestApi}
          renderItem={this.renderItem}
        />
      </View>
    );
  }
}

const styles = StylesUtil.create({ screen: { flex: 1 } });
