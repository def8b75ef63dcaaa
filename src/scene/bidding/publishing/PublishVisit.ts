import { action, observable } from 'mobx';
import { ScrambleClassEnum } from '@/config/enums/grabbing';
import { AssignMode, SourceOrderStatusEnum } from '@/config/enums/plans';
import { figure } from '@/config/money/decimal';
import { isOfferedByTruck } from '@/config/money/unitTexts';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { readTime } from '@/platform/chinaTime';
import { Toast } from '@/platform/toast';
import type { CollectionTemplate } from '@/services/auth/collectionTemplate';
import type { SourceOrderDetail } from '@/services/bill/sourceOrder';
import { AuthApi, BillReview } from '@/services/facades';
import { getAutoPriceData } from '@/stores/dispatch/priceLookups';
import { CreateSourceStore } from '@/stores/source/CreateSourceStore';
import { loadBiddingNotices, loadGrabNotices, getBiddingData } from './audience';
import { OfferDraft, type OfferedBill } from './OfferDraft';
import { hasReferencePrice } from './offerRules';

/** What is published, and how. */
export interface PublishJob {
  /** The plan; for a carrier order, the plan behind it. Without it, `order` is the plan. */
  orderId?: string;
  /** The plan or carrier order that the user acted on. */
  order?: OfferedBill;
  /** For bids; without it for grabs. */
  isBidding?: boolean;
  /** A carrier order goes into the grab pool. */
  isOpen?: boolean;
  /** A plan's closed offer is opened again. It holds over `isOpen`. */
  isSourceOpen?: boolean;
}

const MOST = 9_999_999;
const PRICE_LIMIT = 100_000;

/** What one visit of the publishing screen loads and checks. */
export class PublishVisit {
  readonly draft: OfferDraft;
  readonly isBidding: boolean;
  @observable accessor isOpenOrderPayment = false;

  constructor(readonly job: PublishJob) {
    const { order, isBidding } = job;
    this.isBidding = !!isBidding || (!this.isOpening && order?.assignMode === AssignMode.Bidding);
    this.draft = new OfferDraft({});
    this.draft.suggestFreight({ price: 0 });
  }

  /** An order or a closed offer is opened; otherwise a plan is published. */
  get isOpening(): boolean {
    return !!(this.job.isOpen || this.job.isSourceOpen);
  }

  /** Drivers grab what is neither up for bids nor left to the platform. */
  get isForGrabs(): boolean {
    return !this.isBidding && (this.isOpening || this.draft.bill.assignMode !== AssignMode.Delegate);
  }

  /** Whether the plan has come. All else may follow while the form is filled in. */
  async load(): Promise<boolean> {
    const { draft, job } = this;
    const plan = draft.questions.ask(
      'plan',
      () => BillReview.getSourceOrderService().getDetail(job.orderId || (job.order?.id ?? '')),
      (detail) => detail && this.takePlan(detail),
    );
    void CreateSourceStore.getUnitList();
    void draft.getIntegralType();
    void draft.questions.ask(
      'payment',
      () => BillReview.getCarrierOrderService().getIsOpenOrderPayment(),
      (isOpen) => (this.isOpenOrderPayment = !!isOpen),
    );
    void (this.isBidding ? loadBiddingNotices : loadGrabNotices)(draft);
    if (this.isBidding) void getBiddingData(draft, job.order?.id ?? job.orderId ?? '');
    await plan;
    return !!draft.bill.id;
  }

  selectTemplateBack = ({ id }: CollectionTemplate): Promise<boolean> =>
    this.draft.questions.ask(
      'template',
      () => AuthApi.getCollectionTemplateService().getCollectDetail(id),
      (paymentData) => this.draft.enter({ paymentData: paymentData ?? undefined }),
    );

  /** What the rows can't see by themselves. The user is told of the first fault. */
  checkData(): boolean {
    const { bill, freight, terms, isByTruck } = this.draft;
    const quantity = figure(freight.quantity);
    const exceedsPlan = !isByTruck && !!bill.planQty && quantity > bill.planQty;
    const hasPrice = terms.scrambleClass !== ScrambleClassEnum.TelReserve;
    const isOrder = !!this.job.isOpen && !this.job.isSourceOpen;
    const lacksInvited =
      this.isBidding && bill.runStatus === SourceOrderStatusEnum.BiddingClose && !this.draft.knowsInvited;
    const faults: readonly (readonly [isSo: boolean, message: TextKey, detail?: string | number])[] = [
      [freight.quantity === '', 'appLogisticsHint:toast.enterquantityofgoods'],
      [quantity <= 0, 'appLogisticsHint:toast.goodsmustbegreaterthan0'],
      [quantity > MOST, 'appLogisticsHint:toast.quantitycannotbegreater', bill.unitType_Text],
      [exceedsPlan, 'appLogisticsHint:toast.cannotexceedtheplannednumber', bill.planQty],
      [hasPrice && figure(freight.price) >= PRICE_LIMIT, 'appLogisticsHint:toast.referencepricemustbewithin100000'],
      [isOrder && !hasReferencePrice(this.draft), 'appLogisticsHint:toast.pleaseenterthecorrectprice'],
      [lacksInvited, 'appLogisticsHint:toast.waitingfordataacquisition'],
      [this.isForGrabs && !terms.scrambleClass, 'appLogisticsHint:toast.pleaseselectorderextension'],
    ];
    const [, message, detail = ''] = faults.find(([isSo]) => isSo) ?? [];
    if (message) Toast.fail(text(message, { text: detail }));
    return !message;
  }

  @action private takePlan(plan: SourceOrderDetail) {
    const { draft } = this;
    const { assignableQty, autoEndTime } = this.job.order ?? {};
    draft.bill = plan;
    draft.suggest({ autoEndTime: readTime(autoEndTime).isValid() ? autoEndTime : '' });
    draft.suggestFreight({
      quantity: assignableQty || (isOfferedByTruck(plan) ? undefined : plan.publishQty),
      price: plan.publicPrice,
    });
    void draft.questions.insist(
      'line price',
      () => getAutoPriceData(plan.sourceOrderId || plan.id),
      ({ linePrice }) =>
        linePrice && draft.takeLinePrice(linePrice.freightPrice, plan.assignMode === AssignMode.Scramble),
    );
  }
}
