import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';

/** The values of a table in its order, and what each is called; a value that it lacks has no name. */
const choices = <const Value extends string | number | boolean>(...table: readonly (readonly [Value, TextKey])[]) => ({
  entries: table.map(([value]) => value),
  text(value: string | number | boolean) {
    const key = table.find(([known]) => known === value)?.[1];
    return key ? text(key) : '';
  },
});

/** One year, two years and so on. */
const years = (...keys: TextKey[]) => choices(...keys.map((key, index) => [index + 1, key] as const));

export const businessModels = choices(
  ['normal', 'stores.cre_165'],
  ['dinas', 'stores.cre_708'],
  ['cityDelivery', 'stores.cre_165_1'],
);
export const targets = choices(
  ['carrierOrder', 'stores.cre_894'],
  ['consignment', 'stores.cre_359_1'],
  ['platformAppoint', 'stores.cre_359'],
);
export const modes = choices(
  ['delegate', 'stores.cre_359'],
  ['scramble', 'stores.cre_2205'],
  ['driver', 'stores.cre_2211'],
  ['assign', 'stores.cre_2241'],
  ['bidding', 'stores.cre_2247'],
);
/** The same, as the word of success names them. */
export const publishedAs = choices(
  ['delegate', 'source.cre_236'],
  ['scramble', 'source.cre_248'],
  ['driver', 'source.ord_543'],
  ['assign', 'source.ord_523'],
  ['bidding', 'source.cre_242'],
);
export const businessTypes = choices(
  ['netWorkGoods', 'stores.cre_2294'],
  ['matchBusiness', 'stores.cre_2295'],
  ['onlyShowSource', 'stores.cre_2296'],
);
export const taxModes = choices(['haveTax', 'stores.cre_362'], ['noTax', 'stores.cre_1480']);
export const strictEnums = choices(['strict', 'stores.cre_147'], ['noStrict', 'stores.cre_148']);
export const distanceTypes = choices(['none', 'stores.cre_166'], ['noFast', 'stores.cre_167']);
export const showPriceList = choices([true, 'stores.cre_208'], [false, 'stores.cre_208_1']);
export const cargoDamageTypeList = choices(['some', 'stores.adj_282'], ['all', 'stores.adj_352']);
export const verifyTypeList = choices(['daYu', 'stores.cre_237'], ['daYuDeng', 'stores.cre_238']);
export const riseVerifyTypeList = choices(['xiaoYu', 'stores.cre_242'], ['xiaoYuDeng', 'stores.cre_243']);

export const axleTypeList = choices<number>(
  [2, 'stores.cre_134'],
  [3, 'stores.cre_135'],
  [4, 'stores.cre_136'],
  [5, 'stores.cre_137'],
  [6, 'stores.cre_138'],
);

export const drivingAgeList = years(
  'stores.cre_171',
  'stores.cre_172_1',
  'stores.cre_173',
  'stores.cre_174',
  'stores.cre_175',
  'stores.cre_176',
  'stores.cre_177',
  'stores.cre_178',
  'stores.cre_179',
  'stores.cre_180',
);

export const vehicleAgeList = years(
  'stores.cre_188',
  'stores.cre_189',
  'stores.cre_190',
  'stores.cre_191',
  'stores.cre_192',
  'stores.cre_193',
  'stores.cre_194',
  'stores.cre_195',
  'stores.cre_196',
  'stores.cre_197',
  'stores.cre_198',
  'stores.cre_199',
  'stores.cre_200',
  'stores.cre_201',
);
