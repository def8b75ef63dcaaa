/*
 * Lists and changes the companies an enterprise deals with, together with their people, addresses
 * and warehouses. Reads are narrowed to the books that booksOf gives for the caller, for most
 * lists with an organisation code from the query. Changes first fetch the entry and pass it
 * through changeable, so a new person or address is added only after its company has been checked
 * for the caller. Companies and addresses share one store each for all the operations below.
 */
import { ContactUnitTypeEnum } from '@/config/enums/contacts';
import {
  ContactAddressServiceProxy,
  ContactPersonServiceProxy,
  ContactUnitServiceProxy,
} from '@/services/auth/contact';
import { StockRoomInfoServiceServiceProxy, WarehouseAreaInfoServiceServiceProxy } from '@/services/auth/stockRoom';

import { check, page, refuse, textsOf } from '../answers';
import { hasText } from '../lists';
import type { Account } from '../model/accounts';
import { addAddress, addCompany, addPerson } from '../model/masterData/additions';
import { addressesOf, addressRow, companiesOf, personsOf, storesOf, usualOf } from '../model/masterData/contacts';
import type { Address, Company, Person } from '../model/masterData/contacts';
import { booksOf, changeable, isIn } from '../model/masterData/owners';
import type { Platform } from '../model/platform';
import { type Call, type Login, serve } from '../routes';

/** The companies at the ends of a way, with their people, addresses and warehouses. */
export const contacts = ({ documents }: Platform) => {
  const [companies, addresses] = [companiesOf(documents), addressesOf(documents)];

  // Every change to a company, its people or its addresses gets the company here: an unknown id is
  // refused, and changeable then decides for this account.
  const companyWith = (account: Account, id: string) =>
    changeable(documents, account, companies.get(id) ?? refuse('单位不存在'));

  // Adds the usual address to the company for display. Both address fields stay undefined when the
  // company has none.
  const companyRow = (company: Company) => {
    const usual = usualOf(addresses.list(), company.id);
    return { ...company, addressId: usual?.id, addressAbbreviation: usual?.addressAbbreviation };
  };

  // Serves people and addresses alike, since both carry a companyId. The books are narrowed first
  // and the company second, so knowing a company's id does not show entries from other books.
  const ofCompany = <Entry extends Person | Address>(
    entries: readonly Entry[],
    { account, query }: Login & Call<'Condition.OrgCode' | 'Condition.ContactUnitId'>,
  ) =>
    entries
      .filter(isIn(booksOf(documents, account, query['Condition.OrgCode'])))
      .filter(({ companyId }) => companyId === query['Condition.ContactUnitId']);

  // Warehouses and their areas live in one store and differ by stockRoomId: undefined selects the
  // warehouses, which have no parent, and a warehouse's id selects its areas. Disabled ones are
  // left out of both lists.
  const openStores = ({ account }: Login, stockRoomId: string | undefined, name: string) =>
    storesOf(documents)
      .list(isIn(booksOf(documents, account)))
      .filter((store) => store.isEnabled && store.stockRoomId === stockRoomId && hasText(store.name, name));

  return [
    ...serve(ContactUnitServiceProxy, {
      getCombox: ({ account, query }) => {
        // A company that both delivers and receives is offered whichever of the two types is asked
        // for.
        const types = [query['Condition.Type'], ContactUnitTypeEnum.DeliveryAndReceivor];
        const found = companies
          .list(isIn(booksOf(documents, account, query['Condition.OrgCode'])))
          .filter(({ type, name }) => types.includes(type) && hasText(name, query['Condition.FilterKey']));
        return page(found.map(companyRow), query);
      },
      batchSave: ({ account, body }) => addCompany(documents, account, body),
      saveIdCarNo: ({ account, body }) => {
        const { id, idCarNo } = textsOf(body, 'id', 'idCarNo');
        const company = companyWith(account, id);
        // From 15 to 20 letters or digits in either case; 14 characters or a hyphen are turned
        // down.
        check({ idCarNo: /^[0-9A-Z]{15,20}$/i.test(idCarNo) || '请输入正确的证件号' });
        // The request spells the field idCarNo and the stored company idCardNo, so the name
        // changes here.
        companies.put({ ...company, idCardNo: idCarNo });
        return true;
      },
    }),
    ...serve(ContactPersonServiceProxy, {
      getCombox: (call) => page(ofCompany(personsOf(documents).list(), call), call.query),
      addContactPerson: ({ account, body }) =>
        void addPerson(documents, companyWith(account, body.contactUnitID), body),
    }),
    ...serve(ContactAddressServiceProxy, {
      getCombox: (call) =>
        page(
          ofCompany(addresses.list(), call).map((address) => addressRow(documents, address)),
          call.query,
        ),
      add: ({ account, body }) => void addAddress(documents, companyWith(account, body.contactUnitID), body),
      saveAddressAbbreviation: ({ account, body }) => {
        const { id, addressAbbreviation } = textsOf(body, 'id', 'addressAbbreviation');
        const address = changeable(documents, account, addresses.get(id) ?? refuse('地址不存在'));
        // Three to nine characters on one line: "杭州仓" passes, "杭州" does not.
        check({ addressAbbreviation: /^.{3,9}$/.test(addressAbbreviation) || '地址简称为3到9个字' });
        addresses.put({ ...address, addressAbbreviation });
        return true;
      },
    }),
    ...serve(StockRoomInfoServiceServiceProxy, {
      // Passing undefined for the parent asks for the warehouses themselves, not for areas.
      getStoreNameList: (call) => openStores(call, undefined, call.query.name),
    }),
    ...serve(WarehouseAreaInfoServiceServiceProxy, {
      getWarehouseAreaNameList: (call) => openStores(call, call.query.Id, call.query.Name),
    }),
  ];
};
