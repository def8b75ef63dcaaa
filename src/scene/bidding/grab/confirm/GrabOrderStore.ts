import { action, actionBound, computed, observable, observableRef } from 'mobx';
import { getTransportCount } from '@/components/card/quantities';
import { demand } from '@/components/form/demand';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { ScrambleClassEnum } from '@/config/enums/grabbing';
import { AssignMode } from '@/config/enums/plans';
import { LineTypeEnum } from '@/config/enums/routes';
import { figure } from '@/config/money/decimal';
import { Regular } from '@/config/rules/Regular';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { onLoginEnd } from '@/network/loginSession';
import { lookAgain } from '@/network/unseenChange';
import type { AssignableDriver } from '@/services/auth/driver';
import type { LinePrice } from '@/services/bill/order';
import type { Scramble } from '@/services/bill/scramble';
import { BillReview } from '@/services/facades';
import { whileWaiting } from '@/stores/change';
import { Questions } from '@/stores/Questions';
import { takesBids } from '../offers/offerKinds';
import { getCarryCapacity } from './grabBodies';
import { bandText, demandWithinLimits } from './priceLimits';
import { sendBatch } from './sendBatch';

export type GrabInput = 'biddingAmount' | 'price' | 'weight';

export interface GrabOutcome extends AssignableDriver {
  readonly isSuccess: boolean;
}

const isBinding = ({ assignMode, lineType }: LinePrice) =>
  assignMode !== AssignMode.Subcontract && (lineType === LineTypeEnum.Regular || lineType === LineTypeEnum.Voluntarily);

/** Besides the price, what a carrier agrees to with a grab. */
const TERMS = [
  'scrambleClass',
  'publishUnitType',
  'unitType',
  'unitName',
  'proportion',
  'goodsName',
  'deliveryAddress',
  'receivingAddress',
] as const satisfies (keyof Scramble)[];

/** A carrier grabs one offer for several of its drivers. */
class GrabOrder {
  @observableRef accessor data: Scramble | undefined;
  /** What the carrier bids for a unit. */
  @observable accessor biddingAmount = '';
  /** What it pays each driver for a unit. */
  @observable accessor price = '';
  /** The quantity of each driver, where the platform lets carriers name it. */
  @observable accessor weight = '';
  @observableRef accessor drivers: readonly AssignableDriver[] = [];
  readonly questions = new Questions();
  /** The line of the order on offer, where it has a say. */
  @observableRef private accessor line: LinePrice | undefined;

  @computed get enableLine(): boolean {
    return figure(this.line?.fareScope) !== 0;
  }

  @computed get referenceUnitPrice(): string | undefined {
    const { data, line } = this;
    if (data && this.enableLine) return bandText(data, line?.fareScope);
    return data?.scrambleClass === ScrambleClassEnum.BiddingPrice ? data.price : '';
  }

  get asksQuantity(): boolean {
    return BusinessSettingStore.storeObj.isDriverScrambleCustomCount;
  }

  /** Begins anew, with this offer or with none. */
  @action setOrderData(offer: Scramble | undefined) {
    this.data = offer;
    this.biddingAmount = '';
    this.price = '';
    this.weight = offer?.publishUnitType === GoodsUnitTypeEnum.Cube ? '1' : '';
    this.drivers = [];
    this.line = undefined;
    this.questions.drop('line');
    if (offer?.billId) this.getLinePrice(offer.billId);
  }

  @action setText(field: GrabInput, value: string) {
    this[field] = value;
  }

  @actionBound setDrivers(drivers: readonly AssignableDriver[]) {
    this.drivers = drivers;
  }

  private getLinePrice(carrierOrderId: string) {
    void this.questions.insist(
      'line',
      () => BillReview.getCarrierOrderService().getCarrierLinePrice({ carrierOrderId }),
      (line) => line && isBinding(line) && (this.line = line),
    );
  }

  /** On a four-party line the publisher's limits hold for the bid, on any other with a fare scope for the drivers' price. */
  checkParam = (): boolean => {
    const { data: offer, price } = this;
    const limitsPrice = this.enableLine && !this.line?.isSifangBusiness;
    return (
      !!offer &&
      (!takesBids(offer) || this.checkBiddingParam(offer)) &&
      demand(figure(price) !== 0, 'appLogisticsHint:toast.transferpriceincorrectly', 'plain') &&
      (!limitsPrice || demandWithinLimits(offer, price, 'appLogisticsHint:toast.transferpriceincorrectlyreg')) &&
      demand(!this.asksQuantity || figure(this.weight) !== 0, 'appLogisticsHint:toast.numberpreerror', 'plain') &&
      demand(this.drivers.length > 0, 'appLogisticsHint:toast.pleaseselectadriver', 'plain') &&
      !this.questions.holdsBack()
    );
  };

  private checkBiddingParam(offer: Scramble): boolean {
    const { biddingAmount: bid } = this;
    return (
      demand(bid !== '', 'appLogisticsHint:toast.nullbidamount', 'plain') &&
      Regular.biddingMoney(bid) &&
      (!this.line?.isSifangBusiness || demandWithinLimits(offer, bid, 'appLogisticsHint:toast.bidamountlimit'))
    );
  }

  private getQty({ unitType, proportion }: Scramble, driver: AssignableDriver): number {
    if (this.asksQuantity) return figure(this.weight);
    const loadingQty = figure(this.line?.loadingQty);
    if (loadingQty) return loadingQty;
    if (unitType === GoodsUnitTypeEnum.Cube) return 1;
    const tons = getCarryCapacity(driver);
    return unitType === GoodsUnitTypeEnum.Ton ? tons : getTransportCount(unitType, tons, proportion);
  }

  /** The server goes by the offer's terms of now, and its publisher may have opened it anew since it was read. */
  async standsAsRead(): Promise<boolean> {
    const { data: offer } = this;
    if (!offer) return true;
    const now = await whileWaiting(BillReview.getScrambleService().getScrambleDetail(offer.id));
    if (!now) return true;
    const isSame = TERMS.every((term) => now[term] === offer[term]);
    if (isSame && (takesBids(offer) || now.price === offer.price)) return true;
    lookAgain();
    return demand(false, 'appLogisticsHint:toast.contentupdated', 'info');
  }

  /** Grabs for all drivers, and tells how each has fared; nothing while that isn't known. */
  async toScram(): Promise<GrabOutcome[] | undefined> {
    const { data: offer, drivers } = this;
    if (!offer) return undefined;
    const terms = { offerId: offer.id, bid: figure(this.biddingAmount), transferPrice: figure(this.price) };
    const grabs = drivers.map((driver) => ({ ...terms, driver, qty: this.getQty(offer, driver) }));
    const succeeded = await sendBatch(offer, grabs);
    if (!succeeded) return undefined;
    const hasGrabbed = ({ driverId }: AssignableDriver) => succeeded.includes(driverId);
    // Who goes back from the result can try again for the others, and for them alone.
    if (this.data?.id === offer.id) this.setDrivers(this.drivers.filter((driver) => !hasGrabbed(driver)));
    return drivers.map((driver) => ({ ...driver, isSuccess: hasGrabbed(driver) }));
  }

  clear() {
    this.setOrderData(undefined);
  }
}

export const GrabOrderStore = new GrabOrder();

onLoginEnd(() => GrabOrderStore.clear());
