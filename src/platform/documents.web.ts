import { openInBrowser } from './browser';

/** The browser fetches it by itself. */
export const fetchDocument = async (url: string) => () => openInBrowser(url);
