import { buildSettings } from '@/platform/buildSettings';
import type { MapKeys } from '@/services/bill/consignment';
import { BillReview } from '@/services/facades';

let heldKey = buildSettings.mapWebKey;

/** The server's keys for its map pages, asked for anew; nothing when they can't be had. */
export async function getBaiduMapConfigData(): Promise<MapKeys | undefined> {
  const keys = await BillReview.getConsignmentService()
    .getTrackMapConfigInfo()
    .catch(() => undefined);
  if (keys) heldKey = keys.webKey ?? '';
  return keys ?? undefined;
}

/** What stands in when the server can't be asked. */
export const getHeldMapKey = () => heldKey;

/** The key that map pages are opened with: the build's own, until the server has named another. */
export async function getBaiduMapConfigInfo(): Promise<string> {
  if (heldKey === buildSettings.mapWebKey) await getBaiduMapConfigData();
  return heldKey;
}
