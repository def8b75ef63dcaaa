/**
 * Fixes the texts for oil cards: their state, how they are searched, how money moves onto them,
 * how fuel is paid for, and which stations are listed. Each constant object is paired with a type
 * of the same name, the union of its values, so a name works both in a comparison and in a
 * signature. `as const` guards the objects only at compile time; they are not frozen while
 * running. Several lists share texts such as 'none' and 'success', so the field a text came from
 * decides its meaning.
 */
export const OilCardStatus = {
  None: 'none',
  Valid: 'valid',
  Frozen: 'frozen',
  Invalid: 'invalid',
  ReplaceFailed: 'replaceFailed',
} as const;
export type OilCardStatus = (typeof OilCardStatus)[keyof typeof OilCardStatus];

/** Field by which oil cards are searched */
export const OilCardSearchType = {
  None: 'none',
  Branch: 'branch',
  Trucker: 'trucker',
  Truck: 'truck',
  Company: 'company',
  Noexisted: 'noexisted',
} as const;
export type OilCardSearchType = (typeof OilCardSearchType)[keyof typeof OilCardSearchType];

/** Kind of an oil-card movement */
export const OilCardDepositWay = {
  None: 'none',
  PlatformTransfer: 'platformTransfer',
  CompanyTransfer: 'companyTransfer',
  TruckerDeposit: 'truckerDeposit',
  CompanyDeposit: 'companyDeposit',
  Switchover: 'switchover',
  PayOilCard: 'payOilCard',
  BehalfPay: 'behalfPay',
  DriverPay: 'driverPay',
} as const;
export type OilCardDepositWay = (typeof OilCardDepositWay)[keyof typeof OilCardDepositWay];

/**
 * Payment and transfer end separately: PaymentSuccess says the money was paid, and only
 * TransferSuccess says the transfer went through. Testing for the first to find finished transfers
 * would include unfinished ones.
 */
export const OilCardTransferStatus = {
  None: 'none',
  Planning: 'planning',
  PaymentSuccess: 'paymentSuccess',
  PaymentCancel: 'paymentCancel',
  PaymentFailed: 'paymentFailed',
  OrderTimeout: 'orderTimeout',
  Transfering: 'transfering',
  TransferSuccess: 'transferSuccess',
  TransferFailed: 'transferFailed',
} as const;
export type OilCardTransferStatus = (typeof OilCardTransferStatus)[keyof typeof OilCardTransferStatus];

export const OilCardDepositChannel = {
  None: 'none',
  Transfer: 'transfer',
  Alipay: 'alipay',
  WeChatPay: 'weChatPay',
  PayOilCard: 'payOilCard',
  PrepayOilValue: 'prepayOilValue',
  PrepaidRefund: 'prepaidRefund',
  PrepaidTransferred: 'prepaidTransferred',
  QRCode: 'qRCode',
  VISA: 'vISA',
} as const;
/**
 * Acronyms lose just their first capital, so QRCode is 'qRCode' and VISA is 'vISA'.
 */
export type OilCardDepositChannel = (typeof OilCardDepositChannel)[keyof typeof OilCardDepositChannel];

/**
 * The refund members are one lowercase word, 'refundsuccess', whereas
 * AggregationPayConsignmentStatusEnum has 'refundSuccess'. Comparison is case-sensitive, so the
 * two never match.
 */
export const OilCardConsumeStatus = {
  None: 'none',
  Neworder: 'neworder',
  Success: 'success',
  Cancel: 'cancel',
  Payfaild: 'payfaild',
  Refunding: 'refunding',
  Refundsuccess: 'refundsuccess',
  Refundfaild: 'refundfaild',
} as const;
export type OilCardConsumeStatus = (typeof OilCardConsumeStatus)[keyof typeof OilCardConsumeStatus];

export const OilCardConsumePayStatus = {
  None: 'none',
  Waiting: 'waiting',
  Inprocess: 'inprocess',
  Failure: 'failure',
  Success: 'success',
} as const;
export type OilCardConsumePayStatus = (typeof OilCardConsumePayStatus)[keyof typeof OilCardConsumePayStatus];

/** Fuel stations on or off the highway */
export const StationHighspeedTypeEnum = { SlowSpeed: 'slowSpeed', HighSpeed: 'highSpeed', All: 'all' } as const;
export type StationHighspeedTypeEnum = (typeof StationHighspeedTypeEnum)[keyof typeof StationHighspeedTypeEnum];

/**
 * All is the widest choice and takes the place of a None member, so code that treats 'none' as "no
 * filter" finds no match here.
 */
export const StationPaychannelEnum = { UseQRCode: 'useQRCode', UseCard: 'useCard', All: 'all' } as const;
export type StationPaychannelEnum = (typeof StationPaychannelEnum)[keyof typeof StationPaychannelEnum];
