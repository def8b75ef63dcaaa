import { action, observableRef, runInAction } from 'mobx';
import { CarrierOrderStatus } from '@/config/enums/carrierOrders';
import { BillType } from '@/config/enums/documents';
import { TransportStatusEnum } from '@/config/enums/waybills';
import { text } from '@/i18n/TranslateFactory';
import { onLoginEnd } from '@/network/loginSession';
import { Toast } from '@/platform/toast';
import type { CarrierOrder } from '@/services/bill/carrierOrder';
import type { Waybill } from '@/services/bill/consignment';
import type { SourceOrderDetail } from '@/services/bill/sourceOrder';
import { BillReview } from '@/services/facades';
import type { Page } from '@/services/page';
import { LoginStore } from '@/stores/account/LoginStore';
import { change, whileWaiting } from '../change';

const PAGE_SIZE = 20;

/** With its contract as the card of delivery terms takes it. */
export interface PlanRecord extends SourceOrderDetail {
  url: { agEnclosureName?: string; url?: string };
}

/** What a paged list asks for, as far as the lists of a plan read it. */
interface PageRequest<Row> {
  readonly page: number;
  readonly startTime: string;
  readonly endTime: string;
  readonly successCallback: (rows: readonly Row[], pageSize: number, received: number) => void;
}

/**
 * The plan that the shipper looks at, with the carrier orders or waybills made from it, and what can be done to any
 * plan. The actions resolve with whether the plan is to be loaded anew.
 */
class PlanDetail {
  orderId = '';
  /** False for who only looks on: they see the carrier orders of their own enterprise alone. */
  isShowBtn = true;
  @observableRef accessor dataSource: PlanRecord | undefined;
  /** All rows that were loaded, shown or not. */
  @observableRef accessor carrierList: readonly (CarrierOrder | Waybill)[] = [];

  /** Stands for the latest request of the record; an earlier one, or one of a plan that was left, is dropped. */
  private latest?: object;

  /** Nothing of another plan stays. */
  setOrderId(orderId: string): void {
    if (orderId !== this.orderId) this.removeData();
    this.orderId = orderId;
  }

  setShowBtn(isShowBtn: boolean): void {
    this.isShowBtn = isShowBtn;
  }

  /** An answer without a plan fails like a refusal. */
  async getDetailInfo(orderId: string): Promise<void> {
    this.setOrderId(orderId);
    const request = (this.latest = BillReview.getSourceOrderService().getDetail(orderId));
    const plan: SourceOrderDetail | null = await request;
    if (request !== this.latest) return;
    if (!plan) {
      Toast.fail(text('appLogisticsHint:toast.acquisitionfailed'));
      return Promise.reject([]);
    }
    const url = { agEnclosureName: plan.agEnclosureName, url: plan.agEnclosureURL };
    runInAction(() => (this.dataSource = { ...plan, url }));
  }

  getCarrierList = (request: PageRequest<CarrierOrder>): Promise<void> =>
    this.loadPage(
      request,
      (paging) =>
        BillReview.getCarrierOrderService().getListForSourceOrderDetail.byKey({
          'Condition.SourceOrderId': this.orderId,
          'Condition.SourceOrderType': BillType.SourceOrder,
          'Condition.Status': CarrierOrderStatus.None,
          ...paging,
        }),
      ({ carrierName }) => this.isShowBtn || carrierName === LoginStore.userInfo.orgName,
    );

  getConsignmentList = (request: PageRequest<Waybill>): Promise<void> =>
    this.loadPage(request, (paging) =>
      BillReview.getConsignmentService().getListForCarrierOrderDetail.byKey({
        'Condition.SourceOrderId': this.orderId,
        'Condition.OrderDateStart': request.startTime,
        'Condition.OrderDateEnd': request.endTime,
        'Condition.Status': TransportStatusEnum.None,
        ...paging,
      }),
    );

  /** The record comes anew with every page, so that its quantities agree with the rows. */
  private async loadPage<Row extends CarrierOrder | Waybill>(
    { page, successCallback }: PageRequest<Row>,
    load: (paging: { SkipCount: number; MaxResultCount: number }) => Promise<Page<Row> | null>,
    isShown: (row: Row) => boolean = () => true,
  ): Promise<void> {
    const { orderId } = this;
    const record = this.getDetailInfo(orderId).catch((reason: unknown) => {
      // Without any record the screen would stay blank: the list fails, and offers another try.
      if (!this.dataSource) throw reason;
    });
    const [answer] = await Promise.all([load({ SkipCount: page * PAGE_SIZE, MaxResultCount: PAGE_SIZE }), record]);
    const rows = answer?.items ?? [];
    if (orderId === this.orderId) this.keepRows(page === 0 ? rows : [...this.carrierList, ...rows]);
    successCallback(rows.filter(isShown), PAGE_SIZE, rows.length);
  }

  @action private keepRows(rows: readonly (CarrierOrder | Waybill)[]) {
    this.carrierList = rows;
  }

  deleteSource = (id: string): Promise<boolean> =>
    change(BillReview.getSourceOrderService().deleteSourceOrder(id), { done: 'stores.sou_111' });

  /** Makes the plan a draft again. */
  withdraw = (orderId: string): Promise<boolean> =>
    change(BillReview.getSourceOrderService().updateStatusToUnpublished({ orderId }), { done: 'stores.sou_124' });

  /** Ends a plan or a carrier order. Its answer tells nothing: the record does, once it is loaded anew. */
  orderFinish = async ({ id }: { id: string }, isCarrier = false): Promise<true> => {
    await whileWaiting(
      isCarrier
        ? BillReview.getCarrierOrderService().updateStatusToEnd({ carrierOrderId: id })
        : BillReview.getSourceOrderService().updateStatusToEnd({ billId: id }),
    );
    return true;
  };

  closeBidding = (id: string): Promise<boolean> =>
    change(BillReview.getSourceOrderBiddingService().closeBidding(id), { waiting: 'appLogisticsHint:toast.closing' });

  /** Drivers can no longer grab the plan. */
  closeDriver = (billId: string): Promise<boolean> =>
    change(BillReview.getScrambleService().closeShipperScramble({ billId, billType: BillType.SourceOrder }), {
      waiting: 'appLogisticsHint:toast.closing',
    });

  /** The plan as its form takes it, to be changed or ordered again. */
  async getTemplate(id: string) {
    const source = await whileWaiting(BillReview.getSourceOrderService().getDetailForAgainCreate(id));
    if (!source) Toast.fail(text('appLogisticsHint:toast.acquisitionfailed'));
    return source;
  }

  @action removeData(): void {
    this.orderId = '';
    this.dataSource = this.latest = undefined;
    this.carrierList = [];
  }
}

export const SourceOrderDetailStore = new PlanDetail();

onLoginEnd(() => SourceOrderDetailStore.removeData());
