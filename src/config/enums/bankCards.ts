export const BankType = { 浦发: '浦发', 其他银行: '其他银行' } as const;
export type BankType = (typeof BankType)[keyof typeof BankType];

/** Whose card it is */
export const CardTypeEnum = {
  None: 'none',
  Personal: 'personal',
  Enterprise: 'enterprise',
  Agent: 'agent',
  Platform: 'platform',
} as const;
export type CardTypeEnum = (typeof CardTypeEnum)[keyof typeof CardTypeEnum];

/** Purpose of an enterprise's bank account */
export const PubCardTypeEnum = {
  None: 'none',
  PaymentAccount: 'paymentAccount',
  ReceiveAccount: 'receiveAccount',
  GenerAccount: 'generAccount',
  FeeAccount: 'feeAccount',
} as const;
export type PubCardTypeEnum = (typeof PubCardTypeEnum)[keyof typeof PubCardTypeEnum];

/** Debit, credit, semi-credit, prepaid */
export const BankCardTypeEnum = { None: 'none', DC: 'dC', CC: 'cC', SCC: 'sCC', PC: 'pC' } as const;
export type BankCardTypeEnum = (typeof BankCardTypeEnum)[keyof typeof BankCardTypeEnum];

/** Audit of a bound card */
export const AuditStatusEnum = {
  None: 'none',
  Auditing: 'auditing',
  Audited: 'audited',
  AuditFailed: 'auditFailed',
} as const;
export type AuditStatusEnum = (typeof AuditStatusEnum)[keyof typeof AuditStatusEnum];
