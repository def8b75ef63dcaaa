import { useEffect, useState, type Ref } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { MapChannel } from '@/config/enums/maps';
import { getBaiduMapConfigData, getHeldMapKey } from '@/config/settings/mapKey';
import { text } from '@/i18n/TranslateFactory';
import { ApiUrlSettings } from '@/network/serviceConfig';
import { BuildConfig } from '@/platform/buildSettings';
import type { MapKeys } from '@/services/bill/consignment';
import { Editable } from '../Editable';
import { PageFailed } from '../PageFailed';
import { GeneralWebView } from '../web/GeneralWebView';
import type { PageHandle } from '../web/page';
import { readMapMessage, type MapPlace } from './addressHelpers';

interface PlaceMapProps {
  /** `postMessage` shows a region, in the words of `filterAddress`. */
  ref?: Ref<PageHandle>;
  /** The page can be told of its region from now on. */
  onLoad: () => void;
  onPlace: (place: MapPlace) => void;
  /** The keyboard has come up for the page's own search box, or has gone: it needs the room. */
  onKeyboard?: (isUp: boolean) => void;
}

function addressOf({ webKey, webSecret }: MapKeys): string {
  const [ak, sk] = [webKey, webSecret].map((key) => encodeURIComponent(key ?? ''));
  const page = BuildConfig.mapChannel === MapChannel.baidu ? `Index.html?ak=${ak}` : `GDIndex.html?ak=${ak}&sk=${sk}`;
  return `${ApiUrlSettings.WEB_API}/baiduMap/${page}`;
}

/** Null when the keys can't be had. One of the two pages needs no secret, and makes do with the key that is held. */
async function findPage(): Promise<string | null> {
  const keys = await getBaiduMapConfigData();
  if (keys) return addressOf(keys);
  const webKey = getHeldMapKey();
  return webKey && BuildConfig.mapChannel === MapChannel.baidu ? addressOf({ webKey }) : null;
}

/** The server's map page, on which the user picks a place. */
export function PlaceMap({ ref, onLoad, onPlace, onKeyboard }: PlaceMapProps) {
  const [url, setUrl] = useState<string | null>('');
  const [isTyping, setTyping] = useState(false);
  const [hasKeyboard, setKeyboard] = useState(false);

  const getAK = () => findPage().then(setUrl);

  useEffect(() => {
    void getAK();
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', () => setKeyboard(true)),
      Keyboard.addListener('keyboardDidHide', () => setKeyboard(false)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);
  useEffect(() => onKeyboard?.(isTyping && hasKeyboard), [onKeyboard, isTyping, hasKeyboard]);

  const hear = (message: string) => {
    const told = readMapMessage(message);
    if (told.isTyping !== undefined) setTyping(told.isTyping);
    if (told.place) onPlace(told.place);
  };
  return (
    <Editable style={styles.map}>
      {url === null ? (
        <PageFailed onRetry={getAK} />
      ) : (
        <GeneralWebView
          ref={ref}
          url={url}
          title={text('source.upd_166')}
          showTitleBar={false}
          onLoad={onLoad}
          onMessage={({ nativeEvent }) => hear(nativeEvent.data)}
        />
      )}
    </Editable>
  );
}

const styles = StyleSheet.create({ map: { flex: 1, justifyContent: 'center', overflow: 'hidden' } });
