import { action, actionBound, computed, observableRef } from 'mobx';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { ScrambleAutoConfirmEnum, ScrambleClassEnum } from '@/config/enums/grabbing';
import { amountText, type Amount } from '@/config/money/decimal';
import { changeFreight, noFreight, type Freight } from '@/config/money/freight';
import { isOfferedByTruck, showUnitNameText } from '@/config/money/unitTexts';
import type { CollectionTemplateDetail } from '@/services/auth/collectionTemplate';
import type { CarrierOrder } from '@/services/bill/carrierOrder';
import type { PointsLevel } from '@/services/bill/points';
import type { AvailableEnterprise, SourceOrderDetail } from '@/services/bill/sourceOrder';
import { ShopApi } from '@/services/facades';
import { Questions } from '@/stores/Questions';

/** The plan or the carrier order that is put on the market. */
export type OfferedBill = Partial<SourceOrderDetail & CarrierOrder>;

export interface PublishUnit {
  readonly value: GoodsUnitTypeEnum;
  readonly name: string;
}

/** All that a publisher says besides quantity, price and total. Numbers are texts, as they were typed. */
export interface OfferTerms {
  readonly scrambleClass?: ScrambleClassEnum;
  /** Absent while it is the unit of the goods. */
  readonly unit?: PublishUnit;
  readonly biddingProportion: string;
  readonly scrambleHighestPrice: string;
  readonly biddingLowestPrice: string;
  readonly scramHighestNumber: string;
  readonly scramLowestNumber: string;
  readonly autoStartTime: string;
  readonly autoEndTime: string;
  readonly biddingTimeEnd: string;
  readonly releaseInformation: boolean;
  readonly scrambleAutoComfirm: boolean;
  readonly autoConfirmType: ScrambleAutoConfirmEnum;
  readonly autoComfirmQty: string;
  readonly integralLevelId?: string;
  readonly driverTimelyNotifiy: boolean;
  readonly driverType?: string;
  readonly carrierNotifyType: readonly string[];
  readonly paymentSetting: boolean;
  readonly paymentData?: CollectionTemplateDetail;
  readonly selectEnterpriseList: readonly AvailableEnterprise[];
}

const initialTerms: OfferTerms = {
  biddingProportion: '1',
  scrambleHighestPrice: '0',
  biddingLowestPrice: '0',
  scramHighestNumber: '0',
  scramLowestNumber: '0',
  autoStartTime: '',
  autoEndTime: '',
  biddingTimeEnd: '',
  releaseInformation: false,
  scrambleAutoComfirm: false,
  autoConfirmType: ScrambleAutoConfirmEnum.Quality,
  autoComfirmQty: '',
  driverTimelyNotifiy: false,
  carrierNotifyType: [],
  paymentSetting: false,
  selectEnterpriseList: [],
};

/** They count in the unit that is published. */
const quantityLimitsOf = ({ scramHighestNumber, scramLowestNumber }: OfferTerms) => ({
  scramHighestNumber,
  scramLowestNumber,
});

interface NoticeScope {
  readonly value: string;
  readonly label: string;
}

/** Whom the account may have told of an offer at once. */
export interface Notices {
  readonly driverTimelyNotifiyEnabled: boolean;
  readonly scopes: readonly NoticeScope[];
  readonly carrierNotifyTypes: readonly NoticeScope[];
}

/**
 * One visit of a form that publishes for grabs or for bids. What the user has entered holds over what the server
 * suggests, however late that comes; only a price that a line fixes holds over both.
 */
export class OfferDraft {
  /** Its owner ends them when it closes. */
  readonly questions = new Questions(() => ['settings']);

  @observableRef accessor bill: OfferedBill;
  @observableRef accessor freight: Freight = noFreight;
  /** A line has a price for it, which also bounds what drivers may ask. */
  @observableRef accessor hasLinePrice = false;
  @observableRef accessor integralLevel: readonly PointsLevel[] = [];
  @observableRef accessor notices: Notices = { driverTimelyNotifiyEnabled: false, scopes: [], carrierNotifyTypes: [] };

  @observableRef private accessor suggested: Partial<OfferTerms> = {};
  @observableRef private accessor entered: Partial<OfferTerms> = {};
  /** What was entered before another unit was chosen. */
  private readonly quantityLimits = new Map<GoodsUnitTypeEnum, Partial<OfferTerms>>();
  private readonly typed = { quantity: false, price: false };
  /** In the unit of the goods. */
  private suggestedQuantity = '';

  constructor(
    bill: OfferedBill,
    private readonly reckon = changeFreight,
    /** The plan behind a carrier order. */
    private readonly sourceOrderId?: string,
  ) {
    this.bill = bill;
  }

  /** On it depends who may bid. */
  get planId(): string {
    return this.sourceOrderId || this.bill.id || '';
  }

  /** Limits that were typed for bids don't bind a direct grab, and hold again once bids are chosen again. */
  @computed get terms(): OfferTerms {
    const usual = { ...initialTerms, ...this.suggested };
    const { scrambleHighestPrice, biddingLowestPrice } = usual;
    const { scrambleClass = ScrambleClassEnum.BiddingPrice } = this.entered;
    const isBidFor = scrambleClass === ScrambleClassEnum.BiddingPrice;
    return { ...usual, ...this.entered, ...(!isBidFor && { scrambleHighestPrice, biddingLowestPrice }) };
  }

  /** What its quantity counts. */
  get unitType(): GoodsUnitTypeEnum {
    return this.terms.unit?.value || this.bill.unitType || GoodsUnitTypeEnum.None;
  }

  get unitName(): string {
    return this.terms.unit?.name ?? showUnitNameText(this.bill);
  }

  /** Trucks of goods that are priced by what they weigh: nobody knows the total. */
  get isByTruck(): boolean {
    return isOfferedByTruck({ publishUnitType: this.unitType, unitType: this.bill.unitType });
  }

  private get usualQuantity(): string {
    return this.isByTruck ? '' : this.suggestedQuantity;
  }

  get isPriceFixed(): boolean {
    return this.freight.fixed === 'price';
  }

  /** Until it does, a bidding that is opened again would be open to everybody. */
  get knowsInvited(): boolean {
    return !!(this.entered.selectEnterpriseList ?? this.suggested.selectEnterpriseList);
  }

  @actionBound enter(changes: Partial<OfferTerms>): void {
    this.entered = { ...this.entered, ...changes };
  }

  @action suggest(changes: Partial<OfferTerms>): void {
    this.suggested = { ...this.suggested, ...changes };
  }

  /** A total says nothing of trucks, and what is left or allowed of the goods isn't so many of them. */
  @actionBound chooseUnit(unit: PublishUnit | undefined): void {
    this.quantityLimits.set(this.unitType, quantityLimitsOf(this.terms));
    this.enter({ unit });
    this.enter(this.quantityLimits.get(this.unitType) ?? quantityLimitsOf(initialTerms));
    const { quantity, price, fixed } = this.freight;
    this.freight = this.reckon(
      { ...noFreight, price, fixed: fixed === 'price' ? fixed : undefined },
      { quantity: this.typed.quantity ? quantity : this.usualQuantity },
    );
  }

  /** What belongs to another class goes. */
  @actionBound chooseClass(scrambleClass?: ScrambleClassEnum): void {
    if (scrambleClass === this.terms.scrambleClass) return;
    const { scrambleAutoComfirm, autoComfirmQty, paymentSetting } = initialTerms;
    this.enter({ scrambleClass, scrambleAutoComfirm, autoComfirmQty, paymentSetting });
  }

  /** Only an offer with a start is announced. */
  @actionBound chooseStart(autoStartTime: string): void {
    this.enter({ autoStartTime, releaseInformation: this.terms.releaseInformation && !!autoStartTime });
  }

  @actionBound enterFreight(change: Partial<Freight>): void {
    this.typed[change.quantity === undefined ? 'price' : 'quantity'] = true;
    this.freight = this.reckon(this.freight, change);
  }

  @action suggestFreight({ quantity, price }: { quantity?: Amount; price?: Amount }): void {
    if (price != null && !this.typed.price && !this.isPriceFixed)
      this.freight = this.reckon(this.freight, { price: amountText(price) });
    if (quantity != null) this.suggestedQuantity = amountText(quantity);
    if (quantity != null && !this.typed.quantity)
      this.freight = this.reckon(this.freight, { quantity: this.usualQuantity });
  }

  @action fixPrice(price: Amount): void {
    this.freight = this.reckon(this.freight, { price: amountText(price), fixed: 'price' });
  }

  /** The price of a line is the reference, and the most that a driver may ask. */
  @action takeLinePrice(price: Amount, isFixed: boolean): void {
    this.hasLinePrice = true;
    this.suggest({ scrambleHighestPrice: amountText(price), biddingLowestPrice: '0.01' });
    if (isFixed) this.fixPrice(price);
    else this.suggestFreight({ price });
  }

  /** Where there is only one scope, it is chosen. */
  @action takeNotices(notices: Notices): void {
    this.notices = notices;
    this.suggest({ driverType: notices.scopes.length === 1 ? notices.scopes[0]?.value : undefined });
  }

  getIntegralType(): Promise<boolean> {
    return this.questions.ask(
      'levels',
      () => ShopApi.getIntegralService().getIntegralLevelList(undefined, 0, 999),
      (page) => (this.integralLevel = page?.items ?? []),
    );
  }
}
