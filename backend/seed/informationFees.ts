/*
 * Gives four enterprises two top-ups each, 1000 and 500, dated 35 days and one day back.
 */
import { chinaDateTime } from '../clock';
import { topUpsOf } from '../model/fees/informationFees';
import type { Platform } from '../model/platform';
import { daysAgo } from './daysAgo';
import { both, carrier, person, shipper } from './freightSteps';

export const seedInformationFees = (platform: Platform) => {
  const topUps = topUpsOf(platform.documents);
  const topUp = (enterpriseId: string, amount: number, days: number) => {
    const time = chinaDateTime(daysAgo(platform, days).now());
    // The list's length numbers the top-up, so each must be stored before the next is made: from
    // an empty list, 0001, then 0002.
    const id = `CZ${time.slice(0, 10).replaceAll('-', '')}${String(topUps.list().length + 1).padStart(4, '0')}`;
    topUps.put({ id, enterpriseId, amount, time });
  };
  for (const enterpriseId of [shipper, carrier, both, person]) {
    topUp(enterpriseId, 1000, 35);
    topUp(enterpriseId, 500, 1);
  }
};
