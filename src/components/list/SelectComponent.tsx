import { use, useRef, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { CommonUtil } from '@/config/CommonUtil';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Toast } from '@/platform/toast';
import { NavBar } from '../NavBar';
import { closeScene, OpeningContext } from '../opening';
import { RowCard, rowTexts } from './RowCard';
import { TabPagedList, type PagedList, type PagedListHandle } from './TabPagedList';

interface SelectComponentProps<Row extends object> extends Pick<PagedList<Row>, 'requestApi' | 'pageSize'> {
  title: TextKey;
  placeholder?: TextKey;
  /** At the keyboard's search key, if not told. */
  searches?: 'while typing' | 'never';
  /** What stands inside a row's card. */
  renderItem: (row: Row) => ReactNode;
  /** Receives the row that was tapped; the scene closes by itself. */
  chooseBack?: (row: Row) => unknown;
  /** Why a row can't be chosen: the user is told, and the scene stays. */
  whyNot?: (row: Row) => TextKey | false;
  /** A button at the right of the navigation bar. */
  rightTitle?: TextKey | false;
  rightPress?: (onRefresh: () => void) => unknown;
}

/** A scene on which the user searches a list of the server, and chooses one of its rows. */
export function SelectComponent<Row extends object>(props: SelectComponentProps<Row>) {
  const { title, placeholder = 'manage.inv_36', rightTitle, pageSize = CommonUtil.PAGE_SIZE_TWENTY } = props;
  const opening = use(OpeningContext);
  const list = useRef<PagedListHandle>(null);
  const choose = (row: Row) => {
    const refusal = props.whyNot?.(row);
    if (refusal) return void Toast.info(text(refusal));
    closeScene(opening);
    props.chooseBack?.(row);
  };
  return (
    <View style={styles.scene}>
      <NavBar
        title={text(title)}
        rightTitle={rightTitle ? text(rightTitle) : undefined}
        onRight={() => props.rightPress?.(() => list.current?.onRefresh())}
      />
      <TabPagedList<Row>
        ref={list}
        placeholder={text(placeholder)}
        isShowSearch={props.searches !== 'never'}
        changeText={props.searches === 'while typing' ? (words) => list.current?.search(words) : undefined}
        pageSize={pageSize}
        requestApi={props.requestApi}
        renderItem={(row) => <RowCard onPress={() => choose(row)}>{props.renderItem(row)}</RowCard>}
      />
    </View>
  );
}

/** The usual content of a row: a name, and a word about it at the right. */
export const SelectName = ({ name, aside }: { name: string | undefined; aside?: string }) => (
  <View style={styles.line}>
    <Text numberOfLines={2} style={[rowTexts.name, styles.name]}>
      {name}
    </Text>
    {!!aside && <Text style={styles.aside}>{aside}</Text>}
  </View>
);

const styles = StylesUtil.create({
  scene: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
  aside: { fontSize: 13, color: Colors.faintText },
});
