import { observable, observableRef, runInAction } from 'mobx';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import type { LocalFile } from '@/platform/filePart';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { deleteDiskImageFile, getFileId, getImageUrl, ImageFileType } from '@/services/files';
import { OcrDispatcher, type OcrCall, type OcrConfig } from '../document/OcrDispatcher';
import type { Subject } from './DocumentCamera';
import { FileUpload, type UploadTerms } from './FileUpload';
import { takePhoto } from './takePhoto';

/** Where photos belong in the data of their owner: a field, or a list. */
export interface PhotoPlace extends Subject {
  readonly key: string;
  /** Ids or addresses of the files that the owner holds there. */
  readonly files: readonly string[];
  readonly terms: UploadTerms;
  readonly failureTip?: TextKey;
  /** Its photos are read by the server. */
  readonly ocrConfig?: OcrConfig;
  /** What is removed here stays on the server. */
  readonly isKept?: boolean;
  /** Nobody sees it, so nobody could send its photo again or remove it. */
  readonly isHidden?: boolean;
  /** Tells the owner what it holds from now on; `photo` is the one that came in. */
  readonly onChange: (files: readonly string[], photo?: Photo) => void;
}

/** Whom the photos belong to, as it was last drawn. */
export interface PhotoOwner {
  readonly places: readonly PhotoPlace[];
  /** Files that no record uses are deleted at once; true when absent. */
  readonly isDeleteImg?: boolean;
  readonly deleteImage?: (id: string) => void;
  readonly ocrCall?: OcrCall;
}

/** A photo that was taken here. */
export class Photo extends FileUpload {
  /** The server reads it. */
  @observable accessor isOcrRequest = false;
  /** The owner has taken it over. */
  isHeld = false;

  constructor(
    file: LocalFile,
    readonly place: PhotoPlace,
  ) {
    super(file, place.terms);
  }
}

/** What stands in a place: a stored file, a photo on its way there, or both in one. */
export interface ImageEntry {
  readonly key: string;
  readonly file: string;
  readonly photo?: Photo;
}

/**
 * The files of each request of which nobody knows what has become: a record may use them. It may come through after its
 * form has been left and opened anew, so all forms mind it.
 */
const sent = new Set<readonly string[]>();
const isSent = (id: string) => [...sent].some((named) => named.includes(id));

/**
 * The photos of one owner, from the camera to the file service. What the owner holds is the truth; only what has not
 * reached it yet lives here. Files that a record may use are deleted when the owner has saved, see `deleteImages`.
 */
export class PhotoSlots {
  @observableRef private accessor photos: readonly Photo[] = [];
  private owner: PhotoOwner = { places: [] };
  private readonly places = new Map<string, PhotoPlace>();
  /** Stored since the owner last saved: no record uses these. */
  private readonly fresh = new Set<string>();
  private readonly removed = new Set<string>();

  /** `opening` is the scene that the owner belongs to; when it has closed, nobody is told any more. */
  constructor(private readonly opening?: number) {}

  /** What is submitted now would lack a photo that the user sees in its place: tells the user so. */
  isWaiting = (): boolean => {
    const shown = this.owner.places.filter(({ isHidden }) => !isHidden).map(({ key }) => key);
    const missing = this.photos.filter(({ id, place }) => !id && shown.includes(place.key));
    if (missing.some(({ hasFailed }) => hasFailed)) Toast.fail(text('components.photo_unsent'));
    else if (missing.length) Toast.info(text('appLogisticsHint:toast.pictureuploading'));
    return missing.length > 0;
  };

  /** Called after each drawing. What the owner has let go of, or has no place for, is forgotten. */
  follow(owner: PhotoOwner): void {
    this.owner = owner;
    for (const place of owner.places) this.places.set(place.key, place);
    const gone = this.photos.filter((photo) => {
      const wasHeld = photo.isHeld;
      photo.isHeld = this.placeOf(photo).files.some((file) => isFile(photo, file));
      // Its place may have gone, too: with a booklet of which the user now has a card.
      const isAwaited = owner.places.some(({ key }) => key === photo.place.key);
      return !photo.isHeld && (wasHeld || !isAwaited);
    });
    if (gone.length) this.forget(...gone);
  }

  entriesOf({ key, files }: PhotoPlace): ImageEntry[] {
    const photos = this.photos.filter(({ place }) => place.key === key);
    const held = files.map((file) => {
      const photo = photos.find((one) => isFile(one, file));
      return { key: photo?.key ?? file, file, photo };
    });
    const coming = photos.filter((photo) => !held.some((entry) => entry.photo === photo));
    return [...held, ...coming.map((photo) => ({ key: photo.key, file: photo.id, photo }))];
  }

  take(place: PhotoPlace): void {
    const { title, cameraMantleType } = place;
    void takePhoto({ title, cameraMantleType }).then((file) => file && this.add(file, place));
  }

  async add(file: LocalFile, place: PhotoPlace): Promise<void> {
    const photo = new Photo(file, place);
    runInAction(() => {
      this.photos = [...this.photos, photo];
    });
    await this.send(photo);
  }

  /** Sends a photo, for the first time or again. */
  send = async (photo: Photo): Promise<void> => {
    const id = await photo.send();
    if (!this.photos.includes(photo) || this.isClosed) {
      // Nobody waits for it any more.
      if (id) void deleteDiskImageFile([id]);
    } else if (id) {
      this.fresh.add(id);
      this.tell(photo.place.key, photo);
      await this.read(photo);
    } else {
      Toast.fail(text(photo.place.failureTip ?? 'appLogisticsHint:toast.uploadfailed'));
    }
  };

  remove({ file, photo }: ImageEntry, { key, isKept }: PhotoPlace): void {
    if (photo) this.forget(photo);
    const id = getFileId(file);
    if (id && !isKept) this.discard(id);
    this.tell(key, undefined, file);
  }

  private get held(): string[] {
    return [...this.places.values()].flatMap(({ files }) => files.map(getFileId));
  }

  /** A request goes out that names what the owner holds. Answers what to call when the server has spoken. */
  noteSent = (): (() => void) => {
    const named = this.held;
    sent.add(named);
    return () => void sent.delete(named);
  };

  /**
   * The owner has saved: what it no longer needs is deleted, once. Who has left before the answer may have opened the
   * record anew, as it was, and save it so.
   */
  deleteImages = async (): Promise<void> => {
    if (this.isClosed) return;
    // A record that was loaded anew has brought its files back.
    const { held } = this;
    const ids = [...this.removed].filter((id) => !held.includes(id) && !isSent(id));
    this.removed.clear();
    this.fresh.clear();
    if (ids.length) await deleteDiskImageFile(ids);
  };

  private get isClosed(): boolean {
    return this.opening !== undefined && !Actions.isOpen(this.opening);
  }

  private placeOf({ place }: Photo): PhotoPlace {
    return this.places.get(place.key) ?? place;
  }

  private forget(...photos: readonly Photo[]) {
    runInAction(() => {
      this.photos = this.photos.filter((photo) => !photos.includes(photo));
    });
  }

  /** Until the owner is drawn again, what it was told counts as held. */
  private tell(key: string, photo?: Photo, gone?: string) {
    const place = this.places.get(key) ?? photo?.place;
    if (!place) return;
    const files = this.entriesOf(place)
      .map(({ file }) => file)
      .filter((file) => file && file !== gone);
    this.places.set(key, { ...place, files });
    place.onChange(files, photo);
  }

  private discard(id: string) {
    const { isDeleteImg = true, deleteImage } = this.owner;
    this.removed.add(id);
    deleteImage?.(id);
    if (!isDeleteImg || !this.fresh.has(id) || isSent(id)) return;
    this.removed.delete(id);
    void deleteDiskImageFile([id], true).then((deleted) => deleted ?? this.removed.add(id));
  }

  /** What is read counts as long as the photo stands in its place. */
  private async read(photo: Photo) {
    const { ocrConfig } = this.placeOf(photo);
    if (!ocrConfig) return;
    runInAction(() => {
      photo.isOcrRequest = true;
    });
    await OcrDispatcher.ocr(
      getImageUrl(ImageFileType.Normal, photo.id, 'view'),
      { ...ocrConfig },
      (ocrType, fields) => {
        if (this.photos.includes(photo) && !this.isClosed) this.owner.ocrCall?.(ocrType, fields);
      },
      () => {
        photo.isOcrRequest = false;
      },
    );
  }
}

const isFile = ({ id }: Photo, file: string) => id !== '' && id === getFileId(file);
