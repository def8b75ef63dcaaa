import { action, actionBound, observable } from 'mobx';
import { ContactUnitTypeEnum } from '@/config/enums/contacts';
import { IsStrictEnum } from '@/config/enums/plans';
import type { PayWayType } from '@/config/enums/prepayment';
import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import type { ContactUnit } from '@/services/auth/contact';
import type { AgentShipper } from '@/services/auth/enterprise';
import { BillReview } from '@/services/facades';
import { PlanCargo } from './PlanCargo';
import { PlanDistance } from './PlanDistance';
import { PlanPublishing } from './PlanPublishing';
import { PlanRoute } from './PlanRoute';
import { PlanSide, type SideOwner, type SideType } from './PlanSide';
import { Questions } from '../../Questions';

/** The fields that nothing else follows from. Numbers are held as they are typed. */
export interface PlanTerms {
  isStrict: IsStrictEnum;
  isTransportPriceShow: boolean;
  /** The user has ticked the commission agreement. */
  agreeMent: boolean;
  deliverDate: string;
  transitDay: string;
  driveAge?: number;
  carAge?: number;
  carTypes: readonly { readonly id: string; readonly alias: string }[];
  carLength: string;
  capacity: string;
  axisNumber?: number;
  /** The value of the goods. */
  price: string;
  isShowGoodsValue: boolean;
  emissionTypes: readonly string[];
  remarks: string;
  file: { readonly propertyEnclosure: string; readonly propertyEnclosureName: string };
  /** No row shows it: a copy keeps what its record had. */
  payWay?: PayWayType;
}

/** One plan or order, from the opening of its form to the closing. */
export class PlanDraft {
  readonly questions = new Questions(() => ['patternSet', 'taxMode']);
  readonly deliver = new PlanSide(ContactUnitTypeEnum.Delivery, this);
  readonly receive = new PlanSide(ContactUnitTypeEnum.Receivor, this);
  readonly cargo = new PlanCargo(this);
  readonly route = new PlanRoute(this);
  readonly distance = new PlanDistance(this);
  readonly publishing: PlanPublishing;

  @observable accessor terms: PlanTerms = {
    isStrict: IsStrictEnum.Strict,
    isTransportPriceShow: true,
    agreeMent: false,
    deliverDate: '',
    transitDay: '',
    carTypes: [],
    carLength: '',
    capacity: '',
    price: '',
    isShowGoodsValue: true,
    emissionTypes: [],
    remarks: '',
    file: { propertyEnclosure: '', propertyEnclosureName: '' },
  };

  /** The platform tracks with a device: each side needs its radius. */
  @observable accessor velmoraDeviceIsOpen = false;
  /** The plan that saving changes; without it a new one is made. */
  billId?: string;

  private endings: (() => void)[] = [];

  /** `isPlan`: a plan, and not an order. Both are the same record on the server. */
  constructor(
    readonly isPlan: boolean,
    readonly askFor: SideOwner['askFor'],
  ) {
    this.publishing = new PlanPublishing(isPlan, this.questions);
  }

  get orgCode(): string {
    return this.publishing.shipperInfo?.orgCode ?? '';
  }

  get shipperId(): string {
    return this.publishing.shipperInfo?.id ?? '';
  }

  sideOf(type: SideType): PlanSide {
    return type === ContactUnitTypeEnum.Delivery ? this.deliver : this.receive;
  }

  open(): void {
    this.publishing.load();
    this.route.load();
    this.cargo.verify();
    for (const side of [this.deliver, this.receive]) side.verify();
    void this.questions.ask(
      'tracking device',
      () => BillReview.getConsignmentService().getVelmoraDeviceIsOpen(),
      (isOpen) => (this.velmoraDeviceIsOpen = !!isOpen),
    );
    const network = AppEventBus.addListener(AppEvent.networkChangeEvent, (isConnected) => {
      // After the network's own store has heard of it.
      if (isConnected) queueMicrotask(() => void this.questions.awaiting());
    });
    const change = AppEventBus.addListener(AppEvent.unseenChange, () => {
      for (const side of [this.deliver, this.receive]) side.lookAgain();
    });
    this.endings = [this.distance.follow(), () => network.remove(), () => change.remove()];
  }

  close(): void {
    this.questions.end();
    for (const end of this.endings) end();
  }

  @actionBound change(changes: Partial<PlanTerms>): void {
    Object.assign(this.terms, changes);
  }

  /** Without a shipper the account publishes for itself again. */
  @actionBound chooseShipperBack(shipper?: AgentShipper): void {
    if (shipper?.id === this.publishing.shipperInfo?.id) return;
    this.publishing.setShipper(shipper);
    this.cargo.clearGoods();
    this.route.reset();
  }

  onAddressChosen(): void {
    this.route.leaveMileage();
  }

  /** Takes a unit that was picked, or just added. The plan no longer follows its line. */
  @action selectUnit(type: SideType, unit: ContactUnit): void {
    this.route.leaveLine();
    this.sideOf(type).takeUnit(unit);
  }
}
