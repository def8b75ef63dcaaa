import { enterprisesOf } from '../model/accounts';
import type { Platform } from '../model/platform';
import { walletsOf } from '../subjects/wallet';

export const seedWallets = ({ documents }: Platform) => {
  for (const { id } of enterprisesOf(documents).list()) walletsOf(documents).put({ id, balance: 50_000 });
};
