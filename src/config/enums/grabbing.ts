import { NoticeOrderTypeEnum, SourceOrderCarrierBiddingStatus } from './bidding';

/** Class of a grab offer */
export const ScrambleClassEnum = {
  /** Grabbed at once */
  None: 'none',
  /** Reserved, the publisher confirms */
  Appointment: 'appointment',
  /** Drivers name a price */
  BiddingPrice: 'biddingPrice',
  /** The price is agreed by telephone */
  TelReserve: 'telReserve',
} as const;
export type ScrambleClassEnum = (typeof ScrambleClassEnum)[keyof typeof ScrambleClassEnum];

/** Whether a grab offer carries a price */
export const ScrambleTypeEnum = {
  None: 'none',
  ScrambleHasPrice: 'scrambleHasPrice',
  NoScramble: 'noScramble',
} as const;
export type ScrambleTypeEnum = (typeof ScrambleTypeEnum)[keyof typeof ScrambleTypeEnum];

/** Whether a carrier order is in the grab pool */
export const ScrambleStatusEnum = { None: 'none', Close: 'close', Share: 'share' } as const;
export type ScrambleStatusEnum = (typeof ScrambleStatusEnum)[keyof typeof ScrambleStatusEnum];

/** What automatic confirmation counts */
export const ScrambleAutoConfirmEnum = {
  None: 'none',
  /** Quantity of goods */
  Quality: 'quality',
  /** Vehicles */
  Cub: 'cub',
} as const;
export type ScrambleAutoConfirmEnum = (typeof ScrambleAutoConfirmEnum)[keyof typeof ScrambleAutoConfirmEnum];

/** State of one driver's grab */
export const DriverScrambleStatus = { ...SourceOrderCarrierBiddingStatus, AssginTurcked: 'assginTurcked' } as const;
export type DriverScrambleStatus = (typeof DriverScrambleStatus)[keyof typeof DriverScrambleStatus];

/** Order of the pool; Average is the deviation from the mean price */
export const DriverScrambleOrderTypeEnum = {
  ...NoticeOrderTypeEnum,
  AverageDisAsc: 'averageDisAsc',
  AverageDesc: 'averageDesc',
} as const;
export type DriverScrambleOrderTypeEnum =
  (typeof DriverScrambleOrderTypeEnum)[keyof typeof DriverScrambleOrderTypeEnum];

export const ScrambleHistoryStatusEnum = {
  None: 'none',
  Priced: 'priced',
  Faild: 'faild',
  Success: 'success',
} as const;
export type ScrambleHistoryStatusEnum = (typeof ScrambleHistoryStatusEnum)[keyof typeof ScrambleHistoryStatusEnum];

/** Class filter of the grab list */
export const IsOnlyShowOrderEnum = {
  None: 'none',
  Normal: 'normal',
  Appointment: 'appointment',
  BiddingPrice: 'biddingPrice',
  TelReserve: 'telReserve',
} as const;
export type IsOnlyShowOrderEnum = (typeof IsOnlyShowOrderEnum)[keyof typeof IsOnlyShowOrderEnum];

/** Order of the grab list */
export const FindGoodsOrderTypeEnum = {
  /** By time */
  None: 'none',
  Distance: 'distance',
} as const;
export type FindGoodsOrderTypeEnum = (typeof FindGoodsOrderTypeEnum)[keyof typeof FindGoodsOrderTypeEnum];

/** Whom a published grab offer notifies */
export const CarrierOrderPatternSetNotifyTypeEnum = {
  None: 'none',
  BelongDriver: 'belongDriver',
  AllDriver: 'allDriver',
  Carrier: 'carrier',
} as const;
export type CarrierOrderPatternSetNotifyTypeEnum =
  (typeof CarrierOrderPatternSetNotifyTypeEnum)[keyof typeof CarrierOrderPatternSetNotifyTypeEnum];
