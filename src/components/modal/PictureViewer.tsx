import { useEffect, useState } from 'react';
import {
  ActivityIndicator,
  Dimensions,
  Image,
  PanResponder,
  StyleSheet,
  View,
  type GestureResponderEvent,
  type ImageSourcePropType,
} from 'react-native';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';

const MAX_SCALE = 5;
/** How far a double tap brings the picture near. */
const NEAR = 2.5;
/** Milliseconds in which a second tap makes a double one. */
const DOUBLE_TAP = 220;

const between = (least: number, value: number, most: number) => Math.min(most, Math.max(least, value));

/** How near the picture is, and how far it has been moved. */
const WHOLE = { scale: 1, x: 0, y: 0 };
type Zoom = typeof WHOLE;

/** Moves and scales a picture under one or two fingers. */
class PictureGestures {
  private now = WHOLE;
  private start = { ...this.now, spread: 0 };
  private tap?: ReturnType<typeof setTimeout>;

  constructor(
    private readonly onTap: () => void,
    private readonly onZoom: (zoom: Zoom) => void,
  ) {}

  readonly handlers = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: (event) => this.begin(event),
    onPanResponderMove: (event, { dx, dy }) => {
      const spread = spreadOf(event);
      if (spread > 0 !== this.start.spread > 0) return this.begin(event, dx, dy);
      const { scale, x, y } = this.start;
      if (spread > 0) this.show({ ...this.now, scale: (scale * spread) / this.start.spread });
      else this.show({ ...this.now, x: x + dx, y: y + dy });
    },
    onPanResponderRelease: (_, { dx, dy }) => {
      if (Math.hypot(dx, dy) < 8 && this.start.spread === 0) this.press();
    },
  }).panHandlers;

  /** A waiting tap must not close what has taken this picture's place. */
  stop = () => clearTimeout(this.tap);

  /** A finger more or less begins a new movement; what the last one covered is behind it. */
  private begin(event: GestureResponderEvent, dx = 0, dy = 0) {
    this.start = { scale: this.now.scale, x: this.now.x - dx, y: this.now.y - dy, spread: spreadOf(event) };
  }

  private press() {
    if (this.tap === undefined) {
      this.tap = setTimeout(() => {
        this.tap = undefined;
        this.onTap();
      }, DOUBLE_TAP);
      return;
    }
    clearTimeout(this.tap);
    this.tap = undefined;
    this.show({ x: 0, y: 0, scale: this.now.scale > 1 ? 1 : NEAR });
  }

  private show(wanted: Zoom) {
    const { width, height } = Dimensions.get('window');
    const scale = between(1, wanted.scale, MAX_SCALE);
    const room = (length: number) => (length * (scale - 1)) / 2;
    const x = between(-room(width), wanted.x, room(width));
    const y = between(-room(height), wanted.y, room(height));
    this.now = { scale, x, y };
    this.onZoom(this.now);
  }
}

/** The distance between two fingers; 0 for a single one. */
function spreadOf({ nativeEvent: { touches } }: GestureResponderEvent): number {
  const [one, other] = touches;
  return one && other ? Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY) : 0;
}

interface PictureViewerProps {
  source: ImageSourcePropType;
  onTap: () => void;
}

/** One picture that two fingers, or a double tap, bring near. */
export function PictureViewer({ source, onTap }: PictureViewerProps) {
  const [{ scale, x, y }, setZoom] = useState(WHOLE);
  const [gestures] = useState(() => new PictureGestures(onTap, setZoom));
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  useEffect(() => gestures.stop, [gestures]);
  return (
    <View
      role="button"
      aria-label={text('components.tip_19')}
      aria-busy={state === 'loading'}
      style={styles.screen}
      {...gestures.handlers}
    >
      <Image
        source={state === 'failed' ? Images.newbroker.http_no_data : source}
        resizeMode={state === 'failed' ? 'center' : 'contain'}
        onLoad={() => setState((now) => (now === 'failed' ? now : 'shown'))}
        onError={() => setState('failed')}
        style={[styles.picture, { transform: [{ translateX: x }, { translateY: y }, { scale }] }]}
      />
      {state === 'loading' && <ActivityIndicator color={Colors.white} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
  picture: { position: 'absolute', width: '100%', height: '100%' },
});
