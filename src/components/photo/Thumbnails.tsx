import { Image, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';
import { getImageUrl, ImageFileType } from '@/services/files';
import { enlarge } from '../modal/Modals';

interface ThumbnailsProps {
  /** Of stored pictures. */
  ids: readonly string[];
  /** What they show, for those who hear the screen. */
  name: string | undefined;
  /** The size in which they are loaded. */
  size?: 'icon' | 'view';
}

/** Small pictures side by side; a tap shows one whole. */
export const Thumbnails = ({ ids, name = '', size = 'icon' }: ThumbnailsProps) =>
  ids.length > 0 && (
    <View style={styles.row}>
      {ids.map((id, index) => (
        <OnceTouch
          key={index}
          aria-label={`${name} ${index + 1}`}
          onPress={() => enlarge(getImageUrl(ImageFileType.Normal, id, 'source'))}
        >
          <Image
            source={{ uri: getImageUrl(ImageFileType.Normal, id, size) }}
            resizeMode="contain"
            style={styles.picture}
          />
        </OnceTouch>
      ))}
    </View>
  );

const styles = StylesUtil.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  picture: { width: 76, height: 76, borderRadius: 6, backgroundColor: Colors.page },
});
