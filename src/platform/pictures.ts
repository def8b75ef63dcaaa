import type { ImageRequireSource } from 'react-native';

/** Pictures of the build, by name. The phone picks the file that suits its screen. */
export const pictures = <Key extends string>(sources: Record<Key, ImageRequireSource>) => sources;
