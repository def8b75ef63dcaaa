/*
 * Lays out the account page as one scrolling column with a title bar and a message bell fixed
 * above it. The scroll offset feeds an animated value, from which the bar's opacity is derived, so
 * scrolling fades the title in without rendering the page again. Loading is started by a hook
 * shared with the bell, whose refresh calls the same module.
 */
import { observer } from 'mobx-react';
import { useState } from 'react';
import { Animated, Platform, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { MessageBell } from '@/components/MessageBell';
import { NavBar } from '@/components/NavBar';
import { text } from '@/i18n/TranslateFactory';
import { useInsets } from '@/platform/insets';
import { MenuCard } from '../account/MenuCard';
import { Banner } from './advertising/Banner';
import { FeedbackStore } from './feedback/FeedbackStore';
import { dataList } from './menu';
import { ReAuthChoiceModal } from './ReAuthChoiceModal';
import { CreditCard } from './tab/CreditCard';
import { MineHeader } from './tab/MineHeader';
import { fatchData, useMineLoads } from './tab/useMineLoads';

/** The title bar is all there when the page has been scrolled this far. */
const FADE = 60;

/** It can always be scrolled that far, or the title would rest half faded over the portrait. */
const PAGE = { minHeight: '100%', boxSizing: 'content-box', paddingBottom: FADE } as const;

/**
 * An observer of its own, so that a new feedback text redraws the menu and not the whole page.
 */
const Menu = observer(() => <MenuCard cellData={dataList(FeedbackStore.newMsgText)} />);

/** The account, and what belongs to it. */
export function MineScene() {
  useMineLoads();
  const { top } = useInsets();
  // Made once by the initializer and kept, since a new value on a later render would lose the
  // scroll position.
  const [scrollY] = useState(() => new Animated.Value(0));
  // An offset of 30 gives half opacity. Clamping holds it at 1 beyond 60, and at 0 when the page
  // is pulled down past its top.
  const opacity = scrollY.interpolate({ inputRange: [0, FADE], outputRange: [0, 1], extrapolate: 'clamp' });
  // The web has no native animation driver, so there the event is handled in JavaScript.
  const onScroll = Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], {
    useNativeDriver: Platform.OS !== 'web',
  });
  // Later siblings lie on top: the bar covers the page but lets touches through, and the bell
  // comes after the bar so that it stays visible and can be pressed.
  return (
    <View style={styles.screen}>
      <Animated.ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        contentContainerStyle={PAGE}
        onScroll={onScroll}
      >
        <MineHeader />
        <CreditCard look="white" />
        <Banner />
        <Menu />
      </Animated.ScrollView>
      <Animated.View aria-hidden style={[styles.bar, { opacity }]}>
        <NavBar title={text('mine.ind_259')} showGoBack={false} isShowTitleLine={false} />
      </Animated.View>
      <MessageBell style={[styles.bell, { top }]} refreshData={() => fatchData()} />
      <ReAuthChoiceModal />
    </View>
  );
}

const styles = StylesUtil.create({
  screen: { flex: 1 },
  bar: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  bell: { position: 'absolute', right: 6 },
});
