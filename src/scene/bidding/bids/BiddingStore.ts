import { actionBound, computed, observable, observableRef } from 'mobx';
import { sendOnce, watchForNew } from '@/components/buttons/sendOnce';
import { getTransportCount } from '@/components/card/quantities';
import { demand } from '@/components/form/demand';
import { AgreementStatus } from '@/config/enums/agreements';
import { SourceOrderCarrierBiddingStatus } from '@/config/enums/bidding';
import { BillType } from '@/config/enums/documents';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { amountText, Decimal, decimal, figure } from '@/config/money/decimal';
import { showFindUnitNameText } from '@/config/money/unitTexts';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { Loads } from '@/network/Loads';
import type { LinkMan } from '@/services/auth/staff';
import type { Bid, BiddingOrder } from '@/services/bill/bidding';
import { AuthApi, BillReview } from '@/services/facades';
import { change } from '@/stores/change';
import { Questions } from '@/stores/Questions';

interface Quote {
  readonly qty: string;
  readonly price: string;
  readonly cement: string;
  readonly contacts?: LinkMan;
  readonly agreenMent: boolean;
}

/** The carrier's own bid, if it is at this price. */
async function bidsLike({ carrierOrderId, price }: Bid): Promise<string[]> {
  const bidding = await BillReview.getCarrierOrderService().getBiddingDetail(carrierOrderId);
  return bidding?.carrierBiddingId && bidding.bddingPrice === price ? [bidding.carrierBiddingId] : [];
}

/** One visit of the bid screen. What the user has entered holds over what the server suggests later. */
export class BiddingStore {
  readonly questions = new Questions();

  @observableRef accessor contactsList: readonly LinkMan[] = [];
  /** What the publisher lets this fleet carry; unknown where the platform doesn't ask. */
  @observable private accessor fleetMax: number | undefined;
  @observableRef private accessor entered: Partial<Quote> = {};

  constructor(
    readonly dataSource: BiddingOrder,
    readonly again: boolean,
  ) {}

  get isByTruck(): boolean {
    return this.dataSource.publishUnitType === GoodsUnitTypeEnum.Cube;
  }

  get getUnit(): string {
    return showFindUnitNameText(this.dataSource);
  }

  get priceUnit(): string {
    return this.dataSource.priceUnit_txt ?? '';
  }

  /** Unknown for a bidding without a quantity. */
  get getPlannedSurplus(): number | undefined {
    const { planQty, dispatchQty } = this.dataSource;
    return planQty ? decimal(planQty).minus(decimal(dispatchQty)).toNumber() : undefined;
  }

  /** 0 is no limit. */
  get lowestPrice(): number {
    return figure(this.dataSource.biddingLowestPrice);
  }

  /** The most that may be bid for; 0 is no limit. */
  @computed get planMax(): number {
    const limits = [this.getPlannedSurplus, this.fleetMax].filter((limit) => limit !== undefined);
    return limits.length ? Math.max(0, Math.min(...limits)) : 0;
  }

  get isAgreement(): boolean {
    return this.dataSource.agreementStatus === AgreementStatus.Used && !this.again;
  }

  @computed get quote(): Quote {
    return {
      qty: amountText(this.planMax),
      price: amountText(this.dataSource.bddingPrice || ''),
      cement: '',
      contacts: this.contactsList[0],
      agreenMent: false,
      ...this.entered,
    };
  }

  @actionBound enter(changes: Partial<Quote>): void {
    this.entered = { ...this.entered, ...changes };
  }

  getQtyReg = (qty: string): boolean =>
    this.planMax ? figure(qty) >= 1 && figure(qty) <= this.planMax : figure(qty) > 0;

  load(): void {
    void this.questions.ask(
      'contacts',
      () => AuthApi.getStaffService().getIsLinkMan(),
      (page) => (this.contactsList = page?.items ?? []),
    );
    this.getBiddingProportionConfig();
  }

  /** What the rows can't see by themselves. The user is told of the first fault. */
  isComplete(): boolean {
    const { contacts, agreenMent, price } = this.quote;
    const hasNoFleet = this.fleetMax !== undefined && this.planMax === 0;
    return (
      demand(!!contacts?.id, 'appLogisticsHint:toast.selectacontact') &&
      demand(!this.isAgreement || agreenMent, 'appLogisticsHint:toast.pleaseagreecommissioncontract') &&
      demand(!hasNoFleet, 'appLogisticsHint:toast.businessesdonothavevehicles') &&
      demand(figure(price) >= this.lowestPrice, 'appLogisticsHint:toast.biddingnotbelessminimumprice')
    );
  }

  /** A bid that still stands is changed; any other is a new one, which must not be made twice. */
  send = async (): Promise<boolean> => {
    const { body } = this;
    const { orderId, fromBillType, carrierBiddingId, biddingStatus, bddingPrice } = this.dataSource;
    const [plans, orders] = [BillReview.getSourceOrderBiddingService(), BillReview.getCarrierOrderService()];
    const [place, update] =
      fromBillType === BillType.SourceOrder
        ? [plans.carrierBiddingPrice, plans.updateCarrierBiddingPrice]
        : [orders.sifangCarrierBiddingPrice, orders.updateSifangCarrierBiddingPrice];
    const stands = carrierBiddingId && biddingStatus === SourceOrderCarrierBiddingStatus.Priced;
    const findThis = () => bidsLike(body);
    /** No list shows what else there is to a bid. */
    const hasNewPrice = body.price !== bddingPrice;
    const done = 'seekGoods.bid_37';
    const isDone = await sendOnce<unknown>({
      subject: `bid on ${orderId}`,
      send: () => change((stands ? update : place)(body), { done }),
      ...(stands
        ? hasNewPrice && { lookUp: async () => (await findThis()).length > 0 }
        : { watch: watchForNew(findThis) }),
      doneText: done,
    });
    return !!isDone;
  };

  private get body(): Bid {
    const { carrierBiddingId, orderId, agreementStatus } = this.dataSource;
    const { price, qty, cement, contacts } = this.quote;
    return {
      carrierBiddingId: carrierBiddingId || undefined,
      carrierOrderId: orderId,
      sourceOrderId: orderId,
      price: figure(price),
      contactId: contacts?.id ?? '',
      contact: contacts?.name ?? '',
      contactPhone: contacts?.mobileNo ?? '',
      comment: cement,
      qty: figure(qty),
      agreementStatus: agreementStatus || AgreementStatus.None,
      enterpriseTimelyNotifiy: false,
    };
  }

  private getBiddingProportionConfig() {
    const { carAge, carTypeName, biddingProportionValue } = this.dataSource;
    void this.questions.ask(
      'fleet',
      async () => {
        await Loads.need('settings');
        if (!BusinessSettingStore.storeObj.isBiddingProportion) return undefined;
        return AuthApi.getCarService().getAvailableCarCountOfPc(carAge || 0, carTypeName || undefined);
      },
      (fleet) => {
        if (fleet === undefined) return;
        const [trucks, tons] = [figure(fleet?.carCount), figure(fleet?.carCarryCapacity)];
        const { unitType, proportion } = this.dataSource;
        this.fleetMax = decimal(this.isByTruck ? trucks : getTransportCount(unitType, tons, proportion) || tons)
          .times(figure(biddingProportionValue) || 1)
          // What can be typed.
          .toDecimalPlaces(this.isByTruck ? 0 : 2, Decimal.ROUND_DOWN)
          .toNumber();
      },
    );
  }
}
