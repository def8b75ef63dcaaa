import type { GallerySection } from './section';
import { emptyViews, navBars } from './sections/frames';
import { formRows } from './sections/formRows';
import { longForm } from './sections/longForm';
import { messages, modals } from './sections/modals';
import { pages, pickers } from './sections/pickers';
import { times } from './sections/times';

export const sections: readonly GallerySection[] = [
  navBars,
  emptyViews,
  modals,
  messages,
  times,
  pickers,
  pages,
  formRows,
  longForm,
];
