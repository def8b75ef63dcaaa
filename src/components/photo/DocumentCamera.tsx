import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { text } from '@/i18n/TranslateFactory';
import { CameraPreview, type CameraHandle } from '@/platform/camera';
import { Colors } from '@/platform/colors';
import type { LocalFile } from '@/platform/filePart';
import { useInsets } from '@/platform/insets';
import { Overlays } from '@/platform/overlays';
import { pickPhoto, shrinkPhoto, type Cut, type PhotoOptions, type Size } from '@/platform/photos';
import { px2dp, screenWidth } from '@/platform/screen';
import { CameraMantleType } from './CameraMantleType';
import { frameOf, outlines, partInside, placeOutline, type Outline } from './outlines';

/** What is photographed. */
export interface Subject {
  readonly title?: string;
  readonly cameraMantleType?: CameraMantleType;
}

/** Milliseconds. A camera that another app holds says nothing. */
const LONGEST_START = 8000;

interface DocumentCameraProps extends Subject {
  /** Receives the address of the picture, and which part of it is the document. */
  onTake: (picture: string, cut: Cut) => Promise<void>;
  onCancel: () => void;
  onFail: () => void;
}

/** The camera on the whole screen, with the outline of the document over its preview. */
function DocumentCamera(props: DocumentCameraProps) {
  const { title, cameraMantleType = CameraMantleType.General, onTake, onCancel, onFail } = props;
  const camera = useRef<CameraHandle>(null);
  const [isReady, setReady] = useState(false);
  const [isLit, setLit] = useState(false);
  const { top } = useInsets();
  const height = useWindowDimensions().height - top;
  const isWide = screenWidth() > height;
  const outline = outlines[cameraMantleType];
  const frame = frameOf({ width: screenWidth(), height }, px2dp(isWide ? 96 : 220));

  const giveUp = useEffectEvent(onFail);
  useEffect(() => {
    if (isReady) return;
    const timer = setTimeout(giveUp, LONGEST_START);
    return () => clearTimeout(timer);
  }, [isReady]);

  const take = () =>
    camera
      .current!.takePicture()
      .then((picture) => onTake(picture, (size) => partInside(outline, frame, size)), onFail);
  return (
    <View style={[styles.screen, isWide && styles.wide, { paddingTop: top }]}>
      <View style={[styles.frame, frame]}>
        <CameraPreview ref={camera} isLit={isLit} onReady={() => setReady(true)} onFail={onFail} />
        <Mask outline={outline} frame={frame} />
      </View>
      <View style={styles.panel}>
        <Text style={styles.title}>{title}</Text>
        <View style={[styles.buttons, isWide && styles.stacked]}>
          <OnceTouch onPress={onCancel} style={styles.side}>
            <Text style={styles.text}>{text('components.ban_275')}</Text>
          </OnceTouch>
          <OnceTouch aria-label={text('components.qox_22')} disable={!isReady} onPress={take} style={styles.shutter}>
            <View style={[styles.button, !isReady && styles.waiting]} />
          </OnceTouch>
          <OnceTouch
            role="switch"
            aria-checked={isLit}
            onceTouchTime={0}
            onPress={() => setLit(!isLit)}
            style={styles.side}
          >
            <Text style={[styles.text, isLit && styles.lit]}>{text('components.camera_light')}</Text>
          </OnceTouch>
        </View>
      </View>
    </View>
  );
}

/** Darkens what lies beside the document. */
function Mask({ outline, frame }: { outline: Outline; frame: Size }) {
  const { x, y, width, height } = placeOutline(outline, frame);
  return (
    <Svg {...frame} pointerEvents="none" style={StyleSheet.absoluteFill}>
      <Path
        d={`M0 0h${frame.width}v${frame.height}H0zM${x} ${y}v${height}h${width}v${-height}z`}
        fill="rgba(0,0,0,0.5)"
      />
      <Rect x={x} y={y} width={width} height={height} rx={10} stroke={Colors.white} strokeWidth={3} fill="none" />
      {outline.sign && (
        <Path
          d={outline.sign}
          transform={`translate(${x} ${y}) scale(${width / 100})`}
          stroke="rgba(255,255,255,0.7)"
          strokeWidth={0.6}
          fill="none"
        />
      )}
    </Svg>
  );
}

/**
 * Has a document photographed inside the app: a phone short of memory closes apps that wait behind its own camera. That
 * one is asked when the preview doesn't come up.
 */
export const photographDocument = (options: PhotoOptions, subject: Subject): Promise<LocalFile | undefined> =>
  new Promise((resolve) => {
    const end = (photo?: LocalFile | Promise<LocalFile | undefined>) => {
      overlay.hide();
      resolve(photo);
    };
    const keep = async (picture: string, cut: Cut): Promise<LocalFile> => ({
      uri: await shrinkPhoto(picture, options, cut),
      type: 'image/jpeg',
      name: 'photo.jpg',
    });
    const overlay = Overlays.show(
      <DocumentCamera
        {...subject}
        onTake={async (picture, cut) => {
          const photo = keep(picture, cut);
          await Promise.allSettled([photo]);
          end(photo);
        }}
        onCancel={() => end()}
        // A camera that is left while it takes a picture fails, too.
        onFail={() => overlay.isShown && end(pickPhoto('camera', options))}
      />,
      { onDismiss: () => end() },
    );
  });

const styles = StylesUtil.create({
  screen: { width: '100%', height: '100%', backgroundColor: '#000' },
  wide: { flexDirection: 'row' },
  frame: { alignSelf: 'center', overflow: 'hidden' },
  panel: { flex: 1 },
  title: { marginTop: 20, fontSize: 17, color: Colors.white, textAlign: 'center' },
  buttons: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
  stacked: { flexDirection: 'column' },
  side: { minWidth: 72, minHeight: 56, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 16, color: Colors.white },
  lit: { color: Colors.theme, fontWeight: '600' },
  shutter: { width: 84, height: 84, padding: 6, borderWidth: 4, borderRadius: 84, borderColor: Colors.white },
  button: { flex: 1, borderRadius: 84, backgroundColor: Colors.card },
  waiting: { opacity: 0.4 },
});
