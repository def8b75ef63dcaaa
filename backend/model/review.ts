/*
 * Builds one desk for each kind of thing that waits for certification: enterprises, cars, drivers,
 * ships and ship owners. A desk lists what is being audited, and its yes and no both end in the
 * same decide function, which stores the verdict. Approval can have effects beyond that: an
 * enterprise gets a wallet, a driver all that is needed to be paid.
 */
import type { AuditState } from '@/config/enums/certification';

import type { Documents } from '../documents';
import { auditStateOf, enterprisesOf, pushTo } from './accounts';
import { addBankCard, bankCardsOwnedBy } from './bankCards';
import type { Desk } from './desk';
import type { Platform } from './platform';
import { openFuelCard, openWallet } from './purses';
import { type Driver, type Unit, type UnitKind, unitKinds, unitsOf } from './units';

interface Verdict {
  readonly auditState: AuditState;
  readonly refuseInfo: string;
}

const reviewDesk = (
  kind: string,
  waiting: Desk['waiting'],
  decide: (platform: Platform, id: string, verdict: Verdict) => void,
): Desk => ({
  kind,
  waiting,
  // An empty refuseInfo overwrites the reason of an earlier rejection.
  yes: (platform, id) => decide(platform, id, { auditState: 'audited', refuseInfo: '' }),
  no: (platform, id, refuseInfo) => decide(platform, id, { auditState: 'auditReject', refuseInfo }),
});

const enterpriseDesk = reviewDesk(
  'enterprise',
  ({ documents }) =>
    enterprisesOf(documents)
      .list((enterprise) => auditStateOf(enterprise) === 'auditing')
      .map(({ id, info }) => ({ id, label: info.name })),
  (platform, id, verdict) => {
    const { documents } = platform;
    // The id must be that of a stored enterprise, since destructuring undefined would throw.
    const { info, shipper, carrier } = enterprisesOf(documents).get(id)!;
    const isApproved = verdict.auditState === 'audited';
    // The "P" tells the app that there is nothing more to certify.
    const isPerson = isApproved && info.enterpriseAuthType === 'shipperInNaturalPerson';
    // Each role the enterprise has gets the same verdict, and one it lacks stays undefined. For an
    // approved natural person only the first "E" of the code is replaced: O1E001 would become
    // O1P001.
    enterprisesOf(documents).put({
      id,
      info: isPerson ? { ...info, orgcode: info.orgcode.replace('E', 'P') } : info,
      shipper: shipper && { ...shipper, ...verdict },
      carrier: carrier && { ...carrier, ...verdict },
    });
    // An existing wallet is found again, so a second approval doesn't make another.
    if (isApproved) openWallet(documents, { id, name: info.name });
    pushTo(platform, id, 'Auth.EnterPrise.GetEnterpriseDetail');
  },
);

/** Where a driver can be paid: a wallet, a fuel card and a bank card. */
export const openReceivingAccounts = (documents: Documents, driver: Driver) => {
  openWallet(documents, driver);
  openFuelCard(documents, driver);
  // Opening the wallet and the fuel card can be repeated without harm; this check does the same
  // for the bank card, so a driver who already has one gets no other.
  if (bankCardsOwnedBy(documents, driver.id).length > 0) return;
  addBankCard(documents, {
    ownerId: driver.id,
    holderName: driver.name,
    bankName: '中国农业银行',
    cardNumber: `62284804${driver.loginAccountName}`,
    bankPhone: driver.loginAccountName,
    pubCardType: 'none',
  });
};

const unitDesk = <Kind extends UnitKind>(kind: Kind, approved?: (documents: Documents, unit: Unit<Kind>) => void) =>
  reviewDesk(
    kind,
    ({ documents }) =>
      unitsOf(documents, kind)
        .list(({ auditState }) => auditState === 'auditing')
        .map((unit) => ({ id: unit.id, label: unitKinds[kind].labelOf(unit) })),
    ({ documents }, id, verdict) => {
      const unit = unitsOf(documents, kind).put({ ...unitsOf(documents, kind).get(id)!, ...verdict });
      // Runs on the unit as stored with its verdict, and not after a rejection. Of the desks below
      // only the driver's passes such a step.
      if (unit.auditState === 'audited') approved?.(documents, unit);
    },
  );

export const reviewDesks = [
  enterpriseDesk,
  unitDesk('car'),
  unitDesk('driver', openReceivingAccounts),
  unitDesk('ship'),
  unitDesk('shipOwner'),
];
