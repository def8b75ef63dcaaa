/** Type of a data-dictionary list */
export const DicTypeEnum = {
  None: 'none',
  CarNoType: 'carNoType',
  CarType: 'carType',
  CarNoColor: 'carNoColor',
  CarLength: 'carLength',
  GoodsTypeCode: 'goodsTypeCode',
  EnterpriseType: 'enterpriseType',
  DrivingLicenseType: 'drivingLicenseType',
  Bank: 'bank',
  CarEnergySourceType: 'carEnergySourceType',
  BusinessType: 'businessType',
  PaymentMeansCode: 'paymentMeansCode',
  TransportOrgType: 'transportOrgType',
  InsuranceOrgType: 'insuranceOrgType',
  ChineseInsuranceGoodsType: 'chineseInsuranceGoodsType',
  BaoyaInsuranceGoodsType: 'baoyaInsuranceGoodsType',
  LoadType: 'loadType',
  TransportType: 'transportType',
  PackType: 'packType',
  SiChuanInsuranceGoodsType: 'siChuanInsuranceGoodsType',
  HazardousChemicals: 'hazardousChemicals',
  Tax_Bank_ZodiDur: 'tax_Bank_ZodiDur',
  JobCategory: 'jobCategory',
} as const;
export type DicTypeEnum = (typeof DicTypeEnum)[keyof typeof DicTypeEnum];

export const CodesVersionEnum = { None: 'none', Default: 'default', Code2020: 'code2020' } as const;
export type CodesVersionEnum = (typeof CodesVersionEnum)[keyof typeof CodesVersionEnum];

/** Whether a record is enabled */
export const PublicIsEnabled = { Prohibit: 'prohibit', Enable: 'enable', None: 'none' } as const;
export type PublicIsEnabled = (typeof PublicIsEnabled)[keyof typeof PublicIsEnabled];

/** A switch as a filter */
export const IsOpen = { All: 'all', True: 'true', False: 'false' } as const;
export type IsOpen = (typeof IsOpen)[keyof typeof IsOpen];

/** Kind of the free search field of a list */
export const SearchType = { None: 'none', String: 'string', Number: 'number', Date: 'date' } as const;
export type SearchType = (typeof SearchType)[keyof typeof SearchType];

export const SortWay = { None: 'none', SmallToLarge: 'smallToLarge', LargeToSmall: 'largeToSmall' } as const;
export type SortWay = (typeof SortWay)[keyof typeof SortWay];

export const SelectRangeEnum = { None: 'none', Relation: 'relation' } as const;
export type SelectRangeEnum = (typeof SelectRangeEnum)[keyof typeof SelectRangeEnum];

export const ExecResultEnum = { None: 'none', Success: 'success', Failure: 'failure' } as const;
export type ExecResultEnum = (typeof ExecResultEnum)[keyof typeof ExecResultEnum];

export const DataUploadStatusEnum = {
  None: 'none',
  Wait: 'wait',
  CheckError: 'checkError',
  Error: 'error',
  Ok: 'ok',
  ValidationFailed: 'validationFailed',
  NoSuccess: 'noSuccess',
} as const;
export type DataUploadStatusEnum = (typeof DataUploadStatusEnum)[keyof typeof DataUploadStatusEnum];

export const DataUploadType = { None: 'none', Test: 'test', Standard: 'standard', OnlineTest: 'onlineTest' } as const;
export type DataUploadType = (typeof DataUploadType)[keyof typeof DataUploadType];

export const CustomLogEnum = { BusinessIdentity: 'businessIdentity', RepeatedCar: 'repeatedCar' } as const;
export type CustomLogEnum = (typeof CustomLogEnum)[keyof typeof CustomLogEnum];

/** An outside business channel */
export const ThirdChannelEnum = {
  None: 'none',
  WuShi: 'wuShi',
  FastAI: 'fastAI',
  SanBao: 'sanBao',
  OtherCompany: 'otherCompany',
} as const;
export type ThirdChannelEnum = (typeof ThirdChannelEnum)[keyof typeof ThirdChannelEnum];

/** An outside interface */
export const ThirdInterfaceType = { None: 'none', ZQApi: 'zQApi', JGApi: 'jGApi', BestsignApi: 'bestsignApi' } as const;
export type ThirdInterfaceType = (typeof ThirdInterfaceType)[keyof typeof ThirdInterfaceType];
