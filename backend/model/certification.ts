import { AuditState, EnterpriseAuthTypeEnum } from '@/config/enums/certification';

import type { Enterprise } from './accounts';

const authTypeTexts: Readonly<Record<EnterpriseAuthTypeEnum, string>> = {
  [EnterpriseAuthTypeEnum.None]: '',
  [EnterpriseAuthTypeEnum.Shipper]: '货主企业（仅发货）',
  [EnterpriseAuthTypeEnum.Carrier]: '承运企业',
  [EnterpriseAuthTypeEnum.ShipperAndCarrier]: '货主企业(可派车)',
  [EnterpriseAuthTypeEnum.ShipperInNaturalPerson]: '货主（自然人）',
  [EnterpriseAuthTypeEnum.Business]: '商务企业',
};

export const auditTexts: Readonly<Record<AuditState, string>> = {
  [AuditState.None]: '未认证',
  [AuditState.Auditing]: '审核中',
  [AuditState.Audited]: '已认证',
  [AuditState.AuditReject]: '审核未通过',
  [AuditState.AuditRepulse]: '已打回',
};

export const authTypeText = ({ info }: Enterprise) =>
  authTypeTexts[info.enterpriseAuthType as EnterpriseAuthTypeEnum] ?? '';
