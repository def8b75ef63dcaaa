/*
 * Defines the records of a shipper's contacts and the collections that hold them. Persons and
 * addresses point to their company by `companyId`, and an address can point to a warehouse and an
 * area, both kept in the same collection of stores. Readers pick a company's usual entry with
 * usualOf and complete an address with its stores through addressRow.
 */
import type { ContactUnitTypeEnum } from '@/config/enums/contacts';
import type { Region } from '@/services/auth/area';
import type { ContactAddress } from '@/services/auth/contact';

import type { Documents } from '../../documents';
import type { Owned } from './owners';

/** A company that hands out or receives cargo. */
export interface Company extends Owned {
  readonly name: string;
  readonly type: ContactUnitTypeEnum;
  readonly idCardNo: string;
}

export interface Person extends Owned {
  readonly companyId: string;
  readonly name: string;
  readonly mobileNo: string;
  readonly isDefault: boolean;
}

export interface Address extends Owned, Region {
  readonly companyId: string;
  readonly address: string;
  readonly addressAbbreviation: string;
  readonly longitude: number;
  readonly latitude: number;
  readonly isDefault: boolean;
  /**
   * Storing an area without its warehouse would break the pairing that storesFor keeps: it returns
   * the warehouse alone or both.
   */
  readonly stockRoomId?: string;
  readonly warehouseAreaId?: string;
}

/** A warehouse, or with `stockRoomId` an area of one. */
export interface Store extends Owned {
  readonly name: string;
  readonly isEnabled: boolean;
  readonly stockRoomId?: string;
}

export const companiesOf = (documents: Documents) => documents.collection<Company>('companies');
export const personsOf = (documents: Documents) => documents.collection<Person>('persons');
export const addressesOf = (documents: Documents) => documents.collection<Address>('addresses');
export const storesOf = (documents: Documents) => documents.collection<Store>('stores');

/** The person or address that a company is usually reached at. */
export const usualOf = <Entry extends Person | Address>(entries: readonly Entry[], companyId: string) => {
  // Several entries may be marked as default; the first in the list then wins. With none marked it
  // is the company's first entry, and undefined if it has no entries.
  const own = entries.filter((entry) => entry.companyId === companyId);
  return own.find(({ isDefault }) => isDefault) ?? own[0];
};

const stateOf = (store: Store | undefined) => store && (store.isEnabled ? 'enabled' : 'prohibit');

export const addressRow = (documents: Documents, address: Address): ContactAddress => {
  // Names and states are looked up on each read, so they follow the store and not the address. A
  // store that is not found leaves both undefined, which differs from `prohibit` for a disabled
  // one.
  const [room, area] = [address.stockRoomId, address.warehouseAreaId].map((id) => storesOf(documents).get(id ?? ''));
  return {
    ...address,
    roomName: room?.name,
    roomIsEnabled: stateOf(room),
    wareAreaName: area?.name,
    areaIsEnabled: stateOf(area),
  };
};
