import { ScrambleTypeEnum } from '@/config/enums/grabbing';
import { AssignMode, SourceOrderStatusEnum } from '@/config/enums/plans';
import type { Publication } from '@/services/bill/scramble';
import { BillReview } from '@/services/facades';
import { change, whileWaiting } from '@/stores/change';
import { planReopening, publication } from './offerBodies';
import type { OfferedBill } from './OfferDraft';
import { sendOrderOffer } from './orderOffer';
import type { PublishVisit } from './PublishVisit';

const offers = () => BillReview.getScrambleService();
const biddings = () => BillReview.getSourceOrderBiddingService();

const publications: { readonly [Mode in AssignMode]?: (body: Publication, plan: OfferedBill) => Promise<boolean> } = {
  [AssignMode.Delegate]: (body) => BillReview.getSourceOrderService().delegatePlatform(body),
  [AssignMode.Scramble]: (body) => offers().createScramble({ ...body, scrambleType: ScrambleTypeEnum.None }),
  [AssignMode.Bidding]: (body, { runStatus }) =>
    runStatus === SourceOrderStatusEnum.BiddingClose
      ? biddings().reOpenBidding(body)
      : biddings().sourceOrderPublishBidding(body),
};

/** Publishes a plan in the way in which it is carried out. Nothing for one that isn't put on a market. */
export function publishingOf({ draft, job }: PublishVisit): (() => Promise<boolean>) | undefined {
  const send = publications[draft.bill.assignMode ?? AssignMode.None];
  return (
    send && (() => whileWaiting(send(publication(draft, job.order), draft.bill), 'appLogisticsHint:toast.inrelease'))
  );
}

/** Puts a carrier order into the grab pool, or a plan once more. */
export function openOffer({ draft, job: { isSourceOpen, order = {} } }: PublishVisit): Promise<boolean> {
  const done = 'source.pub_317';
  if (!isSourceOpen)
    return change(sendOrderOffer(draft, order), { waiting: 'appLogisticsHint:toast.pleasewait', done });
  const request = offers().reOpenSourceOrderScramble(planReopening(draft, order));
  return change(request, { waiting: 'appLogisticsHint:toast.inpublic', done });
}
