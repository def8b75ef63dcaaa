import { sendOnce } from '@/components/buttons/sendOnce';
import { shows } from '@/components/list/findRow';
import { NoticeOrderTypeEnum } from '@/config/enums/bidding';
import { ScrambleClassEnum } from '@/config/enums/grabbing';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import type { DriverScramble, Scramble } from '@/services/bill/scramble';
import { BillReview } from '@/services/facades';
import { whileWaiting } from '@/stores/change';
import { directEntry, pooledEntry, type DriverGrab } from './grabBodies';

/** More than any batch has drivers. */
const LATEST_GRABS = 200;

async function post({ id: scrambleId, scrambleClass }: Scramble, grabs: readonly DriverGrab[]) {
  const service = BillReview.getScrambleService();
  const answer = await (scrambleClass === ScrambleClassEnum.None
    ? service.batchCarrierSubmitScramble({ scrambleId, resultList: grabs.map(directEntry) })
    : service.batchDriverScramble({ scrambleId, resultList: grabs.map(pooledEntry) }));
  // Without an answer nobody knows whom it has taken.
  if (!answer) return false;
  return (answer.resultList ?? []).filter(({ isSuccess }) => isSuccess).map(({ driverId }) => driverId);
}

async function latestGrabs({ id: scrambleId }: Scramble) {
  const page = await BillReview.getScrambleService().getDriverScrambleListByCarrierId({
    condition: { scrambleId, orderType: NoticeOrderTypeEnum.TimeDesc },
    skipCount: 0,
    maxResultCount: LATEST_GRABS,
  });
  return page?.items ?? [];
}

/** A driver's second bid may keep the id of his first. */
const isSame = (one: DriverScramble, other: DriverScramble) =>
  one.id === other.id && one.creationTime === other.creationTime && one.driverPrice === other.driverPrice;

/** How much it takes is for the server to say: one truck, or what is left. */
const isOf = (made: DriverScramble, { driver, bid }: DriverGrab) =>
  shows(made, {
    driverName: driver.driverName,
    plateNumber: driver.carInfo?.plateNumber,
    driverPrice: bid || made.driverPrice,
  });

/**
 * Sends a batch of grabs, and gives the ids of the drivers who have come through; nothing while that isn't known. A
 * direct grab makes a waybill at once, so a batch whose answer is lost is looked for among the carrier's grabs.
 */
export async function sendBatch(offer: Scramble, grabs: readonly DriverGrab[]): Promise<readonly string[] | false> {
  const succeeded = await sendOnce<readonly string[]>({
    subject: `grab ${offer.id}`,
    send: () => whileWaiting(post(offer, grabs)),
    watch: async () => {
      const before = await latestGrabs(offer);
      return async () => {
        const added = (await latestGrabs(offer)).filter((made) => !before.some((known) => isSame(known, made)));
        const found = grabs.filter((grab) => added.some((made) => isOf(made, grab)));
        return found.length > 0 ? found.map(({ driver }) => driver.driverId) : undefined;
      };
    },
    deed: 'grab',
    doneText: false,
  });
  if (succeeded && succeeded.length === 0) Toast.fail(text('manage.gra_34'));
  else if (succeeded) Toast.success(text('appLogisticsHint:toast.operationsuccessful'));
  return succeeded;
}
