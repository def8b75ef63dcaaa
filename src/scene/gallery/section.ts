import type { ReactNode } from 'react';

/** One subject of the gallery: controls in all their states. */
export interface GallerySection {
  readonly title: string;
  readonly render: () => ReactNode;
}
