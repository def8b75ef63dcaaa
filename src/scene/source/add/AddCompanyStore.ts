import { action, actionBound, observable, observableRef } from 'mobx';
import type { DealData } from '@/components/buttons/DealData';
import { demand } from '@/components/form/demand';
import { CounterCheckAddress, type MapPlace } from '@/components/map/addressHelpers';
import type { RegionChoice } from '@/components/region/RegionRow';
import { StockFormTypeEnum } from '@/config/enums/contacts';
import { plainPhone } from '@/config/rules/plainPhone';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import type { Region } from '@/services/auth/area';
import type { ContactAddress, ContactUnit } from '@/services/auth/contact';
import type { StockRoom, WarehouseArea } from '@/services/auth/stockRoom';
import { AuthApi } from '@/services/facades';
import { NIL_GUID } from '@/services/nilGuid';
import { unlessFalse } from '@/services/unlessFalse';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import { whileWaiting } from '@/stores/change';
import { Questions } from '@/stores/Questions';
import type { PlanDraft } from '@/stores/source/planForm/PlanDraft';
import { PLATFORM_ORG, type PlanSide, type SideType } from '@/stores/source/planForm/PlanSide';
import { checkAddress, checkContact, checkUnit, checkUnitAddress, type CompanyFields } from './companyChecks';

/** A whole unit, or something for the unit that the plan form has chosen. */
export const AddType = { Unit: 0, Contact: 1, Address: 2 } as const;
export type AddType = (typeof AddType)[keyof typeof AddType];

const NO_REGION = { provinceID: NIL_GUID, cityID: NIL_GUID, districtID: NIL_GUID };

function regionOf({ areaName, provinceID, cityID, districtID }: ContactAddress): RegionChoice {
  const [province = '', city = '', district = ''] = (areaName ?? '').split('-');
  return {
    province: { id: provinceID, name: province },
    city: { id: cityID, name: city },
    district: { id: districtID, name: district },
  };
}

/** Contacts and addresses may be added without a word; the reloaded list then has their id. */
const idIn = (answer: unknown) => (typeof answer === 'string' ? answer : '');

/** What one visit of the screen adds to the books, and then to one side of the plan form. */
export class AddCompanyStore {
  readonly questions = new Questions();
  @observable accessor fields: CompanyFields = {
    name: '',
    idCardNo: '',
    companyConect: '',
    companyPhone: '',
    shortAddress: '',
    storageConfig: StockFormTypeEnum.None,
  };

  @observableRef accessor region: RegionChoice | undefined;
  @observableRef accessor place: Pick<MapPlace, 'address' | 'longitude' | 'latitude'> | undefined;
  /** The contact is there already, and can't be changed here. */
  readonly conectFlag: boolean;
  /** The same for the address. */
  readonly addressFlag: boolean;
  /** Whoever has may have chosen something else on the form by now. */
  hasLeft = false;

  @observableRef accessor warehouseConfig: StockRoom | undefined;
  @observableRef accessor warehouseConfigList: readonly StockRoom[] = [];
  @observableRef accessor reservoirAreaConfigList: readonly WarehouseArea[] = [];

  private readonly side: PlanSide | undefined;
  /** What is shown here, and gets what is added: a late line may give the form another one meanwhile. */
  private readonly unit: ContactUnit | undefined;

  constructor(
    private readonly draft: PlanDraft | undefined,
    readonly companyType: SideType,
    readonly addType: AddType = AddType.Unit,
  ) {
    this.side = draft?.sideOf(companyType);
    this.unit = this.side?.unit;
    this.addressFlag = addType === AddType.Contact;
    this.conectFlag = addType === AddType.Address || (this.addressFlag && this.unit?.orgCode === PLATFORM_ORG);
    if (addType !== AddType.Unit) this.setCompany();
  }

  /** The platform asks for addresses at all. */
  get hasAddresses(): boolean {
    return !!AuthFieldSettingStore.AreaName.isRequired;
  }

  get regionNames(): readonly [province: string, city: string, district: string] {
    const { province, city, district } = this.region ?? {};
    return [province?.name ?? '', city?.name ?? '', district?.name ?? ''];
  }

  /** Shows what the form has chosen beside what is to be added. */
  @action private setCompany() {
    const { unit, side: { contact, address } = {} } = this;
    this.change({ name: unit?.name ?? '', idCardNo: unit?.idCardNo ?? '' });
    if (this.addType === AddType.Contact && address) {
      this.region = regionOf(address);
      this.change({ shortAddress: address.addressAbbreviation ?? '' });
    } else if (this.addType === AddType.Address && contact) {
      this.change({ companyConect: contact.name, companyPhone: contact.mobileNo });
    }
  }

  async init(): Promise<void> {
    if (!ServerConfigStore.isOpenStorage || this.addType !== AddType.Unit) return;
    await this.questions.ask(
      'warehouses',
      () => AuthApi.getStockRoomInfoService().getStoreNameList(),
      (warehouses) => (this.warehouseConfigList = warehouses ?? []),
    );
  }

  @actionBound change(changes: Partial<CompanyFields>): void {
    Object.assign(this.fields, changes);
  }

  setContactInfo(name: string, phone: string | undefined): void {
    this.change({ companyConect: name, companyPhone: plainPhone(phone) });
  }

  @actionBound chooseWarehouse(warehouse: StockRoom): void {
    if (warehouse.id !== this.warehouseConfig?.id) this.fields.reservoirAreaConfig = undefined;
    this.warehouseConfig = warehouse;
    this.reservoirAreaConfigList = [];
    void this.questions.ask(
      'areas',
      () => AuthApi.getWarehouseAreaInfoService().getWarehouseAreaNameList(warehouse.id),
      (areas) => (this.reservoirAreaConfigList = areas ?? []),
    );
  }

  /** A place that was picked in another region doesn't lie in this one. */
  @action setAddressZone(region: RegionChoice): void {
    if (this.region && this.region.district?.id !== region.district?.id) this.place = undefined;
    this.region = region;
  }

  /** A place outside the region tree leaves the region to the user. */
  @actionBound locationCallBack(place: MapPlace): void {
    if (this.addressFlag) return;
    this.place = place;
    this.region = CounterCheckAddress(place);
  }

  addSure(onDone: () => void): DealData | undefined {
    if (this.addType === AddType.Unit) return this.commitContactUnit(onDone);
    const onAdded = () => {
      Toast.info(text('appLogisticsHint:toast.addedsuccessfully'));
      onDone();
    };
    if (!this.conectFlag) return this.commitContactWay(onAdded);
    return this.addressFlag ? undefined : this.commitContactAddr(onAdded);
  }

  private get regionFields(): Region {
    const { province, city, district } = this.region ?? {};
    const ids = { provinceID: province?.id ?? '', cityID: city?.id ?? '', districtID: district?.id ?? '' };
    return { ...(this.hasAddresses ? ids : NO_REGION), areaName: this.regionNames.join('-') };
  }

  private get placeFields() {
    const { address = '', longitude = 0, latitude = 0 } = this.place ?? {};
    return { ...this.regionFields, address, addressAbbreviation: this.fields.shortAddress, longitude, latitude };
  }

  /** Only what the rows show: a warehouse that was chosen before the link changed stays behind. */
  private get storageFields() {
    const { storageConfig: stockFormType, reservoirAreaConfig } = this.fields;
    const hasArea = stockFormType === StockFormTypeEnum.ChangeArea;
    return {
      stockFormType,
      stockRoomId: hasArea || stockFormType === StockFormTypeEnum.ChangeRoom ? this.warehouseConfig?.id : undefined,
      warehouseAreaId: hasArea ? reservoirAreaConfig?.id : undefined,
    };
  }

  private saving<Answer>(
    request: () => Promise<Answer>,
    isAdded: (answer: Answer) => boolean,
    onSaved: (answer: Answer) => void,
  ): DealData<Answer> | undefined {
    if (this.questions.holdsBack()) return undefined;
    return {
      requestPromise: () => whileWaiting(request()),
      dealResponse: action((answer) => {
        if (!demand(isAdded(answer), 'appLogisticsHint:toast.failedtoadd')) return;
        if (!this.hasLeft) return onSaved(answer);
        Toast.info(text('appLogisticsHint:toast.addedsuccessfully'));
        this.side?.lookAgain();
      }),
    };
  }

  private commitContactUnit(callback: () => void): DealData | undefined {
    if (!(checkUnit(this) && checkContact(this) && checkUnitAddress(this))) return undefined;
    const { name, idCardNo, companyConect, companyPhone, privateCompany } = this.fields;
    const orgCode = this.draft?.orgCode ?? '';
    const address = { ...this.placeFields, isEnableFence: true, isDefault: true, ...this.storageFields };
    const body = {
      address: this.hasAddresses ? [address] : [],
      person: [{ name: companyConect, mobileNo: companyPhone, isDefault: true }],
      name,
      idCardNo,
      type: this.companyType,
      ...this.regionFields,
      isEnable: true,
      isPrivate: privateCompany === true,
      orgCode,
    };
    return this.saving(
      () => AuthApi.getContactUnitService().batchSave(body),
      Boolean,
      (id) => {
        this.draft?.selectUnit(this.companyType, { id, name, idCardNo, orgCode });
        callback();
      },
    );
  }

  private commitContactWay(callback: () => void): DealData | undefined {
    if (!checkContact(this)) return undefined;
    const contact = { name: this.fields.companyConect, mobileNo: this.fields.companyPhone };
    const body = { contactUnitID: this.unit?.id ?? '', ...contact };
    return this.saving(
      () => AuthApi.getContactPersonService().addContactPerson(body),
      unlessFalse,
      (answer) => {
        this.side?.addContact(body.contactUnitID, { id: idIn(answer), ...contact });
        callback();
      },
    );
  }

  private commitContactAddr(callback: () => void): DealData | undefined {
    if (!checkAddress(this)) return undefined;
    const address = { ...this.placeFields, ...(!this.hasAddresses && { areaName: '' }) };
    const body = { contactUnitID: this.unit?.id ?? '', ...address, shortArea: address.addressAbbreviation };
    return this.saving(
      () => AuthApi.getContactAddressService().add(body),
      unlessFalse,
      (answer) => {
        this.side?.addAddress(body.contactUnitID, { id: idIn(answer), ...address });
        callback();
      },
    );
  }
}
