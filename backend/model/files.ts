import type { Document, Documents } from '../documents';

export interface StoredFile extends Document {
  readonly name: string;
  readonly type: string;
  readonly scope: string;
  /** Hexadecimal. */
  readonly data: string;
  /** Account id. Empty for the platform's own files. */
  readonly owner: string;
  /** The enterprise that has taken it off a waybill, and may delete it. */
  readonly leftTo?: string;
}

export const filesOf = (documents: Documents) => documents.collection<StoredFile>('files');
