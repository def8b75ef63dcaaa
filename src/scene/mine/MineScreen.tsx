/*
 * Shows the account page on a gradient that fills the screen, with colours from the current UI
 * template. The bell stands outside the scroll view and keeps its place while header, credit card,
 * banner and menu scroll beneath it. The page's loads are started by a hook, and the
 * re-application dialog is mounted here.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react';
import { ScrollView } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { MessageBell } from '@/components/MessageBell';
import { useInsets } from '@/platform/insets';
import { UITemplateFactory } from '@/stores/shell/UITemplateFactory';
import { Banner } from './advertising/Banner';
import { FeedbackStore } from './feedback/FeedbackStore';
import { dataList } from './menu';
import { ReAuthChoiceModal } from './ReAuthChoiceModal';
import { CreditCard } from './tab/CreditCard';
import { MenuGrid } from './tab/MenuGrid';
import { menuGroups } from './tab/menuGroups';
import { MineScreenHeader } from './tab/MineScreenHeader';
import { useMineLoads } from './tab/useMineLoads';

/**
 * Regroups the flat menu list into titled grids. The title is the key, so no two groups may share
 * one. Being a separate observer keeps a new feedback text from redrawing the rest of the screen.
 */
const Menu = observer(() =>
  menuGroups(dataList(FeedbackStore.newMsgText)).map((group) => <MenuGrid key={group.title} {...group} />),
);

/** The account and what belongs to it, in the second look. */
export function MineScreen() {
  useMineLoads();
  const { top } = useInsets();
  return (
    <LinearGradient
      colors={UITemplateFactory.getUITemplate().getGradientColors()}
      style={[styles.screen, { paddingTop: top }]}
    >
      <MessageBell style={styles.bell} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <MineScreenHeader />
        <CreditCard look="blue" />
        <Banner />
        <Menu />
      </ScrollView>
      <ReAuthChoiceModal />
    </LinearGradient>
  );
}

const styles = StylesUtil.create({
  screen: { flex: 1 },
  bell: { alignSelf: 'flex-end', marginRight: 6 },
  page: { paddingBottom: 45 },
});
