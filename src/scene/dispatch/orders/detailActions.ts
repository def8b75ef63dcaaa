import type { BarAction } from '@/components/card/ActionBar';
import { Actions } from '@/platform/router';
import type { CarrierOrder } from '@/services/bill/carrierOrder';
import { isUnderWay, orderActions, takesOwnDrivers } from './orderActions';

interface Detail {
  /** It was opened from a card, not from a message. */
  readonly hasCard: boolean;
  /** The order has ended, and its detail with it. */
  readonly leave: () => void;
}

const whileUnderWay = (action: BarAction<CarrierOrder>): BarAction<CarrierOrder> => ({
  ...action,
  isShown: (order) => isUnderWay(order) && action.isShown?.(order),
});

/** The buttons of an order's detail, from left to right. */
export const detailActions = ({ hasCard, leave }: Detail): readonly BarAction<CarrierOrder>[] => [
  { ...orderActions.refuse, onDone: leave },
  { ...orderActions.accept, isMain: true },
  orderActions.openBidding,
  orderActions.reopenBidding,
  orderActions.closeBidding,
  orderActions.biddingPool,
  whileUnderWay(orderActions.grabPool),
  whileUnderWay({ ...orderActions.finish, onDone: leave }),
  whileUnderWay(orderActions.publish),
  whileUnderWay(orderActions.closePublic),
  orderActions.split,
  {
    ...orderActions.dispatch,
    isMain: true,
    isShown: hasCard ? orderActions.dispatch.isShown : takesOwnDrivers,
    effect: (order, dispatchCallBack) => Actions.open('Dispatch', { order, dispatchCallBack }),
  },
];
