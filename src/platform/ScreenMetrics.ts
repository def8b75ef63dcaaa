import { Dimensions, PixelRatio, Platform, StyleSheet } from 'react-native';
import { screenWidth } from './screen';

export const IS_IOS = Platform.OS === 'ios';
export const IS_ANDROID = Platform.OS === 'android';

/** The window as it was when the app started. */
export const WIDTH = screenWidth();
export const HEIGHT = Dimensions.get('window').height;
export const WIDTH_SCALE = WIDTH / 375;
export const HEIGHT_SCALE = HEIGHT / 667;
export const PIXEL_RATIO = PixelRatio.get();

/** Down to whole points, but not because of the noise behind the second decimal. */
const whole = (length: number) => Math.floor(Number(length.toFixed(2)));

export const normalizeW = (length: number) => whole(WIDTH_SCALE * length);
/** The top bar keeps its 64 points on every screen. */
export const normalizeH = (length: number) => whole(((HEIGHT - 64) / 603) * length);

export function normalizeBorder(width = 1): number {
  if (width === 1) return StyleSheet.hairlineWidth;
  return width / Math.min(Math.max(Math.floor(PIXEL_RATIO), 1), 3);
}

const up = (length: number) => {
  if (length >= 1) return Math.ceil(length);
  return IS_ANDROID ? 1 : 0.5;
};

/** Lengths of a canvas of 750 by 1334 pixels. */
export const autoWidth = (pixels: number) => up((pixels * WIDTH) / 750);
export const autoHeight = (pixels: number) => up((pixels * HEIGHT) / 1334);
/** Font sizes of the same canvas. */
export const scaleSize = (pixels: number) => Math.round(pixels * Math.min(WIDTH_SCALE, HEIGHT_SCALE) + 0.5) / 2 + 1;

/** Screens take their colours from `Colors`. */
export const COLORS = {
  white: '#FFFFFF',
  blue: '#008cee',
  blue1: '#2ea7e0',
  blue2: '#4bcadb',
  yellow: '#dab866',
  gray: '#4c4c4c',
  gray1: '#8d8d8d',
  gray2: '#dadada',
  gray3: '#f2f2f2',
  orange: '#ff7200',
  orange1: '#FEE6D3',
} as const;

export const FONTS = { title: 18, contentTitle: 16, content: 13, label: 12 } as const;

export const CONTAINER = {
  flex: 1,
  width: WIDTH,
  height: HEIGHT,
  flexDirection: 'column',
  justifyContent: 'flex-start',
  backgroundColor: '#F1F2F3',
} as const;

const text = (color: string, fontSize: number) => ({ color, fontSize, backgroundColor: 'transparent' });

export const TEXT = {
  blackTitle: text(COLORS.gray, FONTS.title),
  blackContentTitle: text(COLORS.gray, FONTS.contentTitle),
  blackContent: text(COLORS.gray, FONTS.content),
  blackLabel: text(COLORS.gray, FONTS.label),
  grayTitle: text(COLORS.gray1, FONTS.title),
  grayContentTitle: text(COLORS.gray1, FONTS.contentTitle),
  grayContent: text(COLORS.gray1, FONTS.content),
  grayLabel: text(COLORS.gray1, FONTS.label),
  blueTitle: text(COLORS.blue1, FONTS.title),
  blueContentTitle: text(COLORS.blue1, FONTS.contentTitle),
  blueContent: text(COLORS.blue1, FONTS.content),
  blueLabel: text(COLORS.blue1, FONTS.label),
  whiteContentTitle: text(COLORS.white, FONTS.contentTitle),
  whiteContent: text(COLORS.white, FONTS.content),
  whiteLabel: text(COLORS.white, FONTS.label),
  orangeContentTitle: text(COLORS.orange, FONTS.contentTitle),
  orangeContent: text(COLORS.orange, FONTS.content),
  orangeLabel: text(COLORS.orange, FONTS.label),
} as const;
