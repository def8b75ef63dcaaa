import { action, actionBound, compareStructural, computed, observable, toJS, when } from 'mobx';
import { CommonUtil } from '@/config/CommonUtil';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { tellRefusal } from '@/network/tellRefusal';
import type { Failure } from '@/network/transformResult';
import { now, readTime } from '@/platform/chinaTime';
import { Toast } from '@/platform/toast';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import { Questions } from '@/stores/Questions';
import type { BaseScreen } from '../BaseScreen';
import { ask, type Question } from '../buttons/ask';
import type { DealData } from '../buttons/DealData';
import { OcrTyle } from '../document/OcrTyle';
import { demand } from '../form/demand';
import { fieldsOf } from '../form/row';
import type { ImageSlot } from '../photo/ImageUploader';
import type { Check, Effects, ListReadings, PhotoSlot, Readings, Refusals, TextName } from './tables';

/** The screen of the visit. */
export type RecordVisit = Pick<BaseScreen, 'close' | 'commonRowRef' | 'isUnmount' | 'signal'>;

const without = (fields: object, isLeftOut: (value: unknown) => boolean) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => !isLeftOut(value)));

/** The server's records over a blank one, which stands in for all that they lack. */
export const filledFrom = <Fields extends object>(
  blank: Fields,
  ...records: readonly (Partial<NoInfer<Fields>> | null | undefined)[]
): Fields => Object.assign({ ...blank }, ...records.map((record) => without(record ?? {}, (value) => value == null)));

/**
 * What is certified from photos of its papers: an enterprise, a person, a car, a driver, a ship or its owner.
 * Each opening of a form makes its own, so nothing is left over and no late answer reaches another form.
 */
export abstract class CertificationRecord<Fields extends object, Answer = unknown> {
  @observable accessor authData: Fields;
  /** What the visit asks the server. */
  readonly questions = new Questions();
  /** Ties a row to a field: `row('input', { ...store.field('name'), label })`. */
  readonly field = fieldsOf<Fields>(
    () => this.authData,
    (changes) => this.edit(changes),
  );

  /** What photos have filled in, and what stood there before any photo did. */
  private readonly photographed = new Map<keyof Fields, { readonly value: unknown; readonly before: unknown }>();

  protected abstract readonly photos: readonly PhotoSlot<TextName<Fields>>[];
  protected readonly readings: Readings<Fields> = {};
  protected readonly listReadings: ListReadings<Fields> = {};
  protected readonly effects: Effects<Fields> = {};
  /** After the photos, before the rows and the button's question. */
  protected readonly firstChecks: readonly Check<Fields>[] = [];
  /** After the rows. */
  protected readonly checks: readonly Check<Fields>[] = [];
  protected readonly refusals: Refusals<TextName<Fields>> = {};
  protected readonly sendingText: TextKey = 'appLogisticsHint:toast.loading';
  /** The kind of toast that asks for a photo. */
  protected readonly missingToast: 'fail' | 'info' | 'plain' = 'fail';

  /** `isUpdateAuth`: it replaces a record that the server has. */
  constructor(
    protected readonly visit: RecordVisit,
    authData: Fields,
    readonly isUpdateAuth: boolean,
  ) {
    this.authData = authData;
  }

  abstract get isCanEdit(): boolean;
  /** Asked before the record is sent. */
  protected get question(): Question | undefined {
    return undefined;
  }
  /** Makes the body of a copy of the record, and sends it. */
  protected abstract send(record: Fields): Promise<Answer>;
  /** The server has taken it. The user may have left meanwhile; `visit.close()` minds that. */
  protected abstract handleServersData(answer: Answer): unknown;
  /** Asks for what the form needs besides, when it opens. */
  fetchData(): unknown {
    return undefined;
  }

  /** Writes fields as they are. */
  @actionBound set(changes: Partial<Fields>): void {
    Object.assign(this.authData, changes);
  }

  /** Writes what the user has entered, and what follows from it. Nothing does from what stood there before. */
  @actionBound edit(changes: Partial<Fields>): void {
    const all = { ...changes };
    for (const name in changes)
      if (changes[name] !== this.authData[name]) Object.assign(all, this.effects[name]?.(changes[name]!));
    this.set(all);
  }

  @computed private get shownPhotos() {
    return this.photos.filter(
      ({ setting, isShown }) => (!setting || AuthFieldSettingStore[setting].isRequired) && (!isShown || isShown()),
    );
  }

  @computed get imageConfig(): ImageSlot[] {
    return this.shownPhotos.map(({ field, title, picture, outline, scope, readAs, testID }) => ({
      imageKey: field,
      imageUrl: String(this.authData[field] ?? ''),
      bottomTitle: text(title),
      placeHolderImage: picture,
      cameraMantleType: outline,
      scope,
      ocrConfig: readAs && { ocrType: readAs, ocrParameter: readAs === OcrTyle.IdcardBack ? 1 : 0 },
      testID,
    }));
  }

  @actionBound setImageUrl(field: string, id: string): void {
    this.edit({ [field]: id } as Partial<Fields>);
  }

  /**
   * For the `effects` of a photo: a paper that has run out is replaced, and the new one may be too blurred to read. So
   * the old days go, unless a row shows them. If another photo had brought them, those before it are back.
   */
  protected emptyEnded(end: TextName<Fields>, ...others: TextName<Fields>[]): Partial<Fields> {
    const hasEnded = (day: unknown) => readTime(String(day)).isBefore(now(), 'day');
    if (!hasEnded(this.authData[end])) return {};
    const isOver = hasEnded(this.beforePhotos(end));
    const days = Object.fromEntries([end, ...others].map((name) => [name, isOver ? '' : this.beforePhotos(name)]));
    const shown = this.visit.commonRowRef?.withoutHidden(days) ?? days;
    return Object.fromEntries(Object.entries(days).filter(([name]) => !(name in shown))) as Partial<Fields>;
  }

  /** What a field would hold if no paper had been photographed. */
  beforePhotos<Name extends keyof Fields>(name: Name): Fields[Name] {
    const now = this.authData[name];
    const earlier = this.photographed.get(name);
    return earlier && earlier.value === now ? (earlier.before as Fields[Name]) : now;
  }

  @actionBound handleOcrData(kind: OcrTyle, read: object): void {
    const say = (readings: { readonly [Kind in OcrTyle]?: (read: object) => Partial<Fields> | undefined }) =>
      readings[kind]?.(read);
    this.fillIn(say(this.readings) ?? {});
    const stop = when(
      () => !!say(this.listReadings),
      () => this.fillIn(say(this.listReadings)!),
    );
    this.visit.signal.addEventListener('abort', stop);
  }

  private fillIn(said: Partial<Fields>): void {
    const fields: Partial<Fields> = {};
    for (const name in said) {
      const before = this.beforePhotos(name);
      // What this paper lacks must not stay from another one.
      const value = CommonUtil.isEmpty(said[name]) ? before : said[name];
      this.photographed.set(name, { value, before });
      fields[name] = value;
    }
    Object.assign(this.authData, fields);
  }

  checkImageUrl = (): boolean =>
    [...this.shownPhotos]
      .sort((one, other) => this.turnOf(one) - this.turnOf(other))
      .every(({ field, missing }) => !missing || demand(!!this.authData[field], missing, this.missingToast)) &&
    this.passes(this.firstChecks);

  isCanRequest = async (next: () => void): Promise<void> => {
    if (!this.questions.holdsBack()) await this.confirm(next);
  };

  /** A photo that is read behind the question changes what was checked: then all of it is checked and asked again. */
  private async confirm(next: () => void): Promise<void> {
    const checked = toJS(this.authData);
    const { question } = this;
    if (question && !(await ask(question))) return;
    if (compareStructural(checked, toJS(this.authData))) next();
    else if (this.checkImageUrl() && this.visit.commonRowRef?.checkParam()) await this.confirm(next);
  }

  submitEvent = (): DealData<Answer> | undefined => {
    if (!this.passes(this.checks)) return undefined;
    const record = toJS(this.authData);
    return {
      requestPromise: () => Toast.during(text(this.sendingText), this.send(record)),
      dealResponse: (answer) => this.handleServersData(answer),
    };
  };

  /** Every message of a refusal is seen: at its row, or else in a toast. Nothing is sent again. */
  dealCatch = (reason: unknown): void => {
    const errors: Failure = Array.isArray(reason) ? reason : [];
    for (const { memberNames } of errors) this.followRefusal(memberNames?.[0]?.toLowerCase());
    const form = this.visit.commonRowRef;
    if (form) form.dealCatch(reason);
    else tellRefusal(reason);
  };

  /** Shows the row of a field, even a hidden one, with what is wrong. */
  protected mark = (serverName: string, errMsg: string): void =>
    this.visit.commonRowRef?.showServerState([{ serverName, errMsg }]);

  private turnOf({ field, askedAfter }: PhotoSlot<string>): number {
    return this.photos.findIndex((photo) => photo.field === (askedAfter ?? field)) + (askedAfter ? 0.5 : 0);
  }

  private passes(checks: readonly Check<Fields>[]): boolean {
    return checks.every((check) => check(this.authData));
  }

  @action private followRefusal(member?: string) {
    const [, { requires, empties } = {}] =
      Object.entries(this.refusals).find(([name]) => name.toLowerCase() === member) ?? [];
    if (requires) AuthFieldSettingStore.require(requires);
    if (empties) Object.assign(this.authData, { [empties]: '' });
  }
}
