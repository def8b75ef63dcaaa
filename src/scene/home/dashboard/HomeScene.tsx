import { observer } from 'mobx-react';
import { useCallback, useEffect, useState } from 'react';
import { Image, ScrollView } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { isEnterprise } from '@/components/Gate';
import { useAppEvent } from '@/components/hooks';
import { TopMenu } from '@/components/list/FilterHeader';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { inSameTone } from '@/network/quietly';
import { AppEvent } from '@/platform/AppEventBus';
import { isTemplateTwo } from '@/platform/theme';
import { HomeStatisticsStore } from '@/stores/home/HomeStatisticsStore';
import { HomePage } from '../HomePage';
import { AloneManager, CarAndDriverManagerComponent, WaybillManager } from './blocks';
import { ReturnOrderManager } from './ReturnOrderManager';
import { SquareItem } from './SquareItem';
import { fleetTiles, pendingTiles, receiptTiles, waybillTiles } from './tiles';

/**
 * Counting takes five requests, and a phone has hardly more lines to one server: after a write, what the user goes on to is
 * asked for first.
 */
const AFTER_WRITE = 300;

/** The first look counts: when it shows, when the app comes to the front, when a list is left and after every write. */
const CountedBlocks = observer(() => {
  const [round, begin] = useState(() => ({ ask: inSameTone() }));
  const refreshData = useCallback(() => begin({ ask: inSameTone() }), []);
  const hasCounts = isEnterprise();
  useEffect(() => {
    if (hasCounts) round.ask(() => HomeStatisticsStore.refreshCounters());
  }, [round, hasCounts]);
  useAppEvent(AppEvent.foreground, refreshData);
  useAppEvent(AppEvent.updateList, () => {
    const next = { ask: inSameTone() };
    setTimeout(() => begin(next), AFTER_WRITE);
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
