import { View } from 'react-native';
import { ListSearchBox, type ListSearchBoxProps } from 'kiv-app-basic-module/ListSearchBox';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';

/** A search box on a strip of its own, across the page. */
export const PageSearchBar = (props: Omit<ListSearchBoxProps, 'containerStyle'>) => (
  <View style={styles.strip}>
    <ListSearchBox {...props} containerStyle={styles.box} />
  </View>
);

const styles = StylesUtil.create({
  strip: { paddingHorizontal: 15, paddingVertical: 8, backgroundColor: Colors.card },
  box: { backgroundColor: Colors.page },
});
