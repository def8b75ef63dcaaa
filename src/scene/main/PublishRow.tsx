/*
 * Draws one wide entry of the publish menu as a touchable row, with its picture, its two lines of
 * text, its arrow and its press handler all taken from the current template.
 */
import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';
import { UITemplateFactory, type PublishItem } from '@/stores/shell/UITemplateFactory';

/** An entry of the publish menu, as the look of the app draws it. */
export function PublishRow({ item }: { item: PublishItem }) {
  // One lookup yields both the looks and the press handler, so the row itself knows nothing of
  // where an item leads.
  const { title, remark, img, color, arrow, onPress } = UITemplateFactory.getUITemplate().getPublichItem(item);
  return (
    <OnceTouch style={[styles.row, { backgroundColor: color }]} onPress={onPress}>
      <Image source={img} resizeMode="contain" style={styles.picture} />
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.remark}>{remark}</Text>
      </View>
      <Image source={arrow} resizeMode="contain" style={styles.arrow} />
    </OnceTouch>
  );
}

/**
 * Both pictures have fixed widths and texts takes what is left between them, so a long remark
 * wraps instead of pushing the arrow out.
 */
const styles = StylesUtil.create({
  row: {
    width: '100%',
    marginBottom: 20,
    paddingHorizontal: 12,
    paddingVertical: 15,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 12,
  },
  picture: { width: 52, height: 52 },
  texts: { flex: 1, marginHorizontal: 12 },
  title: { fontSize: 15, fontWeight: '700', color: Colors.text },
  remark: { marginTop: 5, fontSize: 12, lineHeight: 17, color: Colors.dimText },
  arrow: { width: 16, height: 16 },
});
