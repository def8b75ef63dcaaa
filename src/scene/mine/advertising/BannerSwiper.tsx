/*
 * Turns advertisements into pressable pictures, hands them to the carousel, and sends a press to
 * where its link leads.
 */
import { Image } from 'expo-image';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StartPage } from '@/config/settings/StartPage';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import type { Advertisement } from '@/services/auth/advertisement';
import { getImageUrl, ImageFileType } from '@/services/files';
import { Carousel } from './Carousel';

/** A link leads to a web page or, when it begins with "native", into the app. Either opens above the main tabs. */
export function followLink(link: string | undefined): void {
  // An advertisement without a link does nothing, and does not end the start page either.
  if (!link) return;
  StartPage.leave();
  const address = link.replace(/https?:\/\//, '');
  if (!address.startsWith('native')) Actions.open('ADWebview', { url: link });
  else if (address.split('.')[1] === 'public') Actions.open('ScramPublic');
}

interface BannerSwiperProps {
  /**
   * Each imgId serves as a React key, so it must occur only once.
   */
  imageArray: readonly Advertisement[];
  /** How long each picture stands. */
  seconds?: number;
  style: StyleProp<ViewStyle>;
}

/** Advertisements, one after the other. */
export function BannerSwiper({ imageArray, seconds = 0.8, style }: BannerSwiperProps) {
  // Returning nothing, not an empty box, also spares the margins and background in the caller's
  // style.
  if (imageArray.length === 0) return null;
  const pages = imageArray.map(({ imgId, imgPaht }) => (
    <OnceTouch
      key={imgId}
      aria-label={text('mine.advertisement')}
      activeOpacity={1}
      style={styles.fill}
      onPress={() => followLink(imgPaht)}
    >
      <Image
        source={{ uri: getImageUrl(ImageFileType.NoToken, imgId), headers: { isapp: 'true' } }}
        contentFit="fill"
        style={styles.fill}
      />
    </OnceTouch>
  ));
  return <Carousel pages={pages} seconds={seconds} style={style} />;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
