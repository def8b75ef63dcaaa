import type { CardAction } from '@/components/card/CardActions';
import { Gate } from '@/components/Gate';
import { SourceOrderCarrierBiddingStatus as BidStatus } from '@/config/enums/bidding';
import { AssignMode, SourceOrderStatusEnum as Status } from '@/config/enums/plans';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { BiddingOrder } from '@/services/bill/bidding';
import { BillReview } from '@/services/facades';
import { whileWaiting } from '@/stores/change';

type BidAction = CardAction<BiddingOrder>;

/** Opens the bid screen, if the bidding still takes bids. `onChanged` hears of a bid, and of a bidding that is over. */
async function enterBid(row: BiddingOrder, again: boolean, onChanged: () => void): Promise<void> {
  const isStillHere = Actions.noteWish();
  const answer = await whileWaiting(BillReview.getCarrierOrderService().getBiddingDetail(row.orderId)).then(
    (detail) => ({ detail }),
    () => undefined,
  );
  if (!isStillHere()) return;
  if (!answer) return void Toast.fail(text('appLogisticsHint:toast.pleasetryagainlater'));
  if (answer.detail?.status !== BidStatus.Priced) {
    Toast.fail(text('appLogisticsHint:toast.biddinghasclosed'));
    return onChanged();
  }
  const { detail } = answer;
  // Less may be left than the list has shown, or be up for bids in another unit. All else is the row's to say.
  const { planQty, dispatchQty, publishUnitType, publishUnitType_Text } = { ...row, ...detail };
  const item = { ...detail, ...row, planQty, dispatchQty, publishUnitType, publishUnitType_Text };
  Actions.open('Bidding', { item, again, biddingCallBack: onChanged });
}

const mayBid = () =>
  Gate.permission(
    GetUserAppLimitStore.CarrierOrderLimitBidding,
    'seekGoods.bid_84',
    'seekGoods.bid_87',
    'seekGoods.bid_86',
  );

const takesBids = ({ assignMode, runStatus }: BiddingOrder, ...statuses: Status[]) =>
  (assignMode === AssignMode.Bidding || assignMode === AssignMode.Delegate) &&
  statuses.some((status) => status === runStatus);

const bid: BidAction = {
  text: 'seekGoods.bid_96',
  isShown: (row) => takesBids(row, Status.Bidding),
  gate: mayBid,
  effect: (row, refresh) => enterBid(row, false, refresh),
};

const bidAgain: BidAction = {
  text: 'seekGoods.bid_96_2',
  isShown: (row) => row.responseBiddingStatus === BidStatus.Priced && takesBids(row, Status.Bidding, Status.Accepted),
  gate: mayBid,
  effect: (row, refresh) => enterBid(row, true, refresh),
};

/** Some platforms show the bids of others only to who is out of the bidding. */
const publicity = (isOut: (row: BiddingOrder) => boolean): BidAction => ({
  text: 'source.quo_106',
  isShown(row) {
    const { isOpenDriverScrambleHistory, isOpenOnlyScrambleEnd } = BusinessSettingStore.storeObj;
    return isOpenDriverScrambleHistory && (!isOpenOnlyScrambleEnd || isOut(row));
  },
  effect: (data) => Actions.open('BiddingPublicity', { data }),
});

/** 0: the biddings that wait for the carrier's bid. 1: those on which it has bid. */
export type BiddingType = 0 | 1;

/** The buttons of a card, by its list. */
export const bidActions = {
  0: [publicity(() => false), bid],
  1: [publicity((row) => row.responseBiddingStatus === BidStatus.Closed), bidAgain],
} as const satisfies Record<BiddingType, readonly [publicity: BidAction, bid: BidAction]>;
