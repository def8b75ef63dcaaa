import { buildSettings } from '@/platform/buildSettings';
import type { MapKeys } from '@/services/bill/consignment';
import { BillReview } from '@/services/facades';

let heldKey = buildSettings.mapWebKey;

/** The server's keys for its map pages, asked for anew; nothing when they can't be had. */
export const getBaiduMapConfigData = (): Promise<MapKeys | undefined> =>
  BillReview.getConsignmentService()
    .getTrackMapConfigInfo()
    .then(
      (keys) => keys ?? undefined,
      () => undefined,
    );

/** What stands in when the server can't be asked. */
export const getHeldMapKey = () => heldKey;

/** The key that map pages are opened with: the build's own, until the server has named another. */
export async function getBaiduMapConfigInfo(): Promise<string> {
  if (heldKey !== buildSettings.mapWebKey) return heldKey;
  const keys = await getBaiduMapConfigData();
  if (keys) heldKey = keys.webKey ?? '';
  return heldKey;
}
