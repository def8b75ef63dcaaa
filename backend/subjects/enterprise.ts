import { EnterpriseCreditServiceProxy, EnterpriseServiceProxy } from '@/services/auth/enterprise';

import { enterprisesOf } from '../model/accounts';
import type { Enterprise } from '../model/accounts';
import type { Platform } from '../model/platform';
import { auditTexts, authTypeText } from '../model/certification';
import { serve } from '../routes';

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
    }),
    ...serve(EnterpriseCreditServiceProxy, { getIsOpenCredit: () => false }),
  ];
};
