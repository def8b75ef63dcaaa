/** State of a waybill's return receipt */
export const ReceiptStatusEnum = {
  None: 'none',
  /** Sent back to the driver */
  CarrierRefused: 'carrierRefused',
  DriverSended: 'driverSended',
  /** Sent back to the carrier */
  ShipperRefused: 'shipperRefused',
  CarrierSended: 'carrierSended',
  ShipperConfirm: 'shipperConfirm',
} as const;
export type ReceiptStatusEnum = (typeof ReceiptStatusEnum)[keyof typeof ReceiptStatusEnum];

/** The states by which receipts are filtered and counted */
export const ReceiptFilterStatus = {
  None: 'none',
  Unconfirmed: 'unconfirmed',
  CarrierConfirmed: 'carrierConfirmed',
  Refused: 'refused',
  Rejected: 'rejected',
  Finish: 'finish',
} as const;
export type ReceiptFilterStatus = (typeof ReceiptFilterStatus)[keyof typeof ReceiptFilterStatus];

export const ReceiptLockEnum = { None: 'none', Locked: 'locked', UnLocked: 'unLocked' } as const;
export type ReceiptLockEnum = (typeof ReceiptLockEnum)[keyof typeof ReceiptLockEnum];
