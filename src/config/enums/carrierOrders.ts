/** The statuses by which carrier orders are filtered */
export const CarrierOrderSearchStatus = {
  None: 'none',
  WaitAccept: 'waitAccept',
  Refused: 'refused',
  Accepted: 'accepted',
  Running: 'running',
  Scheduled: 'scheduled',
  Finish: 'finish',
} as const;
export type CarrierOrderSearchStatus = (typeof CarrierOrderSearchStatus)[keyof typeof CarrierOrderSearchStatus];

/** Status of a carrier order */
export const CarrierOrderStatus = {
  ...CarrierOrderSearchStatus,
  Backout: 'backout',
  Canceled: 'canceled',
  Discard: 'discard',
} as const;
export type CarrierOrderStatus = (typeof CarrierOrderStatus)[keyof typeof CarrierOrderStatus];

export const CarrierOrderMode = { None: 'none', Assign: 'assign', Delegate: 'delegate' } as const;
export type CarrierOrderMode = (typeof CarrierOrderMode)[keyof typeof CarrierOrderMode];

/** How a carrier order was subcontracted */
export const SubContractEnum = { None: 'none', Bidding: 'bidding', AssignCarrier: 'assignCarrier' } as const;
export type SubContractEnum = (typeof SubContractEnum)[keyof typeof SubContractEnum];
