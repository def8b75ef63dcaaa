/*
 * Takes certification requests from an enterprise and answers questions about its details, fleet
 * size and credit. The eight submit operations run through one helper that differs only in the
 * certification type, and a first submission and a repeated one are handled alike. Details are put
 * together from the stored enterprise, with display texts added on the way out and not stored.
 */
import type { EnterpriseAuthTypeEnum } from '@/config/enums/certification';
import { type Certification, EnterpriseCreditServiceProxy, EnterpriseServiceProxy } from '@/services/auth/enterprise';

import { enterprisesOf } from '../model/accounts';
import type { Enterprise } from '../model/accounts';
import type { Platform } from '../model/platform';
import { apply, auditTexts, authTypeText } from '../model/certification';
import { accountSettingsOf } from '../model/settings';
import { fleetOf, type UnitKind } from '../model/units';
import { type Login, serve } from '../routes';

export const enterprise = (platform: Platform) => {
  const { documents } = platform;
  // Called once with the type to make a handler, which then runs for each request with that
  // request's account and body.
  const applyAs =
    (type: EnterpriseAuthTypeEnum) =>
    ({ account, body }: Login & { body: Certification }) =>
      apply(platform, account, type, body);
  const creditOf = ({ account }: Login) => accountSettingsOf(documents, account).credit;
  // A certification that was never applied for stays undefined, so the app can tell it from one
  // with an audit state.
  const certificationOf = (certification: Enterprise['shipper']) =>
    certification && { ...certification, auditState_Text: auditTexts[certification.auditState] };

  return [
    ...serve(EnterpriseServiceProxy, {
      submitShipper: applyAs('shipper'),
      reSubmitShipper: applyAs('shipper'),
      submitCarrier: applyAs('carrier'),
      reSubmitCarrier: applyAs('carrier'),
      submitShipperAndCarrier: applyAs('shipperAndCarrier'),
      reSubmitShipperAndCarrier: applyAs('shipperAndCarrier'),
      submitNaturalPerson: applyAs('shipperInNaturalPerson'),
      reSubmitNaturalPerson: applyAs('shipperInNaturalPerson'),
      getBasicTotal: ({ account }) => {
        // Counts the whole fleet of that kind, without filtering for units that are usable at
        // present.
        const count = (kind: UnitKind) => fleetOf(documents, account.enterpriseId, kind).length;
        return {
          driverCount: count('driver'),
          carCount: count('car'),
          shipCount: count('ship'),
          shipOwnerCount: count('shipOwner'),
        };
      },
      getEnterpriseDetail: ({ query }) => {
        // The enterprise id wins when both are given; the organisation code is compared only when
        // the id is missing or empty.
        const found = query.EnterpriseId
          ? enterprisesOf(documents).get(query.EnterpriseId)
          : enterprisesOf(documents).find(({ info }) => info.orgcode === query.OrgCode);
        // With no match the answer is undefined, not a refusal. In the detail, info is spread
        // after the ids, so a field of the same name in info would replace them.
        return (
          found && {
            enterpriseDetail: {
              id: found.id,
              enterpriseId: found.id,
              ...found.info,
              enterpriseAuthType_Text: authTypeText(found),
            },
            shipperDetail: certificationOf(found.shipper),
            carrierDetail: certificationOf(found.carrier),
          }
        );
      },
    }),
    ...serve(EnterpriseCreditServiceProxy, {
      // Credit counts as open only above zero: a setting of 0 answers false, and 1 answers true.
      getIsOpenCredit: (call) => creditOf(call) > 0,
      // The balance is the full credit from the settings, and the used part is always reported as
      // 0.
      getAppEnterPriseCredit: (call) => ({ balance: creditOf(call), usedMoeny: 0 }),
    }),
  ];
};
