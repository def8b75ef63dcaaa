/*
 * Serves what a client needs to show a waybill's way on a map: the keys and the page address
 * through the service proxies, and the pages themselves at fixed paths. Both track handlers start
 * from trackOf, which finds the account by the token in the query and then the waybill for that
 * account's enterprise. One handler fills the page from the progress of the waybill, the other
 * from times passed in the query.
 */
import { ConsignmentServiceProxy } from '@/services/bill/consignment';
import { TrajectoryServiceProxy } from '@/services/bill/trajectory';

import { loginInAddress } from '../model/accounts';
import { waybillFor } from '../model/freight/transport';
import { progressOf, waybillRow } from '../model/freight/waybillRows';
import type { Platform } from '../model/platform';
import { mapPage } from '../pages/mapPage';
import { trackPage } from '../pages/trackPage';
import { serve, serveAddress } from '../routes';
import type { Call } from '../routes';

/**
 * Used both in the address handed out and for the route that answers it, so the two stay in step.
 */
const trackPath = '/Html/track';

/** How much of its way a truck has behind it. */
const shares: Readonly<Record<string, number>> = { onRoad: 0.55, arrived: 1, acceptance: 1 };

/** The keys of the map service, and the pages that stand in for its maps. */
export const maps = ({ documents }: Platform) => {
  const trackOf = ({ query }: Call) => {
    const { enterpriseId } = loginInAddress(documents, query.token).account;
    const waybill = waybillFor(documents, enterpriseId, query.consignmentId);
    const { plateNumberAll, deliveryAddress, receivingAddress } = waybillRow(documents, waybill, enterpriseId);
    return { waybill, plateNumber: plateNumberAll, from: deliveryAddress, to: receivingAddress };
  };

  const sofar = (call: Call) => {
    const { waybill, ...track } = trackOf(call);
    // Each step becomes a pair of time and name, the same shape that between builds by hand.
    const lines = progressOf(documents, waybill).map(({ nodeTime, nodeName }) => [nodeTime, nodeName] as const);
    // A status missing from shares counts as 0, so the truck is still at the start; onRoad gives
    // 0.55.
    return trackPage({ ...track, lines, share: shares[waybill.status] ?? 0 });
  };

  // The whole way is drawn, whatever the status. Unloading stands before loading, so the later
  // time comes first.
  const between = (call: Call) =>
    trackPage({
      ...trackOf(call),
      share: 1,
      lines: [
        [call.query.endTime, '卸车'],
        [call.query.startTime, '装车'],
      ],
    });

  return [
    ...serve(ConsignmentServiceProxy, {
      getTrackAddress: ({ request }) => new URL(request.url).origin + trackPath,
      getTrackMapConfigInfo: () => ({ webKey: 'local-map-key', webSecret: 'local-map-secret' }),
    }),
    ...serve(TrajectoryServiceProxy, { reportTrajectoryStatus: () => undefined }),
    serveAddress('GET', trackPath, sofar),
    serveAddress('GET', '/Html/vehicleTrajectory', between),
    serveAddress('GET', '/Html/vehicleTrajectoryGD', between),
    serveAddress('GET', '/baiduMap/Index.html', mapPage),
    serveAddress('GET', '/baiduMap/GDIndex.html', mapPage),
  ];
};
