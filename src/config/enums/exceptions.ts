/** The statuses by which waybills with an exception are filtered */
export const ConsignmentAbnormalSearchStatus = {
  None: 'none',
  Backout: 'backout',
  WaitAccept: 'waitAccept',
  GoingLoad: 'goingLoad',
  Loadable: 'loadable',
  OnRoad: 'onRoad',
  Arrived: 'arrived',
  CarrierRefused: 'carrierRefused',
} as const;
export type ConsignmentAbnormalSearchStatus =
  (typeof ConsignmentAbnormalSearchStatus)[keyof typeof ConsignmentAbnormalSearchStatus];

/** Cause that a driver reports */
export const ExceptionTypeEnum = {
  None: 'none',
  Loading: 'loading',
  Truck: 'truck',
  Goods: 'goods',
  Weather: 'weather',
  Traffic: 'traffic',
  Other: 'other',
} as const;
export type ExceptionTypeEnum = (typeof ExceptionTypeEnum)[keyof typeof ExceptionTypeEnum];

/** How the carrier answered */
export const ExceptionReplyerStatus = {
  None: 'none',
  Closed: 'closed',
  Undisposed: 'undisposed',
  NoGoods: 'noGoods',
  Rebilling: 'rebilling',
} as const;
export type ExceptionReplyerStatus = (typeof ExceptionReplyerStatus)[keyof typeof ExceptionReplyerStatus];

/** The shipper's confirmation of the answer */
export const ExceptionShipperStatus = { None: 'none', Confirmable: 'confirmable', Confirmed: 'confirmed' } as const;
export type ExceptionShipperStatus = (typeof ExceptionShipperStatus)[keyof typeof ExceptionShipperStatus];
