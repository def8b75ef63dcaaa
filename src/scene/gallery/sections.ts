import type { GallerySection } from './section';

export const sections: readonly GallerySection[] = [];
