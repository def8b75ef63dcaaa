/**
 * Fixes the texts for invoicing: the audit of a request, its payment, the issuing of the invoice,
 * and the audit of single waybills. Each constant is paired with a type of the same name that is
 * the union of its values, so one import serves for comparing and for typing. The lists are
 * independent, and nothing here moves one status when another changes.
 */
export const RequestInvoiceAuditStatusEnum = {
  None: 'none',
  WaitSubmit: 'waitSubmit',
  WaitAudit: 'waitAudit',
  Cancled: 'cancled',
  AuditSuccess: 'auditSuccess',
} as const;
export type RequestInvoiceAuditStatusEnum =
  (typeof RequestInvoiceAuditStatusEnum)[keyof typeof RequestInvoiceAuditStatusEnum];

export const InvoicePayStatusEnum = {
  None: 'none',
  NonPay: 'nonPay',
  Paying: 'paying',
  Failed: 'failed',
  Payed: 'payed',
} as const;
export type InvoicePayStatusEnum = (typeof InvoicePayStatusEnum)[keyof typeof InvoicePayStatusEnum];

/**
 * Opening is separate from Opened and OpenFail, so "not Opened" does not mean that issuing failed.
 */
export const InvoiceStatusEnum = {
  None: 'none',
  NonOpened: 'nonOpened',
  Opening: 'opening',
  Opened: 'opened',
  OpenFail: 'openFail',
  Cancled: 'cancled',
} as const;
export type InvoiceStatusEnum = (typeof InvoiceStatusEnum)[keyof typeof InvoiceStatusEnum];

/** Whose requests a list shows */
export const RequestInvoiceSearchType = { None: 'none', Create: 'create', Audit: 'audit' } as const;
export type RequestInvoiceSearchType = (typeof RequestInvoiceSearchType)[keyof typeof RequestInvoiceSearchType];

export const ApplyInvoceTypeEnum = { None: 'none', Apply: 'apply', ApplyPlatform: 'applyPlatform' } as const;
export type ApplyInvoceTypeEnum = (typeof ApplyInvoceTypeEnum)[keyof typeof ApplyInvoceTypeEnum];

/**
 * Shares 'none', 'waitAudit' and 'auditSuccess' with RequestInvoiceAuditStatusEnum. The compiler
 * accepts those across both types, so a mix-up shows only at 'auditFailed', 'waitSubmit' or
 * 'cancled'.
 */
export const InvoiceConsignmentAuditStatusEnum = {
  None: 'none',
  WaitAudit: 'waitAudit',
  AuditFailed: 'auditFailed',
  AuditSuccess: 'auditSuccess',
} as const;
export type InvoiceConsignmentAuditStatusEnum =
  (typeof InvoiceConsignmentAuditStatusEnum)[keyof typeof InvoiceConsignmentAuditStatusEnum];

export const InvoiceTypeEnum = { Normal: 'normal', NuoNuo: 'nuoNuo' } as const;
export type InvoiceTypeEnum = (typeof InvoiceTypeEnum)[keyof typeof InvoiceTypeEnum];
