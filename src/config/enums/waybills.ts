/** The statuses by which waybills are filtered and counted */
export const ConsignmentSearchStatus = {
  None: 'none',
  Refused: 'refused',
  Cancel: 'cancel',
  WaitAccept: 'waitAccept',
  /** On the way to the loading point */
  GoingLoad: 'goingLoad',
  /** At the loading point */
  Loadable: 'loadable',
  /** Loaded */
  OnRoad: 'onRoad',
  Exception: 'exception',
  Arrived: 'arrived',
  /** Signed for */
  Acceptance: 'acceptance',
} as const;
export type ConsignmentSearchStatus = (typeof ConsignmentSearchStatus)[keyof typeof ConsignmentSearchStatus];

/** Status of a waybill, and the nodes of its progress */
export const TransportStatusEnum = {
  ...ConsignmentSearchStatus,
  Closed: 'closed',
  Backout: 'backout',
  Discard: 'discard',
  WaitGiveDriverSuccess: 'waitGiveDriverSuccess',
  WaitGiveDriver: 'waitGiveDriver',
  WaitPrepaySuccess: 'waitPrepaySuccess',
  WaitPrepay: 'waitPrepay',
} as const;
export type TransportStatusEnum = (typeof TransportStatusEnum)[keyof typeof TransportStatusEnum];

/** Status of a waybill as its driver sees it */
export const TransportStatusForDriver = {
  ...ConsignmentSearchStatus,
  Closed: 'closed',
  Backout: 'backout',
  CarrierRefused: 'carrierRefused',
} as const;
export type TransportStatusForDriver = (typeof TransportStatusForDriver)[keyof typeof TransportStatusForDriver];

/** Transport and receipt of a waybill as one state */
export const ConsignmentProcessStatus = {
  None: 'none',
  DriverRefused: 'driverRefused',
  Backout: 'backout',
  DriverCancel: 'driverCancel',
  WaitAccept: 'waitAccept',
  GoingLoad: 'goingLoad',
  Loadable: 'loadable',
  OnRoad: 'onRoad',
  Rebilling: 'rebilling',
  Closed: 'closed',
  Arrived: 'arrived',
  Acceptance: 'acceptance',
  ReAcceptance: 'reAcceptance',
  CarrierRefused: 'carrierRefused',
  ShipperRefused: 'shipperRefused',
  CarrierSended: 'carrierSended',
  ShipperConfirm: 'shipperConfirm',
} as const;
export type ConsignmentProcessStatus = (typeof ConsignmentProcessStatus)[keyof typeof ConsignmentProcessStatus];

/** Where a waybill action was submitted */
export const ConsignmentDataFrom = { None: 'none', PC: 'pC', APP: 'aPP' } as const;
export type ConsignmentDataFrom = (typeof ConsignmentDataFrom)[keyof typeof ConsignmentDataFrom];

export const ActivityNodeEnum = {
  None: 'none',
  SignIn: 'signIn',
  Accept: 'accept',
  Load: 'load',
  Arrived: 'arrived',
  Backout: 'backout',
  CancelExchange: 'cancelExchange',
  Exchange: 'exchange',
  CancelOrder: 'cancelOrder',
} as const;
export type ActivityNodeEnum = (typeof ActivityNodeEnum)[keyof typeof ActivityNodeEnum];

export const CredentialEnum = { None: 'none', DriverAcceptNode: 'driverAcceptNode', Load: 'load' } as const;
export type CredentialEnum = (typeof CredentialEnum)[keyof typeof CredentialEnum];

export const ViaConsignmentStatusEnum = {
  None: 'none',
  ViaOnLoad: 'viaOnLoad',
  ViaArrivedLoad: 'viaArrivedLoad',
  ViaAllFinished: 'viaAllFinished',
} as const;
export type ViaConsignmentStatusEnum = (typeof ViaConsignmentStatusEnum)[keyof typeof ViaConsignmentStatusEnum];

export const ViaLoadTypeEnum = { None: 'none', Loading: 'loading', UnLoading: 'unLoading' } as const;
export type ViaLoadTypeEnum = (typeof ViaLoadTypeEnum)[keyof typeof ViaLoadTypeEnum];

export const ViaTransportStatusEnum = { None: 'none', ViaArrived: 'viaArrived', ViaFinished: 'viaFinished' } as const;
export type ViaTransportStatusEnum = (typeof ViaTransportStatusEnum)[keyof typeof ViaTransportStatusEnum];

/** Filter by loading audit */
export const LoadAditEnum = { None: 'none', Wait: 'wait', Pass: 'pass', NoPass: 'noPass' } as const;
export type LoadAditEnum = (typeof LoadAditEnum)[keyof typeof LoadAditEnum];

/** Filter by prepayment */
export const IsPrePayEnum = { None: 'none', PrePay: 'prePay', HavePrePay: 'havePrePay' } as const;
export type IsPrePayEnum = (typeof IsPrePayEnum)[keyof typeof IsPrePayEnum];
