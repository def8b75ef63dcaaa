/** Kind of a business document */
export const BillType = {
  None: 'none',
  Project: 'project',
  SourceOrder: 'sourceOrder',
  CarrierOrder: 'carrierOrder',
  Consignment: 'consignment',
  Statement: 'statement',
  SettleAccount: 'settleAccount',
  Pay: 'pay',
  CaptialFlow: 'captialFlow',
  PrePay: 'prePay',
  PrePayConfirm: 'prePayConfirm',
  B_InvestMoney: 'b_InvestMoney',
  Refund: 'refund',
  FB: 'fB',
  Pre_FB: 'pre_FB',
  KPSQ: 'kPSQ',
  FlowAuth: 'flowAuth',
  SK: 'sK',
  TK: 'tK',
} as const;
export type BillType = (typeof BillType)[keyof typeof BillType];

/** The side from which the user sees an order, waybill or receipt */
export const OrderIdentityEnum = { None: 'none', Carrier: 'carrier', Shipper: 'shipper' } as const;
export type OrderIdentityEnum = (typeof OrderIdentityEnum)[keyof typeof OrderIdentityEnum];

/** Review of a document in an approval flow */
export const BillReviewStatusEnum = {
  None: 'none',
  Initiator: 'initiator',
  Watting: 'watting',
  Reviewable: 'reviewable',
  BackPrevious: 'backPrevious',
  Reviewed: 'reviewed',
  Needless: 'needless',
} as const;
export type BillReviewStatusEnum = (typeof BillReviewStatusEnum)[keyof typeof BillReviewStatusEnum];

/** State of a record's approval flow */
export const FlowAuthStatusEnum = {
  None: 'none',
  Checking: 'checking',
  Approval: 'approval',
  Reject: 'reject',
} as const;
export type FlowAuthStatusEnum = (typeof FlowAuthStatusEnum)[keyof typeof FlowAuthStatusEnum];

export const FlowAuthBranchEnum = {
  None: 'none',
  ReceiptCarrier: 'receiptCarrier',
  ReceiptShipper: 'receiptShipper',
  ReceiptPlatform: 'receiptPlatform',
  ReceiptAgent: 'receiptAgent',
  CarrierSettleAccount: 'carrierSettleAccount',
  ShipperSettleAccount: 'shipperSettleAccount',
  SettleAccountPlatform: 'settleAccountPlatform',
  SettleAccountAgent: 'settleAccountAgent',
  DriverPay: 'driverPay',
  EnterprisePay: 'enterprisePay',
  OrderPrice: 'orderPrice',
  AdjustmentCarrier: 'adjustmentCarrier',
  AdjustmentShipper: 'adjustmentShipper',
  AdjustmentPlatform: 'adjustmentPlatform',
  AdjustmentAgent: 'adjustmentAgent',
  ProxyChargingPlatform: 'proxyChargingPlatform',
  EnterpriseWithdraw: 'enterpriseWithdraw',
  DriverWithdraw: 'driverWithdraw',
  CarEvaluatePlatform: 'carEvaluatePlatform',
  CarEvaluateAgent: 'carEvaluateAgent',
} as const;
export type FlowAuthBranchEnum = (typeof FlowAuthBranchEnum)[keyof typeof FlowAuthBranchEnum];
