import { AuditState, EnterpriseAuthTypeEnum } from '@/config/enums/certification';
import { EnterpriseCreditServiceProxy, EnterpriseServiceProxy } from '@/services/auth/enterprise';

import { enterprisesOf } from '../accounts';
import type { Enterprise } from '../accounts';
import type { Platform } from '../platform';
import { serve } from '../routes';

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

export const enterprise = ({ documents }: Platform) => {
  const certificationOf = (certification: Enterprise['shipper']) =>
    certification && { ...certification, auditState_Text: auditTexts[certification.auditState] };

  return [
    ...serve(EnterpriseServiceProxy, {
      getEnterpriseDetail: ({ query }) => {
        const found = query.EnterpriseId
          ? enterprisesOf(documents).get(query.EnterpriseId)
          : enterprisesOf(documents).find(({ info }) => info.orgcode === query.OrgCode);
        return (
          found && {
            enterpriseDetail: { id: found.id, ...found.info, enterpriseAuthType_Text: authTypeText(found) },
            shipperDetail: certificationOf(found.shipper),
            carrierDetail: certificationOf(found.carrier),
          }
        );
      },
      getIsOpenManagementExpense: () => false,
    }),
    ...serve(EnterpriseCreditServiceProxy, { getIsOpenCredit: () => false }),
  ];
};
