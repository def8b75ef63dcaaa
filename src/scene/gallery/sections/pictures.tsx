/*
 * Draws the app's picture table on one gallery sheet, each picture above its name. The nested
 * table is first flattened into pairs of name and source, and the sheet then makes one tile of
 * each pair.
 */
import { Image, Text, View, type ImageSourcePropType } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';
import type { GallerySection } from '../section';

/** A phone knows a picture by its number, a browser by its address. */
const isPicture = (value: unknown) => typeof value === 'number' || 'uri' in Object(value);

/**
 * Goes down into groups until it meets pictures. One at the top keeps its bare name, and `loading`
 * within the group `home` comes out as `home.loading`. An empty group adds nothing.
 */
const named = (group: object, prefix = ''): [string, ImageSourcePropType][] =>
  Object.entries(group).flatMap(([name, value]) =>
    isPicture(value) ? [[prefix + name, value]] : named(value, `${name}.`),
  );

export const pictures: GallerySection = {
  title: '图片',
  render: () => (
    <View style={styles.sheet}>
      {named(Images).map(([name, source]) => (
        <View key={name} style={styles.tile}>
          <Image source={source} resizeMode="center" style={styles.picture} />
          <Text style={styles.name}>{name}</Text>
        </View>
      ))}
    </View>
  ),
};

const styles = StylesUtil.create({
  sheet: { flexDirection: 'row', flexWrap: 'wrap', backgroundColor: '#E4E6EB' },
  tile: { width: '25%', padding: 4 },
  picture: { width: '100%', height: 56 },
  name: { fontSize: 9, color: Colors.dimText, textAlign: 'center' },
});
