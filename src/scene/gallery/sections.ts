import type { GallerySection } from './section';
import { emptyViews, navBars } from './sections/frames';
import { messages, modals } from './sections/modals';

export const sections: readonly GallerySection[] = [navBars, emptyViews, modals, messages];
