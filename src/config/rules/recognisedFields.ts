/*
 * Turns what document recognition read off a certificate into text for a form field. `cleanField`
 * finds the field's row in `cleanings` and hands its character set, length and rule to
 * `cleanText`, which filters, then cuts, then passes the result to `RegularUtils`. That order
 * matters: the rule has to judge the text without its stray characters. The rows hold functions
 * instead of finished rules, so a call works with the settings in force at that moment.
 */
import { type CheckedField, connectedStores } from '../connectedStores';
import { RegularTypeEnum } from '../enums/validation';
import { Regular } from './Regular';
import { type Check, RegularUtils } from './RegularUtils';

/**
 * A range for the inside of square brackets, not a pattern by itself. A literal hyphen joined to
 * such pieces has to come last, as in 时间字符, or it would form a range.
 */
const CHINESE = '\u4e00-\u9fa5';
const LETTERS = 'a-zA-Z';
const DIGITS = '0-9';
const BRACKETS = '()（）';

/** The characters that are kept of a recognised text. */
const keptCharacters = {
  纯汉字: CHINESE,
  纯汉字括号: CHINESE + BRACKETS,
  时间字符: `${DIGITS}/年月日-`,
  纯数字: DIGITS,
  纯字母: LETTERS,
  数字字母: DIGITS + LETTERS,
  汉字字母: CHINESE + LETTERS,
  汉字数字: CHINESE + DIGITS,
  汉字字母括号: CHINESE + LETTERS + BRACKETS,
  汉字字母数字短线: `${CHINESE}${LETTERS}${DIGITS}-`,
  数字小数: `${DIGITS}.`,
  汉字数字字母: CHINESE + DIGITS + LETTERS,
  汉字数字字母括号: CHINESE + DIGITS + LETTERS + BRACKETS,
  /** Names: 买买提·艾力, and the rarer characters beside the common ones. */
  汉字数字字母圆点: `${CHINESE}\uf900-\ufa2d${DIGITS}${LETTERS}.·•`,
  汉字数字字母特殊符号: `${CHINESE}${DIGITS}${LETTERS}@.()#$%^*+?`,
};

export type FilterType = keyof typeof keptCharacters;
/**
 * The same names as values, each key mapped to itself. `Object.fromEntries` knows the values only
 * as strings, hence the cast.
 */
export const FilterType = Object.fromEntries(Object.keys(keptCharacters).map((name) => [name, name])) as {
  readonly [Name in FilterType]: Name;
};

interface Cleaning {
  keeps: FilterType;
  /** Fewer characters, for an operator whose rule refuses some of those. */
  orOnly?: FilterType;
  /**
   * Counted after filtering, so dropped characters use up none of it. Longer text is cut: eleven
   * digits for 总质量 leave the first ten.
   */
  length: number;
  /** Looked up at each use: the server may have sent another. */
  check: () => Check;
}

const rule = (key: RegularTypeEnum) => () => RegularUtils.verifyOcrRegex(key);
const fieldSetting = (name: CheckedField) => () => connectedStores.AuthFieldSettingStore[name].checkRule;

/**
 * `satisfies` checks the rows but keeps their literal keys, so a new row extends `FieldType` as
 * well.
 */
const cleanings = {
  法人姓名: { keeps: '汉字数字字母圆点', length: 30, check: () => Regular.name },
  企业名称: { keeps: '汉字字母括号', length: 50, check: () => Regular.chineseEnterprise },
  统一社会信用代码: { keeps: '数字字母', length: 20, check: () => Regular.creditCode },
  营业执照注册日期: { keeps: '时间字符', length: 10, check: fieldSetting('enterpriseRegisterDate') },
  营业执照失效日期: { keeps: '时间字符', length: 10, check: fieldSetting('enterpriseRegisterDate') },
  驾驶证档案编号: { keeps: '数字字母', length: 20, check: rule(RegularTypeEnum.DriverCertificateNumber) },
  驾驶证发证机关: { keeps: '汉字数字字母', length: 128, check: rule(RegularTypeEnum.CertificationAuthority) },
  司机姓名: { keeps: '汉字数字字母圆点', length: 30, check: rule(RegularTypeEnum.Name) },
  身份证号: { keeps: '数字字母', length: 18, check: rule(RegularTypeEnum.IdCardNo) },
  道路运输证号: { keeps: '数字字母', length: 20, check: fieldSetting('transportationlicenseNo') },
  从业资格证号: { keeps: '数字字母', length: 20, check: fieldSetting('driverCertificateNumber') },
  道路经营许可证号: { keeps: '数字字母', length: 20, check: fieldSetting('roadOperationPermitNo') },
  道路运输证业户名称: {
    keeps: '汉字数字字母括号',
    orOnly: '汉字数字字母',
    length: 50,
    check: fieldSetting('HouserName'),
  },
  车辆品牌: { keeps: '汉字数字字母特殊符号', length: 60, check: fieldSetting('CarBrand') },
  注册地: { keeps: '汉字数字字母', length: 512, check: fieldSetting('RegisterLocal') },
  使用性质: { keeps: '汉字数字字母', length: 20, check: rule(RegularTypeEnum.NatureOfUsage) },
  所有人: { keeps: '汉字数字字母括号', length: 128, check: rule(RegularTypeEnum.Belonger) },
  车辆识别代码: { keeps: '数字字母', length: 20, check: rule(RegularTypeEnum.Vin) },
  发动机号: { keeps: '数字字母', length: 50, check: rule(RegularTypeEnum.EngineNo) },
  行驶证档案编号: { keeps: '数字字母', length: 50, check: fieldSetting('drivingLiscenceNo') },
  行驶证发证机关: { keeps: '汉字数字字母', length: 128, check: rule(RegularTypeEnum.CertificationAuthority) },
  总质量: { keeps: '数字小数', length: 10, check: fieldSetting('vehicleWeight') },
  车辆载重: { keeps: '数字小数', length: 10, check: rule(RegularTypeEnum.CarryCapacity) },
  核定载质量: { keeps: '数字小数', length: 10, check: fieldSetting('vehicleLoadWeight') },
  车长: { keeps: '数字小数', length: 10, check: fieldSetting('vehicleLength') },
  车宽: { keeps: '数字小数', length: 10, check: fieldSetting('vehicleWidth') },
  车高: { keeps: '数字小数', length: 10, check: fieldSetting('vehicleHeight') },
  身份证住址: { keeps: '汉字字母数字短线', length: 120, check: rule(RegularTypeEnum.IdCardAddress) },
} satisfies Record<string, Cleaning>;

/** The certificate fields that document recognition fills. */
export type FieldType = keyof typeof cleanings;
export const FieldType = Object.fromEntries(Object.keys(cleanings).map((name) => [name, name])) as {
  readonly [Name in FieldType]: Name;
};

/** Keeps the characters that belong to a field. What then breaks the field's rule becomes the empty text. */
export function cleanText(value: unknown, keeps: FilterType, length: number, check: Check): string {
  // The names go in unescaped, so a set with a closing bracket or backslash would need escaping.
  // Without the `g` flag `match` would stop at the first character.
  const kept = new RegExp(`[${keptCharacters[keeps] ?? keptCharacters.汉字数字字母}]`, 'g');
  // `match` gives null when nothing fits, which becomes the empty text, as does a value that isn't
  // a string. With 数字小数, "12.5 m" yields 1, 2, the point and 5, joined to "12.5".
  const text = typeof value === 'string' ? (value.match(kept) ?? []).slice(0, length).join('') : '';
  return RegularUtils.verifyOcrData(text, check);
}

/** Nothing for a field that isn't known. */
export function cleanField(value: unknown, field: FieldType): string | undefined {
  // The wider type admits a name unknown at run time and lets `orOnly` be read from rows that lack
  // it.
  const cleaning: Cleaning | undefined = cleanings[field];
  if (!cleaning) return undefined;
  const { keeps, orOnly, length, check } = cleaning;
  const cleaned = cleanText(value, keeps, length, check());
  // The second attempt starts again from the raw value. For 道路运输证业户名称, "某某运输（北京）" is tried with
  // its brackets first; if the rule refuses them, "某某运输北京" is tried, and that result stands even
  // when empty.
  return cleaned || !orOnly ? cleaned : cleanText(value, orOnly, length, check());
}
