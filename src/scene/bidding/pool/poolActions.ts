import { titled } from '@/components/buttons/ask';
import type { BarAction } from '@/components/card/ActionBar';
import { Gate } from '@/components/Gate';
import { SourceOrderStatusEnum } from '@/config/enums/plans';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import { text } from '@/i18n/TranslateFactory';
import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import type { CarrierBid } from '@/services/bill/bidding';
import { SourceOrderDetailStore } from '@/stores/source/SourceOrderDetailStore';
import { priceUnitOf } from './BidCard';
import type { BidPool } from './BidPool';

const winnerQuestion = (bid: CarrierBid) =>
  `${bid.name ?? ''}${text('source.bid_140')}${bid.price ?? ''}${priceUnitOf(bid)}，${text('source.bid_140_1')}？`;

/** The pool hears it too, and reads its record anew. */
export function tellOfChange({ plan }: BidPool): void {
  AppEventBus.emit(AppEvent.updateList, plan?.assignMode);
  AppEventBus.emit(AppEvent.updateSourceDetail);
}

/** A pool, and the bid that was ticked when the buttons were drawn: a reload behind their question takes the tick away. */
interface Decision {
  readonly pool: BidPool;
  readonly bid: CarrierBid | undefined;
}

const isUndecided = ({ pool }: Decision) => !pool.hasEnded;

/** What the publisher does with the bidding of a plan, and with the ticked bid. */
export const poolActions: readonly BarAction<Decision>[] = [
  {
    text: 'source.ord_431',
    isShown: ({ pool }) => pool.plan?.runStatus === SourceOrderStatusEnum.Bidding,
    gate: () => Gate.permission(GetUserAppLimitStore.SourceOrderLimitBiddingClose, 'source.ord_425', 'source.ord_272'),
    question: () => titled('source.ord_431', text('source.sou_268')),
    async effect({ pool }) {
      if (await SourceOrderDetailStore.closeBidding(pool.id)) tellOfChange(pool);
    },
  },
  {
    text: 'source.bid_251',
    isShown: isUndecided,
    gate: ({ pool }) => pool.canDecide('appLogisticsHint:toast.canrefuse'),
    effect: ({ pool, bid }) => bid && pool.refuse(bid),
  },
  {
    text: 'source.bid_252',
    isMain: true,
    isShown: isUndecided,
    gate: ({ pool }) => pool.canDecide('appLogisticsHint:toast.statusnotallowbidding'),
    question: ({ bid }) => ({ content: bid && winnerQuestion(bid) }),
    effect: ({ pool, bid }) => bid && pool.confirm(bid),
  },
];
