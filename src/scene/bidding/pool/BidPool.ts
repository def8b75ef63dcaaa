import { action, actionBound, observable, observableRef, runInAction } from 'mobx';
import type { PageRequest } from 'kiv-app-basic-module/CommonListController';
import { isStillWanted } from '@/components/buttons/doubtWords';
import { demand } from '@/components/form/demand';
import { findRow } from '@/components/list/findRow';
import { SourceOrderCarrierBiddingStatus } from '@/config/enums/bidding';
import { SourceOrderStatusEnum } from '@/config/enums/plans';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { lookAgain } from '@/network/unseenChange';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { BidDecision, BiddingDetail, CarrierBid } from '@/services/bill/bidding';
import type { SourceOrder } from '@/services/bill/sourceOrder';
import { BillReview } from '@/services/facades';
import { whileWaiting } from '@/stores/change';
import { Questions } from '@/stores/Questions';
import { FIRST_ORDER } from '../SortBar';

const PAGE_SIZE = 20;

/** Plans and carrier orders have operations of their own for the same things. */
const ofPlan = () => {
  const { getCarrierBiddingList, shipperWinningCarrier } = BillReview.getSourceOrderBiddingService();
  return { list: getCarrierBiddingList, confirm: shipperWinningCarrier };
};
const ofOrder = () => {
  const { sifangGetCarrierBiddingList, sifangShipperWinningCarrier } = BillReview.getCarrierOrderService();
  return { list: sifangGetCarrierBiddingList, confirm: sifangShipperWinningCarrier };
};

/** One visit of the bids on a plan or a carrier order. */
export class BidPool {
  readonly questions = new Questions();
  sortType = FIRST_ORDER;

  /** Absent in the pool of a carrier order. */
  @observableRef accessor plan: SourceOrder | undefined;
  @observableRef accessor biddingData: BiddingDetail | undefined;
  @observableRef accessor ticked: CarrierBid | undefined;
  @observableRef private accessor firstBid: CarrierBid | undefined;
  @observable private accessor sureCarrierFlag = false;
  /** The bids whose contact the user has opened or closed. */
  @observableRef private accessor opened: Readonly<Record<string, boolean>> = {};

  /** Of the plan or the carrier order. */
  readonly id: string;
  private firstPage?: object;

  constructor(data: SourceOrder, carrierOrderId?: string) {
    this.id = carrierOrderId || data.id;
    this.plan = carrierOrderId ? undefined : data;
  }

  private get operations() {
    return this.plan ? ofPlan() : ofOrder();
  }

  /** Nothing is left to decide. Of an order only the status of the plan that it came from is known, which says nothing. */
  get hasEnded(): boolean {
    return this.plan?.runStatus === SourceOrderStatusEnum.BiddingEnd;
  }

  /** Once there is a decision, the first carrier can be called without a further tap. */
  isOpen = ({ id }: CarrierBid): boolean =>
    this.opened[id] ?? (id === this.firstBid?.id && (this.hasEnded || this.sureCarrierFlag));

  @actionBound changeOpen(bid: CarrierBid): void {
    this.opened = { ...this.opened, [bid.id]: !this.isOpen(bid) };
  }

  @actionBound changeSelect(bid: CarrierBid): void {
    this.ticked = this.ticked?.id === bid.id ? undefined : bid;
  }

  loadRecords = (): void => {
    void this.questions.ask(
      'bidding',
      () => BillReview.getCarrierOrderService().getBiddingDetail(this.id),
      (bidding) => (this.biddingData = bidding ?? undefined),
    );
    if (!this.plan) return;
    void this.questions.ask(
      'plan',
      () => BillReview.getSourceOrderService().getDetail(this.id),
      (plan) => (this.plan = plan ?? this.plan),
    );
  };

  getBiddingList = async ({ page, successCallback }: PageRequest<CarrierBid>): Promise<void> => {
    const request = this.operations.list(this.id, this.sortType, page * PAGE_SIZE, PAGE_SIZE);
    if (page === 0) this.firstPage = request;
    const bids = (await request)?.items ?? [];
    if (request === this.firstPage) this.beginWith(bids[0]);
    successCallback(bids, PAGE_SIZE);
  };

  /** Whether a bid is ticked that can still be decided. The user is told if not. */
  canDecide(refusal: TextKey): boolean {
    return (
      demand(!!this.firstBid, 'appLogisticsHint:toast.nocarrierbidding') &&
      demand(!!this.ticked, 'appLogisticsHint:toast.pleaseselectcarrier') &&
      demand(this.ticked?.status === SourceOrderCarrierBiddingStatus.Priced, refusal, 'info')
    );
  }

  /** The server takes the bid as it stands by now, and a carrier may have changed it since it was listed. */
  confirm = async ({ id, price, qty }: CarrierBid): Promise<boolean> => {
    const { list, confirm } = this.operations;
    const isStillHere = Actions.noteScene();
    const now = await whileWaiting(
      findRow(
        ({ SkipCount, MaxResultCount }) => list(this.id, this.sortType, SkipCount, MaxResultCount),
        (bid) => bid.id === id,
      ),
    );
    if (!isStillWanted(isStillHere)) return false;
    if (now && (now.price !== price || now.qty !== qty)) {
      lookAgain();
      return demand(false, 'appLogisticsHint:toast.bidhaschanged', 'info');
    }
    return this.decide(confirm({ id }), 'appLogisticsHint:toast.selectcarriersuccessfully');
  };

  refuse = ({ id }: CarrierBid) =>
    this.decide(
      BillReview.getCarrierOrderService().closeCarrierBiddingPrice({ carrierBiddingId: id }),
      'appLogisticsHint:toast.bidrefused',
    );

  private async decide(request: Promise<BidDecision | null>, done: TextKey): Promise<boolean> {
    const answer = await whileWaiting(request, 'appLogisticsHint:toast.confirming');
    if (!answer) return demand(false, 'appLogisticsHint:toast.notcarriedout');
    if (answer.isExceed) Toast.info(text('appLogisticsHint:toast.selectcarrierstricttips'), 4);
    else Toast.info(text(done));
    runInAction(() => {
      this.sureCarrierFlag = true;
      this.ticked = undefined;
    });
    return true;
  }

  @action private beginWith(firstBid: CarrierBid | undefined) {
    this.firstBid = firstBid;
    this.ticked = undefined;
    this.opened = {};
  }
}
