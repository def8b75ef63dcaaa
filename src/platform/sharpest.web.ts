import { PixelRatio, type ImageRequireSource } from 'react-native';

const density = Math.min(Math.ceil(PixelRatio.get()), 3);

/** The browser is given the plain file of a picture only, so a fine screen is pointed to the sharper one. */
export function sharpest(source: ImageRequireSource & { uri: string }) {
  // All who show the picture share this object.
  if (density > 1) source.uri = source.uri.replace(/(@\dx)?(\.\w+)$/, `@${density}x$2`);
  return source;
}
