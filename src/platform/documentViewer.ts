import { openInBrowser } from './browser';

export interface StoredDocument {
  readonly url: string;
  readonly fileName: string;
  /** "pdf", "doc", "docx" or "xls". */
  readonly fileType: string;
}

/** Opens a document with whatever the phone shows such files in; the system's browser knows. */
export const viewDocument = ({ url }: StoredDocument): Promise<void> => openInBrowser(url);
