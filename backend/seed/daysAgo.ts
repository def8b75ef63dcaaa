import { day } from '../clock';
import type { Platform } from '../model/platform';

/** The platform of a seed, whose clock stands at midnight, at this hour of an earlier day. */
export const daysAgo = (platform: Platform, days: number, hour = 9): Platform => ({
  ...platform,
  now: () => platform.now() - days * day + hour * 3_600_000,
});
