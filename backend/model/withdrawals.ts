/*
 * Books money between a wallet and its owner's bank card, and lets a desk decide on withdrawals. A
 * recharge is booked without a fee, while a withdrawal is booked with its fee and stays 处理中 until
 * the desk answers yes or no. That answer rewrites the entry and notifies the wallet's owner.
 */
import { type Amount, sum } from '@/config/money/decimal';

import { pushTo } from './accounts';
import type { OwnedBankCard } from './bankCards';
import type { Desk } from './desk';
import type { Platform } from './platform';
import { book, entriesOf, type Entry, type Wallet, walletsOf } from './purses';

/** Yuan. */
export const withdrawalFee = 2;

const cardOf = ({ bankName, bankIcon, cardNumber }: OwnedBankCard) => ({ bankName, bankIcon, cardNumber });

export const recharge = (platform: Platform, wallet: Wallet, card: OwnedBankCard, amount: Amount) =>
  book(platform, { from: card.holderName, to: wallet, amount, source: '充值', card: cardOf(card) })[0]!;

/** Amount and fee leave the wallet at once, as one entry that waits for the bank. */
export const withdraw = (platform: Platform, wallet: Wallet, card: OwnedBankCard, amount: Amount) =>
  book(platform, {
    from: wallet,
    to: card.holderName,
    amount: sum(amount, withdrawalFee),
    source: '提现',
    status: '处理中',
    card: cardOf(card),
  })[0]!;

/**
 * The outcome is spread last, so it replaces the old status and remark while the booked amount
 * stays.
 */
const settle = (platform: Platform, id: string, outcome: Pick<Entry, 'status' | 'remark'>) => {
  const { documents } = platform;
  const { purseId } = entriesOf(documents).put({ ...entriesOf(documents).get(id)!, ...outcome });
  pushTo(platform, walletsOf(documents).get(purseId)?.ownerId ?? '', 'Pay');
};

export const withdrawalDesk: Desk = {
  kind: 'withdrawal',
  // Shows the amount without the fee: withdrawing 100 books 102, so `fen` is -10200 and the label
  // says 102 - 2 = 100.
  waiting: ({ documents }) =>
    entriesOf(documents)
      .list(({ source, status }) => source === '提现' && status === '处理中')
      .map(({ id, payerName, fen }) => ({ id, label: `${payerName} ${sum(-fen / 100, -withdrawalFee)}` })),
  yes: (platform, id) => settle(platform, id, { status: '成功' }),
  no: (platform, id, remark) => settle(platform, id, { status: '失败', remark }),
};
