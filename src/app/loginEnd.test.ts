import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { runInAction } from 'mobx';
import { endLogin } from '@/network/loginSession';
import { isRecord } from '@/platform/isRecord';
import { keyValueStore } from '@/platform/keyValueStore';
import { StorageKeys } from '@/platform/StorageUtil';

/** What outlives a login, because it is the operator's or the phone's: a whole store, or these of its fields. */
const outlives: Readonly<Record<string, 'whole' | readonly string[]>> = {
  AdvertisementStore: 'whole',
  AgreementStore: 'whole',
  AppState: 'whole',
  AuthFieldSettingStore: 'whole',
  BusinessSettingStore: 'whole',
  HotUpdateStore: 'whole',
  LoginTypeStore: 'whole',
  MallSettingStore: 'whole',
  PickerDataStore: 'whole',
  PromoterSettingStore: 'whole',
  StartPage: 'whole',
  AuthStore: ['shipper', 'shipperAndCarrier', 'carrier', 'naturalPerson'],
  CreateSourceStore: ['goodsUnitList'],
  GlobalData: ['enums', 'versionCode'],
  GlobalModalStore: ['isCanShowGlobalModal'],
  HomeStatisticsStore: ['round'],
  LoginStore: ['mobile', 'isOpenCreditRating', 'showBack'],
  MessageStore: ['arrivals'],
  OilCardStore: ['IsOpenOilCard'],
  PayStore: ['isOpenPay', 'asked', 'outdated'],
  ServerConfigStore: [
    ...['isOpenAuthTruckTeamWay', 'defaultFindGoodsOrder', 'hasAgreement', 'isShowIdCardNo', 'isShowShortArea'],
    ...['paymentMethod', 'preMethod', 'isFetchLogisticsSetting', 'acceptance', 'loadable', 'isOpenStorage'],
    'isOpenAdvertise',
  ],
  SourceOrderDetailStore: ['isShowBtn'],
};

const source = join(__dirname, '..');
const SINGLETON = /^export const (\w+) = new (?!Map|Set|RegExp)[A-Z]/gm;

/** The rooms below these know nothing of accounts. */
const stores = ['config', 'stores', 'components', 'scene', 'app']
  .flatMap((room) =>
    readdirSync(join(source, room), { recursive: true, encoding: 'utf8' }).map((file) => join(source, room, file)),
  )
  .filter((file) => /(?<!\.test|\.testing)\.tsx?$/.test(file))
  .flatMap((file) => [...readFileSync(file, 'utf8').matchAll(SINGLETON)].map(([, name = '']) => ({ name, file })));

/** Plain fields, and the accessors of its classes. */
function fieldsOf(store: object | null): string[] {
  if (!store || store === Object.prototype) return [];
  const own = Object.entries(Object.getOwnPropertyDescriptors(store))
    .filter(([, { set, writable, value }]) => set || (writable && typeof value !== 'function'))
    .map(([field]) => field)
    .filter((field) => !field.startsWith('__private'));
  return [...own, ...fieldsOf(Object.getPrototypeOf(store))];
}

const MARK = 'of the former account';

/** Another value of the same kind. */
function otherThan(value: unknown): unknown {
  if (typeof value === 'boolean') return !value;
  if (typeof value === 'number') return 4711;
  if (Array.isArray(value)) return [{ former: MARK, close() {} }];
  return isRecord(value) ? { ...value, former: MARK } : MARK;
}

test.each(stores.filter(({ name }) => outlives[name] !== 'whole'))('$name forgets an account', ({ name, file }) => {
  const store = jest.requireActual<Record<string, Record<string, unknown>>>(file)[name]!;
  const isData = (value: unknown) => !isRecord(value) || Object.getPrototypeOf(value) === Object.prototype;
  const fields = fieldsOf(store).filter((field) => isData(store[field]) && !outlives[name]?.includes(field));
  const shown = (field: string) => JSON.stringify(store[field]) ?? '';

  endLogin();
  runInAction(() => fields.forEach((field) => (store[field] = otherThan(store[field]))));
  const held = new Map(fields.map((field) => [field, shown(field)]));
  endLogin();
  expect(fields.filter((field) => shown(field) === held.get(field) || shown(field).includes(MARK))).toEqual([]);
});

test('the phone keeps only what is its own', async () => {
  const keys = Object.entries(StorageKeys);
  for (const [, key] of keys) await keyValueStore.setItem(key, MARK);
  // A store that has never run has nothing to forget.
  for (const { file } of stores) jest.requireActual(file);
  endLogin();
  const kept = await Promise.all(
    keys.map(async ([name, key]) => ((await keyValueStore.getItem(key)) === MARK ? name : [])),
  );
  expect(kept.flat().sort()).toEqual([
    ...['AreaKey', 'HistoryGoodsUnitKey', 'JPUSH_STATE_KEY', 'JsVersionKey', 'LANGUAGE', 'LocalTimeKey', 'PHONE_KEY'],
    ...['all_enums', 'certificatesReturnKey', 'storeKey'],
  ]);
});
