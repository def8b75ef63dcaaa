import { ofGrabs } from '@/components/buttons/doubtWords';
import { readBefore, sendOnce } from '@/components/buttons/sendOnce';
import { NoticeOrderTypeEnum } from '@/config/enums/bidding';
import { ScrambleClassEnum } from '@/config/enums/grabbing';
import { text } from '@/i18n/TranslateFactory';
import { quietly } from '@/network/quietly';
import { Toast } from '@/platform/toast';
import type { DriverScramble, Scramble } from '@/services/bill/scramble';
import { BillReview } from '@/services/facades';
import { whileWaiting } from '@/stores/change';
import { directEntry, pooledEntry, type DriverGrab } from './grabBodies';

/** More than any batch has drivers. */
const LATEST_GRABS = 200;

/** The ids of the drivers who have come through. A later press may be the one that learns them of an earlier batch. */
let succeeded: readonly string[] = [];

async function post({ id: scrambleId, scrambleClass }: Scramble, grabs: readonly DriverGrab[]) {
  const service = BillReview.getScrambleService();
  const answer = await (scrambleClass === ScrambleClassEnum.None
    ? service.batchCarrierSubmitScramble({ scrambleId, resultList: grabs.map(directEntry) })
    : service.batchDriverScramble({ scrambleId, resultList: grabs.map(pooledEntry) }));
  return (answer?.resultList ?? []).filter(({ isSuccess }) => isSuccess).map(({ driverId }) => driverId);
}

async function latestGrabs({ id: scrambleId }: Scramble) {
  const page = await quietly(() =>
    BillReview.getScrambleService().getDriverScrambleListByCarrierId({
      condition: { scrambleId, orderType: NoticeOrderTypeEnum.TimeDesc },
      skipCount: 0,
      maxResultCount: LATEST_GRABS,
    }),
  );
  return page?.items ?? [];
}

/** A driver's second bid may keep the id of his first. */
const isSame = (one: DriverScramble, other: DriverScramble) =>
  one.id === other.id && one.creationTime === other.creationTime && one.driverPrice === other.driverPrice;

const isOf = (made: DriverScramble, { driver }: DriverGrab) =>
  made.driverName === driver.driverName && made.plateNumber === driver.carInfo?.plateNumber;

/**
 * Sends a batch of grabs, and gives the ids of the drivers who have come through; nothing while that isn't known. A
 * direct grab makes a waybill at once, so a batch whose answer is lost is looked for among the carrier's grabs.
 */
export async function sendBatch(offer: Scramble, grabs: readonly DriverGrab[]): Promise<readonly string[] | undefined> {
  let before: readonly DriverScramble[] | undefined;
  let isSent = false;

  const send = async () => {
    isSent = true;
    before = await readBefore(() => latestGrabs(offer));
    succeeded = await post(offer, grabs);
    return true;
  };
  const lookUp = async () => {
    if (!before) return false;
    const added = (await latestGrabs(offer)).filter((made) => !before?.some((known) => isSame(known, made)));
    succeeded = grabs.filter((grab) => added.some((made) => isOf(made, grab))).map(({ driver }) => driver.driverId);
    return succeeded.length > 0;
  };

  const hasEnded = await sendOnce({
    subject: `grab ${offer.id}`,
    oneOfMany: { mark: JSON.stringify(grabs.map(pooledEntry)), question: 'appLogisticsHint:toast.grabanother' },
    send: () => whileWaiting(send()),
    lookUp,
    words: ofGrabs,
    doneText: false,
  });
  if (!hasEnded) return undefined;
  if (succeeded.length === 0) Toast.fail(text('manage.gra_34'));
  else if (isSent) Toast.success(text('appLogisticsHint:toast.operationsuccessful'));
  return succeeded;
}
