import { keyValueStore } from './keyValueStore';

export const StorageKeys = {
  /** Role value of the account. */
  AuditedKey: 'audited_key',
  /** Label of the installed script package. */
  JsVersionKey: 'Js_key',
  LocalTimeKey: 'LocalTime',
  /** Followed by "-" and the account name: the day on which the certificate reminder was last closed. */
  certificatesReturnKey: 'certificatesReturn',
  /** Phone number of the last login. */
  PHONE_KEY: 'phone',
  /** "open" or "close". */
  JPUSH_STATE_KEY: 'jpushState',
  /** Followed by the client key: the app version whose privacy agreement was accepted. */
  storeKey: 'before_version_name_logistics_',
  enterpriseIdKey: 'enterpriseId',
  /** The id of the last order whose agreement was opened. */
  AgreenId: 'AgreenId',
  /** JSON: the area tree. */
  AreaKey: 'all_areas',
  /** JSON: the server's enumeration lists. */
  all_enums: 'all_enums',
  /** JSON: the unit last used with each goods category. */
  HistoryGoodsUnitKey: 'historyGoodsUnit',
  /** JSON: the chosen language. */
  LANGUAGE: 'language',
} as const;

/** The app's front to the device's store. Writes never fail their caller; a failed read rejects. */
class DeviceStorage {
  saveStringData(key: string, text: string, callback?: () => void): void {
    keyValueStore
      .setItem(key, text)
      .then(callback)
      .catch((error: unknown) => console.warn('storage', key, error));
  }

  /** The stored text without its double quotes; the empty text when there is none. */
  async getStringData(key: string, callback?: (text: string) => void): Promise<string> {
    const text = ((await keyValueStore.getItem(key)) ?? '').replaceAll('"', '');
    callback?.(text);
    return text;
  }

  saveObjectData(key: string, value: unknown, callback?: () => void): void {
    this.saveStringData(key, JSON.stringify(value), callback);
  }

  /** The stored value; the empty text when there is none. Rejects when it is damaged. */
  async getObjectData<Value>(key: string, callback?: (value: Value | '') => void): Promise<Value | ''> {
    const text = await keyValueStore.getItem(key);
    const value = text === null ? '' : (JSON.parse(text) as Value);
    callback?.(value);
    return value;
  }

  clearData(key: string, callback?: (error?: unknown) => void): void {
    keyValueStore.removeItem(key).then(
      () => callback?.(),
      (error: unknown) => callback?.(error),
    );
  }
}

export const StorageUtil = new DeviceStorage();
