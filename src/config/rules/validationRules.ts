/*
 * Holds the built-in validation rules as pairs of pattern text and message. The patterns are
 * written as regular expression literals, so their syntax is checked with the code, and `rule`
 * turns them into the text form that `ValidationRule` carries. `satisfies` at the end checks the
 * table against `RuleTable` while its literal keys stay known to the type system. The number rules
 * are lenient about a trailing point: `numTwo` accepts "12", "12." and "12.34" but refuses
 * "12.345" and ".5", so a number can pass while it is still being typed.
 */
import type { ValidationRule } from '@/services/bill/patternSet';

/**
 * Open to any string as key, so a table may have names that `builtInRules` lacks. A lookup of an
 * absent name gives undefined at run time, although the type promises a rule. Entries are
 * read-only: `GetAppInfoUtils.initInfoData` replaces the whole table instead of changing one.
 */
export type RuleTable = Readonly<Record<string, ValidationRule>>;

/**
 * `String` keeps the enclosing slashes and the escapes: the pattern of `payPassword` becomes the
 * text "/^[0-9]{6}$/". Whoever builds a RegExp from it must take the slashes off first, because as
 * part of the pattern they would be literal characters and nothing could match.
 * `getDecimalPointRegular` in `GetAppInfoUtils` returns its patterns in the same slashed form. A
 * flag would follow the last slash; the rules here have none. Rows without a message, such as
 * `num`, carry the empty text.
 */
const rule = (pattern: RegExp, message = ''): ValidationRule => ({ regex: String(pattern), message });

/** The rules that hold until the operator's own arrive, by the values of `RegularTypeEnum`. */
export const builtInRules = {
  bankName: rule(/^[\u4e00-\u9fa5()（）a-zA-Z0-9]{2,256}$/, '开户银行网点请输入2-256汉字、数字、字母、（）'),
  chineseEnterprise: rule(/^[\u4e00-\u9fa5()（）a-zA-Z]{2,50}$/, '企业名称请输入2-50位，可输入中文、英文、（）'),
  chineseCompany: rule(/^[\u4e00-\u9fa5()（）a-zA-Z0-9]{2,50}$/, '单位名称请输入2-50位，可输入中文、英文、数字（）'),
  natureOfUsage: rule(/^[a-zA-Z0-9\u4e00-\u9fa5]{1,20}$/, '车辆使用性质错误'),
  engineNo: rule(/^[a-zA-Z0-9]{1,50}$/, '发动机号码错误'),
  vin: rule(/^[a-zA-Z0-9]{1,20}$/, '车辆识别代号错误'),
  numOne: rule(/^[0-9]+([.]{1}[0-9]{0,1})?$/, '最多1小数'),
  numTwo: rule(/^[0-9]+([.]{1}[0-9]{0,2})?$/, '最多2小数'),
  isNumTwo: rule(/^[0-9]+([.]{1}[0-9]{2})?$/, '最多2小数'),
  numThree: rule(/^[0-9]+([.]{1}[0-9]{0,3})?$/, '最多3位小数'),
  numFour: rule(/^[0-9]+([.]{1}[0-9]{0,4})?$/, '最多4位小数'),
  checkInt: rule(/^[0-9]*$/, '必须是整数'),
  pufaHouseBankCode: rule(/^[0-9]{8,12}$/, '联行号必须是8-12位数字'),
  weightNumber: rule(/^[0-9]+([.]{1}[0-9]{0,2})?$/, '重量最多2位小数'),
  num: rule(/^[0-9]+([.]{1}[0-9]{0,})?$/),
  url: rule(/^http:\/\/|https:\/\/[A-Za-z0-9]+\.[A-Za-z0-9]+[/=?%\-&_~`@[\]':+!]*([^<>'])*$/),
  nick: rule(/^[A-Za-z0-9_\-\u4e00-\u9fa5]+$/),
  chineseName: rule(/^[\u0391-\uffe5·•]{2,20}$/, '姓名格式错误'),
  name: rule(/^[\u4E00-\u9FA5\uf900-\ufa2da-zA-Z0-9·•]{2,30}$/, '姓名格式错误'),
  /** Only the end counts. */
  recommendCode: rule(/[0-9]{4}$/, '推广码错误'),
  shortAddress: rule(/^[a-zA-Z0-9\u4e00-\u9fa5]{1,20}$/, '地址简称错误'),
  checkShortAddress: rule(/^[a-zA-Z0-9\u4e00-\u9fa5]{3,9}$/, '地址简称错误'),
  driverCertificateNumber: rule(/^[a-zA-Z0-9]{2,20}$/, '驾驶证档案编号错误'),
  drivingCertificateNumber: rule(/^[a-zA-Z0-9]{1,50}$/, '行驶证档案编号错误'),
  certificationAuthority: rule(/^[\u4e00-\u9fa5()a-zA-Z0-9]{2,128}$/, '发证机关错误'),
  email: rule(/^\w+([-+.]\w+)*@\w+([-.]\w+)*\.\w+([-.]\w+)*$/, '邮箱格式错误'),
  payPassword: rule(/^[0-9]{6}$/, '支付密码格式错误'),
  /** Letters and digits, both of them. */
  pfUser: rule(/^(?![0-9]+$)(?![a-zA-Z]+$)[0-9A-Za-z]{3,32}$/, '浦发账号格式错误'),
  checkIdCardNum: rule(/^[0-9xX]{0,18}$/, '身份证格式错误'),
  /** Only the beginning counts. */
  contactPhone: rule(/^[0-9]{7,15}/, '联系电话请输入7-15位长度的数字号码'),
  operationlicenseNo: rule(/^[a-zA-Z0-9]{1,50}$/, '道路经营许可证号错误'),
  numOneMax100: rule(/^[0-9]{1,2}([.]{1}[0-9]{0,1})?$/, '最多1小数'),
  numTwoMax99: rule(/^[0-9]{1,2}([.]{1}[0-9]{0,2})?$/, '最多2小数'),
  numTwoMax9999: rule(/^[0-9]{1,4}([.]{1}[0-9]{0,2})?$/, '最多2小数'),
  numTwoMax99999: rule(/^[0-9]{1,5}([.]{1}[0-9]{0,2})?$/, '最多2小数'),
  numOneMax999: rule(/^[0-9]{1,3}([.]{1}[0-9]{0,1})?$/, '最多1小数'),
  unitPrice: rule(/^100000$|^[0-9]{1,5}([.]{1}[0-9]{0,2})?$/, '请输入10万以内的数字'),
  belonger: rule(/^[a-zA-Z0-9一-龥()（）]{2,128}$/, '车辆所有人错误'),
  carryCapacity: rule(/^[0-9.]{1,10}?$/, '车辆载重错误'),
  idCardAddress: rule(/^[0-9a-zA-Z\u4e00-\u9fa5-]{2,128}$/, '身份证住址格式错误'),
  /** A mobile number or a landline. */
  mobileNo: rule(/^1[23456789]\d{9}$|^0\d{2,3}-?\d{7,8}$/, '请输入正确的手机号'),
  idCardNo: rule(/(^\d{18}$)|(^\d{17}(\d|X|x)$)/, '请输入正确的身份证号'),
  bankCardNo: rule(/^[0-9]{1,30}$/, '银行卡号错误'),
  chineseText: rule(/^[\u4e00-\u9fa5]{0,}$/, '请输入1个以上中文'),
  password: rule(/^[\S]{1,30}$/, '请输入密码'),
  validCode: rule(/^[0-9]{3,7}$/, '请输入3-7位数字'),
  plateNumber: rule(
    /^([京津沪渝冀豫云辽黑湘皖鲁新苏浙赣鄂桂甘晋蒙陕吉闽贵粤青藏川宁琼使领A-Z]{1}[a-zA-Z](([DF]((?![IO])[a-zA-Z0-9](?![IO]))[0-9]{4})|([0-9]{5}[DF]))|[京津沪渝冀豫云辽黑湘皖鲁新苏浙赣鄂桂甘晋蒙陕吉闽贵粤青藏川宁琼使领A-Z]{1}[A-Z]{1}[A-Z0-9]{4}[A-Z0-9挂学警港澳]{1})$/,
    '请输入正确的车牌号',
  ),
  workQualificationNo: rule(/^[a-zA-Z0-9]{1,20}$/, '请输入1-20位数字或字母'),
  transportNoForDriver: rule(/^[a-zA-Z0-9]{1,20}$/, '请输入1-20位数字或字母'),
  transportNoForEnterpirse: rule(/^[a-zA-Z0-9]{1,20}$/, '请输入1-20位数字或字母'),
  socialCreditCode: rule(/^[a-zA-Z0-9]{1,20}$/, '请输入1-20位数字或字母'),
  signBillCode: rule(/^[a-zA-Z0-9]{0,20}$/, '请输入0-20位数字/字母/符号'),
  contactNumber: rule(/^\d{7,15}$/, '请输入7-15位数字'),
  oneDecimalPlace: rule(/^[0-9]{1,5}([.]{1}[0-9]{0,1})?$/, '最多1小数'),
  biddingMoney: rule(/^(?:0\.\d{0,3}|[1-9][0-9]{0,9}|[1-9]{1}[0-9]{0,6}\.\d{0,3})$/, '未输入或输入规则异常'),
  certificateNumber: rule(/^[a-zA-Z0-9]{2,25}$/, '请输入2-25位数字/字母'),
  issuingAuthority: rule(/^[a-zA-Z0-9\u4e00-\u9fa5]{2,128}$/, '请输入2-128位汉字数字/字母'),
} satisfies RuleTable;
