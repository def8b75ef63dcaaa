import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';

/** The head of a row that shows a car, a ship or a person, with a badge such as the class of a licence. */
export const TaggedName = ({ name, tag }: { name: string | undefined; tag: string | undefined }) => (
  <View style={styles.head}>
    <Text numberOfLines={1} style={styles.name}>
      {name}
    </Text>
    {!!tag && <Text style={styles.tag}>{tag}</Text>}
  </View>
);

const styles = StylesUtil.create({
  head: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: 6 },
  name: { flexShrink: 1, fontSize: 16, fontWeight: '600', color: Colors.text },
  tag: {
    paddingHorizontal: 5,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.theme,
    fontSize: 11,
    color: Colors.theme,
  },
});
