/*
 * Tests the validators, the merging of the operator's rules with the built-in ones, the judging of
 * slow patterns and the cleaning of recognised fields. The validators read their rules from a
 * static field and show messages through a shared toast, so both are reset before each test. Tests
 * that need other rules assign the result of initRegularData to that field and then go through
 * Regular, as a form would.
 */
import { runInAction } from 'mobx';
import { Toast } from '@/platform/toast';
import { CommonUtil } from '../CommonUtil';
import { standInStores } from '../standInStores';
import { isQuick } from './patternSafety';
import { Regular } from './Regular';
import { RegularUtils } from './RegularUtils';
import { builtInRules } from './validationRules';

const settings = { checkRule: '' };
/**
 * Only the vehicle length has a pattern here: one or two digits and at most one decimal, so "4.2"
 * stays and "420.25" is refused.
 */
const noRules = {
  enterpriseRegisterDate: settings,
  driverCertificateNumber: settings,
  transportationlicenseNo: settings,
  roadOperationPermitNo: settings,
  HouserName: settings,
  CarBrand: settings,
  RegisterLocal: settings,
  drivingLiscenceNo: settings,
  vehicleWeight: settings,
  vehicleLoadWeight: settings,
  vehicleLength: { checkRule: '^\\d{1,2}(\\.\\d)?$' },
  vehicleWidth: settings,
  vehicleHeight: settings,
  isAutoDenominated: false,
  isFixedPrice: false,
  isExistDirverStatement: false,
  getServerConfig() {},
};

jest.useFakeTimers();
// Without this reset the operator's rules or a message of one test would leak into the next.
beforeEach(() => {
  RegularUtils.rules = builtInRules;
  runInAction(() => Toast.hide());
});

const shown = () => Toast.current?.text;

test.each([
  ['phoneNoTip', ['13800000000', '010-12345678'], ['11800000000', '1380000000']],
  ['checkInt', ['', '12'], ['1.0']],
  ['recommendCode', ['AB7890', '推广7890'], ['789']],
  ['contactPhone', ['7654321abc'], ['765432']],
  ['unitPrice', ['100000', 99999.99], ['100000.1', 100001]],
  ['biddingMoney', [0.125, '1234567.125', '1234567890'], ['012', '1.2345', '']],
  ['plateNumber', ['京A12345', '京AD12345', '粤Z1234港'], ['京12345', 'A12345']],
  ['pfUser', ['abc1'], ['abcd', '1234']],
  ['name', ['买买提·艾力'], ['李']],
  ['IDNoTip', ['11010119900307123x'], ['110101199003071']],
  ['numberEffective', ['5', '10', '-5'], ['0', '05', '1.5']],
  ['decimalEffective', ['0.5', 5.25, '10.5'], ['5', '05.5']],
] as const)('%s accepts %j and refuses %j', (name, good, bad) => {
  // Collecting the misjudged values makes a failure list them instead of a bare false.
  expect(good.filter((value) => !Regular[name](value))).toEqual([]);
  expect(bad.filter((value) => Regular[name](value))).toEqual([]);
});

test('only the telling validators show their message', () => {
  expect(Regular.phoneNoTip('123')).toBe(false);
  expect(shown()).toBeUndefined();
  expect(Regular.phone('123')).toBe(false);
  expect(shown()).toBe('请输入正确的手机号');
});

test("the operator's rules take the place of the built-in ones, whole", () => {
  RegularUtils.rules = RegularUtils.initRegularData({
    mobileNo: { regex: '/^[0-9]{11}$/g' },
    userName: { regex: '^[a-z]+$', message: '用户名错误' },
  });
  // An expression that is kept with its g would refuse every second time.
  expect([1, 2, 3].map(() => Regular.phone('11800000000'))).toEqual([true, true, true]);
  // The operator's rule has no message, and the built-in one is not borrowed, so even a telling
  // validator stays silent.
  expect(Regular.phone('123')).toBe(false);
  expect(shown()).toBeUndefined();
  expect(RegularUtils.verifyTip('123', 'userName')).toBe(false);
  expect(RegularUtils.verifyNoTip('anything', 'unknown')).toBe(true);
});

// A rule without a pattern counts as usable and replaces the built-in one, so its message never
// appears.
test.each(['', undefined])('a rule whose pattern is %j lets every value pass', (regex) => {
  RegularUtils.rules = RegularUtils.initRegularData({ idCardNo: { regex, message: '?' } });
  expect([Regular.ID('H1234567'), Regular.IDNoTip(''), shown()]).toEqual([true, true, undefined]);
});

// The first pattern doesn't compile. The other two do, but their loops can take the same text in
// more than one way.
test.each(['^(', '/^([0-9]+)+$/', '^(1|1)*$'])('the rule %s is refused and the built-in one holds', (regex) => {
  RegularUtils.rules = RegularUtils.initRegularData({ payPassword: { regex, message: '?' } });
  expect(Regular.payPassword('12345')).toBe(false);
  expect(shown()).toBe('支付密码格式错误');
  expect(Regular.payPassword('123456')).toBe(true);
});

test('tells the patterns that hang on a long text', () => {
  // Without "^" the search for a start counts as a loop of its own: \d+\d+$ makes 500 × 500 × 500
  // = 125,000,000 ways, above the limit of 5,000,000. Thirty optional characters in a row make
  // 2^30.
  const slow = [
    /^(a+)+$/,
    /^(\w+\s?)*$/,
    /(x+x+)+y/,
    /^(a|aa)+$/,
    /^(a*)*$/,
    /^(\d{1,20}){1,20}$/,
    /^(?=(a+)+$)b/,
    /^.*.*.*x$/,
    /^.{0,200}.{0,200}.{0,200}.{0,200}x$/,
    /^.{0,200}.*.{1,200}x$/,
    /\d+\d+$/,
    /^-|\d+\d+$/,
    /^(\u4e00|[一-龥])+$/,
    /^(\w?){30}$/,
    new RegExp(`^${'\\w?'.repeat(30)}$`),
    /^([ab])(?:\1|[ab])+$/,
  ];
  // ^\s+|\s+$ stays at 500 × 500 = 250,000 ways, and the empty rounds of (\d?){6} at 2^6 = 64. The
  // built-in rules must pass too: initRegularData doesn't judge them, and one that is refused
  // later would let every value pass.
  const quick = [
    /^\d{1,3}(,\d{3})*$/,
    /^([A-Z0-9]{4})+$/,
    /^[A-Z]+(-[A-Z]+)*$/,
    /^(\d{4}-){2}\d{2}$/,
    /^\s+|\s+$/,
    /^\d{1,4}\d{1,4}\d{1,4}\d{1,4}$/,
    /^[一-龥]{2,200}[一-龥A-Z]{0,50}$/,
    /^(?!(\d)\1{5}$)\d{6}$/,
    /^(?<day>\d\d?)([-/.])\d\d?\2\k<day>$/,
    /^(\d?){6}$/,
    /^[\u4e00-\u9fa5]?[A-Z]?\d?[A-Z0-9]{0,6}(\d{30})?$/,
    /(^[1-9]\d*\.?\d*$)|(^0\.\d+$)/,
    ...Object.values(builtInRules).map(({ regex }) => new RegExp(regex!.slice(1, -1))),
  ];
  expect(slow.filter(isQuick)).toEqual([]);
  expect(quick.filter((pattern) => !isQuick(pattern))).toEqual([]);
});

describe('cleaning recognised fields', () => {
  beforeEach(() => standInStores({ AuthFieldSettingStore: noRules }));

  test.each([
    ['11010119900307123X号', '身份证号', '11010119900307123X'],
    ['京A·B C', '车辆识别代码', 'ABC'],
    ['东风*A+-B', '车辆品牌', '东风*A+B'],
    ['4.2米', '车长', '4.2'],
    ['420.25米', '车长', ''],
    ['买买提·艾力', '司机姓名', '买买提·艾力'],
    ['李'.repeat(40), '司机姓名', '李'.repeat(30)],
    ['ABC物流（天津）有限公司', '企业名称', 'ABC物流（天津）有限公司'],
    [undefined, '注册地', ''],
  ] as const)('%s as %s', (text, field, cleaned) => {
    expect(CommonUtil.filterOcrData(text, field)).toBe(cleaned);
  });

  // The same name goes in twice: brackets that the rule refuses are dropped, and the rest of the
  // name is kept.
  test.each([
    ['^[一-龥（）]+$', '顺达（天津）物流'],
    ['^[一-龥]+$', '顺达天津物流'],
  ])("the holder of a transport licence keeps the brackets that the operator's rule %s accepts", (checkRule, name) => {
    standInStores({ AuthFieldSettingStore: { ...noRules, HouserName: { checkRule } } });
    expect(CommonUtil.filterOcrData('顺达（天津）物流', '道路运输证业户名称')).toBe(name);
  });

  test('a company name that was not recognised says so', () => {
    expect(CommonUtil.filterOcrData('', '企业名称')).toBe('');
    expect(shown()).toContain('企业名称请输入');
  });
});
