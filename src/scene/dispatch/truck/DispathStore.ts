import { action, computed, observable, observableRef } from 'mobx';
import type { ContainerEntry } from '@/components/form/rows/ContainerListView';
import { serviceChargeOf, type ServiceCharge } from '@/components/form/rows/ServiceChargeDetail';
import { needsOf } from '@/components/payment/runPayment';
import { TaxValueMode } from '@/config/enums/fees';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { ShipperAssignDriverTypeEnum } from '@/config/enums/plans';
import { amountText, decimal, type Decimal } from '@/config/money/decimal';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { changeOpenFreight, type Freight, noFreight } from '@/config/money/freight';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import type { LinePrice } from '@/services/bill/order';
import {
  getCarrierLinePrice,
  getInformationFeeTips,
  handlePlanQty,
  planLinePrice,
} from '@/stores/dispatch/priceLookups';
import { Questions } from '@/stores/Questions';
import type { Payee } from '@/stores/settlement/PayUtil';
import { Advance } from './Advance';
import { Crew } from './Crew';
import type { DispatchSource, dispathInterface } from './strategies';

const { Cube } = GoodsUnitTypeEnum;

const linePriceOf = async ({ id, sourceOrderId }: DispatchSource) =>
  sourceOrderId ? (await getCarrierLinePrice(id)).linePrice : planLinePrice(id);

/** The form that sends one truck for an order. Each visit has its own, so that nothing of one reaches the next. */
export class DispathStore {
  /** Has no id until the order is known. */
  @observableRef accessor dataSource: DispatchSource;
  @observableRef accessor autoPrice: LinePrice | undefined;
  @observableRef accessor freight = noFreight;
  @observable accessor comment = '';

  private isQuantityTyped = false;
  containerList: readonly ContainerEntry[] = [];
  /** The row of the containers keeps its lines itself, and hands in how they are emptied. */
  clearContainer?: () => void;

  readonly questions = new Questions(() => (this.advance.isPrePay ? needsOf(this.advance.form.payWay) : []));
  readonly crew: Crew = new Crew(this);
  readonly advance: Advance;

  constructor(
    readonly dispathInterface: dispathInterface,
    offerOilCard: (driverId: string) => void,
    order: DispatchSource = { id: '' },
  ) {
    this.dataSource = order;
    this.advance = new Advance(this, offerOilCard);
  }

  /** The goods are counted in truckloads: a truck has a price, and no quantity. */
  @computed get isByTruck(): boolean {
    return this.dataSource.unitType === Cube;
  }

  /** The order was offered by the truck: each takes what it can carry. */
  @computed get isPublishedByTruck(): boolean {
    const { biddingPublishUnitType, publishUnitType } = this.dataSource;
    return !this.dispathInterface.isReplacement && (biddingPublishUnitType === Cube || publishUnitType === Cube);
  }

  /** What the truck could carry of the goods. */
  private get truckload(): Decimal | undefined {
    const { proportion } = this.dataSource;
    return proportion && this.crew.capacity ? decimal(this.crew.capacity).div(proportion) : undefined;
  }

  /** Where neither the line nor the vehicle gives the quantity, or less is left, it has to be typed all the same. */
  @computed get editableWeight(): boolean {
    const { proportion, assignableQty, biddingPublishUnitType } = this.dataSource;
    const given = this.autoPrice?.loadingQty || this.truckload;
    // Of an order that was won by the truck, trucks are left.
    const left = biddingPublishUnitType === Cube ? undefined : assignableQty;
    const isOpen = given ? decimal(given).gt(left ?? Infinity) : !proportion || !!this.crew.selectCar;
    return !this.isPublishedByTruck || isOpen;
  }

  @computed get weightUnit(): string {
    return this.dataSource.unitName || this.dataSource.unitType_Text || '';
  }

  @computed get planQty(): number {
    return handlePlanQty(this.dataSource.unitType, this.freight.quantity);
  }

  @computed get total(): string {
    return this.isByTruck ? this.freight.price : this.freight.total;
  }

  @computed get isHaveTax(): boolean {
    return this.dataSource.taxValueMode === TaxValueMode.HaveTax;
  }

  @computed get serviceCharge(): ServiceCharge {
    const amounts = { price: this.freight.price, quantity: this.planQty };
    return serviceChargeOf(this.dataSource, amounts, this.weightUnit, text('stores.acc_226_1'));
  }

  get payee(): Payee {
    return { driverId: this.crew.selectDriver?.driverId, belong: this.dataSource.belong ?? undefined };
  }

  getDetail(): Promise<boolean> {
    const { dispathInterface: strategy } = this;
    return Toast.during(
      text('appLogisticsHint:toast.pleasewait'),
      this.questions.insist(
        'order',
        async () => (strategy.orderId ? strategy.getDetail() : null),
        (answer) => answer && this.takeOrder(answer),
      ),
    );
  }

  @action changeFreight(change: Partial<Freight>) {
    this.freight = changeOpenFreight(this.freight, change);
  }

  @action typeQuantity(quantity: string) {
    this.isQuantityTyped = true;
    this.changeFreight({ quantity });
  }

  /** What was typed holds over the quantity that order or line suggests, however late that comes. */
  private get keepsQuantity(): boolean {
    return this.isQuantityTyped && this.editableWeight;
  }

  @action setComment(comment: string) {
    this.comment = comment;
  }

  onDriverChosen(): void {
    this.advance.checkOilCard();
    void this.advance.form.getDefaultPayData();
  }

  /** Where the load of the truck gives the quantity, that of the truck before it doesn't stay. */
  onCapacityChanged(): void {
    const { truckload } = this;
    if (!this.isPublishedByTruck || !this.dataSource.proportion || this.autoPrice?.loadingQty) return;
    if (this.keepsQuantity) return;
    this.isQuantityTyped = false;
    this.changeFreight({ quantity: truckload ? FormatDecimal.formatMoneyNumber(truckload) : '' });
  }

  /** Makes room for the next truck. How an advance is paid stays. */
  @action nextTruck() {
    this.crew.clear();
    this.freight = noFreight;
    this.isQuantityTyped = false;
    this.autoPrice = undefined;
    this.comment = '';
    this.advance.setPreMoney('');
    this.clearContainer?.();
    void this.getDetail();
  }

  private takeOrder(order: DispatchSource) {
    this.dataSource = order;
    if (!this.keepsQuantity) {
      if (this.dispathInterface.isReplacement) this.changeFreight({ quantity: amountText(order.residueQty) });
      if (this.crew.capacity) this.onCapacityChanged();
    }
    void this.questions.insist(
      'line',
      () => linePriceOf(order),
      (line) => line && this.setAutoPrice(line),
    );
    const paysForInformation = order.shipperAssignType === ShipperAssignDriverTypeEnum.MatchBusiness;
    if (paysForInformation) void getInformationFeeTips(order.shipperId);
  }

  /** What the line leaves open stays as it is. */
  private setAutoPrice(line: LinePrice) {
    this.autoPrice = line;
    if (line.freightPrice) this.changeFreight({ price: amountText(line.freightPrice), fixed: 'price' });
    if (line.loadingQty && !this.keepsQuantity) this.changeFreight({ quantity: amountText(line.loadingQty) });
  }
}
