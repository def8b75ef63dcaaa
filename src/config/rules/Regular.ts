/*
 * Binds the validator names that forms use to rule keys, or in two cases to a pattern of their
 * own. A keyed validator asks RegularUtils for its rule at each call, so rules that are put in
 * place later hold without building this table again. Telling and silent validators of the same
 * key give the same answer, and only the toast differs. A changed rule therefore reaches each name
 * that shares its key, as with phone and phoneNoTip.
 */
import { RegularTypeEnum } from '../enums/validation';
import { type TypedValue, RegularUtils } from './RegularUtils';

/**
 * Null and undefined are tested as the empty text, so it is the pattern that decides whether an
 * empty field passes.
 */
type Validator = (value: TypedValue) => boolean;

/**
 * Keeps the key, not the rule, so the lookup happens when a value is tested. The method is called
 * on RegularUtils because it reads the rules through "this"; handed over as a bare function it
 * would lose them.
 */
const silent =
  (key: RegularTypeEnum): Validator =>
  (value) =>
    RegularUtils.verifyNoTip(value, key);

/** Tells the user what is wrong. */
const telling =
  (key: RegularTypeEnum): Validator =>
  (value) =>
    RegularUtils.verifyTip(value, key);

/**
 * For patterns that belong to the code: the operator's rules don't reach them, and a refusal shows
 * no message. One expression serves all calls, so it must not carry the g or y flag, with which
 * test() would start where the last match ended. In decimalEffective "0.5" and "10.5" pass by the
 * first half and "5.25" by the second, while "05.5" fits neither.
 */
const matching =
  (pattern: RegExp): Validator =>
  (value) =>
    pattern.test(String(value ?? ''));

/** The validators that forms name: "Regular.phone". */
export const Regular = {
  bankName: telling(RegularTypeEnum.BankName),
  bankNameNoTip: silent(RegularTypeEnum.BankName),
  chineseEnterprise: telling(RegularTypeEnum.ChineseEnterprise),
  chineseCompany: telling(RegularTypeEnum.ChineseCompany),
  natureOfUsage: silent(RegularTypeEnum.NatureOfUsage),
  engineNo: silent(RegularTypeEnum.EngineNo),
  vin: silent(RegularTypeEnum.Vin),
  numOne: silent(RegularTypeEnum.NumOne),
  numTwo: silent(RegularTypeEnum.NumTwo),
  isNumTwo: silent(RegularTypeEnum.IsNumTwo),
  numThree: silent(RegularTypeEnum.NumThree),
  numFour: silent(RegularTypeEnum.NumFour),
  checkInt: silent(RegularTypeEnum.CheckInt),
  pufaHouseBankCodeTip: telling(RegularTypeEnum.PufaHouseBankCode),
  weightNumber: silent(RegularTypeEnum.WeightNumber),
  num: silent(RegularTypeEnum.Num),
  url: silent(RegularTypeEnum.Url),
  nick: silent(RegularTypeEnum.Nick),
  chineseName: silent(RegularTypeEnum.ChineseName),
  name: silent(RegularTypeEnum.Name),
  recommendCode: telling(RegularTypeEnum.RecommendCode),
  shortAddress: silent(RegularTypeEnum.ShortAddress),
  checkShortAddress: silent(RegularTypeEnum.CheckShortAddress),
  driverCertificateNumber: silent(RegularTypeEnum.DriverCertificateNumber),
  drivingCertificateNumber: silent(RegularTypeEnum.DrivingCertificateNumber),
  certificationAuthority: silent(RegularTypeEnum.CertificationAuthority),
  email: telling(RegularTypeEnum.Email),
  emailNoTip: silent(RegularTypeEnum.Email),
  payPassword: telling(RegularTypeEnum.PayPassword),
  payPasswordNoTip: silent(RegularTypeEnum.PayPassword),
  pfUser: telling(RegularTypeEnum.PfUser),
  checkIdCardNum: silent(RegularTypeEnum.CheckIdCardNum),
  contactPhone: telling(RegularTypeEnum.ContactPhone),
  operationlicenseNo: telling(RegularTypeEnum.OperationlicenseNo),
  numOneMax100: silent(RegularTypeEnum.NumOneMax100),
  numTwoMax99: silent(RegularTypeEnum.NumTwoMax99),
  numTwoMax9999: silent(RegularTypeEnum.NumTwoMax9999),
  numTwoMax99999: silent(RegularTypeEnum.NumTwoMax99999),
  numOneMax999: silent(RegularTypeEnum.NumOneMax999),
  unitPrice: silent(RegularTypeEnum.UnitPrice),
  belonger: silent(RegularTypeEnum.Belonger),
  carryCapacity: silent(RegularTypeEnum.CarryCapacity),
  phone: telling(RegularTypeEnum.MobileNo),
  phoneNoTip: silent(RegularTypeEnum.MobileNo),
  ID: telling(RegularTypeEnum.IdCardNo),
  IDNoTip: silent(RegularTypeEnum.IdCardNo),
  bankCardNumber: telling(RegularTypeEnum.BankCardNo),
  bankCardNumberNoTip: silent(RegularTypeEnum.BankCardNo),
  password: telling(RegularTypeEnum.Password),
  passwordNoTip: silent(RegularTypeEnum.Password),
  checkcode: telling(RegularTypeEnum.ValidCode),
  checkcodeNoTip: silent(RegularTypeEnum.ValidCode),
  plateNumber: telling(RegularTypeEnum.PlateNumber),
  certificate: telling(RegularTypeEnum.WorkQualificationNo),
  certificateNoTips: silent(RegularTypeEnum.WorkQualificationNo),
  roadTransportNumOfCar: telling(RegularTypeEnum.TransportNoForDriver),
  roadTransportNumOfEnterprise: telling(RegularTypeEnum.TransportNoForEnterpirse),
  creditCode: telling(RegularTypeEnum.SocialCreditCode),
  creditCodeNoTip: silent(RegularTypeEnum.SocialCreditCode),
  signCode: telling(RegularTypeEnum.SignBillCode),
  oneDecimalPlace: silent(RegularTypeEnum.OneDecimalPlace),
  biddingMoney: telling(RegularTypeEnum.BiddingMoney),
  certificateNumber: telling(RegularTypeEnum.CertificateNumber),
  issuingAuthority: telling(RegularTypeEnum.IssuingAuthority),

  /** A whole number without a leading zero; the first character may be anything but "0". */
  numberEffective: matching(/^(([^0][0-9]+)$)|^(([1-9]+)$)/),
  /** The same with one or two decimals. */
  decimalEffective: matching(/^((([^0][0-9]+|0)\.([0-9]{1,2}))$)|^(([1-9]+)\.([0-9]{1,2})$)/),
};
