import { reaction } from 'mobx';
import { createRef, type ReactNode } from 'react';
import { View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { CommonList } from 'kiv-app-basic-module/CommonList';
import { PaginationStatus, type PageRequest } from 'kiv-app-basic-module/CommonListController';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { AppDefaultView, DefaultEnum } from '@/components/AppDefaultView';
import { BaseScreen } from '@/components/BaseScreen';
import { NavBar, type NavBarProps } from '@/components/NavBar';
import { BillType } from '@/config/enums/documents';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { TimeViewType } from '@/platform/ListDateUtils';
import { Actions } from '@/platform/router';
import type { BusinessMessage } from '@/services/bill/message';
import { MessageStore, MessageTab, type MessageRow } from '@/stores/message/MessageStore';
import { MessageItemCard } from './MessageItemCard';
import { MessageTabs, type TabPictures } from './MessageTabs';

interface MessageSceneProps {
  /** Runs when the user leaves by the back arrow. */
  readonly refreshData?: () => void;
}

declare module '@/platform/router' {
  interface SceneProps {
    MessageScene: MessageSceneProps;
    MessageScene2: MessageSceneProps;
  }
}

/** What the two looks of the screen draw differently. */
export interface MessageLook {
  readonly background?: ReactNode;
  readonly navBar?: NavBarProps;
  readonly pictures: TabPictures;
  /** The tabs stand on the background itself. */
  readonly hasPlainTabs: boolean;
}

/** Opens the bill that a message tells of, if there is a screen for it. */
const openBill = ({ fromBillType, orderId, sourceOrderTrend }: BusinessMessage) => {
  if (fromBillType === BillType.Consignment) Actions.open('WayBillDetail', { consignmentId: orderId });
  if (fromBillType === BillType.CarrierOrder) Actions.open('CarrierDetail', { orderId });
  if (fromBillType === BillType.SourceOrder && orderId) {
    Actions.open('SourceDetail', { orderId, sourceOrderTrend, isShowBtn: false });
  }
};

/** The account's messages and the platform's announcements. */
export class MessageScene extends BaseScreen<MessageSceneProps, { tabIndex: number }> {
  override state = { tabIndex: MessageTab.Business as number };
  protected readonly look: MessageLook = { pictures: Images.mine, hasPlainTabs: false };

  private readonly list = createRef<CommonList<MessageRow>>();
  /** The request that the rows on screen began with. */
  private firstPage?: PageRequest<MessageRow>;
  /** The last request for rows. */
  private fetching?: Promise<void>;
  private isAtTop = true;
  private readonly stopListening = reaction(
    () => MessageStore.arrivals,
    () => void this.showArrivals(),
  );

  override fetchData() {
    MessageStore.getNotReadMessageNum();
  }

  override clearData() {
    this.stopListening();
  }

  private fetchPage = (request: PageRequest<MessageRow>) => {
    const fetching = MessageStore.getMessageList({
      ...request,
      tabIndex: this.state.tabIndex,
      successCallback: (rows, pageSize) => {
        request.successCallback(
          rows.filter(({ id }) => !request.follows(id)),
          pageSize,
          rows.length,
        );
        this.stayAtTop();
      },
    });
    if (request.page === 0) this.firstPage = request;
    this.fetching = fetching;
    return fetching;
  };

  /** Puts what is new above the rows on screen. The user stays where they are. */
  private async showArrivals() {
    // What is on its way may be older than the message. Each page of a reload follows the one before.
    let awaited: Promise<void> | undefined;
    while (awaited !== this.fetching) await (awaited = this.fetching);
    const { firstPage } = this;
    if (!firstPage || this.isUnmount) return;
    this.fetching = MessageStore.getMessageList({
      ...firstPage,
      ...this.list.current?.controller.rangeOfToday,
      tabIndex: this.state.tabIndex,
      successCallback: (latest) => {
        const list = this.list.current;
        if (!list || this.firstPage !== firstPage || latest.length === 0) return;
        const rows = list.getRows();
        const isLatest = new Set(latest.map(({ id }) => id));
        const isGapless = rows.some(({ id }) => id === latest.at(-1)?.id);
        if (!isGapless) return list.onRefresh();
        list.updateList([...latest, ...rows.filter(({ id }) => !isLatest.has(id))]);
        this.stayAtTop();
      },
      failureCallback: () => {},
    });
  }

  /** The list holds on to the row that is being read; who is at its top wants to see what has come in above. */
  private stayAtTop() {
    if (this.isAtTop) this.forceUpdate(() => this.list.current?.scrollToFrist(false));
  }

  private scroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    this.isAtTop = nativeEvent.contentOffset.y < NEAR_TOP;
  };

  /** A press on the open tab loads it anew. */
  private switchTab = (tabIndex: number) => {
    if (tabIndex !== this.state.tabIndex) this.list.current?.updateRows([], PaginationStatus.firstLoad);
    this.setState({ tabIndex }, () => this.list.current?.onRefresh());
  };

  private readAll = () => {
    MessageStore.forgetNews();
    MessageStore.readAllMessageNum(() => {
      this.list.current?.onRefresh();
      void MessageStore.countAnew();
    });
  };

  private readMessage = (item: MessageRow) => {
    if (this.state.tabIndex === MessageTab.Announcements) return Actions.open('RealTimeDetails', { id: item.id });
    MessageStore.readMessage(item);
    const rows = this.list.current?.getRows() ?? [];
    this.list.current?.updateList(rows.map((row) => (row.id === item.id ? { ...row, isRead: true } : row)));
    openBill(item);
  };

  private leave = () => {
    this.props.refreshData?.();
    this.onBack();
  };

  private renderMessage = ({ item }: { item: MessageRow }) => (
    <MessageItemCard item={item} tabIndex={this.state.tabIndex} itemClick={this.readMessage} />
  );

  override renderView() {
    const { tabIndex } = this.state;
    const { background, navBar, pictures, hasPlainTabs } = this.look;
    return (
      <View style={styles.screen}>
        {background}
        <NavBar
          title={text('message.mes_108')}
          rightTitle={text('message.mes_108_1')}
          onRight={this.readAll}
          onBack={this.leave}
          {...navBar}
        />
        <MessageTabs selected={tabIndex} pictures={pictures} isPlain={hasPlainTabs} onSelect={this.switchTab} />
        <CommonList
          ref={this.list}
          timeViewType={TimeViewType.按天视图}
          onFetch={this.fetchPage}
          renderItem={this.renderMessage}
          separator={Gap}
          emptyView={NoMessages}
          onScroll={this.scroll}
          maintainVisibleContentPosition={keepPlace}
          waitingSpinnerText={`${text('components.ini_53')}...`}
          allLoadedText={`${text('components.ini_54')}~`}
        />
      </View>
    );
  }
}

/** Less than half a row. */
const NEAR_TOP = 40;

/** Messages that arrive come in above the ones that are being read. */
const keepPlace = { minIndexForVisible: 0 };

const Gap = () => <View style={styles.gap} />;
const NoMessages = () => <AppDefaultView defaultConfig={{ type: DefaultEnum.No_Message }} />;

const styles = StylesUtil.create({ screen: { flex: 1 }, gap: { height: 12 } });
