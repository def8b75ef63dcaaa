import { action, computed, observable, observableRef } from 'mobx';
import type { DealData } from '@/components/buttons/DealData';
import { sendOnce, watchForNew } from '@/components/buttons/sendOnce';
import { demand } from '@/components/form/demand';
import { shows } from '@/components/list/findRow';
import { serviceChargeOf, type ServiceCharge } from '@/components/form/rows/ServiceChargeDetail';
import { CarrierOrderStatus } from '@/config/enums/carrierOrders';
import { BillType } from '@/config/enums/documents';
import { TaxValueMode } from '@/config/enums/fees';
import { GoodsUnitTypeEnum, TransportPriceTypeEnum } from '@/config/enums/goods';
import { amountText, decimal, figure } from '@/config/money/decimal';
import type { Freight } from '@/config/money/freight';
import { showUnitText } from '@/config/money/unitTexts';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import type { CarrierAllocation, CarrierAssignment } from '@/services/bill/dispatch';
import type { GoodsUnit, Quantity } from '@/services/bill/order';
import type { AvailableEnterprise, SourceOrderDetail } from '@/services/bill/sourceOrder';
import { BillReview } from '@/services/facades';
import { NIL_GUID } from '@/services/nilGuid';
import { unlessFalse } from '@/services/unlessFalse';
import { change } from '@/stores/change';
import { getCarrierLinePrice, planLinePrice } from '@/stores/dispatch/priceLookups';
import { Questions } from '@/stores/Questions';
import { CarrierShare } from './CarrierShare';

type PlanField = 'id' | 'assignMode' | 'agreementStatus' | 'projectId' | 'dropShipId' | 'orgCode' | 'priceUnit_txt';

/** What is handed to carriers. `id` is the plan's, also when the order `carrierOrderId` under it is split. */
export interface SourceInfo extends GoodsUnit, Pick<SourceOrderDetail, PlanField | 'carrierOrderId'> {
  planQty?: Quantity;
  dispatchQty?: Quantity;
}

const setPriceUnit = (unit: GoodsUnitTypeEnum): TransportPriceTypeEnum =>
  unit === GoodsUnitTypeEnum.Cube ? TransportPriceTypeEnum.Vehicle : unit;

/** The newest orders of the plan that give one of these carriers its quantity. */
async function ordersLike({ sourceOrderId, carrierInfoList }: CarrierAssignment): Promise<string[]> {
  const page = await BillReview.getCarrierOrderService().getListForSourceOrderDetail.byKey({
    'Condition.SourceOrderId': sourceOrderId,
    'Condition.SourceOrderType': BillType.SourceOrder,
    'Condition.Status': CarrierOrderStatus.None,
    SkipCount: 0,
    MaxResultCount: 20,
  });
  return (page?.items ?? [])
    .filter((order) =>
      carrierInfoList.some(({ carrierName, planQty, price }) =>
        shows(order, { carrierName, planQty, freightPrice: price }),
      ),
    )
    .map(({ id }) => id);
}

/** One assignment of goods to carriers. Its screens hand it on, and it ends with the last of them. */
export class ChoosecarrierStore {
  /** In the order in which they were chosen. */
  @observableRef accessor chooseCarrierList: readonly CarrierShare[] = [];

  private readonly questions = new Questions();
  @observableRef private accessor detail: SourceOrderDetail | undefined;
  /** The price of the line, which holds for every carrier. */
  @observable private accessor autoPrice = '';
  @observableRef private accessor editedLast: CarrierShare | undefined;

  /** `allocation`: a carrier order is split, and not a plan assigned. */
  constructor(
    readonly sourceInfo: SourceInfo,
    private readonly allocation = false,
  ) {}

  getCarrierList(queryKey: string): Promise<AvailableEnterprise[]> {
    const { id, projectId, dropShipId } = this.sourceInfo;
    return BillReview.getSourceOrderService().getAvailableEnterpriseList.byKey({
      BillId: id,
      BillType: BillType.SourceOrder,
      ProjectId: projectId && projectId !== NIL_GUID ? projectId : undefined,
      IsDaifa: !!dropShipId,
      Name: queryKey,
    });
  }

  isChosen(carrierId: string): boolean {
    return this.chooseCarrierList.some(({ carrier }) => carrier.id === carrierId);
  }

  @action itemClick(carrier: AvailableEnterprise): void {
    if (this.isChosen(carrier.id)) return this.deleteCarrier(carrier.id);
    this.chooseCarrierList = [
      ...this.chooseCarrierList,
      new CarrierShare(carrier, this.sourceInfo.orgCode, this.questions),
    ];
    this.setAutoPrice(this.autoPrice);
  }

  @action deleteCarrier(carrierId: string): void {
    this.chooseCarrierList.find(({ carrier }) => carrier.id === carrierId)?.dropContacts();
    this.chooseCarrierList = this.chooseCarrierList.filter(({ carrier }) => carrier.id !== carrierId);
  }

  @action setCarrierDetail(share: CarrierShare, edit: Partial<Freight>): void {
    share.change(edit);
    this.editedLast = share;
  }

  /** What the shares are priced by: the plan's service fee and the price of its line. */
  loadTerms(): Promise<unknown> {
    const { id, carrierOrderId } = this.sourceInfo;
    const plan = this.questions.ask(
      'plan',
      () => BillReview.getSourceOrderService().getDetail(id),
      (plan) => (this.detail = plan ?? undefined),
    );
    const price = this.questions.insist(
      'line price',
      async () => (carrierOrderId ? (await getCarrierLinePrice(carrierOrderId)).linePrice : planLinePrice(id)),
      (line) => line?.freightPrice && this.setAutoPrice(amountText(line.freightPrice)),
    );
    return Promise.all([plan, price]);
  }

  @action private setAutoPrice(price: string) {
    this.autoPrice = price;
    if (price) for (const share of this.chooseCarrierList) share.change({ price, fixed: 'price' });
  }

  get isHaveTax(): boolean {
    return this.detail?.taxValueMode === TaxValueMode.HaveTax;
  }

  /** For the share that was edited last. */
  @computed get serviceCharge(): ServiceCharge | undefined {
    const { editedLast, detail } = this;
    if (!editedLast || !this.chooseCarrierList.includes(editedLast)) return undefined;
    return serviceChargeOf(detail ?? {}, editedLast.freight, detail?.unitName);
  }

  /** Whether a carrier is chosen; if not, the user has been told. */
  hasCarriers(): boolean {
    return demand(this.chooseCarrierList.length > 0, 'appLogisticsHint:toast.pleaseselectcarrier');
  }

  catchUp = () => this.questions.catchUp(() => JSON.stringify(this.chooseCarrierList.map(({ freight }) => freight)));

  submitActionHandler(callback: () => void): DealData | undefined {
    if (!this.hasCarriers()) return undefined;
    if (!this.chooseCarrierList.every((share) => this.check(share)) || this.questions.holdsBack()) return undefined;
    const { id, carrierOrderId, agreementStatus } = this.sourceInfo;
    const body = {
      sourceOrderId: id,
      billId: carrierOrderId || undefined,
      carrierInfoList: this.chooseCarrierList.map((share) => this.entryOf(share)),
      agreementStatus,
    };
    return { requestPromise: () => this.assign(body), dealResponse: (isDone) => isDone && callback() };
  }

  private async assign(body: CarrierAssignment): Promise<boolean> {
    const waiting = 'appLogisticsHint:toast.assignment';
    const done = 'appLogisticsHint:toast.assignmentsuccessfully';
    const isDone = await sendOnce<unknown>({
      subject: `carriers of ${body.billId ?? body.sourceOrderId}`,
      watch: watchForNew(() => ordersLike(body)),
      send: () =>
        change(
          (this.allocation
            ? BillReview.getCarrierOrderService().subcontractToCarrier(body)
            : BillReview.getSourceOrderService().assignCarrier(body)
          ).then(unlessFalse),
          { waiting, done },
        ),
      doneText: done,
    });
    return !!isDone;
  }

  private check(share: CarrierShare): boolean {
    const { unitType_Text = '' } = this.sourceInfo;
    const [quantity, price] = [figure(share.freight.quantity), decimal(share.freight.price)];
    if (quantity <= 0) {
      const unit = showUnitText(this.sourceInfo, unitType_Text);
      Toast.fail(text('appLogisticsHint:toast.allocatedamountmustbegreaterthan0', { text: unit }));
      return false;
    }
    if (quantity > 9_999_999) {
      Toast.fail(text('appLogisticsHint:toast.quantitycannotbegreater', { text: unitType_Text }));
      return false;
    }
    const [isByTon, isByTruck] = [unitType_Text === text('stores.cho_120'), unitType_Text === text('stores.cho_127')];
    return (
      demand(price.gt(0), 'appLogisticsHint:toast.pricemustbegreaterthan0') &&
      demand(!isByTon || price.lte(100_000), 'appLogisticsHint:toast.pricecannotexceed100000') &&
      demand(!isByTruck || price.lt(100_000_000), 'appLogisticsHint:toast.pricecannotexceed100000000', 'info') &&
      demand(!!share.contact, 'appLogisticsHint:toast.selectacontact')
    );
  }

  private entryOf({ carrier, contact, freight }: CarrierShare): CarrierAllocation {
    const unitType = this.sourceInfo.unitType ?? GoodsUnitTypeEnum.None;
    return {
      carrierId: carrier.id,
      carrierName: carrier.name ?? '',
      carrierTel: contact?.mobileNo ?? '',
      carrierContacts: contact?.contacts ?? '',
      carrierOrgcode: carrier.orgcode,
      planQty: freight.quantity,
      unitType,
      price: freight.price,
      priceUnit: setPriceUnit(unitType),
      total: freight.total,
      comment: '',
      summary: '',
    };
  }
}
