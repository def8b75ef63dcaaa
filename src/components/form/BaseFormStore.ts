import { action, isObservableProp, toJS } from 'mobx';
import { CommonUtil } from '@/config/CommonUtil';
import { dealResponse, requestPromise } from '../buttons/DealData';

/** An edit, as a form reports it. */
export interface FieldChange<Value = unknown> {
  name: string;
  value: Value;
  index?: number;
}

type Fields = Record<string, unknown>;

/**
 * The base of stores behind a form: records of fields (`@observable accessor authData = {…}`) that rows edit by name.
 * A cleared record is absent; the next edit begins it anew. The app's own forms tie their rows with `fieldsOf` instead.
 */
export abstract class BaseFormStore {
  requestPromise = requestPromise;
  dealResponse = dealResponse;

  /** The fields of `model` as the server's record shows them: its texts before its plain values. */
  getDtoConvertData = (model: object, dto?: object | null): Fields => {
    const source = dto as Fields | null | undefined;
    const shown: Fields = {};
    if (source) for (const key in model) shown[key] = source[`${key}_Str`] || source[`${key}Show`] || source[key];
    return shown;
  };

  /** Writes several fields of a record. */
  @action setData(objName: string, data: object): void {
    for (const [key, value] of Object.entries(data)) {
      if (!this.customSetDataDealer?.(objName, data)) this.recordOf(objName)[key] = value;
    }
  }

  /** Writes what was read in a photo. What could not be read there leaves the field as it is. */
  setRecognised(objName: string, data: object): void {
    this.setData(objName, Object.fromEntries(Object.entries(data).filter(([, value]) => !CommonUtil.isEmpty(value))));
  }

  clearAllData(): void {
    this.clearTargetObjData(this);
  }

  /** Makes every observable field absent. */
  @action clearTargetObjData(target: object): void {
    for (const key of Object.keys(toJS(target))) {
      if (isObservableProp(target, key)) (target as Fields)[key] = undefined;
    }
  }

  /** Writes the fields of `setData` that need more than a copy; true keeps the base from writing them. */
  protected customSetDataDealer?(objName: string, data: object): boolean;

  /** Writes what a row reports: `setText('authData', { name, value, index })`. */
  @action setText(objName: string, change: FieldChange): void {
    if (!this.customSetTextDealer?.(change)) this.recordOf(objName)[change.name] = change.value;
  }

  /** Writes the fields that need more than a copy (dates, picked entries, regions); true for those. */
  protected customSetTextDealer?(change: FieldChange): boolean;

  private recordOf(objName: string): Fields {
    const fields = this as unknown as Record<string, Fields | undefined>;
    fields[objName] ??= {};
    return fields[objName];
  }
}
