import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';
import { px2dp, px2sp } from '@/platform/screen';

type NamedStyles<Sheet> = { [Name in keyof Sheet]: ViewStyle | TextStyle | ImageStyle };

/** These numbers are no lengths, or are meant as they stand. */
const UNSCALED = /^(flex.*|opacity|zIndex|elevation|fontWeight|aspectRatio|scale.*|shadowOpacity)$|border/i;

function scale(key: string, value: unknown): unknown {
  if (Array.isArray(value)) return value.map((item) => scale(key, item));
  if (typeof value === 'object' && value !== null) return scaleAll(value);
  if (typeof value !== 'number') return value;
  if (key === 'fontSize') return px2sp(value);
  // A size in screen units is written as a negative one.
  if (value < 0 && (key === 'width' || key === 'height')) return -value;
  return UNSCALED.test(key) || value === StyleSheet.hairlineWidth ? value : px2dp(value);
}

const scaleAll = (styles: object) =>
  Object.fromEntries(Object.entries(styles).map(([key, value]) => [key, scale(key, value)]));

/** Style sheets written in the units of the design. */
export class StylesUtil {
  static create<Sheet extends NamedStyles<Sheet>>(styles: Sheet & NamedStyles<Sheet>): Sheet {
    return StyleSheet.create(scaleAll(styles) as Sheet);
  }
}
