import { action, actionBound, observable, observableRef, runInAction } from 'mobx';
import { ContactUnitTypeEnum } from '@/config/enums/contacts';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import type { ContactAddress, ContactPerson, ContactUnit } from '@/services/auth/contact';
import type { LineDetail } from '@/services/auth/line';
import { AuthApi } from '@/services/facades';
import { AuthFieldSettingStore } from '../../certification/AuthFieldSettingStore';
import type { Questions } from '../../Questions';

/** What has this code is the platform's own: a user can't complete it. */
export const PLATFORM_ORG = 'O1';
/** As many entries as a list of the form is asked for. */
export const WHOLE_LIST = { SkipCount: 0, MaxResultCount: 1000 };

export type SideType = typeof ContactUnitTypeEnum.Delivery | typeof ContactUnitTypeEnum.Receivor;
/** What some platforms ask for, and older entries lack. */
export type Lack = 'idCardNo' | 'shortAddress';

export interface SideOwner {
  readonly questions: Questions;
  /** Of the shipper that the plan is made for; empty for the own enterprise. */
  readonly orgCode: string;
  /** Has the user fill in what the side lacks. */
  askFor(lack: Lack, side: PlanSide): void;
  /** The user has gone to another address of the same unit. */
  onAddressChosen(): void;
}

type Choose<Entry> = (list: readonly Entry[]) => Entry | undefined;

const withId = <Entry extends { id: string }>(list: readonly Entry[], id?: string) => list.find((one) => one.id === id);
/** Finds an entry that was just added. The server may not have told its id. */
const withIdOrLike = <Entry extends { id: string }>(
  list: readonly Entry[],
  entry?: Entry,
  ...fields: (keyof Entry)[]
) =>
  withId(list, entry?.id) ??
  list.find((one) => fields.every((field) => (one[field] ?? '') === (entry?.[field] ?? ''))) ??
  entry;

/** One end of the way: a company, one of its people and one of its addresses. */
export class PlanSide {
  @observableRef accessor unit: ContactUnit | undefined;
  @observableRef accessor contact: ContactPerson | undefined;
  @observableRef accessor address: ContactAddress | undefined;
  @observableRef accessor contacts: readonly ContactPerson[] = [];
  @observableRef accessor addresses: readonly ContactAddress[] = [];
  /** Metres around the address within which the tracking device counts as there. */
  @observable accessor vlmRadius = '10000';
  /** The contact and the address of the record that the form began with. For their unit they are the usual ones. */
  recordIds: readonly (string | undefined)[] = [];
  /** What the line of that record names. */
  private named: { contactId?: string; addressId?: string } = {};

  constructor(
    readonly type: SideType,
    private readonly owner: SideOwner,
  ) {}

  get isDelivery(): boolean {
    return this.type === ContactUnitTypeEnum.Delivery;
  }

  get isRoomDisabled(): boolean {
    const { roomIsEnabled, areaIsEnabled } = this.address ?? {};
    return ServerConfigStore.isOpenStorage && [roomIsEnabled, areaIsEnabled].includes('prohibit');
  }

  lacks(lack: Lack): boolean {
    return lack === 'idCardNo'
      ? ServerConfigStore.isShowIdCardNo && !this.isDelivery && !!this.unit && !this.unit.idCardNo
      : ServerConfigStore.isShowShortArea && !!this.address && !this.address.addressAbbreviation;
  }

  /** Whether the side has it. If not, the user is asked for it; a unit that nobody can complete leaves the form. */
  demand(lack: Lack): boolean {
    if (!this.lacks(lack)) return true;
    if (this.unit?.orgCode === PLATFORM_ORG) {
      Toast.info(text('appLogisticsHint:toast.pleaseperfectdetails'));
      this.clear();
    } else this.owner.askFor(lack, this);
    return false;
  }

  @actionBound clear(): void {
    this.owner.questions.drop(...['unit', 'contacts', 'addresses'].map((topic) => `${this.type} ${topic}`));
    this.unit = this.contact = this.address = undefined;
    this.contacts = [];
    this.addresses = [];
  }

  private usual = <Entry extends { id: string; isDefault?: boolean }>(list: readonly Entry[]) =>
    list.find(({ id }) => this.recordIds.includes(id)) ?? list.find(({ isDefault }) => isDefault) ?? list[0];

  /** Takes a unit with its usual contact and address, or with those that a line names. */
  @action takeUnit(unit: ContactUnit | undefined, line?: LineDetail): void {
    this.clear();
    this.unit = unit;
    this.demand('idCardNo');
    const { contactId, addressId } = this.namedBy(line);
    this.getContactWay(line ? (list) => withId(list, contactId) : this.usual);
    this.getContactAddr(line ? (list) => withId(list, addressId) : this.usual);
  }

  /** Compares a side that was saved earlier with the books. What it holds stays until they have answered. */
  verify(): void {
    if (!this.unit) return;
    // Another place or person must not stand in for one that has left the books: the user chooses, where there is a row.
    const known = <Entry extends { id: string }>(
      list: readonly Entry[],
      now?: Entry,
      named?: string,
      hasRow = true,
    ) => {
      const id = named || now?.id;
      return withId(list, id) ?? (id && hasRow ? undefined : this.usual(list));
    };
    const take = (units: readonly ContactUnit[]) => {
      this.unit = withId(units, this.unit?.id);
      if (!this.unit) return this.clear();
      this.demand('idCardNo');
      this.getContactWay((list) => known(list, this.contact, this.named.contactId));
      const hasRow = !!AuthFieldSettingStore.AreaName.isRequired;
      this.getContactAddr((list) =>
        list.length > 0 ? known(list, this.address, this.named.addressId, hasRow) : this.address,
      );
    };
    void this.owner.questions.ask(`${this.type} unit`, () => this.fetchUnits(), take);
  }

  /** Goes to the contact and the address that the line of a copied plan names by now. What the user has chosen stays. */
  followLine(line: LineDetail | null): void {
    this.named = this.namedBy(line);
    const { contactId, addressId } = this.named;
    const hasMoved = <Entry extends { id: string }>(list: readonly Entry[], now?: Entry, named?: string) =>
      list.length > 0 && named && now?.id !== named && (!now || now.id === this.usual(list)?.id);
    if (hasMoved(this.contacts, this.contact, contactId)) this.contact = withId(this.contacts, contactId);
    if (hasMoved(this.addresses, this.address, addressId)) this.takeAddress(withId(this.addresses, addressId));
  }

  private namedBy(line: LineDetail | null | undefined): { contactId?: string; addressId?: string } {
    return this.isDelivery
      ? { contactId: line?.deliveryContactPersonId, addressId: line?.deliveryContactAddressId }
      : { contactId: line?.receivorContactPersonId, addressId: line?.receivorContactAddressId };
  }

  async fetchUnits(): Promise<readonly ContactUnit[]> {
    const { orgCode } = this.owner;
    const page = await AuthApi.getContactUnitService().getCombox.byKey({
      'Condition.Type': this.type,
      'Condition.IsDai': orgCode !== '',
      'Condition.IsPrivate': false,
      'Condition.OrgCode': orgCode,
      ...WHOLE_LIST,
    });
    return page?.items ?? [];
  }

  awaiting(list: 'contacts' | 'addresses') {
    return this.owner.questions.awaiting(`${this.type} unit`, `${this.type} ${list}`);
  }

  @actionBound chooseContact(contact: ContactPerson): void {
    this.contact = contact;
  }

  @actionBound chooseAddress(address: ContactAddress): void {
    if (address.id === this.address?.id) return;
    this.address = address;
    this.owner.onAddressChosen();
    this.checkAndTipsRoom();
  }

  @actionBound setRadius(metres: string): void {
    this.vlmRadius = metres;
  }

  /** Takes a contact that was just added to this unit, as long as it is the one on the form. */
  @action addContact(unitId: string, contact: ContactPerson): void {
    if (unitId !== this.unit?.id) return;
    this.contact = contact;
    this.getContactWay((list) => withIdOrLike(list, this.contact, 'name', 'mobileNo'));
  }

  /** The same for an address. */
  @action addAddress(unitId: string, address: ContactAddress): void {
    if (unitId !== this.unit?.id) return;
    this.address = address;
    this.owner.onAddressChosen();
    this.getContactAddr((list) => withIdOrLike(list, this.address, 'address', 'districtID'));
  }

  /** A contact or an address may have been added without a word of it. Only a unit that had none gets its usual one. */
  lookAgain(): void {
    const again = <Entry extends { id: string }>(hadSome: boolean, list: readonly Entry[], now?: Entry) =>
      withId(list, now?.id) ?? now ?? (hadSome ? undefined : this.usual(list));
    const [hadContacts, hadAddresses] = [this.contacts.length > 0, this.addresses.length > 0];
    if (!this.awaiting('contacts')) this.getContactWay((list) => again(hadContacts, list, this.contact));
    if (!this.awaiting('addresses')) this.getContactAddr((list) => again(hadAddresses, list, this.address));
  }

  async saveIdCarNo(idCarNo: string): Promise<boolean> {
    const { unit } = this;
    const isSaved = !!unit && (await AuthApi.getContactUnitService().saveIdCarNo({ id: unit.id, idCarNo }));
    if (isSaved && this.unit?.id === unit.id) runInAction(() => (this.unit = { ...unit, idCardNo: idCarNo }));
    return isSaved;
  }

  async saveAddressAbbreviation(addressAbbreviation: string): Promise<boolean> {
    const id = this.address?.id;
    const isSaved =
      !!id && (await AuthApi.getContactAddressService().saveAddressAbbreviation({ id, addressAbbreviation }));
    const named = (address: ContactAddress) => (address.id === id ? { ...address, addressAbbreviation } : address);
    if (!isSaved) return false;
    runInAction(() => {
      this.address &&= named(this.address);
      this.addresses = this.addresses.map(named);
    });
    return true;
  }

  private get listQuery() {
    return { 'Condition.ContactUnitId': this.unit?.id, 'Condition.OrgCode': this.owner.orgCode, ...WHOLE_LIST };
  }

  private getContactWay(choose: Choose<ContactPerson>) {
    if (!this.unit) return;
    void this.owner.questions.ask(
      `${this.type} contacts`,
      () => AuthApi.getContactPersonService().getCombox.byKey(this.listQuery),
      (page) => {
        this.contacts = page?.items ?? [];
        this.contact = choose(this.contacts);
      },
    );
  }

  private getContactAddr(choose: Choose<ContactAddress>) {
    if (!this.unit) return;
    void this.owner.questions.ask(
      `${this.type} addresses`,
      () => AuthApi.getContactAddressService().getCombox.byKey(this.listQuery),
      (page) => {
        this.addresses = page?.items ?? [];
        this.takeAddress(choose(this.addresses));
      },
    );
  }

  private takeAddress(address: ContactAddress | undefined) {
    this.address = address;
    this.demand('shortAddress');
    this.checkAndTipsRoom();
  }

  private checkAndTipsRoom() {
    if (this.isRoomDisabled) Toast.fail(text('appLogisticsHint:toast.roomdisable'), 3);
  }
}
