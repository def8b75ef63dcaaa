/*
 * Builds the default settings of the form fields, grouped by the kind of subject they describe.
 * Each field is a short positional row, and `group` expands the rows into the nested
 * `FieldSettingGroup` shape when the module loads. The pattern constants and helpers therefore
 * have to be initialised before the table that uses them. Patterns are plain text without
 * enclosing slashes, unlike those in `validationRules.ts`, and are anchored at both ends so that
 * the whole input has to fit.
 */
import type { FieldSettingGroup } from '@/services/bill/setting';
import { FieldGroup } from '../enums/certification';

/**
 * `String.raw` keeps the backslashes; in an ordinary string `\d` would shrink to the letter d. The
 * pattern looks at the shape only: 2024-1-5 passes, 2024/1/5 doesn't.
 */
const DATE = String.raw`^\d{4}-\d{1,2}-\d{1,2}$`;
/**
 * Two forms: one Chinese character, a hyphen and up to fifty letters or digits, or the letters and
 * digits alone. "京-123" and "123" pass, "京123" doesn't. The length of the whole text is a matter
 * for the row, which says 50 for the enterprise's permit and 20 for a vehicle's.
 */
const PERMIT_NUMBER = String.raw`(^[一-龥]{1}-[a-zA-Z0-9]{1,50})$|(^[a-zA-Z0-9]{1,50})$`;
/**
 * No blanks or hyphens, so a number written in groups of four has to be joined before it is
 * checked.
 */
const BANK_ACCOUNT = String.raw`^[0-9]{1,30}$`;
/**
 * Either Chinese characters throughout, or at least two of them followed by letters and digits.
 * "北京支行01" passes; "支行A区" doesn't, because no Chinese character may follow a letter.
 */
const BANK_BRANCH = String.raw`^[\u4e00-\u9fa5]{1,256}$|^[\u4E00-\u9FA5]{2,200}[A-Za-z0-9]{0,50}$`;
/**
 * An optional three-digit prefix, an optional area code that begins with 0, seven or eight digits,
 * and an optional extension of up to four. "010-12345678-12" passes with "010-" taken as the
 * prefix. A mobile number of eleven digits passes too, as three digits and eight.
 */
const TELEPHONE = String.raw`^((\(\d{3}\))|(\d{3}\-?))?(\(0\d{2,3}\)|0\d{2,3}-?)?[0-9]\d{6,7}(\-\d{1,4})?$`;
/**
 * Takes no decimal point: 4500 passes, 4500.5 doesn't. The car's masses use it, while the
 * trailer's `VehicleWeightG` uses `MEASURE` and so may have decimals.
 */
const WHOLE_MASS = String.raw`^\d{1,10}(\d{1,4})?$`;
/**
 * A point needs one to four digits after it: 2550.5 passes, "2550." doesn't. The pattern admits up
 * to fifteen characters, more than the `maxLength` of the rows that use it.
 */
const MEASURE = String.raw`^\d{1,10}(\.\d{1,4})?$`;
/**
 * At least one digit, without sign or point. It sets no upper limit, which leaves the length to
 * the row's `maxLength`.
 */
const DIGITS = String.raw`^[0-9]\d*$`;
/**
 * Eleven digits in all, which agrees with the `maxLength` of `PhoneNumber`. A second digit of 0 or
 * 1 is refused.
 */
const MOBILE = String.raw`^1[23456789][0-9]{9}$`;

/**
 * Takes the characters first and the bounds later, so one set serves many lengths: `code(2, 20)`
 * gives "^[a-zA-Z0-9]{2,20}$". The characters land inside the brackets as they are, so a hyphen
 * between two of them means a range.
 */
const runOf = (characters: string) => (least: number, most: number) => `^[${characters}]{${least},${most}}$`;
const code = runOf('a-zA-Z0-9');
const words = runOf('\\u4E00-\\u9FA5A-Za-z0-9');
/**
 * As `words`, with half-width and full-width brackets added: "某某运输（北京）" passes here but not there.
 */
const firmName = runOf('\\u4E00-\\u9FA5A-Za-z0-9()（）');

/** Whether platforms ask for the field unless their operator says otherwise. */
const USUAL = true;
/**
 * Ends up in `defaultIsRequired`. Neither value makes a field required here, since `group` sets
 * `isRequired` to false for both.
 */
const RARE = false;

/**
 * The places count, and optional ones can be left off only from the end. A row with a rule must
 * therefore state its length, and one with a message must state its rule.
 */
type Row = [name: string, label: string, isUsual: boolean, maxLength?: number, rule?: string, message?: string];

/**
 * Two things are called `name` here: the parameter is the group's, and the one taken from a row
 * inside the callback hides it there.
 */
function group(name: FieldGroup, rows: readonly Row[]): FieldSettingGroup {
  // A row that ends early gets a length of 200, and its rule and message stay undefined.
  // `CarBrand` gives 60 and no more, so it becomes a field with `maxLength` 60,
  // `defaultIsRequired` true, `isRequired` false and no pattern.
  const fields = rows.map(([name, friendlyName, defaultIsRequired, maxLength = 200, checkRule, checkMessage]) => ({
    name,
    friendlyName,
    isRequired: false,
    defaultIsRequired,
    maxLength,
    checkRule,
    checkMessage,
  }));
  // Outside the callback `name` is the group's again. All fields go into a single item, in the
  // order of the rows.
  return { name, items: [{ fields }] };
}

/** In force for all that the server's list doesn't name. They require nothing; their rules and lengths count. */
export const DefaultFieldSettings: readonly FieldSettingGroup[] = [
  group(FieldGroup.Enterprise, [
    ['LiscencePhoto', '营业执照照片', USUAL],
    ['TransportLiscencePhoto', '道路运输经营许可证照片', USUAL],
    ['LegalPersionIdCardPhotoA', '法人身份证正面照片', USUAL],
    ['LegalPersionIdCardPhotoB', '法人身份证反面照片', USUAL],
    ['LiscenceRegisterDate', '营业执照注册日期', USUAL, 12, DATE, '营业执照注册日期:精确到年月日(yyyy-MM-dd)'],
    ['EnterpriseInsuranceAttachment', '附件', RARE],
    ['RegisterArea', '企业注册所属地区', USUAL],
    ['RegisterEndDate', '营业执照有效期至', USUAL],
    ['LegalPersionIdCardEndTime', '法人身份证有效期至', USUAL],
    ['TransportationlicenseBackURL', '道路运输经营许可证(副本)', USUAL],
    ['ChangeRecordUrl', '变更记录页', USUAL],
    ['NoticeStatementUrl', '注意声明', USUAL],
    ['BusinessNameURL', '业户名称页', USUAL],
    ['InspectionRecordUrl', '检查(考核)记录页', USUAL],
    ['BranchAndAddressUrl', '分支机构及地址页', USUAL],
    ['TransportationlicenseStrTime', '道路运输经营许可证有效期', USUAL],
    ['InspectionRecordStrTime', '考核记录有效期', USUAL],
    ['TickeAddress', '(开票)通讯地址', USUAL, 100],
    ['BusinesslicenseAddress', '营业执照住所', USUAL, 256],
    [
      'RoadTransportBusinessLicenseNo',
      '道路运输经营许可证号',
      USUAL,
      50,
      PERMIT_NUMBER,
      '请输入交管许可对应的字和号;中间以-连接',
    ],
    ['BankAccount', '银行账号', RARE, 30, BANK_ACCOUNT, '银行账号:1-30位数字'],
    ['BankAddress', '开户行网点', RARE, 256, BANK_BRANCH, '2-256位汉字/数字/字母(开头必须是2位中文)'],
    ['SocialCreditCode', '统一社会信用代码', USUAL, 20, code(1, 20), '1-20位数字或字母'],
    ['TickeTel', '(开票)电话', USUAL, 20, TELEPHONE, '(开票)电话:请输入正确的手机号码或座机号码'],
  ]),
  group(FieldGroup.Driver, [
    ['DriverIdCardA', '驾驶员身份证(正面)', USUAL],
    ['DriverIdCardB', '驾驶员身份证(反面)', USUAL],
    ['DriverLiscencePhotoA', '机动车驾驶证(正页)', USUAL],
    ['DriverLiscencePhotoB', '机动车驾驶证(副页)', USUAL],
    ['AllowTransportLiscencePhoto', '道路运输从业资格证照片', USUAL],
    ['DriverInsuranceAttachment', '附件', RARE],
    ['HoldIdCardPhoto', '手持身份证照片(上半身)', RARE],
    ['DriverPhoto', '司机照片', RARE],
    ['DriverLicenseStrTime', '驾驶证有效期自', USUAL],
    ['DriverLicenseEndTime', '驾驶证有效期限至', USUAL],
    ['IdCardEndTime', '身份证有效期至', RARE],
    ['WorkQualificationeEndTime', '从业资格证有效期限', RARE],
    ['DriverRegDate', '初次领证日期', RARE],
    ['ICQualificationUrl', 'IC卡从业资格证(正面)', RARE],
    ['ContinuingEducationTime', '继续教育有效期限', RARE],
    ['ContinuingEducationUrl', '本证继续教育记录页', RARE],
    ['SincerityUrl', '本证诚信(信誉)考核记录页', RARE],
    ['BasicInformationUrl', '本证基础信息页', RARE],
    ['ICQualificationBackUrl', 'IC卡从业资格证(反面)', RARE],
    ['BzRegistrationUrl', '本证注册(登记)记录', RARE],
    ['ViolationUrl', '本证违章和记分页', RARE],
    ['SincerityAssessmentTime', '诚信(信誉)考核记录期限', RARE],
    ['QualificationType', '司机从业资格类别', RARE],
    ['BankUrl', '银行卡正面', RARE],
    ['IdCardStrTime', '身份证有效期自', RARE],
    ['WorkQualificationeStrTime', '从业资格证有效期自', RARE],
    ['AllowTransportLiscenceNo', '从业资格证号', USUAL, 20, code(2, 20), '从业资格证号:2-20个数字/字母'],
    ['DriverLiscenceNo', '机动车驾驶证号', RARE, 20, code(2, 20), '2-20个数字/字母'],
    ['FileNumber', '驾驶证档案编号', RARE, 20, code(2, 20), '2-20个数字/字母'],
    ['CertificationAuthority', '驾驶证发证机关', USUAL, 128, words(2, 128), '2-128个汉字/数字/字母'],
  ]),
  group(FieldGroup.Car, [
    ['DrivingLicensePhotoA', '车辆行驶证(正页)', USUAL],
    ['DrivingLicensePhotoB', '车辆行驶证副页正面照', USUAL],
    ['DrivingLicensePhotoBAttach', '车辆行驶证副页反面照', USUAL],
    ['VehicleRoadTransportCertificatePhoto', '车辆道路运输证照片', USUAL],
    ['RegistrationDate', '行驶证注册日期', USUAL],
    ['DateOfIssue', '行驶证发证日期', USUAL],
    ['DrivinglicenseEndTime', '行驶证有效期限', RARE],
    ['TransportationlicenseEndTime', '道路运输证有效期限', RARE],
    ['AgentCardUrl', '代理证(副证)', RARE],
    ['ICRoadTransportCertificateBackUrl', 'IC卡道路运输证（反面）', RARE],
    ['CarRoadTransportCertificateBackUrl', '车辆道路运输证（主证）', RARE],
    ['AnnualReviewTime', '行驶证年审期限', RARE],
    ['VerificationAndTechnologyUrl', '车辆审验及技术等记录', RARE],
    ['ICRoadTransportCertificateUrl', 'IC卡道路运输证（正面）', RARE],
    ['CarUrl', '车辆照片', RARE],
    ['CarBrand', '车辆品牌', USUAL, 60],
    ['RegistrationCertificate', '机动车登记证书', RARE],
    ['RoadOperationPermitNo', '道路经营许可证号', RARE, 30, code(2, 30), '道路经营许可证号:2-30个数字/字母'],
    ['VehicleWeight', '车辆总质量(千克)', USUAL, 10, WHOLE_MASS, '车辆总质量(千克):最长10个数字'],
    ['VehicleLoadWeight', '核定载质量(千克)', USUAL, 10, WHOLE_MASS, '核定载质量(千克):最长10个数字'],
    ['DrivingLiscenceNo', '车辆行驶证档案编号', RARE, 20, code(1, 20), '行驶证档案编号:最长20个数字/字母'],
    ['VehicleLength', '车长(毫米)', RARE, 10, MEASURE, '车长(毫米):最长10个数字/小数'],
    ['VehicleWidth', '车宽(毫米)', RARE, 12, MEASURE, '车宽(毫米):最长10个数字/小数'],
    ['VehicleHeight', '车高(毫米)', RARE, 12, MEASURE, '车高(毫米):最长10个数字/小数'],
    [
      'TransportationlicenseNo',
      '车辆道路运输证号',
      USUAL,
      20,
      PERMIT_NUMBER,
      '请输入2-20个数字/字母;(支持输入交运管字，以-连接)',
    ],
    ['VIN', '车辆识别代号(VIN)', USUAL, 32, code(2, 32), '2-32个数字/字母'],
    ['CarCertificationAuthority', '行驶证发证机关', USUAL, 128, words(2, 128), '2-128个汉字/数字/字母'],
    ['Belonger', '所有人', USUAL, 128, firmName(2, 128), '2-128个汉字/数字/字母'],
    ['NatureOfUsage', '使用性质', USUAL, 20, words(1, 20), '1-20个汉字/数字/字母'],
    ['HouserName', '实际承运人', USUAL, 50, firmName(1, 50), '1-50个汉字/数字/字母'],
    ['RegisterLocal', '注册地', RARE, 512, words(2, 512), '2-512个汉字/数字/字母'],
    ['CurbWeight', '整备质量(千克)', RARE, 10, WHOLE_MASS, '整备质量(千克):最长10个数字'],
    ['RegistrationCertificateNo', '机动车登记证书编号', RARE, 20, code(1, 20), '1-20位数字/字母'],
  ]),
  group(FieldGroup.NaturalPerson, [
    ['ZRRIdCardPhotoA', '身份证(正面)', USUAL],
    ['ZRRIdCardPhotoB', '身份证(反面)', USUAL],
    ['ZRRIdCardPhotoEndTime', '身份证有效期至', RARE],
    ['ZRRBankAccount', '银行账号', RARE, 30, BANK_ACCOUNT, '1-30位数字'],
    ['ZRRBankAddress', '开户行网点', RARE, 256, words(2, 256), '2-256位汉字/数字/字母'],
  ]),
  group(FieldGroup.Trailer, [
    ['DrivingLicensePhotoBG', '车辆行驶证副页正面照', USUAL],
    ['DrivingLicensePhotoAG', '车辆行驶证(正页)', USUAL],
    ['DrivingLicensePhotoBAttachG', '车辆行驶证副页反面照', USUAL],
    ['VehicleRoadTransportCertificatePhotoG', '车辆道路运输证照片', USUAL],
    ['RegistrationDateG', '行驶证注册日期', USUAL],
    ['TransportationlicenseEndTimeG', '道路运输证有效期限', RARE],
    ['DrivinglicenseEndTimeG', '行驶证有效期限', RARE],
    ['DateOfIssueG', '行驶证发证日期', USUAL],
    ['CarRoadTransportCertificateBackUrlG', '车辆道路运输证（主证）', RARE],
    ['AnnualReviewTimeG', '行驶证年审期限', RARE],
    ['ICRoadTransportCertificateUrlG', 'IC卡道路运输证（正面）', RARE],
    ['VerificationAndTechnologyUrlG', '车辆审验及技术等记录', RARE],
    ['AgentCardUrlG', '代理证(副证)', RARE],
    ['ICRoadTransportCertificateBackUrlG', 'IC卡道路运输证（反面）', RARE],
    ['RegistrationCertificateG', '机动车登记证书', RARE],
    ['RoadOperationPermitNoG', '道路经营许可证号', RARE, 30, code(2, 30), '道路经营许可证号:2-30个数字/字母'],
    ['DrivingLiscenceNoG', '车辆行驶证档案编号', RARE, 20, code(1, 20), '行驶证档案编号:最长20个数字/字母'],
    ['VehicleHeightG', '车高(毫米)', RARE, 10, MEASURE, '车高(毫米):最长10个数字/小数'],
    ['VehicleWidthG', '车宽(毫米)', RARE, 10, MEASURE, '车宽(毫米):最长10个数字/小数'],
    ['VehicleLengthG', '车长(毫米)', RARE, 10, MEASURE, '车长(毫米):最长10个数字/小数'],
    ['VehicleWeightG', '车辆总质量(千克)', USUAL, 10, MEASURE, '车辆总质量(千克):最长10个数字/小数'],
    [
      'TransportationlicenseNoG',
      '车辆道路运输证号',
      USUAL,
      20,
      PERMIT_NUMBER,
      '请输入2-20个数字/字母;(支持输入交运管字，以-连接)',
    ],
    ['HouserNameG', '实际承运人', USUAL, 50, firmName(1, 50), '1-50个汉字/数字/字母'],
    ['BelongerG', '所有人', USUAL, 128, firmName(2, 128), '2-128个汉字/数字/字母'],
    ['NatureOfUsageG', '使用性质', USUAL, 20, words(1, 20), '1-20个汉字/数字/字母'],
    ['VING', '车辆识别代号(VIN)', USUAL, 32, code(2, 32), '2-32个数字/字母'],
    ['CarCertificationAuthorityG', '行驶证发证机关', USUAL, 128, words(2, 128), '2-128个汉字/数字/字母'],
    ['CarryCapacityG', '车辆载重', RARE, 512, DIGITS, '请输入正整数'],
    ['RegisterLocalG', '注册地', RARE, 512, words(2, 512), '2-512个汉字/数字/字母'],
    ['RegistrationCertificateNoG', '机动车登记证书编号', RARE, 20, code(1, 20), '1-20位数字/字母'],
  ]),
  group(FieldGroup.Unit, [
    ['IdCardNo', '单位证件号', USUAL],
    ['AreaName', '所属地区', USUAL],
    ['PhoneNumber', '联系人电话(手机号)', USUAL, 11, MOBILE, '手机号码格式错误'],
  ]),
  group(FieldGroup.Source, [
    ['GoodsPrice', '货品价值', RARE],
    ['AllowLossRate', '允许损耗', RARE],
    ['RiseWeight', '涨重阈值', RARE],
    ['MoreCompensation', '超量阈值', RARE],
    ['TransitDaySet', '在途时间', RARE],
  ]),
];
