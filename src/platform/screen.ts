import { Dimensions, PixelRatio } from 'react-native';

/** The width that lengths are designed for. */
const DESIGN_WIDTH = 375;
/** Wider windows (tablets, browsers) show the app in a column of this width, not larger. */
export const MAX_WIDTH = 480;

export const screenWidth = () => Math.min(Dimensions.get('window').width, MAX_WIDTH);

/** A length of the design on this screen. It stays the same when the phone is turned. */
export const px2dp = (length: number) =>
  PixelRatio.roundToNearestPixel((length * Math.min(screenWidth(), Dimensions.get('window').height)) / DESIGN_WIDTH);

/** A font size of the design on this screen. */
export const px2sp = px2dp;
