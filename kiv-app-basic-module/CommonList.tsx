import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { observer } from 'mobx-react';
import { Component, createRef, type ReactElement, type ReactNode } from 'react';
import {
  View,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewProps,
} from 'react-native';
import { quietly } from '@/network/quietly';
import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import { Colors } from '@/platform/colors';
import { ListDateUtils, TimeViewType, type DateType } from '@/platform/ListDateUtils';
import { CommonListController, type DateRange, type FetchPage, type PaginationStatus } from './CommonListController';
import { EmptyList, FailedRefresh, ListEnd, NoData } from './CommonListNotices';
import { PullToRefresh } from './CommonListPull';
import { ListSearchBox } from './ListSearchBox';
import { RecordContext, RecordMemory } from './recordState';
import { SeenTeller } from './Seen';
import { StylesUtil } from './StylesUtil';
import { ListTimePicker } from './time/ListTimePicker';

interface RowInfo<Row> {
  readonly item: Row;
  readonly index: number;
}

/** Everything else goes to the list that draws the rows. */
export interface CommonListProps<Row> extends Omit<ScrollViewProps, 'children' | 'refreshControl'> {
  /** Asked for one page at a time; answers through the callbacks of the request. */
  onFetch: FetchPage<Row>;
  /** Draws one row. It is drawn again when its record, its place, or something observable that it reads changes. */
  renderItem: (row: RowInfo<Row>) => ReactNode;
  /** False for a list that its owner starts with `onRefresh`. */
  firstLoader?: boolean;
  /** Above the first row, and scrolling with it. */
  header?: () => ReactElement | null;
  emptyView?: () => ReactNode;
  /** Shows the empty view below a header too. */
  isShowEmptyWithHeader?: boolean;
  separator?: () => ReactNode;
  /** The key of a row that has no `id`. Without one, what a row holds goes when its record comes anew. */
  createKey?: (row: RowInfo<Row>) => string | number | null | undefined;
  waitingSpinnerText?: string;
  allLoadedText?: string;
  timeViewType?: TimeViewType;
  dateType?: DateType;
  inputDate?: DateRange;
  isShowSearch?: boolean;
  /** Takes over the search. Without it the list searches by itself: each request carries the text as `queryKey`. */
  search?: (text: string) => void;
  /** The box doesn't search again for the text whose rows are shown. */
  skipsSameSearch?: boolean;
  changeText?: (text: string) => void;
  placeholder?: string;
}

/** A row in its place. It stays the same object as long as nothing of it changes, so that nothing is drawn again. */
interface Cell<Row> extends RowInfo<Row> {
  readonly key: string;
  readonly memory: RecordMemory;
}

/** In milliseconds. */
const PAUSE = 3000;
/** A share of the visible length: so near its end the list asks for more. */
const NEAR_END = 0.1;

/** The paged list with pull to refresh on which nearly every list of the app stands. */
@observer
export class CommonList<Row> extends Component<CommonListProps<Row>> {
  readonly controller = new CommonListController<Row>(
    (request) => this.props.onFetch(request),
    () => this.props.inputDate ?? ListDateUtils.getDetaultDate(this.props.dateType),
  );
  private readonly list = createRef<FlashListRef<Cell<Row>>>();
  private cells: readonly Cell<Row>[] = [];
  private cellsOf?: readonly Row[];
  private height = 0;
  private offset = 0;
  /** Names for records without a key. A place is none: the next record takes it over, and a busy button with it. */
  private readonly names = new WeakMap<object, string>();
  private named = 0;
  private lookingAgain?: { remove(): void };
  private isSeen = true;
  private renew?: () => void;
  private pause?: ReturnType<typeof setTimeout>;

  /** Loads the list anew from its first page. */
  onRefresh = () => this.controller.refresh();
  /** After a change: loads the list anew, unless who has made the change does so first. */
  lookAgain = () => {
    const { controller } = this;
    const { begun } = controller;
    this.renew = () => begun === controller.begun && quietly(() => controller.reload());
    this.renewSoon();
  };
  getRows = () => this.controller.rows;
  /** Shows these rows without a request; a changed row is a new record. */
  updateList = (rows: readonly Row[]) => this.controller.updateList(rows);
  updateRows = (rows: readonly Row[] | undefined, status: PaginationStatus) => this.controller.updateRows(rows, status);

  scrollToFrist = (animated = true) => {
    if (this.controller.rows.length > 0) void this.list.current?.scrollToIndex({ index: 0, animated });
  };

  override componentDidMount() {
    if (this.props.firstLoader ?? true) this.onRefresh();
    this.lookingAgain = AppEventBus.addListener(AppEvent.unseenChange, this.lookAgain);
  }

  override componentWillUnmount() {
    this.lookingAgain?.remove();
    clearTimeout(this.pause);
    this.controller.close();
  }

  private noteSeen = (isSeen: boolean) => {
    this.isSeen = isSeen;
    this.renewSoon();
  };

  /** Behind another tab a little later, or as soon as its own shows: what the user does next comes first. */
  private renewSoon() {
    clearTimeout(this.pause);
    const { renew } = this;
    if (!renew) return;
    this.pause = setTimeout(
      () => {
        this.renew = undefined;
        renew();
      },
      this.isSeen ? 0 : PAUSE,
    );
  }

  /** Loads the list anew with this text as its `queryKey`. */
  search = (text: string) => {
    this.backToTop();
    this.controller.search(text);
  };

  /** Other rows are asked for: the place among the earlier ones means nothing. */
  private backToTop() {
    this.list.current?.scrollToOffset({ offset: 0, animated: false });
  }

  private searchFromBox = (text: string) => {
    const { queryKey, failedPage } = this.controller;
    if (this.props.skipsSameSearch && text === queryKey && failedPage === undefined) return;
    if (!this.props.search) return this.search(text);
    this.backToTop();
    this.props.search(text);
  };

  private dateCallBack = (range: DateRange) => {
    this.backToTop();
    this.controller.setRange(range);
  };

  private scroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent;
    this.offset = contentOffset.y;
    this.loadAtEnd(contentSize.height, layoutMeasurement.height);
    this.props.onScroll?.(event);
  };

  /** The end may be in sight without a scroll: the rows leave room below them, or a page has added little. */
  private fill = (_: number, height: number) => this.loadAtEnd(height, this.height);

  private loadAtEnd(whole: number, visible: number) {
    const isNearEnd = whole - this.offset - visible <= visible * NEAR_END;
    if (isNearEnd && this.controller.rows.length > 0) this.controller.loadNext();
  }

  private measure = (event: LayoutChangeEvent) => {
    this.height = event.nativeEvent.layout.height;
    this.props.onLayout?.(event);
  };

  private updateCells(rows: readonly Row[]): readonly Cell<Row>[] {
    if (rows === this.cellsOf) return this.cells;
    this.cellsOf = rows;
    const memories = new Map(this.cells.map(({ key, memory }) => [key, memory]));
    const seen = new Map<string, number>();
    this.cells = rows.map((item, index) => {
      const own = this.props.createKey?.({ item, index }) || (item as { id?: string | number } | null)?.id;
      const name = String(own ?? this.nameOf(item));
      const times = seen.get(name) ?? 0;
      seen.set(name, times + 1);
      // The server may send a row twice when others come in between two pages.
      const key = times ? `${name}#${times}` : name;
      const before = this.cells[index];
      if (before?.item === item && before.key === key) return before;
      return { item, index, key, memory: memories.get(key) ?? new RecordMemory(key) };
    });
    return this.cells;
  }

  private nameOf(item: unknown): string {
    if (!(item instanceof Object)) return String(item);
    const name = this.names.get(item) ?? `record ${++this.named}`;
    this.names.set(item, name);
    return name;
  }

  /** Without a `key`: the views of a row that has scrolled away are kept, and draw the next record. */
  private renderCell = ({ item: { item, index, memory } }: { item: Cell<Row> }) => (
    <RecordContext value={memory}>
      <ListRow item={item} index={index} renderItem={this.props.renderItem as ListRowProps['renderItem']} />
    </RecordContext>
  );

  private renderSeparator = () => (this.props.separator ?? Line)();

  override render() {
    const { controller: list } = this;
    const {
      renderItem,
      header,
      emptyView = NoData,
      isShowEmptyWithHeader = false,
      waitingSpinnerText,
      allLoadedText,
      ...rest
    } = this.props;
    const isEmpty = list.rows.length === 0;
    return (
      <View style={styles.column}>
        {this.renderControls()}
        <FailedRefresh list={list} />
        <SeenTeller tell={this.noteSeen} />
        <FlashList
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          maintainVisibleContentPosition={{ disabled: true }}
          {...(rest as object)}
          ref={this.list}
          data={this.updateCells(list.rows)}
          renderItem={this.renderCell}
          extraData={renderItem}
          keyExtractor={({ key }) => key}
          ItemSeparatorComponent={this.renderSeparator}
          ListHeaderComponent={header?.()}
          ListFooterComponent={<ListEnd list={list} waitingText={waitingSpinnerText} endText={allLoadedText} />}
          ListEmptyComponent={
            <EmptyList list={list} emptyView={header && !isShowEmptyWithHeader ? undefined : emptyView} />
          }
          contentContainerStyle={isEmpty && styles.filled}
          refreshControl={<PullToRefresh refreshing={!isEmpty && list.isRefreshing} onRefresh={this.onRefresh} />}
          onScroll={this.scroll}
          onContentSizeChange={this.fill}
          onLayout={this.measure}
        />
      </View>
    );
  }

  private renderControls() {
    const { timeViewType = TimeViewType.空视图, dateType, isShowSearch, changeText, placeholder } = this.props;
    if (timeViewType === TimeViewType.空视图 && !isShowSearch) return null;
    return (
      <View style={styles.controls}>
        <ListTimePicker
          {...{ timeViewType, dateType }}
          inputDate={this.controller.range}
          isNarrow={isShowSearch}
          dataCallBack={this.dateCallBack}
        />
        {isShowSearch && (
          <ListSearchBox
            containerStyle={styles.search}
            search={this.searchFromBox}
            changeText={changeText}
            placeholder={placeholder}
          />
        )}
      </View>
    );
  }
}

interface ListRowProps extends RowInfo<unknown> {
  renderItem: (row: RowInfo<unknown>) => ReactNode;
}

const ListRow = observer(({ item, index, renderItem }: ListRowProps) => renderItem({ item, index }));

const Line = () => <View style={styles.line} />;

const styles = StylesUtil.create({
  column: { flex: 1, paddingHorizontal: 16 },
  controls: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingVertical: 8 },
  search: { flex: 1 },
  filled: { flexGrow: 1 },
  line: { height: 1, backgroundColor: Colors.line },
});
