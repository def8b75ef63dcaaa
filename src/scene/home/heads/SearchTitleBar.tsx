import { Text, View } from 'react-native';
import { ListSearchBox } from 'kiv-app-basic-module/ListSearchBox';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { MessageBell } from '@/components/MessageBell';
import { Colors } from '@/platform/colors';
import { useInsets } from '@/platform/insets';

interface SearchTitleBarProps {
  title: string;
  /** Without it there is nothing to search, and no box. */
  searchCallBack?: (text: string) => void;
}

/** The top of a list in the second look: its title, a search box and the bell. */
export function SearchTitleBar({ title, searchCallBack }: SearchTitleBarProps) {
  const { top } = useInsets();
  return (
    <View style={[styles.bar, { marginTop: top }]}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <View style={styles.box}>
        {searchCallBack && (
          <ListSearchBox placeholder="请输入关键字进行搜索" maxLength={null} search={searchCallBack} />
        )}
      </View>
      <MessageBell />
    </View>
  );
}

const styles = StylesUtil.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingLeft: 16, paddingRight: 4, paddingVertical: 6 },
  title: { fontSize: 18, fontWeight: 'bold', color: Colors.text },
  box: { flex: 1, marginLeft: 12 },
});
