import { reaction } from 'mobx';
import { observer } from 'mobx-react';
import { StyleSheet, View } from 'react-native';
import { ErrorBoundary } from 'kiv-app-basic-module/ErrorBoundary';
import { Seen } from 'kiv-app-basic-module/Seen';
import { BaseScreen } from '@/components/BaseScreen';
import { Gate, holds } from '@/components/Gate';
import { AuditState } from '@/config/enums/certification';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import { text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { Loads } from '@/network/Loads';
import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import { Toast } from '@/platform/toast';
import { LoginStore } from '@/stores/account/LoginStore';
import { AuthStore } from '@/stores/certification/AuthStore';
import { MessageStore } from '@/stores/message/MessageStore';
import { refreshMine } from '@/stores/mine/refreshMine';
import { GlobalModalStore } from '@/stores/shell/GlobalModalStore';
import { TabBar } from './TabBar';
import { tabs, type TabbarItem } from './tabs';

interface MainScreenProps {
  /** The tab to begin with; without it, the account's start tab. */
  selectedTab?: number;
}

declare module '@/platform/router' {
  interface SceneProps {
    MainScreen: MainScreenProps;
  }
}

const ORDERS = 1;
const MINE = 4;

/** The tab itself or, for the slot under the publish button, the next one. */
const withContent = (index: number) =>
  Math.max(
    0,
    tabs.findIndex((tab, place) => place >= index && tab),
  );

interface MainScreenState {
  selectedTab: number;
  /** These stay as the user left them. */
  opened: readonly number[];
}

/** The app's home: five tabs, of which the middle one is the publish button. */
@observer
export class MainScreen extends BaseScreen<MainScreenProps, MainScreenState> {
  override state = this.select(withContent(this.props.selectedTab ?? LoginStore.selectIndex));

  /** Who was led to another tab stays there: an approval changes the start tab. */
  private readonly beginsAtStart = (this.props.selectedTab ?? LoginStore.selectIndex) === LoginStore.selectIndex;

  /** The account's start tab may become known late. It is selected then, unless the user has pressed something. */
  private readonly stayOnTab = reaction(
    () => withContent(LoginStore.selectIndex),
    (startTab) => this.beginsAtStart && this.setState(({ opened }) => this.select(startTab, opened)),
  );

  override clearData() {
    this.stayOnTab();
  }

  /** Leaves the touch to what was touched. */
  private noteTouch = () => {
    this.stayOnTab();
    return false;
  };

  private select(selectedTab: number, opened: readonly number[] = []): MainScreenState {
    return { selectedTab, opened: opened.includes(selectedTab) ? opened : [...opened, selectedTab] };
  }

  private openTab = (index: number) => {
    this.stayOnTab();
    const isLogin = ApiTokenService.getToken() !== '';
    if (tabs[index]?.needsLogin && !Gate.login()) return;
    const mayOpen = index !== ORDERS || GetUserAppLimitStore.isHasOrder;
    if (!holds(mayOpen, () => Toast.info(text('appLogisticsHint:toast.noorderpermission')))) return;
    if (isLogin && !AuthStore.isFechAuthSuccess) AuthStore.getAuthInfo();
    if (index === this.state.selectedTab) return;
    this.setState(({ opened }) => this.select(index, opened));
    AppEventBus.emit(AppEvent.tabChange);
    if (!isLogin) return;
    LoginStore.getUserInfo();
    MessageStore.getNotReadMessageNum();
    if (index === MINE) refreshMine();
  };

  private publish = () => {
    if (!Loads.demand('limits')) return;
    const mayPublish =
      GetUserAppLimitStore.SourceOrderLimitCreate || LoginStore.userInfo.shipperState === AuditState.Audited;
    if (holds(mayPublish, () => Toast.info(text('appLogisticsHint:toast.nopublishpermission'))))
      GlobalModalStore.setIsShowPublicSource(!GlobalModalStore.isShowPublicSource);
  };

  override renderView() {
    const { selectedTab, opened } = this.state;
    return (
      <View style={styles.screen} onStartShouldSetResponderCapture={this.noteTouch}>
        <View style={styles.screen}>
          {opened.map((index) => (
            <View
              key={index}
              aria-hidden={index !== selectedTab}
              style={[StyleSheet.absoluteFill, index !== selectedTab && styles.hidden]}
            >
              {/* What can't be drawn leaves the bar, and with it the way to the other tabs. */}
              <ErrorBoundary>
                <Seen when={index === selectedTab}>
                  <TabContent tab={tabs[index]} />
                </Seen>
              </ErrorBoundary>
            </View>
          ))}
        </View>
        <TabBar selectedTab={selectedTab} onPress={this.openTab} onPublish={this.publish} />
      </View>
    );
  }
}

const TabContent = ({ tab }: { tab?: TabbarItem }) => tab && <tab.component />;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // Without a size of its own a list would forget its place. Phones go by the first two, browsers by the third.
  hidden: { opacity: 0, pointerEvents: 'none', visibility: 'hidden' } as object,
});
