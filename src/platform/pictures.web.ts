import { PixelRatio, type ImageRequireSource } from 'react-native';

const density = Math.min(Math.ceil(PixelRatio.get()), 3);

/** Pictures of the build, by name. The browser is given the plain file only, so a fine screen is pointed to the sharper one. */
export function pictures<Key extends string>(sources: Record<Key, ImageRequireSource>) {
  if (density > 1) {
    for (const source of Object.values<unknown>(sources) as { uri: string }[]) {
      // Names that share a file share this object too.
      source.uri = source.uri.replace(/(@\dx)?(\.\w+)$/, `@${density}x$2`);
    }
  }
  return sources;
}
