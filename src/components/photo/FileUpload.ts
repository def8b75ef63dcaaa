import { computed, observable, runInAction } from 'mobx';
import type { LocalFile } from '@/platform/filePart';
import { uploadFile, type UploadOptions } from '@/services/files';
import { sentName } from '../picker/enclosures';

export type UploadTerms = Omit<UploadOptions, 'imagePath' | 'type' | 'name' | 'onProgress'>;

let count = 0;

/** A file of the phone on its way to the file service. After a failure it goes again: nobody has to choose it anew. */
export class FileUpload {
  readonly key = `upload ${++count}`;
  /** Of the stored file. */
  @observable accessor id = '';
  /** The share that has left the phone, up to 1. */
  @observable accessor progress = 0;
  @observable accessor hasFailed = false;

  constructor(
    readonly file: LocalFile,
    private readonly terms: UploadTerms,
  ) {}

  @computed get isSending(): boolean {
    return !this.id && !this.hasFailed;
  }

  /** Resolves with the id, or with nothing: then it has failed. */
  async send(): Promise<string | undefined> {
    const { uri, type } = this.file;
    const show = (progress: number) =>
      runInAction(() => {
        this.hasFailed = false;
        this.progress = progress;
      });
    show(0);
    const id = await uploadFile({
      ...this.terms,
      imagePath: uri,
      type,
      name: sentName(this.file),
      onProgress: show,
    });
    runInAction(() => {
      this.id = id ?? '';
      this.hasFailed = !id;
    });
    return id;
  }
}
