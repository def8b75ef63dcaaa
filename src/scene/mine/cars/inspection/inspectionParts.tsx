/*
 * Gives the recording screen and the screen of a recorded inspection one look and one wording.
 * `VehicleItem` draws a row whose right end is left to the caller, pills in one case and an icon
 * with a word in the other, and `Section` draws a titled card around whatever it is given.
 */
import type { ReactNode } from 'react';
import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { CarEvaluateTypeEnum } from '@/config/enums/inspection';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Toast } from '@/platform/toast';
import type { InspectionItem } from '@/services/bill/consignment';
import { getImageUrl, ImageFileType } from '@/services/files';

/**
 * Any type but `ZhuangChe` gets the second title.
 */
export const titleOf = (type: CarEvaluateTypeEnum) =>
  text(type === CarEvaluateTypeEnum.ZhuangChe ? 'manage.veh_98' : 'manage.veh_99');

export const statusText = (isNormal: boolean) => text(isNormal ? 'manage.veh_48' : 'manage.veh_56');

/** One thing that is looked at, and at the right how it was found. A tap tells a name that is cut off. */
export const VehicleItem = ({ item: { name, ico }, children }: { item: InspectionItem; children: ReactNode }) => (
  <View style={[styles.card, styles.item]}>
    {!!ico && <Image source={{ uri: getImageUrl(ImageFileType.Normal, ico, 'view') }} style={styles.icon} />}
    <OnceTouch style={styles.name} onPress={() => name && Toast.info(name)}>
      <Text numberOfLines={1} style={styles.text}>
        {name}
      </Text>
    </OnceTouch>
    {children}
  </View>
);

/**
 * Takes the key of a title and looks the words up itself, so callers pass 'manage.veh_68' and not
 * a translated text.
 */
export const Section = ({ title, children }: { title: TextKey; children: ReactNode }) => (
  <View style={styles.card}>
    <Text role="heading" style={[styles.text, styles.title]}>
      {text(title)}
    </Text>
    {children}
  </View>
);

/**
 * `name` takes the width that the icon and the children leave, so a long name is what gets cut.
 * `overflow` clips the children to the rounded corners.
 */
const styles = StylesUtil.create({
  card: { marginTop: 8, borderRadius: 12, overflow: 'hidden', backgroundColor: Colors.card },
  item: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  icon: { width: 25, height: 25 },
  name: { flex: 1, justifyContent: 'center', minHeight: 52 },
  text: { fontSize: 15, color: Colors.text },
  title: { paddingHorizontal: 12, paddingTop: 14, fontWeight: '600' },
});
