/*
 * Puts a title bar, a search and a paged list together into one scene, with room for a bar along
 * the lower edge. The paged list does the loading; this component keeps a ref to it, through which
 * the search button, the bar's right button and the opener reach it.
 */
import { useImperativeHandle, useRef, type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchHeaderBar } from '@/components/list/SearchHeaderBar';
import { TabPagedList, type PagedList, type PagedListHandle } from '@/components/list/TabPagedList';
import { NavBar } from '@/components/NavBar';
import { CommonUtil } from '@/config/CommonUtil';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';

export interface UnitListProps<Row extends object> extends Pick<
  PagedList<Row>,
  'requestApi' | 'renderItem' | 'keyOf' | 'emptyView' | 'skipsSameSearch'
> {
  title: string | undefined;
  /** A button at the right of the bar. */
  right?: { readonly text: TextKey; readonly onPress: (refresh: () => void) => unknown };
  /** The list's own box, if not told. */
  search?: 'box' | 'button' | 'none';
  placeholder?: TextKey;
  /** Stands along the lower edge. */
  children?: ReactNode;
  ref?: Ref<Pick<PagedListHandle, 'onRefresh'>>;
}

/** A scene that lists cars, drivers, ships or their owners. See `FleetList` and `UnitActionList`. */
export function UnitList<Row extends object>(props: UnitListProps<Row>) {
  // 'box' turns on the paged list's own search, 'button' turns that off and puts a search bar
  // above the list, and 'none' leaves both out. So there is at most one way to search.
  const {
    title,
    right,
    search = 'box',
    placeholder = 'manage.inv_36',
    requestApi,
    renderItem,
    keyOf,
    emptyView,
    ref,
  } = props;
  // The full handle stays in here, as the search needs it; the opener's ref is given onRefresh
  // alone.
  const list = useRef<PagedListHandle>(null);

  // Looks the list up at the time of the call, so it can be handed out before the list is mounted;
  // until then it does nothing.
  const onRefresh = () => list.current?.onRefresh();
  useImperativeHandle(ref, () => ({ onRefresh }));

  return (
    <View style={styles.scene}>
      <NavBar title={title} rightTitle={right && text(right.text)} onRight={() => right?.onPress(onRefresh)} />
      {search === 'button' && (
        <SearchHeaderBar placeholder={text(placeholder)} search={(words) => list.current?.search(words)} />
      )}

      <TabPagedList<Row>
        ref={list}
        pageSize={CommonUtil.PAGE_SIZE_TWENTY}
        isShowSearch={search === 'box'}
        skipsSameSearch={props.skipsSameSearch}
        placeholder={text(placeholder)}
        {...{ requestApi, renderItem, keyOf, emptyView }}
      />
      {props.children}
    </View>
  );
}

const styles = StyleSheet.create({ scene: { flex: 1 } });
