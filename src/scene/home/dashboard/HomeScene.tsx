import { observer } from 'mobx-react';
import { useEffect, useReducer, useRef } from 'react';
import { Image, ScrollView } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { isEnterprise } from '@/components/Gate';
import { useAppEvent } from '@/components/hooks';
import { TopMenu } from '@/components/list/FilterHeader';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { AppEvent } from '@/platform/AppEventBus';
import { isTemplateTwo } from '@/platform/theme';
import { HomeStatisticsStore } from '@/stores/home/HomeStatisticsStore';
import { HomePage } from '../HomePage';
import { AloneManager, CarAndDriverManagerComponent, WaybillManager } from './blocks';
import { ReturnOrderManager } from './ReturnOrderManager';
import { SquareItem } from './SquareItem';
import { fleetTiles, pendingTiles, receiptTiles, waybillTiles } from './tiles';

/**
 * The first look counts when it opens, when the app comes to the front, when a list is left, and after a change as soon
 * as the user goes to another tab.
 */
const CountedBlocks = observer(() => {
  const [round, refreshData] = useReducer((rounds: number) => rounds + 1, 0);
  const hasCounts = isEnterprise();
  useEffect(() => {
    if (hasCounts) HomeStatisticsStore.refreshCounters();
  }, [round, hasCounts]);
  useAppEvent(AppEvent.foreground, refreshData);
  // Counting takes five requests, which would stand in the way of what the user goes on to after a write.
  const hasChanged = useRef(false);
  const noteChange = () => void (hasChanged.current = true);
  useAppEvent(AppEvent.updateList, noteChange);
  useAppEvent(AppEvent.unseenChange, noteChange);
  useAppEvent(AppEvent.tabChange, () => {
    if (hasChanged.current) refreshData();
    hasChanged.current = false;
  });
  return (
    <>
      <CarAndDriverManagerComponent refreshData={refreshData} />
      <ReturnOrderManager refreshData={refreshData} round={round} />
      <WaybillManager refreshData={refreshData} />
      <AloneManager refreshData={refreshData} />
    </>
  );
});

const SquareBlocks = () => (
  <>
    <SquareItem isBare list={fleetTiles} />
    <SquareItem title="manage.ind_340" list={receiptTiles} />
    <SquareItem title="manage.ind_339" list={waybillTiles} />
    <SquareItem list={pendingTiles} />
  </>
);

/** The manager's dashboard: fleet, receipts, waybills and the work that waits. */
export const HomeScene = () => (
  <HomePage>
    {!isTemplateTwo && <Image source={Images.manager_header_bg} resizeMode="stretch" style={styles.picture} />}
    <TopMenu
      disable
      config={[{ selectedIndex: 0, data: [{ title: text('stores.hom_190') }] }]}
      headerStyle={styles.header}
    />
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
      {isTemplateTwo ? <SquareBlocks /> : <CountedBlocks />}
    </ScrollView>
  </HomePage>
);

const styles = StylesUtil.create({
  picture: { position: 'absolute', width: '100%', height: 300 },
  header: { backgroundColor: 'transparent' },
  /** The publish button reaches into the page. */
  page: { paddingBottom: 32 },
});
