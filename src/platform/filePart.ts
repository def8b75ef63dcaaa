/** A file on the device, as a picker hands it out. */
export interface LocalFile {
  readonly uri: string;
  /** Media type. */
  readonly type: string;
  readonly name: string;
}

/** The phone's own form reads a local file from such a record. */
export const filePart = (file: LocalFile): Promise<Blob> => Promise.resolve(file as unknown as Blob);
