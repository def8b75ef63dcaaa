/** What is done to the tail of an amount */
export const MantissaTypeEnum = {
  None: 'none',
  EraseZeros: 'eraseZeros',
  RoundUp: 'roundUp',
  Rounded: 'rounded',
} as const;
export type MantissaTypeEnum = (typeof MantissaTypeEnum)[keyof typeof MantissaTypeEnum];

/** Which tail of an amount is treated */
export const MantissaWayEnum = {
  None: 'none',
  /** To whole units */
  DecimalPlaces: 'decimalPlaces',
  /** To tens */
  SingleDigits: 'singleDigits',
} as const;
export type MantissaWayEnum = (typeof MantissaWayEnum)[keyof typeof MantissaWayEnum];

/** The quantity on which a valuation settles */
export const ValuationBalanceTypeEnum = {
  None: 'none',
  Load: 'load',
  Sign: 'sign',
  /** The smaller of loaded and unloaded */
  MinWeight: 'minWeight',
  /** As dispatched */
  Pricing: 'pricing',
} as const;
export type ValuationBalanceTypeEnum = (typeof ValuationBalanceTypeEnum)[keyof typeof ValuationBalanceTypeEnum];

/** What a valuation rule is matched by */
export const ValuationMatchEnum = {
  None: 'none',
  Role: 'role',
  Enterprise: 'enterprise',
  Project: 'project',
  LineInfo: 'lineInfo',
} as const;
export type ValuationMatchEnum = (typeof ValuationMatchEnum)[keyof typeof ValuationMatchEnum];

/** Whether the waybill's own fee rate holds or the platform's */
export const FeeRateTypeEnum = { None: 'none', Consignment: 'consignment', Settlement: 'settlement' } as const;
export type FeeRateTypeEnum = (typeof FeeRateTypeEnum)[keyof typeof FeeRateTypeEnum];

/** How the service fee is calculated */
export const TaxCacluateTypeEnum = {
  None: 'none',
  ServiceFeesandTaxFees: 'serviceFeesandTaxFees',
  TaxFees: 'taxFees',
  TaxFees_FixTaxFee: 'taxFees_FixTaxFee',
  TaxFees_TaxFeeFreight: 'taxFees_TaxFeeFreight',
} as const;
export type TaxCacluateTypeEnum = (typeof TaxCacluateTypeEnum)[keyof typeof TaxCacluateTypeEnum];

/** Whether a price includes the service fee */
export const TaxValueMode = { None: 'none', HaveTax: 'haveTax', NoTax: 'noTax' } as const;
export type TaxValueMode = (typeof TaxValueMode)[keyof typeof TaxValueMode];

export const ManagerFeeTypeEnum = { None: 'none', FixMoney: 'fixMoney', Rate: 'rate' } as const;
export type ManagerFeeTypeEnum = (typeof ManagerFeeTypeEnum)[keyof typeof ManagerFeeTypeEnum];

export const InformationFeeTypeEnum = { None: 'none', Proportion: 'proportion', One: 'one' } as const;
export type InformationFeeTypeEnum = (typeof InformationFeeTypeEnum)[keyof typeof InformationFeeTypeEnum];

export const InformationFeeOperateTypeEnum = {
  None: 'none',
  Recharge: 'recharge',
  Charging: 'charging',
  Refund: 'refund',
} as const;
export type InformationFeeOperateTypeEnum =
  (typeof InformationFeeOperateTypeEnum)[keyof typeof InformationFeeOperateTypeEnum];

/** Between whom a transport fee runs */
export const TransportFeeTargetEnum = { None: 'none', CarrierToDriver: 'carrierToDriver' } as const;
export type TransportFeeTargetEnum = (typeof TransportFeeTargetEnum)[keyof typeof TransportFeeTargetEnum];

export const TransportFeeTypeEnum = { None: 'none', Add: 'add', Reduce: 'reduce' } as const;
export type TransportFeeTypeEnum = (typeof TransportFeeTypeEnum)[keyof typeof TransportFeeTypeEnum];

/** Where a list of transport fees comes from */
export const TransportFeeFromEnum = {
  None: 'none',
  CarrierOrder: 'carrierOrder',
  Consignment: 'consignment',
  Strategy: 'strategy',
} as const;
export type TransportFeeFromEnum = (typeof TransportFeeFromEnum)[keyof typeof TransportFeeFromEnum];
