import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

import { chinaDay } from '../clock';
import { devSettings } from '../devSettings';
import { createDocuments } from '../documents';
import type { Change, Documents } from '../documents';
import { createHub } from '../hub';
import type { Platform } from '../model/platform';
import { seedAccounts } from './accounts';
import { seedFeedback } from './feedback';
import { seedFees } from './fees';
import { seedFleets } from './fleets';
import { seedInformationFees } from './informationFees';
import { seedMarkets } from './markets';
import { seedMasterData } from './masterData';
import { seedNews } from './news';
import { seedPlans } from './plans';
import { seedWallets } from './wallets';
import { seedWaybills } from './waybills';

/** In this order. Their clock stands at the midnight that began the day: see `daysAgo`. */
const seeds: readonly ((platform: Platform) => void)[] = [
  seedAccounts,
  seedMasterData,
  seedWallets,
  seedFleets,
  seedPlans,
  seedMarkets,
  seedInformationFees,
  (platform) => seedFees(platform, seedWaybills(platform)),
  seedFeedback,
  // Last, since it drops the messages that the others have caused.
  seedNews,
];

/** The id of its one document tells which seed the others have grown from. */
const editionsOf = (documents: Documents) => documents.collection('editions');

/** Without ids, salts and dates, which differ from run to run. */
const editionOf = (changes: readonly Change[]) =>
  bytesToHex(md5(utf8ToBytes(JSON.stringify(changes).replace(/[\da-f]+/g, ''))));

const grow = (today: string) => {
  const documents = createDocuments();
  const midnight = Date.parse(`${today}T00:00:00+08:00`);
  const platform = { documents, hub: createHub(), shared: devSettings, now: () => midnight, log: () => undefined };
  for (const seed of seeds) seed(platform);
  const { id: edition } = editionsOf(documents).put({ id: editionOf(documents.all()) });
  return { edition, all: documents.all() };
};

/** By day. Documents are frozen, so all platforms of a process share them. */
const grown = new Map<string, ReturnType<typeof grow>>();

/** Fills a new platform, and starts afresh one that was kept from another edition of the seed. */
export const seed = ({ documents, now }: Platform) => {
  const today = chinaDay(now());
  const seeded = grown.get(today) ?? grow(today);
  grown.set(today, seeded);
  if (!editionsOf(documents).get(seeded.edition)) documents.replaceAll(seeded.all);
};
