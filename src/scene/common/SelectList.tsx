import { computed } from 'mobx';
import { observer } from 'mobx-react';
import { createRef, type ReactNode } from 'react';
import { Image, Text, View } from 'react-native';
import { CommonList } from 'kiv-app-basic-module/CommonList';
import type { PageRequest } from 'kiv-app-basic-module/CommonListController';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { CommonButton } from '@/components/buttons/CommonButton';
import { rowTexts } from '@/components/list/RowCard';
import { NavBar } from '@/components/NavBar';
import { Tick } from '@/components/Tick';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { RowSelection } from './RowSelection';

type Row = object;

export interface SelectListProps {
  title?: string;
  /** The field that tells one row from another. */
  contrastName: string;
  /** The field that is shown, unless `onRenderItem` draws the rows. */
  showName?: string;
  /** What is chosen at first. */
  selectCarList: readonly Row[];
  /** Receives what is chosen in the end. */
  chooseBack?(rows: readonly Row[]): unknown;
  onFetch(request: PageRequest<Row>): unknown;
  /** A row that can't be chosen is shown all the same. */
  isEnableSelect?(row: Row): unknown;
  onRenderItem?(row: Row): ReactNode;
  isShowSearch?: boolean;
  searchText?: string;
}

declare module '@/platform/router' {
  interface SceneProps {
    SelectList: SelectListProps;
  }
}

/** Lets the user choose several rows of a searchable list. */
export class SelectList extends BaseScreen<SelectListProps> {
  private readonly selection = new RowSelection(this.props);
  private readonly listRef = createRef<CommonList<Row>>();

  override initData() {
    this.selection.setList(this.listRef.current);
  }

  private confirm = () => {
    this.props.chooseBack?.(this.selection.chosen);
    this.close();
  };

  private renderRow = ({ item }: { item: Row }) => {
    const { onRenderItem, showName = '' } = this.props;
    const name = String((item as Readonly<Record<string, unknown>>)[showName] ?? '');
    return (
      <View style={styles.card}>
        <RowMark selection={this.selection} row={item} name={name} />
        <View style={styles.body}>{onRenderItem ? onRenderItem(item) : <Text style={rowTexts.name}>{name}</Text>}</View>
      </View>
    );
  };

  override renderView() {
    const { title, isShowSearch, searchText } = this.props;
    return (
      <View style={styles.screen}>
        <NavBar title={title} />

        <CommonList<Row>
          ref={this.listRef}
          isShowSearch={isShowSearch}
          placeholder={searchText ?? text('components.sel_33')}
          skipsSameSearch
          onFetch={(request) => this.props.onFetch(request)}
          renderItem={this.renderRow}
          createKey={({ item }) => this.selection.keyOf(item)}
        />
        <BottomBar selection={this.selection} onConfirm={this.confirm} />
      </View>
    );
  }
}

interface MarkProps {
  selection: RowSelection;
}

/** The one part of a row that can be touched. It alone is drawn anew when the row is chosen. */
const RowMark = observer(function RowMark({ selection, row, name }: MarkProps & { row: Row; name: string }) {
  const isChosen = computed(() => selection.has(row)).get();
  if (selection.isSelectable(row)) {
    return (
      <Tick
        aria-label={name || undefined}
        isTicked={isChosen}
        style={styles.mark}
        onPress={() => selection.toggle(row)}
      />
    );
  }
  return (
    <OnceTouch role="checkbox" aria-checked={isChosen} aria-label={name || undefined} disable style={styles.mark}>
      <Image source={Images.home.tip_icon} resizeMode="contain" style={styles.icon} />
    </OnceTouch>
  );
});

const BottomBar = observer(function BottomBar({ selection, onConfirm }: MarkProps & { onConfirm: () => void }) {
  return (
    <View style={styles.bar}>
      <Tick
        label={text('components.sel_155')}
        isTicked={selection.isAll}
        style={styles.all}
        onPress={selection.toggleAll}
      />
      <View style={styles.confirm}>
        <CommonButton type="main" text={text('components.ban_274')} buttonStyle={styles.button} onClick={onConfirm} />
      </View>
    </View>
  );
});

const styles = StylesUtil.create({
  screen: { flex: 1 },
  card: { flexDirection: 'row', marginTop: 8, borderRadius: 12, backgroundColor: Colors.card },
  mark: { minWidth: 48, minHeight: 52, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 20, height: 20 },
  body: { flex: 1, justifyContent: 'center', paddingVertical: 12, paddingRight: 12 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: Colors.card,
  },
  all: { paddingHorizontal: 14 },
  confirm: { flexDirection: 'row', width: 140 },
  button: { borderRadius: 8 },
});
