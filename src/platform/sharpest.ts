import type { ImageRequireSource } from 'react-native';

/** The phone picks the file of a picture that suits its screen by itself. */
export const sharpest = (source: ImageRequireSource) => source;
