/*
 * Serves an enterprise's view of carriers: those it works with, those it could add, and the people
 * to call there. Partnerships come from the freight model, while contacts that an enterprise adds
 * itself are kept in a collection of their own. `carriersFor` produces the lists of carriers, and
 * `carrierWith` guards the operations that name a single one.
 */
import { OurContactServiceServiceProxy } from '@/services/auth/contact';
import { EnterpriseServiceProxy } from '@/services/auth/enterprise';
import { StaffServiceProxy } from '@/services/auth/staff';
import { SourceOrderServiceProxy } from '@/services/bill/sourceOrder';

import { check, done, page, refuse, textsOf } from '../answers';
import type { Document } from '../documents';
import { hasText } from '../lists';
import { certifiedEnterpriseOf, enterprisesOf, isPhone, membersOf } from '../model/accounts';
import { addPartner, partnerIdsOf } from '../model/freight/partners';
import { isCarrier, partyOf } from '../model/freight/parties';
import type { Platform } from '../model/platform';
import { serve } from '../routes';
import { newId } from '../secrets';

/** Somebody of a carrier whom an enterprise has noted for itself. */
interface NotedContact extends Document {
  /**
   * The enterprise that made the note; `getList` shows it to no other.
   */
  readonly ownerId: string;
  /**
   * Has passed `carrierWith`, so it was a certified carrier when the note was made.
   */
  readonly carrierId: string;
  readonly contacts: string;
  readonly mobileNo: string;
}

/** The carriers that an enterprise works with, and whom to call there. */
export const carriers = ({ documents }: Platform) => {
  const noted = documents.collection<NotedContact>('carrierContacts');

  // Partners and others split the same set, so a carrier stands in exactly one of the two lists
  // and moves over once `addPartner` has noted it.
  const carriersFor = (enterpriseId: string, name: string | undefined, which: 'partners' | 'others') => {
    const partners = partnerIdsOf(documents, enterpriseId);
    // The enterprise itself is left out even when it is a carrier. The second filter compares two
    // booleans: for 'others', a partner gives true against false and is dropped.
    return enterprisesOf(documents)
      .list(({ id, info }) => id !== enterpriseId && isCarrier(documents, id) && hasText(info.name, name))
      .filter(({ id }) => partners.includes(id) === (which === 'partners'))
      .map(({ id, info: { name, orgcode, areaName, address, contact, contactPhone } }) => ({
        id,
        name,
        orgcode,
        areaName,
        address,
        contact,
        contactPhone,
      }));
  };

  // Gives the id back, so it can stand directly where an id is needed and stops the call
  // otherwise.
  const carrierWith = (id: string) => (isCarrier(documents, id) ? id : refuse('该企业不是已认证的承运商'));

  return [
    ...serve(SourceOrderServiceProxy, {
      getAvailableEnterpriseList: ({ account, query }) => carriersFor(account.enterpriseId, query.Name, 'partners'),
      // The same list: a bidding that is opened again looks its guests up among the partners.
      geCarrierBiddingList: ({ account, body }) => carriersFor(account.enterpriseId, body.name, 'partners'),
    }),
    ...serve(EnterpriseServiceProxy, {
      getNoUseEnterpriseList: ({ account, query }) =>
        page(carriersFor(account.enterpriseId, query['Condition.Name'], 'others'), query),
      createAvailableCarrier: ({ account, body }) => {
        // Both arguments are checked before `addPartner` runs, so nothing is stored for an
        // uncertified enterprise or an unknown carrier.
        addPartner(documents, certifiedEnterpriseOf(documents, account).id, carrierWith(body.enterpriseID));
      },
      getEnterpriseStatistics: () => ({ type: { 1: true, 2: true }, enterpriseTimelyNotifiy: true }),
    }),
    ...serve(OurContactServiceServiceProxy, {
      getList: ({ account, query }) => {
        const id = carrierWith(query['Condition.EnterpriseId']);
        const { contact = '', phone = '' } = partyOf(documents, id);
        const added = noted.list(({ ownerId, carrierId }) => ownerId === account.enterpriseId && carrierId === id);
        // The carrier's own contact comes first, with the carrier's id as row id, followed by the
        // noted ones. The list thus has at least one row, though its name and number are empty if
        // the carrier has given none.
        const rows = [{ id, contacts: contact, mobileNo: phone }, ...added].map(({ id, contacts, mobileNo }) => ({
          id,
          contacts,
          mobileNo,
          mobileNoA: mobileNo,
        }));
        return page(rows, query);
      },
      addOurContact: ({ account, body }) => {
        const { contacts, mobileNo } = textsOf(body, 'contacts', 'mobileNo');
        // Both fields are checked together, before the certification of the enterprise and the
        // carrier is looked at.
        check({ contacts: contacts !== '' || '请输入联系人', mobileNo: isPhone(mobileNo) || '请输入正确的手机号' });
        const ownerId = certifiedEnterpriseOf(documents, account).id;
        return done(noted.put({ id: newId(), ownerId, carrierId: carrierWith(body.enterpriseId), contacts, mobileNo }));
      },
    }),
    ...serve(StaffServiceProxy, {
      // Offers the members of the caller's enterprise. A member without a name appears under the
      // enterprise's contact, or under the phone number if there is no contact either.
      getIsLinkMan: ({ account }) => ({
        items: membersOf(documents, account.enterpriseId).map(({ id, personName, phone }) => ({
          id,
          name: personName || (partyOf(documents, account.enterpriseId).contact ?? phone),
          mobileNo: phone,
        })),
      }),
    }),
  ];
};
