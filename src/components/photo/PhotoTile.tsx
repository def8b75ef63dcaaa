import { observer } from 'mobx-react';
import {
  ActivityIndicator,
  Image,
  StyleSheet,
  Text,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
} from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Loads } from '@/network/Loads';
import { Colors } from '@/platform/colors';
import { px2dp, screenWidth } from '@/platform/screen';
import { Toast } from '@/platform/toast';
import { getImageUrl, ImageFileType } from '@/services/files';
import { enlarge } from '../modal/Modals';
import type { Photo, ImageEntry } from './PhotoSlots';

export interface PhotoTileProps {
  /** What stands in the place; nothing while it is empty. */
  entry?: ImageEntry;
  placeHolderImage?: ImageSourcePropType;
  /** Shown in place of the file itself. */
  icon?: ImageSourcePropType;
  /** Not everybody may see the photo. */
  isCovered?: boolean;
  bottomTitle?: string;
  /** Names the tile where there is no title. */
  label?: string;
  onPress?: () => unknown;
  /** A tap on a photo that could not be sent. */
  onRetry?: (photo: Photo) => unknown;
  onRemove?: () => unknown;
  imageStyle?: StyleProp<ImageStyle>;
  bottomTextStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** The size of a tile of which two stand side by side, with so much room around them. */
export const tileSize = (room: number) => {
  const width = (screenWidth() - px2dp(room)) / 2;
  return { width, height: width / 1.6 };
};

/** The margins of a picture go around its whole tile: the cover and the cross lie on the picture. */
function partMargins(style: ImageStyle): { margins: ImageStyle; look: ImageStyle } {
  const pick = (isMargin: boolean) =>
    Object.fromEntries(Object.entries(style).filter(([key]) => key.startsWith('margin') === isMargin));
  return { margins: pick(true), look: pick(false) };
}

/** A photo taken here is shown from the phone: it need not come back over the network. */
const sourceOf = ({ file, photo }: ImageEntry): ImageSourcePropType => ({
  uri: photo?.file.uri ?? getImageUrl(ImageFileType.Normal, file),
});

/** What a tap on a photo, or on its empty place, does. */
export function pressPhoto(privateTips: string | undefined, entry: ImageEntry | undefined, take?: () => unknown) {
  if (privateTips) {
    return () => {
      // It may be covered only until the settings have come.
      Loads.hurry();
      Toast.info(privateTips);
    };
  }
  if (entry) return () => enlarge(sourceOf(entry));
  return take;
}

/** A place for one photo: empty, on its way, waiting for another try, being read, filled or covered. */
export const PhotoTile = observer(function PhotoTile(props: PhotoTileProps) {
  const { entry, isCovered = false, bottomTitle, label, onPress, onRetry, onRemove } = props;
  const photo = entry?.photo;
  // What has not arrived can be taken back even where it is covered.
  const isRemovable = entry && !(isCovered && entry.file);
  const { margins, look } = partMargins({ ...tileSize(80), ...StyleSheet.flatten(props.imageStyle) });
  const shown = entry ? (props.icon ?? sourceOf(entry)) : props.placeHolderImage;
  return (
    <View style={[margins, { width: look.width }]}>
      <OnceTouch
        testID={props.testID}
        aria-label={bottomTitle || label}
        aria-busy={photo?.isSending || photo?.isOcrRequest}
        disable={!onPress}
        onPress={photo?.hasFailed ? () => void onRetry?.(photo) : onPress}
        style={styles.tile}
      >
        <Image
          source={isCovered ? Images.common.sensitive_icon : shown}
          resizeMode="contain"
          style={[styles.picture, look]}
        />
        {!shown && !isCovered && <Text style={styles.nothing}>--</Text>}
        {photo && <Cover photo={photo} />}
      </OnceTouch>
      {isRemovable && onRemove && (
        <OnceTouch
          aria-label={`${text('source.ord_633')}${bottomTitle || label || ''}`}
          onPress={onRemove}
          style={styles.remove}
        >
          <Image source={Images.common.icon_delete} style={styles.cross} />
        </OnceTouch>
      )}
      {!!bottomTitle && (
        <Text numberOfLines={2} style={[styles.title, props.bottomTextStyle]}>
          {bottomTitle}
        </Text>
      )}
    </View>
  );
});

/** Says what is going on with a photo. */
const Cover = observer(function Cover({ photo }: { photo: Photo }) {
  if (photo.hasFailed) {
    return (
      <View style={[styles.cover, styles.failed]}>
        <Text style={styles.state}>{text('components.upload_failed')}</Text>
        <Text style={styles.retry}>{text('components.retry')}</Text>
      </View>
    );
  }
  if (photo.isSending) {
    const percent = Math.round(photo.progress * 100);
    return (
      <View role="progressbar" aria-valuenow={percent} style={styles.cover}>
        <Text style={styles.state}>{`${percent}%`}</Text>
        <View style={styles.way}>
          <View style={[styles.gone, { width: `${percent}%` }]} />
        </View>
      </View>
    );
  }
  if (!photo.isOcrRequest) return null;
  return (
    <View style={styles.cover}>
      <ActivityIndicator color={Colors.white} />
      <Text style={styles.state}>{`${text('components.qox_505')}...`}</Text>
    </View>
  );
});

const styles = StylesUtil.create({
  tile: { borderRadius: 8, overflow: 'hidden' },
  picture: { backgroundColor: Colors.page },
  nothing: { position: 'absolute', alignSelf: 'center', top: '40%', fontSize: 15, color: Colors.faintText },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
  failed: { borderWidth: 2, borderColor: Colors.warning, borderRadius: 8 },
  retry: {
    paddingHorizontal: 20,
    paddingVertical: 6,
    borderRadius: 18,
    overflow: 'hidden',
    fontSize: 15,
    fontWeight: '600',
    color: Colors.white,
    backgroundColor: Colors.warning,
  },
  state: { fontSize: 15, fontWeight: '600', color: Colors.white },
  way: { width: '70%', height: 4, borderRadius: 2, backgroundColor: 'rgba(255,255,255,0.4)', overflow: 'hidden' },
  gone: { height: 4, backgroundColor: Colors.card },
  remove: { position: 'absolute', top: 0, right: 0, width: 44, height: 44, alignItems: 'flex-end', padding: 4 },
  cross: { width: 22, height: 22 },
  title: { marginTop: 6, fontSize: 13, lineHeight: 18, color: Colors.dimText, textAlign: 'center' },
});
