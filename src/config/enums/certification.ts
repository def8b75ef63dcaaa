/** What the user's enterprise is certified as */
export const EnterpriseAuthTypeEnum = {
  None: 'none',
  Shipper: 'shipper',
  Carrier: 'carrier',
  /** A shipper that may dispatch its own trucks */
  ShipperAndCarrier: 'shipperAndCarrier',
  /** A person, not an enterprise */
  ShipperInNaturalPerson: 'shipperInNaturalPerson',
  Business: 'business',
} as const;
export type EnterpriseAuthTypeEnum = (typeof EnterpriseAuthTypeEnum)[keyof typeof EnterpriseAuthTypeEnum];

/** Only Audited counts as certified; Auditing and Audited lock the form */
export const AuditState = {
  None: 'none',
  Auditing: 'auditing',
  Audited: 'audited',
  AuditReject: 'auditReject',
  AuditRepulse: 'auditRepulse',
} as const;
export type AuditState = (typeof AuditState)[keyof typeof AuditState];

export const AuditType = { None: 'none', Manual: 'manual', Auto: 'auto', Default: 'default' } as const;
export type AuditType = (typeof AuditType)[keyof typeof AuditType];

/** Review of a change: pending, reviewed, reviewed again */
export const ChangeAuditEnum = { DaiExamine: 'daiExamine', YiExamine: 'yiExamine', ReExamine: 'reExamine' } as const;
export type ChangeAuditEnum = (typeof ChangeAuditEnum)[keyof typeof ChangeAuditEnum];

export const ZJCheckStatusEunm = { None: 'none', Not: 'not', Yes: 'yes' } as const;
export type ZJCheckStatusEunm = (typeof ZJCheckStatusEunm)[keyof typeof ZJCheckStatusEunm];

/** Channel through which a record was created */
export const CreateChannel = { None: 'none', Platform: 'platform', APP: 'aPP', Web: 'web' } as const;
export type CreateChannel = (typeof CreateChannel)[keyof typeof CreateChannel];

/** The groups of field settings, as the server names them */
export const FieldGroup = {
  Enterprise: '企业认证字段必填配置',
  Driver: '司机认证字段必填配置',
  Car: '车辆认证字段必填配置',
  Trailer: '挂车认证字段必填配置',
  NaturalPerson: '自然人字段必填配置',
  Unit: '提卸货字段必填配置',
  Source: '发布货源字段必填配置',
  Shipowner: '船东认证字段必填配置',
  Ship: '船舶认证字段必填配置',
} as const;
export type FieldGroup = (typeof FieldGroup)[keyof typeof FieldGroup];
