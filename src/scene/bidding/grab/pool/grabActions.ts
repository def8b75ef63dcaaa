import type { CardAction } from '@/components/card/CardActions';
import { demand } from '@/components/form/demand';
import { askReason } from '@/components/modal/askReason';
import { DriverScrambleStatus } from '@/config/enums/grabbing';
import { lookAgain } from '@/network/unseenChange';
import { Actions } from '@/platform/router';
import { BillReview } from '@/services/facades';
import { askRefusal } from './askRefusal';
import type { PoolEntry } from './poolEntry';
import { wholePool } from './wholePool';

/** These operations say nothing by their result. */
const done = () => true;

const isWaiting = ({ status }: PoolEntry) => status === DriverScrambleStatus.Priced;

const refused: CardAction<PoolEntry> = {
  text: 'source.sub_367',
  isShown: isWaiting,
  effect: ({ id: driverScrambleId }) =>
    askRefusal((refusal) =>
      BillReview.getScrambleService()
        .driverScrambleRefused({ driverScrambleId, ...refusal })
        .then(done),
    ),
};

const memo = { title: 'source.sub_251', placeholder: 'source.sub_261', maxLength: 30, isRemark: true } as const;

/** The server takes the grab as it stands by now, and the driver may have changed it since it was listed. */
async function standsAsRead({ id, scrambleInfoId = '', driverPrice, qty }: PoolEntry): Promise<boolean> {
  const pool = await BillReview.getScrambleService().getDriverScrambleListByBillId(wholePool(scrambleInfoId));
  const now = pool?.items?.find((grab) => grab.id === id);
  if (!now || (now.driverPrice === driverPrice && now.qty === qty)) return true;
  lookAgain();
  return demand(false, 'appLogisticsHint:toast.bidhaschanged', 'info');
}

const conFirm: CardAction<PoolEntry> = {
  text: 'source.sub_368',
  isShown: isWaiting,
  effect: (grab) =>
    askReason(memo, async (actionReasonMemo) => {
      // The dialog closes: the new bid has to be read in the list.
      if (!(await standsAsRead(grab))) return undefined;
      return BillReview.getScrambleService()
        .driverScrambleConFirm({ driverScrambleId: grab.id, actionReasonMemo })
        .then(done);
    }),
};

const sendCar = (showPrice: boolean): CardAction<PoolEntry> => ({
  text: 'source.sen_34',
  isShown: ({ status }) => status === DriverScrambleStatus.Winning,
  effect: (data, refreshList) => Actions.open('SendCar', { data, refreshList, showPrice }),
});

/** What the publisher can do with a grab, whose price may have been agreed by telephone. */
export const grabActions = (isByPhone: boolean) => [refused, conFirm, sendCar(isByPhone)];
