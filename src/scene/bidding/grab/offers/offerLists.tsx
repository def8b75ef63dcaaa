/*
 * Provides two paged lists of offers, one of those open to a grab and one of those already grabbed
 * on. Both share the day view, the search settings and the translation of a list query into
 * request fields, and both draw their rows with ScrambleCard. The open list hands its row's
 * refresh callback to the detail screen, from where it travels on to the confirmation. The history
 * rows open the detail without it and can lead to the grabs made on the offer.
 */
import { Text } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { CardButton, CardButtonRow } from '@/components/buttons/CardButton';
import { TabPagedList, type ListQuery, type RowPlace } from '@/components/list/TabPagedList';
import { VehiclesType } from '@/config/enums/cars';
import type { FindGoodsOrderTypeEnum, IsOnlyShowOrderEnum } from '@/config/enums/grabbing';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { DateType, TimeViewType } from '@/platform/ListDateUtils';
import { Actions } from '@/platform/router';
import type { OrderBodyProps } from '@/scene/home/orders/orderTabs';
import type { Scramble } from '@/services/bill/scramble';
import { BillReview } from '@/services/facades';
import { UITemplateFactory } from '@/stores/shell/UITemplateFactory';
import { canBeGrabbed, getButtonText, isForDrones } from './offerKinds';
import { ScrambleCard } from './ScrambleCard';
import { withItems } from './withItems';

/**
 * A function and not a constant, so that the template's search setting and the translated
 * placeholder are read at each render instead of once at module load.
 */
const daysAndSearch = () => ({
  timeViewType: TimeViewType.按天视图,
  dateType: DateType.货源,
  isShowSearch: UITemplateFactory.getUITemplate().isShowSearch(),
  placeholder: text('manage.inv_36'),
});

/**
 * The search fields carry the 'Condition.' prefix in their flat keys, while the paging fields are
 * spread in beside them under their own names.
 */
const conditionsOf = ({ queryKey, startTime, endTime, paging }: ListQuery) => ({
  'Condition.QueryKey': queryKey,
  'Condition.TimeStart': startTime,
  'Condition.TimeEnd': endTime,
  ...paging,
});

function renderOpenOffer(offer: Scramble, { onRefresh }: RowPlace) {
  // The card and its button share this handler, so either way in passes the same onRefresh along.
  const open = () => Actions.open('ScramDetails', { orderId: offer.id, onRefresh });
  const buttons = () =>
    canBeGrabbed(offer) && (
      <CardButtonRow>
        <CardButton type="main" text={getButtonText(offer)} onClick={open} />
      </CardButtonRow>
    );
  return <ScrambleCard item={offer} onPress={open} buttons={buttons} />;
}

/** The offers that a carrier may grab for its drivers. */
export function ScramOrder({ filter, filter2, ref }: OrderBodyProps<IsOnlyShowOrderEnum, FindGoodsOrderTypeEnum>) {
  // Rebuilt at each render, so it closes over the current values of both filters.
  const requestApi = (query: ListQuery) =>
    BillReview.getScrambleService().carrierGetScrambleList.byKey({
      ...conditionsOf(query),
      'Condition.VehiclesType': VehiclesType.None,
      'Condition.IsOnlyShow': filter,
      'Condition.OrderType': filter2,
      'Condition.IsFromAgentCarrier': true,
    });
  // Both filters are joined into one string, so a change in either gives the list a new filter.
  // The space keeps pairs apart: without it, 1 with 12 and 11 with 2 would both read 112.
  return (
    <TabPagedList
      {...daysAndSearch()}
      ref={ref}
      filter={`${filter} ${filter2}`}
      requestApi={requestApi}
      renderItem={renderOpenOffer}
    />
  );
}

function renderPastOffer(offer: Scramble) {
  const buttons = () => (
    <OnceTouch style={styles.publicity} onPress={() => Actions.open('HistoryListOrder', { scrambleId: offer.id })}>
      <Text style={styles.publicityText}>{text('manage.his_225')} &gt;</Text>
    </OnceTouch>
  );
  // Spreading false adds no props, so an offer for drones gets neither the link to its grabs nor
  // the edge-to-edge setting that belongs to it.
  return (
    <ScrambleCard
      item={offer}
      onPress={() => Actions.open('ScramDetails', { orderId: offer.id })}
      {...(!isForDrones(offer) && { buttons, noPadding: true })}
    />
  );
}

/**
 * It depends on no filter and can therefore live outside the component, which keeps its identity
 * the same between renders.
 */
const requestHistory = (query: ListQuery) =>
  BillReview.getScrambleService().getCarrierScrambleHistoryList.byKey(conditionsOf(query)).then(withItems);

/** The offers on which it has grabbed. */
export const HistoryOrder = ({ ref }: OrderBodyProps) => (
  <TabPagedList {...daysAndSearch()} ref={ref} requestApi={requestHistory} renderItem={renderPastOffer} />
);

const styles = StylesUtil.create({
  publicity: {
    height: 44,
    marginTop: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.theme,
  },
  publicityText: { fontSize: 15, fontWeight: '500', color: Colors.white },
});
