/*
 * Describes the companies that hand out or receive cargo, with their addresses and people, and the
 * contacts at carriers. A unit can be saved together with its address and people through
 * `batchSave`; later ones are added singly and name their unit by `contactUnitID`. The lists of
 * addresses and people are narrowed to a unit with `Condition.ContactUnitId`.
 */
import type { ContactUnitTypeEnum, StockFormTypeEnum } from '@/config/enums/contacts';
import { client, get, post } from '@/network/operation';
import { filterAndPage, type Page } from '../page';
import type { Region } from './area';

/** A company that hands out or receives cargo. */
export interface ContactUnit {
  id: string;
  name?: string;
  idCardNo?: string;
  addressAbbreviation?: string;
  addressId?: string;
  orgCode?: string;
}

/**
 * The region appears twice in the body: once for the company itself and once in its address, each
 * with its own three ids.
 */
export interface NewContactUnit extends Region {
  name: string;
  idCardNo: string;
  type: ContactUnitTypeEnum;
  isEnable: boolean;
  isPrivate: boolean;
  orgCode: string;
  /** None or one. */
  address: NewUnitAddress[];
  person: { name: string; mobileNo: string; isDefault: boolean }[];
}

/**
 * Coordinates must be numbers here, while `NewContactAddress` also takes text, so "121.47" has to
 * be converted before it goes into this type.
 */
export interface NewUnitAddress extends Region {
  address: string;
  addressAbbreviation: string;
  isEnableFence: boolean;
  longitude: number;
  latitude: number;
  isDefault: boolean;
  stockFormType: StockFormTypeEnum;
  stockRoomId?: string;
  warehouseAreaId?: string;
}

/**
 * `saveIdCarNo` wants the number under `idCarNo`, whereas a unit holds it as `idCardNo`, so it has
 * to be copied over by name.
 */
export const ContactUnitServiceProxy = client('Auth/ContactUnit', {
  getCombox: get('Condition.Type!', 'Condition.IsDai', 'Condition.Id', 'Condition.IsPrivate', ...filterAndPage).result<
    Page<ContactUnit>
  >(),
  batchSave: post().body<NewContactUnit>().result<string>(),
  saveIdCarNo: post().body<{ id: string; idCarNo: string }>().result<boolean>(),
});

export interface ContactAddress extends Region {
  id: string;
  address?: string;
  addressAbbreviation?: string;
  isDefault?: boolean;
  /**
   * Test for undefined and not for falsiness, since 0 is a valid coordinate.
   */
  longitude?: number;
  latitude?: number;
  orgCode?: string;
  stockRoomId?: string;
  roomName?: string;
  roomIsEnabled?: string;
  warehouseAreaId?: string;
  wareAreaName?: string;
  /** "prohibit" when the storage area is closed. */
  areaIsEnabled?: string;
}

/**
 * `shortArea` and `addressAbbreviation` are both required and carry the same text, so set them
 * together.
 */
export interface NewContactAddress extends Region {
  contactUnitID: string;
  address: string;
  /** The short name, the same as the abbreviation. */
  shortArea: string;
  addressAbbreviation: string;
  longitude: string | number;
  latitude: string | number;
}

export const ContactAddressServiceProxy = client('Auth/ContactAddress', {
  add: post().body<NewContactAddress>().result(),
  getCombox: get('Condition.ContactUnitId', ...filterAndPage).result<Page<ContactAddress>>(),
  saveAddressAbbreviation: post().body<{ id: string; addressAbbreviation: string }>().result<boolean>(),
});

/**
 * `addContactPerson` has no field for `isDefault`; only the people sent along with a new unit
 * state it.
 */
export interface ContactPerson {
  id: string;
  name?: string;
  mobileNo?: string;
  isDefault?: boolean;
  orgCode?: string;
}

export const ContactPersonServiceProxy = client('Auth/ContactPerson', {
  addContactPerson: post().body<{ contactUnitID: string; name: string; mobileNo: string }>().result(),
  getCombox: get('Condition.ContactUnitId', ...filterAndPage).result<Page<ContactPerson>>(),
});

/** Whom the shipper calls at a carrier. */
export interface CarrierContact {
  /**
   * Optional, unlike the id of a `ContactPerson`, so it can't serve as a list key without a
   * fallback.
   */
  id?: string;
  /** The person's name. */
  contacts?: string;
  mobileNo?: string;
  /** The number as it is shown. */
  mobileNoA?: string;
}

export interface NewCarrierContact {
  enterpriseId: string;
  enterpriseName: string;
  contacts: string;
  mobileNo: string;
  contactAddress: string;
}

export const OurContactServiceServiceProxy = client('Auth/OurContactService', {
  addOurContact: post().body<NewCarrierContact>().result<boolean>(),
  getList: get(
    'Condition.EnterpriseId',
    'Condition.DaiOrgCoee',
    'Condition.Contacts',
    'Condition.MobileNo',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<CarrierContact>>(),
});
