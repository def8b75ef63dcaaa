import { ValuationBalanceTypeEnum } from './fees';

export const SettleAccountPayWayEnum = {
  None: 'none',
  Online: 'online',
  Offonline: 'offonline',
  Balance: 'balance',
  Oilcard: 'oilcard',
  Bankcard: 'bankcard',
} as const;
export type SettleAccountPayWayEnum = (typeof SettleAccountPayWayEnum)[keyof typeof SettleAccountPayWayEnum];

export const SettleTypeEnum = { None: 'none', DriverSettle: 'driverSettle', Enterprise: 'enterprise' } as const;
export type SettleTypeEnum = (typeof SettleTypeEnum)[keyof typeof SettleTypeEnum];

export const BusinessRoleEnum = {
  None: 'none',
  Shipper: 'shipper',
  Carrier: 'carrier',
  Driver: 'driver',
  Platform: 'platform',
  Agen: 'agen',
} as const;
export type BusinessRoleEnum = (typeof BusinessRoleEnum)[keyof typeof BusinessRoleEnum];

/** Settlement of a waybill */
export const StatementSettlementStatusEnum = {
  None: 'none',
  Settle: 'settle',
  Settleing: 'settleing',
  Settled: 'settled',
} as const;
export type StatementSettlementStatusEnum =
  (typeof StatementSettlementStatusEnum)[keyof typeof StatementSettlementStatusEnum];

export const SettlAccontStatusEnum = { None: 'none', Normal: 'normal', Cancled: 'cancled' } as const;
export type SettlAccontStatusEnum = (typeof SettlAccontStatusEnum)[keyof typeof SettlAccontStatusEnum];

/** Payment of a waybill's freight */
export const PayStatusEnum = {
  None: 'none',
  Pay: 'pay',
  Paying: 'paying',
  PayedToPlatform: 'payedToPlatform',
  Payed: 'payed',
  PartSuccess: 'partSuccess',
  PayFail: 'payFail',
} as const;
export type PayStatusEnum = (typeof PayStatusEnum)[keyof typeof PayStatusEnum];

/** The quantity on which freight is settled; with Cube it is always 1 */
export const BalanceTypeEnum = { ...ValuationBalanceTypeEnum, Cube: 'cube' } as const;
export type BalanceTypeEnum = (typeof BalanceTypeEnum)[keyof typeof BalanceTypeEnum];

export const StepWeightTypeEnum = { None: 'none', StepWeight: 'stepWeight' } as const;
export type StepWeightTypeEnum = (typeof StepWeightTypeEnum)[keyof typeof StepWeightTypeEnum];

/** What a payment drops: the decimals, or the units digit too */
export const SmallChangeRangeEnum = {
  None: 'none',
  抹零小数位金额: '抹零小数位金额',
  抹零个位数及小数位金额: '抹零个位数及小数位金额',
} as const;
export type SmallChangeRangeEnum = (typeof SmallChangeRangeEnum)[keyof typeof SmallChangeRangeEnum];

/** Whether small change is dropped from the total or from each waybill */
export const SmallChangeTypeEnum = {
  None: 'none',
  按总金额抹零: '按总金额抹零',
  按每条运单抹零: '按每条运单抹零',
} as const;
export type SmallChangeTypeEnum = (typeof SmallChangeTypeEnum)[keyof typeof SmallChangeTypeEnum];
