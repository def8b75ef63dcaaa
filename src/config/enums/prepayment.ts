/** Node at which an advance payment is released */
export const PreMoneySplitPointEnum = {
  None: 'none',
  GoingLoad: 'goingLoad',
  OnRoad: 'onRoad',
  ShipperConfirm: 'shipperConfirm',
  Acceptance: 'acceptance',
  PayImmediately: 'payImmediately',
} as const;
export type PreMoneySplitPointEnum = (typeof PreMoneySplitPointEnum)[keyof typeof PreMoneySplitPointEnum];

export const PrePayReceiveStatusEnum = { Receive: 'receive', Received: 'received' } as const;
export type PrePayReceiveStatusEnum = (typeof PrePayReceiveStatusEnum)[keyof typeof PrePayReceiveStatusEnum];

export const ConfirmStatusEnum = {
  None: 'none',
  Confirm: 'confirm',
  Confirming: 'confirming',
  Confirmed: 'confirmed',
} as const;
export type ConfirmStatusEnum = (typeof ConfirmStatusEnum)[keyof typeof ConfirmStatusEnum];

/** Who pays the freight */
export const PayWayType = { None: 'none', Shipper: 'shipper', Receive: 'receive' } as const;
export type PayWayType = (typeof PayWayType)[keyof typeof PayWayType];
