/*
 * Gathers the separate sample sections into the one list that the gallery draws its tabs and its
 * page from. It holds no logic of its own.
 */
import type { GallerySection } from './section';
import { billCards, orderCards } from './sections/businessCards';
import { buttons } from './sections/buttons';
import { cards } from './sections/cards';
import { emptyViews, navBars } from './sections/frames';
import { formRows } from './sections/formRows';
import { freightForm } from './sections/freightForm';
import { emptyLists, formPages, lists, tabPages } from './sections/lists';
import { listHeads } from './sections/listHeads';
import { longForm } from './sections/longForm';
import { messageDetail } from './sections/messageDetail';
import { messages, modals } from './sections/modals';
import { pages, pickers } from './sections/pickers';
import { orderForms } from './sections/orderForms';
import { payCenter } from './sections/payCenter';
import { photos } from './sections/photos';
import { recognition } from './sections/recognition';
import { pictures } from './sections/pictures';
import { times } from './sections/times';

/**
 * The order here is the order of the tabs and of the page. A new section appears only once it is
 * added to this list, and its title must differ from the others, since the gallery tells sections
 * apart by title alone.
 */
export const sections: readonly GallerySection[] = [
  navBars,
  emptyViews,
  modals,
  messages,
  times,
  pickers,
  pages,
  buttons,
  cards,
  orderCards,
  billCards,
  messageDetail,
  listHeads,
  lists,
  emptyLists,
  tabPages,
  formPages,
  formRows,
  photos,
  recognition,
  payCenter,
  orderForms,
  freightForm,
  pictures,
  longForm,
];
