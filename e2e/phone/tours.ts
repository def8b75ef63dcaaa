/*
 * Two account numbers, and the list of users as which the app is walked through on a local
 * platform. A tour may bring a step that changes the platform's data or settings, so that the walk
 * meets screens that would otherwise be empty or hidden.
 */
import { bankCardsOwnedBy } from '../../backend/model/bankCards';
import { book, walletOf } from '../../backend/model/purses';
import { recharge, withdraw } from '../../backend/model/withdrawals';
import { shipper } from '../../backend/seed/freightSteps';
import type { LocalPlatform } from './native/Network';

export const SHIPPER = '13800000001';
export const CARRIER = '13800000002';

export interface Tour {
  readonly who: string;
  /** Nobody logs in without it. */
  readonly account?: string;
  /**
   * Changes the platform itself, so whoever runs the tour must call it before the walk reaches the
   * screens concerned.
   */
  readonly prepare?: (platform: LocalPlatform) => void;
}

/** The seed has moved no money in this month. */
function fillLedger(platform: LocalPlatform) {
  const wallet = walletOf(platform.documents, shipper);
  const [card] = bankCardsOwnedBy(platform.documents, shipper);
  // Without this check a changed seed would only show later, as an empty ledger in some walk.
  if (!wallet || !card) throw new Error('The shipper has no wallet with a card.');
  recharge(platform, wallet, card, 500);
  withdraw(platform, wallet, card, 200);
  book(platform, { from: '遂宁建材有限公司', to: wallet, amount: 3000, source: '结算支付', title: '运费结算' });
}

/** Each installs the app, logs in by touches and walks from the main tabs. */
export const tours: readonly Tour[] = [
  { who: 'a shipper with its own trucks', account: '13800000003' },
  { who: 'a shipper', account: SHIPPER, prepare: fillLedger },
  {
    who: 'a carrier, with advertising',
    account: CARRIER,
    // The setting is the text 'True', not a boolean.
    prepare: ({ settings }) => settings.changePlatform({ driver: { IsOpenAdvertise: 'True' } }),
  },
  { who: 'somebody who is not certified', account: '13800000006' },
  { who: 'somebody whose certification was rejected', account: '13800000007' },
  { who: 'a guest' },
];
