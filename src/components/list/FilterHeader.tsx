import { useImperativeHandle, useState, type Ref } from 'react';
import { Image, ScrollView, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { OnceTouch, Touch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';
import { useInsets } from '@/platform/insets';
import { px2dp } from '@/platform/screen';
import { useBackKey } from '../hooks';
import { MessageBell } from '../MessageBell';

export interface FilterItem {
  readonly title: string;
  readonly value?: unknown;
}

/** A choice that narrows a list. */
export interface FilterMenu<Item extends FilterItem = FilterItem> {
  /** The item that is chosen at first. */
  readonly selectedIndex: number;
  readonly data: readonly Item[];
}

interface Choice {
  /** Of each menu the title of the chosen item; none of an empty menu. */
  readonly top: readonly (string | undefined)[];
  /** Of each menu the index of the chosen item. */
  readonly subselected: readonly number[];
  /** The open menu. */
  readonly selectedIndex: number | null;
}

/** What the screen does with its header. */
export interface TopMenuHandle<Item extends FilterItem = FilterItem> {
  readonly state: Choice;
  setInitDate(config: readonly FilterMenu<Item>[]): void;
  close(): void;
  onFilterSelect(menu: number, index: number, item: Item): void;
}

interface TopMenuProps<Item extends FilterItem> {
  ref?: Ref<TopMenuHandle<Item>>;
  config: readonly FilterMenu<Item>[];
  style?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  /** The titles are no buttons; the bell still is. */
  disable?: boolean;
  /** Told of the menu that was opened, or of none when it was closed. */
  onTabSelect?: (menu: number | null) => void;
  onSelectMenu?: (menu: number, index: number, item: Item) => void;
}

const initialChoice = (config: readonly FilterMenu[]): Choice => ({
  top: config.map(({ data, selectedIndex }) => data[selectedIndex]?.title),
  subselected: config.map(({ selectedIndex }) => selectedIndex),
  selectedIndex: null,
});

const replaced = <Value,>(list: readonly Value[], at: number, value: Value): readonly Value[] =>
  list.map((old, index) => (index === at ? value : old));

/** The head of a list: what it is narrowed to, and the bell. The screen draws the open menu (`FilterContent`). */
export function TopMenu<Item extends FilterItem>(props: TopMenuProps<Item>) {
  const { ref, config, style, headerStyle, disable = false, onTabSelect, onSelectMenu } = props;
  const { top: statusBar } = useInsets();
  const [state, setState] = useState(() => initialChoice(config));

  const toggle = (menu: number) => {
    const selectedIndex = state.selectedIndex === menu ? null : menu;
    onTabSelect?.(selectedIndex);
    setState({ ...state, selectedIndex });
  };
  useImperativeHandle(ref, () => ({
    state,
    setInitDate: (menus) => setState(initialChoice(menus)),
    close: () => setState((now) => ({ ...now, selectedIndex: null })),
    onFilterSelect(menu, index, item) {
      setState((now) => ({
        top: replaced(now.top, menu, config[menu]?.data[index]?.title ?? item.title),
        subselected: replaced(now.subselected, menu, index),
        selectedIndex: null,
      }));
      onSelectMenu?.(menu, index, item);
    },
  }));

  return (
    <View style={style}>
      <View style={[styles.header, { paddingTop: statusBar }, headerStyle]}>
        {state.top.map((title, menu) => {
          const isOpen = state.selectedIndex === menu;
          return title === undefined ? null : (
            <View key={menu} style={styles.cell}>
              <OnceTouch
                disable={disable}
                onceTouchTime={0}
                aria-expanded={disable ? undefined : isOpen}
                style={styles.title}
                onPress={() => toggle(menu)}
              >
                <Text numberOfLines={1} style={styles.titleText}>
                  {title}
                </Text>
                {!disable && (
                  <Image
                    source={isOpen ? Images.icon_iconfont_down : Images.icon_iconfont_up}
                    resizeMode="contain"
                    style={styles.arrow}
                  />
                )}
              </OnceTouch>
              <MessageBell style={styles.bell} />
            </View>
          );
        })}
      </View>
    </View>
  );
}

interface FilterContentProps<Item extends FilterItem> {
  visible: boolean;
  data: readonly FilterMenu<Item>[];
  /** The open menu. */
  selectedIndex: number | null;
  /** Of each menu the index of the chosen item. */
  subselected: readonly number[];
  onSelect: (menu: number, index: number, item: Item) => void;
  onClose: () => void;
}

/** The open menu of the header, over the dimmed screen. */
export function FilterContent<Item extends FilterItem>({ visible, ...rest }: FilterContentProps<Item>) {
  return visible ? <OpenMenu {...rest} /> : null;
}

function OpenMenu<Item extends FilterItem>(props: Omit<FilterContentProps<Item>, 'visible'>) {
  const { data, selectedIndex, subselected, onSelect, onClose } = props;
  const { top } = useInsets();
  useBackKey(onClose);
  const menu = selectedIndex === null ? undefined : data[selectedIndex];
  return (
    <Touch testID="beside" accessible={false} tabIndex={-1} style={styles.layer} onPress={onClose}>
      {menu && selectedIndex !== null && (
        <ScrollView
          keyboardShouldPersistTaps="handled"
          bounces={false}
          style={[styles.menu, { marginTop: top + px2dp(HEADER) }]}
        >
          {menu.data.map((item, index) => {
            const isChosen = subselected[selectedIndex] === index;
            return (
              <Touch
                key={index}
                role="menuitem"
                aria-selected={isChosen}
                style={({ pressed }) => [styles.item, pressed && styles.pressed]}
                onPress={() => onSelect(selectedIndex, index, item)}
              >
                <Text style={[styles.itemText, isChosen && styles.chosen]}>{item.title}</Text>
              </Touch>
            );
          })}
        </ScrollView>
      )}
    </Touch>
  );
}

const HEADER = 44;

const styles = StylesUtil.create({
  header: { flexDirection: 'row', backgroundColor: Colors.card },
  cell: { flex: 1, height: HEADER, alignItems: 'center', justifyContent: 'center' },
  title: { flexDirection: 'row', alignItems: 'center', height: HEADER, maxWidth: '70%', paddingHorizontal: 12, gap: 6 },
  titleText: { flexShrink: 1, fontSize: 17, fontWeight: 'bold', color: Colors.text },
  arrow: { width: 12, height: 12 },
  bell: { position: 'absolute', right: 4, top: 0 },
  layer: { ...StyleSheet.absoluteFill, zIndex: 1, backgroundColor: Colors.shade },
  menu: { flexGrow: 0, maxHeight: 400, backgroundColor: Colors.card },
  item: { height: 44, alignItems: 'center', justifyContent: 'center', borderBottomWidth: 1, borderColor: Colors.line },
  pressed: { backgroundColor: Colors.page },
  itemText: { fontSize: 15, color: Colors.text },
  chosen: { color: Colors.chosen },
});
