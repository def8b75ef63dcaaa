/** Kind of a login account */
export const AccountType = {
  None: 'none',
  Enterprise: 'enterprise',
  Person: 'person',
  Plate: 'plate',
  Promoter: 'promoter',
  RiskContorler: 'riskContorler',
  Staff: 'staff',
  ShipOwner: 'shipOwner',
} as const;
export type AccountType = (typeof AccountType)[keyof typeof AccountType];

/** What an account's enterprise is certified for; the agency is the operating organisation itself */
export const UserFlag = { None: 0, ShipperAndCarrier: 1, Shipper: 2, Carrier: 3, Agency: 4 } as const;
export type UserFlag = (typeof UserFlag)[keyof typeof UserFlag];

/** Kind of user that an account cancellation names */
export const UserType = { Tourist: 'tourist', Person: 'person', Driver: 'driver', Enterprise: 'enterprise' } as const;
export type UserType = (typeof UserType)[keyof typeof UserType];

export const EnterpriseTypeEnum = {
  None: 'none',
  Platform: 'platform',
  Regulators: 'regulators',
  Agent: 'agent',
  Enterprise: 'enterprise',
} as const;
export type EnterpriseTypeEnum = (typeof EnterpriseTypeEnum)[keyof typeof EnterpriseTypeEnum];

export const OrgTypeEnum = {
  ...EnterpriseTypeEnum,
  Department: 'department',
  Driver: 'driver',
  Person: 'person',
} as const;
export type OrgTypeEnum = (typeof OrgTypeEnum)[keyof typeof OrgTypeEnum];

export const EnterpriseStatus = { None: 'none', Enable: 'enable', Stop: 'stop' } as const;
export type EnterpriseStatus = (typeof EnterpriseStatus)[keyof typeof EnterpriseStatus];

/** The side of the platform on which an account or enterprise acts; a shipper is a "broker" here */
export const RoleEnum = {
  None: 'none',
  Carrier: 'carrier',
  Broker: 'broker',
  CarrierAndBroker: 'carrierAndBroker',
} as const;
export type RoleEnum = (typeof RoleEnum)[keyof typeof RoleEnum];

export const RoleKindEnum = { None: 'none', IsEnterprise: 'isEnterprise', IsStaff: 'isStaff' } as const;
export type RoleKindEnum = (typeof RoleKindEnum)[keyof typeof RoleKindEnum];

export const RoleStatusEnum = { None: 'none', Enable: 'enable', Stop: 'stop' } as const;
export type RoleStatusEnum = (typeof RoleStatusEnum)[keyof typeof RoleStatusEnum];

/** To whom a permission limit applies by default */
export const LimitDeafultEnum = {
  None: 'none',
  All: 'all',
  Driver: 'driver',
  Platform: 'platform',
  Agent: 'agent',
  Carrier: 'carrier',
  Shipper: 'shipper',
  ShipperAndCarrier: 'shipperAndCarrier',
  Promoter: 'promoter',
  Business: 'business',
  NaturalPerson: 'naturalPerson',
  RiskOfficer: 'riskOfficer',
} as const;
export type LimitDeafultEnum = (typeof LimitDeafultEnum)[keyof typeof LimitDeafultEnum];

/** Purpose of a verification code, and the category of an uploaded file */
export const KIVScope = {
  None: 'none',
  Logon: 'logon',
  ShipperRegister: 'shipperRegister',
  DriverRegister: 'driverRegister',
  CarrierRegister: 'carrierRegister',
  CarrierLogon: 'carrierLogon',
  EnterpriseRegister: 'enterpriseRegister',
  EnterpriseLogon: 'enterpriseLogon',
  ResetPassword: 'resetPassword',
  DriverTransport: 'driverTransport',
  DriverManage: 'driverManage',
  CarManage: 'carManage',
  PayAccount: 'payAccount',
  ExcelImport: 'excelImport',
  ExcelImportRecord: 'excelImportRecord',
  HeadPic: 'headPic',
  AgreementPic: 'agreementPic',
  HelpCenter: 'helpCenter',
  Enclosure: 'enclosure',
  DriverTeamAgreement: 'driverTeamAgreement',
  OfflineReceipt: 'offlineReceipt',
  StaticFile: 'staticFile',
  InsuranceFile: 'insuranceFile',
  TrackReceipt: 'trackReceipt',
  InvoiceFile: 'invoiceFile',
  PlateIdentify: 'plateIdentify',
  VideoFile: 'videoFile',
  ResetPayPassword: 'resetPayPassword',
  Consignment: 'consignment',
  SuppliesPlan: 'suppliesPlan',
} as const;
export type KIVScope = (typeof KIVScope)[keyof typeof KIVScope];

/** Kind of client that logs in */
export const TerminalType = {
  None: 'none',
  Web: 'web',
  App: 'app',
  Weixin: 'weixin',
  Pad: 'pad',
  Iot: 'iot',
  MiniApp: 'miniApp',
} as const;
export type TerminalType = (typeof TerminalType)[keyof typeof TerminalType];

/** Which WeChat client a WeChat login comes from */
export const TerminalWxType = {
  Driver: 'driver',
  Enterprise: 'enterprise',
  MiniApp: 'miniApp',
  Wechat: 'wechat',
} as const;
export type TerminalWxType = (typeof TerminalWxType)[keyof typeof TerminalWxType];

/** Kind of WeChat key that the server hands out */
export const CodeTypeEnum = {
  WechatSet: 'wechatSet',
  DriverWechatSet: 'driverWechatSet',
  AppletsSet: 'appletsSet',
  WechatGzh: 'wechatGzh',
} as const;
export type CodeTypeEnum = (typeof CodeTypeEnum)[keyof typeof CodeTypeEnum];

/** Field by which accounts are searched */
export const AuthBasicSearchTypeEnum = {
  None: 'none',
  LoginAccountName: 'loginAccountName',
  Name: 'name',
  DriverTeamInfo: 'driverTeamInfo',
} as const;
export type AuthBasicSearchTypeEnum = (typeof AuthBasicSearchTypeEnum)[keyof typeof AuthBasicSearchTypeEnum];
